/*
 * Puts an item's kind into words and chooses the sign and title that go with it. FormatSubTypeVi
 * is the fullest answer: it takes weapons from WeaponName and adds the slot from FormatSlotVi for
 * jewels, fashion and armour. The sign and the title each rank seal, plus and magic options in
 * their own way. Everything is worked out from the arguments, and a missing item has an answer in
 * each method that accepts one.
 */
namespace Client;

// What an item is called, and what kind it is.
public sealed partial class QelWorldWindowsUI
{
    /// <summary>
    /// Only the stem of a path: GetItemSignSpritePath adds the ending, with or without a word for
    /// the state.
    /// </summary>
    const string Signs = "interface/ifcommon/com_itemsign";

    /// <summary>
    /// Slots not listed, such as "pet_equip" and "booth", end as plain equipment here;
    /// FormatSubTypeVi has its own words for those two.
    /// </summary>
    internal static string FormatSlotVi(string slot) => slot switch
    {
        "weapon" => "Vũ khí",
        "shield" => "Khiên",
        "head" => "Mũ",
        "shoulder" => "Giáp vai",
        "chest" => "Áo giáp",
        "hands" => "Găng tay",
        "legs" => "Quần giáp",
        "feet" => "Giày",
        "earring" => "Khuyên tai",
        "necklace" => "Dây chuyền",
        "ring" => "Nhẫn",
        "consumable" => "Tiêu hao",
        "alchemy" => "Giả kim thuật",
        "talisman" => "Bùa Bộ sưu tập",
        "pet" => "Thú nuôi / Thú cưỡi",
        "job_suit" => "Trang phục Nghề nghiệp",
        "avatar_hat" => "Mũ Thời trang",
        "avatar_dress" => "Trang phục Thời trang",
        "avatar_attach" => "Phụ kiện Thời trang",
        "avatar_flag" => "Chiến Kỳ",
        "avatar_spirit" => "Đá Quỷ (Zuzazo)",
        _ => "Trang bị",
    };

    /// <summary>
    /// A kind that is not listed still gets the general word for a weapon.
    /// </summary>
    static string WeaponName(int kind) => kind switch
    {
        Arms.Sword => "Kiếm (Một tay)",
        Arms.Blade => "Đao (Một tay)",
        Arms.Spear => "Thương (Hai tay)",
        Arms.Glaive => "Đại Đao (Hai tay)",
        Arms.Bow => "Cung (Hai tay)",
        Arms.OneHandSword => "Kiếm Một Tay",
        Arms.TwoHandSword => "Đại Kiếm Hai Tay",
        Arms.Axes => "Song Rìu",
        Arms.WarlockRod => "Trượng Thuật Sĩ (Một tay)",
        Arms.Staff => "Quyền Trượng (Hai tay)",
        Arms.Crossbow => "Nỏ (Hai tay)",
        Arms.Dagger => "Song Đoản Đao",
        Arms.Harp => "Đàn Hạc (Hai tay)",
        Arms.ClericRod => "Trượng Mục Sư (Một tay)",
        _ => "Vũ khí",
    };

    /// <summary>
    /// The null arm catches a missing item as well as a missing slot, so the arms after it can read
    /// d. Arms with a condition must stay above the plain arm of the same slot, or socket stones,
    /// carriers and mounts would get the general name. Fashion is asked about only after the named
    /// slots, and what is left is armour: "chest" with style 2 gives "Giáp Nhẹ • Áo giáp".
    /// </summary>
    internal static string FormatSubTypeVi(QelGameItemDef? d) => d?.slot switch
    {
        null => "Trang bị",
        "weapon" => WeaponName(d.typeId4),
        "shield" => "Khiên",
        "ring" or "earring" or "necklace" => "Trang sức • " + FormatSlotVi(d.slot),
        "consumable" => d.subType == "trade" ? "Đặc sản" : "Vật phẩm tiêu hao",
        "alchemy" when QelWorldManager.IsSocketStoneItem(d) => "Đá Khảm",
        "alchemy" => d.subType.StartsWith("stone_", StringComparison.Ordinal) ? "Đá Phép Giả kim (Magic Stone)" : "Nguyên liệu Cường hóa Giả kim",
        "talisman" => "Bùa Bộ sưu tập (Thế Giới Lãng Quên)",
        "pet" when QelCompanionController.IsTransportPetItem(d) => "Thú Thồ Hàng (Chở đặc sản đi buôn)",
        "pet" when QelCompanionController.IsMountPetItem(d) => "Thú cưỡi (Cưỡi di chuyển)",
        "pet" => d.subType == "grab_pet" ? "Thú nuôi Nhặt đồ tự động" : "Thú nuôi Chiến đấu",
        "pet_equip" => "Trang bị Thú chiến đấu",
        "job_suit" => "Trang phục Nghề nghiệp (Thương / Tiêu / Tặc)",
        "booth" => "Trang trí Gian hàng",
        _ when d.IsFashion() => "Thời trang (Avatar) • " + FormatSlotVi(d.slot),
        _ => d.armorStyle switch { 1 => "Giáp Nặng", 2 => "Giáp Nhẹ", 3 => "Đạo Bào / Giáp Vải", _ => "Giáp trụ" } + " • " + FormatSlotVi(d.slot),
    };

    /// <summary>The little sign beside an item's name: sealed, reinforced, enchanted or plain.</summary>
    public static string? GetItemSignSpritePath(QelGameItemDef? d, int optLevel, List<QelItemMagicOpt>? magicOpts) => d == null ? null
        : d.sealTier > 0 ? Signs + "_rare.png" : optLevel > 0 ? Signs + "_plus.png" : magicOpts is { Count: > 0 } ? Signs + "_magic.png"
        : Signs + ".png";

    public static string BuildItemTooltipTitle(QelGameItemDef? d, int optLevel, int count, bool hasMagicOpts)
    {
        if (d == null) return "";
        // A seal outranks magic options, and a plus does not change the colour. An unsealed +3
        // piece with options thus has a blue title, though its sign is the one for the plus.
        string color = d.sealTier > 0 ? "#f4dc5e" : hasMagicOpts ? "#74bfff" : "#ffffff";
        // The count is written from 2 upwards; a single thing shows only its name.
        return $"<color={color}>{d.WithPlus(optLevel)}{(count > 1 ? $" (x{count})" : "")}</color>";
    }
}
