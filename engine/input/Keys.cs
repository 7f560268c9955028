namespace Engine;

/// <summary>The keys that mean something to the engine; letters arrive as text.</summary>
public enum Keys
{
    Other, Escape, Enter, Tab, Backspace, Delete, Left, Right, Up, Down, Home, End, PageUp, PageDown, A, C, V, X, Z,
}

/// <summary>Command is the key of shortcuts: Control, or Command on a Mac.</summary>
[Flags]
public enum KeyModifiers { None = 0, Shift = 1, Command = 2, Alt = 4 }
