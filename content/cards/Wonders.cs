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

/// <summary>Those that nobody had expected on a battlefield.</summary>
internal static class Wonders
{
    private const int Deploy = 10;

    /// <summary>A blow shakes a little one off it, but it takes time to wobble again.</summary>
    public static readonly Card GrandPudding = new(CardTypes.Water_Golem, "Grand Pudding", RarityTypes.Normal, Cost: 5, ArenaTypes.One,
        Spawn(UnitTypes.Water_Elemental, Deploy, (0, 0)),
        new Unit(UnitTypes.Water_Elemental)
        {
            Health = 1100,
            Body = Walks(speed: 10, size: 55, weight: 40),
            Ignores = UnitCategories.Fly,
            Attack = Hits(reach: 90, every: 17, after: 7, Area(120, Teams.Enemy, UnitCategories.Fly, Damage(75))),
            OnSpawn = Delayer(FXTypes.GolemSmash, delay: 2, Area(220, Teams.Enemy, UnitCategories.Fly, Damage(60), Push(90))),
            WhenHit = NotTooOften(pause: 45, Spawn(UnitTypes.Golem_Shard, 3, (60, 0))),
        },
        new Unit(UnitTypes.Golem_Shard)
        {
            Health = 110,
            Body = Walks(speed: 15, size: 28, weight: 3),
            Ignores = UnitCategories.Fly,
            Attack = Hits(reach: 65, every: 12, after: 4, Damage(34)),
        })
    {
        Categories = Melee | Tank | Summoner | AreaDamage | CardCategories.Land,
        Starter = true,
    };

    /// <summary>Throws flowers at enemies, and waters friends when she thinks of it.</summary>
    public static readonly Card Gardener = new(CardTypes.Druid, "Gardener", RarityTypes.Epic, Cost: 4, ArenaTypes.Five,
        Spawn(UnitTypes.Druid, Deploy, (0, 0)),
        new Unit(UnitTypes.Druid)
        {
            Health = 430,
            Body = Walks(speed: 14, size: 35, weight: 7),
            Attack = HitsAndSometimes(reach: 450, every: 13, after: 5, Projectile(FXTypes.DruidBullet, speed: 70, from: 30, Damage(75)),
                percent: 40, pause: 30,
                Delayer(FXTypes.DruidSpecial, 0, Area(300, Teams.Ally, UnitCategories.Building | UnitCategories.NoHeal, Heal(110)))),
        })
    {
        Categories = CardCategories.Range | Support | SingleUnit | CardCategories.Land,
    };

    /// <summary>Knits herself an army, two by two.</summary>
    public static readonly Card Knitwitch = new(CardTypes.Necromancer, "Knitwitch", RarityTypes.Epic, Cost: 5, ArenaTypes.Three,
        Spawn(UnitTypes.Necromancer, Deploy, (0, 0)),
        new Unit(UnitTypes.Necromancer)
        {
            Health = 450,
            Body = Walks(speed: 11, size: 42, weight: 9),
            Attack = Hits(reach: 450, every: 14, after: 5, Projectile(FXTypes.Necro, speed: 60, from: 30, Damage(56), Slow(8))),
            WhileAlive = Always(every: 80, delay: 15, SpawnAhead(UnitTypes.Wolfpack, 5, (70, 45), (70, -45)), Delayer(FXTypes.NecroSpawn, 0)),
        },
        new Unit(UnitTypes.Wolfpack)
        {
            Health = 95,
            Body = Walks(speed: 17, size: 28, weight: 3),
            Ignores = UnitCategories.Fly,
            Attack = Hits(reach: 65, every: 11, after: 4, Damage(36)),
        })
    {
        Categories = CardCategories.Range | Summoner | SingleUnit | CardCategories.Land,
    };

    /// <summary>Whistles, and everybody has to come and pay.</summary>
    public static readonly Card Tolltroll = new(CardTypes.Troll_Warrior, "Tolltroll", RarityTypes.Epic, Cost: 5, ArenaTypes.Five,
        Spawn(UnitTypes.Troll_Warrior, Deploy, (0, 0)),
        new Unit(UnitTypes.Troll_Warrior)
        {
            Health = 1320,
            Body = Walks(speed: 11, size: 55, weight: 35),
            Ignores = UnitCategories.Fly,
            Attack = HitsAndSometimes(reach: 130, every: 17, after: 5, Damage(150), percent: 100, pause: 80,
                Delayer(FXTypes.OrcImpact, 0, Area(320, Teams.Enemy, UnitCategories.Fly | UnitCategories.Building, Damage(90), Pull(60), Stun(12)))),
        })
    {
        Categories = Melee | Tank | AreaDamage | CardCategories.Land,
    };

