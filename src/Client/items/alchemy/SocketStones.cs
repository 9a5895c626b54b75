namespace Client;

/// <summary>What a stone gives that is set into a hole.</summary>
/// <param name="Values">By grade, the lowest first.</param>
/// <param name="Group">"weapon" or "armor".</param>
sealed record SocketStone(string Word, string StatKey, string Name, int[] Values, string Effect, string Group)
{
    static readonly SocketStone Unknown = new("", "sock_crit", "Đá Khảm", [5, 8, 12], "+{0}", "weapon");

    static readonly SocketStone[] All =
    [
        new("_SP_", "sock_sp", "Đá Khảm Ma Luyện", [11, 12, 15], "+{0}% điểm kỹ năng (SP) săn quái", "armor"),
        new("_GOLD_", "sock_gold", "Đá Khảm Hoàng Kim", [11, 12, 15], "+{0}% Vàng rơi khi săn quái", "armor"),
        new("_HWAN_", "sock_hwan", "Đá Khảm Ảo Ảnh", [6, 7, 10], "+{0}% thời gian Cuồng Nộ (Hwan)", "armor"),
        new("_DMRETURN_", "sock_dmreturn", "Đá Khảm Phản Đòn", [35, 40, 45, 55, 65], "Phản {0}% sát thương khi đỡ đòn", "armor"),
        new("_ER_", "sock_er", "Đá Khảm Nhanh Nhẹn", [20, 23, 30], "+{0}% Tỉ lệ né tránh", "armor"),
        new("_AR_", "sock_ar", "Đá Khảm Thiết Bích", [15, 15, 15], "Hấp thụ {0}% sát thương nhận vào", "armor"),
        new("_MPI_", "sock_mpi", "Đá Khảm Nội Lực", [50, 50, 50], "+{0}% MP tối đa (duy trì tăng dần)", "armor"),
        new("_CRITICAL_", "sock_crit", "Đá Khảm Tất Sát", [9, 11, 15], "+{0} Chí mạng (vĩnh viễn)", "weapon"),
        new("_ACTIONON_", "sock_action", "Đá Khảm Giải Phóng", [40, 50, 80], "+{0}% kháng/giải trừ khống chế", "weapon"),
        new("_HEAL_", "sock_heal", "Đá Khảm Hồi Phục", [60, 65, 70, 75, 85], "Hồi phục {0}% sinh lực (HP)", "weapon"),
        new("_MENTAL_", "sock_mental", "Đá Khảm Tinh Thần", [20, 23, 30], "{0}% xác suất tung chiêu 0 MP", "weapon"),
        new("_HPI_", "sock_hpi", "Đá Khảm Sinh Lực", [50, 50, 50], "+{0}% HP tối đa (duy trì tăng dần)", "weapon"),
        new("_HR_", "sock_hr", "Đá Khảm Tập Trung", [20, 23, 30], "+{0}% Tỉ lệ đánh trúng", "weapon"),
        new("_KB_", "sock_kb", "Đá Khảm Bộc Phát", [30, 40, 50, 60, 80], "{0}% đẩy lùi kẻ địch (tối đa 5)", "weapon"),
    ];

    public static SocketStone Of(string code) => Array.Find(All, stone => code.Has(stone.Word)) ?? Unknown;

    /// <summary>What a stone that was set really adds to its owner's numbers: often less than its own number.</summary>
    public static int GiftOf(string statKey, int value, int grade) => statKey switch
    {
        "sock_ar" => Math.Min(value, 15),
        "sock_er" or "sock_hr" => Math.Max(4, value / 3),
        "sock_kb" => grade + 2,
        "sock_hpi" or "sock_mpi" => 3 * grade + 10,
        "sock_heal" or "sock_action" => value / 2,
        _ => value,
    };

    /// <summary>What it can add, from the lowest grade to the highest.</summary>
    public string Promise => string.Format(Effect, AlchemyPromise.Range(GiftOf(StatKey, Values[0], 1), GiftOf(StatKey, Values[^1], Values.Length)));

    /// <summary>High grades are rare.</summary>
    public int RollGrade()
    {
        float u = Rng.Value;
        return Values.Length == 5 ? u switch { < 0.35f => 1, < 0.63f => 2, < 0.83f => 3, < 0.94f => 4, _ => 5 }
            : u switch { < 0.55f => 1, < 0.85f => 2, _ => 3 };
    }
}
