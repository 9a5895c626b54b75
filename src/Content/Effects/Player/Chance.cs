/*
 * Gives repeatable dice and the starting offsets, velocities and forces that EffectPlayer puts
 * into its particles. Of turns a whole number into a fraction; the other methods mix emitter and
 * copy numbers into its seed with different factors, so that one particle's values don't move
 * together. Changing a factor changes how existing effects look.
 */
using static EffectArt.Turns;
using static System.MathF;

namespace EffectArt;

/// <summary>Where the particles of an emitter start and fly. The dice are seeded by emitter and copy: every play is the same.</summary>
static class Chance
{
    /// <summary>
    /// Scrambles the seed with wrapping 32-bit arithmetic. The result has 24 bits and is divided by
    /// the largest such number, so it runs from 0 to 1 with both ends included.
    /// </summary>
    public static float Of(int seed)
    {
        unchecked
        {
            uint s = (uint)seed * 747796405u + 2891336453u;
            s ^= s >> (int)((s >> 28) + 4);
            s *= 277803737u;
            return ((s >> 22) ^ (s & 0xFFFFFF)) / 16777215f;
        }
    }

    /// <summary>Directions that turn by the golden angle from copy to copy.</summary>
    public static Vector3 Scatter(int emitter, int copy)
    {
        // The remainder picks one of 13 heights from -0.65 to 0.65: emitter 0, copy 1 gives 3,
        // hence -0.325.
        float y = (17 * emitter + 29 * copy) % 13 / 12f * 1.3f - 0.65f, r = Sqrt(Max(1 - y * y, 0.1f));
        var (sin, cos) = SinCos((73.13f * emitter + 137.5f * copy) * Degree);
        return Vector3.Normalize(new(cos * r, y, sin * r));
    }

    public static Vector3 Start(Emitter em, Vector3 scatter, int e, int c)
    {
        var offset = Vector3.Zero;
        Vector3 sphere = em.SpherePos, ring = em.ConePos;
        if (Sum(sphere) > 0.01f)
        {
            bool upperHalf = (em.Pos?.Y ?? 0) <= 0.5f && sphere.Y >= 4 && em.ConeVel is { Y: >= 10, Z: <= 45 };
            if (upperHalf) scatter.Y = Abs(scatter.Y);
            // The square root pushes the copies outwards, away from the middle.
            offset += Sqrt(Of(41 * e + 13 * c + 7)) * scatter * sphere;
        }
        if (Sum(ring) > 0.01f)
        {
            float r = Between(ring, Of(59 * e + 23 * c));
            var (sin, cos) = SinCos(Of(97 * e + 31 * c) * Tau);
            offset += new Vector3(cos * r, Of(17 * c + 3) * Math.Clamp(ring.Z, -20, 20), sin * r);
        }
        return offset;
    }

    public static Vector3 ConeVelocity(Emitter em, int e, int c)
    {
        if (em.ConeVel is not { } v || Abs(v.X) < 0.01f && Abs(v.Y) < 0.01f) return default;
        return Cone(em, v.Z, Of(37 * e + 29 * c), Of(83 * e + 43 * c)) * Min(Between(v, Of(61 * e + 11 * c)), 95);
    }

    public static Vector3 ConeForce(Emitter em, int e, int c) => em.ConeForce is not { } v
        ? default : Cone(em, v.Z, Of(53 * e + 31 * c), Of(71 * e + 47 * c)) * Between(v, Of(101 * e + 17 * c));

    /// <summary>
    /// X is the lower end and Y the upper; a Y below X counts as X. (2, 6) at 0.5 gives 4, (5, 3)
    /// gives 5.
    /// </summary>
    static float Between(Vector3 v, float f) => v.X + Min(f, 1) * (Max(v.X, v.Y) - v.X);

    static Vector3 Cone(Emitter em, float opening, float height, float around)
    {
        // The opening is the full angle in degrees. Picking y evenly between the cosine of its
        // half and 1 spreads directions evenly over the cap: 90 degrees at height 0.5 gives y =
        // 0.854.
        float edge = Cos(Math.Clamp(opening / 2, 0, 180) * Degree), y = edge + Min(height, 1) * (1 - edge), r = Sqrt(Max(1 - y * y, 0));
        var (sin, cos) = SinCos(around * Tau);
        return Vector3.Transform(new(cos * r, y, sin * r), OwnTurn(em));
    }
}
