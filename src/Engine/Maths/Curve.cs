namespace Engine;

/// <summary>Values over time, straight or smooth between its keys and level beyond them. Keys ascend.</summary>
public sealed class Curve
{
    public readonly record struct Key(float Time, float Value, float SlopeIn = float.NaN, float SlopeOut = float.NaN);

    readonly Key[] _keys;

    /// <summary>Keys without slopes are joined by straight lines. The array stays the caller's: new values in it change the curve.</summary>
    public Curve(params Key[] keys) => _keys = keys;

    /// <summary>The highest value of a key.</summary>
    public float Highest
    {
        get
        {
            float most = float.MinValue;
            foreach (var key in _keys) most = MathF.Max(most, key.Value);
            return most;
        }
    }

    public static Curve Linear(float t0, float v0, float t1, float v1) => new(new Key(t0, v0), new Key(t1, v1));

    /// <summary>Between the inner two of four points, on the curve through all of them.</summary>
    public static Vector3 Through(Vector3 before, Vector3 from, Vector3 to, Vector3 after, float t) =>
        from + 0.5f * t * (to - before + t * (2 * before - 5 * from + 4 * to - after + t * (3 * (from - to) + after - before)));

    public static Vector2 Through(Vector2 before, Vector2 from, Vector2 to, Vector2 after, float t) =>
        from + 0.5f * t * (to - before + t * (2 * before - 5 * from + 4 * to - after + t * (3 * (from - to) + after - before)));

    public float At(float time)
    {
        var keys = _keys;
        if (keys.Length == 0) return 0;
        if (time <= keys[0].Time) return keys[0].Value;
        for (int i = 1; i < keys.Length; i++)
        {
            ref readonly var b = ref keys[i];
            if (time >= b.Time) continue;
            ref readonly var a = ref keys[i - 1];
            float span = b.Time - a.Time, t = (time - a.Time) / span, rise = b.Value - a.Value;
            if (float.IsNaN(a.SlopeOut) && float.IsNaN(b.SlopeIn)) return a.Value + rise * t;
            float leave = (float.IsNaN(a.SlopeOut) ? rise / span : a.SlopeOut) * span;
            float arrive = (float.IsNaN(b.SlopeIn) ? rise / span : b.SlopeIn) * span;
            float t2 = t * t, t3 = t2 * t;
            return a.Value * (2 * t3 - 3 * t2 + 1) + leave * (t3 - 2 * t2 + t) + b.Value * (3 * t2 - 2 * t3) + arrive * (t3 - t2);
        }
        return keys[^1].Value;
    }
}
