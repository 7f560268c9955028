using Content.Battle;
using Simulation.Cards;
using Simulation.Ids;
using Simulation.Units;
using static Content.Battle.Attacks;
using static Content.Battle.Body;
using static Content.Battle.Effects;
using static Content.Battle.Spawns;
using static Simulation.Cards.CardCategories;

namespace Content.Cards;

/// <summary>Everybody who walks or flies onto the board.</summary>
internal static class Troops
{
    private const int Deploy = 10;

    /// <summary>Sturdy, honest, never wrong: the measure for everybody else.</summary>
    public static readonly Card Squire = new(CardTypes.Footman, "Squire", RarityTypes.Normal, Cost: 3, ArenaTypes.One,
        Spawn(UnitTypes.Footman, Deploy, (0, 0)),
        new Unit(UnitTypes.Footman)
        {
            Health = 730,
            Body = Walks(speed: 14, size: 40, weight: 10),
            Ignores = UnitCategories.Fly,
            Attack = Hits(reach: 80, every: 12, after: 5, Damage(80)),
        })
    {
        Categories = Melee | SingleUnit | SingleTarget | CardCategories.Land,
        Starter = true,
    };

    /// <summary>His pike reaches over friends and keeps enemies off.</summary>
    public static readonly Card Pikeman = new(CardTypes.Pikemen, "Pikeman", RarityTypes.Normal, Cost: 3, ArenaTypes.One,
        Spawn(UnitTypes.Pikeman, Deploy, (0, 0)),
        new Unit(UnitTypes.Pikeman)
        {
            Health = 520,
            Body = Walks(speed: 14, size: 40, weight: 10),
            Ignores = UnitCategories.Fly,
            Attack = Hits(reach: 170, every: 14, after: 6, Damage(104), Push(30)),
        })
    {
        Categories = Melee | SingleUnit | SingleTarget | CardCategories.Land,
    };

    /// <summary>Many small shots: splendid behind a shield, gone after one spell.</summary>
    public static readonly Card Peashooters = new(CardTypes.Riflemen, "Peashooters", RarityTypes.Normal, Cost: 3, ArenaTypes.One,
        Spawn(UnitTypes.Riflemen, Deploy, (50, 0), (-30, 60), (-30, -60)),
        new Unit(UnitTypes.Riflemen)
        {
            Health = 144,
            Body = Walks(speed: 14, size: 30, weight: 5),
            Attack = Hits(reach: 500, every: 11, after: 4, Projectile(FXTypes.Dart, speed: 80, from: 30, Damage(32))),
        })
    {
        Categories = CardCategories.Range | Group | SingleTarget | CardCategories.Land,
        Starter = true,
    };

    /// <summary>Finds his rhythm: the longer he shoots at one enemy, the faster.</summary>
    public static readonly Card Ranger = new(CardTypes.Bowman, "Ranger", RarityTypes.Normal, Cost: 3, ArenaTypes.One,
        Spawn(UnitTypes.Bowman, Deploy, (0, 0)),
        new Unit(UnitTypes.Bowman)
        {
            Health = 300,
            Body = Walks(speed: 14, size: 35, weight: 7),
            Sight = 600,
            Attack = HitsFasterAndFaster(reach: 600, every: 14, shortest: 7, after: 6, percent: 120,
                Projectile(FXTypes.Arrow, speed: 80, from: 30, Damage(52))),
        })
    {
        Categories = CardCategories.Range | SingleUnit | SingleTarget | CardCategories.Land,
        Starter = true,
    };

    /// <summary>Four for the price of a snack. Everybody is afraid until the first spell.</summary>
    public static readonly Card Acornlings = new(CardTypes.Goblin_Gang, "Acornlings", RarityTypes.Normal, Cost: 2, ArenaTypes.One,
        Spawn(UnitTypes.Timber_Goblin, Deploy, (50, 50), (50, -50), (-50, 50), (-50, -50)),
        new Unit(UnitTypes.Timber_Goblin)
        {
            Health = 90,
            Body = Walks(speed: 20, size: 28, weight: 3),
            Ignores = UnitCategories.Fly,
            Attack = Hits(reach: 65, every: 11, after: 4, Damage(38)),
        })
    {
        Categories = Melee | Group | CardCategories.Land,
        Starter = true,
    };

