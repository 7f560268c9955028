using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>How a node is drawn: below its children, or lifted out of its parent as a layer.</summary>
public partial class Node
{
    /// <summary>
    /// Lifts the node with all below it out of its parent as a layer, one of the whole stage: the highest is in front,
    /// equal ones follow the tree, and what has no order is 0. A layer isn't clipped by the viewports above it.
    /// </summary>
    public int? Order { get; set; }

    /// <summary>A viewport: what is below it is drawn, and can be hit, only inside its rectangle.</summary>
    public bool Clips { get; set; }

    /// <summary>The children from back to front. Pointer hits go the opposite way.</summary>
    protected internal virtual IReadOnlyList<Node> DrawnChildren => children;

    /// <summary>How far Draw reaches beyond the rectangle. Further away from the viewport it isn't called.</summary>
    protected virtual float Overhang => 0;

    /// <summary>
    /// Draws the node itself, below its children. The canvas has its origin at the node's upper left corner, y downward;
    /// opacity is that of the node and all above it.
    /// </summary>
    protected virtual void Draw(SKCanvas canvas, float opacity) { }

    /// <summary>From the space of Draw (origin upper left, y down) to the view with y down.</summary>
    internal SKMatrix DrawMatrix
    {
        get
        {
            Clean();
            var (m, height) = (toView, size.Y);
            return new(
                m.M11, -m.M21, height * m.M21 + m.M31,
                -m.M12, m.M22, (StageOrNull?.ViewSize ?? Stage.View).Y - height * m.M22 - m.M32,
                0, 0, 1);
        }
    }

    /// <summary>The upright rectangle around the node in the view with y down.</summary>
    internal SKRect DrawBounds(float overhang)
    {
        var m = DrawMatrix;
        var middle = m.MapPoint(size.X / 2, size.Y / 2);
        var half = size / 2 + new Vector2(overhang);
        var x = MathF.Abs(m.ScaleX) * half.X + MathF.Abs(m.SkewX) * half.Y;
        var y = MathF.Abs(m.SkewY) * half.X + MathF.Abs(m.ScaleY) * half.Y;
        return new(middle.X - x, middle.Y - y, middle.X + x, middle.Y + y);
    }

    internal SKRect DrawReach => DrawBounds(Overhang);

    internal void RunDraw(SKCanvas canvas, float opacity)
    {
        var saved = canvas.SaveCount;
        try
        {
            Draw(canvas, opacity);
        }
        catch (Exception error)
        {
            // What it has clipped would stay clipped for all others.
            canvas.RestoreToCount(saved);
            Log.Exception(error, $"{Path} failed in Draw.");
        }
    }
}
