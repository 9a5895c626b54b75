namespace Client;

// Pictures of effects.
public static partial class QelEfpRuntime
{
    sealed class Pictures
    {
        public readonly Dictionary<string, Texture> ByKey = new(StringComparer.OrdinalIgnoreCase);
    }

    /// <summary>The picture of that file name, whatever folders the key has. A missing one is looked for again each time.</summary>
    public static Texture? ResolveVfxTexture(string? key)
    {
        if (string.IsNullOrEmpty(key)) return null;
        key = WithoutEnding(key);
        if (!IsBelow(key, "vfx/")) key = "vfx/" + key[(key.LastIndexOf('/') + 1)..];
        var known = HostState<Pictures>.Value.ByKey;
        if (known.TryGetValue(key, out var texture) && texture) return texture;
        texture = PictureOf(key);
        if (texture) known[key] = texture;
        return texture;
    }

    internal static Texture? PictureOf(string key)
    {
        var catalog = QelDatabase.Instance.Catalog;
        return (catalog.GetUiSprite(key + ".png") ?? catalog.GetUiSprite(key))?.Texture;
    }

    /// <summary>With slashes, none in front, and without the ending of a picture.</summary>
    internal static string WithoutEnding(string key)
    {
        key = key.Replace('\\', '/').TrimStart('/');
        return key.Ends(".ddj") || key.Ends(".png") ? key[..^4] : key;
    }
}
