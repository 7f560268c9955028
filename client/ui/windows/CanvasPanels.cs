using Engine;

namespace OrvClient.UI;

/// <summary>Holds popups, and is there only while one of them is shown.</summary>
public sealed class CanvasPanels : Node
{
    public CanvasPanels(params PopUp[] panels)
    {
        StartsHidden = true;
        Add(panels);
        foreach (var panel in panels)
        {
            panel.onShoPopUp += () => Active = true;
            panel.onHidePopUp += () => Active = Array.Exists(panels, static other => other.ActiveInTree);
        }
    }
}
