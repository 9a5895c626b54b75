namespace Client;

// Logging in, or going on without a service.
public sealed partial class QelOnlineClient
{
    const string ServiceServer = "Orvane";
    const double LongestPayment = 10;   // seconds that a login waits for an answer to the account before

    /// <summary>The last login replaced characters that no service has as they were. Only the copy of the profile still holds them.</summary>
    public bool HasPutHeroesAside { get; private set; }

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
        string origin = ResolveServerOrigin();
        if (origin.Length == 0)
        {
            if (mayGoOffline)
            {
                Log.Info("[QelOnlineClient] No server origin configured — continuing in local offline mode.");
                LeaveAccount("");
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
            if (mayGoOffline) LeaveAccount("");
            onDone?.Invoke(mayGoOffline, mayGoOffline
                ? "Máy chủ đang bảo trì — tạm vào chế độ cục bộ."
                : "Không thể kết nối máy chủ Orvane. Vui lòng kiểm tra kết nối mạng.");
            yield break;
        }

        var answer = FieldJson.TryRead<QelAuthResponseDto>(request.Text);
        if (answer is not { ok: true, token.Length: > 0 })
        {
            onDone?.Invoke(false,
                answer is { message.Length: > 0 } ? Words(answer.message) : $"Lỗi đăng nhập (HTTP {request.Status}). Hãy thử lại sau ít phút.");
            yield break;
        }

        answer.characters = [.. answer.characters.DistinctBy(c => c.characterName, StringComparer.OrdinalIgnoreCase)];   // or two would share things
        var store = QelSaveProfileStore.Store;
        var characters = ServiceCopies.Merge(store, answer.characters,
            IsHis(store.lastLoginId) && (store.serviceAccount.Length == 0 || IsHis(store.serviceAccount)));
        if (ServiceCopies.Drops(store, characters, answer.characters) && !QelSaveProfileStore.KeepCopy(store, "login"))
        {
            onDone?.Invoke(false, "Không còn chỗ để giữ bản sao nhân vật trên máy này. Hãy giải phóng ổ đĩa rồi đăng nhập lại.");
            yield break;
        }
        HasPutHeroesAside = ServiceCopies.LeavesUnsent(store, characters);
        LeaveAccount(answer.token);
        TakeOverAccount(answer, password, characters);
        Log.Info($"[QelOnlineClient] Authenticated '{Username}' on {ForLog(origin)} " +
            $"(chars={answer.characters.Count}, orim={OrimBalance}, online={OnlineCount})");
        onDone?.Invoke(true, Words(answer.message));

        bool IsHis(string id) => id.Length > 0 && (id.Is(username) || id.Is(answer.username));
    }

    /// <summary>Nothing of the account before may reach the next one.</summary>
    void LeaveAccount(string nextToken)
    {
        DisconnectWebSocket();
        _outbox.Clear();
        _incomingQueue.Clear();
        _pendingSyncs.Clear();
        _syncDueTime = -1;
        _activeWorldChar = null;
        AuthToken = nextToken;
        IsLocalMode = !IsAuthenticated;
    }

    /// <summary>The service's characters replace the local ones, except where these are known to be newer: the service gets them now.</summary>
    void TakeOverAccount(QelAuthResponseDto answer, string password, List<QelSavedCharacter> characters)
    {
        Username = answer.username;
        OrimBalance = Math.Max(answer.orimBalance, 0);
        OpenPurchase?.Hear(answer.orimBalance);
        OnlineCount = Math.Max(answer.onlineCount, 1);

        var store = QelSaveProfileStore.Store;
        store.lastLoginId = store.serviceAccount = answer.username;
        store.lastPassword = Secrets.Protect(password);
        store.selectedServer = ServiceServer;
        store.characters = characters;
        store.serviceCopies.RemoveAll(known => !answer.characters.Exists(theirs => theirs.characterName == known.characterName));
        foreach (var theirs in answer.characters)
            ServiceCopies.Add(store, theirs.characterName, ServiceCopies.FingerprintOf(theirs), isConfirmed: true);
        foreach (var character in characters)
        {
            character.orimBalance = OrimBalance;
            if (!answer.characters.Contains(character)) QueueCloudSync(character);
        }
        QelSaveProfileStore.SaveLocalOnly();
    }
}
