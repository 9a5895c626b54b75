/*
 * Uses, buys and sells goods from the game's catalog and checks the effect on a hero. Tests of
 * single goods put them into the bag of a Pockets, use them by index and compare the hero before
 * and after. Pet rental is reckoned from Clock.UtcNow in ticks, so those tests set an end in the
 * past or the future and look at what a purchase or an extension makes of it. The trading tests
 * compare prices with what selling brings, and the last one needs no hero, only the catalogs that
 * job characters are armed from.
 */
namespace Client.Tests;

/// <summary>The game's own goods in the hands of a character.</summary>
public sealed class GoodsTests
{
    /// <summary>
    /// The payment device that stands for gold, used to filter the offers and passed on to
    /// BuyShopItem.
    /// </summary>
    const int Gold = 1;

    /// <summary>
    /// One hero goes through the whole table, so effects pile up and only the difference around
    /// each use counts. The order matters: the ticket of one day runs when that of four weeks is
    /// added, which takes it from 1 day to 29, a gain of 28.
    /// </summary>
    [Fact]
    public void EachDoesWhatItsTextSays()
    {
        using var pockets = new Pockets(level: 60);
        var (world, hero, stats) = (pockets.World, pockets.Hero, pockets.World.Stats);
        stats.Recalculate();
        // Low values leave room for the gain: durability of 10 can rise by 90, and health of 1 by
        // a quarter of the maximum.
        hero.hp = 1;
        hero.mp = 1;
        hero.equipDurabilityPct = 10;
        hero.petHgp = 100;
        hero.attackPetLevel = 12;
        // Both pets are out, because food, growth potion and extension need one to work on.
        hero.activeAttackPetItemId = Pockets.Item("COS_P_WOLF").id;
        hero.activeGrabPetItemId = Pockets.Item("COS_P_RABBIT").id;
        // Checked at once, since a burn that did not take hold would leave the cure nothing to
        // remove.
        Assert.True(stats.ApplyBadStatus("burn", 30));
        Pockets.Dice(0);   // the first prize

        // Sums over the buffs of all goods used so far; what earlier ones gave cancels out in the
        // difference.
        double Buffs(Func<QelActiveBuff, double> bonus) => stats.ActiveBuffs.Sum(bonus);
        // An end that has passed, or was never set, counts as 0 days and not as a negative number.
        double Days() => (Math.Max(hero.grabPetExpireUtcTicks, Clock.UtcNow.Ticks) - Clock.UtcNow.Ticks) / (double)TimeSpan.TicksPerDay;
        (string Code, Func<double> Tells, double Gain)[] goods =
        [
            ("ETC_HP_SPOTION_01", () => 100 * hero.hp / hero.maxHp, 25), ("ETC_MP_SPOTION_01", () => 100 * hero.mp / hero.maxMp, 25),
            ("ETC_CURE_RANDOM_01", () => stats.HasBadStatus("burn") ? 1 : 0, -1), ("ETC_HWAN_POTION_01", () => hero.berserkPoints, 500),
            ("MALL_MOVE_SPEED_UP_50", () => Buffs(buff => buff.speedBonusPct), 50),
            ("MALL_RESURRECTION_100P", () => Buffs(buff => buff.defBonus), 40),
            ("MALL_DAMAGE_INC_20P", () => Buffs(buff => buff.magDmgBonusPct), 20),
            ("MALL_DAMAGE_ABS_20P", () => Buffs(buff => buff.phyAbsorbPct), 20),
            ("MALL_HP_INC_1900", () => hero.maxHp, 1900), ("MALL_MP_INC_430", () => hero.maxMp, 430),
            ("MALL_BALLOON_DMG_UP", () => Buffs(buff => buff.phyDmgBonusPct), 5), ("MALL_BALLOON_STR", () => Buffs(buff => buff.strBonus), 2),
            ("MALL_PREMIUM_SILVER_1D", () => Buffs(buff => buff.expBonusPct), 50),
            ("MALL_PREMIUM_SILVER_4W", () => Buffs(buff => buff.skillId == ItemBuffs.TimedTicket ? buff.remainingSec / 86_400 : 0), 28),
            ("MALL_TIME_SERVICE_TICKET_SKILL_GOLD_TIME_1D", () => Buffs(buff => buff.spBonusPct), 100),
            ("MALL_HP_SUPERSET_01", () => pockets.Count("ETC_HP_POTION_02"), 50),
            ("MALL_MP_SUPERSET_01", () => pockets.Count("ETC_MP_POTION_02"), 50),
            ("MALL_REPAIR_HAMMER", () => hero.equipDurabilityPct, 90),
            ("MALL_GACHA_CARD", () => pockets.Count("ETC_ARCHEMY_REINFORCE_RECIPE_WEAPON_B"), 1),
            ("MALL_SKILL_RESTORATION", () => hero.sp, 25_000),
            ("MALL_INVENTORY_ADDITION", () => QelWorldManager.GetEffectiveMaxInventorySlots(hero), 32),
            ("MALL_WAREHOUSE_ADDITION", () => QelWorldDatabase.StorageSizeOf(hero), 30),
            ("COS_P_HGP_POTION_01", () => hero.petHgp, 900), ("COS_P_PET_GROWTH_POTION", () => hero.attackPetLevel, 3), ("COS_P_EXTENSION", Days, 28),
        ];
        foreach (var (code, tells, gain) in goods)
        {
            // Two are put in, so that one left proves that exactly one was used up.
            int place = pockets.Put(code, 2);
            stats.ActiveBuffs.RemoveAll(buff => buff.skillId == ItemBuffs.Balloon);   // one at a time
            double before = tells();
            world.UseOrEquipInventoryIndex(place);
            // Rounding takes out the fractions and the time that passes between the two readings.
            // The code stands on both sides only to name the good when the test fails.
            Assert.Equal((code, 1, gain), (code, pockets.Count(code), Math.Round(tells() - before)));
        }
    }

