using SkiaSharp;

namespace Engine;

/// <summary>The plain look of the engine's own pages: captions and examples on one long sheet.</summary>
internal static class Sheet
{
    public static readonly SKColor Ink = new(0x1B, 0x24, 0x48);
    public static readonly SKColor Ground = new(0x2E, 0x7C, 0x7C);
    public static readonly SKColor Gold = new(0xFF, 0xB9, 0x2E);
    public static readonly SKColor Sky = new(0x4A, 0xA8, 0xF0);
    public static readonly SKColor Rose = new(0xE8, 0x5C, 0x50);

    /// <summary>A white plate with round corners that stretches to any size; Color tints it.</summary>
    public static readonly Texture Plate = Texture.Bake(64, 64, static canvas =>
    {
        using var paint = new SKPaint { IsAntialias = true, Color = Ink };
        canvas.DrawRoundRect(0, 0, 64, 64, 18, 18, paint);
        paint.Color = SKColors.White;
        canvas.DrawRoundRect(3, 3, 58, 58, 15, 15, paint);
    }, scale: 2, corner: 20);

    public static Node Of(params ReadOnlySpan<(string Caption, Node Example)> examples)
    {
        var column = new Column { Padding = new(32, 72, 32, 48), Spacing = 10 };
        foreach (var (caption, example) in examples)
        {
            if (caption != "")
                column.Add(new Label(caption, 24) { Align = SKTextAlign.Left, Wraps = true });
            column.Add(example);
            column.Add(new Node().Place(0, 0, 1, 12));
        }
        var ground = new Picture(Ground);
        ground.Add(new ScrollView(column));
        return ground;
    }

    /// <summary>A coloured plate of a given size, with a word on it.</summary>
    public static Node Block(float width, float height, SKColor color, string word = "")
    {
        var block = new Picture(Plate) { Color = color }.Place(0, 0, width, height);
        if (word != "")
            block.Add(new Label(word, 26) { Outline = Ink });
        return block;
    }
}
