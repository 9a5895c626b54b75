namespace GameData;

/// <summary>Elixirs, powders, elements, tablets and stones, and how they turn into one another.</summary>
public static class Alchemy
{
    /// <summary>Magic stones: code, stat, Vietnamese word.</summary>
    static readonly (string Code, string Sub, string Word)[] Magic =
    [
        ("STR", "str", "Sức mạnh"), ("INT", "int", "Trí tuệ"), ("HP", "hp", "Sinh lực"), ("MP", "mp", "Nội lực"),
        ("LUCK", "luck", "May Mắn"), ("SOLID", "solid", "Kiên Cố"), ("ASTRAL", "astral", "Tinh Tú"), ("ATHANASIA", "immortal", "Bất Tử"),
    ];

    static readonly (string Code, string Word)[] Attributes = [("PA", "Công VL"), ("MA", "Công PT"), ("PD", "Thủ VL"), ("MD", "Thủ PT")];

    static readonly (string Code, string Word)[] Elements =
    [
        ("EARTH", "Nguyên Tố Đất"), ("WATER", "Nguyên Tố Nước"), ("FIRE", "Nguyên Tố Lửa"), ("WIND", "Nguyên Tố Gió")
    ];

    static readonly (string Code, string Part, string Sub, string Word)[] Elixirs =
    [
        ("WEAPON", "WE", "weapon", "Vũ khí"), ("SHIELD", "SH", "shield", "Khiên"), ("ARMOR", "AR", "armor", "Giáp trụ"),
        ("ACCESSARY", "AC", "accessary", "Trang sức")
    ];

    /// <summary>Types of the two things whose codes mean more than luck.</summary>
    public const string Sure = "sure_powder", ClassUp = "classup";

    static Item New(int id, string code, string name, string sub, int price, string icon, int degree, string desc, string english,
        int stack = Item.Heap) =>
        Item.Thing(id, "ITEM_ETC_" + code, name, "alchemy", sub, price, "item/etc/" + icon, stack) with
        {
            degree = degree,
            desc = desc,
            English = english
        };

    /// <summary>What a stone for this stat tells of the gear that takes it, also in English.</summary>
    static (string Where, string English) FitsInto(string stat) => Array.Find(MagicOptions.All, option => option.statKey == stat)!.allowedSlots switch
    {
        ["armor", "shield"] => ("Khảm vào giáp hoặc khiên cùng bậc.", "Apply it to armor or a shield of the same degree."),
        ["armor", "weapon", "shield"] => ("Khảm vào vũ khí, giáp hoặc khiên cùng bậc.", "Apply it to a weapon, armor or shield of the same degree."),
        _ => ("Khảm vào trang bị cùng bậc.", "Apply it to gear of the same degree."),
    };

