/*
 * Turns a row of world points into a flat ribbon of quads that faces the eye. The look holds
 * widths, colours and rounding; the writer walks the points and, for each, picks a cap, a mitre or
 * a fan of cross-sections. Each section adds two corners and is joined to the one before through
 * an index kept in the writer, so sections must come in order along the way. A further set of
 * points needs a new writer, or it would be joined to the last.
 */
namespace Engine;

/// <summary>How a line or trail looks along its length.</summary>
readonly record struct Band
{
    public required Gradient Colors { get; init; }
    public required Color Color { get; init; }
    public Curve? Width { get; init; }
    public float WidthScale { get; init; }
    public float StartWidth { get; init; }
    public float EndWidth { get; init; }
    public int Caps { get; init; }
    public int Corners { get; init; }

    public float WidthAt(float share) => Width != null ? Width.At(share) * WidthScale : StartWidth + (EndWidth - StartWidth) * share;

    /// <summary>
    /// Without a curve the width runs straight between both ends, so the larger end is the maximum.
    /// </summary>
    public float Widest => Width != null ? Width.Highest * WidthScale : MathF.Max(StartWidth, EndWidth);
}

/// <summary>Lays a band through points: a row of cross-sections, each joined to the one before.</summary>
ref struct BandWriter(QuadMesh mesh, in Band look, Vector3 eye)
{
    readonly Band _look = look;
    int _before = -1;
    float _half, _share;
    uint _color;

    public void Write(ReadOnlySpan<Vector3> points)
    {
        float length = 0, along = 0;
        for (int i = 1; i < points.Length; i++) length += Vector3.Distance(points[i - 1], points[i]);
        if (length <= 0) return;
        var wayIn = Vector3.Zero;
        for (int i = 0; i < points.Length; i++)
        {
            var p = points[i];
            var step = i + 1 < points.Length ? points[i + 1] - p : Vector3.Zero;
            var wayOut = Vectors.Normalize(step);
            // Skipped before wayIn changes, so the next point still knows the last real direction;
            // the final point passes, as its missing wayOut marks the end.
            if (wayOut == Vector3.Zero && i + 1 < points.Length) continue;   // two points in one place
            _share = along / length;
            (_half, _color) = (_look.WidthAt(_share) * 0.5f, QuadMesh.Packed(_look.Colors.At(_share) * _look.Color));
            Turn(p, wayIn, wayOut);
            along += step.Length();
            wayIn = wayOut;
        }
    }

    /// <summary>One point of the way. At the ends one of the two directions is missing.</summary>
    void Turn(Vector3 p, Vector3 wayIn, Vector3 wayOut)
    {
        var facing = eye - p;
        var (a, b) = (Vectors.Normalize(Vector3.Cross(wayIn, facing)), Vectors.Normalize(Vector3.Cross(wayOut, facing)));
        if (wayIn == Vector3.Zero)
        {
            // Stops before k = Caps, which would be the full-width section written next.
            for (int k = 0; k < _look.Caps; k++) Rounded(p, -wayOut, b, k);
            Section(p, b * _half);
        }
        else if (wayOut == Vector3.Zero)
        {
            Section(p, a * _half);
            for (int k = _look.Caps - 1; k >= 0; k--) Rounded(p, wayIn, a, k);
        }
        else if (Vector3.Dot(a, b) > (_look.Corners > 0 ? 0.94f : -0.3f))
        {
            var middle = Vectors.Normalize(a + b);
            // Dividing by the cosine of half the turn keeps the edges parallel; the floor of 0.6
            // limits the spike to 1.67 half widths.
            Section(p, middle * (_half / MathF.Max(Vector3.Dot(middle, a), 0.6f)));
        }
        else
        {
            // With Corners = 0 this still writes two sections, along a and b.
            for (int k = 0; k <= _look.Corners + 1; k++) Section(p, Vectors.Normalize(Vector3.Lerp(a, b, k / (_look.Corners + 1f))) * _half);
        }
    }

    /// <summary>A section of the half circle at an end; number 0 is its tip.</summary>
    void Rounded(Vector3 p, Vector3 outward, Vector3 side, int k)
    {
        // With two caps, k = 1 lies at 45 degrees: 0.71 of the half width outward and to each
        // side.
        var (sin, cos) = MathF.SinCos(MathF.PI / 2 * k / _look.Caps);
        Section(p + outward * (_half * cos), side * (_half * sin));
    }

    void Section(Vector3 centre, Vector3 side)
    {
        int first = mesh.Add(centre - side, new(_share, 0), _color);
        mesh.Add(centre + side, new(_share, 1), _color);
        // Relies on both corners having consecutive indices.
        if (_before >= 0) mesh.Join(_before, _before + 1, first + 1, first);
        _before = first;
    }
}
