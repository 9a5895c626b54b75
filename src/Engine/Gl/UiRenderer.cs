using System.Runtime.CompilerServices;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>
/// Draws the UI over the finished picture: plain sRGB. A draw list that has just changed goes with the data of the frame, as it may change again in
/// the next one; from one that rests the driver keeps a copy.
/// </summary>
sealed unsafe class UiRenderer
{
    const string Vertex = """
        layout(location=0) in vec2 position; layout(location=1) in vec2 uv; layout(location=2) in vec2 maskUv; layout(location=3) in vec4 colour;
        uniform vec4 turn, place;   // the list's transform; its shift and the size of the screen
        out vec2 st, maskSt; out vec4 tint;
        void main() {
            vec2 p = position.x * turn.xy + position.y * turn.zw + place.xy;
            gl_Position = vec4(p / place.zw * 2. - 1., 0., 1.);
            st = uv; maskSt = maskUv; tint = colour;
        }
        """;

    // Colours stay above 1 until they have met the picture. Pictures are made at twice their size: half a step towards the finer of their
    // mip levels keeps icons crisp on small windows.
    const string Fragment = """
        in vec2 st, maskSt; in vec4 tint; uniform sampler2D picture, mask; uniform vec4 look;   // alpha, premultiplied, light added, boost
        out vec4 result;
        void main() {
            vec4 t = texture(picture, st, -.5); vec4 c = vec4(min(t.rgb * tint.rgb * look.w, 1.), t.a * tint.a * look.x * texture(mask, maskSt).a);
            if (look.y > 0.) result = vec4(min(t.rgb * tint.rgb, 1.) * tint.a * look.x * texture(mask, maskSt).a, c.a);
            else result = vec4(c.rgb * c.a, look.z > 0. ? 0. : c.a);
        }
        """;

    static readonly Prop Boost = Prop.Named("_Boost");

    readonly Device _device;
    readonly GlProgram _program;
    readonly uint _streamArray;

    public UiRenderer(Device device)
    {
        _device = device;
        _program = new(device, "ui", "", Vertex, Fragment, ("picture", 1), ("mask", 2));
        _streamArray = device.Gl.GenVertexArray();
        PointStreamArray();
        device.Corners.Moved += PointStreamArray;
        device.Indices.Moved += PointStreamArray;
    }

    void PointStreamArray() => PointArray(_device, _streamArray, _device.Corners.Id, _device.Indices.Id);

    /// <summary>Tells an array how corners lie in their buffer.</summary>
    static void PointArray(Device device, uint array, uint corners, uint indices)
    {
        var gl = device.Gl;
        device.BindArray(array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, corners);
        int stride = Unsafe.SizeOf<UiCorner>();
        device.Field(0, 2, VertexAttribPointerType.Float, false, stride, 0);
        device.Field(1, 2, VertexAttribPointerType.Float, false, stride, 8);
        device.Field(2, 2, VertexAttribPointerType.Float, false, stride, 16);
        device.Field(3, 4, VertexAttribPointerType.HalfFloat, false, stride, 24);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, indices);
    }

    /// <summary>The driver's copy of one draw list.</summary>
    sealed class Copy : IDisposable
    {
        readonly Device _device;
        public readonly uint Array, Corners, Indices;
        public int Version = -1;

        /// <summary>What was drawn last.</summary>
        public int Shown = -1;
        public readonly int Host = Engine.Host.Number;

        public Copy(Device device)
        {
            _device = device;
            (Corners, Indices) = (device.Gl.GenBuffer(), device.Gl.GenBuffer());
            Array = device.Gl.GenVertexArray();
            PointArray(device, Array, Corners, Indices);
        }

        public void Dispose()
        {
            if (Host != Engine.Host.Number) return;
            _device.Discard(() =>
            {
                _device.Gl.DeleteVertexArray(Array);
                _device.Gl.DeleteBuffer(Corners);
                _device.Gl.DeleteBuffer(Indices);
            });
        }
    }

    public void Draw(IReadOnlyList<UiDrawList> lists, int width, int height)
    {
        var gl = _device.Gl;
        gl.Disable(EnableCap.DepthTest);
        gl.Disable(EnableCap.CullFace);
        gl.Enable(EnableCap.Blend);
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        for (int i = 0; i < lists.Count; i++) if (lists[i].Alpha > 0) Draw(lists[i], width, height);
    }

    void Draw(UiDrawList list, int width, int height)
    {
        if (list.Gpu is not Copy copy || copy.Host != Host.Number) list.Gpu = copy = new Copy(_device);
        var corners = list.Corners.AsSpan(0, list.CornerCount);
        var indices = list.Indices.AsSpan(0, list.IndexCount);
        int firstCorner = 0, firstIndex = 0;
        if (copy.Shown != list.Version)
        {
            copy.Shown = list.Version;
            firstCorner = _device.Corners.Write<UiCorner>(corners);
            firstIndex = _device.Indices.Write<int>(indices);
            _device.BindArray(_streamArray);
        }
        else
        {
            _device.BindArray(copy.Array);
            if (copy.Version != list.Version)
            {
                copy.Version = list.Version;
                _device.Fill<UiCorner>(BufferTargetARB.ArrayBuffer, copy.Corners, corners);
                _device.Fill<int>(BufferTargetARB.ElementArrayBuffer, copy.Indices, indices);
            }
        }
        _device.Use(_program.Id);
        var m = list.Transform;
        _program.Set("turn", new Vector4(m.M11, m.M12, m.M21, m.M22));
        _program.Set("place", new Vector4(m.M31, m.M32, width, height));
        var shown = new Vector4(-1);
        foreach (var draw in list.Draws)
        {
            if (draw.Texture is { Gone: true } || GpuTexture.IsAwaited(draw.Texture) || GpuTexture.IsAwaited(draw.Mask)) continue;
            _device.Show(1, GpuTexture.Of(_device, draw.Texture, draw.Repeats));
            _device.Show(2, GpuTexture.Of(_device, draw.Mask, repeats: false));
            bool isAdditive = draw.Material && draw.Material.Shader.Name == "QEL/UiAdditive";
            float boost = isAdditive ? draw.Material!.GetNumber(Boost) : 1;
            var look = new Vector4(list.Alpha, draw.Texture is RenderTexture ? 1 : 0, isAdditive ? 1 : 0, boost);
            if (look != shown) _program.Set("look", shown = look);
            _device.Gl.DrawElementsBaseVertex(PrimitiveType.Triangles, (uint)draw.IndexCount, DrawElementsType.UnsignedInt,
                (void*)((firstIndex + draw.FirstIndex) * (nint)4), firstCorner);
        }
    }
}
