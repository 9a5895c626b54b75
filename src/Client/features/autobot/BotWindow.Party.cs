namespace Client;

// Whom of the party the bot helps first.
sealed partial class BotWindow
{
    static int PriorityOf(QelSavedCharacter ch, string name) => ch.autoPartyBuffPriority.FindIndex(one => one.Is(name));

    void DrawBotParty(UiNode inner, QelSavedCharacter ch)
    {
        var header = BotBox(inner, "PtHdrBox", 0, 44);
        BotCheck(header, ch, "PtBuffChk", 12, -12, 296, "Bật Ưu tiên Buff Tổ đội theo thứ tự (#1 → #2 → ...)", c => ref c.autoPartyBuffEnabled);
        float height = MathF.Min(inner.Height - 140, 344);
        var box = BotBox(inner, MenuFeatures.Parties.Joined == null ? "NoPartyBox" : "PartyBuffPriorityBox", -50, height, isList: true);
        if (MenuFeatures.Parties.Joined is { members.Count: > 0 } party)
        {
            ch.autoPartyBuffPriority.RemoveAll(name => MenuFeatures.FindPartyMemberByName(name) == null);
            MakeTz4Btn(header, "BtnPtSelAll", new(314, -10), new(78, 24), "Chọn tất cả", () => SetBot(() =>
                ch.autoPartyBuffPriority.AddRange(party.members.Select(member => member.name)
                    .Where(name => name.Length > 0 && PriorityOf(ch, name) < 0))), fontSize: 10);
            MakeTz4Btn(header, "BtnPtClear", new(396, -10), new(68, 24), "Xóa hết", () => SetBot(ch.autoPartyBuffPriority.Clear), fontSize: 10);
            MakeTz4Btn(header, "BtnOpenPtWnd", new(468, -10), new(96, 24), $"Bảng Tổ đội ({QelKeybindStore.LabelOf("ptm")})",
                MenuFeatures.OpenPartyMatchingWindow, fontSize: 10);
            Words(box, "PtListTip", new(12, -6), new(548, 18),
                $"Thành viên Tổ đội ({party.members.Count}/8) • <color=#ffd866>Nhấp thành viên</color> để thêm/bỏ khỏi danh sách Buff, "
                + "dùng nút <color=#ffd866>▲ / ▼</color> để đổi thứ tự ưu tiên:", Soft).BestFit = (8, 10);
            _owner.CreateSharedScrollList(box, new(10, -28), new(552, box.Height - 38), out var list, addScrollbar: true);
            var listed = ch.autoPartyBuffPriority.Select(name => MenuFeatures.FindPartyMemberByName(name)!).ToList();
            foreach (var member in listed.Concat(party.members.Where(member => !listed.Contains(member)))) DrawBuffPriority(list, ch, member);
        }
        else
        {
            Words(box, "NoPtMsg", new(24, -86), new(524, 92),
                "<b>Bạn hiện chưa tham gia Tổ đội nào.</b>\n\nHãy tạo hoặc tham gia Tổ đội (Party) để chọn danh sách ưu tiên Buff / Hồi máu "
                + "theo thứ tự <color=#ffd866>#1 → #2 → #3</color>!", Soft, 11, TextAlign.MiddleCentre);
            MakeTz4Btn(box, "BtnOpenPtm", new(192, -196), new(188, 30), $"Mở Bảng Ghép Tổ đội ({QelKeybindStore.LabelOf("ptm")})",
                MenuFeatures.OpenPartyMatchingWindow, fontSize: 10);
        }
        var foot = BotBox(inner, "PtFootBox", -56 - height, 84);
        DrawTz4Check(foot, "ChkPtRangeSync", new(12, -10), 374, $"Đánh quái & Buff quanh tâm Tổ đội (Phạm vi hiện tại: {HuntRadius(ch) / 10}m)",
            ch.autoHuntPartyRange, () => SetBot(() => TogglePartyRange(ch)), 11);
        MakeTz4Btn(foot, "BtnPtAnchorHere", new(394, -9), new(166, 24), "Đặt tâm Party tại đây", () => AnchorPartyHere(ch), fontSize: 10);
        Words(foot, "PtHint", new(12, -38), new(548, 38),
            "Mẹo: Gán kỹ năng hồi máu / Buff (Nhạc Công, Mục Sư, Khí Công...) vào <color=#ffd866>Kỹ năng Hỗ trợ / Buff</color> và bật "
            + "<color=#88ff99>Chỉ Buff (không đánh quái)</color> nếu muốn nhân vật chuyên hỗ trợ Tổ đội.", Soft);
    }

