/*
 * Offers what the people of the trade guilds do: joining, leaving, an alias, rankings and the
 * weekly reward. A link sets _npcTalkJobSubMode through OpenJobPanel and redraws, and ShowJobPanel
 * then builds the panel for it inside the list. The button that confirms goes through Do, which
 * asks the trade system, keeps the answer in _npcTalkFeedback and refreshes the open windows.
 * Links to other windows close the talk first.
 */
namespace Client;

// The trade guilds, whose people let one join, leave and take another name.
sealed partial class TalkWindow
{
    /// <summary>
    /// Values of _npcTalkJobSubMode. They must stay above 0, because AddLinks takes 0 for no panel.
    /// </summary>
    const int JoinPanel = 1, LeavePanel = 2, AliasPanel = 3;
    internal const string Bad = "#ff8478";
    const string Fine = "#7cff98", Warm = "#ffd870";

    int _npcTalkJobSubMode;   // 0: no panel
    /// <summary>
    /// The answer to the last deed, already coloured. It is a field because the list is built anew
    /// at each redraw; opening a panel or going back empties it.
    /// </summary>
    string _npcTalkFeedback = "";
    /// <summary>
    /// Belongs to the alias panel drawn last and is replaced whenever that panel is drawn again.
    /// </summary>
    InputField? _npcTalkAliasInput;

    void OpenJobPanel(int panel)
    {
        (_npcTalkJobSubMode, _npcTalkFeedback) = (panel, "");
        Rebuild();
    }

    void AddJobLinks(QelSavedCharacter ch, int job)
    {
        string name = QelJobTradeSystem.GetJobNameVi(job);
        var yellow = new Color(1, 0.92f, 0.54f);
        // Leaving is offered only to members of this very trade. Anybody else, even a member of
        // another one, sees the link to join.
        if (ch.jobType == job) AddTalkLink("#ff9688", "◆", "Rời khỏi Hiệp hội " + name, new(1, 0.74f, 0.68f), () => OpenJobPanel(LeavePanel));
        else AddTalkLink("#88ff99", "◆", "Gia nhập Hiệp hội " + name, new(0.68f, 1, 0.76f), () => OpenJobPanel(JoinPanel));
        AddTalkLink("#86e0ff", "◆", (string.IsNullOrWhiteSpace(ch.jobAlias) ? "Tạo biệt danh " : "Thay đổi biệt danh ") + name, new(0.76f, 0.94f, 1),
            () => OpenJobPanel(AliasPanel));
        // The second number picks the trade within the ranking: 0 for traders, 1 for hunters, 2
        // for thieves.
        AddTalkLink("#ffe066", "★", "Bảng xếp hạng - Hoạt động " + name, yellow,
            () => Rank(1, job == QelJobTradeSystem.JobTrader ? 0 : job == QelJobTradeSystem.JobThief ? 2 : 1));
        // The weekly ranking is linked for hunters and traders only, and the weekly reward for
        // hunters alone.
        if (job != QelJobTradeSystem.JobThief)
        {
            bool isHunter = job == QelJobTradeSystem.JobHunter;
            AddTalkLink("#ffe066", "★",
                isHunter ? "Bảng xếp hạng - Cống hiến tuần (Bảo tiêu)" : "Bảng xếp hạng - Đóng góp tuần (Thương nhân)", yellow,
                () => Rank(2, isHunter ? 1 : 0));
            if (isHunter) AddWeeklyReward();
        }
        AddTalkLink("#c4d8f2", "◈", $"Xem thông tin nghề nghiệp trước đây (Phím {QelKeybindStore.LabelOf("job")})", new(0.84f, 0.92f, 1),
            () => OpenJobs(0));
    }

    void AddWeeklyReward()
    {
        // Worked out while drawing, so the time shown stands still until the next redraw.
        string next = QelJobTradeSystem.FormatDurationVi(QelJobTradeSystem.GetTimeUntilNextWeeklyReset());
        AddTalkLink("#7effa2", "✦", $"Nhận phần thưởng hoạt động tuần này (Kỳ sau: {next})", new(0.74f, 1, 0.8f), () =>
        {
            // Needs a value beforehand: without a trade system the claim is not tried, and message
            // would stay unset.
            string message = "";
            var trade = World.JobTrade;
            bool isDone = trade && trade.TryClaimHunterWeeklyReward(out message);
            // A refusal is shown in the warm colour here, not in the red that Do uses.
            _npcTalkFeedback = Colored(isDone ? Fine : Warm, message, "Chưa đủ điều kiện nhận thưởng.");
            Rebuild();
        });
    }

