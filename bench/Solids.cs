namespace Bench;

/// <summary>Physics queries over a town's ground: 32,768 triangles, 300 props, 30 that walk.</summary>
sealed class Solids : ITopic
{
    const int Cells = 128, Points = 4096, Land = 1;
    const float Cell = 15;

    readonly Hit[] _hits = new Hit[16];
    readonly Vector3[] _points = new Vector3[Points], _ways = new Vector3[Points];

    public static float Height(float x, float z) => 12 * MathF.Sin(x * 0.0021f) * MathF.Cos(z * 0.0017f) + 2 * MathF.Sin(x * 0.011f + z * 0.007f);

    public void Run(Table table)
    {
        using var host = Host.Headless();
        var random = new Random(5);
        var prop = MeshTree.Of(Primitives.Sphere);
        var land = new Node("Region_0_0").Add<Collider>();
        (land.Tree, land.Kind) = (MeshTree.Build(Ground()), Land);
        for (int i = 0; i < 330; i++)
        {
            var node = new Node("prop") { Position = Place(random), LocalScale = new(12 + random.NextSingle() * 20) };
            var collider = node.Add<Collider>();
            if (i < 300) collider.Tree = prop;
            else (collider.Shape, collider.Size) = (ColliderShape.Capsule, new(0.2f, 0.3f, 0));
        }
        for (int i = 0; i < Points; i++)
        {
            _points[i] = Place(random);
            var (sin, cos) = MathF.SinCos(random.NextSingle() * MathF.Tau);
            _ways[i] = new(cos, 0, sin);
        }
        Each(table, "ray 220 down", 0.5, i => Physics.Ray(_points[i] + new Vector3(0, 100, 0), -Vector3.UnitY, 220, _hits));
        Each(table, "ray 11,500 down", 0.5, i => Physics.Ray(_points[i] + new Vector3(0, 5000, 0), -Vector3.UnitY, 11500, _hits));
        Each(table, "ray 12 flat", 0.3, i => Physics.Ray(_points[i] + new Vector3(0, 6, 0), _ways[i], 12, _hits));
        Each(table, "capsule sweep 1.5", 1, i => Sweep(i, 4, 1.5f));
        Each(table, "capsule sweep 12", 4, i => Sweep(i, 4, 12));
        Each(table, "capsule sweep 12, feet on the ground", 6, i => Sweep(i, 2, 12));

        // A long way round many things asks this up to 0.7 million times.
        Each(table, "anything but land here?", 0.02, i =>
            Physics.Anything(_points[i] + new Vector3(-2, 5, -2), _points[i] + new Vector3(2, 9, 2), ignoredKinds: Land) ? 1 : 0);

        var added = new Node("added");
        table.Milli("20 prop colliders added", 2, () =>
        {
            for (int i = 0; i < 20; i++) new Node("prop", added) { Position = _points[i] }.Add<Collider>().Tree = prop;
            Physics.SyncTransforms();
        }, before: () =>
        {
            EngineObject.DestroyNow(added);
            added = new Node("added");
        });
    }

    int Sweep(int i, float above, float length)
    {
        var foot = _points[i] + new Vector3(0, above, 0);
        return Physics.CapsuleSweep(foot, foot + new Vector3(0, 7.3f, 0), 2.15f, _ways[i], length, _hits);
    }

    static void Each(Table table, string operation, double target, Func<int, int> query) => table.Micro(operation, target, Points, () =>
    {
        for (int i = 0; i < Points; i++) query(i);
    });

    static Vector3 Place(Random random)
    {
        float x = 40 + random.NextSingle() * 1840, z = 40 + random.NextSingle() * 1840;
        return new(x, Height(x, z), z);
    }

    public static Vector3[] Ground()
    {
        var soup = new List<Vector3>(Cells * Cells * 6);
        Vector3 At(int x, int z) => new(x * Cell, Height(x * Cell, z * Cell), z * Cell);
        for (int x = 0; x < Cells; x++)
            for (int z = 0; z < Cells; z++)
                soup.AddRange([At(x, z), At(x, z + 1), At(x + 1, z + 1), At(x, z), At(x + 1, z + 1), At(x + 1, z)]);
        return [.. soup];
    }
}
