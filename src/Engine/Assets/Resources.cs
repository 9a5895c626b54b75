namespace Engine;

/// <summary>
/// What came with the program, by path without ending and by type. Code asks for many things that may or may not exist: after the first time
/// a miss costs no more than a look into a table.
/// </summary>
public static class Resources
{
    /// <summary>The file in the package folder, and the name by which entries of other bundles refer to it.</summary>
    public const string FileName = "resources";

    sealed class State
    {
        public Bundle? Bundle;
        public bool IsOpen;
    }

    sealed class Known<T>
    {
        public readonly Dictionary<string, T?> ByPath = new(StringComparer.OrdinalIgnoreCase);
    }

    /// <summary>Whether the package folder has them.</summary>
    public static bool AreThere => File.Exists(PackageFile);

    static string PackageFile => Path.Combine(DataFiles.PackageFolder, FileName);

    /// <summary>Takes the resources from this file instead. What was loaded before stays.</summary>
    public static void Use(string path)
    {
        var opening = BundleStore.OpenInBackground(path);
        if (!opening.Finish()) Log.Warn($"There are no resources: {opening.Error!.Message}");
        var s = HostState<State>.Value;
        (s.Bundle, s.IsOpen) = (opening.Bundle, true);
    }

    /// <summary>The resource, or null. Shared kinds give the same object each time.</summary>
    public static T? Load<T>(string path) where T : class
    {
        var known = HostState<Known<T>>.Value.ByPath;
        if (known.TryGetValue(path, out var asset) && asset is not EngineObject { Gone: true }) return asset;
        int entry = Find<T>(path, out var bundle);
        asset = entry < 0 ? null : bundle!.Load<T>(entry);
        if (asset == null || AssetKinds.Of<T>().IsShared) known[path] = asset;
        return asset;
    }

    static int Find<T>(string path, out Bundle? bundle) where T : class
    {
        var s = HostState<State>.Value;
        if (!s.IsOpen) Use(PackageFile);
        bundle = s.Bundle;
        if (!bundle) return -1;
        int entry = bundle.Archive.Find(path);
        foreach (string ending in AssetKinds.Of<T>().Endings)
        {
            if (entry >= 0) break;
            entry = bundle.Archive.Find(path + ending);
        }
        return entry;
    }
}
