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
        AnchoredPosition = new System.Numerics.Vector2(offset.y, offset.x) / Const.CELL_SIZE * UnitMotorBase.Pixel;
        Depth = offset.x;
    }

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

/// <summary>The cells that a card takes.</summary>
public sealed class GhostSquareMotor : WorldNode
{
    private const float Rim = 10;

    private readonly float side;
    private readonly Texture square;
    private readonly SKPaint paint = new();

    /// <param name="cells">On each side.</param>
    public GhostSquareMotor(int cells, TeamColorPrefabData teamColor)
    {
        side = cells * UnitMotorBase.Pixel + Rim;
        Depth = 5000;
        square = Texture.Bake(side, side, canvas =>
        {
            canvas.Translate(side / 2, side / 2);
            Aims.Square(canvas, side - 4);
        }, UI.Sprite.Scale, margin: 2);
        paint.ColorFilter = SKColorFilter.CreateBlendMode(Brush.Mix(SKColors.White, teamColor.customColor.rgbColor, 0.25f), SKBlendMode.Modulate);
    }

    protected override float Overhang => 200;

    protected override void Draw(SKCanvas canvas, float opacity) => square.Draw(canvas, new(-side / 2, -side / 2, side / 2, side / 2), paint);

    protected override void Free()
    {
        paint.Dispose();
        square.Dispose();
    }
}

/// <summary>How far a spell will reach, and how far it will roll.</summary>
public sealed class GhostReach : WorldNode
{
    private readonly float radius;
    private readonly float way;
    private readonly Texture area;
    private readonly SKPaint paint = new();

    public GhostReach(FXGhost spell)
    {
        const float unit = UnitMotorBase.Pixel / Const.CELL_SIZE;
        (radius, way) = (spell.radius * unit, spell.speed * spell.steps * unit);
        area = Texture.Bake(2 * radius, 2 * radius + way, canvas =>
        {
            canvas.Translate(radius, radius + way);
            if (way == 0)
            {
                Aims.Reach(canvas, radius);
                return;
            }

            // Where it rolls: paler with every cell.
            using var lane = new SKPaint { IsAntialias = true };
            lane.Shader = SKShader.CreateLinearGradient(
                default, new(0, -way), [Palette.Sky.Light.WithAlpha(150), Palette.Sky.Light.WithAlpha(50)], SKShaderTileMode.Clamp);
            var box = new SKRect(-radius + 2, -way - radius + 2, radius - 2, radius - 2);
            canvas.DrawRoundRect(box, radius, radius, lane);
            lane.Shader = null;
            lane.IsStroke = true;
            lane.StrokeWidth = 4;
            lane.Color = SKColors.White;
            canvas.DrawRoundRect(box, radius, radius, lane);
        }, UI.Sprite.Scale, margin: 2);
    }

    protected override float Overhang => 1200;

    protected override void Draw(SKCanvas canvas, float opacity) => area.Draw(canvas, new(-radius, -radius - way, radius, radius), paint);

    protected override void Free()
    {
        paint.Dispose();
        area.Dispose();
    }
}
