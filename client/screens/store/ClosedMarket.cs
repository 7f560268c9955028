using Engine;
using Language;
using Look;

namespace OrvClient.UI;

/// <summary>Covers the store during a player's first steps.</summary>
internal sealed class ClosedMarket : Node
{
    public ClosedMarket()
    {
        var text = Kit.Title(Words.MarketOpensSoon, 26);
        text.Wraps = true;
        Add(
            new ImageHSBA(Sprites.Rays(Palette.Teal.Light.WithAlpha(90))).Place(-40, 100, 800, 800),
            Kit.Icon(Signs.Store).Place(230, 370, 260, 260),
            Kit.Icon(Signs.Lock).Place(400, 530, 120, 120),
            Kit.Title(Words.MarketIsClosed, 44).Place(40, 680, 640, 70),
            text.Place(60, 750, 600, 70));
    }
}
