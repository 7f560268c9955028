namespace Simulation.Messages;

/// <summary>An entry of a ranking, of players or of clans.</summary>
public interface IRank
{
    GuidMessage Id { get; }

    /// <summary>Places gained since the last ranking.</summary>
    int Variation { get; set; }

    bool IsNew { get; set; }

    /// <summary>From 1.</summary>
    int Position { get; set; }
}
