namespace Client;

/// <summary>The companion that fights: how it is, what it shall do, and its care out of the bag.</summary>
sealed partial class AttackPetWindow : CompanionWindow
{
    const string Feed = "ITEM_COS_P_HGP_POTION_01";

    int _petAttackTab, _petAttackSelectedId;
    bool _petAttackRenaming;

    public override void Choose(int tab, int itemId)
    {
        if (itemId > 0) _petAttackSelectedId = itemId;
        Forget();
    }

    public override void Forget() => _petAttackRenaming = false;

    public void RefreshAttackPetWindow()
    {
        if (CharData is not { } ch) return;
        QelCompanionController.EnsureCosSlotsMigrated(ch);
        Clear(Content);
        var owned = OwnedCompanions.CollectOwnedCosBySubType(ch, CompanionKind.AttackPet, ch.activeAttackPetItemId, ref _petAttackSelectedId);
        Tab(0, "Thông tin", 2, 96);
        Tab(1, "Trang bị & Kỹ năng", 99, 126);
        Tab(2, "Cài đặt Tự động", 226, 110);
        var panel = CompanionPanel(Content, "AtkCosPanel", new(0, -26), new(340, 428), new(16, -14), new(308, 400));
        if (owned.Shown is not { } pet)
        {
            NoCompanion(panel, "<color=#ffd866>Chưa sở hữu Thú chiến đấu</color>\n\n"
                + $"Sở hữu Sói Xám, Bạch Lang hoặc Gấu Giáp Sắt tại Cửa hàng Item Mall ({QelKeybindStore.LabelOf("mall")}) hoặc Chuồng Ngựa "
                + "để cùng chiến đấu, đeo trang bị và tăng cấp!", new(26, -96), new(288, 108), new(92, -228), 156);
            return;
        }
        if (owned.IsOut) Companions.SyncAttackPetHpBounds(ch);
        int level = Math.Clamp(ch.attackPetLevel > 0 ? ch.attackPetLevel : ch.level, 1, 140);
        var stats = QelCompanionController.ComputeAuthenticStats(pet, level, Math.Clamp(ch.petHgp, 0, 1000), 28, ch);
        if (_petAttackTab == 1) DrawPetGear(panel, ch, stats.level);
        else if (_petAttackTab == 2) DrawPetCare(panel, ch);
        else
        {
            DrawAttackPet(panel, ch, owned, level);
            DrawPetState(panel, ch, stats, owned.IsOut);
            DrawPetStats(panel, stats);
            DrawPetOrders(panel, ch, pet, owned.IsOut);
            DrawPetMedicine(panel, ch);
        }

        void Tab(int tab, string label, float x, float width) =>
            MakeTabBtn(Content, "AtkTab" + tab, new(x, -2), new(width, 24), label, _petAttackTab == tab, () =>
            {
                (_petAttackTab, _petAttackRenaming) = (tab, false);
                RefreshAttackPetWindow();
            }, fontSize: 10);
    }

    void DrawAttackPet(UiNode panel, QelSavedCharacter ch, OwnedCompanions owned, int level)
    {
        Portrait(panel, new(16, -16), owned, level, new(0.95f, 0.85f, 0.36f, 0.95f), "Thú chiến đấu", id =>
        {
            (_petAttackSelectedId, _petAttackRenaming) = (id, false);
            RefreshAttackPetWindow();
        }, isCounted: true);
        NameRow(panel, new(58, -22), 186, 74, "Thú chiến đấu", QelCompanionController.GetPetDisplayName(ch, owned.Shown), new(1, 0.95f, 0.72f),
            ch.attackPetCustomName, _petAttackRenaming, () => Rename(true), name =>
            {
                ch.attackPetCustomName = name;
                Rename(false);
            });

        void Rename(bool isRenaming)
        {
            _petAttackRenaming = isRenaming;
            RefreshAttackPetWindow();
            TypeIn(Content, "RenameInp");
        }
    }

