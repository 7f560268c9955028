using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>Lets a mixer be heard, if the machine can.</summary>
public sealed unsafe class SoundCard : IDisposable
{
    private readonly Mixer mixer;
    private readonly GCHandle<Mixer> handle;
    private readonly SDL_AudioStream* stream;

    public SoundCard(Mixer mixer)
    {
        this.mixer = mixer;
        handle = new(mixer);
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
        {
            var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = Sound.Rate };
            stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Fill, GCHandle<Mixer>.ToIntPtr(handle));
        }
        if (stream == null)
        {
            Log.Warning($"The game is silent: {SDL_GetError()}");
            return;
        }
        mixer.IsHeard = true;
        SDL_ResumeAudioStreamDevice(stream);
    }

    /// <summary>Silence while the game is minimised.</summary>
    public void Pause(bool isPaused)
    {
        if (stream == null)
            return;
        // Meanwhile the stage lets sounds pass unheard. Otherwise all that began while minimised would be heard at once afterwards.
        mixer.IsHeard = !isPaused;
        if (isPaused)
            SDL_PauseAudioStreamDevice(stream);
        else
            SDL_ResumeAudioStreamDevice(stream);
    }

    public void Dispose()
    {
        // Closes the device first, so that nobody asks any more.
        if (stream != null)
            SDL_DestroyAudioStream(stream);
        mixer.IsHeard = false;
        handle.Dispose();
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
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
