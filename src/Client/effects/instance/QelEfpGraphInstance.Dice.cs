namespace Client;

// Chance without dice: an effect looks the same each time it plays, on every machine. Seeds are made of the numbers of emitter and clone.
public sealed partial class QelEfpGraphInstance
{
    const float FastestThrow = 95, StrongestPull = 200;

    /// <summary>0..1.</summary>
    internal static float Hash01(int seed)
    {
        uint state = unchecked((uint)seed * 747796405u + 2891336453u);
        state ^= state >> (int)((state >> 28) + 4);
        state = unchecked(state * 277803737u);
        return ((state >> 22) ^ (state & 0xFFFFFF)) / 16777215f;
    }

    /// <summary>A direction that turns by the golden angle from clone to clone.</summary>
    internal static Vector3 DeterministicScatter(int emitterIdx, int cloneIdx)
    {
        float y = (17 * emitterIdx + 29 * cloneIdx) % 13 / 12f * 1.3f - 0.65f, r = MathF.Sqrt(MathF.Max(1 - y * y, 0.1f));
        var (sin, cos) = MathF.SinCos((73.13f * emitterIdx + 137.5f * cloneIdx) * Angles.ToRadians);
        return Vectors.Normalize(new(cos * r, y, sin * r));
    }

    /// <summary>Where in its volume a clone starts.</summary>
    internal static Vector3 SampleSpawnVolume(QelEfpEmitterDef em, Vector3 scatter, int ei, int ci)
    {
        var offset = Vector3.Zero;
        if (em.spherePos is { } sphere && Sum(sphere) > 0.01f)
        {
            bool isFountain = em.pos is not { y: > 0.5f } && em.parentPos is not { y: > 0.5f } && sphere.y >= 4
                && em.coneVel is { y: >= 10, z: <= 45 };
            if (isFountain) scatter.Y = MathF.Abs(scatter.Y);
            offset = scatter * ToVector(sphere) * MathF.Sqrt(Hash01(41 * ei + 13 * ci + 7));
        }
        if (em.conePos is { } ring && Sum(ring) > 0.01f)
        {
            var (sin, cos) = MathF.SinCos(Hash01(97 * ei + 31 * ci) * MathF.Tau);
            float radius = Between(ring, Hash01(59 * ei + 23 * ci));
            offset += new Vector3(cos * radius, Hash01(17 * ci + 3) * Math.Clamp(ring.z, -20, 20), sin * radius);
        }
        return offset;
    }

    internal static Vector3 SampleConeVelocity(QelEfpEmitterDef em, int ei, int ci) => em.coneVel is not { } cone ? Vector3.Zero
        : InCone(em, cone.z, Hash01(37 * ei + 29 * ci), Hash01(83 * ei + 43 * ci))
            * MathF.Min(Between(cone, Hash01(61 * ei + 11 * ci)), FastestThrow);

    internal static Vector3 SampleConeAccel(QelEfpEmitterDef em, int ei, int ci) => em.coneForce is not { } cone ? Vector3.Zero
        : InCone(em, cone.z, Hash01(53 * ei + 31 * ci), Hash01(71 * ei + 47 * ci))
            * Math.Clamp(Between(cone, Hash01(101 * ei + 17 * ci)), -StrongestPull, StrongestPull);

    /// <summary>A direction in the cone about the emitter's own upward direction.</summary>
    static Vector3 InCone(QelEfpEmitterDef em, float opening, float height, float around)
    {
        float edge = MathF.Cos(Math.Clamp(opening * 0.5f, 0, 180) * Angles.ToRadians), y = edge + height * (1 - edge);
        float r = MathF.Sqrt(MathF.Max(1 - y * y, 0));
        var (sin, cos) = MathF.SinCos(around * MathF.Tau);
        return Vector3.Transform(new(cos * r, y, sin * r), GetBaseRotation(em));
    }

    /// <summary>From x up to y; x when y is smaller.</summary>
    static float Between(QelEfpVec3 range, float share) => range.x + share * (MathF.Max(range.x, range.y) - range.x);

    static float Sum(QelEfpVec3 v) => MathF.Abs(v.x) + MathF.Abs(v.y) + MathF.Abs(v.z);

    static Vector3 ToVector(QelEfpVec3? v) => v == null ? Vector3.Zero : new(v.x, v.y, v.z);
}
