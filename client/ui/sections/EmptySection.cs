using Engine;
using Language;
using Look;

namespace OrvClient.UI;

/// <summary>A section in which nothing lives yet.</summary>
public abstract class EmptySection : Section
{
    protected EmptySection(Words name)
    {
        var notice = Kit.Title(Words.ComingSoon, 40);
        notice.Color = Palette.Paper.Light;
        Add(new ImageHSBA(Sprites.Quilt), Kit.Title(name, 64).Place(60, 520, 600, 90), notice.Place(60, 620, 600, 60));
    }
}
