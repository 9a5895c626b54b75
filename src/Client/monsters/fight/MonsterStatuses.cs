/*
 * Holds the rules and words for statuses, looked up by their key, and keeps no state of any
 * monster. A key that is in none of the lists isn't an error: Say falls back to the caller's text,
 * the yes-or-no questions answer no, and Duration only sees to it that the status lasts at least a
 * second. A new status therefore has to be entered in each list that should know it.
 */
namespace Client;

/// <summary>What each status means to a monster, and what is said when it strikes.</summary>
static class MonsterStatuses
{
    /// <summary>
    /// Strong needs the place {0} for the magnitude; null means that the strength isn't told.
    /// </summary>
    static readonly Dictionary<string, (string Text, string? Strong, Color Color)> Words = new()
    {
        ["burn"] = ("Bỏng!", null, new(1, 0.45f, 0.15f)),
        ["dull"] = ("Trì độn!", null, Usual), ["slow"] = ("Trì độn!", null, Usual),
        ["fear"] = ("Hoảng loạn!", null, Purple), ["panic"] = ("Nhiễu loạn!", null, Purple), ["sleep"] = ("Ngủ mê!", null, Purple),
        ["root"] = ("Trói chân!", null, new(0.78f, 0.65f, 0.35f)),
        ["stun"] = ("Choáng!", null, Usual), ["knockdown"] = ("Hất ngã!", null, Usual), ["stone"] = ("Hóa đá!", null, Usual),
        ["bleed"] = ("Chảy máu!", null, new(0.95f, 0.25f, 0.32f)),
        ["blind"] = ("Loạn thị!", "Giảm Chính xác -{0}!", new(1, 0.52f, 0.28f)), ["myopia"] = ("Loạn thị!", "Giảm Chính xác -{0}!", Usual),
        ["shock"] = ("Sốc điện!", null, new(0.95f, 0.92f, 0.35f)),
        ["charm"] = ("Mê hoặc!", null, new(1, 0.55f, 0.82f)),
        ["decay"] = ("Phá thủ VL!", "Phá thủ VL -{0}!", new(0.32f, 0.68f, 1)),
        ["freeze"] = ("Đóng băng!", null, Ice), ["frostbite"] = ("Tê cóng!", null, Ice),
        ["poison"] = ("Trúng độc!", null, new(0.55f, 0.95f, 0.32f)),
        ["weaken"] = ("Phá thủ Phép!", "Phá thủ Phép -{0}!", new(0.38f, 0.55f, 1)),
        ["zombie"] = ("Xác sống!", null, Usual), ["disease"] = ("Suy yếu!", null, Usual),
        ["combust"] = ("Khóa hồi máu!", null, Usual), ["darkness"] = ("Bóng tối!", null, Usual),
        ["division"] = ("Phá giáp!", "Phá giáp -{0}%!", new(1, 0.34f, 0.84f)),
        ["impotent"] = ("Suy nhược!", "Suy nhược -{0}%!", new(0.82f, 0.42f, 1)),
        ["parry_down"] = ("Giảm Né!", "Giảm Né -{0}!", new(1, 0.34f, 0.3f)),
    };

    /// <summary>
    /// These colours are properties on purpose of order: Words above is filled first, and static
    /// fields down here would still be empty then.
    /// </summary>
    static Color Usual => new(1, 0.78f, 0.3f);
    static Color Purple => new(0.75f, 0.48f, 1);
    static Color Ice => new(0.45f, 0.85f, 1);

    /// <summary>What is said, with its strength where it is known.</summary>
    public static (string Text, Color Color) Say(string key, string otherwise, int magnitude)
    {
        // An unknown key gets the caller's own text in the usual colour.
        if (!Words.TryGetValue(key, out var words)) return (otherwise, Usual);
        // "division" with 15 says "Phá giáp -15%!"; with 0 it says just "Phá giáp!", as a status
        // without Strong does at any magnitude.
        return (magnitude >= 1 && words.Strong != null ? string.Format(words.Strong, magnitude) : words.Text, words.Color);
    }

    /// <summary>Stacks with others beside the one status.</summary>
    public static bool IsDebuff(string key) =>
        key is "division" or "decay" or "weaken" or "impotent" or "blind" or "darkness" or "combust" or "panic" or "disease" or "parry_down";

    /// <summary>Makes room for a newer debuff.</summary>
    public static bool GivesWay(string key) => key != "disease" && IsDebuff(key);

    /// <summary>
    /// "freeze" isn't among them, though it shares its colour with "frostbite".
    /// </summary>
    public static bool Slows(string key) => key is "frostbite" or "slow" or "dull";

    /// <summary>How long it lasts on a kind of monster, in seconds.</summary>
    public static float Duration(string key, float wanted, QelMobDef mob) => key switch
    {
        "stun" => Math.Clamp(wanted, 2, 5),
        "knockdown" => mob.koRecoverMs > 800 ? Math.Clamp(mob.koRecoverMs / 1000f, 1.8f, 5) : Math.Clamp(wanted, 2.5f, 4),
        _ => MathF.Max(wanted, 1),
    };
}
