/*
 * Plays the release of a skill, from the gesture to the last effect. Shoot starts the gesture and
 * picks one routine by the kind of skill; that routine runs step by step, spawns effects through
 * the Effects helpers and strikes dummies through StrikeAll or TriggerDummyHit. Fly and FlyHawk
 * are waited for inside others. The closing wait of a routine gives its effects time to play
 * before the routine ends.
 */
namespace Client;

// What happens when the skill is released.
public sealed partial class QelSkillPreviewStage
{
    /// <summary>
    /// This is no iterator itself, so the gesture starts at the call and the effects only once the
    /// result is run. The tests go from special to general: skills on oneself and on friends leave
    /// first, since what follows strikes dummies, and a skill that no test claims ends as
    /// Projectile or Blows.
    /// </summary>
    IEnumerator<Wait> Shoot(Pass pass)
    {
        var sk = pass.Sk;
        var aim = pass.Arena.Aim;
        PlayAction(sk, ShotActionOf(pass), crossFade: 0.08f);
        if (aim.IsSelfOnly) return HelpSelf(pass);
        if (aim.IsSupport) return HelpOthers(pass);
        if (QelPlayerStats.UsesWarlockDarkMentalistPassive(sk)) return Curse(pass);
        if (sk.Is(Act.Raze)) return Raze(pass);
        if (sk.subKind == "taunt") return Taunt(pass);
        if (sk.Is(Act.ChainLightning)) return LeapingLightning(pass);
        if (sk.Is(Act.LightArea)) return Thunderstorm(pass);
        if (SkillAim.IsSkyDropAoeSkill(sk)) return FromTheSky(pass);
        return sk.projEfp.Length == 0 && sk.projMesh.Length == 0 ? Blows(pass) : Projectile(pass);
    }

    /// <summary>
    /// The skill's own action wins; the fixed numbers serve only when it names none.
    /// </summary>
    static int ShotActionOf(Pass pass) => pass.Sk.shotAid > 0 ? pass.Sk.shotAid : pass.Arena.Aim.IsSelfOnly ? 26 : 2;

    static Vector3 Up(float height) => new(0, height, 0);

    /// <summary>The ground under the first target, or where one would stand.</summary>
    Vector3 MainPlace => GetTargetTransform(0) is var first && first ? first.Position : _stageRoot.PointToWorld(new(16, 0, 0));

    /// <summary>What strikes all round comes down on the caster.</summary>
    Vector3 CentreOf(Pass pass) => pass.Arena.Mode == ArenaLayout.Kind.SelfAoe ? _casterGo.Position : MainPlace;

    /// <summary>
    /// Empty if both are, and then SpawnPreviewEfp spawns nothing.
    /// </summary>
    static string FirstOf(string a, string b) => a.Length > 0 ? a : b;

    IEnumerator<Wait> HelpSelf(Pass pass)
    {
        var sk = pass.Sk;
        SpawnOnCaster(sk.hitEfp, pass.HitColor, 1.95f);
        if (sk.buffEfp.Length > 0)
        {
            // A path with "keep" in it starts at the pelvis, others at the feet; both follow the
            // caster.
            var place = sk.buffEfp.Has("keep") ? _casterGo.PointToWorld(_casterAsm.GetPelvisLocalPosition()) : _casterGo.Position;
            SpawnPreviewEfp(sk.buffEfp, place, pass.HitColor, 2.35f, _casterGo, loops: true, rot: _casterGo.Rotation);
        }
        else if (sk.hitEfp.Length == 0) SpawnOnCaster(sk.castEfp, pass.CastColor, 1.95f);
        // The hawk's flight takes the place of the closing wait, as it lasts longer itself.
        if (sk.subKind == "summon_hawk") yield return Wait.For(FlyHawk(sk));
        else yield return Wait.Seconds(2.35);
    }

