/*
 * Checks on the real content where PlaceForCaravan sets a trader down after a gate. Each case sets
 * the city he comes from, asks for the place in the other one and measures the flat distance to
 * all its monster packs.
 */
namespace Client.Tests;

/// <summary>Where gates set a caravan down in the real lands.</summary>
public sealed class CaravanArrivalTests : IDisposable
{
    const float OutOfSight = 400;

    readonly Host _host = Host.Headless();
    readonly QelWorldManager _world;

    public CaravanArrivalTests()
    {
        // The content has to be chosen before the world is created, and the host already exists by
        // then, as field initializers run first.
        RealContent.Use();
        _world = new Node("QelWorldManager").Add<QelWorldManager>();
    }

    public void Dispose() => _host.Dispose();

    /// <summary>A trader of level 28 was led before guards of 52, and another one from the side of Samarkand.</summary>
    [Theory]
    [InlineData(Towns.Donwhang, Towns.Desert)]
    [InlineData(Towns.Hotan, Towns.Desert)]
    [InlineData(Towns.Desert, Towns.Hotan)]
    [InlineData(Towns.Donwhang, Towns.Hotan)]
    [InlineData(Towns.Samarkand, Towns.Hotan)]
    public void WhoArrivesWithGoodsMeetsTheWeakestOfTheLandFirst(int from, int to)
    {
        var world = QelWorldDatabase.Instance;
        // The call below is given only the destination; the land he comes from is set here.
        _world.CurrentCity = world.GetCity(from)!;
        var place = _world.PlaceForCaravan(world.GetCity(to)!, level: 28);
        var packs = world.GetCityMobSpawns(to).ConvertAll(pack =>
            (Away: FlatWay.Distance(place, new(pack.pos[0], pack.pos[1], pack.pos[2])), Level: world.GetMob(pack.mobId)!.level));
        int weakest = packs.Min(pack => pack.Level);
        Assert.All(packs, pack => Assert.True(pack.Away > OutOfSight, $"level {pack.Level} at {pack.Away:0} from {place}"));
        // If the weakest pack has level 60, the two nearest must lie between 60 and 64.
        Assert.All(packs.OrderBy(pack => pack.Away).Take(2), pack => Assert.InRange(pack.Level, weakest, weakest + 4));
    }
}
