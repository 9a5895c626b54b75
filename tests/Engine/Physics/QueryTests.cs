/*
 * Checks rays, sweeps, overlaps, closest points and stored mesh trees against numbers that can be
 * worked out by hand. The constructor lays out the row, and most tests look along it from From, 20
 * before the first centre, or set up something of their own far away from it. xUnit makes a new
 * instance for each case, so a test may change the row freely. Queries write into the shared _hits
 * and _found, which therefore hold only the latest answer.
 */
namespace Engine.Tests;

/// <summary>A row of one collider of each shape, 30 apart along x: two eggs (meshes), a ball, a pill, a box.</summary>
public sealed class QueryTests : IDisposable
{
    readonly Host _host = Host.Headless();
    readonly Hit[] _hits = new Hit[16];
    readonly Collider[] _found = new Collider[16];
    readonly Collider[] _row;
    static readonly Vector3 From = new(-20, 10, 0);

    public QueryTests()
    {
        // Sizes count from the middle: 5 is the ball's radius, the pill has radius 3 around a
        // middle line reaching 5 up and down, and the box reaches 4, 6 and 3 along its axes. The
        // distances expected below rest on these numbers.
        _row = [Make(0, Egg), Make(30, Egg), Make(60), Make(90), Make(120)];
        (_row[2].Shape, _row[2].Size) = (ColliderShape.Sphere, new(5, 0, 0));
        (_row[3].Shape, _row[3].Size) = (ColliderShape.Capsule, new(3, 5, 0));
        (_row[4].Shape, _row[4].Size) = (ColliderShape.Box, new(4, 6, 3));
    }

    public void Dispose() => _host.Dispose();

    static readonly Mesh Egg = Primitives.Sphere;

    static Collider Make(float x, Mesh? mesh = null)
    {
        var collider = new Node("thing") { Position = new(x, 10, 0), LocalScale = mesh ? new(12, 12, 12) : Vector3.One }.Add<Collider>();
        if (mesh) collider.SetMesh(mesh);
        return collider;
    }

    int Ray() => Physics.Ray(From, Vector3.UnitX, 200, _hits);

    [Fact]
    public void RaysReportEachColliderOnceNearestFirst()
    {
        Assert.Equal(5, Ray());
        Assert.Equal(_row, _hits.Take(5).Select(h => h.Collider));
        // Each is 20 plus the centre's x minus the reach along x: 20 + 60 − 5 = 75 for the ball,
        // 20 + 90 − 3 = 107 for the pill, 20 + 120 − 4 = 136 for the box.
        Assert.Equal([14f, 44, 75, 107, 136], _hits.Take(5).Select(h => MathF.Round(h.Distance, 1)));
        Assert.All(_hits.Take(5), h => Assert.True(h.Normal.X < -0.9f && MathF.Abs(h.Normal.Length() - 1) < 1e-3f));
        // With room for two of the five, the count is 2 and the nearest two are kept.
        Assert.Equal(2, Physics.Ray(From, Vector3.UnitX, 200, _hits.AsSpan(0, 2)));
        Assert.Equal(_row[1], _hits[1].Collider);
        var all = new List<Hit>();
        Physics.Ray(From, Vector3.UnitX, 200, all);
        Assert.Equal(_row, all.Select(h => h.Collider));
        // A ray that starts inside a shape does not report the wall it leaves through, whatever
        // the shape.
        foreach (var collider in _row) Assert.Equal(0, Physics.Ray(collider.Node.Position, Vector3.UnitZ, 20, _hits));
        // BackFaces counts until it is disposed, here after this one call. The normal then faces
        // the ray, into the egg, not outward.
        using (Physics.BackFaces()) Assert.Equal(1, Physics.Ray(new(0, 10, 0), Vector3.UnitZ, 20, _hits));
        Assert.True(_hits[0].Normal.Z < -0.9f);
    }

