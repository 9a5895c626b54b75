namespace Client;

public static partial class QelLocalization
{
    internal sealed record Piece(string from, string to)
    {
        public readonly bool wordBoundary = char.IsLetter(from[0]) || char.IsLetter(from[^1]);
    }

    /// <summary>Finds the longest known piece at a place of a text by its first two letters. Ignores case.</summary>
    internal sealed class CompiledLangIndex
    {
        const char NoLetter = '\0';   // in place of the second, for pieces of one letter

        /// <summary>The longest first.</summary>
        readonly Dictionary<int, List<Piece>> _byStart = [];

        public CompiledLangIndex(Dictionary<string, string> pieces)
        {
            foreach (var (from, to) in pieces)
            {
                if (!HasVietnameseDiacritics(from) && !HasSign(from)) continue;
                int start = Start(from[0], from.Length > 1 ? from[1] : NoLetter);
                if (!_byStart.TryGetValue(start, out var list)) _byStart.Add(start, list = []);
                list.Add(new(from, to));
            }
            foreach (var list in _byStart.Values) list.Sort(static (a, b) => b.from.Length - a.from.Length);
        }

        static bool HasSign(string text)
        {
            foreach (char sign in " .:([•●/") if (text.Contains(sign)) return true;
            return false;
        }

        /// <summary>Null when there is none.</summary>
        public Piece? Find(ReadOnlySpan<char> text, int at) =>
            (at + 1 < text.Length ? Find(Start(text[at], text[at + 1]), text, at) : null) ?? Find(Start(text[at], NoLetter), text, at);

        Piece? Find(int start, ReadOnlySpan<char> text, int at)
        {
            if (!_byStart.TryGetValue(start, out var list)) return null;
            foreach (var piece in list) if (Fits(text, at, piece)) return piece;
            return null;
        }

        static int Start(char first, char second) => char.ToLowerInvariant(first) << 16 | char.ToLowerInvariant(second);

        /// <summary>A piece that begins or ends with a letter must not be part of a longer word.</summary>
        static bool Fits(ReadOnlySpan<char> text, int at, Piece piece)
        {
            int end = at + piece.from.Length;
            if (end > text.Length || !text[at..end].Equals(piece.from, StringComparison.OrdinalIgnoreCase)) return false;
            if (!piece.wordBoundary) return true;
            bool joinsBefore = at > 0 && char.IsLetter(piece.from[0]) && IsInWord(text[at - 1]);
            bool joinsAfter = end < text.Length && char.IsLetter(piece.from[^1]) && IsInWord(text[end]);
            return !joinsBefore && !joinsAfter;
        }

        static bool IsInWord(char c) => char.IsLetter(c) || c == PlayerText.Joiner;
    }
}
