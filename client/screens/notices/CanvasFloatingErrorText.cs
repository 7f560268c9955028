using Google.Protobuf;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;

namespace OrvClient.UI;

/// <summary>Tells in a few words why something that was asked for didn't happen.</summary>
public sealed class CanvasFloatingErrorText : UI
{
    protected override void Created() => MessageManager.AttachListener(MessageTypes.ShowError, OnShowError);

    protected override void Destroyed() => MessageManager.DetachListener(MessageTypes.ShowError, OnShowError);

    private void OnShowError(IMessage? message)
    {
        if (ConfigExtraData.TryGetWord((int)((WordMessageData)message!).wordType, out var record))
            Singleton.Instance.FloatingTextManager.Show(record.word, Position, this);
    }
}
