using System.Collections.Concurrent;
using System.Net;
using System.Text;
using System.Text.Json.Nodes;

namespace TestService;

/// <summary>
/// The online service in small: accounts, their characters and Orim, and a world in which those who share it see each other. All is kept in
/// memory. An account comes to be with its first login.
/// </summary>
public sealed partial class GameService(int port = 0) : LoopbackServer(port)
{
    const int FirstOrim = 1000;

    sealed class Account(string name, string password)
    {
        public readonly string Name = name, Password = password;

        /// <summary>By name.</summary>
        public readonly Dictionary<string, JsonNode> Characters = new(StringComparer.OrdinalIgnoreCase);
        public int Orim = FirstOrim;
    }

    readonly ConcurrentDictionary<string, Account> _accounts = new(StringComparer.OrdinalIgnoreCase), _byToken = new();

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
            if (path is "/api/auth/login" or "/api/auth/register") Close(context, 200, LogIn(body));
            else if (!_byToken.TryGetValue(request.Headers["Authorization"]?.Replace("Bearer ", "") ?? "", out var account))
                Close(context, 401, null);
            else if (Do(path, account, body) is { } done) Close(context, 200, done);
            else Close(context, 404, null);
        }
        catch (Exception e) when (e is HttpListenerException or ObjectDisposedException or IOException)
        {
            // The client has gone.
        }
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
        string token = Guid.NewGuid().ToString("N");
        _byToken[token] = account;
        lock (account)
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

    /// <summary>Null: there is no such request.</summary>
    static JsonObject? Do(string path, Account account, JsonNode body)
    {
        lock (account)
        {
            bool isOk = true;
            switch (path)
            {
                case "/api/characters/sync":
                    account.Characters[TextOf(body["characterName"])] = body;
                    break;
                case "/api/characters/delete":
                    account.Characters.Remove(TextOf(body["characterName"]));
                    break;
                case "/api/orim/spend":
                    int amount = (int?)body["amount"] ?? 0;
                    isOk = amount > 0 && amount <= account.Orim;
                    if (isOk) account.Orim -= amount;
                    break;
                default:
                    return null;
            }
            return new() { ["ok"] = isOk, ["message"] = isOk ? "" : "Không đủ Orim.", ["orimBalance"] = account.Orim };
        }
    }

    static string TextOf(JsonNode? node) => node?.ToString() ?? "";
}
