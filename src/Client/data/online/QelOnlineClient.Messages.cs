namespace Client;

// What the service and the others tell us.
public sealed partial class QelOnlineClient
{
    const int LongestWords = 400;

    /// <summary>What the service says to the player. To translate and lay out a text of any length would stop the game.</summary>
    static string Words(string told) => PlayerText.Cut(told, LongestWords, "...");

    void DispatchIncomingMessage(QelWsBaseMsg m)
    {
        switch (m.type)
        {
            case "chat":
                OnRemoteChatReceived?.Invoke(m.channel, m.sender, m.guildName, m.text);
                break;
            case "join" when m.player != null:
                OnPlayerJoined?.Invoke(m.player);
                break;
            case "move":
                OnPlayerMoved?.Invoke(m);
                break;
            case "equip" when m.player != null:
                OnPlayerEquipChanged?.Invoke(m.player);
                break;
            case "leave" when m.characterName.Length > 0:
                OnPlayerLeft?.Invoke(m.characterName);
                break;
            case "kicked":
                EndSession(m.reason.Length > 0 ? Words(m.reason) : "Phiên đăng nhập đã bị ngắt kết nối.");
                break;
            case "system" when m.text.Length > 0:
                OnSystemMessageReceived?.Invoke(Words(m.text));
                break;
            case "snapshot":
                OnlineCount = Math.Max(m.onlineCount, 1);
                ApplyAuthoritativeOrim(m.orimBalance, 0, null);
                OnOnlineCountChanged?.Invoke(OnlineCount);
                OnSnapshotReceived?.Invoke(m.cityId, m.players);
                break;
            case "orim_update":
                HearTopUp(m.orimBalance, m.addedOrim, Words(m.message));
                break;
            case "online_count":
                OnlineCount = Math.Max(m.count, 1);
                OnOnlineCountChanged?.Invoke(OnlineCount);
                break;
            case "rates_update" when m.rates != null:
                QelServerRates.ApplyDto(m.rates, true);
                OnSystemMessageReceived?.Invoke($"[Máy chủ Orvane] Tỉ lệ mới: EXP {QelServerRates.ExpRate:F1}x • " +
                    $"SP {QelServerRates.SpRate:F1}x • Rớt đồ {QelServerRates.EquipDropRate:F1}x");
                break;
        }
    }

    /// <summary>The service wants to hear no more from this login. The game goes on alone, and the next login brings it what was played.</summary>
    void EndSession(string reason)
    {
        DisconnectWebSocket();
        AuthToken = "";
        _pendingSyncs.Clear();
        OnSystemMessageReceived?.Invoke(reason);
        RemindOfLogin();
    }

    /// <summary>Also told to who enters the world again after the end of his session: he will be alone there.</summary>
    internal void RemindOfLogin()
    {
        OnSystemMessageReceived?.Invoke("Tiến trình vẫn được giữ trên máy này. Hãy đăng nhập lại để chơi trực tuyến.");
        _nextWarningAt = _nextReminderAt = Clock.UnscaledNow + WarningPause;
    }
}
