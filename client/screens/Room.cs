using Engine;
using Language;
using OrvClient.UI;

namespace OrvClient;

/// <summary>
/// Everything that one subject adds to the menu. What isn't listed here is found by nobody: the menu, home, the gallery,
/// the tests and the bench read nothing else.
/// </summary>
public sealed record Room(string Name)
{
    /// <summary>The page of the menu that the subject has for itself.</summary>
    public Door? Door { get; init; }

    /// <summary>
    /// Made with the menu, in front of its sections. Each hears the message that shows it, or only listens and makes its
    /// windows when they are needed.
    /// </summary>
    public Func<Node>[] Windows { get; init; } = [];

    /// <summary>What stands on home; each has its place there.</summary>
    public Func<Node>[] OnHome { get; init; } = [];

    /// <summary>Large pictures of home, which are baked side by side while the loading screen is shown.</summary>
    public Action[] Pictures { get; init; } = [];

    /// <summary>Other large pictures, which are baked as soon as home is seen.</summary>
    public Action[] LaterPictures { get; init; } = [];

    /// <summary>For the gallery and the tests: each window and each part, alone and with made-up data.</summary>
    public (string Name, Func<Node> Build)[] Pages { get; init; } = [];
}

/// <summary>A section of the menu and its button in the bar below.</summary>
public sealed record Door(MenuStates State, Sprite Icon, Words Name, Func<Section> Open);
