using static Client.QelWorldWindowsUI;

namespace Client;

// The game: what is shown, what others may ask, whose names are read, language.
sealed partial class OptionWindow
{
    delegate ref bool OptionFlag(VantorraOptionState state);

    static readonly (string Label, string About, OptionFlag Flag)[][] GameOptions =
    [
        [
            ("Hiển thị hướng dẫn trò chơi", "Hiện thông điệp hướng dẫn ngắn trên khung trò chuyện.", static o => ref o.dispGuide),
            ("Hiển thị cửa sổ thông báo", "Bật bảng thông báo khi mở khóa tính năng hoặc mốc cấp mới.", static o => ref o.dispNotice),
            ("Hiển thị số sát thương (HitCount)", "Hiển thị chỉ số sát thương & chí mạng TZ4 khi chiến đấu.", static o => ref o.dispDamage),
            ("Tự động ẩn khung cửa sổ hệ thống", "Tự ẩn viền khung phụ khi không đưa chuột vào.", static o => ref o.dispAutoHideSys),
            ("Hiển thị buff trên thanh Tổ đội nhanh", "Hiển thị biểu tượng buff & trạng thái đồng đội ngoài HUD.",
                static o => ref o.dispQuickPartyBuff),
            ("Ẩn nhân vật / COS khi tải màn hình", "Tăng tốc độ tải cảnh bằng cách ẩn nhân vật lúc mở màn hình.", static o => ref o.dispFastIntro),
            ("Hiển thị thanh máu trên đầu quái", "Hiện thanh HP trực tiếp phía trên mục tiêu đang giao chiến.", static o => ref o.dispMobHpBar),
            ("Hiển thị bóng nhân vật & thú nuôi", "Bật đổ bóng động cho nhân vật chính và thú nuôi.", static o => ref o.dispCharShadow),
            ("Hiển thị tên vật phẩm rơi trên mặt đất", "Luôn hiện tên vật phẩm & Vàng khi đánh quái rớt ra đất (giữ Alt để xem nhanh).",
                static o => ref o.dispDropNames),
        ],
        [
            ("Cho phép nhận lời mời Tổ đội", "Cho phép người chơi khác gửi lời mời gia nhập Tổ đội.", static o => ref o.commPartyInvite),
            ("Cho phép nhận yêu cầu Giao dịch", "Cho phép mở cửa sổ trao đổi vật phẩm với người chơi khác.", static o => ref o.commExchange),
            ("Cho phép nhận Tin nhắn riêng (Mật)", "Nhận tin nhắn mật từ người chơi và người bán gian hàng.", static o => ref o.commWhisper),
            ("Cho phép nhận thông báo Hệ thống", "Hiển thị thông báo sự kiện, Boss & giao dịch trên khung chat.", static o => ref o.commSystemMsg),
            ("Cho phép nhận lời mời Bang hội", "Cho phép bang chủ các Bang hội gửi lời mời gia nhập.", static o => ref o.commGuildInvite),
            ("Cho phép nhận lời mời Học viện", "Cho phép nhận lời mời bái sư / nhận đệ tử tại Học viện.", static o => ref o.commAcademyInvite),
        ],
        [
            ("Hiển thị tên nhân vật của tôi", "Hiển thị tên nhân vật phía trên đầu bản thân.", static o => ref o.nameSelf),
            ("Hiển thị tên Quái vật", "Hiển thị tên & cấp độ quái vật phía trên đầu.", static o => ref o.nameMonster),
            ("Hiển thị tên Bang hội thành viên", "Hiển thị tên Bang hội cùng biểu tượng bang trên đầu.", static o => ref o.nameGuild),
            ("Hiển thị tên Người chơi khác", "Hiển thị tên các nhân vật khác trong thành và ngoài bãi.", static o => ref o.nameOtherChar),
            ("Hiển thị tên NPC", "Hiển thị tên & chức danh NPC tại các thành thị.", static o => ref o.nameNpc),
            ("Hiển thị biểu tượng Tân thủ", "Hiển thị huy hiệu Tân thủ để dễ nhận hỗ trợ từ người chơi khác.", static o => ref o.nameBeginner),
        ],
        [
            ("Tự động lưu dữ liệu mỗi 8 giây", "Tự động lưu tiến độ nhân vật, hành trang và vị trí định kỳ.", static o => ref o.otherAutoSave),
            ("Bật giọng nói nhân vật (TZ4)", "Phát giọng võ công và biểu cảm chuẩn gốc theo chủng tộc.", static o => ref o.otherVoice),
            ("Tự động nhặt vật phẩm rơi", "Tự động thu nhặt Vàng & trang bị khi tiêu diệt quái vật.", static o => ref o.otherAutoPickup),
            ("Khóa vị trí HUD ngoài màn hình", "Cố định các thanh trạng thái và khung Tổ đội nhanh.", static o => ref o.otherLockHud),
        ],
    ];

