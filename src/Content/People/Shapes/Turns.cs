namespace Humans;

/// <summary>Quaternions by plain words.</summary>
public static class Turns
{
    /// <summary>The turn that carries the x and z axes to the given ones.</summary>
    public static Quaternion Basis(Vector3 x, Vector3 z)
    {
        var y = Vector3.Cross(z, x);
        return Quaternion.CreateFromRotationMatrix(new(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1));
    }

    public static Quaternion About(Vector3 axis, float degrees) => Quaternion.CreateFromAxisAngle(axis, degrees * MathF.PI / 180);

    public static float Angle(Quaternion a, Quaternion b)
    {
        var q = Quaternion.Inverse(a) * b;
        return 2 * MathF.Atan2(new Vector3(q.X, q.Y, q.Z).Length(), MathF.Abs(q.W)) * 180 / MathF.PI;
    }

    /// <summary>The shortest turn from one direction to another.</summary>
    public static Quaternion Between(Vector3 from, Vector3 to)
    {
        float cos = Vector3.Dot(from, to);
        if (cos < -0.9999f) return About(Vector3.Normalize(Across(MathF.Abs(from.X) < 0.7f ? Vector3.UnitX : Vector3.UnitY, from)), 180);
        var axis = Vector3.Cross(from, to);
        return Quaternion.Normalize(new(axis.X, axis.Y, axis.Z, 1 + cos));
    }

    public static Vector3 Across(Vector3 v, Vector3 axis) => v - axis * Vector3.Dot(v, axis);
}
