using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>
/// The driver's copy of a <see cref="Mesh"/>: packed corners and indices. What has changed goes with the data of the frame if it is of the kind
/// that changes often; all others, and these once they have kept still for a while, lie among the <see cref="StillMeshes"/>.
/// </summary>
sealed unsafe class GpuMesh : IDisposable
{
    [StructLayout(LayoutKind.Sequential)]
    public struct Corner
    {
        public Vector3 Position;
        public uint Normal;
        public Vector2 Uv;
        public uint Color, Bones, Weights, Night;
    }

    /// <summary>Of what only shows a picture: lights, flames, trails, rain. No lamp or sun asks for more of them.</summary>
    [StructLayout(LayoutKind.Sequential)]
    struct PictureCorner
    {
        public Vector3 Position;
        public Vector2 Uv;
        public uint Color;
    }

    const uint FirstInstanceField = 6;
    const int Restless = 20;   // frames since the last change
    const int Kept = -1;       // in place of a round

    readonly Device _device;
    readonly int _host = Host.Number;
    StillMeshes.Place? _place;
    uint _array;
    int _version = -1, _changedIn, _round, _firstCorner, _firstIndex;
    bool _hasShortIndices;

    GpuMesh(Device device) => _device = device;

    int IndexSize => _hasShortIndices ? 2 : 4;

    /// <summary>One of its sub-meshes, brought up to date.</summary>
    public static MeshPiece PieceOf(Device device, Mesh mesh, int part)
    {
        if (mesh.Gpu is not GpuMesh copy || copy._host != Host.Number) mesh.Gpu = copy = new(device);
        copy.Follow(mesh);
        return copy.PieceOf(mesh, part);
    }

    /// <summary>The same for a mesh that lies there until it tells of a change, else nothing.</summary>
    public static MeshPiece KeptPieceOf(Mesh mesh, int part) => !mesh.ChangesOften && mesh.Gpu is GpuMesh { _round: Kept } copy
        && copy._version == mesh.Version && copy._host == Host.Number ? copy.PieceOf(mesh, part) : default;

    MeshPiece PieceOf(Mesh mesh, int part)
    {
        var (first, count) = part < mesh.SubMeshes.Length ? mesh.SubMeshes[part] : new(0, mesh.IndexCount);
        return new(_array, _firstCorner, _firstIndex + first, count, _hasShortIndices);
    }

    /// <summary>Tells an array how meshes lie in that buffer, and instances in theirs.</summary>
    public static void PointArray(Device device, uint array, uint buffer)
    {
        Bind(device, array, buffer);
        int size = Unsafe.SizeOf<Corner>();
        device.Field(0, 3, VertexAttribPointerType.Float, false, size, 0);
        device.Field(1, 4, VertexAttribPointerType.Int2101010Rev, true, size, 12);
        device.Field(2, 2, VertexAttribPointerType.Float, false, size, 16);
        device.Field(3, 4, VertexAttribPointerType.UnsignedByte, true, size, 24);
        device.Field(4, 4, VertexAttribPointerType.UnsignedByte, false, size, 28);
        device.Field(5, 4, VertexAttribPointerType.UnsignedByte, true, size, 32);
        device.Field(11, 2, VertexAttribPointerType.UnsignedByte, true, size, 36);
        PointAtInstances(device, 0);
    }

    /// <summary>The same for meshes that only show a picture.</summary>
    public static void PointPictureArray(Device device, uint array, uint buffer)
    {
        Bind(device, array, buffer);
        int size = Unsafe.SizeOf<PictureCorner>();
        device.Field(0, 3, VertexAttribPointerType.Float, false, size, 0);
        device.Field(2, 2, VertexAttribPointerType.Float, false, size, 12);
        device.Field(3, 4, VertexAttribPointerType.UnsignedByte, true, size, 20);
        PointAtInstances(device, 0);
    }

