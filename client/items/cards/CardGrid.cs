using System.Numerics;
using Engine;
using Simulation.Messages;

namespace OrvClient.UI;

/// <summary>
/// A sorted collection of cards, as high as its rows. Tiles glide to their new places when the player sorts them anew;
/// inactive ones leave no gap.
/// </summary>
public sealed class CardGrid : Column
{
    private const float Gap = 12;
    private const float TileRatio = 1.26f;
    private const float SortSeconds = 0.35f;

    private readonly int inRow;
    private readonly FlowLayoutGroup flow = new() { SpacingX = Gap, SpacingY = 16, FitsHeight = true };
    private readonly List<CardDisplayer> tiles = [];
    private readonly List<(CardDisplayer Tile, Vector2 From, Vector2 To)> gliding = [];
    private float delta = 1;

    public CardGrid(int inRow = 4)
    {
        this.inRow = inRow;
        FitsHeight = true;
        Add(flow);
    }

    /// <summary>A tile was pressed; never while tiles glide under the finger.</summary>
    public Action<CardDisplayer>? onClicked;

    /// <summary>Marks the cards that can be made better. They are the player's own.</summary>
    public bool ShowsUpgrades { get; init; }

    public OrderTypes OrderType { get; private set; }

    /// <summary>In the order in which they are shown.</summary>
    public IReadOnlyList<CardDisplayer> Tiles => tiles;

    public bool IsSortingOut => delta < 1;

    /// <summary>Adds a card, or shows its new level and amount. <see cref="Sort(OrderTypes, bool)"/> brings it to its place.</summary>
    public CardDisplayer Show(Card card)
    {
        if (Find(card.Type) is { } known)
        {
            known.Refresh(card, 0);
            return known;
        }

        var tile = new CardDisplayer();
        if (ShowsUpgrades)
            tile.Face.ShowUpgrades();
        tile.Initialize(Press, card);
        Take(tile);
        return tile;
    }

    /// <summary>Takes a tile over, also from another grid: a missing card was found.</summary>
    public void Take(CardDisplayer tile)
    {
        tile.Above<CardGrid>()?.Release(tile);
        EndGlide();
        tile.onClicked = Press;
        tiles.Add(tile);
        flow.Add(tile);
        Measure();
    }

    public CardDisplayer? Find(int cardType) => tiles.Find(tile => tile.Card?.Type == cardType);

    /// <param name="glides">The player asked for it, and sees where everything goes.</param>
    public void Sort(OrderTypes order, bool glides = false)
    {
        OrderType = order;
        Sort(order.Comparer(), glides);
    }

    public void Sort(Comparison<CardDisplayer> comparer, bool glides = false)
    {
        glides &= ActiveInTree;
        // A second press goes on from where the tiles are now.
        gliding.Clear();
        if (glides)
        {
            foreach (var tile in tiles)
                gliding.Add((tile, tile.AnchoredPosition, default));
        }

        tiles.Sort(comparer);
        for (var i = 0; i < tiles.Count; i++)
            flow.Insert(i, tiles[i]);
        EndGlide(keepsList: true);
        if (!glides)
            return;

        flow.Arrange();
        for (var i = 0; i < gliding.Count; i++)
            gliding[i] = gliding[i] with { To = gliding[i].Tile.AnchoredPosition };
        flow.Enabled = false;
        delta = 0;
        Glide();
    }

    protected override void Resized()
    {
        base.Resized();
        EndGlide();
        Measure();
    }

    protected override void Update()
    {
        if (!IsSortingOut)
            return;
        delta = Math.Min(1, delta + Stage.RealDelta / SortSeconds);
        Glide();
        if (delta == 1)
            EndGlide();
    }

    protected override void Vanished()
    {
        base.Vanished();
        EndGlide();
    }

    private void Press(CardDisplayer tile)
    {
        if (!IsSortingOut)
            onClicked?.Invoke(tile);
    }

    private void Release(CardDisplayer tile)
    {
        EndGlide();
        tiles.Remove(tile);
    }

    private void Glide()
    {
        var part = Ease.InOut(delta);
        foreach (var (tile, from, to) in gliding)
            tile.AnchoredPosition = Vector2.Lerp(from, to, part);
    }

    /// <summary>Everything lies in its place again.</summary>
    private void EndGlide(bool keepsList = false)
    {
        if (!keepsList)
            gliding.Clear();
        delta = 1;
        flow.Enabled = true;
    }

    private void Measure()
    {
        // A trace less, so that rounding never pushes the last one into the next row.
        var width = (InnerWidth - Gap * (inRow - 1)) / inRow - 0.1f;
        foreach (var tile in tiles)
            tile.Sized(width, width * TileRatio);
    }
}
