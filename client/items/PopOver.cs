using System.Numerics;
using Engine;

namespace OrvClient.UI;

/// <summary>What opens over something in a list and offers to use it.</summary>
internal static class PopOver
{
    /// <summary>It stands out beyond the sides, and stays in sight, too.</summary>
    private const float Outline = 6;

    /// <summary>Moves it so that it never leaves the list at the sides or the end.</summary>
    public static void StayInside(this Node popOver)
    {
        var list = popOver.Parent!;
        var (lowerLeft, _, upperRight, _) = popOver.Corners;
        var (low, high) = (list.FromView(lowerLeft), list.FromView(upperRight));
        // Nobody can scroll below the last row. A short list ends above the end of its view.
        var end = popOver.Above<ScrollView>() is { } view ? Math.Min(0, list.Height - view.Viewport.Height) : 0;
        popOver.AnchoredPosition += new Vector2(
            Math.Max(Outline - low.X, Math.Min(0, list.Width - Outline - high.X)),
            Math.Max(0, end + Outline - low.Y));
    }
}
