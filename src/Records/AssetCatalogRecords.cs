namespace Records;

/// <summary>
/// The file of the asset catalog, as the content builder writes it. Single assets and the lists of entries name application resources; the
/// indexes name a bundle and a path inside it. Keys have the form of <see cref="QelAssetCatalog.NormalizeKey"/> or become it.
/// </summary>
public record QelAssetCatalogJson
{
    public string englishFont = "", defaultFont = "";
    public string skyCloudTex = "", skyMoonTex = "", skyGlowTex = "";
    public string selectionRingMat = "", skyboxMat = "";

    public QelSpriteEntry[] uiSprites = [];
    public QelAudioEntry[] sfxClips = [], musicClips = [];
    public QelPrefabEntry[] modelPrefabs = [], mapPrefabs = [], fxPrefabs = [];

    /// <summary>Off: what lies in bundles counts as missing.</summary>
    public bool useAssetBundles;
    public QelBundleIndexEntry[] uiBundleIndex = [], sfxBundleIndex = [], musicBundleIndex = [], modelBundleIndex = [], mapBundleIndex = [];
}

public record QelSpriteEntry
{
    public string key = "", sprite = "";
}

public record QelAudioEntry
{
    public string key = "", clip = "";
}

public record QelPrefabEntry
{
    public string key = "", prefab = "";
}

public record QelBundleIndexEntry
{
    public string key = "", bundle = "", assetPath = "";
}
