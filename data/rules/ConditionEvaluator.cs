using Simulation.Arenas;
using Simulation.Messages;
using Simulation.Store;
using static Simulation.Messages.DateCondition.Types;
using static Simulation.Messages.GenericCondition.Types;

namespace Simulation.Utils;

/// <summary>Tells what content applies to a player now. Client and server ask it alike.</summary>
public static partial class ConditionEvaluator
{
    private const int DaysPerWeek = 7;

    /// <param name="dateTime">UTC.</param>
    /// <param name="productState">The store product that the condition guards.</param>
    /// <param name="potentialReward">The reward that the condition guards.</param>
    /// <param name="rewardState">How far the player has come on the reward's track.</param>
    /// <param name="reward">The reward's index on that track.</param>
    public static bool Evaluate(
        GenericCondition? condition,
        PlayerData playerData,
        ProfileData profileData,
        DateTime dateTime,
        IReadOnlyDictionary<string, int>? remoteConfig = null,
        StoreState.Types.StoreProductState? productState = null,
        PotentialReward? potentialReward = null,
        RewardState? rewardState = null,
        int reward = 0)
    {
        if (condition is null)
            return true;

        return condition.Condition switch
        {
            ConditionTypes.NoCondition => true,
            ConditionTypes.DaysPlayed => Compare((dateTime - Const.SecondsToDateTime(playerData.RegisterDate)).Days),
            ConditionTypes.Arena => CompareArena(profileData.ArenaLevel),
            ConditionTypes.CurrentDate => CompareDate(dateTime),
            ConditionTypes.HasProductStock =>
                productState is null
                || productState.MaxAmount == 0
                || productState.BoughtAmount < productState.MaxAmount,
            ConditionTypes.RemoteConfig =>
                remoteConfig is not null
                && remoteConfig.TryGetValue(condition.RemoteConfigName, out var value)
                && Compare(value),
            ConditionTypes.Battle => Compare(CountBattles(condition.BattleEvaluation, profileData)),
            ConditionTypes.MaxOwnedItems =>
                productState is null || OwnsAtMost(condition.OwnedEvaluation, productState.OwnedState),
            ConditionTypes.Gems => Compare(playerData.Gems),
            ConditionTypes.Gold => Compare(playerData.Gold),
            ConditionTypes.DayCycle => CompareDate(StartOfDayCycle(playerData)),
            ConditionTypes.HasSeasonPass => profileData.HasPass,
            ConditionTypes.ArenaAtSeasonStart => CompareArena(playerData.ArenaLevelAtSeasonStart),
            ConditionTypes.And => condition.Conditions.All(Holds),
            ConditionTypes.Or => condition.Conditions.Any(Holds),
            ConditionTypes.Not => condition.Conditions.Count == 1 && !Holds(condition.Conditions[0]),
            ConditionTypes.OwnedReward =>
                potentialReward is not null
                && rewardState is not null
                && Owns(potentialReward, playerData, profileData) == (rewardState.LastReward >= reward),
            ConditionTypes.OwnedPlayer => potentialReward is not null && Owns(potentialReward, playerData, profileData),
            _ => throw new NotImplementedException(
                $"ConditionEvaluator - ConditionTypes Not Implemented: {condition.Condition}"),
        };

        bool Holds(GenericCondition operand) => Evaluate(
            operand, playerData, profileData, dateTime, remoteConfig, productState, potentialReward, rewardState, reward);

        bool Compare(int playerValue) => CompareInt(condition.Comparator, condition.IntValue, playerValue);

        bool CompareArena(int arenaLevel) =>
            ArenaData.TryGet(condition.IntValue, out var arena)
            && CompareInt(condition.Comparator, arena.Level, arenaLevel);

        bool CompareDate(DateTime date) => EvaluateDateCondition(condition.Comparator, condition.DateCondition, date);
    }

    /// <summary>Whether a daily challenge may be handed out to the player.</summary>
    public static bool Evaluate(
        PotentialChallenge? challenge, PlayerData playerData, ProfileData profileData, DateTime dateTime)
    {
        if (challenge?.Condition is not { } goal)
            return true;

        var equipment = goal.Equipament is { } item
            ? new PotentialReward { Content = item.ContentType, Type = item.Type }
            : null;
        return goal.Conditions.Any(condition =>
            Evaluate(condition, playerData, profileData, dateTime, potentialReward: equipment));
    }

