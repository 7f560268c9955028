/*
 * Shows a phrase in a bubble as wide as its text. With play it can't be pressed, pops up and is
 * hidden by a routine after 2.5 seconds; without play it stays and reports presses with its id.
 */
using System.Collections;
using Engine;
using Language;
using Look;

namespace OrvClient.UI;

/// <summary>One of the phrases that players say in a battle. Shown to be read, it goes by itself.</summary>
public sealed class TextEmoteDisplayer : UI
{
    private const int None = -1;
    private const float Seconds = 2.5f;
    private const float Margin = 18;

    private readonly ReboundButton button;
    private readonly LanguageUpdater text = new(null, 26, Palette.TextOnPaper);
    private Routine? playing;

    public Action<int>? onClicked;

    public TextEmoteDisplayer()
    {
        button = new(new ImageHSBA(Sprites.Bubble), text.Fill(bottom: 4));
        button.onClick += () => onClicked?.Invoke(TextEmoteId);
        Add(button);
    }

    public int TextEmoteId { get; private set; } = None;

    /// <param name="play">Hides itself after a while.</param>
    public void Show(int textEmoteId, TextEmotePrefabData textEmotePrefabData, bool play)
    {
        TextEmoteId = textEmoteId;
        text.Word = textEmotePrefabData.word;
        text.FontSize = textEmotePrefabData.fontSize;
        // Measured after the word and font size are set, as both change the width. A text 100 wide
        // gives a bubble of 100 + 2 * 18 = 136.
        this.Sized(text.PreferredWidth + 2 * Margin, 64);
        button.Touchable = !play;
        Active = true;
        // Under an inactive parent neither the pop nor the timer is started.
        if (!play || !ActiveInTree)
            return;
        this.Pop();
        // The timer of an earlier phrase would otherwise hide this one too soon.
        playing?.Stop();
        playing = Run(Play());
    }

    public void Emptly()
    {
        TextEmoteId = None;
        text.Word = null;
    }

    private IEnumerator Play()
    {
        yield return Wait.Seconds(Seconds);
        Active = false;
    }
}
