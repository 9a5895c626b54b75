namespace Client;

// What a wave of ice does to a monster when it gets there.
public sealed partial class QelCombatSystem
{
    internal static IEnumerator<Wait> CoApplyFrostNovaStatusOnWave(QelWorldManager wm, QelSkillDef sk, QelMonsterAI mob, Color fxCol, float delaySec)
    {
        if (delaySec > 0.01f) yield return Wait.Seconds(delaySec);
        if (!wm || !wm.PlayerCtrl || !IsLiving(mob)) yield break;
        Provoke(wm, sk, mob);
        QelEfpRuntime.SpawnPhaseEfp(sk.hitEfp, mob.Node.Position, Quaternion.Identity, fxCol);
        if (Blows.Hits(sk.StatusChanceOr(50)))
            Afflict(wm, mob, "freeze", sk.StatusSecondsOr(6));
        else Afflict(wm, mob, "frostbite", 10);
    }
}
