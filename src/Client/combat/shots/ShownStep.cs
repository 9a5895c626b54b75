/*
 * Made for one step and used through a single call to Show. Show draws the weapon's trail and the
 * swing, then either launches a projectile or shows the blow at once. Its result tells the caller
 * who owes the hit: true means the projectile will call onArrive, false that the caller must see
 * to it. ShowPlainBlow serves steps without shot data and ShowImpact those with it, and both fall
 * back on the skill's plain impact when nothing else was shown.
 */
namespace Client;

/// <summary>The picture and the sound of one blow or shot.</summary>
sealed partial class ShownStep
{
    readonly QelCombatSystem _combat;
    readonly QelWorldManager _wm;
    readonly QelCharacterAssembler? _asm;
    readonly QelSavedCharacter _ch;
    readonly QelSkillDef _sk;
    readonly QelSkillShotFx? _shot;
    readonly QelMonsterAI? _target;   // alive, or none
    /// <summary>
    /// Fixed when the step is made, unlike Body, which asks the target for its place anew.
    /// </summary>
    readonly Vector3 _at;
    readonly Color _tint;
    readonly bool _strikes;

    public ShownStep(QelCombatSystem combat, QelWorldManager wm, QelCharacterAssembler? asm, QelSavedCharacter ch, QelSkillDef stepSk,
        QelSkillShotFx? shotFx, QelMonsterAI? target, Vector3 fallbackPos, Color fxCol, bool strikes)
    {
        (_combat, _wm, _asm, _ch, _sk, _shot, _tint, _strikes) = (combat, wm, asm, ch, stepSk, shotFx, fxCol, strikes);
        // The order matters: Player reads _wm, and _at depends on the checked _target. A dead
        // target counts as none, so the step then happens at fallbackPos.
        _target = target && !target.IsDead ? target : null;
        _at = _target ? _target.EdgeTowards(Player.Position) : fallbackPos;
    }

    Node Player => _wm.PlayerCtrl.Node;
    bool IsNearBlow => !_sk.isMagic && _sk.range <= 32;
    bool IsRoundCaster => _sk.aoeShape.Is("self_circle");

    /// <summary>A circle with nobody to hit in its middle.</summary>
    bool IsEmptyCircle => !_target && IsRoundCaster;
    /// <summary>
    /// Circles and cones start from the caster, so their hit effect is shown at him and not at the
    /// target.
    /// </summary>
    Vector3 HitPoint => IsRoundCaster || _sk.aoeShape.Is("front_cone") ? Player.Position : _at;

    /// <summary>What is struck of whoever stands there.</summary>
    Vector3 Body => _target ? _target.MetFrom(Player.Position) : _at + QelCombatSystem.MonsterMiddle;

    /// <summary>Of sparks, flames and blood on that body.</summary>
    float Size => _target ? _target.Stature : 1;

    /// <summary>Sparks and blood fly along with whoever the blow throws back.</summary>
    Node? Thrown => QelCombatSystem.Thrown(_sk, _target);

    static Vector3 Up(float height) => new(0, height, 0);

    bool Efp(string path, Vector3 at, float life, float scale = 1, Quaternion? turned = null, Node? follow = null, bool onBone = false,
        Color? tint = null) =>
        QelEfpRuntime.SpawnPhaseEfp(path, at, turned ?? Quaternion.Identity, tint ?? _tint, life, follow, scale, attachToBone: onBone);

    static void Sound(string name, float volume) => QelAudioManager.Instance.PlaySfx(name, volume);

    void WeaponSound() => QelAudioManager.Instance.PlayWeaponHit(QelWorldDatabase.Instance.GetItem(_ch.weaponId)?.typeId4 ?? 0, false,
        _wm.Stats.IsBerserkActive);

    /// <returns>Whether a projectile carries the hit.</returns>
    public bool Show(Action? onArrive, bool hasTrail)
    {
        if (_strikes && !hasTrail && IsNearBlow && !_sk.hideWeapon) QelVfxPlayer.SpawnMirageSlashTrail(_sk, _asm, 0.34f, SlashRoll);
        if (_shot != null) ShowSwing(_shot);
        // A step that does not strike launches nothing, even if its data describe a projectile.
        if (_strikes && QelCombatSystem.IsFlyingProjectileStep(_sk, _shot))
        {
            if (_shot != null) Shoot(_shot, onArrive);
            else ShootPlainly(onArrive);
            // Without a callback the projectile is still seen, but it carries no hit, so the
            // answer is false.
            return onArrive != null;
        }
        if (_shot == null) ShowPlainBlow();
        else if (_strikes) ShowImpact(_shot);
        return false;
    }

