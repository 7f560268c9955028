using Microsoft.Extensions.Time.Testing;

namespace Client.Tests.Battles;

/// <summary>Time that a test advances, and that knows whether the battle's worker still has something to do in it.</summary>
internal sealed class BattleTime() : FakeTimeProvider(new DateTimeOffset(2026, 5, 1, 12, 0, 0, TimeSpan.Zero))
{
    private long wakes;

    public bool WorkerRests => Volatile.Read(ref wakes) > GetTimestamp();

    // The worker's rests are its only timers.
    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
    {
        var timer = base.CreateTimer(callback, state, dueTime, period);
        if (Thread.CurrentThread.Name == "Battle")
            Volatile.Write(ref wakes, GetTimestamp() + dueTime.Ticks);
        return timer;
    }
}
