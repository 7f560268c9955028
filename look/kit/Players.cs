using SkiaSharp;
using static System.FormattableString;

namespace Look;

/// <summary>How a player appears wherever there is one: face, name and clan.</summary>
public static class Players
{
    private static readonly Tone faceGround = new(0xFFF9DC, 0xFFE9B8, 0xF0CB8C, 0xB98A50);

    /// <summary>The frame has the team's colour.</summary>
    public static void Face(SKCanvas canvas, SKRect rect, Action<Brush> face, Tone team)
    {
        var brush = new Brush(canvas);
        var border = rect.Width * 0.085f;
        using var frame = Brush.Box(rect, rect.Width * 0.22f);
        using var window = Brush.Box(SKRect.Inflate(rect, -border, -border), rect.Width * 0.15f);
        brush.SoftShadow(frame, drop: 3, blur: 2);
        brush.Shape(frame, team, 3, 4);
        new Brush(canvas, line: 2).Shape(window, faceGround, 0, 0);
        canvas.Save();
        canvas.ClipPath(window, antialias: true);
        Icon.Draw(canvas, face, rect.MidX, rect.MidY, rect.Width - border * 2);
        canvas.Restore();
    }

    /// <summary>Holders of the season pass have golden names.</summary>
    public static void Name(SKCanvas canvas, PlayerLook player, float x, float y, float size, SKTextAlign align = SKTextAlign.Left) =>
        Lettering.Outlined(canvas, player.Name, x, y, size, align, player.HasPass ? Palette.Gold.Light : null);

    public static void Clan(SKCanvas canvas, PlayerLook player, float x, float y, float size)
    {
        if (player.Clan == null)
        {
            Lettering.Outlined(canvas, "No clan", x, y, size, SKTextAlign.Left, Palette.Ivory.Shade);
            return;
        }

        Icon.Draw(canvas, player.Emblem, x + size * 0.7f, y, size * 1.55f);
        Lettering.Outlined(canvas, player.Clan, x + size * 1.7f, y, size, SKTextAlign.Left);
    }

    public static void Trophies(SKCanvas canvas, string text, float x, float y, float size)
    {
        Icon.Draw(canvas, Treasure.Trophy, x + size * 0.7f, y, size * 1.5f);
        Lettering.Outlined(canvas, text, x + size * 1.65f, y, size, SKTextAlign.Left, Palette.Gold.Light);
    }

    public static void Flag(SKCanvas canvas, float x, float y, float height, SKColor[] stripes)
    {
        var width = height * 1.45f;
        var rect = SKRect.Create(x, y - height / 2, width, height);
        var brush = new Brush(canvas, line: 2.5f);
        using var cloth = Brush.Box(rect, 4);
        brush.Outline(cloth);
        canvas.Save();
        canvas.ClipPath(cloth, antialias: true);
        for (var i = 0; i < stripes.Length; i++)
        {
            using var stripe = Brush.Path(Invariant($"M{x + i * width / stripes.Length} {rect.Top} h{width / stripes.Length + 1} v{height} h{-width / stripes.Length - 1} Z"));
            brush.Fill(stripe, stripes[i]);
        }

        canvas.Restore();
    }
}
