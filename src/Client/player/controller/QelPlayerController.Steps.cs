namespace Client;

// Every step of the body, and where a click on the world leads it.
public sealed partial class QelPlayerController
{
    const float FlatEnough = 0.35f;   // to be walked on: the upward part of the surface's normal

    Walker Feet => (IsMounted ? Walker.Rider : Walker.Hero) with { IsLed = !_hasDestination };

    /// <summary>Where he comes to stand. Who can't go anywhere is at least not under the land.</summary>
    Vector3 ResolveSafeStep(Vector3 start, Vector3 direction, float distance) => Feet.TryGo(start, direction, distance, out var place) ? place
        : start with { Y = MathF.Max(start.Y, QelWorldManager.SampleTerrainY(start, start.Y, terrainOnly: true)) };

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
        return isReached;
    }
}
