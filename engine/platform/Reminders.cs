using SkiaSharp;

namespace Engine;

/// <summary>A message that the machine shows while the game doesn't run.</summary>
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

/// <summary>Keeps the schedule, and shows nothing.</summary>
public sealed class LocalReminders : IReminders
{
    private readonly SortedDictionary<int, Reminder> scheduled = [];

    public IReadOnlyCollection<Reminder> Scheduled => scheduled.Values;

    public void Schedule(Reminder reminder) => scheduled[reminder.Id] = reminder;
    public void Cancel(int id) => scheduled.Remove(id);
    public void ClearShown() { }
}
