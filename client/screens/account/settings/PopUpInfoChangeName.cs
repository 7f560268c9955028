using Engine;
using Language;
using Look;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>A note below the button that tells when the next change of name is allowed, and goes when it is.</summary>
public sealed class PopUpInfoChangeName : PopUp
{
    private const float Tip = 14;

    private static readonly Sprite ground = new(static (canvas, rect) =>
        Bubbles.Speech(canvas, rect with { Top = rect.Top + Tip }, new SKPoint(rect.MidX, rect.Top - 6), Bubbles.Hint));

    private readonly LanguageUpdater language = new(Words.NameAgainIn, 23, Palette.TextOnPaper) { FitsBox = true };

    public PopUpInfoChangeName()
    {
        rootPopUp = new ImageHSBA(ground).Fill(left: 16, top: 2, right: 16, bottom: 2);
        rootPopUp.Add(language.Fill(left: 12, top: Tip, right: 12, bottom: 4));
        imageFogPopUp.Visible = false;
        Add(rootPopUp, new AutoHideClickOutside(rootPopUp) { onHide = Hide });
    }

    public void OnUpdateTimer(string text) => language.SetValue(0, text);

    public void OnTimerFinish() => Hide();
}
