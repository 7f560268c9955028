namespace OrvClient.UI;

/// <summary>What others have sent and what the player is told.</summary>
internal static class NoticesRoom
{
    public static readonly Room Room = new("Notices")
    {
        Windows = [static () => new CanvasFloatingErrorText(), static () => new InGameNotificationsManager()],
    };
}
