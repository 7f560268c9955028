/*
 * Checks which of several alternative rewards a player gets. AvatarOrGold offers an avatar under
 * an OwnedReward condition, then 500 gold without one; the first alternative that holds wins, so
 * their order matters. The daily challenge reuses it and is looked up by id in the static
 * configuration.
 */
using Simulation.Messages;
using static Simulation.Messages.GenericCondition.Types;

namespace Data.Tests;

public class RewardTests
{
    private const int Avatar = 12;

    private static readonly RewardElement AvatarOrGold = new()
    {
        PotentialRewards =
        {
            new PotentialReward
            {
                Content = ContentTypes.Avatar,
                Type = Avatar,
                Condition = new GenericCondition { Condition = ConditionTypes.OwnedReward },
            },
            new PotentialReward { Content = ContentTypes.Gold, Amount = 500 },
        },
    };

    // Tiers up to 4 are claimed: they show what was granted.
    [Theory]
    [InlineData(5, false, ContentTypes.Avatar)]
    [InlineData(5, true, ContentTypes.Gold)]
    [InlineData(3, true, ContentTypes.Avatar)]
    [InlineData(3, false, ContentTypes.Gold)]
    public void Gives_the_first_alternative_that_holds(int tier, bool owned, ContentTypes expected)
    {
        var player = new PlayerData();
        if (owned)
            player.InventoryAvatars.Add(Avatar);

        // Tier 5 lies past LastReward 4, so an owned avatar is skipped in favour of gold. Tier 3
        // is claimed and the check flips: an owned avatar is what was granted, and a missing one
        // means it was gold.
        var reward = AvatarOrGold.GetReward(
            player, new ProfileData(), DateTime.UnixEpoch, rewardState: new RewardState { LastReward = 4 }, reward: tier);

        Assert.Equal(expected, reward!.Content);
    }

    [Fact]
    public void A_daily_challenge_finds_its_goal_and_reward_in_the_configuration()
    {
        var challenge = new PotentialChallenge
        {
            Condition = new ChallengeCondition { Amount = 3, Comparator = ComparatorTypes.GreaterEqual },
            Reward = AvatarOrGold,
        };
        Given.Config(new ConfigData { DailyChallenges = new ChallengeElement { PotentialChallenges = { [7] = challenge } } });
        var player = new PlayerData { DayCycleStats = new DayCycleStatsState { BattleWin = 2 } };

        // Two wins of three give 2 * 100 / 3 = 66, cut down to an integer, together with the goal,
        // 3.
        Assert.Equal((66, 3), new DailyChallenge { Id = 7 }.Percentage(player));
        // The avatar isn't owned here, yet gold is expected, as for a claimed tier.
        Assert.Equal(500, new DailyChallenge { Id = 7 }.GetReward(player, new ProfileData(), DateTime.UnixEpoch)!.Amount);
        var unknown = Assert.Throws<InvalidOperationException>(() => new DailyChallenge { Id = 8 }.Percentage(player));
        // The exact text counts, id included.
        Assert.Equal("No existe el desafio: 8", unknown.Message);
    }
}
