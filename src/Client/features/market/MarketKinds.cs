/*
 * Sorts items into the classes and types of the stall market and gives the labels for them.
 * ClassifyItemForStallNetwork turns an item's race, subType, code and name into a pair of keys,
 * which MarketStock stores in its offers and MarketSearch compares with the player's choice. The
 * same keys stand in StallNetClasses and GetStallNetTypesForClass, so a key changed in one place
 * has to change in the others, or its offers can no longer be filtered.
 */
namespace Client;

/// <summary>The market's own order of things: classes, types within them, and where an item belongs.</summary>
static class MarketKinds
{
    /// <summary>
    /// Stands for no filter in MarketSearch. ClassifyItemForStallNetwork does not return it, so no
    /// offer carries it.
    /// </summary>
    public const string All = "all";
    const string AllLabel = "Tất cả";

    public static readonly (string Key, string Label)[] StallNetClasses =
    [
        (All, AllLabel), ("ch_weapon", "Vũ khí Trung Hoa"), ("ch_armor", "Giáp trụ Trung Hoa"), ("ch_acc", "Trang sức Trung Hoa"),
        ("eu_weapon", "Vũ khí Châu Âu"), ("eu_armor", "Giáp trụ Châu Âu"), ("eu_acc", "Trang sức Châu Âu"), ("alchemy", "Giả kim thuật"),
        ("articles", "Vật phẩm tiêu hao"), ("cos", "Thú nuôi (COS)"), ("costume", "Thời trang & Nghề"), ("etc", "Bùa Sưu Tập & Khác"),
    ];

    static readonly (string Key, string Label)[] Jewellery = [("ring", "Nhẫn"), ("earring", "Khuyên tai"), ("necklace", "Dây chuyền")];

    /// <summary>
    /// The row for everything comes first. For All itself, or a class that is not known, it is the
    /// only row.
    /// </summary>
    public static (string Key, string Label)[] GetStallNetTypesForClass(string classKey) =>
    [
        (All, AllLabel), .. classKey switch
        {
            "ch_weapon" => [("sword", "Kiếm"), ("blade", "Đao"), ("spear", "Thương"), ("tblade", "Đại Đao"), ("bow", "Cung"), ("shield", "Khiên")],
            "eu_weapon" => [("sword", "Kiếm 1 tay"), ("tsword", "Đại kiếm"), ("axe", "Song rìu"), ("dagger", "Song đoản đao"), ("crossbow", "Nỏ"),
                ("tstaff", "Trượng phép"), ("c_rod", "Trượng ánh sáng"), ("w_rod", "Trượng hắc ám"), ("harp", "Đàn hạc"), ("shield", "Khiên")],
            "ch_armor" => [("heavy", "Giáp nặng"), ("light", "Giáp nhẹ"), ("clothes", "Giáp vải")],
            "eu_armor" => [("heavy", "Giáp nặng"), ("light", "Giáp nhẹ"), ("clothes", "Áo choàng")],
            "ch_acc" or "eu_acc" => Jewellery,
            "alchemy" =>
                [("elixir", "Luyện kim dược"), ("stone", "Đá phép thuật"), ("lucky_powder", "Bột may mắn"), ("material", "Nguyên liệu giả kim")],
            "articles" => [("hp", "Bình Sinh lực"), ("mp", "Bình Nội lực"), ("vigor", "Hồi Sinh & Nội lực"), ("pill", "Thanh tẩy đan"),
                ("return", "Cuộn hồi thành"), ("speed", "Thuốc tăng tốc"), ("ammo", "Mũi tên / Tên nỏ")],
            "cos" => [("attack_pet", "Thú chiến đấu"), ("grab_pet", "Thú nhặt đồ"), ("mount_pet", "Thú cưỡi / Vận chuyển"),
                ("pet_food", "Thức ăn thú nuôi")],
            "costume" =>
                [("avatar", "Thời trang Avatar"), ("zuzazo", "Linh hồn Ác Quỷ"), ("guild", "Bang hội & Cờ chiến"), ("trade", "Hàng đi buôn")],
            "etc" => [("talisman", "Bùa Sưu Tập (FGW)"), ("other", "Vật phẩm khác")],
            _ => Array.Empty<(string, string)>(),
        },
    ];

