namespace Client;

// Bot, fights between players, and the spirit: three buttons whose state changes by itself.
public sealed partial class QelWorldHudUI
{
    double _combatAssistPollAt;

    public void RefreshCombatAssistHud()
    {
        QuickBar.RefreshMainAttackWeaponIcon();
        RefreshAutoButton();
        RefreshPkButton();
        RefreshZuzazoButton();
    }

    void TickCombatButtons(QelPlayerStats stats)
    {
        var player = World.PlayerCtrl;
        bool isLively = player.IsCombatAssistActive || player.PkCombatMode != QelPkCombatMode.Peace || stats.IsZuzazoAwakened;
        if (IsDue(ref _combatAssistPollAt, isLively ? 0.16 : 0.3)) RefreshCombatAssistHud();
    }
}
