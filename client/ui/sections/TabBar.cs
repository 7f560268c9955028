using Engine;

namespace OrvClient.UI;

/// <summary>The wooden trough in which tabs lie.</summary>
public abstract class TabBar : UI
{
    private const float BarHeight = 80;

    protected TabBar(IEnumerable<ButtonTab> buttons)
    {
        var row = new Row();
        foreach (var button in buttons)
            row.Add(button);
        Add(new ImageHSBA(Sprites.Tabs) { Name = "Trough" }, row.Fill(6, 6, 6, 6));
        this.High(BarHeight);
    }
}
