namespace Client;

// The beginning of a cast: the first movement, the shout, and the effects that gather around the player.
sealed partial class SkillCast
{
    static readonly Vector3 ShieldFront = new(-1, 17, 2);

    bool hasExplicitWaitEvents;

    // Those who guard themselves with the shield show a second effect during the cast and a third at its end.
    Color shieldPdCol;
    bool shieldPdReadyBPlayed;
    string shieldPdReadyBEfp = "", shieldPdReadyBSfx = "", shieldPdReleaseEfp = "";

    void BeginMoving()
    {
        if (isContinuousShotAnim)
        {
            shotClipDur = Move(sk.shotAid, loop: false, 0.05f);
            if (HasTrail && asm) continuousMirage = QelVfxPlayer.SpawnContinuousMirageRibbon(sk, asm, TrailSeconds(), leftHand: false);
        }
        else if (sk.readyAid > 0) Move(sk.readyAid, loop: false, 0.08f);
        else if (sk.waitAid > 0 && !isTeleportDash) Move(sk.waitAid, loop: true, 0.08f);
    }

    bool HasTrail => sk is { skillType: "attack", isMagic: false, hideWeapon: false, mirageTex.Length: > 0 }
        && (sk.range <= 32 || sk.masteryId == Mastery.Sword || sk.masteryId == Mastery.Spear && !QelCombatSystem.IsFlyingProjectileStep(sk, null));

    float TrailSeconds()
    {
        float seconds = MathF.Max(shotClipDur, castSec + 0.55f);
        if (sk.chainNextId < 1) return seconds;
        float whole = sk.castMs;
        foreach (var step in Chain(7)) whole += step.durMs;
        return MathF.Max(seconds, 0.92f * whole / 1000);
    }

    void Announce()
    {
        bool movesOnly = isContinuousShotAnim && hasShotSteps && sk.castEfp.Length == 0;
        if (!Does(CastHabits.NoSound) && !movesOnly) Sound(sk.sfxCast, 0.92f);
        if (sk.subKind != "summon_hawk" && !isTeleportDash && !Does(CastHabits.NoShout)) Shout("shout1", 0.92f);
    }

    void GetReady()
    {
        shieldPdCol = act == Act.ShieldGuard ? Color.White : fxCol;
        string efp = ShieldGuardEffects();
        if (act != Act.ShieldGuard && !isTeleportDash)
        {
            hasExplicitWaitEvents = QelCombatSystem.HasPhaseEvents(sk, "WAIT");
            if (QelCombatSystem.HasPhaseEvents(sk, "READY"))
            {
                int shown = combat.SpawnPhaseEvents(wm, sk, "READY", fxCol, castSec + 0.14f, loop: true, trackAsCast: true,
                    alreadyPlayedSfx: sk.sfxCast);
                if (shown == 0 && !isContinuousShotAnim && sk.skillType != "attack") QelVfxPlayer.SpawnCastVisual(sk, asm, castSec);
                NockArrow();
                return;
            }
        }
        ShowCastEffect(efp);
        LightHands();
        NockArrow();
    }

    string ShieldGuardEffects()
    {
        (shieldPdReadyBEfp, shieldPdReadyBSfx, shieldPdReleaseEfp) = (sk.hitEfp, sk.sfxHit, sk.buffEfp);
        string first = sk.castEfp;
        if (act != Act.ShieldGuard) return first;
        var events = sk.effectEvents;
        if (events is [{ efpPath.Length: > 0 }, ..]) first = events[0].efpPath;
        if (events is [_, { efpPath.Length: > 0 } second, ..])
        {
            shieldPdReadyBEfp = second.efpPath;
            if (second.sndBegin.Length > 0) shieldPdReadyBSfx = second.sndBegin;
        }
        if (events is [_, _, { efpPath.Length: > 0 } third, ..]) shieldPdReleaseEfp = third.efpPath;
        return first;
    }

    void ShowCastEffect(string efp)
    {
        bool comesLater = isTeleportDash || waitPhaseCastEfp && sk is { readyAid: > 0, waitAid: > 0 }
            || act == Act.DarkDot && sk is { prepMs: 0, castMs: 0 };
        if (efp.Length > 0 && !comesLater)
        {
            var local = new Vector3(sk.readyOffX, sk.readyOffY, sk.readyOffZ);
            bool isMoved = Vector3.Abs(local) is var off && MathF.Max(off.X, MathF.Max(off.Y, off.Z)) > 0.01f;
            var effect = act == Act.ShieldGuard
                ? QelEfpRuntime.SpawnPhaseEfpHandle(efp, Player.PointToWorld(ShieldFront), Player.Rotation, shieldPdCol,
                    MathF.Max(0.58f * castSec, 0.55f), Player, 0.68f)
                : QelEfpRuntime.SpawnPhaseEfpHandle(efp, isMoved ? Player.PointToWorld(local) : Player.Position, Player.Rotation, fxCol,
                    castSec + 0.08f, Player, sk.readyScale > 0.1f ? sk.readyScale : 1, loopUntilExpiry: true);
            if (effect) combat.TrackCastEfx(1, effect);
            else QelVfxPlayer.SpawnCastVisual(sk, asm, castSec);
        }
        else if (sk.castEfp.Length == 0 && !isContinuousShotAnim && !Does(CastHabits.Unseen) && sk.skillType != "attack" && sk.subKind != "summon_hawk")
            QelVfxPlayer.SpawnCastVisual(sk, asm, castSec);
    }

    void LightHands()
    {
        if (act == Act.FlyingSwords || sk.masteryId == Mastery.Bow || sk.handEfp.Length == 0 || !asm) return;
        var right = Hand(left: false);
        Light(right);
        if (sk.masteryId != Mastery.Sword && Hand(left: true) is var other && other != right) Light(other);

        Node Hand(bool left) => sk.hideWeapon ? asm.GetHandTransform(left) : asm.GetWeaponOrHandTransform(left);

        void Light(Node hand)
        {
            var glow = QelEfpRuntime.SpawnPhaseEfpHandle(sk.handEfp, hand.Position, hand.Rotation, fxCol, castSec + 0.45f, hand,
                attachToBone: true, loopUntilExpiry: true);
            if (glow) combat._activeHandEfxs.Add(glow);
        }
    }

    void NockArrow()
    {
        if (sk is not { masteryId: Mastery.Bow, readyAid: 40, waitAid: 91 } || !asm) return;
        var aim = IsLiving(target) ? target.Node : null;
        combat.TrackCastEfx(1, QelEfpRuntime.SpawnBowReadyArrow(asm, Player, sk, fxCol, castSec + 0.12f, aim));
    }
}
