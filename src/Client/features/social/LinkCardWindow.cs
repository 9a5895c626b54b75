/*
 * Draws a single card with an emblem, a description and an address, for either the fan page or the
 * website. RefreshFanpage and RefreshWebsite differ just in the texts, picture, colour and
 * configured address they pass to RenderSocialChannelCard. That method clears the content and
 * builds the card again, so a refresh can be repeated without stacking panels. The two buttons
 * keep the address they were drawn with until the next refresh.
 */
namespace Client;

/// <summary>Cards that lead to pages outside. Their addresses come with the deployment; without one the card says so.</summary>
sealed class LinkCardWindow : FeatureWindow
{
    public void RefreshFanpage() =>
        RenderSocialChannelCard(Content, UiSp("icon/etc/hud_community_page.png"), "Fanpage Chính Thức", new(0.54f, 0.84f, 1),
        "Cập nhật sự kiện, lịch Công Thành Chiến, giftcode Tân Thủ và giao lưu cộng đồng Con Đường Lam Vũ 3D.",
        QelPatchUpdater.LoadConfig().fanpageUrl, "Mở Fanpage ngay");

    public void RefreshWebsite() =>
        RenderSocialChannelCard(Content, LoadSocialIconSprite("QEL/UI/hud_website_globe", "icon/etc/hud_website_globe.png"),
        "Trang chủ Qel Vosk 3D", new(0.46f, 0.92f, 1),
        "Cổng thông tin chính thức Qel Vosk 3D — Máy chủ Orvane: Tin tức, hướng dẫn tân thủ, bảng xếp hạng & tải game.",
        QelPatchUpdater.LoadConfig().homePageUrl, "Mở Website ngay");

    void RenderSocialChannelCard(UiNode content, Sprite? emblem, string heading, Color color, string about, string address, string openLabel)
    {
        Clear(content);
        // An empty address is a normal case, but null is not, because its length is read here.
        // With "" the notice in UrlTxt stays and both buttons are drawn without reacting; with an
        // address, the notice gives way to it and both react.
        bool hasAddress = address.Length > 0;
        var panel = Box(content, "SocialPanel", new(6, -4), new(376, 184), new(0.055f, 0.06f, 0.075f, 0.98f));
        Stone(panel, "Bg", 6, Color.White);
        AddFrame(panel, 7, "interface/frame/frameg01_wnd");
        Icon(panel, "SocialEmblem", new(18, -18), new(64, 64), emblem);
        Words(panel, "SocialTitle", new(92, -18), new(268, 24), heading, color, 12, bold: true);
        Words(panel, "SocialDesc", new(92, -44), new(268, 52), about, new(0.92f, 0.93f, 0.9f), 10, TextAlign.UpperLeft).LineSpacing = 1.18f;
        var box = Box(panel, "UrlBox", new(18, -104), new(340, 26), new(0.04f, 0.045f, 0.06f, 0.96f));
        AddFrame(box, 7, Common + "com_blacksquare");
        var url = Words(box, "UrlTxt", new(10, -3), new(320, 20), "Liên kết sẽ sớm được cập nhật.", new(0.65f, 0.88f, 1), 10, TextAlign.MiddleCentre);
        if (hasAddress) Typed(url, address);
        // OpenAddress reports whether it succeeded, so the message about opening the browser comes
        // after the call.
        MakeTz4Btn(panel, "BtnOpenSocial", new(30, -142), new(148, 28), openLabel, () =>
        {
            if (SystemCalls.OpenAddress(address)) Tell($"Đang mở {heading} trên trình duyệt...");
            else Tell("Không mở được liên kết này.");
        }, color, 10).IsInteractive = hasAddress;
        MakeTz4Btn(panel, "BtnCopySocial", new(198, -142), new(148, 28), "Sao chép liên kết", () =>
        {
            Clipboard.Text = address;
            Tell("Đã sao chép: " + address);
        }, new(1, 0.92f, 0.62f), 10).IsInteractive = hasAddress;
    }
}
