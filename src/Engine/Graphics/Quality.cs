namespace Engine;

/// <summary>How much work goes into a picture. The game's options set these numbers.</summary>
public sealed class Quality
{
    public static Quality Current => HostState<Quality>.Value;

    /// <summary>0 (fastest) to 5 (finest).</summary>
    public int Level = 3;
    public float ShadowDistance = 250;
    public int ShadowCascades = 2;
    public bool HasAnisotropy = true;

    /// <summary>Samples a pixel of the main camera: 1 or 4.</summary>
    public int Samples = 1;

    /// <summary>Multiplies the distances of simpler forms.</summary>
    public float DetailDistance = 1;

    /// <summary>Share of the window's size at which the world is drawn.</summary>
    public float Scale = 1;

    /// <summary>How much of the sky water mirrors, how rough its surface is, and how much other smooth things mirror: 0..1.</summary>
    public float WaterMirror = 1, Ripples = 1, Mirrors = 1;
}
