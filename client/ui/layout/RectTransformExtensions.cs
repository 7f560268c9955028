using System.Numerics;
using Engine;

namespace OrvClient.UI;

/// <summary>
/// Whether a node can be seen through a viewport, or on the screen when none is given. Only its corners count: what reaches
/// over two opposite sides of the view isn't found.
/// </summary>
public static class RectTransformExtensions
{
    public static bool IsVisibleFrom(this Node rect, Node? viewport = null) => rect.CountCornersVisibleFrom(viewport) > 0;

    public static bool IsFullyVisibleFrom(this Node rect, Node? viewport = null) => rect.CountCornersVisibleFrom(viewport) == 4;

    public static int CountCornersVisibleFrom(this Node rect, Node? viewport = null)
    {
        var (lowerLeft, upperLeft, upperRight, lowerRight) = rect.Corners;
        var count = 0;
        foreach (var corner in (ReadOnlySpan<Vector2>)[lowerLeft, upperLeft, upperRight, lowerRight])
        {
            if (viewport?.Contains(corner) ?? IsOnScreen(corner, rect.Stage.ViewSize))
                count++;
        }

        return count;
    }

    private static bool IsOnScreen(Vector2 point, Vector2 screen) => point is { X: >= 0, Y: >= 0 } && point.X < screen.X && point.Y < screen.Y;
}
