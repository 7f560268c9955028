using Engine;
using Language;
using Look;

namespace OrvClient.UI;

/// <summary>A name on cloth, as wide as the name needs.</summary>
public sealed class Ribbon : Node
{
    private const float Least = 280;

    private readonly ImageHSBA cloth;

    public Ribbon(Words? title, Tone? tone = null, float fontSize = 36)
    {
        cloth = new(Sprites.Ribbon(tone ?? Palette.Blue));
        Label = new(title, fontSize) { Outline = Palette.Ink, FitsBox = true, Narrowest = 0.85f };
        AnchorMin = AnchorMax = new(0.5f, 1);
        Height = fontSize + 32;
        Add(cloth, Label.Fill(left: 36, right: 36, bottom: 4));
        ChildrenChanged();
    }

    public LanguageUpdater Label { get; }

    /// <summary>Longer titles are written narrower, then smaller.</summary>
    public float Most
    {
        get;
        set
        {
            field = value;
            ChildrenChanged();
        }
    } = 600;

    protected override void ChildrenChanged()
    {
        // Called by Add, too, before there is a label.
        if (Label != null)
            Width = Math.Clamp(Label.PreferredWidth + 100, Least, Most);
    }
}
