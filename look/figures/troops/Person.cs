using System.Numerics;

namespace Look;

/// <summary>What a person wears or holds: sculpted on the joint that carries it.</summary>
public delegate void Gear(Joint at, Pose pose);

/// <summary>A small two-legged figure with a big head.</summary>
public sealed record Person
{
    public float Size { get; init; } = 1.1f;
    public float Girth { get; init; } = 1;
    public Tone Skin { get; init; } = Palette.Skin;
    public Tone Hair { get; init; } = Palette.Hair;
    public Tone Shirt { get; init; } = Palette.Team;
    public Tone Sleeves { get; init; } = Palette.Paper;
    public Tone Hands { get; init; } = Palette.Leather;
    public Tone Legs { get; init; } = Palette.DarkWood;
    public Style Style { get; init; } = Style.Slash;
    public bool Mounted { get; init; }
    public Gear? Head { get; init; }
    public Gear? Body { get; init; }
    public Gear? Right { get; init; }
    public Gear? Left { get; init; }

    public void Sculpt(Joint ground, Pose pose)
    {
        var root = ground.Tilt(pose.Stride * 5).Scale(Size * (1 - pose.Stretch / 2), Size * (1 + pose.Stretch));
        Leg(root, side: -1, pose);
        Leg(root, side: 1, pose);

        var body = root.Move(0, 7 + (Mounted ? 0 : pose.Hop * 3.5f), 0).Turn(pose.Strike * 16 + pose.Stride * 11).Nod(3 + pose.Strike * 9 + pose.Lean).Tilt(pose.Stride * 3);
        body.Solid(Shirt, new Ball(0, 2.5f, 0, 8.4f * Girth, 6, 7.2f * Girth), new Ball(0, 11, 0, 6.8f * Girth, 5, 5.6f * Girth));
        Body?.Invoke(body, pose);

        Arm(body, side: -1, pose, Right);
        Arm(body, side: 1, pose, Left);

        var head = body.Move(0, 24, 0.5f).Nod(-4 - pose.Strike * 5 - pose.Lean).Turn(pose.Strike * -12 - pose.Stride * 12 - pose.Glance).Tilt(pose.Sway * 2 - pose.Stride * 8);
        head.Solid(Hair, new Ball(0, 1, -1.4f, 13, 12, 12));
        var face = head.Move(0, -1.6f, 3.6f).Nearer(pose.Facing == 90 ? 4.5f : 2.5f);
        face.Solid(Skin, new Ball(0, 0, 0, 10.6f, 9, 9.6f));
        Faces.Friendly(face, Skin.Face);
        Head?.Invoke(head, pose);
    }

    private void Leg(Joint root, int side, Pose pose)
    {
        if (Mounted)
        {
            root.Solid(Legs, new Ball(side * 6, 7, 2, 3.6f), new Ball(side * 10, 0, 4, 3.2f, 2.8f, 4.4f));
            return;
        }

        var forward = pose.Stride * side * 9.5f;
        var lift = Math.Max(0, pose.Lift * side) * 6.5f;
        root.Solid(Legs,
            new Ball(side * 4.4f * Girth, 3 + lift, forward + 1.4f, 4, 3, 5.2f),
            new Ball(side * 3.8f * Girth, 7.5f + lift / 2, forward * 0.4f, 3.4f, 3, 3.4f));
    }

    private void Arm(Joint body, int side, Pose pose, Gear? gear)
    {
        var hold = (side < 0 ? Style.Right : Style.Left).At(pose.Strike);
        if (side < 0)
            hold = hold with { Forward = hold.Forward + pose.ClearOfFace, Nod = hold.Nod + Math.Max(0, pose.ClearOfFace) };

        var reach = new Vector3(
            side * hold.Out * (0.6f + 0.4f * Girth),
            hold.Up + 10 + pose.Cheer * 9,
            hold.Forward - pose.Stride * side * 6);

        var shoulder = new Ball(side * 7 * Girth, 11.5f, 0, 3.6f);
        var wrist = Vector3.Lerp(new Vector3(shoulder.X, shoulder.Y, shoulder.Z), reach, 0.75f);
        body.Solid(Sleeves, shoulder, new Ball(wrist.X, wrist.Y, wrist.Z, 3.3f));

        var hand = body.Move(reach.X, reach.Y, reach.Z).Tilt(-side * hold.Lean).Nod(hold.Nod);
        hand.Ball(Hands, 0, 0, 0, 4);
        gear?.Invoke(hand, pose);
    }
}
