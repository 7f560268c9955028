using Language;

namespace OrvClient;

/// <summary>The game's own server can't start, and the player may be able to do something about it.</summary>
/// <param name="text">What to do, in the player's language.</param>
/// <param name="details">In the server's own words.</param>
public sealed class ObstacleException(Words text, string details) : Exception(details)
{
    public Words Text { get; } = text;
}
