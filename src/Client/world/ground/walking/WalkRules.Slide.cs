namespace Client;

// One move of a body among walls: out of what it overlaps, then along what it meets.
partial class WalkRules
{
    const float Skin = 0.3f;

    readonly Contact[] _met = new Contact[32], _faces = new Contact[16];

    public Vector3 ApplyWallSlide(Vector3 start, Vector3 way, float distance, bool isMounted)
    {
        if (distance <= 0.0001f || way.LengthSquared() < 0.0001f) return start;
        way = Vector3.Normalize(way);
        float radius = isMounted ? 3.25f : 2.15f;
        bool isInRock = IsInRock(start);   // from there every way leads out
        var place = isInRock ? start : PushOut(start, distance, radius, isMounted);
        around.MeetsInnerSides = !isInRock;
        try
        {
            return Follow(place, way * distance, radius, isMounted);
        }
        finally
        {
            around.MeetsInnerSides = false;
        }
    }

    Vector3 Follow(Vector3 place, Vector3 rest, float radius, bool isMounted)
    {
        for (int pass = 0; pass < 2; pass++)
        {
            float length = rest.Length();
            if (length < 0.002f) break;
            var way = rest / length;
            if (!MeetsWall(place, way, length, radius, isMounted, out float free, out var normal)) return place + rest;
            float advance = MathF.Max(free - Skin, 0);
            if (advance > 0.005f) place += way * MathF.Min(advance, length);
            rest = way * MathF.Max(length - advance, 0);
            rest -= normal * Vector3.Dot(rest, normal);
        }
        return place;
    }

    Vector3 PushOut(Vector3 start, float distance, float radius, bool isMounted)
    {
        float low = isMounted ? 4.4f : 7.2f;
        int count = around.Overlap(new(start + new Vector3(0, low, 0), 13.8f - low, 0.92f * radius), _met);
        Vector3 chest = start + new Vector3(0, 8.5f, 0), push = default;
        for (int i = 0; i < count; i++)
        {
            if (!IsSolidObstacleCollider(_met[i], start)) continue;
            var away = around.WayOut(_met[i].Thing, chest);
            if (away.LengthSquared() > 0.0001f) push += Vector3.Normalize(away);
        }
        return push.LengthSquared() > 0.001f ? start + Vector3.Normalize(push) * MathF.Min(0.85f * distance, 1.35f) : start;
    }

    bool MeetsWall(Vector3 place, Vector3 way, float length, float radius, bool isMounted, out float free, out Vector3 normal)
    {
        // Above what is stepped over: met lower down, a wall would count as a step, and a rider tremble in it.
        int count = around.Sweep(new(place + new Vector3(0, 6.2f, 0), 7.3f, radius), way, length + 0.9f, _met);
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
        if (Vector3.Dot(way, normal) > 0) normal = -normal;
        return Vector3.Dot(way, normal) < -0.02f;
    }

    /// <summary>The sweep began in contact and knows no side: rays from a little behind find the face.</summary>
    bool FindFace(in Contact wall, Vector3 place, Vector3 way, float length, float radius, out Vector3 normal)
    {
        foreach (float height in stackalloc[] { 8.4f, 4.5f })
        {
            int count = around.Ray(place - way * 2.4f + new Vector3(0, height, 0), way, radius + length + 3, _faces);
            for (int i = 0; i < count; i++)
                if (_faces[i].Thing == wall.Thing && _faces[i].Distance > 0.01f && Faces(_faces[i].Normal, way, 0.0004f, out normal)) return true;
        }
        var chest = place + new Vector3(0, 8.5f, 0);
        normal = -way;
        if (!wall.IsConvex)
        {
            int count = around.Ray(chest, way, radius + 1.8f, _faces);
            for (int i = 0; i < count; i++) if (_faces[i].Thing == wall.Thing && _faces[i].Distance > 0.01f) return true;
            return false;
        }
        var away = around.WayOut(wall.Thing, chest);
        if (away.LengthSquared() >= 0.0004f) normal = Vector3.Normalize(away);
        return Vector3.Dot(way, normal) < -0.08f;
    }
}
