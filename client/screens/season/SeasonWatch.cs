using Engine;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;

namespace OrvClient.UI;

/// <summary>
/// Loads the menu anew when a season has ended while the game was open, because everything here still shows the old one.
/// It waits until the player looks at no window and no film, writes nothing, awaits no purchase, and is on the way to no battle.
/// </summary>
internal sealed class SeasonWatch : Node
{
    /// <summary>Seconds without any window before the menu is loaded: windows with news come one after the other.</summary>
    private const float Pause = 1.5f;

    private bool isOver;
    private float quiet;

    /// <summary>A friendly battle is offered or accepted. The search for any other one is a window.</summary>
    private bool isArrangingBattle;

    /// <summary>A new menu comes anyway: it is being loaded, or follows the battle.</summary>
    private bool isLeaving;

    private static bool AwaitsPurchase => MessageManager.SendMessage(MessageTypes.PurchaseAwaited, now: true);

    /// <summary>A form in sight, such as a new clan's, would be lost.</summary>
    private bool IsWriting => Parent!.Find<TextField>(static line =>
        line.IsEditing || (line.Text != "" && line.ActiveInTree && line.ToView(line.Size / 2).X is var x && x > 0 && x < line.Stage.ViewSize.X)) != null;

    protected override void Created()
    {
        this.Listen(MessageTypes.UpdateData, () => isOver = SeasonTurn.HasBegun);
        this.Listen<BoolMessage>(MessageTypes.OnMenuBlockStateChange, isBlocked => isArrangingBattle = isBlocked.value);
        this.Listen(MessageTypes.LoadingBattle, () => isLeaving = true);
    }

    protected override void Update()
    {
        // Loading the menu logs in, which would take the player back from another device.
        if (!isOver || isLeaving || !ServiceProvider.gameService.IsLoggedIn)
            return;
        var isQuiet = Window.Current == null && Window.Enabled && !isArrangingBattle && !IsWriting && !AwaitsPurchase;
        quiet = isQuiet ? quiet + Stage.RealDelta : 0;
        if (quiet < Pause)
            return;
        isLeaving = true;
        MessageManager.SendMessage(MessageTypes.Reload);
    }
}