    [Fact]
    public void ARentedPetGoesHomeUntilItIsPaidAgain()
    {
        using var pockets = new Pockets(level: 60);
        var (world, hero, rabbit) = (pockets.World, pockets.Hero, Pockets.Item("COS_P_RABBIT"));
        (hero.activeGrabPetItemId, hero.grabPetExpireUtcTicks) = (rabbit.id, Clock.UtcNow.AddSeconds(-1).Ticks);
        // The controller has to know the player before the next frame, in which it notices that
        // the rent ran out a second ago and sends the rabbit home.
        world.CompanionCtrl.Initialize(world.PlayerCtrl, world.Stats, world.PlayerGo.Need<QelCharacterAssembler>());
        Host.Current!.Frame(0.05);
        Assert.Equal(0, hero.activeGrabPetItemId);
        Assert.False(world.ToggleSummonPetOrMount(rabbit));
        // Paying only lengthens the time; the pet comes out when it is called again.
        world.UseOrEquipInventoryIndex(pockets.Put("COS_P_EXTENSION"));
        Assert.True(world.ToggleSummonPetOrMount(rabbit));
    }

    /// <summary>The machine's clock is behind for a moment: more seems to be left than was ever paid.</summary>
    [Fact]
    public void AnotherMonthComesOnTopOfAllThatIsPaid()
    {
        using var pockets = new Pockets(level: 60);
        var hero = pockets.Hero;
        var paidUntil = Clock.UtcNow.AddDays(50);
        (hero.activeGrabPetItemId, hero.grabPetExpireUtcTicks) = (Pockets.Item("COS_P_RABBIT").id, paidUntil.Ticks);
        pockets.World.UseOrEquipInventoryIndex(pockets.Put("COS_P_EXTENSION"));
        // The month is added to the stored end and not to the present: 50 days and 28 make 78. So
        // the ticks match exactly, however long the test takes.
        Assert.Equal(paidUntil.AddDays(28).Ticks, hero.grabPetExpireUtcTicks);
    }

    /// <summary>
    /// The result is the larger of the days left and 28, not their sum: 3 days become 28 and not
    /// 31, while 40 stay 40. The rental days of 56 set below must not decide it.
    /// </summary>
    [Theory]
    [InlineData(0, 28)]
    [InlineData(3, 28)]
    [InlineData(40, 40)]
    public void WhoBuysAPickUpPetHasAtLeastItsDays(int left, int then)
    {
        using var pockets = new Pockets();
        var (hero, rabbit) = (pockets.Hero, Pockets.Item("COS_P_RABBIT"));
        (hero.Gold, hero.grabPetExpireUtcTicks, hero.grabPetRentalDays) = (rabbit.price, Clock.UtcNow.AddDays(left).Ticks, 56);
        Assert.True(pockets.World.BuyShopItem(rabbit.id, rabbit.price, 1, Gold));
        Assert.Equal(then, Math.Round(QelCompanionController.GetGrabPetRemainingTime(hero).TotalDays));
    }

