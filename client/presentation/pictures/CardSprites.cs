using Look;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>Cards in layers, so that a tile can grey them out, count and shine.</summary>
public static class CardSprites
{
    /// <summary>What is seen through a card's frame; its rectangle is the window.</summary>
    public static Sprite Scene(CardArt art) => Scene(art, TeamPaint.Blue);

    /// <summary>The same with its figures in a player's cloth.</summary>
    public static Sprite Scene(CardArt art, SKColor team) => Sprite.Of((art, team), static worn =>
        new((canvas, rect) => CardPicture.Scene(canvas, rect, worn.art, (rect.Width + 30) / 150, worn.team)) { IsCostly = true });

    /// <summary>The same while its figures cheer, at a moment from 0 to 1.</summary>
    public static Sprite Cheering(CardArt art, float moment) => Sprite.Of((art, moment), static glad =>
        new((canvas, rect) => CardPicture.Scene(canvas, rect, glad.art, (rect.Width + 30) / 150, cheer: glad.moment)) { IsCostly = true });

    /// <summary>The frame in the whole rectangle of the card; the scene lies on it.</summary>
    public static Sprite Border(Rarity rarity, bool hasBar) => new((canvas, rect) =>
    {
        var plan = new CardPlan(rect, hasBar);
        CardFrame.Draw(canvas, plan.Body, plan.Window, rarity, plan.Unit);
    });

    /// <summary>Studs and gems, which lie over the scene.</summary>
    public static Sprite Ornament(Rarity rarity) => new((canvas, rect) =>
    {
        var plan = new CardPlan(rect, hasBar: false);
        CardFrame.DrawOrnament(canvas, plan.Body, rarity, plan.Unit);
    });

    /// <summary>The shield behind a card's level.</summary>
    public static Sprite Level(Rarity rarity) => new((canvas, rect) =>
    {
        canvas.Save();
        canvas.Translate(rect.MidX, rect.MidY);
        canvas.Scale(rect.Width / 46);
        new Brush(canvas).Shape("M-21 -17 Q0 -26 21 -17 L19 8 Q13 19 0 23 Q-13 19 -19 8 Z", CardFrame.Of(rarity), 2, 3);
        canvas.Restore();
    }, margin: 6);

    /// <summary>Where a card lies.</summary>
    public static readonly Sprite Hollow = new((canvas, rect) =>
    {
        var brush = new Brush(canvas);
        using var hole = Brush.Box(new CardPlan(rect, hasBar: false).Body, 18);
        brush.Fill(hole, Palette.Ink.WithAlpha(70));
        brush.Edge(hole, Palette.Ink.WithAlpha(90), 6);
        brush.Edge(hole, Palette.White.WithAlpha(60), -3);
    });
}