    /// <summary>Whatever happens to a collider, the very next query knows.</summary>
    [Theory]
    [InlineData("trigger", 4)]
    [InlineData("disabled", 4)]
    [InlineData("hidden", 4)]
    [InlineData("destroyed", 4)]
    [InlineData("moved", 4)]
    [InlineData("parent moved", 0)]
    [InlineData("there and back", 5)]
    [InlineData("shrunk", 4)]
    public void ChangesCountAtOnce(string what, int expected)
    {
        var parent = new Node("all");
        foreach (var collider in _row) collider.Node.SetParent(parent);
        // Asking before the change makes sure the world has already answered once, so that
        // anything kept from that answer would show up as stale.
        Assert.Equal(5, Ray());
        var first = _row[0];
        switch (what)
        {
            case "trigger": first.IsTrigger = true; break;
            case "disabled": first.IsEnabled = false; break;
            case "hidden": first.Node.SetActive(false); break;
            case "destroyed": EngineObject.Destroy(first.Node); break;
            case "moved": first.Node.Position += new Vector3(0, 0, 50); break;
            case "parent moved": parent.Position = new(0, 500, 0); break;
            case "there and back":
                first.Node.Position += new Vector3(0, 0, 5000);
                // This query sees the collider while it is away; without it the two moves would
                // cancel out unnoticed.
                Ray();
                first.Node.Position -= new Vector3(0, 0, 5000);
                break;
            // The box now spans y from 14.5 to 15.5, so the ray at y = 10 passes beneath it.
            case "shrunk": _row[4].Size = new(1, 0.5f, 1); _row[4].Centre = new(0, 5, 0); break;
        }
        Assert.Equal(expected, Ray());
    }

    [Fact]
    public void SweepsStopAtTheSurfaceAndKnowContact()
    {
        Assert.Equal(5, Physics.SphereSweep(From, 1, Vector3.UnitX, 200, _hits));
        Assert.Equal([13f, 43, 74, 106, 135], _hits.Take(5).Select(h => MathF.Round(h.Distance, 1)));
        // Each side is half a unit less than the shape's reach plus the ball's radius, such as 5.5
        // against 5 + 1, so the sweep starts in contact. It then answers distance 0 and a normal
        // from the shape towards the ball, not one against the motion.
        foreach (var (collider, side) in new[] { (_row[2], 5.5f), (_row[3], 3.5f), (_row[4], 4.5f) })
        {
            Assert.Equal(1, Physics.SphereSweep(collider.Node.Position - new Vector3(side, 0, 0), 1, Vector3.UnitZ, 5, _hits));
            Assert.True(_hits[0].Distance == 0 && _hits[0].Normal.X < -0.99f);
        }
        // From the very middle of the box the nearest faces are the two along z, 3 away; the
        // normal expected is the one against the motion.
        Assert.Equal(1, Physics.SphereSweep(_row[4].Node.Position, 1, Vector3.UnitZ, 5, _hits));
        Assert.True(_hits[0].Distance == 0 && _hits[0].Normal.Z < -0.99f);

        // From within a mesh its walls are not there, unless back faces count.
        Assert.Equal(0, Physics.SphereSweep(new(0, 10, 0), 1, Vector3.UnitZ, 30, _hits));
        using (Physics.BackFaces()) Assert.Equal(1, Physics.SphereSweep(new(0, 10, 0), 1, Vector3.UnitZ, 30, _hits));
        Assert.True(_hits[0].Normal.Z < -0.5f && _hits[0].Distance > 4);
    }

    [Fact]
    public void TheFloorUnderTheFeetIsContactFromBelow()
    {
        var floor = new Node("floor") { Position = new(0, -0.5f, 300), LocalScale = new(100, 1, 100) }.Add<Collider>();
        // The pill's lowest point is at 2 − 2.15 = −0.15, a little inside the floor. Moving along
        // x it must still be told of the floor, with a normal that points up.
        int count = Physics.CapsuleSweep(new(0, 2, 300), new(0, 9.3f, 300), 2.15f, Vector3.UnitX, 5, _hits);
        Assert.Equal(1, count);
        Assert.Equal(floor, _hits[0].Collider);
        Assert.True(_hits[0].Distance == 0 && _hits[0].Normal.Y > 0.9f);
        floor.Size = new(0.5f, 0, 0.5f);   // a sheet without thickness carries too
        Assert.Equal(1, Physics.SphereSweep(new(0, 9, 300), 1, -Vector3.UnitY, 20, _hits));
        // The sheet lies at y = −0.5, and the ball's underside starts at 9 − 1 = 8.
        Assert.Equal(8.5f, _hits[0].Distance, 0.01f);
        Assert.Equal(1, Physics.Ray(new(0, 9, 300), -Vector3.UnitY, 20, _hits));
        Assert.True(_hits[0].Normal.Y > 0.9f);
    }

