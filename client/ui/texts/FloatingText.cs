using Engine;
using Language;

namespace OrvClient.UI;

/// <summary>A message that rises, waits until it has been read, and goes.</summary>
public sealed class FloatingText : Node
{
    private const float Widest = 600;
    private const float Margin = 16;

    private readonly LanguageUpdater text = Kit.Title(null, 28);
    private readonly ClipPlayer player;

    public FloatingText()
    {
        Order = Layers.FloatingTexts;
        AnchorMin = AnchorMax = new(0.5f);
        text.Wraps = true;
        player = new(this) { UsesRealTime = true };
        Add(new ImageHSBA(Sprites.Toast) { Name = "Ground" }, text.Fill(left: 34, right: 34, bottom: 4));
    }

    public Words? Word { get => text.Word; set => text.Word = value; }

    protected override void Appeared()
    {
        Width = Math.Min(text.PreferredWidth + 72, Widest);
        Height = Math.Max(68, text.PreferredHeight + 34);

        // It begins above the finger and stays inside the view.
        var view = Stage.ViewSize;
        var start = Position;
        start.X = Math.Clamp(start.X, Width / 2 + Margin, view.X - Width / 2 - Margin);
        start.Y = Math.Clamp(start.Y + 50, Height, view.Y - Height - 90);
        var seconds = ReadingTime.Of(text);
        player.Play(new Clip(seconds)
            .Move(height => Position = start with { Y = start.Y + height }, (0, 0), (0.3f, 50, Ease.Out), (seconds, 80))
            .Move(scale => Scale = new(scale), (0, 0.6f), (0.2f, 1, Ease.Overshoot))
            .Move(opacity => Opacity = opacity, (0, 0), (0.1f, 1), (seconds - 0.3f, 1), (seconds, 0))
            .At(seconds, () => Active = false));
    }

    /// <summary>When its screen is opened again, it is about something else.</summary>
    protected override void Vanished() => Active = false;
}
