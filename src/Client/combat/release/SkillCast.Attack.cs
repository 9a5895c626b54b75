/*
 * Carries out an attack skill as a row of blows spread over time. Attack waits between them,
 * replaces a dead target through FindAnother and hands each blow to ReleaseStep, which records it
 * as a Step and chooses how it is delivered. StrikeStep then shows the blow and resolves it at
 * once or when its projectile lands. The blows share target and _lastPlace, which may change while
 * a projectile flies, so a Step carries its own values.
 */
namespace Client;

// One blow after the other. Who dies between two blows is replaced by the nearest other monster, if the skill reaches that far.
sealed partial class SkillCast
{
    /// <summary>Where the blows go when nobody lives there.</summary>
    Vector3 _lastPlace;

    /// <summary>One blow with what it was aimed at. Its projectiles keep it until they arrive.</summary>
    sealed record Step(int Index, QelSkillDef Sk, QelSkillShotFx? Shot, QelMonsterAI? Target, Vector3 Fallback, Vector3 Aim,
        float Scale, bool IsExact, bool FromStealth)
    {
        /// <summary>
        /// Worked out at each reading: it follows the target while that lives and then drops back
        /// to Fallback.
        /// </summary>
        public Vector3 Centre => IsLiving(Target) ? Target.Node.Position : Fallback;
    }

    IEnumerator<Wait> Attack()
    {
        _lastPlace = IsLiving(target) ? target.Node.Position : Player.Position + wm.PlayerCtrl.VisualForward * 10;
        var steps = Steps();
        for (int i = 0; i < steps.Count; i++)
        {
            if (i > 0)
            {
                // Only a skill that needs a target ends here; others go on without a living one
                // and strike at _lastPlace.
                if (!IsLiving(target) && sk.targetRequired && !FindAnother(steps.SearchRadius(i)))
                {
                    _isCutShort = true;
                    yield break;
                }
                float delay = steps.Delay(i, isContinuousShotAnim, preSwingDelay);
                if (steps.Interim(i) is { } interim)
                {
                    // The wait is split, not lengthened: 0.3 seconds with a share of 0.585 become
                    // about 0.176 and 0.124. The lower bound of 0.05 keeps the blow apart from
                    // what was just shown.
                    float first = delay * interim.Share;
                    yield return Wait.Seconds(first);
                    if (!CanGoOn) yield break;
                    ShowStep(steps.Skill(i), interim.Shot, target, _lastPlace, onArrive: null);
                    delay = MathF.Max(0.05f, delay - first);
                }
                yield return Wait.Seconds(delay);
                // Asked after each wait, because the cast may have become impossible meanwhile.
                if (!CanGoOn) yield break;
                if (!isContinuousShotAnim && _figure && steps.HasOwnMove(i))
                    _figure.PlaySkillAction(steps.Skill(i).aniGroup, steps.Skill(i).shotAid, _hero.weaponId, loop: false, 0.04f);
            }
            ReleaseStep(steps, i);
        }
        if (isContinuousShotAnim && steps.LastSeconds() is { } seconds) _releaseLength = seconds;
    }

    bool FindAnother(float? radius)
    {
        // The search is centred on the player, not on the dead monster; a null radius means that
        // no replacement is allowed.
        var next = radius is { } far ? QelCombatSystem.Nearest(wm, Player.Position, far, _ => true) : null;
        if (!next) return false;
        (target, _lastPlace) = (next, next.Node.Position);
        FaceTarget();
        return true;
    }

    void ReleaseStep(AttackSteps steps, int index)
    {
        var stepSk = steps.Skill(index);
        // Only the first blow can be the opener. The flag is cleared here and travels on in the
        // Step, so a later roll can't use it a second time; a magic blow leaves it set.
        bool fromStealth = index == 0 && combat._stealthOpenerActive && !stepSk.isMagic;
        if (fromStealth) combat._stealthOpenerActive = false;
        var step = new Step(index, stepSk, steps.Shot(index), target, _lastPlace, Aim(), steps.Scale, steps.IsExact, fromStealth);
        // The spear is thrown at every blow. The other three special ways serve the first blow
        // only, and later ones fall through to StrikeStep.
        if (act == Act.PiercingSpear) ThrowSpear(step);
        else if (index == 0 && act == Act.FlyingSwords) SendSwords(step);
        else if (index == 0 && act == Act.ArrowThrough) ShootThrough(step);
        else if (index == 0 && act == Act.ArrowFan) ShootFan(step);
        else StrikeStep(step, isLast: index == steps.Count - 1);
    }

    Vector3 Aim() => FlatWay.Of(IsLiving(target) ? target.Node.Position - Player.Position : default, wm.PlayerCtrl.VisualForward);

    Vector3 HandPoint(string bone) =>
        _figure ? _figure.GetSkillBoneTransform(bone, out var offset, out _).PointToWorld(offset) : Player.Position + QelCombatSystem.Chest;

    /// <returns>Whether a projectile carries the blow: then <paramref name="onArrive"/> is called when it lands.</returns>
    bool ShowStep(QelSkillDef stepSk, QelSkillShotFx? shot, QelMonsterAI? at, Vector3 fallback, Action? onArrive)
    {
        combat.SpawnShotStepVfxAndAudio(wm, _figure, _hero, stepSk, shot, at, fallback, _color, onArrive != null, onArrive, out bool isFlying,
            _trail);
        return isFlying;
    }

    void StrikeStep(Step step, bool isLast)
    {
        // A circle around the caster drops a target that stands outside it: radius 20 allows 26,
        // no radius allows 30. The blow itself still takes place.
        if (IsLiving(step.Target) && step.Sk.aoeShape.Is("self_circle")
            && step.Target.DistanceTo(Player.Position) > (step.Sk.aoeRadius > 1 ? step.Sk.aoeRadius + 6 : 30))
            step = step with { Target = null };
        // Fixes the present place before the projectile leaves, so if the target dies in flight
        // the blow lands where it stood at release.
        step = step with { Fallback = step.Centre };
        bool isFlying = ShowStep(step.Sk, step.Shot, step.Target, step.Fallback, () => ResolveStepImpact(step, fromProjectileArrival: true));
        if (isLast && sk.shotSteps is [_, { actType: "AT_TARGET", offY: >= 40 }, ..] && step.Index + 3 < sk.shotSteps.Length)
            Routines.Start(combat, combat.CoSpawnSkyRainWaves(wm, sk, step.Centre, _color));
        // A flying blow is resolved by the callback above; doing it here as well would count it
        // twice.
        if (!isFlying) ResolveStepImpact(step, fromProjectileArrival: false);
    }
}
