namespace Client;

// Unique bosses: when they come back, whom they call, and the ring under them.
public sealed partial class QelWorldManager
{
    const int MostSummons = 10, MostAtOnce = 4;
    const float SummonRing = 34;
    const string SummonEffect = "hiteffect/hit_4_lightning_attack_a.efp";

    /// <summary>When each killed boss may appear again, in real time: it is still dead on the next visit.</summary>
    sealed class BossReturns : Dictionary<int, double>;

    static readonly int[] UsualSummons = [1980, 1981], IceSummons = [1987, 1990, 1991];

    public static void RecordBossKilled(int mobId, float respawnSec)
    {
        if (mobId > 0) HostState<BossReturns>.Value[mobId] = Clock.UnscaledNow + MathF.Max(respawnSec, 5);
    }

    /// <summary>Real seconds until it may appear again.</summary>
    public static float GetBossRespawnRemaining(int mobId)
    {
        var returns = HostState<BossReturns>.Value;
        if (!returns.TryGetValue(mobId, out double until)) return 0;
        if (until - Clock.UnscaledNow > 0.1) return (float)(until - Clock.UnscaledNow);
        returns.Remove(mobId);
        return 0;
    }

    /// <param name="boss">Who calls.</param>
    /// <param name="waveIdx">0 to 3, the last being the call of despair.</param>
    /// <param name="attacker">Whom they go for at once.</param>
    public void SpawnBossSummonMinions(QelMonsterAI boss, int waveIdx, Node? attacker)
    {
        int alive = ActiveMobs.Count(static monster => monster && !monster.IsDead && monster.IsBossSummon && monster.JobNpcRole == JobRole.None);
        if (alive >= MostSummons || !_worldEntitiesRoot) return;
        bool isIce = boss.IsIsyutaruBoss;
        int[] ids = boss.Def.summonMobIds.Length > 0 ? boss.Def.summonMobIds : isIce ? IceSummons : UsualSummons;
        var centre = boss.Node.Position;
        PlaySummoning(centre, 16, isIce ? new(0.35f, 0.88f, 1) : new(1, 0.72f, 0.22f), 1.2f, 1.8f);
        int wanted = Math.Min(MostSummons - alive, MostAtOnce), came = 0;
        for (int j = 0; j < wanted; j++)
        {
            if (QelWorldDatabase.Instance.GetMob(ids[j % ids.Length]) is not { } mob) continue;
            var place = centre + FlatWay.At(0.6f * waveIdx + MathF.Tau * j / wanted) * SummonRing;
            place.Y = SampleLowSurfaceY(place, centre.Y);
            var minion = PlaceMonster(mob, place, Rng.Range(0, 360f));
            if (!minion) continue;
            minion.Node.Name = $"BossSummon_{mob.code}_{waveIdx}_{j}";
            minion.IsBossSummon = true;
            minion.Init(mob, place, 45, WorldNameplateLayer, QelMonsterGrade.Normal, 10, "", null);
            minion.NotifyAggroOnly(attacker);
            PlaySummoning(place, 10, isIce ? new(0.45f, 0.9f, 1) : new(1, 0.76f, 0.3f), 0.9f, 1.1f);
            came++;
        }
        if (came > 0 && Hud)
            Hud.ShowToast($"[BOSS] {boss.Def.name} (HP {Math.Max(80 - 20 * waveIdx, 20)}%) triệu hồi {came} thủ hạ tinh nhuệ!", logToChat: true);
    }

    static void PlaySummoning(Vector3 place, float above, Color tint, float life, float scale) =>
        QelEfpRuntime.SpawnPhaseEfp(SummonEffect, place + new Vector3(0, above, 0), Quaternion.Identity, tint, life, scaleMult: scale);

    /// <summary>A monster that belongs to no pack; the caller starts it. Null for a kind without a model.</summary>
    QelMonsterAI? PlaceMonster(QelMobDef mob, Vector3 place, float yaw)
    {
        var model = QelDatabase.Instance.Catalog.GetModelPrefab(mob.bsr);
        if (!model) return null;
        var node = model.Instantiate(_worldEntitiesRoot);
        node.SetLocalPose(place, Angles.Yaw(yaw));
        var monster = node.Add<QelMonsterAI>();
        AddRider(mob, monster);
        ActiveMobs.Add(monster);
        return monster;
    }

    /// <summary>When a boss has died, all whom bosses called go, and so do the people of the trade jobs, except for the player's guards.</summary>
    public void DespawnAllBossSummons()
    {
        for (int i = ActiveMobs.Count - 1; i >= 0; i--)
        {
            if (!ActiveMobs[i] || !ActiveMobs[i].IsBossSummon || ActiveMobs[i].IsAlliedJobNpc) continue;
            Destroy(ActiveMobs[i].Node);
            ActiveMobs.RemoveAt(i);
        }
    }
}
