/*
 * Holds eight vectors as three registers, one each for x, y and z, so that one instruction works
 * on all eight. Fill it with Of for eight different vectors, or from a single Vector3 to test one
 * against many. Results such as Dot and Length carry one number per place, in the order of the
 * input.
 */
using System.Runtime.Intrinsics;

namespace Engine;

/// <summary>Eight places or ways that are asked the same at once: nearly as quick as one alone (SIMD).</summary>
public readonly struct Eight(Vector256<float> x, Vector256<float> y, Vector256<float> z)
{
    public readonly Vector256<float> X = x, Y = y, Z = z;

    /// <summary>The same one eight times.</summary>
    public static implicit operator Eight(Vector3 p) => new(Vector256.Create(p.X), Vector256.Create(p.Y), Vector256.Create(p.Z));

    /// <summary>
    /// Needs at least eight vectors and throws on fewer; further ones are ignored.
    /// </summary>
    public static Eight Of(ReadOnlySpan<Vector3> eight)
    {
        Span<float> parts = stackalloc float[24];
        // Sorts by part: x goes to 0..7, y to 8..15, z to 16..23.
        for (int i = 0; i < 8; i++) (parts[i], parts[8 + i], parts[16 + i]) = (eight[i].X, eight[i].Y, eight[i].Z);
        return new(Vector256.Create(parts), Vector256.Create(parts[8..]), Vector256.Create(parts[16..]));
    }

    public static Eight operator +(in Eight a, in Eight b) => new(a.X + b.X, a.Y + b.Y, a.Z + b.Z);
    public static Eight operator -(in Eight a, in Eight b) => new(a.X - b.X, a.Y - b.Y, a.Z - b.Z);
    public static Eight operator *(in Eight a, in Eight b) => new(a.X * b.X, a.Y * b.Y, a.Z * b.Z);
    public static Eight operator *(in Eight a, Vector256<float> by) => new(a.X * by, a.Y * by, a.Z * by);
    /// <summary>
    /// A place divided by 0 becomes infinite or NaN without disturbing the other seven.
    /// </summary>
    public static Eight operator /(in Eight a, Vector256<float> by) => new(a.X / by, a.Y / by, a.Z / by);
    public static Vector256<float> Dot(in Eight a, in Eight b) => a.X * b.X + a.Y * b.Y + a.Z * b.Z;
    public Vector256<float> Length => Vector256.Sqrt(Dot(this, this));
}
