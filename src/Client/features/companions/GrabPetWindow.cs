namespace Client;

/// <summary>The companion that fetches loot: rented, with a bag of its own.</summary>
sealed partial class GrabPetWindow : CompanionWindow
{
    const string RentExtension = "ITEM_COS_P_EXTENSION";
    public const int PetBagSlots = QelWorldManager.MaxPetInventorySlots;
    const int PetBagColumns = 7;

    int _petGrabTab, _petGrabSelectedId;
    bool _petGrabRenaming;

    public override void Choose(int tab, int itemId)
    {
        if (itemId > 0) _petGrabSelectedId = itemId;
        _petGrabTab = Math.Clamp(tab, 0, 2);
        Forget();
    }

    public override void Forget() => (_petGrabRenaming, _petSetupDraftDirty) = (false, false);

    public void RefreshGrabPetWindow()
    {
        if (CharData is not { } ch) return;
        QelCompanionController.EnsureCosSlotsMigrated(ch);
        Clear(Content);
        if (!_petSetupDraftDirty) _petDraft = PickUpRules.Of(ch);
        var owned = OwnedCompanions.CollectOwnedCosBySubType(ch, CompanionKind.GrabPet, ch.activeGrabPetItemId, ref _petGrabSelectedId);
        Tab(0, "Thông tin", 2);
        Tab(1, $"Hành trang ({ch.petInventory.Count})", 113);
        Tab(2, "Cài đặt", 224);
        Vector2 place = new(1, -26), size = new(334, 358);
        var panel = _petGrabTab == 2 ? PlainPanel(Content, "GrabCosPanel", place, size)
            : CompanionPanel(Content, "GrabCosPanel", place, size, new(20, -18), new(294, 322));
        string name = owned.Shown == null ? QelLocalization.TranslateUiText("Chưa có Thú nhặt đồ")
            : QelCompanionController.GetPetDisplayName(ch, owned.Shown);
        if (_petGrabTab == 1) DrawPetBag(panel, ch, name);
        else if (_petGrabTab == 2) DrawPickUpRules(panel, ch);
        else DrawGrabPet(panel, ch, owned, name);

        void Tab(int tab, string label, float x) =>
            MakeTabBtn(Content, "GrabTab" + tab, new(x, -2), new(110, 24), label, _petGrabTab == tab, () => ShowGrabTab(tab), fontSize: 10);
    }

    void ShowGrabTab(int tab)
    {
        _petGrabTab = tab;
        Forget();
        RefreshGrabPetWindow();
    }

    void DrawGrabPet(UiNode panel, QelSavedCharacter ch, OwnedCompanions owned, string name)
    {
        Portrait(panel, new(18, -22), owned, 1, new(0.62f, 0.98f, 0.72f, 0.95f), "Thú nhặt đồ", id =>
        {
            (_petGrabSelectedId, _petGrabRenaming) = (id, false);
            RefreshGrabPetWindow();
        });
        NameRow(panel, new(60, -28), 180, 72, "Thú nhặt đồ", name, owned.Shown != null ? new(0.68f, 0.98f, 0.78f) : new(0.68f, 0.7f, 0.74f),
            ch.grabPetCustomName, _petGrabRenaming && owned.Shown != null, () =>
            {
                if (owned.Shown == null) Tell("Chưa có Thú nhặt đồ trong hành trang!");
                else Rename(true);
            }, typed =>
            {
                ch.grabPetCustomName = typed;
                Rename(false);
            });
        if (owned.Shown is not { } pet)
        {
            NoCompanion(panel,
                "<color=#88ff99>Chưa sở hữu Thú nhặt đồ</color>\n\n"
                    + $"Sở hữu Thỏ Nhặt Đồ tại Item Mall ({QelKeybindStore.LabelOf("mall")}) hoặc Chuồng Ngựa để tự động chạy nhặt "
                    + "Vàng & Vật phẩm vào túi 28 ô!", new(26, -108), new(282, 88), new(90, -220), 154);
            return;
        }
        var rent = Pic(panel, "TimeWnd", new(27, -72), new(280, 28), PetArt + "pt_time.png", new(0.06f, 0.065f, 0.08f, 0.96f), takesHits: false);
        Words(rent, "TimeLbl", new(8, -6), new(72, 16), "Thời hạn", new(1, 0.92f, 0.64f));
        Words(rent, "TimeVal", new(82, -6), new(188, 16), "Còn " + QelCompanionController.FormatGrabPetRemainingTime(ch), Color.White, 10,
            TextAlign.MiddleCentre);
        Words(panel, "NoStat", new(24, -120), new(286, 20), "<Không có chỉ số chiến đấu.>", new(0.76f, 0.78f, 0.82f), 11, TextAlign.MiddleCentre);
        float speed = QelCompanionController.ComputeAuthenticStats(pet, 1, 1000, Math.Max(1, ch.grabPetRentalDays), null).runSpeedMs;
        Words(panel, "GrabMeta", new(22, -148), new(290, 58),
            $"Thú nhặt đồ tự động  •  Tốc chạy: <color=#8ae6ff>{speed:0.0} m/s</color>\n"
            + $"Trạng thái: {(owned.IsOut ? "<color=#88ff99>Đang triệu hồi</color>" : "Trong hành trang")}  •  "
            + $"Tự nhặt: {(ch.petAutoGrabEnabled ? "<color=#88ff99>Đang Bật</color>" : "<color=#ff8878>Đang Tắt</color>")}\n"
            + $"Hành trang riêng: <color=#ffd866>{ch.petInventory.Count} / {PetBagSlots} ô</color>", new(0.82f, 0.9f, 0.94f), 10,
                TextAlign.MiddleCentre);
        DrawGrabOrders(panel, pet, owned.IsOut);

        int extensions = CountItemByCode(ch, RentExtension);
        if (extensions > 0)
            MakeTz4Btn(panel, "BtnExtClock", new(26, -292), new(138, 26), $"Gia hạn +28 ngày (x{extensions})", () =>
            {
                UseFromBag(item => item.code == RentExtension);
                RefreshGrabPetWindow();
            }, fontSize: 9);
        else MakeTz4Btn(panel, "BtnQuickGrabSet", new(26, -292), new(138, 26), "Cài đặt tự nhặt", () => ShowGrabTab(2), fontSize: 10);
        MakeTz4Btn(panel, "BtnGrabMall", new(170, -292), new(138, 26), $"Cửa hàng Thú ({QelKeybindStore.LabelOf("mall")})",
            OpenPetMall, fontSize: 10);

        void Rename(bool isRenaming)
        {
            _petGrabRenaming = isRenaming;
            RefreshGrabPetWindow();
            TypeIn(Content, "RenameInp");
        }
    }

