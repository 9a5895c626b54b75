namespace Client;

/// <summary>The sign on the attack button: what kind of weapon is in the hand.</summary>
static class WeaponSigns
{
    /// <summary>By type, from 2 on.</summary>
    static readonly string[] ByType =
        ["sword", "blade", "spear", "glavie", "bow", "sword", "tsword", "axe", "darkstaff", "staff", "xbow", "dagger", "harp", "rod"];

    /// <summary>For weapons without a type: words of the code, in the order in which they count.</summary>
    static readonly (string Word, string Sign)[] ByCode =
    [
        ("TBLADE", "glavie"), ("GLAVIE", "glavie"), ("TSWORD", "tsword"), ("BLADE", "blade"), ("SWORD", "sword"), ("SPEAR", "spear"),
        ("CROSSBOW", "xbow"), ("XBOW", "xbow"), ("BOW", "bow"), ("AXE", "axe"), ("DARKSTAFF", "darkstaff"), ("STAFF", "staff"), ("DAGGER", "dagger"),
        ("HARP", "harp"), ("ROD", "rod"),
    ];

    public static string Of(QelSavedCharacter? character)
    {
        if (character is not { weaponId: > 0 }) return "wep_fist";
        var item = QelWorldDatabase.Instance.GetItem(character.weaponId);
        var (type, code) = (item?.typeId4 ?? 0, item?.code ?? "");
        if (type <= 0 && QelDatabase.Instance.GetItemById(character.weaponId) is { } first)
            (type, code) = (first.TypeId4, code.Length > 0 ? code : first.code);
        return Of(type, code);
    }

    internal static string Of(int type, string code)
    {
        if (type - 2 is >= 0 and var place && place < ByType.Length) return "wep_" + ByType[place];
        foreach (var (word, sign) in ByCode) if (code.Has(word)) return "wep_" + sign;
        return "wep_blade";
    }
}
