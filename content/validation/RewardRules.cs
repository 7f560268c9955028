using Simulation.Ids;
using Simulation.Messages;
using static Simulation.Messages.GenericCondition.Types;

namespace Content.Validation;

/// <summary>Everything that is given away, and the numbers of the configuration that something is divided by.</summary>
internal static class RewardRules
{
    private const int Tiers = 30;

    public static IEnumerable<string> Faults(ContentPack pack) =>
    [
        .. pack.Road.Rewards.SelectMany(step => Faults(step.Elements, $"Trophy road at {step.Trophies}", pack)),
        .. SeasonFaults(pack),
        .. ChestFaults(pack),
        .. ConfigFaults(pack),
    ];

    public static bool Exists(ContentTypes content, int type, ContentPack pack) => content switch
    {
        ContentTypes.Chests => pack.Chests.Data.ContainsKey(type),
        ContentTypes.Cards => pack.Cards.Data.ContainsKey(type),
        ContentTypes.Avatar => pack.Avatars.Data.ContainsKey(type),
        ContentTypes.Emote => pack.Emotes.Data.ContainsKey(type),
        ContentTypes.TeamColor => pack.Colours.Data.ContainsKey(type),
        ContentTypes.TowerSkin => pack.Skins.Data.ContainsKey(type),
        _ => true,
    };

    private static IEnumerable<string> Faults(IEnumerable<RewardElement> elements, string name, ContentPack pack)
    {
        if (elements.Count() != 1)
            yield return $"{name} must hold one reward";
        foreach (var element in elements)
        {
            if (element.PotentialRewards.Count == 0 || element.PotentialRewards[^1].Condition != null)
                yield return $"{name} must end with something for everybody";
            foreach (var reward in element.PotentialRewards)
            {
                if (!Exists(reward.Content, reward.Type, pack))
                    yield return $"{name} gives {reward.Content} {reward.Type}, which doesn't exist";
                if (reward.Content != ContentTypes.Picker && reward.Amount < 1)
                    yield return $"{name} gives no {reward.Content}";
                if (reward.Content == ContentTypes.Picker && reward.PickerElements.Count != 2)
                    yield return $"{name} must offer a choice of two";
                foreach (var fault in reward.PickerElements.SelectMany(choice => Faults([choice], name, pack)))
                    yield return fault;
            }
        }
    }

    private static IEnumerable<string> SeasonFaults(ContentPack pack)
    {
        var season = pack.Season;
        // Players without a pass carry season 0, and somebody won the season before.
        if (season.SeasonNumber < 2 || season.StartDate >= season.EndDate)
            yield return $"Season {season.SeasonNumber} from {season.StartDate} to {season.EndDate} can't be the current one";
        if (season.Tiers.Count != Tiers)
            yield return $"The season has {season.Tiers.Count} tiers, not {Tiers}";
        for (var i = 0; i < season.Tiers.Count; i++)
        {
            foreach (var fault in Faults(season.Tiers[i].FreeRewards, $"Season tier {i}, free", pack))
                yield return fault;
            foreach (var fault in Faults(season.Tiers[i].PassRewards, $"Season tier {i}, pass", pack))
                yield return fault;
        }
    }

    private static IEnumerable<string> ChestFaults(ContentPack pack)
    {
        if (pack.Chests.FreeChest != (int)ChestTypes.Wood || !pack.Chests.Data.ContainsKey(pack.Chests.FreeChest))
            yield return $"The free chest must be {(int)ChestTypes.Wood}, which screens look for by number";
        if (!pack.Chests.Data.TryGetValue((int)ChestTypes.TutorialBasic, out var first) || first.SecondsToUnlock > 3)
            yield return $"The tutorial can't wait for chest {(int)ChestTypes.TutorialBasic}";
        foreach (var chest in pack.Chests.Data.Values.Where(chest => chest.LevelData.Count != pack.Arenas.Data.Count))
            yield return $"Chest {chest.Type} has contents for {chest.LevelData.Count} of {pack.Arenas.Data.Count} arenas";
    }

    private static IEnumerable<string> ConfigFaults(ContentPack pack)
    {
        var config = pack.Config;
        (string Name, int Value)[] divisors =
        [
            ("dayCycleSeconds", config.DayCycleSeconds),
            ("crownsPerTier", config.CrownsPerTier),
            ("clanResultPageSize", config.ClanResultPageSize),
            ("rankingResultPageSize", config.RankingResultPageSize),
            ("ratingConfig.deltaFactorWin", config.RatingConfig.DeltaFactorWin),
            ("ratingConfig.deltaFactorLose", config.RatingConfig.DeltaFactorLose),
        ];
        foreach (var (name, value) in divisors.Where(divisor => divisor.Value < 1))
            yield return $"Config {name} is {value}, not above 0";

        var next = 0L;
        foreach (var zone in config.RatingConfig.Zones)
        {
            if (zone.Rating.Min != next)
                yield return $"Config has no rating zone for {next}";
            if (zone.Lose.Min < zone.Lose.Max)
                yield return $"Config makes a player of rating {zone.Rating.Min} lose more against a stronger one";
            next = zone.Rating.Max + 1L;
        }

        if (next != int.MaxValue + 1L)
            yield return $"Config has no rating zone for {next}";

        foreach (var challenge in config.DailyChallenges.PotentialChallenges.Values)
        {
            if (challenge.Condition.Conditions.All(condition => condition.Condition != ConditionTypes.NoCondition))
                yield return $"Challenge {challenge.Id} {challenge.Name} is not for everybody";
            if (challenge.Condition.Equipament is { ContentType: ContentTypes.Cards } card && pack.Cards.Data[card.Type].StartAmount == 0)
                yield return $"Challenge {challenge.Id} {challenge.Name} asks for a card that new players don't have";
            foreach (var fault in Faults([challenge.Reward], $"Challenge {challenge.Id} {challenge.Name}", pack))
                yield return fault;
        }
    }
}
