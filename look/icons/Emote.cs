using SkiaSharp;

namespace Look;

/// <summary>A feeling that moves.</summary>
/// <param name="Draw">Draws on the field of an icon, at a time from 0 to 1 that begins anew, with a strength from 0 to 1.</param>
public sealed record Emote(Action<Brush, float, float> Draw)
{
    private const float Size = 112;

    /// <summary>For lists, where nothing moves.</summary>
    public Action<Brush> Still => brush => Draw(brush, 0.2f, 1);

    /// <summary>Shown when somebody says it.</summary>
    public Film Main => new(Size, 16, 2, Show(1)) { Order = [.. Enumerable.Range(0, 32).Select(i => i % 16)] };

    /// <summary>A quiet echo, for as long as it stays.</summary>
    public Film Idle => new(Size, 12, 1.8f, Show(0.3f)) { Loops = true };

    private Action<SKCanvas, float> Show(float strength) => (canvas, time) => Icon.Draw(canvas, brush => Draw(brush, time % 1, strength), 0, 0, Size * 0.9f);
}
