/*
 * Starts everything that is seen and heard before the clock of the cast runs. Phases calls
 * BeginMoving, Announce and GetReady in this order, after SetUp has set _length, from which the
 * effects take their lifetimes. GetReady shows the skill's READY events or, without them, a single
 * cast effect and glowing hands. It also leaves _hasWaitEffects and the shield fields for GoOn,
 * which reads them on later frames.
 */
namespace Client;

// The beginning of a cast: the first movement, the shout, and the effects that gather around the player.
sealed partial class SkillCast
{
    /// <summary>
    /// In the player's own space; PointToWorld turns it with him.
    /// </summary>
    static readonly Vector3 ShieldFront = new(-1, 17, 2);

    bool _hasWaitEffects;

    // Those who guard themselves with the shield show a second effect during the cast and a third at its end.
    Color _shieldColor;
    bool _isShieldRaised;
    string _raisedEffect = "", _raisedSound = "", _loweredEffect = "";

    void BeginMoving()
    {
        if (isContinuousShotAnim)
        {
            // A continuous shot movement covers cast and release in one, so its length is kept
            // here. TrailSeconds reads it, so the movement must start before the ribbon.
            _releaseLength = Move(sk.shotAid, loop: false, 0.05f);
            if (HasTrail && _figure) _trail = QelVfxPlayer.SpawnContinuousMirageRibbon(sk, _figure, TrailSeconds(), leftHand: false);
        }
        else if (sk.readyAid > 0) Move(sk.readyAid, loop: false, 0.08f);
        else if (sk.waitAid > 0 && !isTeleportDash) Move(sk.waitAid, loop: true, 0.08f);
    }

    /// <summary>
    /// Short reach is enough for any weapon, and a sword needs no such limit. A spear with range 40
    /// gets a trail only if its step is no flying projectile; with range 30 that isn't asked.
    /// </summary>
    bool HasTrail => sk is { skillType: "attack", isMagic: false, hideWeapon: false, mirageTex.Length: > 0 }
        && (sk.range <= 32 || sk.masteryId == Mastery.Sword || sk.masteryId == Mastery.Spear && !QelCombatSystem.IsFlyingProjectileStep(sk, null));

    /// <summary>
    /// The ribbon must outlast the movement and, in a chain, nearly all its steps. With a release
    /// of 0.8 s and a cast of 0.5 s it gets 1.05 s; if castMs and the steps add up to 2000 ms, it
    /// gets 1.84 s.
    /// </summary>
    float TrailSeconds()
    {
        float seconds = MathF.Max(_releaseLength, _length + 0.55f);
        if (sk.chainNextId < 1) return seconds;
        float whole = sk.castMs;
        foreach (var step in Chain(7)) whole += step.durMs;
        return MathF.Max(seconds, 0.92f * whole / 1000);
    }

    void Announce()
    {
        // Silences only the cast sound; the shout has its own conditions.
        bool movesOnly = isContinuousShotAnim && hasShotSteps && sk.castEfp.Length == 0;
        if (!Does(CastHabits.NoSound) && !movesOnly) Sound(sk.sfxCast, 0.92f);
        if (sk.subKind != "summon_hawk" && !isTeleportDash && !Does(CastHabits.NoShout)) Shout("shout1", 0.92f);
    }

    void GetReady()
    {
        _shieldColor = act == Act.ShieldGuard ? Color.White : _color;
        // Called for the other skills too: they get back their plain castEfp.
        string efp = ShieldGuardEffects();
        if (act != Act.ShieldGuard && !isTeleportDash)
        {
            // Must be set before the return below, because GoOn decides by it whether to wait.
            // Shield guard and teleport dashes leave it false.
            _hasWaitEffects = QelCombatSystem.HasPhaseEvents(sk, "WAIT");
            if (QelCombatSystem.HasPhaseEvents(sk, "READY"))
            {
                int shown = combat.SpawnPhaseEvents(wm, sk, "READY", _color, _length + 0.14f, loop: true, trackAsCast: true,
                    alreadyPlayedSfx: sk.sfxCast);
                // Events in the data may still spawn nothing; skills other than attacks then get
                // the general visual. The return leaves out castEfp and the hand glow either way.
                if (shown == 0 && !isContinuousShotAnim && sk.skillType != "attack") QelVfxPlayer.SpawnCastVisual(sk, _figure, _length);
                NockArrow();
                return;
            }
        }
        ShowCastEffect(efp);
        LightHands();
        NockArrow();
    }

