using Client;

namespace Bench;

/// <summary>What a save costs the running game: the text is made on the main thread, the disk has its own.</summary>
sealed class Saving : ITopic
{
    public void Run(Table table)
    {
        var store = new QelSaveAccountStore();
        for (int i = 0; i < 4; i++) store.characters.Add(FullCharacter());
        for (int i = 0; i < 200; i++)
        {
            FieldJson.Write(store).Dispose();
            if (i % 50 == 0) Thread.Sleep(150);   // saves come many times a minute: the compiler has had its time
        }
        table.Milli("four full characters to JSON", 2, () => FieldJson.Write(store).Dispose());
        string text = FieldJson.WriteText(store);
        table.Milli($"the same back from JSON ({text.Length / 1024} KB)", 10, () => FieldJson.Read<QelSaveAccountStore>(text));
    }

    static QelSavedCharacter FullCharacter()
    {
        var full = new QelSavedCharacter { characterName = "Người chơi" };
        for (int i = 0; i < 109; i++) full.inventory.Add(Item(i));
        for (int i = 0; i < 150; i++) full.storageItems.Add(Item(i));
        for (int i = 0; i < 28; i++) full.petInventory.Add(Item(i));
        for (int i = 0; i < 18; i++) full.equippedMeta.Add(new() { slotKey = "weapon", whiteStats = [1, 2, 3, 4, 5, 6, 7] });
        for (int i = 0; i < 40; i++) full.quickSlots.Add(new() { slot = i, kind = "skill", refId = i });
        for (int i = 0; i < 100; i++) full.quests.Add(new() { questId = i });
        for (int i = 0; i < 150; i++) full.learnedSkillIds.Add(i);
        for (int i = 0; i < 15; i++) full.activeBuffs.Add(new() { name = "Khí công" });
        return full;
    }

    static QelInvItemEntry Item(int number)
    {
        var item = new QelInvItemEntry { itemId = 1000 + number, count = number % 50 + 1 };
        if (number % 2 == 0) return item;
        item.whiteStats.AddRange([50, 60, 70, 80, 90, 10, 20]);
        for (int i = 0; i < 5; i++) item.magicOpts.Add(new() { statKey = "str", nameVi = "Sức mạnh", fmtVi = "Tăng {0} sức mạnh", value = i });
        return item;
    }
}
