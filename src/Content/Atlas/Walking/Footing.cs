namespace Atlas;

/// <summary>Where a body finds ground, by rays: the same questions and limits as in the running game. One for each thread.</summary>
public sealed class Footing(Solids solids, Grid? grid = null)
{
    public readonly Solids.Probe Probe = new(solids);
    public readonly Grid? Grid = grid;
    readonly Hit[] _hits = new Hit[64], _few = new Hit[16];
    readonly Solid[] _found = new Solid[32];
    static readonly Vector3 Down = -Vector3.UnitY, Up = Vector3.UnitY;

    /// <summary>Height of the ground under a place, seen from the sky.</summary>
    public float Height(float x, float z, float otherwise, bool onlyLand)
    {
        float start = MathF.Max(otherwise + 800, 8500), land = float.NaN;
        int n = Probe.Ray(new(x, start, z), Down, start + 3000, _hits);
        for (int i = 0; i < n; i++)
        {
            ref var h = ref _hits[i];
            bool isLand = h.Solid.Manner == Manner.Land;
            if (isLand && float.IsNaN(land)) land = h.Point.Y;
            if ((isLand || !onlyLand) && h.Normal.Y >= 0.45f) return h.Point.Y;
        }
        return !float.IsNaN(land) ? land : Grid?.Land(x, z) ?? otherwise;
    }

    public bool Headroom(Vector3 floor, float clear) => Probe.Ray(floor + new Vector3(0, 1.4f, 0), Up, clear, _few) == 0;

    /// <summary>Whether a person may step from a place to the next, and at which height the foot lands.</summary>
    public bool Step(Vector3 from, float x, float z, out float y, out bool bridge)
    {
        y = from.Y;
        bridge = false;
        float lip = float.NaN, ground = float.NaN, slope = 0;
        bool land = false;
        int n = Probe.Ray(new(x, y + 20, z), Down, 220, _hits);
        for (int i = 0; i < n; i++)
        {
            var h = _hits[i];
            float rise = h.Point.Y - from.Y;
            var manner = h.Solid.Manner;
            bool blocks = manner is Manner.Obstacle or Manner.Trunk;
            if (rise is > 10.5f and <= 18.5f && h.Normal.Y >= 0.65f && !blocks && Headroom(h.Point, 10))
            {
                if (float.IsNaN(lip)) lip = h.Point.Y;
                continue;
            }
            if (rise > 12.5f) continue;
            if (manner == Manner.Walkway)
            {
                if (h.Normal.Y >= 0.32f && rise >= -26)
                {
                    y = h.Point.Y;
                    return bridge = true;
                }
                continue;
            }
            if (!blocks && float.IsNaN(ground) && h.Normal.Y >= 0.48f) (ground, slope, land) = (h.Point.Y, h.Normal.Y, manner == Manner.Land);
        }
        if (!float.IsNaN(lip) && !Headroom(from, 11))
        {
            y = lip;
            return true;
        }

        bool deck = !float.IsNaN(ground) && !land && slope >= 0.5f && ground - from.Y is <= 12.5f and >= -14 && Headroom(new(x, ground, z), 9.5f);
        float here = Height(from.X, from.Z, from.Y, true), level = here > from.Y && here <= from.Y + 35 ? here : from.Y,
            there = Height(x, z, level, true), c;
        if (deck) c = there > ground && there <= ground + 2.5f ? there : ground;
        else
        {
            if (there > level + 12.5f) return false;
            c = !float.IsNaN(ground) && ground > there ? ground : there;
            if (c > level + 12.5f || c < level - 12.5f) return false;
        }
        float before = c;
        for (int k = 0; k < 4; k++)   // a toe on an edge lifts the foot
        {
            int m = Probe.Ray(new(x + (k == 0 ? 1.05f : k == 1 ? -1.05f : 0), c + 4.5f, z + (k == 2 ? 1.05f : k == 3 ? -1.05f : 0)), Down, 8, _few);
            for (int i = 0; i < m; i++)
            {
                if (_few[i].Solid.Manner is Manner.Obstacle or Manner.Trunk) continue;
                if (_few[i].Normal.Y >= 0.72f && _few[i].Point.Y > c && _few[i].Point.Y <= before + 1.45f) c = _few[i].Point.Y;
                break;
            }
        }
        if (!float.IsNaN(ground) && slope < 0.5f && MathF.Abs(c - ground) < 1) return false;
        float way = Vector2.Distance(new(from.X, from.Z), new(x, z)), climb = c - from.Y;
        if (!deck && way > 0.35f && (climb > 7.8f && climb / way > 2.25f || climb < -7.5f && -climb / way > 2.35f)) return false;
        if (!deck && Grid?.Water(x, z) is { } water && water > c + 4.8f) return false;
        y = c;
        return true;
    }

    /// <summary>Whether something solid stands within a distance of a body at a place.</summary>
    public bool Blocked(Vector3 at, float radius, float low = 5.8f, float high = 13)
    {
        int n = Probe.Overlap(new(at + new Vector3(0, low, 0), high - low, radius), _found);
        for (int i = 0; i < n; i++) if (Stops(_found[i], at)) return true;
        return false;
    }

