/*
 * Answers rays, sweeps, touches and nearest points for one shape from its own fields, without
 * changing them. Ray, Sweep, Touches and ClosestPoint each branch on Kind: meshes go to their
 * Tree, boxes are handled in local space or swept as the shared UnitCube, and spheres and capsules
 * are reduced by Core to a middle line with a radius. Touches reuses the sweeps with length 0.
 * Hits leave here without a collider, which Physics fills in. A mesh without a tree is never hit.
 */
namespace Engine;

// One shape against one query. A box is twelve triangles with an inside. Back faces count for meshes only.
public partial struct SolidShape
{
    const float Touch = 0.001f;
    static readonly MeshTree UnitCube = MeshTree.Build(CubeSoup())!;

    /// <summary>
    /// Corner order matters: each triangle winds so that its edges' cross product points out of the
    /// cube, whose corners lie at −1 and 1.
    /// </summary>
    static Vector3[] CubeSoup()
    {
        var soup = new List<Vector3>();
        foreach (var n in new[] { Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ })
        {
            foreach (int side in new[] { 1, -1 })
            {
                var u = new Vector3(n.Y, n.Z, n.X);
                var v = Vector3.Cross(n, u) * side;
                var o = n * side;
                soup.AddRange([o - u - v, o + u - v, o + u + v, o - u - v, o + u + v, o - u + v]);
            }
        }
        return [.. soup];
    }

    /// <summary>The nearest hit. A ray that starts inside a box, sphere or capsule meets nothing.</summary>
    public readonly bool Ray(Vector3 o, Vector3 d, float length, bool backFaces, out Hit hit)
    {
        // Distance doubles as the limit of the search. After a miss it may still hold the length,
        // so only the returned value tells whether there was a hit.
        hit = new() { Distance = length };
        bool isHit = Kind switch
        {
            ColliderShape.Mesh => RayMesh(o, d, backFaces, ref hit),
            ColliderShape.Box => RayBox(o, d, ref hit),
            _ => RayRound(o, d, ref hit),
        };
        hit.Point = o + d * hit.Distance;
        return isHit;
    }

    readonly bool RayMesh(Vector3 o, Vector3 d, bool backFaces, ref Hit hit)
    {
        if (Tree == null) return false;
        // Dividing the direction by the scale without normalizing it keeps one distance valid in
        // both spaces, so the result needs no conversion.
        int triangle = Tree.Ray(ToLocal(o), DirectionToLocal(d), backFaces, ref hit.Distance);
        if (triangle < 0) return false;
        hit.Normal = Tree.Normal(this, triangle);
        // A back face points along the ray; turning its normal keeps the promise that normals face
        // the query.
        if (Vector3.Dot(hit.Normal, d) > 0) hit.Normal = -hit.Normal;
        return true;
    }

    readonly bool RayBox(Vector3 o, Vector3 d, ref Hit hit)
    {
        var at = ToLocal(o);
        var way = DirectionToLocal(d);
        var inverse = Boxes.Inverse(way);
        // An entry at 0 or less means that the ray starts in the box or on its surface, which
        // counts as no hit.
        if (!Boxes.Crosses(-Size, Size, at, inverse, hit.Distance, out float enter) || enter <= 0) return false;
        hit.Distance = enter;

        // The side whose plane it comes through last.
        var planes = Vector3.Min((-Size - at) * inverse, (Size - at) * inverse);
        // The largest of the three entry distances wins, a tie going to the later axis. With Size
        // 1, at (−3, −2, 0) and way (1, 1, 0.25) they are 2, 1 and −4, so the side is that of X.
        int axis = planes.X > planes.Y ? (planes.X > planes.Z ? 0 : 2) : (planes.Y > planes.Z ? 1 : 2);
        var normal = Vector3.Zero;
        normal[axis] = -MathF.Sign(way[axis]) * MathF.Sign(Scale[axis]);
        hit.Normal = Vector3.Transform(normal, Rotation);
        return true;
    }

