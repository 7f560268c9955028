namespace Look;

/// <summary>All figures that walk or fly over the board.</summary>
public static class Troops
{
    public static readonly Troop Squire = new("squire", new Person
    {
        Hair = Palette.Iron,
        Style = Style.Slash,
        Head = Gears.Helmet,
        Body = Gears.Cape,
        Right = Gears.Sword,
        Left = Gears.Shield,
    }.Sculpt, Shadow: 14);

    public static readonly Troop Pikeman = new("pikeman", new Person
    {
        Hair = Palette.Straw,
        Sleeves = Palette.Leather,
        Style = Style.Thrust,
        Head = Gears.StrawHat,
        Body = Gears.Cape,
        Right = Gears.Lance,
    }.Sculpt, Shadow: 13);

    public static readonly Troop Ranger = new("ranger", new Person
    {
        Hair = Gears.Hare,
        Style = Style.Shoot,
        Head = Gears.HareEars,
        Body = Gears.Cape + (Gear)Gears.Quiver,
        Right = Gears.Bow,
    }.Sculpt, Shadow: 13, Height: 76);

    public static readonly Troop Stargazer = new("stargazer", new Person
    {
        Hair = Palette.Snow,
        Sleeves = Palette.Plum,
        Style = Style.Cast,
        Head = Gears.StarHat + (Gear)Gears.Beard,
        Body = Gears.Cape,
        Right = Gears.Staff,
    }.Sculpt, Shadow: 14, Height: 74);

    public static readonly Troop Peashooter = new("peashooter", new Person
    {
        Size = 0.92f,
        Hair = Palette.Leaf,
        Sleeves = Palette.Leaf,
        Style = Style.Blow,
        Head = Gears.PodCap,
        Body = Gears.Cape,
        Right = Gears.Pipe,
    }.Sculpt, Shadow: 12, Height: 56);

    public static readonly Troop Ovenback = new("ovenback", Look.Ovenback.Sculpt, Shadow: 27, Height: 80);
    public static readonly Troop Acornling = new("acornling", Look.Acornling.Sculpt, Shadow: 11, Height: 44);
    public static readonly Troop Lampmoth = new("lampmoth", Look.Lampmoth.Sculpt, Shadow: 14, Height: 72, Altitude: 8);
    public static readonly Troop Sproutling = new("sproutling", Look.Sproutling.Sculpt, Shadow: 11, Height: 50);
    public static readonly Troop Mothling = new("mothling", Look.Mothling.Sculpt, Shadow: 8, Height: 46, Altitude: 8);
    public static readonly Troop Gooseknight = new("gooseknight", Look.Gooseknight.Sculpt, Shadow: 17, Height: 82) { Charges = true };
    public static readonly Troop Kettlewalker = new("kettlewalker", Look.Kettlewalker.Sculpt, Shadow: 24, Height: 58);

    public static readonly Troop Gardener = new("gardener", Look.Gardener.Sculpt, Shadow: 14, Height: 84);
    public static readonly Troop Ant = new("ant", Look.Ant.Sculpt, Shadow: 12, Height: 46);
    public static readonly Troop Bumblebomb = new("bumblebomb", Look.Bumblebomb.Sculpt, Shadow: 13, Height: 52, Altitude: 8);
    public static readonly Troop PicnicBalloon = new("picnic balloon", Look.PicnicBalloon.Sculpt, Shadow: 18, Height: 100, Altitude: 4);
    public static readonly Troop Toastling = new("toastling", Look.Toastling.Sculpt, Shadow: 11, Height: 46);
    public static readonly Troop GrandPudding = new("grand pudding", Look.GrandPudding.Sculpt, Shadow: 30, Height: 84);
    public static readonly Troop Puddling = new("puddling", Look.GrandPudding.SculptPuddling, Shadow: 13, Height: 42);
    public static readonly Troop Sunsnail = new("sunsnail", Look.Sunsnail.Sculpt, Shadow: 24, Height: 66);

    public static readonly Troop Knitwitch = new("knitwitch", Look.Knitwitch.Sculpt, Shadow: 19, Height: 82);
    public static readonly Troop Sockling = new("sockling", Look.Sockling.Sculpt, Shadow: 10, Height: 44);

    public static readonly Troop Jambadger = new("jambadger", new Person
    {
        Girth = 1.25f,
        Hair = Tone.Matte(0x948A90),
        Shirt = Tone.Matte(0x948A90),
        Sleeves = Tone.Matte(0x948A90),
        Hands = Tone.Matte(0x4A4150),
        Legs = Tone.Matte(0x4A4150),
        Style = Style.Fling,
        Face = Snouts.Badger,
        Head = Critters.CookHat,
        Body = Critters.Apron,
        Right = Critters.Ladle,
    }.Sculpt, Shadow: 15, Height: 72);

    public static readonly Troop Clockhound = new("clockhound", Look.Clockhound.Sculpt, Shadow: 20, Height: 54) { Charges = true };

    public static readonly Troop Snackoon = new("snackoon", new Person
    {
        Size = 1,
        Hair = Tone.Matte(0xB3A6A4),
        Shirt = Tone.Matte(0xB3A6A4),
        Sleeves = Tone.Matte(0xB3A6A4),
        Hands = Tone.Matte(0x4A4150),
        Legs = Tone.Matte(0x4A4150),
        Style = Style.Thrust,
        Face = Snouts.Raccoon,
        Body = Critters.Loot,
        Right = Critters.Fork,
    }.Sculpt, Shadow: 16, Height: 60);

    public static readonly Troop Beaverjack = new("beaverjack", new Person
    {
        Girth = 1.2f,
        Hair = Palette.Leather,
        Sleeves = Palette.Team,
        Hands = Palette.Leather,
        Style = Style.Bear,
        Face = Snouts.Beaver,
        Head = Critters.Cap,
        Body = Critters.Paddle + (Gear)Critters.Trunk,
    }.Sculpt, Shadow: 19, Height: 66);

    public static readonly Troop Henix = new("henix", Look.Henix.Sculpt, Shadow: 15, Height: 72, Altitude: 4);
    public static readonly Troop Pinhog = new("pinhog", Look.Pinhog.Sculpt, Shadow: 20, Height: 50);
    public static readonly Troop Pyjaminja = new("pyjaminja", Look.Pyjaminja.Sleeper.Sculpt, Shadow: 13, Height: 66);
    public static readonly Troop Tolltroll = new("tolltroll", Look.Tolltroll.Sculpt, Shadow: 27, Height: 86);
    public static readonly Troop Sorbeast = new("sorbeast", Look.Sorbeast.Sculpt, Shadow: 22, Height: 96, Altitude: 4);

    public static readonly Troop Snowfellow = new("snowfellow", Look.Snowfellow.Sculpt, Shadow: 20, Height: 74);

    public static readonly IReadOnlyList<Troop> All =
    [
        Squire, Pikeman, Ranger, Peashooter, Stargazer, Ovenback, Acornling, Sproutling, Mothling, Lampmoth, Gooseknight, Kettlewalker,
        Gardener, Ant, Bumblebomb, PicnicBalloon, Toastling, GrandPudding, Puddling, Sunsnail, Knitwitch,
        Sockling, Jambadger, Clockhound, Snackoon, Beaverjack, Henix, Pinhog, Pyjaminja, Tolltroll, Sorbeast, Snowfellow,
    ];
}
