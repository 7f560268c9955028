using Language;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using Simulation.Messages;

namespace OrvClient.UI;

/// <summary>Reminds a player who came through a link to sign in. Made for one use.</summary>
public sealed class CanvasReferredReminder : Window
{
    private readonly GemsForTwo gems = new();

    public CanvasReferredReminder()
    {
        Add(Kit.Frame(Words.DontForgetYourGems, gems, Kit.Text(Words.DontForgetYourGemsText), new GooglePlaySignInButton().High(108)));
        // The player is the friend here.
        gems.Show(ConfigData.config.ReferredReward, ConfigData.config.ReferrerReward);
        onHidePopUp = Destroy;
    }

    protected override void Created() => this.Listen<BoolMessage>(MessageTypes.GoogleSignInResult, isSignedIn =>
    {
        if (isSignedIn.value && IsOpen)
            Hide();
    });
}