    void DrawPetState(UiNode panel, QelSavedCharacter ch, QelCompanionController.QelCosAuthenticStats stats, bool isOut)
    {
        var pets = Companions;
        bool isDead = isOut && pets.AttackPetDead;
        int hp = pets.AttackPetMaxHp > 0 ? pets.AttackPetCurrentHp : stats.maxHp, hgp = Math.Clamp(ch.petHgp, 0, 1000);
        Words(panel, "StateRow", new(22, -54), new(296, 15), "Trạng thái: " + (isDead ? "<color=#ff5e56>✖ Đã tử vong (Cần Cỏ Hồi Sinh)</color>"
            : isOut ? "<color=#72ff94>● Bình thường (Đang hoạt động)</color>" : "<color=#9aa2ae>○ Chưa triệu hồi</color>"), Soft, 9,
                TextAlign.MiddleCentre);
        DrawCosStatGaugeRow(panel, "RowHP", new(26, -72), "HP", "pt_hp.png", isOut ? Math.Clamp(hp / MathF.Max(1, stats.maxHp), 0, 1) : 0,
            isOut ? $"{hp:N0} / {stats.maxHp:N0}" : $"0 / {stats.maxHp:N0} (Chưa gọi)", new(1, 0.74f, 0.74f));
        DrawCosStatGaugeRow(panel, "RowHGP", new(26, -100), "HGP", hgp < 300 ? "pt_hgp_bad.png" : "pt_hgp.png", hgp / 1000f,
            $"{hgp} / 1000 ({Scalar.Round(hgp / 10f)}%)", new(1, 0.9f, 0.56f));
        float exp = Math.Clamp(ch.petExpPct % 10000 / 10000f, 0, 1);
        DrawCosStatGaugeRow(panel, "RowEXP", new(26, -128), "EXP", "pt_exp.png", exp,
            stats.level < QelWorldDatabase.ActiveLevelCap ? $"{exp * 100:0.00}%  (Cấp {stats.level})" : "Cấp tối đa (100%)",
            new(0.76f, 0.96f, 0.74f));
        if (stats.isHgpLowPenalty)
            Words(panel, "HgpWarn", new(20, -153), new(300, 14), "Cảnh báo: HGP dưới 30% — toàn bộ chỉ số bị giảm 50%!", new(1, 0.44f, 0.4f), 9,
                TextAlign.MiddleCentre);
    }

    static void DrawPetStats(UiNode panel, QelCompanionController.QelCosAuthenticStats stats)
    {
        Color? weak = stats.isHgpLowPenalty ? new Color(1, 0.52f, 0.48f) : null;
        Pair(169, "Cấp độ", $"{stats.level}", "Tốc chạy", $"{stats.runSpeedMs:0.0} m/s", new(1, 0.94f, 0.56f), new(0.76f, 0.95f, 1));
        Pair(188, "Tỷ lệ đánh", $"{stats.hitRate}", "Né tránh", $"{stats.parryRate}", weak, weak);
        Pair(207, "Công VL", $"{stats.phyAtkMin} ~ {stats.phyAtkMax}", "Công PT", $"{stats.magAtkMin} ~ {stats.magAtkMax}", weak, weak);
        Pair(226, "Thủ VL", $"{stats.phyDef}", "Thủ PT", $"{stats.magDef}", weak, weak);

        void Pair(float y, string left, string leftValue, string right, string rightValue, Color? leftColor, Color? rightColor)
        {
            Color key = new(0.92f, 0.86f, 0.7f);
            StatPair(panel, 28, 100, y, left, leftValue, leftColor, key);
            StatPair(panel, 178, 248, y, right, rightValue, rightColor, key);
        }
    }

