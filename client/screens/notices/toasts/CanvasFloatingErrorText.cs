using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;

namespace OrvClient.UI;

/// <summary>Tells in a few words why something that was asked for didn't happen.</summary>
public sealed class CanvasFloatingErrorText : UI
{
    protected override void Created() => this.Listen<WordMessageData>(MessageTypes.ShowError, OnShowError);

    private void OnShowError(WordMessageData message)
    {
        if (ConfigExtraData.TryGetWord((int)message.wordType, out var record))
            Singleton.Instance.FloatingTextManager.Show(record.word, Position, this);
    }
}
