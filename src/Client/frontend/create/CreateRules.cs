using System.Globalization;

namespace Client;

/// <summary>What goes together in a new character, and how it may be called.</summary>
static class CreateRules
{
    const int ShortestName = 2, LongestName = 12;

    /// <summary>Armour tiers: 0 none, which is whatever newcomers wear, 1 heavy, 2 light, 3 clothes or robe.</summary>
    static readonly int[] EveryArmor = [0, 1, 2, 3];

    /// <summary>The armour that goes with a European weapon; the last offer is the proposed one.</summary>
    public static int[] ArmorsFor(bool isEurope, int weaponKind) => !isEurope ? EveryArmor : weaponKind switch
    {
        Arms.WarlockRod or Arms.Staff or Arms.Harp => [0, 3],
        Arms.Crossbow or Arms.Dagger => [0, 2],
        Arms.ClericRod => [0, 2, 3],
        Arms.OneHandSword or Arms.TwoHandSword or Arms.Axes => [0, 2, 1],
        _ => [0, 1, 2],
    };

    /// <summary>Why a name cannot be taken, or null.</summary>
    public static string? ObjectionTo(string name)
    {
        if (name.Length is < ShortestName or > LongestName) return "Tên nhân vật phải dài từ 2 đến 12 ký tự.";
        if (!name.All(MayStandInName)) return "Tên chỉ được chứa chữ cái, chữ số và dấu '_'.";
        return QelSaveProfileStore.CharacterNameExists(name) ? "Tên nhân vật này đã được sử dụng." : null;
    }

    /// <summary>"Konrad2" for Konrad.</summary>
    public static string FreeNameLike(string name, Func<string, bool> isTaken)
    {
        for (int i = 2; ; i++)
            if (PlayerText.Cut(name, LongestName - $"{i}".Length) + i is var free && !isTaken(free)) return free;
    }

    static bool MayStandInName(char c) => !PlayerText.IsUnseen(c)
        && (char.IsLetter(c) || char.GetUnicodeCategory(c) == UnicodeCategory.DecimalDigitNumber || c == '_');

    /// <summary>The words by which the interface's texts call a kind of weapon: those of its name and of its explanation.</summary>
    public static (string Name, string Explanation) WeaponTexts(int weaponKind) => weaponKind switch
    {
        Arms.Sword => ("SWORD", "SWORD"),
        Arms.Blade => ("BLADE", "BLADE"),
        Arms.Spear => ("SPEAR", "SPEAR"),
        Arms.Glaive => ("TBLADE", "TBLADE"),
        Arms.Bow => ("BOW", "BOW"),
        Arms.OneHandSword => ("EU_ONEHANDSWORD", "ONEHANDSWORD"),
        Arms.TwoHandSword => ("EU_TWOHANDSWORD", "TWOHANDSWORD"),
        Arms.Axes => ("EU_DUELAXE", "DUELAXE"),
        Arms.WarlockRod => ("EU_DARKSTAFF", "DARKSTAFF"),
        Arms.Staff => ("EU_TWOHANDSTAFF", "TWOHANDSTAFF"),
        Arms.Crossbow => ("EU_CROSSBOW", "CROSSBOW"),
        Arms.Dagger => ("EU_DAGGER", "DAGGER"),
        Arms.Harp => ("EU_HARP", "HARP"),
        Arms.ClericRod => ("EU_ONEHANDSTAFF", "ONEHANDSTAFF"),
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