    void DrawPetOrders(UiNode panel, QelSavedCharacter ch, QelGameItemDef pet, bool isOut)
    {
        bool fights = ch.petCombatEnabled, isBold = ch.petAggressive, holds = Companions.AttackPetHoldPosition;
        var toggle = Framed(panel, "BtnPetCombatToggle", new(22, -248), new(296, 28),
            fights ? new(0.11f, 0.34f, 0.17f, 0.96f) : new(0.32f, 0.13f, 0.14f, 0.96f),
            fights ? new(0.42f, 0.94f, 0.56f, 0.95f) : new(0.92f, 0.45f, 0.42f, 0.92f));
        Icon(toggle, "Ic", new(8, -4), new(20, 20), UiSp($"{CommandArt}{(fights ? "ai_attack" : "defensive")}.png"));
        Words(toggle, "Lbl", new(34, 0), new(198, 28),
            fights ? "Chiến đấu: <color=#88ff9e>ĐANG BẬT</color>" : "Chiến đấu: <color=#ff968e>ĐANG TẮT (Đi theo)</color>", Color.White, 10,
            bold: true);
        var badge = Box(toggle, "Badge", new(236, -4), new(54, 20), fights ? new(0.18f, 0.62f, 0.28f) : new(0.54f, 0.2f, 0.2f));
        Words(badge, "B", default, new(54, 20), fights ? "BẬT" : "TẮT", Color.White, 9, TextAlign.MiddleCentre, bold: true);
        Press(toggle, TogglePetFights);
        Hint(toggle, () => fights ? "Thú chiến đấu: ĐANG BẬT CHIẾN ĐẤU" : "Thú chiến đấu: ĐANG TẮT CHIẾN ĐẤU",
            () => "Nhấp để Bật hoặc Tắt chế độ tham chiến của Thú chiến đấu.\nKhi TẮT, thú sẽ chỉ đi theo bên cạnh chủ nhân và không tấn công quái.");

        string mode = !isOut ? "<color=#9aa0aa>Chưa gọi</color>" : !fights ? "<color=#ff8878>Ngưng chiến</color>"
            : isBold ? "<color=#ff9966>Chủ động</color>" : "<color=#7ad8ff>Phòng thủ</color>";
        Words(panel, "CmdLbl", new(22, -282), new(296, 14), $"Lệnh điều khiển  •  {mode} • {(holds ? "Đứng yên" : "Đi theo")}",
            new(0.86f, 0.84f, 0.74f), 9, TextAlign.MiddleCentre);
        DrawCommands(panel, new(78, -300),
            new("CmdFollow", holds ? "ai_hold" : "follower", holds ? "Đang Đứng yên (Del)" : "Đang Đi theo (Del)",
                "Nhấp để chuyển đổi giữa Đi theo chủ nhân và Đứng yên tại chỗ.", () => Order(c => c.TogglePetFollowHold(pet.id)), holds),
            new("CmdAtk", "ai_attack", "Tấn công mục tiêu", "Ra lệnh Thú chiến đấu lao vào tấn công quái vật đang chọn.",
                () => Order(c => c.CommandPetAttackCurrentTarget())),
            new("CmdMode", isBold ? "aggressive" : "defensive", isBold ? "Chế độ Chủ động (PgDn)" : "Chế độ Phòng thủ (PgDn)",
                "Chủ động: Tự lao vào tấn công mục tiêu. Phòng thủ: Chỉ hỗ trợ khi chủ nhân giao chiến.", () =>
                {
                    ch.petAggressive = !isBold;
                    PetSettingChanged();
                    _hud.RefreshCosHud();
                }, isBold),
            new("CmdCharm", "charm", "Làm nũng", "Thú chiến đấu biểu diễn động tác vui đùa đặc trưng.", () => Order(c => c.CommandPetCharm(pet.id))),
            new("CmdSummon", isOut ? "unsummon" : "summon", isOut ? "Thu hồi Thú chiến đấu (PgUp)" : "Triệu hồi Thú chiến đấu",
                isOut ? "Thu hồi Thú chiến đấu về lại hành trang." : "Triệu hồi Thú chiến đấu ra bên phải nhân vật.", () =>
                {
                    World.ToggleSummonPetOrMount(pet);
                    RefreshAttackPetWindow();
                }, isOut));

        void Order(Action<QelCompanionController> what)
        {
            what(Companions);
            RefreshAttackPetWindow();
        }
    }

    void PetSettingChanged()
    {
        QelSaveProfileStore.Save();
        RefreshAttackPetWindow();
    }

    void TogglePetFights()
    {
        if (CharData is not { } ch) return;
        Companions.SetAttackPetCombatEnabled(!ch.petCombatEnabled);
        PetSettingChanged();
    }

    void DrawPetMedicine(UiNode panel, QelSavedCharacter ch)
    {
        const string Stable = " Mua thêm tại Chủ Chuồng Ngựa";
        Predicate<QelGameItemDef> heals = item => item.subType == "pet_hp" || item.code.Has("COS_P_RECOVERY") || item.code.Has("COS_C_RECOVERY"),
            cures = item => item.subType == "pet_cure" || item.code.Has("COS_P_CURE"), revives = item => item.code.Has("COS_P_REVIVAL");
        Care("BtnHealPetHp", 22, -346, "Hồi HP Thú", heals, $"Hết Thuốc hồi HP Thú!{Stable}.");
        Care("BtnFeedHgp", 174, -346, "Cho ăn HGP", item => item.code == Feed,
            $"Hết Thuốc hồi HGP!{Stable} hoặc Item Mall ({QelKeybindStore.LabelOf("mall")}).");
        Care("BtnCurePet", 22, -376, "Giải dị trạng", cures, "Thú nuôi không bao giờ mắc dị trạng: không cần Thảo Dược Giải Độc!");
        if (Count(revives) > 0) Care("BtnRevivePet", 174, -376, "Cỏ Hồi Sinh", revives, "");
        else MakeTz4Btn(panel, "BtnRevivePet", new(174, -376), new(144, 24), $"Cửa hàng Thú ({QelKeybindStore.LabelOf("mall")})",
            OpenPetMall, fontSize: 9);

        int Count(Predicate<QelGameItemDef> fits) =>
            ch.inventory.Sum(entry => ItemOf(entry) is { } item && fits(item) ? Math.Max(1, entry.count) : 0);

        void Care(string name, float x, float y, string label, Predicate<QelGameItemDef> fits, string none) =>
            MakeTz4Btn(panel, name, new(x, y), new(144, 24), $"{label} (x{Count(fits)})", () =>
            {
                if (UseFromBag(fits)) RefreshAttackPetWindow();
                else Tell(none);
            }, fontSize: 9);
    }
}
