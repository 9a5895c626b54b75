namespace Client;

// What the bot and the pick-up pet take along.
sealed partial class BotWindow
{
    /// <summary>Kinds of things, then qualities of gear.</summary>
    static readonly BotFlag[] LootKinds =
    [
        c => ref c.autoLootGold, c => ref c.autoLootWeapon, c => ref c.autoLootArmor, c => ref c.autoLootAccessory, c => ref c.autoLootPotion,
        c => ref c.autoLootPillScroll,
        c => ref c.autoLootAlchemy, c => ref c.autoLootMisc, c => ref c.autoLootNormalEquip, c => ref c.autoLootBlueEquip,
        c => ref c.autoLootSealEquip,
    ];

    static readonly string[] LootLabels =
    [
        "Vàng (Gold)", "Vũ khí & Khiên", "Trang bị Giáp (Mũ / Áo / Quần / Tay / Chân)", "Trang sức (Nhẫn / Dây chuyền / Khuyên tai)",
        "Thuốc Sinh lực / Nội lực / Vạn Năng",
        "Vạn Năng Đan / Cuộn giấy / Tên & Nỏ", "Luyện kim (LKD / Đá Phép / Đá Thuộc Tính)", "Bùa chú / Vật phẩm Thú nuôi & Khác",
    ];

    static int LootRange(QelSavedCharacter ch) => ch.autoLootRange < 1 ? 150 : Math.Clamp(ch.autoLootRange, 100, 300);

    void DrawBotLoot(UiNode inner, QelSavedCharacter ch)
    {
        var main = BotBox(inner, "LootMainBox", 0, 92);
        BotCheck(main, ch, "ChkPick", 12, -8, 268, "Bật Tự động nhặt đồ rơi", c => ref c.autoHuntPickup);
        BotCheck(main, ch, "ChkLootSyncPet", 292, -8, 270, "Áp dụng bộ lọc cho Thú nhặt đồ (Khỉ/Thỏ)", c => ref c.autoLootSyncPet);
        BotCheck(main, ch, "ChkLootPrio", 12, -33, 268, "Ưu tiên nhặt trước khi đánh quái mới", c => ref c.autoLootPriority);
        BotCheck(main, ch, "ChkLootFullStop", 292, -33, 270, "Dừng nhặt khi Hành trang đã đầy", c => ref c.autoLootStopWhenFull);
        DrawLootRange(main, ch);

        var kinds = BotBox(inner, "LootCatBox", -100, 134, isList: true);
        Words(kinds, "CatHdr", new(12, -6), new(548, 18), "<b>Lọc loại vật phẩm tự động nhặt</b>", PaleGold, 11);
        for (int i = 0; i < LootLabels.Length; i++)
            BotCheck(kinds, ch, "ChkL" + i, i < 4 ? 12 : 292, -28 - 25 * (i % 4), 268, LootLabels[i], LootKinds[i]);
        DrawLootQuality(inner, ch);
        DrawLootActions(inner, ch);
        Words(BotBox(inner, "LootNoteBox", -412, 48), "Note", new(12, -6), new(548, 36),
            "• Bộ lọc nhặt đồ áp dụng đồng thời cho <b>Auto Bot</b> và <b>Thú nhặt đồ</b> (khi tích đồng bộ).\n"
            + "• Thiết lập Phạm vi tự động tìm quái vật & khóa phạm vi Party nằm ngay dưới 2 bảng kỹ năng ở tab <b>Chiến đấu</b>.", Soft);
    }

    void DrawLootRange(UiNode main, QelSavedCharacter ch)
    {
        Words(main, "LblLRng", new(12, -59), new(88, 22), "Phạm vi nhặt:", Soft);
        int[] ranges = [100, 150, 200, 300];
        for (int i = 0; i < ranges.Length; i++)
        {
            int range = ranges[i];
            MakeTz4Btn(main, "BtnLRng_" + range, new(100 + 42 * i, -59), new(39, 22), $"{range / 10}m", () => SetBot(() => ch.autoLootRange = range),
                range == LootRange(ch) ? new(0.76f, 1, 0.8f) : null, 10);
        }
        Preset("BtnLootAll", 276, 88, "Chọn tất cả", new(0.8f, 1, 0.84f), () =>
        {
            foreach (var kind in LootKinds) kind(ch) = true;
            (ch.autoHuntPickup, ch.autoLootMinDegree) = (true, 0);
        });
        Preset("BtnLootRare", 368, 102, "Chỉ Hiếm & Vàng", new(1, 0.92f, 0.56f), () =>
        {
            for (int i = 0; i < LootKinds.Length; i++) LootKinds[i](ch) = i is < 4 or 6 or 10;
            ch.autoHuntPickup = true;
        });
        Preset("BtnLootNone", 474, 86, "Bỏ chọn hết", new(0.95f, 0.72f, 0.7f), () =>
        {
            foreach (var kind in LootKinds) kind(ch) = false;
        });

        void Preset(string name, float x, float width, string label, Color tint, Action set) =>
            MakeTz4Btn(main, name, new(x, -59), new(width, 22), label, () => SetBot(set), tint, 10);
    }

