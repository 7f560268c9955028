/*
 * Checks how TrophyRoadData joins fixed starting steps and league steps into one road.
 */
using Simulation.Messages;
using Simulation.TrophyRoad;

namespace Data.Tests;

public class TrophyRoadTests
{
    [Theory]
    [InlineData(1, 1)]
    [InlineData(2, 0)]
    public void Goes_from_the_base_into_the_league_steps(int template, int taken)
    {
        TrophyRoadReward[] start = [new() { Trophies = 4000, Elements = { new RewardElement() } }];
        TrophyRoadRewardTemplate[] leagues =
        [
            new() { Trophies = 100, PrefabDataID = 8, Templates = { Variant(0), Variant(1) } },
        ];

        // Template 2 wraps to 0 with two variants. League steps follow the start and keep their
        // own 100, which is not added to 4000.
        var road = TrophyRoadData.Generate(3, start, leagues, template);
        // Clearing the road's elements must leave start intact, so Generate has to copy them.
        road.Rewards[0].Elements.Clear();

        Assert.Equal([4000, 100], road.Rewards.Select(step => step.Value));
        Assert.Equal((3, taken, 8), (road.Version, road.Template, road.Rewards[1].PrefabDataID));
        Assert.Equal(taken, road.GetElements(1)[0].PotentialRewards[0].Type);
        Assert.Single(start[0].Elements);
        Assert.Equal([false, true, true, false], new[] { -1, 0, 1, 2 }.Select(road.IsValid));
    }

    private static RewardElementTemplate Variant(int reward) => new()
    {
        Elements = { new RewardElement { PotentialRewards = { new PotentialReward { Type = reward } } } },
    };
}
