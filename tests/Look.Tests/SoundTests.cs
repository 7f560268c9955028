using Engine;
using Look.Sheets;

namespace Look.Tests;

public class SoundTests
{
    private static readonly Sound[] loops = [Music.Menu, Music.Battle, Music.Overtime, Noises.Boots, Noises.Buzz, Noises.Glass];

    [Fact]
    public void Every_sound_is_heard_and_none_is_too_loud()
    {
        foreach (var (name, get) in SoundSheet.All)
        {
            var samples = get().Samples;
            Assert.True(samples.All(float.IsFinite), name);
            Assert.True(samples.Max(Math.Abs) < 0.8f, name);
            Assert.InRange(new SoundMeter(get()).Loudness, -36, -11);
        }
    }

    [Fact]
    public void Sounds_begin_and_end_without_a_click()
    {
        foreach (var (name, get) in SoundSheet.All.Where(sound => !IsLoop(sound.Get())))
        {
            var samples = get().Samples;
            Assert.True(Math.Abs(samples[0]) < 0.02f && Math.Abs(samples[^1]) < 0.002f, name);
        }
    }

    /// <summary>From the last sample to the first it is no further than elsewhere in the piece.</summary>
    [Fact]
    public void Loops_have_no_seam()
    {
        foreach (var loop in loops)
        {
            var samples = loop.Samples;
            var widest = Enumerable.Range(1, samples.Length / 2 - 1).Max(i => Math.Abs(samples[i * 2] - samples[i * 2 - 2]));
            Assert.True(Math.Abs(samples[0] - samples[^2]) <= widest);
        }
    }

    private static bool IsLoop(Sound sound) => loops.Contains(sound);
}
