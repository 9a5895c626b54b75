using System.Buffers;

namespace Engine;

/// <summary>
/// A mesh that is written anew in nearly every frame, without garbage: quads with a colour and a part of the picture each, or strips.
/// Colours may be up to four times as bright as the picture.
/// </summary>
sealed partial class QuadMesh
{
    const float Brightest = 4;
    const int LeastCorners = 32, LeastIndices = 48;

    public readonly Mesh Mesh = new("quads") { ChangesOften = true, ColorScale = Brightest, UsedPositions = 0, UsedIndices = 0 };
    Bounds _bounds;

    /// <summary>Moves what is added from now on.</summary>
    public Vector3 Shift;

    public void Begin()
    {
        _bounds = Bounds.Empty;
        (Mesh.UsedPositions, Mesh.UsedIndices) = (0, 0);
    }

    /// <summary>A fight makes and ends hundreds of these: their arrays go from one to the next.</summary>
    static void Grow<T>(ref T[] array, int least)
    {
        var old = array;
        array = ArrayPool<T>.Shared.Rent(Math.Max(old.Length * 2, least));
        old.CopyTo(array, 0);
        ArrayPool<T>.Shared.Return(old);
    }

    static void GiveBack<T>(ref T[] array)
    {
        ArrayPool<T>.Shared.Return(array);
        array = [];
    }

    public void Destroy()
    {
        EngineObject.DestroyNow(Mesh);
        GiveBack(ref Mesh.Positions);
        GiveBack(ref Mesh.Uvs);
        GiveBack(ref Mesh.Colors);
        GiveBack(ref Mesh.Indices);
    }

    public static uint Packed(in Color c) => new Color(c.R / Brightest, c.G / Brightest, c.B / Brightest, c.A).Packed;

    public int Add(Vector3 position, Vector2 uv, uint color)
    {
        position += Shift;
        int at = Mesh.UsedPositions++;
        if (at == Mesh.Positions.Length)
        {
            Grow(ref Mesh.Positions, LeastCorners);
            Grow(ref Mesh.Uvs, LeastCorners);
            Grow(ref Mesh.Colors, LeastCorners);
        }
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
        int at = Mesh.UsedIndices;
        if (at + 6 > Mesh.Indices.Length) Grow(ref Mesh.Indices, LeastIndices);
        int[] indices = Mesh.Indices;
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
