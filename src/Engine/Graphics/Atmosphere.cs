namespace Engine;

/// <summary>
/// Air and general light of the world, and how the finished picture is treated. One set for the whole scene; preview cameras without
/// post-process take only what their lights give. Colours are sRGB.
/// </summary>
public sealed class Atmosphere
{
    public static Atmosphere Current => HostState<Atmosphere>.Value;

    /// <summary>Light from above, from the sides and from the ground.</summary>
    public Color SkyLight = new(0.68f, 0.78f, 0.96f), SideLight = new(0.8f, 0.75f, 0.74f), GroundLight = new(0.74f, 0.62f, 0.5f);

    public bool HasFog = true;
    public Color FogColor = new(0.9f, 0.89f, 0.85f);
    public float FogStart = 500, FogEnd = 6800;

    /// <summary>Material of the sky behind everything; null = the fog's colour.</summary>
    public Material? Sky;

    /// <summary>How much lamps and lit windows shine: 0 by day, 1 at night.</summary>
    public float Night;

    /// <summary>How much of their light reaches bodies that move about: 1 between the houses, less in the wilds.</summary>
    public float LampsOnBodies = 1;

    /// <summary>How much snow lies under the open sky, and how wet it is there: 0..1.</summary>
    public float Snow, Wet;

    /// <summary>The picture is multiplied by 2 to this power: −0.75..1.05.</summary>
    public float Exposure;

    /// <summary>Percent around middle grey: −4..10.</summary>
    public float Contrast;
    public bool HasBloom = true;
}
