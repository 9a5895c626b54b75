using System.Runtime.CompilerServices;

namespace Client;

/// <summary>
/// Reads the files of the folder "texts", which travel inside the program. Their columns are parted by tabs, "\n" stands for a line break, and
/// spaces at the ends of a text belong to it. A file that does not fit the others is a fault of the build and stops the program.
/// </summary>
static class TextTables
{
    const string ScreensFolder = "screens/";

    /// <summary>keys.tsv and the like: a heading, then a key and its eight texts in the order of the language ids.</summary>
    public static Dictionary<string, string[]> Keys(string file)
    {
        var keys = new Dictionary<string, string[]>(StringComparer.OrdinalIgnoreCase);
        foreach (string row in Rows(file).Skip(1))
        {
            string[] columns = row.Split('\t');
            keys.Add(columns[0], columns[1..]);
        }
        return keys;
    }

    /// <summary>phrases.XX.tsv: number, Vietnamese text, its translation; the same numbers and texts in each file.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]   // replacing it while it runs, its only time, takes longer than all the reading
    public static Dictionary<string, string[]> Phrases(QelLocalization.LanguageInfo[] languages)
    {
        List<string[]> phrases = [];
        foreach (var language in languages)
        {
            if (language.id == QelLocalization.SourceLanguage) continue;
            string file = $"phrases.{language.code}.tsv";
            int row = 0;
            foreach (string line in Rows(file))
            {
                if (language.id == 0) phrases.Add(new string[languages.Length]);
                if (row == phrases.Count || !TryTranslate(phrases[row], row + 1, language.id, line))
                    throw new InvalidDataException($"{file}:{row + 1}: the other languages have another text here");
                row++;
            }
            if (row < phrases.Count) throw new InvalidDataException($"{file}: {phrases.Count - row} texts are missing at the end");
        }

        var map = new Dictionary<string, string[]>(phrases.Count, StringComparer.OrdinalIgnoreCase);
        foreach (string[] phrase in phrases) map[phrase[QelLocalization.SourceLanguage]] = phrase;
        foreach (string[] phrase in Screens()) map.Add(phrase[QelLocalization.SourceLanguage], phrase);
        return map;
    }

    /// <summary>
    /// screens/….tsv: texts that a part of the program brings along, each in a file of its own. A heading, then rows of eight texts in the
    /// order of the language ids.
    /// </summary>
    static IEnumerable<string[]> Screens() =>
        from file in typeof(TextTables).Assembly.GetManifestResourceNames()
        where file.StartsWith(ScreensFolder, StringComparison.Ordinal)
        from row in Rows(file).Skip(1)
        select WithBreaks(row).Split('\t');

    /// <summary>Takes a language's text out of a line. False when the line belongs to another phrase.</summary>
    static bool TryTranslate(string[] phrase, int number, int language, string line)
    {
        int first = line.IndexOf('\t'), last = line.LastIndexOf('\t');
        if (first == last || !int.TryParse(line.AsSpan(0, first), out int written) || written != number) return false;
        var vietnamese = line.AsSpan()[(first + 1)..last];
        ref string source = ref phrase[QelLocalization.SourceLanguage];
        source ??= WithBreaks(vietnamese.ToString());
        if (!vietnamese.SequenceEqual(source) && WithBreaks(vietnamese.ToString()) != source) return false;
        phrase[language] = WithBreaks(line[(last + 1)..]);
        return true;
    }

    /// <summary>fragments.XX.tsv: a piece of a Vietnamese text and what takes its place.</summary>
    public static (string from, string to)[] Fragments(string language) =>
        [.. Rows($"fragments.{language}.tsv").Select(row => (row[..row.IndexOf('\t')], row[(row.IndexOf('\t') + 1)..]))];

    static string WithBreaks(string written) => written.Replace("\\n", "\n");

    static IEnumerable<string> Rows(string file)
    {
        var content = typeof(TextTables).Assembly.GetManifestResourceStream(file) ?? throw new InvalidDataException($"{file} is missing");
        using var rows = new StreamReader(content);
        while (rows.ReadLine() is { } row) yield return row;
    }
}
