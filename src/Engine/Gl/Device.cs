using Silk.NET.OpenGL;

namespace Engine;

/// <summary>
/// The graphics driver: buffers, textures, targets and programs, with a memory of what is bound so that nothing is set twice. Whoever sets
/// things past it calls <see cref="Forget"/>.
/// </summary>
sealed unsafe class Device
{
    public const int UnitCount = 16;
    const ulong LongestWait = 1_000_000_000;   // nanoseconds, for a frame that is drawn

    public readonly GL Gl;

    /// <summary>A driver that draws on the processor: some features cost it a thousand times more.</summary>
    public readonly bool IsSoftware;

    /// <summary>Depth can run from 0 to 1 as floats, which keeps far things apart.</summary>
    public readonly bool HasClipControl;

    /// <summary>A draw can say from which instance on it reads. Else each one points at them anew.</summary>
    public readonly bool HasFirstInstance;

    /// <summary>We can go on writing into a buffer while the driver draws from it.</summary>
    public readonly bool HasOpenBuffers;

    /// <summary>What a frame writes anew: things to draw, blocks of values, meshes that never stay the same, and bones.</summary>
    public readonly StreamBuffer Instances, Blocks, Corners, Indices, Bones;

    /// <summary>Bind the corners, for meshes and for those that only show a picture.</summary>
    public readonly uint StreamArray, PictureArray;

    /// <summary>All other meshes.</summary>
    public readonly StillMeshes Still;

    readonly uint[] _bound = new uint[UnitCount];
    readonly List<Action> _garbage = [];
    readonly Queue<nint> _frames = new();
    uint _program, _array;
    int _unit = -1;

    public Device(GL gl)
    {
        Gl = gl;
        string name = gl.GetStringS(StringName.Renderer) ?? "";
        IsSoftware = name.Contains("llvmpipe") || name.Contains("softpipe");
        gl.GetInteger(GetPName.NumExtensions, out int count);
        for (uint i = 0; i < count; i++)
        {
            string extension = gl.GetStringS(StringName.Extensions, i);
            HasClipControl |= extension == "GL_ARB_clip_control";
            HasFirstInstance |= extension == "GL_ARB_base_instance";
            HasOpenBuffers |= extension == "GL_ARB_buffer_storage";
        }
        gl.PixelStore(PixelStoreParameter.UnpackAlignment, 1);
        gl.Enable(EnableCap.TextureCubeMapSeamless);
        (Instances, Corners, Blocks) = (new(this, 1 << 18), new(this, 1 << 20), new(this, 1 << 19));
        (Indices, Bones) = (new(this, 1 << 18), new(this, 1 << 18));
        (StreamArray, PictureArray) = (gl.GenVertexArray(), gl.GenVertexArray());
        PointStreamArrays();
        Corners.Moved += PointStreamArrays;
        Instances.Moved += PointStreamArrays;
        Still = new(this);
    }

    void PointStreamArrays()
    {
        GpuMesh.PointArray(this, StreamArray, Corners.Id);
        GpuMesh.PointPictureArray(this, PictureArray, Corners.Id);
    }

    public void NextFrame()
    {
        if (_frames.Count >= StreamBuffer.Parts)
        {
            nint oldest = _frames.Dequeue();
            Gl.ClientWaitSync(oldest, SyncObjectMask.Bit, LongestWait);
            Gl.DeleteSync(oldest);
        }
        foreach (var stream in (ReadOnlySpan<StreamBuffer>)[Instances, Blocks, Corners, Indices, Bones]) stream.NextFrame();
    }

    /// <summary>Everything of this frame is said.</summary>
    public void EndFrame() => _frames.Enqueue(Gl.FenceSync(SyncCondition.SyncGpuCommandsComplete, SyncBehaviorFlags.None));

    public void Use(uint program)
    {
        if (_program != program) Gl.UseProgram(_program = program);
    }

    public void BindArray(uint array)
    {
        if (_array != array) Gl.BindVertexArray(_array = array);
    }

    public void BindTexture(int unit, uint texture)
    {
        // Also for a texture that is bound already: uploads and settings go to the active unit.
        if (_unit != unit) Gl.ActiveTexture(TextureUnit.Texture0 + (_unit = unit));
        if (_bound[unit] == texture) return;
        Gl.BindTexture(TextureTarget.Texture2D, _bound[unit] = texture);
    }

    /// <summary>The same for who only draws: nothing may be sent to the texture then.</summary>
    public void Show(int unit, uint texture)
    {
        if (_bound[unit] != texture) BindTexture(unit, texture);
    }

    public void Forget()
    {
        (_program, _array, _unit) = (0, 0, -1);
        Gl.UseProgram(0);
        Gl.BindVertexArray(0);
        Array.Fill(_bound, uint.MaxValue);
    }

    /// <summary>Objects are let go in between frames, on the thread that owns the context.</summary>
    public void Discard(Action delete) => _garbage.Add(delete);

    public void Sweep()
    {
        if (_garbage.Count == 0) return;
        foreach (var delete in _garbage) delete();
        _garbage.Clear();
        Forget();
    }

    /// <summary>Replaces everything in a buffer; the driver keeps the old content while it still draws from it.</summary>
    public void Fill<T>(BufferTargetARB target, uint buffer, ReadOnlySpan<T> data) where T : unmanaged
    {
        Gl.BindBuffer(target, buffer);
        fixed (T* p = data) Gl.BufferData(target, (nuint)((long)data.Length * sizeof(T)), p, BufferUsageARB.StreamDraw);
    }

    /// <summary>Describes one field of the corners in the bound buffer to the bound array.</summary>
    public void Field(uint place, int parts, VertexAttribPointerType type, bool toOne, int stride, nint offset)
    {
        Gl.EnableVertexAttribArray(place);
        Gl.VertexAttribPointer(place, parts, type, toOne, (uint)stride, (void*)offset);
    }

    /// <summary>An empty picture to draw into.</summary>
    public uint MakePicture(int width, int height, InternalFormat format, PixelFormat pixels, PixelType type, bool isSmooth = true)
    {
        uint texture = Gl.GenTexture();
        _bound[0] = 0;
        BindTexture(0, texture);
        Gl.TexImage2D(TextureTarget.Texture2D, 0, format, (uint)width, (uint)height, 0, pixels, type, null);
        int filter = (int)(isSmooth ? GLEnum.Linear : GLEnum.Nearest);
        Gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, filter);
        Gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, filter);
        Gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, (int)GLEnum.ClampToEdge);
        Gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)GLEnum.ClampToEdge);
        return texture;
    }
}
