/*
 * Checks ConditionEvaluator, which decides whether a condition holds for a player, a profile, a
 * point in time and optional state such as a product, a reward or remote values. Conditions nest,
 * so the first test covers the kinds that combine others, the next ones cover single kinds, and
 * the last ones challenges. The Evaluate helpers fill in the shared player and profile; tests that
 * must pass more call the evaluator directly.
 */
using System.Globalization;
using Simulation.Arenas;
using Simulation.Messages;
using Simulation.Store;
using Simulation.Utils;
using static Simulation.Messages.DateCondition.Types;
using static Simulation.Messages.GenericCondition.Types;

namespace Data.Tests;

public class ConditionTests
{
    /// <summary>
    /// A condition of the default kind holds without further data.
    /// </summary>
    private static readonly GenericCondition Holds = new();
    /// <summary>
    /// An Or without parts has nothing that holds, so it serves as the condition that fails.
    /// </summary>
    private static readonly GenericCondition Fails = new() { Condition = ConditionTypes.Or };

    private readonly PlayerData player = new() { Gems = 100, RegisterDate = Seconds("2024-03-01 12:00") };
    private readonly ProfileData profile = new() { ArenaLevel = 1, BattleWin = 5 };

    /// <summary>
    /// Null and an empty And hold, an empty Or does not. Not holds with one failing part, but
    /// neither with none nor with two. The last four rows lack their data: without a product state
    /// the stock and ownership limits hold, while an unnamed item and a missing remote value fail.
    /// </summary>
    public static TheoryData<GenericCondition?, bool> Combinations => new()
    {
        { null, true },
        { Holds, true },
        { new GenericCondition { Condition = ConditionTypes.And }, true },
        { new GenericCondition { Condition = ConditionTypes.And, Conditions = { Holds, Fails } }, false },
        { new GenericCondition { Condition = ConditionTypes.Or }, false },
        { new GenericCondition { Condition = ConditionTypes.Or, Conditions = { Fails, Holds } }, true },
        { new GenericCondition { Condition = ConditionTypes.Not }, false },
        { new GenericCondition { Condition = ConditionTypes.Not, Conditions = { Fails } }, true },
        { new GenericCondition { Condition = ConditionTypes.Not, Conditions = { Fails, Fails } }, false },
        { new GenericCondition { Condition = ConditionTypes.HasProductStock }, true },
        { new GenericCondition { Condition = ConditionTypes.MaxOwnedItems }, true },
        { new GenericCondition { Condition = ConditionTypes.OwnedPlayer }, false },
        { new GenericCondition { Condition = ConditionTypes.RemoteConfig }, false },
    };

    [Theory]
    [MemberData(nameof(Combinations))]
    public void Combines_conditions(GenericCondition? condition, bool expected) =>
        Assert.Equal(expected, Evaluate(condition));

    [Theory]
    [InlineData(ConditionTypes.Gems, ComparatorTypes.Equal, 100, true)]
    [InlineData(ConditionTypes.Gems, ComparatorTypes.NotEqual, 100, false)]
    [InlineData(ConditionTypes.Gems, ComparatorTypes.LessEqual, 100, true)]
    [InlineData(ConditionTypes.Gems, ComparatorTypes.LessEqual, 99, false)]
    [InlineData(ConditionTypes.Gems, ComparatorTypes.GreaterEqual, 100, true)]
    [InlineData(ConditionTypes.Gems, ComparatorTypes.GreaterEqual, 101, false)]
    [InlineData(ConditionTypes.Gold, ComparatorTypes.Equal, 0, true)]
    [InlineData(ConditionTypes.DaysPlayed, ComparatorTypes.Equal, 1, true)]
    [InlineData(ConditionTypes.Arena, ComparatorTypes.GreaterEqual, 7, true)]
    [InlineData(ConditionTypes.Arena, ComparatorTypes.NotEqual, 404, false)]
    [InlineData(ConditionTypes.ArenaAtSeasonStart, ComparatorTypes.GreaterEqual, 7, false)]
    [InlineData(ConditionTypes.RemoteConfig, ComparatorTypes.Equal, 3, true)]
    public void Compares_the_player_s_value_with_its_own(
        ConditionTypes type, ComparatorTypes comparator, int value, bool expected)
    {
        // The types run against the levels: type 8 has level 0, type 7 level 1. The value names a
        // type, but levels are compared. By type alone, an arena at level 0 would pass "at least
        // 7", as 8 is greater. No arena has type 404, so even NotEqual fails there.
        Given.Arenas(new ArenaData { Type = 8, Level = 0 }, new ArenaData { Type = 7, Level = 1 });
        var condition = new GenericCondition
        {
            Condition = type,
            Comparator = comparator,
            IntValue = value,
            RemoteConfigName = "wave",
        };

        // From noon on March 1 to 11:00 on March 3 are 47 hours, which count as one day played.
        Assert.Equal(expected, ConditionEvaluator.Evaluate(
            condition, player, profile, Utc("2024-03-03 11:00"), new Dictionary<string, int> { ["wave"] = 3 }));
    }

