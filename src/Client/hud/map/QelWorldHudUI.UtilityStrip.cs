/*
 * Builds the strip of four buttons and keeps the mailbox button in step with the unread letters.
 * BuildUtilityStrip must run first, as it creates the icon and badge that the other methods
 * change. RefreshMailboxHudBadge counts the letters and remembers whether there are unread ones;
 * ShimmerMailbox reads just that flag, so it can run often without counting again.
 */
namespace Client;

// Four buttons below the map: quests, letters, and the pages of the game in the browser.
public sealed partial class QelWorldHudUI
{
    static readonly ButtonTints StripTints = ButtonTints.Default with { Highlighted = new(1.16f, 1.14f, 1.04f), Pressed = new(0.84f, 0.84f, 0.82f) };

    Image _hudMailboxIcon = null!;
    UiNode _hudMailboxBadgeGo = null!;
    TextBlock _hudMailboxBadgeText = null!;
    bool _hudMailboxHasUnread;

    void BuildUtilityStrip()
    {
        var strip = UiNode.Hang(_hudRoot, "QuestUtilityStrip", Vector2.One, new(-4, -172), new(146, 36));
        strip.Add<Canvas>();
        // Buttons are 32 wide and start 36 apart, at 2, 38, 74 and 110; the last ends at 142
        // within the strip's 146.
        StripButton(strip, "BtnHudQuest", 2, "quest", "Nhiệm vụ (Q)", "Mở bảng Nhiệm vụ để xem tiến độ, phần thưởng & tự chạy tới NPC / mục tiêu",
            UiSp("interface/mainpopup/main_sysbutton_quest.png") ?? UiSp("interface/underbar/ub_new_icon_quest.png")
                ?? UiSp("icon/action/icon_cha_quest.png"));
        _hudMailboxIcon = StripButton(strip, "BtnHudMailbox", 38, "mailbox", "Hộp thư (Tin nhắn)",
            "Xem thư đến, soạn thư, gửi thư Bang hội & Liên minh\n(Chuẩn dữ liệu gốc Vantorra Online)", UiSp("icon/etc/letteralarm_1.png"));
        StripButton(strip, "BtnHudFanpage", 74, "fanpage", "Fanpage", "Theo dõi tin tức, sự kiện & cộng đồng Con Đường Lam Vũ 3D",
            UiSp("icon/etc/hud_community_page.png"));
        StripButton(strip, "BtnHudWebsite", 110, "website", "Website",
            "Truy cập Trang chủ chính thức Con Đường Lam Vũ 3D — Tin tức, Tải game & Giftcode",
            LoadSocialIconSprite("QEL/UI/hud_website_globe", "icon/etc/hud_website_globe.png"));

        _hudMailboxBadgeGo = UiNode.Hang(_hudMailboxIcon.Rect, "UnreadBadge", Vector2.One, new(-2, -2), new(14), new(0.5f));
        AddQelSprite(_hudMailboxBadgeGo, GetSoftCircleSprite(), new(0.92f, 0.16f, 0.14f), false);
        _hudMailboxBadgeText = CentredText(_hudMailboxBadgeGo, "Cnt", default, new(15, 14), 9, Color.White, 1);
        _hudMailboxBadgeGo.SetActive(false);
    }

    /// <summary>
    /// The window's name serves both to toggle it and to find its key. The tooltip gets functions,
    /// so the key is looked up when they are called, not when the strip is built.
    /// </summary>
    Image StripButton(UiNode strip, string name, float x, string window, string title, string about, Sprite? icon)
    {
        var node = CreateChildRect(strip, name, x, 1, 32, 32);
        var image = AddQelSprite(node, icon, Color.White, raycast: true);
        image.KeepsAspect = true;
        AddClick(node, () => ToggleWindow(window)).Tints = StripTints;
        node.Add<QelHudSimpleTooltip>().Configure(this, () => QelKeybindStore.WithKey(title, window), () => about);
        return image;
    }

    public void RefreshMailboxHudBadge()
    {
        if (CharData is not { } character) return;
        int unread = QelMenuFeatureWindowsUI.GetUnreadLetterCount(character);
        _hudMailboxHasUnread = unread > 0;
        // If the picture for unread letters is missing, the plain one is used; if that is missing
        // too, the icon keeps what it has.
        if ((_hudMailboxHasUnread ? UiSp("icon/etc/letteralarm_2.png") : null) is { } full) _hudMailboxIcon.Sprite = full;
        else if (UiSp("icon/etc/letteralarm_1.png") is { } icon) _hudMailboxIcon.Sprite = icon;
        // The shimmer stops once nothing is unread and would leave its last tint behind.
        if (!_hudMailboxHasUnread) _hudMailboxIcon.Color = Color.White;
        _hudMailboxBadgeGo.SetActive(_hudMailboxHasUnread);
        _hudMailboxBadgeText.Text = unread < 100 ? unread.ToString() : "99+";
    }

    void ShimmerMailbox()
    {
        if (!_hudMailboxHasUnread) return;
        // Time advances in tenths of a second, and the remainder keeps the sine's argument small.
        // The light swings between 0.72 and 1, once in about 15 steps or 1.5 seconds.
        float light = MathF.Sin((float)(Math.Floor(Clock.UnscaledNow * 10) % 1000) * 0.42f) * 0.14f + 0.86f;
        // Red follows the light fully, green hardly and blue not at all: at 0.72 the tint is
        // (0.72, 0.983, 1), a pale blue.
        _hudMailboxIcon.Color = new(light, light * 0.06f + 0.94f, 1);
    }
}
