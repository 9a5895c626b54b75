namespace GameData;

/// <summary>Elixirs, powders, elements, tablets and stones. How they turn into one another: <see cref="Workshop"/>.</summary>
public static class Alchemy
{
    /// <summary>Magic stones: code, option, Vietnamese word. The order fixes the ids: add new ones at the end.</summary>
    static readonly (string Code, string Sub, string Word)[] Magic =
    [
        ("STR", "str", "Sức mạnh"), ("INT", "int", "Trí tuệ"), ("HP", "hp", "Sinh lực"), ("MP", "mp", "Nội lực"),
        ("LUCK", "luck", "May Mắn"), ("SOLID", "solid", "Kiên Cố"), ("ASTRAL", "astral", "Tinh Tú"), ("ATHANASIA", "immortal", "Bất Tử"),
        ("HR", "hr", "Chính xác"), ("ER", "er", "Né tránh"), ("DUR", "dur", "Độ bền"), ("EVADE_BLOCK", "block", "Đỡ đòn"),
        ("CRITICAL", "crit", "Chí mạng"), ("EVADE_CRITICAL", "crit_res", "Kháng CM"), ("DEVIL", "regen", "Hồi phục"),
        ("FROSTBITE", "res_freeze", "Tị Hàn"), ("ESHOCK", "res_shock", "Tị Lôi"), ("BURN", "res_burn", "Tị Hỏa"), ("POISON", "res_poison", "Tị Độc"),
        ("ZOMBIE", "res_zombie", "Tị Thi"), ("STUN", "res_stun", "Tị Chấn"), ("SLEEP", "res_sleep", "Tị Miên"), ("FEAR", "res_fear", "Tị Khủng"),
        ("DISEASE", "res_disease", "Tị Dịch"), ("CSMP", "res_curse", "Tị Chú"), ("REPAIR", "repair", "Phục Hồi"), ("APE", "ape", "Bảo toàn"),
    ];

    const string Weapon = "weapon", Guards = "armor,shield", Jewels = "accessory";

    /// <summary>Attribute stones: code, Vietnamese word, gear. The order fixes the ids here too.</summary>
    static readonly (string Code, string Word, string On)[] Attributes =
    [
        ("PA", "Công VL", Weapon), ("MA", "Công PT", Weapon), ("PD", "Thủ VL", Guards), ("MD", "Thủ PT", Guards),
        ("PASTR", "Cường VL", Weapon), ("MAINT", "Cường PT", Weapon), ("HR", "Chính xác", Weapon), ("CRITICAL", "Chí mạng", Weapon),
        ("PDSTR", "Vững VL", Guards), ("MDINT", "Vững PT", Guards), ("ER", "Né tránh", "armor"), ("BR", "Đỡ đòn", "shield"),
        ("PAR", "Giảm VL", Jewels), ("MAR", "Giảm PT", Jewels), ("DUR", "Độ bền", "armor,weapon,shield"),
    ];

    /// <summary>Kinds that all towns' monsters leave; the others have places of their own among the ids, and tablets in the shops.</summary>
    const int FirstMagic = 8, FirstAttributes = 4;

    /// <summary>What is set into holes: code, Vietnamese word, whether weapons take it. The order fixes the ids.</summary>
    static readonly (string Code, string Word, bool ForWeapons)[] Sockets =
    [
        ("SP", "Ma Luyện", false), ("GOLD", "Hoàng Kim", false), ("CRITICAL", "Tất Sát", true), ("HR", "Tập Trung", true),
        ("MPI", "Nội Lực", false), ("ER", "Nhanh Nhẹn", false), ("HPI", "Sinh Lực", true), ("MENTAL", "Tinh Thần", true),
        ("HWAN", "Ảo Ảnh", false), ("DMRETURN", "Phản Đòn", false), ("HEAL", "Hồi Phục", true), ("ACTIONON", "Giải Phóng", true),
        ("AR", "Thiết Bích", false), ("KB", "Bộc Phát", true),
    ];
    const int FirstSockets = 4;

    /// <summary>Potions that alchemists brew in the sizes III to V, of elements of the degrees 3, 5 and 7.</summary>
    static readonly (string Code, string Word)[] Brews = [("HP_POTION", "Sinh lực"), ("MP_POTION", "Nội lực"), ("ALL_POTION", "Vạn năng")];

