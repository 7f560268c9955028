using Engine;
using Look;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>A player's name, drawn as it was written; golden for holders of the season pass.</summary>
public class TextPlayerName : Label
{
    public SKColor colorNormalFont = SKColors.White;
    public SKColor colorPassFont = Palette.Gold.Light;

    public TextPlayerName(float fontSize = 30) : base("", fontSize)
    {
        Literal = true;
        Outline = Palette.Ink;
        Align = SKTextAlign.Left;
        FitsBox = true;
        MinFontSize = fontSize * 0.4f;
        Narrowest = 0.75f;
    }

    public void SetName(string name, bool hasPass = false)
    {
        Text = RTLTextDetector.Tidy(name);
        Color = hasPass ? colorPassFont : colorNormalFont;
    }
}