    /// <summary>Two circles over the caster.</summary>
    IEnumerator<Wait> FlyHawk(QelSkillDef sk)
    {
        const float Radius = 12, Height = 23, Seconds = 6;
        Node hawk = null!;
        InSpawnScope(() => hawk = QelEfpRuntime.MakeHawkFigure(sk.code, _stageRoot));
        TakeIn(hawk);
        // Put on the list by hand, so that the hawk fades or is cleared with the other effects.
        _activeVfx.Add(hawk);
        // A long frame counts as LongestStep at most, so a hitch doesn't throw the hawk along its
        // path. The flight also ends if the hawk is destroyed meanwhile.
        for (float t = 0; t < Seconds && hawk; t += MathF.Min(Clock.Delta, LongestStep))
        {
            var way = FlatWay.At(t / Seconds * 2 * MathF.Tau);
            // The heading is the way out from the centre turned by a quarter, so the hawk looks
            // along the circle, and 16 degrees of roll lean it over.
            hawk.SetLocalPose(way * Radius + Up(Height), Angles.LookRotation(new(-way.Z, 0, way.X)) * Angles.Euler(0, 0, 16));
            yield return Wait.Frame;
        }
    }

    IEnumerator<Wait> HelpOthers(Pass pass)
    {
        var (sk, mode) = (pass.Sk, pass.Arena.Mode);
        var hand = _casterAsm.GetWeaponOrHandTransform(false).Position;
        // Only an instant pass gets its cast effect here, at the moment of release.
        if (pass.IsInstant) SpawnOnCaster(sk.castEfp, pass.CastColor, 1.35f);
        if (mode == ArenaLayout.Kind.SelfAoe)
        {
            SpawnOnCaster(sk.hitEfp, pass.HitColor, 2, scale: 1.15f);
            SpawnOnCaster(sk.buffEfp, pass.HitColor, 2.1f, loops: true, 1.1f);
        }
        bool isMana = sk.mpPassiveBonus >= 1 || sk.name.HasAny("Mana", "Nội Lực") || sk.baseCode.Has("MANA") || sk.subKind.Is("mp_drain");
        bool isHeal = sk.healAmount >= 1 || sk.skillType == "heal" || sk.subKind == "heal";
        // The first that fits wins: resurrection, then mana, then health, so a skill that restores
        // both is labelled as mana.
        string words = sk.subKind == "resurrect" ? "Hồi sinh!" : isMana ? "+Nội lực!" : isHeal ? "+Sinh lực!" : "Hỗ trợ!";
        var color = isMana ? new Color(0.48f, 0.88f, 1) : new(0.5f, 1, 0.58f);
        var from = hand;
        for (int i = 0; i < TargetCount; i++)
        {
            var friend = GetTargetTransform(i)!;
            var (start, chest) = (from, friend.Position + Up(9));
            InSpawnScope(() =>
            {
                // Nothing waits for the arrival: the effects on the friend start together with the
                // flight.
                if (sk.projEfp.Length > 0) QelEfpRuntime.SpawnProjectileWithEfp(sk, start, chest, pass.HitColor, 0.26f, friend, onArrive: () => { });
                else QelEfpRuntime.SpawnChainArc(start, chest, color, 0.36f, "vfx/circle_double");
            });
            SpawnPreviewEfp(sk.hitEfp, friend.Position, pass.HitColor, 1.85f, friend);
            SpawnPreviewEfp(sk.buffEfp, friend.Position, pass.HitColor, 2, friend, loops: true);
            if (sk.buffEfp.Length == 0 && sk.hitEfp.Length == 0) SpawnTargetPulseRing(friend, color, 14, 1.85f);
            if (i == 0) ShowFloatingFeedback(0, words, color);
            // Only a chain goes on from friend to friend, 0.1 s apart; in other modes all links
            // leave the caster's hand in the same frame.
            if (mode != ArenaLayout.Kind.Chain) continue;
            from = chest;
            yield return Wait.Seconds(0.1);
        }
        yield return Wait.Seconds(2.1);
    }

    IEnumerator<Wait> Curse(Pass pass)
    {
        var sk = pass.Sk;
        if (pass.IsInstant) SpawnOnCaster(sk.castEfp, pass.CastColor, 0.78f);
        // With several targets the hit effect also shows once at the main place, apart from those
        // on each target. The −2 in z brings it a little towards the eye, before the body.
        if (pass.Arena.Aim.IsMultiTarget) SpawnPreviewEfp(sk.hitEfp, MainPlace + new Vector3(0, 5, -2), pass.HitColor);
        StrikeAll(pass, FirstOf(sk.damageEfp, sk.hitEfp), new(0, 10, -2), 2, follows: true);
        yield return Wait.Seconds(2.1);
    }

