/*
 * Checks what counts as ground, bridge or obstacle, and how steps, dashes, drops and spawns use
 * that. Every case starts from a bare world with one floor whose top is at 0, reaching 400 each
 * way; the tests add named boxes, as the name decides what a collider is, and ask the world for
 * heights, steps or free places. Only the cargo test lets time pass.
 */
namespace Client.Tests;

public sealed class GroundTests : IDisposable
{
    readonly Host _host = Host.Headless();
    /// <summary>
    /// Created after the host, as field initializers run in the order they are written.
    /// </summary>
    readonly QelWorldManager _world = BareWorld.Create();

    public GroundTests() => Box("Region_0_0", new(0, -5, 0), new(400, 5, 400));
    public void Dispose() => _host.Dispose();

    static Collider Box(string name, Vector3 at, Vector3 half, float tilt = 0, Node? parent = null)
    {
        // Tilt is in degrees about Z, and half holds half extents, so an untilted box has its top
        // at at.Y + half.Y.
        var box = new Node(name, parent) { Position = at, Rotation = Angles.Euler(0, 0, tilt) }.Add<Collider>();
        box.Size = half;
        return box;
    }

    /// <summary>Words that lie in wait for each other: the name and its parents' names, and what it then is.</summary>
    [Theory]
    [InlineData("Region_3_4", "", SolidKind.Terrain)]
    [InlineData("region_3_4", "", SolidKind.None)]
    [InlineData("old_bridge", "", SolidKind.Bridge)]
    [InlineData("bridge_wall", "", SolidKind.None)]
    [InlineData("stone_steps", "", SolidKind.Bridge | SolidKind.Stair)]
    [InlineData("plank", "ferry_dock", SolidKind.Bridge)]
    [InlineData("plank", "dock_support/ferry_dock", SolidKind.None)]
    [InlineData("willow_02", "", SolidKind.Obstacle)]
    [InlineData("street_tree", "", SolidKind.None)]
    [InlineData("streetlight", "", SolidKind.Obstacle)]
    [InlineData("QelTrunkCollider", "bridge_pine", SolidKind.Obstacle | SolidKind.Slight | SolidKind.Trunk)]
    [InlineData("house", "market_stall", SolidKind.Obstacle)]
    public void NamesDecideWhatAThingIs(string name, string parents, SolidKind expected)
    {
        Node? parent = null;
        // The string lists the nearest parent first, so it is built from its end: for
        // "dock_support/ferry_dock" the ferry dock is the root and the support hangs below it.
        foreach (string p in parents.Split('/', StringSplitOptions.RemoveEmptyEntries).Reverse()) parent = new Node(p, parent);
        var collider = Box(name, new(0, 900, 0), Vector3.One, parent: parent);
        // Known is set in every result, even where the name says nothing. Case matters:
        // "Region_3_4" is terrain, "region_3_4" is not.
        Assert.Equal(expected | SolidKind.Known, SolidKinds.Of(collider));
    }

    /// <summary>Whatever words its name holds: the material of alchemy is no arch.</summary>
    [Fact]
    public void WhatLiesThereToBePickedUpIsNeitherGroundNorInTheWay()
    {
        var item = new QelGameItemDef { code = "ITEM_ETC_ARCHEMY_MATERIAL", slot = "alchemy" };
        // The item lies at 20, in the middle of the dash of 40 that must not be cut short.
        QelWorldLootDrop.SpawnItemDrop(null, new(20, 0, 0), new(), item);
        Assert.True(_world.ResolveSafeDashPath(default, Vector3.UnitX, 40, out var end, out float far, isMonster: false));
        Assert.Equal((40, 0), (far, end.Y));
    }

    [Fact]
    public void WhatFallsUnderARoofLiesUnderIt()
    {
        Box("house", new(200, 40, 0), new(40, 1, 40));
        for (int i = 0; i < 5; i++)
        {
            // Earlier packs stay where they are, so later ones must reach the floor at 0 as well,
            // not the roof at 41 or another pack.
            var pack = _world.SpawnTradeCargoDropOnGround(new(200, 0, 0), new() { code = "ITEM_ETC_TRADE" }, 1, 1, 1, isStolen: false)!;
            _host.Seconds(1, 0.1);
            Assert.Equal(0, pack.Node.Position.Y, 0.01f);
        }
    }

