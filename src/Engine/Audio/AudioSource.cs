namespace Engine;

/// <summary>Plays one clip of its own, which can be faded and looped, and any number of one-shots beside it. All is heard without position.</summary>
public sealed class AudioSource : Component
{
    readonly List<Voice> _oneShots = [];
    Voice? _voice;
    float _level = 1;

    /// <summary>What <see cref="Play"/> plays.</summary>
    public AudioClip? Clip;

    /// <summary>Holds for what starts from now on, one-shots too; sounds under way keep theirs.</summary>
    public float Pitch = 1;

    public bool Loops;

    /// <summary>How loud the own clip is, from 0 to 1. One-shots have their own volume.</summary>
    public float Level
    {
        get => _level;
        set
        {
            _level = value;
            if (_voice != null) _voice.Level = value;
        }
    }

    /// <summary>The own clip is; one-shots do not count.</summary>
    public bool IsPlaying => _voice is { IsStopped: false };

    /// <summary>Plays the clip from its beginning.</summary>
    public void Play()
    {
        Stop();
        if (Clip != null && IsRunning) _voice = Mixer.Current.Start(Clip, _level, Pitch, Loops, isOneShot: false);
    }

    /// <summary>Ends the own clip; one-shots play on.</summary>
    public void Stop()
    {
        _voice?.Stop();
        _voice = null;
    }

    /// <summary>Plays a clip once over everything else. The same clip twice in a frame is heard once.</summary>
    public void PlayOnce(AudioClip clip, float volume = 1)
    {
        if (!IsRunning) return;
        _oneShots.RemoveAll(static voice => voice.IsStopped);
        _oneShots.Add(Mixer.Current.Start(clip, volume, Pitch, loops: false, isOneShot: true));
    }

    protected override void Disabled()
    {
        Stop();
        foreach (var voice in _oneShots) voice.Stop();
        _oneShots.Clear();
    }
}
