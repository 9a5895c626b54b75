/*
 * Builds the quests of the towns along the trade road as one table, written out as calls to a
 * small helper. The helper passes the common fields to Quests.New, then replaces code, race and
 * rewards on a copy of the result, and a few entries change one more field on top of that. Entries
 * refer to each other by quest id, to townspeople by code and to monsters by number, so a change
 * here must agree with those catalogs. CatalogCheck.Story tests these ties for the quests in
 * Quests.All.
 */
namespace GameData;

/// <summary>
/// Stories along the trade road, one a town, for both peoples: old soldiers in the sand, jade that vanishes, and riders who flee from something
/// worse.
/// </summary>
public static class RoadQuests
{
    /// <summary>
    /// Giver and deliverer get the town's number in front, so city 2 with "SOLDIER_SO" asks for the
    /// person "2_SOLDIER_SO", and both ends of a quest lie in one town. New is handed the town's
    /// own race, but the with block then sets -1, which the checks read as open to both peoples.
    /// The town letters in the code keep names used in several towns, such as BIGGER_BAG, apart. An
    /// after of 0 means no earlier quest is needed, and mob 0 means nothing to kill. Gifts left out
    /// arrive as an empty array, not as null.
    /// </summary>
    internal static Quest Road(int city, int id, string code, string title, int level, string giver, string deliver, string goal, string offer,
        string wait,
        string thanks, int after = 0, int mob = 0, int count = 0, params (string, int)[] gifts) => Quests.New(Cities.Get(city).race, id, code, title,
        level, $"{city}_{giver}", $"{city}_{deliver}", goal, offer, wait, thanks, after, mob, count) with
        {
            // The quest book sorts by it
            code = $"QNO_{city switch { Towns.Donwhang => "WC", Towns.Hotan => "KT", Towns.Desert => "TK", _ => "CA" }}_{code}",
            race = -1,
            itemRewards = Quests.Give(gifts)
        };

