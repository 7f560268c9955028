using Microsoft.Extensions.Time.Testing;

namespace Server.Tests;

/// <summary>
/// A clock that somebody moves by hand. Its timers ring for whoever moves it, never for a server that only looks at it:
/// there they would ring in the middle of somebody's turn, and wait for the end of it.
/// </summary>
internal sealed class HandClock(DateTimeOffset begin) : FakeTimeProvider(begin)
{
    [ThreadStatic]
    private static bool isOnlyLooking;

    public override DateTimeOffset GetUtcNow() => Look(base.GetUtcNow);

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
    {
        return Look(() => base.CreateTimer(Ring, state, dueTime, period));

        void Ring(object? state)
        {
            if (isOnlyLooking)
                ThreadPool.QueueUserWorkItem(_ => callback(state));
            else
                callback(state);
        }
    }

    private static T Look<T>(Func<T> look)
    {
        var before = isOnlyLooking;
        isOnlyLooking = true;
        try
        {
            return look();
        }
        finally
        {
            isOnlyLooking = before;
        }
    }
}
