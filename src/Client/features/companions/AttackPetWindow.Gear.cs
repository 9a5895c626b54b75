namespace Client;

// What the fighting companion wears and can do, and how it is looked after by itself.
sealed partial class AttackPetWindow
{
    delegate ref int GearField(QelSavedCharacter ch);

    static readonly (string SubType, GearField Field, string Picture, string Title, string Gives)[] PetGear =
    [
        ("pet_claw", ch => ref ch.petEquipClawId, "pet_slot_claw.png", "Vuốt / Nanh", "+Công VL & Công PT"),
        ("pet_scale", ch => ref ch.petEquipScaleId, "pet_slot_scale.png", "Vảy Giáp", "+Thủ VL & Thủ PT"),
        ("pet_saddle", ch => ref ch.petEquipSaddleId, "pet_slot_saddle.png", "Yên Chiến", "+HP & Tốc độ chạy"),
        ("pet_tatto", ch => ref ch.petEquipTattoId, "pet_slot_tatto.png", "Ấn Ký", "+Tỷ lệ đánh & Né"),
    ];

    static readonly (string Icon, string Name, string About)[] PetSkills =
    [
        ("ai_attack", "Cắn Xé Hung Hãn", "Đòn tấn công vật lý mạnh gây +135% sát thương lên quái vật mục tiêu."),
        ("aggressive", "Hú Chiến Phẫn Nộ", "Tăng +15% sát thương vật lý cho Thú chiến đấu trong 20 giây."),
        ("defensive", "Da Sắt Hộ Thể", "Tăng +18% phòng thủ vật lý & phép thuật khi giao chiến."),
        ("charm", "Cào Xé Chí Mạng", "Tăng +12% tỷ lệ đòn chí mạng khi tấn công quái vật."),
    ];

    void DrawPetGear(UiNode panel, QelSavedCharacter ch, int level)
    {
        Words(panel, "EqHdr", new(20, -18), new(300, 18), "Trang bị Thú chiến đấu (4 ô chuẩn TZ4)", PaleGold, 11, TextAlign.MiddleCentre, bold: true);
        for (int i = 0; i < PetGear.Length; i++) DrawPetGearSlot(panel, ch, i);
        var header = Pic(panel, "PetSpFrame", new(22, -128), new(296, 32), PetArt + "pet_sp_frame.png", new(0.08f, 0.085f, 0.1f, 0.95f),
            takesHits: false);
        Words(header, "Txt", new(8, 0), new(280, 32), $"Kỹ năng Thú chiến đấu (Cấp {level}) — Nhấp bật/tắt Auto", new(1, 0.94f, 0.64f), 10,
            TextAlign.MiddleCentre, bold: true);
        for (int i = 0; i < PetSkills.Length; i++) DrawPetSkill(panel, ch, i);
    }

    void DrawPetGearSlot(UiNode panel, QelSavedCharacter ch, int i)
    {
        var (subType, field, picture, title, gives) = PetGear[i];
        var worn = QelWorldDatabase.Instance.GetItem(field(ch));
        var slot = Pic(panel, "PetEq_" + i, new(28 + 74 * i, -44), new(58, 58), PetArt + picture, new(0.08f, 0.085f, 0.1f, 0.95f));
        Words(panel, "PetEqLbl_" + i, new(22 + 74 * i, -104), new(70, 15), title, worn != null ? new(0.74f, 1, 0.78f) : new(0.84f, 0.82f, 0.74f), 9,
            TextAlign.MiddleCentre);
        if (worn != null)
        {
            AddGoldBorder(slot, new(0.95f, 0.84f, 0.36f, 0.95f));
            Icon(slot, "Ic", new(9, -9), new(40, 40), QelWorldWindowsUI.IconOf(worn));
        }
        Hint(slot, () => worn != null ? worn.name + " (Đang trang bị)" : $"Ô {title} (Trống)",
            () => worn != null ? worn.desc + "\nNhấp để tháo trang bị về Hành trang."
                : $"Chỉ số: {gives}\nNhấp để tự động đeo từ Hành trang (mua tại Chủ Chuồng Ngựa).");
        Press(slot, () =>
        {
            if (worn != null) TakeOff(ch, field, worn);
            else if (!UseFromBag(item => item.slot == "pet_equip" && item.subType == subType))
            {
                Tell($"Chưa có [{title}] trong Hành trang — hãy mua tại Chủ Chuồng Ngựa!");
                return;
            }
            RefreshAttackPetWindow();
        }).IsOnce = true;   // else it would be taken off again
    }

    /// <summary>It stays on when the bag has no room.</summary>
    void TakeOff(QelSavedCharacter ch, GearField field, QelGameItemDef worn)
    {
        if (!World.AddInventoryItemEntry(new() { itemId = worn.id })) return;
        field(ch) = 0;
        Companions.SyncAttackPetHpBounds(ch);
        QelSaveProfileStore.Save();
        Tell($"Đã tháo [{worn.name}] về Hành trang.");
    }

