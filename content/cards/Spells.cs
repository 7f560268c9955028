using Simulation.Cards;
using Simulation.Display;
using Simulation.Ids;
using Simulation.Units;
using static Content.Battle.Effects;
using static Simulation.Effects.AreaParameters.Types;

namespace Content.Cards;

/// <summary>What happens and is gone. Towers feel little of it.</summary>
internal static class Spells
{
    private const int TowerPercent = 35;

    /// <summary>Where three stand together, three fall together.</summary>
    public static readonly Card Fireball = new(CardTypes.Fireball, "Fireball", RarityTypes.Rare, Cost: 4, ArenaTypes.One,
        Projectile(FXTypes.Fireball, speed: 60, from: 0, Area(250, Damage(390, TowerPercent), Push(60))))
    {
        Categories = CardCategories.Spell | CardCategories.AreaDamage,
        Starter = true,
    };

    /// <summary>Wide and light: clears the small, tickles the large.</summary>
    public static readonly Card ArrowRain = new(CardTypes.Arrow_Volley, "Arrow Rain", RarityTypes.Normal, Cost: 3, ArenaTypes.One,
        Projectile(FXTypes.ArrowSpell, speed: 80, from: 0, Area(350, Damage(155, TowerPercent))))
    {
        Categories = CardCategories.Spell | CardCategories.AreaDamage,
        Starter = true,
    };

    /// <summary>Rolls away from its player and bowls over whoever has no wings.</summary>
    public static readonly Card RollingPumpkin = new(CardTypes.The_Rock, "Rolling Pumpkin", RarityTypes.Normal, Cost: 2, ArenaTypes.Two,
        Roll(FXTypes.The_Rock, speed: 30, steps: 30, AreaOnce(130, UnitCategories.Fly, Damage(120, TowerPercent), Push(80))))
    {
        Categories = CardCategories.Spell | CardCategories.AreaDamage,
        Restricted = true,
    };

    /// <summary>A puddle that nobody wants to stand in, and that lets nobody leave quickly.</summary>
    public static readonly Card SourBrew = new(CardTypes.Poison, "Sour Brew", RarityTypes.Epic, Cost: 4, ArenaTypes.Four,
        Repeater(FXTypes.Poison, times: 8, every: 10, Area(320, Untold(Damage(46, TowerPercent)), Slow(12, DisplayInfoTypes.SlowModifier))))
    {
        Categories = CardCategories.Spell | CardCategories.AreaDamage,
    };

    /// <summary>Stuns where it strikes and leaps on from one to the next.</summary>
    public static readonly Card Thunder = new(CardTypes.Zap, "Thunder", RarityTypes.Rare, Cost: 3, ArenaTypes.Five,
        // The chain's first hit is on the ground where the card is played.
        Delayer(FXTypes.Zap, delay: 1, Area(200, Untold(Stun(8))), Chain(FXTypes.JumpingRay, hits: 5, every: 2, reach: 250, Damage(150, TowerPercent), Stun(8))))
    {
        Categories = CardCategories.Spell | CardCategories.SingleTarget,
    };

    /// <summary>Announces itself, and then nobody moves.</summary>
    public static readonly Card ColdSnap = new(CardTypes.Freeze_Potion, "Cold Snap", RarityTypes.Legendary, Cost: 4, ArenaTypes.Six,
        Delayer(FXTypes.Freezepot, delay: 6, Area(320, Damage(160, TowerPercent), Freeze(50))))
    {
        Categories = CardCategories.Spell | CardCategories.Support,
    };

    /// <summary>Friends walk on in bubbles; the others get soap in their eyes.</summary>
    public static readonly Card BubbleBath = new(CardTypes.Magic_Barrier, "Bubble Bath", RarityTypes.Rare, Cost: 3, ArenaTypes.Four,
        Delayer(FXTypes.Shield_Potion, delay: 3,
            Area(300, Damage(120, TowerPercent), Slow(40)),
            Untold(Area(300, Teams.Ally, UnitCategories.Building, Shield(2)))))
    {
        Categories = CardCategories.Spell | CardCategories.Support,
    };

    /// <summary>As long as it beats, everybody on its side marches double.</summary>
    public static readonly Card Drumroll = new(CardTypes.Berserker_Potion, "Drumroll", RarityTypes.Epic, Cost: 3, ArenaTypes.Five,
        Repeater(FXTypes.Berserker, times: 8, every: 10,
            Area(320, Untold(Damage(31, TowerPercent))),
            Untold(Area(320, Teams.Ally, UnitCategories.Towers, Fast(14)))))
    {
        Categories = CardCategories.Spell | CardCategories.Support,
    };
}