    /// <summary>
    /// Each town's story is a chain through after: 321, 322, 323 and so on up to 326, with levels
    /// rising from 20 to 30. Side quests such as 337 hang on a link without carrying the chain
    /// further, and the three bag quests stand alone with after 0. A predecessor must have the same
    /// race value and no higher level. Talk quests skip mob and count, so their gifts must be
    /// named, or the first pair would land in an int parameter. Codes end in BOSS exactly where the
    /// target is a boss. Gifts must suit both peoples, since race is -1.
    /// </summary>
    public static readonly Quest[] All =
    [
        // Đôn Hoàng
        Road(2, 328, "GATE_PASSWORD", "Mật khẩu của cổng nam", 20, "SOLDIER_SO", "SOLDIER_SO", "Nhớ mật khẩu rồi nói lại cho Vệ Binh cổng nam.",
            "Mới tới Đôn Hoàng à? Ban đêm ở đây, ai quên mật khẩu thì ngủ ngoài cát. Hôm nay là: \"Lạc đà không biết hát\". Nhẩm một lần đi, rồi "
            + "nói lại tôi nghe.", "Nào, tôi nghe đây. Mật khẩu là gì?",
            "\"Lạc đà không biết hát.\" Đúng rồi! Vào đi. Có điều con lạc đà phía sau bạn vừa nghe hết, và nó đang lấy hơi... Cầm lấy. Mai phải đổi "
            + "mật khẩu thôi.", gifts: [("ETC_SCROLL_RETURN_01", 3), ("ETC_HP_POTION_02", 10)]),
        Road(2, 321, "SAND_DRUMS", "Tiếng trống trong cát", 20, "GROCERY", "SOLDIER_EM", "Hỏi Vệ Binh ở cổng bắc về tiếng trống ban đêm.",
            "Khách của tôi không ngủ được. Đêm nào cũng có tiếng trống dưới cồn cát. Bạn hỏi giúp anh lính cổng bắc nhé? Anh ấy cũng không ngủ, "
            + "nhưng được trả lương.", "Cổng bắc. Nghe tiếng ngáp mà tìm.",
            "Trống hả? Tôi đếm rồi: đúng nhịp đổi gác, kiểu của ba trăm năm trước. Không ai gõ trống kiểu ấy nữa. Không ai còn sống.",
            gifts: [("ETC_SCROLL_RETURN_01", 5), ("ETC_HP_POTION_02", 20)]),
        Road(2, 322, "GHOST_WATCH", "Phiên gác ba trăm năm", 22, "SOLDIER_EM", "SOLDIER_EM", "Hạ 15 Âm Binh Hung Nô trong sa mạc Gobi.",
            "Đêm qua họ đến tận chân tường và hỏi mật khẩu. Tôi đáp đại \"bánh bao\". Sai rồi. Giúp tôi giữ cổng với.",
            "Họ đi thành hàng, như ngày xưa. Đánh vào người cầm cờ trước.",
            "Yên tĩnh quá, tôi nghe được cả cát chảy. Một người lính ma đã chào tôi trước khi tan đi. Tôi chào lại, tất nhiên.", 321, 1301, 15,
            ("ETC_ARCHEMY_REINFORCE_RECIPE_ARMOR_B", 3)),
        Road(2, 323, "LAST_ORDER_BOSS", "Mệnh lệnh cuối cùng", 24, "SOLDIER_EM", "GUILD", "Hạ Âm Binh Thống Lĩnh và báo tin cho Quản lý Bang hội.",
            "Tướng của họ vẫn chờ lệnh rút quân, mà lệnh thì lạc giữa đường. Hãy đến nói với ông ấy: chiến tranh hết rồi.",
            "Ông ấy đứng nơi cát không bao giờ lấp dấu chân.",
            "Bức thư này nằm trong kho của chúng tôi ba trăm năm: \"Về nhà đi\". Chúng tôi giao chậm một chút. Cảm ơn bạn đã giao giúp.", 322, 5871,
            1, ("ETC_HWAN_POTION_01", 3), ("MALL_RESURRECTION_100P", 1), ("ETC_TALISMAN_01", 1)),
        Road(2, 324, "RIDERLESS", "Ngựa không người cưỡi", 26, "STABLE", "STABLE", "Hạ 15 Ác Ma Mã trên đường buôn.",
            "Khi đoàn quân ma tan đi, ngựa của họ ở lại. Chúng không ăn cỏ. Chúng ăn yên cương, và hôm qua suýt ăn cả mũ của tôi.",
            "Đừng đứng sau lưng chúng. Với ngựa nào cũng thế thôi.",
            "Một con đã cúi đầu cho tôi gỡ hàm thiếc. Dưới lớp lửa, nó chỉ là con ngựa mệt. Chúc bạn đi đường nhẹ chân.", 323, 1302, 15,
            ("ETC_MOVE_SPEED_UP_100", 3)),
        Road(2, 325, "SILENT_SPRING", "Con suối im lặng", 28, "POTION", "POTION", "Hạ 12 Bạch Nhân Tuyết trên Dãy Kỳ Liên Sơn.",
            "Nước của thành chảy từ tuyết trên núi. Ba ngày nay suối im. Tôi lên xem và gặp một bàn chân. Chỉ thấy bàn chân thôi, vì nó to quá.",
            "Chúng ném tuyết. Nghe thì vui, cho đến quả đầu tiên.",
            "Nước về rồi, lạnh buốt răng! Nhưng lũ vượn tuyết xây đập để làm gì? Có kẻ nào đó sai chúng.", 324, 1303, 12, ("ETC_ALL_POTION_02", 20),
            ("ETC_CURE_ALL_02", 20)),
        Road(2, 326, "SNOW_KING_BOSS", "Vua trên đỉnh tuyết", 30, "POTION", "GROCERY", "Hạ Tuyết Nhân Vương rồi báo tin vui cho Tiệm Tạp Hóa.",
            "Kẻ ấy ngồi trên đầu nguồn như ngồi trên ngai. Cả thành khát vì một cái mông! Xin lỗi, tôi giận quá.",
            "Mang áo ấm. Và đừng ngồi xuống đâu cả.",
            "Nghe không? Suối hát cả đêm, khách của tôi ngủ như trẻ con. Phòng đẹp nhất luôn dành cho bạn, không lấy tiền. Gần như không.", 325,
            14936, 1, ("ETC_ARCHEMY_REINFORCE_RECIPE_WEAPON_B", 6), ("ETC_ARCHEMY_MAGICSTONE_LUCK_04", 1), ("ETC_TALISMAN_05", 1)),
        Road(2, 327, "BIGGER_BAG", "Mở rộng Túi đồ", 30, "GROCERY", "GROCERY", "Hạ 12 Bạch Nhân Tuyết để lấy lại những chiếc túi bị mất.",
            "Lũ vượn tuyết cướp cả chuyến túi da của tôi để đội đầu cho ấm. Mùa sau chúng sẽ đòi cả găng tay! Lấy lại giúp tôi nhé?",
            "Con nào đội túi thì chạy chậm hơn: nó không thấy đường.",
            "Còn nguyên, chỉ hơi có mùi vượn. Tôi khâu thêm bốn ngăn vào túi của bạn. Ngăn thứ ba thơm nhất.", 0, 1303, 12) with
        {
            invSlotExpansion = 4
        },

        // Hòa Điền
        Road(5, 331, "WEEPING_JADE", "Viên ngọc biết khóc", 32, "SPECIAL", "POTION", "Mang viên ngọc ướt tới Tiệm Dược Phẩm.",
            "Bốn mươi năm bán ngọc, lần đầu tôi thấy một viên biết khóc. Lau khô, nó lại ướt. Khách sợ chạy hết. Đem cho thầy thuốc xem giúp tôi.",
            "Cầm bằng hai tay. Và nếu được, an ủi nó một câu.",
            "Không phải nước mắt, là tuyết tan. Viên ngọc này vừa bị mang xuống từ rất cao. Mà kẻ mang nó có lông đen.",
            gifts: [("ETC_HP_POTION_03", 20), ("ETC_MP_POTION_03", 20)]),
        Road(5, 337, "FURRY_GUEST", "Khách trọ lông lá", 34, "GROCERY", "STABLE", "Hỏi Chủ Chuồng Ngựa về người khách ở phòng số bảy.",
            "Phòng số bảy trả tiền bằng ngọc, đi chân đất, và để lại lông đen đầy bồn tắm. Hỏi giúp tôi chủ chuồng ngựa xem hắn đi hướng nào nhé?",
            "Chuồng ngựa. Tôi còn phải cọ cái bồn.",
            "Hắn chê giường mềm, xuống ngủ cùng lạc đà, rồi đi về phía núi tuyết trước bình minh. Lạc đà của tôi nhớ hắn lắm.", 331,
            gifts: [("ETC_SCROLL_RETURN_01", 5), ("ETC_CURE_ALL_02", 10)]),
        Road(5, 332, "BLACK_SNOW", "Dấu chân đen", 35, "POTION", "SPECIAL", "Hạ 15 Tà Nhân Tuyết và báo cho Tiệm Đặc Sản.",
            "Lũ vượn đen đào ngọc trên núi, nhưng chúng có biết đeo đâu. Chúng đem nộp cho ai đó dưới cát. Hãy chặn chúng lại.",
            "Đi ngược gió. Bạn sẽ ngửi thấy chúng trước.",
            "Ba giỏ ngọc, còn nguyên! Tôi đã xin lỗi từng viên. Nhưng nhìn này: trên giỏ có vết răng. Răng của thứ gì thế nhỉ?", 331, 1304, 15,
            ("ETC_ARCHEMY_REINFORCE_PROB_UP_A_05", 3)),
        Road(5, 338, "GNAWED_LOCK", "Tiếng gặm dưới sàn", 37, "WAREHOUSE", "SMITH", "Mang chiếc ổ khóa tới Tiệm Vũ Khí.",
            "Kho mất ba hòm ngọc mà khóa còn nguyên. Đêm đến, dưới sàn có tiếng gặm. Thợ rèn làm ổ khóa này, đem về hỏi ông ấy giúp tôi.",
            "Lò rèn. Đi nhẹ chân, sàn kho đang mỏng dần.",
            "Khóa của tôi tốt lắm, không ai mở được! Nhưng lật lại xem: vết răng. Thứ gì gặm được thép này thì cũng gặm được cái... Đe của tôi đâu?",
            332, gifts: [("ETC_HP_POTION_03", 20), ("ETC_MP_POTION_03", 20)]),
        Road(5, 333, "JADE_EATERS", "Những kẻ ăn ngọc", 38, "SMITH", "SMITH", "Hạ 15 Tiểu Phân Vương trên những cồn cát phía nam.",
            "Bọ cát gặm ngọc như gặm hạt dưa. Sáng nay chúng gặm luôn cái đe của tôi. Cái đe! Ông nội tôi để lại đấy.",
            "Vỏ chúng cứng vì ngọc. Bụng thì không.",
            "Tôi tìm được nửa cái đe trong tổ. Nửa kia chắc thành bọ rồi. Cầm lấy, thép này tôi rèn trên nửa còn lại.", 332, 1305, 15,
            ("ETC_ARCHEMY_REINFORCE_RECIPE_ARMOR_B", 6)),
        Road(5, 334, "SAND_EMPEROR_BOSS", "Hoàng đế dưới cát", 40, "SMITH", "SPECIAL", "Hạ Hoàng Sa Trùng Đế và mang tin về Tiệm Đặc Sản.",
            "Vậy ra ngọc là cống phẩm. Dưới cát có một hoàng đế sáu chân, và nó còn đói. Được cái nó ăn trưa rất đúng giờ.",
            "Cát rung là bụng nó réo. Mà cát ở đó rung suốt ngày.",
            "Sông lại xanh màu ngọc! Người già bảo viên nào khóc là để nhớ núi. Tôi sẽ đem viên ấy trả về chỗ cũ. Còn đây là của bạn.", 333, 5874, 1,
            ("MALL_RESURRECTION_100P", 2), ("ETC_ARCHEMY_MAGICSTONE_LUCK_05", 1), ("ETC_TALISMAN_04", 1)),
        Road(5, 335, "SAND_WELLS", "Giếng cát", 45, "STABLE", "STABLE", "Hạ 18 Phân Vương quanh các giếng của đoàn buôn.",
            "Vua chết, lũ bọ lớn tranh ngôi ngay trong giếng của lạc đà. Lạc đà của tôi lịch sự, chúng nhường. Bây giờ chúng khát.",
            "Thả một hòn sỏi. Nghe tiếng \"tõm\" là giếng. Nghe tiếng \"khè\" thì chạy.",
            "Con đầu đàn uống một hơi hết bốn thùng, rồi nhổ vào tôi. Nghĩa là nó khỏe. Cảm ơn bạn!", 334, 1306, 18, ("ETC_MOVE_SPEED_UP_100", 5)),
        Road(5, 336, "HILL_WATCH", "Ánh lửa trên đồi", 50, "GUILD", "GUILD", "Hạ 18 Hộ Vệ Vũ Tộc trên Tuyết Sơn Karakoram.",
            "Đêm nào trên đồi phía tây cũng có thêm một đống lửa. Đó là Vũ Tộc, dân của thảo nguyên xa. Họ không cướp, chỉ canh chừng phía sau "
            + "lưng. Nhưng ai đến gần đều bị bắn.", "Hãy nhớ họ nhìn về hướng nào.",
            "Họ canh hướng tây, ngược với chúng ta? Vậy họ không đến đánh. Họ đang chạy trốn. Ở Samarkand có người sẽ muốn nghe chuyện này.", 335,
            1307, 18, ("ETC_HWAN_POTION_01", 5), ("ETC_ARCHEMY_REINFORCE_PROB_UP_A_06", 3), ("ETC_TALISMAN_07", 1)),
        Road(5, 359, "BIGGER_BAG", "Mở rộng Túi đồ", 45, "GROCERY", "GROCERY", "Hạ 12 Phân Vương để lấy lại những chiếc túi bị mất.",
            "Lũ Phân Vương lăn túi da của tôi thành những viên tròn rồi đẩy đi. "
                + "Tròn thật đấy, không một nếp nhăn! Nhưng tôi bán túi, không bán bóng.",
            "Cứ theo vệt lăn trên cát. Viên nào có quai là của tôi.",
            "Tôi gỡ từng viên ra, và học được một mũi khâu của bọ. Bốn ngăn nữa cho bạn. Đừng để túi lăn xuống dốc.", 0, 1306, 12) with
        {
            invSlotExpansion = 4
        },

        // Samarkand
        Road(25, 341, "UNFINISHED_CARPET", "Tấm thảm dở dang", 54, "GROCERY", "GUILD", "Mang tấm thảm dở dang tới Quản lý Bang hội.",
            "Một bà cụ Vũ Tộc đổi tấm thảm này lấy bánh mì. Bà dệt cả chuyến đi vào đó, nhưng chỗ cuối thì bỏ trống. Bang hội nên xem, họ đọc "
            + "được thảm.", "Đừng giẫm lên. Trên đó có cả một dân tộc.",
            "Đây là lều, đây là đàn cừu, đây là lửa... và những vó ngựa không có ngựa. Bà ấy không bỏ trống. Bà ấy không dám dệt tiếp.",
            gifts: [("ETC_HP_POTION_04", 20), ("ETC_MP_POTION_04", 20)]),
        Road(25, 342, "STEPPE_DRUMS", "Trống trận thảo nguyên", 58, "SOLDIER_WE", "SOLDIER_WE", "Hạ 18 Chiến Binh Vũ Tộc trên Sa Mạc Sỏi Đen.",
            "Người sợ hãi đánh mạnh gấp đôi. Họ muốn chiếm tường thành của chúng tôi để nấp sau đó. Tôi hiểu họ. Nhưng tường thì chỉ có một.",
            "Ai buông vũ khí, cứ để họ đi.", "Mười người đã ngồi xuống xin nước. Tôi cho nước. Họ nói Tộc Trưởng chỉ nghe lời ai thắng được ông ta.",
            341, 1308, 18, ("ETC_ARCHEMY_REINFORCE_RECIPE_WEAPON_B", 9)),
        Road(25, 343, "CHIEF_BOSS", "Thách đấu Tộc Trưởng", 60, "SOLDIER_WE", "GUILD", "Thắng Vũ Tộc Tộc Trưởng rồi báo cho Quản lý Bang hội.",
            "Luật của họ đơn giản: thắng thì được nói, thua thì phải nghe. Bạn có nhiều điều để nói không?",
            "Ông ấy cúi chào trước khi đánh. Hãy chào lại.",
            "Ông ấy gửi bạn chiếc vòng và một câu: \"Ta không sợ người. Ta sợ con ngựa\". Tôi đã đọc lại tấm thảm. Tôi cũng bắt đầu sợ rồi.", 342,
            5875, 1, ("MALL_RESURRECTION_100P", 3), ("ETC_ARCHEMY_MAGICSTONE_LUCK_07", 1), ("ETC_TALISMAN_02", 1)),
        Road(25, 344, "BURNING_ARROWS", "Mũi tên lửa", 66, "STABLE", "STABLE", "Hạ 18 Xung Kích Vũ Tộc trên Sa Mạc Sỏi Đỏ.",
            "Không phải ai cũng nghe lời Tộc Trưởng. Đám xung kích đốt cỏ để con ngựa kia đói mà bỏ đi. Đàn ngựa của tôi cũng ăn cỏ đấy!",
            "Tìm khói. Không có khói thì tìm người đang ho.",
            "Cỏ non đã mọc lại trên tro. Con ngựa già nhất của tôi đã nhảy cẫng lên, rồi giả vờ như không.", 343, 1309, 18,
            ("ETC_MOVE_SPEED_UP_100", 5), ("ETC_ALL_POTION_04", 20), ("ETC_TALISMAN_03", 1)),
        Road(25, 347, "BIGGER_BAG", "Mở rộng Túi đồ", 60, "GROCERY", "GROCERY", "Hạ 15 Chiến Binh Vũ Tộc để lấy lại những chiếc túi bị mất.",
            "Chiến binh Vũ Tộc lấy túi của tôi làm yên ngựa. Yên có ngăn kéo! Tôi phải thừa nhận là ý hay. Nhưng túi vẫn là của tôi.",
            "Nghe tiếng lạch cạch thì đuổi theo. Đó là xoong nồi của tôi, cũng trong túi.",
            "Đủ cả, và thêm mấy cái móc họ đã khéo tay gắn vào. Bốn ngăn mới cho bạn, kiểu thảo nguyên!", 0, 1308, 15) with
        {
            invSlotExpansion = 4
        },
        Road(25, 345, "LAST_RACE", "Cuộc đua cuối cùng", 73, "GUILD", "GUILD", "Hạ 18 Truy Kích Vũ Tộc trên Cao Nguyên Đá Đỏ.",
            "Những tay đua giỏi nhất của Vũ Tộc đuổi theo Ma Mã Vương, và đã hóa điên theo tiếng vó. Giờ họ đuổi tất cả những gì chuyển động. Kể "
            + "cả bóng của mình.", "Đừng chạy. Họ nhanh hơn. Hãy đứng lại, và để họ đến.",
            "Một người tỉnh lại, hỏi ai về nhất. Tôi bảo: anh. Anh ấy cười, rồi chỉ cho tôi con đường của những dấu vó.", 344, 1310, 18,
            ("ETC_HWAN_POTION_01", 5), ("ETC_ARCHEMY_REINFORCE_PROB_UP_A_08", 3), ("ETC_ARCHEMY_MAGICTABLET_ASTRAL_08", 1), ("ETC_TALISMAN_06", 1)),
        Road(25, 346, "NIGHT_HOOVES_BOSS", "Vó ngựa trong đêm", 76, "GUILD", "GROCERY", "Hạ Ma Mã Vương, rồi trả tấm thảm về Tiệm Tạp Hóa.",
            "Từ Đôn Hoàng đến đây, mọi chuyện đều bắt đầu bằng tiếng vó ấy. Con ngựa của vị tướng đầu tiên, chưa bao giờ được tháo yên. Hãy đi "
            + "cùng tất cả những ai bạn quý.", "Đừng nhìn lửa. Hãy nhìn vào mắt nó: nó mệt lắm rồi.",
            "Bà cụ đã dệt xong chỗ trống đêm qua. Nhìn này: một con ngựa không yên, đang gặm cỏ. Và người đứng bên cạnh, bà bảo, là bạn.", 345, 5876,
            1, ("MALL_RESURRECTION_100P", 5), ("ETC_ARCHEMY_MAGICSTONE_LUCK_08", 2), ("ETC_ARCHEMY_LEVEL_REINFORCE_RECIPE_WEAPON_08", 3),
            ("ETC_ARCHEMY_MAGICTABLET_ATHANASIA_08", 1),
            ("ETC_TALISMAN_08", 1)),
    ];
}
