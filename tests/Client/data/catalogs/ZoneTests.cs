namespace Client.Tests;

public class ZoneTests
{
    static readonly QelCityDef Town = new() { name = "Phố", originRx = 10, originRy = 10, spawnPos = [100, 0, 100] };
    static readonly QelCityDef Walled = new() { name = "Thành", originRx = 10, originRy = 10, safeBounds = [-50, 50, 0, 80], spawnPos = [9, 9] };

    [Theory]
    [InlineData(750, 100, true)]
    [InlineData(750.1f, 100, false)]
    [InlineData(100, -550, true)]
    public void ATownIsSafeAroundItsSpawnPoint(float x, float z, bool safe) =>
        Assert.Equal(safe, QelWorldDatabase.IsInsideSafeZone(Town, new(x, 900, z)));

    [Theory]
    [InlineData(-50, 0, true)]
    [InlineData(50, 80, true)]
    [InlineData(50.1f, 80, false)]
    [InlineData(0, -0.1f, false)]
    public void AWalledTownIsSafeUpToItsWalls(float x, float z, bool safe) =>
        Assert.Equal(safe, QelWorldDatabase.IsInsideSafeZone(Walled, new(x, 0, z)));

    [Theory]
    [InlineData(0, 0, "Thành")]   // in town the region's name does not count
    [InlineData(60, 0, "Đồng")]
    [InlineData(-1, -1, "Rừng")]   // rounds down, not towards the town
    [InlineData(3 * 1920, 0, "Núi")]   // nothing here: the ring around, lowest x first
    [InlineData(20 * 1920, 0, "Ngoại thành Thành")]
    public void PlacesAreNamedAfterTheNearestNamedRegion(float x, float z, string name)
    {
        using var world = new CatalogWorld(("world_zones", """
            {"zones":[{"rx":10,"ry":10,"name":"Cũ"},{"rx":266,"ry":266,"name":"Đồng"},{"rx":9,"ry":9,"name":"Rừng"},
            {"rx":12,"ry":11,"name":"Núi"},{"rx":14,"ry":10,"name":"Sông"},{"rx":13,"ry":10,"name":""}]}
            """));
        Assert.Equal(name, QelWorldDatabase.Instance.GetZoneNameAtWorldPos(Walled, new(x, 0, z)));
    }

    [Fact]
    public void AGateIsReachedWhereItCanBe()
    {
        Assert.Equal(new(100, 0, 100), QelWorldDatabase.GetGateInteractPosition(Town));
        Assert.Equal(new(1, 2, 3), QelWorldDatabase.GetGateInteractPosition(new() { gateInteractPos = [1, 2], gatePos = [1, 2, 3] }));
        Assert.Equal(Vector3.Zero, QelWorldDatabase.GetGateInteractPosition(null));
    }
}
