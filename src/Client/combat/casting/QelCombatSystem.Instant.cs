/*
 * Carries out skills that work at once, beside a cast or attack that may be running. TryCastSkill
 * calls ExecuteInstantSkill after its checks, with the price already worked out. The price is paid
 * first, then come voice, sound and movement, and last the skill itself: a blink, a dash or a
 * buff. ShowInstant draws the buff's effect from the skill's phase events, or from a fallback when
 * they show nothing.
 */
namespace Client;

// Skills that need no cast and leave the running attack alone.
public sealed partial class QelCombatSystem
{
    static readonly Color InstantTint = new(0.55f, 0.9f, 1);

    void ExecuteInstantSkill(QelWorldManager wm, QelSkillDef sk, int mpCost, QelMonsterAI? target)
    {
        Pay(wm, sk, mpCost);
        if (sk.subKind == "teleport") wm.Stats.IsSitting = false;   // or he would sit down again where he lands
        var player = wm.PlayerCtrl;
        var ch = wm.Stats.CharData;
        var tint = QelVfxPlayer.ParseHexColor(sk.castColorHex, InstantTint);
        if (sk.subKind != "teleport" && !sk.Is(Mastery.Lightning, "LIGHTNING_GYEONGGONG_"))
            QelAudioManager.Instance.PlayCharVoice(ch.charRefId, ch.race, ch.gender, "shout1", critical: false, 0.85f);
        // Handed on to ShowInstant, so that the phase events do not play the same sound a second
        // time.
        string sound = sk.sfxCast.Length > 0 ? sk.sfxCast : sk.sfxHit;
        QelAudioManager.Instance.PlaySfx(sound, 0.92f);
        // Skipped during a cast, whose own movement it would replace.
        if (sk.shotAid > 0 && !IsCasting && player.Assembler)
            player.Assembler.PlaySkillAction(sk.aniGroup, sk.shotAid, ch.weaponId, loop: false, 0.05f);

        if (sk.subKind != "teleport")
        {
            ApplyBuffEntry(wm, sk);
            // The hawk needs no show, since ApplyBuffEntry has already brought the companion.
            if (sk.subKind != "summon_hawk") ShowInstant(wm, sk, tint, sound);
        }
        else if (sk.Is(Act.Blink)) ExecuteWizardBlinkTeleport(wm, sk, tint);
        else Dash(wm, sk, target, tint);
        OnCooldownOrCastChanged?.Invoke();
    }

    void ShowInstant(QelWorldManager wm, QelSkillDef sk, Color tint, string alreadyPlayed)
    {
        // Added up rather than joined with ||, which would stop at the first phase that shows
        // something and leave out the others.
        if (Show("SHOT", 0.88f, casterOnly: true) + Show("ACT_S", 0.95f) + Show("ACT_OS", 0.95f) > 0) return;
        string efp = sk.castEfp.Length > 0 ? sk.castEfp : sk.hitEfp;
        // The buff's looping effect already shows the same thing, so it is not spawned twice.
        if (sk.buffEfp.Length > 0 && efp.Is(sk.buffEfp)) return;
        var player = wm.PlayerCtrl.Node;
        if (!QelEfpRuntime.SpawnPhaseEfp(efp, player.Position, player.Rotation, tint, 0.88f, player))
            QelVfxPlayer.SpawnSkillImpactVfx(sk, player.Position, isAoe: false);

        int Show(string phase, float seconds, bool casterOnly = false) => SpawnPhaseEvents(wm, sk, phase, tint, seconds,
            skipIfSameAsBuffLoop: true, alreadyPlayedSfx: alreadyPlayed, casterFollowOnly: casterOnly);
    }
}
