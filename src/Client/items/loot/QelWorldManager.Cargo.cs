namespace Client;

public sealed partial class QelWorldManager
{
    /// <summary>Throws trade goods on the ground around a point.</summary>
    public QelWorldLootDrop? SpawnTradeCargoDropOnGround(Vector3 center, QelGameItemDef? def, int qty, int originCityId, int unitPrice, bool isStolen)
    {
        var place = OnGround(center + FlatWay.At(Rng.Range(0, MathF.Tau)) * Rng.Range(6f, 14f));
        return Listed(QelWorldLootDrop.SpawnTradePackDrop(_worldEntitiesRoot ? _worldEntitiesRoot : Node, place, def, qty, originCityId, unitPrice,
            isStolen, center));
    }

    static Vector3 OnGround(Vector3 place) => place with { Y = SampleTerrainY(place, place.Y, terrainOnly: false) };

    QelWorldLootDrop? Listed(QelWorldLootDrop? drop)
    {
        if (drop) ActiveLootDrops.Add(drop);
        return drop;
    }
}
