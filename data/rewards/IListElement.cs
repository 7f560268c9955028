namespace Simulation.Messages;

/// <summary>A goal on an ordered list of thresholds.</summary>
public interface IListElement
{
    int Value { get; }

    /// <summary>The goal's entry in the presentation registry.</summary>
    int PrefabDataID { get; }
}
