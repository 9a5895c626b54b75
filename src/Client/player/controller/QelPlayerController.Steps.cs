namespace Client;

// Every step of the body, and where a click on the world leads it.
public sealed partial class QelPlayerController
{
    const float FlatEnough = 0.35f;   // to be walked on: the upward part of the surface's normal

    static Walker Feet => IsMounted ? Walker.Rider : Walker.Hero;

    /// <summary>Where he comes to stand. Who can't go anywhere is at least not under the land.</summary>
    static Vector3 ResolveSafeStep(Vector3 start, Vector3 direction, float distance) => Feet.TryGo(start, direction, distance, out var place) ? place
        : start with { Y = MathF.Max(start.Y, QelWorldManager.SampleTerrainY(start, start.Y, terrainOnly: true)) };

    /// <summary>Who runs against a post on his way goes round it, to the side to which it pushes him back.</summary>
    void StepAside(Vector3 way, Vector3 push, float distance)
    {
        way = FlatWay.Of(way);
        var aside = FlatWay.Of(push - way * Vector3.Dot(push, way));
        if (aside != default && Feet.TryStep(Node.Position, aside, distance, out var place)) Node.Position = place;
    }

    /// <summary>Who runs straight against a thin post finds open ground a little to one side. Beside a wall there is none.</summary>
    Vector3? FindWayPastPost(Vector3 way, float distance)
    {
        foreach (float turn in stackalloc float[] { 30, -30 })
        {
            var aside = Vector3.Transform(FlatWay.Of(way), Angles.Yaw(turn));
            if (Feet.TryStep(Node.Position, aside, distance, out var place)
                && Vector3.Dot(Flat(place - Node.Position), aside) > 0.95f * distance) return place;
        }
        return null;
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
