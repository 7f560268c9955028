using Simulation.Utils;

namespace Simulation.Cards;

/// <summary>What shows where a card will act while it is held over the board: a spell or units.</summary>
public sealed class Ghost
{
    public FXGhost? spell;
    public List<UnitGhost>? units;
}

public sealed class FXGhost
{
    public int radius;
    public int speed;
    public int steps;
}

public sealed class UnitGhost
{
    public int type;

    /// <summary>From the place where the card is held.</summary>
    public Vector2i position;
}
