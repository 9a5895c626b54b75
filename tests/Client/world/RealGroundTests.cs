namespace Client.Tests;

/// <summary>The ground of the real towns under real feet: what the baked grid promises can be walked.</summary>
public sealed class RealGroundTests : IDisposable
{
    readonly Host _host = Host.Headless();
    readonly QelWorldManager _world;

    public RealGroundTests()
    {
        RealContent.Use();
        _world = BareWorld.Create();
    }

    public void Dispose() => _host.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void EverybodyInTownItsGateAndItsStairsAreReachedOnFootAndOnHorseback(bool isMounted)
    {
        var database = QelWorldDatabase.Instance;
        var missed = new List<string>();
        Assert.NotEmpty(database.Cities);
        foreach (var city in database.Cities)
        {
            var map = QelDatabase.Instance.Catalog.GetMapPrefab(city.cluster)!.Instantiate();
            _world.ActiveNavGrid = QelWorldNavGrid.LoadForCluster(city.cluster);
            var people = database.NpcSpawns.Where(npc => npc.cityId == city.id).Select(npc => (Name: npc.code, npc.pos)).ToArray();
            Assert.True(people.Length > 0 || city.cityMapTex.Length == 0, city.code);   // lands may be empty, towns not
            foreach (var (name, at) in people.Append(("gate", city.gateInteractPos)).Concat(Decks(_world.ActiveNavGrid!)))
            {
                var place = At(at);
                var end = Walk(At(city.spawnPos), place, isMounted);
                if (Vector3.Distance(end, place) > 25) missed.Add($"{city.cluster}: {name} at {place}, stopped at {end}");
            }
            EngineObject.DestroyNow(map);
        }
        Assert.Empty(missed);
    }

    /// <summary>Maps change, and a game left at an edge that is gone must not go on in the void.</summary>
    [Fact]
    public void ASavedPlaceOffTheMapIsForgotten()
    {
        var city = QelWorldDatabase.Instance.GetCity(Towns.Jangan)!;
        float edge = (city.minRx - city.originRx) * QelRegionStreamBucket.Size;
        Assert.NotNull(QelWorldManager.SavedPlaceIn(city, new() { hasWorldPos = true, posX = edge + 1 }));
        Assert.Null(QelWorldManager.SavedPlaceIn(city, new() { hasWorldPos = true, posX = edge - 1 }));
    }

    /// <summary>A house may have been built there since, or the sea be deep: he came back to the same spot, and no way led out.</summary>
    [Fact]
    public void WhoLeftTheGameWhereNobodyCanStandReturnsWhereHeCanWalkIntoTown()
    {
        var city = _world.CurrentCity = QelWorldDatabase.Instance.GetCity(Towns.Constantinople)!;
        QelDatabase.Instance.Catalog.GetMapPrefab(city.cluster)!.Instantiate();
        var grid = _world.ActiveNavGrid = QelWorldNavGrid.LoadForCluster(city.cluster)!;
        var town = At(city.spawnPos);
        int left = 0;
        for (int x = 0; x < grid.Width; x += 25)
            for (int z = 0; z < grid.Height; z += 25)
            {
                var place = grid.CellToWorld(x, z);
                if (grid.GetCellFlag(place.X, place.Z) != 0) continue;
                var back = _world.SafeGround.RescueSavedSpawnIfTrappedInWall(place);
                Assert.True(Vector3.Distance(Walk(back, town, isMounted: false), town) < 25, $"{place}, back at {back}");
                left++;
            }
        Assert.True(left > 50);
    }

    /// <summary>
    /// From the quay his goal was looked for at the height of his feet: the picture stood still until every other place had been tried. From the
    /// paved terrace the search followed the land under the paving, and he trotted to and fro at the parapet beside the stairs.
    /// </summary>
    [Theory]
    [InlineData("constantinople_world", 1282, -36, 718, 1602, 24, 951)]
    [InlineData("donwhang_world", 1020, 63.2f, 1636, 967.5f, 39, 1537.5f)]
    public void WhoIsSentToAnotherHeightIsLedToTheVeryPlace(string map, float x, float y, float z, float toX, float toY, float toZ)
    {
        QelDatabase.Instance.Catalog.GetMapPrefab(map)!.Instantiate();
        Vector3 start = new(x, y, z), goal = new(toX, toY, toZ);
        var way = new List<Vector3>();
        new LocalPath().TryBuildLocalPhysicsPath(start, goal, QelWorldNavGrid.LoadForCluster(map), isWide: false, isMounted: false, way,
            out bool isExact);
        Assert.True(isExact && Vector3.Distance(way[^1], goal) < 3, string.Join(" ", way));
    }

    /// <summary>From the shore he ran aslant to a pier, into the water beside it.</summary>
    [Fact]
    public void AWayOntoAPierLeadsOverGroundAllAlong()
    {
        QelDatabase.Instance.Catalog.GetMapPrefab("constantinople_world")!.Instantiate();
        var grid = QelWorldNavGrid.LoadForCluster("constantinople_world");
        var way = new List<Vector3>();
        Vector3 from = new(354, -36, 841), pier = new(233, -36, 953);
        Assert.True(new LocalPath().TryBuildLocalPhysicsPath(from, pier, grid, isWide: false, isMounted: false, way, out bool isExact) && isExact);
        foreach (var to in way)
        {
            for (int i = 0; i <= 100; i++)
            {
                var on = Vector3.Lerp(from, to, i / 100f);
                if (!Obstacles.TrySampleBridgeGroundY(on.X, on.Z, on.Y, out float y)) y = Obstacles.SampleLocalNavGroundY(on.X, on.Z, on.Y, grid);
                Assert.True(y > -43, $"{on} at {y}");
            }
            from = to;
        }
    }

