using System.Diagnostics;
using Microsoft.Extensions.Time.Testing;
using OrvClient.Battles;

namespace Client.Tests.Battles;

/// <summary>Time that a test advances, and that knows whether the battle's worker still has something to do in it.</summary>
internal class BattleTime(DateTimeOffset start) : FakeTimeProvider(start)
{
    private static readonly TimeSpan patience = TimeSpan.FromMinutes(2);

    private long wakes;

    /// <summary>Returns when all that is due has been computed.</summary>
    public void AwaitWorker(SimulatorWorker worker)
    {
        var begin = Stopwatch.GetTimestamp();
        while (worker.Running && Volatile.Read(ref wakes) <= GetTimestamp())
        {
            if (Stopwatch.GetElapsedTime(begin) > patience)
                throw new TimeoutException("The battle's worker neither ends nor rests.");
            Thread.Yield();
        }
    }

    // The worker's rests are its only timers.
    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
    {
        var timer = base.CreateTimer(callback, state, dueTime, period);
        if (Thread.CurrentThread.Name == "Battle")
            Volatile.Write(ref wakes, GetTimestamp() + dueTime.Ticks);
        return timer;
    }
}
