/*
 * Builds the table of monster-hunting quests for five lands: tomb, desert, gorge, valley and cave.
 * The tomb's rows go through the local Below helper, the other lands' through RoadQuests.Road, and
 * both end up as Quest values in one array. Rows are tied together by id: the number after the
 * three spoken texts names the quest that comes before, and 0 opens a land's story. Each land's
 * first quest sits three levels above the level its gate asks for, as 21 against 18 for the tomb,
 * so a change to a gate's level should be weighed against these rows.
 */
namespace GameData;

/// <summary>
/// Stories that lead into the lands without a town: an army that counts itself, a desert with something to sell, a lady who dislikes warmth.
/// </summary>
public static class LandQuests
{
    /// <summary>
    /// Makes the quest through Quests.New with 0 as its first argument, then copies it with
    /// itemRewards replaced by what Quests.Give makes of the gifts, so rewards set by New itself
    /// would not survive. The gifts are pairs of item code and amount: quest 400 hands in 20 of
    /// ETC_HP_POTION_02 and 20 of ETC_MP_POTION_02. Eight strings stand in a row here, so two
    /// swapped texts still compile; keep the order goal, offer, wait, thanks. The same holds for
    /// the three numbers after them: previous quest, monster id, count.
    /// </summary>
    static Quest Below(int id, string code, string title, int level, string giver, string deliver, string goal, string offer, string wait,
        string thanks,
        int after, int mob, int count, params (string, int)[] gifts) =>
        Quests.New(0, id, code, title, level, giver, deliver, goal, offer, wait, thanks, after, mob, count) with { itemRewards = Quests.Give(gifts) };

