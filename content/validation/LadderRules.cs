using Simulation.Ids;

namespace Content.Validation;

/// <summary>Arenas, leagues and the trophy road, which draws all of them as one column.</summary>
internal static class LadderRules
{
    private const int FewestArenas = 6;

    public static IEnumerable<string> Faults(ContentPack pack)
    {
        var arenas = pack.Arenas.Data.Values.OrderBy(arena => arena.Level).ToList();
        if (arenas.Count < FewestArenas || !arenas.Select(arena => arena.Level).SequenceEqual(Enumerable.Range(0, arenas.Count)))
        {
            yield return $"There must be {FewestArenas} arenas or more, with the levels 0, 1, 2 and so on";
            yield break;
        }

        foreach (var arena in arenas)
        {
            foreach (var rarity in pack.Rarities.Data.Keys.Where(rarity => !arena.DonationData.ContainsKey(rarity)))
                yield return $"Arena {arena.Type} has no donations for rarity {rarity} {(RarityTypes)rarity}";
        }

        var goals = arenas.Select(arena => arena.Trophies).Concat(pack.Leagues.Data.Select(league => league.Trophies)).ToList();
        if (goals[0] != 0 || !IsAscending(goals))
            yield return $"Arenas and then leagues must ascend from 0 trophies: {string.Join(", ", goals)}";

        var steps = pack.Road.Rewards.Select(step => step.Trophies).ToList();
        if (steps.Count == 0 || steps[0] < 1 || !IsAscending(steps))
        {
            yield return "The trophy road must ascend from above 0 trophies";
            yield break;
        }

        // Each goal is drawn between two steps, and there is room for one.
        foreach (var goal in goals.Intersect(steps))
            yield return $"The trophy road has a step exactly at {goal} trophies, where something else begins";
        foreach (var crowd in goals.GroupBy(goal => steps.Count(step => step <= goal)).Where(crowd => crowd.Count() > 1))
            yield return $"The trophy road has no step between {string.Join(" and ", crowd)} trophies";
    }

    private static bool IsAscending(IReadOnlyList<int> values) => values.Zip(values.Skip(1)).All(pair => pair.First < pair.Second);
}
