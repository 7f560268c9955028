using System.Numerics;

namespace Engine;

/// <summary>One finger, or the mouse with its left button, as it is now. Places are in the view, y upward.</summary>
public sealed class PointerEvent(long id)
{
    public const long Mouse = 0;

    /// <summary>Stays the same from press to release.</summary>
    public long Id { get; } = id;
    public Vector2 Position { get; internal set; }

    /// <summary>The way since the event before.</summary>
    public Vector2 Delta { get; internal set; }
    public Vector2 PressPosition { get; internal set; }

    /// <summary>Lines of the mouse wheel; up and right are positive.</summary>
    public Vector2 Wheel { get; internal set; }

    /// <summary>The topmost node under the press, whichever node handled it.</summary>
    public Node? Pressed { get; internal set; }

    /// <summary>The topmost node under the pointer.</summary>
    public Node? Over { get; internal set; }

    public bool IsDown { get; internal set; }
    public bool IsDragging { get; internal set; }

    /// <summary>Pressed in this frame. A quick tap may begin and end in one.</summary>
    public bool Began { get; internal set; }

    /// <summary>Belongs to a quick series of clicks that began on another node, which lay there before.</summary>
    public bool IsLate { get; internal set; }

    /// <summary>Released in this frame.</summary>
    public bool Ended { get; internal set; }

    /// <summary>The system has taken the finger away; the player hasn't let go.</summary>
    public bool Canceled { get; internal set; }

    internal List<Node> Hovered { get; } = [];
    internal Node? Presser { get; set; }
    internal Node? Clicker { get; set; }
    internal Node? Dragger { get; set; }
}
