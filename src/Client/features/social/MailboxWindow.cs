/*
 * Keeps the mailbox on one of four pages and redraws it whole from a few fields: the page, the
 * selected letter's id, the sort order and the draft. RefreshMailbox clears the content and hands
 * a new frame to the drawing method of the current page, so click handlers change the fields first
 * and redraw afterwards. ShowMail is the usual way between pages. Sending and deleting end in
 * MailChanged, which saves, updates the badge and redraws. The letters themselves belong to the
 * saved character.
 */
namespace Client;

/// <summary>What the mailbox shows.</summary>
enum MailPage { Inbox, Reading, Writing, Recipients }

/// <summary>The mailbox.</summary>
sealed partial class MailboxWindow : FeatureWindow
{
    MailPage _mailMode;
    /// <summary>
    /// An id rather than a position, so sorting or removing other letters does not move the
    /// selection. -1 stands for no selection.
    /// </summary>
    int _mailSelectedId = -1;
    /// <summary>
    /// Both false at first, which marks the time column with ▼.
    /// </summary>
    bool _mailSortBySender, _mailSortAsc;

    /// <summary>
    /// Page, selection and draft go back to their start, while the chosen sort order stays.
    /// </summary>
    public override void Forget()
    {
        (_mailMode, _mailSelectedId) = (MailPage.Inbox, -1);
        ForgetDraft();
    }

    /// <summary>A letter that is read goes back to the others.</summary>
    public override bool DropQuestion()
    {
        // True tells the caller that a step back was taken. The page is changed without drawing,
        // so it becomes visible with the next RefreshMailbox.
        if (_mailMode != MailPage.Reading) return false;
        _mailMode = MailPage.Inbox;
        return true;
    }

    /// <summary>
    /// The typing focus is set after the redraw, because the redraw replaces the inputs. A reply
    /// already has a recipient and so starts in the body; a blank letter starts at the recipient.
    /// The two names must match those given in DrawWriting.
    /// </summary>
    void ShowMail(MailPage page)
    {
        _mailMode = page;
        RefreshMailbox();
        TypeIn(Content, _mailDraftTo.Length == 0 ? "MailToInp" : "MailBodyInp");
    }

    /// <summary>
    /// Without a character it returns before clearing, so what was drawn stays. Default letters are
    /// seeded ahead of the lookup and the drawing, so a page never shows the mailbox as it was
    /// before seeding.
    /// </summary>
    public void RefreshMailbox()
    {
        if (CharData is not { } ch) return;
        Letters.EnsureDefaultLettersSeeded(ch);
        Clear(Content);
        var frame = Box(Content, "LetterFrame", new(4, -4), new(452, 318), new(0.055f, 0.06f, 0.072f, 0.98f));
        Stone(frame, "TileB", 6, Color.White);
        AddFrame(frame, 7, "interface/frame/frameg01_wnd");
        var letter = ch.letters.Find(one => one.id == _mailSelectedId);
        // The open letter may have gone since the last drawing. Falling back to the inbox here is
        // what allows DrawLetter to be called with a letter that is not null.
        if (_mailMode == MailPage.Reading && letter == null) _mailMode = MailPage.Inbox;
        if (_mailMode == MailPage.Reading) DrawLetter(frame, ch, letter!);
        else if (_mailMode == MailPage.Writing) DrawWriting(frame, ch);
        else if (_mailMode == MailPage.Recipients) DrawRecipients(frame, ch);
        else DrawInbox(frame, ch);
    }

    static Button MailButton(UiNode frame, string name, string label, Vector2 place, float width, Action act, Color? tint = null,
        float height = 26) =>
        MakeTz4Btn(frame, name, place, new(width, height), label, act, tint, 10);