    void DrawPetSkill(UiNode panel, QelSavedCharacter ch, int i)
    {
        var (icon, name, about) = PetSkills[i];
        int bit = 1 << i;
        bool isOn = (ch.petAutoSkillMask & bit) != 0;
        var row = Framed(panel, "PetSk_" + i, new(22, -168 - 48 * i), new(296, 44),
            isOn ? new(0.11f, 0.14f, 0.11f, 0.94f) : new(0.07f, 0.075f, 0.09f, 0.9f),
            isOn ? new(0.84f, 0.74f, 0.34f, 0.9f) : new(0.36f, 0.36f, 0.4f, 0.7f));
        var slot = Pic(row, "Slot", new(6, -4), new(36, 36), PetArt + "pt_block02.png", new(0.05f, 0.055f, 0.07f), takesHits: false);
        Icon(slot, "Ic", new(4, -4), new(28, 28), UiSp($"{CommandArt}{icon}.png"), isOn ? null : new(0.55f, 0.55f, 0.58f, 0.75f));
        Words(row, "Nm", new(48, -4), new(180, 16), name, isOn ? new(1, 0.95f, 0.68f) : new(0.76f, 0.78f, 0.82f), 10, bold: true);
        Words(row, "Ds", new(48, -20), new(194, 22), about, new(0.8f, 0.84f, 0.88f), 8);
        Words(row, "St", new(240, -12), new(50, 18), isOn ? "Bật" : "Tắt", isOn ? new(0.54f, 1, 0.66f) : new(0.65f, 0.68f, 0.72f), 9,
            TextAlign.MiddleCentre, bold: true);
        Press(row, () =>
        {
            ch.petAutoSkillMask ^= bit;
            PetSettingChanged();
        });
    }

    void DrawPetCare(UiNode panel, QelSavedCharacter ch)
    {
        Words(panel, "AutoHdr", new(20, -18), new(300, 20), "Thiết lập Tự hồi phục & Chăm sóc Thú", PaleGold, 11, TextAlign.MiddleCentre, bold: true);
        Words(panel, "AutoDesc", new(22, -40), new(296, 30),
            "Tự động sử dụng thuốc HP, thức ăn HGP, giải dị trạng và hồi sinh cho Thú chiến đấu khi đạt ngưỡng.",
            new(0.82f, 0.86f, 0.9f), 9, TextAlign.MiddleCentre);
        DrawPetAutoThresholdRow("PetAutoHp", -76, "Tự hồi máu (HP) Thú chiến đấu", ch.petAutoHpEnabled,
            () => ch.petAutoHpEnabled = !ch.petAutoHpEnabled,
            ch.petAutoHpPct < 1 ? 60 : ch.petAutoHpPct, new(0.88f, 0.24f, 0.24f, 0.85f), percent => ch.petAutoHpPct = percent);
        DrawPetAutoThresholdRow("PetAutoHgp", -148, "Tự cho ăn độ no (HGP) Thú", ch.autoPotPetHgp, () => ch.autoPotPetHgp = !ch.autoPotPetHgp,
            ch.autoPotPetHgpPct < 1 ? 40 : ch.autoPotPetHgpPct, new(0.92f, 0.74f, 0.22f, 0.85f), percent => ch.autoPotPetHgpPct = percent);

        var checks = OptionBox(panel, "PetOptChecks", new(20, -220), new(300, 138));
        DrawTz4Check(checks, "ChkPetCombat", new(12, -10), 276, "Bật chế độ chiến đấu cho Thú (tấn công quái)", ch.petCombatEnabled, TogglePetFights);
        Check("ChkPetCure", -42, "Tự dùng Thảo Dược Giải Độc khi Thú dính dị trạng", ch.petAutoCureEnabled,
            () => ch.petAutoCureEnabled = !ch.petAutoCureEnabled);
        Check("ChkPetRevive", -74, "Tự dùng Cỏ Hồi Sinh khi Thú chiến đấu tử vong", ch.petAutoReviveEnabled,
            () => ch.petAutoReviveEnabled = !ch.petAutoReviveEnabled);
        Check("ChkPetRecall", -106, "Tự triệu hồi lại Thú khi bật Auto Bot", ch.petAutoRecallEnabled,
            () => ch.petAutoRecallEnabled = !ch.petAutoRecallEnabled);
        MakeTz4Btn(panel, "BtnPetSaveTip", new(88, -372), new(164, 26), "Xác nhận & Lưu", () =>
        {
            QelSaveProfileStore.Save();
            Tell("Đã lưu cài đặt Tự động cho Thú chiến đấu!");
        }, fontSize: 10);

        void Check(string name, float y, string label, bool isOn, Action flip) =>
            DrawTz4Check(checks, name, new(12, y), 276, label, isOn, () => Change(flip));

        void Change(Action what)
        {
            what();
            PetSettingChanged();
        }

        void DrawPetAutoThresholdRow(string name, float y, string title, bool isOn, Action flip, int percent, Color color, Action<int> set)
        {
            var box = OptionBox(panel, name, new(20, y), new(300, 64));
            DrawTz4Check(box, name + "_Chk", new(10, -8), 278, title, isOn, () => Change(flip));
            var bar = Framed(box, "Bar", new(12, -34), new(174, 18), new(0.04f, 0.045f, 0.055f), new(0.5f, 0.44f, 0.26f, 0.82f));
            Box(bar, "Fl", new(1, -1), new(Math.Clamp(percent / 100f, 0, 1) * 172, 16), color);
            Words(bar, "Val", default, new(174, 18), $"<b>Dưới {percent}%</b>", Color.White, 9, TextAlign.MiddleCentre);
            Step("M", 194, "-5%", -5);
            Step("P", 244, "+5%", 5);

            void Step(string button, float x, string label, int by) =>
                MakeTz4Btn(box, button, new(x, -33), new(44, 20), label, () => Change(() => set(Math.Clamp(percent + by, 10, 95))), fontSize: 9);
        }
    }
}
