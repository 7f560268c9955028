using System.Diagnostics;
using Engine;
using Microsoft.Extensions.Time.Testing;
using OrvClient.Battles;

namespace Play.Tests;

/// <summary>
/// In a battle, time passes with the frames, however long the machine needs for them: it is the same on each. Elsewhere the
/// game waits for its server and for pictures, which frames without a display would outrun: no patience may end early.
/// </summary>
internal sealed class FrameTime() : FakeTimeProvider(DateTimeOffset.UtcNow)
{
    private long wakes;
    private long lastFrame = Stopwatch.GetTimestamp();

    private static bool IsFighting => BattleManagerBase.Instance is { Worker.Running: true };

    /// <summary>A frame has passed. What the battle has to compute in it is done before the frame is drawn.</summary>
    public void Step()
    {
        var frame = TimeSpan.FromSeconds(TestHost.FrameSeconds);
        var passed = Stopwatch.GetElapsedTime(lastFrame);
        lastFrame = Stopwatch.GetTimestamp();
        Advance(IsFighting || passed > frame ? frame : passed);
        while (IsFighting && Volatile.Read(ref wakes) <= GetTimestamp())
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
