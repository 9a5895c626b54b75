namespace Client;

/// <summary>The Auto Bot fights with what the player put on last, if its skills allow.</summary>
static class BotWeapons
{
    static int KindOf(int weapon) => QelWorldDatabase.Instance.GetItem(weapon)?.typeId4 ?? 0;

    /// <summary>What the player puts on himself takes the place of the main or the buff weapon that it can stand for.</summary>
    public static void Follow(QelSavedCharacter ch, QelGameItemDef worn)
    {
        if (IsForBot(ch, worn.id)) return;
        int main = KindOf(ch.autoPrimaryWeaponItemId), second = KindOf(ch.autoSecondaryWeaponItemId);
        if (worn.typeId4 == second && second != main) ch.autoSecondaryWeaponItemId = worn.id;
        else if (main > 0 && ch.autoAttackSkillIds.TrueForAll(KeepsWorking)) ch.autoPrimaryWeaponItemId = worn.id;

        bool KeepsWorking(int id) =>
            QelWorldDatabase.Instance.GetSkill(id) is not { } skill || !skill.SuitsWeapon(main) || skill.SuitsWeapon(worn.typeId4);
    }

    public static bool IsForBot(QelSavedCharacter ch, int weapon) => weapon == ch.autoPrimaryWeaponItemId || weapon == ch.autoSecondaryWeaponItemId;
}
