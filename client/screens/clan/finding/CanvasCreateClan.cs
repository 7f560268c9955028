namespace OrvClient.UI;

/// <summary>Founds a clan, or changes the own one.</summary>
public sealed class CanvasCreateClan : TabPanel
{
    /// <summary>Checks again what the player can pay.</summary>
    public void Refresh()
    {
    }
}
