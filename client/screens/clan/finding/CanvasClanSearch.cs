namespace OrvClient.UI;

/// <summary>Finds a clan to join.</summary>
public sealed class CanvasClanSearch : TabPanel;
