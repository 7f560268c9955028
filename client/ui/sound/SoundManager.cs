using System.Collections;
using Engine;
using Look;
using OrvClient.Services;

namespace OrvClient;

/// <summary>Plays all music and all effects, and remembers what the player has switched off.</summary>
public sealed class SoundManager : Node
{
    public const string mixerGroupMusic = "Music Master";
    public const string mixerGroupSFX = "SFX Master";

    // Decibels.
    private const float volumeMusic = -4;
    private const float volumeSounds = -4;

    private readonly Dictionary<string, Routine?> fades = [];

    private SoundSource sfx = null!;
    private SoundSource sfxDuckMusic = null!;
    private SoundSource music = null!;
    private bool isReady;
    private Routine? changeToLoopMusic;
    private long frameOfButton = -1;

    public bool MusicEnabled { get; private set; } = true;
    public bool SoundEnabled { get; private set; } = true;

    private static Preferences? Preferences => ServiceProvider.host?.Platform.Preferences;

    /// <summary>
    /// The click of a button. Buttons make it themselves; a screen that makes it again in the same frame is heard once.
    /// </summary>
    public void PlayGenericButton()
    {
        if (StageOrNull == null || frameOfButton == Stage.Frame)
            return;
        frameOfButton = Stage.Frame;
        PlaySound(Sounds.Button, 1, duckMusic: false);
    }

    public void PlayChangeTab() => PlaySound(Sounds.ChangeTab, 1, duckMusic: true);

    /// <summary>Plays a sound once, over whatever is heard.</summary>
    public void PlaySound(Sound? clip, float scale = 1, bool duckMusic = false, float pitch = 1)
    {
        if (SoundEnabled && clip != null && isReady)
            Source(duckMusic).PlayOnce(clip, scale, pitch);
    }

    public void PlaySound(Sound? clip, bool duckMusic, bool oneShot)
    {
        if (oneShot)
            PlaySound(clip, 1, duckMusic);
        else
            AssignAndPlay(clip, duckMusic);
    }

    /// <summary>Plays a sound that can be stopped, in place of the one before.</summary>
    public void AssignAndPlay(Sound? clip, bool duckMusic)
    {
        if (!isReady)
            return;
        var source = Source(duckMusic);
        source.Clip = clip;
        source.Play();
    }

    public void StopSound(Sound? clip)
    {
        if (clip == null || !isReady)
            return;
        if (sfxDuckMusic.Clip == clip)
            sfxDuckMusic.Stop();
        else if (sfx.Clip == clip)
            sfx.Stop();
    }

    public void PlayMainMusic() => PlayMusic(Music.MenuIntro, 1, loop: false, StartChangeToLoopMusic);

    /// <summary>Fades from the present piece to another. The callback isn't called when that one plays already.</summary>
    public void PlayMusic(Sound newClip, float timeTransition, bool loop, Action? callback = null)
    {
        if (!isReady)
            return;
        music.Loops = loop;
        if (music.Clip == newClip)
            return;
        VolumeDownAudio(mixerGroupMusic, timeTransition / 2, () =>
        {
            music.Clip = newClip;
            if (!MusicEnabled || music.IsMuted)
                return;
            music.Play();
            VolumeUpAudio(mixerGroupMusic, timeTransition / 2, callback);
        });
    }

    public void PlayBattleMusic()
    {
        StopChangeToLoopMusic();
        PlayMusic(Music.Battle, 1, loop: true);
    }

    public void PlayBattleMusicIntense()
    {
        StopChangeToLoopMusic();
        if (!isReady || !MusicEnabled || music.IsMuted)
            return;
        music.Clip = Music.Overtime;
        music.Play();
    }

    public void StopBattleMusic() => VolumeDownAudio(mixerGroupMusic, 1);

    public void MuteMusic() => music.Volume = 0;

    public void UnmuteMusic() => music.Volume = 1;

