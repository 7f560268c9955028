using Engine;
using Simulation.Messages;

namespace OrvClient.UI;

/// <summary>One list of a ranking, with the own row on a board at its edge while the real one is out of sight.</summary>
internal sealed class RankingBoard<T> : Node where T : class, IRank
{
    private const float BoardHeight = 118;
    private const float Tolerance = 10;

    private readonly RowList<T> list;
    private readonly RankingItem<T> holder;
    private readonly Node board = new() { Name = "Own row", Active = false };
    private readonly float spacing;
    private T? own;
    private Sides shownSide;

    public RankingBoard(Func<RankingItem<T>> row, float spacing, Action<int> nextPage)
    {
        this.spacing = spacing;
        list = Kit.List(100, row, spacing, hasGround: false, pageSize: ConfigData.config.RankingResultPageSize, nextPage: nextPage);
        holder = row();
        board.Add(new ImageHSBA(MenuPictures.Shelf), holder.Place(12, 9, 696, RankingItem<T>.RowHeight));
        // The copy is only looked at.
        board.Touchable = true;
        Add(list.Fill(left: 12, right: 12), board);
        list.Scroll.LateUpdated += PlaceBoard;
    }

    public void Show(IEnumerable<T> ranks, T? ownRank)
    {
        own = ownRank;
        if (own != null)
            holder.Init(own, own.Position);
        list.Show(ranks, from: 0);
        PlaceBoard();
    }

    public void AddPage(IEnumerable<T> ranks, int page) => list.AddPage(ranks, page);

    public void ShowNothing()
    {
        own = null;
        list.Show([]);
        PlaceBoard();
    }

    private void PlaceBoard()
    {
        var side = own == null ? Sides.None : SideOf(own.Position - 1);
        if (side == shownSide)
            return;
        shownSide = side;
        board.Active = side != Sides.None;
        if (board.Active)
            board.Place(0, side == Sides.Up ? 0 : Height - BoardHeight, 720, BoardHeight);
    }

    /// <summary>Behind which edge the row lies.</summary>
    private Sides SideOf(int row)
    {
        var top = spacing + row * (RankingItem<T>.RowHeight + spacing);
        var seen = list.Scroll.Content.AnchoredPosition.Y;
        if (seen >= top + Tolerance)
            return Sides.Up;
        return seen + list.Scroll.Viewport.Height < top + RankingItem<T>.RowHeight - Tolerance ? Sides.Down : Sides.None;
    }

    private enum Sides
    {
        None,
        Up,
        Down,
    }
}
