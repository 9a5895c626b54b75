using System.IO.Compression;
using System.Runtime.CompilerServices;
using System.Text;

namespace Client;

/// <summary>
/// Reads the files of the folder "texts" out of the program. Their columns are parted by tabs, "\n" stands for a line break, and spaces at
/// the ends of a text belong to it. A file that does not fit the others is a fault of the build and stops the program.
/// </summary>
sealed class TextTables : IDisposable
{
    readonly ZipArchive _files = new(typeof(TextTables).Assembly.GetManifestResourceStream("texts.zip")!, ZipArchiveMode.Read);

    public void Dispose() => _files.Dispose();

    /// <summary>keys.tsv and the like: a heading, then a key and its eight texts in the order of the language ids.</summary>
    public Dictionary<string, string[]> Keys(string file)
    {
        var keys = new Dictionary<string, string[]>(StringComparer.OrdinalIgnoreCase);
        foreach (string row in Read(file).Split('\n', StringSplitOptions.RemoveEmptyEntries).Skip(1))
        {
            string[] columns = row.Split('\t');
            keys.Add(columns[0], columns[1..]);
        }
        return keys;
    }

    /// <summary>phrases.XX.tsv: number, Vietnamese text, its translation; the same numbers and texts in each file.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]   // replacing it while it runs, its only time, takes longer than all the reading
    public Dictionary<string, string[]> Phrases(QelLocalization.LanguageInfo[] languages)
    {
        List<string[]> phrases = [];
        foreach (var language in languages)
        {
            if (language.id == QelLocalization.SourceLanguage) continue;
            string file = $"phrases.{language.code}.tsv", lines = Read(file);
            int row = 0;
            for (int start = 0, end; (end = lines.IndexOf('\n', start)) >= 0; start = end + 1, row++)
            {
                if (language.id == 0) phrases.Add(new string[languages.Length]);
                if (row == phrases.Count || !TryTranslate(phrases[row], row + 1, language.id, lines.AsSpan(start, end - start)))
                    throw new InvalidDataException($"{file}:{row + 1}: the other languages have another text here");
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
    IEnumerable<string[]> Screens()
    {
        foreach (var file in _files.Entries)
        {
            if (!file.FullName.StartsWith("screens/", StringComparison.Ordinal)) continue;
            foreach (string row in Read(file.FullName).Split('\n', StringSplitOptions.RemoveEmptyEntries).Skip(1))
                yield return Array.ConvertAll(row.Split('\t'), text => Text(text));
        }
    }

    /// <summary>Takes a language's text out of a line. False when the line belongs to another phrase.</summary>
    static bool TryTranslate(string[] phrase, int number, int language, ReadOnlySpan<char> line)
    {
        int first = line.IndexOf('\t'), last = line.LastIndexOf('\t');
        if (first == last || !int.TryParse(line[..first], out int written) || written != number) return false;
        var vietnamese = line[(first + 1)..last];
        ref string source = ref phrase[QelLocalization.SourceLanguage];
        source ??= Text(vietnamese);
        if (!vietnamese.SequenceEqual(source) && Text(vietnamese) != source) return false;
        phrase[language] = Text(line[(last + 1)..]);
        return true;
    }

    /// <summary>fragments.XX.tsv: a piece of a Vietnamese text and what takes its place.</summary>
    public (string from, string to)[] Fragments(string language)
    {
        string[] rows = Read($"fragments.{language}.tsv").Split('\n', StringSplitOptions.RemoveEmptyEntries);
        return Array.ConvertAll(rows, row => (row[..row.IndexOf('\t')], row[(row.IndexOf('\t') + 1)..]));
    }

    static string Text(ReadOnlySpan<char> written) => written.Contains('\\') ? written.ToString().Replace("\\n", "\n") : written.ToString();

    string Read(string file)
    {
        var entry = _files.GetEntry(file) ?? throw new InvalidDataException($"{file} is missing");
        byte[] bytes = new byte[entry.Length];
        using var content = entry.Open();
        content.ReadExactly(bytes);
        return Encoding.UTF8.GetString(bytes);
    }
}
