using System.Numerics;
using Engine;
using Look;
using OrvClient.UI;
using SkiaSharp;

namespace OrvClient.Battles;

/// <summary>What moves on the ground by itself: light on the water and in the lanterns, all in one drawing.</summary>
public sealed class Breeze : WorldNode
{
    private const int Glints = 7;
    private const float GlintSeconds = 3.4f;
    private const float Drift = 40;
    private const float Flame = 25;

    private static readonly SKRect glint = SKRect.Create(32, 10);
    private static readonly SKRect glow = SKRect.Create(0, 10, 80, 80);
    private static readonly SKRect flame = SKRect.Create(40, 0, 10, 10);

    private readonly AtlasRun run = new(Texture.Bake(80, 90, Bake, Sprite.Scale));
    private float time;

    /// <param name="corner">The board's upper left one, in the world.</param>
    public Breeze(Vector3 corner)
    {
        Scale = new(1 / UnitMotorBase.Pixel);
        AnchoredPosition = new(corner.X, corner.Y);
        Depth = 99;
    }

    protected override float Overhang => 2000;

    protected override void Update() => time += Stage.Delta;

    protected override void Draw(SKCanvas canvas, float opacity)
    {
        for (var stretch = 0; stretch < Ground.Water.Count; stretch++)
        {
            for (var i = 0; i < Glints; i++)
                Shine(Ground.Water[stretch], i * 1.618f + stretch * 0.41f);
        }

        for (var i = 0; i < Ground.Lamps.Count; i++)
            Flicker(Ground.Lamps[i], time * 9 + i * 2.3f);
        run.Draw(canvas, opacity);
    }

    protected override void Free() => run.Dispose();

    /// <summary>Each glint grows, drifts and goes out, and the next time it does so elsewhere.</summary>
    private void Shine(SKRect water, float seed)
    {
        var life = time / GlintSeconds + seed * 0.37f;
        var round = MathF.Floor(life);
        var part = life - round;
        var size = MathF.Sin(part * MathF.PI);
        var x = water.Left + Scatter(seed, round) * (water.Width - glint.Width - Drift) + part * Drift;
        var y = water.Top + Scatter(seed + 7, round) * water.Height;
        run.Add(glint, x + glint.Width / 2 * (1 - size), y - glint.Height / 2 * size, size);
    }

    private void Flicker(SKPoint foot, float turn)
    {
        var size = 0.9f + 0.1f * MathF.Sin(turn) * MathF.Sin(turn * 0.37f + 1);
        Middle(glow, size);
        Middle(flame, size * 1.1f);

        void Middle(SKRect part, float scale) => run.Add(part, foot.X - part.Width / 2 * scale, foot.Y - Flame - part.Height / 2 * scale, scale);
    }

    /// <summary>From 0 to 1, without any order that is seen.</summary>
    private static float Scatter(float seed, float round)
    {
        var value = MathF.Sin(seed * 12.99f + round * 78.23f) * 43758.5f;
        return value - MathF.Floor(value);
    }

    private static void Bake(SKCanvas canvas)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White.WithAlpha(170), StrokeWidth = 2.4f, StrokeCap = SKStrokeCap.Round };
        canvas.DrawLine(glint.Left + 4, glint.MidY, glint.Right - 4, glint.MidY, paint);
        paint.Color = Palette.Ember.Light;
        canvas.DrawOval(flame.MidX, flame.MidY, 3, 4, paint);
        using var light = SKShader.CreateRadialGradient(
            new(glow.MidX, glow.MidY), glow.Width / 2, [new(0xFF, 0xD8, 0x70, 130), new(0xFF, 0xC0, 0x50, 0)], SKShaderTileMode.Clamp);
        paint.Color = SKColors.White;
        paint.Shader = light;
        canvas.DrawRect(glow, paint);
    }
}
