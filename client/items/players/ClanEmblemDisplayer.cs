using Look;

namespace OrvClient.UI;

/// <summary>The sign of a clan on its cloth.</summary>
public class ClanEmblemDisplayer : UI
{
    private readonly ImageHSBA imageEmblem = new();

    public ClanEmblemDisplayer()
    {
        Add(imageEmblem);
        SetEmpty();
    }

    public int Icon { get; private set; }
    public int Color { get; private set; }

    public void Show(int icon, int color)
    {
        (Icon, Color) = (icon, color);
        // Other players' numbers may be newer than this client.
        var key = (Math.Clamp(icon, 0, Emblems.Marks.Length - 1), Math.Clamp(color, 0, Emblems.Cloths.Length - 1));
        imageEmblem.Sprite = Sprite.Of(key, static key => Emblems.Of(key.Item1, key.Item2));
        imageEmblem.ResetColor();
    }

    /// <summary>For players without a clan.</summary>
    public void SetEmpty()
    {
        imageEmblem.Sprite = Sprite.Icon(Stats.Shield);
        imageEmblem.Shift = ImageHSBA.COLOR_DESATURATED;
    }
}
