/*
 * Holds a table of short side quests for levels 5 to 19, the rows with race 0 set round Trường An
 * and those with race 1 round Constantinople. Every row goes through one helper, which lets
 * Quests.New build the quest and then puts in the rewards made by Quests.Give. The rows are joined
 * only by ids: a row's "after" number can name another quest, so small stories run through the
 * table, such as 463, 464, 465 and 470. The whole table is built once, when the static field is
 * initialised, and an exception in one row would make the type unusable.
 */
namespace GameData;

/// <summary>
/// Errands round the first two towns, for the levels between their great stories: every one up to the twentieth brings somebody who needs a hand.
/// </summary>
public static class ErrandQuests
{
    /// <summary>
    /// Builds one quest by copying the result of Quests.New with itemRewards replaced, so the gifts
    /// given here win over whatever New put there. The three numbers default to 0: a plain errand
    /// leaves out mob and count, and a first one leaves out after as well. Such rows must name the
    /// last argument, as in gifts: [("ETC_HP_POTION_01", 10)], because a bare tuple would land on
    /// after and not compile. Rows that fill all three can list bare tuples: 464 passes 463, 1105,
    /// 5 and then two gifts, which is quest 463 before it and 5 of mob 1105.
    /// </summary>
    static Quest Errand(int race, int id, string code, string title, int level, string giver, string deliver, string goal, string offer, string wait,
        string thanks, int after = 0, int mob = 0, int count = 0, params (string, int)[] gifts) =>
        Quests.New(race, id, code, title, level, giver, deliver, goal, offer, wait, thanks, after, mob, count) with
        {
            itemRewards = Quests.Give(gifts)
        };

