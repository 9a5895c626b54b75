namespace Client;

// Goods are worth something elsewhere because somebody led them there: no journey spares a caravan the road.
public sealed partial class QelWorldManager
{
    internal const string NoMagicForCaravans = "Không thể dịch chuyển khi đang có thú vận chuyển!";

    /// <summary>Also while the animal rests in its stable: the goods are still on the way.</summary>
    internal bool LeadsCaravan => QelJobTradeSystem.GetTotalCargoUnits(CharData) > 0;

    /// <summary>Of most of it: a single bale from elsewhere must not save the others the road there.</summary>
    QelCityDef? HomeOfCargo =>
        CharData?.tradeCargo.MaxBy(line => line.count) is { count: > 0 } most ? QelWorldDatabase.Instance.GetCity(most.originCityId) : null;

    /// <summary>Where who has fallen gets up. Goods go back to their town with him, or he would die his way to the market.</summary>
    public QelCityDef? GetRevivalCity() => HomeOfCargo is { } home && IsHomeTownCity(home) ? home : GetResurrectCity();

    /// <summary>Where the road from the last town enters the land, and from where one can walk into this one.</summary>
    internal Vector3 PlaceForCaravan(QelCityDef city)
    {
        const int Region = QelRegionStreamBucket.Size, Inside = 300;   // nobody arrives with his nose at the end of the land
        var town = QelWorldDatabase.GetCityStarterSpawn(city);
        var from = CurrentCity != city ? CurrentCity : IsInSafeZoneNow ? city : HomeOfCargo;
        if (from == null || from == city || QelWorldNavGrid.LoadForCluster(city.cluster) is not { } grid) return town;
        var way = new Vector2(from.originRx - city.originRx, from.originRy - city.originRy);
        way /= MathF.Max(MathF.Abs(way.X), MathF.Abs(way.Y));
        if (!IsHomeTownCity(city)) way = new(MathF.Truncate(way.X), MathF.Truncate(way.Y));   // there the road ends in the middle of a side
        var middle = new Vector2(city.minRx + city.maxRx + 1, city.minRy + city.maxRy + 1) / 2 - new Vector2(city.originRx, city.originRy);
        var edge = (middle + way * new Vector2(city.maxRx + 1 - city.minRx, city.maxRy + 1 - city.minRy) / 2) * Region - way * Inside;
        List<Vector3> road = [];
        return grid.FindPath(town, new(edge.X, town.Y, edge.Y), road) && grid.TryFindNearestWalkableWorldPos(road[^1], out var place, 18) ? place : town;
    }
}
