/*
 * Plays the alchemy, crafting, skill, pet and recipe windows through their own controls and reads
 * the outcome off the hero and his things. The usual path is to fill the bag with Put, open a
 * window, lay a piece on the bench, push a button and let Seconds run, because work at the bench
 * ends some time after the push. Where chance decides, Rng.Source is exchanged for a fixed draw
 * and put back before the outcome is checked. Many tests shift the bag or the worn gear in the
 * middle of the work, since the bench must follow the chosen thing and not its place.
 */
namespace Client.Tests;

public sealed class WorkshopTests : WindowTest
{
    /// <summary>
    /// Window is joined directly to a control's name, so it has to keep its closing slash.
    /// </summary>
    const string Elixir = "ETC_ARCHEMY_REINFORCE_RECIPE_WEAPON_B", Window = "Win_Menu_alchemy/…/";

    /// <summary>Each comes to the bench as a new hero does, whatever the last one left there.</summary>
    public WorkshopTests(Adventure adventure) : base(adventure) => Hud.MenuFeatures.Alchemy.Forget();

    [Fact]
    public void TheChosenSwordIsTreatedHoweverTheBagShifts()
    {
        var other = Put("CH_SWORD_02_A");
        var sword = Put("CH_SWORD_01_A");
        var elixirs = Put(Elixir, 5);
        Open("alchemy");
        Assert.True(Hud.MenuFeatures.HandleInventoryDropOnAlchemySlot(sword));
        Seconds(0.1);
        Push(Window + "BtnAlchFuse");
        Seconds(0.9);
        Push(Window + "BtnAlchFuse");   // the same button cancels
        // Runs past the moment when the work would have ended: 1.9 seconds after the first push,
        // where 1.5 are enough in other tests. A cancel that merely hid the progress would show
        // here as a spent elixir.
        Seconds(1);
        Assert.Equal((0, 5), (sword.optLevel, elixirs.count));

        var chance = Rng.Source;
        // A draw of 0 makes the attempt succeed, so the sword must reach +1.
        Rng.Source = () => 0;
        Push(Window + "BtnAlchFuse");
        // The chosen sword began at index 1. Taking out the one before it and putting two others
        // in at place 0 changes what lies at that index, so work that remembered the index would
        // strengthen a stranger.
        Hero.inventory.Remove(other);
        Put("CH_SWORD_03_A", place: 0);
        Put("CH_SWORD_03_A", place: 0);
        Seconds(1.4);
        Rng.Source = chance;
        Assert.Equal((1, 4), (sword.optLevel, elixirs.count));
        // Catches a gain that went to one of the swords that moved in, which the check on the
        // chosen sword would not name.
        Assert.All(Hero.inventory, entry => Assert.True(entry == sword || entry.optLevel == 0));
    }

    [Fact]
    public void AStoneThatIsUsedLiesOnTheBenchThatWorksWithIt()
    {
        Put(Elixir);
        var other = Put("ETC_ARCHEMY_MAGICSTONE_STR_01");
        var stone = Put("ETC_ARCHEMY_MAGICSTONE_INT_01");
        var next = Put("ETC_ARCHEMY_MAGICSTONE_INT_01");
        var sword = Put("CH_SWORD_01_A");
        // At +4 the fuse button asks for a confirmation first, and the test needs that open
        // question to use the stone under it.
        sword.optLevel = 4;
        Open("alchemy");
        Assert.True(Hud.MenuFeatures.HandleInventoryDropOnAlchemySlot(sword));
        Push(Window + "BtnAlchFuse");
        Use();
        Push(Window + "BtnConfCancel");   // what was asked is still to be answered
        Push(Window + "AlchIconTab_0");
        // The first use came while the question was still open; this one comes after it was
        // answered with no, and now the stone has to reach the bench.
        Use();
        Push(Window + "BtnAlchFuse");
        Seconds(2.5);
        Assert.DoesNotContain(stone, Hero.inventory);
        Assert.True(Hud.MenuFeatures.IsAlchemyWindowOpen);
        // The first round spends `next`, the second INT stone, without its being laid by hand. The
        // second round finds no INT stone left and must take neither the STR stone nor the elixir;
        // had the elixir been worked in, the sword could not be sure to stay at +4.
        for (int i = 0; i < 2; i++)
        {
            Push(Window + "BtnAlchFuse");   // its like has taken its place; after that nothing does, not even the elixir
            Seconds(1.5);
        }
        Assert.DoesNotContain(next, Hero.inventory);
        Assert.Contains(other, Hero.inventory);
        Assert.Equal(4, sword.optLevel);

        void Use()
        {
            // The index is looked up anew at each call, since a use goes by place in the bag and
            // not by entry.
            World.UseOrEquipInventoryIndex(Hero.inventory.IndexOf(stone));
            Seconds(0.1);
        }
    }