    /// <summary>Soaks up blows all the way, and at the end boils over.</summary>
    public static readonly Card Kettlewalker = new(CardTypes.Spiderbot, "Kettlewalker", RarityTypes.Rare, Cost: 3, ArenaTypes.One,
        Spawn(UnitTypes.Spiderbot, Deploy, (0, 0)),
        new Unit(UnitTypes.Spiderbot)
        {
            Health = 850,
            Body = Walks(speed: 11, size: 50, weight: 20),
            Ignores = UnitCategories.Fly,
            Attack = Hits(reach: 90, every: 15, after: 6, Damage(65)),
            OnDeath = Delayer(FXTypes.SpiderbotDeath, delay: 2, Area(170, Damage(130), Push(50))),
        })
    {
        Categories = Melee | Tank | AreaDamage | CardCategories.Land,
        Starter = true,
    };

    /// <summary>Given a run-up, the most dangerous goose there is. Something cheap in her way takes the sting out.</summary>
    public static readonly Card Gooseknight = new(CardTypes.Centaur, "Gooseknight", RarityTypes.Rare, Cost: 4, ArenaTypes.Two,
        Spawn(UnitTypes.Centaur, Deploy, (0, 0)),
        new Unit(UnitTypes.Centaur)
        {
            Health = 770,
            Body = Charges(speed: 14, charge: 28, runUp: 18, size: 45, weight: 14),
            Ignores = UnitCategories.Fly,
            Attack = HitsAndCharges(reach: 95, every: 14, after: 5, Damage(100), Damage(200), Push(60)),
        })
    {
        Categories = Melee | SingleUnit | DPS | CardCategories.Land,
    };

    /// <summary>Cheap wings: a nightmare for whoever brought only swords.</summary>
    public static readonly Card Mothlings = new(CardTypes.Bats, "Mothlings", RarityTypes.Normal, Cost: 2, ArenaTypes.One,
        Spawn(UnitTypes.Bats, Deploy, (50, 0), (-30, 60), (-30, -60)),
        new Unit(UnitTypes.Bats)
        {
            Health = 85,
            Body = Flies(speed: 20, size: 28, weight: 3),
            Attack = Hits(reach: 70, every: 11, after: 4, Damage(38)),
        })
    {
        Categories = Melee | CardCategories.Flying | Group,
    };

    /// <summary>Drifts above the fight and throws light.</summary>
    public static readonly Card Lampmoth = new(CardTypes.Flying_Machine, "Lampmoth", RarityTypes.Rare, Cost: 4, ArenaTypes.Three,
        Spawn(UnitTypes.Flying_Machine, Deploy, (0, 0)),
        new Unit(UnitTypes.Flying_Machine)
        {
            Health = 470,
            Body = Flies(speed: 14, size: 40, weight: 8),
            Attack = Hits(reach: 420, every: 13, after: 5, Projectile(FXTypes.Plane_shot, speed: 70, from: 30, Damage(77))),
        })
    {
        Categories = CardCategories.Range | CardCategories.Flying | SingleUnit | SingleTarget,
    };

    /// <summary>Every star she drops burns all who stand together.</summary>
    public static readonly Card Stargazer = new(CardTypes.Pyromancer, "Stargazer", RarityTypes.Epic, Cost: 4, ArenaTypes.Four,
        Spawn(UnitTypes.Pyromancer, Deploy, (0, 0)),
        new Unit(UnitTypes.Pyromancer)
        {
            Health = 380,
            Body = Walks(speed: 14, size: 35, weight: 7),
            Attack = Hits(reach: 500, every: 15, after: 6, Projectile(FXTypes.Firevel, speed: 60, from: 30, Area(130, Damage(85)))),
        })
    {
        Categories = CardCategories.Range | AreaDamage | SingleUnit | CardCategories.Land,
    };

    /// <summary>Sees nothing but towers, and nothing but a crowd stops it.</summary>
    public static readonly Card Ovenback = new(CardTypes.Stone_Golem, "Ovenback", RarityTypes.Legendary, Cost: 6, ArenaTypes.Five,
        Spawn(UnitTypes.Stone_Golem, Deploy, (0, 0)),
        new Unit(UnitTypes.Stone_Golem)
        {
            Health = 2350,
            Body = Walks(speed: 9, size: 60, weight: 60),
            Ignores = UnitCategories.Land | UnitCategories.Fly,
            Attack = Hits(reach: 100, every: 16, after: 7, Damage(170)),
        })
    {
        Categories = Melee | Tank | Siege | CardCategories.Land,
    };
}
