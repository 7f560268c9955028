using Language;
using Look;
using OrvClient.UI;
using Simulation.Ids;
using static Simulation.Display.DisplayInfoTypes;
using static Simulation.Ids.UnitTypes;

namespace OrvClient;

/// <summary>Cards, what comes out of them, and what is told about them.</summary>
public static partial class ConfigExtraData
{
    private static readonly Dictionary<int, CardPrefabData> cards = new()
    {
        [(int)CardTypes.Footman] = Troop(Look.Cards.Squire, Words.Squire, Words.SquireText, Footman),
        [(int)CardTypes.Pikemen] = Troop(Look.Cards.Pikeman, Words.Pikeman, Words.PikemanText, Pikeman),
        [(int)CardTypes.Bowman] = Troop(Look.Cards.Ranger, Words.Ranger, Words.RangerText, Bowman),
        [(int)CardTypes.Riflemen] = Troop(Look.Cards.Peashooters, Words.Peashooters, Words.PeashootersText, Riflemen),
        [(int)CardTypes.Pyromancer] = Troop(Look.Cards.Stargazer, Words.Stargazer, Words.StargazerText, Pyromancer),
        [(int)CardTypes.Goblin_Gang] = Troop(Look.Cards.Acornlings, Words.Acornlings, Words.AcornlingsText, Timber_Goblin),
        [(int)CardTypes.Bats] = Troop(Look.Cards.Mothlings, Words.Mothlings, Words.MothlingsText, Bats),
        [(int)CardTypes.Flying_Machine] = Troop(Look.Cards.Lampmoth, Words.Lampmoth, Words.LampmothText, Flying_Machine),
        [(int)CardTypes.Spiderbot] = Troop(Look.Cards.Kettlewalker, Words.Kettlewalker, Words.KettlewalkerText, Spiderbot),
        [(int)CardTypes.Centaur] = Troop(Look.Cards.Gooseknight, Words.Gooseknight, Words.GooseknightText, Centaur),
        [(int)CardTypes.Stone_Golem] = Troop(Look.Cards.Ovenback, Words.Ovenback, Words.OvenbackText, Stone_Golem),
        [(int)CardTypes.Siege_Cannon] = Building(Look.Cards.ToadCannon, Words.ToadCannon, Words.ToadCannonText, Siege_Cannon),
        [(int)CardTypes.Peasant_Settlement] = Building(Look.Cards.Windmill, Words.Windmill, Words.WindmillText, Peasant_Settlement, Peasant),
        [(int)CardTypes.Healing_Totem] = Building(Look.Cards.Lantern, Words.Lantern, Words.LanternText, Healing_Totem),
        [(int)CardTypes.Fireball] = Spell(Look.Cards.Fireball, Words.Fireball, Words.FireballText),
        [(int)CardTypes.Arrow_Volley] = Spell(Look.Cards.ArrowRain, Words.ArrowRain, Words.ArrowRainText),
        [(int)CardTypes.Poison] = Spell(Look.Cards.SourBrew, Words.SourBrew, Words.SourBrewText),
        [(int)CardTypes.The_Rock] = Spell(Look.Cards.RollingPumpkin, Words.RollingPumpkin, Words.RollingPumpkinText),
        [(int)CardTypes.Freeze_Potion] = Spell(Look.Cards.ColdSnap, Words.ColdSnap, Words.ColdSnapText),
        [(int)CardTypes.Zap] = Spell(Look.Cards.Thunder, Words.Thunder, Words.ThunderText),
    };

    private static readonly Dictionary<int, RarityPrefabData> rarities = new()
    {
        [(int)RarityTypes.Normal] = OfRarity(Rarity.Common, Words.Common),
        [(int)RarityTypes.Rare] = OfRarity(Rarity.Rare, Words.Rare),
        [(int)RarityTypes.Epic] = OfRarity(Rarity.Epic, Words.Epic),
        [(int)RarityTypes.Legendary] = OfRarity(Rarity.Legendary, Words.Legendary),
    };

