/*
 * Supplies the per-pixel number sheets, stored row by row, on which solids are shaped. Scratch
 * lends numbered sheets that belong to the current thread, Distance turns cover into distances,
 * and Blur smooths a sheet into one the caller names. Distance works in and returns sheet 1, while
 * Blur uses sheets 3 and 4 for itself, so a caller must keep its own data out of those. A borrowed
 * sheet holds its values only until the same number is used again on that thread.
 */
namespace Artwork;

/// <summary>One number a pixel: working memory, distance and blur.</summary>
static class Grid
{
    /// <summary>
    /// Each thread has its own set, so no locking is needed. It is created inside Scratch because
    /// an initialiser here would run for one thread only.
    /// </summary>
    [ThreadStatic] static float[][]? _pool;

    /// <summary>Memory that a thread uses again and again; six sheets may be in use at once.</summary>
    public static float[] Scratch(int which, int size)
    {
        _pool ??= new float[6][];
        // A sheet grows but does not shrink, and growing replaces the array, dropping its
        // contents. It may be longer than asked for and still hold old values, so callers count by
        // w * h and not by Length.
        if (_pool[which] == null || _pool[which].Length < size) _pool[which] = new float[Math.Max(size, 160 * 160)];
        return _pool[which];
    }

    /// <summary>Exact distance to the nearest uncovered pixel.</summary>
    public static float[] Distance(float[] cover, int w, int h)
    {
        const float far = 1e9f;
        var field = Scratch(1, w * h);
        // From here to the square root the field holds squared distances: 0 on uncovered pixels,
        // and a huge number where the distance is still to be found.
        for (int i = 0; i < w * h; i++) field[i] = cover[i] >= 0.5f ? far : 0;
        int longest = Math.Max(w, h);
        // Short lines work on the stack and longer ones on the heap, to keep the stack small. The
        // array cut needs one entry more, as n stretches have n + 1 borders.
        Span<float> line = longest < 600 ? stackalloc float[longest] : new float[longest],
            cut = longest < 600 ? stackalloc float[longest + 1] : new float[longest + 1];
        Span<int> place = longest < 600 ? stackalloc int[longest] : new int[longest];
        // Squared distance splits into a column part and a row part. With the nearest gap 3 down
        // and 4 across, the column pass leaves 9 and the row pass makes it 16 + 9 = 25, whose root
        // is 5.
        for (int x = 0; x < w; x++) Pass(field, x, w, h, line, place, cut);
        for (int y = 0; y < h; y++) Pass(field, y * w, 1, w, line, place, cut);
        // The cap gives 1000 when no pixel is uncovered. The border of the sheet does not count as
        // uncovered.
        for (int i = 0; i < w * h; i++) field[i] = MathF.Sqrt(MathF.Min(field[i], 1e6f));
        return field;

        // Treats the value at each place as a parabola standing there and keeps the lowest outline
        // of them all. Entry k of place is the foot of a parabola, and cut[k] is where it starts
        // to be the lowest. The line is copied first because f is overwritten with the answer.
        static void Pass(float[] f, int start, int step, int n, Span<float> line, Span<int> place, Span<float> cut)
        {
            for (int i = 0; i < n; i++) line[i] = f[start + i * step];
            int k = 0;
            place[0] = 0;
            cut[0] = -far;
            cut[1] = far;
            for (int q = 1; q < n; q++)
            {
                float s;
                while (true)
                {
                    int p = place[k];
                    // This is where the parabolas at p and q cross: with value 0 at both 0 and 4
                    // it gives 16 / 8 = 2, the midpoint.
                    s = (line[q] + (float)q * q - line[p] - (float)p * p) / (2 * (q - p));
                    // If the new parabola wins before the last one even starts, the last one is
                    // hidden and gets dropped.
                    if (s > cut[k] || k == 0) break;
                    k--;
                }
                if (s <= cut[k])
                {
                    place[k] = q;
                    cut[k + 1] = far;
                    continue;
                }
                k++;
                place[k] = q;
                cut[k] = s;
                cut[k + 1] = far;
            }
            k = 0;
            for (int q = 0; q < n; q++)
            {
                while (cut[k + 1] < q) k++;
                // As q only grows, k only moves forward, so the work stays in step with the length
                // of the line.
                float away = q - place[k];
                f[start + q * step] = away * away + line[place[k]];
            }
        }
    }

    /// <summary>Box passes each way, three for wide ones (two leave visible squares): close to a Gaussian, cost independent of the radius.</summary>
    public static float[] Blur(float[] source, int w, int h, float radius, float[] into)
    {
        // A radius of 10 gives three passes with r = 6, a window of 13 pixels; a radius of 1 gives
        // two passes with r = 1. As r is at least 1, even a radius of 0 blurs a little.
        int passes = radius > 4 ? 3 : 2, r = Math.Max(1, (int)MathF.Round(radius * (passes == 3 ? 0.58f : 0.7f)));
        var other = Scratch(3, w * h);
        for (int pass = 0; pass < passes; pass++)
        {
            // Only the first pass reads the source. All rows are in the other sheet before Down
            // writes, so source and into may be the same array.
            var from = pass == 0 ? source : into;
            for (int y = 0; y < h; y++) Across(from, other, y * w, w, r);
            Down(other, into, w, h, r);
        }
        return into;

        static void Across(float[] from, float[] to, int start, int n, int r)
        {
            // A running sum adds the pixel that enters the window and takes off the one that
            // leaves. Places outside the row count as 0 but the divisor stays, so values fade at
            // the border: a row of ones with r = 1 starts at 2/3.
            float sum = 0, scale = 1f / (2 * r + 1);
            for (int i = 0; i <= r && i < n; i++) sum += from[start + i];
            for (int i = 0; i < n; i++)
            {
                to[start + i] = sum * scale;
                if (i + r + 1 < n) sum += from[start + i + r + 1];
                if (i - r >= 0) sum -= from[start + i - r];
            }
        }

        // All columns at once, row by row: friendly to the cache and to wide registers.
        static void Down(float[] from, float[] to, int w, int h, int r)
        {
            var sum = Scratch(4, w).AsSpan(0, w);
            // The sheet still holds the sums of the last call, so it must be cleared.
            sum.Clear();
            float scale = 1f / (2 * r + 1);
            for (int i = 0; i <= r && i < h; i++) Add(sum, from.AsSpan(i * w, w), 1);
            for (int i = 0; i < h; i++)
            {
                var row = to.AsSpan(i * w, w);
                for (int x = 0; x < w; x++) row[x] = sum[x] * scale;
                if (i + r + 1 < h) Add(sum, from.AsSpan((i + r + 1) * w, w), 1);
                if (i - r >= 0) Add(sum, from.AsSpan((i - r) * w, w), -1);
            }
        }
        static void Add(Span<float> sum, ReadOnlySpan<float> row, float sign)
        {
            for (int x = 0; x < sum.Length; x++) sum[x] += row[x] * sign;
        }
    }
}
