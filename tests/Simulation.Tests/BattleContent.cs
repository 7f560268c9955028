/*
 * Builds the maps, matches, units, cards, arenas and rating settings that the battle tests share,
 * and loads them into the static stores of the simulation. Load is the entry point: it runs the
 * private builders, serializes each collection to bytes and hands them to the stores, once per
 * process. The builders refer to each other's entries only by number, through the constants at the
 * top, so a card spawns a unit by its type and a match names its map by key. Most values are
 * written with the helpers of Definitions, and what those can't express is set on the finished
 * object afterwards.
 */
using Google.Protobuf;
using Simulation.Arenas;
using Simulation.Cards;
using Simulation.Effects;
using Simulation.Maps;
using Simulation.Matches;
using Simulation.Messages;
using Simulation.Units;
using Simulation.Units.Modules;
using static Simulation.Effects.EffectDefinition.Types;
using static Simulation.Tests.Definitions;

namespace Simulation.Tests;

/// <summary>
/// A small game that knows every way to move, aim and attack and every kind of effect. Card types and
/// the types of the units they bring are equal.
/// </summary>
internal static class BattleContent
{
    /// <summary>
    /// Types from 101 on are units without a card of their own; they stand on the map, are spawned
    /// by other units or cards, or are placed by tests.
    /// </summary>
    public const int KingTower = 101;
    public const int SideTower = 102;
    public const int Skeleton = 103;

    /// <summary>Stands there and does nothing.</summary>
    public const int Dummy = 104;

    /// <summary>A dummy that lives for 30 steps.</summary>
    public const int Mayfly = 105;

    /// <summary>A dummy that hurts everybody near when it is hurt, itself and its like included.</summary>
    public const int Cactus = 106;

    /// <summary>
    /// Card types run from 1 to 16 without a gap, and Cards relies on that.
    /// </summary>
    public const int Knight = 1;
    public const int Archers = 2;
    public const int Dragon = 3;
    public const int Ram = 4;
    public const int Mage = 5;
    public const int Ray = 6;
    public const int Hut = 7;
    public const int Golem = 8;
    /// <summary>
    /// Types 9 to 14 are cards whose effects bring no unit, so Units has no entry for them.
    /// </summary>
    public const int Fireball = 9;
    public const int Rain = 10;
    public const int Frost = 11;
    public const int Boulder = 12;
    public const int Rage = 13;
    public const int Twister = 14;
    /// <summary>
    /// The exception to equal numbers: this card brings nine units of type Skeleton, and there is
    /// no unit 15.
    /// </summary>
    public const int Horde = 15;
    public const int Trickster = 16;

    /// <summary>
    /// Keys into the collection that Matches builds.
    /// </summary>
    public const int NormalMatch = 0;
    public const int CappedMatch = 1;
    public const int BusyMatch = 2;
    public const int CrowdedMatch = 3;

    /// <summary>
    /// Guards isLoaded and the loading itself, as test classes may run in parallel.
    /// </summary>
    private static readonly Lock loading = new();
    private static bool isLoaded;

    /// <summary>
    /// The second argument of Range is a count, not an end. It gives 1 to 16 only because Knight is
    /// 1 and Trickster is both the last number and the number of cards.
    /// </summary>
    public static int[] Cards { get; } = [.. Enumerable.Range(Knight, Trickster)];

    /// <summary>The stores belong to the process, so all tests share this content.</summary>
    public static void Load()
    {
        lock (loading)
        {
            if (isLoaded)
                return;

            // The key 1 is the MapType that the matches name.
            MapData.Load(new MapCollection { Data = { [1] = Board() } }.ToByteArray());
            MatchData.Load(Matches().ToByteArray());
            UnitData.Load(Units().ToByteArray());
            CardData.Load(AllCards().ToByteArray());
            RarityData.Load(new RarityCollection { Data = { [0] = new RarityData { StartingLevel = 6 } } }.ToByteArray());
            ArenaData.Load(new ArenaCollection
            {
                Data = { [0] = new ArenaData { Level = 0, GoldForWin = 5 }, [1] = new ArenaData { Level = 1, GoldForWin = 7 } },
            }.ToByteArray());
            // A single zone covers ratings from 0 to 3000, with 20 to 40 for a win and -30 to -10
            // for a loss.
            ConfigData.Load(new ConfigData
            {
                RatingConfig = new RatingConfig
                {
                    DeltaFactorWin = 400,
                    DeltaFactorLose = 400,
                    Zones = { new RatingZone { Rating = Range(0, 3000), Win = Range(20, 40), Lose = Range(-30, -10) } },
                },
            }.ToByteArray());
            // Set last, so if one of the loads throws, the next caller tries again instead of
            // going on with half the content.
            isLoaded = true;
        }
    }

