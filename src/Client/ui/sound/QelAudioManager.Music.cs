namespace Client;

// Music on two sources in turn, and the sound of a place: a loop with short sounds over it now and then.
public sealed partial class QelAudioManager
{
    const float ShortestFade = 0.05f;

    bool _usingA = true;
    string _currentBgmName = "", _currentAmbName = "";
    float _ambVolumeScale = 0.14f;
    Handle? _fadeRoutine, _ambRoutine;

    AudioSource ActiveMusic => _usingA ? _bgmA : _bgmB;
    float AmbientLevel => Ambience * _ambVolumeScale * 2;

    /// <summary>Fades into this tune. The one that plays already plays on, and an unknown one changes nothing.</summary>
    public void PlayBgm(string oggFilename, float crossfadeSec)
    {
        if (QelDatabase.Instance.Catalog.GetMusic(oggFilename) is not { } tune) return;
        if (tune.Name == _currentBgmName && ActiveMusic.IsPlaying) return;
        _currentBgmName = tune.Name;
        _fadeRoutine?.Stop();
        _fadeRoutine = Routines.Start(this, CrossFade(tune, Math.Max(crossfadeSec, ShortestFade)));
    }

    IEnumerator<Wait> CrossFade(AudioClip tune, float duration)
    {
        var old = ActiveMusic;
        _usingA = !_usingA;
        var next = ActiveMusic;
        float oldLevel = old.IsPlaying ? old.Level : 0, time = 0;
        (next.Clip, next.Level) = (tune, 0);
        next.Play();
        while (time < duration)
        {
            time += Clock.UnscaledDelta;
            float share = Math.Clamp(time / duration, 0, 1);
            next.Level = share * Music;
            old.Level = oldLevel * (1 - share);
            yield return Wait.Frame;
        }
        next.Level = Music;
        old.Stop();
    }

    /// <summary>The sound of a place. A loop that plays already goes on at the new volume.</summary>
    /// <param name="loopWav">Empty for silence.</param>
    /// <param name="volumeScale">How loud this place is beside others.</param>
    /// <param name="occasionalWavs">Heard one at a time, every 5 to 13 seconds.</param>
    public void PlayAmbientProfile(string? loopWav, float volumeScale, string[]? occasionalWavs)
    {
        _ambVolumeScale = volumeScale;
        _ambSource.Level = AmbientLevel;
        string name = QelAssetCatalog.FileNameOf(loopWav);
        if (name != _currentAmbName)
        {
            _currentAmbName = name;
            _ambSource.Stop();
            _ambSource.Clip = QelDatabase.Instance.Catalog.GetSfx(name);
            _ambSource.Play();
        }
        _ambRoutine?.Stop();
        if (occasionalWavs is { Length: > 0 }) _ambRoutine = Routines.Start(this, PlayNowAndThen(occasionalWavs));
    }

    IEnumerator<Wait> PlayNowAndThen(string[] wavs)
    {
        while (true)
        {
            yield return Wait.Real(Rng.Range(5.5f, 13));
            if (Ambience <= 0.001f) continue;
            if (QelDatabase.Instance.Catalog.GetSfx(wavs[Rng.Range(0, wavs.Length)]) is { } sound)
                _ambSource.PlayOnce(sound, Ambience * Math.Clamp(_ambVolumeScale * 3.5f, 0.25f, 0.9f));
        }
    }

    public void StopAmbient()
    {
        _currentAmbName = "";
        _ambSource.Stop();
        _ambRoutine?.Stop();
    }
}
