namespace Engine;

/// <summary>Hashes that are the same in every run and on every machine, unlike those of .NET.</summary>
public static class Hash
{
    /// <summary>FNV-1a over the UTF-16 units of a text.</summary>
    public static uint Of(ReadOnlySpan<char> text)
    {
        uint hash = 2166136261;
        foreach (char c in text) hash = (hash ^ c) * 16777619;
        return hash;
    }

    /// <summary>The same, never negative: for indexes and file names.</summary>
    public static int Positive(ReadOnlySpan<char> text) => (int)(Of(text) & 0x7fffffff);
}