    private static readonly Dictionary<int, UnitPrefabData> units = new()
    {
        [(int)Footman] = new(Words.Squire, Troops.Squire),
        [(int)Pikeman] = new(Words.Pikeman, Troops.Pikeman),
        [(int)Bowman] = new(Words.Ranger, Troops.Ranger),
        [(int)Riflemen] = new(Words.Peashooter, Troops.Peashooter),
        [(int)Pyromancer] = new(Words.Stargazer, Troops.Stargazer),
        [(int)Timber_Goblin] = new(Words.Acornling, Troops.Acornling),
        [(int)Bats] = new(Words.Mothling, Troops.Mothling) { isFlyingUnit = true },
        [(int)Flying_Machine] = new(Words.Lampmoth, Troops.Lampmoth) { isFlyingUnit = true },
        [(int)Spiderbot] = new(Words.Kettlewalker, Troops.Kettlewalker),
        [(int)Centaur] = new(Words.Gooseknight, Troops.Gooseknight),
        [(int)Stone_Golem] = new(Words.Ovenback, Troops.Ovenback),
        [(int)Peasant] = new(Words.Sproutling, Troops.Sproutling),
        [(int)Siege_Cannon] = new(Words.ToadCannon, Buildings.Cannon),
        [(int)Peasant_Settlement] = new(Words.Windmill, Buildings.Windmill),
        [(int)Healing_Totem] = new(Words.Lantern, Buildings.Lantern),
        [(int)Mage_Tower] = new(Words.MageTower, Towers.Central) { hasSmokeSpawn = false },
        [(int)Crystal_Tower] = new(Words.CrystalTower, Towers.Side) { hasSmokeSpawn = false },
    };

    private static readonly Dictionary<int, FXPrefabData> fxs = new()
    {
        [(int)FXTypes.Arrow] = new(Films.Arrow, Films.HitSpark),
        [(int)FXTypes.ArrowSpell] = new(Films.Arrow, Films.HitSpark),
        [(int)FXTypes.Dart] = new(Films.Pea, Films.PeaSplash),
        [(int)FXTypes.Firevel] = new(Films.Comet, Films.StarBurst),
        [(int)FXTypes.Plane_shot] = new(Films.Lamp, Films.Flash),
        [(int)FXTypes.ArtilleryBullet] = new(Films.Cannonball, Films.HitSpark),
        [(int)FXTypes.BolaMagoTorre] = new(Films.Spark, Films.HitSpark),
        [(int)FXTypes.Fireball] = new(Films.Fireball, Films.Explosion),
        [(int)FXTypes.The_Rock] = new(Films.Pumpkin),
        [(int)FXTypes.Poison] = new(Films.Poison),
        [(int)FXTypes.Freezepot] = new(Films.Chill),
        [(int)FXTypes.Zap] = new(null, Films.Flash),
        [(int)FXTypes.JumpingRay] = new(Films.Lightning, Films.Flash),
        [(int)FXTypes.TotemHeal] = new(Films.Heal),
        [(int)FXTypes.SpiderbotDeath] = new(null, Films.Steamburst),
        [(int)FXTypes.SpawnFloor] = new(Films.Landing),
    };

