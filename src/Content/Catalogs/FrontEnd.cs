/*
 * Prepares the data for login, character choice and character creation: the bodies on offer, the
 * starting gear, the texts and the server names. Bodies and texts both grow out of the same table
 * of looks, so a new look needs one row there, and its model and keys follow from its words. The
 * starting gear is filtered from Items.All, and a model that ends in "_r.bsr" also gets its
 * "_l.bsr" partner for the other hand. Static fields are filled from top to bottom, so the tables
 * must stay above the arrays built from them.
 */
namespace GameData;

/// <summary>What the screens before the world need.</summary>
public static class FrontEnd
{
    /// <summary>
    /// The looks that a new player can choose; each is called so in its code, its file and its texts. The game gives some of these words a voice of
    /// their own.
    /// </summary>
    static readonly (string East, string West, string Name, string Story)[] Looks =
    [
        ("SCHOLAR", "SCHOLAR", "Học Giả", "Đã đọc hết sách trong làng.\\nGiờ đến lượt thế giới."),
        ("FIGHTER", "WARRIOR", "Võ Sĩ", "Chưa thua một trận nào.\\nChưa đánh một trận nào."),
        ("DREAMER", "DREAMER", "Kẻ Mộng Mơ", "Đêm nào cũng mơ thấy một con đường.\\nSáng nay thì lên đường."),
    ];

    /// <summary>
    /// Yields one body for the usual look and one for each row of Looks, for a single country and
    /// gender, with ids counting up from firstId. The order of Looks therefore fixes the ids: with
    /// 1907 the usual look gets 1907, SCHOLAR 1908, FIGHTER 1909 and DREAMER 1910. A row put in
    /// anywhere but at the end would move the ids of those after it.
    /// </summary>
    static IEnumerable<Char> Bodies(int firstId, int country, int gender)
    {
        // Gender 1 is a woman and any other value a man; country 0 takes the eastern words and any
        // other the western ones. The usual look differs by country and is not in Looks, so its
        // texts are written out in Labels.
        string sex = gender == 1 ? "WOMAN" : "MAN", usual = country == 0 ? "WANDERER" : "ADVENTURER";
        foreach (string look in Looks.Select(look => country == 0 ? look.East : look.West).Prepend(usual)) yield return new()
        {
            id = firstId++, code = $"CHAR_{(country == 0 ? "CH" : "EU")}_{sex}_{look}", country = country, gender = gender,
            bsr = $"res/char/{(country == 0 ? "china" : "europe")}/{sex}_{look}.bsr".ToLowerInvariant(),
        };
    }

    /// <summary>
    /// Four blocks: eastern men, eastern women, western men, western women. Each now uses four ids,
    /// 1907 to 1910 for the first. The second block starts 13 after the first, and the fourth 13
    /// after the third, so more than twelve rows in Looks would make ids collide within this array.
    /// </summary>
    public static readonly Char[] Chars = [.. Bodies(1907, 0, 0), .. Bodies(1920, 0, 1), .. Bodies(14875, 1, 0), .. Bodies(14888, 1, 1)];

    /// <summary>The plainest gear of the game; the same records that the shops sell.</summary>
    public static readonly FirstItem[] FirstItems = [.. Items.All.Where(i => i.degree == 1 && i.reqLevel <= 1 && i.sealTier == 0
        && i.slot is ("weapon" or "shield" or "chest" or "legs" or "feet")).Select(i => new FirstItem
    {
        id = i.id, code = i.code, tid = [3, 1, i.typeId3, i.typeId4], country = i.race, req_gender = Math.Max(0, i.reqGender), bsr = i.bsr,
        bsr_offhand = i.bsr.EndsWith("_r.bsr") ? i.bsr.Replace("_r.bsr", "_l.bsr") : "", icon_png = i.icon + ".png",
    })];

