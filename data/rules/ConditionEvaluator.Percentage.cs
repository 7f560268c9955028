using Simulation.Messages;
using static Simulation.Messages.ChallengeCondition.Types;
using static Simulation.Messages.GenericCondition.Types;

namespace Simulation.Utils;

// How far a player has come with a daily challenge.
public static partial class ConditionEvaluator
{
    /// <summary>The percentage may pass 100; the amount is the challenge's target.</summary>
    public static (int Percentage, int Amount) Percentage(PotentialChallenge? challenge, PlayerData playerData)
    {
        if (challenge is null)
            return (0, 0);

        var goal = challenge.Condition ?? new ChallengeCondition();
        var stats = playerData.DayCycleStats ?? new DayCycleStatsState();
        return challenge.Type switch
        {
            ChallengeTypes.BattleResult => Reached(CountBattles(goal.BattleCondition, stats)),
            ChallengeTypes.WonInBattle => Reached(CountWonInBattle(goal.WonCondition, stats)),
            ChallengeTypes.WonInChests => Reached(CountWonInChests(goal.WonCondition, stats)),
            ChallengeTypes.BattleEquipament => (HasUsed(goal, stats) ? 100 : 0, 1),
            _ => throw new NotImplementedException($"Percentage - Challenge.Type Not Implemented: {challenge.Type}"),
        };

        (int, int) Reached(int counter) => (PercentageInt(goal.Comparator, goal.Amount, counter), goal.Amount);
    }

    private static int CountBattles(BattleConditionTypes condition, DayCycleStatsState stats) => condition switch
    {
        BattleConditionTypes.Win => stats.BattleWin,
        BattleConditionTypes.WinPerfect => stats.BattleWinPerfect,
        BattleConditionTypes.Lose => stats.BattleLose,
        BattleConditionTypes.Equals => stats.BattleEquals,
        BattleConditionTypes.Clan => stats.BattleClan,
        BattleConditionTypes.Friendly => stats.BattleFriendly,
        BattleConditionTypes.Ranked => stats.BattleRanked,
        _ => throw new NotImplementedException($"ConditionEvaluator - battleCondition Not Implemented: {condition}"),
    };

    private static int CountWonInBattle(WonConditionTypes condition, DayCycleStatsState stats) => condition switch
    {
        WonConditionTypes.Chest => stats.Chest,
        WonConditionTypes.Gold => stats.Gold,
        WonConditionTypes.Crowns => stats.Crowns,
        WonConditionTypes.Trophies => stats.Trophies,
        _ => throw new NotImplementedException($"ConditionEvaluator - wonInBattleCondition Not Implemented: {condition}"),
    };

    private static int CountWonInChests(WonConditionTypes condition, DayCycleStatsState stats) => condition switch
    {
        WonConditionTypes.Gold => stats.ChestGold,
        WonConditionTypes.Gems => stats.ChestGems,
        WonConditionTypes.Cards => stats.ChestCards,
        _ => throw new NotImplementedException($"ConditionEvaluator - ConditionTypes Not Implemented: {condition}"),
    };

    private static bool HasUsed(ChallengeCondition goal, DayCycleStatsState stats)
    {
        var item = goal.Equipament ?? new BattleEquipamentContent();
        return goal.BattleEquipamentCondition switch
        {
            BattleEquipamentConditionTypes.Card =>
                item.ContentType == ContentTypes.Cards && stats.Cards.Contains(item.Type),
            BattleEquipamentConditionTypes.Avatar =>
                item.ContentType == ContentTypes.Avatar && stats.Avatar == item.Type,
            BattleEquipamentConditionTypes.TeamColor =>
                item.ContentType == ContentTypes.TeamColor && stats.TeamColor == item.Type,
            BattleEquipamentConditionTypes.Emote =>
                item.ContentType == ContentTypes.Emote && stats.Emotes.Contains(item.Type),
            _ => throw new NotImplementedException(
                $"ConditionEvaluator - battleEquipamentCondition Not Implemented: {goal.BattleEquipamentCondition}"),
        };
    }

    private static int PercentageInt(ComparatorTypes comparator, int conditionValue, int playerValue)
    {
        if (CompareInt(comparator, conditionValue, playerValue))
            return 100;

        // There is no way towards an exact number, nor any part of 0.
        if (comparator is ComparatorTypes.Equal or ComparatorTypes.NotEqual || conditionValue == 0)
            return 0;

        return (int)Math.Min(playerValue * 100L / conditionValue, int.MaxValue);
    }
}
