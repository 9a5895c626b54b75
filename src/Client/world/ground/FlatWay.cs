namespace Client;

/// <summary>Directions and distances over the ground, whatever the heights.</summary>
static class FlatWay
{
    public static float Distance(Vector3 a, Vector3 b) => new Vector2(a.X - b.X, a.Z - b.Z).Length();

    /// <summary>The way at an angle, of length 1: 0 is x, a quarter turn is z.</summary>
    public static Vector3 At(float radians)
    {
        var (sin, cos) = MathF.SinCos(radians);
        return new(cos, 0, sin);
    }

    /// <summary>From one place to another, of length 1; zero where both are the same.</summary>
    public static Vector3 Between(Vector3 from, Vector3 to) => Of(to - from);

    /// <summary>The way over the ground, of length 1; zero where it leads nowhere.</summary>
    public static Vector3 Of(Vector3 way) => Vectors.Normalize(way with { Y = 0 });

    /// <summary>As above; the other one where it leads nowhere.</summary>
    public static Vector3 Of(Vector3 way, Vector3 otherwise) =>
        Vectors.Normalize((way with { Y = 0 }) is var flat && flat.LengthSquared() >= 0.001f ? flat : otherwise);

    /// <summary>Turned back to where a shot came from; not turned when it came from above.</summary>
    public static Quaternion TurnBack(Vector3 from, Vector3 to) =>
        (from - to) with { Y = 0 } is var back && back.LengthSquared() > 0.01f ? Angles.LookRotation(back) : Quaternion.Identity;
}
