namespace Client;

// What falls and drifts around the player.
public sealed partial class QelWeatherSystem
{
    Node _vfxHost = null!;
    ParticleEmitter _rainPs = null!, _rainSplashPs = null!, _snowPs = null!, _sandPs = null!, _sandMistPs = null!, _cloudPs = null!;

    void BuildWeatherParticleSystems()
    {
        _vfxHost = new Node("WeatherVfxAnchor", Node);
        _rainPs = Create("TZ4_Rain", "rain1", true, new(0.8f, 0.9f, 1, 0.72f), 420, 0.92f, 0.56f, new(240, 18, 240), new(0, 128, 0),
            new(10, -195, 5));
        _rainPs.Facing = ParticleFacing.Stretched;
        _rainPs.Length = 9.2f;
        _rainPs.Stretch = 0.011f;
        _rainSplashPs = Create("TZ4_RainSplash", "rain2", true, new(0.76f, 0.88f, 1, 0.6f), 80, 0.46f, 3.2f, new(165, 0.4f, 165),
            new(0, 0.35f, 0), default);
        (_rainSplashPs.Facing, _rainSplashPs.SizeOverLife) = (ParticleFacing.Lying, Curve.Linear(0.22f, 1));
        // Flakes live long enough to reach the ground: begun higher, they would all end over the player's head.
        _snowPs = Create("TZ4_Snow", "snow1", true, new(0.95f, 0.98f, 1, 0.72f), 600, 4.5f, 1.48f, new(250, 22, 250), new(0, 72, 0), new(8, -19, 4));
        _snowPs.Noise = 5.2f;
        _snowPs.NoiseFrequency = 0.3f;
        _snowPs.NoiseScroll = 0.24f;
        // Grains are darker than the bright air that they fly through: light ones would not be seen in it.
        _sandPs = Create("TZ4_SandGrains", "snow2", false, new(0.78f, 0.6f, 0.36f, 0.85f), 600, 3.1f, 0.55f, new(260, 52, 260), new(-40, 26, 0),
            new(26, -3.5f, 8));
        _sandPs.Facing = ParticleFacing.Stretched;
        _sandPs.Length = 6;
        _sandPs.Stretch = 0.011f;
        _sandPs.Noise = 4.2f;
        _sandPs.NoiseFrequency = 0.28f;
        _sandPs.NoiseScroll = 0.32f;
        _sandMistPs = Create("TZ4_SandMist", "smog", false, new(0.94f, 0.82f, 0.58f, 0.4f), 40, 5.5f, 44, new(320, 26, 320), new(-60, 24, 0),
            new(18, 0.3f, 5));
        _sandMistPs.Spin = (-0.18f * Angles.ToDegrees, 0.18f * Angles.ToDegrees);
        _cloudPs = Create("TZ4_Clouds", "cloud1", false, new(0.92f, 0.94f, 0.98f, 0.09f), 20, 11, 95, new(560, 24, 560),
            new(-90, 215, 0), new(16, 0, 5));
        ApplyParticleStates(clearOld: true);
    }

    ParticleEmitter Create(string name, string picture, bool adds, Color tint, int most, float life, float size, Vector3 box,
        Vector3 offset, Vector3 drift)
    {
        var emitter = new Node(name, _vfxHost) { LocalPosition = offset }.Add<ParticleEmitter>();
        emitter.Material = new Material(adds ? "QEL/VfxAdditive" : "QEL/Sprite")
            { MainTexture = Resources.Load<Texture>("QEL/Weather/" + picture), Color = tint, Order = 3120 };
        emitter.CastsShadow = false;
        emitter.Shape = EmitterShape.Box;
        emitter.Extent = box;
        emitter.MostParticles = most;
        emitter.Life = (0.78f * life, 1.15f * life);
        emitter.Size = (0.74f * size, 1.28f * size);
        (emitter.Drift, emitter.DriftScatter) = (drift, new(0.15f, 0.12f, 0.15f));
        emitter.Colors = new([new(Color.White, 0)], [new(0, 0), new(1, 0.14f), new(1, 0.8f), new(0, 1)]);
        if (size < 10) emitter.LargestAt = 90;   // a drop before the eye is no pillar
        return emitter;
    }

    void ApplyParticleStates(bool clearOld)
    {
        bool isShown = WeatherEnabled && IsWorldActive, isStorm = CurrentWeather == QelWeatherKind.Storm, isWet = isStorm
            || CurrentWeather == QelWeatherKind.Rain;
        bool isCloudy = CurrentWeather == QelWeatherKind.Cloudy, isSandy = CurrentWeather == QelWeatherKind.Sandstorm;
        float strength = Math.Clamp(WeatherIntensity, 0.12f, 1);
        Set(_rainPs, isWet, isStorm ? 360 : 200);
        Set(_rainSplashPs, isWet, isStorm ? 64 : 36);
        Set(_snowPs, CurrentWeather == QelWeatherKind.Snow, 135);
        Set(_sandPs, isSandy, 220);
        Set(_sandMistPs, isSandy, 8);
        Set(_cloudPs, isWet || isCloudy, isCloudy ? 2.8f : 4.2f);

        void Set(ParticleEmitter emitter, bool on, float rate)
        {
            on &= isShown;
            (emitter.Rate, emitter.IsEmitting) = (on ? rate * strength : 0, on);
            if (!on) emitter.Stop(clearOld);
        }
    }

    /// <summary>Sand takes no light by itself: it would shine at night.</summary>
    void ShadeSand(float night)
    {
        float light = 1 - 0.7f * night;
        _sandPs.Tint = _sandMistPs.Tint = new(light, light, light);
    }

    void StopParticles()
    {
        if (_rainPs.IsEmitting || _sandPs.IsEmitting || _snowPs.IsEmitting || _cloudPs.IsEmitting) ApplyParticleStates(clearOld: true);
    }

    void FollowPlayer()
    {
        var player = QelWorldManager.Instance.PlayerGo;
        if (player) _vfxHost.Position = player.Position;
    }
}
