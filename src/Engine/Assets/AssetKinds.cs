using System.Text;

namespace Engine;

/// <summary>How the entries of archives become objects. The game adds kinds of its own.</summary>
public static class AssetKinds
{
    static AssetKinds()
    {
        Add<string>(entry => ReadText(entry), false, ".json", ".txt");
        Add(entry => entry.ReadAll(), false, ".bytes", ".json", ".txt");
        Add(PictureFile.ReadTexture, true, ".png");
        Add(PictureFile.ReadSprite, true, ".png");
        Add(entry => new Font(entry.Stem, entry.ReadAll()), true, ".ttf", ".otf");
        Add(ReadSound, true, ".wav", ".ogg");
        Add(entry => Use(entry, bytes => TemplateFile.Read(bytes, entry.Stem, entry.Find<Texture>)), true, ".template");
        Add(entry => Use(entry, bytes => TemplateFile.ReadMaterial(bytes, entry.Find<Texture>)), true, ".material");
        Add(entry => Use(entry, bytes => new BundleManifest(bytes)), true, ".manifest");
    }

    /// <param name="read">Runs on any thread, once for each entry while its object lives. Null: there is none after all.</param>
    /// <param name="isShared">The object is kept and given to all who ask; otherwise each gets a new one.</param>
    /// <param name="endings">What an entry's path may end in when it is asked for without ending.</param>
    public static void Add<T>(Func<AssetEntry, T?> read, bool isShared, params string[] endings) where T : class =>
        AssetKind<T>.Current = new(read, isShared, endings);

    internal static AssetKind<T> Of<T>() where T : class =>
        AssetKind<T>.Current
            ?? throw new InvalidOperationException($"No kind of asset is a {typeof(T).Name}: see {nameof(AssetKinds)}.{nameof(Add)}.");

    delegate T Reading<T>(ReadOnlySpan<byte> bytes);

    static T Use<T>(AssetEntry entry, Reading<T> read)
    {
        using var data = entry.Read();
        return read(data.Bytes);
    }

    static AudioClip ReadSound(AssetEntry entry) => entry.Path.EndsWith(".ogg", StringComparison.OrdinalIgnoreCase)
        ? AudioClip.Ogg(entry.Stem, entry.OpenStream)
        : Use(entry, bytes => AudioClip.Wav(entry.Stem, bytes));

    static string ReadText(AssetEntry entry)
    {
        using var data = entry.Read();
        return Encoding.UTF8.GetString(data.Bytes);
    }
}

sealed record AssetKind<T>(Func<AssetEntry, T?> Read, bool IsShared, string[] Endings) where T : class
{
    public static AssetKind<T>? Current;
}

/// <summary>An entry of a bundle while it becomes an object.</summary>
public readonly struct AssetEntry(Bundle bundle, int number)
{
    public string Path => bundle.Archive.PathOf(number);

    /// <summary>The bare file name without its ending.</summary>
    public string Stem => System.IO.Path.GetFileNameWithoutExtension(Path);

    /// <summary>In bytes.</summary>
    public int Size => bundle.Archive.SizeOf(number);

    public ArchiveData Read() => bundle.Read(number);
    public byte[] ReadAll() => bundle.Archive.ReadAll(number);
    public int ReadBeginning(Span<byte> into) => bundle.Archive.ReadBeginning(number, into);

    /// <summary>For what is read while it is used; see <see cref="Archive.OpenStream"/>.</summary>
    public Stream OpenStream() => bundle.Archive.OpenStream(number);

    /// <summary>The same entry as another kind of object.</summary>
    public T? As<T>() where T : class => bundle.Load<T>(number);

    /// <summary>
    /// Something that this entry names: a path in the same bundle, or "bundle:path" in another, which must be open.
    /// </summary>
    public T? Find<T>(string name) where T : class
    {
        int colon = name.IndexOf(':');
        if (colon < 0) return bundle.Load<T>(name);
        var other = BundleStore.Find(name[..colon]);
        if (other) return other.Load<T>(name[(colon + 1)..]);
        if (ReferenceEquals(BundleStore.Find(bundle.Name), bundle))   // else the program is closing, and this reads on in the background
            Log.WarnOnce("not open: " + name[..colon], $"{Path} needs the bundle {name[..colon]}, which is not open.");
        return null;
    }
}
