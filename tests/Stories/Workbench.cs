namespace Client.Tests;

/// <summary>Asks of everything that alchemists use whether it makes something possible.</summary>
static class Workbench
{
    const int Enough = 9_999;

    static QelWorldDatabase Data => QelWorldDatabase.Instance;

    static QelInvItemEntry Some(string code) => new() { itemId = Data.GetItemByCode("ITEM_ETC_ARCHEMY_" + code)!.id, count = Enough };

    public static IEnumerable<QelInvItemEntry> Elements(int degree) =>
        new[] { "EARTH", "WATER", "FIRE", "WIND" }.Select(element => Some($"ELEMENT_{element}_{Math.Max(1, degree):00}"));

    /// <summary>Whether the alchemist of that degree can do something with it that he cannot do with all the rest.</summary>
    public static bool Serves(QelWorldManager world, QelGameItemDef item, Dictionary<int, HashSet<string>> known)
    {
        int degree = item.degree > 0 ? item.degree : QelWorldDatabase.ActiveMaxDegree;
        var hero = world.Stats.CharData;
        List<QelInvItemEntry> bag = [.. Elements(degree), .. new[] { "RONDO_01", "RONDO_02", "RONDO_03", "ETC_02" }.Select(Some),
            Some($"MATERIAL_DEGREE_{degree:00}"), Some($"MAGICTABLET_STR_{degree:00}"), .. Pieces(hero, degree)];
        bool isUsual = bag.RemoveAll(entry => entry.itemId == item.id) == 0;
        if (!isUsual || !known.TryGetValue(degree, out var without))
        {
            without = Possible(world, [new() { itemId = Data.Items[0].id, count = 2 }, .. bag]);
            if (isUsual) known[degree] = without;
        }
        return Possible(world, [new() { itemId = item.id, count = Enough }, .. bag]).Except(without).Any();
    }

    /// <summary>Plain and sealed ones, some strong, with a stone set and a hole left.</summary>
    static IEnumerable<QelInvItemEntry> Pieces(QelSavedCharacter hero, int degree)
    {
        foreach (string slot in new[] { "weapon", "shield", "chest", "ring", "avatar_spirit" }) foreach (int seal in new[] { 0, 1 })
            if (Array.FindLast(Data.Items, item => item.slot == slot && (item.race == hero.race || item.race < 0) && item.sealTier == seal
                && (item.degree == degree || slot == "avatar_spirit")) is { } piece)
                yield return new() { itemId = piece.id, count = 1, optLevel = 7 * seal, socketSlotCount = 2, whiteStats = [50, 50, 50, 50, 50, 50, 50],
                    socketStones = [new() { slotIndex = 0, statKey = "none" }] };
    }

    static HashSet<string> Possible(QelWorldManager world, List<QelInvItemEntry> bag)
    {
        var hero = world.Stats.CharData;
        hero.inventory = bag;
        (hero.mallInvSlots, world.OnlyAsks) = (QelWorldManager.MostMallSlots, true);
        HashSet<string> done = [];
        for (int i = 1; i < bag.Count; i++)
        {
            Note("take apart", i, world.TryAlchemyDismantle(i, out _));
            Note("reinforce", i, world.TryAlchemyReinforce(i, false, out _, out _, out _));
            Note("set a stone", i, world.TryAlchemyEnchantStone(i, 0, out _, out _));
            Note("awaken", i, world.TryAlchemyAwakenOrClassUp(i, 0, out _, out _));
            Note("make a hole", i, world.TrySocketMakeHole(i, out _, out _));
            Note("fill a hole", i, world.TrySocketInsertStone(i, 0, -1, out _));
            Note("empty a hole", i, world.TrySocketRemoveStone(i, 0, out _));
        }
        for (int i = 0; i < bag.Count; i++) Note("make", i, world.TryAlchemyManufacture(i, out _, out _));
        Note("separate", 0, world.TryAlchemyDisjoint(0, allSlots: true, out _));
        Note("separate this", 0, world.TryAlchemyDisjoint(0, allSlots: false, out _));
        for (int degree = 1; degree <= QelWorldDatabase.ActiveMaxDegree; degree++)
            Note("more luck", degree, QelWorldManager.FindLuckyPowderForDegree(hero, degree, out _, out _, out _));
        Note("be sure", 0, QelWorldManager.FindRatio100Catalyst(hero, out _, out _));
        world.OnlyAsks = false;
        return done;

        void Note(string what, int with, bool isPossible)
        {
            if (isPossible) done.Add($"{what} {with}");
        }
    }
}
