/*
 * Switches the stall between selling and being edited, and draws the greeting and the chat panel
 * with its visitors and total. SwitchStall first reads back what is being typed, then ends all
 * editing, changes the state and refreshes both booth and window. The greeting is either an input
 * or a plain picture, depending on _stallEditingGreeting. Chat lines go into the stall's own log,
 * which the next redraw shows.
 */
namespace Client;

// Opening the stall, greeting, and the talk before it.
sealed partial class StallWindow
{
    /// <summary>
    /// Set by the drawing methods while their input exists and null otherwise. Each one reads the
    /// input of the latest drawing, so it must be called before Content is cleared.
    /// </summary>
    Action? _readStallTitle, _readStallGreeting;   // what is being typed, while it is

    void SwitchStall()
    {
        if (CharData is not { } ch) return;
        // The title has to be stored before Open, which writes it into the talk, and before the
        // sign is refreshed with it.
        _readStallTitle?.Invoke();
        _readStallGreeting?.Invoke();
        (_stallEditingTitle, _stallEditingGreeting) = (false, false);
        // A question left over would let its buttons change listings after the stall has opened.
        _stallQuestion = null;
        if (_stall.IsOpen)
        {
            _stall.Close();
            _stall.Say("[Gian hàng] Chuyển sang trạng thái Đang sửa.");
            Tell("Gian hàng đã chuyển sang trạng thái Đang sửa.");
        }
        else if (_stall.Listings.Count == 0)
        {
            Tell("Hãy kéo ít nhất 1 vật phẩm từ Túi đồ vào ô Gian hàng trước khi Mở gian hàng!");
            _owner.SetWindowOpen("inv", true);
        }
        else
        {
            _stall.Open(ch.characterName);
            QelAudioManager.Instance.PlayStallOpen();
            Tell($"Đã mở Gian hàng: [{PlayerText.Name(PersonalStallTitle)}]!");
        }
        RefreshStallBoothVisual();
        RefreshStall();
    }

    void DrawGreeting(UiNode frame)
    {
        // Unlike the title, the greeting can also be edited while the stall sells.
        if (_stallEditingGreeting)
        {
            var input = MakeInput(frame, "StallGreetInp", new(41, -301), new(398, 28), "Nhập lời chào khách hàng...", StallGreeting,
                StallArt + "stl_slot_03.png", 80);
            _readStallGreeting = () =>
            {
                string typed = Trimmed(input);
                // An emptied input stores an empty greeting, which is shown as the placeholder; it
                // does not bring back the usual one as null does.
                if (typed != StallGreeting) _stall.Greeting = typed;   // the usual one follows the language
            };
        }
        else
        {
            _readStallGreeting = null;
            var slot = Pic(frame, "GreetSlot", new(41, -301), new(398, 28), StallArt + "stl_slot_03.png");
            var text = Words(slot, "Txt", new(10, -4), new(378, 20), "Chưa nhập lời chào...", new(0.86f, 0.9f, 0.94f));
            if (StallGreeting.Length > 0) Typed(text, StallGreeting);
            Press(slot, () => WriteGreeting(true));
        }
        SignButton(frame, "BtnGreetIcon", -301, "stl_wordbutton", "Sửa Lời chào Gian hàng", "Nhấn để nhập hoặc lưu thông báo chào khách.", () =>
        {
            // Stores the text before the flag is turned off, because RefreshStall reads the input
            // only while the flag is on.
            _readStallGreeting?.Invoke();
            WriteGreeting(!_stallEditingGreeting);
        });

        void WriteGreeting(bool begins)
        {
            EditStall(() => _stallEditingGreeting = begins);
            // The input is created by the redraw, so it can be found by name only after EditStall.
            TypeIn(Content, "StallGreetInp");
        }
    }

    void DrawStallChat(UiNode frame, QelSavedCharacter ch)
    {
        var chat = Box(frame, "StallChat", new(11, -333), new(428, 114), new(0.04f, 0.045f, 0.055f, 0.9f));
        QelWorldWindowsUI.AddEdgeFrame(chat, "interface/equipment/equip_window", 7);
        // The log holds up to 14 lines, of which the newest four fit here.
        Words(chat, "LogTxt", new(8, -6), new(292, 74), string.Join('\n', _stall.Talk.TakeLast(4)), new(0.86f, 0.9f, 0.94f), 9,
            TextAlign.UpperLeft);
        // Starts empty on each redraw, which is also how a sent line disappears from it.
        var input = MakeInput(chat, "StallChatInp", new(8, -84), new(236, 22), "Nhập tin nhắn gian hàng...", "", limit: 80);
        MakeTz4Btn(chat, "BtnSendStallChat", new(248, -84), new(52, 22), "Gửi", Send);
        input.Submitted += _ => Send();
        Box(chat, "ChatDiv", new(305, -5), new(6, 104), new(0.4f, 0.38f, 0.3f, 0.6f));
        // An open stall starts at 1, because Open lists the keeper himself.
        Words(chat, "VisHdr", new(315, -6), new(106, 16), $"Khách ({(_stall.IsOpen ? _stall.Visitors.Count : 0)})", PaleGold, 9, bold: true);
        var visitors = Words(chat, "VisList", new(315, -22), new(106, 42), "<color=#7d8594>Chưa mở bán</color>", Soft, 9, TextAlign.UpperLeft);
        if (_stall.IsOpen) Typed(visitors, string.Join('\n', _stall.Visitors.Select(visitor => "• " + visitor)));
        string coin = QelLocalization.CurrentLanguageInfo.code == "VI" ? "V" : "Vàng";   // only Vietnamese calls gold by a letter
        // Prices are for whole lots, so they are not multiplied by the counts: lots at 6,000 and
        // 15,000 make 21,000, whatever their quantities.
        Words(chat, "TotVal", new(315, -66), new(106, 16), $"{_stall.Listings.Sum(listing => listing.Price):N0} {coin}", new(1, 0.92f, 0.5f), 9,
            TextAlign.MiddleRight);
        MakeTz4Btn(chat, "BtnCloseStall", new(315, -84), new(106, 22), "Đóng gian hàng", () =>
        {
            SetOpen("stall", false);
            Tell("Đã đóng Gian hàng cá nhân.");
        }, fontSize: 10);

        void Send()
        {
            if (Trimmed(input) is not { Length: > 0 } text) return;
            _stall.Say($"<color=#ffe888>[{PlayerText.Name(ch.characterName)}]</color>: {PlayerText.Name(text)}");
            RefreshStall();
        }
    }
}
