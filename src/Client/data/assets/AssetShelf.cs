namespace Client;

/// <summary>
/// All assets of one kind by key: application resources first, then what the bundles hold. Each is loaded when first asked for; what could
/// not be loaded is remembered too, so asking again costs one look into a table.
/// </summary>
sealed class AssetShelf<T> where T : class
{
    readonly Dictionary<string, string> _resources = new(StringComparer.OrdinalIgnoreCase);
    readonly Dictionary<string, QelBundleIndexEntry> _index;
    readonly Dictionary<string, T?> _loaded = new(StringComparer.OrdinalIgnoreCase);
    readonly Func<QelBundleIndexEntry, T?> _fromBundle;

    public AssetShelf(IEnumerable<(string Key, string Resource)> resources, QelBundleIndexEntry[] index, Func<QelBundleIndexEntry, T?> fromBundle)
    {
        _fromBundle = fromBundle;
        foreach (var (key, resource) in resources) if (resource.Length > 0) _resources[QelAssetCatalog.NormalizeKey(key)] = resource;
        _index = new(index.Length, StringComparer.OrdinalIgnoreCase);
        foreach (var entry in index) if (entry is { key.Length: > 0 }) _index[QelAssetCatalog.NormalizeKey(entry.key)] = entry;
    }

    public IEnumerable<string> Keys => _resources.Keys.Union(_index.Keys);

    public T? Get(string key)
    {
        if (_loaded.TryGetValue(key, out var known) && (known == null || IsAlive(known))) return known;
        var asset = _resources.TryGetValue(key, out string? resource) ? Resources.Load<T>(resource) : null;
        if (asset == null)
        {
            if (!_index.TryGetValue(key, out var entry)) return null;
            asset = _fromBundle(entry);
        }
        return _loaded[key] = asset;
    }

    /// <summary>What is there without loading anything.</summary>
    public T? GetLoaded(string key) => _loaded.TryGetValue(key, out var known) && known != null && IsAlive(known) ? known : null;

    public void Keep(string key, T asset) => _loaded[key] = asset;

    /// <summary>Whether asking for it is worth while: it is listed, and loading it has not failed.</summary>
    public bool Has(string key) => _loaded.TryGetValue(key, out var known) ? known != null : _resources.ContainsKey(key) || _index.ContainsKey(key);

    public QelBundleIndexEntry? IndexEntry(string key) => _index.GetValueOrDefault(key);

    /// <summary>The next question loads it anew.</summary>
    public void Forget(string key) => _loaded.Remove(key);

    public void ForgetAll() => _loaded.Clear();

    static bool IsAlive(T asset) => asset is not EngineObject { } made || made;
}
