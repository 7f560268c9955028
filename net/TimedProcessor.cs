namespace Networking;

/// <summary>Calls its listeners periodically, one call at a time, while there are any.</summary>
public sealed class TimedProcessor : IDisposable
{
    // Re-entrant: a listener may remove itself from inside its call.
    private readonly Lock onProcessLock = new();
    private readonly TimeSpan period;
    private readonly ITimer timer;
    private Action? onProcess;

    public TimedProcessor(int periodMs, TimeProvider time)
    {
        period = TimeSpan.FromMilliseconds(periodMs);
        timer = time.CreateTimer(_ => Process(), null, Timeout.InfiniteTimeSpan, Timeout.InfiniteTimeSpan);
    }

    public event Action OnProcess
    {
        add
        {
            lock (onProcessLock)
            {
                if (onProcess == null)
                    timer.Change(period, period);
                onProcess += value;
            }
        }
        remove
        {
            lock (onProcessLock)
            {
                if (onProcess == null)
                    return;
                onProcess -= value;
                if (onProcess == null)
                    timer.Change(Timeout.InfiniteTimeSpan, Timeout.InfiniteTimeSpan);
            }
        }
    }

    public void Dispose() => timer.Dispose();

    private void Process()
    {
        lock (onProcessLock)
            onProcess?.Invoke();
    }
}
