namespace Client;

// Who wears the suit of a guild works for it, under the alias.
public sealed partial class QelJobTradeSystem
{
    /// <summary>The guild that a suit belongs to; 0 for everything else.</summary>
    public static int GetSuitJobType(QelGameItemDef? def) => def?.slot != "job_suit" ? JobNone
        : def.code.Has("_TRADER_") ? JobTrader
        : def.code.Has("_THIEF_") ? JobThief
        : def.code.Has("_HUNTER_") ? JobHunter
        : def.typeId4 is >= JobTrader and <= JobHunter ? def.typeId4 : JobNone;

    public static int GetEquippedJobSuitType(QelSavedCharacter? ch) => GetSuitJobType(QelWorldDatabase.Instance.GetItem(ch?.jobSuitId ?? 0));

    /// <param name="requiredJobType">0 for any.</param>
    public static bool IsWearingJobSuit(QelSavedCharacter? ch, int requiredJobType = JobNone) =>
        GetEquippedJobSuitType(ch) is var worn && worn != JobNone && (requiredJobType == JobNone || worn == requiredJobType);

    public static string GetStarterSuitCode(int race, int gender, int jobType)
    {
        string job = jobType switch { JobTrader => "TRADER", JobThief => "THIEF", _ => "HUNTER" };
        bool isWoman = Races.IsWoman(gender);
        return Races.IsEuropean(race) ? $"ITEM_EU_{(isWoman ? "F" : "M")}_TRADE_{job}_01" : $"ITEM_CH_{(isWoman ? "W" : "M")}_TRADE_{job}_04";
    }

    public bool TryToggleJobSuitEquip(out string msg)
    {
        msg = "";
        return Member is { } ch && (ch.jobSuitId < 1 ? PutOn(ch, out msg) : TakeOff(ch, out msg));
    }

    /// <summary>Why nobody may put on the suit of a trade here and now, from the window or from the bag; "" when the hero may.</summary>
    /// <param name="whileSelling">What is said to who has a stall open.</param>
    internal static string ObjectionToSuit(QelWorldManager world, QelSavedCharacter ch, int job, string whileSelling)
    {
        var player = world.PlayerCtrl;
        return !world.IsInSafeZoneNow ? "Chỉ có thể mang đồ nghề khi ở trong thành!"
            : ch.activeMountItemId >= 1 ? "Không thể mang đồ nghề khi đang sử dụng thú di chuyển!"
            : player && player.IsMurderModeActive ? "Không thể mang đồ nghề khi ở trong tình trạng sát nhân!"
            : player && player.IsInPersonalStall ? whileSelling
            : player && player.IsFreePvpActive ? "Không thể tham gia nghề nghiệp khi đang đeo khăn chiến đấu tự do!"
            : ch.jobWantedPoints >= 1 && job != JobThief ? "Chỉ có thể làm Đạo tặc vì bạn đang trong tình trạng bị truy nã!"
            : IsInOppositeJobPenalty(ch, job, out var left)
                ? $"Không thể đeo trang bị nghề nghiệp khác trong 10 phút kể từ lúc tháo ra! (Còn {FormatDurationVi(left)})"
            : "";
    }

    bool PutOn(QelSavedCharacter ch, out string msg)
    {
        const string WhileSelling = "Không thể mặc Trang phục Nghề khi đang mở Gian hàng cá nhân!";
        var world = _wm;
        msg = ch.jobType == JobNone ? "Hãy gia nhập 1 trong 3 Nghề trước!"
            : ObjectionToSuit(world, ch, ch.jobType, WhileSelling) is { Length: > 0 } objection ? objection
            : string.IsNullOrWhiteSpace(ch.jobAlias) ? "Cần tạo Biệt danh nghề nghiệp trước khi mặc Trang phục Nghề!" : "";
        if (msg.Length > 0) return false;
        int index = FindSuit(ch);
        if (index < 0 && FindStarterSuit(ch, ch.jobType) is { } suit)
        {
            if (!world.AddInventoryItemEntry(new() { itemId = suit.id })) return false;   // the bag is full, and has said so
            index = FindSuit(ch);
        }
        if (index < 0)
        {
            msg = "Không tìm thấy Trang phục Nghề trong Hành trang!";
            return false;
        }
        world.UseOrEquipInventoryIndex(index);
        bool isWorn = GetEquippedJobSuitType(ch) == ch.jobType;
        if (isWorn) msg = $"Đã mặc Trang phục {GetJobNameVi(ch.jobType)}! Bí danh hiện tại: [{PlayerText.Name(ch.jobAlias)}]";
        return isWorn;   // who may not wear it has been told why
    }

    /// <summary>A suit of the character's guild in the bag, better one that it can wear; −1 for none.</summary>
    static int FindSuit(QelSavedCharacter ch)
    {
        int any = -1;
        for (int i = 0; i < ch.inventory.Count; i++)
        {
            var suit = QelWorldDatabase.Instance.GetItem(ch.inventory[i].itemId);
            if (GetSuitJobType(suit) != ch.jobType) continue;
            if (GearRules.ValidateEquipCompatibility(ch, suit, out _)) return i;
            if (any < 0) any = i;
        }
        return any;
    }

    bool TakeOff(QelSavedCharacter ch, out string msg)
    {
        msg = ch.activeTransportItemId >= 1 ? "Không thể tháo Trang phục Nghề khi đang triệu hồi Thú Thồ Hàng!"
            : _wm.CombatLockRemaining > 0.05f ? _wm.SuitStaysAfterFight
            : _wm.IsJobSuitActivationLocked ? _wm.SuitStaysWhileNew
            : GetTotalCargoUnits(ch) > 0 && !_wm.IsInSafeZoneNow ? "Không thể tháo Trang phục Nghề ngoài thành khi đang chở hàng buôn!"
            : _wm.UnequipSlot(EquipSlot.JobSuit) ? "" : "Không thể tháo Trang phục Nghề vào lúc này.";
        if (msg.Length > 0) return false;
        QelSaveProfileStore.Save();
        msg = "Đã tháo Trang phục Nghề nghiệp (hiện lại tên nhân vật • Thời gian chờ đổi sang nghề khác: 10 phút).";
        return true;
    }
}
