using System.Runtime.CompilerServices;

namespace Client;

// Two pictures that need no file, and those that have one.
public static partial class QelVfxPlayer
{
    sealed class Painted
    {
        public readonly Texture SoftGlow = Paint("vfx_soft_glow", 64, (x, y) => MathF.Pow(1 - MathF.Min(MathF.Sqrt(x * x + y * y), 1), 2));
        public readonly Texture Shade = Paint("vfx_shade", 64, (x, y) => MathF.Pow(1 - MathF.Min(x * x + y * y, 1), 2));
        public readonly Texture Ring = Paint("vfx_ring", 128, RingAt);
    }

    public static Texture GetSoftGlowTexture() => HostState<Painted>.Value.SoftGlow;

    /// <summary>Fuller than the glow.</summary>
    public static Texture GetShadeTexture() => HostState<Painted>.Value.Shade;

    /// <summary>A bright band with a fainter one inside, joined by twelve spokes.</summary>
    public static Texture GetRingTexture() => HostState<Painted>.Value.Ring;

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]   // or the runtime would compile it anew in the middle of an effect
    static Texture Paint(string name, int side, Func<float, float, float> alphaAt)
    {
        var texture = new Texture(name, side, side) { HasMips = false, Wrap = TextureWrap.Clamp };
        float half = (side - 1) / 2f;
        for (int y = 0; y < side; y++)
            for (int x = 0; x < side; x++) texture[x, y] = Color.White.WithAlpha(Math.Clamp(alphaAt((x - half) / half, (y - half) / half), 0, 1));
        return texture;
    }

    static float RingAt(float x, float y)
    {
        float d = MathF.Sqrt(x * x + y * y), outer = Bell((d - 0.8f) / 0.075f), inner = Bell((d - 0.56f) / 0.055f);
        float spokes = d is > 0.58f and < 0.78f ? 0.35f * MathF.Sin(12 * MathF.Atan2(y, x)) + 0.35f : 0;
        return d < 0.98f ? outer * (1 + spokes) + 0.55f * inner : 0;
    }

    static float Bell(float x) => MathF.Exp(-x * x);

    /// <summary>The picture of that path, else the one of that file name among the effects' pictures.</summary>
    public static Texture? ResolveVfxTex(string? key)
    {
        if (string.IsNullOrEmpty(key)) return null;
        var found = QelEfpRuntime.PictureOf(QelEfpRuntime.WithoutEnding(key));
        return found ? found : QelEfpRuntime.ResolveVfxTexture(key);
    }
}
