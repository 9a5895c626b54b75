namespace Engine;

public enum LightKind { Directional, Point }
public enum ShadowKind { None, Hard, Soft }

/// <summary>Shines along +z of its node, or around it. Colours are sRGB; the intensity multiplies the light.</summary>
public sealed class Light : Component
{
    sealed class Known
    {
        public readonly List<Light> All = [];
    }

    internal static List<Light> All => HostState<Known>.Value.All;

    public LightKind Kind;
    public Color Color = Color.White;
    public float Intensity = 1;

    /// <summary>Reach of a point light.</summary>
    public float Range = 50;
    public int LayerMask = -1;
    public ShadowKind Shadow;
    public float ShadowStrength = 0.7f;

    protected override void Enabled() => All.Add(this);
    protected override void Disabled() => All.Remove(this);
}
