using System.Globalization;
using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>
/// What the player writes: one line, or several that wrap. It is shown as it was typed and never read for tags. Its frame goes behind the text:
/// Insert(0, frame).
/// </summary>
public class TextField : Node, IPointerDown, IDrag
{
    private const float CaretWidth = 4;

    private readonly Node viewport = new() { Name = "Viewport", Clips = true };
    private readonly Marks marks;
    private string text = "";
    private double shownSince;

    // The selection reaches from the anchor to the caret; both count characters of the text.
    private int anchor;
    private int caret;

    public TextField(string placeholder = "", float fontSize = 34)
    {
        Placeholder = new(placeholder, fontSize, new SKColor(0, 0, 0, 110)) { Align = SKTextAlign.Left };
        Label = new("", fontSize, SKColors.Black) { Align = SKTextAlign.Left, Literal = true };
        marks = new(this);
        viewport.Add(marks, Placeholder, Label);
        Add(viewport);
    }

    /// <summary>How the text looks.</summary>
    public Label Label { get; }

    /// <summary>Shown while there is no text.</summary>
    public Label Placeholder { get; }

    public SKColor CaretColor { get; set; } = new(0x2F, 0x62, 0xC4);
    public SKColor SelectionColor { get; set; } = new(0x2F, 0x62, 0xC4, 90);

    /// <summary>What stays free between the sides and the text.</summary>
    public Padding Padding
    {
        get;
        set
        {
            field = value;
            viewport.Fill(value.Left, value.Top, value.Right, value.Bottom);
        }
    }

    /// <summary>Long texts go on in the next line, from the upper left corner on.</summary>
    public bool Wraps
    {
        get => Label.Wraps;
        set
        {
            Label.Wraps = Placeholder.Wraps = value;
            Label.VerticalAlign = Placeholder.VerticalAlign = value ? VerticalAlign.Top : VerticalAlign.Middle;
        }
    }

    /// <summary>The most characters that fit in; 0 is no limit.</summary>
    public int Limit { get; set; }

    /// <summary>The field to which Tab leads.</summary>
    public TextField? Next { get; set; }

    /// <summary>Turn it off where Enter may be refused: the player writes on until a listener of Submitted ends it.</summary>
    public bool LeavesOnEnter { get; set; } = true;

    public string Text
    {
        get => text;
        set => Write(value, value.Length);
    }

    public bool IsEditing => StageOrNull?.TextField == this;

    /// <summary>The text has become another, typed or set.</summary>
    public event Action<string>? Changed;

    /// <summary>The player pressed Enter; EditEnded follows if the field is left.</summary>
    public event Action<string>? Submitted;

    /// <summary>The player has left the field, by Enter, Tab, Escape or a press elsewhere, or it was hidden.</summary>
    public event Action<string>? EditEnded;

    public void Edit()
    {
        if (IsEditing || !ActiveInTree)
            return;
        Stage.TextField?.Leave();
        Stage.TextField = this;
        ShowCaret();
        var (lowerLeft, _, upperRight, _) = Corners;
        Stage.Window.StartText(lowerLeft, upperRight - lowerLeft);
    }

    public void Leave()
    {
        if (!IsEditing)
            return;
        Stage.TextField = null;
        Stage.Window.StopText();
        anchor = caret;
        Stage.Raise(EditEnded, text);
    }

    public void SelectAll() => (anchor, caret) = (0, text.Length);

    public void OnPointerDown(PointerEvent e)
    {
        Edit();
        Select(Label.IndexAt(Label.FromView(e.Position)), keepAnchor: false);
    }

    /// <summary>Sideways it selects; up and down it moves the list that the field may be in.</summary>
    public bool TakesDrag(Vector2 way) => Math.Abs(way.X) > Math.Abs(way.Y);

    public void OnDrag(PointerEvent e) => Select(Label.IndexAt(Label.FromView(e.Position)), keepAnchor: true);

    /// <summary>Puts typed or pasted text in place of the selection.</summary>
    internal void Insert(string typed)
    {
        var (start, end) = Selection;
        typed = typed.Trim('\r', '\n').ReplaceLineEndings(" ");
        typed = string.Concat(typed.Where(character => !char.IsControl(character)));
        if (Limit > 0)
            typed = Cut(typed, Limit - (text.Length - (end - start)));
        // Also when it was the same text.
        Select(end, keepAnchor: false);
        Write(text[..start] + typed + text[end..], start + typed.Length);
    }