    int _optGameSubTab;

    void ShowGameOptions(UiNode panel)
    {
        string[] tabs = [QelLocalization.T("opt_g_disp", "Hiển thị"), QelLocalization.T("opt_g_comm", "Cộng đồng"),
            QelLocalization.T("opt_g_name", "Hiển thị tên"), QelLocalization.T("opt_g_other", "Khác")];
        MakeOptTabBtns(panel, "GSub_", tabs, new(12, -12), 124, new(120, 26), "opt_game_tab", 10, _optGameSubTab, tab =>
        {
            _optGameSubTab = tab;
            _optOpenDropdown = "";
        });
        var frame = Panel(panel, "GameSubFrame", new(12, -38), new(652, 334), InnerFrame);
        var options = GameOptions[_optGameSubTab];
        for (int i = 0; i < options.Length; i++)
        {
            var (label, about, flag) = options[i];
            var line = OptionLine(frame, "GOpt_" + i, new(i % 2 == 0 ? 12 : 330, -14 - 34 * (i / 2)), new(310, 28), "opt_key2_long.png", label, 262);
            DrawTz4CheckWidget(line, "Chk", new(282, -5), 20, "", flag(_optDraft), () => flag(_optDraft) = !flag(_optDraft));
            line.Add<QelHudSimpleTooltip>().Configure(_hud, () => label, () => about);
        }
        if (_optGameSubTab == 3) ShowMoreGameOptions(frame, -24 - 34 * ((options.Length + 1) / 2));
    }

    void ShowMoreGameOptions(UiNode frame, float top)
    {
        var language = OptionLine(frame, "OptLangBox", new(12, top), new(628, 34), "opt_video_control_box3.png",
            QelLocalization.T("opt_gamelang", "Ngôn ngữ trò chơi (TZ4)"), 300);
        DrawOptComboBox(language, "g_lang", new(336, -7), 278, QelLocalization.GetLanguageDisplayNames(), _optDraft.langId,
            i => _optDraft.langId = i);
        MakeOptionMidBtn(frame, "BtnOptResetHud", new(12, top - 60), new(202, 26), "Đặt lại vị trí Giao diện (HUD)",
            () => ResetScreen("Đã khôi phục toàn bộ vị trí Giao diện về mặc định!"));
        MakeOptionMidBtn(frame, "BtnOptAutoPot", new(226, top - 60), new(216, 26), "Mở Cấu hình Tự dùng thuốc (Auto)",
            () => _owner.Toggle("recover"));
        MakeOptionMidBtn(frame, "BtnOptCycleWeather", new(454, top - 60), new(186, 26), "Đổi thử Thời tiết TZ4", () =>
        {
            var weather = QelWeatherSystem.EnsureInstance();
            weather.CycleWeatherForTest();
            Tell("Đã chuyển thời tiết: " + weather.GetHudWeatherBadge());
        });
    }

    public void ResetScreen(string message)
    {
        _owner.ResetAllWindowPositions();
        _hud.ResetAllHudWidgetPositions();
        Tell(message);
    }
}
