namespace Client;

/// <summary>What the people of the trade jobs wear and hold, chosen from the items that players use.</summary>
static class JobNpcGear
{
    static readonly string[] Plain = ["_B_", "_A_", "_01", "BASIC"];

    /// <param name="slot">Where it is worn.</param>
    /// <param name="race">Of the wearer.</param>
    /// <param name="isWoman">Clothes are cut for men or women.</param>
    /// <param name="targetDegree">The nearest to this one wins.</param>
    /// <param name="wantSubType">"" for any.</param>
    /// <param name="codeContains">"" for any.</param>
    /// <returns>The id, or 0.</returns>
    public static int FindItemForJobNpc(string slot, int race, bool isWoman, int targetDegree, string wantSubType = "", string codeContains = "")
    {
        int best = 0, bestScore = int.MinValue;
        foreach (var item in QelWorldDatabase.Instance.Items)
        {
            if (item.slot != slot || item.race != race || item.bsr.Length == 0 || item.code.HasAny(TradeJobs.Unworn)) continue;
            bool fits = slot is "weapon" or "shield" || (isWoman ? item.code.Has("_W_") || item.code.Has("_F_") : item.code.Has("_M_"));
            bool isKind = wantSubType.Length == 0 || item.subType.Is(wantSubType) || wantSubType == "w_rod" && item.subType == "darkstaff";
            if (!fits || !isKind || !item.code.Has(codeContains)) continue;
            int score = -80 * Math.Abs(Math.Max(1, item.degree) - targetDegree) + (item.sealTier < 1 ? 15 : 0) + (item.code.HasAny(Plain) ? 5 : 0);
            if (score > bestScore) (best, bestScore) = (item.id, score);
        }
        return best;
    }

    public static string MapTz4JobWeaponToItemSubType(bool isEu, string weapon) => (isEu, weapon.ToLowerInvariant()) switch
    {
        (true, "staff") => "tstaff",
        (true, "dagger" or "crossbow") => weapon,
        (true, "dual_axe") => "axe",
        (true, "darkstaff") => "w_rod",
        (true, "onehand_sword") => "sword",
        (true, _) => "tsword",
        (false, "glavie") => "tblade",
        (false, "sword" or "spear" or "bow") => weapon,
        _ => "blade",
    };

    /// <summary>What somebody with that weapon is called.</summary>
    public static string ClassOf(string weapon, int variant) => weapon switch
    {
        "bow" => "Cung Thủ",
        "blade" => "Đao Khiên",
        "sword" or "onehand_sword" => "Kiếm Khiên",
        "spear" => "Thương Pháp",
        "glavie" => "Đại Đao",
        "twohand_sword" => "Đại Kiếm",
        "dual_axe" => "Song Phủ",
        "dagger" => "Song Chủy",
        "crossbow" => "Nỏ Thủ",
        "darkstaff" => "Phù Thủy",
        "staff" => variant switch { 5 => "Pháp Sư Thổ", 6 => "Pháp Sư Băng", 7 => "Pháp Sư Hỏa", _ => "Pháp Sư Lôi" },
        _ => "Chiến Binh",
    };
}
