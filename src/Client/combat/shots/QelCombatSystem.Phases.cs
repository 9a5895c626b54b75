namespace Client;

// The effects and sounds of one phase of a skill: "READY", "WAIT", "SHOT", "ACT_S", "ACT_OS" and the lasting "ACT_L" and "ACT_OL".
public sealed partial class QelCombatSystem
{
    internal static bool HasPhaseEvents(QelSkillDef sk, string phase)
    {
        foreach (var ev in sk.effectEvents) if (ev.phase.Is(phase) && ev.efpPath.Length > 0) return true;
        return false;
    }

    internal static bool HasLoopEventWithPath(QelSkillDef sk, string efpPath)
    {
        foreach (var ev in sk.effectEvents) if ((ev.phase.Is("ACT_L") || ev.phase.Is("ACT_OL")) && ev.efpPath.Is(efpPath)) return true;
        return false;
    }

    /// <param name="trackAsCast">They end with the cast.</param>
    /// <param name="customRoot">What they follow in place of the caster.</param>
    /// <param name="skipIfSameAsBuffLoop">Leaves out what the skill's lasting buff shows anyway.</param>
    /// <param name="alreadyPlayedSfx">A sound that was heard a moment ago.</param>
    /// <param name="casterFollowOnly">Only those that stay with the caster.</param>
    /// <returns>How many effects were made.</returns>
    internal int SpawnPhaseEvents(QelWorldManager wm, QelSkillDef sk, string phase, Color fxCol, float durSec, bool loop = false,
        bool trackAsCast = false, Node? customRoot = null, Vector3? customWorldPos = null, bool skipIfSameAsBuffLoop = false,
        string alreadyPlayedSfx = "", bool casterFollowOnly = false)
    {
        foreach (var ev in sk.effectEvents) if (ev.phase.Is(phase)) FadeOutCastEfxsById(ev.killId, PhaseEffects.FadeSeconds(ev));
        int count = 0;
        foreach (var ev in sk.effectEvents)
        {
            if (!ev.phase.Is(phase)) continue;
            if (!PhaseEffects.IsSameFile(ev.sndBegin, alreadyPlayedSfx)) QelAudioManager.Instance.PlaySfx(ev.sndBegin, 0.9f);
            if (ev.efpPath.Length == 0 || (casterFollowOnly && !ev.actType.Is("AT_ONE_FOLLOW") && !ev.actType.Is("AT_LOOP"))) continue;
            if (skipIfSameAsBuffLoop && HasLoopEventWithPath(sk, ev.efpPath)) continue;
            var effect = QelEfpRuntime.SpawnSkillEffectEvent(wm, ev, fxCol, PhaseEffects.Life(ev, durSec), loop && !PhaseEffects.FollowsCaster(ev),
                customRoot, customWorldPos);
            if (!effect) continue;
            count++;
            if (trackAsCast) TrackCastEfx(ev.effId, effect);
        }
        return count;
    }

    /// <summary>Where the effect is unknown the skill's plain impact stands in; a player who wants no effects sees neither.</summary>
    internal static void SpawnOrImpact(QelSkillDef sk, string efp, Vector3 place, Quaternion turn, Color tint, Node? follow = null,
        float life = 0, float scale = 1, bool isAoe = false, Vector3 up = default)
    {
        if (!QelEfpRuntime.SpawnPhaseEfp(efp, place + up, turn, tint, life, follow, scale)) QelVfxPlayer.SpawnSkillImpactVfx(sk, place, isAoe);
    }
}
