using System.Runtime.CompilerServices;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>
/// Draws what a camera sees. Order of a picture: shadows, solid things from near to far, the sky where nothing else is, clear things from
/// far to near.
/// </summary>
sealed unsafe class WorldRenderer
{
    /// <summary>System.Numerics gives clip z 0..w; without clip control OpenGL wants −w..w.</summary>
    public static readonly Matrix4x4 ZeroToMinusOne = new(1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 2, 0, 0, 0, -1, 1);

    /// <summary>Far is 0 and near is 1: floats are finest near 0, where depth is coarsest.</summary>
    static readonly Matrix4x4 Reversed = new(1, 0, 0, 0, 0, 1, 0, 0, 0, 0, -1, 0, 0, 0, 1, 1);

    readonly Device _device;
    readonly SurfacePrograms _programs;
    readonly ShadowMaps _shadows;
    readonly PostProcess _post;
    readonly BonePalettes _palettes = new();
    readonly DrawList _list = new();
    readonly uint _block, _instances, _paletteTexture;
    readonly Vector4[] _values = new Vector4[64];
    readonly Dictionary<int, CameraTarget> _targets = [];
    int _paletteRows;
    FrameBlock _frame;

    public WorldRenderer(Device device)
    {
        _device = device;
        _programs = new(device);
        _shadows = new(device);
        _post = new(device);
        _block = device.Gl.GenBuffer();
        _instances = device.Gl.GenBuffer();
        _paletteTexture = device.MakePicture(BonePalettes.Width, 1, InternalFormat.Rgba32f, PixelFormat.Rgba, PixelType.Float, isSmooth: false);
    }

    static List<Renderer> Renderers => HostState<RendererList>.Value.All;

    public void BeginFrame() => _palettes.Begin();

    /// <summary>Draws a camera's picture into its texture or the window.</summary>
    public void Draw(Camera camera)
    {
        var quality = Quality.Current;
        bool isMain = !camera.Target;
        bool isHdr = isMain && quality.Level >= 3;
        int samples = isMain ? quality.Samples : camera.Target!.Samples;
        float scale = isMain ? Math.Clamp(quality.Scale, 0.25f, 1) : 1;
        var target = TargetFor(camera, (int)(camera.PixelWidth * scale), (int)(camera.PixelHeight * scale), samples, isHdr);
        var toClip = camera.View * camera.Projection;
        _list.Fill(Renderers, new(new Frustum(toClip), camera.Node.Position, camera.LayerMask, camera.LayerDistances), _palettes);
        _frame.SetLight(camera, (float)(Clock.Now % 3600));
        var sun = SunOf(camera);
        bool hasShadows = isMain && sun && sun!.Shadow != ShadowKind.None && quality.Level >= 2 && quality.ShadowDistance > 0;
        UploadPalettes();
        if (hasShadows) _shadows.Draw(camera, Xyz(_frame.SunDirection), this);
        FillBlock(toClip, hasShadows ? sun!.ShadowStrength : 0);

        var switches = SurfaceSwitches.None;
        if (quality.Level >= 3 || !isMain) switches |= SurfaceSwitches.PerPixel;
        if (hasShadows) switches |= SurfaceSwitches.Shadows;
        if (hasShadows && quality.ShadowCascades > 1) switches |= SurfaceSwitches.Cascades;
        if (hasShadows && sun!.Shadow == ShadowKind.Soft && quality.Level >= 3) switches |= SurfaceSwitches.Soft;
        if (isHdr) switches |= SurfaceSwitches.Hdr;
        if (samples > 1) switches |= SurfaceSwitches.Cover;
        if (_frame.HasMoreLights) switches |= SurfaceSwitches.MoreLights;

        target.Begin();
        Clear(camera);
        if (hasShadows) _shadows.Bind();
        UploadInstances(_list);
        var gl = _device.Gl;
        if (samples > 1) gl.Enable(EnableCap.SampleAlphaToCoverage);
        DrawBatches(_list, 0, _list.SolidCount, switches);
        gl.Disable(EnableCap.SampleAlphaToCoverage);
        if (camera.Clear == CameraClear.Sky) DrawSky(isHdr);
        gl.Enable(EnableCap.Blend);
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        gl.DepthMask(false);
        DrawBatches(_list, _list.SolidCount, _list.BatchCount, switches);
        gl.DepthMask(true);
        gl.Disable(EnableCap.Blend);
        target.End();
        UseDepth(isReversed: false);
        if (isMain) _post.Show(target, Screen.Width, Screen.Height);
        else ((GpuTexture)camera.Target!.Gpu!).Id = target.Color;
    }

