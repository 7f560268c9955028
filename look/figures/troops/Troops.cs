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

    public static readonly IReadOnlyList<Troop> All =
    [
        Squire, Pikeman, Ranger, Peashooter, Stargazer, Ovenback, Acornling, Sproutling, Mothling, Lampmoth, Gooseknight, Kettlewalker,
    ];
}
