namespace OrvClient.Battles;

/// <summary>
/// The time that a battle has to compute for: it stands still in a pause and runs faster in a quick replay. One thread
/// sets it, any may read it.
/// </summary>
public sealed class BattleClock(TimeProvider time)
{
    private volatile Stretch current = new(time.GetTimestamp(), 0, 0);

    /// <summary>Seconds a second; 0 in a pause.</summary>
    public double Speed
    {
        get => current.Speed;
        set => current = new(time.GetTimestamp(), Milliseconds, value);
    }

    public double Milliseconds
    {
        get
        {
            var now = current;
            return now.Before + time.GetElapsedTime(now.Since).TotalMilliseconds * now.Speed;
        }
    }

    /// <summary>Time at one speed, and what had passed before it.</summary>
    private sealed record Stretch(long Since, double Before, double Speed);
}
