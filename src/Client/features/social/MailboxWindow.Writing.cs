/*
 * Takes a letter from choosing recipients to sending it. ChooseRecipients opens a guild or union
 * list, DrawRecipients collects ticked names in _mailMultiSelected, and its compose button joins
 * them into the draft's recipient field. DrawWriting fills its inputs from the three draft fields
 * and copies edits back, since a redraw destroys the inputs but not the fields. SendLetter either
 * refuses and leaves the draft alone, or sends, forgets the draft and returns to the inbox.
 */
namespace Client;

// Writing a letter, to one or to many.
sealed partial class MailboxWindow
{
    static readonly (string Name, int Race, string Role)[] UnionLeaders =
        [("LongHổMôn (Bang chủ)", 0, "Liên minh Trường An"), ("ThiênLongHội (Bang chủ)", 0, "Liên minh Hòa Điền"),
            ("TemplarEU (Bang chủ)", 1, "Liên minh Constantinople")];

    /// <summary>
    /// Stands in the guild list when the character has no friend with a non-blank name.
    /// </summary>
    static readonly (string Name, int Race, string Role)[] GuildFolk =
        [("HỏaLongKiếm", 0, "Phó Bang chủ"), ("BăngTuyếtNhi", 0, "Trưởng lão"), ("ThươngVương", 0, "Thành viên Bang"),
            ("ApolloKnight", 1, "Thành viên Bang")];

    /// <summary>
    /// Names are the keys, compared without regard to case, so two that differ only in case count
    /// as one recipient. Both lists share this set.
    /// </summary>
    readonly HashSet<string> _mailMultiSelected = new(StringComparer.OrdinalIgnoreCase);
    string _mailDraftTo = "", _mailDraftTitle = "", _mailDraftBody = "";
    bool _mailMultiIsUnion;

    void ForgetDraft() => (_mailDraftTo, _mailDraftTitle, _mailDraftBody) = ("", "", "");

    void DrawWriting(UiNode frame, QelSavedCharacter ch)
    {
        var panel = LetterPanel(frame, "LetterWrite", "Soạn thư");
        Words(panel, "ToLbl", new(16, -36), new(74, 24), "Người nhận:", PaleGold);
        var to = MakeInput(panel, "MailToInp", new(92, -36), new(324, 24), "Nhập tên nhân vật nhận thư...", _mailDraftTo);
        Words(panel, "TitleLbl", new(16, -66), new(74, 24), "Tiêu đề:", PaleGold);
        var title = MakeInput(panel, "MailTitleInp", new(92, -66), new(324, 24), "Nhập tiêu đề thư...", _mailDraftTitle);
        var body = MakeInput(panel, "MailBodyInp", new(16, -98), new(408, 152), "Nhập nội dung thư cần gửi...", _mailDraftBody);
        body.IsMultiLine = true;
        // The typed text and the placeholder are separate blocks; both need the same alignment and
        // margins, or the hint would sit elsewhere than the text that replaces it.
        foreach (var words in (TextBlock[])[body.Text!, (TextBlock)body.Placeholder!])
        {
            words.Align = TextAlign.UpperLeft;
            words.Rect.SetOffsets(new(4, 5), new(-4, -5));
        }
        to.Submitted += _ => title.FocusLine();
        title.Submitted += _ => body.Focus();
        // Whatever rebuilds the window, what is written stays.
        to.ValueChanged += text => _mailDraftTo = text;
        title.ValueChanged += text => _mailDraftTitle = text;
        body.ValueChanged += text => _mailDraftBody = text;
        // The inputs are read and trimmed on the click, not while drawing, so the letter carries
        // what stands in them at that moment.
        MailButton(panel, "BtnDoSend", "Gửi thư", new(118, -262), 96, () => SendLetter(ch, Trimmed(to), Trimmed(title), Trimmed(body)),
            new(1, 0.92f, 0.56f));
        MailButton(panel, "BtnCancelWrite", "Hủy", new(226, -262), 96, () => ShowMail(MailPage.Inbox));
    }

    void SendLetter(QelSavedCharacter ch, string to, string title, string body)
    {
        // Null and an empty string both mean that nothing prevents sending. Any other answer is
        // shown to the player, and returning here keeps the draft for correction.
        if (Letters.WhyNotSend(ch, to, body) is { Length: > 0 } why)
        {
            Tell(why);
            return;
        }
        Letters.Send(ch, to, title, body);
        ForgetDraft();
        // The page must be set before MailChanged, which redraws according to it; otherwise the
        // writing page would come back with empty inputs.
        _mailMode = MailPage.Inbox;
        MailChanged(to.Is(ch.characterName) ? $"Đã gửi thư thành công đến [{PlayerText.Name(to)}]!"
            : $"Thư cho [{PlayerText.Name(to)}] được giữ trong Hộp thư, vì không ai chuyển thư. Thì thầm thì đến được người đang trực tuyến!");
    }