    private static MatchCollection Matches()
    {
        // Elixir doubles at step 1200, which leaves 600 of the 1800 regular steps in that mode
        // before the 600 extra steps.
        var normal = new MatchData
        {
            MapType = 1,
            TotalSteps = 1800,
            ExtraSteps = 600,
            InitialElixir = 5,
            InitialElixirInterval = 28,
            ModeChanges = { new MatchModeChange { Step = 1200, ModeType = ModeTypes.DoubleElixir } },
            GivesGold = true,
            GivesChest = true,
            GivesCrowns = true,
            AffectsRating = true,
            RewardLevel = MatchData.Types.RewardLevelTypes.PlayerArena,
        };
        // Clone copies deeply, so the changes below leave the normal match as it is. Equal minimum
        // and maximum pin cards to level 7 and players to level 1, whatever they bring along.
        var capped = normal.Clone();
        capped.GivesCrowns = false;
        capped.StartRules.Add(new RuleDefinition
        {
            LevelCapParameters = new LevelCapParameters
            {
                CardLevel = new IntCap { Min = 7, Max = 7 },
                PlayerLevel = new IntCap { Min = 1, Max = 1 },
            },
        });
        return new MatchCollection
        {
            Data =
            {
                [NormalMatch] = normal,
                [CappedMatch] = capped,
                [BusyMatch] = WithElixirEvery(10),
                [CrowdedMatch] = WithElixirEvery(2),
            },
        };

        // Variants of the normal match with faster elixir, one every 10 or 2 steps instead of 28.
        // The mode change is removed so that the pace stays the same throughout.
        MatchData WithElixirEvery(int steps)
        {
            var match = normal.Clone();
            match.ModeChanges.Clear();
            match.InitialElixirInterval = steps;
            return match;
        }
    }

    // A river from top to bottom with two bridges, and each side's own half closed to the other.
    private static MapData Board()
    {
        // The Y positions of the bridges. They lie in the gaps the walls leave open, 300 to 499
        // and 1300 to 1499, and the same array feeds the waypoint and navigation lines. Moving a
        // bridge means moving the walls with it.
        int[] bridges = [400, 1400];
        var board = new MapData
        {
            SizeX = 3200,
            SizeY = 1800,
            Walls = { Area(1530, 0, 1669, 299), Area(1530, 500, 1669, 1299), Area(1530, 1500, 1669, 1799) },
        };
        for (var team = 0; team < 2; team++)
        {
            var other = 1 - team;
            // Written from the point of view of team 0 on the left. Order matters in TeamUnits:
            // the king tower is unit 0 and the side towers are 1 and 2, which is what ActivatedBy
            // and LinkedUnitIndex refer to. Each front zone is linked to the enemy side tower in
            // the same half of the height, index 1 below 900 and index 2 from 900 on. The rear
            // zone has -1 for both and so names no tower.
            var side = new TeamData
            {
                WaypointLineData = { new WaypointLineData { XPosition = 1600, YPositions = { bridges } } },
                NavigationLineData =
                {
                    new WaypointLineData { XPosition = 1450, YPositions = { bridges } },
                    new WaypointLineData { XPosition = 1750, YPositions = { bridges } },
                },
                TeamUnits =
                {
                    new MapUnits { Type = KingTower, Position = At(300, 900), StartInactive = true, SpawnTime = 5, ActivatedBy = { 1, 2 } },
                    new MapUnits { Type = SideTower, Position = At(700, 400) },
                    new MapUnits { Type = SideTower, Position = At(700, 1400) },
                },
                RestrictedZones =
                {
                    new MapRestrictedZoneData { LinkedUnitTeam = -1, LinkedUnitIndex = -1, Area = OtherHalf(2400, 0, 3199, 1799) },
                    new MapRestrictedZoneData { LinkedUnitTeam = other, LinkedUnitIndex = 1, Area = OtherHalf(1600, 0, 2399, 899) },
                    new MapRestrictedZoneData { LinkedUnitTeam = other, LinkedUnitIndex = 2, Area = OtherHalf(1600, 900, 2399, 1799) },
                },
            };
            if (team == 1)
            {
                // Mirrors the towers for the right side: 300 becomes 2899 and 700 becomes 2499.
                // Only X changes, since the layout is symmetric in Y. The positions were created
                // for this team alone, so changing them doesn't touch the other side.
                foreach (var tower in side.TeamUnits)
                    tower.Position.X = 3199 - tower.Position.X;
            }

            board.TeamData.Add(side);

            // Mirroring swaps left and right, so that the smaller X still comes first. For team 1
            // the zone from 1600 to 2399 becomes 800 to 1599.
            Rectangle OtherHalf(int left, int bottom, int right, int top) =>
                team == 0 ? Area(left, bottom, right, top) : Area(3199 - right, bottom, 3199 - left, top);
        }

        return board;
    }

