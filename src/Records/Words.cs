namespace Records;

/// <summary>The game's data is told apart by words in it, in any case.</summary>
public static class Words
{
    public static bool Is(this string text, string? word) => text.Equals(word, StringComparison.OrdinalIgnoreCase);
    public static bool Has(this string text, string word) => text.Contains(word, StringComparison.OrdinalIgnoreCase);
    public static bool Begins(this string text, string word) => text.StartsWith(word, StringComparison.OrdinalIgnoreCase);
    public static bool Ends(this string text, string word) => text.EndsWith(word, StringComparison.OrdinalIgnoreCase);

    public static bool HasAny(this string text, params ReadOnlySpan<string> words)
    {
        foreach (string word in words) if (text.Has(word)) return true;
        return false;
    }

    /// <summary>Whether a player who typed this looks for that text. All letters i count as one: "iksir" finds the Turkish "İksir".</summary>
    public static bool IsFoundBy(this string text, string typed) => WithOneI(text).Has(WithOneI(typed));

    static string WithOneI(string text) => text.Replace('İ', 'i').Replace('ı', 'i');
}
