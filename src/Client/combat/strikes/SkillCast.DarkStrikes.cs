/*
 * Carries out two strikes that are over within one call: StrikeCurse hits and leaves damage over
 * time, while StrikeRaze only tries to lay a status. Both fix the strike point before turning the
 * player, then loop over what CursedOnes returns for that point.
 */
namespace Client;

// The warlock's curses, on one monster or on a field.
sealed partial class SkillCast
{
    /// <summary>
    /// Both limits must be passed: a radius of 30 with maxTargets 1 still counts as a curse on one
    /// monster.
    /// </summary>
    bool IsFieldCurse => sk.aoeRadius > 1 && sk.maxTargets > 1;

    /// <summary>Gnaws at them for a while.</summary>
    void StrikeCurse()
    {
        var (center, tint) = (StrikePoint(0.5f, most: 90, least: 30), HitColor);
        FaceTarget();
        if (IsFieldCurse) Burst(sk.hitEfp, center, new(0, 5, -2), tint, isAoe: true);
        else ShowIncantation();
        var victims = CursedOnes(center);
        Sound(sk.sfxHit, 0.94f);
        string mark = sk.damageEfp.Length > 0 ? sk.damageEfp : sk.hitEfp;
        // A field has already shown its burst at the centre, so only a single curse without a
        // victim needs a mark here.
        if (victims.Count == 0 && !IsFieldCurse) Efp(mark, center + new Vector3(0, 10, -2), tint);
        foreach (var victim in victims)
        {
            if (!IsLiving(victim)) continue;
            Efp(mark, victim.Node.Position + new Vector3(0, 10, -2), tint, follow: victim.Node);
            combat.ApplySkillHit(wm, sk, victim, 1, allowKbAndStatus: true);
            // Only a victim that outlives the hit gets the ticks, and they are told that this hit
            // was the first pulse.
            if (IsLiving(victim)) Routines.Start(combat, QelCombatSystem.CoApplyDotTicks(wm, victim, sk, tint, alreadyDealtInitialPulse: true));
        }
    }

    /// <summary>Takes their strength.</summary>
    void StrikeRaze()
    {
        var (center, tint) = (StrikePoint(0.5f, least: 30), HitColor);
        FaceTarget();
        if (!IsFieldCurse) ShowIncantation();
        var victims = CursedOnes(center);
        Sound(sk.sfxHit, 0.94f);
        string mark = sk.hitEfp.Length > 0 ? sk.hitEfp : sk.damageEfp, status = sk.statusEffect.Length > 0 ? sk.statusEffect : "decay";
        if (victims.Count == 0) Efp(mark, center + Up(5), tint);
        foreach (var victim in victims)
        {
            Efp(mark, victim.Node.Position + Up(5), tint, follow: victim.Node);
            // No hit is dealt here; Curse wakes the victim and rolls its chance, 80 percent unless
            // the skill has its own.
            Curse(victim, status, sk.StatusSecondsOr(30));
        }
    }

    void ShowIncantation()
    {
        var shown = QelEfpRuntime.SpawnPhaseEfpHandle(sk.castEfp, Player.Position, Player.Rotation, _color, 0.78f, Player);
        var effect = shown ? shown.Get<QelEfpGraphInstance>() : null;
        if (effect) effect.SetFadeMs(120, 260);
    }

    List<QelMonsterAI> CursedOnes(Vector3 center) =>
        IsFieldCurse ? Victims(target, center, AimAt(center), sk.aoeRadius) : IsLiving(target) ? [target] : [];
}
