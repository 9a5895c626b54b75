/*
 * Turns the view of each camera into a picture on the graphics device. BeginFrame has to come
 * first in a frame, since it starts the bone palettes and candidates that each Draw then shares.
 * Draw chooses a target, fills _list with what the camera sees, completes _frame with light,
 * shadows and view, and uploads before it draws ranges of that one list. The draw steps hand the
 * blend, depth and colour mask states back as the next step expects them. Targets are kept from
 * frame to frame in _targets and made anew only when their form changes.
 */
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>
/// Draws what a camera sees. Order of a picture: shadows, solid things from near to far, the sky where nothing else is, clear things from
/// far to near.
/// </summary>
sealed partial class WorldRenderer
{
    /// <summary>System.Numerics gives clip z 0..w; without clip control OpenGL wants −w..w.</summary>
    public static readonly Matrix4x4 ZeroToMinusOne = new(1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 2, 0, 0, 0, -1, 1);

    /// <summary>Far is 0 and near is 1: floats are finest near 0, where depth is coarsest.</summary>
    static readonly Matrix4x4 Reversed = new(1, 0, 0, 0, 0, 1, 0, 0, 0, 0, -1, 0, 0, 0, 1, 1);

    readonly Device _device;
    readonly SurfacePrograms _programs;
    readonly ShadowMaps _shadows;
    readonly PostProcess _post;
    readonly Candidates _candidates = HostState<Candidates>.Value;
    readonly DrawList _list = new();
    /// <summary>
    /// By the Id of the camera's render texture; 0 stands for the main picture.
    /// </summary>
    readonly Dictionary<int, CameraTarget> _targets = [];

    /// <summary>Only where the processor draws: a graphics card is done with what nobody sees before we would know that it is hidden.</summary>
    readonly DepthPicture? _hidden;

    /// <summary>
    /// Filled anew for each camera, by SetLight and then SetView, before Upload.
    /// </summary>
    FrameBlock _frame;

    public WorldRenderer(Device device)
    {
        _device = device;
        _hidden = device.IsSoftware ? new() : null;
        _programs = new(device);
        _shadows = new(device);
        _post = new(device);
        _blocks = new(device);
        // One texel takes one Vector4 row, so a bone needs three. Smoothing would mix the rows of
        // neighbouring bones.
        _paletteTexture = device.MakePicture(BonePalettes.Width, 1, InternalFormat.Rgba32f, PixelFormat.Rgba, PixelType.Float, isSmooth: false);
    }

    /// <summary>Clouds that bring rain or snow leave half of a shadow.</summary>
    static float Overcast => 1 - 0.5f * MathF.Max(Atmosphere.Current.Snow, Atmosphere.Current.Wet);

    /// <summary>
    /// Begin raises the frame number, so RowOf works out each palette again instead of returning
    /// last frame's rows. _sentBones goes back to 0 together with the count of rows.
    /// </summary>
    public void BeginFrame()
    {
        _palettes.Begin();
        _sentBones = 0;
        _candidates.Measure();
    }

    /// <summary>Draws a camera's picture into its texture or the window.</summary>
    public void Draw(Camera camera)
    {
        bool isMain = !camera.Target, isHdr = isMain && Quality.Current.Level >= 3 && _post.TakesHdr;
        var target = TargetFor(camera, isHdr);
        // Choosing ends at Far, while SetView below draws with four times that: with Far 7200 a
        // mountain chosen at the edge is drawn whole up to 28800.
        var toClip = camera.View * camera.Projection;
        var hidden = isMain ? _hidden : null;
        // Must begin before Fill, which gets it as Hidden, and needs the target's size, so
        // TargetFor comes earlier.
        hidden?.Begin(toClip, camera.Near, target.Width, target.Height);
        _list.Fill(_candidates, new(new Frustum(toClip), camera.Node.Position, camera.LayerMask, camera.LayerDistances, Subject: camera.Subject,
            Opening: camera.Opening, FloorBelow: camera.FloorBelow, Opponent: camera.Opponent, IsPortrait: !isMain, Hidden: hidden), _palettes);
        // The remainder keeps the float fine: below 3600 its steps are under a thousandth of a
        // second. The time jumps back to 0 once an hour.
        _frame.SetLight(camera, (float)(Clock.Now % 3600));
        var sun = isMain ? ShadowingSun(camera) : null;
        if (sun is not null) _shadows.Draw(camera, Xyz(_frame.SunDirection), this);
        // Only after the shadows are drawn, because it copies their matrices and texel sizes into
        // _frame.
        SetView(camera.View * camera.EndlessProjection, sun);
        var sky = camera.Clear == CameraClear.Sky && Atmosphere.Current.Sky is { Gone: false } painted ? painted : null;
        // _frame must be complete here; later changes to it would miss this picture.
        int skyBlock = Upload(_list, sky);

        target.Begin();
        Clear(camera);
        if (sun is not null) _shadows.Bind();
        var switches = SwitchesFor(target, isMain, sun);
        if (camera.Subject.HasValue) MakeLaterPrograms(switches);
        DrawSolid(switches);
        if (sky is not null) DrawSky(sky, skyBlock, isHdr);
        DrawClear(switches);
        // The faded batches end the list and are drawn group by group. With 10 batches, 3 of them
        // faded, and EndOfFaded(7) giving 9, the groups are 7 to 9 and 9 to 10, ends excluded.
        for (int from = _list.BatchCount - _list.FadedCount, to; from < _list.BatchCount; from = to)
            DrawFaded(from, to = _list.EndOfFaded(from), switches);
        target.End();
        UseDepth(isReversed: false);
        // The main picture may be smaller than the screen, so it is shown at screen size. Another
        // camera's texture just takes over the colour picture; TargetFor has made sure that Gpu is
        // there.
        if (isMain) _post.Show(target, Screen.Width, Screen.Height);
        else ((GpuTexture)camera.Target!.Gpu!).Id = target.Color;
    }

