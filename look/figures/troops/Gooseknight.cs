namespace Look;

/// <summary>A proud goose with a small knight in the saddle.</summary>
public static class Gooseknight
{
    private static readonly Person rider = new()
    {
        Size = 0.7f,
        Mounted = true,
        Hair = Palette.Iron,
        Style = Style.Thrust,
        Head = Gears.Helmet,
        Right = Gears.Lance,
    };

    public static void Sculpt(Joint board, Pose pose)
    {
        var ground = board.Scale(1.25f);
        for (var side = -1; side <= 1; side += 2)
        {
            var lift = Math.Max(0, pose.Lift * side) * 6;
            var z = pose.Stride * side * 10;
            ground.Solid(Palette.Beak, new Ball(side * 4.5f, 2 + lift, z + 3, 4, 1.6f, 4.6f));
            ground.Solid(Palette.Beak, new Ball(side * 4.5f, 3 + lift, z, 1.6f), new Ball(side * 4, 10, 0, 2));
        }

        var goose = ground.Move(0, 11 + pose.Hop * 4, 0).Nod(pose.Strike * 8).Tilt(pose.Stride * 5);
        goose.Solid(Palette.Snow, new Ball(0, 4, 4, 11, 9, 11), new Ball(0, 7, -12, 7, 5, 6), new Ball(0, 13, -21, 2));
        for (var side = -1; side <= 1; side += 2)
        {
            var spread = pose.Motion switch { Motion.Walk => 0.3f + pose.Hop * 0.4f, Motion.Charge => 0.9f + pose.Hop * 0.8f, _ => 0 } + pose.Cheer;
            goose.Solid(Palette.Snow, new Ball(side * 11, 6, 4, 3, 5, 5), new Ball(side * (11 + spread * 8), 7 + spread * 6, -11, 1.8f, 3.6f, 4));
        }

        goose.Solid(Palette.Team, new Ball(0, 10, -5, 11.5f, 3.4f, 8), new Ball(0, 4, -5, 12.4f, 3, 7));

        var reach = pose.Strike * 4 + pose.Hop * 3;
        var duck = pose.Motion == Motion.Charge ? 7 : 0;
        goose.Solid(Palette.Snow, new Ball(0, 9, 12, 5.6f), new Ball(0, 19 - duck, 18 + reach + duck, 4.4f));
        var head = goose.Move(0, 22 - duck, 20 + reach + duck).Turn(-pose.Glance).Nearer(6);
        head.Solid(Palette.Snow, new Ball(0, 0, 0, 6.4f, 6, 7));
        head.Solid(Palette.Beak, new Ball(0, -1, 6, 3.6f, 2.6f, 2), new Ball(0, -2, 13, 3, 1.4f, 1.8f));
        head.On(6, 58, 14).Spot(Palette.Ink, 1.8f, 2.2f);
        head.On(6, -58, 14).Spot(Palette.Ink, 1.8f, 2.2f);

        rider.Sculpt(goose.Move(0, 12, -6), pose);
    }
}
