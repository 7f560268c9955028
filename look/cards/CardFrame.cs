using SkiaSharp;
using static System.FormattableString;

namespace Look;

/// <summary>The border of a card. Rarities differ in colour and in outline, so that nobody needs to tell colours apart.</summary>
public static class CardFrame
{
    /// <summary>The colour of a rarity, also for level plates, names and rays.</summary>
    public static Tone Of(Rarity rarity) => rarity switch
    {
        Rarity.Common => Palette.Silver,
        Rarity.Rare => Palette.Orange,
        Rarity.Epic => Palette.Violet,
        Rarity.Legendary => Palette.Teal,
        _ => throw new ArgumentOutOfRangeException(nameof(rarity), rarity, null),
    };

    /// <param name="body">The frame without its peak.</param>
    /// <param name="window">The hole for the picture.</param>
    /// <param name="unit">The card's width / 150.</param>
    public static void Draw(SKCanvas canvas, SKRect body, SKRect window, Rarity rarity, float unit)
    {
        var brush = new Brush(canvas, line: unit < 0.75f ? 2.5f : 3.5f);
        using var frame = Outline(body, rarity, unit);
        brush.SoftShadow(frame, drop: 4, blur: 3);
        brush.Shape(frame, rarity == Rarity.Legendary ? Palette.Gold : Of(rarity), light: 3 * unit, shade: 5 * unit);
        if (rarity != Rarity.Legendary)
            return;

        using var inlay = Brush.Box(SKRect.Inflate(window, 5 * unit, 5 * unit), 13 * unit);
        brush.Fill(inlay, Palette.Teal.Face);
    }

    /// <summary>Studs and gems that lie over the picture's edge.</summary>
    public static void DrawOrnament(SKCanvas canvas, SKRect body, Rarity rarity, float unit)
    {
        var brush = new Brush(canvas, line: 2);
        switch (rarity)
        {
            case Rarity.Rare:
                foreach (var y in new[] { body.Top + 9 * unit, body.Bottom - 10 * unit })
                {
                    using var stud = Brush.Circle(body.Right - 9 * unit, y, 5.5f * unit);
                    brush.Shape(stud, Palette.Gold, 1.5f, 1.5f);
                }

                break;

            case Rarity.Epic:
                Gem(brush, body.MidX, body.Top + 2 * unit, 10 * unit, Palette.Pink);
                break;

            case Rarity.Legendary:
                Gem(brush, body.MidX, body.Top + 2 * unit, 12 * unit, Palette.Teal);
                break;
        }
    }

    /// <summary>Any card of a rarity, seen from behind.</summary>
    public static void Back(SKCanvas canvas, SKRect rect, Rarity rarity)
    {
        var unit = rect.Width / 150;
        var body = new SKRect(rect.Left, rect.Top + 12 * unit, rect.Right, rect.Bottom);
        var window = SKRect.Inflate(body, -10 * unit, -10 * unit);
        Draw(canvas, body, window, rarity, unit);
        var brush = new Brush(canvas, line: 2);
        using var cloth = Brush.Box(window, 10 * unit);
        brush.Shape(cloth, new Tone(Of(rarity).Face, Of(rarity).Shade, Of(rarity).Deep, Of(rarity).Deep), 0, 0);
        using var star = Forms.Star(window.MidX, window.MidY - 10 * unit, 4, 42 * unit, 17 * unit);
        brush.Fill(star, Of(rarity).Light);
        DrawOrnament(canvas, body, rarity, unit);
    }

    private static SKPath Outline(SKRect body, Rarity rarity, float unit)
    {
        if (rarity is Rarity.Common or Rarity.Rare)
            return Brush.Box(body, 17 * unit);

        // The dear ones have a peak, the dearest a wide one.
        var (x, top) = (body.MidX, body.Top);
        var wide = (rarity == Rarity.Epic ? 30 : 46) * unit;
        using var box = Brush.Box(body, 17 * unit);
        using var peak = Brush.Path(Invariant(
            $"M{x - wide} {top + 6 * unit} V{top} Q{x - wide * 0.4f} {top} {x} {top - 11 * unit} Q{x + wide * 0.4f} {top} {x + wide} {top} V{top + 6 * unit} Z"));
        return box.Op(peak, SKPathOp.Union);
    }

    private static void Gem(Brush brush, float x, float y, float size, Tone tone) =>
        brush.Shape(Invariant($"M{x} {y - size} L{x + size} {y} L{x} {y + size} L{x - size} {y} Z"), tone, size * 0.2f, size * 0.3f);
}
