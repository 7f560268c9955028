using Microsoft.Extensions.Time.Testing;

namespace Client.Tests.Services;

/// <summary>The clocks of a machine. While it sleeps, only the calendar goes on.</summary>
internal sealed class MachineTime(DateTimeOffset start) : FakeTimeProvider(start)
{
    private TimeSpan slept;

    public override DateTimeOffset GetUtcNow() => base.GetUtcNow() + slept;

    public override long GetTimestamp() => base.GetUtcNow().UtcTicks;

    public void Sleep(TimeSpan time) => slept += time;
}
