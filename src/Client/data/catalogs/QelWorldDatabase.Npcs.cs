/*
 * Serves two tables that load apart: the people of the cities come with the world section, the job
 * entries at the first GetJobNpcTz4Entry or an explicit EnsureJobNpcTz4Loaded.
 */
namespace Client;

public sealed partial class QelWorldDatabase
{
    QelNpcSpawnDef[] _npcSpawns = [];
    Dictionary<string, QelJobNpcTz4Entry> _jobNpcTz4ByKey = [];

    public QelNpcSpawnDef[] NpcSpawns => World._npcSpawns;

    void LoadNpcs() => _npcSpawns = Keep(LoadJson<QelWorldNpcsJson>("QEL/Data/world_npcs")?.npcs, npc => IsCityAllowed(npc.cityId));

    void LoadJobNpcs()
    {
        var rows = Keep(LoadJson<QelJobNpcTz4Json>("QEL/Data/job_npc_tz4")?.entries, row => row.g.Length > 0);
        _jobNpcTz4ByKey = ByCode(rows, row => JobNpcKey(row.g, row.lv, row.v));
    }

    /// <summary>
    /// Loading and lookup both build their keys here, so they agree; level 20 and variant 3 end in
    /// "|20|3".
    /// </summary>
    static string JobNpcKey(string group, int level, int variant) => $"{group}|{level}|{variant}";

    public List<QelNpcSpawnDef> GetCityNpcs(int cityId) => [.. NpcSpawns.Where(npc => npc.cityId == cityId)];

    /// <summary>How strong a hunter or thief of that level is. A missing variant is like the first one.</summary>
    public QelJobNpcTz4Entry? GetJobNpcTz4Entry(string? group, int level, int variant)
    {
        if (string.IsNullOrEmpty(group)) return null;
        EnsureJobNpcTz4Loaded();
        level = Math.Clamp(level, 1, 120);
        // Brings any number into 0 to 9, negative ones too: 13 becomes 3, and -3 becomes -3, then
        // 7, then 7.
        variant = (variant % 10 + 10) % 10;
        return _jobNpcTz4ByKey.GetValueOrDefault(JobNpcKey(group, level, variant)) ?? _jobNpcTz4ByKey.GetValueOrDefault(JobNpcKey(group, level, 0));
    }
}
