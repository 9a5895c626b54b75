namespace Client.Tests;

/// <summary>Hero, horse, pets and monsters: all go the same ways.</summary>
public sealed class WalkerTests : IDisposable
{
    const float Step = 0.6f;

    static readonly (string Name, Walker Walker)[] All =
    [
        ("hero", Walker.Hero), ("rider", Walker.Rider), ("wolf", new(2.25f)), ("elephant", new(4.95f)), ("fox", new(2.6f, IsWild: true)),
        ("giant", new(4.4f, IsWild: true)),
    ];

    readonly Host _host = Host.Headless();

    public void Dispose() => _host.Dispose();

    /// <summary>In Constantinople, straight from one place towards another.</summary>
    static readonly (string Where, Vector3 From, Vector3 To, bool Arrives)[] Places =
    [
        ("up the stairs of the hall", new(960, -42, 1200), new(960, -12, 1322), true),
        ("down these stairs aslant", new(930, -12, 1322), new(990, -42, 1200), true),
        ("through the south gate", new(960, -60, 190), new(960, -60, 330), true),
        ("past the corner of the bell tower", new(536, -26, 1185), new(596, -28, 1155), true),
        ("up a steep meadow", new(-945, 7, -1394), new(-936, 46, -1453), true),
        ("off the quay", new(88, -36, 964), new(38, -106, 998), false),
    ];

    [Fact]
    public void EverybodyGoesTheSameWays()
    {
        RealContent.Use();
        var world = BareWorld.Create();
        QelDatabase.Instance.Catalog.GetMapPrefab("constantinople_world")!.Instantiate();
        var grid = world.ActiveNavGrid = QelWorldNavGrid.LoadForCluster("constantinople_world")!;
        List<string> faults = [];
        foreach (var (where, from, to, arrives) in Places)
            foreach (var (name, walker) in All)
            {
                var place = OnGround(from);
                Stride? stride = walker.IsLed ? null : new();
                float offGround = 0;   // a stride may cut the corner of a step
                bool isGood = true;
                for (float left = 1.6f * FlatWay.Distance(from, to); isGood && left > 0 && FlatWay.Distance(place, to) > Step; left -= Step)
                {
                    if (walker.TryGo(place, to - place, Step, out var next, stride)) place = next;
                    offGround = MathF.Abs(OnGround(place).Y - place.Y) < 1.5f ? 0 : offGround + Step;
                    isGood = offGround < 4 && !GameSurroundings.Walking.IsBlocked(place, 1) && !GameSurroundings.Walking.IsUnderWater(place, 5);
                }
                if (!isGood || FlatWay.Distance(place, to) < 3 != arrives) faults.Add($"{name} {where}: {place}, ground {OnGround(place).Y}");
            }
        Assert.True(faults.Count == 0, string.Join('\n', faults));

        Vector3 OnGround(Vector3 at) => at with { Y = Obstacles.SampleLocalNavGroundY(at.X, at.Z, at.Y, grid) };
    }

    static void Box(string name, Vector3 middle, Vector3 half, float roll = 0) =>
        new Node(name) { Position = middle, Rotation = Angles.Euler(0, 0, roll) }.Add<Collider>().Size = half;

    /// <summary>Walls stand east of 10 and north of 10.</summary>
    [Fact]
    public void AWallLeadsAlongItAndWhoIsInItGetsOut()
    {
        Box("Region_1", new(0, -1, 0), new(200, 1, 200));
        Box("House", new(15, 10, 0), new(5, 10, 200));
        Box("House", new(0, 10, 15), new(200, 10, 5));
        foreach (var (name, walker) in All)
        {
            var place = Walk(walker, new(0, 0, -80), new(1, 0, 1), 60);
            Assert.True(place.X > 9 - walker.Radius - 1 && place.Z > -65, $"{name} at {place}");
            place = Walk(walker, place, new(1, 0, 1), 300);
            Assert.True(place.X < 10 && place.Z is < 10 and > 0, $"{name} at {place}");
            place = Walk(walker, new(9, 0, -40), -Vector3.UnitZ, 40);
            Assert.True(place.X < 10.5f - walker.Radius && place.Z < -50, $"{name} at {place}");
        }
    }

    /// <summary>It rises to the east, and something stands on it at 20. The ground behind a thin wall is not the top of a step.</summary>
    [Theory]
    [InlineData(20, 0.3f, false)]
    [InlineData(9, 0.3f, false)]
    [InlineData(14, 30, false)]   // too high to be a step
    [InlineData(7, 30, true)]
    public void OnlyStepsAreClimbedOnRisingGround(float height, float thick, bool isClimbed)
    {
        const float Slope = 10;
        float rise = MathF.Tan(Slope * Angles.ToRadians);
        Box("Region_1", new(0, -1, 0), new(200, 1, 200), Slope);
        Box("House", new(20 + thick / 2, 20 * rise + height / 2 - 10, 0), new(thick / 2, height / 2 + 10, 100));
        foreach (var (name, walker) in All)
            Assert.True(Walk(walker, new(5, 5 * rise, 0), Vector3.UnitX, 60).X > 20 == isClimbed, name);
    }

    static Vector3 Walk(Walker walker, Vector3 place, Vector3 way, int steps)
    {
        Stride? stride = walker.IsLed ? null : new();
        for (int i = 0; i < steps; i++) if (walker.TryGo(place, way, Step, out var next, stride)) place = next;
        return place;
    }

    [Fact]
    public void AStepAllocatesNothing()
    {
        Box("Region_1", new(0, -1, 0), new(200, 1, 200));
        Box("House", new(15, 10, 0), new(5, 10, 200));
        var (place, stride, wolf) = (Vector3.Zero, new Stride(), new Walker(2.25f));
        void Go(int i) => wolf.TryGo(place, FlatWay.At(i * 7 * Angles.ToRadians), Step, out place, stride);
        for (int i = 0; i < 200; i++) Go(i);
        Assert.Equal(0, Garbage.Of(() =>
        {
            for (int i = 0; i < 10_000; i++) Go(i);
        }));
    }
}