    static readonly (string Code, string Word)[] Elements =
    [
        ("EARTH", "Nguyên Tố Đất"), ("WATER", "Nguyên Tố Nước"), ("FIRE", "Nguyên Tố Lửa"), ("WIND", "Nguyên Tố Gió")
    ];

    static readonly (string Code, string Part, string Sub, string Word, int Price)[] Elixirs =
    [
        ("WEAPON", "WE", "weapon", "Vũ khí", 37_000), ("SHIELD", "SH", "shield", "Khiên", 22_000), ("ARMOR", "AR", "armor", "Giáp trụ", 25_000),
        ("ACCESSARY", "AC", "accessary", "Trang sức", 27_000)
    ];

    /// <summary>What a stone is worth: somewhat less than players ask for it.</summary>
    internal const int Stone = 80_000;

    /// <summary>
    /// What a shop gives back for each guild point that a thing costs. Skill points become guild points by the thousand, and some hunters have far
    /// more of them than they need: what is sold for these points is for use, not for sale.
    /// </summary>
    internal const int ForGuildPoint = 20;

    /// <summary>Types of the two things whose codes mean more than luck.</summary>
    public const string Sure = "sure_powder", ClassUp = "classup";

    static Item New(int id, string code, string name, string sub, int price, string icon, int degree, string desc, int stack = Item.Heap) =>
        Item.Thing(id, "ITEM_ETC_" + code, name, "alchemy", sub, price, "item/etc/" + icon, stack) with
        {
            degree = degree,
            desc = desc
        };

    /// <summary>Gear in the words of a description.</summary>
    static string Of(string gear) => gear switch
    {
        "weapon" => "vũ khí",
        "armor" => "giáp",
        "shield" => "khiên",
        "accessory" => "trang sức",
        "armor,shield" => "giáp hoặc khiên",
        "armor,weapon" => "vũ khí hoặc giáp",
        "armor,accessory" => "giáp hoặc trang sức",
        "weapon,shield" => "vũ khí hoặc khiên",
        "weapon,accessory" => "vũ khí hoặc trang sức",
        "armor,weapon,shield" => "vũ khí, giáp hoặc khiên",
        _ => "trang bị",
    };

    /// <summary>The gear that takes an option.</summary>
    static string TakenBy(string stat) => string.Join(",", Array.Find(MagicOptions.All, option => option.statKey == stat)!.allowedSlots!);

    /// <summary>Where the places of a degree begin: forty for what was first, a hundred for all that came later.</summary>
    static (int First, int Later) Block(int degree) => (8220 + 40 * degree, 9000 + 100 * degree);