    /// <summary>
    /// Clearing the set keeps names ticked in the guild list from ending up in a union letter, and
    /// the other way round. It also means that reopening a list starts with nothing ticked.
    /// </summary>
    void ChooseRecipients(bool isUnion)
    {
        _mailMultiIsUnion = isUnion;
        _mailMultiSelected.Clear();
        ShowMail(MailPage.Recipients);
    }

    void DrawRecipients(UiNode frame, QelSavedCharacter ch)
    {
        var friends = ch.friends.Where(name => !string.IsNullOrWhiteSpace(name))
            .Select(name => (Name: name, ch.race, Role: "Thành viên Bang")).ToArray();
        // Leaders are translated before they are listed, so the ticks, the set and the finished
        // recipient field use the same translated name. Translating just the label would make
        // Contains miss the ticked rows.
        var leaders = Array.ConvertAll(UnionLeaders, leader => leader with { Name = QelLocalization.TranslateUiText(leader.Name) });
        var people = _mailMultiIsUnion ? leaders : friends.Length > 0 ? friends : GuildFolk;
        var box = Box(frame, "MultiBox", new(10, -12), new(336, 294), new(0.045f, 0.05f, 0.06f, 0.96f));
        AddFrame(box, 7, Common + "com_blacksquare");
        var all = Pic(box, "BtnSelAll", new(4, -4), new(62, 22), Common + "com_button.png");
        Words(all, "T", default, new(62, 22), "Chọn", new(1, 0.96f, 0.8f), 9, TextAlign.MiddleCentre, bold: true);
        all.Add<Button>().Clicked += () =>   // like the rows: without a sound
        {
            // Decided before the set is cleared: with 2 of the 4 GuildFolk ticked a click ticks
            // all 4, and with 4 ticked it leaves none.
            bool selectsAll = _mailMultiSelected.Count < people.Length;
            _mailMultiSelected.Clear();
            if (selectsAll) _mailMultiSelected.UnionWith(people.Select(person => person.Name));
            RefreshMailbox();
        };
        Words(Pic(box, "NameHdr", new(67, -4), new(265, 22), Common + "com_bar02_mid.png", takesHits: false), "T", default, new(265, 22),
            _mailMultiIsUnion ? "Chủ Bang Liên Minh" : "Thành viên Bang hội", new(1, 0.94f, 0.72f), 10, TextAlign.MiddleCentre, bold: true);
        _owner.CreateSharedScrollList(box, new(4, -28), new(328, 260), out var list, addScrollbar: true);
        for (int i = 0; i < people.Length; i++)
        {
            var (name, race, role) = people[i];
            bool isIn = _mailMultiSelected.Contains(name);
            var row = new UiNode("MRow_" + i, list);
            row.Add<LayoutHints>().PreferredSize = new(-1, 28);
            row.Add<Image>().Color = isIn ? new(0.18f, 0.16f, 0.08f, 0.92f) : Striped(i);
            Words(row, "Mark", new(6, 0), new(18, 28), isIn ? "☑" : "☐", isIn ? new(0.45f, 1, 0.55f) : new(0.55f, 0.58f, 0.62f), 12);
            Icon(row, "Race", new(28, -6), new(16, 16), RaceSign(race));
            Typed(Words(row, "Name", new(50, 0), new(140, 28), "", Color.White), name).BestFit = (7, 10);
            Words(row, "Role", new(176, 0), new(122, 28), role, Soft, 9, TextAlign.MiddleRight);
            row.Add<Button>().Clicked += () =>
            {
                // Remove returns false for a name that is not in the set, so one line handles both
                // directions of the tick.
                if (!_mailMultiSelected.Remove(name)) _mailMultiSelected.Add(name);
                RefreshWindow("mailbox");
            };
        }
        // Ticking two names gives one recipient field such as "ThươngVương, ApolloKnight", which
        // SendLetter passes on as a single string. Title and body are overwritten too, so an
        // earlier draft ends here.
        MailButton(frame, "BtnComposeMulti", "Soạn thư", new(354, -44), 88, () =>
        {
            if (_mailMultiSelected.Count == 0)
            {
                Tell("Hãy chọn ít nhất 1 người nhận!");
                return;
            }
            (_mailDraftTo, _mailDraftTitle, _mailDraftBody) = (string.Join(", ", _mailMultiSelected),
                QelLocalization.TranslateUiText(_mailMultiIsUnion ? "[Thư Liên minh]" : "[Thư Bang hội]"), "");
            ShowMail(MailPage.Writing);
        }, new(1, 0.92f, 0.56f));
        MailButton(frame, "BtnBackInbox", "Quay lại", new(354, -76), 88, () => ShowMail(MailPage.Inbox));
    }
}
