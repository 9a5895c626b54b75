/*
 * Scans a string for angle-bracket tags and keeps those that have a partner. Find tries TryRead at
 * every '<', and CloseLast pairs each end with an earlier start in the same list. Tags without a
 * partner stay in that list until a last sweep drops them.
 */
namespace Engine;

/// <summary>
/// Finds the tags &lt;b&gt;, &lt;i&gt; and &lt;color=…&gt; that have both ends. Everything else between angle brackets is ordinary text.
/// </summary>
static class TextTags
{
    public enum Kind : byte { Bold, Italic, Color }

    public record struct Tag(int At, int Length, Kind Kind, bool IsEnd, Color Color)
    {
        /// <summary>The other end was found.</summary>
        public bool Counts;
    }

    /// <summary>Fills the list with the tags that count, in their order.</summary>
    public static void Find(string text, List<Tag> into)
    {
        into.Clear();
        // Goes on one past the '<', not past the '>', so "<<b>" still yields the tag at 1.
        for (int at = text.IndexOf('<'); at >= 0; at = text.IndexOf('<', at + 1))
        {
            if (!TryRead(text, at, out var tag)) continue;
            if (tag.IsEnd) tag.Counts = CloseLast(into, tag.Kind);
            into.Add(tag);
        }
        into.RemoveAll(static t => !t.Counts);
    }

    static bool CloseLast(List<Tag> tags, Kind kind)
    {
        // Backwards, so an end takes the nearest open start of its kind; other kinds between don't
        // matter, and "<b><i></b></i>" counts whole.
        for (int i = tags.Count - 1; i >= 0; i--)
        {
            var tag = tags[i];
            if (tag.Kind != kind || tag.IsEnd || tag.Counts) continue;
            tag.Counts = true;
            // The list holds structs: without writing the copy back, the mark would be lost.
            tags[i] = tag;
            return true;
        }
        return false;
    }

    static bool TryRead(string text, int at, out Tag tag)
    {
        tag = default;
        int length = text.AsSpan(at).IndexOf('>') + 1;
        // No '>' gives 0 and "<>" gives 2; from 3 on, inner[0] exists.
        if (length < 3) return false;
        var inner = text.AsSpan(at + 1, length - 2);
        bool isEnd = inner[0] == '/';
        if (isEnd) inner = inner[1..];
        var color = Color.White;
        Kind kind;
        if (inner.Equals("b", StringComparison.OrdinalIgnoreCase)) kind = Kind.Bold;
        else if (inner.Equals("i", StringComparison.OrdinalIgnoreCase)) kind = Kind.Italic;
        else if (isEnd ? inner.Equals("color", StringComparison.OrdinalIgnoreCase) : IsColor(inner, out color)) kind = Kind.Color;
        else return false;
        tag = new(at, length, kind, isEnd, color);
        return true;
    }

    static bool IsColor(ReadOnlySpan<char> inner, out Color color)
    {
        color = default;
        return inner.StartsWith("color=", StringComparison.OrdinalIgnoreCase) && Color.TryParse(inner[6..].Trim("\"'"), out color);
    }
}