    void DrawLootQuality(UiNode inner, QelSavedCharacter ch)
    {
        int most = QelWorldDatabase.ActiveMaxDegree, least = Math.Clamp(ch.autoLootMinDegree, 0, most);
        var box = BotBox(inner, "LootQualBox", -242, 116);
        Words(box, "QualHdr", new(12, -6), new(548, 18),
            "<b>Lọc phẩm chất & Cấp bậc Trang bị</b>  <color=#a6b6c8>(áp dụng cho Vũ khí / Giáp / Trang sức)</color>", PaleGold, 11);
        BotCheck(box, ch, "ChkQNorm", 12, -28, 160, "Đồ Thường (Trắng)", c => ref c.autoLootNormalEquip);
        BotCheck(box, ch, "ChkQBlue", 178, -28, 178, "Đồ Xanh (Magic Blue)", c => ref c.autoLootBlueEquip);
        BotCheck(box, ch, "ChkQSeal", 362, -28, 204, "Đồ Hiếm (Khuê/Nguyệt/Nhật Ấn)", c => ref c.autoLootSealEquip);
        Words(box, "DegTxt", new(12, -55), new(326, 22),
            "Cấp bậc (Degree) tối thiểu: <b>" + (least < 1 ? $"<color=#88ff99>Tất cả (D1–D{most})</color>"
            : $"<color=#ffe46b>Từ D{least} trở lên (tối đa D{most})</color>") + "</b>  <color=#9cb0c4>(Đồ Ấn luôn nhặt)</color>",
                Soft).BestFit = (8, 10);
        Degree("BtnDegM", 342, 56, "-1 D", least - 1);
        Degree("BtnDegP", 402, 56, "+1 D", least + 1);
        Degree("BtnDegAll", 462, 100, $"Mọi cấp (D1–D{most})", 0);
        int used = ch.inventory.Count, room = QelWorldManager.GetEffectiveMaxInventorySlots(ch);
        Words(box, "LootStat", new(12, -84), new(550, 22),
            $"Hành trang: <color={(used < room ? "#88ff99" : "#ff7e78")}><b>{used}/{room}</b></color> ô   •   "
            + $"Túi Thú nhặt đồ: <color=#88dcff><b>{ch.petInventory.Count}/{GrabPetWindow.PetBagSlots}</b></color> ô   •   "
            + $"Đồ rơi hợp lệ trong {LootRange(ch) / 10}m: <color=#ffe46b><b>{CountLootNear(ch)}</b></color>", Soft);

        void Degree(string name, float x, float width, string label, int degree) =>
            MakeTz4Btn(box, name, new(x, -55), new(width, 22), label, () => SetBot(() => ch.autoLootMinDegree = Math.Clamp(degree, 0, most)),
                fontSize: 10);
    }

    int CountLootNear(QelSavedCharacter ch)
    {
        var (here, range) = (Player.Node.Position, LootRange(ch));
        return World.ActiveLootDrops.Count(drop => drop && !drop.IsPickedUp && QelPlayerController.MatchesAutoLootFilter(ch, drop)
            && Vector3.Distance(drop.Node.Position, here) <= range);
    }

    void DrawLootActions(UiNode inner, QelSavedCharacter ch)
    {
        MakeTz4Btn(inner, "BtnLootNow", new(0, -368), new(282, 34), $"Nhặt nhanh đồ hợp lệ quanh đây ({CountLootNear(ch)})", () =>
            Tell(Player.TryPickupNearestMatchingLoot(Math.Max(LootRange(ch), 220))
                ? "Đang chạy tới nhặt vật phẩm hợp lệ gần nhất!"
                : "Không có vật phẩm rơi nào khớp bộ lọc nhặt đồ quanh đây!"), new(0.8f, 1, 0.84f));
        MakeTz4Btn(inner, "BtnPetToBag", new(290, -368), new(282, 34),
            $"Chuyển đồ Túi Thú về Hành trang ({ch.petInventory.Count}/{GrabPetWindow.PetBagSlots})", () =>
        {
            if (ch.petInventory.Count == 0) Tell("Túi Thú nhặt đồ hiện đang trống.");
            else World.MoveAllPetBagToPlayer();
            RefreshWindow("recover");
        });
    }
}
