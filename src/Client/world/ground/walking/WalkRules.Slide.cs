/*
 * Moves a body a short way among walls and returns where it ends. ApplyWallSlide leaves early on
 * open land, otherwise frees the body with PushOut and lets Follow go up to a wall and along it.
 * MeetsWall finds that wall by a sweep, and FindFace supplies its side when the sweep began in
 * contact. The height of the ground is not followed here; TryStep judges that. The contact buffers
 * and the MeetsInnerSides switch are shared between calls, so moves must come one after another.
 */
namespace Client;

// One move of a body among walls: out of what it overlaps, then along what it meets.
partial class WalkRules
{
    public const float OnFoot = 2.15f, OnHorse = 3.25f;   // half as wide as who walks, and as who rides

    const float Skin = 0.3f, LowestPart = 2.95f, Crown = 13.5f;   // over the feet

    /// <summary>
    /// Two buffers, because FindFace casts its rays while MeetsWall is still reading _met.
    /// </summary>
    readonly Contact[] _met = new Contact[32], _faces = new Contact[16];

    /// <summary>The player's.</summary>
    public Vector3 ApplyWallSlide(Vector3 start, Vector3 way, float distance, bool isMounted) =>
        ApplyWallSlide(start, way, distance, isMounted, isMounted ? OnHorse : OnFoot);

    public Vector3 ApplyWallSlide(Vector3 start, Vector3 way, float distance, bool isMounted, float radius)
    {
        if (distance <= 0.0001f || way.LengthSquared() < 0.0001f) return start;
        way = Vector3.Normalize(way);
        if (IsOpen(start, distance + radius + 1)) return start + way * distance;
        bool isInRock = IsInRock(start);   // from there every way leads out
        // In rock he is neither pushed nor stopped by inner sides, or he could not walk out.
        var place = isInRock ? start : PushOut(start, distance, radius, isMounted);
        around.MeetsInnerSides = !isInRock;
        try
        {
            return Follow(place, way * distance, radius, isMounted);
        }
        finally
        {
            // The switch belongs to the shared surroundings; left on, it would change later
            // queries of others.
            around.MeetsInnerSides = false;
        }
    }

    /// <summary>Nothing solid is near: most steps lead over open land.</summary>
    bool IsOpen(Vector3 feet, float reach) =>
        !around.Anything(feet + new Vector3(-reach, 1.2f, -reach), feet + new Vector3(reach, Crown + reach, reach), SolidKind.Terrain);

    Vector3 Follow(Vector3 place, Vector3 rest, float radius, bool isMounted)
    {
        // The first pass goes up to a wall, the second along it; what a second wall leaves over is
        // dropped, so he stops in a corner. With 2 to go and a wall at 45 degrees after 1.3, he
        // advances 1.0, keeping the skin of 0.3, and 0.71 of the remaining 1.0 is left along the
        // wall.
        for (int pass = 0; pass < 2; pass++)
        {
            float length = rest.Length();
            if (length < 0.002f) break;
            var way = rest / length;
            if (!MeetsWall(place, way, length, radius, isMounted, out float free, out var normal)) return place + rest;
            float advance = MathF.Max(free - Skin, 0);
            // The sweep looks farther than the move goes, so the advance is held to the length.
            if (advance > 0.005f) place += way * MathF.Min(advance, length);
            rest = way * MathF.Max(length - advance, 0);
            rest -= normal * Vector3.Dot(rest, normal);
        }
        return place;
    }

