namespace Bench;

/// <summary>The worst search for a place to stand: yards in which every place is shut in, so that each is asked in all directions.</summary>
sealed class Yards : ITopic
{
    const float Yard = 14, Reach = 290;
    const int Places = 800;

    readonly Hit[] _hits = new Hit[64];

    public void Run(Table table)
    {
        using var host = Host.Headless();
        new Node("Region_0_0").Add<Collider>().Tree = MeshTree.Build(Solids.Ground());
        var middle = new Vector3(960, 0, 960);
        for (float x = -Reach; x < Reach; x += Yard)
        {
            for (float z = -Reach; z < Reach; z += Yard)
            {
                var at = middle + new Vector3(x, 8, z);
                new Node("fence") { Position = at }.Add<Collider>().Size = new(0.3f, 20, Yard / 2);
                new Node("fence") { Position = at + new Vector3(Yard / 2, 0, Yard / 2) }.Add<Collider>().Size = new(Yard / 2, 20, 0.3f);
            }
        }
        table.Milli("8,000 rays in closed yards", 5, () => Search(middle), mayAllocate: false);
    }

    /// <summary>At each place one ray for the ground, one for the room above it and eight around.</summary>
    void Search(Vector3 middle)
    {
        for (int i = 0; i < Places; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 0.7f);
            var place = middle + new Vector3(cos, 0, sin) * (260f * i / Places);
            place.Y = Solids.Height(place.X, place.Z);
            Physics.Ray(place + new Vector3(0, 24, 0), -Vector3.UnitY, 120, _hits);
            Physics.Ray(place + new Vector3(0, 1.4f, 0), Vector3.UnitY, 9.5f, _hits);
            using (Physics.BackFaces())
            {
                for (int k = 0; k < 8; k++)
                {
                    (sin, cos) = MathF.SinCos(k * MathF.PI / 4);
                    Physics.Ray(place + new Vector3(0, 8, 0), new(cos, 0, sin), 14, _hits);
                }
            }
        }
    }
}
