using SkiaSharp;

namespace Look;

/// <summary>What happens once, at a time from 0 to 1.</summary>
public sealed class Blasts(SKCanvas canvas) : Sketch(canvas)
{
    public void Explosion(float time)
    {
        var grow = 1 - MathF.Pow(1 - time, 3);
        if (time < 0.75f)
            Glow(orange, 50 + 60 * grow, (byte)(200 * (1 - time)));

        // smoke rolls out, fire burns away inside it.
        Clouds(smoke, 13,
            i => Ray(i * 0.381f, 8 * MathF.Sqrt(i) * (0.6f + 0.6f * grow)),
            i => (22 - i * 5 % 4 * 3) * (0.4f + 0.6f * grow),
            rise: 16 * time, worn: time * 2 - 1);

        var heat = Math.Max(0, 1 - time * 1.7f);
        SKColor[] layers = [red, orange, yellow, cream];
        for (var layer = 0; layer < layers.Length && heat > 0.15f; layer++)
        {
            for (var i = 0; i < 11; i++)
            {
                var (x, y) = Ray(i / 11f + layer * 0.03f, (25 - layer * 6 + i * 5 % 4 * 3) * grow * (0.35f + 0.65f * heat));
                Disc(layers[layer], x, y - layer * 2, (15 - layer * 2.6f + i * 3 % 4 * 1.6f) * heat);
            }
        }

        for (var i = 0; i < 12; i++)
        {
            var (x, y) = Ray(i / 12f + 0.03f, (48 + i * 7 % 5 * 6) * grow);
            var (farX, farY) = Ray(i / 12f + 0.03f, (56 + i * 7 % 5 * 7) * grow);
            Line(i % 2 == 0 ? yellow : cream, 3.6f * (1 - time), x, y, farX, farY);
        }
    }

    /// <summary>A bolt from the sky to the origin. Another seed bends it another way.</summary>
    public void Lightning(float time, float height, int seed)
    {
        var random = new Random(seed);
        var bolt = new SKPoint[9];
        for (var i = 0; i < bolt.Length; i++)
            bolt[i] = new SKPoint(i == bolt.Length - 1 ? 0 : random.Next(-15, 16) + (8 - i) * 2.5f, -height * (1 - i / 8f));

        var strength = 1 - time * 0.6f;
        Glow(ice, 38, (byte)(220 * strength));
        Bolt(bolt, new SKColor(0x6A, 0x7B, 0xFF, 110), 17 * strength);
        Bolt(bolt, ice, 8 * strength);
        Bolt([bolt[3], new SKPoint(bolt[3].X + 18, bolt[3].Y + 16), new SKPoint(bolt[3].X + 15, bolt[3].Y + 34)], ice, 4 * strength);
        Bolt([bolt[5], new SKPoint(bolt[5].X - 17, bolt[5].Y + 12), new SKPoint(bolt[5].X - 22, bolt[5].Y + 27)], ice, 4 * strength);
        Bolt(bolt, SKColors.White, 3.6f * strength);
        for (var i = 0; i < 7; i++)
        {
            var (x, y) = Ray(i / 7f + 0.04f, 12 + time * 16);
            var (farX, farY) = Ray(i / 7f + 0.04f, 22 + time * 20);
            Line(SKColors.White, 3 * strength, x, y * 0.6f, farX, farY * 0.6f);
        }
    }

    /// <summary>A ring of dust around whoever lands.</summary>
    public void SpawnDust(float time)
    {
        var grow = 1 - MathF.Pow(1 - time, 3);
        Haze(dust, 12,
            i => Squash(Ray(i / 12f, 13 + (20 + i * 5 % 4 * 3) * grow)),
            i => (6 + i * 3 % 4 * 1.3f) * (1.1f - 0.7f * time),
            rise: 7 * time - 3, strength: 0.75f * (1 - time * time));
    }

    /// <summary>Somebody is gone: a light breath that hides nobody who fights on.</summary>
    public void DeathPuff(float time)
    {
        var grow = 1 - MathF.Pow(1 - time, 3);
        Haze(cream, 8,
            i => Ray(i * 0.381f, 7 * MathF.Sqrt(i) * (0.35f + 0.85f * grow)),
            i => (11 - i % 3 * 2) * (1.1f - 0.6f * time),
            rise: 8 + 20 * time, strength: 0.7f * (1 - time * time));
        for (var i = 0; i < 5; i++)
        {
            var (x, y) = Ray(i / 5f + 0.1f + time * 0.06f, 14 + 20 * grow);
            Star(x, y - 16 - 8 * time, 5 * (1 - time * time), SKColors.White, 4);
        }
    }

