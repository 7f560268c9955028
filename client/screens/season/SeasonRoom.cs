namespace OrvClient.UI;

/// <summary>The month's pass, its bank, and today's challenges.</summary>
internal static class SeasonRoom
{
    public static readonly Room Room = new("Season");
}
