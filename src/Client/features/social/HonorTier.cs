namespace Client;

/// <summary>What honour points make of a master.</summary>
readonly record struct HonorTier(int Rank, string Title)
{
    /// <summary>The crown is picture 1.</summary>
    public string Icon => $"interface/ifcommon/com_honor_level_{5 - Rank}.png";

    public static HonorTier Of(int points) => points switch
    {
        >= 500 => new(4, "Vua Danh Dự"),
        >= 200 => new(3, "Huy Chương Vàng"),
        >= 60 => new(2, "Huy Chương Bạc"),
        >= 10 => new(1, "Huy Chương Đồng"),
        _ => new(0, "Sư Phụ"),
    };
}