    void DrawInbox(UiNode frame, QelSavedCharacter ch)
    {
        var letters = Letters.Sorted(ch, _mailSortBySender, _mailSortAsc);
        // If the selected letter is gone, or none was chosen yet, the top one in the current order
        // is taken. An empty mailbox leaves the id as it was, so the read and delete buttons look
        // the letter up again before acting.
        if (letters.Count > 0 && !letters.Exists(letter => letter.id == _mailSelectedId)) _mailSelectedId = letters[0].id;

        var box = Box(frame, "InboxBlackSq", new(10, -12), new(336, 294), new(0.045f, 0.05f, 0.06f, 0.96f));
        AddFrame(box, 7, Common + "com_blacksquare");
        Column("ColSender", 4, 178, "Người gửi", bySender: true);
        Column("ColTime", 183, 134, "Thời gian", bySender: false);
        Pic(box, "ColEnd", new(318, -4), new(14, 22), "interface/guild/gil_shape.png", takesHits: false);
        _owner.CreateSharedScrollList(box, new(4, -28), new(328, 260), out var list, addScrollbar: true);
        for (int i = 0; i < letters.Count; i++) DrawLetterRow(list, ch, i, letters[i]);
        if (letters.Count == 0)
            Words(list, "Emp", default, new(300, 60), "Hộp thư hiện đang trống.\nNhấn [Gửi thư] để gửi tin nhắn mới!", Soft, 10,
                TextAlign.MiddleCentre).Node.Add<LayoutHints>().PreferredSize = new(-1, 60);

        // Counts ch.letters itself, so the figure does not depend on what Sorted returns.
        Words(frame, "LetterCount", new(350, -18), new(94, 20), $"Thư: {ch.letters.Count}/{Letters.MaxMailboxCapacity}", PaleGold, 10,
            TextAlign.MiddleCentre);
        // Drops any draft left by a cancelled letter or a reply, so this button opens a blank
        // page.
        Button("BtnMailSend", "Gửi thư", -48, () =>
        {
            ForgetDraft();
            ShowMail(MailPage.Writing);
        }, new(1, 0.94f, 0.68f));
        Button("BtnMailRead", "Đọc thư", -78, () =>
        {
            if (ch.letters.Exists(letter => letter.id == _mailSelectedId)) ShowMail(MailPage.Reading);
            else Tell("Hãy chọn 1 thư cần đọc!");
        });
        Button("BtnMailDel", "Xóa thư", -108, () => AskToDelete(ch, "Đã xóa thư khỏi Hộp thư."), new(1, 0.74f, 0.7f)).IsOnce = true;
        Button("BtnMailGuild", "Thư Bang", -138, () => ChooseRecipients(isUnion: false));
        Button("BtnMailUnion", "Thư L.Minh", -168, () => ChooseRecipients(isUnion: true));
        int unread = QelMenuFeatureWindowsUI.GetUnreadLetterCount(ch);
        Words(frame, "UnreadSum", new(350, -256), new(94, 44), unread > 0 ? $"Chưa đọc:\n<b>{unread} thư</b>" : "Đã đọc hết\ntất cả thư",
            unread > 0 ? new(0.54f, 0.9f, 1) : new(0.68f, 0.72f, 0.74f), 10, TextAlign.MiddleCentre);

        Button Button(string name, string label, float y, Action act, Color? tint = null) =>
            MailButton(frame, name, label, new(352, y), 90, act, tint, 25);

        void Column(string name, float x, float width, string label, bool bySender)
        {
            string arrow = bySender != _mailSortBySender ? "" : _mailSortAsc ? " ▲" : " ▼";
            var cell = Pic(box, name, new(x, -4), new(width, 22),
                UiSp("interface/guild/gil_subj_button10.png") != null ? "interface/guild/gil_subj_button10.png" : Common + "com_bar02_mid.png",
                new(0.14f, 0.14f, 0.16f, 0.96f));
            Words(cell, "T", default, new(width, 22), label + arrow, new(1, 0.94f, 0.72f), 10, TextAlign.MiddleCentre, bold: true);
            Press(cell, () =>
            {
                (_mailSortAsc, _mailSortBySender) = (bySender == _mailSortBySender ? !_mailSortAsc : bySender, bySender);
                RefreshMailbox();
            });
        }
    }

