namespace Look;

/// <summary>The faces that players choose from: one for every card, and the keeper of the towers.</summary>
public static class Avatars
{
    public static readonly Action<Brush> Squire = Portrait.Face(Troops.Squire);
    public static readonly Action<Brush> Pikeman = Portrait.Face(Troops.Pikeman, zoom: 1.8f);
    public static readonly Action<Brush> Ranger = Portrait.Face(Troops.Ranger, height: 31, zoom: 1.75f);
    public static readonly Action<Brush> Peashooter = Portrait.Face(Troops.Peashooter, height: 25, zoom: 2.2f);
    public static readonly Action<Brush> Stargazer = Portrait.Face(Troops.Stargazer, height: 31, zoom: 1.75f);
    public static readonly Action<Brush> Acornling = Portrait.Face(Troops.Acornling, height: 16, zoom: 2.3f);
    public static readonly Action<Brush> Mothling = Portrait.Face(Troops.Mothling, height: 20, zoom: 2.3f);
    public static readonly Action<Brush> Lampmoth = Portrait.Face(Troops.Lampmoth, height: 39, zoom: 1.9f);
    public static readonly Action<Brush> Kettlewalker = Portrait.Face(Troops.Kettlewalker, height: 26, zoom: 1.5f, facing: 45);
    public static readonly Action<Brush> Gooseknight = Portrait.Face(Troops.Gooseknight, height: 40, zoom: 1.6f, facing: 45);
    public static readonly Action<Brush> Ovenback = Portrait.Face(Troops.Ovenback, height: 32, zoom: 1.5f);
    public static readonly Action<Brush> ToadCannon = Portrait.Face(Buildings.Cannon, height: 31, zoom: 1.45f, facing: 45);
    public static readonly Action<Brush> Windmill = Portrait.Face(Buildings.Windmill, height: 18, zoom: 1.5f);
    public static readonly Action<Brush> Lantern = Portrait.Face(Buildings.Lantern, height: 28, zoom: 1.5f);
    public static readonly Action<Brush> Keeper = Portrait.Face(Towers.Keeper, zoom: 1.9f);

    public static readonly IReadOnlyList<Action<Brush>> All =
    [
        Squire, Ranger, Acornling, Kettlewalker, Peashooter, ToadCannon, Spells.Arrows, Spells.Pumpkin, Pikeman, Mothling, Spells.Fireball,
        Gooseknight, Lampmoth, Windmill, Stargazer, Spells.Potion, Ovenback, Spells.Thunder, Lantern, Spells.Frost, Keeper,
    ];
}
