using SkiaSharp;

namespace Engine;

internal static class PicturePages
{
    private static readonly Texture apple = Texture.Bake(120, 120, static canvas =>
    {
        using var paint = new SKPaint { IsAntialias = true, Color = Sheet.Ink };
        canvas.DrawCircle(60, 68, 46, paint);
        paint.Color = new(0xE8, 0x3C, 0x30);
        canvas.DrawCircle(60, 68, 42, paint);
        paint.Color = new(0xFF, 0x9A, 0x80);
        canvas.DrawOval(44, 52, 10, 14, paint);
        paint.Color = new(0x50, 0xB8, 0x3C);
        canvas.DrawOval(76, 20, 20, 10, paint);
    }, scale: 2);

    public static Node Kinds()
    {
        static Node Frame(float width, float height) => new Picture(Sheet.Plate).Place(0, 0, width, height);
        return Sheet.Of(
            ("Plain colour", new Picture(Sheet.Gold).Place(0, 0, 656, 30)),
            ("Nine parts: the corners keep their shape", Row(Frame(60, 60), Frame(200, 60), Frame(300, 120))),
            ("Stretched, and with its own shape", Row(Apple().Place(0, 0, 200, 100), new Picture(apple) { KeepsAspect = true }.Place(0, 0, 200, 100))),
            ("Mirrored", Row(Apple(), new Picture(apple) { FlipX = true }, new Picture(apple) { FlipY = true })));
    }

    public static Node Fillings()
    {
        var row = new FlowLayoutGroup { SpacingX = 12, SpacingY = 12 };
        foreach (var filling in Enum.GetValues<Fillings>())
            row.Add(new Picture(apple) { Filling = filling, FillAmount = 0.7f });
        return Sheet.Of(("70% of a picture, from each side and around", row));
    }

    public static Node Colours()
    {
        var hues = new Row { Spacing = 8 };
        for (var hue = 0; hue < 5; hue++)
            hues.Add(new Picture(apple) { Shift = new(hue / 5f, 0.5f, 0.5f) });
        return Sheet.Of(
            ("Tinted", Row(Apple(), new Picture(apple) { Color = Sheet.Sky }, new Picture(apple) { Color = Sheet.Gold })),
            ("Hues", hues),
            ("Grey, dark, bright, half seen", Row(
                new Picture(apple) { Shift = ColorShift.Grey },
                new Picture(apple) { Shift = new(0, 0.5f, 0.3f) },
                new Picture(apple) { Shift = new(0, 0.5f, 0.7f) },
                new Picture(apple) { Shift = ColorShift.Neutral with { Opacity = 0.5f } })));
    }

    private static Picture Apple() => new(apple);

    private static Row Row(params ReadOnlySpan<Node> nodes)
    {
        var row = new Row { Spacing = 12 };
        row.Add(nodes);
        return row;
    }
}
