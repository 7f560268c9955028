using Engine;
using Language;
using Look;

namespace OrvClient.UI;

/// <summary>A name on cloth, as wide as the name needs.</summary>
public sealed class Ribbon : Node
{
    private const float Least = 280;

    /// <summary>Longer titles are written smaller. Beside a ribbon there is often a button.</summary>
    private const float Most = 600;

    private readonly ImageHSBA cloth;

    public Ribbon(Words? title, Tone? tone = null, float fontSize = 36)
    {
        cloth = new(Sprites.Ribbon(tone ?? Palette.Blue));
        Label = new(title, fontSize) { Outline = Palette.Ink, FitsBox = true };
        AnchorMin = AnchorMax = new(0.5f, 1);
        Height = fontSize + 32;
        Add(cloth, Label.Fill(left: 46, right: 46, bottom: 4));
        ChildrenChanged();
    }

    public LanguageUpdater Label { get; }

    protected override void ChildrenChanged()
    {
        // Called by Add, too, before there is a label.
        if (Label != null)
            Width = Math.Clamp(Label.PreferredWidth + 100, Least, Most);
    }
}
