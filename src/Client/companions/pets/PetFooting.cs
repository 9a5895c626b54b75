namespace Client;

/// <summary>
/// Where a pet can stand: before walls, as what is thrown down lies before them. It runs up a steep bank behind its master, but standing there, or
/// right at the foot, half of it would be in the rock. Nor does it stand in the people of a town.
/// </summary>
static class PetFooting
{
    const float HalfLength = 2.5f;   // in radii of the body
    const float Steepest = 0.7f, OnTheWay = 0.5f;   // rise for each unit
    const float Spare = 3;   // pets stop before they reach a place
    const float NearBy = 45, Every = 4, HighestStep = 4.5f;   // a step over the railing of a bridge would be a deeper one
    const float Person = 3;   // half as wide
    const float Gap = 1.5f, Slim = 1.2f, Touching = 0.001f, Push = 1.6f;   // before walls

    static readonly Hit[] Hits = new Hit[32];

    /// <summary>The floor that fits best to the height where the pet should be.</summary>
    public static float SamplePetGroundY(Vector3 place, float refY) =>
        Obstacles.SampleLocalNavGroundY(place.X, place.Z, refY, QelWorldManager.Grid);

    /// <summary>The farthest free place on the straight way to a target.</summary>
    public static Vector3 ClampPetPointAgainstWalls(Vector3 origin, Vector3 target, float radius)
    {
        var way = (target - origin) with { Y = 0 };
        float all = way.Length();
        if (all > 0.2f)
        {
            way /= all;
            // A person may stand nearer to a wall than the pet is wide: that closes no way.
            float free = FreeWay(origin, way, all, radius, Gap) ?? FreeWay(origin, way, all, Slim, Gap + radius - Slim) ?? 0;
            if (free < all - 0.1f) target = (origin + way * free) with { Y = target.Y };
        }
        return GameSurroundings.Walking.PushOut(target, Push, radius, isMounted: false);
    }

    /// <summary>Null where it touches a wall from the beginning.</summary>
    static float? FreeWay(Vector3 from, Vector3 way, float all, float radius, float gap)
    {
        int count = Physics.Sweep(WalkRules.TrunkOf(from, radius), way, all + 1, Hits);
        for (int i = 0; i < count; i++)   // the nearest first
            if (Obstacles.IsSolidObstacleHit(Hits[i], from, way, isMounted: false))
                return Hits[i].Distance <= Touching ? null : Math.Clamp(Hits[i].Distance - gap, 0, all);
        return all;
    }

    static Vector3 Around(int degrees) => FlatWay.At(degrees * Angles.ToRadians);

    /// <summary>Whether the ground leaves room for its head and its tail, whichever way it turns.</summary>
    public static bool HasRoom(Vector3 place, float radius) => HasRoom(place, place.Y, radius * HalfLength, out _);

    /// <summary>A merchant or a guard, say; not the gate, which is wide open.</summary>
    public static bool IsSomebodyAt(Vector3 place, float room)
    {
        var world = QelWorldManager.Instance;
        return world && world.ActiveNpcs.Nearest(place, room, static npc => !npc.IsTeleportGate, isLevel: true);
    }

    static bool HasRoom(Vector3 place, float refY, float reach, out float ground)
    {
        ground = SamplePetGroundY(place, refY);
        for (int turn = 0; turn < 360; turn += 90)
            if (SamplePetGroundY(place + Around(turn) * reach, ground) - ground > reach * Steepest) return false;
        return !IsSomebodyAt(place, reach + Person);
    }

    /// <summary>The wished place, or where land or people leave no room for it the next one on the circle around its master or prey.</summary>
    public static Vector3 Near(Vector3 middle, Vector3 wish, float radius)
    {
        var way = (wish - middle) with { Y = 0 };
        if (IsGood(wish)) return wish;
        for (int turn = 20; turn <= 180; turn += 20)
            foreach (int side in (ReadOnlySpan<int>)[turn, -turn])
            {
                var place = (middle + Vector3.Transform(way, Angles.Yaw(side))) with { Y = wish.Y };
                if (IsGood(place) && FlatWay.Distance(ClampPetPointAgainstWalls(middle, place, radius), place) < 1) return place;
            }
        return wish;

        bool IsGood(Vector3 place) => HasRoom(place, middle.Y, radius * HalfLength + Spare, out float ground)
            && MathF.Abs(ground - middle.Y) <= MathF.Max(way.Length(), Spare) * OnTheWay && IsEven(middle, place);
    }

    /// <summary>Whether it can go straight to a place nearby.</summary>
    public static bool IsOpen(Vector3 from, Vector3 to, float radius) => FlatWay.Distance(from, to) < NearBy && IsEven(from, to)
        && FlatWay.Distance(ClampPetPointAgainstWalls(from, to, radius), to) < 1;

    static bool IsEven(Vector3 from, Vector3 to)
    {
        var way = FlatWay.Between(from, to);
        float length = FlatWay.Distance(from, to), y = from.Y;
        for (float along = Every; along < length + Every; along += Every)
        {
            float ground = SamplePetGroundY(from + way * MathF.Min(along, length), y);
            if (MathF.Abs(ground - y) > HighestStep) return false;
            y = ground;
        }
        return true;
    }
}

/// <summary>A pet's memory of the ground: as long as it stands there, it is not felt again in each frame.</summary>
sealed class KnownFooting
{
    const float Still = 0.25f;

    Vector3 _stood;
    bool _hadRoom;

    public bool HasRoom(Vector3 place, float radius)
    {
        if (Vector3.DistanceSquared(place, _stood) > Still * Still) (_stood, _hadRoom) = (place, PetFooting.HasRoom(place, radius));
        return _hadRoom;
    }
}
