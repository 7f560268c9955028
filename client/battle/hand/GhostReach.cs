using Engine;
using Look;
using OrvClient.UI;
using Simulation.Cards;
using Simulation.Utils;
using SkiaSharp;

namespace OrvClient.Battles;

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
        }, Sprite.Scale, margin: 2);
    }

    protected override float Overhang => 1200;

    protected override void Draw(SKCanvas canvas, float opacity)
    {
        paint.Color = SKColors.White.WithAlpha((byte)(255 * opacity));
        area.Draw(canvas, new(-radius, -radius - way, radius, radius), paint);
    }

    protected override void Free()
    {
        paint.Dispose();
        area.Dispose();
    }
}
