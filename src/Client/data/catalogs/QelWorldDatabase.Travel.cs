/*
 * Loads what the world map shows, the reverse return points, and the ferry docks with their links,
 * leaving out what belongs to cities or monsters outside the game. The three loaders run with the
 * world section, and LoadWorldMap must come after LoadMobs because it looks into _mobsById. Public
 * members go through World, so the first use triggers the reading.
 */
namespace Client;

public sealed partial class QelWorldDatabase
{
    QelAuthenticWorldMapJson _authenticWorldMap = new();
    QelReverseReturnPointDef[] _reverseReturnPoints = [];
    QelFerryDockDef[] _ferryDocks = [];
    QelFerryLinkDef[] _ferryLinks = [];
    Dictionary<int, QelFerryDockDef> _ferryDockByTpId = [], _ferryDockByNpcObjId = [];

    /// <summary>What the world map shows.</summary>
    public QelAuthenticWorldMapJson AuthenticWorldMap => World._authenticWorldMap;

    public QelReverseReturnPointDef[] ReverseReturnPoints => World._reverseReturnPoints;

    void LoadWorldMap()
    {
        _authenticWorldMap = LoadJson<QelAuthenticWorldMapJson>("QEL/Data/worldmap_authentic") ?? new();
        _authenticWorldMap.icons = Keep(_authenticWorldMap.icons, icon => IsOnMap(icon.cityId) && !LeadsBeyondTheGame(icon.tex));
        _authenticWorldMap.guideMonsters = Keep(_authenticWorldMap.guideMonsters,
            mob => mob.level <= ActiveLevelCap && IsOnMap(mob.cityId) && _mobsById.ContainsKey(mob.mobId));
    }

    /// <summary>
    /// An id below 1 ties the entry to no city, and it stays on the map.
    /// </summary>
    static bool IsOnMap(int cityId) => cityId < 1 || IsCityAllowed(cityId);

    /// <summary>
    /// Judges by the texture name, which also catches icons that IsOnMap lets through for want of a
    /// city.
    /// </summary>
    static bool LeadsBeyondTheGame(string icon) =>
        icon.Has("tahomet_gate") || icon.Has("alexandria");

    void LoadReturnPoints() => _reverseReturnPoints =
        Keep(LoadJson<QelReverseReturnPointsJson>("QEL/Data/reverse_return_points")?.points, point => IsCityAllowed(point.cityId));

    void LoadFerries()
    {
        var file = LoadJson<QelWorldFerriesJson>("QEL/Data/world_ferries");
        _ferryDocks = Keep(file?.docks, dock => IsCityAllowed(dock.primaryCityId));
        _ferryDockByTpId = ById(_ferryDocks, dock => dock.tpId);
        // Docks without an NPC object are left out, or they could be found under an id that means
        // none.
        _ferryDockByNpcObjId = ById(Keep(_ferryDocks, dock => dock.npcObjId > 0), dock => dock.npcObjId);
        // Both docks must have passed the city filter, so this comes after the index by tpId.
        _ferryLinks = Keep(file?.links, link => link.minLevel <= ActiveLevelCap
            && _ferryDockByTpId.ContainsKey(link.srcTpId) && _ferryDockByTpId.ContainsKey(link.dstTpId));
    }

    public QelFerryDockDef? GetFerryDockByTpId(int tpId) => World._ferryDockByTpId.GetValueOrDefault(tpId);

    public QelFerryDockDef? GetFerryDockByNpcObjId(int npcObjId) => World._ferryDockByNpcObjId.GetValueOrDefault(npcObjId);

    /// <summary>
    /// Follows links in their stored direction only; a way back needs a link of its own.
    /// </summary>
    public List<QelFerryLinkDef> GetFerryLinksFrom(int srcTpId) => [.. World._ferryLinks.Where(link => link.srcTpId == srcTpId)];
}