    /// <summary>The camera's sun, if it throws shadows at this quality.</summary>
    static Light? ShadowingSun(Camera camera) =>
        Quality.Current is { Level: >= 2, ShadowDistance: > 0 } && SunOf(camera) is { Gone: false, Shadow: not ShadowKind.None } sun ? sun : null;

    /// <summary>Where the eye is and where the shadows are.</summary>
    void SetView(in Matrix4x4 toClip, Light? sun)
    {
        // The matrix has to match UseDepth: reversed depth with clip control, otherwise −w..w.
        _frame.Camera = toClip * (_device.HasClipControl ? Reversed : ZeroToMinusOne);
        Matrix4x4.Invert(_frame.Camera, out _frame.Back);
        (_frame.SunNear, _frame.SunFar) = (_shadows.ToMap[0], _shadows.ToMap[1]);
        // Max avoids a division by zero when the maps have no size. A strength of 0.8 in full rain
        // becomes 0.8 * 0.5 = 0.4; without a sun it is 0.
        _frame.Shadow = new(_shadows.Texels[0], _shadows.Texels[1], 1f / Math.Max(_shadows.Size, 1), sun is null ? 0 : sun.ShadowStrength * Overcast);
    }

    /// <summary>
    /// Pictures for textures are lit per pixel at any quality, the main one only from level 3.
    /// </summary>
    SurfaceSwitches SwitchesFor(CameraTarget target, bool isMain, Light? sun)
    {
        var quality = Quality.Current;
        var switches = sun is null ? SurfaceSwitches.None : ShadowSwitches(sun, quality);
        if (quality.Level >= 3 || !isMain) switches |= SurfaceSwitches.PerPixel;
        if (target.IsHdr) switches |= SurfaceSwitches.Hdr;
        if (target.Samples > 1) switches |= SurfaceSwitches.Cover;
        if (_frame.HasMoreLights) switches |= SurfaceSwitches.MoreLights;
        return switches;
    }

    /// <summary>
    /// Called only with a sun from ShadowingSun, so the level is at least 2; at exactly 2 even a
    /// soft shadow gets hard edges.
    /// </summary>
    static SurfaceSwitches ShadowSwitches(Light sun, Quality quality)
    {
        var switches = SurfaceSwitches.Shadows;
        if (quality.ShadowCascades > 1) switches |= SurfaceSwitches.Cascades;
        if (sun.Shadow == ShadowKind.Soft && quality.Level >= 3) switches |= SurfaceSwitches.Soft;
        return switches;
    }

    void DrawSolid(SurfaceSwitches switches)
    {
        // Coverage from alpha needs several samples a pixel, which is what Cover stands for. It is
        // switched off below in either case, so that clear things don't inherit it.
        if (switches.HasFlag(SurfaceSwitches.Cover)) _device.Gl.Enable(EnableCap.SampleAlphaToCoverage);
        DrawBatches(_list, 0, _list.SolidCount, switches);
        _device.Gl.Disable(EnableCap.SampleAlphaToCoverage);
    }

