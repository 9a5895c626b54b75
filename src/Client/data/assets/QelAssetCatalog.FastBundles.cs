namespace Client;

// Bundles may come packed small, which reads slowly. They are converted once, before they are first opened; the copy goes into the data folder
// with a marker beside it, so that neither the conversion nor the patch check does it again.
public sealed partial class QelAssetCatalog
{
    internal const string MarkerEnding = ".lz4ok";
    const string TemporaryEnding = ".lz4tmp";

    /// <summary>Always built to read fast.</summary>
    static readonly HashSet<string> KnownAlreadyLz4Bundles = new(StringComparer.OrdinalIgnoreCase)
    {
        "QelBundles", "ui_outer", "ui_hud", "ui_maps", "tex_prim", "tex_map_shared", "models_chars_ch", "models_chars_eu",
        "audio_sfx", "audio_music", "mob_hd_extras",
    };

    readonly Dictionary<string, PendingLz4Upgrade> _pendingLz4Upgrades = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>A conversion on its way.</summary>
    public sealed record PendingLz4Upgrade(string BundleName, string DstPath, Operation Work)
    {
        public string TmpPath => DstPath + TemporaryEnding;
    }

    /// <summary>False only for an archive whose header says that it reads slowly and that has no marker beside it.</summary>
    public static bool IsFastLz4BundleFile(string filePath)
    {
        try
        {
            return File.Exists(filePath + MarkerEnding) || !Archive.IsSlow(filePath);
        }
        catch (Exception e) when (e.IsFileTrouble())
        {
            return true;
        }
    }

    /// <summary>Begins or joins the conversion of a bundle; null when it needs none.</summary>
    PendingLz4Upgrade? StartOrGetLz4Upgrade(string? bundleName)
    {
        if (string.IsNullOrEmpty(bundleName) || !_file.useAssetBundles) return null;
        if (KnownAlreadyLz4Bundles.Contains(bundleName) || IsOpen(bundleName) || BundleStore.IsOpening(bundleName)) return null;
        if (_pendingLz4Upgrades.TryGetValue(bundleName, out var running))
        {
            FinalizeLz4UpgradeIfDone(running);
            return running.Work.IsDone ? null : running;
        }
        if (!TryResolveBundlePath(bundleName, out string source) || IsFastLz4BundleFile(source)) return null;
        if (!DataFiles.TryPathIn(PersistentBundleRootDir, bundleName, out string destination)) return null;
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(destination)!);
        }
        catch (Exception e) when (e.IsFileTrouble())
        {
            return null;
        }
        return _pendingLz4Upgrades[bundleName] = new(bundleName, destination, BundleStore.Convert(source, destination + TemporaryEnding));
    }

    /// <summary>Puts a finished copy in place. After a failure the bundle stays as it was and is tried again at its next use.</summary>
    void FinalizeLz4UpgradeIfDone(PendingLz4Upgrade job)
    {
        if (!job.Work.IsDone || !_pendingLz4Upgrades.Remove(job.BundleName)) return;
        if (job.Work.Error == null && QelPatchUpdater.TryReplace(job.TmpPath, job.DstPath))
            QelPatchUpdater.MarkBundleLocallyOptimizedLz4(job.BundleName, job.DstPath);
        else DataFiles.TryDelete(job.TmpPath);
    }

    /// <summary>Waits until the bundle reads fast. Progress ends with 1, also when there was nothing to do.</summary>
    public IEnumerator<Wait> EnsureFastLz4BundleAsync(string bundleName, Action<float>? onProgress)
    {
        if (StartOrGetLz4Upgrade(bundleName) is { } job)
        {
            while (!job.Work.IsDone)
            {
                onProgress?.Invoke(Math.Clamp(job.Work.Progress, 0, 1));
                yield return Wait.Frame;
            }
            FinalizeLz4UpgradeIfDone(job);
        }
        onProgress?.Invoke(1);
    }
}
