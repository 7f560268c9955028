using Engine;
using Look;

namespace OrvClient.UI;

/// <summary>The player's trophies beside their cup.</summary>
internal sealed class TrophyCounter : Tally
{
    private readonly Label text = Kit.BrightValue("", 26);

    public TrophyCounter()
    {
        Icon = new ImageHSBA(Treasure.Trophy) { Name = "Cup" };
        text.Color = Palette.Gold.Light;
        text.FitsBox = true;
        Add(Icon.Place(0, 0, 38, 38), text.Place(44, 0, 80, 36));
    }

    public override Node Icon { get; }

    protected override void Show(int amount) => text.Text = $"{amount}";
}
