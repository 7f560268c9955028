using System.Numerics;
using Engine;
using Look;
using Simulation.Cards;
using Simulation.Utils;
using SkiaSharp;

namespace OrvClient.Battles;

/// <summary>One unit of a card on its way: pale, as if cut out of paper, until its elixir fills it with colour.</summary>
public sealed class GhostMotor : WorldNode
{
    private static readonly SKColorFilter paper = SKColorFilter.CreateBlendMode(SKColors.White, SKBlendMode.SrcIn);

    private readonly TeamFrame frame;
    private readonly float lift;
    private readonly float height;
    private readonly float shadowSize;
    private readonly bool digs;
    private readonly SKPaint paint = new() { IsAntialias = true };

    public GhostMotor(UnitGhost ghost, UnitPrefabData data, UnitSkin skin, TeamColorPrefabData teamColor)
    {
        frame = BattleManagerBase.Instance.Wardrobe.Wear(skin.figure, teamColor.customColor.rgbColor).Frames(Motion.Spawn, SpriteSheet.Facings - 1)[0];
        lift = data.figure.Altitude + (data.isFlyingUnit ? UnitMotorBase.Pixel : 0);
        height = frame.Foot.Y;
        shadowSize = data.figure.Shadow / Films.ShadowRadius * UnitShadows.SizeAt(data.isFlyingUnit ? UnitMotorBase.Pixel : 0);
        digs = data.comesFromBelow;
        var offset = ghost.position;
        AnchoredPosition = new Vector2(offset.y, offset.x) / Const.CELL_SIZE * UnitMotorBase.Pixel;
        Depth = offset.x;
        Top = AnchoredPosition.Y + lift + data.figure.Height;
    }

    /// <summary>Above the place where the card is held.</summary>
    public float Top { get; }

    /// <summary>How much of it has colour, from the feet upward.</summary>
    public float Filled { get; set; }

    /// <summary>Above its place, in units of the view. Units that dig stay below.</summary>
    public float Jump { get; set => field = digs ? 0 : value; }

    protected override float Overhang => 150;

    /// <summary>To be put beside it: it lies on the card's cells, under all figures.</summary>
    public FilmView MakeShadow() => new(Films.GhostShadow) { Name = "Shadow", Scale = Vector2.One, Ground = new(AnchoredPosition, 4000), Zoom = shadowSize };

    protected override void Draw(SKCanvas canvas, float opacity)
    {
        paint.ColorFilter = paper;
        paint.Color = SKColors.White.WithAlpha((byte)(255 * opacity));
        for (var side = 0; side < 4; side++)
            DrawAt(canvas, side switch { 0 => -2, 1 => 2, _ => 0 }, side switch { 2 => -2, 3 => 2, _ => 0 });
        paint.ColorFilter = null;
        paint.Color = SKColors.White.WithAlpha((byte)(165 * opacity));
        DrawAt(canvas, 0, 0);
        if (Filled <= 0)
            return;

        paint.Color = SKColors.White.WithAlpha((byte)(255 * opacity));
        canvas.Save();
        canvas.ClipRect(new(-Overhang, -Jump - lift - height * Filled, Overhang, Overhang));
        DrawAt(canvas, 0, 0);
        canvas.Restore();
    }

    protected override void Free() => paint.Dispose();

    private void DrawAt(SKCanvas canvas, float x, float y)
    {
        canvas.Translate(x, y - lift - Jump);
        frame.Draw(canvas, paint);
        canvas.Translate(-x, lift + Jump - y);
    }
}