    /// <summary>
    /// Starts with one entry per unit, then adds what Troop has no argument for: targeting modules,
    /// lifetimes and effects on spawn, damage and death. Hit points given here are those of the
    /// first level. The units with an attack but no effects go through attacks that do no damage.
    /// </summary>
    private static UnitCollection Units()
    {
        var units = new UnitCollection
        {
            Data =
            {
                [KingTower] = Tower(2400, 120, Shot(50, Hit(60))),
                [SideTower] = Tower(1400, 100, Shot(50, Hit(60))),
                [Skeleton] = Troop(UnitCategories.Land, 60, Walks(9, 30), Attacks(10, 5, 60, Hit(40))),
                [Dummy] = Troop(UnitCategories.Land, 1000, Stands(50), Attacks(10, 5, 0)),
                [Mayfly] = Troop(UnitCategories.Land, 1000, Stands(50), Attacks(10, 5, 0)),
                [Cactus] = Troop(UnitCategories.Land, 1000, Stands(50), Attacks(10, 5, 0)),
                [Knight] = Troop(UnitCategories.Land, 700, Walks(6, 50), Attacks(12, 5, 80, Hit(80))),
                [Archers] = Troop(UnitCategories.Land, 150, Walks(7, 35), Attacks(11, 5, 500, Shot(45, Hit(55)))),
                [Dragon] = Troop(
                    UnitCategories.Fly,
                    500,
                    Flies(8, 60),
                    Attacks(16, 8, 350, Shot(70, Around(100, AreaParameters.Types.Teams.Enemy, Hit(70), Slow(15))))),
                [Ram] = Troop(
                    UnitCategories.Land,
                    900,
                    new MovementDefinition
                    {
                        Type = MovementDefinition.Types.MovementModules.Charge,
                        ChargeParameters = new ChargeParameters
                        {
                            CollisionShape = CollisionShape.Circle,
                            WalkVelocity = 6,
                            ChargeVelocity = 14,
                            WalkSteps = 15,
                            Weight = 80,
                            Radius = 60,
                        },
                    },
                    new AttackDefinition
                    {
                        Type = AttackDefinition.Types.AttackModules.ChargeAttack,
                        ChargeAttackParameters = new ChargeAttackParameters
                        {
                            Interval = 14,
                            PreAttackTime = 6,
                            Radius = 70,
                            SoundStep = 5,
                            EffectDefinitionsTarget = { Hit(90) },
                            ChargingEffectDefinitionsTarget = { Hit(220), Push(120) },
                        },
                    }),
                [Mage] = Troop(
                    UnitCategories.Land,
                    300,
                    Walks(6, 40),
                    new AttackDefinition
                    {
                        Type = AttackDefinition.Types.AttackModules.SpecialProc,
                        SpecialProcParameters = new SpecialProcParameters
                        {
                            Interval = 15,
                            PreAttackTime = 7,
                            Radius = 450,
                            EffectDefinitionsTarget = { Shot(60, Hit(70)) },
                            ProcChance = 40,
                            Cooldown = 40,
                            SpecialInterval = 20,
                            SpecialPreAttackTime = 10,
                            SpecialEffectDefinitionsTarget = { Chain() },
                            SpecialIgnore = (int)UnitCategories.Towers,
                        },
                    }),
                [Ray] = Troop(
                    UnitCategories.Fly,
                    350,
                    Flies(6, 45),
                    new AttackDefinition
                    {
                        Type = AttackDefinition.Types.AttackModules.Accelerating,
                        AcceleratingParameters = new AcceleratingParameters
                        {
                            Interval = 20,
                            PreAttackTime = 8,
                            Radius = 300,
                            SpeedMultiplier = 200,
                            MinInterval = 5,
                            EffectDefinitionsTarget = { Hit(30) },
                        },
                    }),
                [Hut] = Troop(UnitCategories.Building, 600, Stands(100), Attacks(10, 5, 0)),
                [Golem] = Troop(UnitCategories.Land, 1800, Walks(4, 75), Attacks(22, 10, 100, Hit(150))),
                [Trickster] = Troop(UnitCategories.Land, 400, Walks(7, 40), Attacks(12, 6, 250, Luck())),
            },
        };

        // The ram goes for buildings only. Ignore is a mask of categories to leave out, so the
        // complement of the two wanted flags shuts out all the others.
        units.Data[Ram].TargetingDefinition.Type = TargetingDefinition.Types.TargetingModules.Building;
        units.Data[Ram].TargetingDefinition.TargetingParameters.Ignore = (int)~(UnitCategories.Building | UnitCategories.Towers);
        units.Data[Dragon].TargetingDefinition.Type = TargetingDefinition.Types.TargetingModules.NoWaypoints;
        units.Data[Ray].TargetingDefinition.Type = TargetingDefinition.Types.TargetingModules.NoWaypoints;
        units.Data[Dragon].OnSpawn = Around(200, AreaParameters.Types.Teams.Enemy, Stun(5), Push(60));
        // Troop has already filled the list with a zero for each level. Without Clear the new
        // values would be appended and the zeros would keep the first three places.
        units.Data[Mayfly].StepsToLive.Clear();
        units.Data[Mayfly].StepsToLive.Add(Each(30));
        units.Data[Cactus].OnReceiveDamage = Around(200, AreaParameters.Types.Teams.All, Hit(1));
        units.Data[Hut].StepsToLive.Clear();
        units.Data[Hut].StepsToLive.Add(Each(300));
        // A skeleton every 45 steps, placed 150 away from the hut, during the hut's life of 300
        // steps. Repeat has no argument for an endless run, so the flag is set on the finished
        // definition.
        units.Data[Hut].WhileAlive = Repeat(0, 45, 0, Spawn(Skeleton, (150, 0)));
        units.Data[Hut].WhileAlive.RepeaterParameters.Infinite = true;
        // Two knights take the place of a dead golem, 60 to either side of it.
        units.Data[Golem].OnDeath = Spawn(Knight, (60, 60), (60, -60));
        units.Data[Golem].OnReceiveDamage = Around(150, AreaParameters.Types.Teams.Enemy, Hit(5));
        // Each time it is hurt the unit gets a shield with one charge.
        units.Data[Trickster].OnReceiveDamage = new EffectDefinition
        {
            Type = EffectModules.Shield,
            ShieldParameters = new ShieldParameters { Charges = { Each(1) }, TowerChargesPercent = 100 },
        };
        return units;
    }

