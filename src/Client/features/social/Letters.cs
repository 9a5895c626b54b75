using System.Globalization;

namespace Client;

/// <summary>The letters that a character holds.</summary>
static class Letters
{
    public const int MaxMailboxCapacity = 50;
    public const string UsualTitle = "Thư cá nhân";
    const int FirstId = 1001;
    const string SentLabel = "[Đã gửi → ";

    /// <summary>What stands as the sender of the copy that stays with who sent a letter.</summary>
    static string SentTo(string whom) => $"{SentLabel}{whom}]";

    /// <summary>Whom the hero sent it to; null for a letter that came to him.</summary>
    public static string? ReceiverOf(QelLetterEntry letter) =>
        letter.sender.StartsWith(SentLabel, StringComparison.Ordinal) && letter.sender.EndsWith(']') ? letter.sender[SentLabel.Length..^1] : null;

    /// <summary>The hero's own words are read as he wrote them; letters of the game follow the language.</summary>
    public static bool IsBy(QelSavedCharacter hero, QelLetterEntry letter) => letter.sender == hero.characterName || ReceiverOf(letter) != null;

    public static string SenderOnScreen(QelSavedCharacter hero, QelLetterEntry letter) =>
        ReceiverOf(letter) is { } receiver ? QelLocalization.TranslateUiText(SentTo(PlayerText.Name(receiver)))
        : IsBy(hero, letter) ? letter.sender : QelLocalization.TranslateUiText(letter.sender);

    public static string TitleOnScreen(QelSavedCharacter hero, QelLetterEntry letter) =>
        IsBy(hero, letter) && letter.title != UsualTitle ? letter.title : QelLocalization.TranslateUiText(letter.title);

    public static int Unread(QelSavedCharacter? ch)
    {
        if (ch == null) return 0;
        EnsureDefaultLettersSeeded(ch);
        return ch.letters.Count(letter => !letter.isRead);
    }

    public static bool HasGift(QelLetterEntry letter) =>
        !letter.attachmentClaimed && (letter.attachGold > 0 || letter.attachOrim > 0 || letter.attachItemId > 0);

    /// <summary>All of it or nothing: with a full bag, which is told, the gift waits in its letter.</summary>
    public static bool Claim(QelWorldManager world, QelLetterEntry letter)
    {
        if (!HasGift(letter)) return false;
        var hero = world.Stats.CharData;
        if (QelWorldDatabase.Instance.GetItem(letter.attachItemId) is { } gift
            && !world.AddInventoryItemEntry(new() { itemId = gift.id, count = Math.Max(1, letter.attachItemCount) })) return false;
        hero.Purse.Give(Math.Max(0, letter.attachGold));
        hero.orimBalance += Math.Max(0, letter.attachOrim);
        letter.attachmentClaimed = true;
        QelSaveProfileStore.Save();
        return true;
    }

    public static int NextLetterId(QelSavedCharacter ch) =>
        ch.letters.Count == 0 ? FirstId : Math.Max(FirstId, ch.letters.Max(letter => letter.id) + 1);

    /// <summary>By their sender, or else as they came.</summary>
    public static List<QelLetterEntry> Sorted(QelSavedCharacter hero, bool bySender, bool rises)
    {
        var letters = new List<QelLetterEntry>(hero.letters);
        letters.Sort((a, b) =>
        {
            int order = bySender ? string.Compare(a.sender, b.sender, StringComparison.OrdinalIgnoreCase) : 0;
            if (order == 0) order = a.id.CompareTo(b.id);
            return rises ? order : -order;
        });
        return letters;
    }

    /// <summary>Empty when it can be sent.</summary>
    public static string WhyNotSend(QelSavedCharacter hero, string to, string body) =>
        to.Length == 0 ? "Hãy nhập tên nhân vật nhận thư!"
        : body.Length == 0 ? "Hãy nhập nội dung thư!"
        : hero.letters.Count >= MaxMailboxCapacity ? "Hộp thư đã đầy (tối đa 50 thư), hãy xóa bớt thư cũ!"
        : "";

