namespace OrvClient.UI;

/// <summary>The first steps.</summary>
internal static class TutorialRoom
{
    public static readonly Room Room = new("Tutorial");
}
