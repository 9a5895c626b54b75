using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Puts the picture of a frame together: the cameras' pictures first, the UI over them.</summary>
sealed class Painter
{
    readonly Device _device;
    readonly UiRenderer _ui;
    readonly WorldRenderer _world;
    readonly List<Camera> _cameras = [];

    public Painter(GL gl)
    {
        _device = new(gl);
        _ui = new(_device);
        _world = new(_device);
        Loop.On(Phase.Draw, Paint);
    }

    void Paint()
    {
        _device.Sweep();
        _device.NextFrame();
        _world.BeginFrame();
        bool isCovered = false;
        foreach (var camera in InOrder())
        {
            _world.Draw(camera);
            isCovered |= !camera.Target;
        }
        var gl = _device.Gl;
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        gl.Viewport(0, 0, (uint)Screen.Width, (uint)Screen.Height);
        if (!isCovered)
        {
            gl.ClearColor(0, 0, 0, 1);
            gl.Clear(ClearBufferMask.ColorBufferBit);
        }
        _ui.Draw(Canvases.DrawLists, Screen.Width, Screen.Height);
        _device.EndFrame();
    }

    /// <summary>Cameras with a texture first, as others may show it; then by their depth number.</summary>
    List<Camera> InOrder()
    {
        _cameras.Clear();
        _cameras.AddRange(Camera.All);
        _cameras.Sort(static (a, b) =>
        {
            bool first = a.Target, second = b.Target;
            return first != second ? second.CompareTo(first) : a.Depth.CompareTo(b.Depth);
        });
        return _cameras;
    }
}