    /// <summary>
    /// One sentence for each western class, used twice: all six are joined in the tooltip for
    /// Europe, and each closes the explanation of its class's weapons in Gear. A change here shows
    /// in both. Being constants, they do not depend on the order in which static fields are filled.
    /// </summary>
    const string Warrior = "Chiến Binh: giáp nặng, đứng chắn phía trước.",
        Rogue = "Đạo Chích: nỏ và song đoản đao, chí mạng cao.",
        Wizard = "Pháp Sư: lửa, sét và đất từ xa.",
        Warlock = "Thuật Sĩ: lời nguyền làm kẻ địch suy yếu.",
        Bard = "Nhạc Công: khúc nhạc giúp cả đội mạnh hơn.",
        Cleric = "Mục Sư: chữa lành và ban phước.";

    /// <summary>
    /// Keys stand here without their "UIO_", which Build adds; writing it here would double it. The
    /// "\\n" in the texts is a backslash and an n, two characters and not a real line break, so
    /// keep the double backslash in new texts. Women are called FEMALE in these keys, but WOMAN in
    /// the codes and files that Bodies makes.
    /// </summary>
    static readonly (string Key, string Text)[] Labels =
    [
        ("CTL_ID", "Tài khoản"), ("CTL_PASSWORD", "Mật khẩu"), ("CTL_SELECT_SERVER", "Máy chủ"), ("CTL_CONNECT", "Kết nối"), ("CTL_EXIT", "Thoát"),
        ("CTL_SELECT", "Chọn"), ("COMMON_CTL_CANCEL", "Quay lại"), ("COMMON_CTL_CREATE", "Tạo mới"),
        ("CHARINFO_STT_EXP", "KN"), ("CHARINFO_STT_LEVEL", "Cấp"), ("CHARINFO_STT_SP", "Điểm"), ("SELCHAR_CTL_DELETE", "Xóa"),
        ("SELCHAR_CTL_START", "Vào game"), ("STT_CHAR_DEL_WAITING", "Nhân vật đang chờ xóa..."), ("STT_CHAR_RECOVERY", "Khôi phục"),
        ("NEWCHAR_CTL_CHECK_OVERLAP", "Kiểm tra"), ("NEWCHAR_CTL_CHINESE", "Trung Hoa"), ("NEWCHAR_CTL_EUROPEAN", "Châu Âu"),
        ("NEWCHAR_CTL_CONFIRM", "Xác nhận"), ("NEWCHAR_CTL_FEMALE", "Nữ"), ("NEWCHAR_CTL_MALE", "Nam"),
        ("NEWCHAR_MSG_CREATE", "Tạo nhân vật này?"),
        ("NEWCHAR_CTL_CHINESE_TT",
            "Kiếm và đao: một tay, tay kia cầm khiên.\\n" +
            "Thương và đại đao: hai tay, vươn xa.\\n" +
            "Cung: hạ kẻ địch trước khi chúng đến gần.\\n" +
            "Nội khí: băng, sét, lửa và trị thương.\\n" +
            "Một người có thể học tất cả."),
        ("NEWCHAR_CTL_EUROPEAN_TT", string.Join("\\n", Warrior, Rogue, Wizard, Warlock, Bard, Cleric)),
        ("NEWCHAR_STT_FIGURE", "Ngoại hình"), ("NEWCHAR_STT_HEIGHT", "Chiều cao"), ("NEWCHAR_STT_NAME", "Tên"),
        ("NEWCHAR_STT_PROTECTOR", "Trang phục"), ("NEWCHAR_STT_SEX", "Giới tính"), ("NEWCHAR_STT_VOLUME", "Thể hình"),
        ("NEWCHAR_STT_WEAPON", "Vũ khí"),
        ("NEWCHAR_EXPLANATION_HEIGHT", "Điều chỉnh chiều cao cho nhân vật."), ("NEWCHAR_EXPLANATION_VOLUME", "Điều chỉnh thể hình cho nhân vật."),
        ("NEWCHAR_EXPLANATION_ARMY_SELECT", "Chọn vũ khí đầu tiên.\\nBạn có thể đổi bất cứ lúc nào."),
        ("NEWCHAR_MAN_WANDERER", "Lữ Khách"), ("NEWCHAR_MAN_WANDERER_EXPLANATION", "Rời làng với một thanh kiếm cũ\\nvà một lời hứa mới."),
        ("NEWCHAR_FEMALE_WANDERER", "Lữ Khách"),
        ("NEWCHAR_FEMALE_WANDERER_EXPLANATION", "Cô biết tên mọi vì sao,\\nvà muốn biết điều gì ở dưới chúng."),
        ("NEWCHAR_EU_MAN_ADVENTURER", "Lữ Khách"),
        ("NEWCHAR_EU_MAN_ADVENTURER_EXPLANATION", "Con tàu cập bến lúc bình minh.\\nAnh chưa biết mình sẽ ở lại."),
        ("NEWCHAR_EU_FEMALE_ADVENTURER", "Lữ Khách"),
        ("NEWCHAR_EU_FEMALE_ADVENTURER_EXPLANATION", "Một tấm bản đồ vẽ tay,\\nvà rất nhiều chỗ còn trống."),
    ];

