using Atlas;
using Client;
using Grid = Atlas.Grid;
using Hit = Engine.Hit;

namespace Content.Tests;

/// <summary>The smallest town all the way into the running engine.</summary>
public sealed class MapTests : IDisposable
{
    static readonly Cluster Den = Cluster.All.Single(c => c.Name == "thiefden_world");
    static readonly Lazy<Template> Made = new(() =>
    {
        var files = new MapTemplate(Den).Files().ToArray();
        return TemplateFile.Read(files[0].Bytes.Span, "thiefden_world", name => new Texture(name, 1, 1));
    });

    readonly Host _host = Host.Headless();
    readonly Node _map;
    readonly Hit[] _hits = new Hit[32];

    public MapTests() => _map = Made.Value.Instantiate();
    public void Dispose() => _host.Dispose();

    [Fact]
    public void TheGameFindsNothingToComplainOf() => Assert.Empty(new ClusterCheck(Den).Findings);

    [Fact]
    public void RegionsHangWhereStreamingLooksForThem()
    {
        foreach (string child in new[] { "Terrain", "Props", "Scenery" }) Assert.NotNull(_map.Find(child));
        foreach (var patch in Den.Patches)
        {
            var ground = _map.Find($"Terrain/{patch.GroundName}")!;
            Assert.Equal(patch.Low, ground.LocalPosition);
            Assert.Equal(patch.Things.Length, _map.Find($"Props/{patch.ThingsName}")!.ChildCount);
        }
    }

    [Fact]
    public void GridHeightsAreThoseOfTheFinishedColliders()
    {
        var (grid, random) = (Den.Grid, new Random(5));
        for (int i = 0; i < 500; i++)
        {
            int x = random.Next(grid.Wide), z = random.Next(grid.Deep), cell = x + z * grid.Wide;
            if (grid.Flags[cell] == Grid.Shut) continue;
            var middle = grid.Middle(x, z);
            int count = Physics.Ray(middle with { Y = grid.Heights[cell] + 6 }, -Vector3.UnitY, 12, _hits);
            Assert.True(_hits.Take(count).Any(h => MathF.Abs(h.Point.Y - grid.Heights[cell]) < 2), $"no floor at {middle}");
        }
    }

    [Fact]
    public void SmallPlantsStandOnTheGround()
    {
        var plants = SceneryData.Read(Made.Value.Data).Plants;
        int seen = 0;
        for (int field = 0; field < plants.Fields.Length - 1; field++)
        {
            int x = field % plants.Wide, z = field / plants.Wide;
            foreach (var plant in plants.In(x, z) is { Length: > 3 } some ? some[..3] : [])
            {
                var at = new Vector3(plants.From.X + (x + plant.X / 256f) * plants.Side, plant.Y / 16f,
                    plants.From.Y + (z + plant.Z / 256f) * plants.Side);
                int count = Physics.Ray(at + Vector3.UnitY * 6, -Vector3.UnitY, 12, _hits);
                Assert.True(_hits.Take(count).Any(h => MathF.Abs(h.Point.Y - at.Y) < 2), $"no ground at {at}");
                seen++;
            }
        }
        Assert.True(seen > 100);
    }

    [Fact]
    public void CopiesShareTheirMeshes()
    {
        var renderers = new List<MeshRenderer>();
        _map.Find("Props")!.Collect(renderers);
        Assert.True(renderers.Select(r => r.Mesh).Distinct().Count() < renderers.Count / 2);
    }
}
