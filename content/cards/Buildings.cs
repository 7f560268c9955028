using Content.Battle;
using Simulation.Cards;
using Simulation.Ids;
using Simulation.Units;
using static Content.Battle.Attacks;
using static Content.Battle.Body;
using static Content.Battle.Effects;
using static Content.Battle.Spawns;
using static Simulation.Effects.AreaParameters.Types;

namespace Content.Cards;

/// <summary>What stays where it is put, until its time is up.</summary>
internal static class Buildings
{
    private const int Deploy = 10;

    /// <summary>In the middle of the lawn it draws every giant away from the towers.</summary>
    public static readonly Card ToadCannon = new(CardTypes.Siege_Cannon, "Toad Cannon", RarityTypes.Rare, Cost: 3, ArenaTypes.Two,
        Spawn(UnitTypes.Siege_Cannon, Deploy, (0, 0)),
        new Unit(UnitTypes.Siege_Cannon)
        {
            Health = 700,
            Life = 300,
            Body = Stands(size: 80),
            Ignores = UnitCategories.Fly,
            Attack = Hits(reach: 550, every: 10, after: 4, Projectile(FXTypes.ArtilleryBullet, speed: 70, from: 60, Damage(88))),
        })
    {
        Categories = CardCategories.Siege | CardCategories.Range | CardCategories.SingleTarget,
    };

    /// <summary>Sends out a sproutling again and again; alone each is a joke, together they are a siege.</summary>
    public static readonly Card Windmill = new(CardTypes.Peasant_Settlement, "Windmill", RarityTypes.Epic, Cost: 5, ArenaTypes.Three,
        Spawn(UnitTypes.Peasant_Settlement, Deploy, (0, 0)),
        new Unit(UnitTypes.Peasant_Settlement)
        {
            Health = 850,
            Life = 450,
            Body = Stands(size: 90),
            WhileAlive = Always(every: 40, delay: 10, Spawn(UnitTypes.Peasant, spawnTime: 5, (150, 0))),
        },
        new Unit(UnitTypes.Peasant)
        {
            Health = 150,
            Body = Walks(speed: 14, size: 30, weight: 4),
            Ignores = UnitCategories.Fly,
            Attack = Hits(reach: 70, every: 12, after: 5, Damage(45)),
        })
    {
        Categories = CardCategories.House | CardCategories.Summoner,
    };

    /// <summary>Its light mends friends. Fight beside it.</summary>
    public static readonly Card Lantern = new(CardTypes.Healing_Totem, "Lantern", RarityTypes.Epic, Cost: 2, ArenaTypes.Six,
        Spawn(UnitTypes.Healing_Totem, Deploy, (0, 0)),
        new Unit(UnitTypes.Healing_Totem)
        {
            Health = 450,
            Life = 250,
            Body = Stands(size: 60),
            WhileAlive = Always(every: 10, delay: 2,
                Delayer(FXTypes.TotemHeal, delay: 0, Area(450, Teams.Ally, UnitCategories.Building | UnitCategories.NoHeal, Heal(60)))),
        })
    {
        Categories = CardCategories.Support | CardCategories.BuffDude,
    };

    /// <summary>It smells so good that feet go there by themselves.</summary>
    public static readonly Card CheeseTrap = new(CardTypes.Bear_Trap, "Cheese Trap", RarityTypes.Normal, Cost: 2, ArenaTypes.Two,
        Spawn(UnitTypes.Bear_Trap, Deploy, (0, 0)),
        new Unit(UnitTypes.Bear_Trap)
        {
            Health = 150,
            Life = 600,
            Body = Lurks(size: 40),
            Ignores = UnitCategories.Fly,
            Attack = HitsOnce(reach: 20, after: 1, [Delayer(FXTypes.BearTrapAttack, 0, Area(110, Teams.Enemy, UnitCategories.Fly, Damage(300), Stun(25)))], Vanish),
            WhileAlive = Untold(Always(every: 3, delay: 0, Area(250, Teams.Enemy, UnitCategories.Fly | UnitCategories.Building, Pull(6)))),
        })
    {
        Categories = CardCategories.Support | CardCategories.AreaDamage,
    };

    /// <summary>Its shots stand up and fight.</summary>
    public static readonly Card Toaster = new(CardTypes.Goblin_Foundry, "Toaster", RarityTypes.Rare, Cost: 4, ArenaTypes.Four,
        Spawn(UnitTypes.Goblin_Foundry, Deploy, (0, 0)),
        new Unit(UnitTypes.Goblin_Foundry)
        {
            Health = 800,
            Life = 350,
            Body = Stands(size: 80),
            Ignores = UnitCategories.Fly,
            Attack = Hits(reach: 600, every: 45, after: 12, Projectile(FXTypes.Pitufo, speed: 45, from: 0, Spawn(UnitTypes.Wolves, 3, (-40, 40), (-40, -40)))),
            OnDeath = Spawn(UnitTypes.Wolves, 4, (40, 40), (40, -40)),
        },
        new Unit(UnitTypes.Wolves)
        {
            Health = 130,
            Body = Walks(speed: 15, size: 28, weight: 4),
            Ignores = UnitCategories.Fly,
            Attack = Hits(reach: 65, every: 12, after: 4, Damage(42)),
        })
    {
        Categories = CardCategories.House | CardCategories.Summoner | CardCategories.Range,
    };
}
