/*
 * Resolves one step of an attack at the moment it lands. ResolveStepImpact collects the monsters
 * around, damages the target first and then the others, and shows an effect for each. The first
 * step alone goes on to arcs, camera shake and TakeFrom, which handles drains and lingering
 * damage. Numbers for the blow come from the step's own skill, those for shake and drain from the
 * cast's skill.
 */
namespace Client;

// What a blow does where it lands, at once or when its projectile arrives.
sealed partial class SkillCast
{
    void ResolveStepImpact(Step step, bool fromProjectileArrival)
    {
        if (!HasWorld) return;
        var stepSk = step.Sk;
        // Remembered before any damage is dealt: a target killed by this very blow still counts as
        // hit, for the shares below and for the drain.
        bool hadTarget = IsLiving(step.Target), mayUnsettle = step.Index == 0 || stepSk.statusChancePct > 0;
        if (fromProjectileArrival) ShowArrival(step);
        // Collected before the target is hit, so its death cannot change who else is reached.
        var others = Others(step, out var hopEdges);
        if (hadTarget) combat.ApplySkillHit(wm, stepSk, step.Target, step.Scale, mayUnsettle, step.IsExact, step.FromStealth);

        float share = stepSk.SplashOr(0.85f);
        for (int i = 0; i < others.Count; i++)
        {
            // With a target, a chain at share 0.85 deals 0.85, then 0.72, then 0.61 to the others,
            // while other shapes deal 0.85 to each. Without a target the first monster found takes
            // the full blow.
            float factor = !hadTarget && i == 0 ? 1 : stepSk.aoeShape == "chain" ? MathF.Pow(share, i + 1) : share;
            combat.ApplySkillHit(wm, stepSk, others[i], factor * step.Scale, mayUnsettle, step.IsExact);
            // Later steps show splashes only if they have an area of their own, though their
            // damage has been dealt either way.
            if (step.Index == 0 || stepSk.aoeRadius > 1) ShowSplash(step, others[i]);
        }
        // A circle without a target has had no hit sound yet. It is skipped if the swing already
        // played the same one.
        if (!hadTarget && others.Count > 0 && !fromProjectileArrival && stepSk.aoeShape == "self_circle" && step.Shot?.swingSfx != stepSk.sfxHit)
            Sound(stepSk.sfxHit, 0.88f);
        // Everything below happens once per attack, however many steps it has.
        if (step.Index > 0) return;

        if (stepSk.masteryId != Mastery.Bow && (stepSk.aoeShape == "chain" || stepSk.masteryId == Mastery.Lightning))
            foreach (var (from, to) in hopEdges) QelEfpRuntime.SpawnChainArc(from, to, _color, 0.32f, "vfx/lightning5");
        if (sk.shakeCam > 0 && wm.WorldCam) wm.WorldCam.TriggerShake(sk.shakeCam * 0.42f, 0.22f);
        TakeFrom(step.Target, hadTarget, others);
    }

    List<QelMonsterAI> Others(Step step, out List<(Vector3 From, Vector3 To)> hopEdges)
    {
        var stepSk = step.Sk;
        hopEdges = [];
        bool isCircle = stepSk.aoeShape == "self_circle";
        // && binds before ||. A skill that needs a target hits nobody else if its radius is at
        // most 1, or if it allows fewer than 2 targets and is no circle. Skills that need no
        // target always search.
        if (stepSk.aoeRadius <= 1 && stepSk.targetRequired || stepSk.maxTargets < 2 && stepSk.targetRequired && !isCircle) return [];
        // A circle is centred on the step's Fallback, other shapes on its Centre.
        return QelCombatSystem.CollectAoeTargets(wm, stepSk, step.Target, Player.Position, isCircle ? step.Fallback : step.Centre, step.Aim,
            stepSk.RadiusOr(24), out hopEdges);
    }

    /// <summary>
    /// Chooses angle, height and size of the arrival effect from parts of its file name.
    /// </summary>
    void ShowArrival(Step step)
    {
        var stepSk = step.Sk;
        var place = IsLiving(step.Target) ? step.Target.EdgeTowards(Player.Position) : step.Centre;
        string hit = stepSk.hitEfp.ToLowerInvariant();
        bool isSwordWave = hit.Contains("geomgi_hit"), isColdWave = hit.Contains("cold_gigongjang_hit");
        // Critical is settled first, since "hit_3_bowcritical" also contains "hit_3_bow".
        bool isCritical = hit.Contains("hit_3_critical") || hit.Contains("hit_3_bowcritical"), isBow = !isCritical && hit.Contains("hit_3_bow");
        var turn = isColdWave || isCritical || isBow ? Towards(place) : Quaternion.Identity;
        var up = new Vector3(0, isColdWave ? 10 : isSwordWave || isCritical || isBow ? 8.5f : 0, 0);
        float scale = isSwordWave ? 0.78f : isCritical ? 0.62f : isBow ? 0.65f : 1;
        if (hit.Contains("hit_") && IsLiving(step.Target))
        {
            // Grows with the monster: a critical at 0.62 on a stature of 1.5 is shown at 0.93.
            scale *= step.Target.Stature;
            if (!hit.Contains("hit_4_dust_")) up = step.Target.MetFrom(Player.Position) - place;   // sparks fly where the blade meets the body
        }
        var thrown = QelCombatSystem.Thrown(stepSk, step.Target);
        QelCombatSystem.SpawnOrImpact(stepSk, stepSk.hitEfp, place, turn, _color, thrown, 0.9f, scale, stepSk.aoeRadius > 1, up);
        // Skipped when both names are equal, or the same effect would show twice; the shot's
        // second hit effect below follows the same rule.
        if (stepSk.damageEfp != stepSk.hitEfp)
            QelEfpRuntime.SpawnPhaseEfp(stepSk.damageEfp, place + new Vector3(0, 6, 0), turn, _color, 0.72f, thrown);
        if (step.Shot is { } shot && shot.hitEfp2 != stepSk.hitEfp) QelEfpRuntime.SpawnPhaseEfp(shot.hitEfp2, place, Quaternion.Identity, _color, 1);
        if (IsLiving(step.Target)) Bleed(stepSk, step.Target, turn.IsIdentity ? Player.Rotation : turn, 0.45f);
        Sound(stepSk.sfxHit, 0.9f);
    }