    void AddSpecialtyLinks()
    {
        AddTalkLink("#ffe066", "★", "Xem Bảng Giá & Lợi Nhuận Đặc Sản Liên Thành (1★–5★)", new(1, 0.92f, 0.48f), () => OpenJobs(1));
        AddTalkLink("#8cf0b8", "◈", "Chế tạo Đá Quang Minh & Trang bị Nghề", new(0.76f, 0.98f, 0.84f), () => LeaveFor("making"));
        AddTalkLink("#90dcff", "▸", "Quản lý & Triệu hồi Thú Thồ Hàng (COS)", new(0.78f, 0.94f, 1), () => LeaveFor("pet_transport"));
    }

    void Rank(int tab, int subTab)
    {
        Close();
        MenuFeatures.OpenRankingTab(tab, subTab);
    }

    void OpenJobs(int tab)
    {
        Close();
        MenuFeatures.OpenJobTab(tab);
    }

    /// <summary>
    /// An empty message gives way to the other words, so a refusal without a reason still says
    /// something.
    /// </summary>
    static string Colored(string color, string message, string otherwise) => $"<color={color}>{(message.Length > 0 ? message : otherwise)}</color>";

    void ShowJobPanel(QelSavedCharacter ch, int job)
    {
        string name = QelJobTradeSystem.GetJobNameVi(job);
        var panel = new UiNode("JobSubPanel", _talkList);
        // Room for the lowest buttons, which begin at 176 and end at 202.
        panel.Add<LayoutHints>().PreferredSize = new(-1, 226);
        panel.Add<Image>().Color = new(0.055f, 0.062f, 0.078f, 0.96f);
        AddGoldBorder(panel, new(0.76f, 0.65f, 0.34f, 0.9f));
        switch (_npcTalkJobSubMode)
        {
            case JoinPanel: AskToJoin(panel, ch, job, name); break;
            case LeavePanel: AskToLeave(panel, name); break;
            // Stands for AliasPanel. No panel at all does not reach this, since AddLinks calls
            // only for values above 0.
            default: AskForAlias(panel, ch, name); break;
        }
    }

    /// <summary>
    /// Top counts downwards from the panel's upper edge. With 38 the body ends at 160, which keeps
    /// it clear of the buttons at 176.
    /// </summary>
    static void JobText(UiNode panel, string title, Color color, string words, float top = 38, float fontSize = 10)
    {
        Words(panel, "Head", new(10, -10), new(292, 22), title, color, 11, TextAlign.MiddleCentre, bold: true);
        Words(panel, "Body", new(12, -top), new(288, 122), words, new(0.94f, 0.92f, 0.86f), fontSize, TextAlign.UpperLeft);
    }

    void JobButtons(UiNode panel, string? label, Action? action, string back, float top = 176)
    {
        // Without a label there is nothing to confirm and only the way back is left.
        if (label != null) MakeTz4ComButton(panel, "BtnJobOk", new(46, -top), new(106, 26), label, action, 10);
        // Panel 0 closes this one and wipes the feedback too.
        MakeTz4ComButton(panel, "BtnJobBack", new(164, -top), new(102, 26), back, () => OpenJobPanel(0), 10);
    }

    void AskToJoin(UiNode panel, QelSavedCharacter ch, int job, string name)
    {
        // The waiting time is the only thing checked here: while it runs, the panel tells what is
        // left of it and has no button to confirm. Level and fee are merely told, and whether
        // joining succeeds is up to TryJoinJob.
        bool mustWait = QelJobTradeSystem.IsInJobLeaveCooldown(ch, out var left);
        string words = mustWait
            ? "<color=#ff8478>Không thể gia nhập Hiệp hội nghề nghiệp trong vòng 7 ngày sau khi rời nghề!</color>\n\n" +
                $"Thời gian chờ còn lại: <color=#ffd866><b>{QelJobTradeSystem.FormatDurationVi(left)}</b></color>"
            : $"Bạn có muốn gia nhập <b>Hiệp hội {name}</b> không?\n\n• Yêu cầu tối thiểu: <b>Cấp 20</b> (Hiện tại: Cấp {ch.level})\n" +
                $"• Lệ phí gia nhập theo cấp: <color=#ffd866><b>{QelJobTradeSystem.GetJobJoinFeeGold(ch.level):N0} Vàng</b></color>\n" +
                "• Chỉ có thể gia nhập một hiệp hội nghề nghiệp duy nhất.";
        JobText(panel, "Gia nhập Hiệp hội " + name, new(1, 0.92f, 0.56f), words);
        JobButtons(panel, mustWait ? null : "Xác nhận",
            () => Do((QelJobTradeSystem trade, out string message) => trade.TryJoinJob(job, ch.jobAlias, out message),
            Fine, "Không thể gia nhập."), "Quay lại");
    }

