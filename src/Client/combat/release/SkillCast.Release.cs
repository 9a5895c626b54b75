/*
 * Starts the release of a finished cast and sends the skill to the method that carries it out.
 * BeginRelease plays the motion and sounds; Release chooses the branch and returns what the cast
 * must still wait for. Branches that are over at once return Nothing, so the caller gets a
 * sequence to run in those cases too.
 */
namespace Client;

// The cast is over and paid for: the skill does what it does.
sealed partial class SkillCast
{
    void BeginRelease()
    {
        if (!isContinuousShotAnim && _figure) _releaseLength = Move(sk.shotAid, loop: false, 0.05f);
        if (!isTeleportDash)
        {
            if (sk.skillType == "attack" || sk.subKind is "charge" or "taunt") Shout("shout2", 0.92f);
            else if (sk.skillType is "buff" or "heal" && sk.subKind != "summon_hawk") Shout("shout2", 0.85f);
        }
        // Attacks and debuffs are left out because they play sfxHit where they land.
        if (sk.skillType != "attack" && sk.subKind != "debuff" && !_isShieldRaised && act != Act.FireSight)
            Sound(sk.sfxHit, 0.95f);
    }

    /// <returns>What goes on over several frames: the cast waits for it.</returns>
    IEnumerator<Wait> Release()
    {
        // Release is no iterator itself: the branches of the switch do their work during this
        // call, while the body of Teleport runs only once the returned sequence is stepped.
        if (isTeleportDash) return Teleport();
        if (TryStrike(out var rest)) return rest ?? Nothing();
        // An attack whose act is listed here falls through to the switch, so the act outranks the
        // skill type.
        if (sk.skillType == "attack" && act is not (Act.Trap or Act.Detect or Act.Taunt or Act.Forget or Act.Curse)) return Attack();
        switch (act)
        {
            case Act.Trap:
                SetTrap();
                break;
            case Act.Detect:
                Detect();
                break;
            case Act.Taunt:
                Taunt();
                break;
            case Act.Forget:
                DropAggro();
                break;
            case Act.Curse:
                Debuff();
                break;
            case Act.Heal or Act.Cure or Act.Harmony:
                Heal();
                break;
            default:
                ReleaseBuff();
                break;
        }
        return Nothing();
    }

    static IEnumerator<Wait> Nothing()
    {
        yield break;
    }

    IEnumerator<Wait> Teleport()
    {
        if (act == Act.Blink) QelCombatSystem.ExecuteWizardBlinkTeleport(wm, sk, _color);
        else yield return Wait.For(combat.Dash(wm, sk, target, _color));
        // Drops the motion length that BeginRelease may have stored.
        _releaseLength = 0;
    }
}
