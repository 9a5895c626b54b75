namespace Client.Tests;

public sealed class StreamingTests : IDisposable
{
    readonly Host _host = Host.Headless();
    public void Dispose() => _host.Dispose();

    /// <summary>The map of the last city is kept: what lay too far away to be solid then may be where the player arrives now.</summary>
    [Fact]
    public void HousesAreSolidAfterAReturn()
    {
        var regions = new MapRegions();
        Node map = new("Map"), house = new("house", new Node("PropReg_0_0", new Node("Props", map)));
        var walls = house.Add<Collider>();
        Arrive(new(-2300, 0, 0));
        Assert.False(walls.IsEnabled);
        Arrive(default);
        Assert.True(walls.IsEnabled);

        void Arrive(Vector3 place)
        {
            regions.IndexActiveMapRegions(map, new());
            regions.UpdateRegionStreaming(place, force: true, initialFastPass: false);
        }
    }
}
