using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>The system's loudspeakers. Without a sound card a silent device takes their place, and the game goes on.</summary>
sealed unsafe class SoundDevice : IDisposable
{
    const int ReadAheadPause = 20;

    static readonly Vector2[] Frames = new Vector2[1024];
    static Mixer? _mixer;

    readonly SDL_AudioStream* _stream;
    readonly Thread _reader;
    volatile bool _isClosed;

    SoundDevice(SDL_AudioStream* stream, Mixer mixer)
    {
        _stream = stream;
        _reader = new(() =>
        {
            while (!_isClosed)
            {
                mixer.ReadAhead();
                Thread.Sleep(ReadAheadPause);
            }
        }) { IsBackground = true, Name = "Tunes" };
        _reader.Start();
    }

    /// <summary>Null when there is not even a silent one.</summary>
    public static SoundDevice? Open(Mixer mixer)
    {
        var stream = OpenStream();
        if (stream == null)
        {
            // The failed driver stays until its subsystem has ended.
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
            SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "dummy");
            stream = OpenStream();
        }
        if (stream == null)
        {
            Log.Warn("There is no sound: " + SDL_GetError());
            return null;
        }
        _mixer = mixer;
        SDL_ResumeAudioStreamDevice(stream);
        return new(stream, mixer);
    }

    static SDL_AudioStream* OpenStream()
    {
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO)) return null;
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = Mixer.Rate };
        return SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Give, 0);
    }

    /// <summary>The device asks for its next bytes, on its own thread.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Give(nint user, SDL_AudioStream* stream, int wanted, int total)
    {
        try
        {
            for (int left = (wanted + sizeof(Vector2) - 1) / sizeof(Vector2); left > 0;)
            {
                var frames = Frames.AsSpan(0, Math.Min(left, Frames.Length));
                _mixer!.Mix(frames);
                fixed (Vector2* p = frames) SDL_PutAudioStreamData(stream, (nint)p, frames.Length * sizeof(Vector2));
                left -= frames.Length;
            }
        }
        catch (Exception e)
        {
            Log.Caught(e, "sound");
        }
    }

    public void Dispose()
    {
        SDL_DestroyAudioStream(_stream);   // waits for the device's thread
        _isClosed = true;
        _reader.Join();
    }
}