    /// <summary>A tower comes down: stones fly, dust rolls over the whole court.</summary>
    public void Collapse(float time)
    {
        var grow = 1 - MathF.Pow(1 - time, 3);
        if (time < 0.3f)
            Glow(yellow, 70, (byte)(230 * (1 - time / 0.3f)));
        for (var i = 0; i < 14; i++)
        {
            // Each stone flies its own arc.
            var (x, y) = Ray(i * 0.381f, (30 + i * 7 % 5 * 12) * grow);
            var height = 62 * time * (1 - time) * 4 * (0.6f + i * 3 % 5 * 0.2f);
            var size = (4 + i * 5 % 4 * 1.5f) * (1 - time * 0.3f);
            if (time < 0.85f)
                Stone(x, y * 0.6f - 30 * (1 - time) - height, size, time * 4 + i);
        }

        Clouds(dust, 16,
            i => Squash(Ray(i * 0.381f, 17 * MathF.Sqrt(i) * (0.4f + 0.8f * grow))),
            i => (21 - i * 5 % 4 * 3) * (0.5f + 0.6f * grow),
            rise: 14 + 26 * time, worn: time * 1.9f - 0.8f);
    }

    /// <summary>What had the team's colour on a tower bursts out of its dust. Drawn in pure reds, to be dyed.</summary>
    public void Shards(float time)
    {
        var grow = 1 - MathF.Pow(1 - time, 3);
        if (time < 0.45f)
            Glow(Palette.Team.Face, 60 + 50 * grow, (byte)(200 * (1 - time / 0.45f)));
        for (var i = 0; i < 18 && time < 1; i++)
        {
            var (x, y) = Ray(i * 0.381f + 0.1f, 12 + (42 + i * 7 % 5 * 14) * grow);
            y = y * 0.6f - 24 * (1 - time) - 50 * time * (1 - time) * 4 * (0.5f + i * 3 % 5 * 0.2f);
            var size = (9 + i * 5 % 4 * 2) * Math.Min(1, (1 - time) * 4);
            var turn = i * 0.27f + time * (i % 2 == 0 ? 1.1f : -0.9f);
            var (tipX, tipY) = Ray(turn, size);
            var (sideX, sideY) = Ray(turn + 0.25f, size * 0.55f);
            Shape(Palette.Ink, 2.6f, Palette.Team.Face, (x + tipX, y + tipY), (x + sideX, y + sideY), (x - tipX * 0.6f, y - tipY * 0.6f), (x - sideX, y - sideY));
            Shape(default, 0, Palette.Team.Light, (x + tipX, y + tipY), (x + sideX, y + sideY), (x, y));
        }
    }

    /// <summary>A blow has landed: one short star, because ten may land at once.</summary>
    public void HitSpark(float time)
    {
        var size = 12 * (1 - time * time);
        Star(0, 0, size, SKColors.White, 4);
        for (var i = 0; i < 4; i++)
        {
            var (x, y) = Ray(i / 4f + 0.125f, 5 + 4 * time);
            var (farX, farY) = Ray(i / 4f + 0.125f, 9 + 3 * time);
            Line(SKColors.White, 2.4f * (1 - time), x, y, farX, farY);
        }
    }

    /// <summary>Elixir splashes up around those who come out of it.</summary>
    public void ElixirSplash(float time)
    {
        var grow = 1 - (1 - time) * (1 - time);
        Canvas.Save();
        Canvas.Scale(1, 0.5f);
        Paint.Style = SKPaintStyle.Stroke;
        foreach (var (color, width) in new[] { (Palette.Teal.Deep, 10f), (Palette.Teal.Light, 6f) })
        {
            Paint.StrokeWidth = width * (1 - time);
            Paint.Color = color;
            Canvas.DrawCircle(0, 0, 18 + 34 * grow, Paint);
        }

        Canvas.Restore();
        for (var i = 0; i < 11; i++)
        {
            var (x, y) = Squash(Ray(i / 11f + 0.02f, 16 + (26 + i * 5 % 4 * 5) * grow));
            var height = (34 + i * 7 % 5 * 7) * 4 * time * (1 - time);
            var size = (5.5f + i * 3 % 4) * (1 - time * time);
            Disc(Palette.Teal.Deep, x, y - height, size + 1.6f * (1 - time));
            Disc(Palette.Teal.Face, x, y - height, size);
            Disc(Palette.Teal.Light, x - size * 0.3f, y - height - size * 0.3f, size * 0.4f);
        }
    }

    private void Stone(float x, float y, float size, float turn)
    {
        var corners = new (float, float)[6];
        for (var i = 0; i < corners.Length; i++)
        {
            var (reachX, reachY) = Ray(i / 6f + turn * 0.3f, size * (1 + i % 2 * 0.25f));
            corners[i] = (x + reachX, y + reachY);
        }

        Shape(Palette.Ink, 2.6f, Palette.Stone.Face, corners);
        Disc(Palette.Stone.Light, x - size * 0.25f, y - size * 0.3f, size * 0.35f);
    }

