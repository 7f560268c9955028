/*
 * Checks that FastTime at speed 20 hurries timers, timestamps and dates alike, by moving the slow
 * clock beneath it.
 */
using Microsoft.Extensions.Time.Testing;

namespace Server.Tests;

public class FastTimeTests
{
    [Fact]
    public void Dates_and_timers_run_together()
    {
        var slow = new FakeTimeProvider(new DateTimeOffset(2026, 12, 10, 12, 0, 0, TimeSpan.Zero));
        var fast = new FastTime(slow, speed: 20);
        var start = fast.GetTimestamp();
        var rings = 0;
        using var timer = fast.CreateTimer(_ => rings++, null, TimeSpan.FromSeconds(1), TimeSpan.FromSeconds(2));

        // After 49, 50, 149 and 200 milliseconds.
        foreach (var (wait, expected) in new[] { (49, 0), (1, 1), (99, 1), (51, 2) })
        {
            // Times 20 that makes 980, 1000, 2980 and 4000 ms in all; the timer rings at 1000 and
            // 3000, and next only at 5000.
            slow.Advance(TimeSpan.FromMilliseconds(wait));
            Assert.Equal(expected, rings);
        }

        Assert.Equal(TimeSpan.FromSeconds(4), fast.GetElapsedTime(start));
        Assert.Equal(new DateTime(2026, 12, 10, 12, 0, 4), fast.GetUtcNow().DateTime);
    }
}
