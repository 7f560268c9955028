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
using Simulation.Cards;

namespace OrvClient.UI;

/// <summary>
/// A road through all arenas, the lowest trophies at the bottom. Rewards stand to the left and right in turn; clouds lie over
/// what is still ahead. It is built when somebody first looks, and from then on only rewards change.
/// </summary>
public sealed class CanvasTrophyRoad : Window
{
    private const float PanelHeight = 116;
    private const float FogEdge = 420;
    private const float RiseSeconds = 0.22f;

    /// <summary>Nobody waits longer for pictures: they come when they are there.</summary>
    private const float Patience = 0.2f;

    /// <summary>Below an arena, where the player's trophies still fit.</summary>
    private const float BeforeGoal = 40;

    private static readonly Vector2 view = Engine.Stage.View;

    private readonly Node contentParent = new() { Name = "Road" };
    private readonly ScrollView scroll;
    private readonly ScrollGlide glide;
    private readonly ScrollGlide slowGlide;
    private readonly SliderTrophyRoad slider = new();
    private readonly LeagueSeparator leagueSeparator = new() { Active = false };
    private readonly Node labelTrophies = new() { Name = "Trophies" };
    private readonly ImageHSBA tip = new() { Name = "Tip" };
    private readonly Label textTrophies = Kit.BrightValue("", 36);
    /// <summary>Nobody scrolls away from a celebration.</summary>
    private readonly Node shield = new() { Name = "Shield", Touchable = true, Active = false };
    private readonly BlockButton buttonClose = Kit.Button(Words.Back, Signs.Back);
    private readonly BlockButton buttonUp = Kit.Round(Signs.Up, Palette.Gold);
    private readonly BlockButton buttonDown = Kit.Round(Signs.Down, Palette.Gold);
    private readonly Dictionary<int, ITrophyRoadDisplayer> goals = [];
    private readonly List<RoadDisplayer> roads = [];
    private readonly Dictionary<ITrophyRoadDisplayer, float> places = [];
    private readonly Queue<RoadDisplayer> roadsOutsideTheCamera = [];
    private float separatorPlace;
    private Node? fog;
    private int? shownRating;

    /// <summary>The reward to which the road has led.</summary>
    private int? shownReward;
    private bool initialized;
    private bool activeAnimation;

