/*
 * Shows the parties that look for members as a table with filter, pages and buttons. Its state is
 * the filter, the page, the id of the selected room and the open question; handlers change these
 * and call `RefreshPartyMatch`, which clears the content and builds it all anew. Rooms are looked
 * up in `MenuFeatures.Parties` at each use, so no room is held between redraws except by the
 * handlers of the rows drawn. Joining, closing and telling others of a change go through
 * `MenuFeatures`.
 */
namespace Client;

/// <summary>The matching board: parties that look for members, as a table to search.</summary>
sealed partial class PartyBoardWindow : FeatureWindow
{
    /// <summary>
    /// Bound to the row height in `DrawRoom`: the twelfth row ends 296 below the top of a table 304
    /// high, so a thirteenth would not fit.
    /// </summary>
    const int RoomsPerPage = 12;

    /// <summary>
    /// `Purposes` has to stand first, since static fields are set in the order written and
    /// `PurposeCycle` spreads it. Only the search offers "any"; a listing must name one purpose.
    /// </summary>
    static readonly string[] Purposes = ["Luyện cấp", "Nhiệm vụ", "Đi Buôn", "Săn Boss"], PurposeCycle = [PartySearch.AnyPurpose, .. Purposes];

    /// <summary>Heading, place, width, picture and size of letters of each column.</summary>
    static readonly (string Label, float X, float Width, string Picture, float Font)[] BoardColumns =
    [
        ("STT", 0, 48, "interface/guild/gil_subj_button08.png", 10), ("Loại", 48, 42, "interface/guild/gil_subj_button03.png", 10),
        ("Chủng\ntộc", 90, 52, "interface/guild/gil_subj_button08.png", 9), ("Tên", 142, 104, "interface/guild/gil_subj_button06.png", 10),
        ("Tiêu đề", 246, 304, "interface/ifcommon/com_bar02_mid.png", 10), ("Mục đích", 550, 58, "interface/guild/gil_subj_button08.png", 9),
        ("Số thành\nviên", 608, 56, "interface/guild/gil_subj_button03.png", 9),
        ("Khoảng cấp\nđộ", 664, 76, "interface/guild/gil_subj_button05.png", 9),
    ];

    PartySearch _partySearch = new();
    /// <summary>
    /// -1 while no room is picked. The page counts from 0 and is shown from 1.
    /// </summary>
    int _ptmSelectedRoomId = -1, _ptmPage;

    protected override void Entered() => Select(MenuFeatures.Parties.Rooms[0]);
    /// <summary>
    /// The selected room and the draft of the terms are left as they are.
    /// </summary>
    public override void Forget() => (_partySearch, _ptmPage, _ptmModal) = (new(), 0, PartyQuestion.None);
    public override bool DropQuestion() => Drop(ref _ptmModal);

    /// <summary>
    /// Only notes the id; the table shows it after the next `RefreshPartyMatch`.
    /// </summary>
    public void Select(PartyRoom room) => _ptmSelectedRoomId = room.roomId;

    /// <summary>
    /// Looked up anew each time, so it turns null once the room is gone, and users have to test for
    /// that.
    /// </summary>
    PartyRoom? SelectedRoom => MenuFeatures.Parties.Find(_ptmSelectedRoomId);

    public void RefreshPartyMatch()
    {
        // Without a character the old content stays, as nothing has been cleared yet.
        if (CharData is not { } ch) return;
        Clear(Content);
        DrawBoardSearch();
        var listed = MenuFeatures.Parties.Rooms.FindAll(_partySearch.Finds);
        // Rounds up and gives at least one page: 25 rooms make 3 pages, 24 make 2, and none still
        // makes 1.
        int pages = Math.Max(1, (listed.Count + RoomsPerPage - 1) / RoomsPerPage);
        // The list may have shrunk since the page was turned. Has to come before the rooms of the
        // page are taken, or the table could be empty although rooms were found.
        _ptmPage = Math.Clamp(_ptmPage, 0, pages - 1);
        var rooms = listed.Skip(_ptmPage * RoomsPerPage).Take(RoomsPerPage).ToList();
        // Steps in only when the selected room no longer exists. One that is merely filtered out
        // or on another page stays selected, and the buttons still act on it.
        if (SelectedRoom == null && rooms.Count > 0) _ptmSelectedRoomId = rooms[0].roomId;

        DrawBoardHeader();
        var table = Band(Content, "PtmTableBg", -83, 304, new(0.03f, 0.035f, 0.045f, 0.96f), GroundEdge);
        for (int i = 0; i < rooms.Count; i++) DrawRoom(table, i, rooms[i]);
        if (rooms.Count == 0)
            Words(table, "NoMatch", new(20, -124), new(700, 40),
                "Không tìm thấy tổ đội nào phù hợp điều kiện lọc.\nNhấn 'Làm mới' để xem toàn bộ danh sách hoặc nhấn 'Lập tổ đội' để tạo mới.", Soft,
                11, TextAlign.MiddleCentre);
        DrawPageTrack(table, _ptmPage, pages);
        DrawBoardButtons(pages, SelectedRoom?.leader == ch.characterName);
        // Built after the whole board, as the dialog goes over it.
        if (_ptmModal == PartyQuestion.Match) BuildPartyAutoMatchModal(ch);
        else if (_ptmModal != PartyQuestion.None) BuildPartyRegisterModal(ch);
    }

