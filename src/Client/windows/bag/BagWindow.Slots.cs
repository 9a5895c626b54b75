/*
 * Fills the 32 slots of the current page and rebuilds just those whose content changed. ShowBag
 * describes each slot as a BagSlot value, compares it with the one kept in _bagSlots, and on a
 * difference builds a new node through ShowLocked or ShowBagItem. Usable items also leave a
 * CooldownShown there, which UpdateInvCooldowns moves on without a rebuild. Clicks select or use
 * the entry, and the refresh they ask for comes back to ShowBag. Anything new that a slot draws at
 * build time must become part of BagSlot, or it will go stale.
 */
using static Client.QelWorldWindowsUI;

namespace Client;

// The slots of a page of the bag.
sealed partial class BagWindow
{
    internal const string Lattice = "interface/ifcommon/lattice_window/com_lattice_";

    /// <summary>All that a slot is built from. While it stays the same, so does the slot: things come into the bag all the time in a fight.</summary>
    /// <param name="Capacity">Of the bag, for a locked slot; else 0.</param>
    readonly record struct BagSlot(QelSavedCharacter Owner, int Index, int Capacity, QelInvItemEntry? Entry = null, int ItemId = 0, int Count = 0,
        int OptLevel = 0, string? Sign = null, bool IsSelected = false, string Degree = "", bool IsEnchanted = false);

    /// <summary>Around what has magic options: a find must not lie unnoticed among plain pieces.</summary>
    static readonly Color BlueLines = new(0.35f, 0.72f, 1, 0.95f);

    /// <summary>
    /// The parts of a countdown that change with time, kept so that they can be updated in place.
    /// </summary>
    readonly record struct CooldownShown(QelGameItemDef Item, Image Mask, UiNode Hand, TextBlock Seconds);

    /// <summary>
    /// Indexed by the position on the page, 0 to 31, not by the place in the inventory. As BagSlot
    /// holds the inventory index, turning the page makes all of them differ.
    /// </summary>
    readonly (UiNode? Node, BagSlot Shown, CooldownShown? Cooldown)[] _bagSlots = new (UiNode?, BagSlot, CooldownShown?)[BagPageSlots];

    void ShowBag(QelSavedCharacter ch)
    {
        int capacity = QelWorldManager.GetEffectiveMaxInventorySlots(ch);
        for (int i = 0; i < BagPageSlots; i++)
        {
            int index = BagPageSlots * _invPage + i;
            // Bounded by both numbers: entries beyond the capacity are not shown, and free slots
            // give null. With a capacity of 45, position 13 of page 2 is index 45 and therefore
            // locked.
            var entry = index < Math.Min(capacity, ch.inventory.Count) ? ch.inventory[index] : null;
            var item = entry != null ? QelWorldDatabase.Instance.GetItem(entry.itemId) : null;
            // An entry whose item the database doesn't know looks like an empty slot. Capacity is
            // 0 for open slots so that a larger bag doesn't rebuild them, while locked ones change
            // because their tooltip quotes the number.
            var wanted = entry == null || item == null ? new BagSlot(ch, index, index < capacity ? 0 : capacity)
                : new(ch, index, 0, entry, item.id, entry.count, entry.optLevel, GetItemSignSpritePath(item, entry.optLevel, entry.magicOpts),
                    entry == _selectedEntry, AlchemyItems.DegreeTag(item),
                    entry.magicOpts.Count > 0);
            var old = _bagSlots[i].Node;
            if (old && _bagSlots[i].Shown == wanted) continue;
            var slot = new UiNode("BagSlot_" + i, _invGridParent);
            if (old)
            {
                // The grid places its children by order, so the new node must take over the old
                // one's place; otherwise it would land at the end and shift the rest.
                slot.SiblingIndex = old.SiblingIndex;
                Node.Destroy(old);
            }
            // The null drops the old countdown together with the old node, so UpdateInvCooldowns
            // doesn't touch destroyed parts.
            _bagSlots[i] = (slot, wanted, null);
            // The lattice picture repeats every two columns and two rows: position 5 is in column
            // 1 and row 1, so it gets "right_down".
            string side = i % 2 == 0 ? "left" : "right", edge = i / BagColumns % 2 == 0 ? "up" : "down";
            slot.Add<Image>().Wear(UiSp($"{Lattice}{side}_{edge}.png") ?? UiSp(Lattice + "left_up.png"));
            // A free slot within the capacity takes neither branch and keeps just its lattice
            // picture.
            if (wanted.Capacity > 0) ShowLocked(slot, capacity);
            else if (entry != null && item != null) _bagSlots[i].Cooldown = ShowBagItem(slot, ch, entry, item, wanted);
            QelLocalization.MarkUiDirty();
        }
    }

    void ShowLocked(UiNode slot, int capacity)
    {
        slot.Need<Image>().Color = new(0.84f, 0.84f, 0.86f);
        var plate = UiSp("interface/pet/pt_block.png") ?? UiSp("interface/pet/pt_block02.png");
        AddQelSprite(UiNode.Fill(slot, "LockedSlotPlate", 2, 2, 2, 2), plate, new(0.92f, 0.92f, 0.94f, 0.98f), raycast: false);
        slot.Add<QelHudSimpleTooltip>().Configure(_hud, () => "Ô Hành trang chưa mở khóa",
            () => "Hoàn thành chuỗi Nhiệm vụ Mở rộng Túi đồ (Cấp 5: +10 ô, Cấp 30: +4 ô, Cấp 45: +4 ô, Cấp 60: +4 ô) để mở rộng thêm chỗ trống " +
                $"(Hiện tại: {capacity}/96 ô).");
    }

