namespace Client;

/// <summary>What the player rides.</summary>
sealed class MountWindow : CompanionWindow
{
    int _petMountSelectedId;

    public override void Choose(int tab, int itemId)
    {
        if (itemId > 0) _petMountSelectedId = itemId;
    }

    public void RefreshMountWindow()
    {
        if (CharData is not { } ch) return;
        QelCompanionController.EnsureCosSlotsMigrated(ch);
        Clear(Content);
        var owned = OwnedCompanions.CollectOwnedCosBySubType(ch, CompanionKind.Mount, ch.activeMountItemId, ref _petMountSelectedId);
        var panel = CompanionPanel(Content, "MntCosPanel", default, new(332, 308), new(20, -18), new(292, 272));
        if (owned.Shown is not { } mount)
        {
            NoCompanion(panel,
                "<color=#7ad8ff>Chưa sở hữu Thú cưỡi</color>\n\n"
                + $"Sở hữu Ngựa Chiến, Hổ Cưỡi hoặc Độc Giác Mã tại Item Mall ({QelKeybindStore.LabelOf("mall")}) để di chuyển thần tốc!",
                new(24, -86), new(284, 80), new(90, -196));
            return;
        }
        Portrait(panel, new(24, -24), owned, 1, new(0.55f, 0.92f, 1, 0.95f), "Thú cưỡi", id =>
        {
            _petMountSelectedId = id;
            RefreshMountWindow();
        });
        NamePlate(panel, new(68, -30), 236, mount.name, new(0.74f, 0.94f, 1));
        var stats = QelCompanionController.ComputeAuthenticStats(mount, ch.level, 1000, 28, null);
        DrawCosStatGaugeRow(panel, "RowMntHP", new(24, -76), "HP", "pt_hp.png", owned.IsOut ? 1 : 0,
            owned.IsOut ? $"{stats.maxHp:N0} / {stats.maxHp:N0}" : $"0 / {stats.maxHp:N0} (Chưa cưỡi)", new(1, 0.72f, 0.72f));
        StatPair(panel, 32, 102, 124, "Cấp độ", $"{stats.level}");
        StatPair(panel, 32, 102, 148, "Đi bộ", $"{stats.walkSpeedMs:0.0} m/s");
        StatPair(panel, 32, 102, 172, "Chạy", $"{stats.runSpeedMs:0.0} m/s", GoodColor);
        StatPair(panel, 174, 244, 124, "Né tránh", $"{stats.parryRate}");
        StatPair(panel, 174, 244, 148, "Loại", "Thú cưỡi");
        StatPair(panel, 174, 244, 172, "Trạng thái", owned.IsOut ? "Đang cưỡi" : "Trong túi", owned.IsOut ? GoodColor : new(0.82f, 0.84f, 0.88f));
        Words(panel, "MntNote", new(26, -204), new(280, 34),
            "Phím tắt <color=#ffd866>Home</color>: Xuống thú cưỡi nhanh.\nCó thể cưỡi song song cùng Thú chiến đấu & Thú nhặt đồ.",
            new(0.76f, 0.82f, 0.88f), 9, TextAlign.MiddleCentre);
        MakeTz4Btn(panel, "BtnRideToggle", new(82, -252), new(168, 26), owned.IsOut ? "Xuống thú cưỡi (Home)" : "Cưỡi thú ngay", () =>
        {
            World.ToggleSummonPetOrMount(mount);
            RefreshMountWindow();
        }, fontSize: 10).IsOnce = true;
    }
}