    /// <summary>
    /// The comparator stays at its default, which has to hold when both sides are equal, as with 5
    /// wins against 5.
    /// </summary>
    [Theory]
    [InlineData(BattleEvaluationTypes.Win, 5)]
    [InlineData(BattleEvaluationTypes.Played, 0)]
    public void Counts_battles_of_a_kind(BattleEvaluationTypes kind, int battles) => Assert.True(Evaluate(
        new GenericCondition { Condition = ConditionTypes.Battle, BattleEvaluation = kind, IntValue = battles }));

    /// <summary>
    /// Sunday is day 0. A weekend gets its number from its Saturday: October 1, 2023 is a Sunday
    /// and belongs to September 30, the fifth Saturday of its month, while October 7 opens weekend
    /// 1. Weeks begin on Sunday and count from the first of the month, even if that week has a
    /// single day: July 1, 2023 is a Saturday in week 1, July 2 is in week 2, and July 31 in week
    /// 6.
    /// </summary>
    [Theory]
    [InlineData(DateEvaluationTypes.DayOfWeek, 0, "2024-03-03", true)]
    [InlineData(DateEvaluationTypes.DayOfMonth, 31, "2024-03-31 23:59", true)]
    [InlineData(DateEvaluationTypes.WeekEnd, 2, "2023-07-08", true)]
    [InlineData(DateEvaluationTypes.WeekEnd, 2, "2023-07-09 12:00", true)]
    [InlineData(DateEvaluationTypes.WeekEnd, 2, "2023-10-07", false)]
    [InlineData(DateEvaluationTypes.WeekEnd, 5, "2023-10-01", true)]
    [InlineData(DateEvaluationTypes.Week, 1, "2023-07-01", true)]
    [InlineData(DateEvaluationTypes.Week, 2, "2023-07-02", true)]
    [InlineData(DateEvaluationTypes.Week, 6, "2023-07-31", true)]
    public void Takes_a_number_from_the_date(DateEvaluationTypes evaluation, uint value, string now, bool expected) =>
        Assert.Equal(expected, Evaluate(OnDate(ComparatorTypes.Equal, evaluation, value), now));

    /// <summary>
    /// July 7, 2023 is a Friday. NotEqual is the telling case: a mere comparison of numbers could
    /// hold for it, so a working day has to fail before the comparison.
    /// </summary>
    [Fact]
    public void A_working_day_is_no_weekend_whatever_the_comparator() => Assert.All(
        Enum.GetValues<ComparatorTypes>(),
        comparator => Assert.False(Evaluate(OnDate(comparator, DateEvaluationTypes.WeekEnd, 2), "2023-07-07")));

    [Fact]
    public void A_day_cycle_counts_by_its_beginning()
    {
        Given.Config(new ConfigData { DayCycleSeconds = 86400 });
        // The player stores only when the next cycle starts. One cycle of 86400 seconds earlier
        // gives March 3, 05:00, the value that the condition expects.
        player.NextDayCycleTime = Seconds("2024-03-04 05:00");
        var condition = OnDate(ComparatorTypes.Equal, DateEvaluationTypes.Full, Seconds("2024-03-03 05:00"));
        // OnDate builds a condition on the current date; this makes it read the day cycle and
        // keeps the comparison.
        condition.Condition = ConditionTypes.DayCycle;

        Assert.True(Evaluate(condition));
    }

    /// <summary>
    /// A maximum of 0 means no limit, so 9 bought are fine. With a maximum of 3, the third purchase
    /// uses up the stock.
    /// </summary>
    [Theory]
    [InlineData(0, 9, true)]
    [InlineData(3, 2, true)]
    [InlineData(3, 3, false)]
    public void Stock_lasts_until_the_limit(int maxAmount, int bought, bool expected) => Assert.Equal(
        expected,
        Evaluate(
            new GenericCondition { Condition = ConditionTypes.HasProductStock },
            new StoreState.Types.StoreProductState { MaxAmount = maxAmount, BoughtAmount = bought }));

