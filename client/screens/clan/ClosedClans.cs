using Engine;
using Language;
using Look;

namespace OrvClient.UI;

/// <summary>Covers the clans during a player's first steps.</summary>
internal sealed class ClosedClans : Node
{
    public ClosedClans()
    {
        Touchable = true;
        var text = Kit.Title(Words.ClansOpenSoon, 28);
        text.Wraps = true;
        Add(
            new ImageHSBA(Sprites.Quilt), new ImageHSBA(Sprites.Rays(Palette.White.WithAlpha(60))).Place(-40, 120, 800, 800),
            Kit.Icon(Emblems.Of(1, 7)).Place(220, 360, 280, 280), Kit.Icon(Signs.Lock).Place(400, 530, 120, 120),
            Kit.Title(Words.FriendsAreWaiting, 54).Place(30, 680, 660, 70), text.Place(60, 756, 600, 84));
    }
}
