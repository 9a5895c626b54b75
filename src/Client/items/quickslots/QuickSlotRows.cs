namespace Client;

/// <summary>
/// Brings the quick slots of a saved character into the present form: three pages of eight skills and four items. Nothing is told and nothing
/// is saved here.
/// </summary>
static class QuickSlotRows
{
    public const int Pages = 3;
    const int OldLayout = 15, OldPage = 15, OldSkills = 10;
    const int Page = QelWorldManager.QuickSlotsPerPage, Skills = QelWorldManager.QuickSkillSlotsPerPage,
        Items = QelWorldManager.QuickItemSlotsPerPage;

    public static bool IsItem(QelQuickSlotEntry entry) => entry.kind.Is("item");

    /// <summary>True when something has changed.</summary>
    public static bool Normalize(QelSavedCharacter character)
    {
        bool isCurrent = character.quickSlotsLayoutVersion == QelWorldManager.QuickSlotsLayoutVersionCurrent;
        if (character.quickSlotsLayoutVersion == OldLayout) character.quickSlots = FromOldPages(character.quickSlots);
        character.quickSlotsLayoutVersion = QelWorldManager.QuickSlotsLayoutVersionCurrent;
        return Tidy(character.quickSlots) || !isCurrent;
    }

    /// <summary>Those pages had ten skills and five items. What has no place any more goes to the next page.</summary>
    static List<QelQuickSlotEntry> FromOldPages(List<QelQuickSlotEntry> old)
    {
        var (placed, homeless, taken) = (new List<QelQuickSlotEntry>(), new List<(int Page, QelQuickSlotEntry Entry)>(), new HashSet<int>());
        foreach (var entry in old)
        {
            if (entry == null || entry.slot < 0) continue;
            int page = Math.Min(entry.slot / OldPage, Pages - 1), column = entry.slot % OldPage;
            if (IsItem(entry)) column = Skills + (column >= OldSkills ? column - OldSkills : column % Items);
            int slot = page * Page + column;
            bool fits = column < (IsItem(entry) ? Page : Skills) && taken.Add(slot);
            if (fits)
            {
                entry.slot = slot;
                placed.Add(entry);
            }
            else homeless.Add((page + 1, entry));
        }
        foreach (var (page, entry) in homeless.OrderBy(one => IsItem(one.Entry))) PlaceFrom(page, entry, placed, taken);
        return placed;
    }

    /// <summary>Removes what lies nowhere or under another, and moves what lies in the wrong row.</summary>
    static bool Tidy(List<QelQuickSlotEntry> slots)
    {
        int before = slots.Count;
        var (taken, misplaced) = (new HashSet<int>(), new List<QelQuickSlotEntry>());
        for (int i = slots.Count - 1; i >= 0; i--)
        {
            var entry = slots[i];
            if (entry is { slot: >= 0 and <= QelWorldManager.MaxQuickSlotIndex })
            {
                if (IsItem(entry) != QelWorldManager.IsQuickSlotItemRow(entry.slot)) misplaced.Add(entry);
                else if (taken.Add(entry.slot)) continue;
            }
            slots.RemoveAt(i);
        }
        foreach (var entry in misplaced.OrderBy(IsItem)) PlaceFrom(entry.slot / Page, entry, slots, taken);
        return misplaced.Count > 0 || slots.Count != before;
    }

    /// <summary>At the first free place for its kind, from that page on and round. With none it is lost.</summary>
    static void PlaceFrom(int page, QelQuickSlotEntry entry, List<QelQuickSlotEntry> slots, HashSet<int> taken)
    {
        var (first, count) = IsItem(entry) ? (Skills, Items) : (0, Skills);
        for (int i = 0; i < Pages * count; i++)
        {
            int slot = (page + i / count) % Pages * Page + first + i % count;
            if (!taken.Add(slot)) continue;
            entry.slot = slot;
            slots.Add(entry);
            return;
        }
    }
}
