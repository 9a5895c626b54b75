namespace GameData;

/// <summary>Fortresses and the item mall.</summary>
public static class Menus
{
    /// <summary>The order decides fee, emblem and guard.</summary>
    public static readonly Fortress[] Fortresses =
    [
        new()
        {
            id = 1, code = "FORT_JANGAN", name = "Thành Chiến Trường An", cityId = Towns.Jangan, taxRate = 5, schedule = "Chủ Nhật 20:00",
            ownerGuild = "ThiênLongBang", maxLevel = 80, fee = 100000
        },
        new()
        {
            id = 3, code = "FORT_HOTAN", name = "Thành Chiến Hòa Điền", cityId = Towns.Hotan, taxRate = 5, schedule = "Chủ Nhật 20:00",
            ownerGuild = "HuyếtLongHội", maxLevel = 80, fee = 100000
        },
        new()
        {
            id = 6, code = "FORT_BIJEOKDAN", name = "Thành Chiến Sơn Tặc", cityId = Towns.Donwhang, taxRate = 5, schedule = "Chủ Nhật 20:00",
            ownerGuild = "ImperiumEU", maxLevel = 80, fee = 100000
        },
    ];

    static MallOffer Sell(string tab, string code, int price, int count = 1) => new()
    {
        tab = tab, itemId = Items.Get("ITEM_" + code).id, code = "ITEM_" + code, orimPrice = price, count = count
    };

    /// <summary>All whose codes begin so.</summary>
    static IEnumerable<MallOffer> Of(string tab, string kind, int price, int count = 1) =>
        Items.All.Where(i => i.code.StartsWith("ITEM_" + kind)).Select(i => Sell(tab, i.code["ITEM_".Length..], price, count));

    public static readonly MallOffer[] Mall =
    [
        Sell("support", "MALL_RESURRECTION_100P", 30, 5), Sell("avatar", "AVATAR_M_ANGEL_WING_DRESS", 240),
        Sell("avatar", "AVATAR_W_ANGEL_WING_DRESS", 240),
        Sell("support", "MALL_RETURN_SCROLL_HIGH_SPEED", 15, 10), Sell("support", "ETC_REVERSE_RETURN_SCROLL", 20, 10),
        Sell("support", "MALL_MOVE_SPEED_UP_50", 12, 5), Sell("support", "MALL_MOVE_SPEED_UP_100", 20, 5),
        Sell("support", "MALL_DAMAGE_INC_20P", 25, 3), Sell("support", "MALL_DAMAGE_ABS_20P", 25, 3),
        Sell("support", "MALL_DAMAGE_INC_10P", 12, 3), Sell("support", "MALL_DAMAGE_ABS_10P", 12, 3), Sell("support", "ETC_ALL_SPOTION_01", 12, 10),
        .. Of("support", "MALL_HP_INC_", 10, 5), .. Of("support", "MALL_MP_INC_", 10, 5), .. Of("support", "MALL_BALLOON_", 12, 5),
        .. Of("support", "MALL_HP_SUPERSET_", 10, 3), .. Of("support", "MALL_MP_SUPERSET_", 10, 3),
        Sell("support", "MALL_PREMIUM_SILVER_1D", 20), Sell("support", "MALL_PREMIUM_SILVER_1W", 100), Sell("support", "MALL_PREMIUM_SILVER_2W", 175),
        Sell("support", "MALL_PREMIUM_SILVER_4W", 300),
        Sell("support", "MALL_PREMIUM_GOLD_1D", 45), Sell("support", "MALL_PREMIUM_GOLD_1W", 220), Sell("support", "MALL_PREMIUM_GOLD_2W", 380),
        Sell("support", "MALL_PREMIUM_GOLD_4W", 650),
        .. Of("support", "MALL_TIME_SERVICE_TICKET_", 20), Sell("support", "ETC_E091216_PINE", 10, 3),
        Sell("support", "MALL_WAREHOUSE_ADDITION", 120), Sell("support", "MALL_MAGIC_CUBE_01", 20, 3),
        Sell("support", "MALL_QUIVER", 10, 5), Sell("support", "MALL_TRANSGENDER", 180), Sell("support", "MALL_SKIN_CHANGE", 90),
        Sell("support", "MALL_INVENTORY_ADDITION", 150), Sell("support", "MALL_REPAIR_HAMMER", 10, 5),
        Sell("support", "MALL_ZUZAZO_EXTENSION", 30), Sell("support", "MALL_GACHA_CARD", 15), Sell("support", "MALL_SKILL_RESTORATION", 900),
        Sell("avatar", "AVATAR_M_PLAIN_DRESS", 90), Sell("avatar", "AVATAR_W_PLAIN_DRESS", 90), Sell("avatar", "AVATAR_M_HAT", 40),
        Sell("avatar", "AVATAR_W_HAT", 40), Sell("avatar", "ETC_ZUZAZO", 350), Sell("avatar", "ETC_GOLD_DRAGON_FLAG", 120),
        .. Of("avatar", "STALL_BOOTH_", 80),
        Sell("pet", "COS_P_WOLF", 80), Sell("pet", "COS_P_RABBIT", 60), Sell("pet", "COS_C_HORSE1", 90), Sell("pet", "COS_T_HORSE1", 50),
        Sell("pet", "COS_T_CAMEL1", 60),
        .. Fashion.All.Select(item => Sell("avatar", item.code["ITEM_".Length..], item.slot switch
        {
            "avatar_dress" => 240, "avatar_spirit" => 350, "avatar_attach" => 60, _ => 50
        })),
        Sell("pet", "COS_P_WHITEWOLF", 240), Sell("pet", "COS_P_RAVEN", 200), Sell("pet", "COS_C_TIGER", 420),
        Sell("pet", "COS_C_UNICORN", 360), Sell("pet", "COS_T_WHITEELEPHANT", 480),
        Sell("pet", "COS_P_EXTENSION", 40), Sell("pet", "COS_P_PET_GROWTH_POTION", 50),
        Sell("alchemy", "ETC_ARCHEMY_REINFORCE_RECIPE_WEAPON_B", 15, 5), Sell("alchemy", "ETC_ARCHEMY_REINFORCE_RECIPE_ARMOR_B", 15, 5),
        .. Enumerable.Range(1, Curve.Degrees).Select(d => Sell("alchemy", $"ETC_ARCHEMY_REINFORCE_PROB_UP_B_{d:00}", 8 + 2 * d, 5)),
        Sell("alchemy", "ETC_ARCHEMY_REINFORCE_PROB_UP_ALL_0", 25, 5),
        Sell("alchemy", "ETC_ARCHEMY_REINFORCE_RATIO_100", 150), Sell("alchemy", "ETC_ARCHEMY_CLASSUP_01", 80),
        Sell("alchemy", "ETC_ZUZAZO_ARCHEMY_UPGRADE_STONE", 25, 3),
    ];
}
