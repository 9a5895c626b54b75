namespace Client;

/// <summary>
/// The other players of the same city, as the online service tells of them: where they go, what they wear and say. What they send may be
/// anything; nothing of it is trusted. Tells them in turn what the own player does.
/// </summary>
public sealed partial class QelRemotePlayerManager : Component
{
    const double ForgottenAfter = 8;   // seconds without a connection

    QelWorldManager _world = null!;
    bool _subscribed;
    double _lastNewsAt, _arrivedAt;
    int _shownOrim;

    /// <summary>At each arrival in a city: whoever is there will be told anew.</summary>
    public void Bind()
    {
        _arrivedAt = Clock.UnscaledNow;
        Subscribe();
        ClearAllRemotePlayers();
    }

    QelWorldHudUI Hud => _world.Hud;
    QelSavedCharacter? Hero => _world.CharData;

    void Subscribe()
    {
        if (_subscribed) return;
        _subscribed = true;
        var online = QelOnlineClient.Instance;
        online.OnSnapshotReceived += HandleSnapshot;
        online.OnPlayerJoined += HandlePlayerJoined;
        online.OnPlayerLeft += HandlePlayerLeft;
        online.OnPlayerMoved += HandlePlayerMoved;
        online.OnPlayerEquipChanged += HandlePlayerEquipChanged;
        online.OnRemoteChatReceived += HandleRemoteChat;
        online.OnOrimBalanceChanged += HandleOrimChanged;
        online.OnSystemMessageReceived += HandleSystemMessage;
    }

    void Unsubscribe()
    {
        if (!_subscribed || !QelOnlineClient.Exists) return;
        _subscribed = false;
        var online = QelOnlineClient.Instance;
        online.OnSnapshotReceived -= HandleSnapshot;
        online.OnPlayerJoined -= HandlePlayerJoined;
        online.OnPlayerLeft -= HandlePlayerLeft;
        online.OnPlayerMoved -= HandlePlayerMoved;
        online.OnPlayerEquipChanged -= HandlePlayerEquipChanged;
        online.OnRemoteChatReceived -= HandleRemoteChat;
        online.OnOrimBalanceChanged -= HandleOrimChanged;
        online.OnSystemMessageReceived -= HandleSystemMessage;
    }

    protected override void Created() => _world = Node.Need<QelWorldManager>();

    protected override void Tick()
    {
        if (Hero is not { } hero) return;
        double now = Clock.UnscaledNow;
        if (QelOnlineClient.Exists && QelOnlineClient.Instance.IsWebSocketConnected)
        {
            _lastNewsAt = now;
            TellOthers(hero, now);
        }
        else if (_lastNewsAt > 0 && now - _lastNewsAt > ForgottenAfter)
        {
            _lastNewsAt = 0;
            KeepOnly([]);   // nobody knows any more what they do
        }
        ShowParty(now);
        MoveAvatars(now);
    }

    protected override void Destroyed()
    {
        Unsubscribe();
        ClearAllRemotePlayers();
        Destroy(_remoteRoot);
    }

    void HandleRemoteChat(int channel, string sender, string guildName, string text)
    {
        if (Hero is not { } hero || hero.blockedPlayers.Contains(sender, StringComparer.OrdinalIgnoreCase)) return;
        if (channel == ChatChannel.Whisper && !QelWorldWindowsUI.OptCommWhisper) return;
        Hud.AppendRemoteChat(channel, sender, guildName, text);
        if (_avatars.TryGetValue(sender, out var avatar)) avatar.Plate?.ShowRemoteChatBubble(text);
    }

    void HandleOrimChanged(int newOrim, int addedOrim, string message)
    {
        if (newOrim != _shownOrim && addedOrim >= 0) Hud.RefreshOpenWindowsIfAny();   // the mall tells what one can pay for
        _shownOrim = newOrim;
        if (addedOrim < 1) return;
        if (message.Length == 0) message = $"Nạp thành công +{addedOrim:N0} Orim! Số dư hiện tại: {newOrim:N0} Orim.";
        Hud.ShowNoticeBanner(message, "system", logToChat: true);
        Hud.ShowToast(message, logToChat: true);
        QelAudioManager.Instance.PlayUiOpen();
    }

    void HandleSystemMessage(string msg)
    {
        if (msg.Length > 0) Hud.ShowNoticeBanner(msg, "system", logToChat: true);
    }
}
