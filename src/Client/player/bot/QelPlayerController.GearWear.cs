namespace Client;

// Fights wear the gear, and the bot has it repaired.
public sealed partial class QelPlayerController
{
    const float FightNear = 180;
    const int MostWorn = 10, WorthRepair = 35;   // percent

    double _equipWearPollAt, _autoRepairPollAt;

    void WearGear(QelWorldManager world)
    {
        var character = CharData;
        if (character.equipDurabilityPct is < 1 or > 100) character.equipDurabilityPct = 100;
        if (Clock.Now >= _equipWearPollAt && IsInFight)
        {
            _equipWearPollAt = Clock.Now + 15;
            if (character.equipDurabilityPct > MostWorn) character.equipDurabilityPct--;
        }
        bool repairs = character.autoRepairRemote || IsCombatAssistActive && character.autoHuntRepairMode == 0;
        if (!repairs || character.equipDurabilityPct > WorthRepair || Clock.Now < _autoRepairPollAt) return;
        _autoRepairPollAt = Clock.Now + (world.RepairAllEquipment(silentToast: false, isRemoteAuto: true) ? 6 : 20);
    }

    bool IsInFight => IsAlive(_autoAttackTarget)
        || IsAlive(SelectedMonster) && Vector3.Distance(SelectedMonster.Node.Position, Node.Position) <= FightNear;
}