    /// <summary>
    /// Each digit stands for one owned state in the order None, Some, All, and 1 means that the
    /// product is sold. With Some as the limit, "110" sells to a player who owns none or some of
    /// the items, but not to one who owns all.
    /// </summary>
    [Theory]
    [InlineData(OwnedStates.None, "100")]
    [InlineData(OwnedStates.Some, "110")]
    [InlineData(OwnedStates.All, "111")]
    public void Sells_only_while_the_player_owns_no_more_than_this(OwnedStates most, string expected) => Assert.Equal(
        expected,
        string.Concat(Enum.GetValues<OwnedStates>().Select(owned => Evaluate(
            new GenericCondition { Condition = ConditionTypes.MaxOwnedItems, OwnedEvaluation = most },
            new StoreState.Types.StoreProductState { OwnedState = owned }) ? 1 : 0)));

    /// <summary>
    /// The reward asked about is number 3. While the last claimed one is 2, the condition holds
    /// only if the player does not own the avatar yet. Once 3 is claimed it turns round and holds
    /// only if the avatar is owned.
    /// </summary>
    [Theory]
    [InlineData(2, false, true)]
    [InlineData(2, true, false)]
    [InlineData(3, false, false)]
    [InlineData(3, true, true)]
    public void A_claimed_reward_shows_what_was_granted(int lastReward, bool owned, bool expected)
    {
        if (owned)
            player.InventoryAvatars.Add(12);

        Assert.Equal(expected, ConditionEvaluator.Evaluate(
            new GenericCondition { Condition = ConditionTypes.OwnedReward },
            player,
            profile,
            default,
            potentialReward: new PotentialReward { Content = ContentTypes.Avatar, Type = 12 },
            rewardState: new RewardState { LastReward = lastReward },
            reward: 3));
    }

    [Theory]
    [InlineData(ContentTypes.Cards, 20, true)]
    [InlineData(ContentTypes.Emote, 20, false)]
    public void Looks_for_an_item_among_those_of_its_kind(ContentTypes content, int type, bool expected)
    {
        // Only a card has the number 20, so the same number as an emote must not be found.
        profile.Cards[20] = new Card { Type = 20 };
        // The item to look for comes from the challenge's own equipment. The failing condition
        // beside it does no harm, as one that holds is enough.
        var challenge = new PotentialChallenge
        {
            Condition = new ChallengeCondition
            {
                Equipament = new ChallengeCondition.Types.BattleEquipamentContent { ContentType = content, Type = type },
                Conditions = { Fails, new GenericCondition { Condition = ConditionTypes.OwnedPlayer } },
            },
        };

        Assert.Equal(expected, ConditionEvaluator.Evaluate(challenge, player, profile, default));
    }

    [Fact]
    public void A_challenge_needs_one_condition_that_holds_unless_it_has_no_goal()
    {
        // It has a goal but an empty list, so there is no condition that could hold. The challenge
        // below has no goal at all and passes.
        var withoutConditions = new PotentialChallenge { Condition = new ChallengeCondition() };

        Assert.False(ConditionEvaluator.Evaluate(withoutConditions, player, profile, default));
        Assert.True(ConditionEvaluator.Evaluate(new PotentialChallenge(), player, profile, default));
    }

    [Fact]
    public void Names_what_it_does_not_know()
    {
        // The cast gives a value outside the enum, which must throw and not quietly count as
        // false.
        var exception = Assert.Throws<NotImplementedException>(
            () => Evaluate(new GenericCondition { Condition = (ConditionTypes)99 }));

        Assert.Equal("ConditionEvaluator - ConditionTypes Not Implemented: 99", exception.Message);
    }

    private static GenericCondition OnDate(ComparatorTypes comparator, DateEvaluationTypes evaluation, uint value) => new()
    {
        Condition = ConditionTypes.CurrentDate,
        Comparator = comparator,
        DateCondition = new DateCondition { DateEvaluation = evaluation, DateValue = value },
    };

    /// <summary>
    /// Text without a zone is read as UTC and stays UTC. Without AdjustToUniversal, Parse would
    /// convert it to local time, and the date tests would depend on the machine's time zone.
    /// </summary>
    private static DateTime Utc(string text) =>
        DateTime.Parse(text, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal);

    private static uint Seconds(string text) => Const.DateTimeToSeconds(Utc(text));

    /// <summary>
    /// The default day is a Sunday at midnight, so a test that depends on the date should pass its
    /// own.
    /// </summary>
    private bool Evaluate(GenericCondition? condition, string now = "2024-03-03") =>
        ConditionEvaluator.Evaluate(condition, player, profile, Utc(now));

    /// <summary>
    /// A product state as second argument picks this overload. It passes the default date, so it
    /// suits only conditions that do not read the time.
    /// </summary>
    private bool Evaluate(GenericCondition condition, StoreState.Types.StoreProductState product) =>
        ConditionEvaluator.Evaluate(condition, player, profile, default, productState: product);
}
