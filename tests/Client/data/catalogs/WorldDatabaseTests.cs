namespace Client.Tests;

public class WorldDatabaseTests
{
    [Fact]
    public void WhatLiesBeyondTheGameTakesAllThatNeedsItAlong()
    {
        using var world = new CatalogWorld(
            ("world_cities", """
                {"links":[{"srcGateId":1,"dstGateId":4},{"srcGateId":1,"dstGateId":2,"minLevel":81},{"srcGateId":1,"dstGateId":2}],
                "cities":[{"id":1,"gateId":1},{"id":2,"gateId":2},{"id":40,"gateId":4},null]}
                """),
            ("items_shops_catalog", """
                {"items":[{"id":1,"code":"A"},{"id":2,"code":"B","degree":9},{"id":3,"code":"C","reqLevel":81}],
                "shops":[{"shopGroup":"S","tabs":[{"goods":[{"itemId":2},{"itemId":1}]},{"goods":[{"itemId":3}]},{"tabName":"bare"},null]}]}
                """),
            ("world_mobs", """
                {"mobs":[{"id":1,"level":80},{"id":2,"level":81}],
                "spawns":[{"mobId":1,"cityId":1},{"mobId":1,"cityId":40},{"mobId":2,"cityId":1}]}
                """),
            ("quests_catalog", """{"quests":[{"id":1,"targetMobId":1},{"id":2,"targetMobId":2},{"id":3,"minLevel":81},{"id":4}]}"""),
            ("worldmap_authentic", """
                {"icons":[{"id":1},{"id":2,"cityId":40},{"id":3,"tex":"map/ALEXANDRIA_gate"}],
                "guideMonsters":[{"mobId":1},{"mobId":2},{"mobId":1,"cityId":45}]}
                """),
            ("menu_systems_catalog", """
                {"craftRecipes":[{"id":1},{"id":2,"resultItemId":2},{"id":3,"reqLevel":81}],
                "tabletFormulas":[{"tabletCode":"T","resultItemId":1},{"tabletCode":"U","tabletItemId":2}],
                "itemMallEntries":[{"itemId":1},{"itemId":3}],"collectionBooks":[{"degree":8},{"degree":9}]}
                """),
            ("world_ferries", """
                {"docks":[{"tpId":1,"primaryCityId":1,"npcObjId":7},{"tpId":2,"primaryCityId":50}],
                "links":[{"srcTpId":1,"dstTpId":2},{"srcTpId":1,"dstTpId":1}]}
                """),
            ("skills_catalog", """
                {"skills":[{"id":2,"groupId":5,"skillLevel":2},{"id":1,"groupId":5,"skillLevel":1},{"id":3,"reqMasteryLevel":81}]}
                """));
        var database = QelWorldDatabase.Instance;

        Assert.Equal([1, 2], database.Cities.Select(city => city.id));
        Assert.Equal(2, Assert.Single(database.GetTeleportDestinations(1)).dstGateId);
        Assert.Equal("A", Assert.Single(database.Items).code);
        Assert.Equal(1, Assert.Single(Assert.Single(database.GetShop("s")!.tabs).goods).itemId);
        Assert.Null(database.GetItemByCode("b"));
        Assert.Equal(1, Assert.Single(database.Mobs).id);
        Assert.Single(database.GetCityMobSpawns(1));
        Assert.Empty(database.GetCityMobSpawns(40));
        Assert.Equal([1, 4], database.Quests.Select(quest => quest.id));
        Assert.Equal(1, Assert.Single(database.AuthenticWorldMap.icons).id);
        Assert.Single(database.AuthenticWorldMap.guideMonsters);
        Assert.Equal(1, Assert.Single(database.CraftRecipes).id);
        Assert.NotNull(database.GetTabletFormula("t"));
        Assert.Null(database.GetTabletFormula("u"));
        Assert.Single(database.ItemMallEntries);
        Assert.Single(database.CollectionBooks);
        Assert.NotNull(database.GetFerryDockByNpcObjId(7));
        Assert.Equal(1, Assert.Single(database.GetFerryLinksFrom(1)).dstTpId);
        Assert.Equal([1, 2], database.GetSkillsByGroup(5).Select(skill => skill.id));
        Assert.Null(database.GetSkill(3));
    }

