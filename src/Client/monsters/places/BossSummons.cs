namespace Client;

/// <summary>Whom unique bosses call, and that they go again.</summary>
static class BossSummons
{
    const int Most = 10, MostAtOnce = 4;
    const float Ring = 34;

    static readonly int[] UsualKinds = [1980, 1981], IceKinds = [1987, 1990, 1991];

    /// <param name="world">Where they come.</param>
    /// <param name="boss">Who calls.</param>
    /// <param name="wave">0 to 3, the last being the call of despair.</param>
    /// <param name="attacker">Whom they go for at once.</param>
    public static void Call(QelWorldManager world, QelMonsterAI boss, int wave, Node? attacker)
    {
        int alive = world.ActiveMobs.Count(static one => one && !one.IsDead && one.IsBossSummon && one.JobNpcRole == JobRole.None);
        if (alive >= Most || !world.EntitiesRoot) return;
        bool isIce = boss.IsIsyutaruBoss;
        int[] kinds = boss.Def.summonMobIds.Length > 0 ? boss.Def.summonMobIds : isIce ? IceKinds : UsualKinds;
        var centre = boss.Node.Position;
        Flash(centre, 16, isIce ? new(0.35f, 0.88f, 1) : new(1, 0.72f, 0.22f), 1.2f, 1.8f);
        int wanted = Math.Min(Most - alive, MostAtOnce), came = 0;
        for (int j = 0; j < wanted; j++)
        {
            if (QelWorldDatabase.Instance.GetMob(kinds[j % kinds.Length]) is not { } mob) continue;
            var place = centre + FlatWay.At(0.6f * wave + MathF.Tau * j / wanted) * Ring;
            place.Y = Floors.SampleLowSurfaceY(place, centre.Y);
            var minion = world.Packs.PlaceMonster(mob, $"BossSummon_{mob.code}_{wave}_{j}", place, Rng.Range(0, 360f));
            if (!minion) continue;
            minion.IsBossSummon = true;
            minion.Init(mob, place, 45, world.WorldNameplateLayer, QelMonsterGrade.Normal, 10, "", null);
            minion.NotifyAggroOnly(attacker);
            Flash(place, 10, isIce ? new(0.45f, 0.9f, 1) : new(1, 0.76f, 0.3f), 0.9f, 1.1f);
            came++;
        }
        if (came > 0)
            QelWorldManager.Tell($"[BOSS] {boss.Def.name} (HP {Math.Max(80 - 20 * wave, 20)}%) triệu hồi {came} thủ hạ tinh nhuệ!");
    }

    static void Flash(Vector3 place, float above, Color tint, float life, float scale) => QelEfpRuntime.SpawnPhaseEfp(
        "hiteffect/hit_4_lightning_attack_a.efp", place + new Vector3(0, above, 0), Quaternion.Identity, tint, life, scaleMult: scale);

    /// <summary>When a boss has died, all whom bosses called go, and so do the people of the trade jobs, except for the player's guards.</summary>
    public static void SendAway(List<QelMonsterAI> monsters)
    {
        for (int i = monsters.Count - 1; i >= 0; i--)
        {
            if (!monsters[i] || !monsters[i].IsBossSummon || monsters[i].IsAlliedJobNpc) continue;
            EngineObject.Destroy(monsters[i].Node);
            monsters.RemoveAt(i);
        }
    }
}
