using Simulation.Cards;
using Simulation.Ids;
using Simulation.Units;
using Simulation.Utils;
using static Simulation.Effects.EffectDefinition.Types;

namespace Content.Validation;

internal static class CardRules
{
    private const int HighestLevel = 13;
    private const int DearestGuided = 3;
    private const int GoldInTheFirstChest = 5;

    public static IEnumerable<string> Faults(ContentPack pack) =>
    [
        .. pack.Rarities.Data.Values.SelectMany(Faults),
        .. pack.Cards.Data.Values.SelectMany(card => Faults(card, pack)),
        .. StarterFaults(pack),
    ];

    private static IEnumerable<string> Faults(RarityData rarity)
    {
        var name = $"Rarity {rarity.Type} {(RarityTypes)rarity.Type}";
        if (rarity.StartingLevel + rarity.MaxLevel - 1 != HighestLevel)
            yield return $"{name} ends at level {rarity.StartingLevel + rarity.MaxLevel - 1}, not {HighestLevel}";
        if (rarity.UpgradeCost.Count < rarity.MaxLevel || rarity.ExperienceGain.Count < rarity.MaxLevel)
            yield return $"{name} needs upgradeCost and experienceGain for every level below {rarity.MaxLevel}";
    }

    private static IEnumerable<string> Faults(CardData card, ContentPack pack)
    {
        var name = $"Card {card.Type} {(CardTypes)card.Type}";
        if (!pack.Rarities.Data.TryGetValue(card.RarityType, out var rarity))
            return [$"{name} has rarity {card.RarityType}, which doesn't exist"];
        if (card.EffectDefinition == null)
            return [$"{name} does nothing"];

        var faults = DefinitionRules.Faults(card.EffectDefinition, $"{name}: effectDefinition", rarity.MaxLevel, pack);
        if (!pack.Arenas.Data.ContainsKey(card.AvailableAtArena))
            faults = faults.Append($"{name} comes in arena {card.AvailableAtArena}, which doesn't exist");

        if (!card.ComingSoon && pack.Avatars.Data.Values.All(avatar => avatar.GetFromCardType != card.Type))
            faults = faults.Append($"{name} brings no face");

        var effect = card.EffectDefinition;
        var inner = effect.Type switch
        {
            EffectModules.Spawner => null,
            EffectModules.Projectile => effect.ProjectileParameters?.EffectDefinitions,
            EffectModules.Delayer => effect.DelayerParameters?.EffectDefinitions,
            EffectModules.Repeater => effect.RepeaterParameters?.EffectDefinitions,
            EffectModules.Translate => effect.TranslateParameters?.EffectDefinitions,
            _ => [],
        };
        // The ghost under the player's finger shows the first area.
        if (effect.Type != EffectModules.Spawner && inner?.FirstOrDefault()?.Type != EffectModules.Area)
            faults = faults.Append($"{name} must launch, delay, repeat, roll or spawn something, and a spell begins with an area");
        return faults;
    }

    /// <summary>Places of the first deck from which the tutorial's guided hands are dealt.</summary>
    private static readonly int[] guided = [0, 1, 3, 4, 7];

    /// <summary>What the tutorial shows, gives away and puts into the deck.</summary>
    private static readonly CardTypes[] shown = [CardTypes.Riflemen, CardTypes.Footman, CardTypes.Pikemen, CardTypes.Arrow_Volley, CardTypes.Bats];

    /// <summary>The tutorial deals and upgrades these cards by their place.</summary>
    private static IEnumerable<string> StarterFaults(ContentPack pack)
    {
        foreach (var card in shown.Where(card => !pack.Cards.Data.ContainsKey((int)card)))
            yield return $"Card {(int)card} {card} is missing, and the tutorial shows it";

        var starters = pack.Cards.Data.Values.Where(card => card.TutorialStarter).ToList();
        if (starters.Count != Const.DECK_SIZE)
        {
            yield return $"A new player's deck has {starters.Count} cards, not {Const.DECK_SIZE}";
            yield break;
        }

        foreach (var card in starters.Where(card => card.StartLevel != 1))
            yield return $"Card {card.Type}: a starter has level 1";
        foreach (var place in guided.Where(place => starters[place] is var card && (card.ElixirCost > DearestGuided || !IsTroop(card, pack))))
            yield return $"Card {starters[place].Type} is the first deck's number {place + 1}, where the tutorial needs a troop for {DearestGuided} elixir at most";

        var upgraded = starters[3];
        if ((CardTypes)upgraded.Type is not (CardTypes.Riflemen or CardTypes.Footman or CardTypes.Arrow_Volley))
            yield return $"Card {upgraded.Type} is the fourth starter, but the first chest brings no copy of it to upgrade it with";
        if (pack.Rarities.Data[upgraded.RarityType].UpgradeCost[1] > GoldInTheFirstChest)
            yield return $"Card {upgraded.Type}: the first chest can't pay for its upgrade";

        foreach (var card in starters.Where(card => (CardTypes)card.Type is CardTypes.Bats or CardTypes.Pikemen))
            yield return $"Card {card.Type} is a starter, but the tutorial shows it as new";
    }

    private static bool IsTroop(CardData card, ContentPack pack) =>
        card.EffectDefinition?.SpawnerParameters is { } spawner && spawner.Units.All(unit =>
            pack.Units.Data.TryGetValue(unit.Type, out var data) && !((UnitCategories)data.Categories).HasFlag(UnitCategories.Building));
}
