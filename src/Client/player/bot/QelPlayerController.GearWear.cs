namespace Client;

// Fights wear the gear. Some pieces mend it themselves, and the bot has it repaired.
public sealed partial class QelPlayerController
{
    const float FightNear = 180;
    const float WearsEvery = 15;   // seconds
    const int MostWorn = 10, WorthRepair = 35;   // percent

    double _equipWearPollAt, _autoRepairPollAt;

    void WearGear(QelWorldManager world)
    {
        var character = CharData;
        if (character.equipDurabilityPct is < 1 or > 100) character.equipDurabilityPct = 100;
        if (Clock.Now >= _equipWearPollAt && IsInFight)
        {
            _equipWearPollAt = Clock.Now + WearsEvery * (1 + MoreDurability(character) / 100f);
            if (character.equipDurabilityPct > MostWorn) character.equipDurabilityPct--;
            if (character.equipDurabilityPct <= WorthRepair) world.MendItself();
        }
        bool repairs = character.autoRepairRemote || IsCombatAssistActive && character.autoHuntRepairMode == 0;
        if (!repairs || character.equipDurabilityPct > WorthRepair || Clock.Now < _autoRepairPollAt) return;
        _autoRepairPollAt = Clock.Now + (world.RepairAllEquipment(silentToast: false, isRemoteAuto: true) ? 6 : 20);
    }

    /// <summary>What the options of all pieces add to the one durability that they share: percent.</summary>
    static int MoreDurability(QelSavedCharacter character)
    {
        int sum = 0, pieces = 0;
        foreach (string slot in EquipSlot.All)
        {
            if (QelWorldDatabase.Instance.GetItem(WornItems.IdAt(character, slot)) is not { durability: > 0 }) continue;
            pieces++;
            if (WornItems.MetaAt(character, slot)?.magicOpts.Find(option => option.statKey == "dur") is { value: > 0 } option) sum += option.value;
        }
        return pieces > 0 ? sum / pieces : 0;
    }

    bool IsInFight => IsAlive(_autoAttackTarget)
        || IsAlive(SelectedMonster) && Vector3.Distance(SelectedMonster.Node.Position, Node.Position) <= FightNear;
}
