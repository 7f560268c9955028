using System.Diagnostics;
using Client.Tests.Battles;
using Engine;
using OrvClient.Battles;

namespace Play.Tests;

/// <summary>
/// The client's time passes with its frames, and never faster than the world's: whatever waits for the server or for pictures
/// is as patient on a busy machine as players are. Only a battle runs as fast as its server.
/// </summary>
/// <param name="speed">Of battles.</param>
internal sealed class FrameTime(double speed) : BattleTime(DateTimeOffset.UtcNow)
{
    private long lastFrame = Stopwatch.GetTimestamp();

    /// <summary>Each frame takes its whole time, however quickly it comes.</summary>
    public bool IsFree { get; set; }

    /// <summary>A frame has passed. What the battle has to compute in it is done before the frame is drawn.</summary>
    public void Step()
    {
        var worker = BattleManagerBase.Instance?.Worker;
        var passed = Stopwatch.GetElapsedTime(lastFrame).TotalSeconds * (worker is { Running: true } ? speed : 1);
        lastFrame = Stopwatch.GetTimestamp();
        Advance(TimeSpan.FromSeconds(IsFree ? TestHost.FrameSeconds : Math.Min(TestHost.FrameSeconds, passed)));
        if (worker != null)
            AwaitWorker(worker);
    }
}
