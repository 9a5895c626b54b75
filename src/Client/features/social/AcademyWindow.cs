/*
 * Draws the academy page and carries out what its buttons ask. RefreshAcademy empties Content and
 * rebuilds it for the tab held in _acadTab; nothing drawn is kept from one build to the next. An
 * empty academyName on the saved character means that there is no academy, and the first tab hands
 * this on as hasAcademy to the methods that draw its parts. The buttons lead to the small action
 * methods at the end, which change MenuFeatures.Academy or the character and, on success, finish
 * in AcademyChanged or AcademyGrew, so that the page follows the data.
 */
namespace Client;

/// <summary>The academy: a master and up to five apprentices, who are trained until they graduate.</summary>
sealed partial class AcademyWindow : FeatureWindow
{
    int _acadTab;   // 0 the academy, 1 masters who recruit, 2 honour

    public void RefreshAcademy()
    {
        // Without a character the old content stays as it is, because this test comes before
        // Clear.
        if (CharData is not { } ch) return;
        Clear(Content);
        Tab(0, 2, 168, "Thành viên Học viện");
        Tab(1, 174, 168, "Chiêu sinh Học viện");
        Tab(2, 346, 174, "Xếp hạng Danh dự");
        // Any value but 0 and 1 leads to the honours, so a fourth tab needs a branch of its own
        // here.
        if (_acadTab == 0) DrawAcademy(ch);
        else if (_acadTab == 1) DrawMasters();
        else DrawHonours(ch);

        void Tab(int tab, float x, float width, string label) =>
            MakeTabBtn(Content, "AcTab" + tab, new(x, -2), new(width, 25), label, _acadTab == tab, () => ShowAcademyTab(tab));
    }

    void ShowAcademyTab(int tab)
    {
        // The tab must be set before the redraw, which reads it both for the page and for the
        // highlighted tab button.
        _acadTab = tab;
        RefreshAcademy();
    }

    /// <summary>
    /// Buttons of the bottom row share y = -392, just under the main frame: that begins at -31 and
    /// is 354 high, so it ends at -385.
    /// </summary>
    void AcademyButton(string name, float x, float width, string label, Action act, Color? tint = null) =>
        MakeTz4Btn(Content, name, new(x, -392), new(width, 28), label, act, tint, 10);

    void DrawAcademy(QelSavedCharacter ch)
    {
        bool hasAcademy = ch.academyName.Length > 0;
        var frame = Band(Content, "AcMainFrame", -31, 354, new(0.055f, 0.06f, 0.072f, 0.96f));
        Stone(frame, "Tile", 4, Color.White);
        AddFrame(frame, 7, "interface/frame/sframe_wnd");
        DrawMaster(frame, ch, hasAcademy);
        // Seven slots: indices 0 and 1 for vice masters, 2 to 6 for the five apprentices.
        for (int i = 0; i < 7; i++) DrawAcademySlot(frame, i, hasAcademy);
        DrawAcademyNotice(frame, ch, hasAcademy);
        // The bottom row has two forms. With an academy it offers inviting and the other tabs and
        // returns; without one it goes on to the name field and the founding button.
        if (hasAcademy)
        {
            AcademyButton("BtnInviteApp", 42, 142, "Mời Đệ tử", InviteApprentice);
            AcademyButton("BtnOpenMatch", 194, 142, "Chiêu sinh", () => ShowAcademyTab(1));
            AcademyButton("BtnOpenRank", 346, 142, "Xếp hạng Danh dự", () => ShowAcademyTab(2), new(1, 0.93f, 0.68f));
            return;
        }
        var input = MakeInput(Content, "AcInp", new(2, -392), new(252, 28), "Nhập tên Học viện...", Academy.UsualName(ch));
        // The field is read when the button is pressed, not when it is drawn, so what the player
        // has typed by then counts.
        AcademyButton("BtnMakeAc", 260, 166, "Lập Học viện (100k)", () => FoundAcademy(ch, Trimmed(input)), new(1, 0.92f, 0.62f));
        AcademyButton("BtnGoMatch", 430, 92, "Chiêu sinh", () => ShowAcademyTab(1));
    }

