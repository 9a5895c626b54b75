namespace Client;

/// <summary>The game's data is told apart by words in it, in any case.</summary>
static class SkillWords
{
    public static bool Is(this string text, string word) => text.Equals(word, StringComparison.OrdinalIgnoreCase);
    public static bool Has(this string text, string word) => text.Contains(word, StringComparison.OrdinalIgnoreCase);

    /// <summary>A skill of this mastery with the word in its code.</summary>
    public static bool Is(this QelSkillDef sk, int mastery, string word) => sk.masteryId == mastery && sk.baseCode.Has(word);
    public static bool IsExactly(this QelSkillDef sk, int mastery, string code) => sk.masteryId == mastery && sk.baseCode.Is(code);

    public static bool HasAny(this string text, params ReadOnlySpan<string> words)
    {
        foreach (string word in words) if (text.Has(word)) return true;
        return false;
    }
}
