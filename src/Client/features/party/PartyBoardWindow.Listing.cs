/*
 * Draws and answers the questions asked over the matching board: a form to register or change a
 * listing, and one to find a party automatically. `AskOnBoard` stores the question in `_ptmModal`
 * and has the board redrawn; `RefreshPartyMatch` then builds the dialog that belongs to it. The
 * options write straight into the draft `_partyTerms` or into `_ptmAutoRace` and redraw, while
 * typed text is read only on confirming. `SaveListing` and `MatchParty` turn the draft into a new
 * room, a changed room or a search.
 */
namespace Client;

/// <summary>What the matching board asks.</summary>
enum PartyQuestion { None, Register, Change, Match }

// The two questions over the board: a listing of one's own, and "find me a party".
sealed partial class PartyBoardWindow
{
    /// <summary>
    /// The number goes to `FindFor` as it stands; -1 belongs to the label for all races and is also
    /// what `_ptmAutoRace` starts with, so the first option is on at first.
    /// </summary>
    static readonly (string Label, int Race)[] WantedRaces = [("Tất cả", -1), ("Trung Hoa", 0), ("Châu Âu", 1)];

    /// <summary>
    /// `Register` and `Change` share one form and part ways in its heading and in `SaveListing`.
    /// `None` leaves the board without a dialog.
    /// </summary>
    PartyQuestion _ptmModal;
    /// <summary>
    /// One draft serves all the questions, so a purpose picked for matching stays until
    /// `PrepareListing` or `PrepareChange` replaces the draft.
    /// </summary>
    PartyTerms _partyTerms = new();
    int _ptmAutoRace = -1;

    /// <summary>
    /// Also closes a dialog, when asked with `None`.
    /// </summary>
    void AskOnBoard(PartyQuestion question)
    {
        _ptmModal = question;
        RefreshPartyMatch();
        // Has to follow the redraw, because the title input is built there.
        TypeIn(Content, "RegTitle");
    }

    void PrepareListing()
    {
        if (CharData is not { } ch) return;
        var last = _partyTerms;   // how he shares is a habit
        // Title, purpose and levels start afresh, and only the two sharing flags are carried over.
        // Level 35 gives 25 to 45, level 5 gives 1 to 15, and level 95 gives 85 to 100.
        _partyTerms = PartyTerms.For(ch.level);
        (_partyTerms.SharesExp, _partyTerms.SharesItems) = (last.SharesExp, last.SharesItems);
        AskOnBoard(PartyQuestion.Register);
    }

    void PrepareChange()
    {
        // Without a character the name compared is null, which equals no leader, so the change is
        // refused then too.
        if (SelectedRoom is not { } room || room.leader != CharData?.characterName)
        {
            Tell("Chỉ Đội trưởng mới có thể sửa mục Tổ đội của mình!");
            return;
        }
        // `Of` copies the values, so cancelling leaves the room as it was.
        _partyTerms = PartyTerms.Of(room);
        AskOnBoard(PartyQuestion.Change);
    }

