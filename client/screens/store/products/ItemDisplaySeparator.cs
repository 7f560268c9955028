using Look;

namespace OrvClient.UI;

/// <summary>The plus between two things of a product. The more things there are, the less room it takes.</summary>
internal sealed class ItemDisplaySeparator() : ImageHSBA(Signs.Plus)
{
    private static readonly float[] widthForItemCount = [54, 54, 42, 30];

    public float WantedWidth { get; private set; } = widthForItemCount[^1];

    public void Refresh(int itemCount)
    {
        if (itemCount >= 1 && itemCount <= widthForItemCount.Length)
            WantedWidth = widthForItemCount[itemCount - 1];
    }
}
