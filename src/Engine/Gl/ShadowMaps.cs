/*
 * Renders depth maps from the sun's side and keeps the matrices and texel sizes that go with them.
 * Draw sizes the maps by quality, then works out a middle for each cascade with Snapped and lets
 * Render fill the map; the wide one only when its middle or the sun has changed or it has grown
 * old. Index 0 is the fine map and 1 the wide one in the arrays. Bind has to come after Draw,
 * which may replace the textures.
 */
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>
/// Shadow of the sun in two cascades: a fine map around the player, drawn anew for every picture, and a wide one of what stands still, kept until the
/// player has walked on. Both move in whole texels, so that edges stand still.
/// </summary>
sealed unsafe class ShadowMaps
{
    const float Depth = 1400, Stride = 96, FarShare = 3.4f;
    const double LongestKept = 2;   // seconds: regions come and go

    readonly Device _device;
    readonly uint[] _maps = new uint[2], _frames = new uint[2];
    readonly DrawList _list = new();
    int _size;
    Vector3 _eye, _farMiddle, _farSun;
    bool _isFarLate;
    double _farTime = double.NegativeInfinity;

    public readonly Matrix4x4[] ToMap = new Matrix4x4[2];
    public readonly float[] Texels = new float[2];

    public ShadowMaps(Device device) => _device = device;

    public int Size => _size;

    void Resize(int size)
    {
        if (size == _size) return;
        _size = size;
        // Makes the age test in Draw come out true, so the new wide map is filled at once, and
        // keeps the leap test from delaying it.
        _farTime = double.NegativeInfinity;
        var gl = _device.Gl;
        for (int i = 0; i < 2; i++)
        {
            if (_maps[i] != 0) gl.DeleteTexture(_maps[i]);
            if (_frames[i] != 0) gl.DeleteFramebuffer(_frames[i]);
            _maps[i] = _device.MakePicture(size, size, InternalFormat.DepthComponent24, PixelFormat.DepthComponent, PixelType.UnsignedInt);
            gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureCompareMode, (int)GLEnum.CompareRefToTexture);
            gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureCompareFunc, (int)GLEnum.Lequal);
            _frames[i] = gl.GenFramebuffer();
            gl.BindFramebuffer(FramebufferTarget.Framebuffer, _frames[i]);
            gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthAttachment, TextureTarget.Texture2D, _maps[i], 0);
            gl.DrawBuffers([GLEnum.None]);
            gl.ReadBuffer(ReadBufferMode.None);
        }
        _device.Forget();
    }

    /// <param name="camera">Whose surroundings get shadows.</param>
    /// <param name="toSun">Direction to the sun.</param>
    /// <param name="renderer">Draws a list of what casts shadows with a matrix of the sun.</param>
    public void Draw(Camera camera, Vector3 toSun, WorldRenderer renderer)
    {
        _eye = camera.Node.Position;   // shadows have the forms that it sees
        var quality = Quality.Current;
        Resize(quality.Level >= 5 ? 2048 : quality.Level >= 3 ? 1536 : 1024);
        var gl = _device.Gl;
        gl.Enable(EnableCap.DepthTest);
        gl.DepthFunc(DepthFunction.Lequal);
        // Clearing depth obeys this mask too: with it off, the old shadows would stay in the map.
        gl.DepthMask(true);
        gl.Disable(EnableCap.Blend);
        gl.Disable(EnableCap.CullFace);
        gl.Enable(EnableCap.PolygonOffsetFill);
        gl.PolygonOffset(2.5f, 4);
        var ahead = camera.Node.Forward with { Y = 0 };
        ahead = Vectors.Normalize(ahead);
        var right = Vectors.Normalize(Vector3.Cross(Vector3.UnitY, -toSun));
        // With the sun straight overhead the cross product is zero, and any level axis will do.
        if (right == Vector3.Zero) right = Vector3.UnitX;
        var up = Vector3.Cross(-toSun, right);
        // Half the map's width. A ShadowDistance of 100 gives 60, so the fine map is 120 wide and
        // its middle 45 ahead: more of it lies before the camera than behind.
        float reach = MathF.Max(quality.ShadowDistance * 0.6f, 30);
        Render(0, Snapped(_eye + ahead * reach * 0.75f, right, up, 0, reach), toSun, up, reach, renderer, stillOnly: false);
        if (quality.ShadowCascades > 1)
        {
            float far = reach * FarShare;
            var middle = Snapped(_eye + ahead * far * 0.7f, right, up, Stride, far);
            bool isElsewhere = _farTime > 0 && Vector3.Distance(middle, _farMiddle) > far;
            // The old wide map and its matrix serve for one more picture; the next finds
            // _isFarLate set and goes on to the redraw below.
            if (isElsewhere && !_isFarLate) _isFarLate = true;   // a leap has enough to do in its first picture
            else if (middle != _farMiddle || toSun != _farSun || Clock.UnscaledNow - _farTime > LongestKept)
            {
                _isFarLate = false;
                (_farMiddle, _farSun, _farTime) = (middle, toSun, Clock.UnscaledNow);
                Render(1, middle, toSun, up, far, renderer, stillOnly: true);
            }
        }
        gl.Disable(EnableCap.PolygonOffsetFill);
    }

    Vector3 Snapped(Vector3 at, Vector3 right, Vector3 up, float stride, float reach)
    {
        // The wide map's step is the whole number of texels nearest to Stride: with reach 204 and
        // size 1536 a texel is 0.265625, so 361 of them make a step of about 95.89.
        float texel = 2 * reach / _size, step = stride == 0 ? texel : MathF.Round(stride / texel) * texel;
        float x = MathF.Floor(Vector3.Dot(at, right) / step) * step, y = MathF.Floor(Vector3.Dot(at, up) / step) * step;
        var deep = Vector3.Cross(right, up);
        // Depth needs no fine steps: it is at most 100 off, and the map reaches about 700 either
        // way.
        return right * x + up * y + deep * (MathF.Round(Vector3.Dot(at, deep) / 200) * 200);
    }

    void Render(int map, Vector3 middle, Vector3 toSun, Vector3 up, float reach, WorldRenderer renderer, bool stillOnly)
    {
        var view = Matrix4x4.CreateLookAtLeftHanded(middle + toSun * (Depth / 2), middle, up);
        var toClip = view * Matrix4x4.CreateOrthographicLeftHanded(reach * 2, reach * 2, 0.1f, Depth);
        // System.Numerics gives depths from 0 to 1, while OpenGL clips at −1 and 1; the frustum
        // below takes the matrix without this step.
        ToMap[map] = toClip * WorldRenderer.ZeroToMinusOne;
        Texels[map] = 2 * reach / _size;
        var gl = _device.Gl;
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, _frames[map]);
        gl.Viewport(0, 0, (uint)_size, (uint)_size);
        gl.Clear(ClearBufferMask.DepthBufferBit);
        renderer.DrawCasters(_list, new(new Frustum(toClip), _eye, -1, null, IsForShadow: true, stillOnly), ToMap[map]);
    }

    public void Bind()
    {
        _device.BindTexture(SurfacePrograms.ShadowNear, _maps[0]);
        _device.BindTexture(SurfacePrograms.ShadowFar, _maps[1]);
    }
}