    IEnumerator<Wait> Raze(Pass pass)
    {
        if (pass.IsInstant) SpawnOnCaster(pass.Sk.castEfp, pass.CastColor, 0.85f);
        // Here the hit effect is preferred and the damage effect stands in, the other way round
        // from Curse.
        StrikeAll(pass, FirstOf(pass.Sk.hitEfp, pass.Sk.damageEfp), Up(5), 2, follows: true);
        yield return Wait.Seconds(2.1);
    }

    IEnumerator<Wait> Taunt(Pass pass)
    {
        var sk = pass.Sk;
        // Hit effect, else cast effect, else a fixed one. A duration of 0 lets the skill's own
        // effect run its length.
        if (sk.hitEfp.Length > 0) SpawnOnCaster(sk.hitEfp, pass.HitColor, 0);
        else if (sk.castEfp.Length > 0) SpawnOnCaster(sk.castEfp, pass.CastColor, 0);
        else SpawnOnCaster("skill/europe/skill_cast_foot_debuff_02b.efp", new(1, 0.45f, 0.18f), 1.1f, scale: 0.85f);
        for (int i = 0; i < TargetCount; i++)
        {
            var dummy = _dummies[i];
            // Staggered directly and not through TriggerDummyHit, so a taunt shows neither
            // knockback nor status.
            Stagger(dummy);
            SpawnPreviewEfp("skill/own_anger.efp", dummy.Root.Position + Up(17), new(1, 0.35f, 0.15f), 1.55f, dummy.Root, loops: true);
        }
        if (TargetCount > 0) ShowFloatingFeedback(0, "Khiêu khích!", new(1, 0.58f, 0.24f));
        yield return Wait.Seconds(1.85);
    }

    IEnumerator<Wait> LeapingLightning(Pass pass)
    {
        var sk = pass.Sk;
        var from = _casterAsm.GetWeaponOrHandTransform(false).Position;
        SpawnPreviewEfp("skill/europe/skill_cast_lighting_motion_shoot.efp", from, pass.HitColor, rot: _casterGo.Rotation);
        // At least one hop, and no more than there are dummies: maxTargets 0 gives 1, and 6 with
        // four dummies gives 4.
        for (int hop = 0; hop < Math.Min(Math.Max(sk.maxTargets, 1), TargetCount); hop++)
        {
            var (start, chest) = (from, _dummies[hop].Root.Position + Up(10));
            InSpawnScope(() => QelEfpRuntime.SpawnChainArc(start, chest, pass.HitColor, 0.38f, "vfx/lightning5"));
            SpawnPreviewEfp(FirstOf(sk.damageEfp, sk.hitEfp), chest, pass.HitColor);
            TriggerDummyHit(hop, pass, 1.8f);
            // The next arc starts where this one ended, and the wait makes the hops follow each
            // other visibly.
            from = chest;
            yield return Wait.Seconds(0.11);
        }
        yield return Wait.Seconds(1.55);
    }

    IEnumerator<Wait> Thunderstorm(Pass pass)
    {
        var sky = CentreOf(pass) + Up(10);
        for (int pulse = 0; pulse < 6; pulse++)
        {
            // Pulses 0 and 3 strike, at 0 and 0.66 s; the four between are only flashes in the
            // sky.
            bool strikes = pulse % 3 == 0;
            SpawnPreviewEfp(strikes ? pass.Sk.hitEfp : "hiteffect/hit_4_lightning_attack_b.efp", sky, pass.HitColor);
            if (strikes) StrikeAll(pass, pass.Sk.damageEfp, Up(10), 1.4f);
            yield return Wait.Seconds(0.22);
        }
        yield return Wait.Seconds(0.95);
    }

    IEnumerator<Wait> FromTheSky(Pass pass)
    {
        var ground = CentreOf(pass);
        // It falls from 58 up and a little to the left, and the impact waits for it. No target is
        // given, as it is meant for the ground.
        yield return Wait.For(Fly(pass, ground + new Vector3(-14, 58, 0), ground + Up(2), 0.38f, null, 0.46f));
        SpawnPreviewEfp(pass.Sk.hitEfp, ground, pass.HitColor);
        StrikeAll(pass, pass.Sk.damageEfp, Up(8.5f), 1.9f);
        yield return Wait.Seconds(1.85);
    }

