/*
 * Moves a monster that has a human figure, through a QelCharacterAssembler instead of monster
 * clips. Once SetHumanoidAssembler has handed the figure over, PlayAnim passes on to PlayHumanoid
 * the hints it doesn't refuse. Attacks go further to StrikeAsHumanoid. Both set _curAnim and
 * _animLockUntil, and the lock decides which later hints are refused.
 */
namespace Client;

// The people of the trade jobs have bodies, clothes and weapons like players.
public sealed partial class QelMonsterAI
{
    const float ShortestLife = 45;

    int _humanoidWeaponId, _humanoidComboIdx;
    Node? _jobImbueLoopGo;
    double _jobNpcSpawnTime;
    float _jobNpcMaxLifeSec = 140;

    /// <param name="figure">Its body, dressed and armed.</param>
    /// <param name="weaponId">Decides how it moves.</param>
    /// <param name="imbueLoop">What burns around its weapon; goes with it.</param>
    /// <param name="maxLifeSec">After so long it leaves.</param>
    public void SetHumanoidAssembler(QelCharacterAssembler figure, int weaponId, Node? imbueLoop, float maxLifeSec)
    {
        (_humanoidAsm, _humanoidWeaponId, _jobImbueLoopGo) = (figure, weaponId, imbueLoop);
        (_jobNpcSpawnTime, _jobNpcMaxLifeSec) = (Clock.Now, MathF.Max(maxLifeSec, ShortestLife));
        RiseToGround(18, 32, 0.4f);
    }

    float PlayHumanoid(string hint, bool loop)
    {
        if (!loop || _curAnim != hint)
        {
            if (IsAttack(hint)) return StrikeAsHumanoid(hint);
            string state = hint switch
            {
                "die" when ActiveStatusEffect == "knockdown" => "downdie",
                "die" or "hit" or "run" or "walk" or "down" or "downup" or "downwait" or "downdamage" => hint,
                "stand" when IsFighting => "battle_idle",
                _ => "idle",
            };
            // Only loops are remembered, so after a single action the same loop can start again.
            _curAnim = loop ? hint : "";
            _humanoidAsm.PlayActionState(state, _humanoidWeaponId, loop, loop ? 0.12f : 0.05f);
            // Hints without a time of their own end any earlier lock at once.
            if (!loop) _animLockUntil = Clock.Now + hint switch { "hit" => 0.28, "downup" => 0.65, "die" => 5, _ => 0 };
        }
        // Also reached by a loop already running, so its steps follow a changed speed.
        if (hint is "walk" or "run" && _moveSpeed > 1)
            _humanoidAsm.SetLocomotionSpeedScale(_moveSpeed / MathF.Max(_humanoidAsm.CurrentLocomotionWalkSpeed, 10));
        return 0;
    }

    float StrikeAsHumanoid(string hint)
    {
        _curAnim = "";
        int action = hint == "attack02" ? 26 : hint is "attack03" or "skill" ? 27 : _humanoidComboIdx == 0 ? 5 : 2;
        // Plain attacks alternate between 5 and 2; the others leave the turn as it was.
        if (action < 26) _humanoidComboIdx = 1 - _humanoidComboIdx;
        float seconds = _humanoidAsm.PlaySkillAction("default", action, _humanoidWeaponId, loop: false, 0.05f, 1.05f);
        // So short a time counts as nothing played: a general state steps in, taken to last 0.72
        // seconds.
        if (seconds <= 0.05f)
        {
            _humanoidAsm.PlayActionState(action < 26 ? "attack" : "skill", _humanoidWeaponId, loop: false, 0.05f);
            seconds = 0.72f;
        }
        // The lock ends before a longer strike does: 0.72 seconds lock for about 0.63, and 2
        // seconds for 1.05, while the caller still gets the full length.
        _animLockUntil = Clock.Now + Math.Clamp(0.88f * seconds, 0.42f, 1.05f);
        return seconds;
    }
}
