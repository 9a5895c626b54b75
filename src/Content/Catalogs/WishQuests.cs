/*
 * Holds the quests of two cities as one array, built by RoadQuests.Road when the class is first
 * used. They form chains: a quest can name an earlier one by id, and its story relies on what that
 * one told. Hunts name a monster and a number, errands only carry something or a word from one
 * person to another. Some monsters, such as 1331, 1332 and 1334, are placed by SandLife, so a
 * change of id there must be followed here.
 */
namespace GameData;

/// <summary>
/// What lies beyond the towns of the long road. In Hotan's south a debt of three hundred years is paid, from the street of bones to the drowned fort;
/// round Samarkand somebody made three wishes, and half of a fourth.
/// </summary>
public static class WishQuests
{
    /// <summary>
    /// In a hunt the three numbers after the texts are the earlier quest, the monster and the
    /// count: 374, 1332, 12 means twelve mummies, after quest 374. 0 means no earlier quest. The
    /// count also stands in the Vietnamese text, so change both together. Errands leave out monster
    /// and count, and therefore pass their rewards by name as gifts. Ids do not follow the order of
    /// the list, and 339 follows 331, which is not in this array. Two hunts, 378 and 399, end with
    /// another person than the one who gave them.
    /// </summary>
    public static readonly Quest[] All =
    [
        // Hòa Điền
        RoadQuests.Road(5, 374, "STREET_OF_BONES", "Con đường bằng xương", 36, "STABLE", "STABLE",
            "Hạ 12 Kền Kền giữa bộ xương khổng lồ ở Nam Hòa Điền.",
            "Phía nam có một bộ xương dài như con phố. Lạc đà của tôi đi qua là quỳ xuống chào, chúng tưởng bà tổ. Từ ngày kền kền làm tổ ở đó, con "
            + "nào quỳ rồi là không dám đứng dậy.",
            "Đi vào từ phía hộp sọ. Đi từ đằng đuôi là vô phép, lạc đà bảo vậy.",
            "Cả đàn đi qua, chào, rồi đứng dậy, đủ mười bốn con! Tôi cũng chào một cái cho chắc. À, trong hộp sọ có ai khắc mũi tên chỉ về phía "
            + "đông.", 0, 1331, 12,
            ("ETC_MOVE_SPEED_UP_100", 4)),
        RoadQuests.Road(5, 375, "GATE_WITHOUT_CITY", "Cánh cổng trong cát", 39, "SPECIAL", "SPECIAL",
            "Hạ 12 Xác Ướp trước cánh cổng bị chôn vùi ở Nam Hòa Điền.",
            "Mũi tên chỉ tới một cánh cổng lún trong cát. Sau cổng chẳng có thành nào, vậy mà đêm nào cũng có người gõ. Gõ từ bên trong! Tôi buôn "
            + "bán bốn mươi năm, khách gõ cửa thì phải hỏi xem họ cần gì.",
            "Băng vải của chúng thích quấn chân người. Đừng đứng yên một chỗ.",
            "Họ không mua, họ đòi! Tấm thẻ ngọc này ghi một món nợ: \"Nợ thành phố một người gác\". Ký tên, đóng dấu, quá hạn ba trăm năm.", 374,
                1332, 12,
            ("ETC_ARCHEMY_REINFORCE_RECIPE_ARMOR_B", 6)),
        RoadQuests.Road(5, 376, "JADE_DEBT", "Món nợ bằng ngọc", 41, "SPECIAL", "WAREHOUSE", "Mang tấm thẻ ngọc tới Thủ Khố.",
            "Sổ của Thủ Khố chưa từng bỏ sót một món nợ nào, kể cả nợ của người khác. Đem tấm thẻ ngọc này qua xem ai thiếu người gác.",
            "Đừng nhìn vào sổ lâu quá. Có tên bạn trong đó đấy.",
            "Đây rồi: trang đầu, dòng đầu. Một pháo đài hứa gửi người gác đến cho thành phố, rồi cát đến trước. Người gác vẫn đứng đó. Chỉ có điều "
            + "anh ta gầy đi nhiều.", 375,
            gifts: [("ETC_HP_POTION_03", 20), ("ETC_MP_POTION_03", 20)]),
        RoadQuests.Road(5, 377, "THIN_GUARDS", "Những người gác gầy", 43, "WAREHOUSE", "WAREHOUSE",
            "Hạ 12 Chiến Binh Xương quanh pháo đài bị cát vùi.",
            "Pháo đài ở phía đông nam, cát ngập tới cổ. Lính trong đó chưa được đổi gác nên không cho ai qua, kể cả người đến đổi gác. Tận tụy như "
            + "thế là hơi quá.",
            "Chúng đứng dậy nhanh lắm. Ngã một lần thì chưa tính.",
            "Một người đã ký nhận trước khi đổ xuống. Chữ rất đẹp, dù thiếu ngón út. Ông ấy ghi thêm: \"Chỉ nghe lệnh đọc từ cổng thành\".", 376,
                1334, 12,
            ("ETC_ARCHEMY_REINFORCE_RECIPE_WEAPON_B", 6)),
        RoadQuests.Road(5, 381, "HINGE_OIL", "Dầu cho người già", 46, "POTION", "POTION", "Hạ 18 Phân Vương và mang dầu vỏ bọ về Tiệm Dược Phẩm.",
            "Đầu gối anh lính già ở cổng đông kêu kẽo kẹt như cánh cửa. Dầu từ vỏ Phân Vương chữa được. Tôi đã thử trên cánh cửa rồi, nó khỏe hẳn.",
            "Vỏ xanh ánh vàng là loại tốt nhất. Loại đang đuổi theo bạn cũng tốt.",
            "Anh ấy vừa nhảy qua một cái ghế! Rồi ngã, nhưng đúng là có nhảy qua. Chỗ dầu còn lại dành cho đầu gối của bạn. Rồi bạn sẽ cần.", 0,
                1306, 18,
            ("ETC_CURE_ALL_02", 20), ("ETC_ALL_POTION_02", 20)),
        RoadQuests.Road(5, 378, "CHANGING_THE_GUARD", "Đổi gác", 47, "WAREHOUSE", "SOLDIER_SO",
            "Hạ 15 Chiến Binh Xương, rồi nhờ Vệ Binh cổng nam đọc lệnh đổi gác.",
            "Xóa một món nợ như thế cần ba thứ: người gác, cánh cổng, và một mệnh lệnh. Hãy mở đường tới pháo đài, rồi nhờ anh lính cổng nam đọc "
            + "lệnh. Anh ấy có cái giọng gọi đò qua hai con sông.",
            "Cổng nam. Nếu anh ấy ngại, hãy nói là có người chờ ba trăm năm rồi.",
            "\"HẾT PHIÊN GÁC!\" Nghe không? Từ sa mạc có tiếng đáp lại, rồi tiếng khiên đặt xuống, hàng trăm tấm. Tôi nổi cả da gà. Và cánh cổng "
            + "trong cát đã tự khép lại.", 377, 1334, 15,
            ("MALL_RESURRECTION_100P", 2), ("ETC_HWAN_POTION_01", 3)),
        RoadQuests.Road(5, 379, "PAID_IN_FULL", "Tiền thừa", 49, "SOLDIER_SO", "GUILD", "Mang chiếc vòng ngọc tới Quản lý Bang hội.",
            "Sáng nay trước cổng có một chiếc vòng ngọc, kèm mảnh giấy: \"Nợ đã trả. Đây là tiền thừa\". Tôi không dám giữ của người... của những "
            + "người như thế. Đem tới bang hội giúp tôi.",
            "Đeo thử cũng được. Nó hơi lạnh, và hơi biết ơn.",
            "Tôi sẽ treo nó trên cổng nam, để người gác nào cũng thấy: có những phiên gác dài thật, nhưng rồi cũng hết. Còn đây là phần của bạn.",
                378,
            gifts: [("ETC_HP_POTION_03", 30), ("ETC_MP_POTION_03", 30), ("ETC_SCROLL_RETURN_01", 10)]),
        RoadQuests.Road(5, 380, "FEATHERED_CAMELS", "Lạc đà đeo lông chim", 52, "STABLE", "STABLE", "Hạ 18 Hộ Vệ Vũ Tộc trên Tuyết Sơn Karakoram.",
            "Vũ Tộc cắm trại đúng chỗ lạc đà của tôi uống nước, và hai bên kết bạn với nhau. Giờ lạc đà của tôi đeo lông chim trên đầu và không thèm "
            + "nghe tôi nữa!",
            "Con nào đeo lông đỏ là của tôi. Ai cầm giáo thì không phải.",
            "Về cả rồi, vẫn đeo lông. Thôi kệ, trông cũng oai. Nhưng chúng cứ ngoái về phía tây, như thể ở đó có ai đang đến.", 0, 1307, 18,
            ("ETC_MOVE_SPEED_UP_100", 5)),
        RoadQuests.Road(5, 339, "LAUGHING_JADE", "Viên ngọc biết cười", 51, "SPECIAL", "WAREHOUSE", "Mang viên ngọc biết cười tới Thủ Khố.",
            "Viên ngọc biết khóc vừa có em! Viên này thì biết cười. Khách cười theo, cười quên cả trả tiền. Đem gửi ông Thủ Khố giúp tôi, ông ấy "
            + "chưa cười bao giờ.", "Bịt tai lại mà đi. Cười dọc đường là rơi đấy.",
            "Gửi đồ thì ký vào đây. Khục. Không, tôi không cười. Khục khục. Bụi ngọc đấy. Khục... Thôi được, HA HA HA! Đừng kể với ai nhé.", 331,
            gifts: [("ETC_HP_POTION_03", 30), ("ETC_CURE_ALL_02", 20)]),
        RoadQuests.Road(5, 340, "HOMING_MELON", "Quả dưa biết đường", 53, "GROCERY", "STABLE", "Mang quả dưa quay về tới Chủ Chuồng Ngựa.",
            "Tôi bán một quả dưa cho khách đi Samarkand. Sáng nay nó tự lăn về trước cửa, lần thứ ba rồi! Đem nó tới chuồng ngựa giúp tôi. Biết "
            + "đâu nó chỉ muốn cưỡi lạc đà.", "Ôm cho chặt. Đặt xuống đất là nó lăn về đây ngay.",
            "À, nó đây rồi! Con lạc đà đầu đàn nhớ nó, bỏ ăn ba hôm nay. Hai đứa lớn lên cùng một vườn mà. Thôi, cho chúng đi Samarkand cùng nhau.",
            gifts: [("ETC_MOVE_SPEED_UP_100", 5), ("ETC_MP_POTION_03", 30)]),

        // Samarkand
        RoadQuests.Road(25, 382, "LETTER_ARROW", "Mũi tên đưa thư", 55, "SOLDIER_WE", "SMITH", "Mang mũi tên lạ tới Tiệm Vũ Khí.",
            "Sáng nay mũi tên này cắm vào nón tôi. Quanh thân có quấn một lá thư, vẽ toàn hình. Hoặc là lời tuyên chiến, hoặc là công thức nấu cháo. "
            + "Thợ rèn rành về tên, hỏi giúp tôi nhé.",
            "Lò rèn. Cái nón thì tôi giữ, giờ nó mát hơn.",
            "Đầu tên tù, đâu phải để giết người. Thư vẽ một cái nồi thủng, một dấu hỏi, và tôi. Họ muốn tôi hàn nồi! Nhưng ở mép thư còn vẽ dấu vó "
            + "ngựa, nhiều lắm.",
            gifts: [("ETC_HP_POTION_04", 20), ("ETC_MP_POTION_04", 20)]),
        RoadQuests.Road(25, 383, "POT_OF_PEACE", "Chiếc nồi hòa bình", 56, "SMITH", "SMITH",
            "Hạ 15 Chiến Binh Vũ Tộc để chiếc nồi tới được trại của họ.",
            "Nồi hàn xong rồi. Nhưng đám chiến binh trẻ không tin đó là cái nồi, họ bảo là mũ giáp kiểu mới. Ba học trò của tôi mang nồi đi, cả ba "
            + "mang cục u trên đầu về.",
            "Giơ cái nồi lên cao. Vẫn bị đánh thì đội nó vào.",
            "Nghe nói tối qua họ nấu cháo cho cả trại, kể cả những người bạn vừa đánh. Phần này là của bạn. Hơi mặn thì phải. Dạo này nước ở đâu "
            + "cũng mặn.", 382, 1308, 15,
            ("ETC_ARCHEMY_REINFORCE_RECIPE_ARMOR_B", 8)),
        RoadQuests.Road(25, 384, "SALTY_TEA", "Trà mặn", 57, "GROCERY", "POTION", "Mang gáo nước giếng tới Tiệm Dược Phẩm.",
            "Trà của tôi mặn! Khách tưởng là kiểu mới và gọi thêm, nhưng tôi có bỏ muối đâu. Đem gáo nước giếng này cho thầy thuốc xem giúp tôi.",
            "Đừng uống dọc đường. Càng uống càng khát.",
            "Nước hồ muối phía nam đang bò ngược lên giếng của chúng ta, ngược cả dốc. Nước không tự làm thế. Có ai đó đã xin nó làm thế.",
            gifts: [("ETC_CURE_ALL_02", 20), ("ETC_SCROLL_RETURN_01", 5)]),
        RoadQuests.Road(25, 385, "FEATHER_MARKET", "Phiên chợ lông chim", 59, "GUILD", "GUILD", "Hạ 18 Chiến Binh Vũ Tộc đang phá phiên chợ.",
            "Chúng tôi mở chợ với Vũ Tộc: lông chim đổi bánh mì. Có điều vài chiến binh đến để đánh chứ không để mua. Giữ trật tự giúp tôi một buổi.",
            "Ai trả giá thì để yên. Ai trả bằng rìu thì không.",
            "Bánh bán sạch, chỉ mất hai cái răng! Một ông lão còn đổi cho tôi chiếc đèn đồng cũ, dặn đừng lau. Tôi có lau đâu. Tôi chỉ phủi bụi "
            + "thôi.", 383, 1308, 18,
            ("ETC_ARCHEMY_REINFORCE_RECIPE_WEAPON_B", 8), ("MALL_OPEN_MARKET_TICKET", 1)),
        RoadQuests.Road(25, 386, "SIGHING_LAMP", "Chiếc đèn thở dài", 61, "GUILD", "SPECIAL", "Mang chiếc đèn đồng tới Tiệm Đặc Sản.",
            "Từ lúc được phủi bụi, chiếc đèn cứ thở dài. Mỗi đêm ba tiếng rưỡi: ba tiếng trọn vẹn, và một tiếng bỏ dở. Tiệm Đặc Sản rành đồ cổ, nhờ "
            + "họ xem giúp.",
            "Cầm bằng khăn. Và đừng nói câu nào bắt đầu bằng \"ước gì\".",
            "Ba điều ước đã dùng hết, điều thứ tư mới nói được nửa câu. Đây là dấu của người canh ngôi mộ cổ. Ước gì tôi biết ông ta đã ước... Ôi "
            + "không. Bạn chưa nghe thấy gì nhé.", 385,
            gifts: [("ETC_HP_POTION_04", 20), ("ETC_MP_POTION_04", 20)]),
        RoadQuests.Road(25, 387, "FEATHER_ARMOUR", "Áo giáp lông vũ", 62, "ARMOR", "ARMOR",
            "Hạ 18 Chiến Binh Vũ Tộc để họ chịu dạy nghề cho Tiệm Giáp Trụ.",
            "Vũ Tộc khâu lông vào giáp, nhẹ tênh mà tên bắn không thủng! Ta xin học nghề, họ bảo phải thắng mười tám người trước đã. Ta sáu mươi tám "
            + "tuổi rồi. Cháu đi thay nhé?",
            "Thắng ai thì xin người ấy một chiếc lông. Xin cho lễ phép.",
            "Mười tám chiếc lông, mười tám mũi khâu! Ta may thử cho con mèo một cái. Nó nhảy từ mái xuống và tin rằng mình đã bay. Ta không nỡ nói "
            + "thật.", 0, 1308, 18,
            ("ETC_MOVE_SPEED_UP_100", 5)),
        RoadQuests.Road(25, 388, "NORTH_WIND", "Trước khi gió đổi", 64, "SOLDIER_EM", "SOLDIER_EM",
            "Hạ 15 Xung Kích Vũ Tộc trước khi gió bắc nổi lên.",
            "Đám xung kích chỉ đợi gió bắc là đốt cỏ. Tôi gác cổng bắc, và tôi không thích bị hun khói như cá. Chặn họ lại trước khi gió đổi chiều "
            + "nhé?",
            "Nhìn chòm râu tôi: còn bay về phía bạn là còn kịp.",
            "Gió lên rồi, chỉ mang mùi cỏ. Và thêm một mùi nữa, như ngọn đèn vừa tắt. Lạ thật, ngoài ấy chỉ có một ngôi mộ.", 0, 1309, 15,
            ("ETC_ALL_POTION_04", 20)),
        RoadQuests.Road(25, 389, "FIRST_WISH", "Điều ước thứ nhất", 65, "SPECIAL", "SOLDIER_EA",
            "Kể cho Vệ Binh cổng đông nghe về điều ước thứ nhất.",
            "Trong lòng đèn có khắc chữ. Dòng đầu: \"Xin cho ta những đôi mắt nhìn xa hơn mọi đôi mắt\". Người canh mộ chỉ muốn biết ai đang đến. "
            + "Cảnh báo cổng đông đi, ở đó có vách đá.",
            "Cổng đông. Nếu anh ta đang núp dưới bàn thì bạn đến đúng chỗ.",
            "Hèn gì! Mấy hôm nay cổng của tôi toàn bóng chim, mà trên trời làm gì có chim. Chỉ có đá đập cánh. Tôi cứ tưởng mình say nắng.", 386,
            gifts: [("ETC_HP_POTION_04", 20), ("ETC_CURE_ALL_02", 20)]),
        RoadQuests.Road(25, 390, "EYES_IN_THE_CLIFF", "Những con mắt trên vách đá", 67, "SOLDIER_EA", "SOLDIER_EA",
            "Hạ 12 Thạch Ưng quanh cửa sổ đá trên Cao Nguyên Đá Đỏ.",
            "Chúng tha đá, thả xuống đường buôn, rồi ngồi xem ai né được. Hôm qua trúng ngay chòi gác của tôi. May mà tôi đang đi vệ sinh.",
            "Thấy cái bóng nào đứng yên trên đầu thì đội mũ vào.",
            "Đường thông rồi! Một con đậu trên chòi gác mới, ngoan lắm, chỉ nhìn chằm chằm về phía hồ muối. Nó thấy cái gì thế nhỉ?", 389, 1380, 12,
            ("ETC_ARCHEMY_REINFORCE_RECIPE_ARMOR_B", 9)),
        RoadQuests.Road(25, 391, "MOUNTAIN_EGGS", "Trứng của núi", 69, "GUILD", "GUILD", "Hạ 15 Thạch Ưng để thợ xây trả được trứng về tổ.",
            "Thạch Ưng đẻ trứng tròn như sỏi, ấm, và kêu tích tắc. Thợ xây nhặt nhầm ba quả để xây tường nhà tôi. Bây giờ bức tường đập cánh!",
            "Trả trứng xong thì đi nhẹ chân. Đừng để con nào theo bạn về.",
            "Bức tường đã nằm yên, chỉ còn hót khe khẽ mỗi sáng. Cả nhà tôi bảo cứ để vậy. Rẻ hơn nuôi gà.", 390, 1380, 15,
            ("ETC_HWAN_POTION_01", 5)),
        RoadQuests.Road(25, 392, "SECOND_WISH", "Điều ước thứ hai", 70, "POTION", "POTION", "Hạ 12 Diêm Thạch Quái bên hồ muối trên Sa Mạc Sỏi Đen.",
            "Dòng thứ hai trong đèn: \"Xin cho hồ đừng bao giờ cạn\". Người canh mộ khát nước, tội nghiệp. Nhưng đó là hồ muối! Giờ nó đứng dậy đi "
            + "tìm nước ngọt, tức là tìm giếng của chúng ta.",
            "Gươm trượt trên muối. Phép thuật thì không.",
            "Giếng ngọt lại rồi! Tôi pha trà mời cả phố. Không ai chịu uống, họ quen vị mặn mất rồi.", 390, 1381, 12,
            ("ETC_ARCHEMY_REINFORCE_RECIPE_WEAPON_B", 9)),
        RoadQuests.Road(25, 393, "WINTER_SALT", "Muối cho mùa đông", 72, "GROCERY", "GROCERY", "Hạ 15 Diêm Thạch Quái và nhặt muối về Tiệm Tạp Hóa.",
            "Diêm Thạch Quái vỡ ra thành thứ muối ngon nhất đời tôi! Trắng, giòn, hơi hờn dỗi. Tôi cần đủ để ướp cá cho mùa đông. Cá thì chưa có. "
            + "Muối trước, cá sau.",
            "Chỉ nhặt những mảnh nào không động đậy thôi nhé.",
            "Tuyệt quá! Có một cục màu hồng đang lăn ra cửa... Thôi, cho nó về với hồ. Lọ này của bạn, tôi dán nhãn \"hiền\" rồi.", 392, 1381, 15,
            ("ETC_ALL_POTION_04", 30)),
        RoadQuests.Road(25, 394, "THIRD_WISH", "Điều ước thứ ba", 74, "SPECIAL", "GUILD", "Báo cho Quản lý Bang hội về điều ước thứ ba.",
            "\"Xin một đạo quân không bao giờ bỏ ta\". Đó là dòng thứ ba. Tôi tra sổ cũ: cạnh cánh cổng không thành ở phía đông bắc từng có trại "
            + "voi. Mà voi thì không quên ai cả. Báo cho bang hội ngay đi!",
            "Thấy chén trà trên bàn gợn sóng thì chạy nhanh hơn.",
            "Chén trà của tôi vừa đổ. Vậy là voi chiến vẫn đứng đó, mang tháp gác không người, đợi lệnh của một kẻ đã thành bụi. Trung thành đến thế "
            + "thì thật đáng buồn.", 392,
            gifts: [("ETC_HP_POTION_04", 30), ("ETC_MP_POTION_04", 30)]),
        RoadQuests.Road(25, 395, "LOYAL_ARMY", "Đạo quân trung thành", 75, "GUILD", "GUILD",
            "Hạ 12 Chiến Tượng trước cánh cổng không thành trên Sa Mạc Sỏi Đỏ.",
            "Chúng chặn đường bắc và hỏi khẩu lệnh mọi đoàn buôn. Ai không biết thì bị vòi nhấc lên nóc cổng. Trên đó đang có mười một thương nhân "
            + "và một con dê.",
            "Nó giậm chân một cái là răng bạn biết ngay. Ngậm miệng lại mà đánh.",
            "Cả mười một người đã xuống! Con dê thì không chịu, nó thích cảnh trên đó. Tôi đã cho người mang cỏ lên.", 394, 1382, 12,
            ("ETC_ARCHEMY_REINFORCE_RECIPE_ARMOR_B", 10)),
        RoadQuests.Road(25, 396, "OLD_FRIENDS", "Con voi không quên", 76, "STABLE", "STABLE", "Hạ 12 Chiến Tượng để con voi già được ở lại.",
            "Đêm nào cũng có một con voi già tới đứng ngoài rào, nhìn đàn ngựa của tôi. Nó nhớ bạn cũ. Nhưng cả bầy kéo theo để bắt nó về, và hàng "
            + "rào của tôi thành tăm xỉa răng.",
            "Con già đeo chuông bạc. Để nó yên, nó chỉ muốn có bạn.",
            "Nó ở lại rồi, ngủ đứng giữa bầy ngựa. Con ngựa già nhất tựa vào chân nó. Tôi chưa từng có hàng rào nào tốt hơn.", 395, 1382, 12,
            ("ETC_MOVE_SPEED_UP_100", 5)),
        RoadQuests.Road(25, 397, "HALF_A_WISH", "Nửa điều ước", 77, "GUILD", "SPECIAL", "Mang chiếc đèn nhẹ tênh về Tiệm Đặc Sản.",
            "Ba điều ước đã được gỡ, chiếc đèn nhẹ hẳn. Nhưng đêm đêm nó vẫn thở dài nửa tiếng. Đem trả cho Tiệm Đặc Sản, và đọc xem nửa câu cuối "
            + "viết gì.",
            "Nó đang ấm lên. Đi nhanh thì hơn.",
            "\"Ước gì ta...\" Hết. Người canh mộ chết giữa câu. Thần đèn đợi nửa câu còn lại bảy trăm năm, cháy hết dầu, hết lửa, hết cả kiên nhẫn. "
            + "Giờ nó chỉ còn tro. Và nó rất giận.", 395,
            gifts: [("ETC_HP_POTION_04", 30), ("ETC_CURE_ALL_02", 20)]),
        RoadQuests.Road(25, 398, "ANGRY_ASHES", "Tro biết giận", 78, "SPECIAL", "SPECIAL",
            "Hạ 12 Tro Tàn Ma Thần quanh ngôi mộ cổ trên Sa Mạc Sỏi Đen.",
            "Tro bay khắp ngôi mộ, và mỗi nắm tro thành một cơn giận có sừng. Gặp ai chúng cũng hỏi: \"Ước gì?\" Chưa ai kịp trả lời.",
            "Lại gần mà đánh. Đứng xa thì chỉ có nó được nói.",
            "Giờ chỉ còn một, ngồi trên bậc cửa mộ, ôm cái bấc đèn đã cháy hết. Nó đợi. Tôi nghĩ là nó đợi bạn.", 397, 1383, 12,
            ("ETC_ARCHEMY_REINFORCE_RECIPE_WEAPON_B", 10)),
        RoadQuests.Road(25, 399, "END_OF_THE_SENTENCE", "Nói nốt câu cuối", 80, "SPECIAL", "GUILD",
            "Hạ 15 Tro Tàn Ma Thần, nói nốt điều ước, rồi về gặp Quản lý Bang hội.",
            "Phải có ai đó nói nốt câu ấy. Nghĩ cho kỹ: ước sai thì sa mạc lại có thêm một cái hồ biết đi. Bạn định ước gì? Khoan, đừng nói với tôi!",
            "Nói chậm và rõ. Thần đèn hay nghe nhầm, bằng chứng đầy sa mạc kia kìa.",
            "\"Ước gì ta... được về nhà\"? Bạn nói thế thật à? Chiếc đèn vừa cười, một tiếng cười trọn vẹn, rồi tắt. Cỏ đã mọc trên ngôi mộ. Đèn này "
            + "của bạn, và lần này thì không ai phủi bụi nó nữa.", 398, 1383,
            15, ("MALL_RESURRECTION_100P", 5), ("ETC_HWAN_POTION_01", 10)),
        RoadQuests.Road(25, 348, "MISSING_STAR", "Ngôi sao bị thiếu", 63, "POTION", "ARMOR", "Hỏi Tiệm Giáp Trụ về ngôi sao rơi.",
            "Tôi nhìn sao mà bào chế. Đêm qua thiếu mất một ngôi, còn sáng nay mái Tiệm Giáp Trụ có một cái lỗ. Bạn hỏi bà cụ giúp tôi nhé? Hỏi khẽ "
            + "thôi.",
            "Tiệm Giáp Trụ. Thấy cái gì sáng sáng dưới đệm thì chính là nó.",
            "Sao à? Sao nào cơ... Thôi được. Nó ấm, và con mèo của ta thích nằm lên. Tối nay ta sẽ trả nó về trời. Chắc thế. Cầm lấy, và cháu chưa "
            + "thấy gì "
            + "đâu nhé.", gifts: [("ETC_HP_POTION_04", 20), ("ETC_MP_POTION_04", 20)]),
        RoadQuests.Road(25, 349, "COPPER_HORN", "Chiếc tù và bằng đồng", 68, "GROCERY", "GROCERY", "Hạ 15 Xung Kích Vũ Tộc và đòi lại ống khói.",
            "Quán trà của tôi mất cái ống khói. Đêm qua tôi nghe thấy nó ngoài thảo nguyên: Vũ Tộc thổi nó làm tù và! Giờ trà của tôi toàn mùi khói. "
            + "Đòi lại giúp tôi nhé?", "Nghe tiếng tù và mà đi. Nốt nào thơm mùi trà thì đúng là nó.",
            "Còn nguyên, chỉ hơi móp ở mấy nốt cao. Lắp lại rồi, và cứ nước sôi là quán tôi thổi hành khúc. Khách đứng dậy chào hết! Mời bạn một "
            + "chén.", 0,
            1309, 15, ("ETC_ALL_POTION_04", 20), ("ETC_MOVE_SPEED_UP_100", 5)),
        RoadQuests.Road(25, 350, "SNEEZING_HORSE", "Con ngựa gỗ hắt hơi", 71, "SOLDIER_SO", "STABLE",
            "Hỏi Chủ Chuồng Ngựa về con ngựa gỗ trước cổng nam.",
            "Sáng nay trước cổng nam có một con ngựa gỗ to đùng. Tôi có đọc sách, nên tôi không mở cổng. Nhưng mà nó... hắt hơi. Hỏi chuồng ngựa "
            + "giúp tôi: "
            + "ngựa gỗ bị cảm thì chữa thế nào?", "Chuồng ngựa. Tôi canh nó. Nó cũng canh tôi.",
            "Ngựa gỗ à? Trong bụng có ba anh lính bị cảm, đợi từ hôm kia mà chẳng ai kéo vào. Tôi cho họ trà gừng, họ trả tiền trọ. Đây là phần của "
            + "bạn.",
            gifts: [("ETC_HP_POTION_04", 30), ("ETC_CURE_ALL_02", 20)]),
        RoadQuests.Road(25, 330, "NAME_ON_THE_WALL", "Cái tên trên tường thành", 79, "SMITH", "GUILD", "Mang cây đục tới Quản lý Bang hội.",
            "Người ta nhờ tôi khắc tên bạn lên tường thành. Tôi khắc sai. Ba lần! Giờ trên tường có ba vị anh hùng chưa ai gặp bao giờ. Đem cây đục "
            + "này cho "
            + "Quản lý Bang hội, ông ấy viết chữ đẹp.", "Đừng đứng ngắm tường. Ba vị kia cũng đang ngắm, họ vừa mới tới.",
            "Xong, lần này thì đúng. Ba vị kia đã vào bang hội rồi: có tên trên tường tức là có thật, tôi kiểm tra rồi. Họ gửi bạn món này, và hỏi "
            + "bao giờ "
            + "xuất quân.", gifts: [("MALL_RESURRECTION_100P", 2), ("ETC_HP_POTION_04", 30)]),
    ];
}
