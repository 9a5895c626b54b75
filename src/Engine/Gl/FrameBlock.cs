/*
 * Gathers the values of one camera's picture into a block of matrices and vectors for the shaders.
 * SetLight first sorts the lights by strength through TakeLights, then derives fog, film and
 * weather from the current atmosphere, some of them from the sun just chosen. Colours that are the
 * same all over the picture are put through the tone curves here once. SetLight leaves the four
 * matrices and Shadow untouched, so its caller has to fill those.
 */
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>What all programs know about the picture being drawn, in the order of frame.glsl.</summary>
[StructLayout(LayoutKind.Sequential)]
struct FrameBlock
{
    /// <summary>
    /// The order of the fields is the layout in memory: moving or inserting one shifts all that
    /// follow, and the shader's block must change with it.
    /// </summary>
    public Matrix4x4 Camera, Back, SunNear, SunFar;
    public Vector4 Eye, SunDirection, SunColor, SkyLight, SideLight, GroundLight;
    public Vector4 FogColor, Fog, FogShown, LampColor, Shadow, Film;
    public Vector4 SecondDirection, SecondColor, ThirdDirection, ThirdColor, PointPlace, PointColor, Subject, Weather;
    public Vector4 SkySteps, LampSteps, Mirrors;

    const float AmbientStrength = 1.05f;
    static readonly Vector4 LampLight = new Vector4(1, 0.5f, 0.17f, 0) * 2.1f;

    /// <summary>Light and air for a camera: the strongest light that it shares a layer with is the sun.</summary>
    public void SetLight(Camera camera, float seconds)
    {
        var air = Atmosphere.Current;
        Eye = new(camera.Node.Position, seconds);
        Subject = camera.Subject is { } place ? new(place, MathF.Max(camera.Near, camera.Opening)) : default;
        // Must run before Film is computed, which reads SunColor.
        TakeLights(camera.LayerMask);
        (SkyLight, SideLight, GroundLight) = (Soft(air.SkyLight), Soft(air.SideLight), Soft(air.GroundLight));
        FogColor = air.FogColor.Linear with { W = 0 };
        bool hasFog = air.HasFog && camera.HasPostProcess;
        // The end lies at least 1 beyond the start, so the fog's range is never empty: start 50
        // and end 40 give 51.
        Fog = new(air.FogStart, MathF.Max(air.FogEnd, air.FogStart + 1), air.Night, hasFog ? 1 : 0);
        float exposure = camera.HasPostProcess ? MathF.Pow(2, air.Exposure) : 1, contrast = camera.HasPostProcess ? air.Contrast / 100 : 0;
        Film = new(exposure, air.HasBloom ? 0.1f + 0.12f * air.Night : 0, contrast, MoonlightOf(SunColor) * air.Night);
        // At full moonlight and full night Film.W is 1 and the fog goes half the way to grey.
        FogColor = Vector4.Lerp(FogColor, Grey(FogColor), 0.5f * Film.W);   // as the sky behind it
        LampColor = LampLight * air.Night;
        // The last part is full up to LampsOnBodies 0.375 and falls to 0 at 1; 0.5 gives 0.8.
        Weather = camera.HasPostProcess ? new(air.Snow, air.Wet, air.Night, Math.Clamp(1.6f * (1 - air.LampsOnBodies), 0, 1)) : default;
        var quality = Quality.Current;
        Mirrors = new(quality.WaterMirror, quality.Ripples, quality.Mirrors, Subject.Y - camera.FloorBelow);
        (SkySteps, LampSteps) = (Steps(SkyLight * exposure), Steps(LampColor * exposure));
        FogShown = Shown(FogColor * exposure, contrast);
    }

    /// <summary>1 for the blue light of the moon, 0 for any warmer one, as that of a dusk.</summary>
    static float MoonlightOf(Vector4 light) => Math.Clamp(light.Z / MathF.Max(light.X, 0.001f) - 1, 0, 1);

    /// <summary>
    /// The weights add up to 1, so a grey keeps its value.
    /// </summary>
    static Vector4 Grey(Vector4 c) => new Vector4(1, 1, 1, 0) * Vector4.Dot(c, new(0.3f, 0.6f, 0.1f, 0));

    static Vector4 Soft(in Color color) => color.Linear * AmbientStrength;

    void TakeLights(int layers)
    {
        (SunColor, SecondColor, ThirdColor, PointPlace, PointColor) = (default, default, default, default, default);
        (SunDirection, SecondDirection, ThirdDirection) = (Vector4.UnitY, Vector4.UnitY, Vector4.UnitY);
        foreach (var light in Light.All)
        {
            if ((light.LayerMask & layers) == 0 || light.Intensity <= 0) continue;
            var color = light.Color.Linear with { W = 0 } * light.Intensity;
            // There is room for one point light: of several that pass, the last in the list stays.
            if (light.Kind == LightKind.Point)
            {
                (PointPlace, PointColor) = (new(light.Node.Position, light.Range), color);
                continue;
            }
            // Points towards the light, against the way it shines.
            var direction = new Vector4(-light.Node.Forward, 0);
            // A stronger light takes the place and the one it displaces moves on to the next
            // comparison. Strengths 2, 5, 3 end as 5, 3, 2; a fourth falls out, and of equals the
            // earlier stays ahead.
            if (color.Length() > SunColor.Length()) (color, direction, SunColor, SunDirection) = (SunColor, SunDirection, color, direction);
            if (color.Length() > SecondColor.Length())
                (color, direction, SecondColor, SecondDirection) = (SecondColor, SecondDirection, color, direction);
            if (color.Length() > ThirdColor.Length()) (ThirdColor, ThirdDirection) = (color, direction);
        }
    }

    public readonly bool HasMoreLights => SecondColor != default;

    /// <summary>As the shaders' function of this name, for light that is the same everywhere.</summary>
    static Vector4 Steps(Vector4 light)
    {
        // Negative values are cut to 0 because their fractional power would be NaN.
        static float Step(float v) => MathF.Pow(MathF.Max(v * 0.62f, 0), 1 / 2.2f);
        return new(Step(light.X), Step(light.Y), Step(light.Z), 0);
    }

    /// <summary>A colour after the film: the same curve as the shaders'.</summary>
    static Vector4 Shown(Vector4 c, float contrast)
    {
        float Film(float v)
        {
            v *= 0.62f;
            v = Math.Clamp(v * (2.51f * v + 0.03f) / (v * (2.43f * v + 0.59f) + 0.14f), 0, 1);
            // Contrast spreads values around 0.5: at contrast 0.2, 0.8 becomes 0.86.
            return 0.5f + (MathF.Pow(v, 1 / 2.2f) - 0.5f) * (1 + contrast);
        }
        return new(Film(c.X), Film(c.Y), Film(c.Z), 1);
    }
}
