namespace EffectArt;

/// <summary>Reads keys at a point u (0 to 1) of a life.</summary>
static class Courses
{
    public static Vector3 Size(ScaleKey[]? keys, float u)
    {
        if (keys is not { Length: > 0 }) return Vector3.One;
        var (i, f) = Find(keys.Length, k => keys[k].T, u, 0.001f);
        ScaleKey a = keys[i], b = keys[Math.Min(i + 1, keys.Length - 1)];
        return Vector3.Lerp(new(a.X, a.Y, a.Z), new(b.X, b.Y, b.Z), f);
    }

    /// <summary>A bright emitter whose keys go dark before 0.85 of its life is held at 0.45 there: authors end fades later.</summary>
    public static Vector4 Colour(ColorKey[]? keys, float u, Vector4 tint, float peak)
    {
        if (keys is not { Length: > 0 }) return tint with { W = (1 - 0.85f * u) * peak };
        var (i, f) = Find(keys.Length, k => keys[k].T, u, 0.001f);
        ColorKey a = keys[i], b = keys[Math.Min(i + 1, keys.Length - 1)];
        var c = Vector4.Lerp(new(a.R, a.G, a.B, a.A), new(b.R, b.G, b.B, b.A), f);
        if (c.W < 0.01f && peak >= 0.6f && u > 0.1f && u < 0.85f) c.W = 0.45f;
        return c;
    }

    public static (Vector3 Position, Quaternion Rotation) Way(WayClip way, float u)
    {
        var keys = way.Keys;
        if (keys.Length == 0) return (default, Quaternion.Identity);
        var (i, f) = Find(keys.Length, k => keys[k].T, u, 0.0001f);
        WayKey a = keys[i], b = keys[Math.Min(i + 1, keys.Length - 1)];
        return (
            Vector3.Lerp(new(a.X, a.Y, a.Z), new(b.X, b.Y, b.Z), f), Quaternion.Slerp(new(a.Qx, a.Qy, a.Qz, a.Qw), new(b.Qx, b.Qy, b.Qz, b.Qw), f));
    }

    /// <summary>The key before u and the part of the way to the next one.</summary>
    static (int, float) Find(int count, Func<int, float> time, float u, float least)
    {
        if (count == 1) return (0, 0);
        int next = 1;
        while (next < count - 1 && u > time(next)) next++;
        return (next - 1, Math.Clamp((u - time(next - 1)) / MathF.Max(time(next) - time(next - 1), least), 0, 1));
    }

    /// <summary>A line through a few points.</summary>
    public static float Along(float s, params ReadOnlySpan<(float T, float V)> keys)
    {
        for (int k = 1; k < keys.Length; k++)
            if (s <= keys[k].T) return keys[k - 1].V + (keys[k].V - keys[k - 1].V) * (s - keys[k - 1].T) / (keys[k].T - keys[k - 1].T);
        return keys[^1].V;
    }
}
