using Engine;
using Simulation.Display;

namespace OrvClient.UI;

/// <summary>Everything that a card or a unit can do, in groups of two columns. What doesn't fit is scrolled.</summary>
internal sealed class StatList : Node
{
    private readonly float tallest;
    private readonly Action<List<DisplayInfo>>? showUnit;
    private readonly Column content = new() { Padding = new(7, 4, 7, 8), Spacing = 4 };
    private readonly ScrollView view;
    private readonly List<DisplayInfoGroup> shown = [];

    /// <param name="tallest">Of the whole list, in units.</param>
    /// <param name="showUnit">Opens what one of several units can do.</param>
    public StatList(float tallest, Action<List<DisplayInfo>>? showUnit = null)
    {
        (this.tallest, this.showUnit) = (tallest, showUnit);
        view = new(content);
        Add(new ImageHSBA(Sprites.Tray) { Name = "Ground" }, view.Fill(3, 4, 3, 4), new ScrollEdges(view));
    }

    /// <param name="showUpgradeInfo">Tells what the next level adds.</param>
    /// <param name="counts">The same card at another level: its figures run to the new ones.</param>
    public void Show(List<StatGroup> groups, bool showUpgradeInfo, bool counts = false)
    {
        for (var i = 0; i < groups.Count; i++)
        {
            if (i == shown.Count)
            {
                shown.Add(new(showUnit));
                content.Add(shown[i]);
            }

            shown[i].Active = true;
            shown[i].Init(groups[i], showUpgradeInfo, counts);
        }

        for (var i = groups.Count; i < shown.Count; i++)
            shown[i].Active = false;

        content.Arrange();
        this.High(Math.Min(tallest, content.PreferredHeight + 8));
        if (!counts)
            view.NormalizedPosition = new(0, 1);
    }
}
