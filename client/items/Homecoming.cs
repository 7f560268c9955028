namespace OrvClient;

/// <summary>What the last battle has brought, until the player has seen it land at home.</summary>
/// <param name="Trophies">Fewer after a defeat.</param>
/// <param name="ChestSlot">Where the chest lies; -1 without one.</param>
public sealed record Homecoming(int Trophies, int Gold, int ChestSlot);
