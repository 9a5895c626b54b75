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

    /// <summary>Moves what is added from now on.</summary>
    public Vector3 Shift;

    public void Clear() => (Mesh.UsedPositions, Mesh.UsedIndices) = (0, 0);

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

    /// <summary>Room for further corners; returns the number of the first.</summary>
    int Take(int count)
    {
        int first = Mesh.UsedPositions;
        Mesh.UsedPositions += count;
        if (Mesh.UsedPositions <= Mesh.Positions.Length) return first;
        Grow(ref Mesh.Positions, LeastCorners);
        Grow(ref Mesh.Uvs, LeastCorners);
        Grow(ref Mesh.Colors, LeastCorners);
        return first;
    }

    public int Add(Vector3 position, Vector2 uv, uint color)
    {
        int at = Take(1);
        (Mesh.Positions[at], Mesh.Uvs[at], Mesh.Colors[at]) = (position + Shift, uv, color);
        return at;
    }

    /// <summary>A quad around a centre by its half sides; the picture's part is x, y, width, height.</summary>
    public void AddQuad(Vector3 centre, Vector3 right, Vector3 up, Vector4 uv, in Color color)
    {
        int first = Take(4);
        centre += Shift;
        var places = Mesh.Positions.AsSpan(first, 4);
        (places[0], places[1], places[2], places[3]) = (centre - right - up, centre - right + up, centre + right + up, centre + right - up);
        float end = uv.X + uv.Z, top = uv.Y + uv.W;
        var parts = Mesh.Uvs.AsSpan(first, 4);
        (parts[0], parts[1], parts[2], parts[3]) = (new(uv.X, uv.Y), new(uv.X, top), new(end, top), new(end, uv.Y));
        Mesh.Colors.AsSpan(first, 4).Fill(Packed(color));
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
}
