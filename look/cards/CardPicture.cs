using SkiaSharp;

namespace Look;

/// <summary>What is seen through the frame of a card. It draws on a field of 80 × 80 units, like an icon.</summary>
public static class CardPicture
{
    /// <param name="unit">The card's width / 150.</param>
    /// <param name="team">What its figures wear.</param>
    /// <param name="cheer">The moment in which they cheer, from 0 to 1.</param>
    public static void Scene(SKCanvas canvas, SKRect window, CardArt art, float unit, SKColor? team = null, float? cheer = null)
    {
        var brush = new Brush(canvas, line: unit < 0.75f ? 2 : 2.5f);
        using var glass = Brush.Box(window, 10 * unit);
        brush.Outline(glass);
        canvas.Save();
        canvas.ClipPath(glass, antialias: true);
        art.Ground.Draw(canvas, window);
        // Spells have no arms to throw up, but they hop like everybody.
        var hop = MathF.Sin((cheer ?? 0) * MathF.PI) * 9 * unit;
        Icon.Draw(canvas, art.Picture, window.MidX + 2 * unit, window.MidY + 4 * unit - hop, Math.Min(window.Width * 0.96f, window.Height), team, cheer);
        brush.Edge(glass, Palette.Ink.WithAlpha(70), 5 * unit);
        canvas.Restore();
    }
}