    CameraTarget TargetFor(Camera camera, int width, int height, int samples, bool isHdr)
    {
        int key = camera.Target ? camera.Target!.Id : 0;
        if (_targets.TryGetValue(key, out var target))
        {
            if (target.Width == width && target.Height == height && target.Samples == samples && target.IsHdr == isHdr) return target;
            target.Dispose();
        }
        if (camera.Target && camera.Target!.Gpu == null) camera.Target.Gpu = new RenderedTexture(_device, () => Drop(key));
        return _targets[key] = new(_device, width, height, samples, isHdr);
    }

    void Drop(int key)
    {
        if (_targets.Remove(key, out var target)) target.Dispose();
    }

    static Light? SunOf(Camera camera)
    {
        Light? sun = null;
        foreach (var light in Light.All)
        {
            if (light.Kind != LightKind.Directional || (light.LayerMask & camera.LayerMask) == 0) continue;
            if (sun is null || light.Intensity > sun.Intensity) sun = light;
        }
        return sun;
    }

    void FillBlock(in Matrix4x4 toClip, float shadowStrength)
    {
        _frame.Camera = toClip * (_device.HasClipControl ? Reversed : ZeroToMinusOne);
        Matrix4x4.Invert(_frame.Camera, out _frame.Back);
        (_frame.SunNear, _frame.SunFar) = (_shadows.ToMap[0], _shadows.ToMap[1]);
        _frame.Shadow = new(_shadows.Texels[0], _shadows.Texels[1], 1f / Math.Max(_shadows.Size, 1), shadowStrength);
        var gl = _device.Gl;
        gl.BindBuffer(BufferTargetARB.UniformBuffer, _block);
        fixed (FrameBlock* p = &_frame) gl.BufferData(BufferTargetARB.UniformBuffer, (nuint)sizeof(FrameBlock), p, BufferUsageARB.StreamDraw);
        gl.BindBufferBase(BufferTargetARB.UniformBuffer, 0, _block);
    }

