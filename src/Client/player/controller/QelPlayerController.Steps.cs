namespace Client;

// Every step of the body: along walls, onto ground that can be walked, inside the city.
public sealed partial class QelPlayerController
{
    const float CityMargin = 12;
    const float FlatEnough = 0.35f;   // to be walked on: the upward part of the surface's normal

    static readonly float[] SlideProbeAngles = [25, -25, 50, -50, 75, -75, 88, -88];

    Vector3 ResolveSafeStep(QelWorldManager world, Vector3 start, Vector3 direction, float distance)
    {
        if (TryStep(world, start, direction, distance, out var place)) return place;
        var ahead = FlatWay.Of(direction);
        if (ahead != default)
            foreach (float turn in SlideProbeAngles)
            {
                float share = Math.Clamp(MathF.Cos(turn * Angles.ToRadians), 0.35f, 0.92f);
                if (TryStep(world, start, Vector3.Transform(ahead, Angles.Yaw(turn)), distance * share, out place)) return place;
            }
        return start with { Y = MathF.Max(start.Y, QelWorldManager.SampleTerrainY(start, start.Y, terrainOnly: true)) };
    }

    static bool TryStep(QelWorldManager world, Vector3 start, Vector3 direction, float distance, out Vector3 place)
    {
        place = ClampToCityBounds(world.CurrentCity, GameSurroundings.Walking.ApplyWallSlide(start, direction, distance, IsMounted));
        if (!world.TrySampleWalkableStep(start, place, out float y, out _)) return false;
        place.Y = y;
        return true;
    }

    /// <summary>Who runs against a post on his way goes round it, to the side to which it pushes him back.</summary>
    void StepAside(QelWorldManager world, Vector3 way, Vector3 push, float distance)
    {
        way = FlatWay.Of(way);
        var aside = FlatWay.Of(push - way * Vector3.Dot(push, way));
        if (aside != default && TryStep(world, Node.Position, aside, distance, out var place)) Node.Position = place;
    }

    /// <summary>Who runs straight against a thin post finds open ground a little to one side. Beside a wall there is none.</summary>
    Vector3? FindWayPastPost(QelWorldManager world, Vector3 way, float distance)
    {
        foreach (float turn in stackalloc float[] { 30, -30 })
        {
            var aside = Vector3.Transform(FlatWay.Of(way), Angles.Yaw(turn));
            if (TryStep(world, Node.Position, aside, distance, out var place)
                && Vector3.Dot(Flat(place - Node.Position), aside) > 0.95f * distance) return place;
        }
        return null;
    }

    internal static Vector3 ClampToCityBounds(QelCityDef? city, Vector3 place)
    {
        if (city == null) return place;
        const int Size = QelRegionStreamBucket.Size;
        return new(Clamp(place.X, city.minRx - city.originRx, city.maxRx - city.originRx), place.Y,
            Clamp(place.Z, city.minRy - city.originRy, city.maxRy - city.originRy));

        static float Clamp(float value, int first, int last) => Math.Clamp(value, first * Size + CityMargin, (last + 1) * Size - CityMargin);
    }

    /// <summary>Where a click on the world sends the player: the first ground under it, not much above them if there is any.</summary>
    bool TryFindWalkableHit(Vector3 origin, Vector3 ray, ReadOnlySpan<Hit> hits, out Vector3 place)
    {
        float feet = Node.Position.Y;
        for (float above = 16; ; above = float.MaxValue)
        {
            foreach (ref readonly var hit in hits)
            {
                if (hit.Normal.Y < FlatEnough || hit.Point.Y > feet + above || hit.Collider.Is(SolidKind.Actor)) continue;
                place = hit.Point;
                return true;
            }
            if (above == float.MaxValue) break;
        }
        float along = (feet - origin.Y) / ray.Y;   // where the ray passes the height of the feet
        bool isReached = along is > 0 and < Reach;
        place = isReached ? origin + ray * along : default;
        return isReached || TryFindFoot(hits, out place);
    }

    /// <summary>Of the tree or tower before which the ray ends, with nothing but sky behind it.</summary>
    static bool TryFindFoot(ReadOnlySpan<Hit> hits, out Vector3 foot)
    {
        foreach (ref readonly var hit in hits)
        {
            if (hit.Collider.Is(SolidKind.Actor)) continue;
            foot = hit.Point + FlatWay.Of(hit.Normal) * WallRoom;
            foot.Y = QelWorldManager.SampleTerrainY(foot, foot.Y, terrainOnly: true);
            return true;
        }
        foot = default;
        return false;
    }
}
