/*
 * Draws the character's preview with its worn items around it, either the fighting gear or the
 * costume, and handles taking them off. BuildPaperdoll makes the lasting parts once: the picture,
 * the turn buttons and an empty root for slots. ShowFigureSlots then fills that root from the Gear
 * or Costume table, one ShowWorn per row, and adds the button that switches between the two.
 * Clicks change _selectedEquipSlot or _equipAvatarMode and ask the owner for a refresh, which
 * leads back to ShowFigureSlots. _shownGear remembers what the gear slots were built from, so that
 * an unchanged refresh costs nothing.
 */
using static Client.QelWorldWindowsUI;

namespace Client;

// The character with what it wears around it: gear for the fight, or its costume.
sealed partial class BagWindow
{
    /// <param name="Key">Of the slot in the saved character.</param>
    /// <param name="Name">What belongs there.</param>
    /// <param name="Picture">Of the empty slot.</param>
    /// <param name="Worn">The id of the item, 0 for none.</param>
    readonly record struct WornSlot(string Key, string Name, string Picture, Func<QelSavedCharacter, int> Worn, float X, float Y, float Size = 44);

    /// <summary>
    /// X and Y count from the top left of the box, with Y negative downwards: the left column
    /// stands at 14, the right one at 194, in steps of 54. The key is also used for the node's
    /// name, the selection, the lookup of the piece's data and unequipping, so it must match what
    /// those expect.
    /// </summary>
    static readonly WornSlot[] Gear =
    [
        new("weapon", "Vũ khí", "weapon", ch => ch.weaponId, 14, -16, 54),
        new("shield", "Khiên", "shield", ch => ch.shieldId, 184, -16, 54),
        new("head", "Mũ", "helm", ch => ch.headItemId, 14, -92),
        new("chest", "Áo giáp", "mail", ch => ch.chestItemId, 14, -146),
        new("hands", "Găng tay", "gauntlet", ch => ch.handsItemId, 14, -200),
        new("earring", "Khuyên tai", "earring", ch => ch.earringItemId, 14, -254),
        new("ring1", "Nhẫn trái", "l_ring", ch => ch.ring1ItemId, 14, -308),
        new("shoulder", "Giáp vai", "shoulderguard", ch => ch.shoulderItemId, 194, -92),
        new("legs", "Quần giáp", "pants", ch => ch.legsItemId, 194, -146),
        new("feet", "Giày", "boots", ch => ch.feetItemId, 194, -200),
        new("necklace", "Dây chuyền", "necklace", ch => ch.necklaceItemId, 194, -254),
        new("ring2", "Nhẫn phải", "r_ring", ch => ch.ring2ItemId, 194, -308),
        new("job_suit", "Trang phục Nghề nghiệp", "specialdress", ch => ch.jobSuitId, 194, -396),
    ];

    /// <summary>
    /// The keys differ from those in Gear, so a slot chosen in one mode never matches one in the
    /// other.
    /// </summary>
    static readonly WornSlot[] Costume =
    [
        new("avatar_hat", "Mũ Thời trang", "helm", ch => ch.avatarHatId, 14, -92),
        new("avatar_dress", "Trang phục Thời trang", "cloth", ch => ch.avatarDressId, 14, -152),
        new("avatar_attach", "Phụ kiện Thời trang", "extraneous01", ch => ch.avatarAttachId, 14, -212),
        new("avatar_spirit", "Linh Hồn Ác Quỷ (Zuzazo)", "pandernt", ch => ch.avatarSpiritId, 194, -92),
        new("avatar_flag", "Chiến Kỳ", "plag", ch => ch.avatarFlagId, 194, -152),
    ];

    (QelSavedCharacter Owner, string Selected, int Worn)? _shownGear;

