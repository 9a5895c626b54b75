namespace Client;

// A skill whose key was pressed too soon isn't lost: the last one waits for its moment.
public sealed partial class QelCombatSystem
{
    const float Forgiven = 0.3f;   // seconds too soon

    Handle? _waitingCo;

    /// <summary>
    /// What the key of a quick slot does. How long a skill still cools down stands on the slot, so nothing is said about it. Who has just arrived
    /// can't strike yet: his skill comes as soon as he can, unless he goes elsewhere.
    /// </summary>
    public void CastFromSlot(int skillId)
    {
        _waitingCo?.Stop();
        var wm = QelWorldManager.Instance;
        if (QelWorldDatabase.Instance.GetSkill(skillId) is not { } skill || !CanAct(wm)) return;
        float cools = GetCooldownRemaining(skill), peace = skill.skillType is "attack" or "debuff" ? wm.ReviveUntouchableRemaining : 0;
        if (cools > MathF.Max(Forgiven, peace)) return;
        if (peace > 0) ExplainPeace(wm);
        _waitingCo = Routines.Start(this, CastAfter(MathF.Max(cools, peace), skillId));
    }

    IEnumerator<Wait> CastAfter(float seconds, int skillId)
    {
        if (seconds > 0) yield return Wait.Seconds(seconds);
        var player = QelWorldManager.Instance.PlayerCtrl;
        if (player && (seconds <= Forgiven || !player.IsOnHisWay)) TryCastSkill(skillId, player.SelectedMonster, silent: false);
    }
}
