using OrvClient.Services;
using OrvClient.Utils;
using Simulation.Arenas;
using Simulation.TrophyRoad;

namespace OrvClient.UI;

internal enum RewardElementStates
{
    Collected = 0,
    ReadyToCollected = 1,
    ReadyAndLocked = 2,
    Locked = 3,
}

/// <summary>How far the player has come on the road, as things stand now.</summary>
internal sealed class RoadProgress
{
    private readonly int claimed = ServiceProvider.gameService.PlayerData.TrophyRoadState?.LastReward ?? -1;

    public static IReadOnlyList<TrophyRoadReward> Steps => TrophyRoadData.Current.Rewards;

    /// <summary>Trophies of all arenas and leagues, which together are the goals of the road, from the lowest up.</summary>
    public static IReadOnlyList<int> Goals { get; } = new GoalList();

    public int Rating { get; } = ServiceProvider.gameService.ProfileData.Rating;

    public int BestRating { get; } = Math.Max(ServiceProvider.gameService.ProfileData.Rating, ServiceProvider.gameService.ProfileData.RatingMax);

    /// <summary>How far up the player has been: rewards that were taken stay taken when trophies are lost.</summary>
    public int Reached => Math.Max(Rating, Steps.Take(claimed + 1).LastOrDefault()?.Trophies ?? 0);

    /// <summary>The goal that the player has reached.</summary>
    public int GoalLevel { get; } = ServiceProvider.gameService.ProfileData.GetGoalLevel();

    /// <summary>The next reward to take; none when all are taken.</summary>
    public int? Next => claimed + 1 < Steps.Count ? claimed + 1 : null;

    /// <summary>How many rewards can be taken now.</summary>
    public int Ready => Next is { } next ? Steps.Skip(next).Count(step => step.Trophies <= Rating) : 0;

    /// <summary>The goals between which the player is; at the top, the last two.</summary>
    public (int From, int To) Stage
    {
        get
        {
            var from = Math.Clamp(GoalLevel, 0, Math.Max(0, Goals.Count - 2));
            return (Goals[from], Goals[Math.Min(from + 1, Goals.Count - 1)]);
        }
    }

    public RewardElementStates StateOf(int step)
    {
        if (step <= claimed)
            return RewardElementStates.Collected;
        if (Steps[step].Trophies > Rating)
            return RewardElementStates.Locked;
        return step == claimed + 1 ? RewardElementStates.ReadyToCollected : RewardElementStates.ReadyAndLocked;
    }

    /// <summary>Part of the way between two thresholds, which may be one.</summary>
    public static float Part(int trophies, int from, int to) => to <= from ? (trophies >= to ? 1 : 0) : Math.Clamp((trophies - from) / (float)(to - from), 0, 1);

    private sealed class GoalList : IReadOnlyList<int>
    {
        public int Count => ArenaData.arenasByLevel.Count + LeagueData.List.Count;

        public int this[int level] => level < ArenaData.arenasByLevel.Count ? ArenaData.arenasByLevel[level].Trophies : LeagueData.List[level - ArenaData.arenasByLevel.Count].Trophies;

        public IEnumerator<int> GetEnumerator() => Enumerable.Range(0, Count).Select(level => this[level]).GetEnumerator();

        System.Collections.IEnumerator System.Collections.IEnumerable.GetEnumerator() => GetEnumerator();
    }
}
