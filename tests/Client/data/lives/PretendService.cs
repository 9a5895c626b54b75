using System.Net;

namespace Client.Tests.Lives;

/// <summary>An online service with one account and a bad memory, on a bad line. It answers inside the call, so a life takes no real time.</summary>
sealed class PretendService(Random dice, Action<string> tell)
{
    public const string Account = "lan";

    Dictionary<string, string> _heroes = NoHeroes(), _backup = NoHeroes();   // by name, as they were sent
    readonly HashSet<string> _taken = new(StringComparer.OrdinalIgnoreCase);   // by other accounts
    readonly List<Action> _late = [];
    string _token = "";
    int _moves, _logins;

    /// <summary>Nobody answers.</summary>
    public bool IsAway;

    /// <summary>Requests and answers get lost.</summary>
    public bool IsLineBad;

    public string Address => $"http://service{_moves}.example";

    static Dictionary<string, string> NoHeroes() => new(StringComparer.OrdinalIgnoreCase);

    /// <summary>What happens to services.</summary>
    public void Suffer()
    {
        switch (dice.Next(9))
        {
            case < 2:
                IsAway = !IsAway;
                tell(IsAway ? "the service is away" : "the service is back");
                break;
            case < 4:
                IsLineBad = !IsLineBad;
                tell(IsLineBad ? "the line gets bad" : "the line is good again");
                break;
            case 4:
                _token = "";
                tell("the service starts anew and knows no login any more");
                break;
            case 5:
                _backup = new(_heroes, _heroes.Comparer);
                tell("the service makes a backup");
                break;
            case 6 when dice.Next(2) == 0:
                _heroes = new(_backup, _backup.Comparer);
                tell($"the service falls back to its backup: {Names}");
                break;
            case 7 when _heroes.Count > 0:
                if (dice.Next(3) == 0) _heroes.Clear();
                else _heroes.Remove(_heroes.Keys.ElementAt(dice.Next(_heroes.Count)));
                tell($"the service forgets, and has left: {Names}");
                break;
            case 8 when _heroes.Values.Any(hero => !hero.Contains("\"level\":1,")):   // else nobody could tell it from another one
                _moves++;
                tell($"the service moves to {Address}");
                break;
        }
    }

    string Names => string.Join(", ", _heroes.Keys);

    /// <summary>Another account gets this name, if it is free.</summary>
    public void GiveAway(string name)
    {
        if (!_heroes.ContainsKey(name) && _taken.Add(name)) tell($"somebody else calls a hero {name}");
    }

    public HttpResponseMessage Answer(HttpRequestMessage asked)
    {
        string path = asked.RequestUri!.AbsolutePath, token = asked.Headers.Authorization?.Parameter ?? "";
        using var reader = new StreamReader(asked.Content!.ReadAsStream());
        string body = reader.ReadToEnd();
        if (IsAway || !Address.EndsWith(asked.RequestUri.Host)) throw new HttpRequestException(HttpRequestError.ConnectionError);
        if (_late.Count > 0 && dice.Next(2) == 0)
        {
            _late[0]();
            _late.RemoveAt(0);
        }
        switch (IsLineBad ? dice.Next(8) : 8)
        {
            case 0:
                tell($"  {path} doesn't arrive");
                throw new IOException();
            case 1:
                tell($"  {path} arrives late");
                _late.Add(() => Do(path, token, body));
                throw new IOException();
            case < 4:
                tell($"  {path} arrives, its answer doesn't");
                Do(path, token, body);
                throw new IOException();
            case 4:
                tell($"  {path} is refused");
                return new(HttpStatusCode.ServiceUnavailable);
        }
        var (status, text) = Do(path, token, body);
        return new(status) { Content = new StringContent(text) };
    }

    (HttpStatusCode, string) Do(string path, string token, string body)
    {
        if (path.EndsWith("login"))
        {
            if (FieldJson.Read<QelAuthRequestDto>(body)!.username != Account) return (HttpStatusCode.Unauthorized, """{"ok":false}""");
            _token = "t" + ++_logins;
            return (HttpStatusCode.OK, $$"""
                {"ok":true,"username":"{{Account}}","token":"{{_token}}","characters":[{{string.Join(',', _heroes.Values)}}]}
                """);
        }
        if (token != _token) return (HttpStatusCode.Unauthorized, "");
        string name = FieldJson.Read<QelSavedCharacter>(body)!.characterName;
        bool isFree = !_taken.Contains(name);
        if (isFree) _heroes[name] = body;
        return (HttpStatusCode.OK, isFree ? """{"ok":true}""" : """{"ok":false}""");
    }
}
