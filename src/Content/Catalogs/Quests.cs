namespace GameData;

/// <summary>
/// Two short stories for the start, one a people: from the smith's table through the town, out of the gate, and up to the great cat.
/// </summary>
public static class Quests
{
    /// <summary>Of a talk, which two clicks in the journal may finish: what as many monsters bring.</summary>
    const int Talk = 2;

    /// <summary>A hero who comes late finds many talks at once.</summary>
    const int MostGoldForTalk = 10_000;

    /// <summary>So many monsters of his level a usual hunt wants.</summary>
    static float Prey(int level) => MathF.Min(7.5f + 0.65f * level, 15);

    /// <summary>Of what a usual hunt asks for. A boss is as much, and so is whoever has no packs all over the land.</summary>
    static float Work(int level, int mob, int count) =>
        Monsters.Find(mob) is { Roams: true } kind ? count * Curve.Exp(kind.level) / (Prey(level) * Curve.Exp(level)) : 1;

    /// <summary>
    /// A usual hunt brings a quarter of the way to the next level, a third of its skill points, some gold; one with more to do brings more.
    /// </summary>
    public static Quest New(int race, int id, string code, string title, int level, string giver, string deliver, string goal, string offer,
        string wait, string thanks, int after = 0, int mob = 0, int count = 0)
    {
        float work = Work(level, mob, count);
        return new()
        {
            id = id, code = $"QNO_{Weapons.Mark(race)}_{code}", title = title, minLevel = level, race = race, prereqQuestId = after,
            giverNpcCode = $"NPC_{Weapons.Mark(race)}_{giver}", deliverNpcCode = $"NPC_{Weapons.Mark(race)}_{deliver}",
            questType = mob > 0 ? "kill" : "talk", targetMobId = mob, targetCount = count, objectiveText = goal, offerDialogue = offer,
            progressDialogue = wait, completeDialogue = thanks,
            expReward = mob > 0 ? (int)(work * Curve.ExpToNext(level) / 4) : Talk * Curve.Exp(level),
            spReward = mob > 0 ? 400 * (int)MathF.Ceiling(work * Math.Max(2 + level / 3, (int)Curve.SkillPoints(level) / 3)) : 400,
            goldReward = mob > 0 ? 100 * (int)(work * Math.Max(80 * level, 4 * level * level)) : Math.Min(Talk * Curve.Gold(level), MostGoldForTalk),
        };
    }

    public static Reward[] Give(params (string Code, int Count)[] things) => [.. things.Select(t => new Reward
    {
        itemId = Items.Get("ITEM_" + t.Code).id, count = t.Count
    })];

