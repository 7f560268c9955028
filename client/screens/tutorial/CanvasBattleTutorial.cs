using System.Numerics;
using Engine;
using Language;
using Look;
using OrvClient.Battles;
using OrvClient.UI;
using Simulation.Messages;
using Simulation.Utils;
using SkiaSharp;

namespace OrvClient.Tutorial;

/// <summary>
/// Over the paused battle, a hand drags one card to one place, again and again. The card itself can be dragged anywhere.
/// </summary>
public sealed class CanvasBattleTutorial : Node
{
    private const float HandTop = 1080;
    private const float HalfFinger = 80;
    private const float RoundSeconds = 1.6f;
    private const float FadeSeconds = 0.2f;
    private const int Dots = 8;

    private static readonly Sprite crosshair = new(static (canvas, rect) =>
    {
        var brush = new Brush(canvas);
        var (x, y, radius) = (rect.MidX, rect.MidY, rect.Width / 2);
        using var light = new SKPaint { IsAntialias = true };
        light.Shader = SKShader.CreateRadialGradient(new SKPoint(x, y), radius, [Palette.Gold.Light.WithAlpha(190), Palette.Gold.Light.WithAlpha(0)], SKShaderTileMode.Clamp);
        canvas.DrawCircle(x, y, radius, light);
        using var outer = Brush.Circle(x, y, radius * 0.72f);
        using var inner = Brush.Circle(x, y, radius * 0.56f);
        using var ring = outer.Op(inner, SKPathOp.Difference);
        brush.Shape(ring, Palette.Gold, 3, 4);
        canvas.Save();
        for (var i = 0; i < 4; i++)
        {
            using var tip = Brush.Path($"M{x - 13} {y - radius * 0.98f} L{x + 13} {y - radius * 0.98f} L{x} {y - radius * 0.62f} Z");
            brush.Shape(tip, Palette.Ivory, 2, 2);
            canvas.RotateDegrees(90, x, y);
        }

        canvas.Restore();
    });

    private static readonly Sprite dot = new(static (canvas, rect) =>
    {
        using var circle = Brush.Circle(rect.MidX, rect.MidY, rect.Width / 2);
        new Brush(canvas, line: 2.5f).Shape(circle, Palette.Ivory, 1, 1);
    });

    private static readonly Sprite glow = new(static (canvas, rect) =>
    {
        using var paint = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = 9, Color = Palette.Gold.Light, MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Solid, 9) };
        canvas.DrawRoundRect(rect, 18, 18, paint);
    }, margin: 30);

    /// <summary>Dusk over the board, with light in the middle.</summary>
    private static readonly Sprite dusk = new(static (canvas, rect) =>
    {
        using var paint = new SKPaint { IsAntialias = true };
        paint.Shader = SKShader.CreateRadialGradient(
            new SKPoint(rect.MidX, rect.MidY), rect.Width / 6, [Palette.Ink.WithAlpha(0), Palette.Ink.WithAlpha(20), Palette.Ink.WithAlpha(120)], [0, 0.35f, 1], SKShaderTileMode.Clamp);
        canvas.DrawRect(rect, paint);
    }, margin: 0);

    private readonly ImageHSBA ring = new(crosshair) { Name = "Crosshair" };
    private readonly ImageHSBA halo = new(glow) { Name = "Glow" };
    private readonly CardDisplayer card = new(hasBar: false) { Rotation = 6 };
    private readonly ImageHSBA finger = Kit.Icon(SocialSigns.Finger);
    private readonly BattleManagerBase battle;
    private readonly Vector2 from;
    private readonly Vector2 to;
    private double begin;
    private bool isLeaving;

    /// <param name="battle">Stands still from when the hint appears.</param>
    /// <param name="slot">Of the only card that can be taken.</param>
    /// <param name="place">Where it belongs on the board.</param>
    public CanvasBattleTutorial(BattleManagerBase battle, int slot, Vector2i place)
    {
        (Name, Opacity, this.battle) = ("Hint", 0, battle);
        var world = battle.positionTransformer.BoardToWorldPos(place);
        var hand = battle.GetButtonCardSlots(slot)!;
        to = Drawn(battle.Board.ToView(new(world.X, world.Y)));
        from = Drawn(hand.rectTransfrom.ToView(hand.rectTransfrom.Size / 2));

        // Larger than the screen, so that one picture does for every place.
        var board = new Node { Name = "Dusk", Clips = true }.Place(0, 0, Engine.Stage.View.X, HandTop);
        var size = Engine.Stage.View.Y * 2;
        var shade = new ImageHSBA(dusk).Place(to.X - 320, to.Y - 320, 640, 640);
        shade.Scale = new(size / 640);
        board.Add(shade);
        Add(board, ring.Place(to.X - 74, to.Y - 74, 148, 148), halo.Place(from.X - 65, from.Y - 72, 130, 140));
        for (var i = 1; i <= Dots; i++)
        {
            var part = i / (Dots + 1f);
            var width = 10 + part * 8;
            var at = Along(part);
            Add(new ImageHSBA(dot) { Opacity = 0.35f + part * 0.6f }.Place(at.X - width / 2, at.Y - width / 2, width, width));
        }

        card.Initialize(null, new Card { Type = hand.cardType, Level = 1 });
        var words = new Node { Name = "Words" };
        words.Add(new ImageHSBA(Sprites.Ribbon(Palette.Blue)), Kit.Title(Words.DragHere, 36).Fill(bottom: 4));
        Add(card.Place(0, 0, 100, 122), finger.Place(0, 0, 150, 150), words.Place(110, to.Y - 196, 500, 76), new CanvasDefenseTutorial());
    }

    /// <summary>Its card has been played.</summary>
    public void Leave() => isLeaving = true;

    protected override void Created() => begin = Stage.RealTime;

    /// <summary>Presses, drags, lets go, fades.</summary>
    protected override void Update()
    {
        // A card is on its way as soon as the battle goes on.
        var isNeeded = !isLeaving && !battle.IsRunning();
        Opacity = Math.Clamp(Opacity + (isNeeded ? 1 : -1) * Stage.RealDelta / FadeSeconds, 0, 1);
        Visible = Opacity > 0;
        if (isLeaving && !Visible)
        {
            Destroy();
            return;
        }

        var time = (float)((Stage.RealTime - begin) % RoundSeconds / RoundSeconds);
        var at = Along(Ease.InOut(Math.Clamp((time - 0.15f) / 0.55f, 0, 1)));
        var isHeld = time is > 0.1f and < 0.75f;
        // The hand itself never leaves the screen.
        finger.AnchoredPosition = new(at.X + 38, Math.Max(-at.Y - 60, HalfFinger - Engine.Stage.View.Y));
        finger.Scale = new(isHeld ? 0.94f : 1.06f);
        finger.Opacity = Math.Clamp(Math.Min(time / 0.08f, (1 - time) / 0.2f), 0, 1);
        card.AnchoredPosition = new(at.X, -at.Y + 12);
        card.Opacity = isHeld ? 0.92f : Math.Clamp((0.85f - time) / 0.1f, 0, 1) * (time > 0.1f ? 1 : 0);
        ring.Scale = new(1 + 0.08f * MathF.Sin((float)Stage.RealTime * 6));
        halo.Opacity = 0.75f + 0.25f * MathF.Sin((float)Stage.RealTime * 6);
    }

    private static Vector2 Drawn(Vector2 view) => view with { Y = Engine.Stage.View.Y - view.Y };

    private Vector2 Along(float part) => Vector2.Lerp(from, to, part) + new Vector2(MathF.Sin(part * MathF.PI) * 46, 0);
}
