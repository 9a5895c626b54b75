namespace Client;

/// <summary>Keeps pets, who have no body of their own in the physics, out of walls and on the ground. Nothing here allocates.</summary>
static class PetSteps
{
    const SolidKind Ignored = SolidKind.Terrain | SolidKind.Actor;
    const float Low = 3.8f, High = 11.2f, Chest = 7, StepHeight = 1.6f, Skin = 0.35f, Touching = 0.001f, Slim = 1.2f;
    const float StairHeight = 4.2f;   // people climb it, and their pets go with them

    static readonly Hit[] Hits = new Hit[32];
    static readonly Collider[] Touched = new Collider[24];

    static Vector3 Up(float height) => new(0, height, 0);

    /// <summary>Where the lower ball of its body is: a broad one must not touch the floor, or it would be in a wall wherever it stands.</summary>
    static Vector3 Belly(float radius) => Up(MathF.Max(Low, radius + StepHeight));

    static bool IsHollow(Collider c) => c.Shape == ColliderShape.Mesh && !c.IsConvex;

    /// <summary>A house is hollow: its surface may lie on any side of who stands in it. Its bounds say more.</summary>
    static Vector3 NearestOf(Collider c, Vector3 point) => IsHollow(c) ? c.Bounds.ClosestPoint(point) : c.ClosestPoint(point);

    static bool IsPetSolidObstacleCollider(Collider c, Vector3 feet, bool bridgesCount) => !c.Is(Ignored)
        && (c.IsTrunk() || (bridgesCount || !c.Is(SolidKind.Bridge)) && c.Bounds.Max.Y > feet.Y + StepHeight);

    static bool IsPetSolidWallHit(in Hit h, Vector3 feet)
    {
        if (h.Collider.Is(SolidKind.Stair) && h.Point.Y <= feet.Y + StairHeight) return false;
        if (h.Distance > Touching && (h.Normal.Y >= 0.56f || h.Point.Y <= feet.Y + StepHeight)) return false;
        return IsPetSolidObstacleCollider(h.Collider, feet, bridgesCount: true)
            && !(h.Distance <= Touching && h.Normal.Y >= 0.5f && h.Collider.Is(SolidKind.Bridge));
    }

    /// <summary>The floor that fits best to the height where the pet should be.</summary>
    public static float SamplePetGroundY(Vector3 place, float refY)
    {
        int count = Physics.Ray(place with { Y = refY + 13.5f }, -Vector3.UnitY, 65, Hits);
        float best = float.NaN, bestScore = float.MaxValue, land = float.NaN;
        for (int i = 0; i < count; i++)
        {
            ref readonly var hit = ref Hits[i];
            if (hit.Normal.Y < 0.5f || hit.Collider.Is(SolidKind.Actor)) continue;
            float d = hit.Point.Y - refY;
            if (MathF.Abs(d) <= StepHeight && !hit.Collider.Is(SolidKind.Obstacle)) return hit.Point.Y;   // paving covers the land below it
            bool isLand = hit.Collider.Is(SolidKind.Terrain), isFloor = isLand || hit.Collider.Is(SolidKind.Bridge);
            if (isLand && !(MathF.Abs(d) >= MathF.Abs(land - refY))) land = hit.Point.Y;
            if (d is > 9.6f or < -35 || !isFloor && d > 4.2f) continue;
            float score = MathF.Abs(d) + (isFloor ? 0 : 12);
            if (score < bestScore) (best, bestScore) = (hit.Point.Y, score);
        }
        if (!float.IsNaN(best)) return best;
        if (!float.IsNaN(land)) return land;
        var world = QelWorldManager.Instance;
        bool isKnown = world && world.ActiveNavGrid is { } grid && grid.TryGetBakedTerrainY(place.X, place.Z, out land);
        return isKnown && MathF.Abs(land - refY) <= 40 ? land : refY;
    }

    /// <summary>Out of what it overlaps, by at most so much.</summary>
    /// <param name="inside">Where it is free, for who stands in the middle of a house.</param>
    public static Vector3 DepenetratePetFromWalls(Vector3 place, float radius, float most, Vector3? inside)
    {
        int count = Physics.CapsuleOverlap(place + Belly(radius), place + Up(High), 0.94f * radius, Touched);
        var (chest, push, isDeep) = (place + Up(Chest), Vector3.Zero, false);
        for (int i = 0; i < count; i++)
        {
            var solid = Touched[i];
            if (!IsPetSolidObstacleCollider(solid, place, bridgesCount: false)) continue;
            var away = Flat(chest - NearestOf(solid, chest));
            if (away.LengthSquared() < 0.001f)
            {
                bool isHollow = IsHollow(solid);
                isDeep |= isHollow;
                if (isHollow) away = OpenWay(chest, radius + 3.5f);
                if (away.LengthSquared() <= 0.01f) away = Flat(isHollow && inside is { } free ? free - place : chest - solid.Bounds.Centre);
            }
            push += Vectors.Normalize(away);
        }
        return push.LengthSquared() <= 0.001f ? place : place + Vector3.Normalize(push) * (isDeep ? MathF.Min(most * 1.25f, 3.2f) : most);
    }

