using Engine;

namespace OrvClient.UI;

/// <summary>The things of a product side by side, with a plus between them.</summary>
internal class ItemRow : Node
{
    /// <summary>Several things stay near each other; one alone has the whole row.</summary>
    protected virtual float WidestItem => Children.Count > 1 ? Height * 2.2f : Width;

    public void Show(IReadOnlyList<ItemDisplay> items)
    {
        Clear();
        foreach (var item in items)
        {
            if (Children.Count > 0)
            {
                var separator = new ItemDisplaySeparator();
                separator.Refresh(items.Count);
                Add(separator);
            }

            Add(item);
        }

        Resized();
    }

    protected override void Resized()
    {
        var count = Children.Count(static part => part is ItemDisplay);
        if (count == 0)
            return;

        var separators = Children.OfType<ItemDisplaySeparator>().Sum(static separator => separator.WantedWidth);
        var one = Math.Min((Width - separators) / count, WidestItem);
        var x = (Width - one * count - separators) / 2;
        foreach (var part in Children)
        {
            if (part is ItemDisplaySeparator { WantedWidth: var plus })
                part.Place(x, (Height - plus) / 2, plus, plus);
            else
                part.Place(x, 0, one, Height);
            x += part.Width;
        }
    }
}
