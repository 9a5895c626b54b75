namespace Client;

/// <summary>How somebody of the party looks: in clothes and with the weapon of his people, his level and his way of fighting.</summary>
static class PartyGear
{
    /// <summary>What is called so fights so; the first that fits counts.</summary>
    static readonly (int Race, string Role, string Weapon, string Armour)[] Ways =
    [
        (0, "Đại Đao", "tblade", "HEAVY"),
        (0, "Kiếm", "sword", "LIGHT"),
        (0, "Cung", "bow", "LIGHT"),
        (0, "Thương Nhân", "blade", "CLOTHES"),
        (0, "Thương", "spear", "CLOTHES"),
        (0, "Nội Công", "spear", "CLOTHES"),
        (0, "", "blade", "HEAVY"),
        (1, "Pháp Sư", "tstaff", "CLOTHES"),
        (1, "Thuật Sĩ", "w_rod", "CLOTHES"),
        (1, "Mục Sư", "c_rod", "CLOTHES"),
        (1, "Nhạc Công", "harp", "LIGHT"),
        (1, "Đạo Tặc", "dagger", "LIGHT"),
        (1, "Khiên", "sword", "HEAVY"),
        (1, "", "tsword", "HEAVY"),
    ];

    public static QelRemotePlayerState Dress(QelPartyMemberInfo member)
    {
        int degree = QelWorldDatabase.GetDegreeForMobLevel(member.level);
        var (_, _, weapon, armour) = Array.Find(Ways, way => way.Race == member.race && member.role.Has(way.Role));
        int weaponId = Find("weapon", weapon);
        bool hasShield = QelWorldDatabase.Instance.GetItem(weaponId) is { } held && QelWorldManager.IsOneHandWeaponType(held.typeId4);
        return new()
        {
            characterName = member.name, level = member.level, guildName = QelLocalization.TranslateUiText(member.guild),
            race = member.race, gender = member.gender, bodyIndex = member.portraitIndex - 1,
            weaponId = weaponId, shieldId = hasShield ? Find("shield") : 0,
            headItemId = Wear("head"), shoulderItemId = Wear("shoulder"), chestItemId = Wear("chest"),
            legsItemId = Wear("legs"), handsItemId = Wear("hands"), feetItemId = Wear("feet"),
        };

        int Find(string slot, string kind = "", string cut = "") =>
            JobNpcGear.FindItemForJobNpc(slot, member.race, member.gender == 1, degree, kind, cut);
        int Wear(string slot) => Find(slot, cut: armour);
    }
}
