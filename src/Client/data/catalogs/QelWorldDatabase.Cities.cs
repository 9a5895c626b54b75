/*
 * Loads the cities and the teleport links between their gates, keeps those that belong to this
 * game and indexes the cities by id and by gate. LoadAll runs LoadCities, so these lookups need no
 * section to be read first.
 */
namespace Client;

public sealed partial class QelWorldDatabase
{
    Dictionary<int, QelCityDef> _citiesById = [], _citiesByGateId = [];

    public QelCityDef[] Cities { get; private set; } = [];
    public QelTeleportLinkDef[] TeleportLinks { get; private set; } = [];

    void LoadCities()
    {
        var file = LoadJson<QelWorldCitiesJson>("QEL/Data/world_cities");
        Cities = Keep(file?.cities, city => IsCityAllowed(city.id));
        _citiesById = ById(Cities, city => city.id);
        _citiesByGateId = ById(Cities, city => city.gateId);
        // Both ends must be gates of kept cities, so the gate index has to be filled before this
        // filter runs. With the cap at 80, a link of minLevel 80 stays and one of 81 goes.
        TeleportLinks = Keep(file?.links, link => link.minLevel <= ActiveLevelCap
            && _citiesByGateId.ContainsKey(link.srcGateId) && _citiesByGateId.ContainsKey(link.dstGateId));
    }

    /// <summary>Four cities of the wide world are not part of this game.</summary>
    public static bool IsCityAllowed(int cityId) =>
        cityId is not (Towns.RocMountain or Towns.Alexandria or Towns.RocSummit or Towns.PharaohTomb);

    public QelCityDef? GetCity(int cityId) => _citiesById.GetValueOrDefault(cityId);

    public QelCityDef? GetCityByGate(int gateId) => _citiesByGateId.GetValueOrDefault(gateId);

    /// <summary>Where the characters of a race begin.</summary>
    public QelCityDef? GetStarterCity(int race) => GetCity(Towns.StartOf(race)) ?? Cities.FirstOrDefault();

    public List<QelTeleportLinkDef> GetTeleportDestinations(int srcGateId) => [.. TeleportLinks.Where(link => link.srcGateId == srcGateId)];
}
