using Silk.NET.OpenGL;

namespace Engine;

/// <summary>
/// Brings the world's picture into the window: glow (bloom), film curve (tone mapping), softened edges (anti-aliasing), or a plain enlarged copy.
/// </summary>
sealed unsafe class PostProcess(Device device)
{
    const int Share = 4;   // the glow is worked out at a quarter of the size

    readonly uint _empty = device.Gl.GenVertexArray();
    readonly Dictionary<(string File, string Words), GlProgram?> _programs = [];
    CameraTarget? _first, _second, _smooth;

    /// <summary>Pictures with light brighter than white are of use. Not where the driver refuses the film curve.</summary>
    public bool TakesHdr { get; private set; } = true;

    GlProgram? Get(string file, string words = "")
    {
        if (_programs.TryGetValue((file, words), out var program)) return program;
        string frame = SurfacePrograms.Source("frame.glsl");
        return _programs[(file, words)] = GlProgram.TryMake(device, file, "DEPTH=0. " + words, frame + SurfacePrograms.Source("screen.vert"),
            frame + SurfacePrograms.Source(file), ("picture", 1), ("glow", 2));
    }

    /// <summary>A triangle over the whole target.</summary>
    public void Cover(GlProgram program)
    {
        device.Use(program.Id);
        device.BindArray(_empty);
        device.Gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
    }

    public void Show(CameraTarget picture, int width, int height)
    {
        var gl = device.Gl;
        gl.Disable(EnableCap.DepthTest);
        gl.Disable(EnableCap.Blend);
        gl.Disable(EnableCap.CullFace);
        bool hasGlow = picture.IsHdr && Atmosphere.Current.HasBloom && MakeGlow(picture);
        bool isSmooth = picture.Samples <= 1;
        if (isSmooth && !picture.IsHdr)
        {
            picture = SmoothEdges(picture);
            isSmooth = false;
        }
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        gl.Viewport(0, 0, (uint)width, (uint)height);
        device.BindTexture(1, picture.Color);
        if (hasGlow) device.BindTexture(2, _first!.Color);
        var film = picture.IsHdr ? Get("film.frag", hasGlow ? isSmooth ? "GLOW SMOOTH" : "GLOW" : isSmooth ? "SMOOTH" : "") : null;
        TakesHdr &= !picture.IsHdr || film is not null;
        if ((film ?? Get("copy.frag")) is { } last) Cover(last);
    }

    /// <summary>Edges are softened before the picture is enlarged: afterwards they can't be told from broad ones.</summary>
    CameraTarget SmoothEdges(CameraTarget picture)
    {
        if (Get("film.frag", "READY SMOOTH") is not { } film) return picture;
        Resize(ref _smooth, picture.Width, picture.Height, isHdr: false);
        _smooth!.Begin();
        device.BindTexture(1, picture.Color);
        Cover(film);
        return _smooth;
    }

    void Resize(ref CameraTarget? target, int width, int height, bool isHdr)
    {
        if (target != null && target.Width == width && target.Height == height) return;
        target?.Dispose();
        target = new(device, width, height, 1, isHdr);
    }

    bool MakeGlow(CameraTarget picture)
    {
        if (Get("bright.frag") is not { } bright || Get("blur.frag") is not { } blur) return false;
        int width = picture.Width / Share, height = picture.Height / Share;
        Resize(ref _first, width, height, isHdr: true);
        Resize(ref _second, width, height, isHdr: true);
        _first!.Begin();
        device.BindTexture(1, picture.Color);
        Cover(bright);
        for (int i = 0; i < 3; i++)
        {
            float reach = 1 + i * 1.5f;
            Blur(blur, _first, _second!, new(reach / width, 0));
            Blur(blur, _second!, _first, new(0, reach / height));
        }
        return true;
    }

    void Blur(GlProgram blur, CameraTarget from, CameraTarget to, Vector2 gap)
    {
        to.Begin();
        device.BindTexture(1, from.Color);
        device.Use(blur.Id);
        blur.Set("gap", gap);
        Cover(blur);
    }
}
