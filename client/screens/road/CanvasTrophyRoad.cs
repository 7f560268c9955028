using System.Collections;
using System.Numerics;
using Engine;
using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using OrvClient.Utils;
using Simulation.Arenas;

namespace OrvClient.UI;

/// <summary>
/// Leads along the trophy road, to a reward that waits or to where the player stands, and celebrates a new arena. The road is
/// built when somebody first looks.
/// </summary>
public sealed class CanvasTrophyRoad : Window
{
    private const float PanelHeight = 116;
    private const float RiseSeconds = 0.22f;

    /// <summary>Seconds that the window waits for its pictures. Those that take longer appear later.</summary>
    private const float Patience = 0.2f;

    private static readonly Vector2 view = Engine.Stage.View;

    private readonly Roadway roadway = new() { Name = "Road" };
    private readonly ScrollView scroll;
    private readonly ScrollGlide glide;
    private readonly ScrollGlide slowGlide;
    private readonly LeagueSeparator leagueSeparator = new() { Active = false };
    /// <summary>Covers the road during a celebration, so that nobody scrolls away from it.</summary>
    private readonly Node shield = new() { Name = "Shield", Touchable = true, Active = false };
    private readonly BlockButton buttonClose = Kit.Button(Words.Back, Signs.Back);
    private readonly BlockButton buttonUp = Kit.Round(Signs.Up, Palette.Gold);
    private readonly BlockButton buttonDown = Kit.Round(Signs.Down, Palette.Gold);
    private readonly Queue<RoadDisplayer> roadsOutsideTheCamera = [];
    private int? shownRating;

    /// <summary>The reward to which the road has led.</summary>
    private int? shownReward;
    private bool initialized;
    private bool activeAnimation;

    /// <summary>The player looked at the road already when the celebration came.</summary>
    private bool wasThere;

    public CanvasTrophyRoad()
    {
        closeOnClickOutside = false;
        executeAnimation = false;
        scroll = new(roadway, ScrollView.Side.Bottom);
        glide = new(scroll) { Seconds = 0.5f };
        slowGlide = new(scroll) { Seconds = 1.6f };
        scroll.Add(glide, slowGlide);
        var panel = new Node { Name = "Bottom", Touchable = true };
        panel.Add(new ImageHSBA(MenuPictures.Shelf), buttonClose.Place(240, 16, 240, 88));
        Add(new ImageHSBA(Sprites.Quilt) { Name = "Ground" }, scroll.Fill(bottom: PanelHeight), leagueSeparator, buttonUp.Place(318, 14, 84, 88), buttonDown,
            panel.Place(0, view.Y - PanelHeight, view.X, PanelHeight), shield);
        buttonClose.onClick += Hide;
        buttonUp.onClick += () => glide.Go(FocusPlace);
        buttonDown.onClick += () => glide.Go(FocusPlace);
        scroll.LateUpdated += OnLateUpdateScroll;
    }

    private static Preferences Preferences => ServiceProvider.host.Platform.Preferences;

    /// <summary>The reward that can be taken.</summary>
    private static int? WaitingReward => new RoadProgress() is { Ready: > 0, Next: { } next } ? next : null;

    private float ViewHeight => view.Y - PanelHeight;

    /// <summary>Where the player stands, in the middle of the view.</summary>
    private float FocusPlace => roadway.PlaceOf(ServiceProvider.gameService.ProfileData.Rating) - ViewHeight / 2;

    /// <summary>While an arena is celebrated, there is no way out.</summary>
    public override void Hide()
    {
        if (!activeAnimation)
            base.Hide();
    }

    protected override void Created()
    {
        this.Listen(MessageTypes.LoginSucceeded, ForgetLostGoals);
        this.Listen(MessageTypes.ShowTrophyRoad, ShowTrophyRoad);
        this.Listen(MessageTypes.ShowGoalLevelUp, ShowGoalLevelUp);
        this.Listen(MessageTypes.UpdateData, () =>
        {
            if (initialized)
                roadway.RefreshRewards();
            if (!ActiveInTree)
                return;
            if (RememberReward() && !activeAnimation)
                glide.Go(StartPlace());
            ShowStanding();
        });
    }

    protected override void Appeared()
    {
        base.Appeared();
        if (initialized)
            ShowStanding();
        else
            Build();
        Singleton.Instance.Analytics.SetCurrentScreen("Trophy Road", "Menu");
        RememberReward();
        HideRoadsAhead();
        if (activeAnimation)
        {
            Run(CelebrateGoal());
        }
        else
        {
            ScrollTo(StartPlace());
            Run(Rise());
        }
    }

    /// <summary>Comes up from the bar that leads here, as soon as its rewards are painted.</summary>
    private IEnumerator Rise()
    {
        Opacity = 0;
        var lower = -roadway.AnchoredPosition.Y;
        var pieces = roadway.Places.Where(place => place.Value > lower - RoadDisplayer.StepHeight && place.Value < lower + ViewHeight)
            .SelectMany(static place => ImageHSBA.Below(place.Key is RoadDisplayer road ? road.Front : (Node)place.Key))
            .Where(static piece => piece.Sprite.IsCostly).ToList();
        for (var waited = 0f; waited < Patience && pieces.Exists(static piece => piece.Sprite.BakeAside(piece.Size) == null); waited += Stage.RealDelta)
            yield return null;

        Opacity = 1;
        for (var time = 0f; time < RiseSeconds; time += Stage.RealDelta)
        {
            AnchoredPosition = new(0, -view.Y * (1 - Ease.Out(time / RiseSeconds)));
            yield return null;
        }

        AnchoredPosition = Vector2.Zero;
    }

