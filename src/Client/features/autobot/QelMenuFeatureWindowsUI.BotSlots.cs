namespace Client;

// The bot's skills and potions, and the quick bar: each can be filled from the other.
public sealed partial class QelMenuFeatureWindowsUI
{
    const int BotSkillSlots = 10, SkillColumns = QelWorldManager.QuickSkillSlotsPerPage, ItemColumns = QelWorldManager.QuickItemSlotsPerPage;

    static void EnsureAutoSkillSlotCount(List<int> list, int size)
    {
        while (list.Count < size) list.Add(0);
        if (list.Count > size) list.RemoveRange(size, list.Count - size);
    }

    static bool IsAttackSkill(QelSkillDef skill) => !skill.isBasic && skill.skillType is "attack" or "debuff";
    static bool IsSupportSkill(QelSkillDef skill) => !skill.isBasic && skill.skillType is "buff" or "imbue" or "heal";

    static void SyncAutoSlotsFromQuickBar(QelSavedCharacter ch)
    {
        foreach (var entry in ch.quickSlots.OrderBy(entry => entry.slot))
        {
            if (entry.kind == "item" && QelWorldDatabase.Instance.GetItem(entry.refId) is { } item
                && Array.Find(BotPotion.All, potion => potion.Kind.Fits(item)) is { } potion) potion.Item(ch) = item.id;
        }
        TakeSkillsFromQuickBar(ch);
        QelSaveProfileStore.Save();
    }

    /// <summary>Who starts the bot without having chosen a skill for it means those of the quick bar.</summary>
    internal static void GiveSkillsToBot(QelSavedCharacter ch)
    {
        if (!ch.autoAttackSkillIds.Concat(ch.autoSupportSkillIds).Any(id => id > 0)) TakeSkillsFromQuickBar(ch);
    }

    /// <summary>Also those that are put there later.</summary>
    internal void FollowQuickBar()
    {
        if (CharData is not { } ch || !QelSaveProfileStore.Store.botsOfQuickBar.Contains(ch.characterName)) return;
        TakeSkillsFromQuickBar(ch);
        RefreshWindow("recover");
    }

    static void ChooseBotSkill(QelSavedCharacter ch, List<int> slots, int slot, int skillId)
    {
        slots[slot] = skillId;
        LetBotFollowQuickBar(ch, false);
    }

    internal static void LetBotFollowQuickBar(QelSavedCharacter ch, bool follows)
    {
        var bots = QelSaveProfileStore.Store.botsOfQuickBar;
        bots.Remove(ch.characterName);
        if (follows) bots.Add(ch.characterName);
    }

    static void TakeSkillsFromQuickBar(QelSavedCharacter ch)
    {
        LetBotFollowQuickBar(ch, true);
        var skills = ch.quickSlots.OrderBy(entry => entry.slot).Where(entry => entry.kind == "skill")
            .Select(entry => QelWorldDatabase.Instance.GetSkill(entry.refId)).OfType<QelSkillDef>().Distinct().ToList();
        Fill(ch.autoAttackSkillIds, IsAttackSkill);
        Fill(ch.autoSupportSkillIds, IsSupportSkill);

        void Fill(List<int> slots, Func<QelSkillDef, bool> fits)
        {
            slots.Clear();
            slots.AddRange(skills.Where(fits).Select(skill => skill.id));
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
        for (int i = 0; i < skills.Count; i++) Bind("skill", skills[i], i % SkillColumns, i / SkillColumns);
        ch.quickSlots.Sort((a, b) => a.slot.CompareTo(b.slot));
        QelSaveProfileStore.Save();
        _hud.RefreshQuickBar();

        void Bind(string kind, int id, int column, int pagesOn)
        {
            int slot = column + (page + pagesOn) % QuickSlotRows.Pages * QelWorldManager.QuickSlotsPerPage;
            ch.quickSlots.RemoveAll(entry => entry.slot == slot);
            ch.quickSlots.Add(new() { slot = slot, kind = kind, refId = id });
        }
    }
}
