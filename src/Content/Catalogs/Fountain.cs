using System.Numerics;

namespace GameData;

/// <summary>
/// The water of the dragon in the first town: out of its mouth onto the ledge below, from there in three falls into the basin. The game adds the
/// spray where they strike.
/// </summary>
static class Fountain
{
    const int Steps = 12, Sides = 8;
    static readonly Vector3 Middle = new(971.9609f, 69.0752f, 804.5667f), Mouth = new(972, 54.6f, 818), Ledge = new(972, 29, 804.8f);
    static readonly Vector3[] Basin = [new(977.8f, -33.4f, 782.4f), new(966.2f, -33.4f, 785.6f), new(957.6f, -33.4f, 789.8f)];

    /// <summary>The game fades the first two as water from the mouth, the others as falls.</summary>
    public static readonly Waterfall Fall = new()
    {
        worldPos = [Middle.X, Middle.Y, Middle.Z],
        meshes =
        [
            Stream("mouth", "dragon_pokpo1test", 1.5f, Mouth, Ledge, 0.9f, 1.7f),
            Stream("mouth_foam", "dragon_pokpo2", 2.1f, Mouth, Ledge, 1.2f, 2.6f),
            .. Basin.SelectMany((foot, i) => new[]
            {
                Stream("fall_" + i, "dragon_pokpo1test", 1.3f, Ledge + Edge(i), foot, 1.8f, 3.4f),
                Stream("foam_" + i, "dragon_pokpo2", 1.7f, Ledge + Edge(i), foot, 2.1f, 4.4f),
            }),
        ],
    };

    /// <summary>Where a fall leaves the ledge.</summary>
    static Vector3 Edge(int fall) => new(new[] { 4f, -1.5f, -6 }[fall], 1, new[] { -7f, -8, -5 }[fall]);

    /// <summary>A hose of water that leaves level and drops ever steeper, wider towards its foot.</summary>
    static WaterSheet Stream(string name, string picture, float speed, Vector3 top, Vector3 foot, float thinnest, float widest)
    {
        var (corners, uvs, triangles) = (new List<float>(), new List<float>(), new List<int>());
        var ahead = (foot - top) with { Y = 0 };
        var aside = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, ahead));
        float length = Vector3.Distance(top, foot);
        for (int i = 0; i <= Steps; i++)
        {
            float t = (float)i / Steps, radius = thinnest + (widest - thinnest) * t;
            var way = Vector3.Normalize(ahead + new Vector3(0, 2 * t * (foot.Y - top.Y), 0));
            var up = Vector3.Cross(way, aside);
            var middle = Vector3.Lerp(top, foot, t) with { Y = top.Y + (foot.Y - top.Y) * t * t } - Middle;
            for (int k = 0; k <= Sides; k++)
            {
                var (sin, cos) = MathF.SinCos(k * MathF.Tau / Sides);
                var p = middle + (aside * cos + up * sin) * radius;
                corners.AddRange([p.X, p.Y, p.Z]);
                uvs.AddRange([(float)k / Sides, (1 - t) * length / 40]);
                if (i == Steps || k == Sides) continue;
                int a = i * (Sides + 1) + k, b = a + Sides + 1;
                triangles.AddRange([a, a + 1, b, b, a + 1, b + 1]);
            }
        }
        return new() { name = "cj_wf_dr_" + name, tex = picture, scrollSpeed = speed, verts = [.. corners], uvs = [.. uvs], tris = [.. triangles] };
    }
}
