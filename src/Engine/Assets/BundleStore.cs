namespace Engine;

/// <summary>The open bundles, by file name in any case. A file is never opened twice at a time.</summary>
public static class BundleStore
{
    sealed class State
    {
        public readonly Dictionary<string, Bundle> Open = new(StringComparer.OrdinalIgnoreCase);
        public readonly Dictionary<string, BundleOpening> Opening = new(StringComparer.OrdinalIgnoreCase);
    }

    static State S => HostState<State>.Value;

    /// <summary>The open bundle of that name, or null. Any thread may ask.</summary>
    public static Bundle? Find(string name)
    {
        var s = S;
        lock (s) return s.Open.GetValueOrDefault(name);
    }

    /// <summary>Whether somebody has begun to open it.</summary>
    public static bool IsOpening(string name)
    {
        var s = S;
        lock (s) return s.Opening.ContainsKey(name);
    }

    /// <summary>
    /// Opens a bundle at once. One that is open already is given again; one that is being opened in the background is finished here. Null
    /// when the file is missing or damaged.
    /// </summary>
    public static Bundle? Open(string path) => OpenInBackground(path).Finish();

    /// <summary>Begins to open a bundle, or joins whoever began before.</summary>
    public static BundleOpening OpenInBackground(string path)
    {
        var s = S;
        string name = Path.GetFileName(path);
        lock (s)
        {
            if (s.Open.TryGetValue(name, out var open) && open) return new(open);
            if (s.Opening.TryGetValue(name, out var running)) return running;
            return s.Opening[name] = new BundleOpening(path);
        }
    }

    /// <summary>
    /// Writes a copy that reads fast. The operation fails when the source is damaged or the disk is full; nothing is then left behind.
    /// </summary>
    public static Operation<string> Convert(string from, string to) => Background.Run<string>(operation =>
    {
        ArchiveWriter.Convert(from, to, progress => operation.Progress = progress);
        return to;
    });

    internal static void Opened(string path, Bundle? bundle)
    {
        var s = S;
        string name = Path.GetFileName(path);
        lock (s)
        {
            s.Opening.Remove(name);
            if (bundle is not null) s.Open[name] = bundle;
        }
    }

    internal static void Forget(Bundle bundle)
    {
        var s = S;
        lock (s) if (s.Open.TryGetValue(bundle.Name, out var open) && ReferenceEquals(open, bundle)) s.Open.Remove(bundle.Name);
    }
}

/// <summary>A bundle that is being opened.</summary>
public sealed class BundleOpening : Operation
{
    readonly string _path = "";
    readonly Task<Archive>? _work;

    /// <summary>The open bundle; null while the work goes on, and when the file could not be opened.</summary>
    public Bundle? Bundle { get; private set; }

    internal BundleOpening(Bundle open) => (Bundle, IsDone, Progress) = (open, true, 1);

    internal BundleOpening(string path)
    {
        _path = path;
        int host = Host.Number;
        _work = Task.Run(() => Archive.Open(path));
        Background.Keep(_work.ContinueWith(_ => Loop.Post(() => Finish(), host)));
    }

    /// <summary>Waits for the rest of the work, if there is any.</summary>
    public Bundle? Finish()
    {
        if (IsDone) return Bundle;
        try
        {
            Bundle = new(_work!.GetAwaiter().GetResult());
        }
        catch (Exception e) when (e.IsFileTrouble() || e is InvalidDataException)
        {
            Error = e;
        }
        Progress = 1;
        IsDone = true;
        BundleStore.Opened(_path, Bundle);
        return Bundle;
    }
}
