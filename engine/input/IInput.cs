using System.Numerics;

namespace Engine;

public enum PointerPhases { Down, Move, Up, Cancel }

/// <summary>The keys that mean something to the engine; letters arrive as text.</summary>
public enum Keys
{
    Other, Escape, Enter, Tab, Backspace, Delete, Left, Right, Up, Down, Home, End, PageUp, PageDown, A, C, V, X, Z,
}

/// <summary>Command is the key of shortcuts: Control, or Command on a Mac.</summary>
[Flags]
public enum KeyModifiers { None = 0, Shift = 1, Command = 2, Alt = 4 }

/// <summary>
/// What a window or a test tells the stage, on the main thread and before the frame that answers it. Positions are in
/// the view, y upward like those of nodes.
/// </summary>
public interface IInput
{
    /// <summary>Pointer 0 is the left mouse button, which also moves while nothing is pressed; the others are fingers.</summary>
    void Pointer(long id, PointerPhases phase, Vector2 position);

    /// <summary>Lines turned: x to the right, y upward (away from the player).</summary>
    void Wheel(Vector2 position, Vector2 lines);

    void Key(Keys key, KeyModifiers modifiers, bool isRepeat);

    /// <summary>Typed characters; only while the window's text input is on.</summary>
    void Text(string text);
}
