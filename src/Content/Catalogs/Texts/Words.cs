using System.Reflection;
using System.Text;

namespace GameData;

/// <summary>The names of the game in seven languages, word by word. A name is a word of the tables or made of several.</summary>
public static class Words
{
    /// <summary>In the order of the tables' columns: Vietnamese = English | German | Turkish | Korean | Chinese | Taiwanese | Japanese.</summary>
    public static readonly string[] Languages = ["EN", "DE", "TR", "KR", "CN", "TW", "JP"];

    /// <summary>Rows that say too little, and names that have a row already: their first one counts.</summary>
    internal static readonly List<string> Faults = [];

    static readonly Dictionary<string, string[]> Table = Read("names");

    static readonly Dictionary<string, string[]> Frames = Read("materials");

    // "~ Đồng = Bronze ~ | Bronze~": languages put what a thing is made of, or whom it fits, before or behind it.
    static readonly (string End, string[] Forms)[] Made =
        [.. Frames.Where(m => m.Key[0] == '~').Select(m => (m.Key[1..], m.Value)).OrderByDescending(m => m.Item1.Length)];

    // "Đuôi ~ = ~ Tail": what somebody leaves of himself.
    static readonly (string Start, string[] Forms)[] Left = [.. Frames.Where(m => m.Key[^1] == '~').Select(m => (m.Key[..^1], m.Value))];

    static readonly string[] Longest = [.. Table.Keys.OrderByDescending(k => k.Length)];

    static Dictionary<string, string[]> Read(string table)
    {
        var rows = new Dictionary<string, string[]>();
        using var text = new StreamReader(Assembly.GetExecutingAssembly().GetManifestResourceStream(table)!);
        for (int line = 1; text.ReadLine() is { } row; line++)
        {
            string[] sides = row.Split(" = "), forms = sides[^1].Split(" | ");
            if (sides.Length != 2 || forms.Length != Languages.Length) Faults.Add($"{table}.txt({line}): '{row}' is no name in all languages");
            else if (!rows.TryAdd(sides[0], forms)) Faults.Add($"{table}.txt({line}): '{sides[0]}' has a row already");
        }
        return rows;
    }

    /// <summary>The name in a language; `left` is what no word covers.</summary>
    public static string Say(string text, string language, out string left)
    {
        int column = Array.IndexOf(Languages, language);
        left = "";
        if (Table.TryGetValue(text, out var whole)) return whole[column];
        if (Made.FirstOrDefault(m => text.EndsWith(m.End, StringComparison.Ordinal)) is { End: { } end, Forms: var forms })
            return German.Join(forms[column], Say(text[..^end.Length], language, out left));
        foreach (var (start, frames) in Left)
            if (text.StartsWith(start, StringComparison.Ordinal) && Table.TryGetValue(text[start.Length..], out var owner))
                return frames[column].Replace("~", owner[column]);
        var said = new StringBuilder();
        for (int i = 0; i < text.Length;)
        {
            if (StandsAt(text, i, "Bậc "))   // "Bậc 3" is short everywhere: D3
            {
                said.Append('D');
                i += "Bậc ".Length;
            }
            else if (WordAt(text, i) is { } word)
            {
                said.Append(Table[word][column]);
                i += word.Length;
            }
            else
            {
                if (char.IsLetter(text[i]) && !"IVX".Contains(text[i])) left += text[i];
                said.Append(text[i++]);
            }
        }
        return said.ToString();
    }

    static string? WordAt(string text, int at) => at > 0 && char.IsLetter(text[at - 1]) ? null
        : Longest.FirstOrDefault(w => StandsAt(text, at, w) && (at + w.Length == text.Length || !char.IsLetter(text[at + w.Length])));

    static bool StandsAt(string text, int at, string word) => string.CompareOrdinal(text, at, word, 0, word.Length) == 0;
}