    static IEnumerable<Item> Make()
    {
        for (int e = 0; e < 4; e++)
        {
            var (code, _, sub, word, price) = Elixirs[e];
            yield return New(8201 + e, $"ARCHEMY_REINFORCE_RECIPE_{code}_B", $"Luyện Kim Dược ({word}) Bậc 1–8", "elixir_" + sub, price,
                $"reinforce_recipe_{sub}_b", 0, "Cường hóa trang bị bậc 1 đến 8.");
            yield return New(8205 + e, $"ARCHEMY_LEVEL_REINFORCE_RECIPE_{code}_08", $"Luyện Kim Dược ({word}) Bậc 8", "elixir_" + sub, price * 4 / 5,
                $"level_reinforce_recipe_{sub}_08", 8, "Cường hóa trang bị bậc 8.");
            yield return New(9020 + e, $"ARCHEMY_REINFORCE_RECIPE_{code}_A", $"LKD Sơ cấp ({word})", "elixir_" + sub, price / 3,
                $"reinforce_recipe_{sub}_a", 0, "Rẻ hơn, nhưng nửa số lần thành công.");
        }
        yield return New(8211, "ARCHEMY_RONDO_01", "Đơn Dược Phân Ly", "etc", 600, "rondo_01", 0,
            "Tách nguyên liệu của quái vật thành bốn nguyên tố.");
        yield return New(8212, "ARCHEMY_RONDO_02", "Đơn Dược Phá Hủy", "etc", 8000, "rondo_02", 0, "Phân giải trang bị cũ thành nguyên tố.");
        yield return New(8213, "ARCHEMY_RONDO_03", "Đơn Dược Phá Khảm", "etc", 10_000, "rondo_03", 0, "Gỡ một viên Đá Khảm.");
        for (int s = 0; s < Sockets.Length; s++)
        {
            var (code, word, forWeapons) = Sockets[s];
            yield return New(s < FirstSockets ? 8215 + s : 9000 + s, $"SOCKET_STONE_{code}_01", "Đá Khảm " + word, "stone_socket", Stone,
                $"socket_stone_{code.ToLowerInvariant()}_01", 0, forWeapons ? "Đặt vào lỗ khảm của Vũ khí." : "Đặt vào lỗ khảm của Giáp trụ.", 20);
        }

        for (int p = 0; p < Brews.Length; p++) for (int size = 3; size <= 5; size++)
        {
            var (code, word) = Brews[p];
            int price = Array.Find(Goods.All, potion => potion.code == $"ITEM_ETC_{code}_0{size}")!.price;
            yield return New(9030 + 3 * p + size - 3, $"ARCHEMY_POTIONTABLET_{code}_0{size}",
                $"Bảng Lam Ngọc ({word}) {Goods.Sizes[size - 1]}", "etc", price / 300 * 100, $"potiontablet_{code.ToLowerInvariant()}_0{size}",
                2 * size - 3, "Công thức của một bình thuốc lớn.");
        }

        // Players who sell only the first things of a kind would ask far less for it
        yield return New(8214, "ARCHEMY_ETC_02", "Đá Khắc Lỗ Trang Bị", "etc", 60_000, "archemy_etc_02", 0,
            "Khoan một lỗ khảm vào Vũ khí hoặc Giáp trụ.");
        yield return New(8219, "ZUZAZO_ARCHEMY_UPGRADE_STONE", "Đá quý của Zirovu", "spirit_stone", 240_000, "zuzazo_upgrade_stone", 0,
            "Cường hóa Linh hồn Ác Quỷ.");
        yield return New(8220, "ARCHEMY_REINFORCE_PROB_UP_ALL_0", "Bột May Mắn Hảo Hạng", "lucky_powder", 45_000, "prob_up_all", 0,
            "Thêm may mắn khi cường hóa trang bị bậc nào cũng được.") with { sellPrice = 40 * ForGuildPoint };
        yield return New(8221, "ARCHEMY_REINFORCE_RATIO_100", "Chất Xúc Tác 100%", Sure, 4_800_000, "ratio_100", 0,
            "Lần cường hóa này chắc chắn thành công.", 10);
        yield return New(8222, "ARCHEMY_CLASSUP_01", "Đá Quý Tăng Hạng", ClassUp, 2_400_000, "classup_01", 0,
            "Nâng hạng ấn của trang bị từ +7 trở lên, cứ ba lần được một.", 10);

        for (int d = 1; d <= Curve.Degrees; d++)
        {
            string dd = $"{d:00}", of = $" Bậc {d}";
            var (block, later) = Block(d);
            int plain = Math.Min(40_000 * d, Stone), used = 3500 * d;   // shops pay more for a high one, so that its elements keep their worth
            yield return New(block, "ARCHEMY_REINFORCE_PROB_UP_A_" + dd, "Bột May Mắn" + of, "lucky_powder", 1800 * d, "prob_up_a_" + dd, d,
                "Thêm chút may mắn khi cường hóa.");
            yield return New(block + 1, "ARCHEMY_REINFORCE_PROB_UP_B_" + dd, "Bột Đại Cát" + of, "lucky_powder", 5400 * d, "prob_up_b_" + dd, d,
                "Thêm nhiều may mắn khi cường hóa.") with { sellPrice = 2 * d * d * ForGuildPoint };
            yield return New(block + 2, "ARCHEMY_MATERIAL_DEGREE_" + dd, "Nguyên liệu giả kim" + of, $"alchemy_material_{dd}", 400 * d,
                "alchemy_material_" + dd, d, "Thứ mà quái vật để lại. Nhà giả kim thấy trong đó bốn nguyên tố.");
            for (int e = 0; e < 4; e++)
                yield return New(block + 4 + e, $"ARCHEMY_ELEMENT_{Elements[e].Code}_{dd}", Elements[e].Word + of, "etc", 600 * d,
                    $"element_{Elements[e].Code.ToLowerInvariant()}_{dd}", d, "Nguyên tố tinh khiết để chế tạo.", 250);
            for (int m = 0; m < Magic.Length; m++)
            {
                var (code, sub, word) = Magic[m];
                int place = m < FirstMagic ? block + 8 + 2 * m : later + 2 * (m - FirstMagic);
                string icon = code.ToLowerInvariant();
                string gear = Of(TakenBy(sub));
                var (tablet, stone) = sub is "astral" or "immortal" ? (300_000, 5 * Stone) : (plain / 5, plain);
                yield return New(place, $"ARCHEMY_MAGICTABLET_{code}_{dd}", $"Bảng Khắc Ngọc ({word})" + of, "etc", tablet,
                    $"magictablet_{icon}_{dd}", d, "Tấm Lót Bích Ngọc: công thức của một viên Đá Phép.");
                yield return New(place + 1, $"ARCHEMY_MAGICSTONE_{code}_{dd}", $"Đá Phép ({word})" + of, "stone_" + sub, stone,
                    $"magicstone_{icon}_{dd}", d,
                    sub == "repair" ? $"Đá Luyện Kim khảm vào {gear} có Ấn cùng bậc." : $"Đá Luyện Kim khảm vào {gear} cùng bậc.") with
                {
                    sellPrice = Math.Max(used, stone / 10)
                };
            }
            for (int a = 0; a < Attributes.Length; a++)
            {
                var (code, word, on) = Attributes[a];
                int place = a < FirstAttributes ? block + 24 + 2 * a : later + 40 + 2 * (a - FirstAttributes);
                string icon = code.ToLowerInvariant();
                string gear = Of(on);
                yield return New(place, $"ARCHEMY_ATTRTABLET_{code}_{dd}", $"Bảng Hồng Ngọc ({word})" + of, "etc", plain / 5,
                    $"attrtablet_{icon}_{dd}", d, "Tấm Lót Hồng Ngọc: công thức của một viên Đá Thuộc Tính.");
                yield return New(place + 1, $"ARCHEMY_ATTRSTONE_{code}_{dd}", $"Đá Thuộc Tính ({word})" + of, "stone_attr_" + icon, plain,
                    $"attrstone_{icon}_{dd}", d, $"Mài lại một chỉ số trắng của {gear} cùng bậc.") with { sellPrice = used };
            }
            for (int e = 0; e < 4; e++)
            {
                yield return New(block + 32 + e, $"ARCHEMY_UPPER_REINFORCE_RECIPE_{Elixirs[e].Part}_A_{dd}",
                    $"LKD Cao cấp ({Elixirs[e].Word})" + of, "adv_elixir_a", 120_000 * d, $"upper_recipe_{Elixirs[e].Sub}_{dd}", d,
                    "Thêm +1 cho trang bị cùng bậc. Mỗi món chỉ một lần.");
                yield return New(later + 70 + e, $"ARCHEMY_UPPER_REINFORCE_RECIPE_{Elixirs[e].Part}_B_{dd}",
                    $"LKD Siêu cấp ({Elixirs[e].Word})" + of, "adv_elixir_b", 300_000 * d, $"upper_recipe_{Elixirs[e].Sub}_b_{dd}", d,
                    "Thêm +2 cho trang bị cùng bậc. Mỗi món chỉ một lần.") with { sellPrice = 60 * d * ForGuildPoint };
            }
        }
    }

    public static readonly Item[] All = [.. Make()];

    /// <summary>Four that every town sells, and those that a town on the road has alone.</summary>
    public static IEnumerable<Item> SocketsOf(int city)
    {
        var all = All.Where(i => i.subType == "stone_socket").ToArray();
        return [.. all[..FirstSockets], .. city switch
        {
            Towns.Donwhang => all[4..8], Towns.Hotan => all[8..12], Towns.Samarkand => all[12..], _ => []
        }];
    }
}
