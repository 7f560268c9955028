using System.Numerics;

namespace Engine;

/// <summary>
/// Shows a part of its content and lets it be dragged, flung and wheeled. It runs in real time, also in a paused battle.
/// </summary>
public class ScrollView : Node, IPotentialDrag, IBeginDrag, IEndDrag, IWheel
{
    /// <summary>Units that one line of the wheel moves.</summary>
    private const float WheelLine = 80;

    /// <summary>Units a second from which on nobody can aim at what passes.</summary>
    private const float Running = 300;

    private Vector2 dragStart;
    private Vector2 velocity;
    private Vector2 previousPosition;
    private (Vector2 Position, Vector2 Size, Vector2 View) reported;

    /// <param name="content">Hangs from the side where it begins. A layout group takes the length of its children.</param>
    /// <param name="begin">The side where the content begins, which also says in which direction it scrolls; a corner, in both.</param>
    public ScrollView(Node content, Side begin = Side.Top)
    {
        Content = content;
        Horizontal = begin is not (Side.Top or Side.Bottom);
        Vertical = begin is not (Side.Left or Side.Right);
        if (content is LayoutGroup group)
            (group.FitsWidth, group.FitsHeight) = (Horizontal, Vertical);

        var size = content.Size;
        (content.AnchorMin, content.AnchorMax, content.Pivot) = begin switch
        {
            Side.Top => (new Vector2(0, 1), new Vector2(1, 1), new Vector2(0.5f, 1)),
            Side.Bottom => (new(0, 0), new(1, 0), new(0.5f, 0)),
            Side.Left => (new(0, 0), new(0, 1), new(0, 0.5f)),
            Side.Right => (new(1, 0), new(1, 1), new(1, 0.5f)),
            _ => (new(0, 1), new(0, 1), new(0, 1)),
        };
        content.SizeDelta = new(Horizontal ? size.X : 0, Vertical ? size.Y : 0);
        content.AnchoredPosition = Vector2.Zero;
        Viewport.Add(content);
        Add(Viewport);
    }

    public enum Side { Top, Bottom, Left, Right, TopLeft }

    /// <summary>What is outside of it is neither drawn nor touched.</summary>
    public Node Viewport { get; } = new() { Name = "Viewport", Clips = true };
    public Node Content { get; }

    public bool Horizontal { get; set; }
    public bool Vertical { get; set; }
    public MovementType MovementType { get; set; } = MovementType.Elastic;

    /// <summary>Seconds in which the content springs back.</summary>
    public float Elasticity { get; set; } = 0.1f;

    /// <summary>Moves on after a fling.</summary>
    public bool Inertia { get; set; } = true;

    /// <summary>What is left of the speed after a second.</summary>
    public float DecelerationRate { get; set; } = 0.135f;
    public float ScrollSensitivity { get; set; } = 1;

    /// <summary>Leaves drags across its direction to the view around it.</summary>
    public bool SharesDrags { get; set; } = true;

    /// <summary>Units a second.</summary>
    public Vector2 Velocity { get => velocity; set => velocity = value; }
    public bool IsDragging { get; private set; }

    /// <summary>The content has moved or changed its size, by whatever; carries the normalised position.</summary>
    public event Action<Vector2>? PositionChanged;

    /// <summary>The player takes hold of the content: code that moves it should stop.</summary>
    public event Action? DragBegan;

    /// <summary>The content is where this frame will show it, moved or not: time to place what follows it.</summary>
    public event Action? LateUpdated;

    /// <summary>How far the content has been scrolled: (0, 1) shows its upper left corner, (1, 0) its lower right.</summary>
    public Vector2 NormalizedPosition
    {
        get
        {
            var (min, max) = ContentBounds;
            var hidden = max - min - Viewport.Size;
            return new(hidden.X > 0 ? -min.X / hidden.X : 0, hidden.Y > 0 ? -min.Y / hidden.Y : 1);
        }
        set
        {
            Content.Arrange(all: false);
            var (min, max) = ContentBounds;
            var hidden = Vector2.Max(max - min - Viewport.Size, Vector2.Zero);
            SetContentPosition(Content.AnchoredPosition - hidden * value - min);
        }
    }

    /// <summary>Where the content was when the drag began.</summary>
    protected Vector2 ContentStartPosition { get; set; }

    /// <summary>
    /// The content's lower left and upper right corner in the viewport. Content that is smaller counts as large as the
    /// viewport, so that it rests at the side it hangs from.
    /// </summary>
    protected (Vector2 Min, Vector2 Max) ContentBounds
    {
        get
        {
            var view = Viewport.Size;
            var size = Content.Size * Content.Scale;
            var pivot = Content.Pivot;
            var place = view * Vector2.Lerp(Content.AnchorMin, Content.AnchorMax, pivot) + Content.AnchoredPosition;
            size = Vector2.Max(size, view);
            return (place - size * pivot, place + size * (Vector2.One - pivot));
        }
    }

    public void StopMovement() => velocity = Vector2.Zero;

    /// <summary>Makes up for content that has grown or shrunk before what is seen. A drag or a fling goes on undisturbed.</summary>
    public void Shift(Vector2 way)
    {
        Content.AnchoredPosition += way;
        ContentStartPosition += way;
        previousPosition += way;
    }

