namespace Client;

/// <summary>What can be bought from anywhere.</summary>
static class RemoteGoods
{
    public static readonly (string Label, float Width)[] Categories = [("HP / MP / Vạn Năng", 128), ("Giải Dị Trạng", 102),
        ("Hồi Thành & Tên", 114), ("Thú Nuôi (COS)", 110), ("Giả Kim & Khác", 104)];

    public static IEnumerable<QelGameItemDef> Of(int category) =>
        QelWorldDatabase.Instance.Items.Where(item => item.slot is "consumable" or "alchemy" && item.price > 0 && IsIn(category, item))
        .OrderBy(CatSortOrder).ThenBy(item => item.price).ThenBy(item => item.id);

    static bool IsIn(int category, QelGameItemDef item) => category switch
    {
        0 => item.subType == "hp" && !item.code.Has("_COS_") || item.subType is "mp" or "vigor",
        1 => item.subType == "pill" || item.code.Has("CURE_ALL") && !item.code.Has("_COS_") || item.code.Has("DETECT_"),
        2 => item.subType is "return" or "reverse_return" && !item.code.Has("THIEFDEN") || item.subType is "speed" or "arrow" or "bolt",
        3 => item.subType is "pet_food" or "pet_cure" or "pet_revive" or "pet_extend" or "pet_hp" || item.subType == "hp" && item.code.Has("_COS_"),
        _ => item.code.Has("ARCHEMY_RONDO") || item.code.Has("REINFORCE_PROB_UP")
            || item.subType is "buff_dmg_inc" or "buff_dmg_abs" or "buff_hp_inc" or "buff_mp_inc" or "resurrect" or "global_chat",
    };

    static int CatSortOrder(QelGameItemDef item) => item.subType switch
    {
        "hp" => 0, "mp" => 1, "vigor" => 2, "pill" => 3, "return" => 4, "speed" => 5, "arrow" or "bolt" => 6, "pet_food" => 7,
        "pet_cure" => 8, "pet_revive" => 9, "pet_extend" => 10, _ => 11,
    };

    public static string EffectOf(QelGameItemDef item) => RestoredBy(item) ?? item.subType switch
    {
        "pill" => "Giải dị trạng (Đóng băng / Độc / Cháy...)",
        "reverse_return" => "Dịch chuyển ngược tức thì (1.0s) về vị trí tử trận / hồi thành",
        "return" => "Dịch chuyển về thành đã chỉ định",
        "buff_dmg_inc" => $"+{ItemUse.DamagePct(item)}% Sát thương (30 phút • TZ4)",
        "buff_dmg_abs" => $"+{ItemUse.DamagePct(item)}% Hấp thụ sát thương (30 phút • TZ4)",
        "buff_hp_inc" => "Tăng Sinh lực tối đa (30 phút • TZ4)",
        "buff_mp_inc" => "Tăng Nội lực tối đa (30 phút • TZ4)",
        "resurrect" => "Hồi sinh tức thì 100% HP/MP (0% mất EXP)",
        "global_chat" => "Gửi thông báo Loa Thế Giới toàn máy chủ",
        "speed" => "Tăng tốc độ di chuyển nhanh",
        "arrow" => "Đạn cho Cung (Trung Hoa)",
        "bolt" => "Đạn cho Nỏ (Châu Âu)",
        "pet_food" => "Phục hồi độ no (HGP) Thú chiến đấu",
        "pet_cure" => "Giải dị trạng cho Thú nuôi",
        "pet_revive" => "Hồi sinh Thú chiến đấu bị tử trận",
        "pet_extend" => "Gia hạn thời gian Thú nhặt đồ",
        _ => "Vật phẩm Giả kim / Hỗ trợ",
    };

    /// <summary>What a potion gives back, in points or in hundredths of the whole; null when it is none.</summary>
    public static string? RestoredBy(QelGameItemDef item)
    {
        string hp = Amount(item.hpRestore, item.hpRestorePct), mp = Amount(item.mpRestore, item.mpRestorePct);
        return (Supplies.Heals(item), Supplies.RestoresMana(item)) switch
        {
            (true, true) => $"Hồi +{hp} HP & +{mp} MP",
            (true, false) => $"Hồi +{hp} HP{(item.code.Has("_COS_") ? " cho Thú" : "")}",
            (false, true) => $"Hồi +{mp} MP",
            _ => null,
        };

        static string Amount(int points, int percent) => points > 0 ? $"{points:N0}" : $"{percent}%";
    }
}