    [Fact]
    public void TheGroundIsTheTopmostFlatThing()
    {
        // Nothing lies at 5000, so the height passed in comes back.
        Assert.Equal(3, QelWorldManager.SampleTerrainY(new(5000, 0, 0), 3, false));
        Box("house", new(50, 20, 0), new(10, 1, 10));
        Assert.Equal(21, QelWorldManager.SampleTerrainY(new(50, 0, 0), 0, false), 0.01f);
        // With the last argument true only the land counts, and the house top at 21 is ignored.
        Assert.Equal(0, QelWorldManager.SampleTerrainY(new(50, 0, 0), 0, true), 0.01f);
        // Cos 66° is about 0.41: too steep to stand on, so the sample falls through to the land at
        // 0.
        Box("steep house", new(100, 20, 0), new(10, 1, 10), tilt: 66);   // a normal of 0.4
        Assert.Equal(0, QelWorldManager.SampleTerrainY(new(100, 0, 0), 0, false), 0.01f);
    }

    [Fact]
    public void AShadeFollowsTheSlopeAndEndsWithTheFloor()
    {
        // Tilted by 25 degrees, the half width of 10 covers only about 9.06 along X. Past that the
        // next floor is 300 below, and the cloth has to end.
        Box("Region_9_9", new(0, 300, 0), new(10, 0.01f, 30), tilt: 25);
        var shade = new GroundCloth("shade", _world.Node, new Material("QEL/VfxAlpha"));
        shade.Lay(new(0, 300, 0), Quaternion.Identity, new(30, 10));
        shade.Lay(new(0, 299.2f, 1.7f), Quaternion.Identity, new(30, 10));   // who goes on and down takes only the picture along
        var mesh = shade.Node.Need<MeshRenderer>().Mesh!;
        for (int i = 0; i < mesh.VertexCount; i++)
        {
            var at = mesh.Positions[i] + shade.Node.Position;
            bool hasFloor = MathF.Abs(at.X) < 9;
            // The top byte of the colour is its alpha: full over the floor, none beyond its edge.
            Assert.Equal(hasFloor ? 255u : 0, mesh.Colors[i] >> 24);
            if (hasFloor) Assert.InRange(at.Y - QelWorldManager.SampleTerrainY(at, 0, true), 0.1f, 0.5f);
        }
        // The second Lay went 1.7 along a cloth 10 long, so the picture shifts by 0.17 while the
        // corners stay on the slope.
        Assert.Equal(0.5f - 0.17f, mesh.Uvs[0].Y, 0.001f);
    }

    /// <summary>Height and distance of the next place beside flat ground, on what, and whether the step is taken.</summary>
    [Theory]
    [InlineData("Region_1_1", 8, 2, false)]
    [InlineData("Region_1_1", 8, 4, true)]
    [InlineData("Region_1_1", 7, 2, true)]
    [InlineData("Region_1_1", 13, 20, false)]
    [InlineData("old bridge", -20, 3, true)]
    [InlineData("old bridge", 10, 3, true)]
    [InlineData("well lantern", 2, 3, true)]   // stays on the ground below
    public void Steps(string name, float height, float distance, bool isTaken)
    {
        var start = new Vector3(0, 300, 0);
        // Flat ground that ends at X = 0 with its top at 300.
        Box("Region_9_9", start - new Vector3(10, 5, 0), new(10, 5, 30));
        // What lies below the next place: for a region a thin floor 5 lower, for a bridge or
        // lantern ground level with the start. For the drop of 20 it is left out, so the bridge is
        // what he lands on.
        if (height >= 0) Box("Region_9_8", start + new Vector3(10, -5, 0), new(10, name.StartsWith("Region") ? 0.01f : 5, 30));
        Box(name, new(10, 300 + height - 1, 0), new(10, 1, 30));
        // The step crosses the edge in its middle, half the distance on each side.
        var from = start - new Vector3(distance / 2, 0, 0);
        bool isStep = _world.TrySampleWalkableStep(from, start + new Vector3(distance / 2, 0, 0), out float y, out bool isBridge);
        // Steepness alone doesn't decide: 7 over 2 is taken, while 13 over 20 is refused though it
        // is far gentler.
        Assert.Equal(isTaken, isStep);
        // A refused step gives back the height he already has.
        Assert.Equal(!isTaken || name.Contains("lantern") ? 300 : 300 + height, y, 0.01f);
        Assert.Equal(isTaken && name.Contains("bridge"), isBridge);
    }

    [Fact]
    public void WhereABridgeEndsUnderTheLandTheLandIsWalkedOn()
    {
        // Its top is at -3, under the land at 0, so the land wins and the step isn't reported as a
        // bridge.
        Box("old bridge", new(10, -4, 0), new(10, 1, 10));
        Assert.True(_world.TrySampleWalkableStep(new(-1, 0, 0), new(1, 0, 0), out float y, out bool isBridge));
        Assert.Equal((0, false), (y, isBridge));
    }

