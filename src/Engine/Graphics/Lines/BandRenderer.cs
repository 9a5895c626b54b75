namespace Engine;

/// <summary>
/// What lines and trails share: they turn to the eye (ribbons, billboards), with width and colours along the way and one picture over all of it.
/// </summary>
public abstract class BandRenderer : QuadRenderer
{
    /// <summary>Width from the beginning (0) to the end (1), times <see cref="WidthScale"/>; null = start and end width.</summary>
    public Curve? Width;
    public float WidthScale = 1, StartWidth = 1, EndWidth = 1;
    public Gradient Colors = new(Color.White, Color.White);

    /// <summary>Multiplies all of them: for what fades or flickers, as the material may be shared.</summary>
    public Color Color = Color.White;

    /// <summary>Steps that round the ends and the sharp turns; 0 = cut off straight.</summary>
    public int CapVertices, CornerVertices;

    Band Look => new()
    {
        Width = Width,
        WidthScale = WidthScale,
        StartWidth = StartWidth,
        EndWidth = EndWidth,
        Colors = Colors,
        Color = Color,
        Caps = CapVertices,
        Corners = CornerVertices,
    };

    public Color StartColor
    {
        set => Colors = new(value, Colors.At(1));
    }

    public Color EndColor
    {
        set => Colors = new(Colors.At(0), value);
    }

    /// <summary>The points are the world's, whatever the node does.</summary>
    internal override Matrix4x4 Matrix => Matrix4x4.Identity;

    private protected void Write(QuadMesh mesh, ReadOnlySpan<Vector3> points, Vector3 eye)
    {
        var look = Look;
        new BandWriter(mesh, look, eye).Write(points);
    }

    /// <summary>Room for the band around its points.</summary>
    private protected Bounds Widened(in Bounds points)
    {
        if (points.IsEmpty) return new(Node.Position, Node.Position);
        var room = new Vector3(Look.Widest * 0.5f);
        return new(points.Min - room, points.Max + room);
    }
}
