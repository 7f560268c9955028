using System.Diagnostics.CodeAnalysis;
using Language;
using Look;
using OrvClient.Battles;
using Simulation.Ids;
using Simulation.Units;
using SkiaSharp;
using static Simulation.Ids.UnitTypes;

namespace OrvClient;

/// <summary>What stands and flies on the board: its views belong to the battle.</summary>
public static partial class ConfigExtraData
{
    private static readonly Dictionary<int, UnitPrefabData> units = new()
    {
        [(int)Footman] = Hits(Words.Squire, Troops.Squire, static () => Sounds.Sword),
        [(int)Pikeman] = Hits(Words.Pikeman, Troops.Pikeman, static () => Sounds.Thrust),
        [(int)Bowman] = Hits(Words.Ranger, Troops.Ranger, static () => Sounds.Bow),
        [(int)Riflemen] = Hits(Words.Peashooter, Troops.Peashooter, static () => Sounds.PeaShot),
        [(int)Pyromancer] = Hits(Words.Stargazer, Troops.Stargazer, static () => Sounds.Magic),
        [(int)Timber_Goblin] = Hits(Words.Acornling, Troops.Acornling, static () => Sounds.Peck),
        [(int)Bats] = Hits(Words.Mothling, Troops.Mothling, static () => Noises.Flutter) with { isFlyingUnit = true },
        [(int)Flying_Machine] = Hits(Words.Lampmoth, Troops.Lampmoth, static () => Noises.Bulb) with { isFlyingUnit = true },
        [(int)Spiderbot] = Hits(Words.Kettlewalker, Troops.Kettlewalker, static () => Sounds.Steam),
        [(int)Centaur] = Hits(Words.Gooseknight, Troops.Gooseknight, static () => Noises.GooseJab),
        [(int)Stone_Golem] = Hits(Words.Ovenback, Troops.Ovenback, static () => Sounds.HeavyPunch) with { shakeOnDestroy = true },
        [(int)Peasant] = Hits(Words.Sproutling, Troops.Sproutling, static () => Sounds.Punch),
        [(int)Siege_Cannon] = Hits(Words.ToadCannon, Buildings.Cannon, static () => Sounds.Cannon),
        [(int)Peasant_Settlement] = Hits(Words.Windmill, Buildings.Windmill),
        [(int)Healing_Totem] = Hits(Words.Lantern, Buildings.Lantern),
        [(int)Skeleton_Warrior] = Moves(static () => Noises.Boots, Hits(Words.Ant, Troops.Ant, static () => Noises.Fork)),
        [(int)Bear_Trap] = Hits(Words.CheeseTrap, Buildings.CheeseTrap) with { hasSmokeSpawn = false },
        [(int)Flying_Mine] = Moves(static () => Noises.Buzz, Hits(Words.Bumblebomb, Troops.Bumblebomb) with { isFlyingUnit = true }),
        [(int)Skeleton_Barrel] = Hits(Words.PicnicBalloon, Troops.PicnicBalloon) with { isFlyingUnit = true },
        [(int)Goblin_Foundry] = Hits(Words.Toaster, Buildings.Toaster, static () => Noises.Chunk) with { shotHeight = 44 },
        [(int)Wolves] = Hits(Words.Toastling, Troops.Toastling, static () => Noises.Crunch),
        [(int)Druid] = Hits(Words.Gardener, Troops.Gardener, static () => Noises.Petals),
        [(int)Water_Elemental] = Hits(Words.GrandPudding, Troops.GrandPudding, static () => Noises.Flop),
        [(int)Ice_Velkin] = Hits(Words.Snowfellow, Troops.Snowfellow, static () => Sounds.Punch),
        [(int)Golem_Shard] = Hits(Words.Puddling, Troops.Puddling, static () => Noises.Jelly),
        [(int)Mega_Ray] = Hits(Words.Sunsnail, Troops.Sunsnail, static () => Noises.Scorch) with { shotHeight = 42, unitPrefab = static () => new MegaRayMotor() },
        [(int)Bomber] = Hits(Words.Jambadger, Troops.Jambadger, static () => Noises.Spoon),
        [(int)Hedgehog] = Hits(Words.Pinhog, Troops.Pinhog, static () => Noises.Prick),
        [(int)Warg] = Moves(static () => Noises.Clockwork, Hits(Words.Clockhound, Troops.Clockhound, static () => Noises.Bark), static () => Noises.ClockworkRuns),
        [(int)Rogue] = Hits(Words.Snackoon, Troops.Snackoon, static () => Noises.Munch) with { comesFromBelow = true, hasSmokeSpawn = false },
        [(int)Lumberjack] = Hits(Words.Beaverjack, Troops.Beaverjack, static () => Noises.Log),
        [(int)Necromancer] = Hits(Words.Knitwitch, Troops.Knitwitch, static () => Noises.Yarn),
        [(int)Wolfpack] = Hits(Words.Sockling, Troops.Sockling, static () => Noises.Sock),
        [(int)Troll_Warrior] = Hits(Words.Tolltroll, Troops.Tolltroll, static () => Noises.Barrier) with { shakeOnDestroy = true },
        [(int)Ninja] = Hits(Words.Pyjaminja, Troops.Pyjaminja, static () => Noises.PillowBlow),
        [(int)Ninja_Ghost] = Hits(Words.Pillow, Buildings.Pillow, static () => Noises.PillowBlow),
        [(int)Phoenix] = Hits(Words.Henix, Troops.Henix, static () => Noises.Cluck) with { isFlyingUnit = true },
        [(int)Phoenix_Egg] = Hits(Words.HotEgg, Buildings.Egg, static () => Noises.Cluck),
        [(int)Ice_Dragon] = Hits(Words.Sorbeast, Troops.Sorbeast, static () => Noises.Scoop) with { isFlyingUnit = true, shakeOnDestroy = true },
        [(int)Mage_Tower] = Tower(Words.KingTower, Towers.Central, shotHeight: 100),
        [(int)Crystal_Tower] = Tower(Words.SideTower, Towers.Side, shotHeight: Towers.Keeper.Altitude + 26),
    };

