namespace Client;

/// <summary>Light and air of the world at one moment: what a place was painted with, or what the game's data says about its day.</summary>
public static class DaySky
{
    /// <summary>Between midnight and noon; nothing before a quarter past five and after a quarter to seven.</summary>
    public static float DaylightAt(float dayTime) => Math.Clamp(MathF.Sin(MathF.PI * Math.Clamp((dayTime - 0.22f) / 0.56f, 0, 1)), 0, 1);

    /// <summary>How strong the light is, beside noon's.</summary>
    public static float StrengthAt(float daylight) => 0.68f + 0.32f * daylight;

    const float Low = 0.22f;   // daylight of the lowest sun
    static readonly Vector3 Afterglow = new(1, 0.5f, 0.28f);   // red between gold and blue, which would mix to a dull mauve

    /// <summary>
    /// As the place was painted: the night, then the low sun, then the day. Its light has the strength that the time gives everywhere.
    /// </summary>
    public static HourLight HourAt(SceneryData scenery, float daylight)
    {
        if (scenery.IsBelowEarth) return scenery.Day with { Zenith = scenery.Day.FogColor, Horizon = scenery.Day.FogColor };   // all ends in the dark
        var hour = Painted(scenery, daylight, out float shines);
        float strength = StrengthAt(daylight);
        return hour with
        {
            SunStrength = strength * shines * scenery.Day.SunStrength, AmbientStrength = strength * scenery.Day.AmbientStrength,
            Exposure = scenery.Day.Exposure,
        };
    }

    /// <param name="shines">The share of the sun's light that reaches the land.</param>
    static HourLight Painted(SceneryData scenery, float daylight, out float shines)
    {
        const float Full = 0.6f;   // a little light is enough for a full day
        shines = 1;
        if (daylight >= Low) return HourLights.Mix(scenery.Dusk, scenery.Day, Math.Clamp((daylight - Low) / (Full - Low), 0, 1));
        float light = daylight / Low;
        var (night, dusk) = (scenery.Night, scenery.Dusk);
        var hour = HourLights.Mix(night, dusk, light);
        // Between the low sun and the moon the light comes from high above, where neither stands: land would be brighter after sunset than before.
        shines = Vector3.Lerp(night.SunDirection, dusk.SunDirection, light).Length();
        return hour with { Horizon = Vector3.Lerp(hour.Horizon, Afterglow, 2.6f * light * (1 - light)) };
    }

    /// <summary>The colours that the game's data give this time tint the painted ones, as far as they differ from plain daylight.</summary>
    public static HourLight Tinted(in HourLight hour, QelEnvTimeSlot[] slots, float time)
    {
        Vector3 air = Share(s => s.amb, new(0.74f, 0.76f, 0.8f), 0.52f);
        return hour with
        {
            SunColor = hour.SunColor * Share(s => s.sun, new(0.92f, 0.93f, 0.96f), 0.56f), SkyLight = hour.SkyLight * air,
            SideLight = hour.SideLight * air, GroundLight = hour.GroundLight * air,
            FogColor = hour.FogColor * Share(s => s.fog, new(0.68f, 0.77f, 0.85f), 0.72f),
            Zenith = hour.Zenith * Share(s => s.skyTop, new(0.38f, 0.6f, 0.86f), 0.55f),
            Horizon = hour.Horizon * Share(s => s.skyHor, new(0.66f, 0.78f, 0.86f), 0.55f),
        };

        // Of each colour, not of the brightness: that is the hour's.
        Vector3 Share(Func<QelEnvTimeSlot, float[]> pick, Vector3 plain, float weight)
        {
            var share = Vector3.Lerp(plain, SampleSlotColor(slots, time, pick, plain), weight) / plain;
            return share * 3 / (share.X + share.Y + share.Z);
        }
    }

    /// <summary>A colour of the day between the two keys around a time; before the first and after the last those hold.</summary>
    public static Vector3 SampleSlotColor(QelEnvTimeSlot[] slots, float time, Func<QelEnvTimeSlot, float[]> pick, Vector3 fallback)
    {
        if (slots.Length == 0) return fallback;
        var (from, to) = (slots[0], slots[^1]);
        for (int i = slots.Length - 2; i >= 0; i--) if (slots[i].t <= time && time <= slots[i + 1].t) (from, to) = (slots[i], slots[i + 1]);
        if (QelWorldDatabase.Position(pick(from)) is not { } a || QelWorldDatabase.Position(pick(to)) is not { } b) return fallback;
        return Vector3.Lerp(a, b, Math.Clamp((time - from.t) / MathF.Max(to.t - from.t, 0.0001f), 0, 1));
    }

