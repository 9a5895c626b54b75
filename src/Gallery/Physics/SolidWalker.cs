/*
 * Moves a figure along a list of points without a physics body. Each Tick picks the heading, lets
 * Slide take the step against walls and then lets OnGround set the height. Both queries fill the
 * same _hits buffer, so Slide must be done with it before OnGround runs.
 */
namespace Gallery;

/// <summary>Walks from point to point: swept against walls, carried by what a ray finds under the feet.</summary>
sealed class SolidWalker : Component
{
    const float Radius = 2.15f, Pace = 45, HighestStep = 7;

    readonly Hit[] _hits = new Hit[16];
    Vector3[] _way = [];
    int _next;

    public readonly HitMarks Marks = new();
    public Vector3 Feet { get; private set; }
    public Vector3 Heading { get; private set; } = Vector3.UnitX;
    public float Highest { get; private set; }
    public int Slides { get; private set; }
    public bool HasArrived => _next == _way.Length;

    public void Follow(Vector3[] way)
    {
        (_way, _next, Feet) = (way, 1, way[0]);
        (Highest, Slides) = (0, 0);
    }

    protected override void Tick()
    {
        // Comes before the test for arrival because the stage goes on adding ray hits after he
        // stands still, and the marks would otherwise pile up.
        Marks.Begin();
        if (HasArrived) return;
        var ahead = (_way[_next] - Feet) with { Y = 0 };
        // Leaves at least 3 for the Normalize below, which therefore never gets a zero vector.
        if (ahead.Length() < 3)
        {
            _next++;
            return;
        }
        Heading = Vector3.Normalize(ahead);
        Feet = OnGround(Slide(Feet, Heading * (Pace * Clock.Delta)));
        Highest = MathF.Max(Highest, Feet.Y);
        Node.Position = Feet + new Vector3(0, 8, 0);
    }

    /// <summary>Up to the wall, and what is left of the step along it.</summary>
    Vector3 Slide(Vector3 from, Vector3 rest)
    {
        for (int pass = 0; pass < 2 && rest.Length() > 0.002f; pass++)
        {
            float length = rest.Length();
            var way = rest / length;
            // Looks 0.9 beyond the step, so a wall is noticed before he touches it.
            int count = Physics.CapsuleSweep(from + new Vector3(0, 6.2f, 0), from + new Vector3(0, 13.5f, 0), Radius, way, length + 0.9f, _hits);
            if (FindWall(count, from, way) is not { } wall) return from + rest;
            Marks.Put(wall, new(1, 0.2f, 0.1f));
            // Keeps a gap of 0.3: for a step of 0.75 and a wall at 0.5, he goes 0.2 and 0.55 is
            // left to slide.
            float free = MathF.Min(MathF.Max(wall.Distance - 0.3f, 0), length);
            from += way * free;
            rest = way * (length - free);
            var flat = Vector3.Normalize(wall.Normal with { Y = 0 });
            // Takes away the part that points into the wall. The second pass tests the rest
            // against a further wall; what remains after that is dropped.
            rest -= flat * Vector3.Dot(rest, flat);
            Slides++;
        }
        return from;
    }

    Hit? FindWall(int count, Vector3 from, Vector3 way)
    {
        foreach (var hit in _hits.AsSpan(0, count))
        {
            // Anything whose top is at most 7 above the feet is left to OnGround to climb: from
            // the stair at 15 the tower's 20 passes, from the ground it is a wall.
            bool isStep = hit.Collider.Bounds.Max.Y <= from.Y + HighestStep;
            if (!isStep && MathF.Abs(hit.Normal.Y) < 0.6f && Vector3.Dot(hit.Normal, way) < -0.02f) return hit;
        }
        return null;
    }

    Vector3 OnGround(Vector3 at)
    {
        // Starts a step's height above the feet, so it finds higher stairs too, and reaches 53
        // below them. With no hit he keeps his height.
        int count = Physics.Ray(at + new Vector3(0, HighestStep, 0), -Vector3.UnitY, 60, _hits);
        if (count == 0) return at;
        Marks.Put(_hits[0], new(0.3f, 1, 0.4f));
        return at with { Y = _hits[0].Point.Y };
    }
}
