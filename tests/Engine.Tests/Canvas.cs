using SkiaSharp;

namespace Engine.Tests;

/// <summary>One node alone on a stage, and the pixels that it draws.</summary>
internal sealed class Canvas : IDisposable
{
    private readonly SKBitmap pixels = new(720, 1280);

    public Canvas(params Node[] nodes)
    {
        Root.Add(nodes);
        Stage.Add(Root);
    }

    public Stage Stage { get; } = new();
    public Node Root { get; } = new();

    public void Dispose() => pixels.Dispose();

    public SKBitmap Draw()
    {
        using var canvas = new SKCanvas(pixels);
        canvas.Clear();
        Stage.Draw(canvas);
        return pixels;
    }

    public SKColor At(int x, int y) => Draw().GetPixel(x, y);

    /// <summary>The smallest rectangle around everything that is drawn.</summary>
    public SKRectI Ink()
    {
        var bitmap = Draw();
        var ink = SKRectI.Empty;
        for (var y = 0; y < bitmap.Height; y++)
        {
            for (var x = 0; x < bitmap.Width; x++)
            {
                if (bitmap.GetPixel(x, y).Alpha > 100)
                    ink = ink.IsEmpty ? SKRectI.Create(x, y, 1, 1) : SKRectI.Union(ink, SKRectI.Create(x, y, 1, 1));
            }
        }

        return ink;
    }
}
