using System.Numerics;

namespace Look;

/// <summary>A turnip that has walked off its field, hoe in hand.</summary>
public static class Sproutling
{
    public static void Sculpt(Joint ground, Pose pose)
    {
        var root = ground.Scale(1.15f - pose.Stretch, 1.15f + pose.Stretch * 1.5f).Move(0, pose.Hop * 4, pose.Strike * 3);
        for (var side = -1; side <= 1; side += 2)
            root.Solid(Palette.DarkWood, new Ball(side * 4, 2.4f + Math.Max(0, pose.Lift * side) * 4, pose.Stride * side * 7 + 1, 3.2f, 2.4f, 4.2f));

        var turnip = root.Move(0, 13, 0).Nod(pose.Strike * 12 + pose.Lean).Tilt(pose.Stride * 9);
        turnip.Solid(Palette.Snow, new Ball(0, 2, 0, 10.4f, 9, 9.6f), new Ball(0, -7, 0, 4, 3, 4));
        Faces.Friendly(turnip.Move(0, 1, 0.8f).Turn(-pose.Glance), Palette.Snow.Face);
        turnip.Solid(Palette.Team, new Ball(0, 8, -0.6f, 10.8f, 3, 10), new Ball(0, 12, -0.6f, 6, 2, 6));
        for (var leaf = -1; leaf <= 1; leaf++)
        {
            var stem = turnip.Move(leaf * 2, 12, -1).Tilt(leaf * -38 + pose.Sway * 5).Nod(-8);
            stem.Solid(Palette.Leaf, new Ball(0, 0, 0, 1.4f), new Ball(0, 10, 0, 4.2f, 5, 1.8f), new Ball(0, 16, 0, 1));
        }

        var hand = turnip.Move(-12, -1 + Math.Max(0, -pose.Strike) * 8, 3 + pose.Strike * 6 + pose.ClearOfFace).Tilt(14).Nod(8 + pose.Strike * 62);
        hand.Solid(Palette.DarkWood, new Ball(0, -6, 0, 1.4f), new Ball(0, 17, 0, 1.4f));
        hand.Plate(Palette.Steel, 0.3f, new Vector3(-1, 18, 0), new(-1, 16, 9), new(4, 10, 10), new(4, 14, 0));
        hand.Ball(Palette.Snow, 0, 0, 0, 3);
    }
}
