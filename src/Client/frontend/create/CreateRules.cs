using System.Globalization;

namespace Client;

/// <summary>What goes together in a new character, and how it may be called.</summary>
static class CreateRules
{
    const int ShortestName = 2, LongestName = 12;

    /// <summary>Armour tiers: 0 none, 1 heavy, 2 light, 3 clothes or robe.</summary>
    static readonly int[] EveryArmor = [0, 1, 2, 3];

    /// <summary>Kinds of weapons that leave a hand for the shield.</summary>
    public static bool CarriesShield(int weaponKind) => weaponKind is 2 or 3 or 7 or 10 or 15;

    /// <summary>The armour that goes with a European weapon; the last offer is the proposed one.</summary>
    public static int[] ArmorsFor(bool isEurope, int weaponKind) => !isEurope ? EveryArmor : weaponKind switch
    {
        10 or 11 or 14 => [0, 3],
        12 or 13 => [0, 2],
        15 => [0, 2, 3],
        7 or 8 or 9 => [0, 2, 1],
        _ => [0, 1, 2],
    };

    /// <summary>Why a name cannot be taken, or null.</summary>
    public static string? ObjectionTo(string name)
    {
        if (name.Length is < ShortestName or > LongestName) return "Tên nhân vật phải dài từ 2 đến 12 ký tự.";
        if (!name.All(c => char.IsLetter(c) || char.GetUnicodeCategory(c) == UnicodeCategory.DecimalDigitNumber || c == '_'))
            return "Tên chỉ được chứa chữ cái, chữ số và dấu '_'.";
        return QelSaveProfileStore.CharacterNameExists(name) ? "Tên nhân vật này đã được sử dụng." : null;
    }

    /// <summary>The words by which the interface's texts call a kind of weapon: those of its name and of its explanation.</summary>
    public static (string Name, string Explanation) WeaponTexts(int weaponKind) => weaponKind switch
    {
        2 => ("SWORD", "SWORD"),
        3 => ("BLADE", "BLADE"),
        4 => ("SPEAR", "SPEAR"),
        5 => ("TBLADE", "TBLADE"),
        6 => ("BOW", "BOW"),
        7 => ("EU_ONEHANDSWORD", "ONEHANDSWORD"),
        8 => ("EU_TWOHANDSWORD", "TWOHANDSWORD"),
        9 => ("EU_DUELAXE", "DUELAXE"),
        10 => ("EU_DARKSTAFF", "DARKSTAFF"),
        11 => ("EU_TWOHANDSTAFF", "TWOHANDSTAFF"),
        12 => ("EU_CROSSBOW", "CROSSBOW"),
        13 => ("EU_DAGGER", "DAGGER"),
        14 => ("EU_HARP", "HARP"),
        15 => ("EU_ONEHANDSTAFF", "ONEHANDSTAFF"),
        _ => ("WEAPON", "ARMY_SELECT"),
    };

    /// <summary>The key under which the interface's texts describe a body.</summary>
    public static string BodyTextKey(string code)
    {
        string key = code.Replace("CHAR_CH_MAN_", "UIO_NEWCHAR_MAN_").Replace("CHAR_CH_WOMAN_", "UIO_NEWCHAR_FEMALE_")
            .Replace("CHAR_EU_MAN_", "UIO_NEWCHAR_EU_MAN_").Replace("CHAR_EU_WOMAN_", "UIO_NEWCHAR_EU_FEMALE_").Replace("NECROMENCER", "NECROMANCER");
        return key.EndsWith("W_WITCH", StringComparison.Ordinal) ? "UIO_NEWCHAR_EU_FEMALE_WITCH" : key;
    }
}
