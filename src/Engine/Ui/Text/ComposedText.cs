using System.Runtime.InteropServices;
using System.Text;
using HarfBuzzSharp;

namespace Engine;

/// <summary>
/// Puts letters and their marks together: e, a dot below and a circumflex become one ệ, in whatever order they were typed. The process runs
/// without the system's language data, so .NET's own Normalize does nothing.
/// </summary>
public static class ComposedText
{
    public static string Compose(string text)
    {
        if (!text.AsSpan().ContainsAnyExceptInRange('\0', '\u007f')) return text;
        var runes = new List<Rune>(text.Length);
        foreach (var rune in text.EnumerateRunes()) Decompose(rune, runes);
        SortMarks(runes);
        Join(runes);
        var result = new StringBuilder(text.Length);
        foreach (var rune in runes) result.Append(rune.ToString());
        return result.ToString();
    }

    static int ClassOf(Rune rune) => (int)UnicodeFunctions.Default.GetCombiningClass(rune.Value);

    static void Decompose(Rune rune, List<Rune> into)
    {
        if (!UnicodeFunctions.Default.TryDecompose((uint)rune.Value, out uint first, out uint second))
        {
            into.Add(rune);
            return;
        }
        Decompose(new(first), into);
        if (second != 0) into.Add(new(second));
    }

    /// <summary>Marks of the same class keep their order; it means something there.</summary>
    static void SortMarks(List<Rune> runes)
    {
        for (int i = 1; i < runes.Count; i++)
            for (int at = i; at > 0 && ClassOf(runes[at]) is > 0 and var c && ClassOf(runes[at - 1]) > c; at--)
                (runes[at], runes[at - 1]) = (runes[at - 1], runes[at]);
    }

    static void Join(List<Rune> runes)
    {
        int starter = -1, lastClass = 0, kept = 0;
        foreach (var rune in CollectionsMarshal.AsSpan(runes))
        {
            int own = ClassOf(rune);
            bool isFree = starter >= 0 && (lastClass < own || lastClass == 0 && kept == starter + 1);
            if (isFree && UnicodeFunctions.Default.TryCompose((uint)runes[starter].Value, (uint)rune.Value, out uint both))
            {
                runes[starter] = new(both);
                continue;
            }
            if (own == 0) starter = kept;
            lastClass = own;
            runes[kept++] = rune;
        }
        runes.RemoveRange(kept, runes.Count - kept);
    }
}
