namespace Client;

/// <summary>
/// Turns the keys that the game's data uses (a picture's archive path, a model's path, the name of a map) into assets. What does not exist
/// is null, and asking for it often costs nothing: screens ask at every refresh. Main thread only.
/// </summary>
public sealed partial class QelAssetCatalog
{
    static readonly string[] PictureFolders = ["interface/", "interface/outer/", "interface/ifcommon/", "icon/"];

    readonly QelAssetCatalogJson _file;
    readonly AssetShelf<Sprite> _sprites;
    readonly AssetShelf<AudioClip> _sfx, _music;
    readonly AssetShelf<Template> _models, _maps, _fx;

    /// <summary>Answers by path as it was asked for.</summary>
    readonly Dictionary<string, Sprite?> _spriteAnswers = [];
    readonly Dictionary<(string Folder, string Name), Texture?> _mobExtraTexCache = [];

    public QelAssetCatalog(QelAssetCatalogJson file)
    {
        _file = file;
        _sprites = new(file.uiSprites.Select(entry => (entry.key, entry.sprite)), file.uiBundleIndex, LoadFromIndex<Sprite>);
        _sfx = new(file.sfxClips.Select(entry => (entry.key, entry.clip)), file.sfxBundleIndex, LoadFromIndex<AudioClip>);
        _music = new(file.musicClips.Select(entry => (entry.key, entry.clip)), file.musicBundleIndex, LoadFromIndex<AudioClip>);
        _models = new(Prefabs(file.modelPrefabs), file.modelBundleIndex, LoadFromIndex<Template>);
        _maps = new(Prefabs(file.mapPrefabs), file.mapBundleIndex, LoadFromIndex<Template>);
        _fx = new(Prefabs(file.fxPrefabs), [], LoadFromIndex<Template>);
    }

    static IEnumerable<(string, string)> Prefabs(QelPrefabEntry[] entries) => entries.Select(entry => (entry.key, entry.prefab));

    /// <summary>The catalog that came with the program. Without one, every asset is missing.</summary>
    public static QelAssetCatalog Load()
    {
        var file = CatalogFiles.Read<QelAssetCatalogJson>("QEL/QelAssetCatalog", out _);
        return new(file ?? new()) { IsDamaged = file == null };
    }

    public Font? englishFont => Resources.Load<Font>(_file.englishFont);
    public Font? defaultFont => Resources.Load<Font>(_file.defaultFont);
    public Texture? skyCloudTex => Resources.Load<Texture>(_file.skyCloudTex);
    public Texture? skyMoonTex => Resources.Load<Texture>(_file.skyMoonTex);
    public Texture? skyGlowTex => Resources.Load<Texture>(_file.skyGlowTex);
    public Material? selectionRingMat => Resources.Load<Material>(_file.selectionRingMat);
    public Material? skyboxMat => Resources.Load<Material>(_file.skyboxMat);

    /// <summary>Small letters, single slashes, none in front. Spaces inside and a slash at the end stay.</summary>
    public static string NormalizeKey(string? k)
    {
        if (string.IsNullOrEmpty(k)) return "";
        k = k.Trim().Replace('\\', '/');
        while (k.Contains("//")) k = k.Replace("//", "/");
        return k.TrimStart('/').ToLowerInvariant();
    }

    /// <summary>A picture by its path in the game's archives, also without the usual folders in front.</summary>
    public Sprite? GetUiSprite(string? ddjOrPngPath)
    {
        if (string.IsNullOrEmpty(ddjOrPngPath)) return null;
        if (!_spriteAnswers.TryGetValue(ddjOrPngPath, out var answer)) _spriteAnswers[ddjOrPngPath] = answer = FindSprite(ddjOrPngPath);
        return answer;
    }

    Sprite? FindSprite(string path)
    {
        string key = NormalizeKey(path);
        if (key.EndsWith(".ddj", StringComparison.Ordinal)) key = key[..^4] + ".png";
        if (_sprites.Get(key) is { } found) return found;
        foreach (string folder in PictureFolders)
            if (!key.StartsWith(folder, StringComparison.Ordinal) && _sprites.Get(folder + key) is { } inFolder) return inFolder;
        return null;
    }

    /// <summary>A sound by its file name; folders in front do not matter.</summary>
    public AudioClip? GetSfx(string? wavName) => _sfx.Get(FileNameOf(wavName));

    /// <summary>With or without the ending: cities name their tunes without it.</summary>
    public AudioClip? GetMusic(string? oggName) => _music.Get(Path.ChangeExtension(FileNameOf(oggName), ".ogg"));

    /// <summary>Every tune that there is, by file name.</summary>
    public IEnumerable<string> Tunes => _music.Keys;

    internal static string FileNameOf(string? path)
    {
        string key = NormalizeKey(path);
        return key[(key.LastIndexOf('/') + 1)..];
    }

    public Template? GetModelPrefab(string? bsrPath)
    {
        string key = NormalizeKey(bsrPath);
        if (key.Length == 0) return null;
        var model = _models.Get(key);
        return model || IsInModelFolder(key) ? model : _models.Get("res/" + key);
    }

    /// <summary>Whether there is such a model, without loading it.</summary>
    public bool HasModelPrefab(string? bsrPath)
    {
        string key = NormalizeKey(bsrPath);
        return key.Length > 0 && (_models.Has(key) || (!IsInModelFolder(key) && _models.Has("res/" + key)));
    }

    QelBundleIndexEntry? ResolveModelEntry(string? bsrPath)
    {
        string key = NormalizeKey(bsrPath);
        return _models.IndexEntry(key) ?? (IsInModelFolder(key) ? null : _models.IndexEntry("res/" + key));
    }

    static bool IsInModelFolder(string key) => key.StartsWith("res/", StringComparison.Ordinal);

    public string? GetModelBundleName(string? bsrKey) => _models.IndexEntry(NormalizeKey(bsrKey))?.bundle;

    /// <summary>The whole map at once. Worth its time only where nothing moves; see <see cref="GetMapPrefabAsync"/>.</summary>
    public Template? GetMapPrefab(string? clusterName)
    {
        string key = NormalizeKey(clusterName);
        var map = _maps.Get(key);
        if (!map) _maps.Forget(key);   // too much depends on a map: each question tries again
        return map;
    }

    public string? GetMapBundleName(string? clusterName) => _maps.IndexEntry(NormalizeKey(clusterName))?.bundle;

    public Template? GetFxPrefab(string? fxName) => _fx.Get(NormalizeKey(fxName));

    /// <summary>A finer picture for a monster's skin, out of a bundle of its own or the application's resources.</summary>
    public Texture? GetMobExtraTexture(string? subFolder, string? assetName)
    {
        if (string.IsNullOrEmpty(subFolder) || string.IsNullOrEmpty(assetName)) return null;
        if (_mobExtraTexCache.TryGetValue((subFolder, assetName), out var known)) return known;
        string path = $"QEL/{subFolder}/{assetName}";
        var texture = OpenMobExtras() is var extras && extras ? extras.Load<Texture>(path + ".png") : null;
        if (!texture && extras) texture = extras.Load<Texture>(assetName);
        if (!texture) texture = Resources.Load<Texture>(path);
        return _mobExtraTexCache[(subFolder, assetName)] = texture;
    }
}