    void BuildPaperdoll(UiNode box)
    {
        // The picture is cut, not squeezed: 158 / 264 is about 0.6, so the texture is read from
        // about 0.2 to 0.8 of its width and a fifth is left out on each side. Changing Width alone
        // keeps the proportions right.
        const float Whole = 264, Width = 158;   // of what the camera shows, and of what has room between the slots
        var picture = UiNode.Hang(box, "Equip3DViewport", new(0.5f, 1), new(0, -16), new(Width, 396));
        var shown = picture.Add<RawImage>();
        (shown.Texture, shown.SoftEdge) = (_equipPreviewStage.PreviewTexture, new(0.06f, 0.03f));   // wings are wider
        shown.Uv = new((1 - Width / Whole) / 2, 0, Width / Whole, 1);
        var turn = picture.Add<QelPreviewDragRotator>();
        turn.Stage = _equipPreviewStage;
        turn.Sensitivity = 0.65f;
        turn.IsSmooth = true;
        // The slots get a root of their own because ShowFigureSlots clears it; the picture and the
        // turn buttons hang on the box and survive that.
        _invPaperdollRoot = UiNode.Fill(box, "PaperdollSlots");
        TurnButton("BtnRotLeft", -36, 38, "left", 25, _equipPreviewStage.SetHoldRotateLeft);
        TurnButton("BtnRotReset", 0, 22, "reset", 0, null);
        TurnButton("BtnRotRight", 36, 38, "right", -25, _equipPreviewStage.SetHoldRotateRight);

        // Zero degrees marks the reset button. The other two turn by 25 degrees at a press and
        // also hand their pointer state to the stage through hold, for turning while held down.
        void TurnButton(string name, float x, float width, string which, float degrees, Action<bool>? hold)
        {
            var node = UiNode.Hang(box, name, new(0.5f, 0), new(x, 18), new(width, 22));
            string path = $"{Equipment}equip_rotate_{which}_button";
            node.Add<Image>().Wear(UiSp(path + ".png"));
            var button = node.Add<Button>();
            QelUiFactory.ApplyButtonSpriteState(button, path + ".ddj");
            OnPress(button, () =>
            {
                if (degrees == 0) _equipPreviewStage.ResetRotation();
                else _equipPreviewStage.NudgeYaw(degrees);
            });
            if (hold != null) node.Add<QelHoldPointerButton>().Configure(hold);
        }
    }

    /// <summary>The gear's slots stay as they are until something else is worn or chosen.</summary>
    void ShowFigureSlots(QelSavedCharacter ch)
    {
        int worn = 0;
        // Folds the item id and plus of each gear slot into one number, so putting on another
        // piece or a new plus on the same piece causes a rebuild. Order counts: the same two rings
        // swapped give a different number. Magic options are left out, as the tooltips read them
        // when shown.
        foreach (var slot in Gear) worn = HashCode.Combine(worn, slot.Worn(ch), WornItems.MetaAt(ch, slot.Key)?.optLevel);
        var wanted = (ch, _selectedEquipSlot, worn);
        // The costume is rebuilt at each refresh; the shortcut is for gear alone.
        if (!_equipAvatarMode && _shownGear == wanted) return;
        // Must be null in costume mode. Otherwise going from gear to costume and back with the
        // same things worn would match the remembered value, return early and leave the costume
        // slots standing.
        _shownGear = _equipAvatarMode ? null : wanted;
        Clear(_invPaperdollRoot);
        if (_equipAvatarMode) ShowCostume(ch);
        else foreach (var slot in Gear) ShowWorn(ch, slot);
        AddModeButton();
    }

    void ShowCostume(QelSavedCharacter ch)
    {
        var tag = UiNode.Hang(_invPaperdollRoot, "AvatarModeTag", new(0.5f, 1), new(0, -14), new(150, 22));
        tag.Add<Image>().Color = new(0.06f, 0.08f, 0.14f, 0.88f);
        AddGoldBorder(tag, new(0.84f, 0.72f, 0.34f, 0.9f));
        Words(tag, "Lbl", default, new(150, 22), "THỜI TRANG (AVATAR)", new(1, 0.94f, 0.62f), 10, TextAlign.MiddleCentre, bold: true);
        foreach (var slot in Costume) ShowWorn(ch, slot);
        // The awakening button belongs to the worn spirit and is missing while that slot holds 0.
        if (ch.avatarSpiritId > 0) AddAwakeningButton();
    }

