using Engine;

namespace OrvClient.UI;

/// <summary>
/// A layer of a window's own: parts that stand in front of everything else in it, or behind it, and rise with it.
/// </summary>
/// <param name="sortingLayerModifier">Steps in front of the window, or behind it; fewer than ten, where the next one stands.</param>
public sealed class SubCanvasOrderer(int sortingLayerModifier) : Node
{
    private Window? window;

    public void SortingLayerModifier(int order) => Order = order + sortingLayerModifier;

    protected override void Appeared()
    {
        window = Above<Window>();
        window?.Attach(this);
    }

    protected override void Vanished() => window?.Detach(this);
}
