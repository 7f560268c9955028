using Engine;
using Look;

namespace OrvClient.UI;

/// <summary>Hops over a full bar of copies, in step with all others: this card can be made better.</summary>
public sealed class UpgradeArrow : ImageHSBA
{
    private const float Hop = 0.8f;
    private const float Top = 9;

    /// <param name="size">Of the arrow; it stands over the right end of what it lies in.</param>
    public UpgradeArrow(float size = 52) : base(Signs.Up)
    {
        Name = "CanUpgrade";
        AnchorMin = AnchorMax = new(1, 1);
        Pivot = new(0.5f, 0.25f);
        Size = new(size, size);
        AnchoredPosition = new(-14, 0);
    }

    protected override void Update()
    {
        var phase = (float)(Stage.RealTime / Hop % 1);
        AnchoredPosition = new(-14, Top * 4 * phase * (1 - phase));
    }
}