    /// <summary>
    /// Asks for the reason twice, before and after a fitting stone has been worked in. The second
    /// text must begin with the first, so a result left over from the finished work may not stand
    /// in its place; StartsWith lets further words follow.
    /// </summary>
    [Fact]
    public void AStoneFromTheListSaysWhyItDoesNotFitAlsoAfterAnother()
    {
        Put("ETC_ARCHEMY_MAGICSTONE_STR_02");
        var stone = Put("ETC_ARCHEMY_MAGICSTONE_INT_01");
        Open("alchemy");
        Assert.True(Hud.MenuFeatures.HandleInventoryDropOnAlchemySlot(Put("CH_SWORD_01_A")));
        string why = WhyNot();
        Assert.True(Hud.MenuFeatures.HandleInventoryDropOnAlchemySlot(stone));
        Push(Window + "BtnAlchFuse");
        Seconds(1.5);
        Assert.DoesNotContain(stone, Hero.inventory);
        Assert.StartsWith(why, WhyNot());

        string WhyNot()
        {
            Push(Window + "AlchSock_0");
            Robot.Find(Window + "PickDlg/…/Content").Children[1].GetInChildren<Button>()!.Press();   // below the elixir
            Seconds(0.1);
            return Robot.TextOf(Window + "DetailTxt");
        }
    }

    [Fact]
    public void EscapeAnswersAQuestionWithNoAndAHiddenWindowKeepsIt()
    {
        var sword = Put("CH_SWORD_01_A");
        sword.optLevel = 4;
        Put(Elixir);
        Open("alchemy");
        Assert.True(Hud.MenuFeatures.HandleInventoryDropOnAlchemySlot(sword));
        Push(Window + "BtnAlchFuse");
        Assert.NotNull(Robot.TryFind(Window + "BtnConfOk"));
        // One call takes away one layer: the question goes, and the bench beneath it stays open.
        Assert.True(Hud.CloseTopWindowIfAny());
        Assert.Null(Robot.TryFind(Window + "BtnConfOk"));
        Assert.True(Hud.MenuFeatures.IsAlchemyWindowOpen);

        Push(Window + "BtnAlchFuse");
        // Opening the character window hides the bench without answering the question, so it must
        // still be there when the bench comes back.
        Open("char");
        Assert.False(Hud.MenuFeatures.IsAlchemyWindowOpen);
        Open("alchemy");
        Assert.NotNull(Robot.TryFind(Window + "BtnConfOk"));
    }

