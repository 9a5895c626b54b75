namespace Client.Tests;

public sealed class PetStepsTests : IDisposable
{
    const float Radius = 2.25f;

    readonly Host _host = Host.Headless();

    /// <summary>Walls stand east of 10 and north of 10, with ground below.</summary>
    public PetStepsTests()
    {
        Box("Region_1", new(0, -1, 0), new(200, 1, 200));
        Box("House", new(15, 10, 0), new(5, 10, 200));
        Box("House", new(0, 10, 15), new(200, 10, 5));
    }

    static Collider Box(string name, Vector3 middle, Vector3 half)
    {
        var box = new Node(name) { Position = middle }.Add<Collider>();
        box.Size = half;
        return box;
    }

    public void Dispose() => _host.Dispose();

    [Fact]
    public void ItGoesAlongAWallAndStaysInACorner()
    {
        var place = new Vector3(0, 0, 0);
        for (int i = 0; i < 60; i++) place = PetSteps.ApplyPetWallSlide(place, new(1, 0, 0.4f), 0.5f, Radius, null);
        Assert.InRange(place.X, 10 - Radius - 1, 10 - Radius + 0.1f);
        for (int i = 0; i < 200; i++) place = PetSteps.ApplyPetWallSlide(place, new(1, 0, 1), 0.5f, Radius, null);
        Assert.InRange(place.X, 10 - Radius - 1.5f, 10 - Radius + 0.2f);
        Assert.InRange(place.Z, 10 - Radius - 1.5f, 10 - Radius + 0.2f);
    }

    [Fact]
    public void WhoStandsInAWallGetsOut()
    {
        var place = new Vector3(9, 0, 0);   // touches the wall
        for (int i = 0; i < 20; i++) place = PetSteps.ApplyPetWallSlide(place, Vector3.UnitZ, 0.1f, Radius, null);
        Assert.True(place.X < 8.2f);
        Assert.True(place.Z > 1);
    }

    [Theory]
    [InlineData(20, 4, 8.6f)]    // behind the wall: before it
    [InlineData(5, 4.9f, 5)]
    public void AGoalBehindAWallLiesBeforeIt(float x, float least, float most) =>
        Assert.InRange(PetSteps.ClampPetPointAgainstWalls(default, new(x, 0, 0), Radius).X, least, most);

    /// <summary>Its master has come close to a bank 12 high, which ends at 980.</summary>
    [Theory]
    [InlineData(982)]   // its head would be in the rock
    [InlineData(976)]   // on top of it
    public void PetsStandBesideABankAndNotInIt(float x)
    {
        Box("Region_2", new(960, 2, 0), new(20, 10, 200));
        Box("Region_3", new(1080, -1, 0), new(100, 1, 200));
        Vector3 master = new(988, 0, 0), wish = new(x, 0, -14), place = PetFooting.Near(master, wish, Radius);
        Assert.True(place.X > 985 && PetFooting.HasRoom(place, Radius), place.ToString());
        Assert.Equal(FlatWay.Distance(master, wish), FlatWay.Distance(master, place), 0.01f);
        Assert.Equal(place, PetFooting.Near(master, place, Radius));
    }

    /// <summary>People climb so high on stairs only.</summary>
    [Theory]
    [InlineData("great_stair", -20, -8)]
    [InlineData("terrace", -4, 0)]
    public void PetsClimbTheStairsOfTheirMaster(string thing, float least, float most)
    {
        Box(thing, new(-20, 2, 0), new(16, 2, 20));
        var place = Vector3.Zero;
        for (int i = 0; i < 20; i++) place = PetSteps.ApplyPetWallSlide(place, -Vector3.UnitX, 0.5f, Radius, null);
        Assert.InRange(place.X, least, most);
    }

    /// <summary>A table is no ground, paving and a bridge are one for who walks on it.</summary>
    [Theory]
    [InlineData("table", 3, 0, 0)]
    [InlineData("plaza_floor", 5, 5, 5)]
    [InlineData("bridge_01", 5, 5, 5)]
    [InlineData("bridge_01", 12, 0, 0)]
    public void PetsStandOnTheFloorOfTheirMaster(string thing, float top, float master, float ground)
    {
        Box(thing, new(0, top - 0.5f, 0), new(3, 0.5f, 3));
        Assert.Equal(ground, PetSteps.SamplePetGroundY(default, master), 0.01f);
    }

    [Fact]
    public void AStepAllocatesNothing()
    {
        var place = Vector3.Zero;
        void Step(int i) => place = PetSteps.ClampPetPointAgainstWalls(PetSteps.ApplyPetWallSlide(place, FlatWay.At(i * 7 * Angles.ToRadians), 0.5f,
            Radius, Vector3.Zero), default, Radius);
        for (int i = 0; i < 200; i++) Step(i);
        Assert.Equal(0, Garbage.Of(() =>
        {
            for (int i = 0; i < 10_000; i++) Step(i);
        }));
    }
}