    /// <summary>
    /// Rows run by rising level within each race, not by id, and an "after" id found in this table
    /// belongs to a row further up; others, such as 305 or 352, point outside it. Numbers are
    /// written twice, once as data and once in the Vietnamese text, and nothing compares them: 465
    /// asks for 13 in its goal and passes 13 as count, and the thanks of 483 promise two portions
    /// and give 2. Change both together. Rows without a mob send the player from the giver to
    /// somebody else, and jewellery codes start with CH_ for race 0 and EU_ for race 1.
    /// </summary>
    public static readonly Quest[] All =
    [
        // Trường An
        Errand(0, 463, "HOWL_WITHOUT_RECEIPT", "Tiếng hú không biên lai", 5, "WAREHOUSE", "STABLE", "Hỏi Chủ Chuồng Ngựa về tiếng hú ban đêm.",
            "Đêm nào cũng có tiếng hú lọt vào kho của tôi. Tôi ghi sổ đủ cả: ba tiếng, giữa đêm, không biên lai. Gió thổi từ phía chuồng ngựa, mà "
            + "ngựa thì đâu có hú. Bạn hỏi Cô Mã giúp tôi nhé?",
            "Chuồng ngựa. Nghe tiếng gì be bé mà buồn thì đúng là nó.",
            "Suỵt, thủ phạm đây: một chú sói con! Nó tập hú, rồi tự giật mình. Kìa, nó chọn bạn rồi. Tôi bỏ sẵn mấy đồng đầu tiên cho nó vào ống tre "
            + "này. Bạn góp nốt rồi đến đón nó nhé.",
            gifts: [("ETC_HP_POTION_01", 10)]),
        Errand(0, 464, "FISH_FOR_THE_CUB", "Cá cho sói con", 6, "STABLE", "WATERMAN",
            "Hạ 5 Yêu Hoa ở Bến Đò Trường An, rồi gặp Lão Ngư ở bến thuyền.",
            "Sói con mọc răng! Nó gặm yên ngựa, gặm cột nhà, đêm qua gặm cả giấc ngủ của tôi. Chỉ cá mới dỗ được nó, mà Lão Ngư ba hôm nay không bán "
            + "con nào: hoa ngoài bến ăn trước mất rồi. Hoa đấy, bạn ạ!",
            "Chúng có rễ nên không đuổi theo được, nhưng phun thì xa lắm. Ra tới bến, nhớ ngắm đèn trên sông giúp tôi.",
            "Lưới lại có cá, và một bông còn trả lão cái mũ! Cá thì thằng cháu lão mang về chuồng rồi. Nó chạy nhanh lắm, nhờ mấy lọ này đây. Bạn "
            + "cầm lấy, tuổi trẻ thì nên chạy.", 463, 1105, 5,
            ("ETC_MOVE_SPEED_02", 3), ("ETC_HP_POTION_01", 15)),
        Errand(0, 483, "SHARP_SPOON", "Cái thìa cắt đôi bàn", 6, "POTION", "SMITH", "Mang chiếc thìa của Thầy Hà tới Tiệm Vũ Khí.",
            "Tôi lỡ tay làm rơi Luyện Kim Dược vào nồi thuốc. Thuốc thì hỏng. Nhưng cái thìa sáng rực lên, và vừa cắt đôi cái bàn của tôi! Bạn đem "
            + "cho thợ rèn xem giúp nhé? Nhớ cầm đằng cán.",
            "Tiệm Vũ Khí. Dọc đường đừng khuấy gì cả.",
            "Thìa +1 đấy! Vũ khí của bạn cũng làm được như thế: mở Giả Kim Thuật, đặt nó cạnh Luyện Kim Dược. Đây, hai phần để thử. Lần đầu ai cũng "
            + "run tay. Tôi thì đến giờ vẫn run.", 464,
            gifts: [("ETC_ARCHEMY_REINFORCE_RECIPE_WEAPON_B", 2)]),
        Errand(0, 484, "SNORING_CHEST", "Chiếc hòm biết ngáy", 7, "WAREHOUSE", "GROCERY", "Hỏi Cô Lan ở Tiệm Tạp Hóa về chiếc hòm biết ngáy.",
            "Trong kho có một chiếc hòm tôi chưa hề ghi sổ. Buổi sáng nó im. Buổi trưa nó ngáy! Đồ đạc quanh đó mất ngủ cả rồi. Trên nắp có chữ "
            + "\"Tạp Hóa\", viết ngược. Bạn sang hỏi Cô Lan giúp tôi nhé?",
            "Tiệm Tạp Hóa. Đi khẽ thôi, nó vừa trở mình.",
            "Viết ngược à? Thằng Tí! Nó trốn vào kho để khỏi ngủ trưa, rồi ngủ quên luôn trong đó. Thôi, để nó ngáy. Bạn ăn giúp tôi phần cơm trưa "
            + "của nó, và cầm thêm mấy lọ này.", 463,
            gifts: [("ETC_HP_POTION_01", 20), ("ETC_MP_POTION_01", 20)]),
        Errand(0, 465, "ROOTED_PASSENGERS", "Hành khách có rễ", 8, "WATERMAN", "WATERMAN", "Hạ 13 Yêu Hoa đòi lên thuyền ở Bến Đò Trường An.",
            "Hoa ngoài bến hết đòi cá, giờ chúng đòi lên thuyền! Cả đời mọc một chỗ, ai mà chẳng muốn đi. Nhưng mỗi bông nặng bằng một con trâu, mà "
            + "thuyền của lão chở được đúng một con trâu. Khuyên chúng ở lại giúp lão.",
            "Bông nào hỏi giá vé thì bảo hết chỗ. Nhớ mang theo khăn: chúng giận là phun.",
            "Bến yên rồi. Lão chở đúng một bông, bông bé nhất, trồng trong chậu ở mũi thuyền. Nó ngắm đèn suốt đêm và chưa cắn ai. Vé của nó là "
            + "chiếc nhẫn này. Lão rửa rồi, bạn đeo đi.", 464, 1105, 13,
            ("CH_RING_02_A", 1)),
        Errand(0, 489, "HORSE_SHOES", "Con ngựa đòi đi giày", 8, "STABLE", "SMITH", "Hỏi Tiệm Vũ Khí về giày cho con ngựa xám.",
            "Con ngựa xám nhìn thấy đôi giày mới của bạn, và từ đó nó không chịu bước! Tôi bảo móng sắt cũng là giày, nó lắc đầu: không có dây. Bạn "
            + "sang lò rèn hỏi giúp tôi nhé?",
            "Tiệm Vũ Khí. Đi ngang qua nó thì giấu đôi giày đi.",
            "Móng ngựa mà có dây? Bốn mươi năm làm nghề, lần đầu tôi thắt nơ: bốn cái, màu đỏ. Nó hãnh diện đến mức chạy nhanh hơn cả bóng mình. Bạn "
            + "muốn nhanh thì uống cái này, dễ hơn thắt nơ.", 484,
            gifts: [("ETC_MOVE_SPEED_02", 5)]),
        Errand(0, 490, "BANDIT_CHOIR", "Dàn đồng ca sơn tặc", 10, "SOLDIER_EA", "SOLDIER_EA",
            "Hạ 10 Hắc Đạo Tặc ở trại phía đông bắc để đêm được yên.",
            "Đêm nào lũ Hắc Đạo Tặc cũng tập hát trong trại, đủ bốn bè. Trộm gì mà ồn thế! Cả thành mất ngủ, còn tôi thì thuộc lời rồi. Bạn ra bảo "
            + "họ hát nhỏ thôi.",
            "Phía đông bắc. Đánh một người là cả bè nhào vào. Ai hát lạc giọng thì đánh trước.",
            "Yên rồi! Sáng nay trước cổng có một bản nhạc: bè trầm đang thiếu một người, và họ mời tôi. Tôi từ chối. Chắc thế. Mấy lọ này tốt cho cổ "
            + "họng, và cho cả phần còn lại của bạn.", 352, 1107, 10,
            ("ETC_HP_POTION_01", 30), ("ETC_HWAN_POTION_01", 1)),
        Errand(0, 466, "SLEEPLESS_TEA", "Ấm trà thức trắng", 11, "SPECIAL", "POTION", "Mang ấm trà lạ tới Tiệm Dược Phẩm.",
            "Tôi nếm thử mẻ trà mới, và đã năm đêm nay tôi chưa ngủ. Tôi đếm cừu. Đêm qua cừu đếm lại tôi! Bạn mang ấm trà này cho thầy thuốc xem "
            + "giúp. Tôi thì bận: tôi đang lau từng hạt tiêu.",
            "Tiệm Dược Phẩm. Đừng uống, kẻo bạn về tới nơi trước khi đi.",
            "Đây đâu phải trà! Đây là thứ người ta cho ngựa trạm uống, một giọt chạy trăm dặm. Ông ấy uống cả ấm à? Vậy thì tới rằm ông ấy mới ngủ. "
            + "Chỗ còn lại tôi rót ra lọ cho bạn. Uống khi vội.", 305,
            gifts: [("ETC_MOVE_SPEED_08", 3)]),
        Errand(0, 493, "FRONT_ROW", "Hai vé hàng đầu", 12, "SOLDIER_EA", "ARMOR", "Hỏi Tiệm Giáp Trụ nên mặc gì đi nghe sơn tặc hát.",
            "Lũ sơn tặc gửi tôi hai vé hàng đầu. Đêm diễn đầu tiên! Tôi hứa là không đi... nhưng lỡ có đi thì mặc gì? Giáp của tôi kêu còn to hơn bè "
            + "trầm. Bạn hỏi Bà Mai giúp tôi nhé?",
            "Tiệm Giáp Trụ. Cứ nói là hỏi cho một người bạn.",
            "\"Hỏi cho một người bạn\" à? Bảo nó lót bông vào đầu gối là hết kêu. Ta cũng có hai vé đây, chép tay, sai chính tả từ đầu tới cuối. Lũ "
            + "ấy ngoan nhất là lúc hát, vậy cứ để chúng hát. Cháu cầm mấy lọ này, phòng khi có đứa lạc giọng.", 490,
            gifts: [("ETC_HP_POTION_01", 30), ("ETC_HWAN_POTION_01", 1)]),
        Errand(0, 467, "WET_APPLICATIONS", "Tám lá đơn ướt", 13, "GUILD", "GUILD", "Hạ 8 Thủy Quỷ ở Đầm Lầy Trường An.",
            "Sáng nay có tám lá đơn xin vào bang hội, ướt sũng. Nghề nghiệp: kéo chân. Sở thích: kéo chân. Tôi từ chối rất lịch sự, thế là họ kéo "
            + "chân tôi! Nhờ bạn xuống đầm từ chối lại, lần này cho rõ ràng.",
            "Để yên thì họ hiền. Đánh từng người một, và đứng chỗ khô.",
            "Họ rút đơn rồi. Có một người gửi thư cảm ơn: lần đầu tiên có ai chịu trả lời họ. Tôi mủi lòng, gửi lại một cái khăn bông. Đôi khuyên "
            + "này kẹp trong thư, chắc là cho bạn.", 305, 1108, 8,
            ("CH_EARRING_02_C", 1)),
        Errand(0, 468, "ANIMAL_QUEUE", "Hàng dài trước cổng bắc", 15, "SOLDIER_EM", "STABLE",
            "Hỏi Chủ Chuồng Ngựa vì sao thú rừng xếp hàng vào thành.",
            "Sáng nay tôi mở cổng, và bên ngoài đang xếp hàng: hai con hươu, một nhà thỏ, một con nhím. Không ai chen lấn! Chúng cứ ngoái nhìn lên "
            + "núi. Bạn hỏi Cô Mã giúp tôi: nhím thì đóng dấu vào đâu?",
            "Chuồng ngựa. Tôi ở đây giữ trật tự. Con nhím tự giữ được.",
            "Cả bọn chạy từ Hổ Huyệt Sơn xuống. Thỏ nằm ngay cạnh bầy sói con mà không run: nó đang sợ một thứ khác, to hơn nhiều. Tôi cho chúng ngủ "
            + "nhờ hết. Còn bạn, nếu lên phía ấy thì mang theo cái này.", 302,
            gifts: [("MALL_DAMAGE_ABS_10P", 2), ("ETC_HP_POTION_01", 30)]),
        Errand(0, 469, "HONEY_DEPOSIT", "Mật ong trả tiền trước", 17, "JOB_DESIGNER", "JOB_DESIGNER",
            "Hạ 10 Huyết Trùng Ong trên Hổ Huyệt Sơn và đòi lại tiền cọc.",
            "Lần đầu trong đời tôi trả tiền trước: mười hũ mật ong rừng. Chẳng ai bảo ong trên đó là Huyết Trùng Ong! Mật không thấy giao, chỉ giao "
            + "một vết đốt, có cả chữ ký. Lên Hổ Huyệt Sơn đòi tiền cọc giúp tôi.",
            "Chúng bay nhanh lắm. Mất tiền cọc thì thôi, đừng để mất bạn.",
            "Tiền về đủ, hơi dính! Hóa ra chúng có mật thật, giấu đi vì ngượng: đắng ngắt. Thầy Hà mua hết, bảo là thuốc quý. Tôi lãi gấp ba. Chiếc "
            + "nhẫn này là phần của bạn, trả ngay.", 0, 1111, 10,
            ("CH_RING_03_A", 1)),
        Errand(0, 479, "SMALLEST_HUNTER", "Thợ săn hổ nhỏ nhất", 18, "GROCERY", "SOLDIER_SO", "Hỏi Vệ Binh ở cổng nam về cậu thợ săn hổ.",
            "Thằng Tí lại trốn! Nó để lại mảnh giấy: \"Con đi săn hổ. Con có mang cơm.\" Cây thương gỗ cũng không còn. Bạn hỏi anh lính cổng nam "
            + "giúp tôi nhé? Nó chẳng đi đâu mà thiếu cái mũ của anh ấy.",
            "Cổng nam, người đội mũ đỏ. Nếu anh ấy còn mũ.",
            "Nó ở trong chòi gác, đội mũ của tôi, mài cây thương gỗ. Tôi bảo săn hổ thì phải đi cả nhóm. Nó nhận tôi liền, rồi hỏi đến bạn. Tôi gật "
            + "thay bạn rồi! Quà ra quân đây, đội trưởng phát.", 302,
            gifts: [("ETC_ALL_POTION_01", 20), ("MALL_RESURRECTION_100P", 1)]),
        Errand(0, 470, "BEDTIME_STORIES", "Chuyện kể ru ngủ", 19, "SOLDIER_EA", "WATERMAN", "Hạ 6 Tàn Yêu Hoa ở Bến Đò Trường An, rồi gặp Lão Ngư.",
            "Ngoài bến có mấy bà cụ hoa: hoa thì tàn, mà chuyện thì chưa. Ai dừng lại nghe là ngủ gục. Sáng nay tôi đếm được mười một người khách lỡ "
            + "đò đang ngáy. Dọn lối cho họ giúp tôi.",
            "Nghe câu \"ngày xửa ngày xưa\" thì ngáp một cái rồi đánh luôn.",
            "Khách dậy cả rồi. Ai cũng hỏi: thế công chúa có về không? Hồi trẻ lão cũng ngủ quên đúng khúc ấy. Đêm qua bông hoa bé trên thuyền kể "
            + "nốt cho lão nghe. Có về, bạn ạ. Cầm lấy, lão vui quá.", 465, 1112, 6,
            ("ETC_HWAN_POTION_01", 2), ("MALL_RESURRECTION_100P", 1)),

        // Constantinople
        Errand(1, 471, "BITTEN_LOAF", "Dấu răng trên ổ bánh", 5, "GROCERY", "STABLE", "Mang ổ bánh bị cắn tới Chủ Chuồng Ngựa.",
            "Sáng nào cũng có một ổ bánh bị cắn. Đúng một miếng bé tí, rồi đặt lại ngay ngắn! Trộm gì mà lễ phép thế? Bạn mang ổ này cho Irini xem "
            + "giúp tôi. Cô ấy thuộc mọi bộ răng trong thành, kể cả của tôi.",
            "Chuồng ngựa. Và đừng cắn thêm, tôi nhận ra răng bạn đấy.",
            "Răng sữa, lông xám... Ra đây nào, nhóc! Một chú sói con, chưa có chủ nên chưa ai dạy nó ăn hết ổ. Kìa, nó chọn bạn rồi. Tôi bỏ sẵn mấy "
            + "đồng đầu tiên cho nó vào chiếc ủng cũ này. Bạn góp nốt rồi đến đón nó.",
            gifts: [("ETC_HP_POTION_01", 10)]),
        Errand(1, 472, "NOSE_LIKE_A_FIG", "Cái mũi to bằng quả vả", 6, "STABLE", "POTION",
            "Hạ 3 Bò Cạp Độc trên Bờ Biển Troy, rồi mang ngòi tới Tiệm Dược Phẩm.",
            "Sói con lần đầu thấy biển, và thò mũi vào một cái hang xinh xinh. Chủ hang là bò cạp! Giờ mũi nó to bằng quả vả, thế mà nó vẫn đòi ra "
            + "biển. Galenos cần ba cái ngòi để làm thuốc.",
            "Chúng ngủ trên cát, cứ đánh từng con. Xong việc thì ngồi ngắm sóng một lát, ngoài ấy đẹp lắm.",
            "Ba cái ngòi, một giọt mật ong, thổi ba cái. Xong! Mũi nó xẹp rồi, và nó liếm sạch cả lọ. Còn mẻ này là của bạn: ra bãi biển ấy thì sớm "
            + "muộn cũng cần.", 471, 1205, 3,
            ("ETC_CURE_ALL_01", 15), ("ETC_HP_POTION_01", 15)),
        Errand(1, 485, "HEAVY_PESTLE", "Cái chày gõ một tiếng", 6, "POTION", "SMITH", "Mang chiếc chày của Galenos tới Tiệm Vũ Khí.",
            "Hai mươi năm nay, mẻ thuốc nào tôi cũng giã một trăm cái. Sáng nay tôi giã đúng một cái: thuốc thành bột, cối thành bột, cái bàn cũng "
            + "thành bột! Tối qua tôi lỡ đổ Luyện Kim Dược lên chày. Bạn đem hỏi Markos giúp tôi nhé?",
            "Tiệm Vũ Khí. Tới nơi thì đừng gõ cửa bằng nó.",
            "Chày +1 đấy! Vũ khí của bạn cũng làm được như thế: mở Giả Kim Thuật, đặt nó cạnh Luyện Kim Dược. Đây, hai phần để thử. Và cảm ơn bạn đã "
            + "không gõ cửa.", 472,
            gifts: [("ETC_ARCHEMY_REINFORCE_RECIPE_WEAPON_B", 2)]),
        Errand(1, 486, "WOLVES_COUNT", "Sói biết đếm", 7, "SOLDIER_EM", "GUILD", "Hỏi Quản lý Bang hội cách tìm bạn đồng hành.",
            "Đêm nào tôi cũng nghe bầy sói điểm danh: một, hai, ba, bốn! Đủ cả rồi mới đi săn. Sáng nay bạn ra cổng, chúng đếm được một, và cười đến "
            + "trưa. Bạn sang hỏi Phokas cách tìm bạn đồng hành đi.",
            "Quản lý Bang hội. Sói có cười thì cứ cười lại.",
            "Bạn đồng hành à? Mở Ghép tổ đội: trong ấy ai cũng đang đợi người khác lên tiếng trước. Đi chung thì được thêm kinh nghiệm, và có người "
            + "kể lại là bạn oai thế nào. Cầm lấy, chừng này đủ cho hai người.", 313,
            gifts: [("ETC_HP_POTION_01", 30), ("ETC_MP_POTION_01", 30)]),
        Errand(1, 473, "NO_HURRY", "Lá thư không vội", 8, "SOLDIER_WE", "WATERMAN", "Mang lá thư trong chai tới Andreas ở bến thuyền.",
            "Tuần này tôi vớt lên ba người và một cái chai. Trong chai có thư: \"Cứu tôi với! Mà cũng không vội, cá ở đây ngon lắm.\" Andreas biết "
            + "mọi hòn đảo. Bạn đem thư cho anh ấy giúp tôi.",
            "Bến thuyền. Và đứng xa mép nước ra.",
            "Chữ của anh trai tôi! Bảy năm trước anh ấy ra khơi mua muối. \"Không vội\", đúng là anh ấy rồi. Mai tôi đi đón, mang theo chanh. Đáy "
            + "chai còn chiếc nhẫn này, kèm mẩu giấy: cho người đưa thư.",
            gifts: [("EU_RING_02_A", 1)]),
        Errand(1, 487, "PINCH_OF_SALT", "Món súp hơi nhạt", 9, "GROCERY", "GROCERY", "Hạ 8 Ám Tặc Sa Mạc trên đường buôn để rửa tiếng cho nồi súp.",
            "Tôi gửi nồi súp cho đoàn xe, và bọn cướp lấy mất. Cướp thì thôi, đằng này chúng gửi trả cái nồi, kèm mảnh giấy: \"Hơi nhạt\". Nhạt! Bạn "
            + "ra dạy chúng nếm cho kỹ giúp tôi.",
            "Chúng kéo đến cả bọn đấy. Đứa cầm thìa là đứa viết giấy.",
            "Chúng xin lỗi, và xin luôn công thức? Tôi cho rồi, chỉ giấu lại một thứ. Đố bạn biết thứ gì. ... Muối. Đôi khuyên này nằm ở đáy nồi.",
            315, 1206, 8,
            ("EU_EARRING_02_A", 1)),
        Errand(1, 488, "SHADOW_IN_STORE", "Cái bóng gửi bảy năm", 9, "WAREHOUSE", "WATERMAN", "Dẫn cái bóng tới Andreas ở bến thuyền.",
            "Bảy năm trước có người gửi lại cái bóng của mình, bảo đi biển thì phải nhẹ. Hôm qua hết hạn. Nó cứ đứng ở cửa mà thở dài. Andreas biết "
            + "mọi thủy thủ, bạn dẫn nó qua giúp tôi nhé?",
            "Bến thuyền. Đi về phía mặt trời, kẻo nó cãi nhau với bóng của bạn.",
            "Bóng của anh trai tôi! Hèn gì bảy năm trên đảo anh ấy cứ thấy thiếu thiếu. Mai hai người gặp nhau, thế nào cũng khóc. Kìa, nó đang cúi "
            + "chào bạn. Món này gửi cùng với nó, bạn cầm lấy.", 473,
            gifts: [("ETC_HWAN_POTION_01", 1), ("ETC_HP_POTION_01", 20)]),
        Errand(1, 474, "FOUR_FINE_NOSES", "Bốn cái mũi thính", 10, "SPECIAL", "SPECIAL", "Hạ 4 Heo Rừng trong Rừng U Sầu.",
            "Trong Rừng U Sầu có thứ nấm đắt hơn quế. Tôi thuê bốn con heo rừng đi đánh hơi. Chúng giỏi lắm: tìm được cây nào, chén cây ấy! Giờ "
            + "chúng còn đòi tăng lương. Bạn bảo cả bốn là chúng nghỉ việc rồi nhé.",
            "Nó lao tới thì cứ đứng cho vững, như trước một vị khách đòi trả hàng.",
            "Còn đúng một cây nấm, bé bằng cúc áo. Ngửi thử đi! ... Bạn ăn rồi à? Thôi, coi như tiền công. Sợi dây chuyền này tôi định bán, nhưng "
            + "bạn thơm mùi đắt tiền thế kia, đeo vào mới hợp.", 0, 1207, 4,
            ("EU_NECKLACE_02_A", 1)),
        Errand(1, 494, "SECOND_POT", "Nồi súp thứ hai", 11, "GROCERY", "SOLDIER_SO", "Mang hai nồi súp cho Vệ Binh Cổng Nam nếm thử.",
            "Bọn cướp tự nấu món súp của tôi, rồi gửi tặng một nồi. Tôi nếm thử: ngon. Ngon hơn của tôi! Bạn mang cả hai nồi cho anh lính cổng nam "
            + "phân xử giúp tôi. Đừng nói nồi nào của ai.",
            "Cổng nam. Đi chậm thôi: sánh một giọt là hết công bằng.",
            "Nồi này. Không, nồi kia! Để tôi nếm lại... Thôi, hết cả hai nồi rồi, không phân xử được nữa. Bảo Zoe là hòa. Và nhắn bọn cướp: mai giờ "
            + "này nhé. Mấy lọ này là của người bưng nồi.", 487,
            gifts: [("ETC_HP_POTION_01", 30), ("ETC_HWAN_POTION_01", 1)]),
        Errand(1, 475, "GREEDY_PARROT", "Con vẹt đòi tiền", 12, "JOB_DESIGNER", "GUILD", "Mang con vẹt tới Quản lý Bang hội.",
            "Đoàn xe bị cướp mang về một con vẹt. Nó sống với bọn cướp nửa năm, nên khách vừa bước vào là nó hét: \"Đưa tiền đây!\" Ai cũng đưa "
            + "thật! Lời lắm, nhưng tôi ngượng. Đem nó sang bang hội giúp tôi.",
            "Quản lý Bang hội. Dọc đường nó đòi tiền thì đừng đưa.",
            "\"Đưa tiền đây!\" Trời ơi... Bảy năm tôi thu quỹ bang hội bằng lời lẽ dịu dàng, chưa đủ mua cái chổi. Nó hét một tiếng là thu xong cả "
            + "bảy năm! Tôi phong nó làm thủ quỹ. Phần của bạn đây, nó đếm rồi.", 318,
            gifts: [("ETC_HWAN_POTION_01", 2), ("ETC_HP_POTION_01", 20)]),
        Errand(1, 476, "SPIDER_SAIL", "Cánh buồm tơ nhện", 14, "WATERMAN", "WATERMAN", "Hạ 6 Nhện Rừng trong Rừng Nhện để lấy tơ vá buồm.",
            "Tôi đón được anh tôi rồi! Bảy năm trên đảo, anh ấy lấy buồm làm võng, nằm thủng mười chỗ. Vải thường không chịu nổi gió biển. Tơ Nhện "
            + "Rừng thì chịu được, mà chúng không bán. Bạn lấy giúp tôi nhé?",
            "Dính vào mạng thì đừng giãy. Chúng tưởng bạn gọi món.",
            "Buồm mới nhẹ như một hơi thở! Chỉ có điều ruồi trong cảng chạm vào là ở lại luôn. Mấy hàng cá mừng lắm. Anh tôi làm cho bạn đôi khuyên "
            + "này, bằng ngọc trai trên đảo. Mất bảy năm, vì anh ấy không vội.", 473, 1208, 6,
            ("EU_EARRING_02_C", 1)),
        Errand(1, 477, "EIGHT_MAKE_A_PAIR", "Tám chiếc mới đủ đôi", 16, "ARMOR", "ARMOR", "Hạ 8 Nhện Rừng trong Rừng Nhện và đòi tiền tất.",
            "Đêm qua có con nhện gõ cửa đặt tất, vì lạnh chân. Ta đan cho cả nhà nó: tám con, sáu mươi tư chiếc! Đi vừa khít là chúng chạy luôn, "
            + "không trả một đồng. Ta bảy mươi rồi, đuổi sao kịp ai có tám chân. Cháu đi nhé?",
            "Không thấy tất thì là chúng giấu rồi. Chúng biết ta sẽ đòi tiền mà.",
            "Trả đủ rồi, bằng tơ! Thiếu đúng một chiếc tất: con bé nhất xin giữ, nó đội làm mũ. Ừ thì cho nó. Còn cháu, chìa tay ra nào. Chiếc nhẫn "
            + "cũ chật rồi, phải không?", 0, 1208, 8,
            ("EU_RING_03_A", 1)),
        Errand(1, 478, "SMELL_OF_BAG", "Túi quế hết mùi", 19, "SPECIAL", "JOB_HUNTER", "Hỏi Hiệp Hội Bảo Tiêu về con đường tới Đôn Hoàng.",
            "Túi quế cuối cùng của tôi hết mùi rồi. Tôi ngửi ba lần, chỉ thấy mùi túi! Quế ngon thì ở phương Đông, mãi tận Đôn Hoàng. Leon đi đường "
            + "ấy như đi chợ. Bạn hỏi anh ấy xem bạn đã đi được chưa.",
            "Hiệp Hội Bảo Tiêu. Cứ theo mùi cơm nóng.",
            "Đôn Hoàng à? Qua cổng tới Trường An, rồi từ Cấp 20 là đi tiếp được. Ngoài ấy có cát, có quế, và một anh lính cứ hỏi mật khẩu. Ai cũng "
            + "nhớ đường đi, chẳng ai nhớ đường về, nên cầm lấy mấy cuộn này. Nhưng ăn cơm đã.", 474,
            gifts: [("ETC_SCROLL_RETURN_01", 5), ("ETC_MOVE_SPEED_UP_100", 2)]),
    ];
}