    /// <summary>
    /// Builds one slot from its table row. An empty slot can still be selected and explains itself,
    /// but gets neither take-off clicks nor dragging.
    /// </summary>
    void ShowWorn(QelSavedCharacter ch, WornSlot slot)
    {
        var item = QelWorldDatabase.Instance.GetItem(slot.Worn(ch));
        var node = UiNode.TopLeftUp(_invPaperdollRoot, "Eq_" + slot.Key, slot.X, slot.Y, slot.Size, slot.Size);
        AddQelSprite(node, UiSp($"{Equipment}equip_slot_{slot.Picture}.png"), Color.White, raycast: true);
        if (_selectedEquipSlot == slot.Key) AddGoldBorder(node, new(0.95f, 0.86f, 0.36f, 0.95f));
        AddItemIcon(node, item, slot.Size >= 48 ? 8 : 4);
        // The bag and the figure share one selection: choosing here clears the chosen bag entry,
        // and the bag's slots do the reverse.
        Press(node, () =>
        {
            (_selectedEquipSlot, _selectedEntry) = (slot.Key, null);
            _owner.RefreshWindow(KeyName);
        });

        var tooltip = node.Add<QelHudSimpleTooltip>();
        if (item == null)
        {
            tooltip.Configure(_hud, () => $"Ô trang bị: {slot.Name}", () => $"Chưa trang bị {slot.Name}.");
            return;
        }
        var second = node.Add<QelPointerRightClick>();
        second.OnRightClick = second.OnDoubleClick = () => TakeOff(slot.Key);
        // Where the piece is let go is judged by DropWorn. Only weapons and shields may be bound
        // to a quick slot from here.
        node.Add<QelDraggableKeptItem>().Configure(_hud, item.id, IconOf(item), pixel => DropWorn(slot.Key, item.id, pixel),
            canBindQuick: item.slot is "weapon" or "shield");
        AddAmount(node, 1, Piece().OptLevel);
        // The item is fixed when the slot is built, while plus and options are read through Piece
        // each time the text is asked for.
        tooltip.Configure(_hud, () => BuildItemTooltipTitle(item, Piece().OptLevel, 1, Piece().IsEnchanted),
            () => BuildItemTooltipBody(ch, item, true, Piece()) + ItemDescription.RightClick(item, isEquipped: true),
            () => GetItemSignSpritePath(item, Piece().OptLevel, Piece().MagicOpts));

        // Looks the piece up anew at each call, so a change that causes no rebuild still shows in
        // the tooltip.
        ItemPiece Piece() => ItemPiece.Of(WornItems.MetaAt(ch, slot.Key));
    }

    bool TakeOff(string slotKey)
    {
        // A refused unequip leaves the selection and the display as they were, and the false tells
        // DropWorn not to go on to the storage.
        if (!World.UnequipSlot(slotKey)) return false;
        _selectedEquipSlot = "";
        RefreshAfterItemAction();
        return true;
    }

    /// <summary>Over the bag it comes off, over the storage it is also put away; anywhere else it stays on, also in the workshop.</summary>
    void DropWorn(string slotKey, int itemId, Vector2 pixel)
    {
        // The workshop is asked first; if it accepts the piece, nothing is taken off.
        if (MenuFeatures.Alchemy.LayWorn(slotKey, pixel)) return;
        bool isForStorage = _owner.Npc.IsStorage && _owner.Npc.Window.Covers(pixel);
        // Room in the storage is checked before the piece comes off, so a full storage leaves it
        // worn instead of dropping it into the bag. Without storage under the pointer, only the
        // bag's grid counts as a target.
        if (isForStorage ? !World.HasStorageFor(CharData, itemId) : !_invGridParent.Covers(pixel)) return;
        // For a drop on the bag the job ends with TakeOff; the storage needs the second step
        // below.
        if (!TakeOff(slotKey) || !isForStorage) return;
        _owner.Npc.Keep(CharData.inventory.Count - 1);   // what comes off lies last
    }

    void AddModeButton()
    {
        var node = UiNode.TopLeftUp(_invPaperdollRoot, "EquipModeIcon", 14, -396, 44, 44);
        // The picture shows the mode that a press leads to, not the present one, and so do title
        // and body below. They can be fixed here because changing the mode rebuilds this button.
        string path = Equipment + (_equipAvatarMode ? "equip_slot_equipment_button" : "equip_slot_avata_button");
        node.Add<Image>().Wear(UiSp(path + ".png") ?? UiSp(Equipment + "equip_slot_equipment_button.png"));
        var button = node.Add<Button>();
        QelUiFactory.ApplyButtonSpriteState(button, path + ".ddj");
        // The chosen slot is cleared along with the switch, since its key has no place in the
        // other table. The message comes after the flip and names the new mode.
        OnPress(button, () =>
        {
            (_equipAvatarMode, _selectedEquipSlot) = (!_equipAvatarMode, "");
            _owner.RefreshWindow(KeyName);
            Tell(_equipAvatarMode ? "Đã chuyển sang chế độ Thời trang (Avatar)." : "Đã chuyển về chế độ Trang bị chiến đấu.");
        });
        var (title, body) = _equipAvatarMode
            ? ("Chuyển về Trang bị chiến đấu", "Nhấn để quay lại xem 12 ô Vũ khí, Giáp trụ, Trang sức và Trang phục Nghề nghiệp.")
            : ("Chuyển sang Thời trang (Avatar)", "Nhấn để mở 5 ô Thời trang Avatar (Mũ, Trang phục, Phụ kiện, Đá Quỷ Zuzazo, Chiến Kỳ).");
        node.Add<QelHudSimpleTooltip>().Configure(_hud, () => title, () => body);
    }
}