    /// <summary>Leaves his pillow to the enemy and dreams himself past them.</summary>
    public static readonly Card Pyjaminja = new(CardTypes.Ninja, "Pyjaminja", RarityTypes.Epic, Cost: 3, ArenaTypes.Five,
        Spawn(UnitTypes.Ninja, Deploy, (0, 0)),
        new Unit(UnitTypes.Ninja)
        {
            Health = 520,
            Body = Walks(speed: 18, size: 34, weight: 6),
            Ignores = UnitCategories.Fly,
            Attack = Hits(reach: 75, every: 11, after: 4, Damage(112)),
            WhenHit = NotTooOften(pause: 70, Delayer(FXTypes.NinjaDespawn, 0), Spawn(UnitTypes.Ninja_Ghost, 0, (-260, 0)), Blink(260)),
        },
        new Unit(UnitTypes.Ninja_Ghost)
        {
            Health = 180,
            Life = 50,
            Body = Stands(size: 35),
        })
    {
        Categories = Melee | SingleUnit | DPS | CardCategories.Land,
    };

    /// <summary>Burns down, and is served as an egg. Break it in time, or it begins again.</summary>
    public static readonly Card Henix = new(CardTypes.Phoenix, "Henix", RarityTypes.Legendary, Cost: 5, ArenaTypes.Six,
        Spawn(UnitTypes.Phoenix, Deploy, (0, 0)),
        new Unit(UnitTypes.Phoenix)
        {
            Health = 440,
            Body = Flies(speed: 15, size: 42, weight: 9),
            Attack = Hits(reach: 250, every: 14, after: 5, Projectile(FXTypes.Fenixball, speed: 60, from: 30, Damage(86))),
            OnDeath = Spawn(UnitTypes.Phoenix_Egg, 0, (0, 0)),
        },
        new Unit(UnitTypes.Phoenix_Egg)
        {
            Health = 260,
            Body = Stands(size: 38),
            WhileAlive = Always(every: 100, delay: 45, Delayer(FXTypes.Firestrike, 0, Area(150, Damage(60))), Spawn(UnitTypes.Phoenix, 5, (0, 0)), Vanish),
        })
    {
        Categories = CardCategories.Range | CardCategories.Flying | SingleTarget | SingleUnit,
    };

    /// <summary>Throws scoops; and when it sighs, a whole row stands still.</summary>
    public static readonly Card Sorbeast = new(CardTypes.Ice_Dragon, "Sorbeast", RarityTypes.Legendary, Cost: 6, ArenaTypes.Six,
        Spawn(UnitTypes.Ice_Dragon, Deploy, (0, 0)),
        new Unit(UnitTypes.Ice_Dragon)
        {
            Health = 700,
            Body = Flies(speed: 12, size: 55, weight: 20),
            Attack = HitsAndSurprises(reach: 380, every: 16, after: 6, Projectile(FXTypes.Ice_Dragon_Bullet, speed: 60, from: 50, Area(120, Damage(76), Slow(12))),
                pause: 110, specialEvery: 24, specialAfter: 10,
                Beam(FXTypes.Ice_Dragon_Special, speed: 45, steps: 12, AreaOnce(110, 0, Damage(70, 50), Freeze(14)))),
        })
    {
        Categories = CardCategories.Range | CardCategories.Flying | AreaDamage | SingleUnit,
    };

    /// <summary>Cools everybody who comes near, and himself melts slowly.</summary>
    public static readonly Card Snowfellow = new(CardTypes.Ice_Velkin, "Snowfellow", RarityTypes.Epic, Cost: 4, ArenaTypes.Six,
        Spawn(UnitTypes.Ice_Velkin, Deploy, (0, 0)),
        new Unit(UnitTypes.Ice_Velkin)
        {
            Health = 900,
            Life = 400,
            Body = Walks(speed: 10, size: 45, weight: 20),
            Ignores = UnitCategories.Fly,
            Attack = Hits(reach: 90, every: 14, after: 5, Damage(70), Slow(20)),
        })
    {
        Categories = Melee | SingleUnit | CardCategories.Land,
        ComingSoon = true,
    };
}
