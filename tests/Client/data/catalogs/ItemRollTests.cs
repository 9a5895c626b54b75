namespace Client.Tests;

public class ItemRollTests
{
    static void RollBySeed() => Rng.Source = new Random(5).NextDouble;

    [Theory]
    [InlineData(0, 12, 96)]
    [InlineData(1, 42, 100)]
    [InlineData(3, 65, 100)]
    public void QualityStaysInTheBoundsOfItsSeal(int seal, int least, int most)
    {
        using var world = new CatalogWorld();
        RollBySeed();
        var sword = new QelGameItemDef { id = 4, slot = "weapon", sealTier = seal };
        var all = Enumerable.Range(0, 400).SelectMany(_ => QelWorldDatabase.Instance.RollItemInstance(sword, true, -1, 0).whiteStats).ToArray();
        Assert.Equal((least, most, 2800), (all.Min(), all.Max(), all.Length));

        var chosen = QelWorldDatabase.Instance.RollItemInstance(sword, true, 5, 99);
        Assert.Equal((4, 5, true), (chosen.itemId, chosen.optLevel, chosen.whiteStats.Min() >= Math.Min(most, 99)));
    }

    [Fact]
    public void WhatIsUsedUpHasNoQualities()
    {
        using var world = new CatalogWorld();
        var potion = QelWorldDatabase.Instance.RollItemInstance(new() { slot = "consumable", sealTier = 3 }, true, 7, 80);
        Assert.Equal((50, 0, 0, 0), (potion.whitePct, potion.whiteStats.Count, potion.optLevel, potion.magicOpts.Count));
    }

    [Fact]
    public void EveryMagicOptionComesOnceWithAValueOfItsRange()
    {
        using var world = new CatalogWorld(("magic_options_catalog", """
            {"options":[{"statKey":"str","nameVi":"Sức mạnh","degree":3,"minVal":2,"maxVal":9,"allowedSlots":["Armor"]},
            {"statKey":"STR","degree":3,"minVal":2,"maxVal":9,"allowedSlots":["armor"]},
            {"statKey":"hp","degree":3,"allowedSlots":["armor"]},{"statKey":"luck","degree":3},
            {"statKey":"hr","degree":5,"allowedSlots":["weapon"]}]}
            """));
        RollBySeed();
        QelWorldDatabase.Instance.MagicOptions[0].nameVi = "Strength";   // as another language shows it
        var armor = new QelGameItemDef { slot = "chest", degree = 3, sealTier = 2 };
        var seen = Enumerable.Range(0, 200).Select(_ => QelWorldDatabase.Instance.RollItemInstance(armor, false, -1, 0).magicOpts).ToArray();
        Assert.All(seen, options => Assert.Equal(options.Count, options.DistinctBy(option => option.statKey.ToLowerInvariant()).Count()));
        var strength = seen.SelectMany(options => options).Where(option => option.statKey == "str").ToArray();
        Assert.Equal((5, 9), (strength.Min(option => option.value), strength.Max(option => option.value)));   // sealed: the upper half
        Assert.All(strength, option => Assert.Equal("Sức mạnh", option.nameVi));
        Assert.Equal(["hp", "str"], seen.SelectMany(options => options).Select(option => option.statKey.ToLowerInvariant()).Distinct().Order());

        // nothing of its own degree: the neighbours' options
        var sword = new QelGameItemDef { slot = "weapon", degree = 3, sealTier = 1 };
        Assert.Equal("hr", Assert.Single(QelWorldDatabase.Instance.RollItemInstance(sword, false, -1, 0).magicOpts).statKey);
        Assert.Empty(QelWorldDatabase.Instance.RollItemInstance(new() { slot = "Ring", sealTier = 3 }, false, -1, 0).magicOpts);
    }

    const string Gear = """
        {"items":[{"id":1,"slot":"weapon","icon":"i","degree":1,"reqLevel":1},
        {"id":2,"slot":"weapon","icon":"i","degree":1,"reqLevel":1,"sealTier":1},
        {"id":3,"slot":"weapon","icon":"i","degree":1,"reqLevel":1,"sealTier":2},
        {"id":4,"slot":"weapon","icon":"i","degree":1,"reqLevel":1,"sealTier":3},
        {"id":5,"slot":"weapon","icon":"i","degree":1,"reqLevel":1,"race":1},
        {"id":6,"slot":"weapon","degree":1},{"id":7,"slot":"pet","icon":"i","degree":1},
        {"id":8,"slot":"weapon","icon":"i","degree":1,"code":"X_def"},{"id":9,"slot":"weapon","icon":"i","degree":2,"reqLevel":10}]}
        """;