    /// <summary>From the healer's thanks to ten potions, with nothing but what he gives, for a beast of the first degree.</summary>
    [Fact]
    public void TheFirstLessonEndsWithTenPotions()
    {
        bool IsRemains(int itemId) => QelWorldDatabase.Instance.GetItem(itemId)!.code.Contains("ARCHEMY_MATERIAL");
        var lesson = QelWorldDatabase.Instance.Quests.First(quest => quest.race == Hero.race
            && quest.itemRewards.Any(gift => IsRemains(gift.itemId)));
        // Sets the gift to the first remains of degree 1, so that the later steps start from a
        // known degree whatever the quest itself names.
        Array.Find(lesson.itemRewards, gift => IsRemains(gift.itemId))!.itemId =
            QelWorldDatabase.Instance.Items.First(item => item.degree == 1 && IsRemains(item.id)).id;
        // In the Ready state the quest can be handed in at once, so the test starts at the talk
        // with the NPC who takes it.
        Hero.quests.Add(new() { questId = lesson.id, state = QuestState.Ready });
        Hud.OpenNpcModal(QelWorldDatabase.Instance.GetCityNpcs(World.CurrentCity.id).First(npc => npc.code.Is(lesson.deliverNpcCode)));
        Seconds(0.1);
        Robot.Click("Win_NpcTalk/…/TalkLink");
        Seconds(0.1);
        Robot.Keys(Key.Enter);
        Seconds(0.1);
        Assert.NotNull(Robot.TryFind("Win_NpcTalk/…/TalkLink"));
        // The test opens no bench by hand: using the remains has to bring up the page with
        // BtnDisjointOne, and using an element further down the page with BtnCraftOne.
        World.UseOrEquipInventoryIndex(Hero.inventory.FindIndex(entry => IsRemains(entry.itemId)));
        Seconds(0.1);
        Push(Window + "BtnDisjointOne");
        Seconds(2.5);

        // The element found here can come only from the remains just taken apart, as the lesson is
        // to need nothing but the healer's gift.
        World.UseOrEquipInventoryIndex(Hero.inventory.FindIndex(entry => AlchemyItems.IsElement(QelWorldDatabase.Instance.GetItem(entry.itemId))));
        Seconds(0.1);
        long gold = Hero.gold;
        Robot.DoubleClick(Window + "BtnCraftOne");   // the second time would take gold
        Assert.Equal((10, gold), (Hero.inventory.Find(entry => entry.itemId == Pockets.Item("ETC_HP_POTION_02").id)?.count, Hero.gold));
        Hero.quests.Clear();
    }

    [Fact]
    public void ADoubleClickCraftsOnceForElementsAndNotOnceMoreForGold()
    {
        var recipe = QelWorldDatabase.Instance.CraftRecipes.First(recipe => !recipe.requiresLearn && recipe.earthCost > 0);
        // Gives `earthCost` of all four elements, which pays for one craft, so a second one would
        // have to take gold. The degree is written with two digits and raised to at least 1:
        // degree 0 or 1 asks for ETC_ARCHEMY_ELEMENT_EARTH_01.
        foreach (string element in new[] { "EARTH", "WATER", "FIRE", "WIND" })
            Put($"ETC_ARCHEMY_ELEMENT_{element}_{Math.Max(1, recipe.degree):00}", recipe.earthCost);
        long gold = Hero.gold;
        Hud.MenuFeatures.Crafting.ChooseRecipe(recipe.id);
        Open("making");
        Robot.DoubleClick("Win_Menu_making/…/BtnDoCraft");
        // The product is read from the end of the bag, where a new entry goes; a count of twice
        // `resultCount` or less gold would betray a second craft.
        Assert.Equal((recipe.resultItemId, recipe.resultCount, gold), (Hero.inventory[^1].itemId, Hero.inventory[^1].count, Hero.gold));
    }

    [Fact]
    public void AnItemThatOpensAWindowNeverShutsIt()
    {
        Put("MALL_SKILL_RESTORATION");
        // The window is open before the item is used, so a use that toggled it would shut it,
        // while one that opens it changes nothing.
        Open("skill");
        World.UseOrEquipInventoryIndex(0);
        Assert.Empty(Hero.inventory);
        Assert.True(Hud.Windows.IsOpen("skill"));
    }

    [Fact]
    public void WhatIsDroppedOnTheBenchIsUsedThereAndElsewhereInTheWindowTheGameAsks()
    {
        var sword = Put("CH_SWORD_01_A");
        Open("alchemy");
        Push(Window + "EquipSlot");
        Robot.Drag("Win_Inventory/…/BagSlot_0", Window + "PickDlg");   // the list lies over the bench
        Assert.Null(Robot.TryFind(Window + "PickDlg"));
        Assert.NotNull(Robot.TryFind(Window + "EquipSlot/Ic"));
        Seconds(0.1);
        // The slot still holds the sword, because laying it on the bench does not take it out of
        // the bag. On the window's header the same drag means throwing away, and the discard
        // question comes up.
        Robot.Drag("Win_Inventory/…/BagSlot_0", "Win_Menu_alchemy/Header");
        Robot.Click("InvDiscardModal/…/BtnDelOne");
        Assert.DoesNotContain(sword, Hero.inventory);
    }

