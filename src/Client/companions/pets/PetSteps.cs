namespace Client;

/// <summary>How far a pet can be from somebody, and on which floor. What is thrown down lies there too.</summary>
static class PetSteps
{
    const float Gap = 1.5f, Slim = 1.2f, Touching = 0.001f, Push = 1.6f;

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
}
