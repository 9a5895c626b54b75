/*
 * Moves a walker by one step, checking each candidate place with the footing and keeping it inside
 * the bounds. The first direction that gives good ground wins, so the order of the turns decides
 * which way a blocked body goes.
 */
namespace Atlas;

/// <summary>One step of a body: it slides along walls, takes turned steps where the straight one is refused, or stays.</summary>
public sealed class Stride(Footing footing, World.Area bounds)
{
    static readonly float[] Turns = [25, -25, 50, -50, 75, -75, 88, -88];

    public Vector3 Take(Vector3 at, Vector3 way, float length)
    {
        if (Try(at, way, length, out var to)) return to;
        way = Vector3.Normalize(way with { Y = 0 });
        foreach (float turn in Turns)
        {
            float a = turn * MathF.PI / 180;
            var d = new Vector3(way.X * MathF.Cos(a) + way.Z * MathF.Sin(a), 0, way.Z * MathF.Cos(a) - way.X * MathF.Sin(a));
            // A turned step is shortened by its cosine: 50 degrees gives 0.64 of the length, while
            // 75 and 88 degrees are held at 0.35.
            if (Try(at, d, length * Math.Clamp(MathF.Cos(a), 0.35f, 0.92f), out to)) return to;
        }
        return at with { Y = MathF.Max(at.Y, footing.Height(at.X, at.Z, at.Y, true)) };
    }

    bool Try(Vector3 from, Vector3 way, float length, out Vector3 to)
    {
        to = footing.Slide(from, way, length);
        to.X = Math.Clamp(to.X, bounds.X0 + 12, bounds.X1 - 12);
        to.Z = Math.Clamp(to.Z, bounds.Z0 + 12, bounds.Z1 - 12);
        bool good = footing.Step(from, to.X, to.Z, out float y, out _);
        to.Y = y;
        return good;
    }
}