    static void Bind(Device device, uint array, uint buffer)
    {
        device.BindArray(array);
        device.Gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, buffer);
        device.Gl.BindBuffer(BufferTargetARB.ArrayBuffer, buffer);
    }

    static void PointAtInstances(Device device, int first)
    {
        device.Gl.BindBuffer(BufferTargetARB.ArrayBuffer, device.Instances.Id);
        int size = Unsafe.SizeOf<Instance>();
        for (int i = 0; i < 5; i++)
        {
            device.Field(FirstInstanceField + (uint)i, 4, VertexAttribPointerType.Float, false, size, first * size + i * 16);
            device.Gl.VertexAttribDivisor(FirstInstanceField + (uint)i, 1);
        }
    }

    /// <param name="device">Has it.</param>
    /// <param name="piece">Of a mesh.</param>
    /// <param name="first">Number of an instance in the frame's buffer.</param>
    /// <param name="count">So many from there on.</param>
    public static void Draw(Device device, in MeshPiece piece, int first, int count)
    {
        if (piece.IndexCount == 0) return;
        device.BindArray(piece.Array);
        var type = piece.HasShortIndices ? DrawElementsType.UnsignedShort : DrawElementsType.UnsignedInt;
        void* indices = (void*)((nint)piece.FirstIndex * (piece.HasShortIndices ? 2 : 4));
        if (device.HasFirstInstance)
            device.Gl.DrawElementsInstancedBaseVertexBaseInstance(PrimitiveType.Triangles, (uint)piece.IndexCount, type, indices, (uint)count,
                piece.FirstCorner, (uint)first);
        else
        {
            PointAtInstances(device, first);
            device.Gl.DrawElementsInstancedBaseVertex(PrimitiveType.Triangles, (uint)piece.IndexCount, type, indices, (uint)count, piece.FirstCorner);
        }
    }

    void Follow(Mesh mesh)
    {
        if (_version == mesh.Version && (_round == Kept || _round == _device.Corners.Round)) return;
        if (_version != mesh.Version) _changedIn = Clock.Frame;
        _version = mesh.Version;
        _hasShortIndices = mesh.VertexCount <= ushort.MaxValue;
        if (mesh.VertexCount == 0 || mesh.IndexCount == 0) return;
        if (!mesh.ChangesOften || Clock.Frame - _changedIn >= Restless) Keep(mesh);
        else if (mesh is { Normals.Length: 0, Uvs.Length: > 0, Colors.Length: > 0 }) Stream<PictureCorner>(mesh, _device.PictureArray, Pack);
        else Stream<Corner>(mesh, _device.StreamArray, Pack);
    }

    delegate void Packer<T>(Mesh mesh, Span<T> corners);

    void Stream<T>(Mesh mesh, uint array, Packer<T> pack) where T : unmanaged
    {
        Write(mesh, _device.Corners.Open<T>(LengthOf<T>(mesh), out _firstCorner), pack);
        _device.Corners.Close();
        (_array, _round) = (array, _device.Corners.Round);
    }

    void Keep(Mesh mesh)
    {
        if (_place is { } old) _device.Still.GiveBack(old);
        var place = _device.Still.Take(LengthOf<Corner>(mesh));
        _firstCorner = place.First;
        Write<Corner>(mesh, _device.Still.Open(place), Pack);
        _device.Still.Close(place);
        (_place, _array, _round) = (place, place.Page.Array, Kept);
    }

    /// <summary>With its indices, counted in corners.</summary>
    int LengthOf<T>(Mesh mesh) where T : unmanaged => mesh.VertexCount + (mesh.IndexCount * IndexSize + sizeof(T) - 1) / sizeof(T);

    /// <summary>The corners and right behind them the indices.</summary>
    void Write<T>(Mesh mesh, Span<T> room, Packer<T> pack) where T : unmanaged
    {
        pack(mesh, room[..mesh.VertexCount]);
        _firstIndex = (_firstCorner + mesh.VertexCount) * (sizeof(T) / IndexSize);
        var rest = room[mesh.VertexCount..];
        var indices = mesh.Indices.AsSpan(0, mesh.IndexCount);
        if (_hasShortIndices) Pack(indices, MemoryMarshal.Cast<T, ushort>(rest));
        else indices.CopyTo(MemoryMarshal.Cast<T, int>(rest));
    }

    static readonly uint Upwards = Pack(Vector3.UnitY);

    static void Pack(Mesh mesh, Span<Corner> corners)
    {
        var (positions, normals, uvs, colors) = (mesh.Positions, mesh.Normals, mesh.Uvs, mesh.Colors);
        var (weights, night) = (mesh.Weights, mesh.NightLight);
        var c = new Corner { Normal = Upwards, Color = uint.MaxValue, Weights = 255 };   // what the mesh has none of stays so
        for (int i = 0; i < corners.Length; i++)
        {
            c.Position = positions[i];
            if (i < normals.Length) c.Normal = Pack(normals[i]);
            if (i < uvs.Length) c.Uv = uvs[i];
            if (i < colors.Length) c.Color = colors[i];
            if (i < weights.Length) (c.Bones, c.Weights) = Pack(weights[i]);
            if (i < night.Length) c.Night = night[i];
            corners[i] = c;
        }
    }

    static void Pack(Mesh mesh, Span<PictureCorner> corners)
    {
        var positions = mesh.Positions.AsSpan(0, corners.Length);
        var uvs = mesh.Uvs.AsSpan(0, corners.Length);
        var colors = mesh.Colors.AsSpan(0, corners.Length);
        for (int i = 0; i < corners.Length; i++) corners[i] = new() { Position = positions[i], Uv = uvs[i], Color = colors[i] };
    }

    static void Pack(ReadOnlySpan<int> indices, Span<ushort> packed)
    {
        for (int i = 0; i < indices.Length; i++) packed[i] = (ushort)indices[i];
    }

    static uint Pack(Vector3 n)
    {
        static uint Part(float v) => (uint)(int)MathF.Round(Math.Clamp(v, -1, 1) * 511) & 1023;
        return Part(n.X) | Part(n.Y) << 10 | Part(n.Z) << 20;
    }

    /// <summary>The four bytes add up to exactly 255: with less, bodies burst a few hundred units from the middle of the world.</summary>
    static (uint Bones, uint Weights) Pack(in BoneWeight w)
    {
        uint a = Part(w.Share.X), b = Part(w.Share.Y), c = Part(w.Share.Z), d = Part(w.Share.W);
        int missing = 255 - (int)(a + b + c + d);
        if (a >= b && a >= c && a >= d) a = (uint)Math.Max((int)a + missing, 0);
        else if (b >= c && b >= d) b = (uint)Math.Max((int)b + missing, 0);
        else if (c >= d) c = (uint)Math.Max((int)c + missing, 0);
        else d = (uint)Math.Max((int)d + missing, 0);
        return (w.A | (uint)w.B << 8 | (uint)w.C << 16 | (uint)w.D << 24, a | b << 8 | c << 16 | d << 24);

        static uint Part(float share) => (uint)(Math.Clamp(share, 0, 1) * 255 + 0.5f);
    }

    public void Dispose()
    {
        if (_host == Host.Number && _place is { } place) _device.Still.GiveBack(place);
    }
}
