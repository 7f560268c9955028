namespace OrvClient.UI.Chest;

/// <summary>How far the opening of a chest has come.</summary>
public enum ChestState
{
    Null = 0,
    WaitingServer = 1,
    WaitingTap = 2,
    Shake = 3,
    Opening = 4,
    Idle = 5,
    Spiting = 6,
    Closing = 7,
    Closed = 8,
    Exit = 9,
}

/// <summary>What the thing that came out last is doing.</summary>
public enum CardState
{
    Null = 0,
    ShowingCardClassic = 1,
    ShowingCardLegendary = 2,
    PostShowingCardLegendary = 3,
    Idle = 4,
    ShowingAll = 5,
}
