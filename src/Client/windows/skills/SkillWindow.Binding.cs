namespace Client;

// The way of a skill onto the quick bar.
sealed partial class SkillWindow
{
    /// <summary>From the page that is shown on; with all places taken, its first skill gives way.</summary>
    public void BindSkillToNextFreeQuickSlot(QelSavedCharacter ch, QelSkillDef skill)
    {
        int page = _hud.CurrentQuickPage, target = FreeSlot(ch, page);
        int shown = target / QelWorldManager.QuickSlotsPerPage;
        var there = LiesOn(page) ?? LiesOn(shown);
        if (there != null) shown = there.slot / QelWorldManager.QuickSlotsPerPage;
        if (shown != page) _hud.SetQuickPage(shown);
        if (there != null)
        {
            Tell($"{skill.name} đã có ở Ô kỹ năng {there.slot % QelWorldManager.QuickSlotsPerPage + 1} của trang này.");
            return;
        }
        if (shown != page) Tell($"Trang {page + 1} đã đầy kỹ năng (9, 0, -, = dành cho vật phẩm, F1–F4 cho vũ khí).");
        World.AssignQuickSlot(target, "skill", skill.id);
        Tell($"Đã gán {skill.name} vào Trang {shown + 1} - Ô kỹ năng {target % QelWorldManager.QuickSlotsPerPage + 1}!");

        QelQuickSlotEntry? LiesOn(int one) => ch.quickSlots.Find(entry =>
            entry.kind == "skill" && entry.refId == skill.id && entry.slot / QelWorldManager.QuickSlotsPerPage == one);
    }

    internal static int FreeSlot(QelSavedCharacter ch, int page)
    {
        for (int k = 0; k < QuickSlotRows.Pages; k++)
        {
            int first = (page + k) % QuickSlotRows.Pages * QelWorldManager.QuickSlotsPerPage;
            for (int slot = first; slot < first + QelWorldManager.QuickSkillSlotsPerPage; slot++)
                if (!ch.quickSlots.Exists(entry => entry.slot == slot)) return slot;
        }
        return page * QelWorldManager.QuickSlotsPerPage;
    }
}
