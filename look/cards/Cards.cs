namespace Look;

/// <summary>The pictures of all cards.</summary>
public static class Cards
{
    public static readonly CardArt Fireball = new(CardGround.Night, Spells.Fireball);
    public static readonly CardArt ToadCannon = new(CardGround.Sand, Portrait.Of(Buildings.Cannon, facing: 45));
    public static readonly CardArt Peashooters = new(CardGround.Grass, Portrait.Crowd(Troops.Peashooter));
    public static readonly CardArt Squire = new(CardGround.Grass, Portrait.Of(Troops.Squire, facing: 45));
    public static readonly CardArt Pikeman = new(CardGround.Grass, Portrait.Of(Troops.Pikeman, facing: 45));
    public static readonly CardArt Ranger = new(CardGround.Grass, Portrait.Of(Troops.Ranger, Motion.Attack, 0.2f, 45));
    public static readonly CardArt ArrowRain = new(CardGround.Night, Spells.Arrows);
    public static readonly CardArt Stargazer = new(CardGround.Grass, Portrait.Of(Troops.Stargazer, facing: 45));
    public static readonly CardArt Kettlewalker = new(CardGround.Grass, Portrait.Of(Troops.Kettlewalker, facing: 45));
    public static readonly CardArt Acornlings = new(CardGround.Grass, Portrait.Crowd(Troops.Acornling));
    public static readonly CardArt SourBrew = new(CardGround.Night, Spells.Potion);
    public static readonly CardArt RollingPumpkin = new(CardGround.Night, Spells.Pumpkin);
    public static readonly CardArt Gooseknight = new(CardGround.Grass, Portrait.Of(Troops.Gooseknight, facing: 45));
    public static readonly CardArt Mothlings = new(CardGround.Grass, Portrait.Crowd(Troops.Mothling));
    public static readonly CardArt Lampmoth = new(CardGround.Grass, Portrait.Of(Troops.Lampmoth));
    public static readonly CardArt ColdSnap = new(CardGround.Night, Spells.Frost);
    public static readonly CardArt Windmill = new(CardGround.Sand, Portrait.Of(Buildings.Windmill));
    public static readonly CardArt Ovenback = new(CardGround.Grass, Portrait.Of(Troops.Ovenback));
    public static readonly CardArt Thunder = new(CardGround.Night, Spells.Thunder);
    public static readonly CardArt Lantern = new(CardGround.Sand, Portrait.Of(Buildings.Lantern));

    public static readonly CardArt AntParade = new(CardGround.Grass, Portrait.Crowd(Troops.Ant));
    public static readonly CardArt CheeseTrap = new(CardGround.Grass, Portrait.Of(Buildings.CheeseTrap, facing: 45));
    public static readonly CardArt Bumblebomb = new(CardGround.Grass, Portrait.Of(Troops.Bumblebomb, facing: 45));
    public static readonly CardArt PicnicBalloon = new(CardGround.Grass, Portrait.Near(Troops.PicnicBalloon, 1.16f, facing: 45));
    public static readonly CardArt BubbleBath = new(CardGround.Night, SpellToys.Bubbles);
    public static readonly CardArt Toaster = new(CardGround.Sand, Portrait.Of(Buildings.Toaster, Motion.Attack, 0.5f, 45));
    public static readonly CardArt Gardener = new(CardGround.Grass, Portrait.Of(Troops.Gardener, facing: 90));
    public static readonly CardArt Drumroll = new(CardGround.Night, SpellToys.Drumroll);
    public static readonly CardArt GrandPudding = new(CardGround.Grass, Portrait.Of(Troops.GrandPudding));
    public static readonly CardArt Sunsnail = new(CardGround.Grass, Portrait.Of(Troops.Sunsnail, facing: 45));
    public static readonly CardArt Jambadger = new(CardGround.Grass, Portrait.Of(Troops.Jambadger));
    public static readonly CardArt Pinhog = new(CardGround.Grass, Portrait.Of(Troops.Pinhog, facing: 45));
    public static readonly CardArt Clockhound = new(CardGround.Grass, Portrait.Of(Troops.Clockhound, Motion.Charge, 0.25f, 45));
    public static readonly CardArt Snackoon = new(CardGround.Grass, Portrait.Of(Troops.Snackoon));
    public static readonly CardArt Beaverjack = new(CardGround.Grass, Portrait.Of(Troops.Beaverjack, facing: 45));
    public static readonly CardArt Knitwitch = new(CardGround.Grass, Portrait.Of(Troops.Knitwitch));
    public static readonly CardArt Tolltroll = new(CardGround.Grass, Portrait.Of(Troops.Tolltroll));
    public static readonly CardArt Pyjaminja = new(CardGround.Grass, Portrait.Of(Troops.Pyjaminja, Motion.Attack, 0.25f, 45));
    public static readonly CardArt Henix = new(CardGround.Grass, Portrait.Of(Troops.Henix));
    public static readonly CardArt Sorbeast = new(CardGround.Grass, Portrait.Of(Troops.Sorbeast));

    public static readonly CardArt Snowfellow = new(CardGround.Grass, Portrait.Of(Troops.Snowfellow));

    public static readonly IReadOnlyList<CardArt> All =
    [
        Squire, Pikeman, Ranger, Peashooters, Stargazer, Acornlings, Mothlings, Lampmoth, Kettlewalker, Gooseknight, Ovenback,
        ToadCannon, Windmill, Lantern, Fireball, ArrowRain, SourBrew, RollingPumpkin, ColdSnap, Thunder,
        AntParade, CheeseTrap, Bumblebomb, PicnicBalloon, BubbleBath, Toaster, Gardener, Drumroll, GrandPudding, Sunsnail,
        Jambadger, Pinhog, Clockhound, Snackoon, Beaverjack, Knitwitch, Tolltroll, Pyjaminja, Henix, Sorbeast, Snowfellow,
    ];
}