    /// <summary>
    /// Name and levels count only once `Search` has read them, whereas the purpose button filters
    /// at once.
    /// </summary>
    void DrawBoardSearch()
    {
        var bar = Band(Content, "PtmSearchFrame", -4, 46, edge: GroundEdge);
        Words(bar, "LName", new(10, -8), new(66, 22), "Tên", Soft, align: TextAlign.MiddleRight);
        var name = MakeInput(bar, "InpName", new(82, -8), new(106, 22), "", _partySearch.Name);
        Words(bar, "LPurpose", new(196, -8), new(58, 22), "Mục đích", Soft, align: TextAlign.MiddleRight);
        MakeTz4Btn(bar, "BtnObjCombo", new(258, -8), new(86, 24), _partySearch.Purpose, () =>
        {
            // Steps to the next purpose and from the last, index 4, back to 0, because 5 % 5 is 0.
            _partySearch.Purpose = PurposeCycle[(Array.IndexOf(PurposeCycle, _partySearch.Purpose) + 1) % PurposeCycle.Length];
            // Back to the first page, since the page number belonged to another list.
            _ptmPage = 0;
            RefreshPartyMatch();
        });
        Words(bar, "LLevel", new(354, -8), new(48, 22), "Cấp độ", Soft, align: TextAlign.MiddleRight);
        const int Highest = PartySearch.HighestLevel;
        // The widest bounds are shown as an empty input, so that the placeholder is seen; `Search`
        // reads empty back as 1 and as the highest level.
        var low = MakeInput(bar, "InpMinLv", new(406, -8), new(38, 22), "1", _partySearch.MinLevel < 2 ? "" : $"{_partySearch.MinLevel}", limit: 3);
        var high = MakeInput(bar, "InpMaxLv", new(452, -8), new(38, 22), $"{Highest}",
            _partySearch.MaxLevel == Highest ? "" : $"{_partySearch.MaxLevel}", limit: 3);
        MakeTz4Btn(bar, "BtnFind", new(512, -8), new(96, 24), "Tìm kiếm", Search).PressOnEnter(name, low, high);
        MakeTz4Btn(bar, "BtnRefresh", new(624, -8), new(96, 24), "Làm mới", () =>
        {
            (_partySearch, _ptmPage) = (new(), 0);
            MenuFeatures.TickSimulatedPartyVitals();
            Tell("Đã làm mới danh sách Ghép tổ đội!");
            RefreshPartyMatch();
        });

        // Each bound is limited to 1 to 100 by itself: 0 becomes 1 and 250 becomes 100.
        void Search()
        {
            _partySearch.Name = Trimmed(name);
            _partySearch.MinLevel = Math.Clamp(Number(low) ?? 1, 1, Highest);
            _partySearch.MaxLevel = Math.Clamp(Number(high) ?? Highest, 1, Highest);
            _ptmPage = 0;
            RefreshPartyMatch();
        }
    }

    void DrawBoardHeader()
    {
        // The columns end at 740, where the cap over the page track begins. `DrawRoom` repeats
        // these places by hand, so a moved column has to be moved there too.
        var header = Band(Content, "PtmColHeader", -56, 26);
        for (int i = 0; i < BoardColumns.Length; i++)
        {
            var (label, x, width, picture, font) = BoardColumns[i];
            var cell = Pic(header, "Col_" + i, new(x, 0), new(width, 26), picture, takesHits: false);
            Words(cell, "T", default, new(width, 26), label, PaleGold, font, TextAlign.MiddleCentre, bold: true).LineSpacing = 0.88f;
        }
        var cap = Pic(header, "ColCap", new(740, 0), new(20, 26), "interface/guild/gil_shape.png", takesHits: false);
        Words(cap, "T", default, new(20, 26), "L", Soft, 9, TextAlign.MiddleCentre);
    }