    static IEnumerable<Item> Make()
    {
        for (int e = 0; e < 4; e++)
        {
            var (code, _, sub, word) = Elixirs[e];
            yield return New(8201 + e, $"ARCHEMY_REINFORCE_RECIPE_{code}_B", $"Luyện Kim Dược ({word})", "elixir_" + sub, 1500,
                $"reinforce_recipe_{sub}_b", 0, "Cường hóa trang bị bậc 1 đến 8.", "Reinforces gear of degrees 1 to 8.");
            yield return New(8205 + e, $"ARCHEMY_LEVEL_REINFORCE_RECIPE_{code}_08", $"Luyện Kim Dược ({word}) Bậc 8", "elixir_" + sub, 1200,
                $"level_reinforce_recipe_{sub}_08", 8, "Cường hóa trang bị bậc 8.", "Reinforces gear of degree 8.");
        }
        yield return New(8211, "ARCHEMY_RONDO_01", "Đơn Dược Phân Ly", "etc", 80, "rondo_01", 0, "Tách nguyên liệu của quái vật thành bốn nguyên tố.",
            "Breaks monster drops down into the four elements.");
        yield return New(8212, "ARCHEMY_RONDO_02", "Đơn Dược Phá Hủy", "etc", 200, "rondo_02", 0, "Phân giải trang bị cũ thành nguyên tố.",
            "Breaks old gear down into elements.");
        yield return New(8213, "ARCHEMY_RONDO_03", "Đơn Dược Phá Khảm", "etc", 1200, "rondo_03", 0, "Gỡ một viên Đá Khảm.",
            "Takes out one Socket Stone.");
        yield return New(8214, "ARCHEMY_ETC_02", "Đá Khắc Lỗ Trang Bị", "etc", 6000, "archemy_etc_02", 0,
            "Khoan một lỗ khảm vào Vũ khí hoặc Giáp trụ.", "Drills one socket into a weapon or armor.");
        string[] sockets = ["SP", "GOLD", "CRITICAL", "HR"], gifts = ["Ma Luyện", "Hoàng Kim", "Tất Sát", "Tập Trung"];
        for (int s = 0; s < 4; s++)
            yield return New(8215 + s, $"SOCKET_STONE_{sockets[s]}_01", $"Đá Khảm {gifts[s]}", "stone_socket", 9000,
                $"socket_stone_{sockets[s].ToLowerInvariant()}_01", 0, s < 2 ? "Đặt vào lỗ khảm của Giáp trụ." : "Đặt vào lỗ khảm của Vũ khí.",
                s < 2 ? "For armor sockets." : "For weapon sockets.", 20);

        yield return New(8219, "ZUZAZO_ARCHEMY_UPGRADE_STONE", "Đá quý của Zirovu", "spirit_stone", 6000, "zuzazo_upgrade_stone", 0,
            "Cường hóa Linh hồn Ác Quỷ.", "Reinforces a Devil Spirit.");
        yield return New(8220, "ARCHEMY_REINFORCE_PROB_UP_ALL_0", "Bột May Mắn Hảo Hạng", "lucky_powder", 4500, "prob_up_all", 0,
            "Thêm may mắn khi cường hóa trang bị bậc nào cũng được.", "More luck when you reinforce gear of any degree.");
        yield return New(8221, "ARCHEMY_REINFORCE_RATIO_100", "Chất Xúc Tác 100%", Sure, 120_000, "ratio_100", 0,
            "Lần cường hóa này chắc chắn thành công.", "Your next reinforcing is sure to succeed.", 10);
        yield return New(8222, "ARCHEMY_CLASSUP_01", "Đá Quý Tăng Hạng", ClassUp, 60_000, "classup_01", 0,
            "Nâng hạng ấn của trang bị từ +7 trở lên, cứ ba lần được một.", "Raises the seal of gear from +7 on, one time in three.", 10);

        for (int d = 1; d <= Curve.Degrees; d++)
        {
            string dd = $"{d:00}", of = $" Bậc {d}";
            int block = 8220 + 40 * d;   // forty places a degree
            yield return New(block, "ARCHEMY_REINFORCE_PROB_UP_A_" + dd, "Bột May Mắn" + of, "lucky_powder", 60 * d * d, "prob_up_a_" + dd, d,
                "Thêm chút may mắn khi cường hóa.", "A little luck for reinforcing.");
            yield return New(block + 1, "ARCHEMY_REINFORCE_PROB_UP_B_" + dd, "Bột Đại Cát" + of, "lucky_powder", 180 * d * d, "prob_up_b_" + dd, d,
                "Thêm nhiều may mắn khi cường hóa.", "A lot of luck for reinforcing.");
            yield return New(block + 2, "ARCHEMY_MATERIAL_DEGREE_" + dd, "Nguyên liệu giả kim" + of, $"alchemy_material_{dd}", 10 * d,
                "alchemy_material_" + dd, d, "Thứ mà quái vật để lại. Nhà giả kim thấy trong đó bốn nguyên tố.",
                "What monsters leave behind. An alchemist sees four elements in it.");
            for (int e = 0; e < 4; e++)
                yield return New(block + 4 + e, $"ARCHEMY_ELEMENT_{Elements[e].Code}_{dd}", Elements[e].Word + of, "etc", 15 * d,
                    $"element_{Elements[e].Code.ToLowerInvariant()}_{dd}", d, "Nguyên tố tinh khiết để chế tạo.",
                    "A pure element for crafting.", 250);
            for (int m = 0; m < Magic.Length; m++)
            {
                var (code, sub, word) = Magic[m];
                var (where, english) = FitsInto(sub);
                string icon = code.ToLowerInvariant();
                yield return New(block + 8 + 2 * m, $"ARCHEMY_MAGICTABLET_{code}_{dd}", $"Bảng Khắc Ngọc ({word})" + of, "etc", 250 * d,
                    $"magictablet_{icon}_{dd}", d, "Công thức của một viên Đá Phép.", "The formula of a Magic Stone.");
                yield return New(block + 9 + 2 * m, $"ARCHEMY_MAGICSTONE_{code}_{dd}", $"Đá Phép ({word})" + of, "stone_" + sub, 1200 * d,
                    $"magicstone_{icon}_{dd}", d, where, english);
            }
            for (int a = 0; a < Attributes.Length; a++)
            {
                var (code, word) = Attributes[a];
                string icon = code.ToLowerInvariant();
                yield return New(block + 24 + 2 * a, $"ARCHEMY_ATTRTABLET_{code}_{dd}", $"Bảng Hồng Ngọc ({word})" + of, "etc", 250 * d,
                    $"attrtablet_{icon}_{dd}", d, "Công thức của một viên Đá Thuộc Tính.", "The formula of an Attribute Stone.");
                yield return New(block + 25 + 2 * a, $"ARCHEMY_ATTRSTONE_{code}_{dd}", $"Đá Thuộc Tính ({word})" + of, "stone_attr_" + icon, 1200 * d,
                    $"attrstone_{icon}_{dd}", d, "Mài lại một chỉ số trắng của trang bị cùng bậc.",
                    "Rerolls one white stat of gear of the same degree.");
            }
            for (int e = 0; e < 4; e++)
                yield return New(block + 32 + e, $"ARCHEMY_UPPER_REINFORCE_RECIPE_{Elixirs[e].Part}_A_{dd}",
                    $"LKD Cao cấp ({Elixirs[e].Word})" + of, "adv_elixir_a",
                    3000 * d, $"upper_recipe_{Elixirs[e].Sub}_{dd}", d,
                    "Thêm +1 cho trang bị cùng bậc. Mỗi món một lần, trừ khi thất bại đã làm mất nó.",
                    "Adds +1 to gear of the same degree. Once for each piece, unless a failure has undone it.");
        }
    }

