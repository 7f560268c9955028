using Engine;
using static Language.Words;

namespace OrvClient.UI;

internal static class ListPages
{
    /// <summary>A thousand players with the rows that fit into the window.</summary>
    public static Node LongList() => new LongListWindow();

    private sealed class LongListWindow : Window
    {
        public LongListWindow()
        {
            var view = new DynamicScrollRect().High(700);
            Add(Kit.Frame(Member, Kit.Scroll(view)));
            new DynamicScroll<int, NumberRow>(view, static () => new NumberRow(), spacing: 6).ChangeList([.. Enumerable.Range(1, 1000)]);
        }
    }

    private sealed class NumberRow : DynamicScrollObject<int>
    {
        private readonly Label place = Kit.Value();

        public NumberRow()
        {
            this.High(92);
            Add(Kit.Strip(place, Kit.Space(), Kit.Icon(Look.Treasure.Trophy, 56)).Fill());
        }

        public override void UpdateScrollObject(int item, int index)
        {
            base.UpdateScrollObject(item, index);
            place.Text = $"{item}";
        }
    }
}
