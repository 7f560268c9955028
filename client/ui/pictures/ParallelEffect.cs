using Engine;

namespace OrvClient.UI;

/// <summary>Moves with another node, such as the content of a scroll view. With a factor below 1 it seems to lie further away.</summary>
public sealed class ParallelEffect(Node reference, float factor) : Node
{
    // Late, because scroll views move their content then.
    protected override void LateUpdate() => AnchoredPosition = reference.AnchoredPosition * factor;
}
