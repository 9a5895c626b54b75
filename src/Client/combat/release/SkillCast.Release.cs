namespace Client;

// The cast is over and paid for: the skill does what it does.
sealed partial class SkillCast
{
    void BeginRelease()
    {
        if (!isContinuousShotAnim && asm) shotClipDur = Move(sk.shotAid, loop: false, 0.05f);
        if (!isTeleportDash)
        {
            if (sk.skillType == "attack" || sk.subKind is "charge" or "taunt") Shout("shout2", 0.92f);
            else if (sk.skillType is "buff" or "heal" && sk.subKind != "summon_hawk") Shout("shout2", 0.85f);
        }
        if (sk.skillType != "attack" && sk.subKind != "debuff" && !shieldPdReadyBPlayed && !isWizardFireDetectCast)
            Sound(sk.sfxHit, 0.95f);
    }

    IEnumerator<Wait> Release()
    {
        if (isTeleportDash) return Teleport();
        if (TryStrike(out var rest)) return rest ?? Nothing();
        switch (sk)
        {
            case { subKind: "trap" }:
                SetTrap();
                break;
            case { subKind: "detect" }:
                Detect();
                break;
            case { subKind: "taunt" }:
                Taunt();
                break;
            case { subKind: "aggro_drop" }:
                DropAggro();
                break;
            case { subKind: "debuff" }:
                Debuff();
                break;
            case { skillType: "attack" }:
                return Attack();
            case { skillType: "heal" }:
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
        if (isWizardLightTeleportCast) QelCombatSystem.ExecuteWizardBlinkTeleport(wm, sk, fxCol);
        else yield return Wait.For(combat.Dash(wm, sk, target, fxCol));
        shotClipDur = 0;
    }
}
