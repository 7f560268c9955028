namespace Server.Storage;

/// <summary>
/// Lets one action after the other change the world. While the disk writes, others already have their turn, and all turns that
/// have ended by then are saved together. Nobody hears of a turn before it is saved.
/// </summary>
internal sealed class Turns : IDisposable
{
    private readonly Lock gate = new();
    private readonly AutoResetEvent work = new(false);
    private readonly Vault vault;
    private readonly Thread writer;
    private List<Turn> waiting = [];
    private bool isIdle = true;
    private bool isOver;

    public Turns(Vault vault)
    {
        this.vault = vault;
        writer = new(Write) { IsBackground = true, Name = "Vault" };
        writer.Start();
    }

    /// <summary>Throws at once what the action throws, and then nothing has happened.</summary>
    /// <returns>False when the changes couldn't be saved: then nothing has happened, either.</returns>
    public Task<bool> DoAsync(Action action)
    {
        lock (gate)
        {
            // After the end, timers may still call for a moment.
            if (isOver)
                return Task.FromResult(false);

            try
            {
                action();
            }
            catch
            {
                vault.Undo();
                throw;
            }

            var turn = vault.EndTurn();
            if (isIdle && turn.Changes.Count == 0)
            {
                turn.Tell();
                return Task.FromResult(true);
            }

            // A turn that changed nothing waits, too: it may have seen what isn't saved yet.
            isIdle = false;
            waiting.Add(turn);
            work.Set();
            return turn.Saved.Task;
        }
    }

    public void Dispose()
    {
        lock (gate)
            isOver = true;
        work.Set();
        writer.Join();
        work.Dispose();
    }

    private void Write()
    {
        while (true)
        {
            List<Turn> turns;
            lock (gate)
            {
                (turns, waiting) = (waiting, []);
                isIdle = turns.Count == 0;
                if (isIdle && isOver)
                    return;
            }

            if (turns.Count == 0)
            {
                work.WaitOne();
                continue;
            }

            var isSaved = vault.Save(turns.SelectMany(turn => turn.Changes));
            lock (gate)
            {
                if (!isSaved)
                    TakeBack(turns);
                foreach (var turn in turns.Where(turn => isSaved || turn.Changes.Count == 0))
                    turn.Tell();
            }

            foreach (var turn in turns)
                turn.Saved.SetResult(isSaved || turn.Changes.Count == 0);
        }
    }

    /// <summary>Takes back these turns, and those since, which were built on them.</summary>
    private void TakeBack(List<Turn> turns)
    {
        turns.AddRange(waiting);
        waiting.Clear();
        foreach (var turn in Enumerable.Reverse(turns))
            turn.TakeBack();
    }
}
