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
    public static bool Serves(QelSavedCharacter hero, QelGameItemDef item, Dictionary<int, HashSet<string>> known)
    {
        int degree = item.degree > 0 ? item.degree : QelWorldDatabase.ActiveMaxDegree;
        List<QelInvItemEntry> bag = [.. Elements(degree), .. new[] { "RONDO_01", "RONDO_02", "RONDO_03", "ETC_02" }.Select(Some),
            Some($"MATERIAL_DEGREE_{degree:00}"), Some($"MAGICTABLET_STR_{degree:00}"), .. Pieces(hero, degree)];
        bool isUsual = bag.RemoveAll(entry => entry.itemId == item.id) == 0;
        if (!isUsual || !known.TryGetValue(degree, out var without))
        {
            without = Possible(hero, [new() { itemId = Data.Items[0].id, count = 2 }, .. bag]);
            if (isUsual) known[degree] = without;
        }
        return Possible(hero, [new() { itemId = item.id, count = Enough }, .. bag]).Except(without).Any();
    }

    /// <summary>Plain and sealed ones, some strong, with a stone set and a hole left.</summary>
    static IEnumerable<QelInvItemEntry> Pieces(QelSavedCharacter hero, int degree)
    {
        foreach (string slot in new[] { "weapon", "shield", "chest", "ring", "avatar_spirit" }) foreach (int seal in new[] { 0, 1 })
            if (Array.FindLast(Data.Items, item => item.slot == slot && (item.race == hero.race || item.race < 0) && item.sealTier == seal
                && (item.degree == degree || slot == "avatar_spirit")) is { } piece)
                yield return new() { itemId = piece.id, count = 1, optLevel = 7 * seal, socketSlotCount = 2,
                    whiteStats = [50, 50, 50, 50, 50, 50, 50],
                    socketStones = [new() { slotIndex = 0, statKey = "none" }] };
    }

    static HashSet<string> Possible(QelSavedCharacter hero, List<QelInvItemEntry> bag)
    {
        (hero.inventory, hero.mallInvSlots) = (bag, QelWorldManager.MostMallSlots);
        var alchemist = new Alchemist(hero, onlyAsks: true);
        HashSet<string> done = [];
        for (int i = 1; i < bag.Count; i++)
        {
            Note("take apart", i, alchemist.Dismantle(bag[i]));
            Note("reinforce", i, alchemist.Reinforce(bag[i]));
            Note("set a stone", i, alchemist.SetStone(bag[i], bag[0]));
            Note("awaken", i, alchemist.Awaken(bag[i], bag[0]));
            Note("make a hole", i, alchemist.MakeHole(bag[i]));
            Note("fill a hole", i, alchemist.FillHole(bag[i], bag[0], -1));
            Note("empty a hole", i, alchemist.EmptyHole(bag[i], 0));
        }
        for (int i = 0; i < bag.Count; i++) Note("make", i, alchemist.MakeStone(bag[i]));
        Note("separate", 0, alchemist.Separate(null, all: true));
        Note("separate this", 0, alchemist.Separate(bag[0], all: false));
        for (int degree = 1; degree <= QelWorldDatabase.ActiveMaxDegree; degree++)
            if (AlchemySupplies.FindPowder(hero, degree, out _, out _, out _)) done.Add($"more luck {degree}");
        if (AlchemySupplies.FindCatalyst(hero, out _, out _)) done.Add("be sure");
        return done;

        void Note(string what, int with, AlchemyOutcome answer)
        {
            if (answer.IsDone) done.Add($"{what} {with}");
        }
    }
}
