namespace Client;

// Bundles that the server sends packed small are converted to read fast, once after each download.
public sealed partial class QelPatchUpdater
{
    /// <summary>What the screens before the world open first.</summary>
    static readonly string[] CoreFastUpgradeBundles =
        ["map_roc_intro", "map_outer_west", "map_create_china", "models_fx", "models_items", "models_npcs_cos", "models_props"];

    IEnumerator<Wait> OptimizeEssentialFastBootBundlesCoroutine()
    {
        string folder = QelAssetCatalog.PersistentBundleRootDir;
        string[] slow = Array.FindAll(CoreFastUpgradeBundles,
            name => File.Exists(Path.Combine(folder, name)) && !QelAssetCatalog.IsFastLz4BundleFile(Path.Combine(folder, name)));
        for (int i = 0; i < slow.Length; i++)
        {
            string bundle = Path.Combine(folder, slow[i]), converted = bundle + ".lz4tmp";
            SetProgress((i + 0.15f) / slow.Length);
            SetStatus($"Đang tối ưu tốc độ tải ({i + 1}/{slow.Length}): {slow[i]}", "Chuyển đổi bộ đệm tải nhanh (chỉ chạy 1 lần)...");
            var work = BundleStore.Convert(bundle, converted);
            while (!work.IsDone)
            {
                yield return Wait.Frame;
                SetProgress((Math.Clamp(work.Progress, 0.15f, 1) + i) / slow.Length);
            }
            if (work.Error == null && TryReplace(converted, bundle)) MarkBundleLocallyOptimizedLz4(slow[i], bundle);
            else DataFiles.TryDelete(converted);
        }
    }

    internal static bool TryReplace(string from, string to)
    {
        try
        {
            File.Move(from, to, overwrite: true);
            return true;
        }
        catch (Exception e) when (e.IsFileTrouble())
        {
            return false;
        }
    }

    /// <summary>Notes that this copy reads fast and stands for the server's file with the hash that was checked.</summary>
    public static void MarkBundleLocallyOptimizedLz4(string bundleName, string localPath)
    {
        if (string.IsNullOrEmpty(bundleName) || string.IsNullOrEmpty(localPath)) return;
        var entry = LoadLocalState().verifiedFiles.Find(file => file.path.Is(bundleName));
        DataFiles.TryWrite(localPath + MarkerEnding, entry?.sha256 ?? "");
    }
}
