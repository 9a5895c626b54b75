namespace Engine;

/// <summary>The smaller steps of a picture (mipmaps), each half as large as the one before.</summary>
static class MipSteps
{
    /// <param name="cutoff">
    /// Above 0 for pictures that are cut out at this alpha: every step then covers as much as the full picture. Plain means would let leaves
    /// and lattices thin out with distance.
    /// </param>
    public static byte[][] Make(byte[] pixels, int width, int height, float cutoff)
    {
        var steps = new byte[System.Numerics.BitOperations.Log2((uint)Math.Max(width, height))][];
        float covered = cutoff > 0 ? Covered(pixels, cutoff) : 1;
        for (int i = 0; i < steps.Length; i++)
        {
            pixels = Half(pixels, width, height);
            (width, height) = (Math.Max(width / 2, 1), Math.Max(height / 2, 1));
            steps[i] = covered is > 0.02f and < 0.98f ? CoverAsMuch(pixels, covered, cutoff) : pixels;
        }
        return steps;
    }

    static byte[] Half(byte[] from, int width, int height)
    {
        int w = Math.Max(width / 2, 1), h = Math.Max(height / 2, 1);
        int right = width > 1 ? 4 : 0, up = height > 1 ? width * 4 : 0;
        byte[] to = GC.AllocateUninitializedArray<byte>(w * h * 4);
        for (int y = 0; y < h; y++)
        {
            int a = y * 2 * up, o = y * w * 4;
            for (int x = 0; x < w; x++, a += right * 2, o += 4)
            {
                int b = a + right, c = a + up, d = c + right;
                int alpha = from[a + 3] + from[b + 3] + from[c + 3] + from[d + 3];
                if (alpha is 0 or 1020)
                {
                    for (int i = 0; i < 3; i++) to[o + i] = (byte)((from[a + i] + from[b + i] + from[c + i] + from[d + i] + 2) / 4);
                }
                else
                {
                    // Clear pixels must not darken the edges.
                    for (int i = 0; i < 3; i++)
                        to[o + i] = (byte)((from[a + i] * from[a + 3] + from[b + i] * from[b + 3] + from[c + i] * from[c + 3] +
                            from[d + i] * from[d + 3] + alpha / 2) / alpha);
                }
                to[o + 3] = (byte)((alpha + 2) / 4);
            }
        }
        return to;
    }

    static float Covered(byte[] pixels, float cutoff)
    {
        int count = 0, limit = (int)(cutoff * 255);
        for (int i = 3; i < pixels.Length; i += 4) if (pixels[i] > limit) count++;
        return count / (pixels.Length / 4f);
    }

    /// <summary>Finds the alpha above which the wanted share of the pixels lies, and scales all so that the cut falls there.</summary>
    static byte[] CoverAsMuch(byte[] pixels, float covered, float cutoff)
    {
        Span<int> count = stackalloc int[256];
        for (int i = 3; i < pixels.Length; i += 4) count[pixels[i]]++;
        float wanted = covered * pixels.Length / 4;
        int border = 255, above = count[255];
        while (border > 1 && above + count[border - 1] / 2f < wanted) above += count[--border];

        float scale = ((int)(cutoff * 255) + 1f) / border;
        byte[] scaled = (byte[])pixels.Clone();
        for (int i = 3; i < scaled.Length; i += 4) scaled[i] = (byte)Math.Min(255, MathF.Ceiling(scaled[i] * scale - 0.001f));
        return scaled;
    }
}
