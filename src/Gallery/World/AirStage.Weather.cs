/*
 * Builds the emitters for rain, snow and sand and switches between them. MakeWeather fills
 * _weather with each emitter and the weather it belongs to; Turn walks that list and then sets
 * fog, sky light and sun to match. MakeWeather has to run first, or Turn changes only the light.
 */
namespace Gallery;

sealed partial class AirStage
{
    /// <summary>
    /// Powers of two, so that Turn can test an emitter's weather with a bitwise and; 0 means clear
    /// air.
    /// </summary>
    [Flags]
    enum Weather { Rain = 1, Snow = 2, Sand = 4 }

    readonly List<(Weather When, ParticleEmitter Emitter)> _weather = [];

    void MakeWeather()
    {
        // Particles fade in over the first 14 % of their life and out over the last 20 %, so none
        // pops up or vanishes at once.
        var fade = new Gradient([new(Color.White, 0)], [new(0, 0), new(1, 0.14f), new(1, 0.8f), new(0, 1)]);
        ParticleEmitter Add(Weather when, string name, Texture picture, Color color, float life, float size, Vector3 box, Vector3 above)
        {
            // Mist alone is blended by alpha, so it can veil what lies behind; the others add
            // their light.
            var emitter = Emitter(name, above, picture, color, isLight: name != "Mist");
            (emitter.Extent, emitter.Colors) = (box, fade);
            (emitter.Life, emitter.Size) = ((life * 0.78f, life * 1.15f), (size * 0.74f, size * 1.28f));
            emitter.DriftScatter = new(0.15f, 0.12f, 0.15f);
            _weather.Add((when, emitter));
            return emitter;
        }

        // Life and size are middle values that Add spreads: 0.92 becomes 0.72 to 1.06, and 0.56
        // becomes 0.41 to 0.72.
        var rain = Add(Weather.Rain, "Rain", AirPictures.Dot, new(0.8f, 0.9f, 1, 0.36f), 0.92f, 0.56f, new(240, 18, 240), new(0, 128, 0));
        (rain.Rate, rain.Drift, rain.Facing, rain.Length, rain.Stretch) = (360, new(10, -195, 5), ParticleFacing.Stretched, 9.2f, 0.011f);
        var splash = Add(Weather.Rain, "Splash", AirPictures.Ring, new(0.76f, 0.88f, 1, 0.3f), 0.46f, 3.2f, new(165, 0.4f, 165), new(0, 0.35f, 0));
        (splash.Rate, splash.Facing, splash.SizeOverLife) = (64, ParticleFacing.Lying, Curve.Linear(0.22f, 1));
        var snow = Add(Weather.Snow, "Snow", AirPictures.Dot, new(0.95f, 0.98f, 1, 0.72f), 4.5f, 1.48f, new(250, 22, 250), new(0, 110, 0));
        (snow.Rate, snow.Drift, snow.Noise, snow.NoiseScroll) = (135, new(8, -19, 4), 5.2f, 0.24f);
        var grains = Add(Weather.Sand, "Grains", AirPictures.Dot, new(0.96f, 0.82f, 0.56f, 0.26f), 3.1f, 0.44f, new(260, 52, 260), new(-40, 26, 0));
        (grains.Rate, grains.Drift, grains.Noise) = (78, new(26, -3.5f, 8), 4.2f);
        var mist = Add(Weather.Sand, "Mist", AirPictures.Dot, new(0.94f, 0.82f, 0.58f, 0.032f), 5.5f, 36, new(320, 26, 320), new(-60, 24, 0));
        (mist.Rate, mist.Drift, mist.Spin) = (3.5f, new(18, 0.3f, 5), (-10, 10));
    }

    void Turn(Weather weather)
    {
        foreach (var (when, emitter) in _weather)
        {
            // An emitter that is turned off lets its living particles finish, so one weather
            // passes into the next.
            if ((when & weather) != 0) emitter.IsEmitting = true;
            else emitter.Stop(clear: false);
        }
        var air = Atmosphere.Current;
        air.FogColor = weather switch
        {
            Weather.Sand => new(0.66f, 0.55f, 0.38f),
            Weather.Snow => new(0.62f, 0.67f, 0.73f),
            Weather.Rain => new(0.32f, 0.37f, 0.44f),
            _ => new(0.6f, 0.74f, 0.88f),
        };
        // Takes the fog's colour three tenths of the way to white: sand's red of 0.66 becomes
        // 0.762.
        air.SkyLight = Color.Lerp(air.FogColor, Color.White, 0.3f);
        (air.FogStart, air.FogEnd) = weather == 0 ? (300, 2000) : (60, 480);
        (_sun.Color, _sun.Intensity) = weather == 0 ? (new Color(1, 0.92f, 0.8f), 2.6f) : (new Color(0.75f, 0.82f, 0.9f), 1.1f);
    }

    static ParticleEmitter Emitter(string name, Vector3 at, Texture picture, Color color, bool isLight)
    {
        var emitter = new Node(name) { Position = at }.Add<ParticleEmitter>();
        // Each emitter has a material of its own, as picture and colour are set on it.
        emitter.Material = new Material(isLight ? "QEL/VfxAdditive" : "QEL/VfxAlpha") { MainTexture = picture, Color = color };
        return emitter;
    }
}
