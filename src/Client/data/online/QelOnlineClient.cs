namespace Client;

/// <summary>
/// The connection to the online service: login, the service's copies of the characters, the balance of the premium currency and the world
/// socket. Without a service everything else goes on: a login then ends in local mode, where requests answer at once and send nothing.
/// Callbacks and events come on the main thread; each callback comes exactly once.
/// </summary>
public sealed partial class QelOnlineClient : Component
{
    static QelOnlineClient? _instance;

    public static QelOnlineClient Instance => _instance ? _instance : new Node("QelOnlineClient").Add<QelOnlineClient>();

    /// <summary>Whether the client is there already; asking for <see cref="Instance"/> would make it.</summary>
    public static bool Exists => _instance;

    /// <summary>Empty = not logged in.</summary>
    public string AuthToken { get; private set; } = "";
    public string Username { get; private set; } = "";

    /// <summary>Of the service that let the account in last. The same name at another one is another account.</summary>
    public string ServiceAddress { get; private set; } = "";
    public int OrimBalance { get; private set; }
    public int OnlineCount { get; private set; } = 1;
    public bool IsAuthenticated => AuthToken.Length > 0;

    /// <summary>Played without a service. Not so after the service has ended the session.</summary>
    public bool IsLocalMode { get; private set; } = true;

    /// <summary>The service has ended the session.</summary>
    public bool HasSessionEnded => !IsLocalMode && !IsAuthenticated;

    public event Action<int, List<QelRemotePlayerState>>? OnSnapshotReceived;
    public event Action<QelRemotePlayerState>? OnPlayerJoined;
    public event Action<string>? OnPlayerLeft;
    public event Action<QelRemotePlayerState>? OnPlayerMoved;
    public event Action<QelRemotePlayerState>? OnPlayerEquipChanged;

    /// <summary>Channel, sender, guild, text.</summary>
    public event Action<int, string, string, string>? OnRemoteChatReceived;

    /// <summary>Balance, what was added (less than 0 when spent), message.</summary>
    public event Action<int, int, string>? OnOrimBalanceChanged;
    public event Action<int>? OnOnlineCountChanged;
    public event Action<string>? OnSystemMessageReceived;

    protected override void Created()
    {
        if (!IsTheOnly(ref _instance)) return;
        QelSaveProfileStore.Sync = QueueCloudSync;
        App.Quitting += DisconnectWebSocket;
    }

    protected override void Tick()
    {
        HandleIncoming();
        StartDueSync();
        KeepPurchases();
        KeepWorldSocket();
    }

    protected override void Destroyed()
    {
        App.Quitting -= DisconnectWebSocket;
        DisconnectWebSocket();
    }

    /// <summary>Address of the service without a slash at its end; empty when none is set up. Asked anew for each request.</summary>
    public static string ResolveServerOrigin()
    {
        string address = QelPatchUpdater.ResolveEffectiveGameApiUrl(QelPatchUpdater.LoadConfig()).Trim();
        if (QelPatchUpdater.IsPlaceholderOrEmptyUrl(address)) return "";
        address = address.TrimEnd('/');
        return address.Ends("/qel") ? address[..^4] : address;
    }

    /// <summary>Of the service that is used, or would be if it answered; empty when none is set up.</summary>
    public static string ConfiguredAddress => AddressOf(ResolveServerOrigin());

    /// <summary>A service's address by which it is known again, like "game.example:5080": over http and https it is the same.</summary>
    public static string AddressOf(string origin) =>
        Uri.TryCreate(origin, UriKind.Absolute, out var uri) ? uri.Authority + uri.AbsolutePath.TrimEnd('/') : "";

    static HttpRequest Post<T>(string address, T body, string token = "", double timeOut = 10) where T : class
    {
        using var text = FieldJson.Write(body);
        return token.Length == 0
            ? Http.Post(address, text.Bytes, "application/json", timeOut)
            : Http.Post(address, text.Bytes, "application/json", timeOut, ("Authorization", "Bearer " + token));
    }

    static bool HasNoAnswer(HttpRequest request) => request.Error != null || request.Status == 0;

    /// <summary>An address for the log: without a name and password that may stand in it.</summary>
    static string ForLog(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.UserInfo.Length > 0 ? address.Replace(uri.UserInfo + "@", "") : address;
}
