using System.Numerics;

namespace Engine;

/// <summary>
/// Turns raw presses and moves into the events of nodes. The window and the test host report what happens, in the
/// view's units with y upward; it reaches the nodes at the beginning of the next frame.
/// </summary>
public sealed class Pointers
{
    /// <summary>A press that moves further than this becomes a drag.</summary>
    public const float DragThreshold = 10;

    private enum Kinds { Press, Move, Release, Cancel, Wheel }

    private readonly Stage stage;
    private readonly List<(Kinds Kind, long Id, Vector2 Value)> reports = [];
    private readonly List<PointerEvent> pointers = [];
    private readonly List<PointerEvent> touches = [];

    internal Pointers(Stage stage) => this.stage = stage;

    /// <summary>What is pressed now or was released in this frame, oldest first.</summary>
    public IReadOnlyList<PointerEvent> Touches => touches;

    /// <summary>When off, a second finger does nothing while the first is down.</summary>
    public bool MultiTouch { get; set; } = true;

    public void Press(long id, Vector2 position) => reports.Add((Kinds.Press, id, position));
    public void Release(long id, Vector2 position) => reports.Add((Kinds.Release, id, position));

    public void Move(long id, Vector2 position)
    {
        // A mouse may report a thousand moves a second; the last one counts.
        if (reports.Count > 0 && reports[^1].Kind == Kinds.Move && reports[^1].Id == id)
            reports[^1] = (Kinds.Move, id, position);
        else
            reports.Add((Kinds.Move, id, position));
    }

    /// <summary>The system took the pointer away: the press ends without a click.</summary>
    public void Cancel(long id) => reports.Add((Kinds.Cancel, id, default));

    /// <summary>Lines of the wheel, where the mouse is.</summary>
    public void Wheel(Vector2 lines) => reports.Add((Kinds.Wheel, PointerEvent.Mouse, lines));

    internal void Dispatch()
    {
        foreach (var pointer in pointers)
        {
            pointer.Began = pointer.Ended = false;
            pointer.Delta = pointer.Wheel = Vector2.Zero;
        }
        touches.RemoveAll(static touch => !touch.IsDown);

        // Handlers may report something themselves; that waits for the next frame.
        var count = reports.Count;
        for (var i = 0; i < count; i++)
            Dispatch(reports[i].Kind, reports[i].Id, reports[i].Value);
        reports.RemoveRange(0, count);
    }

    private void Dispatch(Kinds kind, long id, Vector2 value)
    {
        var pointer = Known(id);
        if (pointer == null)
        {
            if (kind is Kinds.Release or Kinds.Cancel)
                return;
            pointer = new(id) { Position = kind == Kinds.Wheel ? default : value };
            pointers.Add(pointer);
        }

        switch (kind)
        {
            case Kinds.Press when !pointer.IsDown && (MultiTouch || !pointers.Exists(other => other.IsDown)):
                MoveTo(pointer, value);
                Press(pointer);
                break;
            case Kinds.Move:
                MoveTo(pointer, value);
                Drag(pointer);
                break;
            case Kinds.Release when pointer.IsDown:
                MoveTo(pointer, value);
                Drag(pointer);
                Release(pointer, mayClick: true);
                break;
            case Kinds.Cancel when pointer.IsDown:
                Release(pointer, mayClick: false);
                break;
            case Kinds.Wheel:
                pointer.Wheel = value;
                pointer.Over = TopmostAt(pointer.Position);
                Send<IWheel>(Handler<IWheel>(pointer.Over), pointer, static (node, e) => node.OnWheel(e));
                break;
        }
    }

    private PointerEvent? Known(long id)
    {
        foreach (var pointer in pointers)
            if (pointer.Id == id)
                return pointer;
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

        pointer.Presser = Handler<IPointerDown>(pointer.Pressed) ?? Handler<IPointerUp>(pointer.Pressed);
        pointer.Clicker = Handler<IPointerClick>(pointer.Pressed);
        pointer.Dragger = Handler<IDrag>(pointer.Pressed);
        Send<IPointerDown>(pointer.Presser, pointer, static (node, e) => node.OnPointerDown(e));
        Send<IPotentialDrag>(pointer.Dragger, pointer, static (node, e) => node.OnPotentialDrag(e));
    }

    private static void Drag(PointerEvent pointer)
    {
        if (!pointer.IsDown || pointer.Dragger == null)
            return;
        if (!pointer.IsDragging)
        {
            if (Vector2.Distance(pointer.Position, pointer.PressPosition) < DragThreshold)
                return;
            pointer.IsDragging = true;
            pointer.Clicker = null;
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

    private void Release(PointerEvent pointer, bool mayClick)
    {
        pointer.IsDown = false;
        pointer.Ended = true;
        Send<IPointerUp>(pointer.Presser, pointer, static (node, e) => node.OnPointerUp(e));
        if (mayClick && pointer.Clicker != null && pointer.Clicker == Handler<IPointerClick>(pointer.Over))
            Send<IPointerClick>(pointer.Clicker, pointer, static (node, e) => node.OnPointerClick(e));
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
            Send<IPointerEnter>(node, pointer, static (node, e) => node.OnPointerEnter(e));
        }
    }

    private Node? TopmostAt(Vector2 point)
    {
        for (var i = stage.Roots.Count - 1; i >= 0; i--)
            if (stage.Roots[i].Hit(point) is { } hit)
                return hit;
        return null;
    }

    private static Node? Handler<T>(Node? node) where T : IPointerHandler
    {
        while (node != null && !(node is T && node.Enabled))
            node = node.Parent;
        return node;
    }

    private static void Send<T>(Node? node, PointerEvent e, Action<T, PointerEvent> call) where T : class, IPointerHandler
    {
        if (node is not T handler || !node.ActiveInTree || !node.Enabled)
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