    IEnumerator<Wait> Projectile(Pass pass)
    {
        var sk = pass.Sk;
        yield return Wait.For(Fly(pass, _casterAsm.GetWeaponOrHandTransform(false).Position, MainPlace + Up(9), 0.28f, GetTargetTransform(0), 0.38f));
        SpawnPreviewEfp(sk.hitEfp, MainPlace + Up(8), pass.HitColor);
        // If both paths are the same, the effect has just been shown at the main place, so the
        // targets react without a second one.
        StrikeAll(pass, sk.damageEfp.Is(sk.hitEfp) ? "" : sk.damageEfp, Up(8.5f), 1.7f);
        yield return Wait.Seconds(1.65);
    }

    /// <summary>Until it arrives, or has had time enough.</summary>
    IEnumerator<Wait> Fly(Pass pass, Vector3 from, Vector3 to, float seconds, Node? target, float most)
    {
        // Set by the callback when the projectile arrives. The loop also stops after "most"
        // seconds, so a projectile that never reports can't hold up the pass; callers allow about
        // 0.1 s more than the flight.
        bool hasArrived = false;
        InSpawnScope(() =>
            QelEfpRuntime.SpawnProjectileWithEfp(pass.Sk, from, to, pass.HitColor, seconds, target, onArrive: () => hasArrived = true));
        for (float t = 0; t < most && !hasArrived; t += MathF.Min(Clock.Delta, LongestStep)) yield return Wait.Frame;
    }

    IEnumerator<Wait> Blows(Pass pass)
    {
        var sk = pass.Sk;
        // More than one hit is taken as given, a skill with a follow-up shows 3, anything else 1,
        // and never more than 4: hitCount 6 gives 4, and hitCount 1 with a chainNextId gives 3.
        int blows = Math.Min(sk.hitCount > 1 ? sk.hitCount : sk.chainNextId > 0 ? 3 : 1, 4);
        bool isAroundCaster = pass.Arena.Mode is ArenaLayout.Kind.FrontCone or ArenaLayout.Kind.SelfAoe;
        bool isPlain = sk.hitEfp.Length + sk.damageEfp.Length == 0;
        // Needs at least two steps, the first doing no damage but having an effect of its own at
        // the target.
        bool isSpectacle = sk.shotSteps is [{ dmgEvent: false, followEfp.Length: > 0, actType: "AT_TARGET" }, _, ..];
        if (isSpectacle)   // it begins before the first blow, and one gesture goes through them all
        {
            SpawnPreviewEfp(sk.shotSteps[0].followEfp, CentreOf(pass), pass.HitColor);
            // Steps are in milliseconds; dividing by 1000f keeps the fraction.
            yield return Wait.Seconds(sk.castMs / 1000f);
        }
        for (int blow = 0; blow < blows; blow++)
        {
            if (blow > 0)
            {
                // The first blow falls at once. Later ones wait 0.28 s and repeat the gesture,
                // while a spectacle keeps its own beat and its one gesture.
                yield return Wait.Seconds(isSpectacle ? sk.durMs / 1000f : 0.28);
                if (!isSpectacle) PlayAction(sk, ShotActionOf(pass), crossFade: 0.06f);
            }
            SpawnPreviewEfp(sk.hitEfp, isAroundCaster ? _casterGo.Position : MainPlace + Up(6), pass.HitColor, rot: _casterGo.Rotation);
            // The cast effect stands in for a missing hit effect, but only once and not for each
            // blow.
            if (blow == 0 && sk.hitEfp.Length == 0) SpawnPreviewEfp(sk.castEfp, _casterGo.Position, pass.CastColor, rot: _casterGo.Rotation);
            // There may be fewer steps than blows, so the index is checked first; blows beyond the
            // last step have no slash.
            if (blow < sk.shotSteps.Length && sk.shotSteps[blow] is { slashEfp.Length: > 0 } step)
                InSpawnScope(() =>
                    QelEfpRuntime.SpawnSlashStreak(step.slashEfp, MainPlace + QelCombatSystem.MonsterMiddle, pass.HitColor, step.slashRotDeg, 0.36f,
                        _casterGo.Rotation));
            // Without any hit or damage effect, a ring under each target is what marks the blow.
            for (int i = 0; isPlain && i < TargetCount; i++) SpawnTargetPulseRing(_dummies[i].Root, pass.HitColor.WithAlpha(0.8f), 13, 1.35f);
            StrikeAll(pass, sk.damageEfp.Is(sk.hitEfp) ? "" : sk.damageEfp, Up(8.5f), 1.6f);
        }
        yield return Wait.Seconds(1.6);
    }
}
