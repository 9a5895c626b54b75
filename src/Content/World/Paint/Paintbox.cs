/*
 * Turns a formula over u and v, both between 0 and 1, into a bitmap; rows run on several threads,
 * so a formula must not change shared state.
 */
using SkiaSharp;

namespace World;

/// <summary>Paints pictures from formulas, all rows side by side.</summary>
public static partial class Paintbox
{
    public static SKBitmap Paint(int size, Func<float, float, Vector4> colour) => Paint(size, size, colour);

    public static SKBitmap Paint(int wide, int high, Func<float, float, Vector4> colour)
    {
        var bytes = new byte[wide * high * 4];
        Parallel.For(0, high, y =>
        {
            for (int x = 0; x < wide; x++)
            {
                // The half samples the middle of each pixel. Clamping comes before the cast to
                // byte, which would otherwise garble values outside 0 to 255.
                var c = Vector4.Clamp(colour((x + 0.5f) / wide, (y + 0.5f) / high), Vector4.Zero, Vector4.One) * 255;
                int i = (y * wide + x) * 4;
                bytes[i] = (byte)c.X;
                bytes[i + 1] = (byte)c.Y;
                bytes[i + 2] = (byte)c.Z;
                bytes[i + 3] = (byte)c.W;
            }
        });
        return FromBytes(wide, high, bytes);
    }

    /// <summary>
    /// Expects exactly wide * high * 4 bytes, since the copy writes bytes.Length of them into the
    /// bitmap's memory.
    /// </summary>
    public static SKBitmap FromBytes(int wide, int high, byte[] bytes)
    {
        var bitmap = new SKBitmap(wide, high, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        System.Runtime.InteropServices.Marshal.Copy(bytes, 0, bitmap.GetPixels(), bytes.Length);
        return bitmap;
    }

    static Vector4 Grey(float v, float warm = 0, float alpha = 1) => new(v * (1 + warm), v, v * (1 - warm * 1.3f), alpha);
}
