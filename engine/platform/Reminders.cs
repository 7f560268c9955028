using SkiaSharp;

namespace Engine;

/// <summary>A message that the machine shows while the game is out of sight.</summary>
public sealed record Reminder(int Id, TimeSpan Delay, string Title, string Text)
{
    /// <summary>On the button that opens the game.</summary>
    public string Action { get; init; } = "";

    /// <summary>The name of a large picture; none when empty.</summary>
    public string Picture { get; init; } = "";
    public SKColor Color { get; init; }

    /// <summary>Uses the game's own arrangement of text and picture.</summary>
    public bool HasOwnLayout { get; init; }
}

public interface IReminders
{
    /// <summary>Takes the place of one with the same id.</summary>
    void Schedule(Reminder reminder);

    void Cancel(int id);

    /// <summary>Removes those that are shown now.</summary>
    void ClearShown();
}

/// <summary>
/// Keeps the schedule as long as the program runs. What falls due while the window is minimised becomes a notification of the
/// desktop; a player who has the game on the screen isn't reminded of it.
/// </summary>
public sealed class LocalReminders : IReminders
{
    private readonly List<(Reminder Reminder, DateTimeOffset Due)> scheduled = [];
    private Stage? stage;
    private TimeProvider time = TimeProvider.System;

    /// <summary>Finds a reminder's picture by its name.</summary>
    public Func<string, SKImage?> Pictures { get; init; } = static _ => null;

    public IEnumerable<Reminder> Scheduled => scheduled.Select(static entry => entry.Reminder);

    /// <summary>Without a stage, nothing falls due.</summary>
    public void Begin(Stage stage, TimeProvider time)
    {
        (this.stage, this.time) = (stage, time);
        stage.FrameBegins += () => ShowDue(stage);
        stage.Paused += isPaused =>
        {
            if (!isPaused)
                ClearShown();
        };
    }

    public void Schedule(Reminder reminder)
    {
        Cancel(reminder.Id);
        // A date, because a stopwatch stands still while the machine sleeps.
        scheduled.Add((reminder, time.GetUtcNow() + reminder.Delay));
    }

    public void Cancel(int id) => scheduled.RemoveAll(entry => entry.Reminder.Id == id);

    public void ClearShown() => stage?.Window.ClearNotifications();

    private void ShowDue(Stage stage)
    {
        for (var i = scheduled.Count - 1; i >= 0; i--)
        {
            var (reminder, due) = scheduled[i];
            if (time.GetUtcNow() < due)
                continue;

            scheduled.RemoveAt(i);
            if (stage.IsPaused)
                stage.Window.Notify(reminder, Pictures(reminder.Picture));
        }
    }
}
