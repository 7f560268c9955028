using System.Numerics;

namespace Engine;

/// <summary>
/// Where a node stands: a rectangle held by anchors in its parent's, as on every screen of the game. Y points up,
/// except in Place, which takes the measures of drawn screens.
/// </summary>
public partial class Node
{
    private Vector2 anchorMin;
    private Vector2 anchorMax = Vector2.One;
    private Vector2 pivot = new(0.5f);
    private Vector2 anchoredPosition;
    private Vector2 sizeDelta;
    private Vector2 scale = Vector2.One;
    private float rotation;

    private bool dirty = true;
    private Vector2 size;
    private Matrix3x2 toParent;
    private Matrix3x2 toView;

    /// <summary>The lower left anchor, as a share of the parent's size. A new node fills its parent.</summary>
    public Vector2 AnchorMin { get => anchorMin; set => Change(ref anchorMin, value); }

    /// <summary>The upper right anchor.</summary>
    public Vector2 AnchorMax { get => anchorMax; set => Change(ref anchorMax, value); }

    /// <summary>The point that position, scale and rotation are about, as a share of the own size.</summary>
    public Vector2 Pivot { get => pivot; set => Change(ref pivot, value); }

    /// <summary>The pivot, counted from its place between the anchors.</summary>
    public Vector2 AnchoredPosition { get => anchoredPosition; set => Change(ref anchoredPosition, value); }

    /// <summary>The size, less the distance between the anchors.</summary>
    public Vector2 SizeDelta
    {
        get => sizeDelta;
        set
        {
            Change(ref sizeDelta, value);
            SizeChanged();
        }
    }

    public Vector2 Scale { get => scale; set => Change(ref scale, value); }

    /// <summary>Degrees, counter-clockwise.</summary>
    public float Rotation
    {
        get => rotation;
        set
        {
            if (rotation == value)
                return;
            rotation = value;
            Dirty();
        }
    }

    /// <summary>Multiplies the opacity of everything below.</summary>
    public float Opacity { get; set; } = 1;

    /// <summary>The size in own units. Setting it moves the sides about the pivot.</summary>
    public Vector2 Size
    {
        get
        {
            Clean();
            return size;
        }
        set => SizeDelta = value - Spread;
    }

    public float Width { get => Size.X; set => Size = new(value, Size.Y); }
    public float Height { get => Size.Y; set => Size = new(Size.X, value); }

    /// <summary>How far the lower left corner is from the lower left anchor.</summary>
    public Vector2 OffsetMin
    {
        get => anchoredPosition - sizeDelta * pivot;
        set
        {
            var change = value - OffsetMin;
            SizeDelta -= change;
            AnchoredPosition += change * (Vector2.One - pivot);
        }
    }

    /// <summary>How far the upper right corner is from the upper right anchor.</summary>
    public Vector2 OffsetMax
    {
        get => anchoredPosition + sizeDelta * (Vector2.One - pivot);
        set
        {
            var change = value - OffsetMax;
            SizeDelta += change;
            AnchoredPosition += change * pivot;
        }
    }

    /// <summary>The pivot in the view.</summary>
    public Vector2 Position
    {
        get => ToView(Size * pivot);
        set => AnchoredPosition = (Parent?.FromView(value) ?? value) - AnchorPoint;
    }

    /// <summary>From own units (origin lower left, y up) to the view.</summary>
    public Vector2 ToView(Vector2 point)
    {
        Clean();
        return Vector2.Transform(point, toView);
    }

    public Vector2 FromView(Vector2 point)
    {
        Clean();
        return Matrix3x2.Invert(toView, out var back) ? Vector2.Transform(point, back) : Vector2.Zero;
    }

    /// <summary>Whether a point of the view lies in the rectangle.</summary>
    public bool Contains(Vector2 viewPoint)
    {
        Clean();
        if (!Matrix3x2.Invert(toView, out var back))
            return false;
        var point = Vector2.Transform(viewPoint, back);
        return point.X >= 0 && point.Y >= 0 && point.X < size.X && point.Y < size.Y;
    }

    /// <summary>The corners in the view: lower left, upper left, upper right, lower right.</summary>
    public (Vector2 LowerLeft, Vector2 UpperLeft, Vector2 UpperRight, Vector2 LowerRight) Corners =>
        (ToView(Vector2.Zero), ToView(new(0, Size.Y)), ToView(Size), ToView(new(Size.X, 0)));

    /// <summary>The own size has changed. Layout groups and texts listen.</summary>
    protected virtual void Resized() { }

    private Vector2 ParentSize => Parent?.Size ?? StageOrNull?.ViewSize ?? Stage.View;
    private Vector2 Spread => ParentSize * (anchorMax - anchorMin);
    private Vector2 AnchorPoint => ParentSize * (anchorMin + (anchorMax - anchorMin) * pivot);

    internal void Hold(Vector2 newAnchorMin, Vector2 newAnchorMax, Vector2 newSizeDelta, Vector2 newPosition)
    {
        (anchorMin, anchorMax, sizeDelta, anchoredPosition) = (newAnchorMin, newAnchorMax, newSizeDelta, newPosition);
        Dirty();
        SizeChanged();
    }

    private void Change(ref Vector2 field, Vector2 value)
    {
        if (field == value)
            return;
        field = value;
        Dirty();
    }

    // A dirty node has only dirty nodes below it, so that the walk can stop early.
    private void Dirty()
    {
        if (dirty)
            return;
        dirty = true;
        foreach (var child in children)
            child.Dirty();
    }

    private void Clean()
    {
        if (!dirty)
            return;
        var parentView = Matrix3x2.Identity;
        if (Parent != null)
        {
            Parent.Clean();
            parentView = Parent.toView;
        }

        var before = size;
        size = Spread + sizeDelta;
        toParent = Matrix3x2.CreateTranslation(-size * pivot)
            * Matrix3x2.CreateScale(scale)
            * Matrix3x2.CreateRotation(rotation * MathF.PI / 180)
            * Matrix3x2.CreateTranslation(AnchorPoint + anchoredPosition);
        toView = toParent * parentView;
        dirty = false;
        if (size != before)
            Resized();
    }

    private (Vector2 Position, Vector2 Size) Place() => (Position, Size);

    private void Restore((Vector2 Position, Vector2 Size) place)
    {
        Size = place.Size;
        Position = place.Position;
    }
}
