using Google.Protobuf;
using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;

namespace OrvClient.UI;

/// <summary>Connects the player's account with the machine's games service, and shows whether it is.</summary>
public sealed class GooglePlaySignInButton() : BlockButton(Buttons.Quiet, Words.NotConnected, Signs.Player, 28)
{
    protected override void Created()
    {
        base.Created();
        MessageManager.AttachListener(MessageTypes.GoogleSignInResult, OnResult);
        onClick += () =>
        {
            Interactable = false;
            MessageManager.SendMessage(MessageTypes.GoogleSignInChange);
        };
        Show(ServiceProvider.googlePlayService?.Connected == true);
    }

    protected override void Destroyed() => MessageManager.DetachListener(MessageTypes.GoogleSignInResult, OnResult);

    private void OnResult(IMessage? message)
    {
        if (message is BoolMessage isConnected)
            Show(isConnected.value);
    }

    private void Show(bool isConnected)
    {
        Interactable = true;
        Tone = isConnected ? Buttons.Confirm : Buttons.Quiet;
        Label.Word = isConnected ? Words.Connected : Words.NotConnected;
    }
}
