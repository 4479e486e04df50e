using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Pip.Host;

/// <summary>The system's sound output, which pulls from the mixer on a thread of SDL's. Without one the game plays on, unheard.</summary>
sealed unsafe class SoundDevice : IDisposable
{
    // 12 ms: short enough that a click belongs to its press, long enough to outlast a usual garbage collection.
    const int BufferFrames = 512;
    const int Channels = 2;

    readonly SDL_AudioStream* stream;
    GCHandle<Mixer> mixerHandle;

    public SoundDevice(Mixer mixer)
    {
        mixerHandle = new GCHandle<Mixer>(mixer);
        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, $"{BufferFrames}");
        HushAlsa();
        stream = Open();
        if (stream == null)
        {
            EngineLog.Info($"There is no sound device: {SDL_GetError()}");
            SDL_SetHintWithPriority(SDL_HINT_AUDIO_DRIVER, "dummy"u8, SDL_HintPriority.SDL_HINT_OVERRIDE);
            stream = Open();
        }
        mixer.HasDevice = stream != null && SDL_ResumeAudioStreamDevice(stream);
    }

    public void Dispose()
    {
        mixerHandle.Target.HasDevice = false;
        // This waits for a pull that is under way, so the handle is no longer in use afterwards.
        SDL_DestroyAudioStream(stream);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        mixerHandle.Dispose();
    }

    SDL_AudioStream* Open()
    {
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO)) return null;
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = Channels, freq = Mixer.SampleRate };
        var opened = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Pull, GCHandle<Mixer>.ToIntPtr(mixerHandle));
        if (opened == null) SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        return opened;
    }

    // Linux's sound library prints eight lines of complaints on a machine without a sound card.
    static void HushAlsa()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad("libasound.so.2", out var alsa)) return;
        if (NativeLibrary.TryGetExport(alsa, "snd_lib_error_set_handler", out var setHandler))
            ((delegate* unmanaged<delegate* unmanaged<void>, int>)setHandler)(&Ignore);

        [UnmanagedCallersOnly]
        static void Ignore()
        { }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Pull(nint mixer, SDL_AudioStream* stream, int missingBytes, int totalBytes)
    {
        var buffer = stackalloc float[BufferFrames * Channels];
        for (var frames = missingBytes / (Channels * sizeof(float)); frames > 0; frames -= BufferFrames)
        {
            var samples = Math.Min(frames, BufferFrames) * Channels;
            GCHandle<Mixer>.FromIntPtr(mixer).Target.Mix(new Span<float>(buffer, samples));
            SDL_PutAudioStreamData(stream, (nint)buffer, samples * sizeof(float));
        }
    }
}
