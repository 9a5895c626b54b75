using System.Collections.Concurrent;
using static Artwork.Shapes;

namespace Artwork;

/// <summary>A person from eleven joints as one outline, for deeds, moods and skills.</summary>
static class Stances
{
    /// <summary>head, neck, hips, then elbow and hand of the far and the near arm, then knee and foot of the far and the near leg.</summary>
    static readonly Dictionary<string, float[]> Poses = new()
    {
        ["stand"] = [50, 16, 50, 30, 50, 56, 38, 42, 36, 56, 62, 42, 64, 56, 45, 76, 44, 98, 56, 76, 57, 98],
        ["walk"] = [52, 15, 50, 30, 48, 56, 36, 44, 44, 56, 64, 42, 70, 54, 36, 74, 24, 92, 62, 74, 66, 98],
        ["run"] = [62, 14, 56, 29, 46, 55, 42, 28, 30, 42, 70, 44, 84, 34, 26, 64, 6, 78, 66, 66, 74, 92],
        ["sit"] = [50, 18, 50, 34, 50, 66, 32, 52, 28, 70, 68, 52, 72, 70, 18, 76, 56, 88, 82, 76, 44, 90],
        ["cheer"] = [50, 22, 50, 36, 50, 60, 30, 28, 20, 6, 70, 28, 80, 6, 42, 78, 40, 98, 58, 78, 60, 98],
        ["wave"] = [46, 18, 48, 32, 48, 58, 34, 44, 32, 60, 68, 30, 74, 6, 43, 78, 42, 98, 55, 78, 56, 98],
        ["bow"] = [22, 42, 36, 40, 62, 52, 34, 58, 24, 66, 44, 58, 28, 70, 60, 76, 60, 98, 68, 76, 70, 98],
        ["salute"] = [50, 18, 50, 32, 50, 58, 30, 46, 46, 42, 70, 46, 54, 42, 44, 78, 43, 98, 56, 78, 57, 98],
        ["weep"] = [40, 36, 48, 48, 62, 70, 36, 62, 34, 46, 44, 66, 42, 48, 42, 88, 70, 94, 46, 92, 78, 94],
        ["point"] = [44, 18, 44, 32, 42, 58, 30, 44, 22, 56, 64, 32, 90, 28, 30, 76, 18, 96, 58, 72, 64, 96],
        ["strike"] = [48, 24, 48, 38, 44, 62, 34, 24, 50, 8, 62, 24, 56, 6, 26, 74, 12, 94, 64, 72, 70, 96],
        ["lunge"] = [56, 24, 50, 36, 38, 58, 36, 46, 28, 36, 70, 38, 92, 36, 20, 74, 2, 92, 64, 66, 68, 94],
        ["kick"] = [34, 22, 40, 34, 46, 56, 26, 44, 14, 36, 54, 30, 64, 18, 34, 72, 22, 92, 68, 60, 92, 72],
        ["shoot"] = [46, 22, 46, 36, 46, 60, 62, 34, 84, 30, 30, 32, 50, 31, 30, 78, 20, 98, 60, 76, 66, 98],
        ["cast"] = [42, 20, 42, 34, 42, 60, 60, 32, 78, 24, 58, 42, 78, 36, 34, 80, 30, 98, 52, 78, 56, 98],
        ["fall"] = [14, 66, 26, 72, 54, 78, 32, 58, 44, 50, 30, 86, 46, 92, 70, 64, 84, 78, 74, 84, 96, 88],
        ["fly"] = [80, 26, 68, 34, 46, 46, 78, 46, 94, 50, 58, 22, 44, 14, 30, 54, 10, 58, 34, 62, 14, 74],
        ["guard"] = [50, 22, 48, 36, 44, 60, 62, 42, 72, 36, 58, 50, 72, 50, 28, 74, 20, 96, 58, 74, 62, 96],
    };

    static readonly ConcurrentDictionary<string, SKPath> Outlines = new();

    public static SKPath Of(string pose) => Outlines.GetOrAdd(pose, p =>
    {
        var o = Outline(p);
        _ = o.Bounds;
        return o;
    });

    static SKPath Outline(string pose, float thick = 1.1f)
    {
        var p = Poses[pose];
        float t = 13 * thick;
        SKPoint P(int i) => new(p[i * 2], p[i * 2 + 1]);
        SKPath Limb(float w0, float w1, params SKPoint[] at) => Stroke(w0, (w0 + w1) * 0.55f, w1, at.SelectMany(q => new[] { q.X, q.Y }).ToArray());
        SKPoint neck = P(1), hips = P(2), mid = new((neck.X + hips.X) / 2, (neck.Y + hips.Y) / 2);
        float side = P(0).X >= hips.X - 1 ? 1 : -1;
        SKPath Joint(int i, float r) => Disc(P(i).X, P(i).Y, r * t);
        SKPath Foot(int i) => Oval(P(i).X + side * t * 0.3f, P(i).Y, t * 0.55f, t * 0.3f);
        SKPath[] parts =
        [
            Limb(t * 0.85f, t * 0.5f, neck, P(3), P(4)), Limb(t * 0.85f, t * 0.5f, neck, P(5), P(6)), Limb(t * 1.1f, t * 0.5f, hips, P(7), P(8)),
            Limb(t * 1.1f, t * 0.5f, hips, P(9), P(10)),
            Limb(t * 1.5f, t * 1.2f, neck, mid, hips), Joint(1, 0.72f), Joint(2, 0.66f), Joint(4, 0.36f), Joint(6, 0.36f), Joint(7, 0.36f),
            Joint(9, 0.36f), Foot(8), Foot(10),
            Disc(P(0).X, P(0).Y, 9.5f * thick), Disc(P(0).X - side * 4, P(0).Y - 11 * thick, 4 * thick),
            Limb(7, 2, new(neck.X, neck.Y - 3), new(neck.X - side * 17, neck.Y - 2), new(neck.X - side * 34, neck.Y + 7)),   // a scarf flies behind
        ];
        return parts.Aggregate((a, b) => a.And(b));
    }
}
