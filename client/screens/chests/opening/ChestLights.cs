using Engine;
using Look;
using SkiaSharp;

namespace OrvClient.UI.Chest;

/// <summary>
/// Light and glitter around treasures. All of it is soft, so it is baked small and shown large; and white, so that it takes
/// the colour of whatever is won.
/// </summary>
internal static class ChestLights
{
    private static readonly Tone night = new(0x8E86F0, 0x4A4BB8, 0x33338E, 0x1D1C58);

    private static readonly Sprite shaft = Soft(static (canvas, rect) => Glows.Shaft(canvas, rect, SKColors.White));
    private static readonly Sprite halo = Soft(static (canvas, rect) => Glows.Halo(canvas, rect, SKColors.White));
    private static readonly Sprite rays = Sprites.Rays(SKColors.White);

    private static readonly Sprite scrap = Sprite.Icon(static brush =>
    {
        using var paper = Brush.Box(SKRect.Create(4, 20, 72, 40), 8);
        brush.Fill(paper, SKColors.White);
    });

    /// <summary>The room in which treasures are unpacked, brightest at a height of the screen.</summary>
    public static ImageHSBA Room(Tone? tone = null, float y = 470) => Enlarged(
        new ImageHSBA(MenuPictures.Room(tone ?? night, y)), 0, 0, Engine.Stage.View.X, Engine.Stage.View.Y, factor: 4);

    public static ImageHSBA Shaft(float x, float y, float width, float height) => Enlarged(new ImageHSBA(shaft), x, y, width, height, factor: 2);

    public static ImageHSBA Halo(float x, float y, float width, float height) => Enlarged(new ImageHSBA(halo), x, y, width, height, factor: 4);

    /// <summary>Beams that turn around a point.</summary>
    public static TurningRays Rays(float x, float y, float reach) => Enlarged(new TurningRays(rays, speed: -7), x - reach, y - reach, reach * 2, reach * 2, factor: 2);

    /// <summary>Stars that shoot out and sink.</summary>
    public static Particles Sparks(int count, Between speed, Between direction, float size = 30) => new()
    {
        Name = "Sparks",
        Texture = Sprites.Spark.Bake(new(size, size)),
        Burst = count,
        Duration = 0.05f,
        Lifetime = (0.5f, 1.2f),
        Speed = speed,
        Direction = direction,
        Gravity = new(0, -420),
        StartScale = (0.4f, 1.2f),
        Growth = 0.3f,
        Spin = (-200, 200),
        UsesRealTime = true,
    };

    /// <summary>A few stars that rise all the time.</summary>
    public static Particles Glitter(float rate) => new()
    {
        Name = "Glitter",
        Texture = Sprites.Spark.Bake(new(26, 26)),
        Rate = rate,
        Loops = true,
        Lifetime = (1, 2.2f),
        Speed = (30, 110),
        Direction = (70, 110),
        StartScale = (0.3f, 1),
        Spin = (-60, 60),
        Fade = static life => MathF.Sin(life * MathF.PI),
        UsesRealTime = true,
    };

    /// <summary>Where something heavy lands.</summary>
    public static Particles Dust() => new()
    {
        Name = "Dust",
        Texture = halo.Bake(new(60, 60)),
        StartColor = Palette.Wood.Light.WithAlpha(150),
        Burst = 22,
        Duration = 0.05f,
        Lifetime = (0.35f, 0.8f),
        Speed = (80, 520),
        Direction = (0, 180),
        Gravity = new(0, -260),
        StartScale = (0.5f, 1.1f),
        Growth = 2,
        UsesRealTime = true,
    };

    /// <summary>Paper in all colours that bursts upward and rains down.</summary>
    public static Node Confetti()
    {
        var confetti = new Node { Name = "Confetti" };
        foreach (var tone in new[] { Palette.Gold, Palette.Pink, Palette.Sky, Palette.Green, Palette.Ivory })
        {
            confetti.Add(new Particles
            {
                Texture = scrap.Bake(new(26, 26)),
                StartColor = tone.Face,
                Burst = 22,
                Duration = 0.05f,
                Lifetime = (1.6f, 3),
                Speed = (250, 1050),
                Direction = (20, 160),
                Gravity = new(0, -620),
                StartScale = (0.6f, 1.1f),
                Spin = (-420, 420),
                Fade = static life => Math.Min(1, (1 - life) * 4),
                UsesRealTime = true,
            });
        }

        return confetti;
    }

    private static Sprite Soft(Action<SKCanvas, SKRect> draw) => new(draw, margin: 0);

    private static T Enlarged<T>(T picture, float x, float y, float width, float height, float factor) where T : Node
    {
        var (small, high) = (width / factor, height / factor);
        picture.Place(x + (width - small) / 2, y + (height - high) / 2, small, high);
        picture.Scale = new(factor);
        return picture;
    }
}
