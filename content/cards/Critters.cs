using Content.Battle;
using Simulation.Cards;
using Simulation.Ids;
using Simulation.Units;
using static Content.Battle.Attacks;
using static Content.Battle.Body;
using static Content.Battle.Effects;
using static Content.Battle.Spawns;
using static Simulation.Cards.CardCategories;
using static Simulation.Effects.AreaParameters.Types;

namespace Content.Cards;

/// <summary>Animals with a trade.</summary>
internal static class Critters
{
    private const int Deploy = 10;

    /// <summary>An ant for the card that brings many, and for the basket that was full of them.</summary>
    private static readonly Unit ant = new(UnitTypes.Skeleton_Warrior)
    {
        Health = 66,
        Body = Walks(speed: 17, size: 24, weight: 2),
        Ignores = UnitCategories.Fly,
        Attack = Hits(reach: 60, every: 11, after: 4, Damage(29)),
    };

    /// <summary>Flings jam at the ground. It sticks, and so does whoever stands in it.</summary>
    public static readonly Card Jambadger = new(CardTypes.Bomber, "Jambadger", RarityTypes.Normal, Cost: 3, ArenaTypes.Two,
        Spawn(UnitTypes.Bomber, Deploy, (0, 0)),
        new Unit(UnitTypes.Bomber)
        {
            Health = 360,
            Body = Walks(speed: 14, size: 38, weight: 8),
            Ignores = UnitCategories.Fly,
            Attack = Hits(reach: 430, every: 18, after: 7, Projectile(FXTypes.TessaroBomb, speed: 45, from: 30,
                Area(140, Teams.Enemy, UnitCategories.Fly, Damage(76), Slow(12)))),
        })
    {
        Categories = CardCategories.Range | AreaDamage | SingleUnit | CardCategories.Land,
    };

    /// <summary>Every blow it gets is a blow for everybody around.</summary>
    public static readonly Card Pinhog = new(CardTypes.Hedgehog, "Pinhog", RarityTypes.Normal, Cost: 3, ArenaTypes.Two,
        Spawn(UnitTypes.Hedgehog, Deploy, (0, 0)),
        new Unit(UnitTypes.Hedgehog)
        {
            Health = 720,
            Body = Walks(speed: 12, size: 45, weight: 16),
            Ignores = UnitCategories.Fly,
            Attack = Hits(reach: 85, every: 14, after: 5, Damage(50)),
            WhenHit = NotTooOften(pause: 5, Delayer(FXTypes.Hedgehog, 0, Area(130, Damage(36)))),
        })
    {
        Categories = Melee | Tank | AreaDamage | CardCategories.Land,
    };

    /// <summary>Runs until its spring has run down.</summary>
    public static readonly Card Clockhound = new(CardTypes.Warg, "Clockhound", RarityTypes.Rare, Cost: 3, ArenaTypes.Three,
        Spawn(UnitTypes.Warg, Deploy, (0, 0)),
        new Unit(UnitTypes.Warg)
        {
            Health = 700,
            Life = 300,
            Body = Charges(speed: 20, charge: 36, runUp: 12, size: 40, weight: 9),
            Ignores = UnitCategories.Fly,
            Attack = HitsAndCharges(reach: 80, every: 10, after: 4, Damage(72), Damage(130)),
            OnSpawn = Shield(1),
        })
    {
        Categories = Melee | SingleUnit | DPS | CardCategories.Land,
    };

    /// <summary>Comes up through the floor, wherever supper is.</summary>
    public static readonly Card Snackoon = new(CardTypes.Rogue, "Snackoon", RarityTypes.Rare, Cost: 3, ArenaTypes.Four,
        Spawn(UnitTypes.Rogue, 16, (0, 0)),
        new Unit(UnitTypes.Rogue)
        {
            Health = 600,
            Body = Walks(speed: 16, size: 38, weight: 8),
            Ignores = UnitCategories.Fly,
            Attack = HitsAndGains(reach: 75, every: 11, after: 4, [Damage(90, 40)], Heal(26)),
            OnSpawn = Delayer(FXTypes.SpawnFloor, delay: 15, Area(120, Teams.Enemy, UnitCategories.Fly | UnitCategories.Towers, Stun(8))),
        })
    {
        Categories = Melee | SingleUnit | SingleTarget | CardCategories.Land,
        Restricted = false,
    };

