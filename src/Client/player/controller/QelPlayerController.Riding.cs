namespace Client;

// A rider is as long as his horse: along a wall it turns with the wall, and where its head or its tail would be in one it gives way. What is
// slender it passes, or each lamp post would hold it up.
public sealed partial class QelPlayerController
{
    const float Muzzle = 17, Tail = 13.5f, Neck = 1.6f;   // from the saddle; half the neck's width
    const float Slender = 12, Slowest = 0.25f;   // of the wanted step
    const float FollowsWall = 14;   // a second
    const double Remembered = 0.25;
    const float StepsBack = 26;   // units a second, while nobody tells it to go

    static readonly Hit[] AtEnds = new Hit[16];

    Vector3 _ridden, _wall;
    double _wallUntil;

    /// <summary>Where the horse looks: not into the wall along which it goes.</summary>
    Vector3 RidingWay(Vector3 direction) => Vector3.Dot(_ridden, direction) > Slowest ? FlatUnit(_ridden) : direction;

    /// <summary>Not again against the wall that it just met: the horse would tremble there, and at a corner cut it.</summary>
    Vector3 PastWall(Vector3 direction) =>
        Clock.Now < _wallUntil ? direction - _wall * MathF.Min(Vector3.Dot(direction, _wall), 0) : direction;

    void NoteRidden(Vector3 direction, Vector3 moved, float step)
    {
        var way = step > 0.001f ? Flat(moved) / step : direction;
        _ridden = _ridden == default ? direction : Vector3.Lerp(_ridden, way, 1 - MathF.Exp(-FollowsWall * Clock.Delta));
    }

    /// <param name="world">Whose ground it steps on.</param>
    /// <param name="most">So far at once.</param>
    void MakeRoomForHorse(QelWorldManager world, float most)
    {
        var here = Node.Position;
        var push = OutOfWall(here, VisualForward, Muzzle) + OutOfWall(here, -VisualForward, Tail);
        float length = push.Length();
        if (length < 0.05f) return;
        (_wall, _wallUntil) = (push / length, Clock.Now + Remembered);
        if (TryStep(world, here, _wall, MathF.Min(length, most), out var place)) Node.Position = place;
    }

    static Vector3 OutOfWall(Vector3 feet, Vector3 way, float length)
    {
        int count = Physics.CapsuleSweep(feet + new Vector3(0, 10, 0), feet + new Vector3(0, 16.5f, 0), Neck, way, length - Neck, AtEnds);
        foreach (ref readonly var hit in AtEnds.AsSpan(0, count))
        {
            var size = hit.Collider.Bounds.Size;
            if (MathF.Max(size.X, size.Z) < Slender || !Obstacles.IsSolidObstacleHit(hit, feet, way, isMounted: true)) continue;
            var normal = FlatUnit(hit.Normal);
            float against = -Vector3.Dot(normal, way);
            return against > 0 ? normal * ((length - Neck - hit.Distance) * against) : default;
        }
        return default;
    }
}
