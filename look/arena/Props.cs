namespace Look;

/// <summary>What grows and lies around the board. Same hand as the figures, calmer colours.</summary>
public static class Props
{
    public static void Tree(Joint ground, Tone leaves, int kind)
    {
        ground.Solid(Palette.DarkWood, new Ball(0, 0, 0, 6, 2, 6), new Ball(0, 16, 0, 4));
        ground.Solid(leaves, new Ball(-13, 25, 2, 14, 12, 14), new Ball(-8, 30, 2, 13));
        ground.Solid(leaves, new Ball(14, 26, 0, 14, 12, 14), new Ball(9, 32, 0, 13));
        ground.Solid(leaves, new Ball(0, 36 + kind * 3, 6, 17, 14, 15), new Ball(-2, 42 + kind * 4, 4, 13));
    }

    public static void SnowyPine(Joint ground, Tone leaves, int kind)
    {
        ground.Solid(Palette.DarkWood, new Ball(0, 0, 0, 5, 2, 5), new Ball(0, 12, 0, 4));
        for (var i = 0; i < 3; i++)
        {
            var layer = ground.Move(0, 12 + i * 14, 0).Nearer(i * 2);
            layer.Solid(leaves, new Ball(0, 0, 0, 21 - i * 5, 4, 20 - i * 5), new Ball(0, 21 + kind * 2, 0, 2.5f));
            layer.Nearer(1).Solid(Palette.Snow, new Ball(0, 9, 0, 12.5f - i * 3, 2, 12 - i * 3), new Ball(0, 21 + kind * 2, 0, 2.5f));
        }
    }

    public static void Bush(Joint ground, Tone leaves, int kind)
    {
        ground.Solid(leaves, new Ball(-9, 6, 0, 10, 8, 9));
        ground.Solid(leaves, new Ball(10, 5, 0, 9, 7, 8));
        ground.Solid(leaves, new Ball(0, 10 + kind, 3, 12, 10, 10));
    }

    public static void Rock(Joint ground, Tone stone, int kind)
    {
        ground.Solid(stone, new Ball(-5, 3, 0, 9, 6, 8), new Ball(2, 10 + kind * 2, -1, 6));
        ground.Solid(stone, new Ball(9, 2, 4, 6, 4, 5));
    }

    /// <summary>Somebody lives here and watches the battles.</summary>
    public static void Cottage(Joint ground, Tone roof)
    {
        ground.Solid(Palette.Paper, new Ball(0, 0, 0, 19, 2, 18), new Ball(0, 26, 0, 15, 2, 14));
        var door = ground.Turn(12).Move(0, 1, 17).Nearer(4);
        door.Solid(Palette.DarkWood, new Ball(-5, 0, 0, 1.2f), new Ball(5, 0, 0, 1.2f), new Ball(0, 11, -1, 5.6f, 5.6f, 1));
        var window = ground.Turn(-38).Move(0, 15, 15.5f).Nearer(4);
        window.Solid(Palette.Wood, new Ball(0, 0, 0, 5, 5, 1));
        window.Move(0, 0, 1).Spot(Palette.Ember.Face, 3.2f, 3.2f);

        var cap = ground.Move(0, 26, 0).Nearer(9);
        cap.Solid(roof, new Ball(0, 0, 0, 30, 5, 28), new Ball(0, 15, 0, 19, 9, 18));
        foreach (var (left, up) in ((float, float)[])[(-48, 22), (2, 34), (44, 14), (-12, 4), (18, 66)])
            cap.Move(0, 4, 0).On(24, left, up).Spot(Palette.Paper.Face, 4.2f, 3.4f);
        ground.Move(12, 46, -8).Nearer(8).Solid(Palette.DarkStone, new Ball(0, 0, 0, 3.6f), new Ball(0, 12, 0, 3.6f, 1, 3.6f));
    }

    public static void Lantern(Joint ground)
    {
        ground.Solid(Palette.DarkWood, new Ball(0, 0, 0, 2.6f), new Ball(0, 24, 0, 2.2f));
        ground.Solid(Palette.Ember, new Ball(0, 29, 0, 4.6f, 5, 4.6f));
        ground.Solid(Palette.DarkSteel, new Ball(0, 35, 0, 5.4f, 1.8f, 5.4f));
    }

    public static void Post(Joint ground)
    {
        ground.Solid(Palette.Wood, new Ball(0, 0, 0, 4, 1, 4), new Ball(0, 13, 0, 4, 1, 4));
        ground.Solid(Palette.Honey, new Ball(0, 14, 0, 4.6f, 2, 4.6f));
    }
}
