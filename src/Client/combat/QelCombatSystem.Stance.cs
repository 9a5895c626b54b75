namespace Client;

// Weapons stay drawn for a while after each blow given or taken.
public sealed partial class QelCombatSystem
{
    double _combatStanceUntil;

    public bool IsInCombatStance => IsCasting || IsNormalAttacking || Clock.Now < _combatStanceUntil;

    public void TouchCombatStance(float holdSec)
    {
        _combatStanceUntil = Math.Max(_combatStanceUntil, Clock.Now + holdSec);
        QelWorldManager.Instance.NotifyCombatActivity(tookDamage: false);
    }
}