    void DrawMaster(UiNode frame, QelSavedCharacter ch, bool hasAcademy)
    {
        // The tier gives both the icon and the title. With 200 points the rank is 3 and the
        // picture number 5 - 3 = 2; with none the rank is 0 and the picture 5.
        var tier = HonorTier.Of(ch.honorPoints);
        var row = Framed(frame, "MasterRow", new(8, -8), new(508, 44), edge: new(0.7f, 0.58f, 0.28f, 0.9f));
        var face = Pic(row, "Face", new(8, -5), new(34, 34), PartyArt + "pt_icon_frame.png", takesHits: false);
        if (hasAcademy) Icon(face, "Portrait", new(3, -3), new(28, 28), GetCharacterPortraitSprite(ch));
        Icon(row, "Crown", new(34, -1), new(15, 15), UiSp(Common + "com_pt_leader.png"));
        Icon(row, "Tier", new(52, -14), new(16, 16), UiSp(tier.Icon));
        if (!hasAcademy)
        {
            Words(row, "A", new(72, -4), new(430, 18),
                "<b>Chưa gia nhập / thành lập Học viện</b>  <color=#8ec8ff>(Sư phụ yêu cầu Cấp 60+)</color>", PaleGold);
            Words(row, "B", new(72, -22), new(430, 18),
                $"Điểm Danh Dự: <color=#78e8ff><b>{ch.honorPoints:N0}</b></color>  •  Phí lập Học viện: "
                    + $"<color=#ffd866>{Academy.FoundingPrice:N0} Vàng</color>", Soft);
            return;
        }
        Typed(Words(row, "A", new(72, -4), new(170, 18), "", PaleGold, bold: true), ch.characterName);
        Words(row, "B", new(72, -22), new(360, 18), $"Học viện: {PlayerText.Name(ch.academyName)}  •  ĐDD: <b>{ch.honorPoints:N0}</b>", Soft);
        Words(row, "Lv", new(246, -4), new(60, 18), $"Lv. <b>{ch.level}</b>", Soft);
        Words(row, "Role", new(312, -4), new(124, 18), $"Sư Phụ ({tier.Title})", new(1, 0.88f, 0.46f));
        // DissolveAcademy is handed to the confirmation box as its action; pressing the button by
        // itself changes nothing.
        var end = MakeTz4Btn(row, "BtnDissolve", new(434, -11), new(64, 22), "Giải tán",
            () => QelMessageBox.Instance.ShowConfirm("Giải tán Học viện",
                $"Bạn có chắc chắn muốn giải tán Học viện [{PlayerText.Name(ch.academyName)}]?", () => DissolveAcademy(ch)),
            fontSize: 9, spritePath: PartyArt + "pt_button.png");
        end.Rect.MoveToFront();
    }

    void DrawAcademySlot(UiNode frame, int i, bool hasAcademy)
    {
        bool isVice = i < 2;
        // Slot i shows apprentice i - 2, so slot 2 shows the first and slot 6 the fifth. Past the
        // end of the list ElementAtOrDefault gives null, which is drawn as an empty place. Vice
        // slots stay null and are therefore drawn empty even with an academy.
        var apprentice = hasAcademy && !isVice ? MenuFeatures.Academy.Apprentices.ElementAtOrDefault(i - 2) : null;
        // Slots are 34 high and 36 apart: slot 0 begins at -56, slot 6 at -272 and ends at -306,
        // just above the notice bar at -312.
        var slot = Pic(frame, "AcSlot_" + i, new(8, -56 - 36 * i), new(508, 34), PartyArt + (isVice ? "pt_slot_co.png" : "pt_slot_re.png"),
            new(0.08f, 0.085f, 0.1f, 0.95f), takesHits: false);
        // The portrait is chosen by the slot's index, not by the apprentice: when one leaves,
        // those below move up and take the portraits of their new slots.
        Icon(slot, "Face", new(6, -4), new(26, 26),
            apprentice != null ? QelMenuFeatureWindowsUI.GetPartyMemberPortrait(new() { portraitIndex = i }, null)
                : UiSp(PartyArt + "pt_icon_frame.png"),
            apprentice != null ? null : new(0.6f, 0.6f, 0.62f, 0.7f));
        if (apprentice == null)
        {
            // Places are counted from 1 within their kind: slots 0 and 1 read #1 and #2, slots 2
            // to 6 read #1 to #5.
            Words(slot, "T", new(40, -6), new(300, 22),
                isVice ? $"Phó Sư Phụ #{i + 1} (Cấp 40~59) — Trống" : $"Đệ tử #{i - 1} (Cấp 1~39) — Trống", Soft);
            return;
        }
        Words(slot, "T", new(40, -6), new(150, 22), $"<b>{apprentice.name}</b>", Color.White);
        Words(slot, "Lv", new(192, -6), new(66, 22), $"Lv. {apprentice.level}/{Academy.GraduationLevel}", Soft);
        Words(slot, "Role", new(262, -6), new(104, 22), apprentice.MayGraduate ? "Đủ điều kiện TN" : "Đệ tử",
            apprentice.MayGraduate ? GoodColor : Soft);
        MakeTz4Btn(slot, apprentice.MayGraduate ? "BtnGrad" : "BtnTrain", new(368, -6), new(88, 22),
            apprentice.MayGraduate ? "Tốt nghiệp" : "Kéo cấp +8", () =>
        {
            // MayGraduate is asked again on the press. The label was fixed at drawing, which is
            // why Train must end in a redraw to turn this button into the one for graduation.
            if (apprentice.MayGraduate) Graduate(apprentice);
            else Train(apprentice);
        }, fontSize: 9);
        string expel = QelLocalization.CurrentLanguageInfo.code == "VI" ? "Loại" : "Trục";   // other languages would read "type"
        MakeTz4Btn(slot, "BtnKick", new(460, -6), new(42, 22), expel,
            () => QelMessageBox.Instance.ShowConfirm("Trục xuất Đệ tử", $"Bạn có chắc chắn muốn trục xuất [{apprentice.name}] khỏi Học viện?",
                () => Expel(apprentice)),
            new(1, 0.76f, 0.74f), 9);
    }

