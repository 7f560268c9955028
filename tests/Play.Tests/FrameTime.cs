using Engine;
using Microsoft.Extensions.Time.Testing;
using OrvClient.Battles;

namespace Play.Tests;

/// <summary>Time that passes with the frames, however long the machine needs for them: a battle is the same on each.</summary>
internal sealed class FrameTime() : FakeTimeProvider(DateTimeOffset.UtcNow)
{
    private long wakes;

    /// <summary>A frame has passed. What the battle has to compute in it is done before the frame is drawn.</summary>
    public void Step()
    {
        Advance(TimeSpan.FromSeconds(TestHost.FrameSeconds));
        while (BattleManagerBase.Instance is { Worker.Running: true } && Volatile.Read(ref wakes) <= GetTimestamp())
            Thread.Yield();
    }

    // A battle's worker rests until its next step.
    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
    {
        var timer = base.CreateTimer(callback, state, dueTime, period);
        if (Thread.CurrentThread.Name == "Battle")
            Volatile.Write(ref wakes, GetTimestamp() + dueTime.Ticks);
        return timer;
    }
}