    /// <summary>Of some only a list on this machine tells.</summary>
    [Fact]
    public void ALargerStorageFollowsItsHeroToOtherMachines()
    {
        using var pockets = new Pockets();
        QelSaveProfileStore.Store.largeStorages.Add(pockets.Hero.characterName);
        // Has to come before the list is cleared: this call carries the entry over to the hero,
        // who afterwards has the larger storage without the list.
        QelSaveProfileStore.GetServerCharacters("");
        QelSaveProfileStore.Store.largeStorages.Clear();
        pockets.World.UseOrEquipInventoryIndex(pockets.Put("MALL_WAREHOUSE_ADDITION"));
        // The hero already has the larger storage, so the addition is refused and stays in the
        // bag.
        Assert.Equal((180, 1), (QelWorldDatabase.StorageSizeOf(pockets.Hero), pockets.Count("MALL_WAREHOUSE_ADDITION")));
    }

    /// <summary>Hunger is no illness.</summary>
    [Fact]
    public void TheHerbForPetsLeavesTheirHungerAsItIs()
    {
        using var pockets = new Pockets(level: 60);
        (pockets.Hero.activeAttackPetItemId, pockets.Hero.petHgp) = (Pockets.Item("COS_P_WOLF").id, 40);
        // The herb is used up though the pet is only hungry, and the hunger stays at 40.
        pockets.World.UseOrEquipInventoryIndex(pockets.Put("COS_P_CURE_ALL_01"));
        Assert.Equal((0, 40), (pockets.Count("COS_P_CURE_ALL_01"), pockets.Hero.petHgp));
    }

    /// <summary>Joining again and again would pay else.</summary>
    [Fact]
    public void WhatAGuildGivesSellsForLessThanJoiningCosts()
    {
        using var pockets = new Pockets(level: 20);
        long worth = new[] { "COS_T_CAMEL1", "CH_M_TRADE_TRADER_04" }.Sum(code => QelWorldManager.SellPriceOf(Pockets.Item(code)));
        // The lower bound of 1 catches goods without a price, which would pass unnoticed; the
        // upper one keeps the sum strictly below the fee.
        Assert.InRange(worth, 1, QelJobTradeSystem.GetJobJoinFeeGold(20) - 1);
    }

    [Fact]
    public void NoShopPaysMoreThanItTakes()
    {
        using var pockets = new Pockets(level: 80);
        var (world, hero) = (pockets.World, pockets.Hero);
        // The same good at the same price in several shops is tried once; at another price it is
        // tried again.
        var offers = QelWorldDatabase.Instance.Shops.SelectMany(shop => shop.tabs).SelectMany(tab => tab.goods)
            .Where(offer => offer.paymentDevice == Gold)
            .DistinctBy(offer => (offer.itemId, offer.price));
        foreach (var offer in offers)
        {
            var item = QelWorldDatabase.Instance.GetItem(offer.itemId)!;
            // The purchase then lies at index 0, where the sale below takes it from.
            hero.inventory.Clear();
            long gold = hero.Gold = 1_000_000_000;
            // An offer without a price of its own costs what the item does. A whole stack is
            // bought, and getting back exactly what was paid is still allowed.
            Assert.True(world.BuyShopItem(item.id, offer.price > 0 ? offer.price : item.price, item.maxStack, Gold), item.code);
            world.SellInventoryItem(0);
            Assert.True(hero.gold <= gold, $"{item.code} pays {hero.gold - gold}");
        }
    }

    /// <summary>Thieves and hunters take their weapons and armour from the goods of players.</summary>
    [Fact]
    public void TheTenOfEachPeopleAreArmedInTheirOwnWay()
    {
        using var catalogs = CatalogWorld.Real();
        foreach (bool isWestern in new[] { false, true })
        {
            int race = isWestern ? 1 : 0;
            // Select is lazy: the checks inside run only when the distinct weapons are counted at
            // the end of the loop, while the catalogs are still open.
            var weapons = Enumerable.Range(0, 10).Select(variant =>
            {
                var kind = new JobNpcKind(JobRole.Ambusher, 45, isWestern, variant, IsCaptain: false);
                Assert.True(JobNpcGear.FindItemForJobNpc("chest", race, isWoman: true, 5, codeContains: kind.Armour) > 0, kind.Armour);
                string wanted = JobNpcGear.MapTz4JobWeaponToItemSubType(isWestern, kind.Weapon);
                // If no weapon is found, GetItem gives null and reading the subtype throws, so a
                // gap fails the test here.
                return QelWorldDatabase.Instance.GetItem(JobNpcGear.FindItemForJobNpc("weapon", race, isWoman: true, 5, wanted))!.subType;
            });
            // Ten variants of each people have to share out at least five kinds of weapon.
            Assert.True(weapons.Distinct().Count() >= 5);
        }
    }
}
