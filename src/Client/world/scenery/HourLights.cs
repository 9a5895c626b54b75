namespace Client;

/// <summary>Puts the light of an hour on a scene without a day of its own: the front end, and things shown alone.</summary>
public static class HourLights
{
    static readonly Prop SkyColor = Prop.Named("_SkyColor"), Horizon = Prop.Named("_HorizonColor"), Ground = Prop.Named("_GroundColor"),
        Fog = Prop.Named("_FogColor"), SunColor = Prop.Named("_SunColor");

    public static void Show(in HourLight hour, Light sun)
    {
        sun.Node.Rotation = Angles.LookRotation(-hour.SunDirection);
        (sun.Color, sun.Intensity) = (ToColor(hour.SunColor), hour.SunStrength);
        var air = Atmosphere.Current;
        air.SkyLight = Lit(hour.SkyLight, hour.AmbientStrength);
        air.SideLight = Lit(hour.SideLight, hour.AmbientStrength);
        air.GroundLight = Lit(hour.GroundLight, hour.AmbientStrength);
        air.FogColor = ToColor(hour.FogColor);
        air.FogStart = hour.FogStart;
        air.FogEnd = hour.FogEnd;
        air.Exposure = hour.Exposure;
        air.Contrast = hour.Contrast * 100;
        air.Night = hour.Night;
        air.LampsOnBodies = 1;
        if (!air.Sky) air.Sky = new Material("QEL/SkyDome");
        air.Sky.Set(SkyColor, ToColor(hour.Zenith));
        air.Sky.Set(Horizon, ToColor(hour.Horizon));
        air.Sky.Set(Ground, ToColor(hour.FogColor));
        air.Sky.Set(Fog, ToColor(hour.Horizon));
        air.Sky.Set(SunColor, ToColor(hour.SunColor * (1 - hour.Night)));   // a night has its painted moon
    }

    /// <summary>Between two hours; the sun goes the straight way.</summary>
    public static HourLight Mix(in HourLight a, in HourLight b, float k) => new(Vector3.Normalize(Vector3.Lerp(a.SunDirection, b.SunDirection, k)),
        Vector3.Lerp(a.SunColor, b.SunColor, k), float.Lerp(a.SunStrength, b.SunStrength, k), Vector3.Lerp(a.SkyLight, b.SkyLight, k),
        Vector3.Lerp(a.SideLight, b.SideLight, k), Vector3.Lerp(a.GroundLight, b.GroundLight, k),
        float.Lerp(a.AmbientStrength, b.AmbientStrength, k), Vector3.Lerp(a.Zenith, b.Zenith, k), Vector3.Lerp(a.Horizon, b.Horizon, k),
        Vector3.Lerp(a.FogColor, b.FogColor, k), float.Lerp(a.FogStart, b.FogStart, k), float.Lerp(a.FogEnd, b.FogEnd, k),
        float.Lerp(a.Exposure, b.Exposure, k), float.Lerp(a.Contrast, b.Contrast, k), float.Lerp(a.Night, b.Night, k));

    static Color ToColor(Vector3 c) => new(c.X, c.Y, c.Z);
    static Color Lit(Vector3 c, float strength) => ToColor(c) * MathF.Pow(strength, 1 / 2.2f);
}
