namespace Client;

// Logging in, or going on without a service.
public sealed partial class QelOnlineClient
{
    const string ServiceServer = "Orvane";
    const double LongestPayment = 10;   // seconds that a login waits for an answer to the account before

    public void LoginAsync(string username, string password, Action<bool, string>? onDone) =>
        Authenticate("/api/auth/login", username, password, QelPatchUpdater.LoadConfig().allowOfflineFallback, onDone);

    public void RegisterAsync(string username, string password, Action<bool, string>? onDone) =>
        Authenticate("/api/auth/register", username, password, false, onDone);

    void Authenticate(string path, string username, string password, bool mayGoOffline, Action<bool, string>? onDone) =>
        Routines.Start(this, Authentication(path, username, password, mayGoOffline, onDone));

    IEnumerator<Wait> Authentication(string path, string username, string password, bool mayGoOffline, Action<bool, string>? onDone)
    {
        double patience = Clock.UnscaledNow + LongestPayment;
        while (_isPaying && Clock.UnscaledNow < patience) yield return Wait.Frame;   // the goods follow
        SendPendingSyncs();   // under the account that they belong to
        string origin = ResolveServerOrigin(), service = AddressOf(origin);
        if (origin.Length == 0)
        {
            if (mayGoOffline)
            {
                Log.Info("[QelOnlineClient] No server origin configured — continuing in local offline mode.");
                GoOffline(username, service);
            }
            onDone?.Invoke(mayGoOffline, mayGoOffline ? "Chế độ cục bộ" : "Chưa cấu hình địa chỉ máy chủ game.");
            yield break;
        }
        if (origin.Begins("http:") && Uri.TryCreate(origin, UriKind.Absolute, out var address) && !address.IsLoopback)
            Log.WarnOnce("login in clear", $"[QelOnlineClient] {ForLog(origin)} is not encrypted: passwords travel in clear.");

        using var request = Post(origin + path, new QelAuthRequestDto { username = username, password = password });
        yield return Wait.For(request);
        if (HasNoAnswer(request) || request.Status >= 502)
        {
            Log.Warn($"[QelOnlineClient] {path} unreachable ({request.Problem}). allowOfflineFallback={mayGoOffline}");
            if (mayGoOffline) GoOffline(username, service);
            onDone?.Invoke(mayGoOffline, mayGoOffline
                ? "Máy chủ đang bảo trì — tạm vào chế độ cục bộ."
                : "Không thể kết nối máy chủ Orvane. Vui lòng kiểm tra kết nối mạng.");
            yield break;
        }

        var answer = FieldJson.TryRead<QelAuthResponseDto>(request.Text);
        if (answer is not { ok: true, token.Length: > 0 })
        {
            onDone?.Invoke(false, answer is { message.Length: > 0 } ? Words(answer.message) : $"Lỗi đăng nhập (HTTP {request.Status}).");
            yield break;
        }

        if (answer.username.Length == 0) answer.username = username;
        answer.characters = [.. answer.characters.DistinctBy(c => c.characterName, StringComparer.OrdinalIgnoreCase)];   // or two would share things
        var store = QelSaveProfileStore.Store;
        if (!store.serviceLogins.Exists(one => one.account.Is(answer.username) && one.typed.Is(username)))
            store.serviceLogins.Add(new() { account = answer.username, typed = username });
        var leaving = WaitingHeroes.MakeRoom(store, username, service);
        foreach (var known in store.serviceCopies) known.BelongTo(answer.username, service);
        var characters = ServiceCopies.Merge(store, answer.characters);
        var dropped = ServiceCopies.Dropped(store, characters, answer.characters);
        if (dropped.Count > 0 && !QelSaveProfileStore.KeepCopy(store, "login"))
        {
            onDone?.Invoke(false, "Không còn chỗ để giữ bản sao nhân vật trên máy này. Hãy giải phóng ổ đĩa rồi đăng nhập lại.");
            yield break;
        }
        HeroNews.Clear();
        if (dropped.Find(hero => !ServiceCopies.AreUpToDate(store, hero)) is { } overtaken) TellOfOvertaken(overtaken);
        TellOfOtherServices(leaving, service);
        if (leaving.Find(one => !one.copies.AreKept && !one.copies.AreAtOther(service)) is { } neverSent) TellOfNeverSent(neverSent);
        TellOfHidden(characters);
        LeaveAccount(answer.token);
        TakeOverAccount(answer, service, password, characters);
        Log.Info($"[QelOnlineClient] Authenticated '{Username}' on {ForLog(origin)} " +
            $"(chars={answer.characters.Count}, orim={OrimBalance}, online={OnlineCount})");
        onDone?.Invoke(true, Words(answer.message));
    }

    /// <summary>Without the service the name alone tells whose heroes come.</summary>
    void GoOffline(string username, string service)
    {
        LeaveAccount("");
        var store = QelSaveProfileStore.Store;
        var leaving = WaitingHeroes.MakeRoom(store, username, service);
        HeroNews.Clear();
        TellOfOtherServices(store.characters.Count > 0 ? leaving : store.waiting, service);
        if (HeroNews.Count == 0 && store is { characters: [], waiting: [.., var other] }) TellOfOtherAccount(other);
        TellOfHidden(store.characters);
    }

    /// <summary>Nothing of the account before may reach the next one.</summary>
    void LeaveAccount(string nextToken)
    {
        DisconnectWebSocket();
        _outbox.Clear();
        _incomingQueue.Clear();
        _pendingSyncs.Clear();
        _objections.Clear();
        _syncDueTime = -1;
        _activeWorldChar = null;
        AuthToken = nextToken;
        IsLocalMode = !IsAuthenticated;
    }

    /// <summary>The service's characters replace the local ones, except where these are known to be newer: the service gets them now.</summary>
    void TakeOverAccount(QelAuthResponseDto answer, string address, string password, List<QelSavedCharacter> characters)
    {
        (Username, ServiceAddress) = (answer.username, address);
        OrimBalance = Math.Max(answer.orimBalance, 0);
        SettlePurchases(answer.orimBalance);
        OnlineCount = Math.Max(answer.onlineCount, 1);

        var store = QelSaveProfileStore.Store;
        store.lastLoginId = answer.username;
        store.lastPassword = Secrets.Protect(password);
        store.selectedServer = ServiceServer;
        store.characters = characters;
        WaitingHeroes.SendHome(store);
        store.serviceCopies.RemoveAll(known => !characters.Exists(one => one.characterName.Is(known.characterName)));
        foreach (var one in store.waiting) if (one.copies.address.Length == 0) one.copies.address = address;   // as with old purchases
        foreach (var theirs in answer.characters)
        {
            var copies = ServiceCopies.Of(store, theirs.characterName).BelongTo(Username, address);
            if (characters.Contains(theirs)) copies.Replace(HeroFingerprint.Of(theirs));
            else copies.Confirm(HeroFingerprint.Of(theirs));
        }
        foreach (var character in characters)
        {
            character.orimBalance = OrimBalance;
            if (answer.characters.Contains(character)) DeliverAgainTo(character);
            else QueueCloudSync(character);
        }
        QelSaveProfileStore.SaveLocalOnly();
    }
}