    protected override void Vanished()
    {
        (Opacity, AnchoredPosition) = (1, Vector2.Zero);
        // If other code closes the window, the celebration ends, too.
        activeAnimation = shield.Active = false;
        buttonClose.Active = true;
        // Otherwise it would rain on at the next visit.
        Find<Confetti>()?.Destroy();
        Release(this);
        Above<Menu>()?.ReportState();
    }

    /// <summary>An arena or league that was lost is celebrated when it is reached again.</summary>
    private static void ForgetLostGoals() =>
        Preferences.Set(PreferenceKeys.CurrentGoal, Math.Min(Preferences.GetInt(PreferenceKeys.CurrentGoal), ServiceProvider.gameService.ProfileData.GetGoalLevel()));

    private void ShowTrophyRoad()
    {
        if (!Singleton.Instance.IsTutorialRunning)
            Show(hideCurrent: false, exclusive: true);
    }

    private void ShowGoalLevelUp()
    {
        if (Singleton.Instance.IsTutorialRunning)
            return;
        // The celebration begins when the road appears, so an open one has to appear anew.
        wasThere = ActiveInTree;
        if (IsOpen)
            Hide();
        activeAnimation = true;
        Show(hideCurrent: false, exclusive: true);
    }

    /// <summary>Only now: a battle may overtake the road while it waits behind another window.</summary>
    /// <returns>Another one waits than before.</returns>
    private bool RememberReward()
    {
        var before = shownReward;
        shownReward = WaitingReward;
        if (shownReward is { } next)
            Preferences.Set(PreferenceKeys.CurrentReward, next);
        return shownReward != null && shownReward != before;
    }

    private void Build()
    {
        initialized = true;
        ForgetLostGoals();
        roadway.Build(new RoadProgress(), Preferences.GetInt(PreferenceKeys.CurrentGoal));
        roadway.RefreshRewards();
        ShowStanding();
        leagueSeparator.Active = LeagueData.List.Count > 0;
    }

    /// <summary>A season may end while the player is here.</summary>
    private void ShowStanding()
    {
        var progress = new RoadProgress();
        if (shownRating == progress.Rating)
            return;
        shownRating = progress.Rating;
        roadway.ShowStanding(progress);
        leagueSeparator.Initialized(progress.Rating);
    }

    /// <summary>At the reward that waits, or at the player's own place.</summary>
    private float StartPlace() =>
        WaitingReward is { } next ? roadway.Places[roadway.Roads[next]] + RoadDisplayer.StepHeight / 2 - ViewHeight / 2 : FocusPlace;

    private void ScrollTo(float place)
    {
        scroll.StopMovement();
        roadway.AnchoredPosition = new(0, -Math.Clamp(place, 0, roadway.Height - ViewHeight));
    }

    /// <summary>What lies above the player's goal comes up when it is seen, each time anew.</summary>
    private void HideRoadsAhead()
    {
        var progress = new RoadProgress();
        roadsOutsideTheCamera.Clear();
        foreach (var road in roadway.Roads)
        {
            road.Front.Visible = road.Trophies <= progress.Rating;
            if (!road.Front.Visible)
                roadsOutsideTheCamera.Enqueue(road);
        }
    }

    private void OnLateUpdateScroll()
    {
        if (!initialized)
            return;
        var lower = -roadway.AnchoredPosition.Y;
        if (roadsOutsideTheCamera.TryPeek(out var next) && roadway.Places[next] < lower + ViewHeight)
        {
            roadsOutsideTheCamera.Dequeue();
            next.Front.Visible = true;
            next.PlayAnimation();
        }

        var focus = FocusPlace;
        buttonUp.Active = !activeAnimation && lower < focus - ViewHeight / 2;
        buttonDown.Active = !activeAnimation && lower > focus + ViewHeight / 2;

        var strip = Math.Min(view.Y - PanelHeight - LeagueSeparator.StripHeight - 2, ViewHeight - (roadway.SeparatorPlace - lower) - 2);
        leagueSeparator.Visible = strip > -LeagueSeparator.StripHeight;
        if (leagueSeparator.Visible)
            leagueSeparator.Place(16, strip, 688, LeagueSeparator.StripHeight);
        // It never lies on the strip.
        var isOnStrip = leagueSeparator.Active && strip + LeagueSeparator.StripHeight > ViewHeight - 102;
        buttonDown.Place(318, (isOnStrip ? strip : ViewHeight) - 102, 84, 88);
    }

    private IEnumerator CelebrateGoal()
    {
        var level = new RoadProgress().GoalLevel;
        Block(this);
        shield.Active = true;
        buttonClose.Active = false;
        if (roadway.Goals.TryGetValue(level, out var goal))
        {
            var place = roadway.Places[goal] + ((Node)goal).Height / 2 - ViewHeight / 2;
            ScrollTo(place - 2 * RoadDisplayer.StepHeight - 200);
            if (!wasThere)
                yield return Rise();
            slowGlide.Go(place);
            while (slowGlide.IsScrolling)
                yield return null;
            Singleton.Instance.SoundPlayer.PlaySound(Sounds.Victory, duckMusic: true);
            Add(new Confetti().Place(0, 0, view.X, ViewHeight));
            yield return Wait.RealSeconds(goal.PlayAnimation());
        }

        Preferences.Set(PreferenceKeys.CurrentGoal, level);
        activeAnimation = false;
        Release(this);
        shield.Active = false;
        buttonClose.Active = true;
        buttonClose.Pop();
    }
}
