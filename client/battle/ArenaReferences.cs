using System.Numerics;
using Engine;
using SkiaSharp;

namespace OrvClient.Battles;

/// <summary>The ground of the board and the land around it.</summary>
public sealed class ArenaReferences : WorldNode
{
    private readonly Texture? ground;
    private readonly SKPaint paint = new();

    /// <param name="corner">The board's upper left one, in the world.</param>
    public ArenaReferences(Vector3 corner, Texture? ground)
    {
        this.ground = ground;
        Scale = new(1 / UnitMotorBase.Pixel);
        AnchoredPosition = new(corner.X, corner.Y);
        Depth = 100;
    }

    protected override float Overhang => 2000;

    protected override void Draw(SKCanvas canvas, float opacity) => ground?.Draw(canvas, ArenaPrefabData.Land, paint, isSharp: true);

    protected override void Free() => paint.Dispose();
}
