namespace Client;

/// <summary>What the mall says about its goods. Codes tell most of it.</summary>
static class MallGoods
{
    /// <summary>A small sign on the card.</summary>
    public readonly record struct Badge(string Icon, string Label, Color Color);

    static readonly string[] Hot =
    [
        "DAMAGE_INC_20P", "DAMAGE_ABS_20P", "RESURRECTION_100P", "ANGEL_WING_DRESS", "DEVIL_WING_DRESS", "ZUZAZO", "DRAGON_FLAG",
        "MONKEY_SCROLL", "WHITEWOLF_SCROLL",
        "UNICORN", "PEGASUS_SCROLL", "REINFORCE_RECIPE_WEAPON", "MAGICSTONE_ATHANASIA", "MAGICSTONE_ASTRAL", "CH_WEDDING_HAT",
    ];

    /// <summary>The first part that the code has decides.</summary>
    static readonly (string Part, string Text)[] ByCode =
    [
        ("REVERSE_RETURN_SCROLL", "Dịch chuyển ngược tức thì (1.0s) về vị trí tử trận hoặc điểm hồi thành gần nhất (TZ4: 1,000ms)"),
        ("RETURN_SCROLL_HIGH_SPEED", "Hồi thành siêu tốc chỉ trong 1.0 giây (TZ4: 1,000ms)"),
        ("DAMAGE_INC_20P", "+20% Sát thương Vật lý & Phép thuật trong 30 phút (EFP: item_charge_damage_up)"),
        ("DAMAGE_ABS_20P", "+20% Hấp thụ sát thương (giảm 20% sát thương nhận vào) trong 30 phút"),
        ("MALL_HP_INC", "Tăng Sinh lực tối đa trong 30 phút (TZ4: 1,800,000ms • item_charge_hp)"),
        ("MALL_MP_INC", "Tăng Nội lực tối đa trong 30 phút (TZ4: 1,800,000ms • item_charge_mp)"),
        ("MALL_RESURRECTION", "Hồi sinh tức thì 100% HP/MP 0% mất EXP hoặc kích hoạt Hộ Mệnh 30 phút"),
        ("MOVE_SPEED_UP_100", "+100% Tốc độ di chuyển trong 60 phút (TZ4: 3,600,000ms)"),
        ("MOVE_SPEED_UP_50", "+50% Tốc độ di chuyển trong 60 phút (TZ4: 3,600,000ms)"),
        ("GLOBAL_CHATTING", "Loa Thế Giới: Gửi thông báo toàn máy chủ nổi bật trên màn hình"),
        ("COS_P_REVIVAL", "Hồi sinh Thú chiến đấu & phục hồi đầy 1000/1000 HGP"),
        ("COS_P_CURE_ALL", "Giải trừ toàn bộ dị trạng bất lợi cho Thú nuôi"),
        ("COS_P_EXTENSION", "Gia hạn thêm +28 ngày sử dụng cho Thú nhặt đồ"),
        ("PET_GROWTH", "Thú chiến đấu +3 Cấp ngay lập tức & hồi đầy 1000/1000 HGP"),
        ("HP_SUPERSET_", "Hồi 100% HP ngay lập tức + mở thêm x50 Bình Hồi Phục HP lớn"),
        ("MP_SUPERSET_", "Hồi 100% MP ngay lập tức + mở thêm x50 Bình Hồi Phục MP lớn"),
        ("REPAIR_HAMMER", "Sửa chữa từ xa 100% Độ bền toàn bộ trang bị đang mặc"),
        ("ZUZAZO_EXTENSION", "Gia hạn Đá Quỷ & đặt lại tức thì thời gian hồi Ác Quỷ Giáng Thế"),
        ("ZUZAZO_UMDU", "Gia hạn Đá Quỷ & đặt lại tức thì thời gian hồi Ác Quỷ Giáng Thế"),
        ("SKILL_RESTORATION", "+25,000 Điểm Kỹ Năng (SP) & hỗ trợ tẩy điểm kỹ năng"),
        ("INVENTORY_ADDITION", "Mở rộng thêm ô chứa đồ trong Hành trang cá nhân"),
        ("WAREHOUSE_ADDITION", "Mở rộng thêm ô lưu trữ trong Kho Đồ NPC"),
        ("RONDO_03", "Đá Tách Khảm Giả Kim: Tháo bỏ Đá Phép/Lỗ khảm khỏi trang bị"),
    ];

