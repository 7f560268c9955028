using SkiaSharp;

namespace Look;

/// <summary>What flies. Everything flies to the right; the view turns it. Time runs from 0 to 1 and begins anew.</summary>
public sealed class Shots(SKCanvas canvas) : Sketch(canvas)
{
    /// <summary>Flies to the right; the view turns it.</summary>
    public void Arrow()
    {
        Line(SKColors.White.WithAlpha(90), 3, -34, 0, -14, 0);
        Line(Palette.Ink, 6, -14, 0, 12, 0);
        Line(Palette.Honey.Light, 2.6f, -14, 0, 9, 0);
        Shape(Palette.Ink, 2.4f, Palette.Steel.Face, (7, -4.5f), (18, 0), (7, 4.5f));
        Shape(Palette.Ink, 2.2f, SKColors.White, (-9, 0), (-14, -5), (-20, -5), (-15, 0), (-20, 5), (-14, 5));
    }

    /// <summary>Flies to the right with its flames behind.</summary>
    public void Fireball(float time)
    {
        Glow(orange, 34, 150);
        for (var i = 7; i >= 1; i--)
        {
            var flicker = Wave(time + i * 0.31f);
            Disc(red.WithAlpha((byte)(230 - i * 24)), -i * 7.5f, flicker * i * 0.7f, 13 - i * 1.25f);
        }

        for (var i = 4; i >= 0; i--)
            Disc(orange, -i * 6, Wave(time + i * 0.4f) * i * 0.6f, 12 - i * 2);
        Disc(yellow, 1, 0, 9);
        Disc(cream, 3, -2, 5);
        for (var i = 0; i < 4; i++)
            Disc(yellow, -22 - i * 11 - time * 8, Wave(time + i * 0.27f) * 9, 2.4f - i * 0.3f);
    }

    /// <summary>A pea out of a pipe.</summary>
    public void Pea()
    {
        Line(SKColors.White.WithAlpha(110), 3.4f, -20, 0, -6, 0);
        Ball(Palette.Pea, 5.4f);
    }

    public void Cannonball(float time)
    {
        for (var i = 0; i < 4; i++)
            Disc(smoke.WithAlpha((byte)(130 - i * 28)), -12 - i * 8 - time * 8, Wave(time + i * 0.3f) * 2, 6 - i);
        Ball(Palette.DarkSteel, 8.4f);
    }

    /// <summary>Boiling water in a ball of steam.</summary>
    public void Steam(float time)
    {
        for (var i = 5; i >= 1; i--)
            Disc(SKColors.White.WithAlpha((byte)(190 - i * 30)), -i * 7, Wave(time + i * 0.27f) * i * 0.7f, 9 - i);
        Ball(Palette.Sky, 6.6f);
    }

    /// <summary>A star that was picked from the sky, with its tail.</summary>
    public void Comet(float time)
    {
        Glow(ice, 30, 170);
        for (var i = 7; i >= 1; i--)
            Disc(new SKColor(0x7A, 0x6B, 0xFF, (byte)(210 - i * 26)), -i * 6.5f, Wave(time + i * 0.23f) * i * 0.5f, 10 - i * 1.1f);
        for (var i = 0; i < 3; i++)
            Star(-18 - i * 13 - time * 10, Wave(time + i * 0.37f) * 8, 4 - i, SKColors.White, 4);
        Turned(time * 72, () =>
        {
            Star(0, 0, 14, ice, 5);
            Star(0, 0, 8.5f, SKColors.White, 5);
        });
    }

    /// <summary>The spark that keepers throw from their towers.</summary>
    public void Spark(float time)
    {
        Glow(ice, 24, 190);
        for (var i = 6; i >= 1; i--)
            Disc(new SKColor(0x4F, 0xC8, 0xEE, (byte)(210 - i * 30)), -i * 6, Wave(time + i * 0.3f) * i * 0.4f, 8 - i * 1.1f);
        Disc(ice, 0, 0, 8);
        Disc(SKColors.White, 1, -1, 5);
    }

    /// <summary>A burning lantern on its way down.</summary>
    public void Lamp(float time)
    {
        Glow(orange, 24, 170);
        for (var i = 4; i >= 1; i--)
            Disc(orange.WithAlpha((byte)(190 - i * 38)), -i * 6, Wave(time + i * 0.3f) * i * 0.6f, 7 - i);
        Ball(Palette.Ember, 7);
        Line(Palette.Ink, 5, -6, 0, -8, 0);
        Line(Palette.Ink, 5, 6.5f, 0, 7.5f, 0);
    }

    /// <summary>Rolls away from the viewer.</summary>
    public void Pumpkin(float time)
    {
        using var sculpture = new Sculpture();
        Look.Pumpkin.Sculpt(Joint.Root(sculpture, 180).Scale(1.5f), time * 360);
        using var painter = new Painter(Canvas);
        Canvas.Save();
        Canvas.Translate(0, 24);
        Canvas.SaveLayer();
        painter.PaintFigure(sculpture);
        Canvas.Restore();
        Canvas.Restore();
    }

    /// <summary>A round thing with an outline, a shade below and a light above.</summary>
    private void Ball(Tone tone, float radius)
    {
        Disc(Palette.Ink, 0, 0, radius + 1.8f);
        Disc(tone.Shade, 0, 0, radius);
        Disc(tone.Face, -radius * 0.12f, -radius * 0.14f, radius * 0.84f);
        Disc(tone.Light, -radius * 0.35f, -radius * 0.4f, radius * 0.32f);
    }

    private void Turned(float degrees, Action draw)
    {
        Canvas.Save();
        Canvas.RotateDegrees(degrees);
        draw();
        Canvas.Restore();
    }
}