    Quaternion Towards(Vector3 place) => FlatWay.TurnBack(Player.Position, place);

    void Bleed(QelSkillDef skill, QelMonsterAI monster, Quaternion turn, float life, float scale = 0.78f)
    {
        // Only physical skills marked for blood draw it, so callers need not check.
        if (skill is { bloodSplash: true, isMagic: false })
            QelEfpRuntime.SpawnPhaseEfp(QelEfpRuntime.Blood, monster.MetFrom(Player.Position), turn, Color.White, life,
                QelCombatSystem.Thrown(skill, monster), scale * monster.Stature);
    }

    void ShowSplash(Step step, QelMonsterAI monster)
    {
        var stepSk = step.Sk;
        var place = monster.EdgeTowards(Player.Position);
        // A debuff whose shot already follows with the hit effect gets no second copy; slash
        // streak and blood are still shown.
        bool isShown = stepSk is { damageEfp: "", subKind: "debuff", hitEfp.Length: > 0 } && step.Shot?.followEfp == stepSk.hitEfp;
        if (!isShown)
        {
            // damageEfp comes before hitEfp here, while ShowArrival shows hitEfp first and
            // damageEfp on top.
            string efp = stepSk.damageEfp.Length > 0 ? stepSk.damageEfp : stepSk.hitEfp;
            float scale = efp.Contains("hit_3_critical") ? 0.58f : efp.Contains("hit_3_normal") ? 0.68f : 0.9f;
            if (efp.Contains("hit_")) scale *= monster.Stature;
            QelCombatSystem.SpawnOrImpact(stepSk, efp, place, Quaternion.Identity, _color, QelCombatSystem.Thrown(stepSk, monster),
                efp.Contains("hit_4_dust_") ? 0 : 0.72f, scale, up: monster.MetFrom(Player.Position) - place);
        }
        if (step.Shot is { slashEfp.Length: > 0 } shot && !shot.slashEfp.Contains("pierce"))
            QelEfpRuntime.SpawnSlashStreak(shot.slashEfp, monster.MetFrom(Player.Position), _color, shot.slashRotDeg, 0.38f, Player.Rotation);
        Bleed(stepSk, monster, Player.Rotation, 0.42f, 0.72f);
    }

    /// <summary>Life and mana that the attack brings back, or pain that stays behind.</summary>
    void TakeFrom(QelMonsterAI? victim, bool hadVictim, List<QelMonsterAI> others)
    {
        switch (sk.subKind)
        {
            case "hp_drain" when hadVictim && !wm.Stats.IsDead:
                // Each other monster adds 65% of the first drain, rounded singly: 100 with two
                // others gives 100 + 2 × 65 = 230.
                int one = Healing.Drained(sk, wm.Stats), all = one + others.Count * Scalar.Round(one * 0.65f);
                Gain(all);
                QelVfxPlayer.SpawnFloatingDamage(Player.Position + new Vector3(0, 14, 0), $"+{all} Sinh lực", new(0.95f, 0.35f, 0.55f));
                Draw(victim!, new(0.95f, 0.25f, 0.55f), 0.28f);
                foreach (var other in others) Draw(other, new(0.95f, 0.25f, 0.55f), 0.32f);
                break;
            case "mp_drain" when hadVictim && !wm.Stats.IsDead:
                // At least 40, and other monsters add nothing. dotDmgPerSec counts if set,
                // otherwise mpPassiveBonus.
                int mana = Math.Max(40, (sk.dotDmgPerSec > 0 ? sk.dotDmgPerSec : sk.mpPassiveBonus) + Healing.FromMagic(wm.Stats, 0.45f));
                Gain(0, mana);
                QelVfxPlayer.SpawnFloatingDamage(Player.Position + new Vector3(0, 14, 0), $"+{mana} Nội lực", ManaText);
                Draw(victim!, ManaText, 0.28f);
                break;
            // Needs no main target: the others get their ticking damage even if the blow met
            // nobody in front.
            case "dot_curse" or "dot_field":
                if (hadVictim) Linger(victim!);
                foreach (var other in others) Linger(other);
                break;
        }

        void Draw(QelMonsterAI from, Color tint, float seconds) => QelEfpRuntime.SpawnProjectileWithEfp(sk, from.Node.Position + new Vector3(0, 9, 0),
            Player.Position + QelCombatSystem.Chest, tint, seconds, Player);

        // One routine per monster, run on combat and not waited for here.
        void Linger(QelMonsterAI monster) =>
            Routines.Start(combat, QelCombatSystem.CoApplyDotTicks(wm, monster, sk, _color, alreadyDealtInitialPulse: false));
    }
}