    /// <summary>
    /// Each piece brings its own break at the front, so it can be put straight after a sentence,
    /// and the text that follows it must start with a break again. SWORD, for one, reads: two lines
    /// of its own, Near, Single, then the line on who it is for. The bow has its own wording for
    /// the rhythm, since neither Single nor Double fits it.
    /// </summary>
    const string Near = "\\nTầm với: gần.", Longer = "\\nTầm với: dài hơn kiếm.", Far = "\\nTầm với: xa.", Farthest = "\\nTầm với: xa nhất.",
        Single = "\\nNhịp đánh: một đòn mỗi giây.", Double = "\\nNhịp đánh: hai đòn nhẹ mỗi giây.";

    /// <summary>Weapon and armour words of the creation screen: title, explanation.</summary>
    static readonly (string Key, string Europe, string Title, string Body)[] Gear =
    [
        ("SWORD", "", "Kiếm", "Nhẹ và nhanh, một tay.\\nTay kia có thể cầm Khiên." + Near + Single + "\\nDành cho người học kiếm thuật."),
        ("BLADE", "", "Đao",
            "Chém mạnh hơn kiếm một chút, một tay.\\nTay kia có thể cầm Khiên." + Near + Single + "\\nDành cho người học kiếm thuật."),
        ("SPEAR", "", "Thương",
            "Vươn xa, đâm mạnh, hai tay.\\nHợp với người thích tiến lên." + Longer + Single + "\\nDành cho người học thương thuật."),
        ("TBLADE", "", "Đại Đao", "Nặng nhất và đau nhất, hai tay.\\nMột nhát là đủ." + Longer + Single + "\\nDành cho người học thương thuật."),
        ("BOW", "", "Cung",
            "Đánh từ xa.\\nĐừng để ai lại gần." + Farthest + "\\nNhịp đánh: chậm hơn kiếm một chút.\\nDành cho người học cung thuật."),
        ("ONEHANDSWORD", "EU_", "Kiếm Một Tay", "Vững vàng bên một tấm Khiên." + Near + Single + "\\nVũ khí của Chiến Binh.\\n" + Warrior),
        ("TWOHANDSWORD", "EU_", "Đại Kiếm Hai Tay", "Một lưỡi thép dài bằng chủ nhân." + Longer + Single + "\\nVũ khí của Chiến Binh.\\n" + Warrior),
        ("DUELAXE", "EU_", "Song rìu", "Hai lưỡi, không phút nghỉ." + Near + Double + "\\nVũ khí của Chiến Binh.\\n" + Warrior),
        ("CROSSBOW", "EU_", "Nỏ (Hai tay)", "Bắn xa và nặng." + Farthest + Single + "\\nVũ khí của Đạo Chích.\\n" + Rogue),
        ("DAGGER", "EU_", "Song Đoản Đao", "Hai nhát, chí mạng cao." + Near + Double + "\\nVũ khí của Đạo Chích.\\n" + Rogue),
        ("TWOHANDSTAFF", "EU_", "Quyền Trượng (Hai tay)", "Lửa, sét và đất nghe lời nó." + Far + Single + "\\nVũ khí của Pháp Sư.\\n" + Wizard),
        ("DARKSTAFF", "EU_", "Trượng hắc ám", "Lời nguyền và bóng tối." + Far + Single + "\\nVũ khí của Thuật Sĩ.\\n" + Warlock),
        ("HARP", "EU_", "Đàn Hạc (Hai tay)", "Khúc nhạc giúp cả đội đi nhanh hơn." + Far + Single + "\\nVũ khí của Nhạc Công.\\n" + Bard),
        ("ONEHANDSTAFF", "EU_", "Trượng Mục Sư (Một tay)", "Chữa lành và ban phước." + Far + Single + "\\nVũ khí của Mục Sư.\\n" + Cleric),
        ("HEAVY_ARMOR", "", "Giáp Nặng", "Chống đòn vật lý tốt nhất.\\nYếu hơn trước phép thuật."),
        ("LIGHT_ARMOR", "", "Giáp Nhẹ", "Cân bằng và dễ né đòn."),
        ("CLOTHES", "", "Đạo Bào", "Chống phép thuật tốt nhất.\\nNhẹ như không mặc gì."),
    ];

