/*
 * Keeps a list with at most one entry for each property, vector or texture. Put replaces or
 * appends and, like Clear, resets the cached hash; AreAlike uses that hash to turn down unequal
 * lists before it compares them entry by entry.
 */
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Values of one renderer that beat those of its materials, textures included.</summary>
public sealed class MaterialOverrides
{
    readonly List<(Prop Prop, Vector4 Value, Texture? Texture, bool IsTexture)> _entries = [];
    int _hash;

    public bool IsEmpty => _entries.Count == 0;
    internal List<(Prop Prop, Vector4 Value, Texture? Texture, bool IsTexture)> Entries => _entries;

    public void Set(Prop prop, Vector4 value) => Put((prop, value, null, false));
    public void Set(Prop prop, float value) => Put((prop, new(value, 0, 0, 0), null, false));
    public void Set(Prop prop, Color value) => Put((prop, value.Vector, null, false));
    public void Set(Prop prop, Texture value) => Put((prop, default, value, true));

    public bool TryGet(Prop prop, out Vector4 value)
    {
        foreach (var e in _entries)
        {
            // A property last set as a texture counts as not found.
            if (e.Prop != prop || e.IsTexture) continue;
            value = e.Value;
            return true;
        }
        value = default;
        return false;
    }

    public void Clear()
    {
        _entries.Clear();
        _hash = 0;
    }

    /// <summary>The same for the same values, unless they were first set in another order.</summary>
    internal int Hash
    {
        get
        {
            if (_hash != 0) return _hash;
            var hash = new HashCode();
            foreach (var entry in _entries) hash.Add(entry);
            // Zero marks a hash not yet computed, so the lowest bit is set: 6 becomes 7, and 0
            // becomes 1.
            return _hash = hash.ToHashCode() | 1;
        }
    }

    /// <summary>
    /// Two nulls are alike, but null and an empty one are not. Different lists can share a hash,
    /// hence the full comparison.
    /// </summary>
    internal static bool AreAlike(MaterialOverrides? a, MaterialOverrides? b) => ReferenceEquals(a, b)
        || a != null && b != null && a.Hash == b.Hash && CollectionsMarshal.AsSpan(a._entries).SequenceEqual(CollectionsMarshal.AsSpan(b._entries));

    void Put((Prop Prop, Vector4, Texture?, bool) entry)
    {
        _hash = 0;
        for (int i = 0; i < _entries.Count; i++)
        {
            if (_entries[i].Prop != entry.Prop) continue;
            // Replaced in place, an entry keeps its position: setting A, B, A leaves the order A,
            // B.
            _entries[i] = entry;
            return;
        }
        _entries.Add(entry);
    }
}
