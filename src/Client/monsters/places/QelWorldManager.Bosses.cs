namespace Client;

// Unique bosses: when they come back, whom they call, and the ring under them.
public sealed partial class QelWorldManager
{
    const int MostSummons = 10, WaveWhenHalfDead = 2;
    const string SummonEffect = "hiteffect/hit_4_lightning_attack_a.efp";

    /// <summary>When each killed boss may appear again, in real time: it is still dead on the next visit.</summary>
    sealed class BossReturns : Dictionary<int, double>;

    static readonly int[] UsualSummons = [1980, 1981], IceSummons = [1987, 1990, 1991];

    /// <summary>Alive, and announced to the player: another visit to their land is no news.</summary>
    internal HashSet<int> KnownBosses { get; } = [];

    public static void RecordBossKilled(int mobId, float respawnSec)
    {
        if (Instance is var world && world) world.KnownBosses.Remove(mobId);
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

    /// <summary>The great blow of a boss will fall there.</summary>
    public bool IsMenaced(Vector3 place)
    {
        foreach (var monster in ActiveMobs) if (monster && monster.IsMenaced(place)) return true;
        return false;
    }

    /// <param name="boss">Who calls.</param>
    /// <param name="waveIdx">0 to 3, the last being the call of despair.</param>
    /// <param name="attacker">Whom they go for at once.</param>
    public void SpawnBossSummonMinions(QelMonsterAI boss, int waveIdx, Node? attacker)
    {
        int alive = ActiveMobs.Count(static monster => monster && !monster.IsDead && monster.IsBossSummon);
        if (alive >= MostSummons || !_worldEntitiesRoot) return;
        bool isIce = boss.IsIsyutaruBoss;
        int[] ids = boss.Def.summonMobIds.Length > 0 ? boss.Def.summonMobIds : isIce ? IceSummons : UsualSummons, copies = Array.FindAll(ids, IsCopy);
        bool sendsCopies = copies.Length > 0 && waveIdx == WaveWhenHalfDead;   // of itself, and only once
        if (copies.Length > 0) ids = sendsCopies ? copies : Array.FindAll(ids, id => !IsCopy(id));
        var (centre, call) = (boss.Node.Position, BossCall.Of(boss.IsUniqueBoss ? boss.Def.code : ""));
        var foe = attacker ? attacker.Position : centre;
        int all = sendsCopies ? copies.Length : CountCalled(boss, call), wanted = Math.Min(MostSummons - alive, all), came = 0;
        if (wanted < 1) return;
        PlaySummoning(centre, 16, isIce ? new(0.35f, 0.88f, 1) : new(1, 0.72f, 0.22f), 1.2f, 1.8f);
        for (int j = 0; j < wanted; j++)
        {
            if (QelWorldDatabase.Instance.GetMob(ids[j % ids.Length]) is not { } mob) continue;
            var place = FindSafeFlatGroundNear(call.PlaceOf(j, wanted, centre, foe), 46, allowSafeZone: false, preferNearRefY: true);
            var minion = PlaceMonster(mob, place, Rng.Range(0, 360f));
            if (!minion) continue;
            minion.Node.Name = $"BossSummon_{mob.code}_{waveIdx}_{j}";
            (minion.IsBossSummon, minion.Master) = (true, boss);
            bool isPlain = sendsCopies || !boss.IsUniqueBoss;
            minion.Init(isPlain ? mob : call.Enlist(mob, boss.Def, boss.EffectiveMaxHp, all), place, 45, WorldNameplateLayer,
                isPlain ? QelMonsterGrade.Normal : call.Grade, 10, "", null);
            minion.NotifyAggroOnly(attacker);
            PlaySummoning(place, 10, isIce ? new(0.45f, 0.9f, 1) : new(1, 0.76f, 0.3f), 0.9f, 1.1f);
            came++;
        }
        if (came == 0 || !Hud || !boss.IsUniqueBoss) return;
        if (call.Cry.Length > 0 && !sendsCopies) Hud.AppendChatLog(call.Cry);   // two lines would hide its head
        Hud.ShowToast($"[BOSS] {boss.Def.name} (HP {Math.Max(80 - 20 * waveIdx, 20)}%) triệu hồi {came} thủ hạ tinh nhuệ!", logToChat: true);
    }

    /// <summary>Of a chief's people there are never more than two: the next come when the first are down.</summary>
    int CountCalled(QelMonsterAI boss, BossCall call)
    {
        if (!boss.IsUniqueBoss || boss.HasGreatBlows) return boss.IsUniqueBoss ? call.Count : 1;
        return Math.Min(call.Count, 2) - ActiveMobs.Count(monster => monster && !monster.IsDead && monster.Master == boss);
    }

    static bool IsCopy(int id) => QelWorldDatabase.Instance.GetMob(id)?.code.Has("_CLON") == true;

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

    /// <summary>When a boss has died, all whom bosses called run away; guards whom the player has paid stay.</summary>
    void SendBossSummonsAway()
    {
        foreach (var monster in ActiveMobs) if (monster && monster.IsBossSummon && !monster.IsAlliedJobNpc) monster.RunAway();
    }

    /// <summary>At once, and without a trace; guards whom the player has paid stay.</summary>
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
