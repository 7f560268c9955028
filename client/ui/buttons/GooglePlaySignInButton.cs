using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;

namespace OrvClient.UI;

/// <summary>Connects the player's account with the machine's games service, and shows whether it is.</summary>
public sealed class GooglePlaySignInButton() : BlockButton(Buttons.Quiet, Words.SignIn, Signs.Player, 28)
{
    protected override void Created()
    {
        base.Created();
        this.Listen<BoolMessage>(MessageTypes.GoogleSignInResult, isConnected => Show(isConnected.value));
        onClick += () =>
        {
            Interactable = false;
            MessageManager.SendMessage(MessageTypes.GoogleSignInChange);
        };
        Show(ServiceProvider.googlePlayService?.Connected == true);
    }

    private void Show(bool isConnected)
    {
        Interactable = true;
        Tone = isConnected ? Buttons.Confirm : Buttons.Quiet;
        Label.Word = isConnected ? Words.SignedIn : Words.SignIn;
    }
}