    /// <summary>
    /// Fills the inputs from the draft each time it is built. The band heights and offsets are set
    /// by hand, so a new section means moving all that lie below it.
    /// </summary>
    void BuildPartyRegisterModal(QelSavedCharacter ch)
    {
        var dialog = Dialog(Content, "RegDim", "RegDlg", new(396, 356), new(0.76f, 0.64f, 0.32f, 0.96f));
        DialogTitle(dialog, _ptmModal == PartyQuestion.Change ? "Sửa thông tin Ghép tổ đội" : "Đăng ký phòng Ghép tổ đội", new(0.11f, 0.12f, 0.15f),
            new(1, 0.93f, 0.62f));

        SectionKey(dialog, "Key_Mục đích", -36, "Mục đích");
        DrawPurposes(Band(dialog, "B1", -60, 36, edge: GroundEdge), "Rb_");
        SectionKey(dialog, "Key_Giới hạn Cấp độ", -104, "Giới hạn Cấp độ");
        var levels = Band(dialog, "B2", -128, 38, edge: GroundEdge);
        Words(levels, "LMin", new(10, -7), new(66, 24), "Thấp nhất:", Color.White);
        var low = MakeInput(levels, "RegMin", new(78, -7), new(74, 24), "1", $"{_partyTerms.MinLevel}", limit: 3);
        Words(levels, "LMax", new(190, -7), new(66, 24), "Cao nhất:", Color.White);
        var high = MakeInput(levels, "RegMax", new(256, -7), new(74, 24), "100", $"{_partyTerms.MaxLevel}", limit: 3);
        SectionKey(dialog, "Key_Hình thức Tổ đội", -174, "Hình thức Tổ đội");
        var sharing = Band(dialog, "B3", -198, 40, edge: GroundEdge);
        Toggle("TogExp", "D1", 10, _partyTerms.SharesExp ? "EXP: Chia đều (8/8)" : "EXP: Tự do (4/4)", new(1, 0.93f, 0.62f),
            () => _partyTerms.SharesExp = !_partyTerms.SharesExp);
        Toggle("TogItem", "D2", 188, _partyTerms.SharesItems ? "Vật phẩm: Chia đều" : "Vật phẩm: Tự nhặt", new(0.84f, 0.94f, 1),
            () => _partyTerms.SharesItems = !_partyTerms.SharesItems);
        SectionKey(dialog, "Key_Tiêu đề phòng", -246, "Tiêu đề phòng");
        var title = MakeInput(dialog, "RegTitle", new(14, -272), new(368, 28), "Nhập tiêu đề chiêu mộ Tổ đội...", _partyTerms.Title);
        MakeTz4Btn(dialog, "BtnOk", new(88, -314), new(104, 28), "Xác nhận", Confirm, new(0.76f, 1, 0.84f), 10)
            .PressOnEnter(low, high, title);
        MakeTz4Btn(dialog, "BtnCancel", new(204, -314), new(104, 28), "Hủy bỏ", () => AskOnBoard(PartyQuestion.None), new(1, 0.78f, 0.76f), 10);

        // The label is fixed when the box is built, so a press flips the draft first and then
        // redraws to show the new wording.
        void Toggle(string name, string mark, float x, string label, Color color, Action flip)
        {
            var box = Framed(sharing, name, new(x, -7), new(168, 26), new(0.1f, 0.12f, 0.16f, 0.95f), new(0.48f, 0.44f, 0.28f, 0.8f));
            Icon(box, mark, new(6, -6), new(14, 14), UiSp(Common + "com_diamond.png"));
            Words(box, "T", new(24, -2), new(140, 22), label, color);
            Press(box, () =>
            {
                flip();
                RefreshPartyMatch();
            });
        }

        // Brings the typed text into the draft before saving. A level that can't be read as a
        // number leaves the draft's value alone.
        void Confirm()
        {
            string typed = Trimmed(title);
            // With the purpose "Săn Boss" and level 40, an empty title becomes "PT Săn Boss Cấp
            // 40", before translation.
            _partyTerms.Title = typed.Length > 0 ? typed : QelLocalization.TranslateUiText($"PT {_partyTerms.Purpose} Cấp {ch.level}");
            // The lowest level goes first because it is the lower bound for the highest: 50 and 30
            // typed give 50 and 50, and 0 and 250 give 1 and 100.
            if (Number(low) is { } least) _partyTerms.MinLevel = Math.Clamp(least, 1, PartySearch.HighestLevel);
            if (Number(high) is { } most) _partyTerms.MaxLevel = Math.Clamp(most, _partyTerms.MinLevel, PartySearch.HighestLevel);
            SaveListing(ch);
        }
    }

    void SaveListing(QelSavedCharacter ch)
    {
        // Only the messages use this form of the title; the room gets the draft's own.
        string title = PlayerText.Name(_partyTerms.Title);
        if (_ptmModal != PartyQuestion.Change)
        {
            MenuFeatures.CreatePlayerPartyRoom(ch, _partyTerms);
            Tell($"Đã lập mục Ghép tổ đội [{title}]!");
        }
        else if (SelectedRoom is { } room && room.leader == ch.characterName)
        {
            // `ApplyTo` never sets the limit below the present number of members: with six of them
            // and free experience it becomes 6, not 4.
            _partyTerms.ApplyTo(room);
            Tell($"Đã cập nhật phòng Tổ đội [{title}]!");
        }
        // Cleared before the redraw, which would otherwise build the form again.
        _ptmModal = PartyQuestion.None;
        _hud.RefreshQuickPartyHud();
        RefreshPartyMatch();
        RefreshWindow("party");
    }

