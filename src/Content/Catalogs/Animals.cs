/*
 * Builds the catalogue of ridden, loaded and companion animals once, in static initialisers, and
 * tells what a given town's stable adds to it. Carrier, Mount and Friend each choose a code prefix
 * and a sub type, then hand the rest to New, which makes the Item. Bred ties animals to towns and
 * Rare holds those marked NotForGold. All joins both lists, while Of searches Bred alone, so a
 * rare animal never turns up in a stable's answer.
 */
namespace GameData;

/// <summary>
/// Animals for who has come farther than the first towns: faster ones to ride, stronger ones to load, other friends. Each stable breeds its own; the
/// rarest come from the mall.
/// </summary>
public static class Animals
{
    /// <summary>
    /// Required level of the donkey, the lowest among the carriers; the others write their own,
    /// from 32 to 75.
    /// </summary>
    const int Trade = 20;   // nobody loads an animal before he may join a guild
    /// <summary>
    /// Bites above a price of 3,000,000: the 2,400,000 horse sells for a tenth, 240,000, but the
    /// 3,200,000 camel for 300,000 instead of 320,000.
    /// </summary>
    const int MostUsed = 300_000;   // players sell whatever can be ridden for 480,000: no stable gives more

    /// <summary>
    /// The model and the picture are separate because a friend's body file can differ from its
    /// icon, as p_fox01 and p_fox do.
    /// </summary>
    static Item New(int id, string code, string name, string sub, int price, int level, string model, string picture, string desc) =>
        Item.Thing(id, "ITEM_COS_" + code, name, "pet", sub, price, "item/etc/cos_" + picture) with
        {
            bsr = $"res/cos/{model}.bsr", reqLevel = level, desc = desc, sellPrice = Math.Min(price / 10, MostUsed)
        };

    /// <summary>
    /// The kind gives the code and, in lower case, both file names, so it has to match the art:
    /// DONKEY becomes ITEM_COS_T_DONKEY, res/cos/t_donkey.bsr and the picture cos_t_donkey.
    /// </summary>
    static Item Carrier(int id, string kind, string name, int price, int level, string desc) =>
        New(id, "T_" + kind, name, "transport_pet", price, level, "t_" + kind.ToLowerInvariant(), "t_" + kind.ToLowerInvariant(), desc);

    /// <summary>
    /// Same scheme as Carrier with the prefix C. HORSE2 can thus be both a carrier and a mount
    /// without their codes clashing.
    /// </summary>
    static Item Mount(int id, string kind, string name, int price, int level, string desc) =>
        New(id, "C_" + kind, name, "mount_pet", price, level, "c_" + kind.ToLowerInvariant(), "c_" + kind.ToLowerInvariant(), desc);

    /// <param name="young">The body until it comes of age.</param>
    static Item Friend(int id, string kind, string name, int price, int level, string young, string picture, string desc,
        string sub = "attack_pet") => New(id, "P_" + kind, name, sub, price, level, young, picture, desc);

    /// <summary>
    /// An animal that several towns breed is one row with several town numbers, as the donkey is. A
    /// second row for it would put its id into All twice. Ids are written by hand, so a new one
    /// must differ from those in Rare too.
    /// </summary>
    static readonly (int[] Towns, Item Animal)[] Bred =
    [
        ([1, 20], Carrier(8115, "DONKEY", "Lừa Thồ Hàng", 100_000, Trade, "Nhỏ, chậm, và chưa bao giờ để ai giục.")),
        ([1], Friend(8134, "FOX", "Cáo Đồng Hành", 560_000, 8, "p_fox01", "p_fox", "Nó xin lỗi trước khi cắn. Đôi khi.")),
        ([20], Friend(8135, "CAT", "Mèo Nhặt Đồ", 480_000, 0, "p_cat", "p_cat", "Cái gì lấp lánh đều là của nó, và nó là của bạn.", "grab_pet")),
        ([2], Friend(8130, "BEAR", "Gấu Giáp Sắt", 1_800_000, 25, "p_bear01", "p_bear", "Chậm nhưng chắc. Đừng giành mật ong với nó.")),
        ([5], Carrier(8116, "HORSE2", "Ngựa Thồ Thảo Nguyên", 800_000, 32, "Lớn lên giữa gió thảo nguyên, nên hàng nặng cũng như cỏ.")),
        ([5], Carrier(8117, "CAMEL2", "Lạc Đà Thồ Trắng", 1_200_000, 32, "Đủ chỗ cho hàng năm sao, và tính khí cũng năm sao.")),
        ([5], Mount(8125, "HORSE2", "Thiên Lý Mã", 2_400_000, 40, "Ngàn dặm một ngày; hôm nào vui thì hơn.")),
        ([25], Carrier(8118, "HORSE3", "Ngựa Thồ Đại Uyển", 2_200_000, 50, "Chở gần bằng lạc đà, đến sớm hơn một ngày.")),
        ([25], Carrier(8119, "CAMEL3", "Lạc Đà Vương", 3_200_000, 50, "Cả phiên chợ trên lưng, và vẫn nhìn bạn từ trên xuống.")),
        ([25], Carrier(8120, "COW1", "Bò Yak Thồ Hàng", 5_600_000, 75, "Một đống cỏ khô biết leo đèo. Hàng trên lưng lúc nào cũng ấm.")),
        ([25], Mount(8126, "HORSE3", "Hãn Huyết Mã", 6_000_000, 60, "Mồ hôi nó đỏ như máu, và gió phải chạy theo sau.")),
        ([25], Mount(8128, "DHORSE1", "Hỏa Ngục Mã", 16_000_000, 75, "Ai đó thắng được nó trong một ván bài, ở nơi không có mặt trời.")),
    ];

    /// <summary>Not for gold.</summary>
    public static readonly Item[] Rare =
    [
        Friend(8131, "WHITEWOLF", "Bạch Lang", 1_440_000, 5, "p_wolf_white_01", "p_wolf_white_01",
            "Sinh đêm trăng tròn, cắn mạnh hơn mọi con sói khác.")
            .NotForGold(),
        Friend(8132, "RAVEN", "Quạ Đen", 1_200_000, 5, "p_raven01", "p_raven", "Nó biết tên bạn, và tên của mọi kẻ bạn ghét.")
            .NotForGold(),
        Carrier(8121, "WHITEELEPHANT", "Voi Trắng Thồ Hàng", 2_880_000, 60,
            "Vua tặng nó cho kẻ mình muốn làm cho sạt nghiệp. Bạn thì tự bỏ tiền mua.")
            .NotForGold(),
        Mount(8127, "TIGER", "Hổ Cưỡi", 2_520_000, 30, "Cưỡi nó rồi thì đừng vội xuống.")
            .NotForGold(),
        Mount(8129, "UNICORN", "Độc Giác Mã", 2_160_000, 30, "Chỉ hiện ra dưới trăng, hoặc với ai đã trả tiền.")
            .NotForGold(),
    ];

    /// <summary>
    /// Has to stay below Bred and Rare: static fields are filled in the order of the text, and
    /// above them it would read null.
    /// </summary>
    public static readonly Item[] All = [.. Bred.Select(animal => animal.Animal), .. Rare];

    /// <summary>What a town's stable has beside the usual.</summary>
    public static IEnumerable<Item> Of(int city) => Bred.Where(animal => animal.Towns.Contains(city)).Select(animal => animal.Animal);
}
