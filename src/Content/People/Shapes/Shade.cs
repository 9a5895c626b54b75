/*
 * Darkens and tints vertex colours by casting rays from each point against one tree of triangles.
 * Bake works in two passes: the first finds and blurs the openness of each part and sums it for
 * skin by position, the second evens out the skin and writes Part.Colours in place. The passes
 * can't be joined, because a skin average needs the values of all the pieces that meet there.
 */
using System.Runtime.Intrinsics;

namespace Humans;

/// <summary>Bakes how open each point is to the sky (alpha) and a painter's touch: lighter ridges, darker hollows.</summary>
public static class Shade
{
    /// <summary>
    /// The parts in around only throw shade and are not changed. Tints multiply the colours already
    /// there, so baking a part twice darkens it twice.
    /// </summary>
    public static void Bake(List<Part> parts, IEnumerable<Part> around, int rays = 40, float reach = 3.2f, float strength = 0.85f)
    {
        parts = parts.Where(p => !p.Look.Blend).ToList();   // light neither takes nor throws shade
        var tree = MeshTree.Build([.. parts.Concat(around).SelectMany(p => p.Triangles.Select(i => p.Points[i]))]);
        var directions = Enumerable.Range(0, rays).Select(i =>
        {
            // Spreads unit directions evenly over a sphere: equal steps in z, each turned by the
            // golden angle. With 40 rays z runs from 0.975 to -0.975, in five packets of eight.
            float z = 1 - 2 * (i + 0.5f) / rays, a = i * 2.399963f, r = MathF.Sqrt(1 - z * z);
            return new Vector3(r * MathF.Cos(a), r * MathF.Sin(a), z);
        }).Chunk(8).Select(some => Eight.Of(some)).ToArray();
        var skin = new Dictionary<Vector3, (float Sum, int Count)>();
        var done = new List<(Part Part, float[] Open, float[] Hollow)>();
        foreach (var part in parts)
        {
            var openness = new float[part.Points.Length];
            var hollow = Hollows(part);
            Parallel.For(0, part.Points.Length, i =>
            {
                // Starts a little off the surface, so that a ray does not hit the triangle it
                // leaves from.
                Vector3 n = part.Normals[i], from = part.Points[i] + n * 0.035f;
                Vector256<float> open = default, all = default;
                foreach (var some in directions)
                {
                    // Adding a normal slightly longer than 1 tips the whole sphere outwards: no
                    // ray points into the surface, none has zero length, and most gather round the
                    // normal.
                    var rays = some + n * 1.02f;
                    rays /= rays.Length;
                    var weight = Vector256.Create(0.75f) + 0.25f * rays.Y;   // most light comes from above
                    all += weight;
                    // Adds the share of the reach that each ray gets; with no tree the sky is
                    // fully open.
                    open += weight * (tree?.Reach(from, rays, Vector256.Create(reach)) / reach ?? Vector256<float>.One);
                }
                // At strength 0.85 a fully blocked point keeps 0.15 and a half blocked one 0.575,
                // unless LeastLight is higher.
                openness[i] = MathF.Max(1 - (1 - Vector256.Sum(open) / Vector256.Sum(all)) * strength, part.LeastLight);
            });
            // No streaks along the edges of the mesh
            for (int round = IsSkin(part) ? 4 : 1; round > 0; round--) openness = Blurred(part, openness);
            done.Add((part, openness, hollow));
            // Positions must be exactly equal to meet in this dictionary. It is filled outside the
            // parallel loop because it is not made for concurrent writes.
            if (IsSkin(part)) for (int i = 0; i < openness.Length; i++)
            {
                var s = skin.GetValueOrDefault(part.Points[i]);
                skin[part.Points[i]] = (s.Sum + openness[i], s.Count + 1);
            }
        }
        foreach (var (part, openness, hollow) in done)
        {
            // No seams between pieces of skin
            if (IsSkin(part)) for (int i = 0; i < openness.Length; i++)
            {
                var s = skin[part.Points[i]];
                openness[i] = s.Sum / s.Count;
                hollow[i] = 0;
            }
            Parallel.For(0, part.Points.Length, i =>
            {
                float shade = openness[i];
                var c = part.Colours[i];
                float touch = 1 + Math.Clamp(hollow[i] * (IsSkin(part) ? 0.35f : 0.9f), -0.16f, 0.14f);
                // Blue fades most and red least, so shade turns warm. Alpha falls faster than
                // openness: 0.5 becomes about 0.42.
                part.Colours[i] = new(c.X * touch * (0.82f + 0.18f * shade), c.Y * touch * (0.78f + 0.22f * shade),
                    c.Z * touch * (0.76f + 0.24f * shade), MathF.Pow(shade, 1.25f));
            });
        }
    }

    /// <summary>
    /// Decides on four blur rounds and on seam averaging, so renaming the "hair" part would change
    /// how it is baked.
    /// </summary>
    static bool IsSkin(Part part) => part.Slot == Slot.None && part.Name != "hair";

    static float[] Blurred(Part part, float[] value)
    {
        var sum = value.ToArray();
        var count = Enumerable.Repeat(1, value.Length).ToArray();
        for (int t = 0; t < part.Triangles.Length; t += 3) for (int k = 0; k < 3; k++)
        {
            int a = part.Triangles[t + k], b = part.Triangles[t + (k + 1) % 3];
            // Reads only the old values, so the order of triangles does not matter. An edge shared
            // by two triangles counts twice, while the point itself counts once.
            sum[a] += value[b];
            count[a]++;
            sum[b] += value[a];
            count[b]++;
        }
        return sum.Select((s, i) => s / count[i]).ToArray();
    }

    /// <summary>Positive on ridges, negative in hollows, relative to the length of the edges.</summary>
    static float[] Hollows(Part part)
    {
        var sum = new float[part.Points.Length];
        var count = new int[part.Points.Length];
        for (int t = 0; t < part.Triangles.Length; t += 3) for (int k = 0; k < 3; k++)
        {
            int a = part.Triangles[t + k], b = part.Triangles[t + (k + 1) % 3];
            var d = part.Points[b] - part.Points[a];
            float length = d.Length() + 1e-5f;
            // A neighbour below the tangent plane gives a negative dot product, hence the minus
            // for a ridge. At b the edge runs the other way, so the sign flips.
            sum[a] -= Vector3.Dot(d, part.Normals[a]) / length;
            sum[b] += Vector3.Dot(d, part.Normals[b]) / length;
            count[a]++;
            count[b]++;
        }
        return sum.Select((s, i) => s / Math.Max(count[i], 1)).ToArray();
    }

    /// <summary>How far a ray gets, at most to its reach.</summary>
    public static float Hit(this MeshTree? solid, Vector3 from, Vector3 ray, float reach)
    {
        // The tree shortens reach through the ref; without a tree the full reach comes back.
        solid?.Ray(from, ray, backFaces: true, ref reach);
        return reach;
    }
}