    private static CardCollection AllCards()
    {
        var cards = new CardCollection();
        Add(Knight, 3, Spawn(Knight, (0, 0)));
        // Three offsets form a triangle, and as Spawn delays by threes, all archers come at once.
        Add(Archers, 3, Spawn(Archers, (0, 60), (0, -60), (-60, 0)));
        Add(Dragon, 4, Spawn(Dragon, (0, 0)));
        Add(Ram, 4, Spawn(Ram, (0, 0)));
        Add(Mage, 4, Spawn(Mage, (0, 0)));
        Add(Ray, 4, Spawn(Ray, (0, 0)));
        Add(Hut, 4, Spawn(Hut, (0, 0)));
        Add(Golem, 6, Spawn(Golem, (0, 0)));
        Add(Trickster, 3, Spawn(Trickster, (0, 0)));
        // A grid of three by three with a spacing of 70 around the centre. For i = 5 the offset is
        // (2 * 70 - 70, 1 * 70 - 70) = (70, 0). Spawn delays by i / 3, so the rows follow each
        // other one step apart.
        Add(Horde, 2, Spawn(Skeleton, [.. Enumerable.Range(0, 9).Select(i => (i % 3 * 70 - 70, i / 3 * 70 - 70))]));

        var enemies = AreaParameters.Types.Teams.Enemy;
        // The area belongs to the shot, so damage, push and stun come where the shot ends.
        Add(Fireball, 4, Shot(90, Around(250, enemies, Hit(250), Push(100), Stun(5))));
        // Five waves of 40 damage make 200 before any tower reduction. The slow of 12 steps
        // outlasts the interval of 10, so it holds from one wave to the next.
        Add(Rain, 3, Repeat(5, 10, 5, Around(300, enemies, Hit(40), Slow(12))));
        Add(Frost, 3, new EffectDefinition
        {
            Type = EffectModules.Delayer,
            DelayerParameters = new DelayerParameters { FxType = 9, Delay = 5, EffectDefinitions = { Around(300, enemies, Freeze(30)) } },
        });

        // The circle moves on with the boulder and overlaps its earlier places, so without
        // DontRepeatUnits the same unit would be hit again and again. Flying units are left out.
        // Both are set here because Around takes no such arguments.
        var rolling = Around(120, enemies, Hit(120), Push(50));
        rolling.AreaParameters.DontRepeatUnits = true;
        rolling.AreaParameters.Ignore = (int)UnitCategories.Fly;
        Add(Boulder, 2, new EffectDefinition
        {
            Type = EffectModules.Translate,
            TranslateParameters = new TranslateParameters
            {
                FxType = 26, Direction = At(1, 0), Speed = 40, Steps = 20, EffectDefinitions = { rolling },
            },
        });

        // Four pulses heal 4 * 40 = 160 in all, and the speed-up of 20 steps bridges the interval
        // of 10.
        Add(Rage, 2, Repeat(4, 10, 0, Around(
            350,
            AreaParameters.Types.Teams.Ally,
            new EffectDefinition { Type = EffectModules.Fast, FastParameters = new FastParameters { Duration = { Each(20) } } },
            new EffectDefinition { Type = EffectModules.Heal, HealParameters = new HealParameters { Heal = { Each(40) } } })));
        // Pulls units of both teams, the caster's own included, in 12 short pulses.
        Add(Twister, 3, Repeat(12, 3, 0, Around(350, AreaParameters.Types.Teams.All, new EffectDefinition
        {
            Type = EffectModules.Attraction,
            AttractionParameters = new AttractionParameters { Force = 30 },
        })));
        return cards;

        // Restricted depends on the outermost effect alone. Cards that spawn units directly get
        // it; a spawner wrapped in a delayer or repeater would not.
        void Add(int type, int cost, EffectDefinition effect) => cards.Data[type] = new CardData
        {
            Type = type,
            ElixirCost = cost,
            Restricted = effect.Type == EffectModules.Spawner,
            EffectDefinition = effect,
        };
    }

