namespace Client;

/// <summary>What the pick-up pet shall fetch.</summary>
record struct PickUpRules(bool IsOn, bool TakesAll, bool Gold, bool Equip, bool Potion, bool Misc)
{
    public static PickUpRules Of(QelSavedCharacter ch) =>
        new(ch.petAutoGrabEnabled, ch.petGrabAllScope, ch.petLootGold, ch.petLootEquip, ch.petLootPotion, ch.petLootMisc);

    public readonly void Store(QelSavedCharacter ch)
    {
        (ch.petAutoGrabEnabled, ch.petGrabAllScope) = (IsOn, TakesAll);
        ch.petLootGold = Gold;
        ch.petLootEquip = Equip;
        ch.petLootPotion = Potion;
        ch.petLootMisc = Misc;
    }
}

// Its settings wait for "OK".
sealed partial class GrabPetWindow
{
    PickUpRules _petDraft;
    bool _petSetupDraftDirty;

    void DrawPickUpRules(UiNode panel, QelSavedCharacter ch)
    {
        OptionBox(panel, "SetupInner", new(12, -12), new(310, 332), new(0.05f, 0.055f, 0.068f, 0.94f));
        Paved(panel, "SetupBg", new(30, -40), new(274, 286));
        Words(panel, "SetupTitle", new(44, -16), new(246, 18), "Cài đặt tự động nhặt đồ", new(1, 0.94f, 0.68f), 11, TextAlign.MiddleCentre,
            bold: true);
        var power = MakeSetupGroup("GrpSwitch", 42, 44, "Chức năng nhặt");
        DrawTz4Radio(power, "RadOn", new(16, -12), 110, "Bật", _petDraft.IsOn, () => Draft(_petDraft with { IsOn = true }));
        DrawTz4Radio(power, "RadOff", new(148, -12), 110, "Tắt", !_petDraft.IsOn, () => Draft(_petDraft with { IsOn = false }));
        var scope = MakeSetupGroup("GrpScope", 118, 44, "Phạm vi nhặt");
        DrawTz4Radio(scope, "RadSelf", new(16, -12), 124, "Của bản thân", !_petDraft.TakesAll, () => Draft(_petDraft with { TakesAll = false }));
        DrawTz4Radio(scope, "RadAll", new(148, -12), 120, "Nhặt tất cả", _petDraft.TakesAll, () => Draft(_petDraft with { TakesAll = true }));
        var kinds = MakeSetupGroup("GrpItem", 194, 58, "Loại vật phẩm");
        DrawTz4Check(kinds, "ChkGold", new(14, -10), 76, "Vàng", _petDraft.Gold, () => Draft(_petDraft with { Gold = !_petDraft.Gold }));
        DrawTz4Check(kinds, "ChkEquip", new(96, -10), 86, "Trang bị", _petDraft.Equip, () => Draft(_petDraft with { Equip = !_petDraft.Equip }));
        DrawTz4Check(kinds, "ChkPot", new(188, -10), 90, "Dược phẩm", _petDraft.Potion, () => Draft(_petDraft with { Potion = !_petDraft.Potion }));
        DrawTz4Check(kinds, "ChkMisc", new(14, -32), 260, "Vật phẩm khác (Đá Phép, Giả kim, Bùa)", _petDraft.Misc,
            () => Draft(_petDraft with { Misc = !_petDraft.Misc }));

        if (ch.autoLootSyncPet)
            Words(panel, "BotDecides", new(152, -194), new(158, 24), "Bộ lọc của Auto Bot đang quyết định (thẻ “Nhặt đồ”).",
                new(1, 0.72f, 0.45f), 9);

        MakeTz4Btn(panel, "BtnSetupOk", new(78, -296), new(84, 26), "Xác nhận", () =>
        {
            _petDraft.Store(ch);
            _petSetupDraftDirty = false;
            QelSaveProfileStore.Save();
            Tell("Đã lưu cài đặt tự động nhặt đồ cho Thú nhặt đồ!");
            RefreshGrabPetWindow();
        }, fontSize: 10);
        MakeTz4Btn(panel, "BtnSetupCancel", new(172, -296), new(84, 26), "Hủy bỏ", () => ShowGrabTab(2), fontSize: 10);

        void Draft(PickUpRules rules)
        {
            (_petDraft, _petSetupDraftDirty) = (rules, true);
            RefreshGrabPetWindow();
        }

        UiNode MakeSetupGroup(string name, float y, float height, string header)
        {
            var tab = Pic(panel, name + "_Tab", new(22, -y), new(124, 28), "interface/option/opt_video_tab.png", new(0.14f, 0.14f, 0.16f, 0.96f),
                takesHits: false);
            Words(tab, "Hdr", new(10, -6), new(106, 16), header, new(1, 0.94f, 0.72f), 10, bold: true);
            var frame = Box(panel, name + "_Frm", new(23, -y - 24), new(288, height), new(0.055f, 0.06f, 0.075f, 0.94f));
            AddInnerFrame(frame);
            return frame;
        }
    }
}