    public void ToggleMusic(bool musicValue)
    {
        MusicEnabled = musicValue;
        Keep(PreferenceKeys.Music, musicValue);
        if (!musicValue)
        {
            VolumeDownAudio(mixerGroupMusic, 1, () => music.IsMuted = true);
            return;
        }

        music.IsMuted = false;
        music.Play();
        VolumeUpAudio(mixerGroupMusic, 1);
        if (music.Clip == Music.MenuIntro)
            StartChangeToLoopMusic();
    }

    public void ToggleSound(bool soundValue)
    {
        SoundEnabled = soundValue;
        Keep(PreferenceKeys.Sounds, soundValue);
        if (!soundValue)
        {
            VolumeDownAudio(mixerGroupSFX, 1, () => sfx.IsMuted = sfxDuckMusic.IsMuted = true);
            return;
        }

        sfx.IsMuted = sfxDuckMusic.IsMuted = false;
        VolumeUpAudio(mixerGroupSFX, 1);
    }

    public void SetMixerVolume(string mixerGroup, float volume) => Group(mixerGroup).Decibels = volume;

    public void VolumeDownAudio(string mixerGroup, float timeTransition, Action? callback = null) =>
        Fade(mixerGroup, to: SoundGroup.Silence, timeTransition, callback);

    public void VolumeUpAudio(string mixerGroup, float timeTransition, Action? callback = null) =>
        Fade(mixerGroup, to: volumeMusic, timeTransition, callback);

    protected override void Created()
    {
        var mixer = Stage.Mixer;
        sfx = new(mixer, mixer.Effects);
        sfxDuckMusic = new(mixer, mixer.Effects, ducksMusic: true);
        music = new(mixer, mixer.Music);
        isReady = true;

        SoundEnabled = Preferences?.GetInt(PreferenceKeys.Sounds, 1) != 0;
        MusicEnabled = Preferences?.GetInt(PreferenceKeys.Music, 1) != 0;
        SetMixerVolume(mixerGroupMusic, MusicEnabled ? volumeMusic : SoundGroup.Silence);
        SetMixerVolume(mixerGroupSFX, SoundEnabled ? volumeSounds : SoundGroup.Silence);
    }

    private static void Keep(string key, bool value)
    {
        Preferences?.Set(key, value ? 1 : 0);
        Preferences?.Save();
    }

    private SoundSource Source(bool duckMusic) => duckMusic ? sfxDuckMusic : sfx;

    private SoundGroup Group(string name) => name == mixerGroupMusic ? Stage.Mixer.Music : Stage.Mixer.Effects;

    /// <summary>Each group has one fade; a new one takes its place and goes on from there, so that nothing jumps.</summary>
    private void Fade(string mixerGroup, float to, float seconds, Action? callback)
    {
        if (!isReady)
            return;
        fades.GetValueOrDefault(mixerGroup)?.Stop();
        fades[mixerGroup] = Run(Steps());

        IEnumerator Steps()
        {
            var (from, passed) = (Group(mixerGroup).Decibels, 0f);
            while (true)
            {
                passed += Stage.RealDelta;
                var part = seconds <= 0 ? 1 : Math.Min(passed / seconds, 1);
                SetMixerVolume(mixerGroup, from + (to - from) * part);
                yield return null;
                if (part >= 1)
                    break;
            }

            callback?.Invoke();
        }
    }

    private void StartChangeToLoopMusic()
    {
        StopChangeToLoopMusic();
        changeToLoopMusic = Run(ChangeToLoopMusic());
    }

    private void StopChangeToLoopMusic()
    {
        changeToLoopMusic?.Stop();
        changeToLoopMusic = null;
    }

    private IEnumerator ChangeToLoopMusic()
    {
        // It is made while the intro is heard: that takes longer than a frame may.
        yield return Task.Run(static () => Music.Menu);
        while (MusicEnabled && music.IsPlaying)
            yield return null;
        if (!MusicEnabled || music.IsMuted)
            yield break;
        music.Loops = true;
        music.Clip = Music.Menu;
        music.Play();
    }
}
