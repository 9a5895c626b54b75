namespace Client;

// What the pointer reads over a quick slot: the same as over the skill or thing in its own window.
sealed partial class QuickBar
{
    /// <param name="slot">Where the pointer rests.</param>
    /// <param name="lies">What is there.</param>
    /// <param name="whatFor">Told while it is empty.</param>
    void Explain(UiNode slot, Func<QelQuickSlotEntry?> lies, Func<string>? whatFor = null) => slot.Add<QelHudSimpleTooltip>().Configure(_hud,
        () => lies() is { } entry ? TextOf(entry).Title : whatFor?.Invoke() ?? "", () => lies() is { } entry ? TextOf(entry).Body : "");

    (string Title, string Body) TextOf(QelQuickSlotEntry entry)
    {
        if (IsSkill(entry)) return SkillWindow.SkillTextOf(_hud.CharData, entry.refId);
        if (QelWorldDatabase.Instance.GetItem(entry.refId) is not { } item) return ("", "");
        var carried = _hud.CharData.inventory.Find(carried => carried.itemId == item.id) ?? new() { itemId = item.id };
        return (QelWorldWindowsUI.BuildItemTooltipTitle(item, carried.optLevel, CountOf(_hud.CharData, item.id), carried.magicOpts.Count > 0),
            QelWorldWindowsUI.BuildItemTooltipBody(_hud.CharData, item, false, ItemPiece.Of(carried)));
    }
}
