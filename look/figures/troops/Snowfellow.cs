namespace Look;

/// <summary>Three balls of snow, a hat and good manners.</summary>
internal static class Snowfellow
{
    public static void Sculpt(Joint ground, Pose pose)
    {
        var root = ground.Tilt(pose.Stride * 6).Scale(1 - pose.Stretch / 2, 1 + pose.Stretch);
        root.Solid(Palette.Snow, new Ball(0, 13, 0, 18, 14, 17));
        var body = root.Move(0, 24 + pose.Hop * 4, 0).Nod(pose.Strike * 14).Tilt(pose.Sway * 2);
        body.Solid(Palette.Snow, new Ball(0, 7, 0, 13.5f, 12, 13));
        for (var button = 0; button < 2; button++)
            body.Move(0, 4, 0).On(13.2f, 0, 18 - button * 30).Spot(Palette.Ink, 1.8f, 1.8f);
        for (var side = -1; side <= 1; side += 2)
        {
            var twig = body.Move(side * 12, 10, 1).Tilt(side * (-58 + pose.Strike * 40 - pose.Cheer * 30)).Nod(pose.Strike * 40);
            twig.Solid(Palette.DarkWood, new Ball(0, 0, 0, 1.8f), new Ball(0, 16, 0, 1.3f));
            twig.Move(0, 12, 0).Tilt(side * 40).Solid(Palette.DarkWood, new Ball(0, 0, 0, 1.3f), new Ball(0, 6, 0, 0.9f));
        }

        var scarf = body.Move(0, 16, 0).Nearer(2);
        scarf.Solid(Palette.Team, new Ball(0, 0, 0, 11.4f, 3.4f, 11));
        scarf.Nearer(3).Solid(Palette.Team, new Ball(6, 0, 10, 3), new Ball(8, -11, 11, 2.6f));

        var head = body.Move(0, 27, 0).Turn(-pose.Glance);
        head.Solid(Palette.Snow, new Ball(0, 0, 0, 12, 11, 11.4f));
        Faces.Friendly(head.Move(0, 0, 1.8f).Scale(1.04f), Palette.Snow.Face);
        head.Move(0, -3.4f, 10).Nearer(4).Solid(Palette.Orange, new Ball(0, 0, 0, 1.9f), new Ball(0, -0.6f, 8, 0.6f));
        var hat = head.Move(0, 9, -1).Tilt(-8).Nearer(3);
        hat.Solid(Palette.DarkSteel, new Ball(0, 0, 0, 13.5f, 1.6f, 12.5f));
        hat.Solid(Palette.DarkSteel, new Ball(0, 2, 0, 9, 2, 8.4f), new Ball(0, 13, 0, 9.6f, 1.6f, 9));
        hat.Nearer(1).Solid(Palette.Team, new Ball(0, 3, 0, 9.4f, 2, 8.8f));
    }
}