    void DrawBuffPriority(UiNode list, QelSavedCharacter ch, QelPartyMemberInfo member)
    {
        var order = ch.autoPartyBuffPriority;
        int place = PriorityOf(ch, member.name);
        bool isIn = place >= 0, isOwn = member.name == ch.characterName;
        var row = new UiNode("PtPri_" + list.ChildCount, list);
        row.Add<LayoutHints>().PreferredSize = new(-1, 34);
        row.Add<Image>().Color = isIn ? new(0.14f, 0.14f, 0.11f, 0.96f) : new(0.06f, 0.065f, 0.08f, 0.9f);
        AddGoldBorder(row, isIn ? new(0.8f, 0.68f, 0.3f, 0.88f) : new(0.36f, 0.34f, 0.26f, 0.58f));
        Words(Framed(row, "Ord", new(6, -6), new(36, 22), edge: isIn ? new(0.9f, 0.76f, 0.34f, 0.9f) : null), "T", default, new(36, 22),
            isIn ? $"#{place + 1}" : "○", isIn ? PaleGold : Dim, 10, TextAlign.MiddleCentre, bold: true);
        Words(row, "Nm", new(48, -1), new(236, 18), $"<b>{PlayerText.Name(member.name)}</b>{(isOwn ? " <color=#ffe65b>(Tôi)</color>" : "")}",
            isIn ? Color.White : new(0.7f, 0.72f, 0.75f));
        Words(row, "Meta", new(48, -17), new(236, 15),
            $"{(member.isNear ? "<color=#72ff8e>● Gần</color>" : "<color=#8a92a0>● Xa</color>")} • Lv.{Math.Max(1, member.level)}"
            + (member.role.Length > 0 ? " • " + member.role : ""), Soft, 9);
        Gauge("HpBar", -7, "gauge_hp_gloss", member.hpPct, new(0.86f, 0.24f, 0.22f));
        Gauge("MpBar", -19, "gauge_mp_gloss", member.mpPct, new(0.26f, 0.52f, 0.92f));
        Press(row, () => SetBot(() =>
        {
            if (isIn) order.RemoveAt(place);
            else order.Add(member.name);
        }));
        if (!isIn)
        {
            Words(row, "AddHint", new(424, 0), new(104, 34), "Nhấp để thêm", Dim, 9, TextAlign.MiddleRight);
            return;
        }
        Move("Up", 430, 44, "▲ Lên", -1);
        Move("Dn", 478, 52, "▼ Xuống", 1);

        void Gauge(string name, float y, string picture, float share, Color plain)
        {
            var bar = Framed(row, name, new(290, y), new(126, 8), new(0.02f, 0.025f, 0.035f), new(0.45f, 0.38f, 0.22f, 0.8f));
            var fill = UiNode.TopLeftUp(bar, "Fill", 1, -1, 124, 6).Add<Image>();
            fill.Sprite = QelUiFactory.GetTargetWindowSprite(picture);
            fill.Kind = ImageKind.FilledFromLeft;
            fill.Fill = Math.Clamp(share, 0, 1);
            fill.TakesHits = false;
            if (fill.Sprite == null) fill.Color = plain;
        }

        void Move(string name, float x, float width, string label, int by) => MakeTz4Btn(row, name, new(x, -6), new(width, 22), label,
            () => SetBot(() => (order[place], order[place + by]) = (order[place + by], order[place])), fontSize: 8).IsInteractive = place + by >= 0
                && place + by < order.Count;
    }
}
