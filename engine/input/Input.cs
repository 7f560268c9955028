using System.Numerics;

namespace Engine;

public enum PointerPhases { Down, Move, Up, Cancel }

/// <summary>
/// What a window or a test tells the stage, on the main thread. It is kept in its order until the next frame hands it to
/// the nodes. Positions are in the view, y upward like those of nodes.
/// </summary>
public sealed class Input
{
    private enum Kinds { Pointer, Wheel, Key, Text }

    private readonly record struct Report(Kinds Kind)
    {
        public long Id { get; init; }
        public PointerPhases Phase { get; init; }
        public Vector2 Position { get; init; }
        public Vector2 Lines { get; init; }
        public Keys Key { get; init; }
        public KeyModifiers Modifiers { get; init; }
        public bool IsRepeat { get; init; }
        public string? Text { get; init; }
    }

    private readonly List<Report> reports = [];

    /// <summary>Pointer 0 is the left mouse button, which also moves while nothing is pressed; the others are fingers.</summary>
    public void Pointer(long id, PointerPhases phase, Vector2 position)
    {
        // A mouse may report a thousand moves a second; the last one counts.
        if (phase == PointerPhases.Move && reports.Count > 0 && reports[^1] is { Phase: PointerPhases.Move } last && last.Id == id)
            reports.RemoveAt(reports.Count - 1);
        reports.Add(new(Kinds.Pointer) { Id = id, Phase = phase, Position = position });
    }

    /// <summary>Lines turned: x to the right, y upward (away from the player).</summary>
    public void Wheel(Vector2 position, Vector2 lines) => reports.Add(new(Kinds.Wheel) { Position = position, Lines = lines });

    public void Key(Keys key, KeyModifiers modifiers, bool isRepeat) =>
        reports.Add(new(Kinds.Key) { Key = key, Modifiers = modifiers, IsRepeat = isRepeat });

    /// <summary>Typed characters.</summary>
    public void Text(string text) => reports.Add(new(Kinds.Text) { Text = text });

    internal void Dispatch(Stage stage)
    {
        stage.Pointers.BeginFrame();

        // A handler may report something itself; that waits for the next frame.
        var count = reports.Count;
        for (var i = 0; i < count; i++)
        {
            try
            {
                Dispatch(stage, reports[i]);
            }
            catch (Exception error)
            {
                Log.Exception(error, $"{stage.TextField?.Path ?? "A screen"} failed to answer the player.");
            }
        }
        reports.RemoveRange(0, count);
    }

    private static void Dispatch(Stage stage, in Report report)
    {
        switch (report.Kind)
        {
            case Kinds.Pointer:
                stage.Pointers.Handle(report.Id, report.Phase, report.Position);
                break;
            case Kinds.Wheel:
                stage.Pointers.Turn(report.Position, report.Lines);
                break;
            case Kinds.Key:
                stage.Press(report.Key, report.Modifiers, report.IsRepeat);
                break;
            case Kinds.Text:
                stage.TextField?.Insert(report.Text!);
                break;
        }
    }
}