    /// <summary>Clears a path, and his trunk goes on without him.</summary>
    public static readonly Card Beaverjack = new(CardTypes.Lumberjack, "Beaverjack", RarityTypes.Rare, Cost: 4, ArenaTypes.Four,
        Spawn(UnitTypes.Lumberjack, Deploy, (0, 0)),
        new Unit(UnitTypes.Lumberjack)
        {
            Health = 800,
            Body = Walks(speed: 13, size: 45, weight: 14),
            Ignores = UnitCategories.Fly,
            Attack = Hits(reach: 100, every: 16, after: 6, Area(110, Teams.Enemy, UnitCategories.Fly, Damage(88), Push(25))),
            OnDeath = Roll(FXTypes.KnockbackWar, speed: 26, steps: 22, AreaOnce(100, UnitCategories.Fly, Damage(100, 50), Push(70))),
        })
    {
        Categories = Melee | SingleUnit | AreaDamage | CardCategories.Land,
    };

    /// <summary>Two by two, and no end of them. One wide spell, and they were never here.</summary>
    public static readonly Card AntParade = new(CardTypes.Skeleton_Army, "Ant Parade", RarityTypes.Normal, Cost: 3, ArenaTypes.Two,
        SpawnInTurn(UnitTypes.Skeleton_Warrior, Deploy, 2,
            (90, 35), (90, -35), (45, 35), (45, -35), (0, 35), (0, -35), (-45, 35), (-45, -35), (-90, 35), (-90, -35)),
        ant)
    {
        Categories = Melee | Group | CardCategories.Land,
    };

    /// <summary>Whoever pops it gets the ants.</summary>
    public static readonly Card PicnicBalloon = new(CardTypes.Skeleton_Barrel, "Picnic Balloon", RarityTypes.Rare, Cost: 3, ArenaTypes.Three,
        Spawn(UnitTypes.Skeleton_Barrel, Deploy, (0, 0)),
        new Unit(UnitTypes.Skeleton_Barrel)
        {
            Health = 390,
            Body = Flies(speed: 13, size: 45, weight: 10),
            Ignores = UnitCategories.Land | UnitCategories.Fly,
            Attack = HitsOnce(reach: 40, after: 4, [Damage(60)], Vanish),
            OnDeath = Delayer(FXTypes.SkeletonBarrel, delay: 5, Area(150, Damage(70)),
                SpawnCommon(UnitTypes.Skeleton_Warrior, 4, (50, 0), (15, 48), (-40, 30), (-40, -30), (15, -48))),
        })
    {
        Categories = Siege | CardCategories.Flying | Group,
    };

    /// <summary>Stings once, as bees do.</summary>
    public static readonly Card Bumblebomb = new(CardTypes.Flying_Mine, "Bumblebomb", RarityTypes.Normal, Cost: 2, ArenaTypes.Three,
        Spawn(UnitTypes.Flying_Mine, Deploy, (0, 0)),
        new Unit(UnitTypes.Flying_Mine)
        {
            Health = 170,
            Body = Flies(speed: 21, size: 35, weight: 4),
            Attack = HitsOnce(reach: 45, after: 2, [Delayer(FXTypes.Flying_Mine_bullet, 0, Area(150, Damage(250), Push(50)))], Vanish),
        })
    {
        Categories = Melee | CardCategories.Flying | AreaDamage | SingleUnit,
    };

    /// <summary>Takes its time to aim, and then everybody in the row is sorry.</summary>
    public static readonly Card Sunsnail = new(CardTypes.Mega_Ray, "Sunsnail", RarityTypes.Legendary, Cost: 5, ArenaTypes.Six,
        Spawn(UnitTypes.Mega_Ray, Deploy, (0, 0)),
        new Unit(UnitTypes.Mega_Ray)
        {
            Health = 800,
            Body = Walks(speed: 8, size: 50, weight: 25),
            Ignores = UnitCategories.Fly,
            Attack = Hits(reach: 520, every: 50, after: 36,
                Beside(ahead: 60, left: 0, Beam(FXTypes.SparkyPorjectile, speed: 160, steps: 4, AreaOnce(90, UnitCategories.Fly, Damage(280))))),
        })
    {
        Categories = CardCategories.Range | AreaDamage | Siege | SingleUnit | CardCategories.Land,
    };
}