    private static readonly Dictionary<long, DisplayInfoData> displayInfos = new()
    {
        [(long)UnitList] = new((Sprite)Stats.Count, Words.Units),
        [(long)OnSpawnGroup] = new((Sprite)Stats.Wait, Words.OnArrival),
        [(long)OnDeathGroup] = new((Sprite)Stats.Damage, Words.OnDeath),
        [(long)WhileAliveGroup] = new((Sprite)Stats.Heart, Words.WhileAlive),
        [(long)OnReceiveDamageGroup] = new((Sprite)Stats.Shield, Words.WhenHit),
        [(long)SpecialAttackGroup] = new((Sprite)Stats.Sword, Words.SpecialAttack),
        [(long)AcceleratingAttackGroup] = new((Sprite)Stats.Speed, Words.AcceleratingAttack),
        [(long)ChargeAttackGroup] = new((Sprite)Stats.Speed, Words.Charge),
        [(long)ChargeMovementGroup] = new((Sprite)Stats.Speed, Words.Charge),
        [(long)SpawnTime] = new((Sprite)Stats.Wait, Words.SpawnTime),
        [(long)SpawnLevel] = new((Sprite)Signs.Star, Words.LevelOf),
        [(long)SpawnCount] = new((Sprite)Stats.Count, Words.CountOf),
        [(long)Hp] = new((Sprite)Stats.Heart, Words.Hp),
        [(long)Chance] = new((Sprite)Stats.Chance, Words.Chance),
        [(long)AttackSpeedMultiplier] = new((Sprite)Stats.Speed, Words.AttackSpeedMultiplier),
        [(long)AttackMinimumInterval] = new((Sprite)Stats.Wait, Words.QuickestHits),
        [(long)MovementSpeed] = new((Sprite)Stats.Speed, Words.MovementSpeed, Words.Slow, Words.Medium, Words.Fast, Words.VeryFast),
        [(long)Target] = new((Sprite)Stats.Target, Words.Targets, Words.Ground, Words.Air, Words.AirAndGround),
        [(long)AttackRange] = new((Sprite)Stats.Range, Words.Range, Words.Melee),
        [(long)AttackSpeed] = new((Sprite)Stats.Sword, Words.HitSpeed),
        [(long)Radius] = new((Sprite)Stats.Radius, Words.Radius),
        [(long)Duration] = new((Sprite)Stats.Wait, Words.Duration),
        [(long)AreaDamage] = new((Sprite)Stats.Area, Words.AreaDamage),
        [(long)Damage] = new((Sprite)Stats.Damage, Words.Damage),
        [(long)DamagePerSecond] = new((Sprite)Stats.Damage, Words.DamagePerSecond),
        [(long)DamageOverTime] = new((Sprite)Stats.Damage, Words.Damage),
        [(long)DamageToTower] = new((Sprite)Stats.Tower, Words.DamageToTower),
        [(long)DamagePerSecondToTower] = new((Sprite)Stats.Tower, Words.DamageToTower),
        [(long)DamageOverTimeToTower] = new((Sprite)Stats.Tower, Words.DamageToTower),
        [(long)FreezeDuration] = new((Sprite)Stats.Freeze, Words.Freezes),
        [(long)StunDuration] = new((Sprite)Stats.Stun, Words.Stuns),
        [(long)FastDuration] = new((Sprite)Stats.Speed, Words.SpeedsUp),
        [(long)SlowDuration] = new((Sprite)Stats.Slow, Words.SlowsDown),
        [(long)SlowModifier] = new((Sprite)Stats.Slow, Words.SlowerBy),
        [(long)FastModifier] = new((Sprite)Stats.Speed, Words.FasterBy),
        [(long)Heal] = new((Sprite)Stats.Heal, Words.Healing),
        [(long)HealPerSecond] = new((Sprite)Stats.Heal, Words.HealingPerSecond),
        [(long)HealOverTime] = new((Sprite)Stats.Heal, Words.Healing),
        [(long)HealToTower] = new((Sprite)Stats.Heal, Words.HealingOfTowers),
        [(long)HealPerSecondToTower] = new((Sprite)Stats.Heal, Words.HealingOfTowers),
        [(long)HealOverTimeToTower] = new((Sprite)Stats.Heal, Words.HealingOfTowers),
        [(long)Shield] = new((Sprite)Stats.Shield, Words.Shield),
        [(long)ShieldToTower] = new((Sprite)Stats.Shield, Words.ShieldOfTowers),
        [(long)Force] = new((Sprite)Stats.Area, Words.Push),
        [(long)Attraction] = new((Sprite)Stats.Area, Words.Pull),
        [(long)Cooldown] = new((Sprite)Stats.Wait, Words.Cooldown),
        [(long)Interval] = new((Sprite)Stats.Wait, Words.Every),
        [(long)StepsToLive] = new((Sprite)Stats.Wait, Words.Lifetime),
    };

    private static CardPrefabData Troop(CardArt art, Words name, Words text, params UnitTypes[] units) => OfCard(art, name, text, Words.Troop, units);
    private static CardPrefabData Building(CardArt art, Words name, Words text, params UnitTypes[] units) => OfCard(art, name, text, Words.Building, units);
    private static CardPrefabData Spell(CardArt art, Words name, Words text) => OfCard(art, name, text, Words.Spell);

    private static CardPrefabData OfCard(CardArt art, Words name, Words text, Words group, params UnitTypes[] units) =>
        new(CardSprites.Scene(art), name, text, group) { unitsSpawned = [.. units.Select(static unit => (int)unit)] };

    private static RarityPrefabData OfRarity(Rarity rarity, Words name) => new(rarity, new CustomColor(CardFrame.Of(rarity).Face), name);
}