    [Fact]
    public void ThePulledSwordArrivesThoughTheBagShiftsOnTheWay()
    {
        var potion = Put("ETC_HP_POTION_01");
        Put("CH_SWORD_01_A").optLevel = 3;
        Put("CH_SWORD_02_A").optLevel = 5;
        Open("alchemy");
        // Both points are fixed before the drag begins, so the release hits the bench slot
        // whatever happens to the bag meanwhile.
        var (from, to) = (UiRobot.CentreOf(Robot.Find("Win_Inventory/…/BagSlot_1")), UiRobot.CentreOf(Robot.Find(Window + "EquipSlot")));
        Robot.MoveTo(from).Press(from).MoveTo(to);
        // The bag held the potion, the +3 sword and the +5 sword at 0, 1 and 2. Without the potion
        // the +5 sword lies at 1, where the drag began, so a drag that kept the index would
        // deliver +5 instead of +3.
        Hero.inventory.Remove(potion);
        Robot.Release(to);
        Assert.Equal("+3", Robot.TextOf(Window + "EquipSlot/Opt"));
    }

    /// <summary>With a right click in the bag the sword on the bench is put on: another one would be lost in its place.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]   // while it was worked on
    public void NoOtherSwordTakesThePlaceOfTheChosenOne(bool isBegun)
    {
        var elixirs = Put(Elixir, 5);
        var sword = Put("CH_SWORD_01_A");
        var next = Put("CH_SWORD_02_A");
        Open("alchemy");
        Assert.True(Hud.MenuFeatures.HandleInventoryDropOnAlchemySlot(sword));
        if (isBegun) Push(Window + "BtnAlchFuse");
        // Slot 1 is the sword on the bench. Putting it on takes it out of the bag, and `next`
        // moves up into its place.
        Robot.Click("Win_Inventory/…/BagSlot_1", MouseButton.Right);
        Assert.Equal(sword.itemId, Hero.weaponId);
        // With the chosen sword gone the push has nothing to work on. Had the work already begun,
        // it must likewise come to nothing: in both rows the elixirs stay at 5 and `next` at +0.
        if (!isBegun) Push(Window + "BtnAlchFuse");
        Seconds(1.5);
        Assert.Null(Robot.TryFind(Window + "EquipSlot/Ic"));
        Assert.Equal((0, 5), (next.optLevel, elixirs.count));
    }

    /// <summary>
    /// In the first row a draw of 0 lifts the worn sword from +0 to +1. In the second, 0.999 at +4
    /// destroys it, so `left` is null, the weapon id falls to 0 and no stored level remains. An
    /// elixir is spent either way, 5 to 4.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 1)]
    [InlineData(4, 0.999, null)]   // it breaks
    public void TheWornSwordIsMadeStrongerInTheHandEvenWithAFullBag(int level, double dice, int? left)
    {
        var sword = Pockets.Item("CH_SWORD_01_A");
        Hero.weaponId = sword.id;
        // A worn piece has no bag entry; its level is kept per slot, so it is stored and later
        // read there.
        QelWorldManager.StoreEquipMeta(Hero, EquipSlot.Weapon, new() { itemId = sword.id, optLevel = level });
        var elixirs = Put(Elixir, 5);
        FillBag();
        int things = Hero.inventory.Count;
        Open("alchemy");
        Push(Window + "EquipSlot");
        Robot.Find(Window + "PickDlg/…/Content").Children[0].GetInChildren<Button>()!.Press();
        Seconds(0.1);
        // With the bag full there is no room to take the sword off, so choosing it must leave it
        // in the hand and the number of entries as it was.
        Assert.Equal((sword.id, things), (Hero.weaponId, Hero.inventory.Count));
        Robot.MoveTo(Window + "EquipSlot");
        Seconds(0.1);
        Assert.DoesNotContain("so với", Robot.TextOf("HoverTooltip/…/Body"));   // with itself
        var chance = Rng.Source;
        Rng.Source = () => dice;
        Push(Window + "BtnAlchFuse");
        // The question comes up in the +4 row and not at +0, hence the look before the push.
        if (Robot.TryFind(Window + "BtnConfOk") != null) Push(Window + "BtnConfOk");
        Seconds(1.5);
        Rng.Source = chance;
        Assert.Equal((left == null ? 0 : sword.id, left), (Hero.weaponId, WornItems.MetaAt(Hero, EquipSlot.Weapon)?.optLevel));
        Assert.Equal((things, 4), (Hero.inventory.Count, elixirs.count));
    }

