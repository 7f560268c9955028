using System.Numerics;

namespace Engine;

public partial class Node
{
    /// <summary>
    /// Stops the pointer: what lies behind gets nothing. Nodes that handle pointer events always do; a panel that only covers
    /// something has to be told.
    /// </summary>
    public bool Touchable { get; set; }

    /// <summary>The least size of the touch area, about the middle of a smaller node. Fingers need 80.</summary>
    public float TouchSize { get; set; }

    /// <summary>The pointer reaches through it and all below it to what lies behind.</summary>
    public bool LetsPointerThrough { get; set; }

    public Node() => Touchable = this is IPointerHandler;

    /// <summary>The topmost touchable node at a point of the view, among this one and all below it in its layer.</summary>
    internal Node? Hit(Vector2 point)
    {
        if (!entered || !Visible || LetsPointerThrough)
            return null;
        if (!Clips || Contains(point))
        {
            var drawn = DrawnChildren;
            for (var i = drawn.Count - 1; i >= 0; i--)
            {
                if (drawn[i].Order == null && drawn[i].Hit(point) is { } hit)
                    return hit;
            }
        }
        return Touchable && IsTouched(point) ? this : null;
    }

    private bool IsTouched(Vector2 point)
    {
        if (TouchSize == 0)
            return Contains(point);
        var margin = Vector2.Max(new Vector2(TouchSize) - Size, Vector2.Zero) / 2;
        var own = FromView(point);
        return own.X >= -margin.X && own.Y >= -margin.Y && own.X < Size.X + margin.X && own.Y < Size.Y + margin.Y;
    }
}
