namespace Look.Sheets;

/// <summary>Made-up players and cards for the pictures.</summary>
public static class Sample
{
    public static readonly PlayerLook Own = new(
        "Willow", Portrait.Face(Troops.Ranger), Palette.Sky, "Night Owls", Emblems.Of(1, 6), 1240,
        [new(0xFF2E9E5B), new(0xFFFFFFFF), new(0xFFF58A34)]);

    public static readonly PlayerLook Other = new(
        "Bramble", Portrait.Face(Troops.Stargazer, hue: TeamPaint.RedHue), Palette.Red, "Stone Bridge", Emblems.Of(3, 3), 1198,
        [new(0xFF3563BE), new(0xFFFFD34A), new(0xFFE5544B)], HasPass: true);

    public static readonly CardLook Squire = Troop("Squire", Rarity.Common, 3, Portrait.Of(Troops.Squire, facing: 45), 7, 12, 50);
    public static readonly CardLook Ranger = Troop("Hare Ranger", Rarity.Rare, 4, Portrait.Of(Troops.Ranger, Motion.Attack, 0.3f, 45), 5, 24, 20);
    public static readonly CardLook Stargazer = Troop("Stargazer", Rarity.Epic, 5, Portrait.Of(Troops.Stargazer, facing: 45), 3, 3, 10);
    public static readonly CardLook Gooseknight = Troop("Goose Knight", Rarity.Legendary, 6, Portrait.Of(Troops.Gooseknight, facing: 45), 1, 1, 2);
    public static readonly CardLook Acornlings = Troop("Acornlings", Rarity.Common, 2, Portrait.Crowd(Troops.Acornling), 8, 140, 100);
    public static readonly CardLook Kettlewalker = Troop("Kettlewalker", Rarity.Rare, 4, Portrait.Of(Troops.Kettlewalker, facing: 45), 6, 9, 20);
    public static readonly CardLook Ovenback = Troop("Ovenback", Rarity.Rare, 5, Portrait.Of(Troops.Ovenback), 4, 10, 10);
    public static readonly CardLook Lampmoth = Troop("Lampmoth", Rarity.Epic, 4, Portrait.Of(Troops.Lampmoth), 2, 4, 4);
    public static readonly CardLook Pikeman = Troop("Pikeman", Rarity.Common, 3, Portrait.Of(Troops.Pikeman, facing: 45), 6, 18, 20);
    public static readonly CardLook Fireball = Spell("Fireball", Rarity.Rare, 4, Spells.Fireball, 5, 16, 20);
    public static readonly CardLook Thunder = Spell("Thunder", Rarity.Common, 3, Spells.Thunder, 9, 60, 200);
    public static readonly CardLook Frost = Spell("Frost", Rarity.Epic, 3, Spells.Frost, 2, 1, 4);
    public static readonly CardLook Mill = Building("Windmill", Rarity.Legendary, 5, Portrait.Of(Buildings.Windmill), 1, 0, 2);
    public static readonly CardLook Cannon = Building("Cannon", Rarity.Common, 3, Portrait.Of(Buildings.Cannon, facing: 45), 6, 2, 20);
    public static readonly CardLook Lantern = Building("Lantern", Rarity.Rare, 4, Portrait.Of(Buildings.Lantern), 4, 7, 10);
    public static readonly CardLook Potion = Spell("Potion", Rarity.Epic, 2, Spells.Potion, 2, 3, 4);

    public static readonly CardLook[] Cards =
    [
        Squire, Ranger, Stargazer, Gooseknight, Acornlings, Kettlewalker, Lampmoth, Mill,
        Pikeman, Ovenback, Frost, Cannon, Thunder, Fireball, Potion, Lantern,
    ];

    private static CardLook Troop(string name, Rarity rarity, int cost, Action<Brush> picture, int level, int amount, int needed) =>
        new(name, rarity, CardGround.Grass, cost, picture) { Level = level, Amount = amount, Needed = needed };

    private static CardLook Spell(string name, Rarity rarity, int cost, Action<Brush> picture, int level, int amount, int needed) =>
        new(name, rarity, CardGround.Night, cost, picture) { Level = level, Amount = amount, Needed = needed };

    private static CardLook Building(string name, Rarity rarity, int cost, Action<Brush> picture, int level, int amount, int needed) =>
        new(name, rarity, CardGround.Sand, cost, picture) { Level = level, Amount = amount, Needed = needed };
}