    void DrawClear(SurfaceSwitches switches)
    {
        var gl = _device.Gl;
        gl.Enable(EnableCap.Blend);
        // Expects colours already multiplied by their alpha.
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        // Clear things are still tested against solid ones, but leave no depth that would cut off
        // what is drawn after them.
        gl.DepthMask(false);
        // With 10 batches, 6 solid and 3 faded, this draws only number 6.
        DrawBatches(_list, _list.SolidCount, _list.BatchCount - _list.FadedCount, switches);
        gl.DepthMask(true);
        gl.Disable(EnableCap.Blend);
    }

    /// <summary>Twice: first only how near each point is, so that no inside and no far arm shows through.</summary>
    void DrawFaded(int from, int to, SurfaceSwitches switches)
    {
        var gl = _device.Gl;
        if (switches.HasFlag(SurfaceSwitches.Cover)) gl.Enable(EnableCap.SampleAlphaToCoverage);
        gl.ColorMask(false, false, false, false);
        DrawBatches(_list, from, to, switches);
        gl.ColorMask(true, true, true, true);
        gl.Enable(EnableCap.Blend);
        // The second pass meets its own depth from the first and passes because UseDepth lets
        // equal depth through. Opacity 0.25 gives a quarter of the thing and three quarters of
        // what lies behind.
        gl.BlendFunc(BlendingFactor.ConstantAlpha, BlendingFactor.OneMinusConstantAlpha);
        gl.DepthMask(false);
        for (int i = from; i < to; i++)
        {
            gl.BlendColor(0, 0, 0, _list.Batches[_list.Order[i]].Opacity);
            DrawBatches(_list, i, i + 1, switches);
        }
        gl.DepthMask(true);
        gl.Disable(EnableCap.Blend);
        gl.Disable(EnableCap.SampleAlphaToCoverage);
    }

    CameraTarget TargetFor(Camera camera, bool isHdr)
    {
        bool isMain = !camera.Target;
        float scale = isMain ? Math.Clamp(Quality.Current.Scale, 0.25f, 1) : 1;
        // A scale of 0.5 makes 960 x 540 of 1920 x 1080; values below 0.25 count as 0.25.
        int width = (int)(camera.PixelWidth * scale), height = (int)(camera.PixelHeight * scale);
        int samples = isMain ? Quality.Current.Samples : RenderTexture.Samples;
        int key = camera.Target ? camera.Target.Id : 0;
        if (_targets.TryGetValue(key, out var target))
        {
            if (target.Width == width && target.Height == height && target.Samples == samples && target.IsHdr == isHdr) return target;
            // The entry stays for a moment with a disposed target, until the last line replaces
            // it.
            target.Dispose();
        }
        // Made once for a texture; it gets Drop, through which the target for this key can be
        // released.
        if (camera.Target && camera.Target.Gpu == null) camera.Target.Gpu = new RenderedTexture(_device, key, Drop);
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
            // Of equally bright suns the first in Light.All stays.
            if (sun is null || light.Intensity > sun.Intensity) sun = light;
        }
        return sun;
    }

    void Clear(Camera camera)
    {
        var gl = _device.Gl;
        // Clearing uses the clear depth set here and obeys the depth mask, so both must be set
        // before gl.Clear.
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
            // Without clip control both cases are the same: near is small and far is 1.
            gl.DepthFunc(DepthFunction.Lequal);
            gl.ClearDepth(1);
            return;
        }
        gl.ClipControl(GLEnum.LowerLeft, isReversed ? GLEnum.ZeroToOne : GLEnum.NegativeOneToOne);
        // Reversed, nearer means greater, so the empty picture starts at 0. Both comparisons
        // include equality, on which DrawFaded relies.
        gl.DepthFunc(isReversed ? DepthFunction.Gequal : DepthFunction.Lequal);
        gl.ClearDepth(isReversed ? 0 : 1);
    }

    /// <summary>
    /// What may hide the subject one day, or throw a shadow near it, must not hold up that picture: its program for it is made when it is first
    /// seen.
    /// </summary>
    void MakeLaterPrograms(SurfaceSwitches switches)
    {
        const int Frames = 16;   // in which all are looked at
        // In frame 35 it looks at 3, 19, 35 and so on, so sixteen frames in a row reach each place
        // in the order.
        for (int i = Clock.Frame % Frames; i < _list.SolidCount; i += Frames)
        {
            ref var batch = ref _list.Batches[_list.Order[i]];
            if (!batch.IsSkinned) _programs.Get(batch.Material, switches | SurfaceSwitches.Veiled);
            else if (switches.HasFlag(SurfaceSwitches.Shadows)) _programs.Get(batch.Material, SurfaceSwitches.DepthOnly | SurfaceSwitches.Skinned);
        }
    }

    static Vector3 Xyz(Vector4 v) => new(v.X, v.Y, v.Z);
}
