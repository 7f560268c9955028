using Engine;
using Look;
using Simulation.Messages;

namespace OrvClient.UI;

/// <summary>A place in a ranking, the first three in their metal, and how it has changed since yesterday. A newcomer has no change.</summary>
internal sealed class RankPlace : Node
{
    private readonly bool showsChange;
    private readonly ImageHSBA medal = new() { Name = "Medal" };
    private readonly Label textPlace = Kit.BrightValue("", 26);
    private readonly ImageHSBA arrow = new() { Name = "Change" };
    private readonly Label textChange = new("", 18);

    public RankPlace(bool showsChange)
    {
        this.showsChange = showsChange;
        this.Sized(68, 88);
        textPlace.FitsBox = textChange.FitsBox = true;
        arrow.Active = textChange.Active = showsChange;
        Add(medal.Place(7, showsChange ? 4 : 15, 54, 58), textPlace.Place(11, showsChange ? 6 : 17, 46, 48), arrow.Place(6, 64, 22, 22), textChange.Place(26, 62, 42, 26));
    }

    /// <summary>What a place is written on.</summary>
    public static Sprite Medal(int position) =>
        Sprites.Round(position switch { 1 => Palette.Gold, 2 => Palette.Silver, 3 => Palette.Orange, _ => Palette.Slate });

    /// <param name="position">From 1; unknown below.</param>
    public void Show(int position)
    {
        medal.Sprite = Medal(position);
        textPlace.Text = position < 0 ? "?" : $"{position}";
    }

    public void Show(IRank rank, int position)
    {
        Show(position);
        if (!showsChange)
            return;

        arrow.Active = !rank.IsNew;
        textChange.Active = !rank.IsNew && rank.Variation != 0;
        textChange.Text = $"{rank.Variation:+0;-0}";
        arrow.Sprite = Sprite.Icon(rank.Variation switch { 0 => Same, > 0 => Signs.Up, _ => Signs.Down });
        arrow.Place(rank.Variation == 0 ? 23 : 4, 64, 22, 22);
        textChange.Color = rank.Variation > 0 ? Palette.Green.Shade : Palette.Red.Shade;
    }

    private static void Same(Brush brush) => brush.Cord("M20 40 L60 40", Palette.Grey, 12);
}
