namespace Client;

// The monsters around the town, as others speak to them.
public sealed partial class QelWorldManager
{
    public int ResolveEffectiveMobGrade(QelMobDef mob, int requestedGrade, bool isDynamicRespawn) =>
        Packs.ResolveEffectiveMobGrade(mob, requestedGrade, isDynamicRespawn);

    public bool TryFindNearestFieldPackPos(Vector3 anchor, float maxRadius, out Vector3 packPos) =>
        Packs.TryFindNearestFieldPackPos(anchor, maxRadius, out packPos);

    public void FillUnawakenedMobRadarPositions(Vector3 focusPos, float maxDist, List<Vector3> outPositions, int maxCount) =>
        Packs.FillUnawakenedMobRadarPositions(focusPos, maxDist, outPositions, maxCount);

    public static void RecordBossKilled(int mobId, float respawnSec) => BossReturns.Record(mobId, respawnSec);
    public static float GetBossRespawnRemaining(int mobId) => BossReturns.Remaining(mobId);

    public void SpawnBossSummonMinions(QelMonsterAI boss, int waveIdx, Node? attacker) => BossSummons.Call(this, boss, waveIdx, attacker);
    public void DespawnAllBossSummons() => BossSummons.SendAway(ActiveMobs);

    public QelMonsterAI? SpawnDynamicJobNpc(int templateId, string displayName, int targetLevel, int grade, int role, int starTier,
        bool attacksPlayer, int archetype) =>
        new JobPeople(this).Send(templateId, displayName, targetLevel, grade, role, starTier, attacksPlayer, archetype);

    public string SpawnTestGradeShowcase() => MonsterShowcase.Show(this);
}
