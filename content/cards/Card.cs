using Content.Battle;
using Simulation.Cards;
using Simulation.Ids;

namespace Content.Cards;

/// <summary>One card with all it brings: what happens when it is played, and the units that come with it.</summary>
internal sealed record Card(CardTypes Type, string Name, RarityTypes Rarity, int Cost, ArenaTypes Arena, Effect Effect, params Unit[] Units)
{
    public CardCategories Categories { get; init; }

    /// <summary>Only where the map lets the player build.</summary>
    public bool Restricted { get; init; } = Units.Length > 0;

    /// <summary>Owned from the first minute.</summary>
    public bool Starter { get; init; }

    /// <summary>Players see it, but nobody finds it yet.</summary>
    public bool ComingSoon { get; init; }

    public CardData Build()
    {
        var levels = Levels.Of(Rarity);
        return new CardData
        {
            Type = (int)Type,
            Categories = (int)Categories,
            ElixirCost = Cost,
            MaxLevel = levels.Count,
            Restricted = Restricted,
            AvailableAtArena = (int)Arena,
            TutorialStarter = Starter,
            StartAmount = Starter ? 1 : 0,
            StartLevel = Starter ? 1 : 0,
            RarityType = (int)Rarity,
            ComingSoon = ComingSoon,
            EffectDefinition = Effect(levels),
        };
    }
}
