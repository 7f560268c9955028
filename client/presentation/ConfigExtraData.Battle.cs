using Language;
using Look;
using OrvClient.UI;
using Simulation.Ids;
using static Simulation.Display.DisplayInfoTypes;

namespace OrvClient;

/// <summary>Cards, what comes out of them, and what is told about them.</summary>
public static partial class ConfigExtraData
{
    private static readonly Dictionary<int, CardPrefabData> cards = new CardPrefabData[]
    {
        Troop(CardTypes.Footman, Look.Cards.Squire, Words.Squire, Words.SquireText),
        Troop(CardTypes.Pikemen, Look.Cards.Pikeman, Words.Pikeman, Words.PikemanText),
        Troop(CardTypes.Bowman, Look.Cards.Ranger, Words.Ranger, Words.RangerText),
        Troop(CardTypes.Riflemen, Look.Cards.Peashooters, Words.Peashooters, Words.PeashootersText),
        Troop(CardTypes.Pyromancer, Look.Cards.Stargazer, Words.Stargazer, Words.StargazerText),
        Troop(CardTypes.Goblin_Gang, Look.Cards.Acornlings, Words.Acornlings, Words.AcornlingsText),
        Troop(CardTypes.Bats, Look.Cards.Mothlings, Words.Mothlings, Words.MothlingsText),
        Troop(CardTypes.Flying_Machine, Look.Cards.Lampmoth, Words.Lampmoth, Words.LampmothText),
        Troop(CardTypes.Spiderbot, Look.Cards.Kettlewalker, Words.Kettlewalker, Words.KettlewalkerText),
        Troop(CardTypes.Centaur, Look.Cards.Gooseknight, Words.Gooseknight, Words.GooseknightText),
        Troop(CardTypes.Stone_Golem, Look.Cards.Ovenback, Words.Ovenback, Words.OvenbackText),
        Building(CardTypes.Siege_Cannon, Look.Cards.ToadCannon, Words.ToadCannon, Words.ToadCannonText),
        Building(CardTypes.Peasant_Settlement, Look.Cards.Windmill, Words.Windmill, Words.WindmillText),
        Building(CardTypes.Healing_Totem, Look.Cards.Lantern, Words.Lantern, Words.LanternText) with { showsReach = true },
        Spell(CardTypes.Fireball, Look.Cards.Fireball, Words.Fireball, Words.FireballText),
        Spell(CardTypes.Arrow_Volley, Look.Cards.ArrowRain, Words.ArrowRain, Words.ArrowRainText),
        Spell(CardTypes.Poison, Look.Cards.SourBrew, Words.SourBrew, Words.SourBrewText),
        Spell(CardTypes.The_Rock, Look.Cards.RollingPumpkin, Words.RollingPumpkin, Words.RollingPumpkinText),
        Spell(CardTypes.Freeze_Potion, Look.Cards.ColdSnap, Words.ColdSnap, Words.ColdSnapText),
        Spell(CardTypes.Zap, Look.Cards.Thunder, Words.Thunder, Words.ThunderText),
        Troop(CardTypes.Skeleton_Army, Look.Cards.AntParade, Words.AntParade, Words.AntParadeText),
        Building(CardTypes.Bear_Trap, Look.Cards.CheeseTrap, Words.CheeseTrap, Words.CheeseTrapText) with { showsReach = true },
        Troop(CardTypes.Flying_Mine, Look.Cards.Bumblebomb, Words.Bumblebomb, Words.BumblebombText),
        Troop(CardTypes.Skeleton_Barrel, Look.Cards.PicnicBalloon, Words.PicnicBalloon, Words.PicnicBalloonText),
        Spell(CardTypes.Magic_Barrier, Look.Cards.BubbleBath, Words.BubbleBath, Words.BubbleBathText),
        Building(CardTypes.Goblin_Foundry, Look.Cards.Toaster, Words.Toaster, Words.ToasterText),
        Troop(CardTypes.Druid, Look.Cards.Gardener, Words.Gardener, Words.GardenerText),
        Spell(CardTypes.Berserker_Potion, Look.Cards.Drumroll, Words.Drumroll, Words.DrumrollText) with { ghost = TreatFilms.Drum },
        Troop(CardTypes.Ice_Velkin, Look.Cards.Snowfellow, Words.Snowfellow, Words.SnowfellowText),
        Troop(CardTypes.Water_Golem, Look.Cards.GrandPudding, Words.GrandPudding, Words.GrandPuddingText),
        Troop(CardTypes.Mega_Ray, Look.Cards.Sunsnail, Words.Sunsnail, Words.SunsnailText),
        Troop(CardTypes.Bomber, Look.Cards.Jambadger, Words.Jambadger, Words.JambadgerText),
        Troop(CardTypes.Hedgehog, Look.Cards.Pinhog, Words.Pinhog, Words.PinhogText),
        Troop(CardTypes.Warg, Look.Cards.Clockhound, Words.Clockhound, Words.ClockhoundText),
        Troop(CardTypes.Rogue, Look.Cards.Snackoon, Words.Snackoon, Words.SnackoonText) with { ghost = PrankFilms.Digging, showsReach = true },
        Troop(CardTypes.Lumberjack, Look.Cards.Beaverjack, Words.Beaverjack, Words.BeaverjackText),
        Troop(CardTypes.Necromancer, Look.Cards.Knitwitch, Words.Knitwitch, Words.KnitwitchText),
        Troop(CardTypes.Troll_Warrior, Look.Cards.Tolltroll, Words.Tolltroll, Words.TolltrollText),
        Troop(CardTypes.Ninja, Look.Cards.Pyjaminja, Words.Pyjaminja, Words.PyjaminjaText),
        Troop(CardTypes.Phoenix, Look.Cards.Henix, Words.Henix, Words.HenixText),
        Troop(CardTypes.Ice_Dragon, Look.Cards.Sorbeast, Words.Sorbeast, Words.SorbeastText),
    }.ToDictionary(static card => (int)card.cardType);