    void AskToLeave(UiNode panel, string name)
    {
        // These conditions are only words for the player; TryLeaveJob gives the verdict when the
        // button is pressed.
        JobText(panel, "Rời khỏi Hiệp hội " + name, new(1, 0.56f, 0.5f), $"Bạn có chắc chắn muốn rời khỏi <b>Hiệp hội {name}</b>?\n\n" +
            "• Bạn có thể gia nhập Hiệp hội khác ngay, nhưng Trang phục của nghề khác chỉ mặc được <b>10 phút</b> sau khi tháo áo cũ.\n" +
            "• Cần tháo Trang phục Nghề và thu hồi Thú Thồ Hàng trước khi rời.");
        JobButtons(panel, "Rời Hiệp hội",
            () => Do((QelJobTradeSystem trade, out string message) => trade.TryLeaveJob(out message), Warm, "Không thể rời nghề."), "Hủy bỏ");
    }

    void AskForAlias(UiNode panel, QelSavedCharacter ch, string name)
    {
        // A blank alias counts as none. It decides the title, the explanation and the label of the
        // button, and the fee is mentioned only for a change.
        bool isNew = string.IsNullOrWhiteSpace(ch.jobAlias);
        JobText(panel, (isNew ? "Tạo Biệt danh " : "Thay đổi Biệt danh ") + name, new(0.76f, 0.94f, 1), isNew
            ? "Nhập Biệt danh nghề nghiệp mới (2–20 ký tự). Biệt danh sẽ thay thế tên nhân vật khi bạn mặc Trang phục Nghề!"
            : $"Biệt danh hiện tại: <color=#ffd866><b>{PlayerText.Name(ch.jobAlias)}</b></color>\nBiệt danh chỉ hiển thị khi mặc Trang phục Nghề. " +
                $"Chi phí đổi: <color=#ffd866><b>{QelJobTradeSystem.GetJobAliasModifyFeeGold(ch.level):N0} Vàng</b></color>.", top: 36, fontSize: 9);
        // The limit of 20 matches the 2–20 characters named in the text; the lower bound is not
        // checked here.
        _npcTalkAliasInput = MakeInput(panel, "AliasInpBox", new(24, -108), new(264, 26), "",
            isNew ? ch.characterName + "_QEL" : ch.jobAlias, limit: 20);
        TypeHere(_npcTalkAliasInput);
        // The alias is read when the button is pressed, so it is what the player has typed by
        // then. The buttons sit 10 higher than in the other panels.
        JobButtons(panel, isNew ? "Tạo Biệt danh" : "Đổi Biệt danh", () => Do((QelJobTradeSystem trade, out string message) =>
            trade.TryCreateOrModifyAlias(_npcTalkAliasInput.Value, out message), Fine, "Không thể cập nhật Biệt danh."), "Quay lại", top: 166);
    }

    /// <summary>A refusal leaves the panel open and says why below it.</summary>
    void Do(JobAct act, string color, string refusal)
    {
        string message = "";
        var trade = World.JobTrade;
        // Without a trade system the deed is not tried, message stays empty and the given refusal
        // is shown.
        bool isDone = trade && act(trade, out message);
        // Only success closes the panel. AddLinks shows the feedback either way: below the panel,
        // or above the links that return.
        if (isDone) _npcTalkJobSubMode = 0;
        _npcTalkFeedback = isDone ? Colored(color, message, "") : Colored(Bad, message, refusal);
        // Refreshes the open windows, not just the talk, since a fee or a change of trade can
        // concern them as well.
        _owner.RefreshOpenWindows();
    }
}
