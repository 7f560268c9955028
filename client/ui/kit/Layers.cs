namespace OrvClient.UI;

/// <summary>What stands in front of what, on the whole stage, from back to front. Screens themselves have no layer.</summary>
public static class Layers
{
    /// <summary>Behind the ground of every screen, so that nobody sees it.</summary>
    public const int Behind = -1;

    /// <summary>The guide of the tutorial: in front of every screen, behind all that opens over it.</summary>
    public const int Guide = 30;

    /// <summary>Small menus over a section and its bars, and the end of a battle.</summary>
    public const int Panels = 40;

    /// <summary>Asks whether the player wants to leave a battle, also after its end.</summary>
    public const int LeaveBattle = 42;

    /// <summary>Covers every scene. The windows in front of it tell why it takes so long.</summary>
    public const int Loading = 45;

    /// <summary>What a player has to answer before anything else.</summary>
    public const int Notices = 49;

    /// <summary>Below the first window. Each stands ten higher than the one before, see <see cref="SubCanvasOrderer"/>.</summary>
    public const int Windows = 50;

    public const int Waiting = 900;
    public const int Hints = 910;

    /// <summary>Rewards on their way to their counters.</summary>
    public const int Flights = 950;
    public const int FloatingTexts = 1000;

    /// <summary>Keeps the player from touching anything.</summary>
    public const int Blocker = 2000;
    public const int Films = 3000;
}
