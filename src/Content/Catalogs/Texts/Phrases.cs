namespace GameData;

/// <summary>Whole sentences that the interface translates by its phrase table: rows to add there.</summary>
public static class Phrases
{
    /// <summary>Vietnamese, and the others in the order of <see cref="Words.Languages"/>.</summary>
    public static readonly IReadOnlyDictionary<string, string[]> All = Words.Read("phrases");

    public static bool Has(string line) => All.ContainsKey(line);

    /// <summary>One file a language in the form of the phrase table: number, Vietnamese, translation.</summary>
    public static void Write(string folder, int first)
    {
        Directory.CreateDirectory(folder);
        foreach (var (column, language) in Words.Languages.Index())
        {
            var lines = All.Select((p, n) => $"{first + n}\t{p.Key}\t{p.Value[column]}");
            File.WriteAllLines(Path.Combine(folder, $"phrases.{language}.tsv"), lines);
        }
    }
}
