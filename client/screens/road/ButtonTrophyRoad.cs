using System.Collections;
using Engine;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using Simulation.Arenas;

namespace OrvClient.UI;

/// <summary>
/// How far it is to the next arena. Each line on the bar is a reward: the next one lies there in small; one that waits hops
/// above the bar.
/// </summary>
public sealed class ButtonTrophyRoad : UI
{
    private const float BarLeft = 50;
    private const float MaxWidthSlider = 500;
    private const float DelayBigToSmallReward = 2;

    /// <summary>How fast the bar moves: the part of the missing way for each second.</summary>
    private const float Eagerness = 5;

    private readonly ImageHSBA currentTrophyBar = Filling(Palette.Gold);
    private readonly ImageHSBA maxTrophyBar = Filling(Palette.Orange);
    private readonly Node marks = new() { Name = "Rewards" };
    private readonly ImageHSBA imageFrom = new() { Name = "From" };
    private readonly ImageHSBA imageTo = new() { Name = "To" };
    private readonly RewardDisplayer smallReward = new() { Name = "Next" };
    private readonly Node claim = new() { Name = "Claim" };
    private readonly RewardDisplayer claimReward = new();
    private readonly Label textRewardAmount = Kit.BrightValue("", 26);
    private (int Rating, int Best, int? Next, int Ready) shown;
    private (int From, int To) stage;

    public ButtonTrophyRoad()
    {
        maxTrophyBar.Opacity = 0.55f;
        var button = new ReboundButton(new ImageHSBA(Sprites.Trough).Place(BarLeft, 26, MaxWidthSlider, 44), maxTrophyBar, currentTrophyBar, marks, imageFrom, imageTo, smallReward, claim);
        var count = new Node { Name = "Count" };
        count.Add(new ImageHSBA(Sprites.Badge), textRewardAmount.Fill(bottom: 2));
        // It hops outside of the button, and is what a finger goes for.
        claim.Touchable = true;
        claim.Add(new ImageHSBA(MenuPictures.ChestRays).Place(-62, -62, 260, 260), claimReward.Place(8, 4, 120, 120), count.Place(120, -8, 46, 46));
        button.onClick += ShowTrophyRoad;
        Add(button.Landmark("road"));
    }

    /// <summary>Without the trophies that haven't landed yet.</summary>
    private float Filled => RoadProgress.Part(shown.Rating - (Singleton.Instance.Homecoming?.Trophies ?? 0), stage.From, stage.To);

    public static void ShowTrophyRoad()
    {
        if (Singleton.Instance.IsTutorialRunning)
            return;
        Window.LetIn();
        MessageManager.SendMessage(MessageTypes.ShowTrophyRoad, now: true);
    }

    protected override void Created()
    {
        this.Listen(MessageTypes.LoginSucceeded, OnUpdateData);
        this.Listen(MessageTypes.UpdateData, OnUpdateData);
    }

    /// <summary>A reward that can be taken hops, and the bar grows while the last battle's trophies are counted.</summary>
    protected override void Update()
    {
        currentTrophyBar.FillAmount += (Filled - currentTrophyBar.FillAmount) * Math.Min(1, Eagerness * Stage.RealDelta);
        if (claim.Active)
            claim.AnchoredPosition = claim.AnchoredPosition with { Y = 28 + 10 * MathF.Abs(MathF.Sin((float)(Stage.RealTime * 3.2 % Math.Tau))) };
    }

    private static ImageHSBA Filling(Tone tone) => new ImageHSBA(Sprites.Filling(tone)) { Filling = Fillings.FromLeft }.Place(BarLeft, 26, MaxWidthSlider, 44);

    private static float PlaceOf(int trophies, (int From, int To) stage) => BarLeft + MaxWidthSlider * RoadProgress.Part(trophies, stage.From, stage.To);

    private void OnUpdateData()
    {
        // The first steps have their own progress here.
        Visible = !Singleton.Instance.IsTutorialRunning;
        if (ServiceProvider.gameService.PlayerData == null || Singleton.Instance.IsTutorialRunning)
            return;
        var progress = new RoadProgress();
        var state = (progress.Rating, progress.BestRating, progress.Next, progress.Ready);
        if (state == shown)
            return;
        shown = state;

        if (stage != progress.Stage)
        {
            stage = progress.Stage;
            currentTrophyBar.FillAmount = Filled;
        }

        maxTrophyBar.FillAmount = RoadProgress.Part(progress.BestRating, stage.From, stage.To);
        marks.Clear();
        foreach (var step in RoadProgress.Steps)
        {
            if (step.Trophies > stage.From && step.Trophies < stage.To)
                marks.Add(new Picture(Palette.Ink.WithAlpha(120)).Place(PlaceOf(step.Trophies, stage) - 1.5f, 30, 3, 34));
        }

        ShowGoals(progress);
        ShowReward(progress);
    }

    /// <summary>In a league its shield stands in the trophy's place, and the next one ahead.</summary>
    private void ShowGoals(RoadProgress progress)
    {
        var league = LeagueData.GetIndexFromTrophies(progress.Rating);
        imageFrom.Sprite = Shield(league) ?? Sprite.Icon(Treasure.Trophy);
        if (league < 0)
            imageFrom.Place(10, 8, 82, 82);
        else
            imageFrom.Place(-6, -12, 116, 116);
        var isBeforeLeagues = progress.GoalLevel + 1 < ArenaData.arenasByLevel.Count;
        imageTo.Sprite = (isBeforeLeagues ? null : Shield(Math.Min(league + 1, LeagueData.List.Count - 1))) ?? Sprite.Icon(Stats.Tower);
        imageTo.Place(518, 6, 84, 84);
    }

    private static Sprite? Shield(int league) =>
        league >= 0 && league < LeagueData.List.Count && ConfigExtraData.TryGetLeague(LeagueData.List[league].PrefabDataID, out var look) ? look.leagueImage : null;

    private void ShowReward(RoadProgress progress)
    {
        var reward = progress.Next is { } next ? RoadProgress.Steps[next].Elements.FirstOrDefault()?.GetReward() : null;
        claim.Active = reward != null && progress.Ready > 0;
        smallReward.Active = reward != null && progress.Ready == 0;
        if (claim.Active)
        {
            claimReward.Initialize(reward);
            textRewardAmount.Text = $"{progress.Ready}";
            claim.Place(236, -96, 136, 136);
        }
        else if (smallReward.Active)
        {
            smallReward.Initialize(reward);
            // Never over the pictures at the ends.
            var middle = Math.Clamp(PlaceOf(RoadProgress.Steps[progress.Next!.Value].Trophies, stage), imageFrom.Width + 38, BarLeft + MaxWidthSlider - 62);
            smallReward.Place(middle - 36, 10, 72, 72);
            // Hidden meanwhile, it simply lies there when it is seen again.
            if (ActiveInTree)
                Run(Shrink());
        }
    }

    /// <summary>Large for a moment, then it settles on the bar.</summary>
    private IEnumerator Shrink()
    {
        try
        {
            for (var time = 0f; time < DelayBigToSmallReward + 0.3f; time += Stage.RealDelta)
            {
                var part = Math.Clamp((time - DelayBigToSmallReward) / 0.3f, 0, 1);
                smallReward.Scale = new(1.8f - 0.8f * Ease.InOut(part));
                yield return null;
            }
        }
        finally
        {
            smallReward.Scale = new(1);
        }
    }
}
