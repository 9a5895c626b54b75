namespace Engine;

/// <summary>
/// An open archive and the objects out of it. An object that is shared is made once and made again only after it was destroyed.
/// </summary>
public sealed class Bundle : EngineObject
{
    readonly Dictionary<(int Entry, Type Type), Lazy<object?>> _loaded = [];
    Dictionary<string, int>? _byStem;

    internal Archive Archive { get; }

    internal Bundle(Archive archive)
    {
        Archive = archive;
        Name = Path.GetFileName(archive.FilePath);
    }

    public int Count => Archive.Count;
    public string PathOf(int entry) => Archive.PathOf(entry);
    public bool Has(string path) => Find(path) >= 0;

    /// <summary>
    /// The object of that path, in any case; a name without folder and ending finds the first entry of that name. Null when there is none or
    /// when it cannot be read, which the log then tells. Any thread may ask.
    /// </summary>
    public T? Load<T>(string path) where T : class
    {
        int entry = Gone ? -1 : Find(path);
        return entry < 0 ? null : Load<T>(entry);
    }

    /// <summary>The same on a worker. Ends when the pictures of the object have arrived too, so that it can be shown at once.</summary>
    /// <param name="path">As for <see cref="Load{T}(string)"/>.</param>
    /// <param name="prepare">What else is to be done with it on the worker.</param>
    public Operation<T?> LoadInBackground<T>(string path, Action<T>? prepare = null) where T : class => Background.RunAsync<T?>(async operation =>
    {
        var asset = Load<T>(path);
        if (asset != null) prepare?.Invoke(asset);
        operation.Progress = 0.5f;
        var pictures = PicturesOf(asset).Distinct().ToArray();
        for (int i = 0; i < pictures.Length; i++)
        {
            await pictures[i].FetchPixels().ConfigureAwait(false);
            operation.Progress = 0.5f + 0.5f * (i + 1) / pictures.Length;
        }
        return asset;
    });

    static IEnumerable<Texture> PicturesOf(object? asset) => asset switch
    {
        Texture texture => [texture],
        Sprite sprite => [sprite.Texture],
        Material material => material.Textures.OfType<Texture>(),
        Template template => template.Materials.SelectMany(PicturesOf),
        _ => [],
    };

    /// <summary>
    /// Closes the bundle. The objects out of it go too, or stay for those who hold them; the file then stays open as long as any of them
    /// still reads from it.
    /// </summary>
    public void Unload(bool withObjects)
    {
        if (Gone) return;
        Destroy(this);
        BundleStore.Forget(this);
        if (!withObjects) return;
        lock (_loaded)
        {
            foreach (var made in _loaded.Values) if (made is { IsValueCreated: true, Value: EngineObject asset }) Destroy(asset);
            _loaded.Clear();
        }
        Archive.Dispose();
    }

    internal int Find(string path)
    {
        int entry = Archive.Find(path);
        return entry >= 0 || path.AsSpan().ContainsAny('/', '\\') ? entry : ByStem.GetValueOrDefault(path, -1);
    }

    Dictionary<string, int> ByStem
    {
        get
        {
            if (_byStem != null) return _byStem;
            var found = new Dictionary<string, int>(StringComparer.OrdinalIgnoreCase);
            for (int i = 0; i < Archive.Count; i++) found.TryAdd(Path.GetFileNameWithoutExtension(Archive.PathOf(i)), i);
            return _byStem = found;
        }
    }

    /// <summary>Something in it could not be unpacked. Pictures are read by workers: nobody else hears that one stays clear.</summary>
    public bool IsDamaged { get; private set; }

    internal ArchiveData Read(int entry)
    {
        try
        {
            return Archive.Read(entry);
        }
        catch (InvalidDataException)
        {
            IsDamaged = true;
            throw;
        }
    }

    internal T? Load<T>(int entry) where T : class
    {
        var kind = AssetKinds.Of<T>();
        if (!kind.IsShared) return Read(kind, entry);
        var key = (entry, typeof(T));
        Lazy<object?>? made;
        lock (_loaded)
        {
            if (!_loaded.TryGetValue(key, out made) || made is { IsValueCreated: true, Value: EngineObject { Gone: true } })
                _loaded[key] = made = new(() => Read(kind, entry));
        }
        return (T?)made.Value;
    }

    T? Read<T>(AssetKind<T> kind, int entry) where T : class
    {
        try
        {
            return kind.Read(new(this, entry));
        }
        catch (Exception e)
        {
            if (!Gone) Log.Caught(e, $"{Name}: {Archive.PathOf(entry)}");   // else it was closed meanwhile
            return null;
        }
    }
}
