/*
 * Builds the slots of the benches and wires their presses, drops and hints. The small ones are
 * drawn from an AlchemySlot description; the large one is drawn from the bag entry it holds and is
 * bound to the list that fills it. Slots are not updated in place: a press changes the bench or
 * the open list and then redraws. Lit slots and the main slot also register the moving pictures
 * that Tick animates.
 */
namespace Client;

// Slots of the workshop, and the large one for what is worked on.
sealed partial class AlchemyWindow
{
    const string AlchemyArt = "interface/alchemy/", BagHint = "\n<color=#88ff99>Nhấp trái: Đổi vật phẩm • Nhấp phải: Tháo ra</color>";

    /// <summary>
    /// Left edges, 79 apart; an index beyond the fourth throws.
    /// </summary>
    static readonly float[] SlotColumns = [42, 121, 200, 279];

    /// <summary>One of the four in a row over the button.</summary>
    UiNode BuildClassicSocket(int idx, AlchemySlot slot) => BuildClassicSocketAt("AlchSock_" + idx, new(SlotColumns[idx], -170), slot);

    /// <summary>
    /// One of three looks applies: closed, filled when an icon is found, or a plus if the slot
    /// invites one. An item without an icon therefore looks like an empty slot.
    /// </summary>
    UiNode BuildClassicSocketAt(string name, Vector2 pos, AlchemySlot slot)
    {
        var box = Pic(_alchPanel, name, pos, new(48, 48), AlchemyArt + "alcm_slot_open.png", new(0.06f, 0.065f, 0.075f));
        if (slot.IsClosed) Icon(box, "ClosedOv", new(8, -8), new(32, 32),
            slot.Icon ?? UiSp("interface/skill/skl_mastery_nothing.png"));
        else if ((slot.Icon ?? QelWorldWindowsUI.IconOf(slot.Item)) is { } sprite)
        {
            QelWorldWindowsUI.AttachSealSlotEffect(Icon(box, "Ic", new(7, -7), new(34, 34), sprite)!.Rect, slot.Item);
            // Count and tag belong to the filled look, so a closed slot does not show them even
            // when they are set.
            if (slot.Count.Length > 0) Words(box, "Cnt", new(4, -3), new(40, 13), slot.Count, Color.White, 9, TextAlign.UpperLeft, bold: true);
            if (slot.Tag.Length > 0) Words(box, "Deg", new(4, -29), new(40, 13), slot.Tag, new(1, 0.95f, 0.72f), 9, TextAlign.LowerLeft, bold: true);
            if (slot.IsLit) AddGlow(box);
        }
        else if (slot.Invites) Words(box, "Plus", default, new(48, 48), "+", new(0.84f, 0.8f, 0.66f, 0.85f), 16, TextAlign.MiddleCentre);
        // The border and the label do not depend on the picture, unlike the glow above.
        if (slot.IsLit) AddGoldBorder(box, new(0.92f, 0.78f, 0.34f, 0.94f));
        if (slot.Label.Length > 0)
            Words(_alchPanel, name + "_Lbl", pos + new Vector2(-14, -49), new(76, 16), slot.Label,
                slot.IsLit ? new(1, 0.94f, 0.64f) : new(0.78f, 0.78f, 0.74f), 8, TextAlign.MiddleCentre, slot.IsLit);
        if (slot.Pressed != null) AlchPress(box, slot.Pressed);
        if (slot.RightPressed is { } release)
            box.Add<QelPointerRightClick>().OnRightClick = () =>
            {
                // Tested at the click, so that nothing is taken out of a slot while the fuse
                // burns.
                if (!_fuse.IsRunning) release();
            };
        // Without a title there is no hint at all, even if Hint is set.
        if (slot.Title != null) Hint(box, slot.Title, () => slot.Hint);
        return box;
    }

    void Toggle(AlchemyPicker picker)
    {
        // A second press on the same slot closes its list; another slot's press changes over to
        // that one's list.
        _alchPicker = _alchPicker == picker ? AlchemyPicker.None : picker;
        RefreshAlchemy();
    }

    /// <summary>The large slot at the left of the instructions.</summary>
    void DrawMainSlot(UiNode box, QelSavedCharacter ch, QelInvItemEntry? entry, AlchemyPicker picker)
    {
        var item = ItemOf(entry);
        bool isTablet = picker == AlchemyPicker.Tablet;
        // Added before the slot so that it lies behind it. It is created for an empty slot too,
        // but inactive.
        AddAura(box, isShown: item != null);
        var slot = Pic(box, "EquipSlot", new(12, -12), new(48, 48), "interface/messagebox/msgbox_itemwindow.png", new(0.04f, 0.042f, 0.048f));
        if (item == null) Words(slot, "Plus", default, new(48, 48), "+", new(0.75f, 0.73f, 0.65f, 0.72f), 16, TextAlign.MiddleCentre);
        else
        {
            var icon = Icon(slot, "Ic", new(7, -7), new(34, 34), QelWorldWindowsUI.IconOf(item));
            if (icon) QelWorldWindowsUI.AttachSealSlotEffect(icon.Rect, item);
            // Gear with a plus shows that level. Tablets, and gear at +0, show their count if it
            // is above 1: a stack of 3 tablets reads 3.
            if (!isTablet && entry!.optLevel > 0)
                Words(slot, "Opt", new(-1, -29), new(44, 15), $"+{entry.optLevel}", new(0.55f, 0.96f, 1), 10, TextAlign.LowerRight, bold: true);
            else if (entry!.count > 1) Words(slot, "Cnt", new(4, -3), new(40, 13), $"{entry.count}", Color.White, 9, TextAlign.UpperLeft, bold: true);
        }
        TakesDrops(slot);
        AlchPress(slot, () => Toggle(picker));
        slot.Add<QelPointerRightClick>().OnRightClick = () =>
        {
            // The slot must keep its piece while the fuse burns.
            if (_fuse.IsRunning) return;
            if (isTablet) _bench.Tablet = null;
            else _bench.Gear = null;
            // The last result was about the thing just removed.
            ForgetOutcome();
            RefreshAlchemy();
        };
        // An empty slot explains itself; a filled one describes its entry and how to change or
        // remove it.
        if (item == null) Hint(slot, () => isTablet ? "Ô đặt Tấm Lót" : "Ô đặt Trang bị",
            () => "Nhấp để chọn vật phẩm từ Hành trang.");
        else DescribeEntry(slot, ch, entry!, item, BagHint, isWorn: _bench.Worn?.Entry == entry);
        // Added last so that the flash lies over the slot and its icon.
        AddBurst(box);
    }
}