    /// <summary>
    /// The first three events stand for beginning, raised and lowered shield. Where one is missing
    /// or has no path, the skill's own castEfp, hitEfp or buffEfp stays: with two events, only the
    /// lowered effect comes from buffEfp.
    /// </summary>
    string ShieldGuardEffects()
    {
        (_raisedEffect, _raisedSound, _loweredEffect) = (sk.hitEfp, sk.sfxHit, sk.buffEfp);
        string first = sk.castEfp;
        if (act != Act.ShieldGuard) return first;
        var events = sk.effectEvents;
        if (events is [{ efpPath.Length: > 0 }, ..]) first = events[0].efpPath;
        if (events is [_, { efpPath.Length: > 0 } second, ..])
        {
            _raisedEffect = second.efpPath;
            // An event without a sound of its own changes the effect but keeps sfxHit.
            if (second.sndBegin.Length > 0) _raisedSound = second.sndBegin;
        }
        if (events is [_, _, { efpPath.Length: > 0 } third, ..]) _loweredEffect = third.efpPath;
        return first;
    }

    void ShowCastEffect(string efp)
    {
        // With waitPhaseCastEfp the effect is left to WaitForRelease, which shows it if there are
        // no WAIT effects. Showing it here as well would double it.
        bool comesLater = isTeleportDash || waitPhaseCastEfp && sk is { readyAid: > 0, waitAid: > 0 }
            || act == Act.DarkDot && sk is { prepMs: 0, castMs: 0 };
        if (efp.Length > 0 && !comesLater)
        {
            var local = new Vector3(sk.readyOffX, sk.readyOffY, sk.readyOffZ);
            // One axis beyond 0.01 is enough to count as an offset; smaller values leave the
            // effect at the player's position.
            bool isMoved = Vector3.Abs(local) is var off && MathF.Max(off.X, MathF.Max(off.Y, off.Z)) > 0.01f;
            var effect = act == Act.ShieldGuard
                ? QelEfpRuntime.SpawnPhaseEfpHandle(efp, Player.PointToWorld(ShieldFront), Player.Rotation, _shieldColor,
                    MathF.Max(0.58f * _length, 0.55f), Player, 0.68f)
                : QelEfpRuntime.SpawnPhaseEfpHandle(efp, isMoved ? Player.PointToWorld(local) : Player.Position, Player.Rotation, _color,
                    _length + 0.08f, Player, sk.readyScale > 0.1f ? sk.readyScale : 1, loopUntilExpiry: true);
            // A path alone doesn't guarantee an effect, so a failed spawn falls back to the
            // general visual, even for attacks.
            if (effect) combat.TrackCastEfx(1, effect);
            else QelVfxPlayer.SpawnCastVisual(sk, _figure, _length);
        }
        else if (sk.castEfp.Length == 0 && !isContinuousShotAnim && !Does(CastHabits.Unseen) && sk.skillType != "attack"
            && sk.subKind != "summon_hawk")
            QelVfxPlayer.SpawnCastVisual(sk, _figure, _length);
    }

    void LightHands()
    {
        if (act == Act.FlyingSwords || sk.masteryId == Mastery.Bow || sk.handEfp.Length == 0 || !_figure) return;
        var right = Hand(left: false);
        Light(right);
        // A sword lights only the right side. The comparison keeps a node that serves as both
        // hands from glowing twice.
        if (sk.masteryId != Mastery.Sword && Hand(left: true) is var other && other != right) Light(other);

        Node Hand(bool left) => sk.hideWeapon ? _figure.GetHandTransform(left) : _figure.GetWeaponOrHandTransform(left);

        void Light(Node hand)
        {
            var glow = QelEfpRuntime.SpawnPhaseEfpHandle(sk.handEfp, hand.Position, hand.Rotation, _color, _length + 0.45f, hand,
                attachToBone: true, loopUntilExpiry: true);
            // Lives 0.45 s longer than the cast and goes into the list of hand effects, not
            // through TrackCastEfx like the others.
            if (glow) combat._activeHandEfxs.Add(glow);
        }
    }

    void NockArrow()
    {
        if (sk is not { masteryId: Mastery.Bow, readyAid: 40, waitAid: 91 } || !_figure) return;
        // Without a living target the arrow is still nocked, but gets nothing to aim at.
        var aim = IsLiving(target) ? target.Node : null;
        combat.TrackCastEfx(1, QelEfpRuntime.SpawnBowReadyArrow(_figure, Player, sk, _color, _length + 0.12f, aim));
    }
}
