/*
 * Runs the damage that a skill leaves on a monster as a coroutine, one tick after each wait, until
 * the ticks run out or the monster or world is gone. CurseTicks or PoisonTicks fixes interval,
 * damage and count at the start, so later changes to stats or defence don't alter the ticks'
 * damage.
 */
namespace Client;

// Poison, burns and curses that hurt at every tick.
public sealed partial class QelCombatSystem
{
    internal static IEnumerator<Wait> CoApplyDotTicks(QelWorldManager wm, QelMonsterAI? m, QelSkillDef sk, Color col, bool alreadyDealtInitialPulse)
    {
        if (!IsLiving(m)) yield break;
        string status = sk.statusEffect.Length > 0 ? sk.statusEffect : "poison";
        bool isCurse = QelPlayerStats.UsesWarlockDarkMentalistPassive(sk);
        var (interval, damage, ticks) = isCurse ? CurseTicks(wm.Stats, sk, m, alreadyDealtInitialPulse) : PoisonTicks(wm.Stats, sk, status);
        QelEfpRuntime.AttachMonsterStatusVfx(m, isCurse ? CurseLook(status) : status,
            isCurse ? CurseSeconds(wm.Stats, sk) + 0.15f : interval * ticks + 0.2f);
        for (; ticks > 0; ticks--)
        {
            // Waiting comes first, so the first tick lands one interval after the start, and the
            // target must be checked again afterwards.
            yield return Wait.Seconds(interval);
            if (!wm || !IsLiving(m)) yield break;
            m.TakeDamage(damage, isCrit: false, wm.PlayerCtrl ? wm.PlayerCtrl.Node : null);
            QelVfxPlayer.SpawnFloatingDamage(m.Node.Position, $"-{damage}", col);
            // Drawn anew at each tick, but only while no other status is active, so a curse
            // doesn't replace one.
            if (isCurse && wm.Stats && !m.IsDead && m.ActiveStatusEffect.Length == 0 && sk.statusChancePct > 0 && Blows.Hits(sk.statusChancePct))
                Afflict(wm, m, status, sk.StatusSecondsOr(10),
                    Lengthen(wm.Stats, sk, status, 0, sk.dotDmgPerSec).Dps);
        }
    }

    static string CurseLook(string status) => status switch
    {
        "burn" => "combust",
        "poison" => "warlock_toxin",
        _ => status,
    };

    static float CurseSeconds(QelPlayerStats stats, QelSkillDef sk) =>
        (sk.buffDurationSec > 1 ? sk.buffDurationSec : 12) * (1 + stats.WarlockDotDurBonusPct / 100f);

    static (float Interval, int Damage, int Ticks) CurseTicks(QelPlayerStats stats, QelSkillDef sk, QelMonsterAI m, bool hadFirst)
    {
        float interval = sk.dotIntervalMs >= 500 ? sk.dotIntervalMs / 1000f : 1;
        // 12 seconds at 1 second make 12 ticks, or 11 after an initial pulse. The 0.01 saves a
        // tick that float error would cut off; a single tick already dealt leaves 0, and the loop
        // doesn't run.
        int ticks = Math.Clamp((int)MathF.Floor(CurseSeconds(stats, sk) / interval + 0.01f), 1, 14) - (hadFirst ? 1 : 0);
        float power = 0.5f * (stats.MagAtkMin + stats.MagAtkMax) + 0.45f * (sk.minBonusDmg + Math.Max(sk.minBonusDmg, sk.maxBonusDmg)) / 2;
        var guard = Guard.Of(m, isMagic: true);
        // The averages of attack and bonus stand in for a draw, so all ticks of one curse are
        // equal.
        int value = Scalar.Round(MathF.Max(sk.dmgFactorPct / 100f, 0.25f) * (1 + stats.WarlockDotDmgBonusPct / 100f) * power * guard.Taken);
        return (interval, Math.Max(12, value - Scalar.Round(guard.Defence * 0.3f)), ticks);
    }

    static (float Interval, int Damage, int Ticks) PoisonTicks(QelPlayerStats stats, QelSkillDef sk, string status)
    {
        int damage = Math.Max(18, sk.dotDmgPerSec > 0 ? sk.dotDmgPerSec : Scalar.Round(stats.MagAtkMin * 0.25f));
        // The 5 goes in as seconds and comes out as ticks, which fits because the interval is 1: a
        // bonus of 40 percent gives 7.
        var (ticks, stronger) = Lengthen(stats, sk, status, 5, damage);
        return (1, stronger, Math.Clamp(Scalar.Round(ticks), 5, 10));
    }
}
