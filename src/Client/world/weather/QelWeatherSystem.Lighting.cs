namespace Client;

// The sun of the city's own time, under its weather.
public sealed partial class QelWeatherSystem
{
    const int PlainProfile = 15;

    const float SettleSeconds = 30, MeltSeconds = 50;
    const float LampsInField = 0.4f, LampsSeconds = 4;   // of a town's lamps on who walks in the wilds; so long does the way out take

    float _envLightAccum;
    HourLight? _shown;

    void ApplyEnvironmentLighting(bool immediate)
    {
        _envLightAccum = 0;
        var flow = QelGameFlowManager.Instance;
        if (!IsWorldActive || !flow) return;
        float time = WeatherRolls.GetNormalizedRegionDayTime(_currentCityId, Clock.UtcNow), daylight = DaySky.DaylightAt(time);
        var target = DaySky.Under(ClearHour(flow.ActiveMapRoot, time, daylight), CurrentWeather, WeatherEnabled ? WeatherIntensity : 0, _thunderFlash,
            daylight);
        var (sun, around) = HasFullLight ? (1, 1) : (0.72f, 0.85f);
        target = target with
        {
            SunStrength = target.SunStrength * BrightnessMultiplier * sun, AmbientStrength = target.AmbientStrength * BrightnessMultiplier * around,
        };
        float eased = _thunderFlash > 0.001f ? 1 : Math.Clamp(1.8f * MathF.Max(Clock.Delta, 0.2f), 0, 1);
        _shown = immediate || _shown == null ? target : HourLights.Mix(_shown.Value, target, eased);

        var air = Atmosphere.Current;
        var (fogStart, fogEnd, lamps) = (air.FogStart, air.FogEnd, air.LampsOnBodies);   // the fog is the player's choice
        HourLights.Show(_shown.Value, flow.SunLight);
        (air.FogStart, air.FogEnd) = (fogStart, fogEnd);
        var tone = QelWorldWindowsUI.OptPictureTone;
        air.Exposure += tone.Exposure;
        air.Contrast += tone.Contrast;
        flow.CameraCtrl.Cam.Background = air.FogColor;
        flow.ShowMoon(_shown.Value, CurrentWeather == QelWeatherKind.Clear ? 0 : WeatherIntensity, IsBelowEarth);
        ShadeSand(air.Night);
        air.LampsOnBodies = Scalar.MoveTowards(lamps, _isInField ? LampsInField : 1, MathF.Max(Clock.Delta, 0.2f) / LampsSeconds);
        (air.Snow, air.Wet) = (Lies(air.Snow, CurrentWeather == QelWeatherKind.Snow),
            Lies(air.Wet, CurrentWeather is QelWeatherKind.Rain or QelWeatherKind.Storm));

        float Lies(float before, bool falls)
        {
            float goal = falls && WeatherEnabled ? WeatherIntensity : 0;
            return immediate ? goal : Scalar.MoveTowards(before, goal, MathF.Max(Clock.Delta, 0.2f) / (goal > before ? SettleSeconds : MeltSeconds));
        }
    }

    HourLight ClearHour(Node? map, float time, float daylight)
    {
        int id = Climate is { } climate ? _isInField ? climate.fieldEnvId : climate.townEnvId : PlainProfile;
        var slots = _profilesById.GetValueOrDefault(id)?.slots ?? [];
        var scenery = Scenery.Of(map);
        if (scenery && scenery.Data.Day.SunStrength > 0)
        {
            var hour = DaySky.HourAt(scenery.Data, daylight);
            return scenery.Data.IsBelowEarth ? hour : DaySky.Tinted(hour, slots, time);
        }
        var ambient = DaySky.SampleSlotColor(slots, time, s => s.amb, new(0.64f, 0.66f, 0.7f));
        float dim = DaySky.StrengthAt(daylight);
        return new()
        {
            SunDirection = -SkyMood.SunForward, SunColor = DaySky.SampleSlotColor(slots, time, s => s.sun, new(1, 0.96f, 0.88f)),
            SunStrength = 1.52f * dim, SkyLight = ambient * 1.15f, SideLight = ambient, GroundLight = ambient * 0.82f, AmbientStrength = dim,
            Zenith = DaySky.SampleSlotColor(slots, time, s => s.skyTop, new(0.38f, 0.6f, 0.85f)),
            Horizon = DaySky.SampleSlotColor(slots, time, s => s.skyHor, new(0.66f, 0.78f, 0.86f)),
            FogColor = DaySky.SampleSlotColor(slots, time, s => s.fog, new(0.64f, 0.76f, 0.84f)), Night = 1 - daylight,
        };
    }
}
