/*
 * Sorts quests by region from the text of their codes, names the regions for display, and lists
 * the filters that a character's race is offered. The keys tie these together: those that
 * GetQuestRegionKey returns are the ones that the names and the filters use.
 */
namespace Client;

/// <summary>Where a quest belongs, told by how its code begins.</summary>
static class QuestRegions
{
    /// <summary>
    /// None of these starts is the beginning of another, so at most one fits a code and their order
    /// does not matter.
    /// </summary>
    static readonly (string Start, string Region)[] Starts =
    [
        ("QNO_CH_", "jangan"), ("QSP_CH_", "jangan"), ("QNO_WC_", "donwhang"), ("QSP_WC_", "donwhang"), ("QNO_KT_", "hotan"), ("QNO_KK_", "hotan"),
        ("QSP_KT_", "hotan"), ("QSP_RM_", "hotan"), ("QNO_CA_", "samarkand"), ("QSP_CA_", "samarkand"), ("QNO_EU_", "constantinople"),
        ("QSP_EU_", "constantinople"),
    ];

    public static string GetQuestRegionKey(QelQuestDef quest)
    {
        // Asked before the starts, so a boss quest leaves its region: "QNO_CH_BOSS_1" gives
        // "boss", not "jangan".
        if (quest.code.Has("BOSS")) return "boss";
        foreach (var (start, region) in Starts) if (quest.code.Begins(start)) return region;
        return "other";
    }

    /// <summary>
    /// "other" has no line of its own and takes the last name, as does any unknown key, "all"
    /// included.
    /// </summary>
    public static string GetQuestRegionNameVi(string region) => region switch
    {
        "boss" => "Săn Boss",
        "hotan" => "Hòa Điền",
        "jangan" => "Trường An",
        "donwhang" => "Đôn Hoàng",
        "samarkand" => "Samarkand",
        "constantinople" => "Constantinople",
        _ => "Lam Vũ",
    };

    /// <summary>What a character of this race can choose from, with the width of its button.</summary>
    public static (string Key, string Label, float Width)[] For(int race) => Races.IsEuropean(race)
        ? [("all", "Tất cả", 52), ("constantinople", "Constantinople", 92), ("samarkand", "Samarkand", 74), ("hotan", "Hòa Điền", 64),
            ("boss", "Săn Boss", 64)]
        : [("all", "Tất cả", 54), ("jangan", "Trường An", 74), ("donwhang", "Đôn Hoàng", 76), ("hotan", "Hòa Điền", 68), ("boss", "Săn Boss", 66)];
}
