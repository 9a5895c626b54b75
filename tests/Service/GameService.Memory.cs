using System.Collections.Concurrent;
using System.Text.Json.Nodes;

namespace TestService;

// What outlives the service: accounts with their characters and Orim, not who is logged in.
public sealed partial class GameService
{
    static ConcurrentDictionary<string, Account> Remember(string? file)
    {
        var accounts = new ConcurrentDictionary<string, Account>(StringComparer.OrdinalIgnoreCase);
        if (!File.Exists(file)) return accounts;
        foreach (var (name, kept) in JsonNode.Parse(File.ReadAllText(file))!.AsObject())
        {
            var account = accounts[name] = new(name, TextOf(kept!["password"])) { Orim = (int)kept["orim"]! };
            foreach (var character in kept["characters"]!.AsArray()) account.Characters[TextOf(character!["characterName"])] = character.DeepClone();
        }
        return accounts;
    }

    /// <summary>Whole or not at all: the service may be killed at any moment.</summary>
    void WriteDown()
    {
        if (file == null) return;
        File.WriteAllText(file + ".new", new JsonObject(_accounts.Select(one => KeyValuePair.Create(one.Key, (JsonNode?)new JsonObject
        {
            ["password"] = one.Value.Password,
            ["orim"] = one.Value.Orim,
            ["characters"] = new JsonArray([.. one.Value.Characters.Values.Select(character => character.DeepClone())]),
        }))).ToJsonString());
        File.Move(file + ".new", file, overwrite: true);
    }
}
