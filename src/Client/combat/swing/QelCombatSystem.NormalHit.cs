namespace Client;

// What one blow of the weapon does to the monster.
public sealed partial class QelCombatSystem
{
    static readonly Color CritSpark = new(1, 0.85f, 0.45f), OpenerText = new(0.72f, 0.55f, 1), ChainArc = new(0.55f, 0.9f, 1);

    void ApplyNormalAttackHit(Swing swing, bool openedFromStealth)
    {
        if (!swing.CanLand) return;
        var (wm, m, weaponType, attack, imbue) = swing;
        var stats = wm.Stats;
        var player = wm.PlayerCtrl.Node;
        var def = m.Def;
        if (Rng.Value > Blows.HitChance(stats.HitRate, (def?.parryRate ?? 0) - m.ParryPenalty))
        {
            Fend(QelVfxPlayer.QelHitCountKind.Miss);
            return;
        }
        if (!swing.IsMagic && def is { blockRatio: > 0 } && Blows.Hits(Math.Min(def.blockRatio, 50)))
        {
            Fend(QelVfxPlayer.QelHitCountKind.Block);
            QelAudioManager.Instance.PlayShieldBlock(ranged: false, critical: false);
            return;
        }

        bool isCrit = openedFromStealth || Rng.Value < Blows.CritChance(stats.CritBonus);
        int power = swing.IsMagic ? Rng.Range(stats.MagAtkMin, stats.MagAtkMax + 1)
            : Rng.Range(stats.PhyAtkMin, stats.PhyAtkMax + 1) + Scalar.Round(stats.BerserkAttackFactor * stats.ImbueBonusDmg);
        float factor = attack is { dmgFactorPct: > 0 } ? attack.dmgFactorPct / 100f : 1;
        int damage = Blows.Damage(power * factor, openedFromStealth ? Blows.OpenerFactor : isCrit ? Blows.CritFactor : 1, Guard.Of(m, swing.IsMagic));

        ShowNormalHit(swing, isCrit);
        if (openedFromStealth) QelVfxPlayer.SpawnFloatingDamage(m.Node.Position + new Vector3(0, 22, 0), "Ám Sát!", OpenerText, isCrit: false);
        m.TakeDamage(damage, isCrit, player);
        StealMp(stats, damage);
        ApplyActiveImbueStatus(wm, m);
        if (imbue != null && imbue.aoeShape.Is("chain") && imbue.aoeRadius > 1) LeapOn(wm, m, imbue.aoeRadius + 5, damage);
        QelAudioManager.Instance.PlayWeaponHit(weaponType, isCrit, stats.IsBerserkActive);

        void Fend(QelVfxPlayer.QelHitCountKind kind)
        {
            QelVfxPlayer.SpawnTz4HitCount(m.Node.Position, 0, kind);
            m.NotifyAggroOnly(player);
        }
    }

    static void StealMp(QelPlayerStats stats, int damage)
    {
        if (stats.MpStealPct < 1) return;
        var ch = stats.CharData;
        ch.mp = MathF.Min(ch.maxMp, ch.mp + Math.Max(2, Scalar.Round(damage * stats.MpStealPct * 0.0025f)));
    }

    static void ShowNormalHit(Swing swing, bool isCrit)
    {
        var point = swing.Target.MetFrom(swing.Wm.PlayerCtrl.Node.Position);
        var turn = TowardsPlayer(swing.Wm, swing.Target);
        var stats = swing.Wm.Stats;
        if (stats.IsBerserkActive) Spark(stats.GetActiveBerserkHitEfp(), Color.White, 1.05f);
        if (swing.Attack is { damageEfp.Length: > 0 }) Spark(swing.Attack.damageEfp, Color.White, 0.9f);
        if (isCrit && !swing.IsRanged && !swing.IsMagic) Spark("hiteffect/hit_1_cut_critical.efp", CritSpark, 0.95f);
        if (swing.Imbue is not { } imbue || IsColdImbue(imbue)) return;
        if (imbue.damageEfp.Length > 0) Spark(imbue.damageEfp, QelVfxPlayer.ParseHexColor(imbue.hitColorHex, Color.White), 0.85f);
        else if (!swing.IsRanged) QelVfxPlayer.SpawnSkillImpactVfx(imbue, swing.Target.Node.Position, isAoe: false);

        void Spark(string efp, Color tint, float scale) =>
            QelEfpRuntime.SpawnPhaseEfp(efp, point, turn, tint, 0.72f, scaleMult: scale * swing.Target.Stature);
    }

    /// <summary>Sparks fly back to where the blow came from.</summary>
    static Quaternion TowardsPlayer(QelWorldManager wm, QelMonsterAI m) => FlatWay.TurnBack(wm.PlayerCtrl.Node.Position, m.Node.Position);

    /// <summary>The lightning of the weapon goes on to the nearest other monster.</summary>
    static void LeapOn(QelWorldManager wm, QelMonsterAI from, float reach, int damage)
    {
        var next = Nearest(wm, from.Node.Position, reach, other => other != from);
        if (!next) return;
        next.TakeDamage(Math.Max(4, Scalar.Round(damage * 0.65f)), isCrit: false, wm.PlayerCtrl.Node);
        QelEfpRuntime.SpawnChainArc(from.Node.Position + MonsterMiddle, next.Node.Position + MonsterMiddle, ChainArc, 0.3f, "vfx/lightning5");
        ApplyActiveImbueStatus(wm, next);
    }
}
