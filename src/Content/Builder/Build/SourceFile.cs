using System.Security.Cryptography;
using System.Text.RegularExpressions;

namespace Content;

/// <summary>One file of the source tree.</summary>
/// <param name="name">Its path below src.</param>
/// <param name="path">Where it lies.</param>
sealed partial class SourceFile(string name, string path)
{
    readonly Lazy<string> _print = new(() => Convert.ToHexString(SHA256.HashData(File.ReadAllBytes(path))));
    readonly Lazy<string> _text = new(() => File.ReadAllText(path));
    HashSet<string>? _words;
    string[]? _declared;

    public string Name => name;

    /// <summary>Another one when its content changes.</summary>
    public string Print => _print.Value;

    /// <summary>All that it may name.</summary>
    public HashSet<string> Words => _words ??= [.. Word().Matches(_text.Value).Select(word => word.Value)];

    /// <summary>Whether one of these words is a type or an extension method of this file. What is no code has no names to go by.</summary>
    public bool IsNamedBy(HashSet<string> words) =>
        !name.EndsWith(".cs") || words.Overlaps(_declared ??= [.. Declared().Matches(_text.Value).Select(found => found.Groups["name"].Value)]);

    [GeneratedRegex(@"\w+")]
    private static partial Regex Word();

    [GeneratedRegex(@"\b(class|struct|enum|interface|record(?!\s+(struct|class)\b))\s+(?<name>\w+)|\b(?<name>\w+)(<[^>()]*>)?\(\s*this\s")]
    private static partial Regex Declared();
}