    /// <summary>
    /// How a weather colours the light at full strength: sun, ambient, fog, zenith, horizon, each with its share, then sun and exposure.
    /// </summary>
    sealed record Tint(Vector4 Sun, Vector4 Ambient, Vector4 Fog, Vector4 Top, Vector4 Horizon, float SunLoss, float ExposureLoss);

    static readonly Dictionary<QelWeatherKind, Tint> Tints = new()
    {
        [QelWeatherKind.Cloudy] = new(new(0.84f, 0.87f, 0.92f, 0.35f), default, new(0.64f, 0.68f, 0.74f, 0.42f), new(0.5f, 0.56f, 0.65f, 0.55f),
            new(0.66f, 0.7f, 0.76f, 0.55f), 0.12f, 0.12f),
        [QelWeatherKind.Rain] = new(new(0.72f, 0.8f, 0.92f, 0.48f), new(0.5f, 0.57f, 0.68f, 0.45f), new(0.5f, 0.56f, 0.66f, 0.58f),
            new(0.34f, 0.41f, 0.52f, 0.72f), new(0.5f, 0.56f, 0.66f, 0.72f), 0.22f, 0.2f),
        [QelWeatherKind.Storm] = new(new(0.62f, 0.7f, 0.84f, 0.58f), new(0.42f, 0.48f, 0.6f, 0.52f), new(0.38f, 0.44f, 0.56f, 0.68f),
            new(0.24f, 0.3f, 0.42f, 0.8f), new(0.38f, 0.44f, 0.56f, 0.8f), 0.32f, 0.28f),
        [QelWeatherKind.Snow] = new(new(0.88f, 0.94f, 1, 0.42f), new(0.7f, 0.78f, 0.88f, 0.45f), new(0.82f, 0.88f, 0.95f, 0.6f),
            new(0.68f, 0.78f, 0.88f, 0.65f), new(0.82f, 0.88f, 0.95f, 0.68f), 0.08f, 0.04f),
        [QelWeatherKind.Sandstorm] = new(new(0.96f, 0.82f, 0.56f, 0.48f), new(0.78f, 0.66f, 0.48f, 0.45f), new(0.82f, 0.71f, 0.52f, 0.62f),
            new(0.74f, 0.64f, 0.48f, 0.76f), new(0.82f, 0.71f, 0.52f, 0.82f), 0.12f, 0.1f),
    };

    // A weather's colours as the moon shows them, in the air and in the soft light.
    static readonly Vector3 ByNight = new(0.25f, 0.29f, 0.38f), SoftByNight = new(0.66f, 0.74f, 0.86f);

    /// <summary>
    /// The same moment under a weather. At night its colours are as dark and blue as everything else. The moon's light keeps its own: a whiter one
    /// would pass for a sun.
    /// </summary>
    public static HourLight Under(in HourLight clear, QelWeatherKind weather, float intensity, float flash, float daylight)
    {
        if (intensity <= 0.01f || !Tints.TryGetValue(weather, out var tint)) return clear;
        float sunlit = MathF.Min(daylight / Low, 1), lightning = weather == QelWeatherKind.Storm ? flash : 0;
        Vector3 seen = Vector3.Lerp(ByNight, new(0.7f + 0.3f * daylight), sunlit), soft = Vector3.Lerp(SoftByNight, Vector3.One, sunlit);
        var sun = tint.Sun with { W = tint.Sun.W * sunlit };
        return clear with
        {
            SunColor = Toward(clear.SunColor, sun, Vector3.One) + new Vector3(0.35f * lightning),
            SunStrength = clear.SunStrength * (1 - tint.SunLoss * intensity + 0.85f * lightning),
            SkyLight = Toward(clear.SkyLight, tint.Ambient, soft), SideLight = Toward(clear.SideLight, tint.Ambient, soft),
            GroundLight = Toward(clear.GroundLight, tint.Ambient, soft), FogColor = Toward(clear.FogColor, tint.Fog, seen),
            Zenith = Toward(clear.Zenith, tint.Top, seen), Horizon = Toward(clear.Horizon, tint.Horizon, seen),
            Exposure = clear.Exposure - tint.ExposureLoss * intensity * seen.Y + 0.35f * lightning,
        };

        Vector3 Toward(Vector3 color, Vector4 target, Vector3 light) =>
            Vector3.Lerp(color, new Vector3(target.X, target.Y, target.Z) * light, Math.Clamp(target.W * intensity, 0, 1));
    }
}