    [Fact]
    public void ABrokenFileIsReportedOnceAndCountsAsMissing()
    {
        using var world = new CatalogWorld(("world_cities", """{"cities":[{"id":"""), ("items_shops_catalog", """{"items":[{"id":1,"code":"A"}]}"""));
        Assert.NotNull(QelWorldDatabase.Instance.GetItem(1));
        Assert.Empty(QelWorldDatabase.LoadAll().Cities);
        Assert.Single(world.Logged, line => line.Contains("world_cities"));
        Assert.Null(QelWorldDatabase.Instance.GetStarterCity(0));

        QelWorldDatabase.Instance.PreloadSection(0);
        Assert.Empty(QelWorldDatabase.Instance.Mobs);
        Assert.Equal(1, world.Reads["world_mobs"]);
        Assert.Contains("warning: [QelWorldDatabase] Missing Resources/QEL/Data/world_mobs.json", world.Logged);
    }

    [Fact]
    public void WhatARecordDoesNotSayHasItsUsualValue()
    {
        using var world = new CatalogWorld(
            ("world_mobs", """{"mobs":[{"id":1,"name":null,"skills":[null,{}]}]}"""),
            ("skills_catalog", """{"skills":[{"id":1,"shotSteps":[{}]}]}"""),
            ("skill_efp_catalog", """{"efps":[{"path":"a","emitters":[{"vel":{"y":2}}]}]}"""));
        var mob = QelWorldDatabase.Instance.GetMob(1)!;
        Assert.Equal((1, 10, true, "", 2400), (mob.scale, mob.respawnSec, mob.canKnockback, mob.name, mob.skills.Single().cooldownMs));
        var skill = QelWorldDatabase.Instance.GetSkill(1)!;
        Assert.Equal((-1, -1, true, 1), (skill.uiRow, skill.uiCol, skill.targetRequired, skill.shotSteps[0].scale));
        var emitter = QelWorldDatabase.Instance.GetEfp("a")!.emitters[0];
        Assert.Equal((1, 4, 2, null), (emitter.randScaleMin, emitter.colorOp, emitter.vel!.y, emitter.pos));
    }

    [Fact]
    public void LookupsForgiveHowANameIsWritten()
    {
        using var world = new CatalogWorld(
            ("skill_efp_catalog", """{"efps":[{"path":"skill/china/x.efp"}],"banClips":[{"name":"walk.ban"}]}"""),
            ("item_rare_efp_catalog", """{"enchantItems":[{"code":"ITEM_X_RARE","efp":"x"}]}"""),
            ("job_npc_tz4", """
                {"entries":[{"g":"CH_HUNTER","lv":1,"v":0,"hp":10},{"g":"CH_HUNTER","lv":120,"v":9,"hp":99},{"g":"CH_HUNTER","lv":120}]}
                """));
        var database = QelWorldDatabase.Instance;
        Assert.NotNull(database.GetEfp(@"\Skill\China\X.efp"));
        Assert.NotNull(database.GetBanClip("res/ban/WALK.ban"));
        Assert.NotNull(database.GetItemEnchantEfp("ITEM_X"));
        Assert.Null(database.GetItemEnchantEfp("ITEM_Y_RARE"));
        Assert.Equal(99, database.GetJobNpcTz4Entry("ch_hunter", 150, -1)!.hp);
        Assert.Equal(10, database.GetJobNpcTz4Entry("CH_HUNTER", 0, 13)!.hp);   // the first variant stands in
        Assert.Null(database.GetJobNpcTz4Entry("EU_THIEF", 5, 0));
    }

    [Fact]
    public void LevelsHaveAPriceWithAndWithoutTheirTable()
    {
        using (new CatalogWorld())
        {
            var bare = QelWorldDatabase.Instance;
            Assert.Equal((10, 2, 280), (bare.GetMasterySpCost(5), bare.GetMasterySpCost(0), bare.GetMasterySpCost(900)));
            Assert.Equal((1080, 118), (bare.GetExpForLevel(3), bare.GetExpForLevel(0)));
        }
        using var world = new CatalogWorld(("level_table", """
            {"levels":[{"level":1,"expMax":40,"expMastery":-5},{"level":2,"expMax":900,"expMastery":7}]}
            """));
        var database = QelWorldDatabase.Instance;
        Assert.Equal((0, 7), (database.GetMasterySpCost(1), database.GetMasterySpCost(2)));
        Assert.Equal((100, 900), (database.GetExpForLevel(-3), database.GetExpForLevel(2)));
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(7, 1)]
    [InlineData(8, 2)]
    [InlineData(41, 5)]
    [InlineData(42, 6)]
    [InlineData(63, 7)]
    [InlineData(200, 8)]
    public void GearFollowsTheMonstersLevel(int level, int degree) => Assert.Equal(degree, QelWorldDatabase.GetDegreeForMobLevel(level));
}
