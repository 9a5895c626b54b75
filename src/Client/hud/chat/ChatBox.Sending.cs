/*
 * Takes a typed line to its channel and writes what others say into the log. Submit empties the
 * field, tries a command, lets ChatChannel.Read find the channel, asks Refusal, and only then
 * calls Say. Say hands the line to the online service where the channel calls for it and adds it
 * to the player's own log. Hear is the way in for lines of others. Both end in Add with
 * isPlayerChat set, so the words of players are not translated.
 */
namespace Client;

// Lines that the player sends, and those that come from others.
sealed partial class ChatBox
{
    const string Nameless = "Lữ Khách", WhisperSyntax = "Cú pháp Thì thầm: $TênNhânVật NộiDung";

    /// <summary>
    /// A place in ChatChannel.All. A prefix such as '#' chooses another channel for one message and
    /// leaves this as it is.
    /// </summary>
    int _channel;
    /// <summary>
    /// Whom the player whispered to last; empty before the first whisper. Hear does not change it.
    /// </summary>
    string _listener = "";

    string SpeakerName => _hud.CharData is { } character && !string.IsNullOrWhiteSpace(character.characterName) ? character.characterName : Nameless;

    /// <summary>Sends what was typed, or does what it commands.</summary>
    public void Submit(string? raw)
    {
        _field.EndEditing();
        _field.SetSilently("");
        string text = (raw ?? "").Trim();
        // The raw text is compared, since Trim has already taken the blank at the end of
        // WhisperStart.
        if (text.Length == 0 || raw == WhisperStart) return;
        // Behind the name that Enter has put there, only a command begins a line of its own: the rest is for him alone, whatever its first sign.
        string own = text.Begins(WhisperStart) ? text[WhisperStart.Length..].TrimStart() : text;
        // There is a first sign to look at: the trimmed text ends in something other than a blank,
        // while WhisperStart ends in one. With the listener An, "$An /x" is tried as the command
        // "/x", but "$An #x" stays a whisper to An. If TryCommand declines, the whole text goes on
        // as a message.
        if (own[0] == '/' && TryCommand(own)) return;
        (int channel, text) = ChatChannel.Read(text, _channel);
        // A prefix alone, such as "#", leaves nothing to send.
        if (text.Length == 0) return;
        if (Refusal(channel, text) is { } why) _hud.ShowToast(why, logToChat: true);
        else if (Say(channel, text)) QelAudioManager.Instance.PlayUiClick();
        else _field.SetSilently(raw!);   // to be sent again
    }

    /// <summary>
    /// Gives the reason why a line may not go, or null. For a whisper it also makes sure that a
    /// blank follows the name; Say cuts the text there without checking again.
    /// </summary>
    string? Refusal(int channel, string text) => channel switch
    {
        ChatChannel.Party when !_hud.MenuFeatures.HasActiveParty => "Bạn chưa tham gia Tổ đội nào!",
        ChatChannel.Guild when string.IsNullOrWhiteSpace(_hud.CharData?.guildName) => "Bạn chưa gia nhập Bang hội nào!",
        ChatChannel.Union when string.IsNullOrWhiteSpace(_hud.CharData?.guildName) => "Cần gia nhập Bang hội để trò chuyện kênh Liên minh!",
        ChatChannel.Academy when string.IsNullOrWhiteSpace(_hud.CharData?.academyName) => "Bạn chưa tạo hoặc tham gia Học viện nào!",
        ChatChannel.Whisper when ChatChannel.EndOfListener(text) is var end && (end < 0 || text[..end] == SomeName) => WhisperSyntax,
        _ => null,
    };

    /// <summary>
    /// False only when the service should have taken the line and did not; Submit then puts the
    /// text back into the field. Channels without IsSent, and every channel while not online, just
    /// write the line into the log and count as said.
    /// </summary>
    bool Say(int number, string text)
    {
        var (channel, target) = (ChatChannel.All[number], "");
        if (number == ChatChannel.Whisper)
        {
            int blank = ChatChannel.EndOfListener(text);
            (target, text) = (text[..blank], text[blank..].TrimStart());
        }
        bool isOnline = QelOnlineClient.Exists && !QelOnlineClient.Instance.IsLocalMode;   // also when the session has ended
        bool isSent = channel.IsSent && isOnline && QelOnlineClient.Instance.SendChat(number, text, target);
        if (channel.IsSent && !isSent && isOnline)
        {
            Answer(QelOnlineClient.Instance.HasSessionEnded
                ? "<color=#ff9a8c>Chưa gửi được tin nhắn: hãy đăng nhập lại.</color>"
                : "<color=#ff9a8c>Chưa gửi được tin nhắn: mất kết nối máy chủ.</color>");
            return false;
        }
        // Kept only after the failure above has been ruled out, so a whisper that did not go
        // leaves the former listener in place.
        if (target.Length > 0) _listener = target;
        string line = number == ChatChannel.Whisper
            ? $"<color={channel.LineColor}>{WhisperLine("→", target, text)}</color>"
            : channel.Line(SpeakerName, text);
        Add(channel.Tab, channel.Category, line, true);
        if (target.Length > 0 && _hud.CharData?.blockedPlayers.Contains(target, StringComparer.OrdinalIgnoreCase) == true)
            Answer("<color=#ff9a8c>Bạn đã chặn người này: bạn sẽ không thấy câu trả lời.</color>");
        if (number == ChatChannel.General) _hud.Order(player => player.ShowChatBubble(text, 4.5f));
        if (number == ChatChannel.Global) _hud.ShowNoticeBanner(Announcement(SpeakerName, text), "global", logToChat: true);
        return true;
    }

    static string Announcement(string name, string text) =>
        $"{QelLocalization.TranslateUiText("[Toàn cầu]")} {ChatChannel.Shown(name)}: {ChatChannel.Shown(text)}";

    /// <summary>
    /// The bracket opened in the translated part closes behind the name: "[Thì thầm → An]: chào".
    /// </summary>
    static string WhisperLine(string arrow, string name, string text) =>
        $"{QelLocalization.TranslateUiText("[Thì thầm " + arrow)} {ChatChannel.Shown(name)}]: {ChatChannel.Shown(text)}";

    /// <summary>Why a line has not arrived is read where it was typed.</summary>
    void Answer(string line) => Add(ChatChannel.All[_tab].Tab, "none", line, false);

    /// <summary>What another player said.</summary>
    public void Hear(int channel, string? sender, string? text)
    {
        if (string.IsNullOrWhiteSpace(text)) return;
        if (string.IsNullOrWhiteSpace(sender)) sender = Nameless;
        // Global and Guild keep their own tab, category and colour. Whispers get their own form,
        // and any other number, even one outside All, is shown like a general line. All is
        // therefore indexed only once the number is known to be one of the two. The copy made with
        // another colour leaves the table untouched.
        var general = ChatChannel.All[ChatChannel.General];
        var (tab, category, line) = channel switch
        {
            ChatChannel.Global or ChatChannel.Guild when ChatChannel.All[channel] is var known =>
                (known.Tab, known.Category, known.Line(sender, text)),
            ChatChannel.Whisper => ("all", "none", $"<color=#ff88d8>{WhisperLine("←", sender, text)}</color>"),
            _ => ("all", "none", (general with { LineColor = "#d8f3ff" }).Line(sender, text)),
        };
        Add(tab, category, line, true);
        if (channel == ChatChannel.Global) _hud.ShowNoticeBanner(Announcement(sender, text), "global", logToChat: false);
    }
}
