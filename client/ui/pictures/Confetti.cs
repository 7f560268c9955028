using System.Numerics;
using Engine;
using Look;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>Paper that rains for the winner.</summary>
public sealed class Confetti : Node
{
    private static readonly SKColor[] colors = [Palette.Gold.Face, Palette.Pink.Face, Palette.Teal.Face, Palette.Sky.Face, Palette.Green.Face];

    public Confetti()
    {
        foreach (var color in colors)
            Add(Paper(color));
    }

    private static Particles Paper(SKColor color)
    {
        var texture = Texture.Bake(16, 10, canvas =>
        {
            using var paint = new SKPaint { IsAntialias = true, Color = color };
            canvas.DrawRoundRect(0, 0, 16, 10, 3, 3, paint);
        }, Sprite.Scale, margin: 1);
        return new Particles
        {
            Texture = texture,
            Rate = 9,
            Duration = 3.5f,
            Lifetime = (2.5f, 4),
            Speed = (20, 120),
            Direction = (240, 300),
            Gravity = new Vector2(0, -130),
            Spin = (-300, 300),
            UsesRealTime = true,
        }.Place(0, -40, 720, 20);
    }
}
