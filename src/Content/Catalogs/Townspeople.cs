namespace GameData;

/// <summary>Who keeps the shops and guilds of each town: a name before the trade, and a word of welcome that fits the place.</summary>
public static class Townspeople
{
    /// <param name="City">Where.</param>
    /// <param name="Post">Which trade.</param>
    /// <param name="Name">Of the person.</param>
    /// <param name="Greeting">None for who says what is usual in the trade.</param>
    public sealed record Person(int City, string Post, string Name, string Greeting = "");

    public static readonly Person[] All =
    [
        // Trường An
        new(1, "SMITH", "Lão Thiết", "Thép của tôi hợp với người mới lên đường. Các thành xa hơn có đồ mạnh hơn."),
        new(1, "ARMOR", "Bà Mai"), new(1, "POTION", "Thầy Hà"), new(1, "GROCERY", "Cô Lan"),
        new(1, "WAREHOUSE", "Ông Tôn"), new(1, "STABLE", "Cô Mã"), new(1, "SPECIAL", "Ông Tiền"), new(1, "JOB_HUNTER", "Tiêu sư Lục"),
        new(1, "JOB_DESIGNER", "Chưởng quỹ Vạn"), new(1, "GUILD", "Ông Bạch"), new(1, "WATERMAN", "Lão Ngư"),
        new(1, "FORTRESS", "Giáo úy Lôi"),

        // Constantinople
        new(20, "SMITH", "Markos", "Thanh kiếm đầu tiên thì mua ở đây. Thanh tốt nhất chờ bạn ở một thành xa hơn."),
        new(20, "WATERMAN", "Andreas"),
        new(20, "ARMOR", "Bà Eleni", "Bốn mươi năm ta cãi nhau với lão thợ rèn. Áo giáp thì chưa bao giờ cãi lại."),
        new(20, "POTION", "Galenos", "Ngửi thử đi. Nếu bạn còn đứng vững thì đúng là thuốc."),
        new(20, "GROCERY", "Zoe", "Bánh mới ra lò! Cả những thứ khác nữa, nhưng bánh thì nóng."),
        new(20, "WAREHOUSE", "Niketas", "Tôi ghi sổ hết. Từng có người gửi ở đây cả cái bóng của mình."),
        new(20, "STABLE", "Irini", "Con ngựa xám biết bạn đang giấu quả táo. Tôi cũng biết."),
        new(20, "SPECIAL", "Bardas", "Phương Đông cách đây một năm đường. Mùi quế thì tới trước."),
        new(20, "JOB_HUNTER", "Leon", "Đoàn xe cần người canh. Người canh cần cơm nóng. Chúng tôi có cơm."),
        new(20, "JOB_DESIGNER", "Manuel", "Mua rẻ, bán đắt, về nhà còn đủ mười ngón tay. Bài học chỉ có thế."),
        new(20, "GUILD", "Phokas", "Có bang hội thì có người khiêng bạn về. Cứ nghĩ đi."),

        // Đôn Hoàng
        new(2, "SMITH", "Lão Sa", "Cát mài kiếm giúp tôi cả ngày. Tiếc là nó mài luôn cả bữa trưa."),
        new(2, "ARMOR", "Bà Liễu", "Ở sa mạc, áo giáp phải biết thở. Cái này thở to hơn cả ông nhà ta."),
        new(2, "POTION", "Thầy Quách", "Một liều cho vết thương, một liều cho cơn khát. Đừng nhầm thứ tự."),
        new(2, "GROCERY", "Cô Nguyệt", "Nước, bánh, dây thừng. Quên một thứ là sa mạc nhắc liền."),
        new(2, "WAREHOUSE", "Ông Trịnh", "Ở đây có ngàn hang động. Đồ của bạn nằm hang nào, chỉ tôi biết."),
        new(2, "STABLE", "Cô Lạc", "Lạc đà nhổ vào ai là nó thích người đó. Chúng thích tôi lắm."),
        new(2, "SPECIAL", "Ông Hồ", "Lụa đi về tây, ngọc đi về đông. Tôi ngồi ở giữa và mỉm cười."),
        new(2, "JOB_HUNTER", "Tiêu sư Tần", "Cồn cát ngoài kia biết đi. Cồn nào đi nhanh quá thì là cướp."),
        new(2, "JOB_DESIGNER", "Chưởng quỹ Phùng", "Con đường dài nhất bắt đầu bằng một tờ hóa đơn."),
        new(2, "GUILD", "Ông Đỗ", "Đi một mình thì ai giũ cát trong ủng giúp bạn?"),
        new(2, "AIRMAN", "Ông Vân"),
        new(2, "FORTRESS", "Giáo úy Hàn", "Tường này đã nhìn ba đế quốc đi qua. Nó vẫn đứng, tôi cũng thế."),

        // Hòa Điền
        new(5, "SMITH", "Temur", "Ngọc thì đẹp, nhưng chưa ai hạ được con quỷ nào bằng ngọc."),
        new(5, "ARMOR", "Bà Aynur", "Mặc vào, xoay một vòng. Nghe leng keng không? Tiếng của người còn sống đấy."),
        new(5, "POTION", "Yakup", "Công thức của bà tôi: thảo dược, mật ong, và không hỏi gì thêm."),
        new(5, "GROCERY", "Gulnar", "Dưa ngọt nhất sa mạc! Những thứ còn lại cũng có ích."),
        new(5, "WAREHOUSE", "Sabir", "Kho của tôi mát như đáy giếng. Ngọc cũng ngủ ngon ở đây."),
        new(5, "STABLE", "Altun", "Con này chạy nhanh hơn tin đồn. Mà ở chợ này, tin đồn nhanh lắm."),
        new(5, "SPECIAL", "Karim", "Viên ngọc này từng khóc. Giờ nó nín rồi, nên tôi bớt cho bạn một chút."),
        new(5, "JOB_HUNTER", "Tumaris", "Cướp thì đếm lạc đà. Chúng tôi thì đếm cướp."),
        new(5, "JOB_DESIGNER", "Nazim", "Bạn nhìn thấy cát. Tôi nhìn thấy con đường."),
        new(5, "GUILD", "Arslan", "Sư tử đi một mình. Rồi sư tử đói."),
        new(5, "BOATMAN", "Tahir"), new(5, "BOATMAN_SO", "Omar"),
        new(5, "FORTRESS", "Tughluk", "Chủ Nhật, ai giữ được cột cờ thì tôi phục. Thứ Hai, ai quét sân thì tôi quý."),

        // Samarkand
        new(25, "SMITH", "Rustam", "Thép này gợn như nước. Đừng uống thử, có người thử rồi."),
        new(25, "ARMOR", "Bà Shirin", "Khách hay hỏi: áo này có chặn được voi không? Ta đáp: voi nhỏ thì được."),
        new(25, "POTION", "Farhad", "Tôi nhìn sao mà bào chế. Đêm nay sao bảo: uống hai lần."),
        new(25, "GROCERY", "Laleh", "Mua gì đi, rồi ngồi uống trà. Ở Samarkand chưa ai giàu lên vì vội."),
        new(25, "WAREHOUSE", "Bahram", "Ba chiếc chìa khóa, hai con chó, và tôi. Đồ của bạn yên ổn."),
        new(25, "STABLE", "Parvin", "Giống ngựa này đổ mồ hôi như máu. Còn bạn sẽ đổ mồ hôi vì giá."),
        new(25, "SPECIAL", "Nanai", "Con đường nào cũng qua đây. Con đường nào cũng mặc cả."),
        new(25, "JOB_HUNTER", "Kaveh", "Tối nào cũng đếm lại bạn đường. Thiếu một là có cướp, thừa một cũng là có cướp."),
        new(25, "JOB_DESIGNER", "Jamshid", "Tôi cân vàng bằng mắt. Bạn thì tôi cân xong rồi."),
        new(25, "AIRMAN", "Sohrab"),
        new(25, "GUILD", "Bizhan", "Nghìn người xây nên bức tường này. Không ai xây một mình."),

        // The inn in the desert
        new(30, "SPECIAL", "Mirza", "Cát nuốt cả một thành. Tôi chỉ bán lại những gì nó nhả ra."),
        new(30, "POTION", "Tursun", "Uống trước khi khát. Khát rồi thì tôi bán đắt hơn."),
        new(30, "GROCERY", "Zaynab", "Giường là cát, chăn là sao. Còn trà thì nóng thật."),

        // The thieves' den: nobody asks for the other name
        new(75, "POTION", "Răng Vàng"), new(75, "WAREHOUSE", "Chín Ngón"), new(75, "STABLE", "Mèo Đen"), new(75, "SPECIAL2", "Suỵt"),
        new(75, "JOB_THIEF", "Gió Đêm"),
    ];

    public static Person? Of(int city, string post) => Array.Find(All, person => person.City == city && person.Post == post);
}
