/*
 * Fills a hero's bag and purse and then opens the HUD's windows over the town, one step for each
 * key the HUD knows. Further steps open the modes that need more than a key, such as a talk with a
 * townsman, a shop or storage. LayNextStone prepares a sword and drops it on the workshop's bench
 * with a new stone at each press, using the bag that Hero filled.
 */
using Client;

namespace Gallery;

/// <summary>Every window of the world, opened by its key over the town.</summary>
sealed class WindowStage : WorldExhibit
{
    /// <summary>Something of every kind in the bag, so that no window has to stand empty.</summary>
    protected override QelSavedCharacter Hero()
    {
        var hero = SampleHero.Create(level: 42);
        // Hands over just the difference, so the purse ends at 48,000,000 whatever the sample
        // started with.
        hero.Purse.Give(48_000_000 - hero.gold);
        hero.orimBalance = 5_000;
        hero.sp = 12_000;
        hero.extraInvSlots = 22;
        hero.mallInvSlots = 42;
        hero.masteries.Find(mastery => mastery.masteryId == 257)!.level = 20;
        // Two items of each subtype, among those with an icon that level 42 allows. Sorting
        // descending on a yes-or-no key puts the pet groups first, and the other groups keep their
        // table order. A stack holds 20 at most, or less where the item's own limit is lower.
        foreach (var kind in QelWorldDatabase.Instance.Items.Where(item => item.icon.Length > 0 && item.reqLevel <= 42).GroupBy(item => item.subType)
            .OrderByDescending(kind => kind.First().slot == "pet"))
            foreach (var item in kind.Take(2)) hero.inventory.Add(new() { itemId = item.id, count = Math.Min(item.maxStack, 20) });
        return hero;
    }

    protected override void AddLines()
    {
        foreach (string key in World.Hud.Windows.Keys) Step(key, () => World.Hud.ToggleWindow(key));
        string[] roles = ["shop", "grocery", "warehouse", "stable", "ferry"];
        foreach (string role in roles) Step("talk to " + role, () => Talk(role));
        Step("buy", () => World.Hud.Windows.OpenNpcStoreMode(1));
        Step("specialties", () => World.Hud.Windows.OpenCurrentCitySpecialtyShop());
        Step("store away", () => World.Hud.Windows.OpenNpcStorageMode());
        Step("return scroll", () => World.Hud.Windows.OpenReverseReturnModal(0, 0));
        Step("recipes", () => World.Hud.Windows.OpenLearnRecipeWindow());
        Step("tell", () => World.Hud.ShowToast("Không có NPC nào ở gần.", logToChat: true));
        Step("announce", () => World.Hud.ShowNoticeBanner("Đã đến Trường An!", "milestone", logToChat: true));
        Step("next stone", LayNextStone);
        Step("close", () => World.Hud.CloseTopWindowIfAny());
        foreach (var language in QelLocalization.Languages) Step("in " + language.code, () => QelLocalization.SetLanguage(language.id, false));
    }

    int _stone;

    /// <summary>One after the other on the workshop's bench, with a sword that takes most of them.</summary>
    void LayNextStone()
    {
        var bag = World.Stats.CharData.inventory;
        var stones = Array.FindAll(QelWorldDatabase.Instance.Items, item => item.degree == 1 && AlchemyItems.IsAlchemyCatalyst(item));
        var sword = bag.Find(entry => QelWorldDatabase.Instance.GetItem(entry.itemId) is { slot: "weapon", degree: 1 })!;
        // Only the first press finds the sword without stats; it then gets them, and the two
        // materials go to the front of the bag. Later presses skip this, so the materials are not
        // added again.
        if (sword.whiteStats.Count == 0)
        {
            (sword.optLevel, sword.whiteStats) = (2, [30, 40, 12, 60, 70, 80, 90]);
            foreach (string code in new[] { "REINFORCE_RECIPE_WEAPON_B", "RONDO_02" })
                bag.Insert(0, new() { itemId = QelWorldDatabase.Instance.GetItemByCode("ITEM_ETC_ARCHEMY_" + code)!.id, count = 50 });
        }
        // The sword is laid before the stone, and again on each press.
        World.Hud.MenuFeatures.HandleInventoryDropOnAlchemySlot(sword);
        // Appended last so that bag[^1] below is this very stone. The counter wraps, so after the
        // last stone the first comes again.
        bag.Add(new() { itemId = stones[_stone++ % stones.Length].id });
        World.Hud.MenuFeatures.HandleInventoryDropOnAlchemySlot(bag[^1]);
    }

    void Talk(string role)
    {
        // Opens the first townsman whose role matches exactly or whose shop group ends with the
        // word in any case, so a group ending in "SHOP" answers to "shop". If the city has none,
        // nothing happens.
        foreach (var npc in QelWorldDatabase.Instance.GetCityNpcs(World.CurrentCity.id))
            if (npc.role == role || npc.shopGroup.EndsWith(role, StringComparison.OrdinalIgnoreCase))
            {
                World.Hud.OpenNpcModal(npc);
                return;
            }
    }
}
