namespace Client;

// Its one status: fire, ice, sleep, a fall. A new one takes the place of the last.
public sealed partial class QelMonsterAI
{
    const float FallSeconds = 0.7f, JerkSeconds = 0.4f;

    string _statusEffect = "";
    float _statusTimer, _statusMaxDuration = 1, _dotTimer, _kdEnterTimer;
    int _statusDotDmg;

    /// <summary>Empty when it has none.</summary>
    public string ActiveStatusEffect => _statusTimer > 0 ? _statusEffect : "";
    public float ActiveStatusRemainingSec => MathF.Max(_statusTimer, 0);

    bool IsSlowed => MonsterStatuses.Slows(ActiveStatusEffect);

    /// <param name="effect">Its key, such as "burn".</param>
    /// <param name="durationSec">Some statuses bend it to their own limits.</param>
    /// <param name="attacker">Who did it.</param>
    /// <param name="dotDmgPerSec">Damage in each second; 0 = the usual one.</param>
    /// <param name="magnitude">How strong a debuff is; 0 = as usual.</param>
    public void ApplyStatusEffect(string effect, float durationSec, Node? attacker, int dotDmgPerSec = 0, int magnitude = 0)
    {
        string key = effect.Trim().ToLowerInvariant();
        if (IsDead || key is "" or "knockback") return;
        if (IsUniqueBoss && Statuses.TakesControl(key) || key == "knockdown" && !Def.canKnockdown)
        {
            if (attacker && !IsReturning) _chaseTarget = attacker;
            QelVfxPlayer.SpawnTz4HitCount(Above(26), 0, QelVfxPlayer.QelHitCountKind.Resist);
            return;
        }
        float duration = MonsterStatuses.Duration(key, durationSec, Def);
        bool isDebuff = MonsterStatuses.IsDebuff(key);
        if (isDebuff) Weaken(key, duration, magnitude);
        bool isFree = ActiveStatusEffect is "" || MonsterStatuses.GivesWay(_statusEffect);
        if ((isFree || !isDebuff) && (key != "frostbite" || ActiveStatusEffect != "freeze")) Begin(key, duration);
        if (dotDmgPerSec >= 1) _statusDotDmg = Math.Max(_statusDotDmg, dotDmgPerSec);
        _dotTimer = 1;
        if (key != "knockdown") QelEfpRuntime.AttachMonsterStatusVfx(this, key, isDebuff ? _debuffTimers[key].Left : duration);
        // Nobody remembers who charmed them, and whoever runs home has done with all.
        if (attacker && key != "charm" && !IsReturning) _lastAttacker = attacker;
        var (text, color) = MonsterStatuses.Say(key, effect, magnitude);
        QelVfxPlayer.SpawnFloatingDamage(Above(12), text, color);
    }

    void Begin(string key, float duration)
    {
        if (ActiveStatusEffect is { Length: > 0 } last && last != key)
        {
            int pain = _statusDotDmg;
            EndStatus();
            _statusDotDmg = pain;   // the next one hurts no less
        }
        (_statusEffect, _statusTimer, _statusMaxDuration) = (key, duration, duration);
        if (key == "knockdown")
        {
            _kdEnterTimer = FallSeconds;
            PlayAnim("down");
        }
        else if (key is "freeze" or "stone") SetAnimFrozen(true);
    }

    /// <summary>Struck on the ground. Then it lies still again.</summary>
    void Jerk()
    {
        _kdEnterTimer = MathF.Max(_kdEnterTimer, JerkSeconds);
        PlayAnim("downdamage");
    }

    void EndStatus()
    {
        string ended = _statusEffect;
        bool isBrokenOff = _statusTimer > 0;
        (_statusEffect, _statusTimer, _statusDotDmg, _kdEnterTimer) = ("", 0, 0, 0);
        if (isBrokenOff && !HasDebuff(ended)) QelEfpRuntime.RemovePlayerStatusVfx(Node, ended);
        SetAnimFrozen(false);
        if (ended == "knockdown") PlayAnim("downup");
    }

    /// <summary>Time passes; pain comes once a second. False when it died of it.</summary>
    bool SufferStatus(float dt)
    {
        if (_statusTimer <= 0) return true;
        _statusTimer -= dt;
        if (BadStatusRules.Hurts(_statusEffect) && (_dotTimer -= dt) <= 0)
        {
            _dotTimer = 1;
            int damage = _statusDotDmg >= 1 ? _statusDotDmg : Math.Max(4, Def.maxHp / 26);
            CurrentHp = Math.Max(CurrentHp - damage, 0);
            QelVfxPlayer.SpawnTz4HitCount(Node.Position, damage, QelVfxPlayer.QelHitCountKind.DotTick, _statusEffect switch
            {
                "poison" => new(0.45f, 0.95f, 0.35f),
                "bleed" => new(0.95f, 0.25f, 0.3f),
                _ => new(1, 0.52f, 0.2f),
            });
            if (CurrentHp < 1)
            {
                Die();
                return false;
            }
        }
        if (_statusTimer <= 0) EndStatus();
        return true;
    }
}
