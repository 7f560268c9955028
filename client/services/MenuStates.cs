namespace OrvClient;

/// <summary>What the menu shows.</summary>
public enum MenuStates
{
    None = -1,
    Battle = 2,
    Cards = 3,
    Waiting = 4,
    Store = 5,
    Social = 6,
    Loading = 7,
}
