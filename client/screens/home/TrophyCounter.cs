using Engine;
using Look;

namespace OrvClient.UI;

/// <summary>The player's trophies beside their cup.</summary>
internal sealed class TrophyCounter : Tally
{
    private readonly Label text = Kit.BrightValue("", 28);

    public TrophyCounter()
    {
        Icon = new ImageHSBA(Treasure.Trophy) { Name = "Cup" };
        text.Color = Palette.Gold.Light;
        text.FitsBox = true;
        Add(Icon.Place(0, 0, 46, 46), text.Place(52, 2, 72, 42));
    }

    public override Node Icon { get; }

    protected override void Show(int amount) => text.Text = $"{amount}";
}
