/*
 * Checks how long a drop lives in the world, which model and effect an item gets, and what a kill
 * yields. Drops move and expire only as the host is run through simulated seconds, so a lifetime
 * of minutes passes without waiting. Kill yields depend on chance, which Pockets.Dice replaces
 * with fixed numbers.
 */
namespace Client.Tests;

public sealed class LootTests
{
    [Theory]
    [InlineData(0, 90)]
    [InlineData(500, 75)]
    [InlineData(-1, 180)]
    public void ADropFliesLandsAndFades(int gold, int seconds)
    {
        using var pockets = new Pockets();
        var host = Host.Current!;
        var (item, from, to) = (Pockets.Item("ETC_TRADE_CH_01"), new Vector3(0, 10, 0), new Vector3(20, 0, 0));
        // The sign of gold picks the kind: 500 spawns gold, -1 a trade pack, 0 a plain item.
        var drop = gold > 0 ? QelWorldLootDrop.SpawnGoldDrop(null, to, gold, from)!
            : gold < 0 ? QelWorldLootDrop.SpawnTradePackDrop(null, to, item, 5, 1, 0, false, from)!
            : QelWorldLootDrop.SpawnItemDrop(null, to, new() { itemId = item.id }, item, from)!;
        // Midway the drop is above its starting height of 10 although it ends at 0, so it flies in
        // an arc.
        host.Seconds(0.17, 0.01);
        Assert.InRange(drop.Node.Position.Y, 10.5f, 11);
        host.Seconds(0.2, 0.01);
        Assert.Equal(to, drop.Node.Position);
        // For 90 seconds this stops at 89.87, with the drop still there; the next 0.3 end at
        // 90.17, with it gone.
        host.Seconds(seconds - 0.5, 0.05);
        Assert.True(drop);
        host.Seconds(0.3, 0.05);
        Assert.False(drop);
        Assert.Empty(QelWorldLootDrop.ActiveDrops);
    }

    [Theory]
    [InlineData("EU_SWORD_01_A_RARE", "eu_equip_rare", "equip_rare_eu")]
    [InlineData("CH_RING_01_A", "ch_acc", "equip")]
    [InlineData("ETC_HP_POTION_01", "ch_bag", "use")]
    [InlineData("ETC_ARCHEMY_RONDO_01", "archemy", "use")]
    [InlineData("ETC_SCROLL_RETURN_01", "scroll", "use")]
    [InlineData("ETC_TRADE_EU_01", "ch_bag", "trade")]
    public void EveryKindHasItsLook(string code, string model, string effect)
    {
        using var world = CatalogWorld.Real();
        var item = Pockets.Item(code);
        Assert.Equal(($"res/item/etc/drop_{model}.bsr", $"system/item_drop_{effect}.efp"), (LootLook.ModelOf(item), LootLook.EffectOf(item)));
    }

    [Fact]
    public void OnlyBossesAreAlwaysGenerous()
    {
        using var pockets = new Pockets(level: 20);
        var mob = new QelMobDef { level = 5, goldDrop = 600 };
        KillLoot Loot(int grade) => new(mob, KillGrade.Of(mob, grade), pockets.Hero, 1);
        // Dice repeats its last number, so each roll here gives 0.5.
        Pockets.Dice(0.5);
        var boss = Loot(QelMonsterGrade.UniqueBoss);
        Assert.Equal([56, 56, 56, 56, 56, 56], boss.Gold(50));
        Assert.Equal(3, boss.Items().Count(entry => QelWorldDatabase.Instance.GetItem(entry.itemId)!.slot == "consumable"));
        Assert.Empty(Loot(QelMonsterGrade.Normal).Gold(50));
        Pockets.Dice(0.05, 0.5);   // 15 levels above it, 0.28 × 0.18 of all kills bring gold
        Assert.Equal([500], Loot(QelMonsterGrade.Normal).Gold(50));
        // The limit is 0.28 × 0.18 = 0.0504: a first roll of 0.05 brings gold, 0.051 none.
        Pockets.Dice(0.051, 0.5);
        Assert.Empty(Loot(QelMonsterGrade.Normal).Gold(50));
    }
}
