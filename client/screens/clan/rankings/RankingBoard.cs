using Engine;
using Simulation.Messages;

namespace OrvClient.UI;

/// <summary>One list of a ranking, with the own row on a board at its edge while the real one is out of sight.</summary>
internal sealed class RankingBoard<T> : Node where T : class, IRank
{
    private const float BoardHeight = 118;

    /// <summary>Below the row at the lower edge, where the menu's raised tab reaches over the board.</summary>
    private const float TabHeight = 16;
    private const float Tolerance = 10;

    private readonly RowList<T> list;
    private readonly RankingItem<T> holder;
    private readonly RankingItem<T> scout;
    private readonly Node board = new() { Name = "Own row", Active = false };
    private readonly float spacing;
    private T? own;
    private int ownRow;
    private Sides shownSide;

    public RankingBoard(Func<RankingItem<T>> row, float spacing, Action<int> nextPage)
    {
        this.spacing = spacing;
        list = Kit.List(100, row, spacing, hasGround: false, pageSize: ConfigData.config.RankingResultPageSize, nextPage: nextPage);
        holder = row();
        // Never seen: it knows which pictures a row will show.
        scout = row();
        scout.Active = false;
        board.Add(new ImageHSBA(MenuPictures.Shelf), holder.Place(12, 9, 696, RankingItem<T>.RowHeight));
        // The copy is only looked at.
        board.Touchable = holder.LetsPointerThrough = true;
        Add(list.Fill(left: 12, right: 12), board, scout.Place(12, 0, 696, RankingItem<T>.RowHeight));
        list.Scroll.LateUpdated += PlaceBoard;
    }

    public void Show(IReadOnlyCollection<T> ranks, T? ownRank)
    {
        Prepare(ranks);
        list.Show(ranks, from: 0);
        ShowOwn(ownRank, ranks);
    }

    public void AddPage(IReadOnlyCollection<T> ranks, int page)
    {
        Prepare(ranks);
        list.AddPage(ranks, page);
    }

    /// <summary>Every answer tells the own rank anew.</summary>
    /// <param name="ranks">All that the list holds. The own row stands where it was when its page came, which may be another place by now.</param>
    public void ShowOwn(T? ownRank, IEnumerable<T> ranks)
    {
        own = ownRank;
        if (own != null)
            holder.Init(own, own.Position);
        ownRow = ranks.ToList().FindIndex(rank => rank.Id.Equals(own?.Id));
        PlaceBoard();
    }

    public void ShowNothing()
    {
        own = null;
        list.Show([]);
        PlaceBoard();
    }

    /// <summary>Faces, flags and emblems are baked before anybody scrolls to them.</summary>
    private void Prepare(IReadOnlyCollection<T> ranks)
    {
        foreach (var rank in ranks)
        {
            scout.Init(rank, rank.Position);
            foreach (var (sprite, size) in ImageHSBA.Below(scout))
                sprite.BakeAside(size);
        }
    }

    private void PlaceBoard()
    {
        var side = own == null ? Sides.None : ownRow < 0 ? Sides.Down : SideOf(ownRow);
        if (side == shownSide)
            return;
        shownSide = side;
        board.Active = side != Sides.None;
        if (side == Sides.Up)
            board.Place(0, 0, 720, BoardHeight);
        else if (side == Sides.Down)
            board.Place(0, Height - BoardHeight - TabHeight, 720, BoardHeight + TabHeight);
    }

    /// <summary>Behind which edge the row lies.</summary>
    private Sides SideOf(int row)
    {
        var top = spacing + row * (RankingItem<T>.RowHeight + spacing);
        var seen = list.Scroll.Content.AnchoredPosition.Y;
        if (seen >= top + Tolerance)
            return Sides.Up;
        return seen + list.Scroll.Viewport.Height < top + RankingItem<T>.RowHeight ? Sides.Down : Sides.None;
    }

    private enum Sides
    {
        None,
        Up,
        Down,
    }
}