    private static readonly Dictionary<int, FXPrefabData> fxs = new()
    {
        [(int)FXTypes.Arrow] = Flies(static () => new ProjectileAnimator(Films.Arrow, Films.HitSpark)),
        [(int)FXTypes.ArrowSpell] = new(static () => new ProjectileMotor(new ArrowSpell(radius: 3.2f)) { audioStart = Sounds.ArrowRain }),
        [(int)FXTypes.Dart] = Flies(static () => new ProjectileAnimator(Films.Pea, Films.PeaSplash)),
        [(int)FXTypes.Firevel] = Flies(static () => new ProjectileAnimator(Films.Comet, Films.StarBurst) { drawnRadius = 130 }, static () => Sounds.StarBurst),
        [(int)FXTypes.Plane_shot] = Flies(static () => new ProjectileAnimator(Films.Lamp, Films.Flash)),
        [(int)FXTypes.ArtilleryBullet] = Flies(static () => new ProjectileAnimator(Films.Cannonball, Films.HitSpark) { maxHeight = 2 }, static () => Sounds.Thud),
        [(int)FXTypes.BolaMagoTorre] = Flies(static () => new ProjectileAnimator(Films.Spark, Films.HitSpark) { maxHeight = 0.3f }),
        [(int)FXTypes.Fireball] = new(static () => new ProjectileMotor(new ProjectileAnimator(Films.Fireball, Films.Explosion) { maxHeight = 2, drawnRadius = 250, shakeCameraOnEnd = true })
        {
            audioStart = Sounds.FireballFlight,
            audioExplotion = Sounds.Explosion,
        }),
        [(int)FXTypes.The_Rock] = new(static () => new FXAnimatedMotor(Films.Pumpkin) { startClip = Sounds.Pumpkin, runReverseOnEnemyTeam = true, Shadow = 26, Lift = 18 }),
        [(int)FXTypes.Poison] = new(static () => new FXAnimatedMotor(Films.Poison) { startClip = Sounds.Poison, drawnRadius = 320, isBelow = true }),
        [(int)FXTypes.Freezepot] = new(static () => new FXAnimatedMotor(Films.Chill, Films.Freeze) { endClip = Sounds.Freeze, drawnRadius = 320, isBelow = true }),
        [(int)FXTypes.Zap] = new(static () => new FXAnimatedMotor(null, Films.Lightning) { startClip = Sounds.Thunder, drawnRadius = 200, shakeCameraOnEnd = true }),
        [(int)FXTypes.JumpingRay] = new(static () => new JumpingRay { audioStart = Sounds.Spark }),
        [(int)FXTypes.TotemHeal] = new(static () => new FXAnimatedMotor(null, Films.Heal) { startClip = Sounds.Heal, drawnRadius = 450, isBelow = true }),
        [(int)FXTypes.SpiderbotDeath] = new(static () => new FXAnimatedMotor(null, Films.Steamburst) { startClip = Sounds.Steam, drawnRadius = 170 }),
        [(int)FXTypes.Pitufo] = Flies(static () => new ProjectileAnimator(TreatFilms.Toast, Films.HitSpark) { maxHeight = 3 }),
        [(int)FXTypes.DruidBullet] = Flies(static () => new ProjectileAnimator(TreatFilms.Daisy, TreatFilms.PetalSplash) { useTeamColor = true, cycleAnim = TreatFilms.DaisyHeart }),
        [(int)FXTypes.SkeletonBarrel] = new(static () => new FXAnimatedMotor(TreatFilms.Basket, TreatFilms.Picnic) { startClip = Noises.Burst, drawnRadius = 150 }),
        [(int)FXTypes.Flying_Mine_bullet] = new(static () => new FXAnimatedMotor(null, TreatFilms.Sting) { startClip = Noises.Sting, drawnRadius = 150 }),
        [(int)FXTypes.BearTrapAttack] = new(static () => new FXAnimatedMotor(null, TreatFilms.Snap) { startClip = Noises.Clack, drawnRadius = 110 }),
        [(int)FXTypes.GolemSmash] = new(static () => new FXAnimatedMotor(null, TreatFilms.Splat) { startClip = Noises.Plop, drawnRadius = 220, isBelow = true }),
        [(int)FXTypes.Freeze] = new(static () => new FXSpellMotor(SKColors.Cyan)),
        [(int)FXTypes.Rage] = new(static () => new FXSpellMotor(SKColors.Magenta)),
        [(int)FXTypes.Venom] = new(static () => new FXSpellMotor(SKColors.Lime)),
        [(int)FXTypes.Shield_Potion] = new(static () => new FXTogether(
            new FXSpellMotor(Palette.Sky.Light),
            new FXAnimatedMotor(null, TreatFilms.Foam) { startClip = Noises.Bath, drawnRadius = 300, isBelow = true })),
        [(int)FXTypes.Berserker] = new(static () => new FXTogether(
            new FXAnimatedMotor(TreatFilms.March) { cycleClip = Noises.DrumBeats, drawnRadius = 320, isBelow = true },
            new FXParticleMotor(TreatFilms.Note) { count = 9, duration = 1, rise = 16, Lift = 6, repeats = true })),
        [(int)FXTypes.DruidSpecial] = new(static () => new FXAnimatedMotor(null, TreatFilms.Shower) { startClip = Noises.Watering, drawnRadius = 300 }),
        [(int)FXTypes.SparkyPorjectile] = new(static () => new SunRay()),
        [(int)FXTypes.Necro] = Flies(static () => new ProjectileAnimator(PrankFilms.Wool, Films.PeaSplash) { useTeamColor = true, cycleAnim = PrankFilms.WoolThreads }),
        [(int)FXTypes.NecroSpawn] = new(static () => new FXPlaySound(Noises.Knitting)),
        [(int)FXTypes.TessaroBomb] = Flies(static () => new ProjectileAnimator(PrankFilms.Jam, PrankFilms.Splat) { maxHeight = 3, drawnRadius = 140, endsBelow = true }, static () => Noises.Squelch),
        [(int)FXTypes.KnockbackWar] = new(static () => new FXAnimatedMotor(PrankFilms.Trunk) { startClip = Noises.Timber, runReverseOnEnemyTeam = true, Shadow = 32, Lift = 10 }),
        [(int)FXTypes.Fenixball] = Flies(static () => new ProjectileAnimator(PrankFilms.HotEgg, PrankFilms.FriedEgg), static () => Noises.Sizzle),
        [(int)FXTypes.Firestrike] = new(static () => new FXAnimatedMotor(null, PrankFilms.Hatch) { startClip = Noises.Hatching, drawnRadius = 150, Lift = 14 }),
        [(int)FXTypes.Hedgehog] = new(static () => new FXParticleMotor(PrankFilms.Pin) { duration = 0.3f, Lift = 14, pointsAhead = true, audioStart = Noises.Boing }),
        [(int)FXTypes.NinjaDespawn] = new(static () => new FXAnimatedMotor(null, PrankFilms.Feathers) { startClip = Noises.DreamAway }),
        [(int)FXTypes.OrcImpact] = new(static () => new FXAnimatedMotor(null, PrankFilms.Toll) { startClip = Noises.Whistle, drawnRadius = 320, isBelow = true }),
        [(int)FXTypes.SpawnFloor] = new(static () => new FXAnimatedMotor(PrankFilms.Molehill, PrankFilms.Breakthrough) { startClip = Noises.Digging }),
        [(int)FXTypes.Ice_Dragon_Bullet] = Flies(static () => new ProjectileAnimator(PrankFilms.Scoop, PrankFilms.Sprinkles) { drawnRadius = 120 }, static () => Noises.Splosh),
        [(int)FXTypes.Ice_Dragon_Special] = new(static () => new FXAnimatedMotor(PrankFilms.Sigh, Films.Thaw)
        {
            startClip = Noises.Sigh,
            drawnRadius = 110,
            heightPosition = FXHeightPosition.Destination,
        }),
    };

