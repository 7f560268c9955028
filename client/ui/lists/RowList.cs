using Engine;

namespace OrvClient.UI;

/// <summary>A list of any length with few rows, see <see cref="DynamicScroll{T, TObject}"/>. Made by Kit.List.</summary>
public sealed class RowList<T> : Node
{
    private readonly DynamicScroll<T, DynamicScrollObject<T>> list;

    /// <param name="hasGround">Lies in a hollow of a window's paper. Without one, rows lie on the ground of a section.</param>
    public RowList(Func<DynamicScrollObject<T>> row, float spacing, bool hasGround, int pageSize, Action<int>? nextPage)
    {
        Add(hasGround ? Kit.Scroll(Scroll).Fill() : Scroll.Fill());
        list = new(Scroll, row, spacing, pageSize: pageSize, onNextPage: nextPage);
    }

    public DynamicScrollRect Scroll { get; } = new();

    /// <summary>Shows these, and stays where the player reads.</summary>
    /// <param name="from">The item on top, where the player should read on instead.</param>
    public void Show(IEnumerable<T> items, int? from = null) => list.ChangeList([.. items], from ?? -1);

    /// <summary>Lets the rows appear one after the other, from the top.</summary>
    public void PopEach(float delay) => Scroll.Content.PopEach(delay, list.Rows);

    /// <summary>Appends a page that was asked for.</summary>
    public void AddPage(IEnumerable<T> items, int page) => list.AddList(items, page);
}
