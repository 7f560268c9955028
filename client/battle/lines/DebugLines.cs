using System.Numerics;
using Engine;
using SkiaSharp;

namespace OrvClient.Battles;

/// <summary>Shows the lines of <see cref="Battles.Draw"/> over a board. No player's battle has it.</summary>
public sealed class DebugLines : WorldNode
{
    private readonly List<(Vector3 From, Vector3 To, SKColor Color, long Frame, double Until)> lines = [];
    private readonly SKPaint paint = new() { IsAntialias = true, StrokeWidth = 2, StrokeCap = SKStrokeCap.Round };

    public DebugLines() => (Scale, Depth) = (new(1 / UnitMotorBase.Pixel), -100);

    /// <summary>The one on the stage, if any.</summary>
    public static DebugLines? Shown { get; private set; }

    public IEnumerable<(Vector3 From, Vector3 To, SKColor Color)> Lines => lines.Select(static line => (line.From, line.To, line.Color));

    protected override float Overhang => 2000;

    /// <param name="duration">Seconds; it is seen in this frame at least.</param>
    public void Line(Vector3 from, Vector3 to, SKColor color, float duration = 0) => lines.Add((from, to, color, Stage.Frame, Stage.Time + duration));

    protected override void Created() => Shown = this;

    protected override void Destroyed()
    {
        if (Shown == this)
            Shown = null;
    }

    protected override void Update() => lines.RemoveAll(line => line.Frame < Stage.Frame && line.Until <= Stage.Time);

    protected override void Draw(SKCanvas canvas, float opacity)
    {
        const float unit = UnitMotorBase.Pixel;
        foreach (var (from, to, color, _, _) in lines)
        {
            paint.Color = color;
            canvas.DrawLine(from.X * unit, -from.Y * unit, to.X * unit, -to.Y * unit, paint);
        }
    }

    protected override void Free() => paint.Dispose();
}
