namespace Client;

// What falls to the ground: the loot around a corpse, and trade goods.
public sealed partial class QelWorldManager
{
    const float LootRoom = 2;
    const float Wading = 3.2f;   // so deep may something lie in water

    /// <param name="corpse">Its middle.</param>
    /// <param name="loot">What lay in it.</param>
    internal void ScatterLoot(Vector3 corpse, KillLoot loot)
    {
        float turn = Rng.Range(0, MathF.Tau);
        int dropped = 0;
        bool isAnythingLeft = false;
        foreach (int gold in loot.Gold(Stats.SocketGoldBonusPct))
            Listed(QelWorldLootDrop.SpawnGoldDrop(_worldEntitiesRoot, NextPlace(), gold, corpse));
        foreach (var entry in loot.Items())
        {
            if (QelWorldDatabase.Instance.GetItem(entry.itemId) is not { } item) continue;
            Listed(QelWorldLootDrop.SpawnItemDrop(_worldEntitiesRoot, NextPlace(), entry, item, corpse));
            if (item.sealTier > 0) AnnounceSealed(item, loot.IsFromUnique);
            isAnythingLeft |= FindsNoRoom(CharData, item.id);
        }
        TellFullBag(isAnythingLeft);

        Vector3 NextPlace()
        {
            int number = dropped++;
            var way = FlatWay.At(turn + 2.1f * number + Rng.Range(-0.25f, 0.25f));
            return Beside(corpse, way * (6.5f + 2.4f * (number % 3)));
        }
    }

    void AnnounceSealed(QelGameItemDef item, bool isFromUnique)
    {
        string seal = ItemTitles.SealName(item.sealTier);
        Toast($"Rơi trang bị hiếm [{seal}]: {item.name}!");
        if (isFromUnique || item.sealTier > 1)
            SystemLog($"★ Chúc mừng! Nhặt được trang bị hiếm [{seal}] (Bậc {item.degree}): {item.name}!", "#ffd85a");
    }

    /// <summary>Throws trade goods on the ground around a point.</summary>
    public QelWorldLootDrop? SpawnTradeCargoDropOnGround(Vector3 center, QelGameItemDef? def, int qty, int originCityId, int unitPrice, bool isStolen)
    {
        var place = Beside(center, FlatWay.At(Rng.Range(0, MathF.Tau)) * Rng.Range(6f, 14f));
        return Listed(QelWorldLootDrop.SpawnTradePackDrop(_worldEntitiesRoot ? _worldEntitiesRoot : Node, place, def, qty, originCityId, unitPrice,
            isStolen, center));
    }

    /// <summary>Before walls, and not in deep water: beside a pier nobody would see or reach it. It lies on the other side then, or nearer.</summary>
    static Vector3 Beside(Vector3 from, Vector3 way)
    {
        var place = from;
        foreach (float part in (ReadOnlySpan<float>)[1, -1, 0.5f, -0.5f, 0])
        {
            place = OnGround(PetFooting.ClampPetPointAgainstWalls(from, from + way * part, LootRoom));
            if (!GameSurroundings.Walking.IsUnderWater(place, Wading)) break;
        }
        return place;
    }

    /// <summary>Under a roof, not on it.</summary>
    static Vector3 OnGround(Vector3 place) =>
        place with { Y = MathF.Max(PetFooting.SamplePetGroundY(place, place.Y), SampleTerrainY(place, place.Y, terrainOnly: true)) };

    QelWorldLootDrop? Listed(QelWorldLootDrop? drop)
    {
        if (drop) ActiveLootDrops.Add(drop);
        return drop;
    }
}
