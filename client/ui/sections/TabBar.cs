using Engine;
using Look;

namespace OrvClient.UI;

/// <summary>The wooden trough in which tabs lie.</summary>
public abstract class TabBar : UI
{
    private static readonly Sprite trough = new((canvas, rect) =>
    {
        var brush = new Brush(canvas);
        using var path = Brush.Box(rect, 20);
        brush.Outline(path);
        brush.Fill(path, Palette.Wood.Shade);
        brush.Edge(path, Palette.Wood.Deep, 5);
    });

    protected TabBar(IEnumerable<ButtonTab> buttons)
    {
        var row = new Row();
        foreach (var button in buttons)
            row.Add(button);
        Add(new ImageHSBA(trough) { Name = "Trough" }, row.Fill(6, 6, 6, 6));
        this.High(Tabs.Height);
    }
}