    /// <summary>The Tiger Queen met a corner that is blocked for monsters, stood before it, gave up and healed.</summary>
    [Fact]
    public void AWayForMonstersKeepsOffBlockedGround()
    {
        QelDatabase.Instance.Catalog.GetMapPrefab("jangan_world")!.Instantiate();
        var grid = QelWorldNavGrid.LoadForCluster("jangan_world")!;
        var way = new List<Vector3>();
        Vector3 from = new(-120.7f, 5.9f, 3000), to = new(-44, 12.7f, 2846);
        Assert.False(grid.IsOpenBetween(from, to));
        new LocalPath(staysOnMap: true).TryBuildLocalPhysicsPath(from, to, grid, isWide: false, isMounted: false, way, out bool isExact);
        Assert.True(isExact && way.Count > 1);
        foreach (var corner in way)
        {
            for (float along = 0; along <= 1; along += 0.001f)
                Assert.NotEqual(0, grid.GetCellFlag(float.Lerp(from.X, corner.X, along), float.Lerp(from.Z, corner.Z, along)));
            from = corner;
        }
    }

    /// <summary>It fell into the water beside the pier, where nobody saw or reached it.</summary>
    [Fact]
    public void WhatIsThrownDownAtTheEdgeOfAPierLiesOnIt()
    {
        QelDatabase.Instance.Catalog.GetMapPrefab("constantinople_world")!.Instantiate();
        _world.ActiveNavGrid = QelWorldNavGrid.LoadForCluster("constantinople_world");
        for (int i = 0; i < 20; i++)
        {
            var pack = _world.SpawnTradeCargoDropOnGround(new(158, -35.85f, 947), new() { code = "ITEM_ETC_TRADE" }, 1, 1, 1, isStolen: false)!;
            _host.Seconds(1, 0.1);
            Assert.InRange(pack.Node.Position.Y, -36, -35.7f);
        }
    }

    /// <summary>Posts that stood out before the rail held whoever ran at an angle against it.</summary>
    [Fact]
    public void ABridgesRailingLeadsAlongIt()
    {
        var map = QelDatabase.Instance.Catalog.GetMapPrefab("hotan_world")!.Instantiate();
        var solids = new List<Collider>();
        map.Collect(solids);
        var bridge = solids.Find(solid => solid.Node.Name.StartsWith("stone_bridge"))!;
        var start = bridge.Bounds.Centre with { Y = bridge.Bounds.Max.Y };
        foreach (float side in new[] { -1, 1 })
        {
            var place = start;
            for (int i = 0; i < 100; i++)
            {
                place = GameSurroundings.Walking.ApplyWallSlide(place, new(1, 0, side), 0.5f, isMounted: false);
                Assert.True(_world.TrySampleWalkableStep(place, place, out place.Y, out _));
            }
            Assert.True(place.X - start.X > 30, $"{place - start}");
        }
    }

    static Vector3 At(float[] position) => QelWorldDatabase.Position(position)!.Value;

    /// <summary>Stairs, bridges and piers: a place on each, or several.</summary>
    static IEnumerable<(string Name, float[] At)> Decks(QelWorldNavGrid grid)
    {
        float region = grid.CellSize * grid.CellsPerReg;
        for (float x = (grid.MinRx - grid.OriginRx) * region; x < (grid.MaxRx - grid.OriginRx + 1) * region; x += 4 * grid.CellSize)
            for (float z = (grid.MinRy - grid.OriginRy) * region; z < (grid.MaxRy - grid.OriginRy + 1) * region; z += 4 * grid.CellSize)
                if (grid.GetCellFlag(x, z) == 3 && grid.TryGetBakedTerrainY(x, z, out float y)) yield return ("deck", [x, y, z]);
    }

    /// <summary>Follows the grid's way in steps as long as a running player's, along walls, to where it ends or something is in the way.</summary>
    Vector3 Walk(Vector3 at, Vector3 goal, bool isMounted)
    {
        const float step = 1.5f;
        var way = new List<Vector3>();
        _world.ActiveNavGrid!.FindPath(at, goal, way);
        foreach (var corner in way)
        {
            for (int steps = (int)(1.5f * Left(at, corner) / step) + 4; steps > 0 && Left(at, corner) > 0.1f; steps--)
            {
                var next = GameSurroundings.Walking.ApplyWallSlide(at, (corner - at) with { Y = 0 }, MathF.Min(step, Left(at, corner)), isMounted);
                if (!_world.TrySampleWalkableStep(at, next, out float y, out _)) return at;
                at = next with { Y = y };
            }
        }
        return at;

        static float Left(Vector3 at, Vector3 corner) => Vector2.Distance(new(at.X, at.Z), new(corner.X, corner.Z));
    }
}
