namespace Engine;

/// <summary>Values over time, straight between its keys (linear interpolation) and level beyond them. Keys ascend.</summary>
public sealed class Curve
{
    public readonly record struct Key(float Time, float Value);

    readonly Key[] _keys;

    /// <summary>The array stays the caller's: new values in it change the curve.</summary>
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

    /// <summary>From one value at 0 to another at 1.</summary>
    public static Curve Linear(float from, float to) => new(new Key(0, from), new Key(1, to));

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
            return a.Value + (b.Value - a.Value) * ((time - a.Time) / (b.Time - a.Time));
        }
        return keys[^1].Value;
    }
}
