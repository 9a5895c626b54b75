/*
 * Answers ray, sweep and touch queries against one collider, by its shape. RayOne, SweepOne and
 * Touches choose the way: a mesh asks its own tree, a sphere or capsule is approached in steps
 * toward its middle line, and a box is cut by its planes for a ray or swept as the shared
 * UnitCube. RayMesh and RayBox work in the collider's space and give the normal back in world
 * space. Touches is a sweep of length 0 whose hit is thrown away.
 */
namespace Engine;

// One collider against one query. A box is twelve triangles with an inside.
public static partial class Physics
{
    /// <summary>
    /// Slack for contact: SweepRound accepts a gap this wide, RayRound half of it, and it is the
    /// least half extent that AsCube works with.
    /// </summary>
    const float Touch = 0.001f;
    static readonly MeshTree UnitCube = MeshTree.Build(CubeSoup())!;

    /// <summary>
    /// Lists 36 corners between −1 and 1, two triangles for each of six sides, so that scaling by
    /// half extents gives the box.
    /// </summary>
    static Vector3[] CubeSoup()
    {
        var soup = new List<Vector3>();
        foreach (var n in new[] { Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ })
        {
            foreach (int side in new[] { 1, -1 })
            {
                var u = new Vector3(n.Y, n.Z, n.X);
                // The factor turns v together with o, which keeps u × v pointing outward: for n =
                // X, u is Z and v is −Y, and their product is X.
                var v = Vector3.Cross(n, u) * side;
                var o = n * side;
                soup.AddRange([o - u - v, o + u - v, o + u + v, o - u - v, o + u + v, o - u + v]);
            }
        }
        return [.. soup];
    }

    static bool RayOne(Collider c, Vector3 o, Vector3 d, float length, out Hit hit)
    {
        // The length goes in as the limit; on a hit the shape's method puts the distance in its
        // place.
        hit = new() { Distance = length, Collider = c };
        bool isHit = c.Shape switch
        {
            ColliderShape.Mesh => RayMesh(c, o, d, ref hit),
            ColliderShape.Box => RayBox(c, o, d, ref hit),
            _ => RayRound(c, o, d, ref hit),
        };
        hit.Point = o + d * hit.Distance;
        return isHit;
    }

    static bool RayMesh(Collider c, Vector3 o, Vector3 d, ref Hit hit)
    {
        if (c.Tree is not { } tree) return false;
        // The local direction is not normalized, so distances stay those of the world: at scale 2
        // a direction of length 1 becomes 0.5, and a face 3 local units ahead is met at 6.
        int triangle = tree.Ray(c.ToLocal(o), c.DirectionToLocal(d), W.BackFaces > 0, ref hit.Distance);
        if (triangle < 0) return false;
        hit.Normal = tree.Normal(c, triangle);
        if (Vector3.Dot(hit.Normal, d) > 0) hit.Normal = -hit.Normal;
        return true;
    }

    static bool RayBox(Collider c, Vector3 o, Vector3 d, ref Hit hit)
    {
        var at = c.ToLocal(o);
        var way = c.DirectionToLocal(d);
        var inverse = Boxes.Inverse(way);
        if (!Boxes.Crosses(-c.Size, c.Size, at, inverse, hit.Distance, out float enter) || enter <= 0) return false;
        hit.Distance = enter;

        // The side whose plane it comes through last.
        var planes = Vector3.Min((-c.Size - at) * inverse, (c.Size - at) * inverse);
        int axis = planes.X > planes.Y ? (planes.X > planes.Z ? 0 : 2) : (planes.Y > planes.Z ? 1 : 2);
        var normal = Vector3.Zero;
        // A negative scale has flipped the sign of way; the sign of the scale flips it back, so
        // the normal opposes the ray.
        normal[axis] = -MathF.Sign(way[axis]) * MathF.Sign(c.Scale[axis]);
        hit.Normal = Vector3.Transform(normal, c.Rotation);
        return true;
    }

    static bool RayRound(Collider c, Vector3 o, Vector3 d, ref Hit hit)
    {
        c.Core(out var p, out var q, out float radius);
        Distances.Between(o, o, p, q, out _, out var near);
        if ((near - o).LengthSquared() <= radius * radius) return false;
        float at = 0;
        for (int step = 0; step < 32; step++)
        {
            var x = o + d * at;
            Distances.Between(x, x, p, q, out _, out near);
            var off = x - near;
            float gap = off.Length();
            if (gap <= radius + Touch * 0.5f)
            {
                (hit.Distance, hit.Normal) = (at, off / gap);
                return true;
            }
            float speed = -Vector3.Dot(d, off) / gap;
            if (speed <= 0) return false;
            // On a straight path the gap never closes faster later on, so this step cannot pass
            // the surface. With gap 5, radius 1 and speed 1 it lands at 4.
            at += (gap - radius) / speed;
            if (at > hit.Distance) return false;
        }
        return false;
    }

    static bool SweepOne(Collider c, in Body body, Vector3 d, float length, out Hit hit)
    {
        if (c.Shape is ColliderShape.Sphere or ColliderShape.Capsule) return SweepRound(c, body, d, length, out hit);
        if (c.Shape == ColliderShape.Mesh)
        {
            hit = default;
            return c.Tree != null && c.Tree.Sweep(c, body, d, length, W.BackFaces > 0, out hit);
        }
        // The cube is only a surface, and a body deep inside may touch none of it. So the centre
        // is asked first, and inside means a hit at distance 0.
        if (!c.Holds(body.Centre)) return AsCube(c, body, d, length, false, out hit);
        hit = new() { Point = body.Centre, Normal = -d };
        return true;
    }

    /// <summary>The unit cube stretched to the box. A flat one still has two sides.</summary>
    static bool AsCube(Collider c, in Body body, Vector3 d, float length, bool backFaces, out Hit hit)
    {
        var scale = c.Scale;
        // The sweep takes its pose from the collider, so the scale is stretched only until the
        // sweep is done and then put back.
        c.Scale *= Vector3.Max(c.Size, new(Touch));
        bool isHit = UnitCube.Sweep(c, body, d, length, backFaces, out hit);
        c.Scale = scale;
        return isHit;
    }

    static bool SweepRound(Collider c, in Body body, Vector3 d, float length, out Hit hit)
    {
        hit = default;
        c.Core(out var p, out var q, out float radius);
        float reach = radius + body.Radius, t = 0;
        for (int step = 0; step < 32; step++)
        {
            var foot = body.Foot + d * t;
            Distances.Between(foot, foot + new Vector3(0, body.Height, 0), p, q, out var from, out var near);
            var off = from - near;
            float gap = off.Length();
            if (gap <= reach + Touch)
            {
                // Where the middle lines meet, off has no usable direction; the body is then
                // pushed back against its way.
                var normal = gap > 1e-5f ? off / gap : -d;
                hit = new() { Distance = t, Point = near + normal * radius, Normal = normal };
                return true;
            }
            float speed = -Vector3.Dot(d, off) / gap;
            if (speed <= 0) return false;
            t += (gap - reach) / speed;
            if (t > length) return false;
        }
        return false;
    }

    static bool Touches(Collider c, in Body body) => c.Shape switch
    {
        ColliderShape.Mesh => c.Tree != null && c.Tree.Sweep(c, body, Vector3.UnitX, 0, true, out _),
        ColliderShape.Box => c.Holds(body.Centre) || AsCube(c, body, Vector3.UnitX, 0, true, out _),
        _ => SweepRound(c, body, Vector3.UnitX, 0, out _),
    };
}
