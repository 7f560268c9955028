using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>Lets a mixer be heard, as soon as the machine can.</summary>
public sealed unsafe class SoundCard : IDisposable
{
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(1);

    private readonly Mixer mixer;
    private readonly GCHandle<Mixer> handle;
    private SDL_AudioDeviceID untried;
    private Task<nint>? opening;
    private SDL_AudioStream* stream;
    private bool isPaused;

    public SoundCard(Mixer mixer)
    {
        this.mixer = mixer;
        handle = new(mixer);
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
            untried = SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK;
        else
            Log.Warning($"The game is silent: {SDL_GetError()}");
    }

    /// <summary>A device was plugged in.</summary>
    public void Add(SDL_AudioDeviceID device) => untried = device;

    /// <summary>Once a frame. Opening a device may take longer than that, so another thread does it.</summary>
    public void Update()
    {
        if (opening is { IsCompleted: true })
        {
            stream = (SDL_AudioStream*)opening.Result;
            opening = null;
            Play();
        }
        if (untried == 0 || stream != null || opening != null)
            return;
        var device = untried;
        untried = 0;
        opening = Task.Run(() => Open(device));
    }

    /// <summary>Silence while the game is minimised.</summary>
    public void Pause(bool isPaused)
    {
        this.isPaused = isPaused;
        Play();
    }

    public void Dispose()
    {
        mixer.IsHeard = false;
        // A driver that hangs is left behind with all that it may still use.
        if (opening?.Wait(patience) == false)
            return;
        if (opening != null)
            stream = (SDL_AudioStream*)opening.Result;
        // Closes the device first, so that nobody asks any more.
        if (stream != null)
            SDL_DestroyAudioStream(stream);
        handle.Dispose();
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    private void Play()
    {
        // What isn't heard, the stage lets pass. Otherwise all that began while minimised would be heard at once afterwards.
        mixer.IsHeard = stream != null && !isPaused;
        if (mixer.IsHeard)
            SDL_ResumeAudioStreamDevice(stream);
        else if (stream != null)
            SDL_PauseAudioStreamDevice(stream);
    }

    /// <summary>0 when it can't be heard.</summary>
    private nint Open(SDL_AudioDeviceID device)
    {
        // SDL follows the usual device when the player chooses another. What is plugged in first becomes that a moment later, or never.
        if (device != SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK && SpinWait.SpinUntil(HasUsual, patience))
            device = SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK;
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = Sound.Rate };
        var opened = SDL_OpenAudioDeviceStream(device, &format, &Fill, GCHandle<Mixer>.ToIntPtr(handle));
        if (opened == null)
            Log.Warning($"The game is silent: {SDL_GetError()}");
        return (nint)opened;
    }

    private static bool HasUsual()
    {
        SDL_AudioSpec format;
        return SDL_GetAudioDeviceFormat(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, null);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(nint user, SDL_AudioStream* stream, int needed, int total)
    {
        const int most = 1024;
        var samples = stackalloc float[most];
        for (var left = needed / sizeof(float); left > 0; left -= most)
        {
            var count = Math.Min(left, most);
            GCHandle<Mixer>.FromIntPtr(user).Target.Mix(new(samples, count));
            SDL_PutAudioStreamData(stream, (nint)samples, count * sizeof(float));
        }
    }
}
