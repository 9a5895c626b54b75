/*
 * Builds one hilly mesh collider and compares Physics.Ray and Physics.CapsuleSweep with answers
 * worked out from the same triangles without the tree. PlainRay tests the triangles one by one;
 * March pushes a sampled capsule forward by its clearance. Both answer −1 for a miss, which the
 * test also puts in place of a count of 0. Field initialisers run before the constructor body, so
 * the host and the triangles exist when the collider is added.
 */
namespace Engine.Tests;

/// <summary>Rays and sweeps over hilly ground against a slow, simple search: it finds what made-up cases don't.</summary>
public sealed class PlainSearchTests : IDisposable
{
    const int Side = 32;
    const float Cell = 15;

    readonly Host _host = Host.Headless();
    readonly Vector3[] _soup = Ground();
    readonly Hit[] _hits = new Hit[4];

    public PlainSearchTests() => new Node("ground").Add<Collider>().Tree = MeshTree.Build(_soup);
    public void Dispose() => _host.Dispose();

    static float Height(float x, float z) => 12 * MathF.Sin(x * 0.021f) * MathF.Cos(z * 0.017f) + 3 * MathF.Sin(x * 0.11f + z * 0.07f);

    /// <summary>
    /// Gives 32 × 32 cells of two triangles, 2048 in all, over 480 by 480. The corners are wound so
    /// that the cross product of the edges points up, and PlainRay takes its outside from that.
    /// </summary>
    static Vector3[] Ground()
    {
        var soup = new List<Vector3>();
        Vector3 At(int x, int z) => new(x * Cell, Height(x * Cell, z * Cell), z * Cell);
        for (int x = 0; x < Side; x++)
            for (int z = 0; z < Side; z++)
                soup.AddRange([At(x, z), At(x, z + 1), At(x + 1, z + 1), At(x, z), At(x + 1, z + 1), At(x + 1, z)]);
        return [.. soup];
    }

    [Fact]
    public void NoRayFallsThroughCornersOrEdges()
    {
        // The five spots lie on a cell's corner, sides and diagonal, where triangles meet.
        // Starting at 1 keeps them off the rim, where there is ground on one side only.
        for (int x = 1; x < Side; x++)
            for (int z = 1; z < Side; z++)
                foreach (var (fx, fz) in new[] { (0f, 0f), (0.5f, 0.5f), (0.5f, 0f), (0f, 0.5f), (0.25f, 0.25f) })
                    Assert.Equal(1, Physics.Ray(new((x + fx) * Cell, 500, (z + fz) * Cell), -Vector3.UnitY, 1000, _hits));
    }

    [Fact]
    public void RaysAndSweepsAgreeWithAPlainSearch()
    {
        var random = new Random(7);
        int touched = 0;
        for (int i = 0; i < 250; i++)
        {
            // Starts lie between 60 and 420 on ground that runs from 0 to 480, so neither the ray
            // of 60 nor the sweep of 30 reaches the rim.
            float x = 60 + random.NextSingle() * 360, z = 60 + random.NextSingle() * 360, around = random.NextSingle() * MathF.Tau;
            var from = new Vector3(x, Height(x, z) + 4, z);
            var way = Vector3.Normalize(new(MathF.Cos(around), -0.2f, MathF.Sin(around)));
            int rays = Physics.Ray(from, way, 60, _hits);
            Same(PlainRay(from, way, 60), rays == 0 ? -1 : _hits[0].Distance, 0.01f);
            int sweeps = Physics.CapsuleSweep(from, from + new Vector3(0, 7.3f, 0), 2.15f, way, 30, _hits);
            float march = March(from, 7.3f, 2.15f, way, 30);
            if (march > 0) touched++;
            Same(march, sweeps == 0 ? -1 : _hits[0].Distance, 0.03f);
        }
        Assert.True(touched > 50);
    }

    static void Same(float expected, float actual, float within) =>
        Assert.True(expected < 0 == actual < 0 && MathF.Abs(expected - actual) < within, $"expected {expected}, was {actual}");

    float PlainRay(Vector3 o, Vector3 d, float length)
    {
        double best = -1;
        for (int i = 0; i < _soup.Length; i += 3)
        {
            var n = Vector3.Cross(_soup[i + 1] - _soup[i], _soup[i + 2] - _soup[i]);
            double facing = Vector3.Dot(n, d);
            if (facing >= 0) continue;
            // For a start 10 above flat ground, looking down, n is (0, 225, 0): facing is −225,
            // the dot product is −2250, and t is 10.
            double t = Vector3.Dot(_soup[i] - o, n) / facing;
            if (t < 0 || t > length || (best >= 0 && t >= best)) continue;
            var x = o + d * (float)t;
            bool isInside = true;
            for (int k = 0; k < 3; k++)
                isInside &= Vector3.Dot(Vector3.Cross(_soup[i + (k + 1) % 3] - _soup[i + k], x - _soup[i + k]), n) >= -1e-2f;
            if (isInside) best = t;
        }
        return (float)best;
    }

    /// <summary>Moves the capsule in small steps and asks many points of its middle line.</summary>
    float March(Vector3 foot, float height, float radius, Vector3 d, float length)
    {
        var reach = new Vector3(length + radius, 60, length + radius);
        // Choosing by the first corner alone needs the extra Cell, since a triangle extends up to
        // 15 from it along x and z.
        var near = Enumerable.Range(0, _soup.Length / 3).Select(i => i * 3)
            .Where(i => Vector3.LessThanAll(Vector3.Abs(_soup[i] - foot), reach + new Vector3(Cell))).ToArray();
        for (float t = 0; t <= length;)
        {
            float gap = float.MaxValue;
            foreach (int i in near)
            {
                for (int k = 0; k <= 48; k++)
                {
                    var x = foot + d * t + new Vector3(0, height * k / 48f, 0);
                    gap = MathF.Min(gap, Vector3.Distance(x, Distances.Nearest(x, _soup[i], _soup[i + 1], _soup[i + 2])));
                    if (k == 0 && gap > radius + height + 1) break;   // the whole line is farther away
                }
            }
            if (gap <= radius + 0.001f) return t;
            // A gap of 5.15 moves a capsule of radius 2.15 on by 3. Steps stay at 0.001 or more,
            // so the loop comes to its end.
            t += MathF.Max(0.001f, gap - radius);
        }
        return -1;
    }
}
