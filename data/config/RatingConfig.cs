namespace Simulation.Messages;

public sealed partial class RatingConfig
{
    /// <summary>The first zone that holds the rating.</summary>
    public RatingZone GetZone(int rating) =>
        Zones.FirstOrDefault(zone => zone.Rating.In(rating))
        ?? throw new ArgumentOutOfRangeException(nameof(rating), rating, "No rating zone holds it.");
}
