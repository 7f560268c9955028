using SkiaSharp;

namespace Look;

/// <summary>The towers of one build, whole and fallen.</summary>
public sealed record TowerSkin(Troop Side, Troop Central, Troop SideRuin, Troop CentralRuin);

/// <summary>The towers that both sides defend. The buildings stand still; a keeper turns and fights on the side towers.</summary>
public static class Towers
{
    private static readonly SKColor window = new(0x3B, 0x2A, 0x44);
    private static readonly SKColor lamp = new(0xFF, 0xC8, 0x5A);
    private static readonly SKColor mortar = new(0x8F, 0x7B, 0x6A, 150);

    private static readonly Tone icicle = Tone.Metal(0x9BDDF6);

    private static readonly Person mage = new()
    {
        Size = 1,
        Hair = Palette.Team,
        Shirt = Palette.Paper,
        Style = Style.Cast,
        Head = Gears.Cowl,
        Right = Gears.Wand,
    };

    /// <summary>Stands on a side tower, at its altitude, and needs no shadow there.</summary>
    public static readonly Troop Keeper = new("keeper", mage.Sculpt, Shadow: 0, Altitude: 55);

    public static readonly TowerSkin Stone = Build(Palette.Stone, Palette.DarkStone, Palette.Gold);

    public static readonly TowerSkin Ice = Build(Tone.Matte(0xBFE6F8), Tone.Matte(0x7FB4DC), Palette.Steel, (tower, radius, top) =>
    {
        // Icicles hang from the rim, snow lies on it.
        for (var i = 0; i < 9; i++)
        {
            var rim = tower.Turn(i * 40 + 12).Move(0, top, radius).Nearer(6);
            rim.Solid(icicle, new Ball(0, 0, 0, 3.4f), new Ball(0, -9 - i * 5 % 3 * 4, 1, 0.7f));
            rim.Nearer(2).Solid(Palette.Snow, new Ball(-4, 3, -1, 4.4f, 2.4f, 3), new Ball(5, 3, -1, 4.4f, 2.4f, 3));
        }
    });

    public static readonly TowerSkin Ivy = Build(Tone.Matte(0xDCD6A8), Tone.Matte(0x9A9C78), Palette.Honey, (tower, radius, top) =>
    {
        for (var i = 0; i < 16; i++)
        {
            var leaf = tower.Turn(i * 137 % 360).Move(0, top - 3 - i * 7 % 5 * 7.5f, radius - 4 + i % 2 * 2).Nearer(5);
            leaf.Solid(i % 3 == 0 ? Palette.Forest : Palette.Leaf, new Ball(-3, 0, 0, 4.2f, 3.4f, 2), new Ball(4, -2, 0, 4, 3.2f, 2));
            if (i % 5 == 0)
                leaf.Nearer(3).Ball(Palette.Pink, 1, 1, 2, 2.6f);
        }
    });

    public static readonly IReadOnlyList<TowerSkin> All = [Stone, Ice, Ivy];

    public static readonly Troop Side = Stone.Side;
    public static readonly Troop Central = Stone.Central;
    public static readonly Troop SideRuin = Stone.SideRuin;
    public static readonly Troop CentralRuin = Stone.CentralRuin;

    private delegate void Growth(Joint tower, float radius, float top);

    private static TowerSkin Build(Tone stone, Tone dark, Tone metal, Growth? growth = null)
    {
        var masonry = new Masonry(stone, dark, metal, growth);
        return new TowerSkin(
            new("side tower", (tower, _) => SculptSide(tower, masonry), Shadow: 47, Height: 112) { Still = true, Crew = Keeper },
            new("central tower", (tower, _) => SculptCentral(tower, masonry), Shadow: 64, Height: 146) { Still = true },
            new("side ruin", (tower, _) => SculptSideRuin(tower, masonry), Shadow: 47) { Still = true },
            new("central ruin", (tower, _) => SculptCentralRuin(tower, masonry), Shadow: 64) { Still = true });
    }

    private static void SculptSide(Joint tower, Masonry masonry)
    {
        Drum(tower, masonry.Dark, 0, 7, 40, 38);
        Drum(tower, masonry.Stone, 7, 50, 34, 31);
        Bricks(tower, 33, 14, 44);
        Banner(tower, 33, 46);
        Drum(tower, masonry.Dark, 48, 55, 32, 40);
        Drum(tower, Palette.Team, 55, 62, 41, 41);
        Drum(tower, masonry.Dark, 62.5f, 63, 34, 34);
        Battlement(tower, masonry, 63, 37, 10, _ => 7);
        masonry.Growth?.Invoke(tower, 39, 56);
    }

    private static void SculptCentral(Joint tower, Masonry masonry)
    {
        Drum(tower, masonry.Dark, 0, 8, 56, 54);
        Drum(tower, masonry.Stone, 8, 44, 49, 46);
        Bricks(tower, 48, 14, 38);
        for (var side = -1; side <= 1; side += 2)
            Banner(tower.Turn(side * 38), 48, 42);
        Door(tower, 48);

        Drum(tower, masonry.Dark, 42, 49, 47, 54);
        Drum(tower, Palette.Team, 49, 57, 55, 55);
        Drum(tower, masonry.Dark, 57.5f, 58, 47, 47);
        Battlement(tower, masonry, 58, 51, 14, _ => 8);
        masonry.Growth?.Invoke(tower, 53, 50);

        var hall = tower.Move(0, 58, 0).Nearer(4);
        Drum(hall, masonry.Stone, 0, 16, 26, 24);
        Drum(hall, masonry.Metal, 16, 19, 27, 27);
        Crystal(hall.Move(0, 22, 0), 1.7f);
        for (var i = 0; i < 6; i++)
        {
            var claw = hall.Turn(i * 60 + 30).Move(0, 19, 22);
            claw.Solid(masonry.Metal, new Ball(0, 0, 0, 4), new Ball(0, 13, 1, 2));
        }
    }

