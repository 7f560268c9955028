using System.Numerics;
using Engine;
using Look;
using Simulation.Cards;
using Simulation.Utils;
using SkiaSharp;

namespace OrvClient.Battles;

/// <summary>One unit of a card on its way: pale, as if cut out of paper.</summary>
public sealed class GhostMotor : WorldNode
{
    private static readonly SKColorFilter paper = SKColorFilter.CreateBlendMode(SKColors.White, SKBlendMode.SrcIn);

    private readonly TeamFrame frame;
    private readonly float lift;
    private readonly SKPaint paint = new() { IsAntialias = true };

    public GhostMotor(UnitGhost ghost, UnitPrefabData data, UnitSkin skin, TeamColorPrefabData teamColor)
    {
        frame = BattleManagerBase.Instance.Wardrobe.Wear(skin.figure, teamColor.customColor.rgbColor).Frames(Motion.Spawn, SpriteSheet.Facings - 1)[0];
        lift = data.figure.Altitude + (data.isFlyingUnit ? UnitMotorBase.Pixel : 0);
        var offset = ghost.position;
        AnchoredPosition = new Vector2(offset.y, offset.x) / Const.CELL_SIZE * UnitMotorBase.Pixel;
        Depth = offset.x;
        Top = AnchoredPosition.Y + lift + data.figure.Height;
    }

    /// <summary>Above the place where the card is held.</summary>
    public float Top { get; }

    protected override float Overhang => 150;

    protected override void Draw(SKCanvas canvas, float opacity)
    {
        paint.ColorFilter = paper;
        paint.Color = SKColors.White;
        for (var side = 0; side < 4; side++)
            DrawAt(canvas, side switch { 0 => -2, 1 => 2, _ => 0 }, side switch { 2 => -2, 3 => 2, _ => 0 });
        paint.ColorFilter = null;
        paint.Color = SKColors.White.WithAlpha(165);
        DrawAt(canvas, 0, 0);
    }

    protected override void Free() => paint.Dispose();

    private void DrawAt(SKCanvas canvas, float x, float y)
    {
        canvas.Translate(x, y - lift);
        frame.Draw(canvas, paint);
        canvas.Translate(-x, lift - y);
    }
}
