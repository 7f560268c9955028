using System.Collections.Concurrent;
using System.Reflection;
using Xunit.v3;

[assembly: Tests.Patience]

namespace Tests;

/// <summary>Ends the run when a test waits for ever, and names it. None takes half a minute, so a busy machine has time.</summary>
[AttributeUsage(AttributeTargets.Assembly)]
internal sealed class PatienceAttribute : BeforeAfterTestAttribute
{
    private static readonly TimeSpan longest = TimeSpan.FromMinutes(5);

    private readonly ConcurrentDictionary<string, Timer> running = [];

    public override void Before(MethodInfo methodUnderTest, IXunitTest test) =>
        running[test.UniqueID] = new(_ => Environment.FailFast($"{test.TestDisplayName} has not ended within {longest}."), null, longest, Timeout.InfiniteTimeSpan);

    public override void After(MethodInfo methodUnderTest, IXunitTest test)
    {
        if (running.TryRemove(test.UniqueID, out var timer))
            timer.Dispose();
    }
}
