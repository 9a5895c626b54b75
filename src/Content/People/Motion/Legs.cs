/*
 * Turns the channels of one foot into the turns of thigh, calf and foot. Write places the ankle
 * from the sole, lets Raised lift the heel if the leg is too short, solves the triangle of thigh
 * and calf, and has OffTheGround swing the knee clear. The trunk has to be placed first, since hip
 * joint and hip turn are read from it.
 */
using static Humans.Channels;

namespace Humans;

/// <summary>Legs reach for the feet. Soles roll over heel and toes without sliding, and knees stay out of the ground.</summary>
static class Legs
{
    /// <summary>
    /// Whole, about 8.596 of 8.6, keeps the knee from going quite straight, so its direction stays
    /// defined. Reach is shorter, so the heel rises before that limit.
    /// </summary>
    const float Thigh = 4.4f, Calf = 4.2f, Whole = (Thigh + Calf) * 0.9995f, Reach = (Thigh + Calf) * 0.994f;

    // Edges of the sole and the point a foot turns on, seen from the ankle
    static readonly Vector3 Heel = new(0, -1, 0.58f), Toe = new(0, -1, -1.55f), Ball = new(0, 0, -1);

    public static void Write(ReadOnlySpan<float> foot, int index, Puppet.Trunk trunk, Pose pose, Puppet.Strain strain)
    {
        float side = index == 0 ? 1 : -1, lift = foot[OfFoot.Lift];
        var hip = trunk.HipJoint(side);
        var turn = Turns.About(Vector3.UnitY, side * -foot[OfFoot.Turn]);
        // Adding Ball and taking off the turned Ball makes the foot turn about its ball instead of
        // the ankle. The 1 is the height of the ankle above the sole.
        var flat = new Vector3(side * foot[OfFoot.Out], 1, -foot[OfFoot.Ahead]) + Ball - Vector3.Transform(Ball, turn);
        Vector3 Ankle(float pitch)
        {
            // The edge rolled over lies at the same point flat and pitched, so it does not slide.
            // At pitch 0 both edges give the same ankle, so the change is smooth.
            var edge = pitch > 0 ? Toe : Heel;
            return flat + Vector3.Transform(edge, turn) - Vector3.Transform(edge, Sole(turn, pitch)) + Vector3.UnitY * lift;
        }

        float pitch = Raised(foot[OfFoot.Heel], p => (Ankle(p) - hip).Length());
        var sole = Sole(turn, pitch);
        var d = Ankle(pitch) - hip;
        float far = d.Length();
        // Measured before the clamp below, so it tells how far the foot is out of reach.
        strain.Leg = MathF.Max(strain.Leg, far - Whole);
        var along = d / far;
        far = Math.Clamp(far, 2.2f, Whole);
        float cos = (Thigh * Thigh + far * far - Calf * Calf) / (2 * Thigh * far), sin = MathF.Sqrt(MathF.Max(0, 1 - cos * cos));

        // The knee follows the hip joint, and a little the toes.
        Vector3 down = Vector3.Transform(-Vector3.UnitY, trunk.Hips), front = Vector3.Transform(-Vector3.UnitZ, trunk.Hips),
            toes = Vector3.Transform(-Vector3.UnitZ, Sole(turn, pitch * 0.5f));
        var knee =
            Vector3.Normalize(Turns.Across(Vector3.Transform(front, Turns.Between(down, along)) * 0.6f + Turns.Across(toes, along) * 0.5f, along));
        knee = Vector3.Transform(knee, Turns.About(along, side * foot[OfFoot.Knee]));
        if (!trunk.Riding)
            knee = OffTheGround(knee, way => Vector3.Transform(knee, Turns.About(along, side * way)),
                k => (hip + (along * cos + k * sin) * Thigh).Y - 0.5f);

        Vector3 upper = along * cos + knee * sin, lower = Vector3.Normalize(along * far - upper * Thigh);
        Quaternion thigh = Limb(upper, knee), calf = Limb(lower, knee);
        int b = index * 3;
        // Each turn is stored relative to its parent, so the sole keeps its angle to the ground
        // however the leg bends.
        pose.Turns[(int)Joint.ThighL + b] = Quaternion.Inverse(trunk.Hips) * thigh;
        pose.Turns[(int)Joint.CalfL + b] = Quaternion.Inverse(thigh) * calf;
        pose.Turns[(int)Joint.FootL + b] = Quaternion.Inverse(calf) * sole;
    }

    static Quaternion Sole(Quaternion turn, float pitch) => turn * Turns.About(Vector3.UnitX, -pitch);

    static Quaternion Limb(Vector3 down, Vector3 knee)
    {
        var back = -Vector3.Normalize(Turns.Across(knee, down));
        return Turns.Basis(Vector3.Cross(-down, back), back);
    }

    /// <summary>A leg that gets too long takes its heel off the ground.</summary>
    static float Raised(float pitch, Func<float, float> length)
    {
        // A foot landing on its heel, at -14 or below, keeps its pitch; from there to -2 the
        // correction fades in.
        float free = Soft.Step(-14, -2, pitch);
        if (free <= 0 || pitch >= 77 || length(pitch) <= Reach) return pitch;
        float low = pitch, high = 78;
        // Halving 14 times narrows a span of 78 to about 0.005. If even 78 is too long, high stays
        // there.
        for (int i = 0; i < 14; i++)
        {
            float middle = (low + high) / 2;
            if (length(middle) > Reach) low = middle;
            else high = middle;
        }
        return pitch + (high - pitch) * free;
    }

    /// <summary>A knee that would go into the ground is turned outwards, or inwards where that is much shorter.</summary>
    static Vector3 OffTheGround(Vector3 knee, Func<float, Vector3> turned, Func<Vector3, float> height)
    {
        if (height(knee) >= 0) return knee;
        float Height(float way) => height(turned(way));
        float low = 0, high = Height(10) > Height(-10) - 0.3f ? 10 : -10;
        // Goes in steps of 10 until the knee is clear or 120 is reached; the halving below then
        // narrows the last step to about 0.04.
        while (MathF.Abs(high) < 120 && Height(high) < 0)
        {
            low = high;
            high += MathF.Sign(high) * 10;
        }
        for (int i = 0; i < 8; i++)
        {
            float middle = (low + high) / 2;
            if (Height(middle) < 0) low = middle;
            else high = middle;
        }
        return turned(high);
    }
}