    /// <summary>The sum of the eight directions in which nothing is near.</summary>
    static Vector3 OpenWay(Vector3 from, float reach)
    {
        var open = Vector3.Zero;
        for (int turn = 0; turn < 360; turn += 45)
        {
            var way = FlatWay.At(turn * Angles.ToRadians);
            if (Physics.Ray(from, way, reach, Hits) == 0) open += way;
        }
        return open;
    }

    /// <summary>The farthest free place on the way to a target.</summary>
    public static Vector3 ClampPetPointAgainstWalls(Vector3 origin, Vector3 target, float radius)
    {
        var way = Flat(target - origin);
        float all = way.Length(), free = all;
        if (all < 0.2f) return DepenetratePetFromWalls(target, radius, 1.5f, origin);
        way /= all;
        int count = Physics.CapsuleSweep(origin + Belly(radius), origin + Up(High), radius, way, all + 1, Hits);
        float gap = 1.5f;
        if (BeginsInContact(count, origin))
        {
            // A person may stand nearer to a wall than the pet is wide: that closes no way.
            count = Physics.CapsuleSweep(origin + Up(Low), origin + Up(High), Slim, way, all + 1, Hits);
            gap += radius - Slim;
        }
        for (int i = 0; i < count; i++) if (IsPetSolidWallHit(Hits[i], origin)) free = MathF.Min(free, MathF.Max(0, Hits[i].Distance - gap));
        if (free > 0.5f)
        {
            count = Physics.Ray(origin + Up(6.8f), way, free, Hits);
            for (int i = 0; i < count; i++) if (IsPetSolidWallHit(Hits[i], origin))
                free = MathF.Min(free, MathF.Max(0, Hits[i].Distance - radius - 0.5f));
        }
        return DepenetratePetFromWalls(free < all - 0.1f ? (origin + way * free) with { Y = target.Y } : target, radius, 1.85f, origin);
    }

    static bool BeginsInContact(int count, Vector3 feet)
    {
        for (int i = 0; i < count; i++) if (Hits[i].Distance <= Touching && IsPetSolidWallHit(Hits[i], feet)) return true;
        return false;
    }

    /// <summary>One step that goes along walls.</summary>
    /// <param name="home">Who has got into a house may leave it towards there.</param>
    public static Vector3 ApplyPetWallSlide(Vector3 start, Vector3 way, float distance, float radius, Vector3? home)
    {
        if (distance <= 0.001f || way.LengthSquared() < 0.0001f) return DepenetratePetFromWalls(start, radius, 0.85f, home);
        var place = DepenetratePetFromWalls(start, radius, MathF.Min(distance * 0.9f + 0.35f, 2.2f), home);
        var rest = Vectors.Normalize(Flat(way)) * distance;
        using var backFaces = Physics.BackFaces();
        for (int pass = 0; pass < 3; pass++)
        {
            float length = rest.Length();
            if (length < 0.002f) break;
            way = rest / length;
            if (!MeetsWall(place, way, length, radius, home, out float free, out var normal)) return place + rest;
            float advance = MathF.Max(0, free - Skin);
            if (advance > 0.004f) place += way * MathF.Min(advance, length);
            rest = way * MathF.Max(0, length - advance);
            rest -= normal * Vector3.Dot(rest, normal);
        }
        return place;
    }

    static bool MeetsWall(Vector3 place, Vector3 way, float length, float radius, Vector3? home, out float free, out Vector3 normal)
    {
        int count = Physics.CapsuleSweep(place + Belly(radius), place + Up(High), radius, way, length + 1, Hits);
        if (count == 0) count = Physics.Ray(place + Up(6.5f), way, length + radius + 0.5f, Hits);
        for (int i = 0; i < count; i++)
        {
            ref readonly var hit = ref Hits[i];
            free = hit.Distance;
            if (IsPetSolidWallHit(hit, place)
                && (free > Touching ? Opposes(hit, way, out normal) : Holds(hit.Collider, place, way, home, out normal))) return true;
        }
        (free, normal) = (0, default);
        return false;
    }

    static bool Opposes(in Hit hit, Vector3 way, out Vector3 normal)
    {
        normal = Flat(hit.Normal);
        if (normal.LengthSquared() < 0.0001f) return false;
        normal = Vector3.Normalize(normal);
        if (Vector3.Dot(normal, way) > 0) normal = -normal;
        return Vector3.Dot(normal, way) < -0.02f;
    }

    /// <summary>The step begins in contact.</summary>
    static bool Holds(Collider solid, Vector3 place, Vector3 way, Vector3? home, out Vector3 normal)
    {
        var chest = place + Up(Chest);
        normal = Flat(chest - NearestOf(solid, chest));
        if (normal.LengthSquared() < 0.0004f)
        {
            bool isHollow = IsHollow(solid);
            if (isHollow && home is { } goal && Flat(goal - place) is var back && back.LengthSquared() > 0.01f
                && Vector3.Dot(Vector3.Normalize(back), way) > 0.25f) return false;
            normal = isHollow ? -way : Flat(chest - solid.Bounds.Centre);
        }
        normal = normal.LengthSquared() < 0.0004f ? -way : Vector3.Normalize(normal);
        return Vector3.Dot(normal, way) < -0.05f;
    }

    static Vector3 Flat(Vector3 v) => v with { Y = 0 };
}
