namespace Client;

// A rider is as long as his horse: along a wall it turns with the wall, and where its head or its tail would be in one it gives way. Its flanks keep
// off too, or each post of a railing would catch it. What is slender it passes, or each lamp post would hold it up.
public sealed partial class QelPlayerController
{
    internal const float Muzzle = 17;   // from the saddle, as the next two
    const float Tail = 13.5f, Flank = 6.5f, Neck = 1.6f;   // half the neck's width
    const float OverSteps = 6.8f, Withers = 16.5f;   // between them it meets walls: a bridge's railing reaches no higher than its chest
    const float SteepestUp = 0.9f, SteepestDown = -0.3f;   // what it looks along: the stairs before it are no wall
    const float Slender = 12, Slowest = 0.1f;   // of the wanted step
    const float Touch = 1.5f, Glance = 25;   // as far from a wall it still goes along it; degrees
    const double Remembered = 0.25;
    const float StepsBack = 26;   // units a second, while nobody tells it to go

    static readonly Hit[] AtEnds = new Hit[16];

    Vector3 _wall;
    double _wallUntil;

    /// <summary>Where the horse looks: not into the wall along which it goes.</summary>
    Vector3 RidingWay(Vector3 direction) => PastWall(direction) is var way && way.Length() > Slowest ? FlatWay.Of(way) : direction;

    /// <summary>Not again against the wall that it just met: the horse would tremble there, and at a corner cut it.</summary>
    Vector3 PastWall(Vector3 direction) =>
        Clock.Now < _wallUntil ? direction - _wall * MathF.Min(Vector3.Dot(direction, _wall), 0) : direction;

    /// <param name="most">So far at once.</param>
    void MakeRoomForHorse(float most)
    {
        Vector3 here = Node.Position, ahead = VisualForward, right = new(ahead.Z, 0, -ahead.X), push = default, wall = default;
        foreach (var (way, length) in stackalloc[] { (ahead, Muzzle), (right, Flank), (-right, Flank), (-ahead, Tail) })
        {
            if (!MeetsWall(here, way, length + Touch, out float free, out var normal)) continue;
            if (wall == default) wall = way == ahead ? FaceOf(here, ahead, normal) : normal;
            push += normal * (MathF.Max(length - free, 0) * -Vector3.Dot(normal, way));
        }
        if (wall != default) (_wall, _wallUntil) = (wall, Clock.Now + Remembered);
        float far = push.Length();
        if (far >= 0.05f && Feet.TryStep(here, push / far, MathF.Min(far, most), out var place)) Node.Position = place;
    }

    /// <summary>A post stands out of its railing: what lies to the left and to the right tells how the whole runs.</summary>
    Vector3 FaceOf(Vector3 feet, Vector3 ahead, Vector3 normal)
    {
        Vector3 left = Vector3.Transform(ahead, Angles.Yaw(-Glance)), right = Vector3.Transform(ahead, Angles.Yaw(Glance));
        if (!MeetsWall(feet, left, 2 * Muzzle, out float toLeft, out _)
            || !MeetsWall(feet, right, 2 * Muzzle, out float toRight, out _))
            return normal;
        var along = right * toRight - left * toLeft;
        return FlatWay.Of(new(-along.Z, 0, along.X)) is var face && Vector3.Dot(face, ahead) < 0 ? face : -face;
    }

    /// <param name="free">From the saddle to the wall.</param>
    bool MeetsWall(Vector3 feet, Vector3 way, float length, out float free, out Vector3 normal)
    {
        float half = length / 2, rise = GameSurroundings.Walking.TryStep(feet, feet + way * half, out float y, out _) ? (y - feet.Y) / half : 0;
        var along = Vector3.Normalize(way with { Y = Math.Clamp(rise, SteepestDown, SteepestUp) });
        int count = Physics.CapsuleSweep(feet + new Vector3(0, OverSteps, 0), feet + new Vector3(0, Withers, 0), Neck, along, length - Neck, AtEnds);
        foreach (ref readonly var hit in AtEnds.AsSpan(0, count))
        {
            if (!StopsHorse(hit, feet, way)) continue;
            (free, normal) = (hit.Distance + Neck, FlatWay.Of(hit.Normal));
            return Vector3.Dot(normal, way) < 0;
        }
        (free, normal) = (length, default);
        return false;
    }

    /// <summary>Crates are no higher than a step, but nobody stands on them. A way that was found may lead close by.</summary>
    bool StopsHorse(in Hit hit, Vector3 feet, Vector3 way)
    {
        var solid = hit.Collider;
        if (MathF.Max(solid.Bounds.Size.X, solid.Bounds.Size.Z) < Slender) return false;
        bool isCrate = !_hasDestination && solid.Is(SolidKind.Obstacle) && solid.IsPosts;
        return isCrate || Obstacles.IsSolidObstacleHit(hit, feet, way, isMounted: true);
    }
}