    private static void SculptSideRuin(Joint tower, Masonry masonry)
    {
        Drum(tower, masonry.Dark, 0, 7, 40, 38);
        Drum(tower, masonry.Stone, 7, 16, 34, 33);
        Drum(tower, Palette.Pit, 16.5f, 17, 27, 27);
        Battlement(tower, masonry, 16, 30, 9, i => i * 7 % 5 * 6 - 2);
        Beam(tower, 24, 30, 62);
        Beam(tower, -14, 26, -40);
        Rubble(tower, masonry, 40);
    }

    private static void SculptCentralRuin(Joint tower, Masonry masonry)
    {
        Drum(tower, masonry.Dark, 0, 8, 56, 54);
        Drum(tower, masonry.Stone, 8, 18, 49, 48);
        Drum(tower, Palette.Pit, 18.5f, 19, 41, 41);
        Battlement(tower, masonry, 18, 45, 13, i => i * 5 % 7 * 5 - 3);
        Beam(tower, -26, 40, 52);
        Beam(tower, 30, 34, -34);
        Rubble(tower, masonry, 54);
        Crystal(tower.Move(8, 20, 4).Tilt(58), 1.4f);
    }

    private static void Drum(Joint tower, Tone tone, float bottom, float top, float bottomRadius, float topRadius) =>
        tower.Solid(tone, new Ball(0, bottom, 0, bottomRadius, 0.5f, bottomRadius), new Ball(0, top, 0, topRadius, 0.5f, topRadius));

    /// <summary>Only a few stones are drawn: the eye adds the others.</summary>
    private static void Bricks(Joint tower, float radius, float from, float to)
    {
        var i = 0;
        for (var height = from; height <= to; height += 10)
            for (var angle = -66 + i % 2 * 20; angle < 80; angle += 44, i++)
                tower.Turn(angle).Move(0, height, radius).Spot(mortar, 5.5f, 2.6f);
    }

    /// <summary>A ring of stones. Where the rise is negative, a stone is missing.</summary>
    private static void Battlement(Joint tower, Masonry masonry, float height, float radius, int count, Func<int, float> rise)
    {
        for (var i = 0; i < count; i++)
        {
            if (rise(i) < 0)
                continue;

            var merlon = tower.Turn(i * 360f / count + 180f / count).Move(0, height, radius);
            var width = radius * 1.7f / count;
            merlon.Solid(masonry.Stone,
                new Ball(-width, 0, 0, 3.2f), new Ball(width, 0, 0, 3.2f),
                new Ball(width, rise(i), 0, 3.2f), new Ball(-width, rise(i), 0, 3.2f));
        }
    }

    private static void Banner(Joint tower, float radius, float top)
    {
        var cloth = tower.Move(0, top, radius + 2).Nearer(8);
        cloth.Solid(Palette.Team,
            new Ball(-9, 0, 0, 1.5f), new Ball(9, 0, 0, 1.5f),
            new Ball(9, -20, 1, 1.5f), new Ball(0, -29, 1, 1.5f), new Ball(-9, -20, 1, 1.5f));
        cloth.Move(0, -11, 2).Spot(SKColors.White.WithAlpha(215), 4.2f, 5.4f);
        cloth.Solid(Palette.Gold, new Ball(-12, 1, 0, 2.2f), new Ball(12, 1, 0, 2.2f));
    }

    private static void Door(Joint tower, float radius)
    {
        var door = tower.Move(0, 8, radius + 1).Nearer(8);
        door.Solid(Palette.DarkWood, new Ball(-9, 0, 0, 1.5f), new Ball(9, 0, 0, 1.5f), new Ball(0, 17, 0, 9, 9, 1.5f));
        door.Move(0, 10, 2).Spot(window, 6, 11);
        door.Move(0, 7, 2.1f).Spot(lamp, 4, 7);
    }

    private static void Crystal(Joint at, float size)
    {
        var crystal = at.Scale(size);
        crystal.Solid(Palette.Team, new Ball(0, 0, 0, 1), new Ball(0, 11, 0, 9, 2, 9), new Ball(0, 25, 0, 1));
        crystal.Nearer(4).Solid(Palette.TeamPale, new Ball(-3, 3, 4, 0.6f), new Ball(-4, 12, 6, 3.4f, 1, 1), new Ball(-2, 22, 2, 0.6f));
    }

    private static void Beam(Joint tower, float x, float length, float lean) =>
        tower.Move(x, 12, 6).Tilt(lean).Solid(Palette.DarkWood, new Ball(0, 0, 0, 3.6f), new Ball(0, length, 0, 3));

    private static void Rubble(Joint tower, Masonry masonry, float radius)
    {
        for (var i = 0; i < 9; i++)
        {
            var stone = tower.Turn(i * 137).Move(0, 3, radius - 12 + i % 4 * 6);
            stone.Solid(i % 3 == 0 ? masonry.Dark : masonry.Stone, new Ball(-3, 0, 0, 4 + i % 3), new Ball(3, 1, 1, 3 + i % 2));
        }
    }

    private sealed record Masonry(Tone Stone, Tone Dark, Tone Metal, Growth? Growth);
}
