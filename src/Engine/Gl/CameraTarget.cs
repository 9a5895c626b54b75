/*
 * Draws into a framebuffer whose colour is the finished texture itself or, with more than one
 * sample, a multisampled renderbuffer. Begin directs drawing there; End must follow before Color
 * is read, because with several samples only End brings the picture into that texture. Depth lives
 * in a renderbuffer and is not copied. Size, samples and format are fixed at construction, so a
 * change of them needs a new target.
 */
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>
/// What a camera draws into: colour and depth, several samples a pixel where wanted (multisampling), and the finished colour as one picture.
/// </summary>
sealed unsafe class CameraTarget : IDisposable
{
    readonly Device _device;
    /// <summary>
    /// _resolved holds Color for the copy in End; it stays 0 when there is one sample.
    /// </summary>
    readonly uint _frame, _resolved;
    /// <summary>
    /// Colour store first, depth store second; the first stays 0 when drawing goes straight into
    /// Color.
    /// </summary>
    readonly uint[] _stores = new uint[2];

    public readonly int Width, Height, Samples;
    public readonly bool IsHdr;

    /// <summary>The finished picture.</summary>
    public readonly uint Color;

    public CameraTarget(Device device, int width, int height, int samples, bool isHdr)
    {
        (_device, Width, Height, Samples, IsHdr) = (device, Math.Max(width, 1), Math.Max(height, 1), samples, isHdr);
        var gl = device.Gl;
        var format = isHdr ? InternalFormat.Rgba16f : InternalFormat.Rgba8;
        Color = device.MakePicture(Width, Height, format, PixelFormat.Rgba, isHdr ? PixelType.HalfFloat : PixelType.UnsignedByte);
        _frame = gl.GenFramebuffer();
        if (samples > 1)
        {
            _resolved = gl.GenFramebuffer();
            gl.BindFramebuffer(FramebufferTarget.Framebuffer, _resolved);
            gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, Color, 0);
        }
        // Has to be bound before the stores are made, since Store attaches to whichever
        // framebuffer is bound.
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, _frame);
        if (samples > 1) _stores[0] = Store(format, FramebufferAttachment.ColorAttachment0);
        else gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, Color, 0);
        _stores[1] = Store(device.HasClipControl ? InternalFormat.DepthComponent32f : InternalFormat.DepthComponent24,
            FramebufferAttachment.DepthAttachment);
    }

    uint Store(InternalFormat format, FramebufferAttachment place)
    {
        var gl = _device.Gl;
        uint store = gl.GenRenderbuffer();
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, store);
        // Colour and depth must have the same number of samples or the framebuffer is incomplete;
        // 0 gives plain storage, which matches the texture.
        gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, Samples > 1 ? (uint)Samples : 0, format, (uint)Width, (uint)Height);
        gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, place, RenderbufferTarget.Renderbuffer, store);
        return store;
    }

    public void Begin()
    {
        _device.Gl.BindFramebuffer(FramebufferTarget.Framebuffer, _frame);
        _device.Gl.Viewport(0, 0, (uint)Width, (uint)Height);
    }

    /// <summary>Brings the samples together.</summary>
    public void End()
    {
        if (Samples <= 1) return;
        var gl = _device.Gl;
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, _frame);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, _resolved);
        // Both rectangles are equal, as OpenGL demands when it resolves samples. Afterwards
        // reading and drawing point at different framebuffers, so whoever draws next binds a
        // target first.
        gl.BlitFramebuffer(0, 0, Width, Height, 0, 0, Width, Height, ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
    }

    /// <summary>
    /// Only queues the deletion: the names are freed when the device sweeps, on the thread that
    /// owns the context.
    /// </summary>
    public void Dispose() => _device.Discard(() =>
    {
        var gl = _device.Gl;
        gl.DeleteFramebuffer(_frame);
        if (_resolved != 0) gl.DeleteFramebuffer(_resolved);
        foreach (uint store in _stores) if (store != 0) gl.DeleteRenderbuffer(store);
        gl.DeleteTexture(Color);
    });
}
