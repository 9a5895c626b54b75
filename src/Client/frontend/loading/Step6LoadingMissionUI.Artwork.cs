/*
 * Chooses the loading picture for a city by its id, falling back step by step to more general
 * pictures.
 */
namespace Client;

public sealed partial class Step6LoadingMissionUI
{
    static readonly Dictionary<int, string> CityArtworks = new()
    {
        [Towns.Jangan] = "zangan", [Towns.Donwhang] = "dunwhang", [Towns.Hotan] = "hotan", [Towns.HotanGorge] = "hotan",
        [Towns.Constantinople] = "constantinople", [Towns.Samarkand] = "samarkand", [Towns.Desert] = "desert",
        [Towns.RocMountain] = "loksan", [Towns.RocSummit] = "loksan", [Towns.Alexandria] = "alex", [Towns.PharaohTomb] = "pharaoh",
        [Towns.Valley] = "valley", [Towns.JanganTomb] = "china_1", [Towns.DonwhangCave] = "dungeons_donwhang",
        [Towns.ThiefDen] = "thiefzone",
    };

    /// <summary>The picture of a city, else one of its side of the world, else any.</summary>
    static Sprite? ResolveCityLoadingArtwork(int cityId, bool isEuropeFallback)
    {
        // An id that is not in the table takes the main city of its side: an unknown id with the
        // European fallback gives "constantinople".
        string own = CityArtworks.GetValueOrDefault(cityId, isEuropeFallback ? "constantinople" : "zangan");
        // Samarkand on the European side tries "samarkand", then "europe_1", then "default". If
        // all are missing the result is null, and ShowArtwork shows black with the emblem.
        return Find(own) ?? Find(isEuropeFallback ? "europe_1" : "china_1") ?? Find("default");
    }

    static Sprite? Find(string name) => QelDatabase.Instance.Catalog.GetUiSprite($"interface/loading/loading_{name}.ddj");
}
