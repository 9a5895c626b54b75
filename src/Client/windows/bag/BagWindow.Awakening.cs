namespace Client;

// The button that wakes the demon in the worn spirit.
sealed partial class BagWindow
{
    TextBlock? _awakeTime;   // on the button, while the demon is awake

    TimeSpan AwakeLeft => TimeSpan.FromSeconds(World.Stats.ZuzazoRemainingSec);

    void AddAwakeningButton()
    {
        bool isAwake = World.Stats.IsZuzazoAwakened;
        string key = QelKeybindStore.LabelOf("zuzazo");
        var node = UiNode.TopLeftUp(_invPaperdollRoot, "ZuzazoAwakenBtn", 194, -396, 44, 44);
        AddQelSprite(node, UiSp(Equipment + "equip_slot_pandernt.png"), Color.White, raycast: true);
        AddGoldBorder(node, isAwake ? new(1, 0.36f, 0.24f) : new(0.84f, 0.72f, 0.34f, 0.92f));
        var icon = UiSp("icon/skill/etc/mall_zuzazo_eccentricdemon.png") ?? UiSp("icon/item/avatar/mall_avatar_m_zuzazo.png");
        AddQelSprite(UiNode.Fill(node, "Ic", 4, 4, 4, 4), icon, Color.White, raycast: false).KeepsAspect = true;
        var tag = Words(node, "Tag", new(0, -29), new(42, 14), $"Phím {key}",
            isAwake ? new(1, 0.92f, 0.42f) : new(0.9f, 0.94f, 1), 9, TextAlign.LowerRight, bold: true);
        _awakeTime = isAwake ? tag : null;
        FollowAwakening();
        Press(node, () =>
        {
            World.TryToggleZuzazoAwakening();
            RefreshAfterItemAction();
        });
        string title = isAwake ? "Ác Quỷ Giáng Thế (Đang kích hoạt)" : $"Ác Quỷ Giáng Thế (Phím {key})";
        node.Add<QelHudSimpleTooltip>().Configure(_hud, () => title, () => isAwake
            ? "Đang biến thân Ác Quỷ (+20% Sát thương • +10% Tốc độ • 1.2x kích thước).\n" +
                $"Thời gian còn lại: {(int)AwakeLeft.TotalMinutes} phút {AwakeLeft.Seconds:00} giây.\n" +
                "<color=#ffd866>Nhấp để hủy biến thân sớm.</color>"
            : "Kỹ năng chủ động của Linh Hồn Ác Quỷ (Zuzazo).\n• +20% Sát thương Vật lý & Phép\n• +10% Tốc độ di chuyển • Hóa thân Ác Quỷ 1.2x\n" +
                $"• Duy trì: 10 phút (Hồi 30 phút)\n<color=#88ff99>Nhấp hoặc bấm phím {key} để kích hoạt!</color>");
    }

    /// <summary>The time on the button runs; once the demon has gone, the button offers to wake it again.</summary>
    void FollowAwakening()
    {
        if (!_awakeTime) return;
        _awakeTime.Text = $"{(int)AwakeLeft.TotalMinutes}:{AwakeLeft.Seconds:00}";
        if (World.Stats.IsZuzazoAwakened) return;
        _awakeTime = null;
        _owner.RebuildSoon(this);
    }
}
