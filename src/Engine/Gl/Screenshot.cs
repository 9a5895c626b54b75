/*
 * Queues file paths and, in the draw phase, writes a PNG for each from the window's framebuffer;
 * Follow has to be called first, as it supplies the GL and hooks Take into that phase.
 */
using Silk.NET.OpenGL;
using SkiaSharp;

namespace Engine;

/// <summary>Pictures of the window as the player sees it.</summary>
public static unsafe class Screenshot
{
    sealed class State
    {
        public GL? Gl;
        public readonly Queue<string> Wanted = new();
    }

    static State S => HostState<State>.Value;

    /// <summary>Saves the next finished picture as a PNG file.</summary>
    public static void Save(string path) => S.Wanted.Enqueue(path);

    public static bool IsWaiting => S.Wanted.Count > 0;

    internal static void Follow(GL gl)
    {
        S.Gl = gl;
        // Must run after the frame has been painted, since Read takes what is in the window's
        // framebuffer at that moment.
        Loop.On(Phase.Draw, Take, order: 900);
    }

    static void Take()
    {
        while (S.Wanted.TryDequeue(out string? path))
        {
            using var picture = Read(S.Gl!);
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
            using var file = File.Create(path);
            picture.Encode(file, SKEncodedImageFormat.Png, 100);
        }
    }

    static SKBitmap Read(GL gl)
    {
        int width = Screen.Width, height = Screen.Height;
        byte[] pixels = new byte[width * height * 4];
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        fixed (byte* p = pixels) gl.ReadPixels(0, 0, (uint)width, (uint)height, PixelFormat.Rgba, PixelType.UnsignedByte, p);
        var picture = new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque);
        // OpenGL's rows begin at the bottom, the bitmap's at the top: with a height of 600, row 0
        // goes to row 599.
        for (int y = 0; y < height; y++)
            pixels.AsSpan(y * width * 4, width * 4).CopyTo(new Span<byte>((void*)picture.GetAddress(0, height - 1 - y), width * 4));
        return picture;
    }
}
