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

    public static void Pine(Joint ground, Tone leaves, int kind)
    {
        ground.Solid(Palette.DarkWood, new Ball(0, 0, 0, 5, 2, 5), new Ball(0, 12, 0, 4));
        for (var i = 0; i < 3; i++)
            ground.Move(0, 12 + i * 14, 0).Nearer(i * 2).Solid(leaves, new Ball(0, 0, 0, 20 - i * 5, 4, 19 - i * 5), new Ball(0, 22 + kind * 2, 0, 2.5f));
    }

    public static void Palm(Joint ground, Tone leaves, int kind)
    {
        var lean = kind * 5 - 5;
        ground.Solid(Palette.Wood, new Ball(0, 0, 0, 5, 2, 5), new Ball(lean * 0.5f, 20, 0, 4));
        ground.Solid(Palette.Wood, new Ball(lean * 0.5f, 20, 0, 4), new Ball(lean, 42, 0, 3.4f));
        var crown = ground.Move(lean, 44, 0).Nearer(8);
        for (var i = 0; i < 7; i++)
        {
            var leaf = crown.Turn(i * 51 + kind * 20);
            leaf.Solid(leaves, new Ball(0, 1, 3, 3), new Ball(0, 5, 13, 5.4f, 2.4f, 5), new Ball(0, -3, 27, 1.6f));
        }

        for (var nut = -1; nut <= 1; nut += 2)
            crown.Nearer(8).Ball(Palette.DarkWood, nut * 4, -2, 5, 3.8f);
    }

    public static void Cactus(Joint ground, Tone leaves, int kind)
    {
        ground.Solid(leaves, new Ball(0, 0, 0, 9, 3, 9), new Ball(0, 36 + kind * 5, 0, 8.4f));
        for (var side = -1; side <= 1; side += 2)
        {
            var height = 14 + (side + kind) * 3;
            ground.Solid(leaves, new Ball(side * 5, height, 1, 4.6f), new Ball(side * 17, height + 2, 1, 5));
            ground.Solid(leaves, new Ball(side * 17, height + 2, 1, 5), new Ball(side * 17, height + 16, 1, 5));
        }

        ground.Nearer(6).Ball(Palette.Pink, 2, 45 + kind * 5, 2, 4);
    }

    public static void Mushroom(Joint ground, Tone cap, int kind)
    {
        ground.Solid(Palette.Snow, new Ball(0, 0, 0, 9, 3, 8), new Ball(0, 26 + kind * 5, 0, 6));
        var hat = ground.Move(0, 28 + kind * 5, 0).Nearer(8);
        hat.Solid(cap, new Ball(0, 0, 0, 21, 4, 20), new Ball(0, 11, 0, 13, 7, 12));
        foreach (var (left, up) in ((float, float)[])[(-46, 22), (4, 36), (44, 20), (-10, 6), (20, 66)])
            hat.On(17, left, up).Spot(Palette.Paper.Light, 3.4f, 2.8f);
        ground.Solid(Palette.Snow, new Ball(14, 0, 8, 3), new Ball(15, 8, 8, 2.6f));
        ground.Nearer(5).Solid(cap, new Ball(15, 9, 8, 7, 2, 7), new Ball(15, 13, 8, 4));
    }

    /// <summary>Stones that glow from within.</summary>
    public static void Crystal(Joint ground, Tone stone, int kind)
    {
        foreach (var (x, z, lean, height) in ((float, float, float, float)[])[(-10, -2, 24, 26), (10, -1, -22, 30), (0, 3, 2 + kind * 4, 46)])
        {
            var crystal = ground.Move(x, 0, z).Tilt(lean);
            crystal.Solid(stone with { Shines = true }, new Ball(0, 0, 0, 6.4f, 1, 6), new Ball(0, height * 0.72f, 0, 7, 1, 6.4f), new Ball(0, height, 0, 0.8f));
            crystal.Nearer(3).Solid(Palette.Spark, new Ball(-1.6f, height * 0.2f, 4, 1), new Ball(-1.8f, height * 0.68f, 4, 1.6f));
        }

        ground.Solid(Palette.DarkStone, new Ball(-8, 1, 8, 6, 4, 5), new Ball(9, 1, 7, 5, 3, 4));
    }

    /// <summary>A dead tree whose branches still glow.</summary>
    public static void Charred(Joint ground, Tone wood, int kind)
    {
        ground.Solid(wood, new Ball(0, 0, 0, 8, 2, 8), new Ball(0, 26, 0, 4.4f));
        ground.Solid(wood, new Ball(0, 22, 0, 4.2f), new Ball(-13, 42 + kind * 3, 0, 2));
        ground.Solid(wood, new Ball(0, 24, 0, 4.2f), new Ball(12, 46 - kind * 3, 1, 2));
        ground.Solid(wood, new Ball(8, 36, 1, 2.6f), new Ball(20, 38, 2, 1.4f));
        foreach (var (x, y) in ((float, float)[])[(-13, 43 + kind * 3), (12, 47 - kind * 3), (20, 39)])
            ground.Nearer(4).Ball(Palette.Ember, x, y, 1, 2.8f);
    }

    /// <summary>A small cloud that is moored to the ground.</summary>
    public static void CloudTree(Joint ground, Tone leaves, int kind)
    {
        ground.Solid(Palette.Gold, new Ball(0, 0, 0, 4, 2, 4), new Ball(0, 22, 0, 2.4f));
        var cloud = ground.Move(0, 32 + kind * 4, 0);
        cloud.Solid(Palette.Snow, new Ball(-14, 0, 0, 11, 9, 10));
        cloud.Solid(Palette.Snow, new Ball(14, 1, 0, 11, 9, 10));
        cloud.Nearer(2).Solid(leaves, new Ball(-3, 8, -2, 13, 11, 11));
        cloud.Nearer(5).Solid(Palette.Snow, new Ball(3, 2, 5, 15, 10, 11));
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