    private static bool CompareInt(ComparatorTypes comparator, int conditionValue, int playerValue) => comparator switch
    {
        ComparatorTypes.Equal => playerValue == conditionValue,
        ComparatorTypes.NotEqual => playerValue != conditionValue,
        ComparatorTypes.LessEqual => playerValue <= conditionValue,
        ComparatorTypes.GreaterEqual => playerValue >= conditionValue,
        _ => throw new NotImplementedException($"CompareInt - ComparatorTypes Not Implemented: {comparator}"),
    };

    private static bool CompareUInt(ComparatorTypes comparator, uint conditionValue, uint playerValue) => comparator switch
    {
        ComparatorTypes.Equal => playerValue == conditionValue,
        ComparatorTypes.NotEqual => playerValue != conditionValue,
        ComparatorTypes.LessEqual => playerValue <= conditionValue,
        ComparatorTypes.GreaterEqual => playerValue >= conditionValue,
        _ => throw new NotImplementedException($"CompareUInt - ComparatorTypes Not Implemented: {comparator}"),
    };

    private static int CountBattles(BattleEvaluationTypes evaluation, ProfileData profileData) => evaluation switch
    {
        BattleEvaluationTypes.Played => profileData.BattlePlayed,
        BattleEvaluationTypes.Win => profileData.BattleWin,
        BattleEvaluationTypes.WinPerfect => profileData.BattleWinPerfect,
        _ => throw new NotImplementedException(
            $"ConditionEvaluator - BattleEvaluationTypes Not Implemented: {evaluation}"),
    };

    private static bool OwnsAtMost(OwnedStates most, OwnedStates owned) => most switch
    {
        OwnedStates.All => true,
        OwnedStates.None => owned == OwnedStates.None,
        _ => owned is OwnedStates.None or OwnedStates.Some,
    };

    private static DateTime StartOfDayCycle(PlayerData playerData) =>
        Const.SecondsToDateTime(unchecked(playerData.NextDayCycleTime - (uint)ConfigData.config.DayCycleSeconds));

    private static bool Owns(PotentialReward reward, PlayerData playerData, ProfileData profileData) =>
        GetInventory(playerData, profileData, reward.Content).Contains(reward.Type);

    private static ICollection<int> GetInventory(PlayerData playerData, ProfileData profileData, ContentTypes content) =>
        content switch
        {
            ContentTypes.Cards => profileData.Cards.Keys,
            ContentTypes.Avatar => playerData.InventoryAvatars,
            ContentTypes.TeamColor => playerData.InventoryTeamColors,
            ContentTypes.Emote => playerData.InventoryEmotes,
            ContentTypes.TowerSkin => playerData.InventoryTowerSkins,
            _ => throw new NotImplementedException($"ContentTypes Not Implemented: {content}"),
        };

    private static bool EvaluateDateCondition(ComparatorTypes comparator, DateCondition? condition, DateTime date)
    {
        if (condition is null)
            return true;

        if (condition.DateEvaluation == DateEvaluationTypes.WeekEnd)
        {
            // A Sunday belongs to the Saturday before it, also into the previous month.
            date = date.DayOfWeek == DayOfWeek.Sunday ? date.AddDays(-1) : date;
            if (date.DayOfWeek != DayOfWeek.Saturday)
                return false;
        }

        var value = condition.DateEvaluation switch
        {
            DateEvaluationTypes.Full => Const.DateTimeToSeconds(date),
            DateEvaluationTypes.Date => Const.DateTimeToSeconds(date.Date),
            DateEvaluationTypes.DayOfWeek => (uint)date.DayOfWeek,
            DateEvaluationTypes.DayOfMonth => (uint)date.Day,
            DateEvaluationTypes.WeekEnd => Weeks(date.Day),
            DateEvaluationTypes.Week => Weeks(date.Day + (int)date.AddDays(1 - date.Day).DayOfWeek),
            _ => throw new NotImplementedException(
                $"EvaluateDateCondition - DateEvaluationTypes Not Implemented: {condition.DateEvaluation}"),
        };
        return CompareUInt(comparator, condition.DateValue, value);
    }

    // A week begun counts.
    private static uint Weeks(int days) => (uint)((days + DaysPerWeek - 1) / DaysPerWeek);
}
