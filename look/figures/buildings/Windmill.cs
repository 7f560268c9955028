using System.Numerics;

namespace Look;

/// <summary>A plump mill that smiles below its sails.</summary>
public static class Windmill
{
    public static void Sculpt(Joint ground, Pose pose)
    {
        var mill = ground.Scale(0.86f - pose.Stretch / 2, 0.86f + pose.Stretch);
        mill.Solid(Palette.DarkStone, new Ball(0, 1, 0, 29, 1, 28), new Ball(0, 6, 0, 27, 1, 26));
        mill.Solid(Palette.Paper, new Ball(0, 7, 0, 24.5f, 1, 24), new Ball(0, 48, 0, 17, 1, 16.5f));
        Faces.Friendly(mill.Move(0, 20, 0).Turn(-pose.Glance).Scale(2.3f), Palette.Paper.Face);

        mill.Solid(Palette.Wood, new Ball(0, 48, 0, 20, 2, 19.5f));
        mill.Solid(Palette.Team, new Ball(0, 51, 0, 19, 2, 18.5f), new Ball(0, 70, -2, 7, 5, 7));
        mill.Nearer(2).Solid(Palette.Gold, new Ball(0, 77, -2, 3.4f));

        var hub = mill.Move(0, 63, 18).Nod(-12).Nearer(44);
        for (var i = 0; i < 4; i++)
            Sail(hub.Tilt(45 + i * 90 + pose.Phase * 90));
        hub.Nearer(16).Ball(Palette.Gold, 0, 0, 1, 5.4f);
    }

    private static void Sail(Joint hub)
    {
        hub.Plate(Palette.Paper, 0.15f, new(-3, 10, 0), new(11, 10, 0), new(13, 38, 0), new(-3, 38, 0));
        hub.Nearer(8).Plate(Palette.Team, 0.15f, new(-3, 23, 0), new(12, 23, 0), new(13, 38, 0), new(-3, 38, 0));
        hub.Nearer(10).Rod(Palette.DarkWood, 2, new Vector3(0, 0, 0), new Vector3(0, 41, 0));
    }
}
