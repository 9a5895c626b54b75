using System.Reflection;
using System.Text.RegularExpressions;

namespace GameData;

/// <summary>
/// The tables in which each Vietnamese sentence of the data has its row with all other languages. The interface reads the same ones; here they tell
/// what is missing, and what the words of a skill promise.
/// </summary>
static partial class Sentences
{
    static readonly string[] Languages = ["KR", "CN", "TW", "JP", "EN", "VI", "DE", "TR"];
    static readonly int Vietnamese = Array.IndexOf(Languages, "VI"), English = Array.IndexOf(Languages, "EN");

    /// <param name="Key">The Vietnamese sentence, with {0} for a number or name; in the table of quests their ids.</param>
    /// <param name="Texts">In all languages.</param>
    sealed record Row(string Key, string[] Texts)
    {
        readonly Regex? _pattern = Key.Contains("{0}") ? new($"^{Place().Replace(Regex.Escape(Key), "(.+)")}$") : null;

        /// <summary>With what it says in place of {0}; none if the sentence is another one.</summary>
        public IEnumerable<string>? Says(string text) =>
            text == Key ? [] : _pattern?.Match(text) is { Success: true } said ? said.Groups.Values.Skip(1).Select(part => part.Value) : null;
    }

    [GeneratedRegex(@"\\\{\d\}")]
    private static partial Regex Place();

    static Row[] Read(string table)
    {
        using var text = new StreamReader(Assembly.GetExecutingAssembly().GetManifestResourceStream(table)!);
        bool hasKeys = text.ReadLine()!.StartsWith("key");
        return [.. text.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries).Select(line => line.Split('\t'))
            .Select(row => hasKeys ? new Row(row[0], row[1..]) : new(row.ElementAtOrDefault(Vietnamese) ?? "", row))];
    }

    static readonly Lazy<Dictionary<string, string>> OfSkills = new(() => Read("skills.tsv").ToDictionary(row => row.Key, row => row.Texts[English]));

    public static string OfSkill(string vietnamese) => OfSkills.Value.GetValueOrDefault(vietnamese, "");

    /// <summary>Sentences without a row, rows without a language, and rows that nobody says any more.</summary>
    public static IEnumerable<string> Findings() =>
    [
        .. In("items.tsv", Items.All.Select(item => (item.desc, item.code))),
        .. In("skills.tsv", SkillBook.All.Select(skill => (skill.desc, skill.baseCode))),
        .. In("people.tsv", People.All(new()).Select(person => (person.greeting, person.code))),
        .. In("quests.tsv", Quests.All.Select(quest => ($"{quest.id}", quest.code))),
    ];

    static IEnumerable<string> In(string table, IEnumerable<(string Text, string Record)> said)
    {
        var rows = Read(table);
        var heard = new HashSet<string>();
        foreach (var (text, record) in said.Where(one => one.Text != "").DistinctBy(one => one.Text))
        {
            var (row, parts) = rows.Select(row => (row, Parts: row.Says(text))).FirstOrDefault(one => one.Parts != null);
            if (parts == null) yield return $"{table} has no row for '{text}' ({record})";
            else heard.UnionWith([row.Key, .. parts]);
        }
        foreach (var row in rows)
        {
            if (!heard.Any(text => row.Says(text) != null)) yield return $"{table}: nobody says '{row.Key}' any more";
            string[] silent = [.. Languages.Where((language, i) => language != "VI" && row.Texts.ElementAtOrDefault(i) is null or "")];
            if (silent.Length > 0) yield return $"{table}: '{row.Key}' says nothing in {string.Join(", ", silent)}";
        }
    }
}
