using SkiaSharp;

namespace Look;

/// <summary>Magic that lies on the ground for a while. Time runs from 0 to 1 and begins anew.</summary>
public sealed class Areas(SKCanvas canvas) : Sketch(canvas)
{
    /// <summary>Flakes run together from the rim.</summary>
    public void Chill(float time, float radius)
    {
        Ring(ice.WithAlpha((byte)(40 + 70 * time)), SKColors.White.WithAlpha((byte)(80 + 140 * time)), radius);
        Ring(ice.WithAlpha(0), ice.WithAlpha(190), radius * (1 - time * 0.75f));
        for (var i = 0; i < 14; i++)
        {
            var way = (time * 1.1f + i % 5 * 0.13f) % 1;
            var (x, y) = Ray(i / 14f + way * 0.16f, radius * (1 - way));
            Flake(x, y, 5 + 4 * way);
        }
    }

    /// <summary>Up to a half of its time the ice grows, then it melts.</summary>
    public void Freeze(float time, float radius)
    {
        var grow = Math.Min(1, 0.4f + time * 1.2f);
        var melt = Math.Max(0, time * 2 - 1);
        var size = radius * grow;
        Ring(ice.WithAlpha((byte)(150 * (1 - melt))), SKColors.White.WithAlpha((byte)(200 * (1 - melt))), size);

        // A snowflake is scratched into the ice.
        var scratch = SKColors.White.WithAlpha((byte)(150 * (1 - melt)));
        for (var i = 0; i < 6; i++)
        {
            var (x, y) = Ray(i / 6f + 0.04f, size * 0.74f);
            Line(scratch, 3, 0, 0, x, y);
            for (var side = -1; side <= 1; side += 2)
            {
                var (tipX, tipY) = Ray(i / 6f + 0.04f + side * 0.055f, size * 0.66f);
                Line(scratch, 2.6f, x * 0.6f, y * 0.6f, tipX, tipY);
            }
        }

        for (var i = 0; i < 22; i++)
        {
            var (x, y) = Ray(i / 22f + 0.02f, size * (0.96f - i % 3 * 0.06f));
            var height = (14 + i * 5 % 4 * 4) * grow * (1 - melt);
            if (height > 3)
                Crystal(x, y, height, i % 3 - 1);
        }
    }

    public void Heal(float time, float radius)
    {
        var grow = 1 - MathF.Pow(1 - time, 3);
        var fade = 1 - time * time;
        Ring(mint.WithAlpha((byte)(100 * fade)), new SKColor(0xE6, 0xFF, 0xC9, (byte)(230 * fade)), radius * (0.25f + 0.75f * grow));
        for (var i = 0; i < 16; i++)
        {
            var (x, y) = Ray(i * 0.381f, radius * (0.2f + i % 5 * 0.17f) * (0.4f + 0.6f * grow));
            Plus(x, y - time * 24, 8 * MathF.Sin(MathF.Min(1, time * 1.2f + 0.1f) * MathF.PI));
        }
    }

    /// <summary>Green fumes that bubble over poisoned ground.</summary>
    public void Poison(float time, float radius)
    {
        Ring(new SKColor(0x6A, 0xC2, 0x30, 120), new SKColor(0xC6, 0xF5, 0x6A, 200), radius);
        for (var i = 0; i < 14; i++)
        {
            // A bubble grows where it is, and bursts.
            var age = (time + i * 0.381f) % 1;
            var (x, y) = Ray(i * 0.381f + 0.1f, radius * 0.86f * MathF.Sqrt((i + 0.6f) / 14));
            var size = 3 + 8 * age;
            if (age < 0.82f)
            {
                Disc(new SKColor(0x2F, 0x6A, 0x1E), x, y, size + 1.6f);
                Disc(new SKColor(0x8E, 0xDB, 0x3E), x, y, size);
                Disc(new SKColor(0xD8, 0xFA, 0x8C), x - size * 0.3f, y - size * 0.35f, size * 0.34f);
            }
            else
            {
                for (var drop = 0; drop < 5; drop++)
                {
                    var (dropX, dropY) = Ray(drop / 5f, size * (0.7f + (age - 0.82f) * 4));
                    Disc(new SKColor(0xC6, 0xF5, 0x6A), x + dropX, y + dropY, 2.2f);
                }
            }
        }

        for (var i = 0; i < 5; i++)
        {
            var rise = (time + i * 0.2f) % 1;
            var (x, y) = Ray(i * 0.381f, radius * 0.5f);
            Disc(new SKColor(0xB6, 0xF0, 0x5A, (byte)(120 * (1 - rise))), x + Wave(rise) * 4, y - rise * 34, 7 + rise * 6);
        }
    }

    private void Crystal(float x, float y, float height, float lean)
    {
        Shape(new SKColor(0x2B, 0x6C, 0xA8), 3.4f, ice,
            (x - 4.5f, y), (x - 3, y - height * 0.7f), (x + lean, y - height), (x + 4, y - height * 0.55f), (x + 4.5f, y + 1));
        Shape(SKColors.White, 0, SKColors.White, (x - 3.4f, y - 1), (x - 2.4f, y - height * 0.66f), (x - 0.6f, y - height * 0.8f), (x - 0.8f, y - 1));
    }

    private void Plus(float x, float y, float size)
    {
        if (size < 1.5f)
            return;

        for (var pass = 0; pass < 2; pass++)
        {
            var color = pass == 0 ? new SKColor(0x1F, 0x7A, 0x4C) : new SKColor(0xC9, 0xFF, 0xB0);
            var width = size * 0.75f + (pass == 0 ? 3.4f : 0);
            Line(color, width, x - size * 0.6f, y, x + size * 0.6f, y);
            Line(color, width, x, y - size * 0.6f, x, y + size * 0.6f);
        }
    }

    private void Flake(float x, float y, float size)
    {
        for (var i = 0; i < 3; i++)
        {
            var (armX, armY) = Ray(i / 6f, size);
            Line(SKColors.White, 2.4f, x - armX, y - armY, x + armX, y + armY);
        }
    }
}