    /// <summary>Out of what it overlaps, by a little at a time.</summary>
    public Vector3 PushOut(Vector3 start, float distance, float radius, bool isMounted)
    {
        float low = isMounted ? 4.4f : MathF.Max(7.2f, LowWall + radius);
        // A body a little thinner than the real one, so that brushing a wall does not push him.
        int count = around.Overlap(new(start + new Vector3(0, low, 0), 13.8f - low, 0.92f * radius), _met);
        Vector3 chest = start + new Vector3(0, 8.5f, 0), push = default;
        for (int i = 0; i < count; i++)
        {
            if (!IsSolidObstacleCollider(_met[i], start)) continue;
            var away = around.WayOut(_met[i].Thing, chest);
            // Each thing counts alike, however deep he is in it; two on opposite sides cancel out
            // and leave him where he is.
            if (away.LengthSquared() > 0.0001f) push += Vector3.Normalize(away);
        }
        // A move of 1 is pushed by at most 0.85, a move of 2 by 1.35.
        return push.LengthSquared() > 0.001f ? start + Vector3.Normalize(push) * MathF.Min(0.85f * distance, 1.35f) : start;
    }

    /// <summary>What of a body meets walls. Met at what is stepped over, a wall would count as a step, and a rider tremble in it.</summary>
    public static Body TrunkOf(Vector3 feet, float radius)
    {
        // Both usual widths give 6.2, since 2.95 + 3.25 is just that; only a wider body starts
        // higher, so that its underside stays at LowestPart.
        float low = MathF.Max(6.2f, LowestPart + radius);
        return new(feet + new Vector3(0, low, 0), MathF.Max(Crown - low, 0), radius);
    }

    bool MeetsWall(Vector3 place, Vector3 way, float length, float radius, bool isMounted, out float free, out Vector3 normal)
    {
        int count = around.Sweep(TrunkOf(place, radius), way, length + 0.9f, _met);
        // Asked only when the sweep met nothing whatever, not when what it met was no wall.
        if (count == 0) count = around.Ray(place + new Vector3(0, 8.4f, 0), way, radius + length + 0.4f, _met);
        for (int i = 0; i < count; i++)
        {
            ref readonly var met = ref _met[i];
            if (!IsSolidObstacleHit(met, place, way, isMounted)) continue;
            free = met.Distance;
            if (met.Distance > 0.001f ? Faces(met.Normal, way, 0.0001f, out normal) : FindFace(met, place, way, length, radius, out normal))
                return true;
        }
        (free, normal) = (0, default);
        return false;
    }

    static bool Faces(Vector3 met, Vector3 way, float flattest, out Vector3 normal)
    {
        normal = met with { Y = 0 };
        if (normal.LengthSquared() < flattest) return false;
        normal = Vector3.Normalize(normal);
        // A face met from behind is turned towards him. After that, a way along the wall or nearly
        // so does not count as running into it.
        if (Vector3.Dot(way, normal) > 0) normal = -normal;
        return Vector3.Dot(way, normal) < -0.02f;
    }

    /// <summary>The sweep began in contact and knows no side: rays from a little behind find the face.</summary>
    bool FindFace(in Contact wall, Vector3 place, Vector3 way, float length, float radius, out Vector3 normal)
    {
        // The lower ray finds walls that end below the chest.
        foreach (float height in stackalloc[] { 8.4f, 4.5f })
        {
            int count = around.Ray(place - way * 2.4f + new Vector3(0, height, 0), way, radius + length + 3, _faces);
            for (int i = 0; i < count; i++)
                if (_faces[i].Thing == wall.Thing && _faces[i].Distance > 0.01f && Faces(_faces[i].Normal, way, 0.0004f, out normal)) return true;
        }
        var chest = place + new Vector3(0, 8.5f, 0);
        // With this normal the slide has nothing left, so he simply stops.
        normal = -way;
        if (!wall.IsConvex)
        {
            // The way out of a hollow shape may point wrong, so it blocks only if a ray from the
            // chest meets it ahead.
            int count = around.Ray(chest, way, radius + 1.8f, _faces);
            for (int i = 0; i < count; i++) if (_faces[i].Thing == wall.Thing && _faces[i].Distance > 0.01f) return true;
            return false;
        }
        var away = around.WayOut(wall.Thing, chest);
        if (away.LengthSquared() >= 0.0004f) normal = Vector3.Normalize(away);
        // Leaving the thing or passing along it stays possible, even while touching it.
        return Vector3.Dot(way, normal) < -0.08f;
    }
}