    void BuildPartyAutoMatchModal(QelSavedCharacter ch)
    {
        var dialog = Dialog(Content, "AutoDim", "AutoDlg", new(396, 290), new(0.52f, 0.72f, 0.88f, 0.96f));
        DialogTitle(dialog, "Ghép Tổ đội Tự động", new(0.1f, 0.14f, 0.2f), new(0.8f, 0.95f, 1));
        SectionKey(dialog, "AKey_Mục đích", -36, "Mục đích");
        DrawPurposes(Band(dialog, "AB1", -60, 36, edge: GroundEdge), "ARb_");
        SectionKey(dialog, "AKey_Chủng tộc", -104, "Chủng tộc");
        var races = Band(dialog, "AB2", -128, 36, edge: GroundEdge);
        for (int i = 0; i < WantedRaces.Length; i++)
        {
            var (label, race) = WantedRaces[i];
            // `race` is declared inside the loop, so each option keeps its own value. The three
            // stand at 14, 130 and 246.
            DrawOption(races, "RRb_" + i, 14 + 116 * i, 108, label, race == _ptmAutoRace, () => _ptmAutoRace = race);
        }
        SectionKey(dialog, "AKey_Hình thức Tổ đội", -174, "Hình thức Tổ đội");
        string mode = _partyTerms.SharesExp ? "Ưu tiên Tổ đội Chia đều EXP (8/8 Auto Share)" : "Ưu tiên Tổ đội Tự do (4/4)";
        MakeTz4Btn(Band(dialog, "AB3", -198, 36, edge: GroundEdge), "BtnAutoMode", new(10, -6), new(348, 24), mode, () =>
        {
            _partyTerms.SharesExp = !_partyTerms.SharesExp;
            RefreshPartyMatch();
        }, new(1, 0.94f, 0.66f), 10);
        MakeTz4Btn(dialog, "BtnAutoGo", new(88, -248), new(104, 28), "Tìm & Vào ngay", () => MatchParty(ch), new(0.76f, 1, 0.84f), 10);
        MakeTz4Btn(dialog, "BtnAutoCancel", new(204, -248), new(104, 28), "Hủy bỏ", () => AskOnBoard(PartyQuestion.None), new(1, 0.78f, 0.76f), 10);
    }

    /// <summary>
    /// Searches with the hero's level, the draft's purpose and the chosen race, and joins the room
    /// it gets. With none found the question is closed before the board is redrawn.
    /// </summary>
    void MatchParty(QelSavedCharacter ch)
    {
        if (MenuFeatures.Parties.FindFor(ch.level, _partyTerms.Purpose, _ptmAutoRace) is { } room) MenuFeatures.JoinPartyRoomInternal(room, ch);
        else
        {
            _ptmModal = PartyQuestion.None;
            Tell("Hiện không có phòng Tổ đội còn trống phù hợp!");
            RefreshPartyMatch();
        }
    }

    static void DialogTitle(UiNode dialog, string title, Color ground, Color color)
    {
        var header = Band(dialog, "Hdr", 0, 28, ground);
        var text = Words(header, "T", default, default, title, color, 12, TextAlign.MiddleCentre, bold: true);
        // The text gets its place and size here, which is why `Words` is given defaults for both.
        text.Rect.FillParent();
    }

    /// <summary>
    /// Both dialogs use this row, each with its own prefix for the node names. The options start at
    /// 8, 96, 184 and 272 and the last ends at 356, within a dialog 396 wide.
    /// </summary>
    void DrawPurposes(UiNode band, string prefix)
    {
        for (int i = 0; i < Purposes.Length; i++)
        {
            // Copied for the handler: `i` itself is shared by all the handlers and would be past
            // the end of the array by the time one is pressed.
            string purpose = Purposes[i];
            DrawOption(band, prefix + i, 8 + 88 * i, 84, purpose, purpose == _partyTerms.Purpose, () => _partyTerms.Purpose = purpose);
        }
    }

    /// <summary>
    /// An option holds no state of its own. `isOn` comes from comparing values at drawing time, so
    /// the redraw after `pick` is what turns the former choice off.
    /// </summary>
    void DrawOption(UiNode band, string name, float x, float width, string label, bool isOn, Action pick)
    {
        // Almost fully transparent: the box is there to take the press for picture and label
        // together.
        var option = Box(band, name, new(x, -6), new(width, 24), new(0, 0, 0, 0.001f));
        Icon(option, "Ic", new(0, -4), new(16, 16), UiSp(Common + (isOn ? "com_radiobutton_on.png" : "com_radiobutton_off.png")));
        Words(option, "L", new(20, -2), new(width - 20, 20), label, isOn ? new(1, 0.94f, 0.6f) : Color.White).BestFit = (7, 10);
        Press(option, () =>
        {
            pick();
            RefreshPartyMatch();
        });
    }
}