    /// <summary>
    /// Draws one line of the table; `i` is the place on the page, not in the whole list. Its
    /// handlers keep hold of `room` itself.
    /// </summary>
    void DrawRoom(UiNode table, int i, PartyRoom room)
    {
        bool isSelected = room.roomId == _ptmSelectedRoomId, isJoined = room == MenuFeatures.Parties.Joined;
        // Selected comes before joined, and only the rest get the two alternating shades. A joined
        // room that is selected is still known by its green letters and the star.
        var ground = isSelected ? new Color(0.16f, 0.3f, 0.52f, 0.95f) : isJoined ? new(0.07f, 0.2f, 0.1f, 0.95f)
            : i % 2 == 0 ? new(0.075f, 0.08f, 0.095f, 0.9f) : new(0.1f, 0.105f, 0.12f, 0.9f);
        // Rows lie 24.5 apart and are 23.5 high, which leaves a gap of 1 between them.
        var row = isSelected ? Pic(table, "Row_" + i, new(1, -3 - 24.5f * i), new(739, 23.5f), Common + "com_bar01_mid.png", ground)
            : Box(table, "Row_" + i, new(1, -3 - 24.5f * i), new(739, 23.5f), ground);
        var color = isJoined ? new Color(0.66f, 1, 0.72f) : new(0.92f, 0.92f, 0.9f);
        Cell("C1", 0, 48, $"{room.roomId:000}", color);
        Icon(row, "C2", new(61, -3.75f), new(16, 16), UiSp(PartyArt + (room.expShare ? "pt_association.png" : "pt_eachone.png")));
        Icon(row, "C3I", new(108, -3.75f), new(16, 16), RaceSign(room.leaderRace));
        // The name is a player's text, so the cell is made empty and `Typed` fills it. Titles are
        // treated likewise, except those of sample rooms.
        Typed(Cell("C4", 146, 98, "", color, TextAlign.MiddleLeft), room.leader);
        string title = (isJoined ? "★ " : "") + room.title;
        var titleCell = Cell("C5", 252, 294, title, color, TextAlign.MiddleLeft);
        if (!room.isSample) Typed(titleCell, title);
        Cell("C6", 550, 58, room.purpose, color);
        Cell("C7", 608, 56, $"{room.members.Count}/{room.maxMembers}", room.IsFull ? new(1, 0.55f, 0.48f) : new(0.62f, 0.86f, 1));
        Cell("C8", 664, 74, $"{room.minLv}~{room.maxLv}", color);
        row.Add<QelPointerRightClick>().OnDoubleClick = () => MenuFeatures.JoinPartyRoomInternal(room, CharData);
        Press(row, () =>
        {
            // A redraw replaces every row, so pressing the selected one again ends here and leaves
            // its node in place.
            if (_ptmSelectedRoomId == room.roomId) return;
            _ptmSelectedRoomId = room.roomId;
            RefreshPartyMatch();
        });
        // Handed over as functions, so the texts show the room as it is when they are called.
        Hint(row, () => $"STT #{room.roomId:000} — {room.Called}", () => About(room));

        TextBlock Cell(string name, float x, float width, string text, Color shade, TextAlign align = TextAlign.MiddleCentre)
        {
            var cell = Words(row, name, new(x, 0), new(width, 23.5f), text, shade, 10, align);
            cell.BestFit = (7, 10);
            return cell;
        }
    }

    /// <summary>
    /// A room without a city leaves the area empty.
    /// </summary>
    static string About(PartyRoom room) =>
        $"Đội trưởng: <color=#ffd866>{PlayerText.Name(room.leader)}</color> ({Races.NameOf(room.leaderRace)})\n"
        + $"Khu vực: {room.city?.name}  •  Mục đích: {room.purpose}\n"
        + $"Hình thức: {(room.expShare ? "Chia đều EXP (8/8)" : "Tự do (4/4)")} • {(room.itemShare ? "Chia đều Vật phẩm" : "Tự nhặt")}\n"
        + $"Thành viên: <color=#78e8ff>{room.members.Count}/{room.maxMembers}</color>  •  Khoảng cấp độ: {room.minLv}~{room.maxLv}\n"
        + "<color=#88ff99>Nhấp đúp hoặc nhấn 'Gia nhập' để vào Tổ đội!</color>";