    /// <summary>
    /// The array follows the lands, not the ids, and the links decide the order of play. Most
    /// stories are a straight line, as 400, 401, 402, 403, but the desert forks after 411: one
    /// branch runs 412, 414, the other 413, 415, 416. Renumbering a quest means changing the rows
    /// that name it as their predecessor. The goal text repeats the count in words for the player,
    /// so 12 in "Hạ 12" and the 12 near the row's end must change together. Where giver and
    /// deliverer differ, as in 403, 414, 443 and 423, the goal also says whom to report to.
    /// </summary>
    public static readonly Quest[] All =
    [
        // The tomb
        Below(400, "ONE_TOO_MANY", "Thừa một người lính", 21, "SOLDIER_EM", "SOLDIER_EM", "Hạ 12 Binh Dũng trong lăng mộ dưới Bắc Mang.",
            "Sáng nay điểm danh, thừa một người. Đứng nghiêm, không chớp mắt, và làm bằng đất nung! Lăng mộ dưới núi còn tám nghìn người như thế. "
            + "Cổng dịch chuyển xuống đó được. Bảo họ ở yên giúp tôi.",
            "Họ đứng thành hàng. Ai bước ra khỏi hàng trước là người bạn cần.",
            "Anh lính đất đã tự đi về rồi, bước đều lắm. Tôi hơi buồn: anh ấy là người duy nhất không ngủ gật trong ca.", 0, 1320, 12,
            ("ETC_HP_POTION_02", 20), ("ETC_MP_POTION_02", 20)),
        Below(401, "LAMP_DRINKERS", "Kẻ uống dầu đèn", 23, "GROCERY", "GROCERY", "Hạ 12 Dơi Mộ Cổ giữa những cây đèn đồng.",
            "Đèn trong lăng cháy hai nghìn năm không tắt. Nhờ dầu của nhà tôi cả đấy! Giờ lũ dơi uống trộm dầu, bay loạng choạng rồi đâm vào mặt "
            + "người ta.",
            "Con nào bụng phát sáng là vừa uống xong.",
            "Đèn lại sáng, dơi lại tỉnh. Tôi vừa gửi hóa đơn cho hoàng đế. Hai nghìn năm tiền dầu, chưa tính lãi.", 400, 1321, 12,
            ("ETC_MOVE_SPEED_UP_100", 3)),
        Below(402, "DRY_RIVER", "Dòng sông không ướt", 26, "POTION", "POTION", "Hạ 15 Cương Thi bên Sông Thủy Ngân.",
            "Dưới lăng có con sông bạc mà không ướt. Ai uống vào thì không chết nữa, nghe hay nhỉ? Chỉ có điều họ cũng không sống. Họ nhảy, hai "
            + "chân một lúc.",
            "Nín thở thì chúng không thấy bạn. Nín được bao lâu thì tùy bạn.",
            "Tôi đã ghi vào sách thuốc: \"Thủy ngân: không\". Trang ngắn nhất, nhưng sẽ cứu nhiều người nhất.", 401, 1322, 15,
            ("ETC_CURE_ALL_02", 20), ("ETC_ALL_POTION_02", 20)),
        Below(403, "TIRED_EMPEROR", "Hoàng đế muốn ngủ", 29, "SOLDIER_EM", "GUILD", "Hạ 12 Tướng Dũng quanh Huyền Cung, rồi báo cho Quản lý Bang "
        + "hội.",
            "Anh lính đất quay lại, đưa tôi một mảnh thẻ: \"Các tướng đêm nào cũng tập trận. Trẫm muốn ngủ\". Lệnh vua đấy! Cẩn thận nhé, "
            + "tướng thì có nhiều quân.",
            "Họ giơ kiếm rất chậm. Đừng đứng đó mà khen.",
            "Im rồi. Lần đầu tiên sau hai nghìn năm, có người ngáy dưới núi. Ông ấy gửi bạn món này, và nhờ đi ra thì khép cửa.", 402, 1323, 12,
            ("ETC_HWAN_POTION_01", 3), ("MALL_RESURRECTION_100P", 1)),

        // The desert
        RoadQuests.Road(2, 410, "LAUGHTER", "Tiếng cười ban đêm", 31, "SPECIAL", "SPECIAL", "Hạ 12 Linh Cẩu trên đường qua Taklamakan.",
            "Quán trọ giữa sa mạc mua hàng của tôi rất được giá. Vậy mà chẳng ai chịu đi, vì ngoài đó có tiếng cười. Không phải cười bạn đâu. À, có "
            + "khi là cười bạn thật.",
            "Quán trọ nằm bên hồ trăng khuyết. Cứ theo đèn mà đi.",
            "Đoàn đầu tiên đã đi lọt! Họ bảo ông Mirza ở quán trọ đang hỏi thăm bạn. Ông ấy mà hỏi thăm ai thì có chuyện để bán.", 0, 1330, 12,
            ("ETC_HP_POTION_03", 20), ("ETC_MP_POTION_03", 20)),
        RoadQuests.Road(30, 411, "PATIENT_BIRDS", "Những kẻ kiên nhẫn", 34, "POTION", "POTION", "Hạ 12 Kền Kền trên Phố Xương Rồng.",
            "Lũ kền kền đi theo khách của tôi từ xa, rất lịch sự, và chờ. Khách thấy thế thì mất ngủ. Khách mất ngủ thì mua thuốc. Nhưng tôi là "
            + "thầy thuốc, không phải kền kền.",
            "Đừng nằm xuống nghỉ ở đó. Chúng hiểu lầm đấy.",
            "Sáng nay khách dậy sớm, khỏe mạnh, chẳng mua gì cả. Tôi mừng lắm. Thật mà.", 410, 1331, 12,
            ("ETC_CURE_ALL_02", 20), ("ETC_ALL_POTION_02", 20)),
        RoadQuests.Road(30, 412, "OWNERS", "Chủ cũ đòi hàng", 37, "SPECIAL", "SPECIAL", "Hạ 15 Xác Ướp trong Cổ Thành Chìm.",
            "Tượng cổ tôi bán đều nhặt trong thành bị cát nuốt. Hàng không chủ, tôi tưởng thế! Đêm qua chủ đến, quấn băng từ đầu tới chân, và đòi "
            + "cả tiền lời.",
            "Vào bằng cổng tây. Nhà nào còn khép cửa thì đừng gõ.",
            "Họ chịu rồi: tôi giữ tượng, họ giữ thành. Còn bạn giữ cái này. Đừng hỏi nó ở đâu ra, tôi vừa mới học được bài ấy.", 411, 1332, 15,
            ("ETC_ARCHEMY_REINFORCE_RECIPE_ARMOR_B", 6)),
        RoadQuests.Road(30, 413, "ROLLING_SUNS", "Mặt trời lăn", 39, "GROCERY", "GROCERY", "Hạ 15 Thánh Giáp Trùng trong sa mạc.",
            "Bọ hung ngoài kia tin rằng chúng lăn mặt trời qua trời. Hôm qua hết mặt trời, chúng lăn luôn bánh mì của tôi. Cả mẻ! Bánh tròn là lỗi "
            + "của tôi à?",
            "Vỏ chúng cứng. Phép thuật thì không gõ cửa.",
            "Bánh về đủ, chỉ hơi dính cát. Từ mai tôi nướng bánh vuông. Mời bạn cái tròn cuối cùng.", 411, 1333, 15,
            ("ETC_MOVE_SPEED_UP_100", 5)),
        RoadQuests.Road(30, 415, "TEA_TRAYS", "Mâm trà biết đánh nhau", 40, "GROCERY", "GROCERY", "Hạ 15 Sa Khấu ở trại cướp trên Biển Cát Vàng.",
            "Cả chồng mâm đồng của quán đã theo bọn cướp về trại. Giờ chúng lấy mâm làm khiên! Khách của tôi phải đặt chén trà lên đầu gối. Trà "
            + "nóng lắm đấy.",
            "Mâm kêu một tiếng là chúng giận. Kêu hai tiếng là dọn tiệc.",
            "Mâm về đủ, cái nào cũng có vết kiếm. Khách bảo trông sang hơn hẳn! Tôi tăng giá trà rồi. Riêng bạn thì không.", 413, 1335, 15,
            ("ETC_ARCHEMY_REINFORCE_RECIPE_WEAPON_B", 6)),
        RoadQuests.Road(30, 416, "FEATHERED_CARPET", "Tấm thảm mọc lông", 42, "SPECIAL", "SPECIAL",
            "Hạ 12 Cung Thủ Sa Khấu ở trại cướp trên Biển Cát Vàng.",
            "Tôi đặt mười hai tấm thảm ở Hòa Điền. Cung thủ của bọn cướp chặn đoàn, cuộn thảm lại làm ống tên! Thảm dệt hai năm, giờ thủng như cái "
            + "rây.",
            "Chúng bắn trước, chào sau. Đừng chờ câu chào.",
            "Mười hai tấm, tấm nào cũng có lỗ. Tôi bán làm thảm cho nhà nóng: mát cả sàn! Đã bán được ba tấm. Phần của bạn đây.", 415, 1336, 12,
            ("ETC_CURE_ALL_02", 20), ("ETC_MOVE_SPEED_UP_100", 5)),
        RoadQuests.Road(30, 414, "EMPTY_CHAIR", "Chiếc ghế không ai mời", 46, "SPECIAL", "GROCERY",
            "Hạ 18 Chiến Binh Xương quanh Vương Tọa Xương, rồi kể lại cho Tiệm Tạp Hóa.",
            "Ở góc xa nhất của cát có một ngai vàng làm bằng khách của tôi. Khách cũ thôi, nhưng vẫn là khách! Lính của hắn đang đi mời thêm người "
            + "tới ngồi xem.",
            "Lửa xanh là tới nơi. Lửa đỏ là bạn đi vòng về quán rồi.",
            "Bạn đã thấy hắn chưa? Chúa xương ấy? Chưa thì cứ uống trà đã. Rồi thì uống hai cốc. Ghế ở đây làm bằng gỗ, tôi thề.", 412, 1334, 18,
            ("ETC_HWAN_POTION_01", 5), ("MALL_RESURRECTION_100P", 2)),

        // The gorge
        RoadQuests.Road(5, 440, "WOLF_CHOIR", "Dàn hợp xướng sói", 61, "STABLE", "STABLE", "Hạ 15 Sói Băng ở Hẻm Núi Karakoram.",
            "Đêm nào trên hẻm núi cũng có sói hú, bốn bè, rất đúng nhịp. Lạc đà của tôi bắt đầu hú theo bè trầm. Nghe lạc đà hú một lần là bạn sẽ "
            + "giúp tôi ngay.",
            "Mặc ấm vào. Chúng thích cắn chỗ ấm, nhưng biết sao được.",
            "Yên rồi! Chỉ còn một con lạc đà hú một mình, lạc điệu. Tôi sẽ dạy nó hát ru.", 0, 1360, 15,
            ("ETC_HP_POTION_04", 20), ("ETC_MP_POTION_04", 20)),
        RoadQuests.Road(5, 441, "FROZEN_MILK", "Sữa đông đá", 64, "GROCERY", "GROCERY", "Hạ 15 Bò Yak Băng quanh hồ băng.",
            "Tôi đặt sữa bò yak trên núi. Họ gửi xuống một tảng đá. Là sữa đấy! Đàn bò trên đó bị ai phù phép cho lạnh từ trong ra ngoài.",
            "Chúng cúi đầu là sắp húc. Ngẩng đầu là vừa húc xong.",
            "Sữa chảy lại rồi, còn bò thì đỏ mặt xin lỗi. Ai lại đi làm lạnh cả con bò? Người đó chắc ghét mùa hè lắm.", 440, 1361, 15,
            ("ETC_MOVE_SPEED_UP_100", 5)),
        RoadQuests.Road(5, 442, "COLD_LETTER", "Bức thư lạnh", 66, "POTION", "POTION", "Hạ 15 Băng Linh Lộc gần Tu Viện Tuyết.",
            "Các ni cô trên núi gửi thư: \"Hươu băng đến nghe kinh, rất ngoan, nhưng đi đến đâu nến tắt đến đó\". Chữ cuối đã đóng băng. Lên giúp "
            + "họ nhé?",
            "Đừng tin đôi mắt hiền của chúng. Đôi sừng mới nói thật.",
            "Nến cháy lại rồi! Các ni cô bảo lũ hươu chỉ là người đưa tin của một bà chúa. Và bà ấy đang viết thư cho bạn. Bằng băng.", 441, 1362, 15,
            ("ETC_CURE_ALL_02", 30), ("ETC_ALL_POTION_04", 20)),
        RoadQuests.Road(5, 443, "WARM_ANSWER", "Lời đáp ấm áp", 69, "POTION", "GUILD", "Hạ 18 Hàn Băng Vệ Sĩ ở Băng Cung, rồi báo cho Quản lý Bang "
        + "hội.",
            "Thư đến rồi: \"Mùa hè năm nay bị hủy\". Ký tên: Băng Cung. Tôi không đồng ý! Dưa của cả thành còn chưa chín. Hãy đi trả lời bà "
            + "ấy.",
            "Mang theo trà nóng. Uống, hoặc hắt, tùy tình hình.",
            "Nghe nói vệ sĩ của bà ta tan thành nước, và nước ấy chảy về tận đây. Dưa mọc tốt lắm! Bà chúa vẫn ngồi trên kia. Khi nào sẵn sàng, "
            + "hãy lên chào bà ấy.",
            442, 1363, 18, ("ETC_HWAN_POTION_01", 5), ("MALL_RESURRECTION_100P", 3)),

        // The valley
        RoadQuests.Road(25, 430, "STOLEN_LAUNDRY", "Dây phơi trống trơn", 51, "GROCERY", "GROCERY", "Hạ 12 Điểu Nữ giữa những thạch trụ.",
            "Điểu Nữ bay từ Thung Lũng Thạch Trụ tới, lấy hết đồ phơi của quán trọ. Áo, khăn, cả cái quần của ông khách đang tắm! Ông ấy vẫn còn "
            + "trong chậu.",
            "Con nào mặc áo hoa là áo của tôi.",
            "Đủ cả, lại còn được giặt sạch. Ông khách ra khỏi chậu rồi, nhăn nheo nhưng vui. Ông ấy gửi bạn món này.", 0, 1350, 12,
            ("ETC_HP_POTION_04", 20), ("ETC_MP_POTION_04", 20)),
        RoadQuests.Road(25, 431, "HALF_A_HORSE", "Một nửa con ngựa", 54, "STABLE", "STABLE", "Hạ 15 Nhân Mã quanh trại của họ.",
            "Có người thuê chỗ trong chuồng cho một nửa. Nửa kia đòi phòng có cửa sổ! Tôi từ chối, thế là cả đàn Nhân Mã kéo tới bắn tên vào biển "
            + "hiệu.",
            "Đừng khen bờm của họ. Họ bảo đó là tóc.",
            "Họ chịu rồi: nửa tiền, nửa phòng. Còn bạn thì nhận cả phần thưởng.", 430, 1351, 15,
            ("ETC_MOVE_SPEED_UP_100", 5)),
        RoadQuests.Road(25, 432, "THREAD", "Cuộn chỉ đỏ", 57, "WAREHOUSE", "WAREHOUSE", "Hạ 12 Ngưu Đầu Nhân trong thung lũng.",
            "Tôi gửi hai người vào mê cung lấy đồ cổ, kèm cuộn chỉ để tìm lối ra. Cuộn chỉ đã về. Người thì chưa. Chủ mê cung hay giữ khách lại ăn "
            + "tối.",
            "Rẽ trái. Nếu gặp sừng thì là rẽ phải.",
            "Họ về rồi! Hóa ra chủ nhà mời ăn tối thật, và nấu dở kinh khủng. Cầm lấy cuộn chỉ này, có ngày bạn cần.", 431, 1352, 12,
            ("ETC_ARCHEMY_REINFORCE_RECIPE_WEAPON_B", 9)),
        RoadQuests.Road(25, 433, "WALKING_TEMPLE", "Ngôi đền biết đi", 59, "GUILD", "GUILD", "Hạ 15 Thạch Trụ Cự Nhân trước ngôi đền lớn.",
            "Ngôi đền ở cuối thung lũng mất dần cột. Không ai lấy cả: cột tự đứng dậy đi dạo! Mái thì sắp rơi. Hãy nói với chúng rằng làm cột là "
            + "một việc đứng.",
            "Chúng đi chậm, nhưng đổ thì nhanh.",
            "Cột đã về chỗ, mái đã thôi kêu. Các vị thần không ở nhà, nhưng có để lại lời cảm ơn, khắc trên đá. Hơi nặng, nên tôi đổi thành thứ "
            + "này.", 432, 1353, 15,
            ("ETC_HWAN_POTION_01", 5), ("MALL_RESURRECTION_100P", 2)),

        // The cave
        RoadQuests.Road(2, 420, "UNPAID_MONKS", "Các vị sư bằng đất", 41, "GUILD", "GUILD", "Hạ 12 Nê La Hán ở Thiên Phật Động.",
            "Trong động có những vị La Hán bằng đất, ngồi yên cả nghìn năm. Tuần trước một vị đứng dậy hỏi: \"Ai trả tiền nhang?\" Giờ vị nào cũng "
            + "hỏi!",
            "Họ đánh chậm rãi và rất từ bi. Vẫn đau.",
            "Họ ngồi lại rồi. Tôi đã gửi nhang, loại tốt. Từ nay ai vào động cũng nên gật đầu một cái.", 0, 1340, 12,
            ("ETC_HP_POTION_03", 20), ("ETC_MP_POTION_03", 20)),
        RoadQuests.Road(2, 421, "SINGED_SCROLLS", "Kinh thơm mùi khói", 43, "WAREHOUSE", "WAREHOUSE", "Hạ 12 Hỏa Dơi trong hang.",
            "Năm vạn cuộn kinh cất trong động, và một đàn dơi biết phun lửa dọn tới ở cạnh. Tôi giữ kho ba mươi năm, chưa nghe tin nào tệ hơn thế.",
            "Đừng mang theo giấy. Hay rơm. Hay râu dài.",
            "Chỉ cháy mất một cuộn: \"Cách dập lửa\". Phần còn lại nguyên vẹn, nhờ bạn.", 420, 1341, 12,
            ("ETC_ARCHEMY_REINFORCE_RECIPE_ARMOR_B", 6)),
        RoadQuests.Road(2, 422, "ANGRY_LAMPS", "Đèn giận dỗi", 45, "GROCERY", "GROCERY", "Hạ 15 Đăng Quỷ trong những hang nhỏ.",
            "Ai thắp đèn mà quên lời cầu thì đèn giận. Giận lâu thì mọc chân. Giờ chúng đi khắp động tìm người đã quên, và hỏi cả người chưa bao "
            + "giờ đến.",
            "Thổi không tắt đâu. Tôi thử rồi, nhìn lông mày tôi này.",
            "Tôi đã thắp lại từng ngọn, lần này đọc đủ lời. Ngọn cuối cùng là cho bạn. Nó cháy thẳng lắm.", 421, 1342, 15,
            ("ETC_CURE_ALL_02", 20), ("ETC_ALL_POTION_02", 20)),
        RoadQuests.Road(2, 423, "FALLEN_PAINT", "Bức tranh bỏ đi", 49, "GUILD", "SPECIAL", "Hạ 15 Phi Thiên Sa Ngã dưới chân tượng lớn, rồi báo "
        + "cho Tiệm Đặc Sản.",
            "Các tiên nữ trên tường bay mãi cũng chán, họ bước xuống và bắt người ta nhảy cùng. Không ai ngừng được! Hãy lên đường, và "
            + "bịt tai lại.",
            "Đừng đếm nhịp. Đếm là nhảy theo đấy.",
            "Họ về tường rồi, nhưng có một người vẽ thêm vào góc: bạn, đang nhảy. Giống lắm! Tranh này tôi không bán đâu. Hỏi giá thì được.", 422,
            1343, 15,
            ("ETC_HWAN_POTION_01", 5), ("MALL_RESURRECTION_100P", 2)),
    ];
}
