/*
 * Moves a body by one step and returns where it ends, without looking for the ground there.
 * ApplyWallSlide first lets PushOut ease the body away from solids it overlaps, then sweeps a
 * capsule along the step through MeetsWall. What is left of the step after a wall is turned along
 * that wall and tried once more. Faces and TouchedWall supply the flat normal this needs, the
 * latter when the sweep starts in contact. The static buffers are reused by each call, so steps
 * must not be computed in parallel.
 */
namespace Client;

/// <summary>One step of a body among walls: out of what it overlaps, then along what it meets.</summary>
static class WallSlide
{
    const float Skin = 0.3f;

    /// <summary>
    /// MeetsWall still reads from Hits while TouchedWall casts its rays, so those need Probes;
    /// sharing one array would overwrite the hits being walked through.
    /// </summary>
    static readonly Hit[] Hits = new Hit[32], Probes = new Hit[16];
    static readonly Collider[] Touched = new Collider[24];

    public static Vector3 ApplyWallSlide(Vector3 start, Vector3 direction, float distance, bool isMounted)
    {
        // Without movement the body isn't pushed out of a wall either.
        if (distance <= 0.0001f || direction.LengthSquared() < 0.0001f) return start;
        direction = Vector3.Normalize(direction);
        float radius = isMounted ? 3.25f : 2.15f;
        var place = PushOut(start, distance, radius, isMounted);
        using var backFaces = Physics.BackFaces();   // who stands in a wall must feel it from inside
        var rest = direction * distance;
        // The second pass follows the first wall. If it meets another, as in a corner, what then
        // remains of the step is dropped.
        for (int pass = 0; pass < 2; pass++)
        {
            float length = rest.Length();
            if (length < 0.002f) break;
            var way = rest / length;
            if (!MeetsWall(place, way, length, radius, isMounted, out float free, out var normal)) return place + rest;
            // The sweep looks past the end of the step, so advance can exceed length; both uses
            // below are capped for that. With length 2 and free 1.3, the body goes 1 and has 1
            // left to slide.
            float advance = MathF.Max(free - Skin, 0);
            if (advance > 0.005f) place += way * MathF.Min(advance, length);
            rest = way * MathF.Max(length - advance, 0);
            // Takes out the part that leads into the wall. Meeting it at 45 degrees, a rest of 1
            // keeps about 0.71 along it; head on, nothing remains.
            rest -= normal * Vector3.Dot(rest, normal);
        }
        return place;
    }

    static Vector3 PushOut(Vector3 start, float distance, float radius, bool isMounted)
    {
        Vector3 low = start + new Vector3(0, isMounted ? 4.4f : 7.2f, 0), high = start + new Vector3(0, 13.8f, 0), push = default;
        int count = Physics.CapsuleOverlap(low, high, 0.92f * radius, Touched);
        var chest = start + new Vector3(0, 8.5f, 0);
        // Each wall adds a direction of length 1, however deep the overlap, so two walls on
        // opposite sides cancel out and the body stays.
        for (int i = 0; i < count; i++)
        {
            var wall = Touched[i];
            if (!Obstacles.IsSolidObstacleCollider(wall, start)) continue;
            var away = (chest - wall.ClosestPoint(chest)) with { Y = 0 };
            if (away.LengthSquared() < 0.001f) away = (chest - wall.Bounds.Centre) with { Y = 0 };
            if (away.LengthSquared() > 0.0001f) push += Vector3.Normalize(away);
        }
        // The push stays shorter than the step: 0.85 for a step of 1, and 1.35 at most for long
        // ones.
        return push.LengthSquared() > 0.001f ? start + Vector3.Normalize(push) * MathF.Min(0.85f * distance, 1.35f) : start;
    }

    static bool MeetsWall(Vector3 place, Vector3 way, float length, float radius, bool isMounted, out float free, out Vector3 normal)
    {
        // Above what is stepped over: met lower down, a wall would count as a step, and a rider tremble in it.
        Vector3 low = place + new Vector3(0, 6.2f, 0), high = place + new Vector3(0, 13.5f, 0);
        // Looks 0.9 beyond the step, so that a wall just behind its end is noticed and the gap of
        // Skin is kept.
        int count = Physics.CapsuleSweep(low, high, radius, way, length + 0.9f, Hits);
        if (count == 0) count = Physics.Ray(place + new Vector3(0, 8.4f, 0), way, radius + length + 0.4f, Hits);
        for (int i = 0; i < count; i++)
        {
            ref readonly var hit = ref Hits[i];
            if (!Obstacles.IsSolidObstacleHit(hit, place, way, isMounted)) continue;
            free = hit.Distance;
            if (hit.Distance > 0.001f ? Faces(hit.Normal, way, 0.0001f, out normal)
                : TouchedWall(hit.Collider, place, way, length, radius, out normal))
                return true;
        }
        (free, normal) = (0, default);
        return false;
    }

    /// <summary>
    /// Flattens the normal and turns it against the way, since a face felt from inside points along
    /// it. Floors and ceilings have no flat part and are refused, as are walls that the way merely
    /// grazes, at about 1 degree or less.
    /// </summary>
    static bool Faces(Vector3 met, Vector3 way, float flattest, out Vector3 normal)
    {
        normal = met with { Y = 0 };
        if (normal.LengthSquared() < flattest) return false;
        normal = Vector3.Normalize(normal);
        if (Vector3.Dot(way, normal) > 0) normal = -normal;
        return Vector3.Dot(way, normal) < -0.02f;
    }

    /// <summary>The sweep began in contact and knows no side: rays from a little behind find the face.</summary>
    static bool TouchedWall(Collider wall, Vector3 place, Vector3 way, float length, float radius, out Vector3 normal)
    {
        for (int k = 0; k < 2; k++)
        {
            var from = place - way * 2.4f + new Vector3(0, k == 0 ? 8.4f : 4.5f, 0);
            int count = Physics.Ray(from, way, radius + length + 3, Probes);
            for (int i = 0; i < count; i++)
                if (ReferenceEquals(Probes[i].Collider, wall) && Probes[i].Distance > 0.01f && Faces(Probes[i].Normal, way, 0.0004f, out normal))
                    return true;
        }
        // No ray found the face. A mesh that isn't convex blocks if it lies straight ahead, and
        // the normal -way then stops the body without a slide.
        var chest = place + new Vector3(0, 8.5f, 0);
        normal = -way;
        if (wall.Shape == ColliderShape.Mesh && !wall.IsConvex)
        {
            int count = Physics.Ray(chest, way, radius + 1.8f, Probes);
            for (int i = 0; i < count; i++) if (ReferenceEquals(Probes[i].Collider, wall) && Probes[i].Distance > 0.01f) return true;
            return false;
        }
        var away = (chest - wall.ClosestPoint(chest)) with { Y = 0 };
        if (away.LengthSquared() < 0.0004f) away = (chest - wall.Bounds.Centre) with { Y = 0 };
        if (away.LengthSquared() >= 0.0004f) normal = Vector3.Normalize(away);
        // Blocks a way that leads towards the wall, but not one that leads off it, so a body in
        // contact can still walk away.
        return Vector3.Dot(way, normal) < -0.08f;
    }
}
