/*
 * Offers helpers that build rotations from degrees, directions and an emitter's settings, all
 * without state.
 */
namespace EffectArt;

static class Turns
{
    public const float Degree = MathF.PI / 180;

    public static Quaternion Turn(float degrees, Vector3 axis) => Quaternion.CreateFromAxisAngle(axis, degrees * Degree);
    /// <summary>
    /// The rightmost factor acts first: Z, then X, then Y.
    /// </summary>
    public static Quaternion Euler(float x, float y, float z) => Turn(y, Vector3.UnitY) * Turn(x, Vector3.UnitX) * Turn(z, Vector3.UnitZ);

    /// <summary>
    /// Maps local Z to forward. The given up is only a hint: it is recomputed from forward and
    /// right, because the matrix needs axes at right angles.
    /// </summary>
    public static Quaternion Look(Vector3 forward, Vector3 up)
    {
        forward = Vector3.Normalize(forward);
        var right = Vector3.Cross(up, forward);
        right = right.LengthSquared() < 1e-8f ? Vector3.UnitX : Vector3.Normalize(right);
        up = Vector3.Cross(forward, right);
        return Quaternion.CreateFromRotationMatrix(
            new(right.X, right.Y, right.Z, 0, up.X, up.Y, up.Z, 0, forward.X, forward.Y, forward.Z, 0, 0, 0, 0, 1));
    }

    /// <summary>The turn that an emitter has of its own.</summary>
    public static Quaternion OwnTurn(Emitter em) => Euler(em.RotX, em.RotY, em.RotZ) * (em.ShapeRot is { } shape ? shape : Quaternion.Identity);

    /// <summary>
    /// Turns of 0.2 degrees or less on each axis count as none.
    /// </summary>
    public static bool HasOwnTurn(Emitter em) =>
        em.ShapeRot != null || MathF.Abs(em.RotX) > 0.2f || MathF.Abs(em.RotY) > 0.2f || MathF.Abs(em.RotZ) > 0.2f;

    public static float Sum(Vector3 v) => MathF.Abs(v.X) + MathF.Abs(v.Y) + MathF.Abs(v.Z);
}