    void Clear(Camera camera)
    {
        var gl = _device.Gl;
        UseDepth(isReversed: true);
        gl.Enable(EnableCap.DepthTest);
        gl.DepthMask(true);
        gl.Disable(EnableCap.Blend);
        gl.FrontFace(FrontFaceDirection.CW);
        var c = camera.Clear == CameraClear.Color ? camera.Background.Vector : camera.Clear == CameraClear.Sky ? _frame.FogColor : default;
        gl.ClearColor(c.X, c.Y, c.Z, camera.Clear == CameraClear.Transparent ? 0 : 1);
        gl.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit);
    }

    void UseDepth(bool isReversed)
    {
        var gl = _device.Gl;
        if (!_device.HasClipControl)
        {
            gl.DepthFunc(DepthFunction.Lequal);
            gl.ClearDepth(1);
            return;
        }
        gl.ClipControl(GLEnum.LowerLeft, isReversed ? GLEnum.ZeroToOne : GLEnum.NegativeOneToOne);
        gl.DepthFunc(isReversed ? DepthFunction.Gequal : DepthFunction.Lequal);
        gl.ClearDepth(isReversed ? 0 : 1);
    }

    void UploadPalettes()
    {
        if (_palettes.Count == 0) return;
        var gl = _device.Gl;
        int rows = (_palettes.Count + BonePalettes.Width - 1) / BonePalettes.Width;
        _device.BindTexture(SurfacePrograms.Palette, _paletteTexture);
        fixed (Vector4* p = _palettes.Rows)
        {
            if (rows > _paletteRows)
                gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba32f, BonePalettes.Width, (uint)(_paletteRows = rows), 0, PixelFormat.Rgba,
                    PixelType.Float, p);
            else
                gl.TexSubImage2D(TextureTarget.Texture2D, 0, 0, 0, BonePalettes.Width, (uint)rows, PixelFormat.Rgba, PixelType.Float, p);
        }
    }

    void UploadInstances(DrawList list) =>
        _device.Fill<Instance>(BufferTargetARB.ArrayBuffer, _instances, list.Instances.AsSpan(0, list.InstanceCount));

    /// <summary>Draws what throws shadows, as the sun sees it.</summary>
    public void DrawCasters(DrawList list, in DrawList.View view, in Matrix4x4 toMap)
    {
        list.Fill(Renderers, view, _palettes);
        UploadPalettes();
        UploadInstances(list);
        foreach (int number in list.Order[..list.SolidCount])
        {
            ref var batch = ref list.Batches[number];
            var switches = SurfaceSwitches.DepthOnly | (batch.IsSkinned ? SurfaceSwitches.Skinned : 0);
            if (_programs.Get(batch.Material, switches) is not { } program) continue;
            _device.Use(program.Id);
            program.Set("sun", toMap);
            DrawBatch(batch, program);
        }
    }

    void DrawBatches(DrawList list, int from, int to, SurfaceSwitches switches)
    {
        var gl = _device.Gl;
        _device.BindTexture(SurfacePrograms.Palette, _paletteTexture);
        foreach (int number in list.Order[from..to])
        {
            ref var batch = ref list.Batches[number];
            if (_programs.Get(batch.Material, switches | (batch.IsSkinned ? SurfaceSwitches.Skinned : 0)) is not { } program) continue;
            if (batch.Material.GetNumber(Prop.Cull) < 0.5f)
            {
                gl.Disable(EnableCap.CullFace);
            }
            else
            {
                gl.Enable(EnableCap.CullFace);
                gl.CullFace(batch.IsMirrored ? TriangleFace.Front : TriangleFace.Back);
            }
            _device.Use(program.Id);
            DrawBatch(batch, program);
        }
        gl.Disable(EnableCap.CullFace);
    }

    void DrawBatch(in Batch batch, GlProgram program)
    {
        var material = batch.Material;
        foreach (var texture in material.Textures) if (GpuTexture.IsAwaited(texture)) return;
        var values = _values.AsSpan(0, material.Values.Length);
        material.Values.CopyTo(values);
        for (int i = 0; i < material.Textures.Length; i++)
            _device.BindTexture(SurfacePrograms.FirstPicture + i, GpuTexture.Of(_device, material.Textures[i]));
        if (batch.Overrides != null) Override(batch, values);
        if (values.Length > 0) program.Set("m", values);
        program.Set("textureTransform", material.TextureTransform);
        GpuMesh.Of(_device, batch.Mesh).Draw(batch.Mesh, batch.SubMesh, _instances, batch.First * Unsafe.SizeOf<Instance>(), batch.Count);
    }

    void Override(in Batch batch, Span<Vector4> values)
    {
        foreach (var (prop, value, texture, isTexture) in batch.Overrides!.Entries)
        {
            int slot = batch.Material.Shader.SlotOf(prop);
            if (slot < 0) continue;
            if (isTexture) _device.BindTexture(SurfacePrograms.FirstPicture + slot, GpuTexture.Of(_device, texture));
            else values[slot] = value;
        }
    }

    void DrawSky(bool isHdr)
    {
        if (Atmosphere.Current.Sky is not { Gone: false } sky) return;
        var program = SkyProgram(sky, isHdr);
        _device.Use(program.Id);
        program.Set("m", sky.Values);
        _device.Gl.Disable(EnableCap.CullFace);
        _device.Gl.DepthMask(false);
        _post.Cover(program);
        _device.Gl.DepthMask(true);
    }

    readonly GlProgram?[] _sky = new GlProgram?[2];

    GlProgram SkyProgram(Material sky, bool isHdr)
    {
        string depth = _device.HasClipControl ? "DEPTH=0. " : "DEPTH=.99999 ";
        return _sky[isHdr ? 1 : 0] ??= new(_device, "sky", depth + (isHdr ? "HDR" : ""), SurfacePrograms.Source("frame.glsl") + SurfacePrograms.Source("screen.vert"),
            SurfacePrograms.Properties(sky.Shader, out _) + SurfacePrograms.Source("frame.glsl") + SurfacePrograms.Source("sky.frag"));
    }

    static Vector3 Xyz(Vector4 v) => new(v.X, v.Y, v.Z);
}
