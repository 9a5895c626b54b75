/*
 * Builds the row with the channel pill, the field and the send button, and the popup that lists
 * the channels. Enter and the send button both end in Submit, which gets the raw text.
 * SetChatSendChannel is the one place that changes _channel, so the pill shows the channel that
 * the next line without a prefix goes to. TogglePopup handles this popup and the one for the
 * filters together, so both must be built before it is called.
 */
namespace Client;

// The line to type in, with the channel that it goes to.
sealed partial class ChatBox
{
    static readonly Color DarkPill = new(0.1f, 0.12f, 0.16f, 0.72f);

    InputField _field = null!;
    TextBlock _channelText = null!;
    Image _channelIcon = null!;
    UiNode _channelList = null!;

    void BuildInput(UiNode root)
    {
        // The row takes 5 to 28 from the bottom, just under the log, which ends at FieldHeight.
        // Inside it the pill ends at 74 and the field begins at 78; on the right the same gap of 4
        // lies before the button, which is 30 wide.
        var bar = Across(root, "ChatInputBar", 0, 5, 23, 6);
        var pill = new UiNode("ChanPill", bar);
        pill.SetAnchors(default, new(0, 1));
        pill.SetOffsets(default, new(74, 0));
        Dress(pill, "chat_pill_off", DarkPill);
        // The list is read at the click and not here, where it is still null: BuildChannelPopup
        // makes it at the end of this method.
        AddClick(pill, () => TogglePopup(_channelList));
        pill.Add<QelHudSimpleTooltip>().Configure(_hud, () => "Chọn kênh trò chuyện",
            () => "Chung, #Tổ đội, @Bang hội, %Liên minh, &Học viện, $Thì thầm, !Toàn cầu.");
        _channelIcon = AddQelSprite(UiNode.Hang(pill, "Ic", new(0, 0.5f), new(5, 0), new(11)), MobileHudSp("chat_ic_all"),
            Color.White, false);
        _channelText = Text(UiNode.Fill(pill, "Txt", 17, 0, 2, 0), "", 9, Color.White, TextAlign.MiddleCentre, bold: true);

        var field = UiNode.Fill(bar, "ChatInputField", 78, 0, 34, 0);
        Dress(field, "chat_input_capsule", new(0.03f, 0.04f, 0.055f, 0.88f));
        _field = QelUiFactory.AddInput(field, 8, 10, Color.White, 10, new(0.68f, 0.72f, 0.78f, 0.68f), false, 120,
            "Nhấn Enter để trò chuyện...");
        (_field.CaretColor, _field.SelectionColor) = (new(1, 0.9f, 0.48f), new(0.32f, 0.62f, 0.98f, 0.42f));
        _field.Submitted += Submit;

        var send = new UiNode("BtnSendChat", bar);
        send.SetAnchors(new(1, 0), Vector2.One);
        send.SetOffsets(new(-30, 0), default);
        Dress(send, "chat_send_pill", new(0.56f, 0.45f, 0.24f, 0.95f));
        AddQelSprite(Centred(send, "SendIc", new(13)), MobileHudSp("chat_ic_send"), new(1, 0.98f, 0.9f), false);
        send.Add<Button>().Clicked += () => Submit(_field.Value);   // clicks only when something was said
        send.Add<QelHudSimpleTooltip>().Configure(_hud, () => "Gửi tin nhắn (Enter)", () => "Gửi tin nhắn tới kênh đang chọn.");
        BuildChannelPopup(root);
    }

    static void Dress(UiNode node, string picture, Color otherwise) => FrontEnd.Show(node, MobileHudSlicedSp(picture, 9), otherwise);

    void BuildChannelPopup(UiNode root)
    {
        var popup = _channelList = UiNode.Hang(root, "ChatModePopup", default, new(6, 32), new(150, 174));
        popup.Add<Canvas>();
        popup.Add<Image>().Color = new(0.045f, 0.055f, 0.078f, 0.97f);
        AddGoldBorder(popup, new(0.75f, 0.6f, 0.28f, 0.85f));
        for (int i = 0; i < ChatChannel.All.Length; i++)
        {
            var (number, channel) = (i, ChatChannel.All[i]);
            var row = Across(popup, $"Mode_{i}", 1, -6 - 23 * i, 21, 6);
            Dress(row, "chat_pill_off", new(0.11f, 0.13f, 0.17f, 0.85f));
            AddQelSprite(UiNode.Hang(row, "Ic", new(0, 0.5f), new(6, 0), new(13)), MobileHudSp(channel.Icon), channel.Color, false);
            Text(UiNode.Fill(row, "Lbl", 24, 0, 4, 0), channel.Name, 10, channel.Color, TextAlign.MiddleLeft, bold: true);
            AddClick(row, () =>
            {
                // The channel comes first because Focus looks at it to decide whether to write the
                // last listener's name. The chosen tab stays as it is.
                SetChatSendChannel(number);
                TogglePopup(null);
                Focus();
            });
        }
        popup.SetActive(false);
    }

    /// <summary>Opens or closes one of the two; the other closes. Null closes both.</summary>
    void TogglePopup(UiNode? popup)
    {
        foreach (var each in (UiNode[])[_channelList, _filterList]) each.SetActive(ReferenceEquals(each, popup) && !each.IsActiveSelf);
    }

    /// <summary>
    /// Takes a place in ChatChannel.All; numbers outside are clamped. SelectChatTab passes its tab
    /// number, and Translate passes the current channel to write the pill's words anew.
    /// </summary>
    void SetChatSendChannel(int chan)
    {
        _channel = Math.Clamp(chan, 0, ChatChannel.All.Length - 1);
        var channel = ChatChannel.All[_channel];
        (_channelText.Text, _channelText.Color) = (channel.Pill, channel.Color);
        (_channelIcon.Sprite, _channelIcon.Color) = (MobileHudSp(channel.Icon), channel.Color);
        QelLocalization.MarkUiDirty();
    }

    /// <summary>Stands where the name of a listener belongs.</summary>
    static string SomeName => QelLocalization.TranslateUiText("Tên");

    /// <summary>
    /// With the listener An this is "$An ", without one it holds the word from SomeName. The blank
    /// at the end matters: EndOfListener finds the name by it, and Submit compares with the whole
    /// string to notice that nothing was added.
    /// </summary>
    string WhisperStart => $"${(_listener.Length > 0 ? _listener : SomeName)} ";

    /// <summary>
    /// Replaces whatever was typed, and shows the pattern even when there is no listener yet. Focus
    /// alone writes only a known name, and only into an empty field.
    /// </summary>
    void BeginWhisper()
    {
        SetChatSendChannel(ChatChannel.Whisper);
        _field.Value = WhisperStart;
        Focus();
    }

    /// <summary>The keyboard types into the chat from now on. Who whispers goes on with the same listener.</summary>
    public void Focus()
    {
        _field.Focus();
        if (_channel == ChatChannel.Whisper && _listener.Length > 0 && _field.Value.Length == 0) _field.Value = WhisperStart;
        // Comes after the name is written, so that typing goes on behind it.
        _field.CaretToEnd();
    }
}