    public static string GetStallNetClassLabel(string key) => LabelOf(StallNetClasses, key);
    public static string GetStallNetTypeLabel(string classKey, string typeKey) => LabelOf(GetStallNetTypesForClass(classKey), typeKey);
    /// <summary>
    /// When nothing matches, Array.Find gives a default tuple whose Label is null, and the general
    /// label steps in. So class ch_weapon with type axe reads as everything, since axe is listed
    /// under eu_weapon only.
    /// </summary>
    static string LabelOf((string Key, string Label)[] rows, string key) => Array.Find(rows, row => row.Key == key).Label ?? AllLabel;

    /// <summary>
    /// The rules run from narrow to broad and the first that fits wins: gear by race, alchemy by
    /// prefix, materials, then the rest by subType. Whatever fits nowhere, an empty subType
    /// included, ends as etc and other.
    /// </summary>
    public static (string Class, string Type) ClassifyItemForStallNetwork(QelGameItemDef item)
    {
        string type = item.subType.Trim().ToLowerInvariant(), code = item.code.ToUpperInvariant();
        // Race and type must fit together. A shield goes to either side by its race, but an axe of
        // race 0 matches no row, gets null and falls through to the later rules.
        string? gear = (item.race, type) switch
        {
            (0, "sword" or "blade" or "spear" or "tblade" or "bow" or "shield") => "ch_weapon",
            (1, "sword" or "tsword" or "axe" or "dagger" or "crossbow" or "tstaff" or "harp" or "shield" or "c_rod" or "staff" or "w_rod"
                or "darkstaff") => "eu_weapon",
            (0 or 1, "heavy" or "light" or "clothes") => Races.IsEuropean(item.race) ? "eu_armor" : "ch_armor",
            (0 or 1, "ring" or "earring" or "necklace") => Races.IsEuropean(item.race) ? "eu_acc" : "ch_acc",
            _ => null,
        };
        // The type list has only the rods, so two subTypes are renamed: a darkstaff of race 1
        // becomes eu_weapon with w_rod.
        if (gear != null) return (gear, type switch { "staff" => "c_rod", "darkstaff" => "w_rod", _ => type });
        // Only the start counts, so stone_immortal and stone_astral both become alchemy with
        // stone.
        foreach (var (start, kind) in ((string, string)[])[("elixir_", "elixir"), ("stone_", "stone"), ("lucky_powder", "lucky_powder")])
            if (type.StartsWith(start, StringComparison.Ordinal)) return ("alchemy", kind);
        // Has to come before the last switch, where an etc item of European race would become
        // trade goods. The test on the name holds for any subType that is not gear and has no
        // alchemy prefix.
        bool isMaterial = type == "etc" && (code.Contains("ARCHEMY") || code.Contains("RONDO") || code.Contains("REINFORCE"));
        if (isMaterial || item.name.Has("Phân Rã")) return ("alchemy", "material");
        return type switch
        {
            "hp" or "mp" or "vigor" or "pill" or "return" or "speed" => ("articles", type),
            "arrow" or "bolt" => ("articles", "ammo"),
            "attack_pet" or "grab_pet" or "mount_pet" or "pet_food" => ("cos", type),
            "avatar" or "zuzazo" or "trade" => ("costume", type),
            "flag" or "guild" => ("costume", "guild"),
            "etc" when Races.IsEuropean(item.race) => ("costume", "trade"),
            _ => ("etc", type.StartsWith("theme_god_", StringComparison.Ordinal) ? "talisman" : "other"),
        };
    }
}
