/*
 * Shows the selected letter and handles what can be done with it: claim its gift, answer it or
 * delete it. RefreshMailbox calls DrawLetter with a letter it has found, and DrawLetter adds the
 * gift bar when something is attached. Reply fills the draft fields that the writing page reads,
 * then switches to that page. Claiming stays on the letter and redraws it, while deleting leads
 * back to the inbox.
 */
namespace Client;

// Reading a letter, answering it, and taking what lies in it.
sealed partial class MailboxWindow
{
    /// <summary>
    /// Builds the titled panel shared by the reading and writing pages. Their controls are placed
    /// relative to the returned node, so moving or resizing it here affects both.
    /// </summary>
    UiNode LetterPanel(UiNode frame, string name, string title)
    {
        var panel = Box(frame, name, new(6, -6), new(440, 306), new(0.055f, 0.06f, 0.072f, 0.98f));
        Stone(panel, "Tile", 0, Color.White);
        AddFrame(panel, 7, "interface/messagebox/msgbox2_window");
        Words(panel, "Hdr", new(0, -8), new(440, 22), title, new(1, 0.92f, 0.56f), 11, TextAlign.MiddleCentre, bold: true);
        return panel;
    }

    void DrawLetter(UiNode frame, QelSavedCharacter ch, QelLetterEntry letter)
    {
        // This runs at each redraw of the open letter, so the flag keeps saving and the badge
        // update to the first opening.
        if (!letter.isRead)
        {
            letter.isRead = true;
            QelSaveProfileStore.Save();
            _hud.RefreshMailboxHudBadge();
        }
        var panel = LetterPanel(frame, "LetterRead", "Đọc thư");
        Words(panel, "SLbl", new(16, -36), new(74, 26), "Người gửi:", PaleGold);
        var from = Framed(panel, "From", new(92, -36), new(330, 26));
        Icon(from, "Race", new(6, -5), new(16, 16), RaceSign(letter.senderRace));
        Typed(Words(from, "S", new(28, 0), new(180, 26), "", Color.White, bold: true),
            Letters.SenderOnScreen(ch, letter)).BestFit = (7, 10);
        Words(from, "T", new(212, 0), new(112, 26), Letters.TimeOnScreen(letter), Soft, 9, TextAlign.MiddleRight);
        Words(panel, "TLbl", new(16, -66), new(74, 20), "Tiêu đề:", PaleGold);
        Typed(Words(panel, "Title", new(92, -66), new(324, 20), "", new(1, 0.92f, 0.58f), bold: true), Letters.TitleOnScreen(ch, letter)).BestFit =
            (7, 10);
        bool hasGift = Letters.HasGift(letter);
        // Both layouts end at the same height above the buttons: without a gift the box reaches 92
        // + 162 = 254. With one it stops at 92 + 124 = 216, and the gift bar fills 220 to 254.
        var body = Framed(panel, "BodyBox", new(16, -92), new(408, hasGift ? 124 : 162));
        // Each line is cleaned on its own and joined again, so the letter's line breaks do not
        // depend on how Clean treats them.
        string words = string.Join('\n', letter.body.Split('\n').Select(PlayerText.Clean));
        _owner.CreateSharedScrollList(body, new(4, -4), new(400, hasGift ? 116 : 154), out var lines, addScrollbar: true);
        var text = Words(lines, "B", default, default, words, new(0.93f, 0.93f, 0.9f), 10, TextAlign.UpperLeft);
        text.LineSpacing = 1.18f;
        if (Letters.IsBy(ch, letter)) text.Node.GetOrAdd<QelSkipLocalizationTag>();
        if (hasGift) DrawGift(panel, letter);
        MailButton(panel, "BtnReply", "Trả lời", new(76, -264), 92, () => Reply(ch, letter));
        MailButton(panel, "BtnDel", "Xóa thư", new(174, -264), 92, () => AskToDelete(ch, "Đã xóa thư."), new(1, 0.72f, 0.68f));
        MailButton(panel, "BtnCloseRead", "Đóng", new(272, -264), 92, () => ShowMail(MailPage.Inbox));
    }

    void DrawGift(UiNode panel, QelLetterEntry letter)
    {
        var parts = new List<string>();
        if (letter.attachGold > 0) parts.Add($"<color=#ffe066>{letter.attachGold:N0} Vàng</color>");
        if (letter.attachOrim > 0) parts.Add($"<color=#7ce8ff>{letter.attachOrim:N0} Orim</color>");
        // An unknown item still gets a general name, and a count of 0 is shown as x1.
        if (letter.attachItemId > 0)
            parts.Add($"<color=#99ff99>{QelWorldDatabase.Instance.GetItem(letter.attachItemId)?.name ?? "Vật phẩm"} "
                + $"x{Math.Max(1, letter.attachItemCount)}</color>");
        var bar = Framed(panel, "GiftBar", new(16, -220), new(408, 34), edge: new(0.85f, 0.72f, 0.34f, 0.9f));
        if (QelWorldDatabase.Instance.GetItem(letter.attachItemId) is { } gift) Hint(bar, () => gift.name, () => gift.desc);
        Words(bar, "T", new(10, 0), new(284, 34), "Quà đính kèm: " + string.Join(" + ", parts), Color.White, 9).BestFit = (7, 9);
        MakeTz4Btn(bar, "BtnClaimGift", new(296, -5), new(106, 24), "Nhận đính kèm", () => ClaimGift(letter), new(1, 0.92f, 0.56f), 9);
    }

    void ClaimGift(QelLetterEntry letter)
    {
        // When Claim refuses, there is no sound, message or redraw.
        if (!Letters.Claim(World, letter)) return;
        QelAudioManager.Instance.PlayLevelUp();
        Tell("Đã nhận toàn bộ quà đính kèm trong thư!");
        _owner.RefreshOpenWindows();
        RefreshMailbox();
    }

    /// <summary>
    /// Title "Hello" becomes "Re: Hello", and answering that keeps it as it is, so prefixes do not
    /// pile up. The test is case-sensitive: "re: Hello" becomes "Re: re: Hello". The body starts
    /// empty, replacing any earlier draft.
    /// </summary>
    void Reply(QelSavedCharacter ch, QelLetterEntry letter)
    {
        _mailDraftTo = Letters.ReceiverOf(letter) ?? Letters.SenderOnScreen(ch, letter);
        string title = Letters.TitleOnScreen(ch, letter);
        (_mailDraftTitle, _mailDraftBody) = (title.StartsWith("Re:", StringComparison.Ordinal) ? title : "Re: " + title, "");
        ShowMail(MailPage.Writing);
    }
}