    /// <summary>
    /// NaN stands for no roll given. A step with a slash effect and a turn of 0 yields a true 0.
    /// </summary>
    float SlashRoll => _shot != null && (MathF.Abs(_shot.slashRotDeg) > 0.01f || _shot.slashEfp.Length > 0) ? _shot.slashRotDeg : float.NaN;

    /// <summary>What the skill's data shows at whom it hits.</summary>
    bool ShowAct() => _combat.SpawnPhaseEvents(_wm, _sk, "ACT_S", _tint, 0.85f, customRoot: _target ? _target.Node : null, customWorldPos: _at,
        alreadyPlayedSfx: _sk.sfxHit) > 0;

    void ShowPlainBlow()
    {
        var at = HitPoint;
        // The skill's act events are tried if the hit effect could not be made. The effect moves
        // with a thrown monster if it sits at the target's place; at the caster it must stay
        // behind.
        bool isShown = Efp(_sk.hitEfp, at, 0.8f, turned: Player.Rotation, follow: at == _at ? Thrown : null) || ShowAct();
        if (!_sk.damageEfp.Is(_sk.hitEfp)) Efp(_sk.damageEfp, _at + Up(6), 0.72f, follow: Thrown);
        if (!isShown) QelVfxPlayer.SpawnSkillImpactVfx(_sk, at, _sk.aoeRadius > 1);
        if (!_strikes) return;
        if (_sk.sfxHit.Length > 0) Sound(_sk.sfxHit, 0.85f);
        else if (!_sk.isMagic) WeaponSound();
    }

    void ShowImpact(QelSkillShotFx shot)
    {
        string hit = _sk.hitEfp, damage = _sk.damageEfp;
        // The swing has shown the hit already when followEfp is the same effect, or when the hit
        // is a cut or pierce and there is a followEfp at all. Showing it again would double it.
        bool isHitInSwing = shot.followEfp.Length > 0 && hit.Length > 0
            && (hit.Is(shot.followEfp) || hit.Has("hit_1_cut_") || hit.Has("hit_1_pierce_"));
        bool isHitTheDamage = hit.Length > 0 && (hit.Is(damage) || hit.Has("hit_3_"));
        bool isShown = isHitInSwing || shot.slashEfp.Length > 0;
        if (!isHitInSwing && !isHitTheDamage)
        {
            // The |= operator runs its right side even if isShown is already true, so a slash does
            // not suppress the hit effect. The act events below do depend on nothing having been
            // shown.
            isShown |= !hit.Is(shot.slashEfp) && Efp(hit, HitPoint, 0.8f, turned: Player.Rotation, follow: HitPoint == _at ? Thrown : null);
            isShown |= !isShown && ShowAct();
        }
        // Where hit and damage are the same effect, the block above was left out, and it appears
        // here once, on the body.
        if (!IsEmptyCircle && (isHitInSwing || isHitTheDamage || !damage.Is(hit)))
            isShown |= Efp(damage, Body, damage.Has("hit_4_dust_") ? 0 : 0.62f,
                Size * (damage.Has("hit_3_critical") ? 0.58f : damage.Has("hit_3_normal") ? 0.68f : 1), follow: Thrown);
        if (_sk.bloodSplash && _target && !_sk.isMagic)
            Efp(QelEfpRuntime.Blood, Body, 0.45f, 0.78f * Size, Player.Rotation, Thrown, tint: Color.White);
        if (!isShown) QelVfxPlayer.SpawnSkillImpactVfx(_sk, HitPoint, _sk.aoeRadius > 1);
        // A hit sound equal to the swing sound is dropped, and a circle that met nobody makes
        // none.
        if (!IsEmptyCircle && !_sk.sfxHit.Is(shot.swingSfx)) Sound(_sk.sfxHit, 0.88f);
    }
}