    /// <summary>
    /// Turns the three tables into key and text pairs: first the labels, then gear, looks, and last
    /// the second set of armour keys for Europe. Nothing here looks for duplicate keys, so a new
    /// row must not repeat a key that another loop already makes. As an iterator it does no work
    /// until Texts spreads it.
    /// </summary>
    static IEnumerable<UiText> Build()
    {
        // These texts pass through unchanged; only the key gets its prefix.
        foreach (var (key, text) in Labels) yield return new() { key = "UIO_" + key, text = text };
        // Each row gives two entries, so the 17 rows make 34.
        foreach (var (key, europe, title, body) in Gear)
        {
            // Only the title key carries the "EU_" of the western weapons: HARP gives
            // UIO_NEWCHAR_STT_EU_HARP.
            yield return new() { key = $"UIO_NEWCHAR_STT_{europe}{key}", text = title };
            // The explanation key leaves the country out, so HARP gives
            // UIO_NEWCHAR_EXPLANATION_HARP. The first word of a Gear row must therefore be unique
            // over both countries, or two explanations would share a key.
            yield return new() { key = "UIO_NEWCHAR_EXPLANATION_" + key, text = body };
        }
        // Each look gets four sets of keys, for man and woman in both countries, all with the same
        // name and story. The words can differ by country: one row gives MAN_FIGHTER and
        // FEMALE_FIGHTER, but EU_MAN_WARRIOR and EU_FEMALE_WARRIOR. Three looks make 24 entries.
        foreach (var (east, west, name, story) in Looks)
            foreach (string who in new[] { "MAN_" + east, "FEMALE_" + east, "EU_MAN_" + west, "EU_FEMALE_" + west })
            {
                // The name's key has no STT in it, unlike the titles of the gear.
                yield return new() { key = "UIO_NEWCHAR_" + who, text = name };
                // Here EXPLANATION comes at the end of the key, while for gear it stands before
                // the name. The usual looks in Labels follow the same pattern, as in
                // UIO_NEWCHAR_MAN_WANDERER_EXPLANATION.
                yield return new() { key = $"UIO_NEWCHAR_{who}_EXPLANATION", text = story };
            }
        // Europe has its own keys for the same three classes
        foreach (var (key, plain) in new[] { ("EU_HEAVY_ARMOR", "HEAVY_ARMOR"), ("EU_LIGHT_ARMOR", "LIGHT_ARMOR"), ("EU_ROBE", "CLOTHES") })
        {
            // Looks the row up by its plain key, so the words are kept once for both countries.
            // First throws when no row matches: renaming CLOTHES in Gear without changing the pair
            // above would stop the whole type from initialising, not just lose a text.
            var g = Gear.First(o => o.Key == plain);
            // The key comes from the pair and not from the row, because the names differ by more
            // than a prefix: EU_ROBE takes its title from CLOTHES.
            yield return new() { key = "UIO_NEWCHAR_STT_" + key, text = g.Title };
            // Unlike the weapons, these explanations do have "EU_" in their keys, so they do not
            // clash with the plain ones made from Gear.
            yield return new() { key = "UIO_NEWCHAR_EXPLANATION_" + key, text = g.Body };
        }
    }

    /// <summary>
    /// Runs Build once and keeps the result. It has to stay below Looks, Labels and Gear: above
    /// them it would find a table still null, and the type would fail to initialise.
    /// </summary>
    public static readonly UiText[] Texts = [.. Build()];
    public static readonly string[] Servers = ["Orvane"];
}
