namespace Client.Tests;

/// <summary>The ground of the real towns under real feet: what the baked grid promises can be walked.</summary>
public sealed class RealGroundTests : IDisposable
{
    readonly Host _host = Host.Headless();
    readonly QelWorldManager _world;

    public RealGroundTests()
    {
        RealContent.Use();
        _world = new Node("QelWorldManager").Add<QelWorldManager>();
    }

    public void Dispose() => _host.Dispose();

    [Fact]
    public void EverybodyInTownAndItsGateAreReachedOnFoot()
    {
        var database = QelWorldDatabase.Instance;
        var missed = new List<string>();
        Assert.NotEmpty(database.Cities);
        foreach (var city in database.Cities)
        {
            var map = QelDatabase.Instance.Catalog.GetMapPrefab(city.cluster)!.Instantiate();
            _world.ActiveNavGrid = QelWorldNavGrid.LoadForCluster(city.cluster);
            var people = database.NpcSpawns.Where(npc => npc.cityId == city.id).Select(npc => (Name: npc.code, npc.pos)).ToArray();
            Assert.NotEmpty(people);
            foreach (var (name, at) in people.Append(("gate", city.gateInteractPos)))
            {
                var place = new Vector3(at[0], at[1], at[2]);
                var end = Walk(new(city.spawnPos[0], city.spawnPos[1], city.spawnPos[2]), place);
                if (Vector3.Distance(end, place) > 25) missed.Add($"{city.cluster}: {name} at {place}, stopped at {end}");
            }
            EngineObject.DestroyNow(map);
        }
        Assert.Empty(missed);
    }

    /// <summary>Follows the grid's way in steps as long as a running player's, to where it ends or something is in the way.</summary>
    Vector3 Walk(Vector3 at, Vector3 goal)
    {
        const float step = 1.5f;
        var way = new List<Vector3>();
        _world.ActiveNavGrid!.FindPath(at, goal, way);
        foreach (var corner in way)
        {
            var left = new Vector2(corner.X - at.X, corner.Z - at.Z);
            for (int steps = (int)MathF.Ceiling(left.Length() / step); steps > 0; steps--)
            {
                var next = new Vector3(at.X + (corner.X - at.X) / steps, at.Y, at.Z + (corner.Z - at.Z) / steps);
                if (!_world.TrySampleWalkableStep(at, next, out float y, out _)) return at;
                at = next with { Y = y };
            }
        }
        return at;
    }
}
