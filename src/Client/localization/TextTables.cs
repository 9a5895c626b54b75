using System.Text;

namespace Client;

/// <summary>
/// Reads the tables of texts, which travel inside the program. Their columns are parted by tabs, "\n" stands for a line break, and
/// spaces at the ends of a text belong to it. Only the columns that are asked for become strings: the other languages are most of the text.
/// </summary>
static class TextTables
{
    const int UsualPhrases = 6000;

    /// <summary>keys.tsv and the like: a heading, then a key and its eight texts in the order of the language ids.</summary>
    public static Dictionary<string, string[]> Keys(string file)
    {
        var keys = new Dictionary<string, string[]>(StringComparer.OrdinalIgnoreCase);
        foreach (string row in Encoding.UTF8.GetString(Content(file)).Split('\n', StringSplitOptions.RemoveEmptyEntries)[1..])
        {
            string[] columns = row.Split('\t');
            keys.Add(columns[0], columns[1..]);
        }
        return keys;
    }

    /// <summary>
    /// Whole Vietnamese texts and what a language says instead, ignoring case, from all tables of sentences: those of the windows and those beside
    /// the catalogs. Their rows are eight texts in the order of the language ids. Of two rows for the same text the first holds.
    /// </summary>
    public static Dictionary<string, string> Phrases(QelLocalization.LanguageInfo language)
    {
        var phrases = new Dictionary<string, string>(UsualPhrases, StringComparer.OrdinalIgnoreCase);
        foreach (string file in Sentences)
            Read(file, hasHeading: true, QelLocalization.SourceLanguage, language.id, (vietnamese, text) => phrases.TryAdd(vietnamese, text));
        return phrases;
    }

    internal static IEnumerable<string> Sentences =>
        typeof(TextTables).Assembly.GetManifestResourceNames().Where(file => file.StartsWith("sentences/", StringComparison.Ordinal));

    /// <summary>fragments.XX.tsv: a piece of a Vietnamese text and what takes its place.</summary>
    public static Dictionary<string, string> Fragments(QelLocalization.LanguageInfo language)
    {
        var fragments = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        Read($"fragments.{language.code}.tsv", hasHeading: false, 0, 1, fragments.Add);
        return fragments;
    }

    /// <summary>Takes two columns of each row.</summary>
    static void Read(string file, bool hasHeading, int first, int second, Action<string, string> take)
    {
        ReadOnlySpan<byte> rows = Content(file);
        if (hasHeading) Cut(ref rows, '\n');
        while (rows.Length > 0)
        {
            var row = Cut(ref rows, '\n');
            take(Column(row, first), Column(row, second));
        }
    }

    static byte[] Content(string file)
    {
        using var content = typeof(TextTables).Assembly.GetManifestResourceStream(file) ?? throw new InvalidDataException($"{file} is missing");
        byte[] bytes = new byte[content.Length];
        content.ReadExactly(bytes);
        return bytes;
    }

    static string Column(ReadOnlySpan<byte> row, int number)
    {
        for (; number > 0; number--) Cut(ref row, '\t');
        return Encoding.UTF8.GetString(Cut(ref row, '\t')).Replace("\\n", "\n");
    }

    /// <summary>Takes away and returns what stands before the next such sign.</summary>
    static ReadOnlySpan<byte> Cut(scoped ref ReadOnlySpan<byte> text, char sign)
    {
        int end = text.IndexOf((byte)sign);
        var part = end < 0 ? text : text[..end];
        text = end < 0 ? [] : text[(end + 1)..];
        return part;
    }
}
