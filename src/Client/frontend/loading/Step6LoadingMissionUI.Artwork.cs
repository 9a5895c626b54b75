namespace Client;

public sealed partial class Step6LoadingMissionUI
{
    static readonly Dictionary<int, string> CityArtworks = new()
    {
        [1] = "zangan", [2] = "dunwhang", [5] = "hotan", [70] = "hotan", [20] = "constantinople", [25] = "samarkand", [30] = "desert",
        [35] = "loksan", [45] = "loksan", [40] = "alex", [50] = "pharaoh", [55] = "valley", [60] = "china_1", [65] = "dungeons_donwhang",
        [75] = "thiefzone",
    };

    /// <summary>The picture of a city, else one of its side of the world, else any.</summary>
    public static Sprite? ResolveCityLoadingArtwork(int cityId, bool isEuropeFallback)
    {
        string own = CityArtworks.GetValueOrDefault(cityId, isEuropeFallback ? "constantinople" : "zangan");
        return Find(own) ?? Find(isEuropeFallback ? "europe_1" : "china_1") ?? Find("default");
    }

    static Sprite? Find(string name) => QelDatabase.Instance.Catalog.GetUiSprite($"interface/loading/loading_{name}.ddj");
}
