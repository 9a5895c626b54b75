using Client;
using GameData;
using Curve = GameData.Curve;

namespace Bench;

/// <summary>What the loot of an hour's hunt brings, beside the gold: sold as it is, or worked up first. Potions are drunk.</summary>
record LootOfAnHour(double Sold, double WorkedUp)
{
    const int Kills = 20_000;

    /// <summary>The world's data must be loaded.</summary>
    public static LootOfAnHour Of(int level)
    {
        var worth = new Worth(item => QelWorldManager.SellPriceOf(QelWorldDatabase.Instance.GetItem(item.id)!));
        int rondo = QelWorldDatabase.Instance.GetItemByCode(AlchemySupplies.DestroyerRondo)!.price;
        var kind = QelWorldDatabase.Instance.GetMob(Monsters.All.Where(mob => !mob.Boss).MinBy(mob => Math.Abs(mob.level - level))!.id)!;
        var loot = new KillLoot(kind, KillGrade.Of(kind, 0), new() { level = kind.level }, Monsters.Find(kind.id)!.City);
        double sold = 0, worked = 0;
        for (int i = 0; i < Kills; i++) foreach (var piece in loot.Items())
        {
            var item = QelWorldDatabase.Instance.GetItem(piece.itemId)!;
            if (item.slot == "consumable") continue;
            double plain = piece.count * QelWorldManager.SellPriceOf(item);
            sold += plain;
            worked += Math.Max(plain, item.slot == "alchemy" ? piece.count * worth.Of(item.id) : Parts(item, piece));
        }
        double hour = 3600 / (Curve.FightSeconds(level) + Curve.Pause) / Kills;
        return new(sold * hour, worked * hour);

        double Parts(QelGameItemDef gear, QelInvItemEntry piece)
        {
            var (least, most) = Alchemist.ElementsIn(gear, piece.optLevel);
            return 2 * (least + most) * worth.Element(gear.degree) - rondo * Alchemist.RondosToDismantle(gear, piece);
        }
    }
}