    public static readonly Quest[] All =
    [
        // Trường An
        New(0, 301, "SMITH_LETTER", "Thư của Thợ rèn", 1, "SMITH", "ARMOR", "Mang lá thư của thợ rèn tới Tiệm Giáp Trụ, ngay cạnh lò rèn.",
            "Mới tới à? Tốt. Lò đang đỏ, tôi không rời tay được. Mang giúp lá thư này cho bà bán giáp. Bà ấy làm bộ khó tính thôi.",
            "Tiệm Giáp Trụ ở ngay bên cạnh, về phía đài phun nước. Thư còn ấm đấy.",
            "Lão ấy lại quên ăn trưa, viết thư xin bánh bao! Cảm ơn cháu. Chìa tay ra nào: chiếc nhẫn này hợp với cháu lắm.") with
        {
            itemRewards = Give(("CH_RING_01_A", 1), ("ETC_HP_POTION_01", 10), ("ETC_MP_POTION_01", 10))
        },
        New(0, 302, "LOST_CHILD", "Đứa trẻ đi lạc", 2, "GROCERY", "SOLDIER_SO", "Hỏi Vệ Binh ở cổng nam về đứa trẻ đi lạc.",
            "Thằng Tí nhà tôi lại trốn đi xem cáo! Bạn hỏi giúp anh lính ở cổng nam nhé? Nó thích cái mũ của anh ấy.",
            "Cổng nam, người đội mũ đỏ. Nhanh giúp tôi!",
            "Thằng bé? Nó ngủ trong chòi gác của tôi, ôm cây thương gỗ. Nhưng nó kể một chuyện lạ: lũ chồn ngoài kia không còn sợ người nữa.") with
        {
            itemRewards = Give(("ETC_SCROLL_RETURN_01", 3))
        },
        New(0, 303, "ARMOUR_HIDES", "Tìm nguyên liệu chế giáp", 1, "ARMOR", "ARMOR", "Ra khỏi cổng nam và hạ 8 Chồn Già trên thảo nguyên.",
            "Chồn Già phá kho da của ta ba đêm liền. Cháu ra thảo nguyên dạy chúng phép lịch sự đi, rồi ta làm cho cháu một món.",
            "Tám con là đủ. Chúng nhát lắm, khi có một mình.",
            "Cháu về rồi, còn nguyên vẹn! Ta xâu nanh chồn thành sợi dây này. Đeo vào đi, chúng sẽ kiêng mặt cháu.", 301, 1101, 8) with
        {
            itemRewards = Give(("CH_NECKLACE_01_A", 1))
        },
        New(0, 304, "BIGGER_BAG", "Mở rộng Túi đồ", 4, "GROCERY", "GROCERY", "Hạ 10 Khỉ Trộm Túi để lấy lại những chiếc túi bị mất.",
            "Lũ khỉ khuân mất cả xe túi vải của tôi, mỗi con một túi, vác trên vai như đi chợ về! Lấy lại được thì bạn giữ một cái, cái to nhất!",
            "Sau đồi cỏ. Con nào chào bạn bằng cái túi thì né đi rồi hẵng chào lại.",
            "Túi của tôi! À không, túi của bạn. Đây, thêm mười ngăn. Đừng nhét cá vào đấy.", 302, 1113, 10) with
        {
            invSlotExpansion = 10
        },
        New(0, 305, "WATER_VENOM", "Độc tố Thủy Quỷ", 7, "POTION", "POTION", "Hạ 12 Thủy Quỷ Nô bên đầm lầy.",
            "Nước giếng có vị sắt. Tôi đã thử: đó là nọc của Thủy Quỷ Nô. Nếu chúng còn ở đầm, cả thành sẽ ốm trước mùa gặt.",
            "Đi theo mép nước, đừng uống. Nhất là đừng uống.",
            "Giếng lại trong rồi. Tôi vừa nấu ấm trà đầu tiên sau nhiều ngày. Cốc này của bạn.", 303, 1104, 12) with
        {
            itemRewards = Give(("ETC_CURE_ALL_01", 10), ("ETC_HP_POTION_01", 20))
        },
        New(0, 351, "EXPLORER_STONE", "Viên đá Nhà thám hiểm", 9, "GROCERY", "SMITH", "Mang viên đá ấm tới Tiệm Vũ Khí.",
            "Một nhà thám hiểm trả tiền trọ bằng viên đá này. Đêm qua nó tự dời từ kệ trên xuống kệ dưới. Thợ rèn hiểu đá, bạn đem qua giúp nhé?",
            "Lò rèn, bên kia quảng trường. Nếu nó cựa mình, cứ hát ru.",
            "Ấm thế này... Đây đâu phải đá, đây là trứng! Trứng Thạch Quỷ. Để nó cạnh lò cho ngủ. Nhưng nếu có một quả, thì trên núi có cả ổ.",
            305) with
        {
            itemRewards = Give(("ETC_HP_POTION_01", 20), ("ETC_MP_POTION_01", 20))
        },
        New(0, 352, "STONE_NEST", "Quét sạch Thạch Quỷ", 9, "SMITH", "SMITH", "Hạ 12 Tiểu Thạch Quỷ trên núi phía bắc.",
            "Cả ổ đã nở. Tiểu Thạch Quỷ lăn xuống đường và cười khanh khách mỗi khi có xe đổ. Đáng yêu lắm, trừ phi bạn là cái xe.",
            "Đi về phía bắc. Chúng rủ chơi lăn dốc thì đừng nhận lời.",
            "Đường thông rồi! Còn quả trứng cạnh lò vừa nở sáng nay. Nó ăn than, và đã biết thổi lửa. Tôi nhận nó làm thợ phụ.", 351, 1106, 12) with
        {
            itemRewards = Give(("ETC_ARCHEMY_REINFORCE_RECIPE_ARMOR_B", 2))
        },
        New(0, 308, "BANDIT_MAP", "Bản đồ tác chiến Sơn Tặc", 12, "SOLDIER_SO", "SOLDIER_SO", "Hạ 15 Hắc Đạo Tặc và tìm tấm bản đồ của chúng.",
            "Bọn cướp biết giờ đổi gác của chúng tôi. Chúng có bản đồ. Tôi không thể bỏ cổng, nhưng bạn thì đi được.",
            "Trại của chúng ở phía đông bắc. Nhìn khói mà tìm.",
            "Đúng là nét vẽ của một người trong thành... Cảm ơn bạn. Đêm nay chúng tôi đổi giờ gác.", 305, 1107, 15) with
        {
            itemRewards = Give(("ETC_MOVE_SPEED_UP_100", 2))
        },
        New(0, 307, "STONE_RIOT", "Dẹp loạn Thạch Quỷ", 14, "SMITH", "SMITH", "Hạ 15 Thạch Quỷ trên Bắc Mang Sơn.",
            "Đá trên núi đứng dậy và chặn đường chở quặng. Không quặng, không kiếm. Bạn hiểu chứ?", "Đánh vào khớp. Đá cũng có khớp.",
            "Nghe kìa, xe quặng đang về! Món quà tôi hứa với bạn đang nằm trong lò.", 305, 1109, 15) with
        {
            itemRewards = Give(("ETC_ARCHEMY_REINFORCE_RECIPE_WEAPON_B", 3))
        },
        New(0, 353, "SPIDER_SILK", "Lụa của nhện", 16, "ARMOR", "ARMOR", "Hạ 15 Bạch Diện Nhện để lấy tơ.",
            "Tơ của Bạch Diện Nhện nhẹ hơn lụa và dai hơn da. Ta đã hỏi mua đàng hoàng. Chúng trả lời bằng cách treo ngược con lừa của ta lên cây.",
            "Chúng ở phía tây. Thấy con lừa nào treo ngược thì đỡ nó xuống giúp ta.",
            "Đủ tơ cho cả mùa đông! Con lừa cũng về rồi, từ nay nó không sợ độ cao nữa. Đôi khuyên này ta treo bằng chính sợi tơ ấy.", 307, 1110,
            15) with
        {
            itemRewards = Give(("CH_EARRING_03_A", 1))
        },
        New(0, 309, "TIGER_BOSS", "Săn Bạch Hổ", 18, "SMITH", "SMITH", "Hạ Bạch Hổ Mẫu trên Hổ Huyệt Sơn.",
            "Giờ thì bạn biết vì sao lũ chồn không còn sợ người: chúng sợ thứ khác hơn. Bạch Hổ Mẫu đã xuống núi.",
            "Nó có hai con nhỏ. Nghe tiếng chúng trước khi thấy nó.",
            "Cả thành nghe thấy tiếng gầm cuối cùng. Cầm lấy. Sợi dây này tôi rèn từ ngày bạn mang lá thư đầu tiên.", 307, 5872, 1) with
        {
            itemRewards = Give(("CH_NECKLACE_03_A_RARE", 1))
        },

        // Constantinople
        New(1, 311, "FIRST_ERRAND", "Thư của Thợ rèn", 1, "SMITH", "ARMOR", "Mang lá thư của thợ rèn tới Tiệm Giáp Trụ, bên kia quảng trường.",
            "Vừa xuống tàu hả? Chân còn lảo đảo kìa. Đi một vòng cho quen đất: đưa thư này cho bà bán giáp.",
            "Bên kia cây cột lớn. Nghe tiếng kéo cắt da là tới.",
            "Thư tình ư? Không, hóa đơn! Bốn mươi năm rồi vẫn thế. Chìa tay ra nào: chiếc nhẫn này hợp với cháu lắm.") with
        {
            itemRewards = Give(("EU_RING_01_A", 1), ("ETC_HP_POTION_01", 10), ("ETC_MP_POTION_01", 10))
        },
        New(1, 312, "GATE_GUARD", "Bánh mì nóng cho Vệ Binh", 2, "GROCERY", "SOLDIER_SO", "Mang bánh mì nóng cho Vệ Binh ở cổng nam.",
            "Anh lính cổng nam đứng từ nửa đêm. Mang cho anh ấy ổ bánh này khi còn nóng nhé? Ăn vụng tôi biết đấy.",
            "Cổng nam. Bánh nguội là tôi giận.",
            "Ôi, còn nóng! Bạn cứu đời tôi. Đổi lại, một lời khuyên: đồng cỏ trông hiền lành, nhưng dê ở đó biết húc.") with
        {
            itemRewards = Give(("ETC_SCROLL_RETURN_01", 3))
        },
        New(1, 313, "LOST_SADDLE", "Tìm lại yên ngựa", 4, "STABLE", "STABLE", "Hạ 10 Heo Sọc và tìm lại chiếc yên bị tha mất.",
            "Heo con! Chúng ăn dây cương, ăn giỏ, và đêm qua tha luôn cái yên. Ngựa của tôi ngượng không dám ra ngoài.",
            "Trên đồi phía bắc, chỗ đất bị ủi tung.",
            "Còn đủ bàn đạp! Con ngựa xám hết hờn rồi. Cầm lấy chiếc khuyên này, nó rơi ra từ túi yên và chẳng ai nhận.", 462, 1212, 10) with
        {
            itemRewards = Give(("EU_EARRING_01_A", 1))
        },
        New(1, 306, "BIGGER_BAG", "Mở rộng Túi đồ", 5, "GROCERY", "GROCERY", "Hạ 14 Mục Tích Quỷ để lấy lại những chiếc túi bị mất.",
            "Cả thùng túi da mới về, quay lưng một cái là quỷ khuân mất! Lấy lại được, cái to nhất là của bạn.",
            "Chúng trốn trong bóng cây. Mắt chúng sáng như đồng xu.",
            "Tốt quá! Đây, thêm mười ngăn. Ngăn cuối có mùi pho mát, lỗi của tôi.", 312, 1203, 14) with
        {
            invSlotExpansion = 10
        },
        New(1, 315, "HOLY_WATER", "Tìm Nước Thánh", 7, "POTION", "POTION", "Hạ 12 Sói Xám quanh con suối cũ.",
            "Con suối trên đồi chữa được sốt. Nhưng bầy sói nằm ngay đó, và trẻ con trong thành đang sốt.",
            "Chúng đi thành bầy. Đừng để chúng vòng ra sau lưng.",
            "Nghe không? Tiếng trẻ con cãi nhau. Âm thanh đẹp nhất tuần này.", 313, 1204, 12) with
        {
            itemRewards = Give(("ETC_CURE_ALL_01", 10), ("ETC_HP_POTION_01", 20))
        },
        New(1, 361, "HERB_GARDEN", "Càng trong vườn thuốc", 8, "POTION", "POTION", "Hạ 12 Bò Cạp Độc trong vườn thuốc ngoài thành.",
            "Trẻ con khỏi sốt, thì người hái thuốc lại bị chích. Bò cạp ngủ dưới lá bạc hà, và chúng ghét bị đánh thức.",
            "Dẫm mạnh chân khi đi. Chúng thích được báo trước.",
            "Giỏ bạc hà đầy đầu tiên của năm! Người hái thuốc gửi bạn lời cảm ơn. Anh ấy nói đứng, vì chưa ngồi được.", 315, 1205, 12) with
        {
            itemRewards = Give(("ETC_HP_POTION_01", 20), ("ETC_MP_POTION_01", 20))
        },
        New(1, 318, "DESERT_RAIDERS", "Bọn cướp trên đường buôn", 11, "SOLDIER_SO", "SOLDIER_SO", "Hạ 15 Ám Tặc Sa Mạc trên đường buôn.",
            "Ba đoàn xe không về. Tôi tìm thấy một chiếc giày trẻ con trên đường. Xin bạn, đi đi.", "Họ che mặt, nhưng không che được dấu chân.",
            "Đoàn xe về rồi, đủ người! Đứa bé mất giày gửi bạn viên bi này. Nó bảo đó là kho báu.", 315, 1206, 15) with
        {
            itemRewards = Give(("ETC_MOVE_SPEED_UP_100", 2))
        },
        New(1, 362, "BOAR_BANQUET", "Bữa tiệc của heo rừng", 13, "GROCERY", "GROCERY", "Hạ 15 Heo Rừng quanh những ruộng lúa mì.",
            "Đường buôn yên rồi, nhưng lúa mì thì không về tới cối xay. Heo rừng ăn hết ngoài ruộng, ăn cả bù nhìn. Bù nhìn mặc áo cũ của tôi!",
            "Tìm chỗ lúa nằm rạp. Nghe ợ là đúng chỗ.",
            "Mẻ bánh đầu mùa đây! Bạn có thấy cái áo không? Thôi, con heo nào mặc vừa thì cứ để nó mặc.", 318, 1207, 15) with
        {
            itemRewards = Give(("ETC_ARCHEMY_REINFORCE_RECIPE_ARMOR_B", 2))
        },
        New(1, 363, "SAND_BREAD", "Cát trong bánh mì", 15, "GROCERY", "POTION", "Mang nắm cát lạ tới Tiệm Dược Phẩm.",
            "Sáng nào bột của tôi cũng đầy cát, dù cửa đóng kín. Khách bảo bánh giòn. Đem nắm cát này cho tiệm dược phẩm xem giúp tôi.",
            "Tiệm Dược Phẩm. Nắm chặt tay, cát này hay tìm đường về.",
            "Thấy không, nó xoay theo ngón tay tôi! Cát này đang nghe ai đó gọi. Có người ngoài kia tập gọi gió, và gọi nhầm cửa sổ.", 362) with
        {
            itemRewards = Give(("ETC_SCROLL_RETURN_01", 3), ("ETC_CURE_ALL_01", 10))
        },
        New(1, 364, "WIND_CALLERS", "Những kẻ gọi gió", 17, "POTION", "POTION", "Hạ 15 Thổ Đạo Sĩ trên những ngọn đồi phía bắc.",
            "Các Thổ Đạo Sĩ gọi gió để đào khu di tích khỏi lớp cát. Tôi tò mò lắm. Nhưng thứ gì được chôn kỹ đến thế thì nên để yên.",
            "Đừng đứng ngược gió. Với họ thì hướng nào cũng ngược.",
            "Trời lặng rồi, nhưng muộn mất một ngày: cát đã trôi khỏi những bức tượng. Thợ rèn vừa thấy một bức chớp mắt.", 363, 1209, 15) with
        {
            itemRewards = Give(("EU_EARRING_03_A", 1))
        },
        New(1, 317, "DEATH_CANYON", "Khe núi Tử Thần", 18, "SMITH", "SMITH", "Hạ 15 Thạch Binh trong khu di tích.",
            "Những bức tượng trong di tích bước xuống khỏi bệ. Người xưa đặt chúng ở đó để canh một thứ. Thứ ấy chắc đã thức.",
            "Đánh vào chỗ nứt. Thời gian đã làm một nửa việc cho bạn.",
            "Vậy là chúng canh con sư tử... Nghỉ một đêm đi. Ngày mai tôi mài kiếm cho bạn.", 318, 1210, 15) with
        {
            itemRewards = Give(("ETC_ARCHEMY_REINFORCE_RECIPE_WEAPON_B", 3))
        },
        New(1, 319, "LION_BOSS", "Sư Tử Vương", 18, "SMITH", "SMITH", "Hạ Sư Tử Vương bên kia di tích.",
            "Cả đồng cỏ im bặt khi nó đi qua. Hãy về cho lành lặn.",
            "Bờm của nó bắt nắng. Bạn sẽ thấy nó từ xa, và nó cũng thấy bạn.",
            "Tôi nghe chuông nhà thờ tự ngân. Của bạn đây: sợi dây chuyền đẹp nhất đời tôi. Đừng dùng nó buộc bao bột.", 317, 5873, 1) with
        {
            itemRewards = Give(("EU_NECKLACE_03_A_RARE", 1))
        },

        .. MeadowQuests.All, .. ErrandQuests.All,
        .. SongQuests.All, .. RoadQuests.All, .. WishQuests.All, .. BossQuests.All,
        .. LandQuests.All,
    ];
}
