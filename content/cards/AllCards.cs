using Content.Battle;
using Simulation.Cards;
using Simulation.Units;

namespace Content.Cards;

internal static class AllCards
{
    /// <summary>
    /// The first eight are a new player's deck. Their order decides what the tutorial's shuffled hands hold
    /// when it asks for a troop, so a change here needs a look at its battles.
    /// </summary>
    public static readonly IReadOnlyList<Card> InOrder =
    [
        Troops.Acornlings,
        Troops.Kettlewalker,
        Spells.ArrowRain,
        Troops.Peashooters,
        Troops.Ranger,
        Wonders.GrandPudding,
        Spells.Fireball,
        Troops.Squire,

        Troops.Pikeman,
        Troops.Mothlings,

        Buildings.ToadCannon,
        Spells.RollingPumpkin,
        Troops.Gooseknight,
        Critters.Jambadger,
        Critters.Pinhog,
        Critters.AntParade,
        Buildings.CheeseTrap,

        Troops.Lampmoth,
        Buildings.Windmill,
        Critters.Clockhound,
        Critters.Bumblebomb,
        Critters.PicnicBalloon,
        Wonders.Knitwitch,

        Troops.Stargazer,
        Spells.SourBrew,
        Critters.Snackoon,
        Critters.Beaverjack,
        Spells.BubbleBath,
        Buildings.Toaster,

        Troops.Ovenback,
        Spells.Thunder,
        Wonders.Gardener,
        Wonders.Tolltroll,
        Wonders.Pyjaminja,
        Spells.Drumroll,

        Buildings.Lantern,
        Spells.ColdSnap,
        Wonders.Henix,
        Wonders.Sorbeast,
        Critters.Sunsnail,

        Wonders.Snowfellow,
    ];

    public static CardCollection Build()
    {
        var cards = new CardCollection();
        foreach (var card in InOrder)
            cards.Data.Add((int)card.Type, card.Build());
        return cards;
    }

    public static CardNames Names()
    {
        var names = new CardNames();
        foreach (var card in InOrder)
            names.Names.Add((int)card.Type, card.Name);
        return names;
    }

    /// <summary>The units that cards bring, and the towers that stand on every board.</summary>
    public static UnitCollection Units()
    {
        var units = new UnitCollection
        {
            MainTowerId = (int)Towers.Main.Type,
            SecondaryTowerId = (int)Towers.Side.Type,
        };
        units.Data.Add((int)Towers.Main.Type, Towers.Main.Build(Levels.Tower));
        units.Data.Add((int)Towers.Side.Type, Towers.Side.Build(Levels.Tower));
        foreach (var card in InOrder)
        {
            foreach (var unit in card.Units)
                units.Data.Add((int)unit.Type, unit.Build(Levels.Of(card.Rarity)));
        }

        return units;
    }
}
