namespace Client;

// What helps the player for a while: combat and items add it, time, other gear and death take it away.
public sealed partial class QelPlayerStats
{
    const float LongItemBuff = 1800;   // seconds

    static readonly string[] Tickets = ["time_service_ticket", "premium_", "gold_time", "silver_time", "japan_campaign"];

    /// <summary>In the order in which they were applied.</summary>
    public List<QelActiveBuff> ActiveBuffs { get; } = [];

    public bool HasWallShield => ActiveBuffs.Exists(buff => buff.isWallShield);

    public bool HasBuff(int skillId)
    {
        foreach (var buff in ActiveBuffs) if (buff.skillId == skillId) return true;
        return false;
    }

    /// <summary>Uses one up. False when there is none, or when its owner saves it for later.</summary>
    public bool TryTakeBuff(int skillId) =>
        ActiveBuffs.Find(buff => buff.skillId == skillId && !buff.isPaused) is { } found && ActiveBuffs.Remove(found);

    /// <summary>Only what was paid for waits: tickets, and whatever lasts for half an hour.</summary>
    public static bool CanTogglePause(QelActiveBuff buff) => buff.skillId < 0
        && (buff.totalSec >= LongItemBuff || Array.Exists(Tickets, ticket => buff.icon.Has(ticket)));

    public bool ToggleBuffPaused(QelActiveBuff buff)
    {
        if (!CanTogglePause(buff) || !ActiveBuffs.Contains(buff)) return false;
        buff.isPaused = !buff.isPaused;
        Recalculate();
        ShowBuffs();   // what is seen of it lasts as long as it does
        SyncBuffsToCharData();
        QelSaveProfileStore.Save();
        return true;
    }

    public bool CancelActiveWallBuff(string toastMessage)
    {
        if (ActiveBuffs.RemoveAll(buff => buff.isWallShield) == 0) return false;
        Recalculate();
        ShowBuffs();
        if (toastMessage.Length > 0) Toast(toastMessage);
        return true;
    }

    /// <summary>Bought help outlives its owner; skills, walls and disguises do not.</summary>
    public void ClearSkillBuffsOnDeath()
    {
        bool wasAwakened = IsZuzazoAwakened;
        (IsBerserkActive, IsBerserkLinkActive, BerserkRemainingSec) = (false, false, 0);
        (IsZuzazoAwakened, ZuzazoRemainingSec) = (false, 0);
        ActiveBuffs.RemoveAll(buff => buff.skillId > 0 || buff.isImbue || buff.isWallShield || buff.isHarmonyFieldBuff || buff.isDisguise);
        SyncBuffsToCharData();
        Recalculate();
        QelEfpRuntime.ClearHarmonySanctuaryField(fades: true);
        QelEfpRuntime.ClearStealthVisual(World);
        ShowBuffs();
        ShowBerserk();
        if (Figure is var figure && figure) figure.SyncZuzazoRunVfx(false);
        if (wasAwakened) RefreshClothes();
    }

    static bool HasLostShield(QelSkillDef skill, QelSavedCharacter character) => skill.reqShield && character.shieldId < 1;

    static bool HasLostWeapon(QelSkillDef skill, int weaponType) => skill.reqWeaponStay && !skill.SuitsWeapon(weaponType);

    static int WeaponType(QelSavedCharacter character) => QelWorldDatabase.Instance.GetItem(character.weaponId)?.typeId4 ?? 0;

    void DropBuffsWithoutGear(QelSavedCharacter character)
    {
        int weaponType = WeaponType(character), before = ActiveBuffs.Count;
        for (int i = ActiveBuffs.Count - 1; i >= 0; i--)
        {
            var buff = ActiveBuffs[i];
            if (buff.Skill is not { } skill) continue;
            bool lostShield = HasLostShield(skill, character);
            if (!lostShield && !HasLostWeapon(skill, weaponType)) continue;
            ActiveBuffs.RemoveAt(i);
            if (lostShield) continue;
            if (skill.IsStealth) QelEfpRuntime.ClearStealthVisual(World);
            QelAudioManager.Instance.PlayBuffExpire();
            Toast(buff.Title + " đã kết thúc (cần giữ đúng loại vũ khí)!");
        }
        if (ActiveBuffs.Count < before) ShowBuffs();
    }
}