    /// <summary>Told a face along the way, a walker would walk into the house; told the one across it, he would hang at the corner.</summary>
    [Fact]
    public void WhoBrushesACornerIsTurnedAside()
    {
        const float radius = 2.15f, beside = 1.5f;
        var house = Make(600);
        house.Size = new(5, 10, 5);
        foreach (int quarter in new[] { 0, 90, 180, 270 })
        {
            foreach (int side in new[] { -1, 1 })
            {
                var turn = Angles.Yaw(quarter);
                // The middle line passes 1.5 outside the wall, less than the radius, so the pill
                // meets the upright edge. There the normal's z is 1.5 / 2.15 = 0.70 and its x
                // −0.72, and the way is 20 − 5 − 1.54 = 13.46. The house is square, so a quarter
                // turn changes only the direction of approach.
                var foot = house.Node.Position + Vector3.Transform(new(-20, -3, side * (5 + beside)), turn);
                Assert.Equal(1, Physics.CapsuleSweep(foot, foot + new Vector3(0, 7, 0), radius, Vector3.Transform(Vector3.UnitX, turn), 40, _hits));
                var normal = Vector3.Transform(_hits[0].Normal, Quaternion.Conjugate(turn));
                Assert.Equal(side * beside / radius, normal.Z, 0.01f);
                Assert.True(normal.X < -0.7f && _hits[0].Distance is > 13 and < 15);
            }
        }
    }

    /// <summary>By this the game tells a stair from a wall.</summary>
    [Theory]
    [InlineData(0.5f, 0.5f)]   // the edge lies so far below the middle of the round end, in radii
    [InlineData(-0.5f, 0)]
    public void AnEdgeUnderTheRoundEndLifts(float below, float lift)
    {
        var stair = Make(600);
        stair.Size = new(5, 10, 5);
        // The stair's top is at y = 20. With 0.5 the round end's middle is at 21, the edge 1 below
        // it, and 1 / 2 gives the lift of 0.5. With −0.5 it is at 19, so the straight part meets
        // the upright face and nothing lifts.
        var low = new Vector3(580, 20 + below * 2, 0);
        Assert.Equal(1, Physics.CapsuleSweep(low, low + new Vector3(0, 7, 0), 2, Vector3.UnitX, 40, _hits));
        Assert.Equal(lift, _hits[0].Normal.Y, 0.01f);
    }

    [Fact]
    public void OverlapsFindSurfacesAndTheInsideOfBoxes()
    {
        Assert.Equal(1, Physics.SphereOverlap(new(5, 10, 0), 2, _found));
        // The egg's surface is 6 away from its middle, out of reach of a radius of 2, and a mesh
        // has no solid inside to be found.
        Assert.Equal(0, Physics.SphereOverlap(new(0, 10, 0), 2, _found));
        Assert.Equal(1, Physics.CapsuleOverlap(new(120, 9, 0), new(120, 11, 0), 1, _found));
        Assert.Equal(_row[4], _found[0]);
        Assert.True(Physics.Anything(new(110, 0, -5), new(130, 20, 5)));
        _row[4].Kind = 6;
        // The argument is a mask, not the number of a kind: kind 6 still counts with 1 and is
        // passed over with 4.
        Assert.True(Physics.Anything(new(110, 0, -5), new(130, 20, 5), ignoredKinds: 1));
        Assert.False(Physics.Anything(new(110, 0, -5), new(130, 20, 5), ignoredKinds: 4));
    }