    public virtual bool TakesDrag(Vector2 way) => !SharesDrags || (Math.Abs(way.X) > Math.Abs(way.Y) ? Horizontal : Vertical);

    public virtual void OnPotentialDrag(PointerEvent e)
    {
        // Such a press stops the content and isn't meant for what happens to lie there.
        if (velocity.Length() > Running)
            e.Presser = e.Clicker = null;
        StopMovement();
    }

    public virtual void OnBeginDrag(PointerEvent e)
    {
        IsDragging = true;
        dragStart = Viewport.FromView(e.Position);
        // Before the start is noted, because a listener may put the content elsewhere.
        DragBegan?.Invoke();
        ContentStartPosition = Content.AnchoredPosition;
    }

    public virtual void OnDrag(PointerEvent e)
    {
        var position = ContentStartPosition + Viewport.FromView(e.Position) - dragStart;
        var offset = CalculateOffset(position - Content.AnchoredPosition);
        position += offset;
        if (MovementType == MovementType.Elastic)
            position -= new Vector2(RubberDelta(offset.X, Viewport.Width), RubberDelta(offset.Y, Viewport.Height));
        SetContentPosition(position);
    }

    public virtual void OnEndDrag(PointerEvent e) => IsDragging = false;

    public virtual void OnWheel(PointerEvent e)
    {
        var lines = e.Wheel;
        if (!Vertical && lines.X == 0)
        {
            // Inside a view that scrolls up and down, the wheel moves that view, and not this one sideways.
            if (Parent?.Above<ScrollView>() is { Vertical: true } around)
            {
                around.OnWheel(e);
                return;
            }
            lines = new(-lines.Y, 0);
        }

        StopMovement();
        var move = -lines * WheelLine * ScrollSensitivity;
        SetContentPosition(Content.AnchoredPosition + move + CalculateOffset(move));
    }

    /// <summary>How far the content, moved by a trial, would have to go back to fill the viewport.</summary>
    protected virtual Vector2 CalculateOffset(Vector2 delta)
    {
        if (MovementType == MovementType.Unrestricted)
            return Vector2.Zero;
        var (min, max) = ContentBounds;
        return new(
            Horizontal ? Offset(min.X + delta.X, max.X + delta.X, Viewport.Width) : 0,
            Vertical ? Offset(min.Y + delta.Y, max.Y + delta.Y, Viewport.Height) : 0);
    }

    /// <summary>Moves the content in the directions that scroll.</summary>
    protected virtual void SetContentPosition(Vector2 position)
    {
        var now = Content.AnchoredPosition;
        Content.AnchoredPosition = new(Horizontal ? position.X : now.X, Vertical ? position.Y : now.Y);
    }

    /// <summary>The further it is pulled, the less it follows.</summary>
    protected static float RubberDelta(float overStretching, float viewSize) =>
        (1 - 1 / (Math.Abs(overStretching) * 0.55f / viewSize + 1)) * viewSize * Math.Sign(overStretching);

    protected override void LateUpdate()
    {
        Content.Arrange(all: false);
        var seconds = Stage.RealDelta;
        if (IsDragging)
        {
            if (Inertia && seconds > 0)
                velocity = Vector2.Lerp(velocity, (Content.AnchoredPosition - previousPosition) / seconds, Math.Min(seconds * 10, 1));
        }
        else
        {
            Glide(seconds);
        }
        previousPosition = Content.AnchoredPosition;

        var now = (Content.AnchoredPosition, Content.Size, Viewport.Size);
        if (now != reported)
        {
            reported = now;
            PositionChanged?.Invoke(NormalizedPosition);
        }

        LateUpdated?.Invoke();
    }

    protected override void Vanished()
    {
        IsDragging = false;
        StopMovement();
    }

    /// <summary>Moves the content in each frame in which nobody drags it.</summary>
    protected virtual void Glide(float seconds)
    {
        var offset = CalculateOffset(Vector2.Zero);
        if (offset == Vector2.Zero && velocity == Vector2.Zero)
            return;

        var position = Content.AnchoredPosition;
        position.X = Glide(position.X, offset.X, ref velocity.X, seconds);
        position.Y = Glide(position.Y, offset.Y, ref velocity.Y, seconds);
        if (MovementType == MovementType.Clamped)
            position += CalculateOffset(position - Content.AnchoredPosition);
        SetContentPosition(position);
    }

    /// <summary>Along one axis: springs back from beyond an end, or slows down.</summary>
    protected float Glide(float position, float offset, ref float speed, float seconds)
    {
        if (offset != 0 && MovementType == MovementType.Elastic)
        {
            var target = position + offset;
            position = Smooth.Damp(position, target, ref speed, Elasticity, seconds);
            if (Math.Abs(speed) >= 1)
                return position;
            speed = 0;
            return Math.Abs(position - target) < 0.5f ? target : position;
        }

        speed = Inertia ? speed * MathF.Pow(DecelerationRate, seconds) : 0;
        if (Math.Abs(speed) < 1)
            speed = 0;
        return position + speed * seconds;
    }

    private static float Offset(float min, float max, float view)
    {
        var offset = min > 0 ? -min : max < view ? view - max : 0;
        // Rounding leaves a trace that would keep the content moving.
        return Math.Abs(offset) < 0.01f ? 0 : offset;
    }
}
