namespace Server.Storage;

/// <summary>What one turn has changed, how to take it back, and whom to tell once it is saved.</summary>
internal sealed class Turn(IReadOnlyList<Change> changes, Action[] undo, Action[] afterSaving)
{
    public IReadOnlyList<Change> Changes { get; } = changes;

    public TaskCompletionSource<bool> Saved { get; } = new(TaskCreationOptions.RunContinuationsAsynchronously);

    public void TakeBack()
    {
        foreach (var step in undo.Reverse())
            step();
    }

    public void Tell()
    {
        foreach (var action in afterSaving)
        {
            try
            {
                action();
            }
            catch (Exception exception)
            {
                // The others are told all the same.
                Console.WriteLine($"Somebody isn't told: {exception}");
            }
        }
    }
}

/// <param name="Record">Null deletes it.</param>
internal sealed record Change(Table Table, Guid Id, byte[]? Record);