    public CanvasTrophyRoad()
    {
        closeOnClickOutside = false;
        executeAnimation = false;
        scroll = new(contentParent, ScrollView.Side.Bottom);
        glide = new(scroll) { Seconds = 0.5f };
        slowGlide = new(scroll) { Seconds = 1.6f };
        scroll.Add(glide, slowGlide);
        labelTrophies.Add(tip, new ImageHSBA(Sprites.Block(Palette.Sky)), Kit.Icon(Treasure.Trophy).Place(10, 4, 52, 52), textTrophies.Place(64, 4, 112, 50));
        var panel = new Node { Name = "Bottom", Touchable = true };
        panel.Add(new ImageHSBA(MenuPictures.Shelf), buttonClose.Place(240, 16, 240, 88));
        Add(scroll.Fill(bottom: PanelHeight), leagueSeparator, buttonUp.Place(318, 14, 84, 88), buttonDown,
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
    private float FocusPlace => slider.PlaceOf(ServiceProvider.gameService.ProfileData.Rating) - ViewHeight / 2;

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
                RefreshRewards();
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
            Run(CelebrateGoal());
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
        var lower = -contentParent.AnchoredPosition.Y;
        var pieces = places.Where(place => place.Value > lower - RoadDisplayer.StepHeight && place.Value < lower + ViewHeight)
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
        // Closed from outside, it holds nobody.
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
        var progress = new RoadProgress();
        ForgetLostGoals();
        var celebrated = Preferences.GetInt(PreferenceKeys.CurrentGoal);

        var entries = new List<(Node Node, ITrophyRoadDisplayer Displayer)>();
        var theme = Theme.Meadow;
        var goal = 0;
        for (var step = 0; step <= RoadProgress.Steps.Count; step++)
        {
            // A goal stands above the last reward that doesn't take more trophies.
            while (goal < RoadProgress.Goals.Count && (step == RoadProgress.Steps.Count || RoadProgress.Goals[goal] < RoadProgress.Steps[step].Trophies))
            {
                if (MakeGoal(goal, locked: goal > celebrated && goal >= progress.GoalLevel) is var (displayer, ground))
                {
                    theme = ground;
                    goals.Add(goal, displayer);
                    entries.Add(((Node)displayer, displayer));
                }

                goal++;
            }

            if (step == RoadProgress.Steps.Count)
                break;
            var road = new RoadDisplayer(step, RoadProgress.Steps[step], theme).High(RoadDisplayer.StepHeight);
            roads.Add(road);
            entries.Add((road, road));
        }

        Lay(entries);
        RefreshRewards();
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
        ShowFog(progress);
        textTrophies.Text = $"{progress.Rating}";
        slider.Show(progress.Rating, progress.BestRating);
        ShowSign(slider.PlaceOf(progress.Rating));
        leagueSeparator.Initialized(progress.Rating);
    }

    /// <summary>The player's trophies, on the side where no reward stands.</summary>
    private void ShowSign(float place)
    {
        var isLeft = roads.Find(road => place >= places[road] && place < places[road] + RoadDisplayer.StepHeight) is not { Middle: < 360 };
        tip.Sprite = RoadPictures.Tip(isRight: isLeft);
        tip.Place(isLeft ? 184 : -22, 16, 26, 28);
        labelTrophies.Place(isLeft ? 124 : 408, contentParent.Height - place - 30, 188, 66);
    }

    private static (ITrophyRoadDisplayer Displayer, Theme Ground)? MakeGoal(int level, bool locked)
    {
        if (level >= ArenaData.arenasByLevel.Count)
        {
            var league = LeagueData.List[level - ArenaData.arenasByLevel.Count];
            return ConfigExtraData.TryGetLeague(league.PrefabDataID, out var shield) ? (new LeagueDisplayer(league, shield), Theme.Clouds) : null;
        }

        var arena = ArenaData.arenasByLevel[level];
        if (!ConfigExtraData.TryGetArena(arena.Type, out var look))
            return null;
        var unlocked = CardData.ListWithoutCoomingSoon.Where(card => card.AvailableAtArena == arena.Type).ToList();
        return (new ArenaDisplayer(arena, look, unlocked, locked), look.theme);
    }

    /// <summary>From the lower edge up. The line lies over the land and under everything that stands on it.</summary>
    private void Lay(List<(Node Node, ITrophyRoadDisplayer Displayer)> entries)
    {
        var heights = entries.ConvertAll(static entry => entry.Node.Height);
        var firstLeague = entries.FindIndex(static entry => entry.Displayer is LeagueDisplayer);
        contentParent.Height = heights.Sum() + 120 + (firstLeague < 0 ? 0 : LeagueSeparator.Room);
        var place = 0f;
        var grounds = new Node { Name = "Land" };
        var signs = new Node { Name = "Signs" };
        contentParent.Add(grounds, slider);
        slider.Lie(contentParent.Height);
        grounds.Add(new ImageHSBA(RoadPictures.Meadow(Theme.Clouds, 1)).Place(0, 0, view.X, 121));
        for (var i = 0; i < entries.Count; i++)
        {
            var (node, displayer) = entries[i];
            // Whoever isn't there yet stands before the banner, not on it.
            if (displayer is not RoadDisplayer && i > 0)
                slider.Mark(displayer.Trophies, Math.Max(slider.End, place - BeforeGoal));
            if (i == firstLeague)
            {
                // The strip lies between the last reward and the banner.
                separatorPlace = place += LeagueSeparator.Room;
                grounds.Add(new ImageHSBA(RoadPictures.Meadow(Theme.Clouds, 1)).Place(0, contentParent.Height - place, view.X, LeagueSeparator.Room + 1));
            }

            var top = contentParent.Height - place - heights[i];
            places[displayer] = place;
            slider.Mark(displayer.Trophies, place + displayer.OffsetPivote);
            if (displayer is RoadDisplayer road)
            {
                grounds.Add(node.Place(0, top, view.X, heights[i]));
                signs.Add(road.Front.Place(road.Middle - 125, top - 8, 250, RoadDisplayer.StepHeight), Mark(road.Trophies, top + heights[i] - road.OffsetPivote));
            }
            else
            {
                // Banners hide the line.
                signs.Add(node.Place(0, top, view.X, heights[i]));
            }

            place += heights[i];
        }

        contentParent.Add(signs, labelTrophies);
    }

    private static Node Mark(int trophies, float y)
    {
        var plate = new Node { Name = "Mark" };
        plate.Add(new ImageHSBA(Sprites.Row()), Kit.Value($"{trophies}", 24).Fill(bottom: 3));
        return plate.Place(312, y - 20, 96, 40);
    }

    private void ShowFog(RoadProgress progress)
    {
        fog?.Destroy();
        fog = null;
        var ahead = places.Where(place => place.Key.Trophies > progress.Rating).Select(static place => place.Value).ToList();
        if (ahead.Count == 0)
            return;
        var edge = contentParent.Height - ahead.Min();
        fog = new() { Name = "Clouds" };
        // Dense at its edge, thin above, where the next arena shall be seen.
        fog.Add(new ImageHSBA(RoadPictures.Fog).Place(0, edge - FogEdge, view.X, FogEdge), new Picture(new SkiaSharp.SKColor(0xE4, 0xEC, 0xFF, 77)).Place(0, 0, view.X, edge - FogEdge));
        contentParent.Insert(labelTrophies.Index, fog.Place(0, 0, view.X, edge));
    }

    private void RefreshRewards()
    {
        var progress = new RoadProgress();
        for (var i = 0; i < roads.Count; i++)
            roads[i].RefreshRewardState(progress.StateOf(i));
    }

    /// <summary>At the reward that waits, or at the player's own place.</summary>
    private float StartPlace() =>
        WaitingReward is { } next ? places[roads[next]] + RoadDisplayer.StepHeight / 2 - ViewHeight / 2 : FocusPlace;

    private void ScrollTo(float place)
    {
        scroll.StopMovement();
        contentParent.AnchoredPosition = new(0, -Math.Clamp(place, 0, contentParent.Height - ViewHeight));
    }

    /// <summary>What lies above the player's goal comes up when it is seen, each time anew.</summary>
    private void HideRoadsAhead()
    {
        var progress = new RoadProgress();
        roadsOutsideTheCamera.Clear();
        foreach (var road in roads)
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
        var lower = -contentParent.AnchoredPosition.Y;
        if (roadsOutsideTheCamera.TryPeek(out var next) && places[next] < lower + ViewHeight)
        {
            roadsOutsideTheCamera.Dequeue();
            next.Front.Visible = true;
            next.PlayAnimation();
        }

        var focus = FocusPlace;
        buttonUp.Active = !activeAnimation && lower < focus - ViewHeight / 2;
        buttonDown.Active = !activeAnimation && lower > focus + ViewHeight / 2;

        var strip = Math.Min(view.Y - PanelHeight - LeagueSeparator.StripHeight - 2, ViewHeight - (separatorPlace - lower) - 2);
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
        if (goals.TryGetValue(level, out var goal))
        {
            var place = places[goal] + ((Node)goal).Height / 2 - ViewHeight / 2;
            ScrollTo(place - 2 * RoadDisplayer.StepHeight - 200);
            slowGlide.Go(place);
            while (slowGlide.IsScrolling)
                yield return null;
            Singleton.Instance.SoundPlayer.PlaySound(Sounds.Victory);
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