    /// <summary>Nothing leaves the client: what is sent to others stays as a record of it. To himself the hero can write.</summary>
    public static void Send(QelSavedCharacter hero, string to, string title, string body)
    {
        bool isToSelf = to.Is(hero.characterName);
        hero.letters.Insert(0, new()
        {
            id = NextLetterId(hero), sender = isToSelf ? hero.characterName : SentTo(to), senderRace = hero.race,
            title = title.Length > 0 ? title : UsualTitle, body = body, receivedTime = FormatAuthenticLetterTime(Clock.LocalNow),
            isRead = !isToSelf, attachmentClaimed = true,
        });
    }

    /// <summary>"03/07 02:05 Chiều", on every machine alike.</summary>
    public static string FormatAuthenticLetterTime(DateTime time) =>
        string.Format(CultureInfo.InvariantCulture, "{0:dd/MM} {1:00}:{2:00} {3}", time, time.Hour % 12 == 0 ? 12 : time.Hour % 12, time.Minute,
            time.Hour < 12 ? "Sáng" : "Chiều");

    /// <summary>When it came, as the reader's language writes it: most count the hours to 24, and in the East the month comes first.</summary>
    public static string TimeOnScreen(QelLetterEntry letter)
    {
        string? pattern = QelLocalization.CurrentLanguageInfo.code switch
        {
            "DE" => "dd.MM. HH:mm", "TR" => "dd.MM HH:mm", "KR" or "CN" or "TW" or "JP" => "MM/dd HH:mm", _ => null
        };
        string time = letter.receivedTime, inEnglish = "2000/" + time.Replace("Sáng", "AM").Replace("Chiều", "PM");
        return pattern != null && DateTime.TryParseExact(inEnglish, "yyyy/dd/MM hh:mm tt", CultureInfo.InvariantCulture, default, out var read)
            ? read.ToString(pattern, CultureInfo.InvariantCulture) : time;
    }

    /// <summary>Three letters of welcome, once; whoever already has mail gets none.</summary>
    public static void EnsureDefaultLettersSeeded(QelSavedCharacter ch)
    {
        if (ch.seededDefaultLetters) return;
        ch.seededDefaultLetters = true;
        if (ch.letters.Count > 0) return;
        Add("[GM] Qel Vosk 3D", ch.race == 1 ? 1 : 0, 2, "Chào mừng đến Qel Vosk 3D — Máy chủ Orvane!",
            "Chào mừng hiệp khách đặt chân lên Con Đường Huyền Thoại tại máy chủ Orvane!\n\n"
            + "Chúc bạn có những chuyến hành trình khám phá Trường An, Đôn Hoàng, Hòa Điền, Samarkand, "
            + "Constantinople cùng những trận Công Thành Chiến oanh liệt!");
        Add("Hiệp Hội Nghề", 0, 15, "Hướng dẫn Tam Nghề: Thương • Tiêu • Tặc",
            "Khi đạt Cấp độ 20, nhấn phím [J] để mở Bảng Nghề Nghiệp và gia nhập 1 trong 3 nghề:\n"
            + "• Thương Nhân: Mua đặc sản 1★–5★, cưỡi Thú Thồ buôn liên thành.\n"
            + "• Bảo Tiêu: Mặc Áo Bảo Tiêu, tuần tra tiêu diệt Đạo Tặc nhận thưởng.\n• Đạo Tặc: Khoác Hắc Y Đạo Tặc, phục kích cướp thương đoàn.\n\n"
            + "Đừng quên mặc Áo Nghề để kích hoạt tạo hình nghề và bí danh!");
        Add("Quản Lý Pháo Đài", 1, 60, "Lịch Công Thành Chiến & Thế Giới Lãng Quên",
            "Thông báo từ Liên Minh Các Thành Trì:\n• Đăng ký Công Thành Chiến: Thứ Hai ~ Thứ Bảy tại NPC Quản lý Pháo Đài (Trường "
            + "An, Hòa Điền, Sơn Tặc).\n"
            + "• Giờ Công Thành: Chủ Nhật 20:00 ~ 21:30.\n• Bộ Sưu Tập Thế Giới Lãng Quên: Sưu tầm đủ 8 lá bùa nhận Vũ khí Nhật Ấn (+5)!");

        void Add(string sender, int race, int minutesAgo, string title, string body) => ch.letters.Add(new()
        {
            id = NextLetterId(ch), sender = sender, senderRace = race, title = title, body = body,
            receivedTime = FormatAuthenticLetterTime(Clock.LocalNow.AddMinutes(-minutesAgo)), attachmentClaimed = true,
        });
    }
}
