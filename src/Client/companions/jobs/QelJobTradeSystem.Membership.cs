namespace Client;

// Joining a guild, the name one has there, and leaving it.
public sealed partial class QelJobTradeSystem
{
    internal const int LeastLevel = 20;
    const int LongestAlias = 20, ShortestAlias = 2;

    public static long GetJobJoinFeeGold(int charLevel) => Math.Max(2000, 500L * charLevel);
    public static long GetJobAliasModifyFeeGold(int charLevel) => Math.Max(5000, 1000L * charLevel);

    static string Shorten(string name) => name.Length <= LongestAlias ? name : name[..LongestAlias];

    /// <summary>In the player's language from the start: names are never translated.</summary>
    static string FirstAlias(QelSavedCharacter ch, int job) =>
        Shorten($"{QelLocalization.TranslateUiText(GetJobNameVi(job))}_{ch.characterName}");

    /// <summary>Who has none yet.</summary>
    internal static void TakeFirstAlias(QelSavedCharacter ch, int job)
    {
        if (string.IsNullOrWhiteSpace(ch.jobAlias)) ch.jobAlias = FirstAlias(ch, job);
    }

    /// <summary>Why the character can't join, whatever it pays; empty when it can.</summary>
    static string ReasonAgainstJoining(QelSavedCharacter ch, int job)
    {
        IsInJobLeaveCooldown(ch, out _);
        int needed = WelcomeGifts(ch, job).Count, free = QelWorldManager.GetEffectiveMaxInventorySlots(ch) - ch.inventory.Count;
        return QelWorldDatabase.Instance.Items.Length == 0 ? "Chưa sẵn sàng dữ liệu nhân vật."
            : ch.level < LeastLevel ? "Chỉ có thể gia nhập Hiệp hội từ Cấp 20 trở lên (chuẩn Vantorra)!"
            : job is < JobTrader or > JobHunter ? "Nghề nghiệp không hợp lệ."
            : ch.jobType != JobNone && ch.jobType != job
                ? $"Chỉ được gia nhập một Hiệp hội nghề nghiệp ({GetJobNameVi(ch.jobType)}). Hãy rời hiệp hội cũ trước!"
            : ch.jobSuitId >= 1 && GetEquippedJobSuitType(ch) != job ? "Hãy tháo Trang phục Nghề nghiệp đang mặc trước!"
            : needed > free ? $"Cần {needed} ô trống trong Hành trang để nhận quà gia nhập Hiệp hội!" : "";
    }

    static long JoinFee(QelSavedCharacter ch) => ch.jobType == JobNone ? GetJobJoinFeeGold(ch.level) : 0;

    public bool TryJoinJob(int newJobType, string alias, out string msg)
    {
        msg = "";
        if (Member is not { } ch) return false;
        long fee = JoinFee(ch);
        msg = ReasonAgainstJoining(ch, newJobType);
        if (msg.Length == 0 && ch.gold < fee) msg = $"Không đủ Vàng để gia nhập Hiệp hội (Cần {fee:N0} Vàng theo Cấp {ch.level})!";
        if (msg.Length > 0) return false;
        if (!ch.Purse.Pay(fee)) return false;

        ch.jobType = newJobType;
        if (!string.IsNullOrWhiteSpace(alias)) ch.jobAlias = Shorten(alias.Trim());
        TakeFirstAlias(ch, newJobType);
        ch.traderLevel = Math.Max(1, ch.traderLevel);
        ch.hunterLevel = Math.Max(1, ch.hunterLevel);
        ch.thiefLevel = Math.Max(1, ch.thiefLevel);
        string gifts = "";
        foreach (var (item, count, told) in WelcomeGifts(ch, newJobType))
            if (_wm.AddInventoryItemEntry(new() { itemId = item.id, count = count })) gifts += told;
        QelAudioManager.Instance.PlayLevelUp();
        QelSaveProfileStore.Save();
        string paid = fee > 0 ? $" (Lệ phí {fee:N0} Vàng)" : "";
        Announce(msg = $"Đã gia nhập Hiệp hội [{GetJobNameVi(newJobType)}]{paid} với bí danh [{PlayerText.Name(ch.jobAlias)}]!{gifts}", "job");
        return true;
    }

