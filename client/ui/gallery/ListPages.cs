using Engine;
using Look;
using static Language.Words;

namespace OrvClient.UI;

internal static class ListPages
{
    /// <summary>A thousand players with the rows that fit into the window.</summary>
    public static Node LongList() => new LongListWindow();

    /// <summary>A list that lies sideways, one with rows of different heights, and pages that are taller than their view.</summary>
    public static Node OtherLists()
    {
        var (sideways, upright) = (new DynamicScrollRect(isSideways: true), new DynamicScrollRect().High(400));
        var column = Kit.Column(Hollow(sideways, 150), Kit.Scroll(upright), Hollow(TallPages(), 500));
        column.Padding = new(16, 60, 16, 16);
        column.Spacing = 24;
        foreach (var view in new[] { sideways, upright })
            new DynamicScroll<int, UnevenRow>(view, () => new(view.Horizontal), spacing: 10).ChangeList([.. Enumerable.Range(1, 1000)]);
        return column;
    }

    private static Node Hollow(ScrollView view, float height)
    {
        var hollow = new Node().High(height);
        hollow.Add(new ImageHSBA(Sprites.Tray), view.Fill(4, 4, 4, 4));
        return hollow;
    }

    private static ScrollRectFixed TallPages()
    {
        const float width = 680;
        Tone[] tones = [Talk.Wish, Talk.Welcome, Talk.Challenge];
        var content = new Node().Place(0, 0, tones.Length * width, 6 * 110 + 10);
        for (var page = 0; page < tones.Length; page++)
        {
            for (var line = 0; line < 6; line++)
            {
                var row = new ImageHSBA(Sprites.Row(tones[page])).Place(page * width + 6, line * 110 + 10, width - 12, 100);
                row.Add(Kit.Value($"{page + 1}.{line + 1}"));
                content.Add(row);
            }
        }

        var pages = new ScrollRectFixed(content, isTall: true);
        pages.MoveToPosition(0);
        return pages;
    }

    private sealed class LongListWindow : Window
    {
        public LongListWindow()
        {
            var list = Kit.List(700, static () => new NumberRow());
            Add(Kit.Frame(Member, list));
            list.Show(Enumerable.Range(1, 1000));
        }
    }

    private sealed class UnevenRow : DynamicScrollObject<int>
    {
        private readonly Label place = Kit.Value();
        private readonly bool isSideways;

        public UnevenRow(bool isSideways)
        {
            this.isSideways = isSideways;
            Add(new ImageHSBA(Sprites.Row()), place);
        }

        public override void UpdateScrollObject(int item, int index)
        {
            base.UpdateScrollObject(item, index);
            place.Text = $"{item}";
            var size = 70 + index % 3 * 45;
            if (isSideways)
                this.Place(0, 6, size + 20, 130);
            else
                this.High(size);
        }
    }

    private sealed class NumberRow : DynamicScrollObject<int>
    {
        private readonly Label place = Kit.Value();

        public NumberRow()
        {
            this.High(92);
            Add(Kit.Strip(place, Kit.Space(), Kit.Icon(Treasure.Trophy, 56)).Fill());
        }

        public override void UpdateScrollObject(int item, int index)
        {
            base.UpdateScrollObject(item, index);
            place.Text = $"{item}";
        }
    }
}
