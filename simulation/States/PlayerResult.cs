using Simulation.Utils;

namespace Simulation.States;

/// <summary>What a battle brought one player.</summary>
public sealed record PlayerResult
{
    public BattleResults result { get; init; }
    public int gold { get; init; }
    public int ratingDelta { get; init; }
    public int chestType { get; init; }
    public int chestLevel { get; init; }

    /// <summary>Crowns that count for the player's progress; 0 in matches that give none.</summary>
    public int crowns { get; init; }

    /// <summary>Crowns won on the board.</summary>
    public int points { get; init; }
}