    readonly bool RayRound(Vector3 o, Vector3 d, ref Hit hit)
    {
        Core(out var p, out var q, out float radius);
        Distances.Between(o, o, p, q, out _, out var near);
        // This test must come before the loop, which would otherwise report a start inside as a
        // hit at distance 0.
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
            // The gap to a straight middle line that no longer shrinks will not shrink again
            // further along the ray, so this is a certain miss.
            if (speed <= 0) return false;
            at += (gap - radius) / speed;
            if (at > hit.Distance) return false;
        }
        return false;
    }

    /// <summary>The first contact of a body that moves without turning; length 0 tests the place itself.</summary>
    public readonly bool Sweep(in Body body, Vector3 d, float length, bool backFaces, out Hit hit)
    {
        if (Kind is ColliderShape.Sphere or ColliderShape.Capsule) return SweepRound(body, d, length, out hit);
        if (Kind == ColliderShape.Mesh)
        {
            hit = default;
            return Tree != null && Tree.Sweep(this, body, d, length, backFaces, out hit);
        }
        // Back faces are left out for a box whatever the caller asked, since a centre inside is
        // already answered by Holds.
        if (!Holds(body.Centre)) return SweepCube(body, d, length, false, out hit);
        hit = new() { Point = body.Centre, Normal = -d };
        return true;
    }

    /// <summary>
    /// Strictly less, so a point on the surface is outside and a box with a zero extent holds
    /// nothing. With Size 0.5 and scale 4, a point 1.9 from the middle becomes 0.475 and is held.
    /// </summary>
    readonly bool Holds(Vector3 point) => Vector3.LessThanAll(Vector3.Abs(ToLocal(point)), Size);

    /// <summary>A flat box still has two sides.</summary>
    readonly bool SweepCube(in Body body, Vector3 d, float length, bool backFaces, out Hit hit)
    {
        // A copy takes the stretched scale, so the shape itself stays untouched. The factors are
        // positive, so the copied Side remains right.
        var cube = this;
        cube.Scale *= Vector3.Max(Size, new(Touch));
        return UnitCube.Sweep(cube, body, d, length, backFaces, out hit);
    }

    readonly bool SweepRound(in Body body, Vector3 d, float length, out Hit hit)
    {
        hit = default;
        Core(out var p, out var q, out float radius);
        // Adding both radii leaves two lines to compare: the body's upright one, which moves, and
        // the shape's, which rests.
        float reach = radius + body.Radius, t = 0;
        for (int step = 0; step < 32; step++)
        {
            var foot = body.Foot + d * t;
            Distances.Between(foot, foot + new Vector3(0, body.Height, 0), p, q, out var from, out var near);
            var off = from - near;
            float gap = off.Length();
            // Contact at the start gives distance 0. With length 0 the first pass decides, because
            // a further step makes t greater than 0.
            if (gap <= reach + Touch)
            {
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

    /// <summary>Whether a body that stands still touches it. Meshes count where their surface is cut, from either side.</summary>
    public readonly bool Touches(in Body body) => Kind switch
    {
        ColliderShape.Mesh => Tree != null && Tree.Sweep(this, body, Vector3.UnitX, 0, true, out _, any: true),
        ColliderShape.Box => Holds(body.Centre) || SweepCube(body, Vector3.UnitX, 0, true, out _),
        _ => SweepRound(body, Vector3.UnitX, 0, out _),
    };

    /// <summary>The point of the solid nearest to another; the point itself when it lies inside.</summary>
    public readonly Vector3 ClosestPoint(Vector3 point)
    {
        switch (Kind)
        {
            case ColliderShape.Box:
                // The scale acts along the box's own axes, so clamping each axis by itself gives
                // the nearest point even when the box is stretched unevenly.
                return ToWorld(Vector3.Clamp(ToLocal(point), -Size, Size));
            case ColliderShape.Mesh:
                return Tree?.Nearest(this, point) ?? Position;
            default:
                Core(out var p, out var q, out float radius);
                Distances.Between(point, point, p, q, out _, out var near);
                var way = point - near;
                float far = way.Length();
                // Returning early for an inside point also avoids a division by zero on the middle
                // line. Outside, with radius 2 and far 5, the way is cut to 2/5.
                return far <= radius ? point : near + way * (radius / far);
        }
    }

    /// <summary>For a box that meets the bounds. A town wall has bounds as wide as the town: there the boxes of its parts are asked.</summary>
    internal readonly bool MayReachInto(Vector3 min, Vector3 max)
    {
        // The caller has already compared the bounds, and for these kinds nothing finer is asked.
        if (Kind != ColliderShape.Mesh) return true;
        if (Tree == null) return false;
        (min, max) = BoxToLocal(min, max);
        // The local box encloses the turned one and may be larger, at 45 degrees by up to 1.41
        // times, which leans the answer toward yes.
        return Tree.MayReachInto(min, max);
    }
}
