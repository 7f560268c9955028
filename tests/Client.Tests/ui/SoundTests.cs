using Engine;
using Language;
using Look;
using OrvClient;

namespace Client.Tests.UI;

public class SoundTests
{
    public SoundTests() => Given.Start();

    [Fact]
    public void Effects_and_music_fade_by_themselves()
    {
        using var host = Given.Stage();
        var sound = Singleton.Instance.SoundPlayer;
        var (music, effects) = (host.Stage.Mixer.Music, host.Stage.Mixer.Effects);
        var normal = music.Decibels;

        sound.ToggleSound(false);
        sound.ToggleMusic(false);
        host.Seconds(0.5f);
        sound.ToggleMusic(true);
        host.Seconds(1.1f);

        Assert.Equal((normal, SoundGroup.Silence), (music.Decibels, effects.Decibels));
        Assert.Equal((true, false), (sound.MusicEnabled, sound.SoundEnabled));
        sound.ToggleSound(true);
        host.Seconds(1.1f);
        Assert.Equal(normal, effects.Decibels);
    }

    [Fact]
    public void The_battle_takes_the_place_of_the_menu_music_once()
    {
        using var host = Given.Stage();
        var sound = Singleton.Instance.SoundPlayer;
        var started = 0;
        sound.PlayMusic(Music.MenuIntro, 1, loop: false, () => started++);
        host.Seconds(1.1f);
        sound.PlayMusic(Music.MenuIntro, 1, loop: false, () => started++);
        host.Seconds(1.1f);
        Assert.Equal(1, started);

        sound.PlayMusic(Music.Battle, 1, loop: true, () => started++);
        host.Seconds(1.1f);
        Assert.Equal(2, started);

        // What has faded away is not heard once more before the next piece.
        sound.StopBattleMusic();
        host.Seconds(1.1f);
        sound.PlayMainMusic();
        host.Frames(2);
        Assert.Equal(SoundGroup.Silence, host.Stage.Mixer.Music.Decibels);
    }

    [Fact]
    public void No_frame_waits_while_the_menu_music_is_made()
    {
        using var host = Given.Stage();
        _ = Music.MenuIntro;
        Singleton.Instance.SoundPlayer.PlayMainMusic();

        // The piece takes 40 MB.
        var before = GC.GetAllocatedBytesForCurrentThread();
        host.Seconds(Music.MenuIntro.Seconds + 2);
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 5_000_000);
    }

    [Fact]
    public void One_message_floats_at_a_time_and_outlives_its_screen()
    {
        var (first, second) = (new Node(), new Node());
        using var host = Given.Stage(first, second);
        var texts = Singleton.Instance.FloatingTextManager;

        texts.Show(Words.ClanIsFull, new(300, 500), first);
        texts.Show(Words.ComingSoon, new(300, 700), second);
        Assert.Empty(first.Children);
        Assert.Equal("Coming soon", Assert.Single(second.Children).Find<Label>()!.Text);

        second.Destroy();
        texts.Show(Words.ClanIsFull, new(300, 500), first);
        host.Seconds(0.5f);
        Assert.True(Assert.Single(first.Children).Position.Y > 550);
        host.Seconds(2);
        Assert.False(first.Children[0].Active);
    }
}
