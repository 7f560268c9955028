using Simulation.Display;

namespace OrvClient.UI;

/// <summary>What one of a card's units can do, over the card's own window.</summary>
internal sealed class ContainerExtraInfo : Window
{
    private readonly Frame frame;
    private readonly StatList list = new(tallest: 700);

    public ContainerExtraInfo()
    {
        frame = Kit.Frame(null, list);
        frame.Ribbon.Active = true;
        Add(frame);
    }

    public void OnShow(List<DisplayInfo> unit, bool showUpgradeInfo)
    {
        var type = unit.Find(static row => row.unitType != 0)?.unitType ?? 0;
        if (ConfigExtraData.TryGetUnit(type, out var record))
            frame.Title.Word = record.unitName;
        list.Show(StatGroup.OfUnit(unit), showUpgradeInfo);
        Show();
    }
}
