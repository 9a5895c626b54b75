namespace Client;

// Characters that come from beyond the end of the game, or with things that are no longer part of it.
public sealed partial class QelWorldDatabase
{
    static readonly string[] CappedSlots =
    [
        EquipSlot.Weapon, EquipSlot.Shield, EquipSlot.Head, EquipSlot.Shoulder, EquipSlot.Chest, EquipSlot.Legs,
        EquipSlot.Hands, EquipSlot.Feet, EquipSlot.Ring1, EquipSlot.Ring2, EquipSlot.Earring, EquipSlot.Necklace,
    ];

    void EnforceActiveCapOnCharacter(QelSavedCharacter ch)
    {
        if (!IsCityAllowed(ch.cityId)) SendToStart(ch);
        if (ch.level > ActiveLevelCap)
        {
            ch.level = ActiveLevelCap;
            ch.exp = 0;
            ch.maxExp = GetExpForLevel(ActiveLevelCap);
        }
        ch.attackPetLevel = Math.Min(ch.attackPetLevel, ActiveLevelCap);
        foreach (var mastery in ch.masteries) mastery.level = Math.Min(mastery.level, ActiveLevelCap);

        if (Skills.Length > 0)
        {
            ch.learnedSkillIds.RemoveAll(id => GetSkill(id) == null);
            ch.quickSlots.RemoveAll(slot => slot.kind == "skill" && GetSkill(slot.refId) == null);
        }
        if (Items.Length > 0)
        {
            foreach (string slot in CappedSlots)
            {
                ref int id = ref WornItems.IdAt(ch, slot);
                id = CappedEquivalent(id);
            }
            ch.inventory.RemoveAll(entry => GetItem(entry.itemId) == null);
            ch.storageItems.RemoveAll(entry => GetItem(entry.itemId) == null);
            ch.quickSlots.RemoveAll(slot => slot.kind == "item" && GetItem(slot.refId) == null);
        }
        if (KnowsQuests) ch.quests.RemoveAll(entry => GetQuest(entry.questId) == null);
    }

    /// <summary>False also while the monsters are missing, since the quests that hunt them are then left out.</summary>
    bool KnowsQuests => Quests.Length > 0 && Mobs.Length > 0;

    /// <summary>The same piece of the highest degree there is, or 0.</summary>
    int CappedEquivalent(int itemId)
    {
        if (itemId < 1 || GetItem(itemId) != null) return itemId;
        if (!_allItemsById.TryGetValue(itemId, out var worn) || worn.code.Length == 0) return 0;
        string code = DowngradeCodeToActiveMaxDegree(worn.code);
        if (GetItemByCode(code) is { } capped) return capped.id;
        if (worn.sealTier <= 0) return 0;
        return GetItemByCode(code.Replace("_C_RARE", "_C").Replace("_B_RARE", "_B").Replace("_A_RARE", "_A"))?.id ?? 0;
    }

    internal static string DowngradeCodeToActiveMaxDegree(string code)
    {
        for (int degree = 15; degree > ActiveMaxDegree; degree--)
        {
            string part = $"_{degree:00}";
            int at = code.IndexOf(part + "_", StringComparison.OrdinalIgnoreCase);
            if (at < 0 && code.Ends(part)) at = code.Length - part.Length;
            if (at >= 0) return $"{code[..at]}_{ActiveMaxDegree:00}{code[(at + part.Length)..]}";
        }
        return code;
    }
}
