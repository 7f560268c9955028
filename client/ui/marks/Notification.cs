using Engine;
using Language;
using Look;
using static System.FormattableString;

namespace OrvClient.UI;

/// <summary>The red badge on the corner of a button: something is new, or so many things are.</summary>
public class Notification : UI
{
    private const int Most = 99;
    private const float Round = 36;
    private const float Dot = 20;

    private const string News = "!";

    /// <summary>Drawn: as a letter, its outline would swallow the dot.</summary>
    private static readonly Sprite mark = new(static (canvas, rect) =>
    {
        var brush = new Brush(canvas);
        using var dot = Brush.Circle(rect.MidX, rect.Bottom - 3, 3);
        brush.Fill(Invariant($"M{rect.MidX - 3.6f} {rect.Top + 2} Q{rect.MidX} {rect.Top - 2} {rect.MidX + 3.6f} {rect.Top + 2} L{rect.MidX + 2.2f} {rect.Bottom - 9} H{rect.MidX - 2.2f} Z"), Palette.White);
        brush.Fill(dot, Palette.White);
    });

    private readonly LanguageUpdater text = new(null, 23) { Outline = Palette.Ink, PostText = News };
    private readonly ImageHSBA imageMark = new(mark) { Name = "Mark" };

    private readonly ClipPlayer player;

    public Notification()
    {
        player = new(this) { UsesRealTime = true };
        AnchorMin = AnchorMax = new(1, 1);
        Size = new(Round, Round);
        Add(new ImageHSBA(Sprites.Badge), text.Fill(bottom: 2), imageMark.Place(7, 6, 22, 22));
    }

    public string Text
    {
        get => text.Text;
        set
        {
            text.Word = null;
            text.PostText = value;
        }
    }

    /// <summary>Only a dot: there is something to see, but nothing to take.</summary>
    public bool IsQuiet
    {
        get;
        set
        {
            field = value;
            ChildrenChanged();
        }
    }

    /// <summary>A text that follows the language.</summary>
    public Words Word
    {
        set
        {
            text.PostText = "";
            text.Word = value;
        }
    }

    /// <summary>Beyond 99 it only says that there are more.</summary>
    public int TextNumeric
    {
        get;
        set
        {
            field = Math.Clamp(value, -Most - 1, Most + 1);
            Text = value > Most ? "+99" : value < -Most ? "-99" : $"{value}";
        }
    } = -1;

    protected override void ChildrenChanged()
    {
        imageMark.Visible = text.Text == News && !IsQuiet;
        text.Visible = text.Text != News && !IsQuiet;
        Height = IsQuiet ? Dot : Round;
        Width = IsQuiet ? Dot : Math.Max(Round, text.PreferredWidth + Round / 2);
        // A longer one grows over its own button, not over the neighbour.
        Pivot = new(1 - Height / 2 / Width, 0.5f);
    }

    /// <summary>Hops in, so that it is noticed.</summary>
    protected override void Appeared() =>
        player.Play(new Clip(0.3f).Move((float scale) => Scale = new(scale), (0, 0.2f), (0.3f, 1, Ease.Overshoot)));
}
