namespace Engine;

/// <summary>What lines and trails share: width and colour along the way, and how the picture lies on them.</summary>
public abstract class BandRenderer : Renderer
{
    readonly QuadMesh _quads = new();

    /// <summary>Width from the beginning (0) to the end (1), times <see cref="WidthScale"/>; null = start and end width.</summary>
    public Curve? Width;
    public float WidthScale = 1, StartWidth = 1, EndWidth = 1;
    public Gradient Colors = new(Color.White, Color.White);

    /// <summary>Units after which the picture begins again; 0 = it is stretched over the whole.</summary>
    public float TileLength;

    /// <summary>Null: the band turns to the eye. Else it lies with this side up.</summary>
    public Vector3? Normal;

    /// <summary>Steps that round the ends and the sharp turns; 0 = cut off straight.</summary>
    public int CapVertices, CornerVertices;

    Band Look => new()
    {
        Width = Width,
        WidthScale = WidthScale,
        StartWidth = StartWidth,
        EndWidth = EndWidth,
        Colors = Colors,
        TileLength = TileLength,
        Normal = Normal,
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

    internal override void Finish()
    {
        _quads.Destroy();
        base.Finish();
    }

    internal override Mesh? FormAt(float distance) => _quads.Mesh.UsedIndices > 0 ? _quads.Mesh : null;

    private protected void Draw(ReadOnlySpan<Vector3> points, Vector3 eye)
    {
        var look = Look;
        _quads.Begin(BandWriter.RoomFor(points.Length, look));
        new BandWriter(_quads, look, eye).Write(points);
        _quads.End();
    }

    /// <summary>Room for the band around its points.</summary>
    private protected Bounds Widened(in Bounds points)
    {
        if (points.IsEmpty) return new(Node.Position, Node.Position);
        var room = new Vector3(Look.Widest * 0.5f);
        return new(points.Min - room, points.Max + room);
    }
}
