namespace Engine;

/// <summary>Which bundles need which others to be open. Lies in a bundle of its own under <see cref="AssetPath"/>.</summary>
public sealed class BundleManifest
{
    public const string AssetPath = "bundles.manifest";

    readonly Dictionary<string, string[]> _needs = new(StringComparer.OrdinalIgnoreCase);

    /// <param name="needs">For each bundle the others that its entries name.</param>
    public BundleManifest(IReadOnlyDictionary<string, string[]> needs)
    {
        foreach (string bundle in needs.Keys)
        {
            var all = new List<string>();
            Collect(bundle, all);
            all.Remove(bundle);
            _needs[bundle] = [.. all];
        }

        void Collect(string bundle, List<string> into)
        {
            if (into.Contains(bundle, StringComparer.OrdinalIgnoreCase)) return;
            into.Add(bundle);
            foreach (string other in needs.GetValueOrDefault(bundle, [])) Collect(other, into);
        }
    }

    /// <param name="bytes">As <see cref="Write"/> gave them; others throw an <see cref="InvalidDataException"/>.</param>
    public BundleManifest(ReadOnlySpan<byte> bytes)
    {
        var from = new ByteReader(bytes);
        while (!from.IsAtEnd)
        {
            string bundle = from.GetText();
            string[] needs = from.MakeRoom<string>();
            for (int i = 0; i < needs.Length; i++) needs[i] = from.GetText();
            _needs[bundle] = needs;
        }
    }

    public IReadOnlyCollection<string> Bundles => _needs.Keys;

    /// <summary>All bundles that this one needs, also those that its own needs need; never itself. None for an unknown name.</summary>
    public IReadOnlyList<string> AllNeedsOf(string bundle) => _needs.GetValueOrDefault(bundle, []);

    public ReadOnlyMemory<byte> Write()
    {
        var to = new ByteWriter();
        foreach (var (bundle, needs) in _needs.OrderBy(n => n.Key, StringComparer.Ordinal))
        {
            to.Put(bundle);
            to.PutCount(needs.Length);
            foreach (string other in needs) to.Put(other);
        }
        return to.Written;
    }
}
