namespace Client;

// The way of a skill onto the quick bar.
sealed partial class SkillWindow
{
    /// <summary>From the page that is shown on; with all places taken, its first skill gives way.</summary>
    public void BindSkillToNextFreeQuickSlot(QelSavedCharacter ch, QelSkillDef skill)
    {
        int target = FreeSlot(ch, _hud.CurrentQuickPage), shown = target / QelWorldManager.QuickSlotsPerPage;
        if (shown != _hud.CurrentQuickPage) _hud.SetQuickPage(shown);
        World.AssignQuickSlot(target, "skill", skill.id);
        Tell($"Đã gán {skill.name} vào Trang {shown + 1} - Ô kỹ năng {target % QelWorldManager.QuickSlotsPerPage + 1}!");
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
