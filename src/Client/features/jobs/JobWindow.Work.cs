namespace Client;

// What hunters and thieves do outside the walls.
sealed partial class JobWindow
{
    static readonly Color InVain = new(0.66f, 0.66f, 0.7f);   // a press would bring nothing

    int _missingGuards;   // as the button tells

    /// <summary>Nobody tells that a hired guard has fallen or that more was loaded.</summary>
    public override void Tick()
    {
        if (!Window.IsActive || _jobTab != 2 || CharData is not { } ch || World.JobTrade.EscortsMissing(ch) == _missingGuards) return;
        if (!UiEvents.IsPressedWithin(Window)) RefreshWindow("job");
    }

    void DrawJobWork(UiNode body, JobView view)
    {
        var ch = view.Ch;
        int stolen = view.StolenUnits;
        var hunter = Card("HunterCard", 12, new(0.05f, 0.068f, 0.095f, 0.96f), $"BẢO TIÊU • Cấp {Math.Max(1, ch.hunterLevel)}", new(0.48f, 0.88f, 1),
            $"Danh hiệu: <color=#88e2ff><b>{QelJobTradeSystem.GetJobTitleVi(QelJobTradeSystem.JobHunter, ch.hunterLevel, ch.race)}</b></color>\n"
            + $"Đạo Tặc đã tiêu diệt: <b>{ch.jobThievesKilled:N0}</b>\nĐiểm Danh dự: <b>{ch.honorPoints:N0}</b>\n"
            + $"Kết toán tuần sau: <color=#ffd866>{QelJobTradeSystem.FormatDurationVi(QelJobTradeSystem.GetTimeUntilNextWeeklyReset())}</color>\n\n"
            + "• Mặc Trang phục Bảo Tiêu ra ngoài thành để truy quét toán NPC Đạo Tặc.\n"
            + "• Thương Nhân có thể thuê tới 4 NPC Bảo Tiêu hộ tống đánh đuổi cướp!");
        Work(hunter, "BtnHunterPatrol", -206, "Tuần Tra Diệt Cướp (Ngoài thành)", new(0.48f, 0.88f, 1), "#78e8ff",
            (QelJobTradeSystem t, out string m) => t.TryStartHunterPatrol(out m));
        _missingGuards = World.JobTrade.EscortsMissing(ch);
        string hire = _missingGuards > 0 ? $"Thuê {_missingGuards} NPC Bảo Tiêu Hộ Tống" : "Đã đủ Bảo Tiêu Hộ Tống";
        var escorts = Work(hunter, "BtnHireHunterEscort", -240, hire, _missingGuards > 0 ? new(0.45f, 1, 0.78f) : InVain, "#68ffc2",
            (QelJobTradeSystem t, out string m) => t.TryHireAlliedHunterEscort(out m));
        if (_missingGuards > 0) Hint(escorts.Rect, () => hire, () => $"Phí thuê: {World.JobTrade.EscortFee(ch):N0} Vàng cho 5 phút.");
        MakeTz4Btn(hunter, "BtnHunterOutcome", new(22, -274), new(228, 28), "Nhận Thưởng Hoạt Động Tuần Này",
            () => DoJob((QelJobTradeSystem trade, out string message) => trade.TryClaimHunterWeeklyReward(out message), Done, "#ffd870"),
            new(1, 0.92f, 0.56f), 9);

        var thief = Card("ThiefCard", 296, new(0.095f, 0.052f, 0.062f, 0.96f), $"ĐẠO TẶC • Cấp {Math.Max(1, ch.thiefLevel)}", new(1, 0.48f, 0.52f),
            $"Danh hiệu: <color=#ff7878><b>{QelJobTradeSystem.GetJobTitleVi(QelJobTradeSystem.JobThief, ch.thiefLevel, ch.race)}</b></color>\n"
            + $"Thương đoàn đã cướp: <b>{ch.jobCaravansRobbed:N0}</b>\nĐiểm Truy Nã: <color=#ff8866><b>{ch.jobWantedPoints}</b></color>\n"
            + $"Hàng cướp đang giữ: <color=#ffd866><b>{stolen:N0} kiện</b></color>\n\n"
            + "• Mặc Trang phục Đạo Tặc ra ngoài thành để phục kích Thương Đoàn NPC.\n"
            + "• Mang hàng cướp về Chợ Đen / Sào Huyệt tẩu tán lấy Vàng & EXP Đạo Tặc!");
        Work(thief, "BtnThiefAmbush", -236, "Săn Thương Đoàn (Ngoài thành)", new(1, 0.56f, 0.52f), "#ff9878",
            (QelJobTradeSystem t, out string m) => t.TryStartThiefAmbush(out m));
        MakeTz4Btn(thief, "BtnFenceLoot", new(22, -272), new(228, 28), stolen < 1 ? "Chưa có Hàng Cướp" : $"Tiêu thụ {stolen:N0} Hàng Cướp",
            () => SellAll(atThiefDen: true), stolen < 1 ? InVain : new(1, 0.88f, 0.42f), 9);

        UiNode Card(string name, float x, Color ground, string title, Color color, string about)
        {
            var card = Box(body, name, new(x, -12), new(272, 314), ground);
            AddFrame(card, 7, Common + "com_blacksquare");
            var header = Pic(card, "Hdr", new(6, -6), new(260, 24), Common + "com_bar02_mid.png", takesHits: false);
            Words(header, "T", new(8, -2), new(244, 20), title, color, 11, TextAlign.MiddleCentre, bold: true);
            Words(card, "B", new(12, -38), new(248, 186), about, new(0.92f, 0.93f, 0.95f), 9, TextAlign.UpperLeft);
            return card;
        }

        // What begins is outside: the window makes way.
        Button Work(UiNode card, string name, float y, string label, Color tint, string color, JobAct act) =>
            MakeTz4Btn(card, name, new(22, y), new(228, 28), label, () =>
            {
                if (DoJob(act, color)) SetOpen("job", false);
            }, tint, 9);
    }
}
