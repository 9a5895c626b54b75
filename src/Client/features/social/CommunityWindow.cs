/*
 * Shows friends, blocked names and house letters on three tabs, rebuilt from the saved character
 * by RefreshCommunity. Friends and blocked names share DrawNames, which works on one list or the
 * other and differs otherwise in its words. Each change to a list goes through Kept, which saves,
 * tells and redraws. The letters tab holds fixed rows; its mailbox row and its collection row open
 * other windows.
 */
namespace Client;

/// <summary>Friends, people whom the player does not want to hear, and letters of the house.</summary>
sealed class CommunityWindow : FeatureWindow
{
    int _commuTab;   // 0 friends, 1 blocked, 2 letters

    public void RefreshCommunity()
    {
        if (CharData is not { } ch) return;
        Clear(Content);
        // The counts are written into the labels at drawing, so a changed list needs a full redraw
        // and not just new rows.
        Tab(0, 2, 148, $"Bạn bè ({ch.friends.Count})");
        Tab(1, 154, 148, $"Chặn ({ch.blockedPlayers.Count})");
        Tab(2, 306, 150, "Thư hệ thống");
        if (_commuTab == 2) DrawHouseLetters(ch);
        else DrawNames(ch, _commuTab == 1);

        void Tab(int tab, float x, float width, string label) =>
            MakeTabBtn(Content, "CTab" + tab, new(x, -2), new(width, 25), label, _commuTab == tab, () =>
        {
            _commuTab = tab;
            RefreshCommunity();
        });
    }

    /// <summary>Whoever is in the party or stands in the same town; of all others nobody tells.</summary>
    bool IsSurelyOnline(string name) => MenuFeatures.ActivePartyMembers.Any(member => member.name == name)
        || World.RemotePlayers.IsHere(name);

    void DrawNames(QelSavedCharacter ch, bool areBlocked)
    {
        // This is the character's own list and not a copy: what Add and the row buttons do to it
        // is what Kept then saves.
        var names = areBlocked ? ch.blockedPlayers : ch.friends;
        var input = MakeInput(Content, "CommuInp", new(2, -33), new(320, 26),
            areBlocked ? "Nhập tên nhân vật cần chặn..." : "Nhập tên nhân vật cần kết bạn...", "");
        // Enter in the field and the button beside it run the same Add, so both keep the same
        // rules.
        input.Submitted += _ => Add();
        MakeTz4Btn(Content, "BtnAddCommu", new(328, -33), new(130, 26), areBlocked ? "Thêm Chặn" : "Thêm Bạn bè", Add, fontSize: 10);
        _owner.CreateSharedScrollList(Content, new(2, -65), new(458, 314), out var list, addScrollbar: true);
        // An empty list gets one line of explanation in place of rows; the loop below then has
        // nothing to do.
        if (names.Count == 0)
            Words(list, "Emp", default, new(420, 44),
                areBlocked ? "Chưa có nhân vật nào trong danh sách chặn." : "Danh sách bạn bè trống. Nhập tên ở trên để thêm bạn mới!",
                new(0.84f, 0.84f, 0.8f), 11, TextAlign.MiddleCentre).Node.Add<LayoutHints>().PreferredSize = new(-1, 46);
        foreach (string name in names)
        {
            // The title is left empty here and filled in below through Typed, apart from the words
            // of the game. The line beneath it depends on IsSurelyOnline for friends alone.
            var row = _owner.CreateSharedRowAction(list, UiSp("interface/underbar/ub_new_icon_commu.png"), "",
                areBlocked ? "Đã chặn tin nhắn & lời mời giao dịch"
                    : IsSurelyOnline(name) ? "Trạng thái: Đang trực tuyến tại Con Đường Lam Vũ" : "Trạng thái: Không rõ có đang trực tuyến không",
                areBlocked ? "Bỏ chặn" : "Xóa", () =>
                {
                    // Runs on a later press, when the loop over the names has ended; removing a
                    // name inside the loop itself would break it off with an exception.
                    names.Remove(name);
                    Kept(areBlocked ? $"Đã bỏ chặn [{PlayerText.Name(name)}]." : $"Đã xóa [{PlayerText.Name(name)}] khỏi Bạn bè.");
                });
            row.Need("ActBtn").Need<Button>().IsOnce = true;
            Typed(row.Need("Title").Need<TextBlock>(), name);
        }

        void Add()
        {
            string name = Trimmed(input);
            if (name.Length == 0)
            {
                Tell("Hãy nhập tên nhân vật!");
                return;
            }
            // A name that is listed already is not entered twice, though the answer is the same.
            // Contains compares exactly, so names that differ in case count as two.
            if (!names.Contains(name)) names.Add(name);
            Kept(areBlocked ? $"Đã chặn [{PlayerText.Name(name)}]." : $"Đã thêm [{PlayerText.Name(name)}] vào Bạn bè!");
        }

        // Saves before the redraw, which destroys the field and the rows that called it.
        void Kept(string message)
        {
            QelSaveProfileStore.Save();
            Tell(message);
            RefreshWindow("commu");
        }
    }

    /// <summary>
    /// The rows are written out here and not taken from the character's letters; of those just the
    /// unread count appears, in the first row.
    /// </summary>
    void DrawHouseLetters(QelSavedCharacter ch)
    {
        _owner.CreateSharedScrollList(Content, new(2, -33), new(458, 346), out var list, addScrollbar: true);
        Row("icon/etc/letteralarm_1.png", "Hộp thư Vantorra (Tin nhắn cá nhân, Bang & Liên minh)",
            $"Hiện có {QelMenuFeatureWindowsUI.GetUnreadLetterCount(ch)} thư chưa đọc • Nhấn để mở giao diện Hộp thư chuẩn gốc.", "Mở Hộp thư",
            () => SetOpen("mailbox", true));
        Row("icon/etc/qstinfoic_1.png", "[Hệ thống] Chào mừng đến Con Đường Lam Vũ 3D!",
            "Năm thành, trăm nẻo đường, và không ai giục bạn. Thượng lộ bình an!", "Đã đọc",
            () => Tell("Chúc bạn phiêu lưu vui vẻ!"));
        Row("interface/underbar/ub_new_icon_collection.png", "[Thế Giới Lãng Quên] Sự kiện Bộ Sưu Tập",
            "Thu thập đủ 8 lá bùa trong Bộ sưu tập để nhận Vũ khí Nhật Ấn (+5) & 2,000,000 Vàng!", "Mở ngay", () => SetOpen("collection", true));

        void Row(string icon, string title, string about, string label, Action act) =>
            _owner.CreateSharedRowAction(list, UiSp(icon), title, about, label, act);
    }
}
