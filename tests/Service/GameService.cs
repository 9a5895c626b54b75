using System.Collections.Concurrent;
using System.Net;
using System.Text;
using System.Text.Json.Nodes;

namespace TestService;

/// <summary>
/// The online service in small: accounts, their characters and Orim, and a world in which those who share it see each other. An account comes to
/// be with its first login. Without a file all is forgotten at the end.
/// </summary>
public sealed partial class GameService(int port = 0, string? file = null) : LoopbackServer(port)
{
    const int FirstOrim = 1000;

    static JsonObject Busy => new() { ["ok"] = false, ["message"] = "busy" };

    sealed class Account(string name, string password)
    {
        public readonly string Name = name, Password = password;

        /// <summary>By name.</summary>
        public readonly ConcurrentDictionary<string, JsonNode> Characters = new(StringComparer.OrdinalIgnoreCase);
        public int Orim = FirstOrim;
    }

    readonly ConcurrentDictionary<string, Account> _accounts = Remember(file), _byToken = new();

    /// <summary>
    /// Paths that go wrong: the status that is answered instead, 0 to break off without an answer, 200 to say "busy", and whether what was asked is
    /// done all the same.
    /// </summary>
    public ConcurrentDictionary<string, (int Status, bool IsDone)> Troubles { get; } = new();

    protected override async Task Answer(HttpListenerContext context)
    {
        var request = context.Request;
        try
        {
            if (request.IsWebSocketRequest)
            {
                if (_byToken.TryGetValue(request.QueryString["token"] ?? "", out var visitor)) await Welcome(context, visitor);
                else Close(context, 401, null);
                return;
            }
            using var reader = new StreamReader(request.InputStream, Encoding.UTF8);
            string text = await reader.ReadToEndAsync();
            var body = text.Length > 0 ? JsonNode.Parse(text)! : new JsonObject();
            string path = request.Url!.AbsolutePath;
            if (path == "/trouble")
            {
                Close(context, 200, MakeTrouble(request.QueryString));
                return;
            }
            if (Troubles.TryGetValue(path, out var trouble))
            {
                if (trouble.IsDone && AccountOf(request) is { } asking) Do(path, asking, body);
                if (trouble.Status > 0) Close(context, trouble.Status, trouble.Status == 200 ? Busy : null);
                else BreakOff(context);
                return;
            }
            if (path is "/api/auth/login" or "/api/auth/register") Close(context, 200, LogIn(body));
            else if (AccountOf(request) is not { } account) Close(context, 401, null);
            else if (Do(path, account, body) is { } done) Close(context, 200, done);
            else Close(context, 404, null);
        }
        catch (Exception e) when (e is HttpListenerException or ObjectDisposedException or IOException)
        {
            // The client has gone.
        }
    }

    Account? AccountOf(HttpListenerRequest request) =>
        _byToken.GetValueOrDefault(request.Headers["Authorization"]?.Replace("Bearer ", "") ?? "");

    /// <summary>
    /// For who plays with the service: /trouble?path=/api/characters/sync&amp;status=401&amp;done=no; without a status all is well again.
    /// </summary>
    JsonObject MakeTrouble(System.Collections.Specialized.NameValueCollection asked)
    {
        string path = asked["path"] ?? "";
        if (int.TryParse(asked["status"], out int status)) Troubles[path] = (status, asked["done"] == "yes");
        else Troubles.TryRemove(path, out _);
        return new(Troubles.Select(one => KeyValuePair.Create(one.Key, (JsonNode?)$"{one.Value.Status}, done: {one.Value.IsDone}")));
    }

    static void Close(HttpListenerContext context, int status, JsonNode? body)
    {
        context.Response.StatusCode = status;
        context.Response.Close(Encoding.UTF8.GetBytes(body?.ToJsonString() ?? ""), willBlock: true);
    }

    /// <summary>The token of a new login.</summary>
    public string LogIn(string name, string password) => TextOf(LogIn(new JsonObject { ["username"] = name, ["password"] = password })["token"]);

    JsonObject LogIn(JsonNode body)
    {
        string name = TextOf(body["username"]), password = TextOf(body["password"]);
        var account = _accounts.GetOrAdd(name, _ => new(name, password));
        if (name.Length == 0 || account.Password != password) return new() { ["ok"] = false, ["message"] = "Sai tài khoản hoặc mật khẩu." };
        EndSessionsOf(account);
        string token = Guid.NewGuid().ToString("N");
        _byToken[token] = account;
        lock (_accounts)
        {
            return new()
            {
                ["ok"] = true,
                ["username"] = account.Name,
                ["token"] = token,
                ["orimBalance"] = account.Orim,
                ["onlineCount"] = _visitors.Count,
                ["characters"] = new JsonArray([.. account.Characters.Values.Select(character => character.DeepClone())]),
            };
        }
    }

    /// <summary>One machine plays at a time: saves of another one would undo what is played here.</summary>
    void EndSessionsOf(Account account)
    {
        foreach (var (token, owner) in _byToken) if (owner == account) _byToken.TryRemove(token, out _);
        foreach (var visitor in _visitors.Keys) if (visitor.Account == account) _ = visitor.Send(new() { ["type"] = "kicked" });
    }

    /// <summary>Null: there is no such request.</summary>
    JsonObject? Do(string path, Account account, JsonNode body)
    {
        lock (_accounts)
        {
            string name = TextOf(body["characterName"]), message = "";
            bool isOk = true;
            switch (path)
            {
                case "/api/characters/sync":
                    isOk = !_accounts.Values.Any(other => other != account && other.Characters.ContainsKey(name));   // the name is taken
                    if (isOk) account.Characters[name] = CharacterFields.Keep(body);
                    break;
                case "/api/characters/delete":
                    account.Characters.TryRemove(name, out _);
                    break;
                case "/api/orim/spend":
                    int amount = (int?)body["amount"] ?? 0;
                    isOk = amount > 0 && amount <= account.Orim;
                    if (isOk) account.Orim -= amount;
                    else message = "Không đủ Orim.";
                    break;
                default:
                    return null;
            }
            WriteDown();
            return new() { ["ok"] = isOk, ["message"] = message, ["orimBalance"] = account.Orim };
        }
    }

    static string TextOf(JsonNode? node) => node?.ToString() ?? "";
}
