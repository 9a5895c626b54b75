using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>
/// The system's loudspeakers. They follow the player to a headset and back by themselves. What they play next is mixed a little ahead: they
/// go on while the garbage collector holds up the program.
/// </summary>
sealed unsafe class SoundDevice : IDisposable
{
    const int Ahead = Mixer.Rate * 6 / 100, MixingPause = 5, DecodingPause = 20;

    readonly SDL_AudioStream* _stream;
    readonly Mixer _mixer;
    readonly Thread[] _workers;
    volatile bool _isClosed;

    SoundDevice(SDL_AudioStream* stream, Mixer mixer)
    {
        _stream = stream;
        _mixer = mixer;
        _workers = [Worker("Sound", FillUp, MixingPause), Worker("Tunes", mixer.ReadAhead, DecodingPause)];
    }

    /// <summary>Null when there are none.</summary>
    public static SoundDevice? Open(Mixer mixer)
    {
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = Mixer.Rate };
        var stream = SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO)
            ? SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, null, 0) : null;
        if (stream == null)
        {
            string reason = SDL_GetError() ?? "";
            // Of all that it has tried, the system names the last, which hardly anybody has.
            if (reason.StartsWith("Failed loading")) reason = "neither PipeWire nor PulseAudio runs, and ALSA (libasound.so.2) is missing";
            Log.Warn("There is no sound: " + reason);
            SDL_PumpEvents();
            SDL_FlushEvent((uint)SDL_EventType.SDL_EVENT_AUDIO_DEVICE_ADDED);   // only what is plugged in from now on is worth another try
            return null;
        }
        SDL_ResumeAudioStreamDevice(stream);
        return new(stream, mixer);
    }

    Thread Worker(string name, Action work, int pause)
    {
        var thread = new Thread(() =>
        {
            while (!_isClosed)
            {
                try
                {
                    work();
                }
                catch (Exception e)
                {
                    Log.Caught(e, name);
                }
                Thread.Sleep(pause);
            }
        }) { IsBackground = true, Name = name, Priority = ThreadPriority.Highest };
        thread.Start();
        return thread;
    }

    void FillUp()
    {
        Span<Vector2> frames = stackalloc Vector2[480];
        for (int missing = Ahead - SDL_GetAudioStreamQueued(_stream) / sizeof(Vector2); missing > 0; missing -= frames.Length)
        {
            _mixer.Mix(frames);
            fixed (Vector2* first = frames) SDL_PutAudioStreamData(_stream, (nint)first, frames.Length * sizeof(Vector2));
        }
    }

    public void Dispose()
    {
        _isClosed = true;
        foreach (var worker in _workers) worker.Join();
        SDL_DestroyAudioStream(_stream);
    }
}