    static readonly (string Part, string Name)[] Fighters =
        [("BEAR", "Gấu Chiến"), ("WHITEWOLF", "Bạch Lang"), ("FOX", "Cửu Vĩ Hồ"), ("PENGUIN", "Chim Cánh Cụt"), ("KANGAROO", "Chuột Túi Chiến"),
            ("RAVEN", "Quạ Đen")];

    public static bool IsCuratedHotMallItem(QelGameItemDef? item) => item != null && item.code.HasAny(Hot);

    public static Badge? GetMallBadgeSpec(QelGameItemDef item) =>
        item.code.HasAny("ANGEL_WING_DRESS", "DEVIL_WING_DRESS", "PEGASUS", "ATHANASIA")
            ? new("interface/mall/mall_icon_limited.png", "HOT", new(1, 0.44f, 0.38f))
        : item.code.HasAny("UNICORN", "WHITEWOLF", "DRAGON_FLAG") ? new("interface/mall/mall_icon_new.png", "NEW", new(0.45f, 0.84f, 1))
        : item.code.HasAny("REINFORCE_RECIPE_WEAPON", "PROB_UP") ? new("interface/mall/mall_icon_sale.png", "SALE", new(0.48f, 0.98f, 0.56f)) : null;

    public static bool IsWorn(QelGameItemDef item) => item.slot == "pet" || item.IsFashion();

    /// <summary>0 = male, 1 = female, null = both.</summary>
    public static int? GenderOf(QelGameItemDef item) =>
        item.reqGender is 0 or 1 ? item.reqGender : item.code.Has("_M_") ? 0 : item.code.Has("_W_") ? 1 : null;

    public static string KindOf(QelGameItemDef item) => item.slot switch
    {
        "pet" => QelCompanionController.KindOf(item) switch
        {
            CompanionKind.AttackPet => "Thú chiến đấu", CompanionKind.GrabPet => "Thú nhặt đồ", CompanionKind.Transport => "Thú thồ hàng",
            _ => "Thú cưỡi",
        },
        "booth" => "Trang trí Gian hàng",
        "alchemy" => "Giả Kim Thuật",
        "avatar_hat" => "Mũ Thời trang",
        "avatar_flag" => "Cờ Chiến / Lưng",
        "avatar_dress" => "Áo Thời trang",
        "avatar_attach" => "Phụ kiện Thời trang",
        "avatar_spirit" => "Đá Quỷ (Devil Spirit)",
        _ => "Vật phẩm Hỗ trợ",
    };

    public static string GetMallItemBonusSummary(QelGameItemDef? item)
    {
        if (item == null) return "";
        string? bySlot = item.slot switch
        {
            "avatar_spirit" => $"Bị động: +15% HP/MP • Giáng Thế ({QelKeybindStore.LabelOf("zuzazo")}): +20% Sát thương, +10% Tốc độ (28 ngày)",
            "avatar_flag" => "+5 STR • +5 INT (Chiến Kỳ Rồng Vàng)",
            "avatar_attach" => "+5% Tỷ lệ tấn công HitRate (Phụ kiện Avatar, tối đa 1 dòng Phép)",
            "avatar_dress" => "+5% Sát thương • +150 HP • +1% May mắn • +1% Bỏ qua thủ (tối đa 4 dòng Phép)",
            "avatar_hat" => "+5% Hấp thụ sát thương (Thủ) • +150 MP (Mũ Avatar, tối đa 2 dòng Phép)",
            "booth" => "Trang trí Gian hàng 3D sống động (Quầy trưng bày cá nhân TZ4)",
            _ => null,
        };
        if (bySlot != null) return bySlot;
        if (item.code.Has("BALLOON_")) return AboutBalloon(item);
        if (item.code.HasAny("PREMIUM_", "TIME_SERVICE_TICKET", "E091216_PINE")) return AboutTicket(item);
        foreach (var (part, text) in ByCode) if (item.code.Has(part)) return text;
        return item.slot == "pet" ? AboutPet(item) : item.desc is { Length: > 0 } about ? about : "Vật phẩm hỗ trợ đặc biệt trong Cửa hàng Lam Vũ.";
    }