    /// <summary>
    /// The repair count starts at 2, and MendItself spends one between two strengthenings. The
    /// second must build on the stored state and end at +2 with 1 repair left; a copy kept from
    /// when the sword was laid down would bring the 2 back.
    /// </summary>
    [Fact]
    public void ARepairThatTheWornSwordHasSpentDoesNotComeBackWithTheNextWork()
    {
        var sword = Pockets.Item("CH_SWORD_01_A");
        Hero.weaponId = sword.id;
        QelWorldManager.StoreEquipMeta(Hero, EquipSlot.Weapon,
            new() { itemId = sword.id, magicOpts = [new() { statKey = "repair", value = 2 }] });
        Put(Elixir, 5);
        Open("alchemy");
        Robot.Drag("Win_Inventory/…/Eq_weapon", Window + "EquipSlot");
        Strengthen();
        Assert.True(World.MendItself());
        Strengthen();
        var worn = WornItems.MetaAt(Hero, EquipSlot.Weapon)!;
        Assert.Equal((2, 1), (worn.optLevel, worn.magicOpts[0].value));

        void Strengthen()
        {
            var chance = Rng.Source;
            Rng.Source = () => 0;
            Push(Window + "BtnAlchFuse");
            Seconds(1.5);
            Rng.Source = chance;
        }
    }

    /// <summary>
    /// The first push spends the luck stone that was laid by hand. The second finds the bench
    /// without a stone and must not reach for the CLASSUP in the bag, unlike the INT stones, where
    /// the next of the same kind moves up by itself.
    /// </summary>
    [Fact]
    public void AStoneThatChangesThePieceIsOnlyLaidByHand()
    {
        var stone = Put("ETC_ARCHEMY_MAGICSTONE_LUCK_01");
        var gem = Put("ETC_ARCHEMY_CLASSUP_01");
        var sword = Put("CH_SWORD_01_A");
        sword.optLevel = 7;
        Open("alchemy");
        Assert.True(Hud.MenuFeatures.HandleInventoryDropOnAlchemySlot(sword));
        Assert.True(Hud.MenuFeatures.HandleInventoryDropOnAlchemySlot(stone));
        for (int i = 0; i < 2; i++)
        {
            Push(Window + "BtnAlchFuse");
            Seconds(1.5);
        }
        Assert.DoesNotContain(stone, Hero.inventory);
        Assert.Contains(gem, Hero.inventory);
    }

    [Fact]
    public void WithoutAnElixirNothingIsPromisedOrBegun()
    {
        Open("alchemy");
        Assert.True(Hud.MenuFeatures.HandleInventoryDropOnAlchemySlot(Put("CH_SWORD_01_A")));
        Assert.DoesNotContain("%", Robot.TextOf(Window + "DetailTxt"));
        // The button's label changes while work is running, so an unchanged label after the push
        // shows that none began.
        string strengthen = Robot.TextOf(Window + "BtnAlchFuse");
        Push(Window + "BtnAlchFuse");
        Assert.Equal(strengthen, Robot.TextOf(Window + "BtnAlchFuse"));
        Put(Elixir);
        // The elixir went straight into the bag, behind the window's back, so the window is told
        // to draw itself again before its text is read.
        Hud.RefreshOpenWindowsIfAny();
        Assert.Contains("50%", Robot.TextOf(Window + "DetailTxt"));
    }

    [Fact]
    public void WhatIsPulledFromTheFigureIsMadeStrongerButNeverDestroyed()
    {
        // The sword exists as the worn id alone, with no entry in the bag, so both drags have to
        // start from the figure.
        int sword = Hero.weaponId = Pockets.Item("CH_SWORD_01_A").id;
        Open("alchemy");
        Robot.Drag("Win_Inventory/…/Eq_weapon", Window + "EquipSlot");
        Assert.NotNull(Robot.TryFind(Window + "EquipSlot/Ic"));
        // On this tab the same drag must be refused: the cell stays empty and the sword stays in
        // the hand.
        Push(Window + "AlchIconTab_1");
        Robot.Drag("Win_Inventory/…/Eq_weapon", Window + "AlchGrid_0");
        Assert.Null(Robot.TryFind(Window + "AlchGrid_0/Ic"));
        Assert.Equal(sword, Hero.weaponId);
    }

