using Engine;
using Language;
using Look;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>A button that says what it does, and below what that costs or brings.</summary>
public class TwoLineButton : BlockButton
{
    public TwoLineButton(Tone tone, Action<Brush>? icon = null) : base(tone, null, icon)
    {
        TakesHaste = false;
        Face.Add(Title, Value);
        if (icon != null)
            (Title.Align, Value.Align) = (SKTextAlign.Left, SKTextAlign.Left);
    }

    public LanguageUpdater Title { get; } = new(null, 34) { Outline = Palette.Ink, FitsBox = true, MinFontSize = 18 };

    /// <summary>Alone, it takes the whole height.</summary>
    public LanguageUpdater Value { get; } = new(null, 36) { Outline = Palette.Ink, FitsBox = true, MinFontSize = 18 };

    public void Show(Words? title, Words? value, string text = "")
    {
        Title.Word = title;
        Title.Active = title != null;
        Value.Word = value;
        Value.PostText = text;
        Resized();
    }

    protected override void Resized()
    {
        var height = Height - Buttons.Side;
        var left = 18f;
        if (Icon != null)
        {
            var size = height * 0.78f;
            Icon.Place(24, (height - size) / 2, size, size);
            left = 24 + size + 20;
        }

        // Called by the base, too, before there are any words.
        Title?.Fill(left, height * 0.08f, 18, height * 0.5f);
        Value?.Fill(left, Title!.Active ? height * 0.48f : 0, 18, Title.Active ? height * 0.06f : 0);
    }
}
