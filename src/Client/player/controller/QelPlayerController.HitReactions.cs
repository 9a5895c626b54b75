namespace Client;

// What blows and bad statuses do to the body.
public sealed partial class QelPlayerController
{
    const float KnockbackSeconds = 0.24f;

    Vector3 _knockbackVel, _fearRunDir = Vector3.UnitZ;
    Vector3? _fearSource;
    float _knockbackTimer;
    double _hitFlinchUntil, _knockdownEnterUntil, _getupUntil, _fearRetargetAt;

    bool CanReact => CharData != null && !IsDead;

    public void OnPlayerStruck(Node? attacker, int damage, bool isCrit, bool isHeavyHit)
    {
        if (!CanReact) return;
        bool isStrong = isCrit || isHeavyHit;
        Assembler.TriggerHitFlash(isStrong ? 1 : 0.72f);
        Hud.TriggerPortraitHurt(isStrong ? 0.9f : 0.6f);
        if (Stats.IsFrozenOrStoned) return;
        if (Stats.IsKnockedDown) Flinch("downdamage", 0.34);
        else if (!Stats.IsStunned && !Stats.IsSleeping && !(Combat.IsCasting || Combat.IsNormalAttacking))
            Flinch(isStrong ? "hard_hit" : "hit", isStrong ? 0.42 : 0.28);
    }

    void Flinch(string clip, double seconds)
    {
        Play(clip, loops: false, 0.04f);
        _hitFlinchUntil = Clock.Now + seconds;
    }

    public void ApplyKnockback(Vector3 awayDir, float dist)
    {
        if (!CanReact || Stats.IsFrozenOrStoned) return;
        Halt();
        var way = Flat(awayDir).LengthSquared() < 0.001f ? -VisualForward : awayDir;
        _knockbackTimer = KnockbackSeconds;
        _knockbackVel = Vectors.Normalize(way) * (Math.Clamp(dist, 8, 36) / KnockbackSeconds);
        if (!Stats.IsKnockedDown) Flinch("hard_hit", 0.4);
    }

    bool SlideFromKnockback()
    {
        if (_knockbackTimer <= 0) return false;
        _knockbackTimer -= Clock.Delta;
        float speed = Flat(_knockbackVel).Length();
        if (speed > 0.01f) Node.Position = ResolveSafeStep(Node.Position, Flat(_knockbackVel) / speed, Clock.Delta * speed);
        return _knockbackTimer > 0;
    }

    public void OnBadStatusApplied(string statusKey, float dur, Vector3? sourcePos = null)
    {
        if (!CanReact) return;
        if (statusKey == "root") CancelMovement();
        else if (statusKey is "fear" or "stun" or "sleep" or "stone" or "freeze" or "knockdown")
        {
            Halt();
            _autoAttackTarget = null;
        }
        switch (statusKey)
        {
            case "fear":
                (_fearSource, _fearRetargetAt) = (sourcePos ?? Node.Position + VisualForward * 20, 0);
                break;
            case "stun" or "sleep" when !Stats.IsFrozenOrStoned && !Stats.IsKnockedDown:
                Play("stun", crossFade: 0.08f);
                break;
            case "stone" or "freeze":
                Assembler.SetAnimFrozen(true);
                break;
            case "knockdown":
                _knockdownEnterUntil = Clock.Now + 0.62;
                Play("down", loops: false, 0.05f);
                break;
        }
        Assembler.SetStatusVisualState(Stats.GetPrimaryVisualBadStatus());
    }

    /// <summary>Also after the fall itself is over, when ice held him on the ground.</summary>
    bool IsLying => Assembler.CurrentAction is "down" or "downwait" or "downdamage";

    public void TriggerGetupFromKnockdown()
    {
        if (!CanReact || Stats.IsFrozenOrStoned || Clock.Now < _getupUntil) return;
        _getupUntil = Clock.Now + 0.56;
        Play("downup", loops: false, 0.06f);
    }

    bool FleeInFear()
    {
        if (!Stats.IsFeared) return false;
        Halt();
        if (Clock.Now >= _fearRetargetAt)
        {
            _fearRetargetAt = Clock.Now + 0.75;
            var away = FlatWay.Of(_fearSource is { } source ? Node.Position - source : -VisualForward);
            _fearRunDir = Vector3.Transform(away == default ? Vector3.UnitZ : away, Angles.Yaw(Rng.Range(-40f, 40f)));
        }
        Node.Position = ResolveSafeStep(Node.Position, _fearRunDir, Clock.Delta * MathF.Max(0.92f * Stats.EffectiveMoveSpeed, 20));
        TurnTowards(_fearRunDir, TurnSpeed);
        Play(RunningClip);
        FlyAlong(isFast: true);
        return true;
    }
}