    /// <summary>
    /// A tower is a troop that stands still and belongs to two categories at once. Its targeting
    /// radius is raised from Troop's 600 to 750 to match its attack radius; otherwise it would not
    /// find targets that it can reach.
    /// </summary>
    private static UnitData Tower(int hp, int radius, EffectDefinition shot)
    {
        var tower = Troop(UnitCategories.Building | UnitCategories.Towers, hp, Stands(radius), Attacks(10, 4, 750, shot));
        tower.TargetingDefinition.TargetingParameters.Radius = 750;
        tower.TargetingDefinition.Type = TargetingDefinition.Types.TargetingModules.NoWaypoints;
        return tower;
    }

    /// <summary>
    /// Jumps up to four times, two steps apart, each time to the unit with the least health within
    /// 300. DontRepeatUnits makes each jump look for a new unit, so one unit takes 60 at most. The
    /// area and the repeater carry no effects of their own; damage and stun sit in the outer list.
    /// </summary>
    private static EffectDefinition Chain() => new()
    {
        Type = EffectModules.TargetJump,
        TargetJumpParameters = new TargetJumpParameters
        {
            Area = new AreaParameters { Radius = { Each(300) }, Target = AreaParameters.Types.Teams.Enemy, DontRepeatUnits = true },
            Repeater = new RepeaterParameters { FxType = 36, Executions = { Each(4) }, Interval = { Each(2) } },
            Type = TargetJumpParameters.Types.SelectorType.LeastCurrentHealth,
            EffectDefinitions = { Hit(60), Stun(3) },
        },
    };

    // Mostly a blow from behind; at times the unit trades its place, or the enemy is simply gone.
    private static EffectDefinition Luck() => new()
    {
        Type = EffectModules.Proc,
        ProcParameters = new ProcParameters
        {
            ProcChance = { Each(25) },
            ProcCooldown = { Each(20) },
            NormalEffectDefinitions =
            {
                Hit(60),
                new EffectDefinition
                {
                    Type = EffectModules.Relocate,
                    RelocateParameters = new RelocateParameters
                    {
                        RelativeToDirection = true, Position = At(400, 0), EffectDefinitions = { Push(80) },
                    },
                },
            },
            ProcEffectDefinitions =
            {
                new EffectDefinition { Type = EffectModules.Teleport, TeleportParameters = new TeleportParameters { Move = At(-300, 0) } },
                Gone(),
            },
        },
    };

    /// <summary>
    /// Destroys enemies within 40 outright, whatever their health. Towers are ignored, as a lucky
    /// strike would otherwise take one down at once.
    /// </summary>
    private static EffectDefinition Gone()
    {
        var gone = Around(40, AreaParameters.Types.Teams.Enemy, new EffectDefinition { Type = EffectModules.DestroyTarget });
        gone.AreaParameters.Ignore = (int)UnitCategories.Towers;
        return gone;
    }
}