    void DrawGrabOrders(UiNode panel, QelGameItemDef pet, bool isOut)
    {
        var pets = Companions;
        bool holds = pets.GrabPetHoldPosition;
        DrawCommands(panel, new(93, -230),
            new("GrabCmdFollow", holds ? "ai_hold" : "follower", holds ? "Đang Đứng yên (Del)" : "Đang Đi theo (Del)",
                "Nhấp để chuyển giữa Đi theo nhặt đồ và Đứng yên tại chỗ.", () =>
            {
                pets.TogglePetFollowHold(pet.id);
                RefreshGrabPetWindow();
            }, holds),
            new("GrabCmdCharm", "charm", "Làm nũng", "Thú nhặt đồ làm động tác dễ thương bên cạnh chủ nhân.", () =>
            {
                pets.CommandPetCharm(pet.id);
            }),
            new("GrabCmdInv", "inventory", "Mở Hành trang 28 ô", "Xem và lấy các vật phẩm Thú nhặt đồ đã thu thập.", () => ShowGrabTab(1)),
            new("GrabCmdSum", isOut ? "unsummon" : "summon", isOut ? "Thu hồi Thú nhặt đồ" : "Triệu hồi Thú nhặt đồ",
                isOut ? "Thu hồi Thú nhặt đồ về lại hành trang." : "Triệu hồi Thú nhặt đồ ra bên trái nhân vật.", () =>
                {
                    World.ToggleSummonPetOrMount(pet);
                    RefreshGrabPetWindow();
                }, isOut));
    }

    void DrawPetBag(UiNode panel, QelSavedCharacter ch, string name)
    {
        OptionBox(panel, "InvInner", new(22, -26), new(290, 250), new(0.045f, 0.05f, 0.06f, 0.88f));
        Typed(Words(panel, "InvName", new(34, -32), new(266, 18), "", new(1, 0.94f, 0.68f), 10, TextAlign.MiddleCentre, bold: true),
            $"{name}  ({ch.petInventory.Count}/{PetBagSlots})");
        var lattice = Box(panel, "LatOutline", new(37, -56), new(260, 152), new(0.03f, 0.032f, 0.04f, 0.96f));
        QelWorldWindowsUI.AddLatticeOutline(lattice);
        for (int i = 0; i < PetBagSlots; i++)
        {
            var (row, column) = Math.DivRem(i, PetBagColumns);
            string piece = $"{(column % 2 == 0 ? "left" : "right")}_{(row % 2 == 0 ? "up" : "down")}";
            var cell = Pic(lattice, "PetSlot_" + i, new(4 + 36 * column, -4 - 36 * row), new(36, 36),
                $"{Common}lattice_window/com_lattice_{piece}.png", new(0.06f, 0.065f, 0.075f, 0.96f));
            if (i >= ch.petInventory.Count || ItemOf(ch.petInventory[i]) is not { } item) continue;
            var entry = ch.petInventory[i];
            ShowEntry(cell, ch, entry, item, () => TakeFromPet(entry),
                "\n<color=#88ff99>Nhấp chuột phải / nhấp đúp để chuyển về Hành trang nhân vật.</color>");
        }
        Words(panel, "InvTip", new(30, -220), new(274, 38),
            "Vật phẩm Thú nhặt đồ thu thập được sẽ lưu tại đây (28 ô).\nNhấp chuột phải hoặc nhấp đúp vào ô để chuyển về túi nhân vật.",
            new(0.8f, 0.84f, 0.88f), 9, TextAlign.MiddleCentre);
        Words(panel, "PageTxt", new(32, -296), new(120, 18), "Trang: 1 / 1", new(0.92f, 0.9f, 0.82f));
        MakeTz4Btn(panel, "BtnMoveAll", new(182, -292), new(126, 26), "Chuyển hết về túi", () =>
        {
            if (ch.petInventory.Count == 0)
            {
                Tell("Hành trang Thú nhặt đồ đang trống.");
                return;
            }
            World.MoveAllPetBagToPlayer();
            _owner.RefreshOpenWindows();
        }, fontSize: 10);
    }

    void TakeFromPet(QelInvItemEntry entry)
    {
        int place = CharData?.petInventory.IndexOf(entry) ?? -1;
        if (place >= 0 && World.MovePetBagItemToPlayer(place)) _owner.RefreshOpenWindows();
    }
}
