namespace OrvClient.UI;

/// <summary>Where the rows of a list move: UP brings later ones into view, and so does LEFT in a list that lies sideways.</summary>
[Flags]
public enum ScrollDirection
{
    NONE = 1,
    LEFT = 2,
    RIGHT = 4,
    UP = 8,
    DOWN = 16,
}
