using System.Numerics;
using Engine;
using Look;
using SkiaSharp;

namespace OrvClient.Battles;

/// <summary>What stays of a tower until the end of the battle.</summary>
public sealed class TowerRuin : WorldNode
{
    private readonly TeamFrame frame;
    private readonly SKPaint paint = new() { IsAntialias = true };

    public TowerRuin(Vector3 place, TeamSheet ruin)
    {
        frame = ruin.Frames(Motion.Idle, 0)[0];
        Scale = new(1 / UnitMotorBase.Pixel);
        AnchoredPosition = new(place.X, place.Y);
        Depth = place.Z;
    }

    protected override float Overhang => 150;

    protected override void Draw(SKCanvas canvas, float opacity) => frame.Draw(canvas, paint);

    protected override void Free() => paint.Dispose();
}
