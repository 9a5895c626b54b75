using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>The driver's copy of a <see cref="Mesh"/>: one packed buffer of corners, one of indices.</summary>
sealed unsafe class GpuMesh : IDisposable
{
    [StructLayout(LayoutKind.Sequential)]
    struct Corner
    {
        public Vector3 Position;
        public uint Normal;
        public Vector2 Uv;
        public uint Color, Bones, Weights, Night;
    }

    const uint FirstInstanceField = 6;

    readonly Device _device;
    readonly int _host = Host.Number;
    readonly uint _array, _corners, _indices;
    int _version = -1;
    bool _hasShortIndices;

    [ThreadStatic] static Corner[]? _scratch;
    [ThreadStatic] static ushort[]? _shortScratch;

    GpuMesh(Device device)
    {
        _device = device;
        var gl = device.Gl;
        _array = gl.GenVertexArray();
        device.BindArray(_array);
        _corners = device.MakeBuffer(BufferTargetARB.ArrayBuffer);
        int size = Unsafe.SizeOf<Corner>();
        device.Field(0, 3, VertexAttribPointerType.Float, false, size, 0);
        device.Field(1, 4, VertexAttribPointerType.Int2101010Rev, true, size, 12);
        device.Field(2, 2, VertexAttribPointerType.Float, false, size, 16);
        device.Field(3, 4, VertexAttribPointerType.UnsignedByte, true, size, 24);
        device.Field(4, 4, VertexAttribPointerType.UnsignedByte, false, size, 28);
        device.Field(5, 4, VertexAttribPointerType.UnsignedByte, true, size, 32);
        device.Field(11, 2, VertexAttribPointerType.UnsignedByte, true, size, 36);
        for (uint i = 0; i < 5; i++)
        {
            gl.EnableVertexAttribArray(FirstInstanceField + i);
            gl.VertexAttribDivisor(FirstInstanceField + i, 1);
        }
        _indices = device.MakeBuffer(BufferTargetARB.ElementArrayBuffer);
    }

    public static GpuMesh Of(Device device, Mesh mesh)
    {
        if (mesh.Gpu is not GpuMesh copy || copy._host != Host.Number) mesh.Gpu = copy = new(device);
        if (copy._version != mesh.Version) copy.Upload(mesh);
        return copy;
    }

    /// <summary>Draws instances whose values stand in a buffer from this byte on.</summary>
    public void Draw(Mesh mesh, int part, uint instances, nint firstByte, int count)
    {
        var gl = _device.Gl;
        _device.BindArray(_array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, instances);
        uint size = (uint)Unsafe.SizeOf<Instance>();
        for (uint i = 0; i < 5; i++)
            gl.VertexAttribPointer(FirstInstanceField + i, 4, VertexAttribPointerType.Float, false, size, (void*)(firstByte + i * 16));
        var piece = part < mesh.SubMeshes.Length ? mesh.SubMeshes[part] : new(0, mesh.IndexCount);
        if (piece.IndexCount == 0) return;
        gl.DrawElementsInstanced(PrimitiveType.Triangles, (uint)piece.IndexCount,
            _hasShortIndices ? DrawElementsType.UnsignedShort : DrawElementsType.UnsignedInt,
            (void*)(piece.FirstIndex * (_hasShortIndices ? 2 : 4)), (uint)count);
        _device.CountDraw((long)piece.IndexCount / 3 * count);
    }

    void Upload(Mesh mesh)
    {
        _version = mesh.Version;
        _device.BindArray(_array);
        int count = mesh.VertexCount;
        var corners = Scratch(ref _scratch, count);
        for (int i = 0; i < count; i++)
        {
            ref var c = ref corners[i];
            c.Position = mesh.Positions[i];
            c.Normal = i < mesh.Normals.Length ? Pack(mesh.Normals[i]) : Pack(Vector3.UnitY);
            c.Uv = i < mesh.Uvs.Length ? mesh.Uvs[i] : default;
            c.Color = i < mesh.Colors.Length ? mesh.Colors[i] : uint.MaxValue;
            c.Night = i < mesh.NightLight.Length ? mesh.NightLight[i] : 0u;
            if (i < mesh.Weights.Length) (c.Bones, c.Weights) = Pack(mesh.Weights[i]);
            else (c.Bones, c.Weights) = (0, 255);
        }
        _device.Fill<Corner>(BufferTargetARB.ArrayBuffer, _corners, corners.AsSpan(0, count), mesh.ChangesOften);

        var indices = mesh.Indices.AsSpan(0, mesh.IndexCount);
        _hasShortIndices = count <= ushort.MaxValue;
        if (!_hasShortIndices)
        {
            _device.Fill<int>(BufferTargetARB.ElementArrayBuffer, _indices, indices, mesh.ChangesOften);
            return;
        }
        var small = Scratch(ref _shortScratch, indices.Length);
        for (int i = 0; i < indices.Length; i++) small[i] = (ushort)indices[i];
        _device.Fill<ushort>(BufferTargetARB.ElementArrayBuffer, _indices, small.AsSpan(0, indices.Length), mesh.ChangesOften);
    }

    static T[] Scratch<T>(ref T[]? kept, int count)
    {
        if (kept == null || kept.Length < count) kept = new T[Math.Max(count, 4096)];
        return kept;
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
        if (_host != Host.Number) return;
        _device.Discard(() =>
        {
            _device.Gl.DeleteVertexArray(_array);
            _device.Gl.DeleteBuffer(_corners);
            _device.Gl.DeleteBuffer(_indices);
        });
    }
}
