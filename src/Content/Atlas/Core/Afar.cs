using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Atlas;

/// <summary>
/// Surfaces as the plans show them, from so high that a whole pattern is a few pixels wide. The card would shrink them anew for every plan.
/// </summary>
static class Afar
{
    const int Wide = 256;
    static readonly ConditionalWeakTable<SKBitmap, SKBitmap> Known = [];
    static readonly ConditionalWeakTable<SKBitmap[], SKBitmap[]> Stacks = [];

    public static SKBitmap? Of(SKBitmap? near) => near is { Width: > Wide } ? Known.GetValue(near, Shrink) : near;
    public static SKBitmap[] Of(SKBitmap[] layers) => Stacks.GetValue(layers, near => [.. near.Select(one => Of(one)!)]);

    static SKBitmap Shrink(SKBitmap near)
    {
        int step = near.Width / Wide, high = near.Height / step;
        var far = new SKBitmap(Wide, high, near.ColorType, near.AlphaType);
        ReadOnlySpan<byte> from = near.GetPixelSpan();
        var to = far.GetPixelSpan();
        for (int y = 0; y < high; y++) for (int x = 0; x < Wide; x++)
        {
            var sum = Vector4.Zero;
            for (int j = 0; j < step; j++) for (int i = 0; i < step; i++)
            {
                int k = ((y * step + j) * near.Width + x * step + i) * 4;
                var c = new Vector4(from[k], from[k + 1], from[k + 2], from[k + 3]);
                sum += c * (c with { W = 1 });   // light adds up, not its numbers
            }
            sum /= step * step;
            var mean = Vector4.SquareRoot(sum) with { W = sum.W } + new Vector4(0.5f);
            for (int c = 0; c < 4; c++) to[(y * Wide + x) * 4 + c] = (byte)mean[c];
        }
        GC.KeepAlive(near);
        return far;
    }
}