    static void DrawPageTrack(UiNode table, int page, int pages)
    {
        var track = Box(table, "ScrollTrack", new(741, -3), new(16, 298), new(0.08f, 0.08f, 0.1f, 0.9f));
        // Track and thumb only show the position; pages are turned with the arrow buttons.
        track.Need<Image>().TakesHits = false;
        // The thumb shrinks with the number of pages but not below 46, and moves through what is
        // left of 292. With 4 pages it is 73 high and the third page puts it at -3 - 219 * 2 / 3 =
        // -149. A single page is handled apart, as it would divide by zero.
        float height = MathF.Max(46, 292f / pages), top = pages < 2 ? -3 : -3 - (292 - height) * page / (pages - 1);
        Box(track, "Thumb", new(2, top), new(12, height), new(0.62f, 0.54f, 0.3f, 0.9f)).Need<Image>().TakesHits = false;
    }

    /// <summary>
    /// `isOwnRoom` only greys the buttons for changing and deleting. They can still be pressed, and
    /// their handlers check the leader themselves and say why they refuse.
    /// </summary>
    void DrawBoardButtons(int pages, bool isOwnRoom)
    {
        Button("BtnJoin", "Gia nhập", 6, 94, () =>
        {
            if (SelectedRoom is { } room) MenuFeatures.JoinPartyRoomInternal(room, CharData);
            else Tell("Hãy chọn một tổ đội trong danh sách!");
        });
        Button("BtnWhisper", "Tin nhắn riêng", 108, 96, WhisperToLeader);
        Button("BtnAutoMatch", "Ghép tự động", 212, 98, () => AskOnBoard(PartyQuestion.Match));
        MakeTz4Btn(Content, "BtnPagePrev", new(332, -399), new(24, 26), "◄", () => TurnTo(_ptmPage - 1));
        Words(Content, "PageNum", new(358, -399), new(46, 26), $"{_ptmPage + 1} / {pages}", PaleGold, align: TextAlign.MiddleCentre);
        MakeTz4Btn(Content, "BtnPageNext", new(406, -399), new(24, 26), "►", () => TurnTo(_ptmPage + 1));
        Button("BtnRegister", "Lập tổ đội", 448, 96, PrepareListing);
        Button("BtnModify", "Sửa mục", 552, 96, PrepareChange, isOwnRoom ? null : Grey65);
        Button("BtnDelete", "Xóa mục", 656, 96, DeleteListing, isOwnRoom ? null : Grey65);

        void Button(string name, string label, float x, float width, Action act, Color? tint = null) =>
            MakeTz4Btn(Content, name, new(x, -398), new(width, 28), label, act, tint);

        void TurnTo(int page)
        {
            // `pages` is the count from this drawing. At either end the arrow does nothing.
            if (page < 0 || page >= pages) return;
            _ptmPage = page;
            RefreshPartyMatch();
        }
    }

    void WhisperToLeader()
    {
        if (SelectedRoom is not { } room)
        {
            Tell("Hãy chọn một tổ đội để gửi tin nhắn riêng!");
            return;
        }
        _hud.AppendSystemLog($"[Mật → {PlayerText.Name(room.leader)}]: Xin chào! Cho mình xin 1 slot vào PT [{room.Called}] nhé!",
            "#ff9ef5");
        // Kept out of the chat because the message has just been logged there.
        _hud.ShowToast($"Đã gửi tin nhắn riêng tới [{PlayerText.Name(room.leader)}]!", logToChat: false);
    }

    void DeleteListing()
    {
        // The same test as in `PrepareChange`: a room must be selected and the hero must lead it.
        if (SelectedRoom is not { } room || room.leader != CharData?.characterName)
        {
            Tell("Chỉ Đội trưởng mới có thể xóa mục Tổ đội của mình!");
            return;
        }
        MenuFeatures.Parties.Close(room);
        // The closed room's id would find nothing, so the selection moves to the first room left,
        // or to -1 if there is none. Done before `PartyChanged`, so that whoever reacts to it
        // meets the new selection.
        _ptmSelectedRoomId = MenuFeatures.Parties.Rooms.FirstOrDefault()?.roomId ?? -1;
        Tell("Đã xóa mục Ghép tổ đội.");
        MenuFeatures.PartyChanged();
    }
}
