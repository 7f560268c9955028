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
            var list = Kit.List(700, static () => new NumberRow());
            Add(Kit.Frame(Member, list));
            list.Show(Enumerable.Range(1, 1000));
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
