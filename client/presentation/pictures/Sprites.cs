using Look;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>The grounds and controls of all screens.</summary>
public static class Sprites
{
    public static readonly Sprite Window = new(Parts.Window);
    public static readonly Sprite Paper = new(Parts.Paper);

    /// <summary>A hollow in paper for lists and grids.</summary>
    public static readonly Sprite Tray = new(Parts.Tray);

    /// <summary>A dark hollow for amounts and bars.</summary>
    public static readonly Sprite Trough = new(Parts.Trough);
    public static readonly Sprite Field = new(scale => Parts.TextField(scale));
    public static readonly Sprite ActiveField = new(scale => Parts.TextField(scale, isActive: true));
    public static readonly Sprite Bubble = new(Parts.Bubble);
    public static readonly Sprite Toast = new(Parts.Toast);
    public static readonly Sprite Tabs = new(Parts.Tabs);
    public static readonly Sprite OpenTab = new(Parts.OpenTab);
    public static readonly Sprite Badge = new(Parts.Badge);
    public static readonly Sprite Knob = new((canvas, rect) => Bars.Knob(canvas, rect.MidX, rect.MidY, rect.Width / 2));

    /// <summary>A white star, for particles that glitter.</summary>
    public static readonly Sprite Spark = Sprite.Icon(static brush =>
    {
        using var star = Forms.Star(40, 40, 4, 38, 10);
        brush.Fill(star, SKColors.White);
    });

    /// <summary>The ground of the menus.</summary>
    public static readonly Sprite Quilt = new(Grounds.Quilt, margin: 0);

    /// <summary>A sheet or a row in a list.</summary>
    public static Sprite Row(Tone? tone = null) => Sprite.Of(tone, static tone => new(scale => Parts.Row(scale, tone)));

    /// <summary>A thick block to press.</summary>
    public static Sprite Block(Tone tone, bool isPressed = false) => Sprite.Of((tone, isPressed), static key =>
        new((canvas, rect) => Buttons.Block(canvas, rect, key.tone, key.isPressed)));

    public static Sprite Round(Tone tone, bool isPressed = false) => Sprite.Of((tone, isPressed), static key =>
        new((canvas, rect) => Buttons.Round(canvas, rect.MidX, rect.Top + rect.Width / 2, rect.Width, key.tone, key.isPressed)));

    /// <summary>One of several in a row, of which one is lit.</summary>
    public static Sprite Dot(Tone tone) => Sprite.Of(tone, static tone => new((canvas, rect) =>
    {
        using var dot = Brush.Circle(rect.MidX, rect.MidY, rect.Width * 0.35f);
        new Brush(canvas, line: 2).Shape(dot, tone, 0, 0);
    }, margin: 2));

    /// <summary>What a trough is filled with.</summary>
    public static Sprite Filling(Tone tone) => Sprite.Of(tone, static tone =>
        new((canvas, rect) => Bars.Filling(canvas, rect, 1, tone), margin: 0));

    /// <summary>The cloth that names a window; its ends hang over the sides.</summary>
    public static Sprite Ribbon(Tone tone) => Sprite.Of(tone, static tone =>
        new((canvas, rect) => Panels.Ribbon(canvas, rect.MidX, rect.MidY, rect.Width, tone, rect.Height - 32), margin: 44));

    /// <summary>The frame of a player's face, in the colour of the team.</summary>
    public static Sprite Face(Tone team) => Sprite.Of(team, static team =>
        new((canvas, rect) => Players.Face(canvas, rect, static _ => { }, team)));

    /// <summary>An icon that fills a window with round corners.</summary>
    public static Sprite Portrait(Action<Brush> face) => new((canvas, rect) =>
    {
        using var window = Brush.Box(rect, rect.Width * 0.18f);
        canvas.Save();
        canvas.ClipPath(window, antialias: true);
        Icon.Draw(canvas, face, rect.MidX, rect.MidY, rect.Width);
        canvas.Restore();
    }, margin: 0) { IsCostly = true };

    /// <summary>A hollow for a chest, or for whatever lies in one.</summary>
    public static Sprite Slot(Tone tone, bool shines = false) => Sprite.Of((tone, shines), static key =>
        new((canvas, rect) => Menus.Slot(canvas, rect, key.tone, key.shines)));

    /// <summary>Wood: bars and shelves.</summary>
    public static Sprite Planks(float plank = 48, float radius = 20) => new((canvas, rect) =>
    {
        using var board = Brush.Box(rect, radius);
        new Brush(canvas).SoftShadow(board, drop: 4, blur: 4);
        Grounds.Planks(canvas, board, plank);
    });

    /// <summary>Light behind what deserves applause.</summary>
    public static Sprite Rays(SKColor color) => Sprite.Of(color, static color =>
        new((canvas, rect) => Grounds.Rays(canvas, rect.MidX, rect.MidY, rect.Width / 2, color), margin: 0));

    /// <summary>The same over a dimmed scene. It fades before the view ends: a window of another shape is dim beside it, too.</summary>
    /// <param name="view">Where the view lies in the picture.</param>
    public static Sprite Rays(SKColor color, SKRect view) => Sprite.Of((color, view), static key => new((canvas, rect) =>
    {
        var view = key.view;
        var rim = view.Width / 6;
        using var fading = new SKPaint { BlendMode = SKBlendMode.DstIn };
        fading.Shader = SKShader.CreateCompose(
            Between(new(view.Left, 0), new(view.Right, 0), rim / view.Width), Between(new(0, view.Top), new(0, view.Bottom), rim / view.Height), SKBlendMode.Modulate);
        canvas.SaveLayer();
        Grounds.Rays(canvas, rect.MidX, rect.MidY, rect.Width / 2, key.color);
        canvas.DrawPaint(fading);
        canvas.Restore();

        static SKShader Between(SKPoint from, SKPoint to, float rim) => SKShader.CreateLinearGradient(
            from, to, [SKColors.Transparent, SKColors.White, SKColors.White, SKColors.Transparent], [0, rim, 1 - rim, 1], SKShaderTileMode.Clamp);
    }, margin: 0));
}
