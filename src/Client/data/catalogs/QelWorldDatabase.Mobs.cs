/*
 * Keeps the monsters up to the level cap and their spawns, both read with the world section on
 * first use through World.
 */
namespace Client;

public sealed partial class QelWorldDatabase
{
    QelMobDef[] _mobs = [];
    QelMobSpawnDef[] _mobSpawns = [];
    Dictionary<int, QelMobDef> _mobsById = [];

    public QelMobDef[] Mobs => World._mobs;

    void LoadMobs()
    {
        var file = LoadJson<QelWorldMobsJson>("QEL/Data/world_mobs");
        _mobs = Keep(file?.mobs, mob => mob.level <= ActiveLevelCap);
        _mobsById = ById(_mobs, mob => mob.id);
        // Needs the index built just above: it drops spawns whose monster the level filter has
        // removed.
        _mobSpawns = Keep(file?.spawns, spawn => IsCityAllowed(spawn.cityId) && _mobsById.ContainsKey(spawn.mobId));
    }

    public QelMobDef? GetMob(int mobId) => World._mobsById.GetValueOrDefault(mobId);

    public List<QelMobSpawnDef> GetCityMobSpawns(int cityId) => [.. World._mobSpawns.Where(spawn => spawn.cityId == cityId)];
}
