namespace Client;

// The bot's skills and potions, and the quick bar: each can be filled from the other.
public sealed partial class QelMenuFeatureWindowsUI
{
    const int BotSkillSlots = 10, QuickPages = 3, SkillColumns = 8, ItemColumns = 4;

    static void EnsureAutoSkillSlotCount(List<int> list, int size)
    {
        while (list.Count < size) list.Add(0);
        if (list.Count > size) list.RemoveRange(size, list.Count - size);
    }

    static bool IsAttackSkill(QelSkillDef skill) => !skill.isBasic && skill.skillType is "attack" or "debuff";
    static bool IsSupportSkill(QelSkillDef skill) => !skill.isBasic && skill.skillType is "buff" or "imbue" or "heal";

    static void SyncAutoSlotsFromQuickBar(QelSavedCharacter ch)
    {
        var (attacks, supports) = (new List<int>(), new List<int>());
        foreach (var entry in ch.quickSlots.OrderBy(entry => entry.slot))
        {
            if (entry.kind == "skill" && QelWorldDatabase.Instance.GetSkill(entry.refId) is { isBasic: false } skill)
            {
                var list = IsAttackSkill(skill) ? attacks : IsSupportSkill(skill) ? supports : null;
                if (list != null && !list.Contains(skill.id)) list.Add(skill.id);
            }
            else if (entry.kind == "item" && QelWorldDatabase.Instance.GetItem(entry.refId) is { } item
                && Array.Find(BotPotion.All, potion => potion.Kind.Fits(item)) is { } potion) potion.Item(ch) = item.id;
        }
        Fill(ch.autoAttackSkillIds, attacks);
        Fill(ch.autoSupportSkillIds, supports);
        QelSaveProfileStore.Save();

        static void Fill(List<int> slots, List<int> skills)
        {
            slots.Clear();
            slots.AddRange(skills);
            EnsureAutoSkillSlotCount(slots, BotSkillSlots);
        }
    }

    /// <summary>Skills fill the pages from the one that is shown; potions stand side by side on it.</summary>
    void PushAutoSlotsToQuickBar(QelSavedCharacter ch)
    {
        int page = _hud.CurrentQuickPage;
        ch.quickSlots.RemoveAll(entry => entry.kind == "skill" || !QelWorldManager.IsQuickSlotItemRow(entry.slot));
        int[] potions = [ch.autoPotHpItemId, ch.autoPotMpItemId, ch.autoPotVigorItemId, ch.autoPotPillItemId];
        int placed = 0;
        foreach (int potion in potions) if (potion > 0) Bind("item", potion, SkillColumns + placed++ % ItemColumns, 0);
        var skills = ch.autoAttackSkillIds.Concat(ch.autoSupportSkillIds).Where(id => id > 0).Distinct().ToList();
        for (int i = 0; i < skills.Count; i++)
        {
            if (i % SkillColumns == 0) QuickSlotRows.BringItemsAlong(ch.quickSlots, (page + i / SkillColumns) % QuickPages);
            Bind("skill", skills[i], i % SkillColumns, i / SkillColumns);
        }
        ch.quickSlots.Sort((a, b) => a.slot.CompareTo(b.slot));
        QelSaveProfileStore.Save();
        _hud.RefreshQuickBar();

        void Bind(string kind, int id, int column, int pagesOn)
        {
            int slot = column + (page + pagesOn) % QuickPages * QelWorldManager.QuickSlotsPerPage;
            ch.quickSlots.RemoveAll(entry => entry.slot == slot);
            ch.quickSlots.Add(new() { slot = slot, kind = kind, refId = id });
        }
    }
}
