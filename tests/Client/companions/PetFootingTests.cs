namespace Client.Tests;

/// <summary>Where pets can be.</summary>
public sealed class PetFootingTests : IDisposable
{
    const float Radius = 2.25f;

    readonly Host _host = Host.Headless();

    public PetFootingTests()
    {
        Box("Region_1", new(0, -1, 0), new(200, 1, 200));
        Box("House", new(15, 10, 0), new(5, 10, 200));
    }

    static void Box(string name, Vector3 middle, Vector3 half) => new Node(name) { Position = middle }.Add<Collider>().Size = half;

    public void Dispose() => _host.Dispose();

    /// <summary>The wall begins at 10. Its master may lean on it: that closes no way.</summary>
    [Theory]
    [InlineData(0, 20, 4, 8.6f)]
    [InlineData(0, 5, 4.9f, 5)]
    [InlineData(7.8f, -12, -12, -12)]
    [InlineData(7.8f, 20, 4, 8.6f)]
    public void AGoalBehindAWallLiesBeforeIt(float from, float to, float least, float most) =>
        Assert.InRange(PetFooting.ClampPetPointAgainstWalls(new(from, 0, 0), new(to, 0, 0), Radius).X, least, most);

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

    /// <summary>Paving and a bridge are a floor for who walks on them, and none for who passes below.</summary>
    [Theory]
    [InlineData("plaza_floor", 5, 5, 5)]
    [InlineData("bridge_01", 5, 5, 5)]
    [InlineData("bridge_01", 12, 0, 0)]
    public void PetsStandOnTheFloorOfTheirMaster(string thing, float top, float master, float ground)
    {
        Box(thing, new(0, top - 0.5f, 0), new(3, 0.5f, 3));
        Assert.Equal(ground, PetFooting.SamplePetGroundY(default, master), 0.01f);
    }
}