    /// <summary>Small fire, for lanterns and hot balls.</summary>
    public void Flash(float time)
    {
        var grow = 1 - (1 - time) * (1 - time);
        Glow(orange, 20 + 26 * grow, (byte)(210 * (1 - time)));
        var heat = 1 - time;
        foreach (var (color, size) in new[] { (red, 1f), (orange, 0.8f), (yellow, 0.55f), (cream, 0.3f) })
        {
            for (var i = 0; i < 6; i++)
            {
                var (x, y) = Ray(i / 6f, 15 * grow * size);
                Disc(color, x, y - 4 * time, 11 * heat * size);
            }
        }
    }

    /// <summary>Stars and light, where magic strikes.</summary>
    public void StarBurst(float time)
    {
        var grow = 1 - (1 - time) * (1 - time);
        Glow(ice, 26 + 34 * grow, (byte)(200 * (1 - time)));
        Disc(SKColors.White.WithAlpha((byte)(200 * (1 - time))), 0, 0, 9 * (1 - time));
        for (var i = 0; i < 8; i++)
        {
            var (x, y) = Ray(i / 8f + time * 0.1f, 12 + (26 + i % 2 * 10) * grow);
            Star(x, y, (i % 2 == 0 ? 9 : 6) * (1 - time * time), i % 2 == 0 ? yellow : SKColors.White, 5);
        }
    }

    /// <summary>White clouds and hot drops.</summary>
    public void Steamburst(float time)
    {
        var grow = 1 - MathF.Pow(1 - time, 3);
        if (time < 0.4f)
            Glow(orange, 40 + 40 * grow, (byte)(220 * (1 - time * 2.5f)));
        for (var i = 0; i < 10; i++)
        {
            var (x, y) = Ray(i / 10f, (24 + i * 7 % 4 * 8) * grow);
            Disc(Palette.Copper.Deep, x, y - 40 * time * (1 - time), 6.2f * (1 - time));
            Disc(Palette.Copper.Light, x, y - 40 * time * (1 - time), 4.4f * (1 - time));
        }

        Clouds(SKColors.White, 13,
            i => Ray(i * 0.381f, 9.5f * MathF.Sqrt(i) * (0.4f + 0.8f * grow)),
            i => (18 - i * 5 % 4 * 2.6f) * (0.5f + 0.5f * grow),
            rise: 18 * time, worn: time * 1.9f - 0.8f);
    }

    /// <summary>Drops fly where a pea or boiling water lands.</summary>
    public void Splash(float time, Tone tone)
    {
        var grow = 1 - (1 - time) * (1 - time);
        Disc(tone.Light.WithAlpha((byte)(200 * (1 - time))), 0, 0, 5 + 9 * grow);
        for (var i = 0; i < 7; i++)
        {
            var (x, y) = Ray(i / 7f, 5 + 17 * grow);
            var size = (3.6f + i % 2) * (1 - time);
            Disc(tone.Deep, x, y - 5 * grow, size + 1.2f);
            Disc(tone.Face, x, y - 5 * grow, size);
        }
    }

    /// <summary>Ice breaks when the cold is over.</summary>
    public void Thaw(float time)
    {
        for (var i = 0; i < 9; i++)
        {
            var (x, y) = Ray(i / 9f, 6 + 26 * time);
            Star(x, y * 0.7f + 22 * time * time, 7 * (1 - time), i % 2 == 0 ? ice : SKColors.White, 4);
        }
    }

    /// <summary>Lightning that leaps from one to the next, drawn anew for every picture.</summary>
    public void Ray(ReadOnlySpan<SKPoint> points, float strength)
    {
        Bolt(points, new SKColor(0x6A, 0x7B, 0xFF, 110), 15 * strength);
        Bolt(points, ice, 7 * strength);
        Bolt(points, SKColors.White, 3 * strength);
    }

    /// <summary>A bubble tears, and its skin flies away in drops.</summary>
    public void BubbleBursts(float time)
    {
        var grow = 1 - (1 - time) * (1 - time);
        var fade = (byte)(235 * (1 - time));
        for (var i = 0; i < 9; i++)
        {
            var (x, y) = Ray(i / 9f + 0.03f, 32 + 16 * grow);
            var (toX, toY) = Ray(i / 9f + 0.03f + 0.07f * (1 - time), 32 + 16 * grow);
            Line(ice.WithAlpha(fade), 5 * (1 - time), x, y, toX, toY);
            Line(SKColors.White.WithAlpha(fade), 2.6f * (1 - time), x, y, toX, toY);
            var (dropX, dropY) = Ray(i / 9f + 0.08f, 30 + 22 * grow);
            Disc(SKColors.White.WithAlpha(fade), dropX, dropY + 14 * time * time, 3 * (1 - time * 0.6f));
        }
    }

    /// <summary>Stars go round a dizzy head. Time begins anew.</summary>
    public void Dizzy(float time)
    {
        for (var i = 0; i < 4; i++)
        {
            var (x, y) = Ray(time / 4 + i / 4f, 17);
            Star(x, y * 0.35f, y > 0 ? 7 : 5.4f);
        }
    }
}
