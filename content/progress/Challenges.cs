using Simulation.Ids;
using Simulation.Messages;
using static Content.Progress.Rewards;
using static Simulation.Messages.ChallengeCondition.Types;
using static Simulation.Messages.GenericCondition.Types;

namespace Content.Progress;

/// <summary>Small goals for a day. Every player can reach every one of them.</summary>
internal static class Challenges
{
    public static ChallengeElement Build()
    {
        PotentialChallenge[] all =
        [
            Fight("Win two battles", BattleConditionTypes.Win, 2, Gold(60)),
            Fight("Play three ranked battles", BattleConditionTypes.Ranked, 3, Gold(60)),
            Fight("Win with three crowns", BattleConditionTypes.WinPerfect, 1, Gems(10)),
            Win("Take eight crowns", WonConditionTypes.Crowns, 8, Gold(100)),
            Win("Win fifty trophies", WonConditionTypes.Trophies, 50, Gold(80)),
            Win("Win a chest", WonConditionTypes.Chest, 1, Gems(5)),
            Unpack("Find a hundred gold in chests", WonConditionTypes.Gold, 100, Gems(5)),
            Unpack("Find thirty cards in chests", WonConditionTypes.Cards, 30, Gold(80)),
            Bring("Fight with the Squire", CardTypes.Footman, Gold(50)),
            Bring("Fight with the Acornlings", CardTypes.Goblin_Gang, Gold(50)),
            Bring("Fight with the Ranger", CardTypes.Bowman, Gold(50)),
            Bring("Fight with the Arrow Rain", CardTypes.Arrow_Volley, Gold(50)),
        ];

        var challenges = new ChallengeElement();
        foreach (var challenge in all)
        {
            challenge.Id = challenges.PotentialChallenges.Count + 1;
            challenges.PotentialChallenges.Add(challenge.Id, challenge);
        }

        return challenges;
    }

    private static PotentialChallenge Fight(string name, BattleConditionTypes kind, int amount, PotentialReward reward) =>
        Challenge(name, ChallengeTypes.BattleResult, new ChallengeCondition { BattleCondition = kind, Amount = amount }, reward);

    private static PotentialChallenge Win(string name, WonConditionTypes what, int amount, PotentialReward reward) =>
        Challenge(name, ChallengeTypes.WonInBattle, new ChallengeCondition { WonCondition = what, Amount = amount }, reward);

    private static PotentialChallenge Unpack(string name, WonConditionTypes what, int amount, PotentialReward reward) =>
        Challenge(name, ChallengeTypes.WonInChests, new ChallengeCondition { WonCondition = what, Amount = amount }, reward);

    private static PotentialChallenge Bring(string name, CardTypes card, PotentialReward reward) =>
        Challenge(name, ChallengeTypes.BattleEquipament, new ChallengeCondition
        {
            Equipament = new BattleEquipamentContent { ContentType = ContentTypes.Cards, Type = (int)card },
            BattleEquipamentCondition = BattleEquipamentConditionTypes.Card,
            Amount = 1,
        }, reward);

    private static PotentialChallenge Challenge(string name, ChallengeTypes type, ChallengeCondition condition, PotentialReward reward)
    {
        condition.Comparator = ComparatorTypes.GreaterEqual;
        // Without any condition nobody would be given the challenge.
        condition.Conditions.Add(new GenericCondition { Condition = ConditionTypes.NoCondition });
        return new PotentialChallenge { Name = name, Type = type, Condition = condition, Reward = Always(reward) };
    }
}
