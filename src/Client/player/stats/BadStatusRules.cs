/*
 * Answers questions about a status from its key alone and keeps no state. Keys are compared
 * exactly, in the lower case that ApplyBadStatus gives them. That method clamps the time, shortens
 * it by the gear option named here, and then asks whether the status interrupts the player and
 * what to call out.
 */
namespace Client;

/// <summary>How long statuses hold the player, and what the player is told of them.</summary>
static class BadStatusRules
{
    /// <summary>
    /// The order decides: a player both burning and frozen shows "freeze". A key that is missing
    /// here shows only when none of these is active.
    /// </summary>
    public static readonly string[] MostVisibleFirst =
    [
        "freeze", "stone", "knockdown", "stun", "sleep", "fear", "root", "burn", "shock", "poison", "bleed", "frostbite", "disease", "zombie",
        "combust", "division", "decay", "weaken", "impotent", "darkness", "blind", "myopia", "panic", "dull", "slow",
    ];

    /// <summary>Whether it hurts every second, monsters as well as the player.</summary>
    public static bool Hurts(string key) => key is "burn" or "combust" or "poison" or "bleed" or "disease";

    /// <summary>Whether the player can do nothing at all meanwhile.</summary>
    public static bool Holds(string key) => key is "freeze" or "stone" or "stun" or "sleep" or "knockdown" or "fear";

    /// <summary>
    /// Applied before the gear shortens the time, so the lower limits are not final: a stun of 10
    /// seconds becomes 3.2, and with 75 percent off it lasts 0.8.
    /// </summary>
    public static float ClampDuration(string key, float seconds) => key switch
    {
        "stun" => Math.Clamp(seconds, 1.5f, 3.2f),
        "knockdown" => Math.Clamp(seconds, 2.1f, 3.2f),
        "freeze" or "sleep" or "stone" => Math.Clamp(seconds, 2.2f, 4.2f),
        "fear" => Math.Clamp(seconds, 2, 3.8f),
        _ => Math.Clamp(seconds, 3, 14),
    };

    /// <summary>The magic option that shortens it.</summary>
    public static string OptionAgainst(string key) => "res_" + key switch
    {
        "frostbite" => "freeze",
        "decay" or "weaken" or "impotent" or "division" => "curse",
        _ => key,
    };

    /// <summary>
    /// A key without a line of its own, such as "myopia", gets the general wording with its title
    /// from StatusInfo.
    /// </summary>
    public static string Exclamation(string key) => key switch
    {
        "burn" => "Bị Thiêu đốt!",
        "dull" or "slow" => "Bị Trì độn!",
        "fear" => "Bị Hoảng loạn!",
        "root" => "Bị Trói chân!",
        "stun" => "Bị Choáng!",
        "panic" => "Bị Nhiễu loạn!",
        "blind" or "darkness" => "Bị Ám hắc!",
        "bleed" => "Bị Xuất huyết!",
        "stone" => "Bị Hóa đá!",
        "shock" => "Bị Tê liệt!",
        "charm" or "confusion" => "Bị Mê hoặc!",
        "knockdown" => "Bị Đánh ngã!",
        "sleep" => "Bị Ngủ mê!",
        "decay" => "Bị Mục nát!",
        "freeze" => "Bị Đóng băng!",
        "poison" => "Bị Trúng độc!",
        "weaken" => "Bị Suy yếu!",
        "zombie" => "Bị Xác sống!",
        "combust" => "Bị Thiêu hủy!",
        "disease" => "Bị Dịch bệnh!",
        "division" => "Bị Phân rã!",
        "impotent" => "Bị Liệt sức!",
        "frostbite" => "Bị Băng giá!",
        _ => "Dị trạng: " + StatusInfo.GetStateOddInfo(key).Title,
    };
}
