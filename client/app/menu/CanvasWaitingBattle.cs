using System.Collections;
using Engine;
using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;

namespace OrvClient.UI;

/// <summary>The search for an opponent, or the way back to the one whom the player has left, in the player's own colour.</summary>
public sealed class CanvasWaitingBattle : Window
{
    private const int Lights = 12;
    private const float Turn = 1.4f;
    private const float FoundSeconds = 1.2f;
    private const float Patience = 5;

    private readonly ImageHSBA beams = new() { Name = "Beams" };
    private readonly ImageHSBA[] lights = new ImageHSBA[Lights];
    private readonly Node search = new() { Name = "Search" };
    private readonly ImageHSBA lantern = new(MenuPictures.Search) { Name = "Lantern" };
    private readonly ImageHSBA found = new() { Name = "Found", Active = false };
    private readonly LanguageUpdater title = Kit.Title(Words.LookingForOpponent, 52);
    private readonly BlockButton buttonCancel = Kit.Cancel(Words.Cancel);
    private Sprite? lit;
    private Sprite? dark;
    private Routine? answerLate;

    public CanvasWaitingBattle()
    {
        executeAnimation = false;
        closeOnClickOutside = false;
        // It covers the view itself, and dims nothing beside it.
        imageFogPopUp.Visible = false;
        title.Wraps = true;
        for (var i = 0; i < Lights; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Lights);
            search.Add(lights[i] = new ImageHSBA().Place(360 + sin * 248 - 20, 620 - cos * 248 - 20, 40, 40));
        }

        search.Add(new ButtonTips().Place(60, 900, 600, 116));
        search.Add(lantern.Place(160, 420, 400, 400));
        Add(beams.Place(-60, -60, 840, 1400), search, found.Place(60, 320, 600, 600),
            title.Place(90, 200, 540, 140), buttonCancel.Place(200, 1046, 320, 104));
        buttonCancel.onClick += OnClickCancel;
    }

    public override bool Show(bool hideCurrent = false, bool exclusive = false)
    {
        if (!WearTeamColor())
            return false;

        answerLate?.Stop();
        search.Active = true;
        found.Active = false;
        Search(isReturn: ServiceProvider.gameService.LeftBattleEnd != null);
        if (!base.Show(hideCurrent, exclusive))
            return false;
        if (!buttonCancel.Active)
            answerLate = Run(BattleGone());
        return true;

        // If the battle has just ended, the server looks for another opponent.
        IEnumerator BattleGone()
        {
            yield return Wait.RealSeconds(Patience);
            Search(isReturn: false);
        }
    }

    /// <summary>The back key cancels, too. The window stays until the server has agreed.</summary>
    public override void Hide()
    {
        if (buttonCancel.Interactable)
            OnClickCancel();
    }

    /// <summary>The search is over.</summary>
    public void ForceHide()
    {
        if (IsOpen)
            base.Hide();
    }

    /// <summary>The battle is being loaded: the opponents are seen for a moment, then the loading screen behind them.</summary>
    public void HideSoon()
    {
        if (ActiveInTree)
            Run(Steps());

        IEnumerator Steps()
        {
            yield return Wait.RealSeconds(FoundSeconds);
            Active = false;
        }
    }

    protected override void Created()
    {
        this.Listen(MessageTypes.MatchFound, OnMatchFound);
        this.Listen(MessageTypes.LoginSucceeded, OnLogin);
    }

    protected override void Update()
    {
        // One light after the other, each with a tail.
        var head = Stage.RealTime / Turn % 1 * Lights;
        for (var i = 0; i < Lights; i++)
        {
            var behind = (float)((head - i + Lights) % Lights);
            lights[i].Sprite = behind < 4 ? lit : dark;
            lights[i].Scale = new(behind < 4 ? 1 - behind * 0.1f : 0.62f);
        }
    }

    private void Search(bool isReturn)
    {
        title.Word = isReturn ? Words.BackToBattle : Words.LookingForOpponent;
        buttonCancel.Active = buttonCancel.Interactable = !isReturn;
    }

    private bool WearTeamColor()
    {
        if (!ConfigExtraData.TryGetTeamColor(ServiceProvider.gameService.ProfileData.TeamColor, out var team))
            return false;
        (beams.Sprite, found.Sprite) = (MenuPictures.Beams(team.tone), MenuPictures.Duel(team));
        (lit, dark) = (MenuPictures.Light(Palette.Gold), MenuPictures.Light(team.tone));
        return true;
    }

    /// <summary>Bakes the large pictures ahead, so that the window opens in the frame of the press.</summary>
    private void OnLogin()
    {
        if (!WearTeamColor())
            return;
        foreach (var picture in new[] { beams, found, lantern })
        {
            var (sprite, size) = (picture.Sprite!, picture.Size);
            Task.Run(() => sprite.Bake(size));
        }
    }

    private void OnClickCancel()
    {
        buttonCancel.Interactable = false;
        ServiceProvider.gameService.MatchRequestCancel();
        answerLate = Run(AskAgain());

        // If no answer comes, the player may cancel once more.
        IEnumerator AskAgain()
        {
            yield return Wait.RealSeconds(Patience);
            buttonCancel.Interactable = true;
        }
    }

    private void OnMatchFound()
    {
        if (!ActiveInTree)
            return;
        answerLate?.Stop();
        search.Active = false;
        found.Active = true;
        found.Pop(0.5f);
        // On the way back into a battle, no opponent had to be found.
        if (!buttonCancel.Active)
            return;
        buttonCancel.Active = buttonCancel.Interactable = false;
        title.Word = Words.OpponentFound;
        title.Pop(0.6f);
    }
}