    [Theory]
    [InlineData(0.003, 4)]
    [InlineData(0.02, 3)]
    [InlineData(0.09, 2)]
    [InlineData(0.2, 1)]
    public void BossesDropSealsAsOftenAsTheirChancesSay(double fraction, int itemId)
    {
        using var world = new CatalogWorld(("items_shops_catalog", Gear));
        Pockets.Dice(fraction, 0.5);
        Assert.Equal(itemId, QelWorldDatabase.Instance.RollMonsterDropEquipment(new() { level = 5 }, 1, 0, 4)!.itemId);
    }

    [Theory]
    [InlineData(20, "MOB_CH_X", 0, 1)]
    [InlineData(1, "MOB_EU_X", 1, 0)]
    [InlineData(25, "MOB_EU_X", 0, 1)]
    [InlineData(25, "MOB_HUNTER", 1, 0)]
    [InlineData(25, "MOB_TIGER", 1, 1)]
    public void EachLandHasItsOwnGear(int city, string mob, int playerRace, int gearRace)
    {
        using var world = new CatalogWorld(("items_shops_catalog", Gear));
        RollBySeed();
        int id = QelWorldDatabase.Instance.RollMonsterDropEquipment(new() { level = 5, code = mob }, city, playerRace, 0)!.itemId;
        Assert.Equal(gearRace, QelWorldDatabase.Instance.GetItem(id)!.race);
    }

    [Fact]
    public void EveryMonsterOfTheGameCanDropGearOfItsLevel()
    {
        using var world = CatalogWorld.Real();
        RollBySeed();
        var database = QelWorldDatabase.Instance;
        foreach (var mob in database.Mobs)
            foreach (int city in new[] { 1, 20 })
            {
                var gear = database.GetItem(database.RollMonsterDropEquipment(mob, city, 0, 0)!.itemId)!;
                Assert.InRange(gear.reqLevel, mob.level - 16, mob.level + 8);
            }
    }

    [Fact]
    public void RoundSamarkandEverybodyFindsGearOfHisOwnPeople()
    {
        using var world = CatalogWorld.Real();
        RollBySeed();
        var database = QelWorldDatabase.Instance;
        var packs = database.GetCityMobSpawns(Towns.Samarkand).Select(pack => database.GetMob(pack.mobId)!).Distinct().ToArray();
        Assert.Contains(packs, mob => GreatBosses.Of(mob.code) == GreatBoss.Tahomet);
        foreach (var mob in packs.Concat(packs.SelectMany(mob => mob.summonMobIds).Select(id => database.GetMob(id)!)))
            for (int race = 0; race < 2; race++)
            {
                var gear = database.GetItem(database.RollMonsterDropEquipment(mob, Towns.Samarkand, race, 0)!.itemId)!;
                Assert.True(gear.race == race, $"{mob.name}: {gear.code}");
            }
    }

    [Fact]
    public void RemainsAreFoundByTheMonstersNameThenByItsDegree()
    {
        using var world = new CatalogWorld(("items_shops_catalog", """
            {"items":[{"id":1,"code":"ITEM_ETC_ARCHEMY_MATERIAL_TIGER2"},{"id":2,"code":"ITEM_ETC_ARCHEMY_MATERIAL_TIGER3"},
            {"id":3,"subType":"alchemy_material_02"}]}
            """));
        int[] Of(string code) => [.. QelWorldDatabase.Instance.GetMonsterAlchemyMaterials(new() { code = code, level = 9 }).Select(item => item.id)];
        Assert.Equal([1, 2], Of("MOB_TIGER_CLON2"));
        Assert.Equal([1, 2], Of("mob_tiger"));
        Assert.Equal([3], Of("MOB_WOLF"));
    }

    [Fact]
    public void QualitiesThatWereNeverRolledAreTheSameEveryTime()
    {
        Assert.Equal(100, QelItemVarianceUtil.GetStatPct([130], 0, 50, 1));
        int[] first = [.. Enumerable.Range(0, 200).Select(seed => QelItemVarianceUtil.GetStatPct([-1], 0, 50, seed))];
        Assert.Equal(first, Enumerable.Range(0, 200).Select(seed => QelItemVarianceUtil.GetStatPct(null, 0, 50, seed)));
        Assert.Equal((35, 66), (first.Min(), first.Max()));
        Assert.Null(QelItemVarianceUtil.CloneOrNull([]));
    }
}
