using Engine;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;

namespace OrvClient.UI;

/// <summary>
/// Loads the menu anew when a season has ended while the game was open, because everything here still shows the old one.
/// It waits until the player looks at no window, writes nothing, and is on the way to no battle.
/// </summary>
internal sealed class SeasonWatch : Node
{
    /// <summary>Seconds without any window before the menu is loaded: windows with news come one after the other.</summary>
    private const float Pause = 1.5f;

    private int season;
    private bool isOver;
    private float quiet;

    /// <summary>A friendly battle is offered or accepted. The search for any other one is a window.</summary>
    private bool isArrangingBattle;

    /// <summary>A new menu follows the battle anyway.</summary>
    private bool isLoadingBattle;

    /// <summary>A form in sight, such as a new clan's, would be lost.</summary>
    private bool IsWriting => Parent!.Find<TextField>(static line =>
        line.IsEditing || (line.Text != "" && line.ActiveInTree && line.ToView(line.Size / 2).X is var x && x > 0 && x < line.Stage.ViewSize.X)) != null;

    protected override void Created()
    {
        this.Listen(MessageTypes.LoginSucceeded, () => season = ServiceProvider.gameService.Season.SeasonNumber);
        this.Listen(MessageTypes.UpdateData, () => isOver = season > 0 && ServiceProvider.gameService.Season?.SeasonNumber > season);
        this.Listen<BoolMessage>(MessageTypes.OnMenuBlockStateChange, isBlocked => isArrangingBattle = isBlocked.value);
        this.Listen(MessageTypes.LoadingBattle, () => isLoadingBattle = true);
    }

    protected override void Update()
    {
        if (!isOver || isLoadingBattle)
            return;
        quiet = Window.Current == null && !isArrangingBattle && !IsWriting ? quiet + Stage.RealDelta : 0;
        if (quiet < Pause)
            return;
        isOver = false;
        season = 0;
        MessageManager.SendMessage(MessageTypes.Reload);
    }
}
