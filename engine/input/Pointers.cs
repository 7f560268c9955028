using System.Numerics;

namespace Engine;

/// <summary>Turns raw presses and moves into the events of nodes.</summary>
public sealed class Pointers
{
    /// <summary>A press that moves further than this becomes a drag.</summary>
    public const float DragThreshold = 10;

    private const float DoubleClickSeconds = 0.3f;

    private readonly Stage stage;
    private readonly List<PointerEvent> pointers = [];
    private readonly List<PointerEvent> touches = [];
    private Node? lastClicker;
    private Vector2 lastClickPosition;
    private double lastClickTime;
    private double lastReleaseTime;

    internal Pointers(Stage stage) => this.stage = stage;

    /// <summary>What is pressed now or was released in this frame, oldest first.</summary>
    public IReadOnlyList<PointerEvent> Touches => touches;

    /// <summary>When off, a second finger does nothing while the first is down.</summary>
    public bool MultiTouch { get; set; } = true;

    internal void BeginFrame()
    {
        foreach (var pointer in pointers)
        {
            pointer.Began = pointer.Ended = false;
            pointer.Delta = pointer.Wheel = Vector2.Zero;
        }
        touches.RemoveAll(static touch => !touch.IsDown);
    }

    internal void Handle(long id, PointerPhases phase, Vector2 position)
    {
        var pointer = Known(id);
        if (phase == PointerPhases.Down && !MultiTouch && touches.Exists(static other => other.IsDown))
            return;
        if (pointer == null)
        {
            // Only the mouse moves before it presses.
            if (phase != PointerPhases.Down && id != PointerEvent.Mouse)
                return;
            pointer = new(id) { Position = position };
            pointers.Add(pointer);
        }

        switch (phase)
        {
            case PointerPhases.Down when !pointer.IsDown:
                MoveTo(pointer, position);
                Press(pointer);
                break;
            case PointerPhases.Move:
                MoveTo(pointer, position);
                Drag(pointer);
                break;
            case PointerPhases.Up when pointer.IsDown:
                MoveTo(pointer, position);
                Drag(pointer);
                Release(pointer, mayClick: true);
                break;
            case PointerPhases.Cancel when pointer.IsDown:
                Release(pointer, mayClick: false);
                break;
        }
    }

    internal void Turn(Vector2 position, Vector2 lines)
    {
        Handle(PointerEvent.Mouse, PointerPhases.Move, position);
        var mouse = Known(PointerEvent.Mouse)!;
        mouse.Wheel = lines;
        Send<IWheel>(Handler<IWheel>(mouse.Over), mouse, static (node, e) => node.OnWheel(e));
    }

    private PointerEvent? Known(long id)
    {
        foreach (var pointer in pointers)
        {
            if (pointer.Id == id)
                return pointer;
        }

        return null;
    }

    private void MoveTo(PointerEvent pointer, Vector2 position)
    {
        pointer.Delta = position - pointer.Position;
        pointer.Position = position;
        Hover(pointer, TopmostAt(position));
    }

    private void Press(PointerEvent pointer)
    {
        pointer.IsDown = pointer.Began = true;
        pointer.IsDragging = false;
        pointer.PressPosition = pointer.Position;
        pointer.Pressed = pointer.Over;
        if (!touches.Contains(pointer))
            touches.Add(pointer);
        if (stage.TextField is { } field && pointer.Pressed?.IsUnder(field) != true)
            field.Leave();

        var clicker = Handler<IPointerClick>(pointer.Pressed);
        pointer.IsLate = lastClicker != null && stage.RealTime - lastReleaseTime < DoubleClickSeconds
            && Vector2.Distance(pointer.Position, lastClickPosition) < DragThreshold
            && Handler<IPointerClick>(TopmostAt(lastClickPosition)) != lastClicker;
        // The first click has just closed or opened a window there. A player who clicks two or three times by habit didn't mean
        // what is there now.
        if (pointer.IsLate && (stage.RealTime - lastClickTime < DoubleClickSeconds || clicker is IPointerClick { TakesHaste: false }))
            return;

        pointer.Presser = Handler<IPointerDown>(pointer.Pressed) ?? Handler<IPointerUp>(pointer.Pressed);
        pointer.Clicker = clicker;
        pointer.Dragger = Handler<IDrag>(pointer.Pressed);
        for (var node = Handler<IPotentialDrag>(pointer.Pressed); node != null; node = Handler<IPotentialDrag>(node.Parent))
            Send<IPotentialDrag>(node, pointer, static (node, e) => node.OnPotentialDrag(e));
        Send<IPointerDown>(pointer.Presser, pointer, static (node, e) => node.OnPointerDown(e));
    }

