using System.Numerics;

namespace Engine;

/// <summary>Places that fit into the line that makes a node: new Label("Play").Place(40, 20, 200, 60).</summary>
public static class Placing
{
    /// <summary>The measures of a drawn screen: from the parent's upper left corner, y downward. The pivot is the middle.</summary>
    public static T Place<T>(this T node, float x, float y, float width, float height) where T : Node
    {
        node.Pivot = new(0.5f);
        node.Hold(new(0, 1), new(0, 1), new(width, height), new(x + width / 2, -y - height / 2));
        return node;
    }

    /// <summary>Fills the parent, less a margin.</summary>
    public static T Fill<T>(this T node, float left = 0, float top = 0, float right = 0, float bottom = 0) where T : Node
    {
        var margins = new Vector2(-left - right, -top - bottom);
        node.Hold(Vector2.Zero, Vector2.One, margins, new Vector2(left, bottom) + margins * node.Pivot);
        return node;
    }
}
