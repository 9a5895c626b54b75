namespace Client;

public sealed partial class QelWorldDatabase
{
    Dictionary<string, QelEfpDef> _efpsByPath = [];
    Dictionary<string, QelEfpBanClip> _banClipsByName = [];

    void LoadEffects()
    {
        var file = LoadJson<QelEfpCatalogJson>("QEL/Data/skill_efp_catalog");
        _efpsByPath = ByCode(file?.efps ?? [], effect => effect.path);
        _banClipsByName = ByCode(file?.banClips ?? [], clip => clip.name);
    }

    public IReadOnlyCollection<QelEfpDef> Efps => EffectBook._efpsByPath.Values;

    /// <summary>An effect by its path, with any slashes.</summary>
    public QelEfpDef? GetEfp(string? path) =>
        string.IsNullOrEmpty(path) ? null : Find(EffectBook._efpsByPath, path.Replace('\\', '/').TrimStart('/'));

    /// <summary>A clip by its name or by any path that ends in it.</summary>
    public QelEfpBanClip? GetBanClip(string? name) =>
        string.IsNullOrEmpty(name) ? null : Find(EffectBook._banClipsByName, name[(name.AsSpan().LastIndexOfAny('/', '\\') + 1)..]);
}
