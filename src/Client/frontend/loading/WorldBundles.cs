/*
 * Lists the bundles for a character's race and city, which LoadSequence starts opening before the
 * world's entry; the map's bundle is left out when the city is null or has no bundle name.
 */
namespace Client;

/// <summary>What the world will ask for first, so that it can be opened ahead.</summary>
static class WorldBundles
{
    public static IEnumerable<string> For(int race, QelCityDef? city)
    {
        yield return "ui_hud";
        yield return Races.IsEuropean(race) ? "models_chars_eu" : "models_chars_ch";
        yield return "models_npcs_cos";
        yield return MonstersAt(city);
        if (city != null && QelDatabase.Instance.Catalog.GetMapBundleName(city.cluster) is { Length: > 0 } map) yield return map;
    }

    /// <summary>
    /// No city counts as the east. An eastern place whose id is not below Constantinople must be
    /// named here, or it gets the western monsters.
    /// </summary>
    static string MonstersAt(QelCityDef? city) =>
        city == null || city.id < Towns.Constantinople
            || city.id is Towns.Desert or Towns.RocMountain or Towns.RocSummit or Towns.JanganTomb or Towns.DonwhangCave or Towns.HotanGorge
            ? "models_mobs_east" : "models_mobs_west";
}
