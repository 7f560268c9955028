using Engine;
using Look;

namespace OrvClient.UI;

/// <summary>An arrow that hops above something which wants to be pressed.</summary>
public sealed class ArrowController : UI
{
    private const float Hop = 0.8f;

    private readonly ClipPlayer player;
    private readonly ImageHSBA arrow = new(Signs.Down);

    public ArrowController()
    {
        player = new(this) { UsesRealTime = true };
        Active = false;
        Add(arrow);
    }

    /// <param name="parent">Puts the arrow beside the target instead of into it, on the same place.</param>
    public void Designate(Node target, bool parent = false)
    {
        target.Add(this);
        (AnchorMin, AnchorMax, Pivot) = (new(0.5f, 1), new(0.5f, 1), new(0.5f));
        (Size, AnchoredPosition) = (new(56, 56), new(0, 6));
        if (parent && target.Parent != null)
            target.Parent.Insert(target.Parent.Children.Count, this, keepPlace: true);
        Active = true;
    }

    public void Hide() => Active = false;

    protected override void Appeared() => player.Play(
        new Clip(Hop).Move((float y) => arrow.AnchoredPosition = new(0, y), (0, 0), (Hop / 2, 12, Ease.InOut), (Hop, 0, Ease.InOut)), loops: true);

    /// <summary>What lies behind a window doesn't want to be pressed now.</summary>
    protected override void Update() => arrow.Visible = Window.Current is not { } window || IsUnder(window);
}