    static string AboutBalloon(QelGameItemDef item) =>
        "Khí cầu Buff 60p: " + (item.code.Has("DMG_UP") ? "+5% Sát thương Vật lý & Phép" : item.code.Has("DMG_ABS") ? "+5% Hấp thụ Sát thương"
        : item.code.Ends("_STR") ? "+260 HP & +28 Công Vật lý"
        : item.code.Ends("_INT") ? "+260 MP & +28 Công Phép" : "Cường hóa chỉ số chiến đấu");

    static string AboutTicket(QelGameItemDef item)
    {
        if (item.code.HasAny("SKILL_GOLD_TIME", "SKILL_SILVER_TIME")) return item.desc;
        var gift = TicketGift.Of(item.code);
        float seconds = QelWorldManager.ResolveTimedTicketDurationSec(item.code, item.name);
        string lasts = seconds < QelWorldManager.DaySeconds ? $"{seconds / 60:0}p" : $"{seconds / QelWorldManager.DaySeconds:0} ngày";
        return (gift == TicketGift.Pine ? "Lá Thông Sự Kiện 60p" : $"{(gift == TicketGift.Gold ? "VIP Vàng" : "VIP Bạc")} ({lasts})")
            + $": +{gift.FightPct}% Công/Thủ • +{gift.Vitals} HP/MP • +{gift.Defence} Phòng thủ • +{gift.SpeedPct}% Tốc chạy"
            + (gift.PointsPct > 0 ? $" • +{gift.PointsPct}% EXP/SP" : "");
    }

    static string AboutPet(QelGameItemDef item)
    {
        var kind = QelCompanionController.KindOf(item);
        if (kind == CompanionKind.Mount) return AboutMount(item);
        var stats = QelCompanionController.ComputeAuthenticStats(item, QelWorldDatabase.ActiveLevelCap, 1000, 28, null);
        if (kind == CompanionKind.Transport) return ItemDescription.Carrier(stats);
        if (kind == CompanionKind.GrabPet) return "Thú nhặt đồ 3D (28 ngày • 28 ô túi • Chạy 12.0 m/s) • Triệu hồi song song Thú chiến đấu!";
        foreach (var (part, name) in Fighters) if (item.code.Has(part)) return $"Thú chiến đấu 3D • {name} (Nuôi từ Cấp 1 → Tiến hóa Cấp 40)";
        return "Thú chiến đấu 3D (Nuôi từ Cấp 1 → Tiến hóa dạng Giáp Chiến ở Cấp 40)";
    }

    static string AboutMount(QelGameItemDef item)
    {
        const int Beginner = 1, Traveller = 60;
        var stats = For(Traveller);
        return (stats.level == For(Beginner).level ? $"Thú cưỡi 3D Lv.{stats.level} • HP {stats.maxHp:N0}"
            : $"Thú cưỡi 3D theo Cấp • HP {stats.maxHp:N0} (Lv.{stats.level})") + $" • Chạy {stats.runSpeedMs:0.0} m/s";

        QelCompanionController.QelCosAuthenticStats For(int ownerLevel) =>
            QelCompanionController.ComputeAuthenticStats(item, ownerLevel, 1000, 28, null);
    }
}
