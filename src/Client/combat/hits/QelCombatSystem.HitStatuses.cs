/*
 * Adds what a skill does to a monster besides damage: a push and bad statuses. Unsettle draws for
 * the push and the status separately, so one hit can bring both. Statuses go through Afflict,
 * after Lengthen has applied the caster's bonuses to the skill's own one. PushBack refuses or
 * starts a slide, which then moves the monster's node frame by frame.
 */
namespace Client;

// Blows that push back, freeze, poison …
public sealed partial class QelCombatSystem
{
    static readonly Color PushText = new(1, 0.78f, 0.35f);

    void Unsettle(QelWorldManager wm, QelSkillDef sk, QelMonsterAI m)
    {
        int chance = sk.StatusChanceOr(25);
        if (sk.knockbackDist > 0.5f && wm.PlayerCtrl && Blows.Hits(sk.Is(Act.LightArea) ? 80 : chance))
            PushBack(wm, m, sk.knockbackDist);
        // A freeze that takes hold skips the skill's own status; a failed draw still gives that
        // status its chance.
        if (sk.freezeChancePct > 0 && Blows.Hits(sk.freezeChancePct)) Afflict(wm, m, "freeze", 6);
        else if (sk.statusEffect.Length > 0 && !sk.statusEffect.Is("knockback") && Blows.Hits(chance))
        {
            var (seconds, dps) = StatusOf(wm.Stats, sk);
            Afflict(wm, m, sk.statusEffect, seconds, dps);
        }
        if (sk.masteryId == Mastery.Bow && sk.baseCode.Is("SKILL_CH_BOW_AREA_D") && Blows.Hits(20)) Afflict(wm, m, "darkness", 10);
        ApplyActiveImbueStatus(wm, m);
    }

    /// <summary>Puts a bad status on a monster.</summary>
    internal static void Afflict(QelWorldManager wm, QelMonsterAI target, string status, float seconds, int dps = 0, int magnitude = 0) =>
        target.ApplyStatusEffect(status, seconds, wm.PlayerCtrl ? wm.PlayerCtrl.Node : null, dps, magnitude);

    static (float Seconds, int Dps) StatusOf(QelPlayerStats stats, QelSkillDef sk)
    {
        float seconds = sk.StatusSecondsOr(sk.statusEffect == "knockdown" ? 3.5f : 4);
        return Lengthen(stats, sk, sk.statusEffect, seconds, sk.dotDmgPerSec);
    }

    /// <summary>Curses and poisons last longer and hurt more for those who studied them.</summary>
    internal static (float Seconds, int Dps) Lengthen(QelPlayerStats stats, QelSkillDef sk, string status, float seconds, int dps)
    {
        // Warlock skills of this kind gain in both ways for any status. Of the rest only Rogue
        // skills gain: poison lasts longer and hurts more, bleeding only hurts more.
        var (longer, stronger) = QelPlayerStats.UsesWarlockDarkMentalistPassive(sk) ? (stats.WarlockDotDurBonusPct, stats.WarlockDotDmgBonusPct)
            : sk.masteryId != Mastery.Rogue ? (0, 0)
            : (status == "poison" ? stats.CurseDurBonusPct : 0, status is "poison" or "bleed" ? stats.PoisonDmgBonusPct : 0);
        // A bonus of 50 turns 4 seconds into 6. Negative bonuses count as 0, and a dps below 1
        // passes unchanged, so a status without damage stays without it.
        return (seconds * (1 + Math.Max(0, longer) / 100f), dps < 1 ? dps : Scalar.Round(dps * (1 + Math.Max(0, stronger) / 100f)));
    }

    /// <summary>Whom a skill throws back, for what shall fly along.</summary>
    internal static Node? Thrown(QelSkillDef sk, QelMonsterAI? victim) => sk.knockbackDist > 0.5f && IsLiving(victim) ? victim.Node : null;

    void PushBack(QelWorldManager wm, QelMonsterAI m, float dist)
    {
        // A monster without a Def can be pushed; only an explicit false or a unique boss resists.
        if (m.IsUniqueBoss || m.Def is { canKnockback: false })
        {
            QelVfxPlayer.SpawnTz4HitCount(m.Node.Position + new Vector3(0, 26, 0), 0, QelVfxPlayer.QelHitCountKind.Resist);
            return;
        }
        var way = (m.Node.Position - wm.PlayerCtrl.Node.Position) with { Y = 0 };
        // Somebody standing on the player's spot gives no direction, and normalising a zero vector
        // would yield NaN positions.
        if (way.Length() <= 0.1f) return;
        (way, dist) = (Vector3.Normalize(way), Math.Clamp(dist, 8, 52));
        // Tested with the clamped distance: a skill with a push of 2 still needs room for 8.
        if (!m.CanBeThrownTo(m.Node.Position + way * dist)) return;
        Routines.Start(this, CoKnockbackSlide(wm, m, way, dist, 0.18f));
        Say(m, "Đẩy lùi!", PushText, 20);
    }

    static IEnumerator<Wait> CoKnockbackSlide(QelWorldManager wm, QelMonsterAI mob, Vector3 dir, float dist, float durSec)
    {
        if (!wm || !IsLiving(mob) || dist <= 0.5f) yield break;
        var start = mob.Node.Position;
        // The path may end short of the wanted distance; with half a unit or less the monster
        // stays where it is.
        if (!wm.ResolveSafeDashPath(start, dir, dist, out var end, out float possible, isMonster: true) || possible <= 0.5f) yield break;
        var slide = new GroundSlide(wm, start, end);
        float span = MathF.Max(durSec, 0.08f);
        for (float elapsed = 0; elapsed < span && wm && IsLiving(mob);)
        {
            elapsed += Clock.Delta;
            float left = 1 - Math.Clamp(elapsed / span, 0, 1);
            // Fast at first, then slowing: at half the time 1 - 0.25 = 0.75 of the way is done.
            mob.Node.Position = slide.At(1 - left * left);
            yield return Wait.Frame;
        }
        if (IsLiving(mob)) mob.Node.Position = end;
    }
}
