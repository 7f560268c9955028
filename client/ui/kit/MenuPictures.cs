using Look;
using SkiaSharp;
using static System.FormattableString;

namespace OrvClient.UI;

/// <summary>The large pictures of the menu.</summary>
public static class MenuPictures
{
    /// <summary>Where the home section's hills begin.</summary>
    private const float Horizon = 700;

    public static readonly Sprite Morning = new((canvas, rect) => Grounds.Morning(canvas, rect, Horizon), margin: 0);

    /// <summary>A bar of wood that goes on beyond the sides of the screen.</summary>
    public static readonly Sprite TopBar = new((canvas, rect) => Bar(canvas, new SKRect(-30, -40, rect.Right + 30, rect.Bottom), plank: 86, drop: 5));

    public static readonly Sprite Shelf = new((canvas, rect) => Bar(canvas, new SKRect(-30, 0, rect.Right + 30, rect.Bottom + 40), plank: 60, drop: -5));

    /// <summary>The line between two sections of the bar.</summary>
    public static readonly Sprite Seam = new(Menus.Seam, margin: 0);

    // Where chests lie: locked, on their way, and ready.
    public static readonly Sprite Slot = Sprites.Slot(Palette.Wood);
    public static readonly Sprite OpeningSlot = Sprites.Slot(Palette.Red);
    public static readonly Sprite ReadySlot = Sprites.Slot(Palette.Gold, shines: true);

    /// <summary>The tip with which a window points at something below it.</summary>
    public static readonly Sprite Peak = new((canvas, rect) =>
    {
        using var tip = Brush.Path(Invariant($"M{rect.Left} {rect.Top} L{rect.MidX} {rect.Bottom} L{rect.Right} {rect.Top} Z"));
        new Brush(canvas, line: 3.5f).Shape(tip, Palette.Wood, 0, 0);
    });

    /// <summary>The towers are being looked after.</summary>
    public static readonly Sprite Mending = new((canvas, rect) =>
    {
        canvas.Scale(rect.Width / 552);
        Backdrops.Mending(canvas, TeamPaint.Blue);
    });

    public static readonly Sprite ChestRays = Sprites.Rays(Palette.Gold.Light);

    public static readonly Sprite Search = new(static (canvas, _) => Backdrops.Search(canvas));

    /// <summary>The glowing room of celebrations.</summary>
    /// <param name="height">Where it is brightest, from the top of the screen.</param>
    public static Sprite Room(Tone tone, float height) => Sprite.Of((tone, height), static key =>
        new((canvas, rect) => Glows.Room(canvas, rect, key.tone, rect.MidX, rect.Height * key.height / Engine.Stage.View.Y), margin: 0));

    public static Sprite BackOfCard(Rarity rarity) => Sprite.Of(rarity, static rarity => new((canvas, rect) => CardFrame.Back(canvas, rect, rarity)));

    public static Sprite Beams(Tone team) => Sprite.Of(team, static team => new((canvas, rect) =>
    {
        // A little larger than the view, so that it can turn.
        canvas.Scale(rect.Width / 720, rect.Height / 1280);
        Backdrops.Beams(canvas, team);
    }, margin: 0));

    public static Sprite Light(Tone tone) => Sprite.Of(tone, static tone => new((canvas, rect) =>
    {
        using var light = Brush.Circle(rect.MidX, rect.MidY, rect.Width / 2 - 2);
        new Brush(canvas).Shape(light, tone, 3, 3);
    }, margin: 6));

    /// <summary>Two of a kind meet, each in a colour.</summary>
    public static Sprite Duel(TeamColorPrefabData team) => Sprite.Of(team, static team => new((canvas, _) =>
    {
        ConfigExtraData.TryGetTeamColor(team.alternativeColorIndex, out var other);
        Backdrops.Duel(canvas, team.customColor.rgbColor, (other ?? team).customColor.rgbColor);
    }));

    private static void Bar(SKCanvas canvas, SKRect rect, float plank, float drop)
    {
        using var board = Brush.Box(rect, 4);
        new Brush(canvas).SoftShadow(board, drop: drop, blur: 5);
        Grounds.Planks(canvas, board, plank, light: drop < 0 ? 4 : 0, shade: drop < 0 ? 0 : 7);
    }
}