    public static bool Stops(Solid s, Vector3 feet) => s.Manner == Manner.Trunk
        || s.Manner is Manner.Plain or Manner.Obstacle && s.Shape.Max.Y > feet.Y + 5.2f;

    /// <summary>Whether a hit on the way is a wall for a body whose feet are at a place.</summary>
    public bool Stops(in Hit h, Vector3 feet, Vector3 way)
    {
        var manner = h.Solid.Manner;
        if (manner == Manner.Land) return false;
        if (manner == Manner.Trunk) return true;
        if (manner == Manner.Walkway) return h.Distance > 0.001f && h.Normal.Y < 0.42f && h.Point.Y > feet.Y + 4.2f;   // the side of a raised deck
        if (h.Normal.Y >= 0.5f || h.Distance > 0.001f && h.Point.Y <= feet.Y + 5.8f || h.Solid.Shape.Max.Y <= feet.Y + 6.4f) return false;
        return !CanClimb(h, feet, way);
    }

    /// <summary>A low step with room above it is no wall.</summary>
    bool CanClimb(in Hit h, Vector3 feet, Vector3 way)
    {
        bool touched = h.Distance <= 0.001f;
        if (!touched && h.Point.Y > feet.Y + 12.2f) return false;
        var d = !touched && h.Normal.X * h.Normal.X + h.Normal.Z * h.Normal.Z >= 0.01f ? new Vector3(-h.Normal.X, 0, -h.Normal.Z)
            : way with { Y = 0 };
        if (d.LengthSquared() < 0.01f) return false;
        d = Vector3.Normalize(d);
        var face = touched ? feet : h.Point;
        foreach (float k in stackalloc[] { 1.6f, 3.4f, 6, 9.2f })
        {
            float x = face.X + d.X * k, z = face.Z + d.Z * k, top = float.NaN;
            int n = Probe.Ray(new(x, feet.Y + 16.5f, z), Down, 18.5f, _few);
            for (int i = 0; i < n; i++)
                if (_few[i].Normal.Y >= 0.54f && _few[i].Point.Y - feet.Y is > 0.05f and <= 12.2f && !(_few[i].Point.Y <= top)) top = _few[i].Point.Y;
            if (float.IsNaN(top) || Probe.Ray(new(x, top + 1.4f, z), Up, 10.5f, _few) > 0) continue;
            n = Probe.Ray(new(x, top + 8.5f, z), d, 1.8f, _few);
            bool clear = true;
            for (int i = 0; i < n; i++) clear &= _few[i].Normal.Y >= 0.45f;
            if (clear) return true;
        }
        return false;
    }

    /// <summary>Whether a body of a radius passes straight from a place to another.</summary>
    public bool Passes(Vector3 a, Vector3 b, float radius)
    {
        var way = new Vector3(b.X - a.X, 0, b.Z - a.Z);
        float length = way.Length();
        if (length < 0.25f) return true;
        way /= length;
        float low = MathF.Min(a.Y, b.Y);
        if (!Sees(a, way, length, low) || !Sees(b, -way, length, low)) return false;
        var feet = a with { Y = low };
        int n = Probe.Sweep(new(feet + new Vector3(0, 5.8f, 0), 7.2f, radius), way, length, _hits);
        for (int i = 0; i < n; i++)
        {
            var h = _hits[i];
            if (Stops(h, feet, default)) return false;
        }
        return true;
    }

    bool Sees(Vector3 eye, Vector3 way, float length, float low)
    {
        foreach (float h in stackalloc[] { 9.4f, 12.8f })
        {
            int n = Probe.Ray(new(eye.X, low + h, eye.Z), way, length, _hits);
            for (int i = 0; i < n; i++)
            {
                var hit = _hits[i];
                if (Stops(hit, eye with { Y = low }, default)) return false;
            }
        }
        return true;
    }

    /// <summary>
    /// The floor on which a townsman is set near the height that the plan gives, with room for the head; and whether there is such room.
    /// </summary>
    public (float Y, bool Clear) Floor(float x, float z, float expected)
    {
        float land = Height(x, z, expected, true), level = land <= expected + 35 ? MathF.Max(expected, land) : expected, first = float.NaN;
        int n = Probe.Ray(new(x, level + 28, z), Down, 90, _hits);
        for (int i = 0; i < n; i++)
        {
            var h = _hits[i];
            float y = h.Point.Y;
            if (h.Normal.Y < 0.55f || y < level - 10 || y > level + 26 || h.Solid.Manner is not (Manner.Land or Manner.Walkway) && y > level + 20)
                continue;
            if (float.IsNaN(first)) first = y;
            if (Probe.Ray(new(x, y + 2.2f, z), Up, 13.5f, _few) is var m && (m == 0 || _few[0].Distance >= 11.5f)) return (y, true);
        }
        return (float.IsNaN(first) ? land : first, false);
    }

    /// <summary>The highest deck near an expected height, for those who stand on docks.</summary>
    public float? Deck(float x, float z, float expected)
    {
        int n = Probe.Ray(new(x, expected + 45, z), Down, 95, _hits);
        for (int i = 0; i < n; i++)
            if (_hits[i].Normal.Y >= 0.48f && Manners.OnDock(_hits[i].Solid.Name) && MathF.Abs(_hits[i].Point.Y - expected) <= 32)
                return _hits[i].Point.Y;
        return null;
    }
}