    void DrawAcademyNotice(UiNode frame, QelSavedCharacter ch, bool hasAcademy)
    {
        var bar = Pic(frame, "Notice", new(8, -312), new(508, 34), PartyArt + "pt_msg.png", new(0.08f, 0.085f, 0.1f, 0.95f), takesHits: false);
        Words(bar, "L", new(10, -7), new(66, 20), "Thông báo:", PaleGold);
        Words(bar, "T", new(78, -7), new(394, 20),
            hasAcademy ? MenuFeatures.Academy.Notice : "Thành lập Học viện để chiêu sinh đệ tử & tích lũy Điểm Danh Dự.", Soft).BestFit = (7, 10);
        if (!hasAcademy) return;
        // The button opens no field: it puts a ready sentence with the academy's name in place of
        // the notice.
        Press(Pic(bar, "BtnEditNotice", new(478, -6), new(22, 22), "interface/stall/stl_edit_button.png"), () =>
        {
            MenuFeatures.Academy.Notice = $"Học viện [{PlayerText.Name(ch.academyName)}] tuyển Đệ tử Lv.1~39 — hỗ trợ kéo cấp nhanh!";
            AcademyChanged("Đã cập nhật Thông báo Học viện!");
        });
    }

    /// <summary>
    /// Does not save. An action that changes the saved character must save before it calls this, as
    /// DissolveAcademy does.
    /// </summary>
    void AcademyChanged(string message)
    {
        Tell(message);
        RefreshAcademy();
    }

    /// <summary>
    /// The fuller ending, for founding and graduation: it saves, plays the level-up sound and also
    /// refreshes the other open windows. Call it after every change is made, or the save and the
    /// redraw miss some of it.
    /// </summary>
    void AcademyGrew(string message)
    {
        QelSaveProfileStore.Save();
        QelAudioManager.Instance.PlayLevelUp();
        Tell(message);
        _owner.RefreshOpenWindows();
        RefreshAcademy();
    }

    void FoundAcademy(QelSavedCharacter ch, string name)
    {
        // Found gives back the reason for a refusal. A refusal is told without a redraw, so the
        // typed name stays in its field.
        if (Academy.Found(ch, name) is { Length: > 0 } why) Tell(why);
        else AcademyGrew($"Đã thành lập Học viện [{PlayerText.Name(ch.academyName)}]!");
    }

    void DissolveAcademy(QelSavedCharacter ch)
    {
        MenuFeatures.Academy.Dissolve(ch);
        QelSaveProfileStore.Save();
        AcademyChanged("Đã giải tán Học viện.");
    }

    void InviteApprentice() =>
        AcademyChanged(MenuFeatures.Academy.Invite() ? "Đã thu nhận Đệ tử mới vào Học viện!" : "Học viện đã đủ tối đa 5/5 Đệ tử!");

    void Train(AcademyApprentice apprentice)
    {
        // Training comes first because the message reads the level that results from it.
        Academy.Train(apprentice);
        AcademyChanged($"Đã huấn luyện [{apprentice.name}] lên Lv.{apprentice.level}/{Academy.GraduationLevel}!");
    }

    void Expel(AcademyApprentice apprentice)
    {
        // Remove gives false when the apprentice is no longer in the list, and then nothing is
        // told or redrawn.
        if (MenuFeatures.Academy.Apprentices.Remove(apprentice)) AcademyChanged($"Đã trục xuất [{apprentice.name}] khỏi Học viện.");
    }

    void Graduate(AcademyApprentice apprentice)
    {
        // The refusal comes before the rewards, so a graduation that is turned down gives nothing.
        if (!MenuFeatures.Academy.Graduate(apprentice, CharData))
        {
            Tell("Mỗi ngày chỉ một Đệ tử được tốt nghiệp. Hãy quay lại vào ngày mai!");
            return;
        }
        // Rewards are added before AcademyGrew, which saves them. The 60 and the 150,000 are
        // repeated by hand in its message and must be changed there too.
        World.Stats.AddHonor(60);
        World.Stats.AddRewards(150_000, 1_200, 0);
        AcademyGrew($"Đệ tử [{apprentice.name}] tốt nghiệp! Nhận +60 Điểm Danh Dự & +150,000 KN!");
    }
}
