namespace Engine;

/// <summary>
/// Turns in a left-handed space: x right, y up, z forward. Positive yaw turns +z to +x, positive pitch looks down.
/// A rotation is yaw × pitch × roll with roll applied first; in a product A × B, B is applied first.
/// Angles are in degrees unless a name says otherwise.
/// </summary>
public static class Angles
{
    public const float ToRadians = MathF.PI / 180, ToDegrees = 180 / MathF.PI;

    /// <summary>Not CreateFromYawPitchRoll: some seconds after its first calls it holds up a frame to be compiled anew.</summary>
    public static Quaternion Euler(float pitch, float yaw, float roll) => Yaw(yaw)
        * Quaternion.CreateFromAxisAngle(Vector3.UnitX, pitch * ToRadians) * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, roll * ToRadians);

    public static Quaternion Euler(Vector3 pitchYawRoll) => Euler(pitchYawRoll.X, pitchYawRoll.Y, pitchYawRoll.Z);

    public static Quaternion Yaw(float degrees) => Quaternion.CreateFromAxisAngle(Vector3.UnitY, degrees * ToRadians);

    public static Quaternion AngleAxis(float degrees, Vector3 axis) =>
        Quaternion.CreateFromAxisAngle(Vectors.Normalize(axis), degrees * ToRadians);

    /// <summary>Pitch, yaw and roll of a rotation, each in 0..360.</summary>
    public static Vector3 ToEuler(Quaternion q)
    {
        var forward = Vector3.Transform(Vector3.UnitZ, q);
        float sine = Math.Clamp(-forward.Y, -1, 1);
        float pitch, yaw, roll;
        if (MathF.Abs(sine) > 0.99999f)
        {
            // Looking straight up or down: yaw and roll are one turn, which is given to yaw.
            var right = Vector3.Transform(Vector3.UnitX, q);
            pitch = MathF.CopySign(90, sine);
            yaw = MathF.Atan2(-right.Z, right.X) * ToDegrees;
            roll = 0;
        }
        else
        {
            pitch = MathF.Asin(sine) * ToDegrees;
            yaw = MathF.Atan2(forward.X, forward.Z) * ToDegrees;
            var level = Quaternion.Conjugate(Euler(pitch, yaw, 0)) * q;
            var right = Vector3.Transform(Vector3.UnitX, level);
            roll = MathF.Atan2(right.Y, right.X) * ToDegrees;
        }
        return new(Wrap(pitch), Wrap(yaw), Wrap(roll));
    }

    /// <summary>Turns +z to the direction and keeps +y as near to the hint as it can. No direction gives no turn.</summary>
    public static Quaternion LookRotation(Vector3 forward, Vector3? upHint = null)
    {
        var z = Vectors.Normalize(forward);
        if (z == Vector3.Zero) return Quaternion.Identity;
        var x = Vectors.Normalize(Vector3.Cross(upHint ?? Vector3.UnitY, z));
        if (x == Vector3.Zero) x = Vectors.Normalize(Vector3.Cross(MathF.Abs(z.Y) > 0.9f ? new(0, 0, -MathF.Sign(z.Y)) : Vector3.UnitY, z));
        var y = Vector3.Cross(z, x);
        return Quaternion.CreateFromRotationMatrix(new(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1));
    }

    /// <summary>The node rotation that lets a model, which looks along its own −z, look along a direction.</summary>
    public static Quaternion FaceModel(Vector3 direction) => LookRotation(-direction);

    /// <summary>The degrees in −180..180 that lead from one angle to the other the short way.</summary>
    public static float Difference(float from, float to)
    {
        float d = Wrap(to - from);
        return d > 180 ? d - 360 : d;
    }

    public static float Wrap(float degrees)
    {
        degrees %= 360;
        return degrees < 0 ? degrees + 360 : degrees;
    }

    public static float LerpAngle(float from, float to, float t) => from + Difference(from, to) * Math.Clamp(t, 0, 1);

    public static float Between(Quaternion a, Quaternion b)
    {
        float dot = MathF.Min(MathF.Abs(Quaternion.Dot(a, b)), 1);
        return dot > 0.999999f ? 0 : 2 * MathF.Acos(dot) * ToDegrees;
    }

    public static Quaternion RotateTowards(Quaternion from, Quaternion to, float mostDegrees)
    {
        float angle = Between(from, to);
        return angle <= mostDegrees || angle == 0 ? to : Quaternion.Slerp(from, to, mostDegrees / angle);
    }
}
