namespace GameData;

/// <summary>Small troubles just outside the gates, for the levels between the first errands and the first bag.</summary>
public static class MeadowQuests
{
    public static readonly Quest[] All =
    [
        // Trường An
        Quests.New(0, 460, "STARING_CONTEST", "Cuộc thi không chớp mắt", 3, "SOLDIER_SO", "SOLDIER_SO", "Hạ 8 Tiểu Nhãn Quỷ trên những ngọn đồi cỏ.",
            "Ba ngày nay tôi thi không chớp mắt với lũ Tiểu Nhãn Quỷ. Chúng có mỗi một con mắt mà thắng cả ba trận! Bạn ra dạy chúng chớp mắt giúp tôi.",
            "Sau đồi cỏ. Đừng nhìn vào mắt chúng, nhìn vào đầu gối ấy.",
            "Chúng chớp rồi! Cả tám! Vậy là tôi thắng. Cầm lấy, phần thưởng của tôi đấy. Tôi không khóc đâu, mắt khô quá thôi.", 302, 1102, 8) with
        {
            itemRewards = Quests.Give(("ETC_HP_POTION_01", 15), ("ETC_MP_POTION_01", 15))
        },
        Quests.New(0, 461, "CRYBABIES", "Tám chiếc khăn tay", 4, "ARMOR", "ARMOR", "Hạ 8 Ưu Tích Quỷ để lấy lại những chiếc khăn tay.",
            "Đêm nào lũ Ưu Tích Quỷ cũng khóc dưới cửa sổ nhà ta. Ta mủi lòng, đưa cho mỗi con một chiếc khăn thêu. Giờ chúng khóc để xin thêm!",
            "Nghe tiếng sụt sịt mà đi. Đừng mủi lòng như ta: thắng chúng cũng khóc.",
            "Khăn của ta! Ôi... thôi, giặt ba lần rồi ta mới nhận. Còn đôi khuyên tai này khô ráo, cháu đeo đi.", 303, 1103, 8) with
        {
            itemRewards = Quests.Give(("CH_EARRING_01_A", 1))
        },

        // Constantinople
        Quests.New(1, 462, "GIGGLING_HAY", "Cỏ khô biết cười", 4, "STABLE", "STABLE", "Hạ 8 Mục Tích Quỷ đang trốn dưới những bóng cây.",
            "Cỏ khô của tôi biết cười! Tôi chọc cây chĩa vào, nó kêu \"nhột quá\". Quỷ ngủ trong đó cả đàn, và ngựa của tôi nhất định không ăn thứ biết nói.",
            "Tôi đuổi rồi, chúng chạy ra mấy bóng cây. Bạn cứ đi theo vệt cỏ khô.",
            "Im phăng phắc! Con ngựa xám đã ăn hết hai bó và đang liếc bó thứ ba. Sợi dây chuyền này nằm trong đống cỏ, chắc quỷ trả tiền trọ.", 313, 1203,
            8) with
        {
            itemRewards = Quests.Give(("EU_NECKLACE_01_A", 1))
        },
    ];
}
