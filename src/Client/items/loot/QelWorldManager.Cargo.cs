namespace Client;

public sealed partial class QelWorldManager
{
    /// <summary>Throws trade goods on the ground around a point.</summary>
    public QelWorldLootDrop? SpawnTradeCargoDropOnGround(Vector3 center, QelGameItemDef? def, int qty, int originCityId, int unitPrice, bool isStolen)
    {
        var (sin, cos) = MathF.SinCos(Rng.Range(0, MathF.Tau));
        float away = Rng.Range(6f, 14f);
        var place = OnGround(center + new Vector3(cos, 0, sin) * away);
        return Listed(QelWorldLootDrop.SpawnTradePackDrop(_worldEntitiesRoot ? _worldEntitiesRoot : Node, place, def, qty, originCityId, unitPrice,
            isStolen, center));
    }

    static Vector3 OnGround(Vector3 place) => place with { Y = SampleTerrainY(place, place.Y, terrainOnly: false) };

    QelWorldLootDrop? Listed(QelWorldLootDrop? drop)
    {
        if (drop) ActiveLootDrops.Add(drop!);
        return drop;
    }
}
