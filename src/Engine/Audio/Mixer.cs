namespace Engine;

/// <summary>A sound that a host without a sound device was asked for.</summary>
public readonly record struct PlayedSound(string Clip, float Volume, float Pitch, bool IsOneShot);

/// <summary>
/// Adds up all that is playing, at most 32 sounds: the oldest one-shot gives way to a new sound. Without a device, sounds take their time
/// unheard and stand in <see cref="Played"/>.
/// </summary>
public sealed class Mixer : IDisposable
{
    /// <summary>Pairs of left and right samples a second.</summary>
    public const int Rate = 48000;

    const int MostVoices = 32, BlockLength = 480, Remembered = 500;

    readonly List<Voice> _voices = [];   // its lock guards it; the device mixes on a thread of its own
    readonly List<TuneReader> _tunes = [];
    SoundDevice? _device;
    float _gain = 1;

    public Mixer() => Loop.On(Phase.Input, PassTime);

    public static Mixer Current => HostState<Mixer>.Value;

    /// <summary>The last sounds in their order: at least five hundred, if there were so many.</summary>
    public List<PlayedSound> Played { get; } = [];

    /// <summary>At the start, and when loudspeakers are plugged in: whoever began without any hears the game then.</summary>
    internal void OpenDevice() => _device ??= SoundDevice.Open(this);

    internal Voice Start(AudioClip clip, float volume, float pitch, bool loops, bool isOneShot)
    {
        lock (_voices)
        {
            if (isOneShot && FindTwin(clip) is { } twin)
            {
                twin.Level = Math.Max(twin.Level, volume);
                return twin;
            }
            if (_device == null) Note(new(clip.Name, volume, pitch, isOneShot));
            var voice = new Voice(clip, volume, pitch, loops, isOneShot);
            MakeRoom();
            _voices.Add(voice);
            if (voice.Tune != null) lock (_tunes) _tunes.Add(voice.Tune);
            return voice;
        }
    }

    void Note(PlayedSound sound)
    {
        if (Played.Count >= 2 * Remembered) Played.RemoveRange(0, Remembered);
        Played.Add(sound);
    }

    /// <summary>Ten monsters hit at once are one sound, not one ten times as loud.</summary>
    Voice? FindTwin(AudioClip clip)
    {
        foreach (var voice in _voices) if (voice.IsOneShot && !voice.IsStopped && voice.Clip == clip && voice.Frame == Clock.Frame) return voice;
        return null;
    }

    void MakeRoom()
    {
        int playing = 0;
        Voice? oldest = null;
        foreach (var voice in _voices)
        {
            if (voice.IsStopped) continue;
            playing++;
            if (voice.IsOneShot) oldest ??= voice;
        }
        if (playing >= MostVoices) oldest?.Stop();
    }

    /// <summary>Writes what is heard next. Any thread, one at a time.</summary>
    public void Mix(Span<Vector2> into)
    {
        into.Clear();
        lock (_voices)
        {
            while (into.Length > 0)
            {
                var block = into[..Math.Min(BlockLength, into.Length)];
                foreach (var voice in _voices) voice.Mix(block);
                _voices.RemoveAll(static voice => voice.IsOver);
                Limit(block);
                into = into[block.Length..];
            }
        }
    }

    /// <summary>Many loud sounds together are turned down, at once and back within a second, where they would be cut off and rattle.</summary>
    void Limit(Span<Vector2> block)
    {
        const float attack = 48;
        float peak = 1;
        foreach (var frame in block) peak = Math.Max(peak, Math.Max(Math.Abs(frame.X), Math.Abs(frame.Y)));
        float from = _gain;
        _gain = Math.Min(1 / peak, _gain + (float)block.Length / Rate);
        if (from == 1 && _gain == 1) return;
        for (int i = 0; i < block.Length; i++)
        {
            float gain = from + (_gain - from) * Math.Min(i / attack, 1);
            block[i] = Vector2.Clamp(block[i] * gain, -Vector2.One, Vector2.One);
        }
    }

    /// <summary>Decodes tunes ahead of <see cref="Mix"/>; one worker does so again and again.</summary>
    public void ReadAhead()
    {
        for (int i = 0; ; i++)
        {
            TuneReader tune;
            lock (_tunes)
            {
                if (i >= _tunes.Count) return;
                tune = _tunes[i];
            }
            if (tune.Fill()) continue;
            lock (_tunes) _tunes.RemoveAt(i--);
        }
    }

    void PassTime()
    {
        if (_device != null) return;
        lock (_voices)
        {
            foreach (var voice in _voices) voice.Skip(Clock.UnscaledDelta);
            _voices.RemoveAll(static voice => voice.IsOver);
        }
    }

    public void Dispose()
    {
        _device?.Dispose();
        foreach (var tune in _tunes) tune.Close();
        ReadAhead();
    }
}
