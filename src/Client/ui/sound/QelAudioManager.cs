namespace Client;

/// <summary>
/// Plays everything that is heard: music and ambience that fade into one another, and the short sounds of interface, items, people and
/// combat. A sound that does not exist is silent. Begins with the volumes that the player left.
/// </summary>
public sealed partial class QelAudioManager : Component
{
    static QelAudioManager? _instance;

    AudioSource _bgmA = null!, _bgmB = null!, _ambSource = null!;
    AudioSource _sfxSource = null!, _voiceSource = null!, _footstepSource = null!, _combatSource = null!;
    float _bgmVolume = 0.45f, _ambVolume = 0.22f, _sfxVolume = 0.95f;
    bool _bgmMuted, _ambMuted, _sfxMuted;

    /// <summary>The one that plays; made when first asked for.</summary>
    public static QelAudioManager Instance => _instance ? _instance : new Node("QelAudioManager").Add<QelAudioManager>();

    public float BgmVolume { get => _bgmVolume; set => Set(ref _bgmVolume, value); }
    public float AmbVolume { get => _ambVolume; set => Set(ref _ambVolume, value); }
    public float SfxVolume { get => _sfxVolume; set => Set(ref _sfxVolume, value); }
    public bool BgmMuted { get => _bgmMuted; set => Set(ref _bgmMuted, value); }
    public bool AmbMuted { get => _ambMuted; set => Set(ref _ambMuted, value); }
    public bool SfxMuted { get => _sfxMuted; set => Set(ref _sfxMuted, value); }

    /// <summary>Off: people fight and fall without a word.</summary>
    public bool VoiceEnabled { get; set; } = true;

    float Music => _bgmMuted ? 0 : _bgmVolume;
    float Ambience => _ambMuted ? 0 : _ambVolume;
    float Effects => _sfxMuted ? 0 : _sfxVolume;

    protected override void Created()
    {
        if (!IsTheOnly(ref _instance)) return;
        AudioSource Source(bool loops)
        {
            var source = Node.Add<AudioSource>();
            source.Loops = loops;
            return source;
        }
        (_bgmA, _bgmB, _ambSource) = (Source(true), Source(true), Source(true));
        (_sfxSource, _voiceSource, _footstepSource, _combatSource) = (Source(false), Source(false), Source(false), Source(false));
        ReadStoredVolumes();
    }

    void ReadStoredVolumes()
    {
        static float Volume(string key, float otherwise) => Preferences.Has(key) ? Math.Clamp(Preferences.Get(key), 0, 10) / 10f : otherwise;
        (_bgmVolume, _bgmMuted) = (Volume("qel_opt_bgm", _bgmVolume), Preferences.Get("qel_opt_bgm_m") == 1);
        (_ambVolume, _ambMuted) = (Volume("qel_opt_amb", _ambVolume), Preferences.Get("qel_opt_amb_m") == 1);
        (_sfxVolume, _sfxMuted) = (Volume("qel_opt_sfx", _sfxVolume), Preferences.Get("qel_opt_sfx_m") == 1);
        VoiceEnabled = Preferences.Get("qel_opt_o_voice", 1) == 1;
    }

    void Set(ref float volume, float value)
    {
        volume = Math.Clamp(value, 0, 1);
        ApplyLiveVolumes();
    }

    void Set(ref bool isMuted, bool value)
    {
        isMuted = value;
        ApplyLiveVolumes();
    }

    /// <summary>Music that is fading looks at the volume by itself in every frame.</summary>
    void ApplyLiveVolumes()
    {
        if (_fadeRoutine is not { IsRunning: true }) ActiveMusic.Level = Music;
        _ambSource.Level = AmbientLevel;
    }
}
