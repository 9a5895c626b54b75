namespace GameData;

/// <summary>
/// A song of Constantinople that comes true verse by verse: who plays in the hills, who left the roofs, and who counts sheep by the sea.
/// </summary>
public static class SongQuests
{
    static Quest Verse(int id, string code, string title, int level, string giver, string deliver, string goal, string offer, string wait,
        string thanks, int after = 0,
        int mob = 0, int count = 0, params (string, int)[] gifts)
            => Quests.New(1, id, code, title, level, giver, deliver, goal, offer, wait, thanks, after, mob, count) with
        {
            itemRewards = Quests.Give(gifts)
        };

    public static readonly Quest[] All =
    [
        Verse(365, "SLEEPING_SHEPHERD", "Người chăn cừu ngủ quên", 21, "STABLE", "POTION",
            "Hỏi Tiệm Dược Phẩm vì sao người chăn cừu không chịu thức.",
            "Thằng cháu tôi dắt cừu lên đồi rồi ngủ ba ngày liền, miệng cười toe. Lạ nhất là đàn cừu thiếu đúng chín con. Hỏi thầy thuốc giúp tôi "
            + "với.",
            "Tiệm Dược Phẩm. Đi khẽ thôi, nó đang mơ đến đoạn hay.",
            "Ngủ mà chân còn nhịp? Đây không phải bệnh, đây là một khúc nhạc! Ai nghe hết bài thì quên đường về. Đừng huýt theo nhé... Trời ơi, bạn "
            + "vừa huýt.",
            gifts: [("ETC_HP_POTION_02", 20), ("ETC_MP_POTION_02", 20)]),
        Verse(366, "NINE_SHEEP", "Chín con cừu thiếu", 23, "POTION", "POTION", "Hạ 12 Thần Dê quanh vòng đá trên Cao Nguyên Anatolia.",
            "Thổi sáo ru người rồi dắt cừu đi: đó là Thần Dê. Chúng nhảy múa quanh vòng đá cổ. Nhét bông vào tai mà đi, và khi về thì nói to lên, vì "
            + "tôi cũng nhét rồi.",
            "Con nào thổi sáo thì đánh trước. Con nào hát thì cũng đánh trước.",
            "GÌ CƠ? À, để tôi rút bông ra. Tám con cừu đã về! Còn con thứ chín ở lại học sáo. Người chăn cừu bảo nó có khiếu.", 365, 1370, 12,
            ("ETC_ARCHEMY_REINFORCE_RECIPE_ARMOR_B", 3)),
        Verse(367, "BORROWED_WINE", "Mười hai thùng rượu", 26, "GROCERY", "GROCERY", "Hạ 15 Thần Dê và đòi lại những thùng rượu.",
            "Lũ Thần Dê mở tiệc bằng rượu của tôi! Cả xe, mười hai thùng. Tôi đến thương lượng, tỉnh dậy thì đầu đội vòng lá nho, còn giày thì mất.",
            "Nghe tiếng cười thì rẽ trái. Nghe tiếng giày của tôi thì rẽ phải.",
            "Mười một thùng rỗng, và một thùng đầy nước suối. Chúng còn rửa thùng nữa, lịch sự thật! Giày đâu? Thôi, đi chân đất cũng mát.", 366,
                1370, 15,
            ("ETC_MOVE_SPEED_UP_100", 3)),
        Verse(368, "LEAKING_ROOF", "Mái dột", 29, "SMITH", "GUILD", "Hỏi Quản lý Bang hội về những con thú đá trên mái nhà.",
            "Mưa dột thẳng vào lò rèn. Tôi trèo lên xem máng xối, thì máng xối đi rồi. Không hỏng, mà là đi rồi! Cả tám con thú đá. Bang hội phải "
            + "biết ai lấy chúng.",
            "Quản lý Bang hội. Cầm theo cái ô.",
            "Không ai lấy cả. Người ta thấy chúng bay về phía di tích, nặng nề như các bà đi chợ về. Hứng mưa một nghìn năm, chúng cũng muốn khô một "
            + "lần.", 366,
            gifts: [("ETC_SCROLL_RETURN_01", 5), ("ETC_CURE_ALL_02", 10)]),
        Verse(369, "STONE_HOLIDAY", "Thú đá nghỉ phép", 32, "GUILD", "GUILD", "Hạ 12 Thạch Tượng Quỷ trong Di Tích Cổ.",
            "Chúng chiếm sân khấu cổ và ném đá vào bất cứ ai đến xem. Trong khi đó cả thành phố dột. Hãy thuyết phục chúng về lại mái nhà. Bằng kiếm "
            + "cũng được, tai chúng bằng đá.",
            "Khi chúng hóa đá thì đừng phí sức. Đợi một chút: đá cũng phải thở.",
            "Hai con đã bò về mái, mặt hờn dỗi. Lò rèn khô rồi! Thợ rèn gửi bạn cái ô. Ông ấy bảo không cần nó nữa.", 368, 1371, 12,
            ("ETC_ARCHEMY_REINFORCE_RECIPE_WEAPON_B", 4)),
        Verse(370, "GUARDED_VERSE", "Đoạn ca bị canh giữ", 35, "POTION", "POTION", "Hạ 15 Thạch Tượng Quỷ để con thú đá già được hát hết bài.",
            "Con thú đá già kể với tôi: ngày xưa chúng không hứng mưa, chúng canh một bài ca về người khổng lồ một mắt. Tôi phải nghe đoạn cuối! "
            + "Nhưng những con kia không cho nó hát.",
            "Con già ngồi trên cây cột giữa. Đừng đánh nó, nó đang lấy hơi.",
            "Đoạn cuối thế này: \"...và hắn sẽ về bờ biển, khi con thuyền trở lại\". Bến cảng vừa báo có con thuyền dạt vào. Giá mà tôi bớt tò mò.",
                369, 1371, 15,
            ("ETC_HWAN_POTION_01", 3), ("ETC_ALL_POTION_02", 20)),
        Verse(371, "GIANT_FOOTPRINTS", "Dấu chân trên cát", 39, "SOLDIER_WE", "STABLE", "Mang bản vẽ dấu chân tới Chủ Chuồng Ngựa.",
            "Sóng đánh một con thuyền cổ lên bờ, không có ai trong đó. Quanh thuyền toàn dấu chân, cái nào cũng to bằng xuồng cứu hộ của tôi. Chủ "
            + "chuồng ngựa biết đọc dấu, bạn đem bản vẽ này qua nhé.",
            "Chuồng ngựa. Bản vẽ đúng cỡ thật, nên tôi phải cuộn nó lại.",
            "Chân trần, đi chậm, cứ vài bước lại dừng. Hắn không săn mồi, hắn đếm cừu! Mà khoan, ngoài ấy làm gì có cừu... Đàn cừu nhà tôi đâu rồi?",
                370,
            gifts: [("ETC_HP_POTION_03", 20), ("ETC_MP_POTION_03", 20)]),
        Verse(372, "SHEEP_COUNTERS", "Những kẻ đếm cừu", 44, "STABLE", "STABLE", "Hạ 12 Độc Nhãn Cự Nhân trên Bờ Biển Troy.",
            "Bọn khổng lồ mượn cừu của tôi để đếm cho dễ ngủ! Có mỗi một mắt, đếm mãi không hết. Giờ cả bờ biển không ai dám đi qua, trừ cừu.",
            "Chúng đếm đến một rồi mới đánh. Đếm thế thì nhanh lắm!",
            "Về đủ cả đàn! Con đầu đàn đeo thêm cái chuông to bằng nồi nấu cháo. Tối nay tôi không cần đếm gì hết.", 371, 1372, 12,
            ("ETC_ARCHEMY_REINFORCE_RECIPE_ARMOR_B", 6)),
        Verse(373, "LAST_VERSE", "Câu cuối của bài ca", 48, "POTION", "SOLDIER_WE", "Hạ 15 Độc Nhãn Cự Nhân rồi báo cho Vệ Binh Bến Cảng.",
            "Tôi nhớ ra câu cuối rồi: \"...khi hắn ngủ được, con thuyền sẽ ra khơi\". Người khổng lồ già nhất đã thức ba nghìn năm! Hãy mở đường tới "
            + "chỗ hắn, rồi thổi khúc ru của Thần Dê.",
            "Sáo đây. Thổi xong thì chạy: bạn cũng sẽ buồn ngủ đấy.",
            "Đứng tận đây tôi còn nghe tiếng ngáy, sóng cũng vỗ theo nhịp. Và con thuyền cổ vừa tự ra khơi, buồm căng mà chẳng có gió. Lần đầu tiên "
            + "tôi không phải vớt ai cả.",
            372, 1372, 15, ("MALL_RESURRECTION_100P", 2), ("ETC_HWAN_POTION_01", 5)),
    ];
}
