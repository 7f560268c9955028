namespace Simulation.Files;

/// <summary>A content file whose readers rely on more than that it parses.</summary>
public interface IChecked
{
    bool IsValid { get; }
}
