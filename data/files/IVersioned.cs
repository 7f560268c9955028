namespace Simulation.Files;

/// <summary>A record that is a content file of its own.</summary>
public interface IVersioned
{
    int Version { get; set; }
}
