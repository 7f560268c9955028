using Engine;
using Look;
using Simulation.Arenas;
using Simulation.Cards;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>
/// The road through all arenas, the lowest trophies at the bottom. Rewards stand to the left and right in turn; clouds lie over
/// what is still ahead. It is built once, and from then on only rewards and the player's place change.
/// </summary>
internal sealed class Roadway : Node
{
    private const float SignHeight = 66;
    private const float AboveGoal = 50;
    private const float FogEdge = 420;

    /// <summary>Below an arena, where the player's trophies still fit.</summary>
    private const float BeforeGoal = 40;

    private static readonly float width = Engine.Stage.View.X;

    private readonly SliderTrophyRoad slider = new();
    private readonly Node labelTrophies = new() { Name = "Trophies" };
    private readonly ImageHSBA tip = new() { Name = "Tip" };
    private readonly Label textTrophies = Kit.BrightValue("", 36);
    private readonly Dictionary<int, ITrophyRoadDisplayer> goals = [];
    private readonly List<RoadDisplayer> roads = [];
    private readonly Dictionary<ITrophyRoadDisplayer, float> places = [];
    private Node? fog;

    public Roadway() =>
        labelTrophies.Add(tip, new ImageHSBA(Sprites.Block(Palette.Sky)), Kit.Icon(Treasure.Trophy).Place(10, 4, 52, 52), textTrophies.Place(64, 4, 112, 50));

    /// <summary>By reward, from the lowest up.</summary>
    public IReadOnlyList<RoadDisplayer> Roads => roads;

    /// <summary>By the level of the arena or league.</summary>
    public IReadOnlyDictionary<int, ITrophyRoadDisplayer> Goals => goals;

    /// <summary>Where each stretch begins, from the lower edge.</summary>
    public IReadOnlyDictionary<ITrophyRoadDisplayer, float> Places => places;

    /// <summary>Where the strip before the first league ends.</summary>
    public float SeparatorPlace { get; private set; }

    /// <summary>Where the golden line has so many trophies.</summary>
    public float PlaceOf(int trophies) => slider.PlaceOf(trophies);

    /// <param name="celebrated">The last goal whose cards aren't locked any more.</param>
    public void Build(RoadProgress progress, int celebrated)
    {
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
    }

    public void RefreshRewards()
    {
        var progress = new RoadProgress();
        for (var i = 0; i < roads.Count; i++)
            roads[i].RefreshRewardState(progress.StateOf(i));
    }

    public void ShowStanding(RoadProgress progress)
    {
        ShowFog(progress);
        textTrophies.Text = $"{progress.Rating}";
        slider.Show(progress.Rating, progress.BestRating);
        ShowSign(slider.PlaceOf(progress.Rating));
    }

    private static (ITrophyRoadDisplayer Displayer, Theme Ground)? MakeGoal(int level, bool locked)
    {
        if (level >= ArenaData.arenasByLevel.Count)
        {
            var index = level - ArenaData.arenasByLevel.Count;
            var league = LeagueData.List[index];
            return ConfigExtraData.TryGetLeague(league.PrefabDataID, out var shield) ? (new LeagueDisplayer(index, league, shield), Theme.Clouds) : null;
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
        Height = heights.Sum() + 120 + (firstLeague < 0 ? 0 : LeagueSeparator.Room);
        var place = 0f;
        var theme = Theme.Clouds;
        var grounds = new Node { Name = "Land" };
        var banners = new Node { Name = "Banners" };
        var signs = new Node { Name = "Signs" };
        Add(grounds, slider);
        slider.Lie(Height);
        grounds.Add(new ImageHSBA(RoadPictures.Straight(Theme.Clouds)).Place(0, 0, width, 121));
        for (var i = 0; i < entries.Count; i++)
        {
            var (node, displayer) = entries[i];
            // A player who hasn't reached the goal yet stands before its banner, not on it.
            if (displayer is not RoadDisplayer && i > 0)
                slider.Mark(displayer.Trophies, Math.Max(slider.End, place - BeforeGoal));
            if (i == firstLeague)
            {
                // The strip lies between the last reward and the banner.
                SeparatorPlace = place += LeagueSeparator.Room;
                grounds.Add(new ImageHSBA(RoadPictures.Straight(theme)).Place(0, Height - place, width, LeagueSeparator.Room + 1));
            }

            var top = Height - place - heights[i];
            places[displayer] = place;
            slider.Mark(displayer.Trophies, place + displayer.OffsetPivote);
            if (displayer is RoadDisplayer road)
            {
                theme = road.Theme;
                grounds.Add(node.Place(0, top, width, heights[i]));
                signs.Add(road.Plants.Place(road.Middle < width / 2 ? width / 2 : 0, top, width / 2, heights[i]));
                signs.Add(road.Front.Place(road.Middle - 125, top - 8, 250, RoadDisplayer.StepHeight), Mark(road.Trophies, top + heights[i] - road.OffsetPivote));
            }
            else
            {
                // Banners hide the line, but no reward that looks out over its stretch.
                banners.Add(node.Place(0, top, width, heights[i]));
            }

            place += heights[i];
        }

        Add(banners, signs, labelTrophies);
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
        var ahead = places.Where(place => place.Key.Trophies > progress.Reached).Select(static place => place.Value).ToList();
        if (ahead.Count == 0)
            return;
        var edge = Height - ahead.Min();
        fog = new() { Name = "Clouds" };
        // Dense at its edge, thin above, where the next arena shall be seen.
        fog.Add(new ImageHSBA(RoadPictures.Fog).Place(0, edge - FogEdge, width, FogEdge), new Picture(new SKColor(0xE4, 0xEC, 0xFF, 77)).Place(0, 0, width, edge - FogEdge));
        Insert(labelTrophies.Index, fog.Place(0, 0, width, edge));
    }

    /// <summary>The player's trophies, on the side where no reward stands.</summary>
    private void ShowSign(float place)
    {
        // A player who has just reached a goal stands above its banner.
        foreach (var goal in goals.Values)
        {
            if (places[goal] + goal.OffsetPivote is var top && place >= top && place < top + AboveGoal)
                place = top + AboveGoal;
        }

        var isLeft = roads.Find(road => place >= places[road] && place < places[road] + RoadDisplayer.StepHeight) is not { Middle: < 360 };
        tip.Sprite = RoadPictures.Tip(isRight: isLeft);
        tip.Place(isLeft ? 184 : -22, 16, 26, 28);
        labelTrophies.Place(isLeft ? 100 : 432, Height - place - 30, 188, SignHeight);
    }
}
