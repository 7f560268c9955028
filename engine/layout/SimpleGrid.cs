using System.Numerics;

namespace Engine;

/// <summary>
/// Cells of one size, so many in a row, hanging from the middle of the upper side. It moves its children as soon as they
/// change and leaves them their sizes.
/// </summary>
public sealed class SimpleGrid : Node
{
    public enum Alignment
    {
        /// <summary>A short last row begins below the first column.</summary>
        Left = 0,

        /// <summary>Each row is centred.</summary>
        Center = 1,
    }

    private static readonly Vector2 upperMiddle = new(0.5f, 1);

    private readonly List<Node> cells = [];

    public Alignment alignment { get; set; }

    /// <summary>The place of the first cell.</summary>
    public Vector2 offSet { get; set; }
    public Vector2 cellSize { get; set; }

    /// <summary>Between cells and between rows.</summary>
    public Vector2 spacing { get; set; }
    public int countForRow { get; set; } = 1;

    /// <summary>Takes the size of all cells.</summary>
    public bool contentSizeFilter { get; set; }

    /// <summary>Needed only after a measure has changed.</summary>
    public void ReorderChildren()
    {
        cells.Clear();
        foreach (var child in Children)
        {
            if (child.Active)
                cells.Add(child);
        }

        if (contentSizeFilter)
            Size = SizeOfCells() * Scale;

        var position = offSet;
        for (var first = 0; first < cells.Count; first += countForRow)
        {
            var count = Math.Min(countForRow, cells.Count - first);
            position.X = GetPivote_X(count) + offSet.X;
            for (var i = first; i < first + count; i++)
            {
                cells[i].AnchorMin = cells[i].AnchorMax = cells[i].Pivot = upperMiddle;
                cells[i].AnchoredPosition = position;
                position.X += cellSize.X + spacing.X;
            }
            position.Y -= cellSize.Y + spacing.Y;
        }
    }

    /// <summary>The middle of the first cell in a row of so many, counted from the middle of the grid.</summary>
    public float GetPivote_X(int amountObjects)
    {
        var count = alignment == Alignment.Left ? countForRow : amountObjects;
        return -(count - 1) * (cellSize.X + spacing.X) / 2;
    }

    protected override void ChildrenChanged()
    {
        if (Enabled)
            ReorderChildren();
    }

    private Vector2 SizeOfCells()
    {
        if (cells.Count == 0)
            return Vector2.Zero;
        var counts = new Vector2(Math.Min(countForRow, cells.Count), (cells.Count + countForRow - 1) / countForRow);
        return cellSize * counts + spacing * (counts - Vector2.One);
    }
}