    private static void Drag(PointerEvent pointer)
    {
        if (!pointer.IsDown || pointer.Dragger is not { Enabled: true })
            return;
        if (!pointer.IsDragging)
        {
            if (Vector2.Distance(pointer.Position, pointer.PressPosition) < DragThreshold)
                return;
            pointer.IsDragging = true;
            pointer.Clicker = null;
            pointer.Dragger = Taker(pointer.Dragger, pointer.Position - pointer.PressPosition);
            if (pointer.Presser != pointer.Dragger)
            {
                Send<IPointerUp>(pointer.Presser, pointer, static (node, e) => node.OnPointerUp(e));
                pointer.Presser = null;
            }
            Send<IBeginDrag>(pointer.Dragger, pointer, static (node, e) => node.OnBeginDrag(e));
        }
        if (pointer.Delta != Vector2.Zero)
            Send<IDrag>(pointer.Dragger, pointer, static (node, e) => node.OnDrag(e));
    }

    /// <summary>The nearest node that wants a drag in this direction, or the nearest of all when none does.</summary>
    private static Node Taker(Node nearest, Vector2 way)
    {
        for (var node = nearest; node != null; node = Handler<IDrag>(node.Parent))
        {
            if (((IDrag)node).TakesDrag(way))
                return node;
        }

        return nearest;
    }

    private void Release(PointerEvent pointer, bool mayClick)
    {
        pointer.IsDown = false;
        pointer.Ended = true;
        pointer.Canceled = !mayClick;
        lastReleaseTime = stage.RealTime;
        Send<IPointerUp>(pointer.Presser, pointer, static (node, e) => node.OnPointerUp(e));
        if (mayClick && pointer.Clicker != null && pointer.Clicker == Handler<IPointerClick>(pointer.Over))
        {
            (lastClicker, lastClickPosition, lastClickTime) = (pointer.Clicker, pointer.Position, stage.RealTime);
            Send<IPointerClick>(pointer.Clicker, pointer, static (node, e) => node.OnPointerClick(e));
        }

        if (pointer.IsDragging)
            Send<IEndDrag>(pointer.Dragger, pointer, static (node, e) => node.OnEndDrag(e));

        pointer.IsDragging = false;
        pointer.Presser = pointer.Clicker = pointer.Dragger = null;
        if (pointer.Id == PointerEvent.Mouse)
            return;
        // A lifted finger is over nothing.
        Hover(pointer, null);
        pointers.Remove(pointer);
    }

    private static void Hover(PointerEvent pointer, Node? over)
    {
        pointer.Over = over;
        for (var i = pointer.Hovered.Count - 1; i >= 0; i--)
        {
            var node = pointer.Hovered[i];
            if (over != null && over.IsUnder(node))
                continue;
            pointer.Hovered.RemoveAt(i);
            Send<IPointerExit>(node, pointer, static (node, e) => node.OnPointerExit(e));
        }
        for (var node = over; node != null; node = node.Parent)
        {
            if (pointer.Hovered.Contains(node))
                continue;
            pointer.Hovered.Add(node);
            if (node.Enabled)
                Send<IPointerEnter>(node, pointer, static (node, e) => node.OnPointerEnter(e));
        }
    }

    private Node? TopmostAt(Vector2 point)
    {
        var layers = stage.Layers();
        for (var i = layers.Count - 1; i >= 0; i--)
        {
            if (layers[i].Hit(point) is { } hit)
                return hit;
        }

        return null;
    }

    /// <summary>The node itself or the nearest above it that answers this kind of event.</summary>
    private static Node? Handler<T>(Node? node) where T : IPointerHandler
    {
        while (node != null && !(node is T && node.Enabled))
            node = node.Parent;
        return node;
    }

    /// <summary>A node that has been switched off since the press still hears that it ended.</summary>
    private static void Send<T>(Node? node, PointerEvent e, Action<T, PointerEvent> call) where T : class, IPointerHandler
    {
        if (node is not T handler || !node.ActiveInTree)
            return;
        try
        {
            call(handler, e);
        }
        catch (Exception error)
        {
            Log.Exception(error, $"{node.Path} failed in {typeof(T).Name}.");
        }
    }
}