    public static readonly Item[] All = [.. Make()];
    static readonly Dictionary<string, int> Ids = All.ToDictionary(i => i.code, i => i.id);

    /// <summary>A tablet and four heaps of elements make one stone; each stone leans to its own element.</summary>
    public static readonly TabletFormula[] Formulas = [.. All.Where(i => i.code.Contains("TABLET_")).Select((tablet, n) =>
    {
        string stone = tablet.code.Replace("TABLET_", "STONE_");
        int Cost(int element) => 2 + tablet.degree / 3 + (n % 4 == element ? 3 : 0);
        return new TabletFormula
        {
            tabletCode = tablet.code, tabletItemId = tablet.id, resultCode = stone, resultItemId = Ids[stone], degree = tablet.degree,
            earthCost = Cost(0), waterCost = Cost(1), fireCost = Cost(2), windCost = Cost(3),
        };
    })];

    public static readonly ByProduct[] ByProducts = [.. All.Where(i => i.subType.StartsWith("alchemy_material_")).Select(i => new ByProduct
    {
        code = i.code, degree = i.degree, earth = 1 + i.degree % 3, water = 1 + (i.degree + 1) % 3, fire = 1 + (i.degree + 2) % 3,
        wind = 1 + i.degree / 2 % 3, voidRondo = 1, ratePct = 60,
    })];

    /// <summary>What a shop sells too is a fifth cheaper for gold than there.</summary>
    public static readonly CraftRecipe[] Recipes =
    [
        Recipe(1, "Đá Khảm", "ITEM_ETC_SOCKET_STONE_GOLD_01", 1, 7200, 2, 6, 16, 20000),
        Recipe(2, "Đá Phép", "ITEM_ETC_ARCHEMY_MAGICSTONE_STR_01", 1, 2500, 1, 3, 5),
        Recipe(3, "Đá Thuộc Tính", "ITEM_ETC_ARCHEMY_ATTRSTONE_PA_01", 1, 2500, 1, 3, 5),
        Recipe(4, "Dược phẩm", "ITEM_ETC_HP_POTION_02", 10, 480, 1, 1, 8),
        Recipe(5, "Dược phẩm", "ITEM_ETC_ALL_POTION_02", 10, 1200, 2, 1, 12),
        Recipe(6, "Nguyên tố", "ITEM_ETC_ARCHEMY_ELEMENT_EARTH_02", 5, 200, 1, 2, 8),
        Recipe(7, "Đá Khảm", "ITEM_ETC_SOCKET_STONE_SP_01", 1, 7200, 3, 6, 24, 30000),
        Recipe(8, "Đá Khảm", "ITEM_ETC_SOCKET_STONE_HR_01", 1, 7200, 4, 6, 32, 40000),
        Recipe(9, "Đá Khảm", "ITEM_ETC_SOCKET_STONE_CRITICAL_01", 1, 7200, 5, 6, 40, 50000),
    ];

    static CraftRecipe Recipe(int id, string category, string result, int count, int gold, int degree, int elements, int level, int lesson = 0)
    {
        var item = All.Concat(Goods.All).First(i => i.code == result);
        return new()
        {
            id = id, name = item.name, category = category, resultItemId = item.id, resultCount = count, goldCost = gold, degree = degree,
            earthCost = elements, waterCost = elements, fireCost = elements, windCost = elements, desc = item.desc, requiresLearn = lesson > 0,
            reqLevel = level, learnCostGold = lesson,
        };
    }
}

