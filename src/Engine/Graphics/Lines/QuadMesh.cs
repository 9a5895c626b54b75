using System.Buffers;

namespace Engine;

/// <summary>
/// A mesh that is written anew in nearly every frame, without garbage: quads with a colour and a part of the picture each, or strips.
/// Colours may be up to four times as bright as the picture.
/// </summary>
sealed partial class QuadMesh
{
    const float Brightest = 4;
    const int LeastRoom = 8;   // quads

    public readonly Mesh Mesh = new("quads") { ChangesOften = true, ColorScale = Brightest, UsedPositions = 0, UsedIndices = 0 };
    Bounds _bounds;

    public void Begin(int quads)
    {
        _bounds = Bounds.Empty;
        (Mesh.UsedPositions, Mesh.UsedIndices) = (0, 0);
        if (Mesh.Positions.Length >= quads * 4) return;
        int room = Math.Max(Math.Max(quads, LeastRoom), Mesh.Positions.Length / 2);
        GiveBack();
        Mesh.Positions = Take<Vector3>(room * 4);
        int corners = Mesh.Positions.Length;   // may be more
        (Mesh.Uvs, Mesh.Colors, Mesh.Indices) = (Take<Vector2>(corners), Take<uint>(corners), Take<int>(corners / 4 * 6));
    }

    /// <summary>A fight makes and ends hundreds of these: their arrays go from one to the next.</summary>
    static T[] Take<T>(int count) => ArrayPool<T>.Shared.Rent(count);

    void GiveBack()
    {
        if (Mesh.Positions.Length == 0) return;
        ArrayPool<Vector3>.Shared.Return(Mesh.Positions);
        ArrayPool<Vector2>.Shared.Return(Mesh.Uvs);
        ArrayPool<uint>.Shared.Return(Mesh.Colors);
        ArrayPool<int>.Shared.Return(Mesh.Indices);
        (Mesh.Positions, Mesh.Uvs, Mesh.Colors, Mesh.Indices) = ([], [], [], []);
    }

    public void Destroy()
    {
        EngineObject.DestroyNow(Mesh);
        GiveBack();
    }

    public static uint Packed(in Color c) => new Color(c.R / Brightest, c.G / Brightest, c.B / Brightest, c.A).Packed;

    public int Add(Vector3 position, Vector2 uv, uint color)
    {
        int at = Mesh.UsedPositions++;
        (Mesh.Positions[at], Mesh.Uvs[at], Mesh.Colors[at]) = (position, uv, color);
        _bounds.Include(position);
        return at;
    }

    /// <summary>A quad around a centre by its half sides; the picture's part is x, y, width, height.</summary>
    public void AddQuad(Vector3 centre, Vector3 right, Vector3 up, Vector4 uv, in Color color)
    {
        uint packed = Packed(color);
        int first = Add(centre - right - up, new(uv.X, uv.Y), packed);
        Add(centre - right + up, new(uv.X, uv.Y + uv.W), packed);
        Add(centre + right + up, new(uv.X + uv.Z, uv.Y + uv.W), packed);
        Add(centre + right - up, new(uv.X + uv.Z, uv.Y), packed);
        Join(first, first + 1, first + 2, first + 3);
    }

    public void Join(int a, int b, int c, int d)
    {
        int[] indices = Mesh.Indices;
        int at = Mesh.UsedIndices;
        (indices[at], indices[at + 1], indices[at + 2]) = (a, b, c);
        (indices[at + 3], indices[at + 4], indices[at + 5]) = (a, c, d);
        Mesh.UsedIndices = at + 6;
    }

    public void End()
    {
        Mesh.Bounds = _bounds.IsEmpty ? new(Vector3.Zero, Vector3.Zero) : _bounds;
        Mesh.Apply(keepBounds: true);
    }
}