    [Fact]
    public void ALessonIsLearnedAtOnceAndTheListStaysWhereItWas()
    {
        Hero.learnedRecipeIds.Clear();
        Hud.OpenNpcModal(QelWorldDatabase.Instance.GetCityNpcs(World.CurrentCity.id).First(npc => npc.code.Contains("GROCERY")));
        Hud.Windows.OpenLearnRecipeWindow();
        Seconds(0.1);
        List().Offset = 60;
        Seconds(0.1);
        // Picks a recipe that must be learned and that the hero's level allows, so the lesson
        // cannot fail for his level.
        Push($"Leaf_{QelWorldDatabase.Instance.CraftRecipes.First(recipe => recipe.requiresLearn && recipe.reqLevel <= Hero.level).id}");
        Assert.Equal(60, List().Offset, 1f);
        Push("BtnLearnRecipeOk");
        Assert.Single(Hero.learnedRecipeIds);

        // Finds the view afresh at each call, so the offset is read from the list now on the
        // screen even if choosing a leaf has rebuilt it.
        ScrollView List() => Robot.Find("LearnCatTreePanel").GetInChildren<ScrollView>()!;
    }

    [Fact]
    public void TheSocketBenchSetsTheStoneThatLiesThereIntoTheHoleThatItMade()
    {
        Put("ETC_SOCKET_STONE_GOLD_01");   // for armour
        var fitting = Put("ETC_SOCKET_STONE_CRITICAL_01");
        var sword = Put("CH_SWORD_01_A");
        Open("alchemy");
        Assert.False(Hud.MenuFeatures.HandleInventoryDropOnAlchemySlot(fitting));   // the first bench takes magic stones only
        Push(Window + "AlchLeftBtn_1");
        Assert.True(Hud.MenuFeatures.HandleInventoryDropOnAlchemySlot(sword));
        Work("BtnSockMake");
        Assert.Equal(0, sword.socketSlotCount);
        // The round before ran without this item and left the sword with no hole; with it in the
        // bag the same button makes one.
        Put("ETC_ARCHEMY_ETC_02");
        Work("BtnSockMake");
        Assert.Equal(1, sword.socketSlotCount);
        // Two socket stones are in the bag but none lies on the bench, so this round must set
        // nothing. The next one, after the stone is laid by hand, must.
        Work("BtnSockInsert");
        Assert.Empty(sword.socketStones);
        Assert.True(Hud.MenuFeatures.HandleInventoryDropOnAlchemySlot(fitting));
        Work("BtnSockInsert");
        Assert.Equal(fitting.itemId, Assert.Single(sword.socketStones).stoneItemId);

        // Runs one whole round at the socket bench: push, answer the question if there is one, see
        // that the button now offers to cancel, and wait until the work is over. It does not judge
        // the outcome, so callers check the sword themselves.
        void Work(string button)
        {
            Push(Window + button);
            if (Robot.TryFind(Window + "BtnConfOk") != null) Push(Window + "BtnConfOk");
            Assert.Equal("Hủy bỏ", Robot.TextOf(Window + button + "/Lbl"));   // also for what will be refused
            Seconds(1.5);
        }
    }

    [Fact]
    public void ThePetsClawStaysOnWhenTheBagIsFull()
    {
        var wolf = QelWorldDatabase.Instance.Items.First(item => item.subType == "attack_pet");
        var claw = QelWorldDatabase.Instance.Items.First(item => item.subType == "pet_claw");
        Hero.inventory.Add(new() { itemId = wolf.id, count = 1 });
        Hero.petEquipClawId = claw.id;
        FillBag();
        Open("pet");
        Push("Win_Menu_pet_attack/…/AtkTab1");
        Push("Win_Menu_pet_attack/…/PetEq_0");
        Assert.Equal(claw.id, Hero.petEquipClawId);
        // Frees one place from the end, which leaves the wolf, added before the filling, in the
        // bag. The same push now succeeds, and the claw arrives as the last entry.
        Hero.inventory.RemoveAt(Hero.inventory.Count - 1);
        Push("Win_Menu_pet_attack/…/PetEq_0");
        Assert.Equal((0, claw.id), (Hero.petEquipClawId, Hero.inventory[^1].itemId));
    }
}
