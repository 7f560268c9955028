namespace Engine.Tests;

public class MixerTests
{
    private const float Frame = 0.02f;

    private readonly Stage stage = new();
    private readonly SoundSource music;
    private readonly SoundSource effects;
    private readonly SoundSource fanfares;

    public MixerTests()
    {
        music = new(stage.Mixer, stage.Mixer.Music) { Clip = Tone(0.1f, seconds: 1) };
        effects = new(stage.Mixer, stage.Mixer.Effects);
        fanfares = new(stage.Mixer, stage.Mixer.Effects, ducksMusic: true);
    }

    [Fact]
    public void A_clip_lasts_as_long_as_it_should_without_a_sound_card()
    {
        music.Play();
        Frames(49);
        Assert.True(music.IsPlaying);
        Frames(2);
        Assert.False(music.IsPlaying);

        music.Loops = true;
        music.Play();
        Frames(200);
        Assert.True(music.IsPlaying);
        music.Loops = false;
        Frames(51);
        Assert.False(music.IsPlaying);
    }

    [Fact]
    public void One_shots_add_up_and_outlive_a_stop()
    {
        effects.PlayOnce(Tone(0.1f, seconds: 1));
        effects.PlayOnce(Tone(0.1f, seconds: 1), scale: 2);
        effects.Stop();

        Assert.Equal(0.3f, Loudness(), 3);
    }

    [Fact]
    public void A_group_glides_to_its_loudness()
    {
        music.Loops = true;
        music.Play();
        stage.Mixer.Music.Decibels = -40;
        Assert.Equal(0.001f, Loudness(), 3);

        stage.Mixer.Music.Decibels = SoundGroup.Silence;
        Loudness();
        Assert.Equal(0, Loudness());
    }

    [Fact]
    public void Music_steps_back_behind_a_fanfare_and_returns()
    {
        music.Loops = true;
        music.Play();
        fanfares.PlayOnce(Tone(0, seconds: 0.5f));
        Frames(10);
        Assert.Equal(0.035f, Loudness(), 3);

        Frames(60);
        Assert.Equal(0.1f, Loudness(), 3);

        effects.PlayOnce(Tone(0, seconds: 0.5f));
        Frames(10);
        Assert.Equal(0.1f, Loudness(), 3);
    }

    private void Frames(int count)
    {
        for (var i = 0; i < count; i++)
        {
            stage.Step(Frame);
            stage.EndFrame();
        }
    }

    private float Loudness()
    {
        var heard = new float[960];
        stage.Mixer.Mix(heard);
        return heard[^1];
    }

    private static Sound Tone(float level, float seconds)
    {
        var samples = new float[(int)(seconds * Sound.Rate) * 2];
        Array.Fill(samples, level);
        return new(samples);
    }
}