    public static bool TryGetUnit(int type, [NotNullWhen(true)] out UnitPrefabData? record) => TryGet(units, type, out record);
    public static bool TryGetFX(int type, [NotNullWhen(true)] out FXPrefabData? record) => TryGet(fxs, type, out record);

    private static UnitPrefabData Hits(Words name, Troop figure, params Func<Engine.Sound>[] blows) => new(name, figure)
    {
        unitSounds = { [UnitSubStates.Attacking] = new(blows), [UnitSubStates.SpecialProc] = new(blows), [UnitSubStates.Spawning] = new(static () => Sounds.Landing) },
    };

    /// <summary>Is heard as long as it moves, and differently while it charges.</summary>
    private static UnitPrefabData Moves(Func<Engine.Sound> walk, UnitPrefabData unit, Func<Engine.Sound>? charge = null)
    {
        unit.unitSounds.Add(UnitSubStates.Moving, new(walk));
        unit.unitSounds.Add(UnitSubStates.Charging, new(charge ?? walk));
        return unit;
    }

    private static UnitPrefabData Tower(Words name, Troop figure, float shotHeight) => new(name, figure)
    {
        hasSmokeSpawn = false,
        shakeOnDestroy = true,
        shotHeight = shotHeight,
        unitPrefab = static () => new TowerMotor(),
        unitSounds = { [UnitSubStates.Attacking] = new(static () => Sounds.Spark), [UnitSubStates.Spawning] = new(static () => Sounds.Gong) },
    };

    /// <param name="end">Is heard where it arrives.</param>
    private static FXPrefabData Flies(Func<ProjectileAnimator> animator, Func<Engine.Sound>? end = null) => new(() => new ProjectileMotor(animator()) { audioExplotion = end?.Invoke() });
}
