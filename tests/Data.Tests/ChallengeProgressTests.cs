/*
 * Checks how ConditionEvaluator turns a challenge goal and the player's day cycle statistics into
 * a percentage and a target amount. The tests share the same player values; each builds a goal,
 * and the Percentage helper wraps it in a challenge of the given type.
 */
using Simulation.Messages;
using Simulation.Utils;
using static Simulation.Messages.ChallengeCondition.Types;
using static Simulation.Messages.GenericCondition.Types;

namespace Data.Tests;

public class ChallengeProgressTests
{
    /// <summary>
    /// ChestGold is at the top of int, so multiplying it by 100 as an int would overflow.
    /// </summary>
    private readonly PlayerData player = new()
    {
        DayCycleStats = new DayCycleStatsState
        {
            BattleLose = 3,
            Crowns = 2,
            ChestGold = int.MaxValue,
            Avatar = 12,
            Cards = { 20, 21 },
        },
    };

    /// <summary>
    /// With 2 crowns, a target of 3 gives 2 * 100 / 3 = 66, rounded down. Equal gives nothing for
    /// coming close: 2 against 3 is 0. LessEqual goes past 100, as 2 crowns against 1 are 200, and
    /// its target of 0 gives 0 instead of a division by zero.
    /// </summary>
    [Theory]
    [InlineData(ComparatorTypes.GreaterEqual, 3, 66)]
    [InlineData(ComparatorTypes.GreaterEqual, 2, 100)]
    [InlineData(ComparatorTypes.Equal, 3, 0)]
    [InlineData(ComparatorTypes.NotEqual, 3, 100)]
    [InlineData(ComparatorTypes.LessEqual, 1, 200)]
    [InlineData(ComparatorTypes.LessEqual, 0, 0)]
    public void Measures_crowns_against_the_target(ComparatorTypes comparator, int amount, int percentage)
    {
        var goal = new ChallengeCondition
        {
            WonCondition = WonConditionTypes.Crowns,
            Comparator = comparator,
            Amount = amount,
        };

        Assert.Equal((percentage, amount), Percentage(ChallengeTypes.WonInBattle, goal));
    }

    [Fact]
    public void Counts_what_its_kind_names()
    {
        var losses = new ChallengeCondition
        {
            BattleCondition = BattleConditionTypes.Lose,
            Comparator = ComparatorTypes.LessEqual,
            Amount = 2,
        };
        var gold = new ChallengeCondition
        {
            WonCondition = WonConditionTypes.Gold,
            Comparator = ComparatorTypes.LessEqual,
            Amount = int.MaxValue - 1,
        };

        Assert.Equal((150, 2), Percentage(ChallengeTypes.BattleResult, losses));
        Assert.Equal((100, gold.Amount), Percentage(ChallengeTypes.WonInChests, gold));
        // A goal that leaves its won condition unset throws and is not counted as 0.
        Assert.Throws<NotImplementedException>(() => Percentage(ChallengeTypes.WonInChests, new ChallengeCondition()));
    }

    /// <summary>
    /// The player used avatar 12 and cards 20 and 21. The number must be in the list that the
    /// content names: 21 is a card, so it is not found as an avatar.
    /// </summary>
    [Theory]
    [InlineData(BattleEquipamentConditionTypes.Card, ContentTypes.Cards, 21, 100)]
    [InlineData(BattleEquipamentConditionTypes.Card, ContentTypes.Cards, 12, 0)]
    [InlineData(BattleEquipamentConditionTypes.Card, ContentTypes.Avatar, 21, 0)]
    [InlineData(BattleEquipamentConditionTypes.Avatar, ContentTypes.Avatar, 12, 100)]
    public void Equipment_was_used_or_not(
        BattleEquipamentConditionTypes kind, ContentTypes content, int type, int percentage)
    {
        var goal = new ChallengeCondition
        {
            Amount = 5,
            BattleEquipamentCondition = kind,
            Equipament = new BattleEquipamentContent { ContentType = content, Type = type },
        };

        // The goal's amount of 5 is ignored: the equipment was used or not, so the target is 1.
        Assert.Equal((percentage, 1), Percentage(ChallengeTypes.BattleEquipament, goal));
    }

    private (int Percentage, int Amount) Percentage(ChallengeTypes type, ChallengeCondition goal) =>
        ConditionEvaluator.Percentage(new PotentialChallenge { Type = type, Condition = goal }, player);
}
