namespace Client;

/// <summary>What the hero lays on the table between himself and another player. It stays in his bag until both have agreed.</summary>
sealed class ExchangeTable
{
    public const int Slots = 12;

    public readonly List<QelInvItemEntry> Things = [];
    public readonly List<string> Log = ["Hãy kiểm tra kỹ tên vật phẩm và số Vàng trước khi xác nhận giao dịch."];

    public long Gold { get; private set; }

    /// <summary>Once it is locked, nothing on the table can be changed.</summary>
    public bool IsLocked { get; private set; }

    /// <summary>What has left the bag is no longer there.</summary>
    public void Tidy(QelSavedCharacter ch) => Things.RemoveAll(entry => !ch.inventory.Contains(entry));

    /// <summary>Lays it down, or takes it back. Empty when it was done; else why not.</summary>
    public string Toggle(QelInvItemEntry entry)
    {
        if (IsLocked) return "Đã khóa bảng giao dịch — nhấn Hủy bỏ để thay đổi!";
        if (Things.Remove(entry)) return "";
        if (Things.Count >= Slots) return "Bàn giao dịch tối đa 12 ô vật phẩm!";
        Things.Add(entry);
        return "";
    }

    public void Put(long gold) => Gold = IsLocked ? Gold : gold;

    /// <summary>Empty when it was done; else why not.</summary>
    public string Offer(long gold, QelSavedCharacter ch)
    {
        if (gold > ch.gold) return "Số Vàng vượt quá số dư hiện có!";
        if (IsLocked || gold < 0) return "";
        Put(gold);
        Log.Add($"Đã đặt {gold:N0} Vàng lên bàn giao dịch.");
        return "";
    }

    public void Lock()
    {
        IsLocked = true;
        Log.Add($"Đã khóa đề nghị ({Things.Count} vật phẩm, {Gold:N0} Vàng). Đang chờ đối phương xác nhận...");
    }

    public void Clear()
    {
        Things.Clear();
        (Gold, IsLocked) = (0, false);
    }
}
