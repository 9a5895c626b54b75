/*
 * Stands for the body as capsules: a segment between two places of the rest pose, carried along by
 * its joint's matrix, with a radius round it. Distance looks for the nearest skin of trunk, head
 * and, if asked, thighs, and PushedOut walks a point along the direction it gives. Lowest takes in
 * calves and forearms as well. Callers bring the posed matrices, indexed by Joint; no state is
 * kept between calls.
 */
namespace Humans;

/// <summary>The body as a few round bars, to keep hands and elbows out of it and to measure whether they are.</summary>
public static class BodyVolume
{
    record struct Bar(Joint Joint, Vector3 A, Vector3 B, float Radius);

    static readonly Bar[] TrunkBars =
    [
        new(Joint.Pelvis, new(-0.62f, 10.0f, 0.02f), new(0.62f, 10.0f, 0.02f), 1.02f),
        new(Joint.Spine, new(-0.52f, 11.6f, 0), new(0.52f, 11.6f, 0), 0.86f),
        new(Joint.Chest, new(-0.80f, 13.2f, 0.02f), new(0.80f, 13.2f, 0.02f), 0.98f),
        new(Joint.Chest, new(-0.95f, 14.3f, 0.1f), new(0.95f, 14.3f, 0.1f), 0.66f),
        new(Joint.Head, new(0, 16.6f, 0.1f), new(0, 17.3f, 0.1f), 0.92f),
    ];

    static readonly Bar[] LegBars =
        [new(Joint.ThighL, new(1, 9.3f, 0), new(1, 5.5f, 0), 0.62f), new(Joint.ThighR, new(-1, 9.3f, 0), new(-1, 5.5f, 0), 0.62f)];

    /// <summary>
    /// Calves and forearms count for Lowest but not for Distance, so PushedOut does not keep points
    /// clear of them.
    /// </summary>
    static readonly Bar[] LimbBars =
    [
        .. LegBars, new(Joint.CalfL, new(1, 5.1f, 0), new(1, 1.6f, 0.05f), 0.45f), new(Joint.CalfR, new(-1, 5.1f, 0), new(-1, 1.6f, 0.05f), 0.45f),
        new(Joint.ForearmL, new(4.8f, 14.4f, 0), new(7, 14.4f, 0), 0.32f), new(Joint.ForearmR, new(-4.8f, 14.4f, 0), new(-7, 14.4f, 0), 0.32f)
    ];

    /// <summary>The lowest point of trunk, head and limbs.</summary>
    public static (float Height, Joint Joint) Lowest(Matrix4x4[] body) => TrunkBars.Concat(LimbBars)
        .Select(b => (MathF.Min(Vector3.Transform(b.A, body[(int)b.Joint]).Y, Vector3.Transform(b.B, body[(int)b.Joint]).Y) - b.Radius, b.Joint))
        .MinBy(b => b.Item1);

    /// <summary>Distance to the skin (negative inside) and the way out.</summary>
    public static float Distance(Matrix4x4[] body, Vector3 point, out Vector3 away, bool withLegs = true)
    {
        // Beyond 99 from the skin the answer stays 99 and away stays zero.
        float best = 99;
        away = default;
        foreach (var set in withLegs ? new[] { TrunkBars, LegBars } : [TrunkBars]) foreach (var bar in set)
        {
            Vector3 a = Vector3.Transform(bar.A, body[(int)bar.Joint]), b = Vector3.Transform(bar.B, body[(int)bar.Joint]), ab = b - a;
            var nearest = a + ab * Math.Clamp(Vector3.Dot(point - a, ab) / ab.LengthSquared(), 0, 1);
            var d = point - nearest;
            float length = d.Length();
            if (length - bar.Radius < best)
            {
                best = length - bar.Radius;
                // A point on the axis has no way out of its own, and dividing by its length would
                // give NaN, so it leaves along Z.
                away = length > 1e-4f ? d / length : Vector3.UnitZ;
            }
        }
        return best;
    }

    public static Vector3 PushedOut(Matrix4x4[] body, Vector3 point, float room)
    {
        // Leaving one bar may lead into another, hence up to three tries; after the third the
        // point may still lack room.
        for (int i = 0; i < 3; i++)
        {
            float d = Distance(body, point, out var away);
            if (d >= room) break;
            point += away * (room - d);
        }
        return point;
    }
}
