namespace OrvClient.UI;

/// <summary>The trophy road, from the first arena to the last league.</summary>
internal static class RoadRoom
{
    public static readonly Room Room = new("Road");
}
