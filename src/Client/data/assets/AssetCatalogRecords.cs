namespace Client;

/// <summary>
/// The file of the asset catalog, as the content builder writes it. Single assets and the lists of entries name application resources; the
/// indexes name a bundle and a path inside it. Keys have the form of <see cref="QelAssetCatalog.NormalizeKey"/> or become it.
/// </summary>
public sealed class QelAssetCatalogJson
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

public sealed class QelSpriteEntry
{
    public string key = "", sprite = "";
}

public sealed class QelAudioEntry
{
    public string key = "", clip = "";
}

public sealed class QelPrefabEntry
{
    public string key = "", prefab = "";
}

public sealed class QelBundleIndexEntry
{
    public string key = "", bundle = "", assetPath = "";
}
