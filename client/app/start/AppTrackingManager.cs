namespace OrvClient;

/// <summary>Some phones want the player's permission before a game may be tracked. No desktop does, so the start goes straight on.</summary>
public sealed class AppTrackingManager
{
    public void CheckAppTracking(Action? callback) => callback?.Invoke();

    /// <summary>Whether this is such a phone.</summary>
    public bool IsIOS14() => false;

    /// <summary>Asks such a phone, which answers to the node of this name. Here is nobody to ask.</summary>
    public void IOSRequestAppTrackingTransparency(string objectName)
    {
    }
}
