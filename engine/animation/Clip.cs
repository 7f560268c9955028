using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>A value that a property has reached at a time, in seconds, and how it gets there; without an ease, evenly.</summary>
public readonly record struct Key<T>(float Time, T Value, Func<float, float>? Ease = null)
{
    public static implicit operator Key<T>((float Time, T Value) key) => new(key.Time, key.Value);
    public static implicit operator Key<T>((float Time, T Value, Func<float, float> Ease) key) => new(key.Time, key.Value, key.Ease);
}

/// <summary>
/// What moves together: properties that go from value to value, and events on the way. Players play it; a clip itself
/// has no state, so that several may.
/// </summary>
public sealed class Clip(float seconds)
{
    private readonly List<Action<float>> tracks = [];
    private readonly List<(float Time, Action Event)> events = [];

    public float Seconds { get; } = seconds;

    public Clip Move(Action<float> set, params Key<float>[] keys) => Add(set, keys, static (a, b, t) => a + (b - a) * t);
    public Clip Move(Action<Vector2> set, params Key<Vector2>[] keys) => Add(set, keys, static (a, b, t) => a + (b - a) * t);
    public Clip Move(Action<SKColor> set, params Key<SKColor>[] keys) => Add(set, keys, Mix);
    public Clip Move(Action<ColorShift> set, params Key<ColorShift>[] keys) => Add(set, keys, ColorShift.Mix);

    public Clip Switch(Action<bool> set, params Key<bool>[] keys) => Switch<bool>(set, keys);

    /// <summary>Values that change at once: a node that is switched on, the frames of a drawn animation.</summary>
    public Clip Switch<T>(Action<T> set, params Key<T>[] keys) => Add(set, keys, static (a, b, t) => t < 1 ? a : b);

    /// <summary>Calls something when this time is reached, also when a long frame leaps over it.</summary>
    public Clip At(float time, Action call)
    {
        events.Add((time, call));
        events.Sort(static (a, b) => a.Time.CompareTo(b.Time));
        return this;
    }

    /// <summary>Puts every property where it is at a time.</summary>
    public void Show(float time)
    {
        foreach (var track in tracks)
            track(time);
    }

    /// <summary>Events after one time, up to and with another, while the player still wants them.</summary>
    internal void Raise(float after, float until, Func<bool> isWanted)
    {
        foreach (var (time, call) in events)
        {
            if (time > after && time <= until && isWanted())
                call();
        }
    }

    private Clip Add<T>(Action<T> set, Key<T>[] keys, Func<T, T, float, T> mix)
    {
        if (keys.Length == 0)
            throw new ArgumentException("A track needs a key.");
        tracks.Add(time =>
        {
            var next = 0;
            while (next < keys.Length && keys[next].Time <= time)
                next++;
            if (next == 0 || next == keys.Length)
            {
                set(keys[Math.Max(0, next - 1)].Value);
                return;
            }
            var (from, to) = (keys[next - 1], keys[next]);
            var part = (time - from.Time) / (to.Time - from.Time);
            set(mix(from.Value, to.Value, to.Ease?.Invoke(part) ?? part));
        });
        return this;
    }

    private static SKColor Mix(SKColor a, SKColor b, float t)
    {
        byte Part(byte a, byte b) => (byte)Math.Clamp(a + (b - a) * t, 0, 255);
        return new(Part(a.Red, b.Red), Part(a.Green, b.Green), Part(a.Blue, b.Blue), Part(a.Alpha, b.Alpha));
    }
}
