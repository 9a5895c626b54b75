namespace GameData;

/// <summary>Small troubles just outside the gates, for the levels between the first errands and the first bag.</summary>
public static class MeadowQuests
{
    public static readonly Quest[] All =
    [
        // Trường An
        Quests.New(0, 460, "STARING_CONTEST", "Cuộc thi không chớp mắt", 2, "SOLDIER_SO", "SOLDIER_SO", "Hạ 8 Tiểu Nhãn Quỷ trên những ngọn đồi cỏ.",
            "Ba ngày nay tôi thi không chớp mắt với lũ Tiểu Nhãn Quỷ. Chúng có mỗi một con mắt mà thắng cả ba trận! Bạn ra dạy chúng chớp mắt giúp "
            + "tôi.",
            "Sau đồi cỏ. Đừng nhìn vào mắt chúng, nhìn vào đầu gối ấy.",
            "Chúng chớp rồi! Cả tám! Vậy là tôi thắng. Cầm lấy, phần thưởng của tôi đấy. Tôi không khóc đâu, mắt khô quá thôi.", 302, 1102, 8) with
        {
            itemRewards = Quests.Give(("ETC_HP_POTION_01", 15), ("ETC_MP_POTION_01", 15))
        },
        Quests.New(0, 491, "WHAT_IS_IN_A_TAIL", "Trong đuôi chồn có gì", 2, "POTION", "POTION",
            "Hạ 5 Chồn Già và mang hai cái đuôi về cho Thầy Hà.",
            "Ai cũng bảo đuôi chồn chỉ để vẫy. Sai! Trong đó có đất, nước, lửa và gió. Mang cho tôi hai cái đuôi, tôi dạy bạn Giả Kim Thuật. Sách "
            + "thì khỏi cần: chồn ăn mất rồi.",
            "Ngoài cổng nam. Con nào vẫy đuôi chào thì chào lại, rồi hẵng đánh.",
            "Tôi bỏ đuôi vào túi bạn rồi. Nhấp phải vào nó rồi nhấn Dỡ bỏ, nó thành bốn nguyên tố. Rồi nhấp phải vào một nguyên tố: đủ nấu "
            + "mười Bình Sinh lực! Còn Bột May Mắn, để dành cho ngày bạn cường hóa vũ khí.", 0, 1101, 5) with
        {
            itemRewards = Quests.Give(("ETC_ARCHEMY_MATERIAL_CH_FOX_OLD1", 2), ("ETC_ARCHEMY_RONDO_01", 2),
                ("ETC_ARCHEMY_REINFORCE_PROB_UP_A_01", 2)),
        },
        Quests.New(0, 461, "CRYBABIES", "Tám chiếc khăn tay", 3, "ARMOR", "ARMOR", "Hạ 8 Ưu Tích Quỷ để lấy lại những chiếc khăn tay.",
            "Đêm nào lũ Ưu Tích Quỷ cũng khóc dưới cửa sổ nhà ta. Ta mủi lòng, đưa cho mỗi con một chiếc khăn thêu. Giờ chúng khóc để xin thêm!",
            "Nghe tiếng sụt sịt mà đi. Đừng mủi lòng như ta: thắng chúng cũng khóc.",
            "Khăn của ta! Ôi... thôi, giặt ba lần rồi ta mới nhận. Còn đôi khuyên tai này khô ráo, cháu đeo đi.", 303, 1103, 8) with
        {
            itemRewards = Quests.Give(("CH_EARRING_01_A", 1))
        },
        Quests.New(0, 482, "AFRAID_OF_WATER", "Khóc nhiều sợ ướt", 5, "SPECIAL", "SPECIAL", "Hạ 10 Ưu Tích Quỷ và đòi lại tám chiếc ô.",
            "Đêm qua lũ Ưu Tích Quỷ gõ cửa hỏi mượn ô. Trời có mưa đâu! Chúng khóc nhiều quá, đứa nọ làm ướt đứa kia. Tôi thương quá, cho mượn cả "
            + "tám chiếc. Sáng nay chúng gửi thư: ô dùng rất tốt, không trả đâu. Bạn đi đòi giúp tôi nhé?",
            "Trời nắng mà thấy ai che ô thì đúng là chúng.",
            "Đủ tám chiếc! Hơi mặn, nhưng phơi là khô. Có chiếc còn được vẽ thêm mặt cười. Thôi, lần sau chúng khóc tôi lại cho mượn. Chiếc nhẫn này "
            + "móc ở cán ô. Tôi đeo thì chật, bạn đeo thì vừa đẹp.", 0, 1103, 10) with
        {
            itemRewards = Quests.Give(("CH_RING_01_B", 1))
        },

        // Constantinople
        Quests.New(1, 480, "LODGERS", "Khách trọ trong ủng", 1, "ARMOR", "ARMOR", "Ra khỏi cổng nam và hạ 8 Thỏ Hoang đã dọn vào ở trong ủng.",
            "Ta phơi tám đôi ủng ngoài đồng cỏ cho thơm nắng. Sáng ra thì thỏ đã dọn vào ở! Chúng lót rơm, treo rèm, và ai đến đòi ủng là chúng đạp. "
            + "Cháu đi đòi tiền trọ giúp ta nhé?",
            "Ngay ngoài cổng nam. Ai nuôi thỏ thì đừng lo: thỏ nhà không nhận họ hàng với bọn ấy.",
            "Đủ tám đôi, có chiếc còn treo rèm! Mũi ủng có chiếc nhẫn này. Thỏ thì đeo vào đâu cơ chứ? Cháu đeo đi.", 311, 1201, 8) with
        {
            itemRewards = Quests.Give(("EU_RING_01_A", 1))
        },
        Quests.New(1, 481, "DENTED_HELMET", "Ba vết móp trên mũ", 2, "SOLDIER_SO", "SOLDIER_SO", "Hạ 7 Dê Núi hay húc người trên đồng cỏ.",
            "Thấy ba vết móp trên mũ tôi chưa? Dê cả đấy. Con nào cũng đứng lại, cúi đầu, rồi... đến đoạn ấy thì tôi không nhớ gì nữa. Tôi không "
            + "được rời cổng. Bạn ra dạy chúng lễ phép giúp tôi nhé?",
            "Tay nhớ cầm sẵn một lọ thuốc. Đừng hỏi sao tôi biết.",
            "Bảy con, mà đầu bạn không móp chỗ nào! Lần sau cho tôi mượn cái đầu ấy. Cầm lấy mấy lọ này, phòng khi có con húc lén.",
            312, 1202, 7) with
        {
            itemRewards = Quests.Give(("ETC_HP_POTION_01", 15), ("ETC_MP_POTION_01", 15))
        },
        Quests.New(1, 492, "FIRE_IN_THE_HORN", "Trong sừng quỷ có lửa", 3, "POTION", "POTION",
            "Hạ 4 Mục Tích Quỷ và mang hai chiếc sừng về cho Galenos.",
            "Sao lũ quỷ con đỏ rực thế? Vì trong sừng chúng có lửa. Tôi nói thật đấy! Có cả đất, nước và gió nữa. Mang cho tôi hai chiếc, tôi dạy "
            + "bạn Giả Kim Thuật. Học phí: đừng hắt hơi vào nồi.",
            "Chúng ở dưới những bóng cây. Ngửi thấy mùi khét thì đúng là chúng.",
            "Ấm tay nhỉ? Tôi bỏ sừng vào túi bạn rồi. Nhấp phải vào nó rồi nhấn Dỡ bỏ, nó thành bốn nguyên tố. Rồi nhấp phải vào một nguyên tố: đủ "
            + "nấu mười Bình Sinh lực! Còn Bột May Mắn, để dành cho ngày bạn cường hóa vũ khí.", 0, 1203, 4) with
        {
            itemRewards = Quests.Give(("ETC_ARCHEMY_MATERIAL_EU_IMP_GRIM1", 2), ("ETC_ARCHEMY_RONDO_01", 2),
                ("ETC_ARCHEMY_REINFORCE_PROB_UP_A_01", 2)),
        },
        Quests.New(1, 462, "GIGGLING_HAY", "Cỏ khô biết cười", 3, "STABLE", "STABLE", "Hạ 8 Cáo Rơm đang trốn trên Đồi Lữ Khách.",
            "Cỏ khô của tôi biết cười! Tôi chọc cây chĩa vào, nó kêu \"nhột quá\". Cáo ngủ trong đó cả đàn, và ngựa của tôi nhất định không ăn thứ "
            + "biết nói.",
            "Tôi đuổi rồi, chúng chạy qua cổng nam. Bạn cứ đi theo vệt cỏ khô.",
            "Im phăng phắc! Con ngựa xám đã ăn hết hai bó và đang liếc bó thứ ba. Sợi dây chuyền này nằm trong đống cỏ, chắc cáo trả tiền trọ.",
            312, 1211, 8) with
        {
            itemRewards = Quests.Give(("EU_NECKLACE_01_A", 1))
        },
    ];
}
