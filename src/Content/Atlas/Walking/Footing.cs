namespace Atlas;

/// <summary>Where a body finds ground and what stops it, by the game's own rules. One for each thread.</summary>
public sealed class Footing
{
    readonly WalkRules _rules;
    readonly Hit[] _hits = new Hit[64];
    public readonly Solids.Probe Probe;
    public readonly Grid? Grid;

    public Footing(Solids solids, Grid? grid = null)
    {
        (Probe, Grid) = (new(solids), grid);
        _rules = new(new Surroundings(Probe, grid));
    }

    /// <summary>Height of the ground under a place, seen from the sky.</summary>
    public float Height(float x, float z, float otherwise, bool onlyLand) => _rules.Height(new(x, 0, z), otherwise, onlyLand);

    public bool Headroom(Vector3 floor, float clear) => _rules.HasHeadroom(floor, clear);

    /// <summary>Whether a person may step from a place to the next, and at which height the foot lands.</summary>
    public bool Step(Vector3 from, float x, float z, out float y, out bool bridge) => _rules.TryStep(from, new(x, from.Y, z), out y, out bridge);

    /// <summary>Whether something solid stands within a distance of a body at a place.</summary>
    public bool Blocked(Vector3 at, float radius) => _rules.IsBlocked(at, radius);

    /// <summary>The same from a height over the feet on.</summary>
    public bool Blocked(Vector3 at, float radius, float low) => _rules.IsBlocked(at, radius, low);

    /// <summary>Whether a body of a radius passes straight from a place to another.</summary>
    public bool Passes(Vector3 a, Vector3 b, float radius) => _rules.IsClear(a, b, radius, isStart: false, isMounted: false);

    /// <summary>Where a body ends that moves on and slides along walls.</summary>
    public Vector3 Slide(Vector3 start, Vector3 way, float length) => _rules.ApplyWallSlide(start, way, length, isMounted: false);

    /// <summary>
    /// The floor on which a townsman is set near the height that the plan gives, with room for the head; and whether there is such room.
    /// </summary>
    public (float Y, bool Clear) Floor(float x, float z, float expected) =>
        (_rules.Floor(new(x, 0, z), expected, out bool hasRoom) ?? Height(x, z, expected, true), hasRoom);

    /// <summary>The highest deck near an expected height, for those who stand on docks.</summary>
    public float? Deck(float x, float z, float expected)
    {
        int n = Probe.Ray(new(x, expected + 45, z), -Vector3.UnitY, 95, _hits);
        for (int i = 0; i < n; i++)
            if (_hits[i].Normal.Y >= 0.48f && SolidNames.OnDock(_hits[i].Solid.Name) && MathF.Abs(_hits[i].Point.Y - expected) <= 32)
                return _hits[i].Point.Y;
        return null;
    }
}