    [Theory]
    [InlineData(2, 1, 0.5f, 8)]
    [InlineData(-2, 1, 1, 8)]
    public void UnevenAndMirroredMeshesKeepTheirOutside(float x, float y, float z, float distance)
    {
        var egg = Make(0, Egg);
        egg.Node.Position = new(0, 10, 400);
        // Along x the egg reaches 6 × 2 = 12, so from x = 20 the ray travels 8. A negative scale
        // reverses the winding of the triangles, yet the normal must still point outward.
        egg.Node.LocalScale = new Vector3(x, y, z) * 12;
        var east = new Vector3(20, 10, 400);
        Assert.Equal(1, Physics.Ray(east, -Vector3.UnitX, 60, _hits));
        Assert.Equal(distance, _hits[0].Distance, 0.1f);
        Assert.True(_hits[0].Normal.X > 0.3f);
        Assert.Equal(1, Physics.SphereSweep(east, 1, -Vector3.UnitX, 60, _hits));
        Assert.Equal(distance - 1, _hits[0].Distance, 0.2f);
    }

    [Fact]
    public void ClosestPointsAndKinds()
    {
        Assert.Equal(new Vector3(65, 10, 0), _row[2].ClosestPoint(new(80, 10, 0)));
        Assert.Equal(new Vector3(116, 12, 3), _row[4].ClosestPoint(new(100, 12, 9)));
        Assert.True(Vector3.Distance(new(6, 10, 0), _row[0].ClosestPoint(new(10, 10, 0))) < 0.1f);
        // A Kind set by hand does not outlast a new name or a new parent; for these names it reads
        // 0 afterwards.
        _row[0].Kind = 7;
        Assert.Equal(7, _row[0].Kind);
        _row[0].Node.Name = "bridge";
        Assert.Equal(0, _row[0].Kind);
        _row[0].Kind = 8;
        _row[0].Node.SetParent(new Node("pier"));
        Assert.Equal(0, _row[0].Kind);
    }

    /// <summary>A damaged number must not hold the game up.</summary>
    [Theory]
    [InlineData(1e30f)]
    [InlineData(float.PositiveInfinity)]
    [InlineData(float.NegativeInfinity)]
    [InlineData(float.NaN)]
    public void FarBeyondTheWorldIsNothing(float x)
    {
        // The collider with the damaged position drops out, and the other four must still be
        // found.
        _row[0].Node.Position = new(x, 10, 0);
        Assert.Equal(4, Ray());
        Assert.Equal(0, Physics.Ray(new(x, 20, 0), -Vector3.UnitY, 2, _hits));
        Assert.False(Physics.Anything(new(x, 20, 5), new(x, 21, 6)));
    }

    [Fact]
    public void QueriesAllocateNothing()
    {
        var mover = _row[0].Node;
        Assert.Equal(0, Garbage.Of(() =>
        {
            for (int i = 0; i < 1000; i++)
            {
                // The move makes each round take in a change as well, so its cost is measured
                // along with that of the queries.
                mover.Position += new Vector3(0, 0, 0.01f);
                Ray();
                Physics.CapsuleSweep(new(0, 4, 0), new(0, 9, 0), 2, Vector3.UnitX, 60, _hits);
                Physics.SphereOverlap(new(5, 10, 0), 2, _found);
            }
        }));
    }

    [Fact]
    public void ATreeSurvivesItsFile()
    {
        var tree = MeshTree.Of(Egg)!;
        byte[] bytes = tree.ToBytes();
        Assert.Equal(bytes, MeshTree.Read(bytes).ToBytes());
        Assert.Throws<InvalidDataException>(() => MeshTree.Read(bytes.AsSpan(0, bytes.Length - 4).ToArray()));
    }

    /// <summary>Its loops would read beside it, or never end.</summary>
    [Theory]
    [InlineData(20, 0)]   // the first branch leads to itself
    [InlineData(20, int.MaxValue)]
    [InlineData(20, -1)]
    [InlineData(36, 1)]   // it has triangles instead of branches, which nothing leads to then
    [InlineData(36, -1)]
    [InlineData(52, int.MaxValue)]
    public void ADamagedTreeIsRefused(int at, int number)
    {
        byte[] bytes = MeshTree.Of(Egg)!.ToBytes();
        // Four bytes are overwritten and the length stays the same, so the refusal has to come
        // from checking the contents.
        BitConverter.TryWriteBytes(bytes.AsSpan(at), number);
        Assert.Throws<InvalidDataException>(() => MeshTree.Read(bytes));
    }
}
