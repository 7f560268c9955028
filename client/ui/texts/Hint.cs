using System.Collections;
using Engine;
using Language;
using Look;

namespace OrvClient.UI;

/// <summary>A note with a tip. It closes by itself, or when the player presses anywhere.</summary>
public sealed class Hint : Node
{
    private const float Widest = 420;
    private const float LeastSeconds = 4;

    private readonly NoteGround ground = new(Bubbles.Hint);
    private Node? target;
    private long appeared;
    private bool isToggled;

    public Hint(Words? word)
    {
        Text = new(word, 24, Palette.TextOnPaper) { Wraps = true };
        Active = false;
        IgnoresLayout = true;
        Order = Layers.Hints;
        AnchorMin = AnchorMax = new(0.5f);
        Add(ground, Text);
    }

    public LanguageUpdater Text { get; }

    /// <summary>Points at something, from above if there is room.</summary>
    public void Show(Node at) => Open(at, toggled: false);

    /// <summary>For a button that opens and closes it. Then it doesn't close by itself.</summary>
    public void Toggle(Node button)
    {
        if (Active)
            Hide();
        else
            Open(button, toggled: true);
    }

    public void Hide() => Active = false;

    protected override void Appeared()
    {
        appeared = Stage.Frame;
        if (target == null)
            return;
        // Until it is first seen, the text doesn't follow the language.
        Text.Refresh();
        Width = Math.Min(Text.PreferredWidth + 48, Widest);
        Text.Fill(left: 24, right: 24);
        Height = Text.PreferredHeight + 30 + NoteGround.Tip;
        var isAbove = target.Corners.UpperRight.Y + Height < Stage.ViewSize.Y - NoteGround.Margin;
        ground.PointAt(target, isAbove);
        Text.Fill(left: 24, top: isAbove ? 0 : NoteGround.Tip, right: 24, bottom: isAbove ? NoteGround.Tip + 4 : 4);
        this.Pop(0.6f);
        if (!isToggled)
            Run(Wait());
    }

    /// <summary>When its screen is opened again, nobody asks for it any more.</summary>
    protected override void Vanished() => Hide();

    protected override void Update()
    {
        if (appeared == Stage.Frame)
            return;
        foreach (var touch in Stage.Pointers.Touches)
        {
            // Closed by the press, it would be opened again by the release.
            if (touch.Began && !(isToggled && touch.Pressed == target))
                Hide();
        }
    }

    private void Open(Node at, bool toggled)
    {
        (target, isToggled) = (at, toggled);
        Active = false;
        Active = true;
    }

    private IEnumerator Wait()
    {
        yield return Engine.Wait.RealSeconds(Math.Max(LeastSeconds, ReadingTime.Of(Text)));
        Hide();
    }
}
