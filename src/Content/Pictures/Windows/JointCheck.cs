namespace Artwork;

/// <summary>Frame sides must repeat exactly, and grounds must meet themselves.</summary>
public static class JointCheck
{
    public static IEnumerable<string> Findings()
    {
        foreach (var m in new[] { Moulding.Grand, Moulding.Heavy, Moulding.Field, Moulding.Slim, Moulding.Line })
            if (Frames.Seam(m, Dress.Common) is var seam and > 2) yield return $"frame {m.Thick} thick: its sides differ by {seam} of 255";
        foreach (var tile in Pictures.All().Where(p => p.Name.Contains("_tile")).DistinctBy(p => p.Look)) foreach (bool down in new[] { false, true })
        {
            // The step across the joint is no larger than the steps inside.
            int n = tile.Bitmap.Width;
            float joint = Step(tile.Bitmap, n - 1, down), inside = Enumerable.Range(0, n - 1).Max(i => Step(tile.Bitmap, i, down));
            if (joint > inside * 1.1f + 0.3f) yield return $"{tile.Name}: a joint shows {(down ? "down" : "across")}, {joint:f1} against {inside:f1}";
        }
    }

    static float Step(SKBitmap p, int i, bool down)
    {
        int n = p.Width, next = (i + 1) % n;
        float sum = 0;
        for (int j = 0; j < n; j++)
        {
            var (a, b) = down ? (p.GetPixel(j, i), p.GetPixel(j, next)) : (p.GetPixel(i, j), p.GetPixel(next, j));
            sum += Math.Abs(a.Red - b.Red) + Math.Abs(a.Green - b.Green);
        }
        return sum / n;
    }
}
