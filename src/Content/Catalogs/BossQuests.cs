/*
 * Lists the quests about great bosses as one fixed array, filled once by a static initialiser and
 * grouped by the city that gives them. The two starting cities build theirs with Quests.New and
 * set the rewards afterwards in a with expression, through Quests.Give. Those farther along go
 * through RoadQuests.Road, which takes the rewards as its last arguments. Seven entries ask for
 * one boss; TWO_SHADOWS asks for two lesser creatures near the first boss and pays in potions and
 * cures instead of stones and elixirs.
 */
namespace GameData;

/// <summary>
/// One story for each great boss: the boss itself is the quest. The road's own stories go on without them.
/// </summary>
public static class BossQuests
{
    /// <summary>
    /// Ids run from 450 to 457 but not in list order: 457 stands second. The number before the
    /// texts' goal and speeches rises from 20 to 78, and the Astral stone's degree with it, from 02
    /// to 08. Reward codes leave out the ITEM_ that Alchemy puts in front, and the rest must match:
    /// ETC_ARCHEMY_MAGICSTONE_ASTRAL_05 is its degree 5 stone. The last number before the rewards
    /// is how many to kill and has to agree with the goal text. Goal and speeches are all plain
    /// strings, so swapping two still compiles.
    /// </summary>
    public static readonly Quest[] All =
    [
        // Trường An
        Quests.New(0, 450, "TIGER_QUEEN_BOSS", "Áo da của người anh", 20, "ARMOR", "ARMOR", "Hạ Hổ Tinh Nữ Chúa trên Hổ Huyệt Sơn.",
            "Cháu vừa hạ con hổ trắng thì một cô gái tới đòi tấm da. Cô ấy cưỡi hổ! Ta bảo da chưa thuộc xong. Cô ấy hẹn quay lại, còn con hổ thì "
            + "nhìn ta như nhìn bữa trưa.",
            "Cô ấy đau là hổ con chạy tới. Lo hổ con trước đã, còn tấm da thì để sau.",
            "Cô ấy để lại cái này cho cháu, và cho ta một mảnh giấy: \"Da thuộc đẹp\". Khách khó tính nhất đời ta mà biết khen đấy.",
            309, 1954, 1) with
        {
            itemRewards = Quests.Give(("ETC_ARCHEMY_MAGICSTONE_ASTRAL_02", 1), ("MALL_RESURRECTION_100P", 1),
                ("ETC_ARCHEMY_REINFORCE_RECIPE_WEAPON_B", 4))
        },
        Quests.New(0, 457, "TWO_SHADOWS", "Hai cái bóng đi lạc", 20, "POTION", "POTION", "Hạ 2 Bóng Hổ Tinh gần hang hổ.",
            "Người cưỡi hổ bỏ quên bóng của mình trên núi. Bóng không chủ thì dễ cảm lạnh. Đêm qua hai cái xuống ho vào giếng của tôi.",
            "Bóng không chảy máu. Nhưng chúng cắn được, tôi đã hỏi người bị cắn.",
            "Giếng yên rồi. Sáng nay tôi đếm lại: trong thành mỗi người đúng một cái bóng. Riêng lão thợ rèn có hai, nhưng đó là do lò.",
            309, 1955, 2) with
        {
            itemRewards = Quests.Give(("ETC_ALL_POTION_02", 20), ("ETC_CURE_ALL_02", 10))
        },

        // Constantinople
        Quests.New(1, 451, "KERBEROS_BOSS", "Cánh cửa có ba cái đầu", 20, "SMITH", "SMITH", "Hạ Chó Ba Đầu trong Di Tích Cổ.",
            "Con sư tử chỉ canh cánh cửa. Giờ cửa mở, và kẻ đứng trong đó có ba cái đầu, cả ba đều tỉnh. Tôi đã rèn sợi xích mới. Phải có ai bảo nó "
            + "ngồi yên đã.",
            "Đầu nào cũng cắn, nhưng bụng thì chỉ có một. Cứ nhắm vào bụng.",
            "Xích đã khóa. Đầu bên trái liếm tay tôi, đầu bên phải cắn, đầu giữa trông rất ái ngại. Tính trung bình thì là một con vật ngoan.",
            319, 1290, 1) with
        {
            itemRewards = Quests.Give(("ETC_ARCHEMY_MAGICSTONE_ASTRAL_02", 1), ("MALL_RESURRECTION_100P", 1),
                ("ETC_ARCHEMY_REINFORCE_RECIPE_WEAPON_B", 4))
        },
        Quests.New(1, 452, "IVY_BOSS", "Con tàu giữa rừng", 30, "GROCERY", "GROCERY", "Hạ Thuyền Trưởng Ivy trong Rừng U Sầu.",
            "Có một con tàu đậu giữa Rừng U Sầu. Giữa rừng! Tôi bán bánh quy đi biển, nên tôi phải biết: nó vào bằng lối nào? Thuyền trưởng vẫn "
            + "trên boong, và bắn bất cứ ai hỏi đường.",
            "Đứng gần thì cô ấy bắn vẫn giỏi y như thế. Nhưng có gần mới đánh trả được. Một thủy thủ say bảo tôi vậy.",
            "Trong túi cô ấy có tấm hải đồ. Cả khu rừng được vẽ là biển, và đề ngày mai. Thôi, tôi cứ để dành vài thùng bánh quy.", 0, 1983, 1) with
        {
            itemRewards = Quests.Give(("ETC_ARCHEMY_MAGICSTONE_ASTRAL_03", 1), ("MALL_RESURRECTION_100P", 2),
                ("ETC_ARCHEMY_REINFORCE_RECIPE_WEAPON_B", 6))
        },

        // Hòa Điền
        RoadQuests.Road(5, 453, "URUCHI_BOSS", "Học phí của thầy dạy kiếm", 40, "GUILD", "GUILD", "Hạ Ô Lỗ Tề ở Tháp Lý Mộc.",
            "Ô Lỗ Tề dạy kiếm ngoài Tháp Lý Mộc. Học phí là thanh kiếm của học trò, và chưa ai tốt nghiệp. Bảy thanh trên lưng ông ấy là của bang "
            + "chúng tôi.", "Ai bỏ chạy thì ông ấy phóng kiếm theo. Vậy thì đừng bỏ chạy.",
            "Bảy thanh, đủ cả! Lúc ngã xuống ông ấy còn chấm điểm cho bạn: \"Khá\". Tôi đóng khung rồi, vì chưa ai được điểm ấy.", 0, 1982, 1,
            ("ETC_ARCHEMY_MAGICSTONE_ASTRAL_05", 1), ("MALL_RESURRECTION_100P", 2), ("ETC_ARCHEMY_REINFORCE_RECIPE_WEAPON_B", 8)),
        RoadQuests.Road(5, 454, "YARKAN_BOSS", "Thuế của chín trăm năm", 50, "WAREHOUSE", "WAREHOUSE",
            "Hạ Chúa Tể Yarkan giữa sa mạc Taklamakan.",
            "Có vị vua gửi giấy đòi thuế. Con dấu là thật, ngày tháng thì cũ chín trăm năm. Chúa Tể Yarkan chỉ còn xương với một ngọn lửa, và đang "
            + "tự "
            + "đi thu từng đoàn xe.", "Ai nộp muộn là ông ấy châm lửa. Nhớ mang theo ít thuốc viên.",
            "Tôi đóng dấu lên giấy: \"Đã nộp đủ\". Ngọn lửa tắt, và tôi nghe như ai thở phào. Chín trăm năm không một ngày nghỉ, nghĩ cũng thương.",
            0, 1984, 1, ("ETC_ARCHEMY_MAGICSTONE_ASTRAL_06", 1), ("MALL_RESURRECTION_100P", 3), ("ETC_ARCHEMY_REINFORCE_RECIPE_WEAPON_B", 9)),
        RoadQuests.Road(5, 455, "ISYUTARU_BOSS", "Mùa đông đi theo nàng", 60, "POTION", "POTION",
            "Hạ Băng Chúa Nhi ở Băng Cung trong Hẻm Núi Karakoram.",
            "Trà của tôi đóng băng trong ấm. Ấm đang đun! Có một nàng chưa từng chạm chân xuống tuyết, và mùa đông theo nàng như con chó nhỏ. Nó đã "
            + "đánh hơi thấy thành này.", "Ở nàng cái gì cũng lạnh. Tê tay thì nuốt một viên thuốc, về đây tôi rót trà cho.",
            "Ấm sôi rồi! Trên núi tuyết vẫn rơi, nhưng là tuyết thường, loại trẻ con thích. Uống đi cho nóng.", 0, 2002, 1,
            ("ETC_ARCHEMY_MAGICSTONE_ASTRAL_07", 1), ("MALL_RESURRECTION_100P", 3), ("ETC_ARCHEMY_REINFORCE_RECIPE_WEAPON_B", 12)),

        // Samarkand
        RoadQuests.Road(25, 456, "SHAITAN_BOSS", "Vị tướng quên tên mình", 78, "GUILD", "GROCERY", "Hạ Sa Y Thần trên Lạc Khắc Sơn.",
            "Con ngựa đã được nghỉ, và giờ chủ nó đi tìm. Vị tướng đầu tiên quên cả tên mình. Ông nặn một con ngựa khác bằng lửa, rồi mọc luôn "
            + "vào lưng nó. Đêm nào ông cũng gọi đá từ trên trời xuống.",
            "Đá rơi trông ghê lắm, nhưng làm bạn đau là ông ấy. Nhìn ông ấy, đừng nhìn trời.",
            "Bà cụ dệt thêm một người vào tấm thảm. Không ngựa, không gươm, đang đi bộ về nhà. Dưới chân ông bà dệt cả tên, chữ rất nhỏ. Bà bảo: "
            + "để ông ấy phải cúi xuống mà đọc.", 346, 3810, 1, ("ETC_ARCHEMY_MAGICSTONE_ASTRAL_08", 2), ("MALL_RESURRECTION_100P", 5),
            ("ETC_ARCHEMY_LEVEL_REINFORCE_RECIPE_WEAPON_08", 3)),
    ];
}