    private static readonly Dictionary<int, RarityPrefabData> rarities = new()
    {
        [(int)RarityTypes.Normal] = OfRarity(Rarity.Common, Words.Common),
        [(int)RarityTypes.Rare] = OfRarity(Rarity.Rare, Words.Rare),
        [(int)RarityTypes.Epic] = OfRarity(Rarity.Epic, Words.Epic),
        [(int)RarityTypes.Legendary] = OfRarity(Rarity.Legendary, Words.Legendary),
    };

    private static readonly Dictionary<long, DisplayInfoData> displayInfos = new()
    {
        [(long)UnitList] = new(Stats.Count, Words.Units),
        [(long)OnSpawnGroup] = new(Stats.Wait, Words.OnArrival),
        [(long)OnDeathGroup] = new(Stats.Damage, Words.OnDeath),
        [(long)WhileAliveGroup] = new(Stats.Heart, Words.WhileAlive),
        [(long)OnReceiveDamageGroup] = new(Stats.Shield, Words.WhenHit),
        [(long)SpecialAttackGroup] = new(Stats.Sword, Words.SpecialAttack),
        [(long)AcceleratingAttackGroup] = new(Stats.Speed, Words.AcceleratingAttack),
        [(long)ChargeAttackGroup] = new(Stats.Speed, Words.Charge),
        [(long)ChargeMovementGroup] = new(Stats.Speed, Words.Charge),
        [(long)SpawnTime] = new(Stats.Wait, Words.SpawnTime),
        [(long)SpawnLevel] = new(Signs.Star, Words.LevelOf),
        [(long)SpawnCount] = new(Stats.Count, Words.CountOf),
        [(long)Hp] = new(Stats.Heart, Words.Hp),
        [(long)Chance] = new(Stats.Chance, Words.Chance),
        [(long)AttackSpeedMultiplier] = new(Stats.Speed, Words.AttackSpeedMultiplier),
        [(long)AttackMinimumInterval] = new(Stats.Wait, Words.QuickestHits),
        [(long)MovementSpeed] = new(Stats.Speed, Words.MovementSpeed, Words.Slow, Words.Medium, Words.Fast, Words.VeryFast),
        [(long)Target] = new(Stats.Target, Words.Targets, Words.AirAndGround, Words.Ground, Words.Buildings),
        [(long)AttackRange] = new(Stats.Range, Words.Range, Words.Melee),
        [(long)AttackSpeed] = new(Stats.Sword, Words.HitSpeed),
        [(long)Radius] = new(Stats.Radius, Words.Radius),
        [(long)Duration] = new(Stats.Wait, Words.Duration),
        [(long)AreaDamage] = new(Stats.Area, Words.AreaDamage),
        [(long)Damage] = new(Stats.Damage, Words.Damage),
        [(long)DamagePerSecond] = new(Stats.Damage, Words.DamagePerSecond),
        [(long)DamageOverTime] = new(Stats.Damage, Words.Damage),
        [(long)DamageToTower] = new(Stats.Tower, Words.DamageToTower),
        [(long)DamagePerSecondToTower] = new(Stats.Tower, Words.DamageToTower),
        [(long)DamageOverTimeToTower] = new(Stats.Tower, Words.DamageToTower),
        [(long)FreezeDuration] = new(Stats.Freeze, Words.Freezes),
        [(long)StunDuration] = new(Stats.Stun, Words.Stuns),
        [(long)FastDuration] = new(Stats.Speed, Words.SpeedsUp),
        [(long)SlowDuration] = new(Stats.Slow, Words.SlowsDown),
        [(long)SlowModifier] = new(Stats.Slow, Words.MovementSpeed),
        [(long)FastModifier] = new(Stats.Speed, Words.MovementSpeed),
        [(long)Heal] = new(Stats.Heal, Words.Healing),
        [(long)HealPerSecond] = new(Stats.Heal, Words.HealingPerSecond),
        [(long)HealOverTime] = new(Stats.Heal, Words.Healing),
        [(long)HealToTower] = new(Stats.Heal, Words.HealingOfTowers),
        [(long)HealPerSecondToTower] = new(Stats.Heal, Words.HealingOfTowers),
        [(long)HealOverTimeToTower] = new(Stats.Heal, Words.HealingOfTowers),
        [(long)Shield] = new(Stats.Shield, Words.Shield),
        [(long)ShieldToTower] = new(Stats.Shield, Words.ShieldOfTowers),
        [(long)Force] = new(Stats.Area, Words.Push),
        [(long)Attraction] = new(Stats.Area, Words.Pull),
        [(long)Cooldown] = new(Stats.Wait, Words.Cooldown),
        [(long)Interval] = new(Stats.Wait, Words.Every),
        [(long)StepsToLive] = new(Stats.Wait, Words.Lifetime),
    };

    private static CardPrefabData Troop(CardTypes type, CardArt art, Words name, Words text) => new(type, art, name, text, Words.Troop);
    private static CardPrefabData Building(CardTypes type, CardArt art, Words name, Words text) => new(type, art, name, text, Words.Building);
    private static CardPrefabData Spell(CardTypes type, CardArt art, Words name, Words text) => new(type, art, name, text, Words.Spell);

    private static RarityPrefabData OfRarity(Rarity rarity, Words name) => new(rarity, new CustomColor(CardFrame.Of(rarity).Face), name);
}
