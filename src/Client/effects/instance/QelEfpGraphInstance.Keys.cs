namespace Client;

// Size, colour and place over the life of a particle: between keys in their stored order.
public sealed partial class QelEfpGraphInstance
{
    const float ShortestSpan = 0.001f, ShortestClipSpan = 0.0001f;

    internal static Vector3 SampleScale(QelEfpScaleKey[]? keys, float u)
    {
        if (keys is not { Length: > 0 }) return Vector3.One;
        if (keys.Length == 1) return new(keys[0].x, keys[0].y, keys[0].z);
        int next = 1;
        while (next < keys.Length - 1 && u > keys[next].t) next++;
        var (a, b) = (keys[next - 1], keys[next]);
        float f = Share(u, a.t, b.t, ShortestSpan);
        return new(a.x + (b.x - a.x) * f, a.y + (b.y - a.y) * f, a.z + (b.z - a.z) * f);
    }

    /// <param name="minPeakAlpha">How bright the emitter gets; without keys the fallback fades from there.</param>
    /// <param name="allowLowAlphaFloor">A bright emitter stays visible in the middle of its life, whatever its keys say.</param>
    internal static Color SampleColor(QelEfpColorKey[]? keys, float u, in Color fallback, float minPeakAlpha, bool allowLowAlphaFloor)
    {
        if (keys is not { Length: > 0 }) return fallback.WithAlpha((1 - 0.85f * u) * minPeakAlpha);
        int next = Math.Min(1, keys.Length - 1);
        while (next < keys.Length - 1 && u > keys[next].t) next++;
        var (a, b) = (keys[Math.Max(next - 1, 0)], keys[next]);
        float f = Share(u, a.t, b.t, ShortestSpan);
        var color = new Color(a.r + (b.r - a.r) * f, a.g + (b.g - a.g) * f, a.b + (b.b - a.b) * f, a.a + (b.a - a.a) * f);
        if (allowLowAlphaFloor && color.A < 0.01f && minPeakAlpha >= 0.6f && u is > 0.1f and < 0.85f) color.A = 0.45f;
        return color;
    }

    /// <summary>A point of a clip and how it is turned there.</summary>
    internal static (Vector3 Position, Quaternion Rotation) SampleBanNormalized(QelEfpBanClip clip, float uNorm) =>
        (BanPlace(clip, uNorm), BanTurn(clip, uNorm));

    static Vector3 BanPlace(QelEfpBanClip clip, float uNorm)
    {
        if (clip.keys.Length == 0) return Vector3.Zero;
        var (a, b, f) = BanKeys(clip.keys, uNorm);
        return new(a.x + (b.x - a.x) * f, a.y + (b.y - a.y) * f, a.z + (b.z - a.z) * f);
    }

    static Quaternion BanTurn(QelEfpBanClip clip, float uNorm)
    {
        if (clip.keys.Length == 0) return Quaternion.Identity;
        var (a, b, f) = BanKeys(clip.keys, uNorm);
        return Quaternion.Slerp(new(a.qx, a.qy, a.qz, a.qw), new(b.qx, b.qy, b.qz, b.qw), f);
    }

    static (QelEfpBanKey From, QelEfpBanKey To, float Share) BanKeys(QelEfpBanKey[] keys, float uNorm)
    {
        if (keys.Length == 1) return (keys[0], keys[0], 0);
        uNorm = Math.Clamp(uNorm, 0, 1);
        int next = 1;
        while (next < keys.Length - 1 && uNorm > keys[next].t) next++;
        return (keys[next - 1], keys[next], Share(uNorm, keys[next - 1].t, keys[next].t, ShortestClipSpan));
    }

    static float Share(float u, float from, float to, float shortest) => Math.Clamp((u - from) / MathF.Max(to - from, shortest), 0, 1);
}