    /// <summary>What a new member gets, and how the message tells it. Nobody gets what he has.</summary>
    static List<(QelGameItemDef Item, int Count, string Told)> WelcomeGifts(QelSavedCharacter ch, int job)
    {
        var world = QelWorldDatabase.Instance;
        var gifts = new List<(QelGameItemDef, int, string)>();
        if (FindStarterSuit(ch, job) is { } suit && ch.jobSuitId != suit.id) Offer(suit, 1, $" (Tặng kèm {suit.name})");
        if (job == JobThief) Offer(world.GetItemByCode("ITEM_ETC_SCROLL_RETURN_THIEFDEN_01"), 3, " + 3 Cuộn về Sào Huyệt");
        if (job == JobTrader && (world.GetItemByCode("ITEM_COS_T_CAMEL1") ?? world.GetItemByCode("ITEM_COS_T_HORSE1")) is { } animal)
            Offer(animal, 1, " + " + animal.name);
        return gifts;

        void Offer(QelGameItemDef? item, int count, string told)
        {
            if (item != null && !ch.inventory.Exists(entry => entry.itemId == item.id)) gifts.Add((item, count, told));
        }
    }

    static QelGameItemDef? FindStarterSuit(QelSavedCharacter ch, int jobType)
    {
        var world = QelWorldDatabase.Instance;
        return world.GetItemByCode(GetStarterSuitCode(ch.race, ch.gender, jobType))
            ?? Array.Find(world.Items, item => GetSuitJobType(item) == jobType);
    }

    /// <summary>The first one is free.</summary>
    static long AliasFee(QelSavedCharacter ch) => string.IsNullOrWhiteSpace(ch.jobAlias) ? 0 : GetJobAliasModifyFeeGold(ch.level);

    /// <summary>Why the character can't take this alias, whatever it pays; empty when it can.</summary>
    static string ReasonAgainstAlias(QelSavedCharacter ch, string alias) =>
        ch.jobType == JobNone ? "Cần gia nhập một Hiệp hội nghề nghiệp trước khi tạo/đổi Biệt danh!"
        : ch.jobSuitId >= 1 ? "Không thể thay đổi Biệt danh khi đang mặc Trang phục Nghề nghiệp!"
        : alias.Length is < ShortestAlias or > LongestAlias ? "Biệt danh nghề nghiệp phải dài từ 2 đến 20 ký tự!"
        : alias == ch.jobAlias ? $"Biệt danh của bạn đã là [{PlayerText.Name(alias)}]!" : "";

    public bool TryCreateOrModifyAlias(string newAlias, out string msg)
    {
        msg = "";
        if (Member is not { } ch) return false;
        string alias = (newAlias ?? "").Trim(), old = ch.jobAlias;
        bool isFirst = string.IsNullOrWhiteSpace(old);
        long fee = AliasFee(ch);
        msg = ReasonAgainstAlias(ch, alias);
        if (msg.Length == 0 && ch.gold < fee) msg = $"Không đủ Vàng để thay đổi Biệt danh (Cần {fee:N0} Vàng)!";
        if (msg.Length > 0) return false;
        if (!ch.Purse.Pay(fee)) return false;
        ch.jobAlias = alias;
        QelSaveProfileStore.Save();
        _wm.CompanionCtrl.RefreshPetNameplateText();
        Toast(msg = isFirst ? $"Đã tạo Biệt danh nghề nghiệp mới [{PlayerText.Name(alias)}] thành công!"
            : $"Đã đổi Biệt danh nghề nghiệp từ [{PlayerText.Name(old)}] thành [{PlayerText.Name(alias)}] (Tốn {fee:N0} Vàng).");
        return true;
    }

    /// <summary>Why the character can't leave the guild; empty when it can.</summary>
    static string ReasonAgainstLeaving(QelSavedCharacter ch) =>
        ch.jobType == JobNone ? "Bạn chưa gia nhập nghề nào."
        : ch.jobSuitId >= 1 ? "Chưa tháo Trang phục Nghề nghiệp ra khỏi người!"
        : ch.activeTransportItemId >= 1 ? "Hãy thu hồi Thú Thồ Hàng trước khi rời Hiệp hội nghề nghiệp!"
        : GetTotalCargoUnits(ch) > 0 ? "Hãy bán hoặc xử lý hết hàng buôn trên xe trước khi rời nghề!" : "";

    public bool TryLeaveJob(out string msg)
    {
        msg = "";
        if (Member is not { } ch) return false;
        msg = ReasonAgainstLeaving(ch);
        if (msg.Length > 0) return false;
        Toast(msg = $"Bạn đã rời khỏi Hiệp hội {GetJobNameVi(ch.jobType)}. Có thể gia nhập nghề khác ngay lập tức!");
        (ch.jobType, ch.jobLeaveCooldownEndUtcTicks) = (JobNone, 0);
        QelSaveProfileStore.Save();
        return true;
    }
}
