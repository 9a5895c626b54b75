/*
 * Draws the management tab and carries out donating, raising and disbanding. The rules and prices
 * lie in Guild and GuildLevel; these methods ask them, tell the result and save. Raising ends in
 * GuildGrew, which rebuilds the window, while donating rewrites two text blocks in place, because
 * a rebuild would take away the button being held.
 */
namespace Client;

// How the guild's leader runs it.
sealed partial class GuildWindow
{
    /// <summary>
    /// Blocks of the present build: RefreshGuild sets the title and DrawGuildDesk the facts, each
    /// time anew. Donate writes to both, so both must be drawn before its button can be pressed.
    /// </summary>
    TextBlock _guildTitle = null!, _guildFacts = null!;
    int _donated;   // since the button was pressed

    void DrawGuildDesk(QelSavedCharacter ch, GuildLevel level)
    {
        bool isLast = ch.guildLevel >= GuildLevel.Highest;
        var box = Band(Content, "MgBox", -138, 294, new(0.05f, 0.055f, 0.068f, 0.96f));
        AddInnerFrame(box);
        Words(box, "NLbl", new(12, -10), new(300, 20), "<b>Thông báo Bang hội:</b>", PaleGold);
        var notice = MakeInput(box, "NoticeInp", new(12, -32), new(414, 28), "Nhập thông báo Bang hội...", ch.guildNotice);
        MakeTz4Btn(box, "BtnSaveNotice", new(432, -32), new(126, 28), "Lưu Thông báo", () =>
        {
            ch.guildNotice = Trimmed(notice);
            QelSaveProfileStore.Save();
            Tell("Đã cập nhật thông báo Bang hội!");
            RefreshGuild();
        }, fontSize: 10).PressOnEnter(notice);
        var donate = MakeTz4Btn(box, "BtnDonateGp", new(12, -76), new(178, 34), "Cống hiến SP (+1,000 GP)", null, new(0.8f, 1, 0.85f), 9);
        donate.IsOnce = true;
        // Donate is the step that is repeated, and its false says that no more can be given.
        // ThankForDonation closes the run and does the saving once for all steps.
        QelRepeatingButton.Configure(donate, () => Donate(ch, level), ThankForDonation);
        Hint(donate.Rect, () => "Cống hiến SP", () => "Mỗi lần 1,000 Điểm KN (SP) thành 1,000 GP. Giữ nút để cống hiến tiếp.");
        // At the highest level the button remains; AskToRaise then answers that there is no
        // further level.
        MakeTz4Btn(box, "BtnUpGuild", new(196, -76), new(184, 34),
            isLast ? "Bang Cấp tối đa (5)" : $"Thăng Cấp {ch.guildLevel + 1} ({level.NextPoints:N0} GP)",
            () => AskToRaise(ch, level), new(1, 0.92f, 0.65f), 9);
        MakeTz4Btn(box, "BtnDisband", new(386, -76), new(172, 34), "Giải tán Bang hội",
            () => QelMessageBox.Instance.ShowConfirm("Giải tán Bang hội",
                $"Bạn có chắc chắn muốn giải tán Bang hội [{PlayerText.Name(ch.guildName)}]?", () => Disband(ch)),
            new(1, 0.72f, 0.72f), 9);
        _guildFacts = Words(box, "Facts", new(14, -124), new(540, 162), GuildFacts(ch, level), new(0.92f, 0.93f, 0.95f), 10, TextAlign.UpperLeft);
    }

    /// <summary>
    /// Used for the first drawing and again after each donation. A storage page has 30 slots, so
    /// level 5 with 120 slots shows 4 pages and level 1 shows 0.
    /// </summary>
    static string GuildFacts(QelSavedCharacter ch, GuildLevel level) => $"<color=#ffd866><b>Thông số Bang Cấp {ch.guildLevel}/5:</b></color>\n"
        + $"• Giới hạn thành viên: <b>{level.MostMembers} người</b>  •  Kho chứa Bang hội: "
        + $"<b>{level.StorageSlots} ô</b> ({level.StorageSlots / 30} trang)\n"
        + $"• Liên Minh: <b>{(ch.guildLevel >= 2 ? "Đã mở (tối đa 8 Bang)" : "Mở từ Cấp 2")}</b>  •  "
        + $"Lính Đánh Thuê: <b>{(ch.guildLevel >= 4 ? "Đã mở (500k V / 50k GP)" : "Mở từ Cấp 4")}</b>\n"
        + "• Điều kiện thăng cấp tiếp theo: <b>"
        + $"{(ch.guildLevel >= GuildLevel.Highest ? "Đã đạt tối đa" : $"{level.NextPoints:N0} GP + {level.NextGold:N0} Vàng")}</b>\n"
        + $"• Tổng Điểm Bang tích lũy: <color=#78e8ff><b>{ch.guildPoints:N0} GP</b></color>  •  Lịch Công Thành Chiến: "
        + "<b>Chủ Nhật 20:00 ~ 21:30</b>";

    /// <summary>The button may be held: the window stays as it is built, only its numbers change.</summary>
    bool Donate(QelSavedCharacter ch, GuildLevel level)
    {
        if (!Guild.Donate(ch))
        {
            // Complains just when the first step fails. With 2,500 SP two steps succeed, the third
            // fails in silence, and the player is thanked for 2,000.
            if (_donated == 0) Tell("Cần 1,000 Điểm KN (SP) để cống hiến +1,000 GP cho Bang!");
            return false;
        }
        _donated += Guild.Donation;
        (_guildTitle.Text, _guildFacts.Text) = (GuildTitle(ch, level), GuildFacts(ch, level));
        QelLocalization.MarkUiDirty();
        return true;
    }

    void ThankForDonation()
    {
        // Nothing was given, and Donate has already said why.
        if (_donated == 0) return;
        QelSaveProfileStore.Save();
        Tell($"Đã cống hiến {_donated:N0} SP → +{_donated:N0} Điểm Bang (GP)!");
        // Set back to zero so that the next press counts from the start and its first failure is
        // told again.
        _donated = 0;
        _owner.RefreshOpenWindows();   // some show skill points
    }

    void AskToRaise(QelSavedCharacter ch, GuildLevel level)
    {
        // Asks for the reason first, so that the confirmation appears when the price can be paid
        // at that moment.
        if (Guild.WhyNotRaise(ch) is { Length: > 0 } why) Tell(why);
        else QelMessageBox.Instance.ShowConfirm("Thăng cấp Bang hội",
            $"Dùng {level.NextPoints:N0} GP và {level.NextGold:N0} Vàng để thăng Bang hội lên Cấp {ch.guildLevel + 1}?", () => Raise(ch));
    }

    void Raise(QelSavedCharacter ch)
    {
        // Guild.Raise tests and pays again, since gold or points may have changed while the box
        // was open. The message reads the level after it has risen.
        if (Guild.Raise(ch)) GuildGrew($"Bang hội [{PlayerText.Name(ch.guildName)}] đã thăng lên Cấp {ch.guildLevel}!");
        else Tell(Guild.WhyNotRaise(ch));   // the bot may have bought potions meanwhile
    }

    void Disband(QelSavedCharacter ch)
    {
        // Taken before Disband empties it; the farewell message still needs it.
        string name = PlayerText.Name(ch.guildName);
        Guild.Disband(ch);
        QelSaveProfileStore.Save();
        World.TellLooks();
        Tell($"Đã giải tán Bang hội [{name}].");
        // With the name now empty, this redraw leads to the founding page.
        RefreshGuild();
    }
}
