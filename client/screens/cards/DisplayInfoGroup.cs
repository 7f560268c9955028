using Engine;
using Language;
using Simulation.Display;

namespace OrvClient.UI;

/// <summary>Some lines about a card under one title.</summary>
internal sealed class DisplayInfoGroup : Column
{
    private readonly Action<List<DisplayInfo>>? showUnit;
    private readonly LanguageUpdater textName = Kit.QuietText(null, 24).High(36);
    private readonly FlowLayoutGroup displayInfoContainer = new() { SpacingX = 6, SpacingY = 4, FitsHeight = true };
    private readonly List<DisplayInfoController> lines = [];

    public DisplayInfoGroup(Action<List<DisplayInfo>>? showUnit)
    {
        this.showUnit = showUnit;
        FitsHeight = true;
        Add(textName, displayInfoContainer);
    }

    public void Init(StatGroup group, bool showUpgradeInfo, bool counts)
    {
        textName.Word = group.Title;
        for (var i = 0; i < group.Rows.Count; i++)
        {
            if (i == lines.Count)
            {
                lines.Add(new(showUnit));
                displayInfoContainer.Add(lines[i]);
            }

            lines[i].Active = true;
            lines[i].Init(group.Rows[i], showUpgradeInfo, showImageBackground: i % 4 > 1, counts);
        }

        for (var i = group.Rows.Count; i < lines.Count; i++)
            lines[i].Active = false;
    }
}
