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

    const float SeenFromRoad = 400;

    /// <summary>
    /// Where the road from the last town enters the land, and from where one can walk into this one. Where that way is too much for him, the caravan
    /// goes round to the side with the tamest road.
    /// </summary>
    internal Vector3 PlaceForCaravan(QelCityDef city, int level)
    {
        const int Region = QelRegionStreamBucket.Size, Inside = 300;   // nobody arrives with his nose at the end of the land
        var town = QelWorldDatabase.GetCityStarterSpawn(city);
        var from = CurrentCity != city ? CurrentCity : IsInSafeZoneNow ? city : HomeOfCargo;
        if (from == null || from == city || QelWorldNavGrid.LoadForCluster(city.cluster) is not { } grid) return town;
        var way = new Vector2(from.originRx - city.originRx, from.originRy - city.originRy);
        way /= MathF.Max(MathF.Abs(way.X), MathF.Abs(way.Y));
        if (!IsHomeTownCity(city)) way = new(MathF.Truncate(way.X), MathF.Truncate(way.Y));   // there the road ends in the middle of a side
        var middle = new Vector2(city.minRx + city.maxRx + 1, city.minRy + city.maxRy + 1) / 2 - new Vector2(city.originRx, city.originRy);
        var half = new Vector2(city.maxRx + 1 - city.minRx, city.maxRy + 1 - city.minRy) / 2;
        int fair = QelPlayerController.StrongestFairFoe(level);
        var tooStrong = from pack in QelWorldDatabase.Instance.GetCityMobSpawns(city.id)
                        let more = (QelWorldDatabase.Instance.GetMob(pack.mobId)?.level ?? 0) - fair
                        where more > 0 && QelWorldDatabase.Position(pack.pos) != null
                        select (Den: QelWorldDatabase.Position(pack.pos)!.Value, More: more);
        List<Vector3> road = [];
        (Vector3 Place, int Danger) best = (town, int.MaxValue);
        foreach (var side in Sides(way))
        {
            var edge = (middle + side * half) * Region - side * Inside;
            if (!grid.FindPath(town, new(edge.X, town.Y, edge.Y), road)) continue;
            if (!grid.TryFindNearestWalkableWorldPos(road[^1], out var place, 18)) continue;
            if (side != way && FlatWay.Distance(place, new(edge.X, 0, edge.Y)) > Inside) continue;   // that side is behind water
            int danger = tooStrong.Sum(pack => IsSeenFrom(road, pack.Den) ? pack.More : 0);
            if (danger < best.Danger) best = (place, danger);
            if (danger == 0) break;
        }
        return best.Place;
    }

    /// <summary>The one that he comes from first, the far side last.</summary>
    static IEnumerable<Vector2> Sides(Vector2 way) => (from x in new[] { -1, 0, 1 }
                                                       from y in new[] { -1, 0, 1 }
                                                       where (x, y) != (0, 0)
                                                       let side = new Vector2(x, y)
                                                       orderby Vector2.Dot(Vector2.Normalize(side), way) descending
                                                       select side).Prepend(way);

    static bool IsSeenFrom(List<Vector3> road, Vector3 den)
    {
        for (int i = 1; i < road.Count; i++)
        {
            Vector3 from = road[i - 1], leg = (road[i] - from) with { Y = 0 };
            float share = Math.Clamp(Vector3.Dot(den - from, leg) / MathF.Max(leg.LengthSquared(), 1), 0, 1);
            if (FlatWay.Distance(from + leg * share, den) < SeenFromRoad) return true;
        }
        return false;
    }
}
