namespace Client;

// Routines that open and load while the screen goes on.
public sealed partial class QelAssetCatalog
{
    /// <summary>Opens these bundles and all that they need. Who loads from them afterwards does not wait.</summary>
    public IEnumerator<Wait> PreloadBundlesAsync(IReadOnlyCollection<string>? bundleNames)
    {
        if (!_file.useAssetBundles || bundleNames == null) yield break;
        var wanted = new HashSet<string>(StringComparer.OrdinalIgnoreCase);
        foreach (string name in bundleNames)
        {
            if (string.IsNullOrEmpty(name)) continue;
            wanted.Add(name);
            wanted.UnionWith(NeedsOf(name));
        }
        var upgrades = wanted.Select(StartOrGetLz4Upgrade).OfType<PendingLz4Upgrade>().ToArray();
        foreach (var upgrade in upgrades)
        {
            if (!upgrade.Work.IsDone) yield return Wait.For(upgrade.Work);
            FinalizeLz4UpgradeIfDone(upgrade);
        }
        var openings = wanted.Select(StartOrGetAsyncBundle).OfType<BundleOpening>().ToArray();
        foreach (var opening in openings) if (!opening.IsDone) yield return Wait.For(opening);
    }

    /// <summary>Opens a map's bundle ahead of need.</summary>
    public IEnumerator<Wait> PrewarmMapClusterAsync(string? clusterName)
    {
        if (!_file.useAssetBundles || _maps.GetLoaded(NormalizeKey(clusterName)) || GetMapBundleName(clusterName) is not { Length: > 0 } bundle)
            yield break;
        yield return Wait.For(EnsureFastLz4BundleAsync(bundle, null));
        yield return Wait.For(PreloadBundlesAsync([bundle]));
    }

    /// <summary>
    /// Loads a map while the screen goes on. Progress never stands still for long; once the map is known to exist it ends with exactly 1.
    /// </summary>
    public IEnumerator<Wait> GetMapPrefabAsync(string? clusterName, Action<float>? onProgress, Action<Template?>? onDone)
    {
        string key = NormalizeKey(clusterName);
        var map = _maps.GetLoaded(key);
        if (!map)
        {
            if (!_maps.Has(key))
            {
                onDone?.Invoke(null);
                yield break;
            }
            if (_file.useAssetBundles && _maps.IndexEntry(key) is { bundle.Length: > 0, assetPath.Length: > 0 } entry)
                yield return Wait.For(LoadMapAsync(clusterName!, key, entry, onProgress));
            map = GetMapPrefab(clusterName);
        }
        onProgress?.Invoke(1);
        onDone?.Invoke(map);
    }

    IEnumerator<Wait> LoadMapAsync(string clusterName, string key, QelBundleIndexEntry entry, Action<float>? onProgress)
    {
        double start = Clock.Live;
        if (StartOrGetLz4Upgrade(entry.bundle) is { } upgrade)
        {
            while (!upgrade.Work.IsDone)
            {
                onProgress?.Invoke(0.02f + 0.34f * Creep(0.96, upgrade.Work.Progress, 0.8, Clock.Live - start));
                yield return Wait.Frame;
            }
            FinalizeLz4UpgradeIfDone(upgrade);
        }

        double openStart = Clock.Live;
        string[] bundles = [.. NeedsOf(entry.bundle), entry.bundle];
        var openings = bundles.Select(StartOrGetAsyncBundle).OfType<BundleOpening>().ToArray();
        while (true)
        {
            onProgress?.Invoke(0.36f + 0.16f * (openings.Length == 0 ? 1 : openings.Average(opening => opening.IsDone ? 1 : opening.Progress)));
            if (Array.TrueForAll(openings, opening => opening.IsDone)) break;
            yield return Wait.Frame;
        }
        var bundle = BundleStore.Find(entry.bundle);
        if (!bundle) yield break;

        double loadStart = Clock.Live;
        var loading = bundle.LoadInBackground<Template>(entry.assetPath);
        while (!loading.IsDone)
        {
            onProgress?.Invoke(0.52f + 0.46f * Creep(0.94, loading.Progress, 1.15, Clock.Live - loadStart));
            yield return Wait.Frame;
        }
        Log.Info($"[QelLoadProf] Catalog '{clusterName}': lz4Upgrade={(openStart - start) * 1000:0}ms, open={(loadStart - openStart) * 1000:0}ms, "
            + $"loadAsset={(Clock.Live - loadStart) * 1000:0}ms");
        if (loading.Result) _maps.Keep(key, loading.Result);
    }

    /// <summary>Moves on by itself while the work does not say how far it is; never reaches the end.</summary>
    static float Creep(double most, double progress, double perSecond, double seconds) =>
        (float)(most * Math.Clamp(Math.Max(progress, 1 - Math.Exp(-perSecond * seconds)), 0, 1));
}