    internal void Press(Keys key, KeyModifiers modifiers)
    {
        var selects = modifiers.HasFlag(KeyModifiers.Shift);
        // With Alt, the key writes a letter: Windows reports the right Alt key as both.
        var commands = modifiers.HasFlag(KeyModifiers.Command) && !modifiers.HasFlag(KeyModifiers.Alt);
        var (start, end) = Selection;
        // The arrows move to where they point.
        if (key is Keys.Left or Keys.Right && Label.BeginsRight)
            key = key == Keys.Left ? Keys.Right : Keys.Left;
        switch (key)
        {
            case Keys.Enter:
                Stage.Raise(Submitted, text);
                if (LeavesOnEnter)
                    Leave();
                break;
            case Keys.Tab:
                Next?.Edit();
                break;
            case Keys.Left:
                Select(start < end && !selects ? start : Before(caret), selects);
                break;
            case Keys.Right:
                Select(start < end && !selects ? end : After(caret), selects);
                break;
            case Keys.Up or Keys.Down when Wraps:
                var line = new Vector2(0, Label.FontSize * 1.25f);
                Select(Label.IndexAt(Label.PlaceOf(caret) + (key == Keys.Up ? line : -line)), selects);
                break;
            case Keys.Home or Keys.Up:
                Select(0, selects);
                break;
            case Keys.End or Keys.Down:
                Select(text.Length, selects);
                break;
            case Keys.Backspace:
                Remove(start < end ? start : Before(caret), end);
                break;
            case Keys.Delete:
                Remove(start, start < end ? end : After(caret));
                break;
            case Keys.A when commands:
                SelectAll();
                break;
            case Keys.C or Keys.X when commands && start < end:
                Stage.Window.Clipboard = text[start..end];
                if (key == Keys.X)
                    Remove(start, end);
                break;
            case Keys.V when commands:
                Insert(Stage.Window.Clipboard);
                break;
        }
    }

    protected override void LateUpdate()
    {
        if (Wraps)
            return;
        // Long texts move so that the caret can be seen; one that nobody edits shows its beginning.
        var room = Math.Max(viewport.Width - CaretWidth, 0);
        var x = Label.PlaceOf(IsEditing ? caret : 0).X;
        var left = -Label.OffsetMin.X;
        left = Math.Clamp(left, x - room, x);
        left = Math.Clamp(left, 0, Math.Max(Label.PreferredWidth - room, 0));
        if (left != -Label.OffsetMin.X)
            Label.Fill(left: -left, right: left);
    }

    protected override void Vanished() => Leave();

    private (int Start, int End) Selection => (Math.Min(anchor, caret), Math.Max(anchor, caret));

    private void Write(string value, int newCaret)
    {
        if (Limit > 0)
            value = Cut(value, Limit);
        if (value == text)
            return;
        text = Label.Text = value;
        Placeholder.Visible = value.Length == 0;
        Select(Math.Min(newCaret, value.Length), keepAnchor: false);
        Stage.Raise(Changed, value);
    }

    private void Remove(int start, int end) => Write(text.Remove(start, end - start), start);

    private void Select(int index, bool keepAnchor)
    {
        caret = index;
        if (!keepAnchor)
            anchor = index;
        ShowCaret();
    }

    private void ShowCaret() => shownSince = StageOrNull?.RealTime ?? 0;

    /// <summary>An emoji or a letter with its accents is one step.</summary>
    private int After(int index) => index + StringInfo.GetNextTextElementLength(text.AsSpan(index));

    private int Before(int index)
    {
        var before = 0;
        for (var next = After(0); next < index; next = After(next))
            before = next;
        return index == 0 ? 0 : before;
    }

    /// <summary>As many whole characters as fit.</summary>
    private static string Cut(string value, int length)
    {
        var end = 0;
        for (int next; end < value.Length; end = next)
        {
            next = end + StringInfo.GetNextTextElementLength(value.AsSpan(end));
            if (next > length)
                break;
        }
        return value[..end];
    }

    /// <summary>The selection and the blinking caret, behind the letters.</summary>
    private sealed class Marks(TextField field) : Node
    {
        private readonly SKPaint paint = new();
        private readonly List<(float Left, float Right, float Middle)> chosen = [];

        protected override void Draw(SKCanvas canvas, float opacity)
        {
            if (!field.IsEditing)
                return;
            var (start, end) = field.Selection;
            var shift = field.Label.OffsetMin.X;
            if (start < end)
            {
                field.Label.FindSides(start, end, chosen);
                foreach (var (left, right, middle) in chosen)
                    Fill(canvas, field.SelectionColor, left + shift, right + shift, middle);
            }
            else if ((Stage.RealTime - field.shownSince) % 1 < 0.5)
            {
                var place = field.Label.PlaceOf(field.caret);
                Fill(canvas, field.CaretColor, place.X + shift, place.X + shift + CaretWidth, place.Y);
            }
        }

        protected override void Free() => paint.Dispose();

        private void Fill(SKCanvas canvas, SKColor color, float left, float right, float middle)
        {
            var half = field.Label.FontSize * 0.68f;
            paint.Color = color;
            canvas.DrawRect(new(left, Height - middle - half, right, Height - middle + half), paint);
        }
    }
}
