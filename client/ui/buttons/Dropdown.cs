using Engine;
using Look;

namespace OrvClient.UI;

/// <summary>One of several names. A press unfolds them all below it, and what follows in the column makes room.</summary>
public sealed class Dropdown : Column
{
    private const float RowHeight = 76;
    private const float RowSpacing = 6;

    /// <summary>Half a row tells that the list goes on.</summary>
    private const float MostRows = 4.5f;

    private readonly BlockButton button = Kit.Quiet(null).High(92);
    private readonly Column rows = new() { Padding = new(6), Spacing = RowSpacing };
    private readonly Node list;
    private readonly List<string> options = [];

    /// <summary>The player has chosen another one.</summary>
    public Action<int>? onValueChanged;

    public Dropdown()
    {
        this.High(0);
        (FitsHeight, Spacing) = (true, 8);
        var arrow = Kit.Icon(Arrow).Sized(48, 48);
        arrow.AnchorMin = arrow.AnchorMax = new(1, 0.5f);
        arrow.AnchoredPosition = new(-44, 0);
        button.Face.Add(arrow);
        button.Label.Fill(left: 76, right: 76);
        button.Label.Literal = true;
        list = Kit.Scroll(new ScrollView(rows));
        list.Active = false;
        button.onClick += () => list.Active = !list.Active;
        Add(button, list);
    }

    /// <summary>The place of the chosen one.</summary>
    public int Value
    {
        get;
        set
        {
            field = value;
            button.Label.PostText = Selected;
        }
    }

    public string Selected => options[Value];

    /// <param name="names">At least one.</param>
    public void AddOptions(IEnumerable<string> names, int chosen = 0)
    {
        foreach (var name in names)
        {
            var (row, index) = (Kit.Quiet(null).High(RowHeight), options.Count);
            (row.Label.Literal, row.Label.PostText) = (true, name);
            row.onClick += () => Choose(index);
            options.Add(name);
            rows.Add(row);
        }

        list.High(Math.Min(options.Count, MostRows) * (RowHeight + RowSpacing) + 14);
        Value = chosen;
    }

    private void Choose(int index)
    {
        list.Active = false;
        if (index == Value)
            return;
        Value = index;
        onValueChanged?.Invoke(index);
    }

    private static void Arrow(Brush brush) => brush.Cord("M20 30 L40 50 L60 30", Palette.Sky, 13);
}
