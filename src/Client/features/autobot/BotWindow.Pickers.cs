namespace Client;

// Lists from which a slot of the bot is filled.
sealed partial class BotWindow
{
    BotPicker _recoverPicker;
    int _recoverPickerSlotIdx;
    bool _recoverPickerDropdownOpen;

    void Pick(BotPicker picker, int slot)
    {
        (_recoverPicker, _recoverPickerSlotIdx, _recoverPickerDropdownOpen) = (picker, slot, false);
        RefreshRecover();
    }

    /// <summary>What was chosen is kept, and the list closes.</summary>
    void Picked(Action change, string? message = null)
    {
        (_recoverPicker, _recoverPickerDropdownOpen) = (BotPicker.None, false);
        SetBot(change, message);
    }

    void DrawBotPicker(QelSavedCharacter ch)
    {
        bool isSkill = _recoverPicker <= BotPicker.SupportSkill;
        var dialog = Dialog(_recoverPanel, "PickDim", "PickModal", new(440, isSkill ? 364 : 340), new(0.72f, 0.62f, 0.3f, 0.95f), darkness: 0.68f);
        AddFrame(dialog, 7, "interface/frame/frameg_wnd");
        Words(dialog, "PT", new(14, -10), new(340, 22), _recoverPicker switch
        {
            BotPicker.AttackSkill => $"Chọn Kỹ năng Chiến đấu (Ô #{_recoverPickerSlotIdx + 1})",
            BotPicker.SupportSkill => $"Chọn Kỹ năng Hỗ trợ / Buff (Ô #{_recoverPickerSlotIdx + 1})",
            BotPicker.HpPotion => "Chọn Thuốc Sinh lực (HP) tự động dùng",
            BotPicker.MpPotion => "Chọn Thuốc Nội lực (MP) tự động dùng",
            BotPicker.VigorPotion => "Chọn Thảo dược Vạn Năng (HP+MP)",
            BotPicker.CurePill => "Chọn Thuốc Giải Dị Trạng (Vạn Năng Đan)",
            BotPicker.PrimaryWeapon => "Chọn Vũ khí chính (Dùng khi Chiến đấu)",
            _ => "Chọn Vũ khí phụ (Tự đổi khi Buff / Hỗ trợ)",
        }, PaleGold, 11, bold: true);
        MakeTz4Btn(dialog, "BtnClosePick", new(364, -10), new(62, 22), "Đóng", () => Pick(BotPicker.None, _recoverPickerSlotIdx), fontSize: 9);
        if (isSkill) DrawSkillPicker(dialog, ch, _recoverPicker == BotPicker.SupportSkill);
        else if (_recoverPicker >= BotPicker.PrimaryWeapon) DrawWeaponPicker(dialog, ch, _recoverPicker == BotPicker.SecondaryWeapon);
        else DrawPotionPicker(dialog, ch, Array.Find(BotPotion.All, potion => potion.Picker == _recoverPicker)!);
    }

    static void NothingToPick(UiNode list, string text)
    {
        if (list.ChildCount > 0) return;
        Words(list, "Emp", default, new(380, 52), text, Soft, 10, TextAlign.MiddleCentre).Node.Add<LayoutHints>().PreferredSize = new(-1, 56);
    }

    void DrawPotionPicker(UiNode dialog, QelSavedCharacter ch, BotPotion potion)
    {
        _owner.CreateSharedScrollList(dialog, new(12, -38), new(416, 254), out var list, addScrollbar: true);
        foreach (var item in ch.inventory.Select(ItemOf).Where(item => item != null && potion.Kind.Fits(item)).Distinct())
        {
            _owner.CreateSharedRowAction(list, QelWorldWindowsUI.IconOf(item), $"{item!.name} (x{CountOf(ch, item.id)})",
                RemoteGoods.RestoredBy(item) ?? "Thanh lọc dị trạng", "Chọn",
                () => Picked(() => potion.Item(ch) = item.id), compactWidth: true, potion.Item(ch) == item.id);
        }
        NothingToPick(list,
            "Chưa có loại thuốc này trong Hành trang!\nNhấn <color=#ffd866>Mua thêm thuốc (Từ xa)</color> bên dưới để mua ngay (kể cả "
                + "ngoài thành / đang chiến đấu).");
        MakeTz4Btn(dialog, "BtnResetSlot", new(14, -302), new(202, 26), "Tự chọn bình tốt nhất trong túi", () => Picked(() => potion.Item(ch) = 0),
            fontSize: 9);
        MakeTz4Btn(dialog, "BtnJumpRemoteShop", new(224, -302), new(202, 26), "Mua thêm thuốc (Từ xa)", () =>
        {
            _recoverShopCat = potion.Picker == BotPicker.CurePill ? 1 : 0;
            ShowBotTab(3);
        }, new(1, 0.92f, 0.62f), 9);
    }

    void DrawWeaponPicker(UiNode dialog, QelSavedCharacter ch, bool isSecondary)
    {
        BotChoice field = isSecondary ? c => ref c.autoSecondaryWeaponItemId : c => ref c.autoPrimaryWeaponItemId;
        _owner.CreateSharedScrollList(dialog, new(12, -38), new(416, 254), out var list, addScrollbar: true);
        var shown = new HashSet<int>();
        AddWpnChoice(QelWorldDatabase.Instance.GetItem(ch.weaponId), QelWorldManager.GetEquipMeta(ch, "weapon")?.optLevel ?? 0, isWorn: true);
        foreach (var entry in ch.inventory) AddWpnChoice(ItemOf(entry), entry.optLevel, isWorn: false);
        NothingToPick(list, "Chưa có vũ khí nào đang trang bị hoặc trong Hành trang!");
        MakeTz4Btn(dialog, "BtnResetWpn", new(108, -302), new(224, 26), "Bỏ chọn (Dùng vũ khí hiện tại)", () => Picked(() => field(ch) = 0),
            fontSize: 9);

        void AddWpnChoice(QelGameItemDef? weapon, int plus, bool isWorn)
        {
            if (weapon is not { slot: "weapon" } || !shown.Add(weapon.id)) return;
            _owner.CreateSharedRowAction(list, QelWorldWindowsUI.IconOf(weapon), weapon.WithPlus(plus),
                $"Bậc {Math.Max(1, weapon.degree)} • VL:{weapon.phyAtkMin}-{weapon.phyAtkMax} • PT:{weapon.magAtkMin}-{weapon.magAtkMax}"
                    + (isWorn ? " <color=#88ff99>[Đang trang bị]</color>" : " <color=#ffd866>[Trong hành trang]</color>"), "Chọn",
                () => Picked(() => field(ch) = weapon.id, $"Đã gán {(isSecondary ? "Vũ khí phụ" : "Vũ khí chính")}: {weapon.name}!"),
                compactWidth: true, field(ch) == weapon.id);
        }
    }
}