    /// <returns>Its countdown, if it is a thing to be used.</returns>
    CooldownShown? ShowBagItem(UiNode slot, QelSavedCharacter ch, QelInvItemEntry entry, QelGameItemDef item, in BagSlot shown)
    {
        // Selection is drawn at build time, which is why IsSelected is part of BagSlot: a click
        // rebuilds the old and the new choice and leaves the others.
        if (shown.IsSelected) AddGoldBorder(slot, new(0.96f, 0.88f, 0.36f, 0.95f));
        if (shown.IsEnchanted)
        {
            // The edge covers the slot and must let the pointer through to it.
            var edge = UiNode.Fill(slot, "BlueLines", 2, 2, 2, 2).Add<Image>();
            (edge.Color, edge.TakesHits) = (BlueLines, false);
        }
        AddItemIcon(slot, item, 4);
        // Either the slot kind or a word in the subtype makes a thing usable; the rest get no
        // countdown.
        bool isUsed = item.slot == "consumable" || item.subType.Contains("POTION") || item.subType.Contains("CURE")
            || item.subType.Contains("SCROLL");
        CooldownShown? cooldown = isUsed ? AddCooldown(slot, item) : null;
        AddAmount(slot, entry.count, entry.optLevel);

        // The texts are made when the tooltip is shown and read the entry as it is then, while the
        // sign is passed as a finished value from the BagSlot.
        slot.Add<QelDraggableInvItemSlot>().Configure(_hud, _owner, entry, IconOf(item), item.slot is not ("alchemy" or "talisman"),
            () => BuildItemTooltipTitle(item, entry.optLevel, entry.count, entry.magicOpts.Count > 0),
            () => BuildItemTooltipBody(ch, item, false, ItemPiece.Of(entry)) + HintFor(item, entry.count),
            shown.Sign);
        // A second press on the selected entry unselects it.
        Press(slot, () =>
        {
            (_selectedEntry, _selectedEquipSlot) = (_selectedEntry == entry ? null : entry, "");
            _owner.RefreshWindow(KeyName);
        });
        var second = slot.Add<QelPointerRightClick>();
        second.OnRightClick = second.OnDoubleClick = () => Use(entry);
        second.IsOnce = true;   // the next thing moves up
        return cooldown;
    }

    void Use(QelInvItemEntry entry)
    {
        // The place is looked up at the moment of use, because entries may have moved since the
        // slot was built. If the entry is gone, nothing else is used in its stead.
        if (CharData is not { } ch || ch.inventory.IndexOf(entry) is var index && index < 0) return;
        World.UseOrEquipInventoryIndex(index);
        _selectedEntry = null;
        RefreshAfterItemAction();
    }

    CooldownShown AddCooldown(UiNode slot, QelGameItemDef item)
    {
        var mask = UiNode.Fill(slot, "Cd", 4, 4, 4, 4).Add<Image>();
        mask.Sprite = GetPureCircleMaskSprite();
        mask.Kind = ImageKind.FilledRound;
        mask.Fill = 0;
        (mask.Color, mask.TakesHits) = (new(0, 0, 0, 0.72f), false);
        var hand = new UiNode("CdHand", slot) { Pivot = new(0.5f, 0), Size = new(1.5f, 18) };
        var line = hand.Add<Image>();
        (line.Color, line.TakesHits) = (new(1, 0.94f, 0.62f, 0.92f), false);
        // Hidden at first; the update call below sets the true state at once, so that a slot
        // rebuilt in the middle of a cooldown doesn't look ready for a moment.
        hand.SetActive(false);
        var seconds = Label.Put(new("CdTxt", slot) { Size = new(40, 16) }, "", new(11, Color.White));
        _hud.UpdateItemCooldownVisual(item, mask, hand, seconds);
        return new(item, mask, hand, seconds);
    }

    public void UpdateInvCooldowns()
    {
        if (!IsOpen) return;
        // The pattern doesn't match null, so locked, empty and non-usable slots are passed over.
        foreach (var (_, _, cooldown) in _bagSlots)
            if (cooldown is var (item, mask, hand, seconds)) _hud.UpdateItemCooldownVisual(item, mask, hand, seconds);
    }

    /// <summary>What a right click does, and what pulling the item into the window beside the bag would do.</summary>
    string HintFor(QelGameItemDef item, int count)
    {
        // Goods for trade get the cargo note in place of the right-click hint. One drag hint at
        // most follows: storage comes before shop, and the workshop counts only if neither is
        // open.
        string hint = NpcWindow.IsTradeGood(item) ? "\n\n" + ItemDescription.NoCargo
            : ItemDescription.RightClick(item, isEquipped: false);
        if (_owner.Npc.IsStorage) return hint + "\n\n<color=#88e0ff>Kéo thả sang Kho chứa để cất vào kho</color>";
        // The price is for the whole stack: 50 pieces at 20 show +1000. A count of 0 is priced as
        // one piece.
        long price = QelWorldManager.SellPriceOf(item) * Math.Max(count, 1);
        if (_owner.Npc.IsStore) return $"{hint}\n\n<color=#ffe46b>Kéo thả sang Cửa hàng để bán (+{price:N0} Vàng)</color>";
        bool isForCauldron = MenuFeatures.IsOpen("alchemy") && (item.slot == "alchemy" || AlchemyItems.IsEquippableForAlchemy(item));
        return hint + (isForCauldron ? "\n\n<color=#88ff99>Kéo thả vào ô Giả kim thuật để đặt vào ô</color>" : "");
    }
}
