/*
 * Enters the buff first, so that it works whatever is shown, and then tries one look after another
 * on the caster until one appears.
 */
namespace Client;

// Buffs, and every skill that is nothing else.
sealed partial class SkillCast
{
    void ReleaseBuff()
    {
        combat.ApplyBuffEntry(wm, sk);
        if (sk.subKind == "summon_hawk") return;
        var place = Player.Position;
        if (act == Act.ShieldGuard)
        {
            QelEfpRuntime.SpawnPhaseEfp(_loweredEffect, Player.PointToWorld(new(0, 10, -2)), Player.Rotation, _shieldColor, 0.9f, Player);
            return;
        }
        int shown = ShowOnSelf(_color, Does(CastHabits.Gathers) ? 1.5f : 1.05f);
        // Also ends when the hit effect is the same as the buff effect, so that this one isn't
        // spawned again as a hit.
        if (shown > 0 || sk.buffEfp.Length > 0 && sk.hitEfp == sk.buffEfp) return;
        if (QelEfpRuntime.SpawnPhaseEfp(sk.hitEfp, place, Player.Rotation, _color, sk.hitEfp.Contains("gwantong") ? 0.85f : 1.05f, Player)) return;
        // Only skills without casting and preparing time fall back on their cast effect.
        if (sk is { castMs: 0, prepMs: 0 } && sk.castEfp != sk.buffEfp
            && QelEfpRuntime.SpawnPhaseEfp(sk.castEfp, place, Player.Rotation, _color, 1.15f, Player)) return;
        if (sk.buffEfp.Length == 0) QelVfxPlayer.SpawnSkillImpactVfx(sk, place, isAoe: false);
    }
}