    /// <summary>The ground of every other row is darker.</summary>
    static Color Striped(int row) => row % 2 == 0 ? new(0.06f, 0.065f, 0.08f, 0.88f) : new(0.045f, 0.05f, 0.062f, 0.88f);

    void DrawLetterRow(UiNode list, QelSavedCharacter ch, int i, QelLetterEntry letter)
    {
        bool isSelected = letter.id == _mailSelectedId, isNew = !letter.isRead;
        var row = new UiNode("LSlot_" + i, list);
        row.Add<LayoutHints>().PreferredSize = new(-1, 32);
        row.Add<Image>().Color = isSelected ? new(0.22f, 0.19f, 0.1f, 0.94f) : Striped(i);
        if (isSelected) AddGoldBorder(row, new(0.9f, 0.76f, 0.34f, 0.9f));
        Words(row, "Dot", new(4, -6), new(14, 20), isNew ? "●" : "○", isNew ? new(0.32f, 0.86f, 1) : new(0.45f, 0.48f, 0.52f, 0.75f));
        Icon(row, "Race", new(19, -8), new(16, 16), RaceSign(letter.senderRace));
        var sender = Typed(Words(row, "Sender", new(39, -1), new(150, 16), "", isNew ? Color.White : new(0.76f, 0.78f, 0.8f), 9, bold: isNew),
            Letters.SenderOnScreen(ch, letter));
        sender.BestFit = (7, 9);
        // Added after Typed has been given the name, since it extends the text of that block. The
        // mark is translated separately from the sender's name.
        if (Letters.HasGift(letter)) sender.Text += $" <color=#ffe066>{QelLocalization.TranslateUiText("[Quà]")}</color>";
        Typed(Words(row, "Title", new(39, -16), new(162, 14), "", isNew ? new(1, 0.92f, 0.6f) : new(0.62f, 0.66f, 0.7f), 8),
            Letters.TitleOnScreen(ch, letter)).BestFit = (6, 8);
        Words(row, "Time", new(198, -6), new(104, 20), Letters.TimeOnScreen(letter), Soft, 8, TextAlign.MiddleRight);
        Press(row, () =>
        {
            // The first click selects and the second opens: with letter 3 selected, clicking 7
            // selects it, and clicking 7 again shows it. isSelected dates from the drawing of the
            // row, which is right because each click redraws the list.
            if (isSelected) _mailMode = MailPage.Reading;
            _mailSelectedId = letter.id;
            RefreshWindow("mailbox");
        });
    }

    /// <summary>
    /// Serves the inbox and the reading page alike, as the open letter is the selected one. Without
    /// a gift the letter goes at once. The question keeps hold of the letter found here, so a
    /// selection changed meanwhile does not alter which one is deleted.
    /// </summary>
    void AskToDelete(QelSavedCharacter ch, string message)
    {
        var letter = ch.letters.Find(one => one.id == _mailSelectedId);
        if (letter == null) Tell("Hãy chọn thư cần xóa!");
        else if (!Letters.HasGift(letter)) DeleteLetter(ch, letter, message);
        else QelMessageBox.Instance.ShowConfirm("Xóa thư", "Quà đính kèm chưa nhận sẽ mất cùng thư này. Bạn có chắc chắn muốn xóa thư?",
            () => DeleteLetter(ch, letter, message));
    }

    void DeleteLetter(QelSavedCharacter ch, QelLetterEntry letter, string message)
    {
        ch.letters.Remove(letter);
        (_mailSelectedId, _mailMode) = (ch.letters.Count > 0 ? ch.letters[0].id : -1, MailPage.Inbox);
        MailChanged(message);
    }

    /// <summary>
    /// Page and selection must be set before this call, since it ends by redrawing from them. An
    /// empty message changes the mailbox silently.
    /// </summary>
    void MailChanged(string message)
    {
        QelSaveProfileStore.Save();
        _hud.RefreshMailboxHudBadge();
        if (message.Length > 0) Tell(message);
        RefreshMailbox();
    }
}
