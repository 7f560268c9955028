using Engine;
using Look;
using Simulation.Messages;

namespace OrvClient.UI;

/// <summary>A row of a ranking: the place, and how it has changed.</summary>
public abstract class RankingItem<T> : DynamicScrollObject<T>
{
    private static readonly ColorShift plain = new(0, 0, 0.45f);

    protected readonly ImageHSBA positionImage = Kit.Icon((Sprite?)null, 64);
    protected readonly Label ratingPositionText = Kit.BrightValue("", 28);
    protected readonly ImageHSBA variationImage = Kit.Icon((Sprite?)null, 30);
    protected readonly Label variationText = Kit.Value("", 22);

    /// <summary>The first three have medals.</summary>
    protected virtual void Init(IRank rank, int position)
    {
        positionImage.Sprite = position switch { 1 => Medal(Palette.Gold), 3 => Medal(Palette.Orange), _ => Medal(Palette.Silver) };
        positionImage.Shift = position <= 3 ? ImageHSBA.COLOR_NORMAL : plain;
        ratingPositionText.Text = $"{position}";

        variationImage.Active = !rank.IsNew;
        variationText.Active = !rank.IsNew && rank.Variation != 0;
        variationImage.Sprite = Sprite.Icon(rank.Variation switch { 0 => Equal, > 0 => Signs.Up, _ => Signs.Down });
        variationText.Text = rank.Variation > 0 ? $"+{rank.Variation}" : $"{rank.Variation}";
        variationText.Color = rank.Variation > 0 ? Palette.Green.Shade : Palette.Red.Shade;
    }

    private static Sprite Medal(Tone metal) => Sprites.Round(metal);

    private static void Equal(Brush brush) => brush.Cord("M20 40 L60 40", Palette.Grey, 12);
}