    [Fact]
    public void WhoIsCaughtUnderALowRoofClimbsOntoIt()
    {
        // The platform spans 11 to 12 right above him. He may rise by 12 over a distance of 2,
        // where Steps refuses 8 on open land.
        Box("platform", new(0, 11.5f, 0), new(8, 0.5f, 8));
        Assert.True(_world.TrySampleWalkableStep(new(0, 0, 0), new(2, 0, 0), out float y, out _));
        Assert.Equal(12, y, 0.01f);
    }

    [Fact]
    public void ADashStopsBeforeAWall()
    {
        Box("house", new(11, 10, 0), new(1, 10, 30));
        Assert.True(_world.ResolveSafeDashPath(Vector3.Zero, Vector3.UnitX, 12, out var place, out float length, false));
        // The wall's face is at 10, so the dash keeps 6.2 away from it.
        Assert.Equal(3.8f, length, 0.01f);
        Assert.Equal(3.8f, place.X, 0.01f);
        // From 5 the wall is already nearer than that: the dash fails and the place stays where he
        // was.
        Assert.False(_world.ResolveSafeDashPath(new(5, 0, 0), Vector3.UnitX, 12, out place, out length, false));
        Assert.Equal(new Vector3(5, 0, 0), place);
        Assert.True(_world.ResolveSafeDashPath(Vector3.Zero, -Vector3.UnitX, 12, out _, out length, false));
        Assert.Equal(12, length, 0.01f);
    }

    [Fact]
    public void ATrappedPlaceIsMovedToOpenGround()
    {
        // Four walls, 20 high, close off a yard that reaches 7 each way from the origin.
        foreach (var (x, z, wide, deep) in new[] { (8, 0, 1, 8), (-8, 0, 1, 8), (0, 8, 8, 1), (0, -8, 8, 1) })
            Box("yard", new(x, 10, z), new(wide, 10, deep));
        var place = _world.FindSafeFlatGroundNear(Vector3.Zero, 260, true, false);
        Assert.True(Vector2.Distance(Vector2.Zero, new(place.X, place.Z)) > 20, place.ToString());
        var open = new Vector3(200, 0, 200);
        // A place that is already open must come back unmoved.
        Assert.True(Vector3.Distance(open, _world.FindSafeFlatGroundNear(open, 260, true, false)) < 0.01f);
        Assert.True(_world.HasOpenWalkableEgress(open, 14, 8));
        // The yard fails even with 1 as the last argument, where open land passes with 8.
        Assert.False(_world.HasOpenWalkableEgress(Vector3.Zero, 14, 1));
    }

    [Fact]
    public void NobodyIsPutDownInABush()
    {
        var map = new Node("map");
        var (place, props) = (new Vector3(200, 0, 200), new Node("PropReg_0_0", new Node("Props", map)));
        // The bush has a mesh but no collider, so rays can't find it; the search learns of it only
        // through the indexing below, which therefore has to come after it.
        new Node("thorn_bush_7", props) { Position = place, LocalScale = new(24, 13, 24) }.Add<MeshRenderer>().Mesh = Primitives.Cube;
        _world.Regions.IndexActiveMapRegions(map, new QelCityDef());
        Assert.InRange(FlatWay.Distance(place, _world.FindSafeFlatGroundNear(place, 260, true, false)), 15, 25);
        for (int i = 0; i < 20; i++) Assert.True(FlatWay.Distance(place, _world.Packs.FindSeparatedMobSpawnPos(place, 20, 0, 1, i, [])) > 14);
    }

    [Theory]
    [InlineData("fence", 1.5f, true)]
    [InlineData("fence", 6, false)]
    public void KneeHighThingsDoNotBlockASpawn(string name, float height, bool isClear)
    {
        // The fence stands on the ground at 1.7 to 2.3, inside the radius of 3 tested below; only
        // its height decides.
        Box(name, new(2, height / 2, 0), new(0.3f, height / 2, 5));
        Assert.Equal(isClear, QelWorldManager.IsSpawnClearOfSolidObstacles(Vector3.Zero, 3));
    }

    [Fact]
    public void StepsAllocateNothing()
    {
        Box("old bridge", new(0, 1, 0), new(10, 1, 10));
        void Walk()
        {
            // Forty steps from -20 to 20 lead over the land, onto the bridge, whose top is at 2,
            // and off again.
            for (int i = -20; i < 20; i++) _world.TrySampleWalkableStep(new(i, 0, 0), new(i + 1, 0, 0), out _, out _);
        }
        // Warming up first keeps one-time allocations out of the count; the 2000 steps measured
        // after it must allocate nothing.
        for (int i = 0; i < 60; i++) Walk();
        Assert.Equal(0, Garbage.Of(() =>
        {
            for (int i = 0; i < 50; i++) Walk();
        }));
    }
}
