using System.Globalization;

namespace Client;

/// <summary>Sentences and names that the game makes itself out of what stands in the catalogs.</summary>
static class CatalogTexts
{
    static readonly Dictionary<string, string[]> Patterns, OptionNames, QuestTitles;

    static CatalogTexts()
    {
        Patterns = TextTables.Keys("templates.tsv");
        OptionNames = TextTables.Keys("magic-options.tsv");
        QuestTitles = TextTables.Keys("quests.tsv");
    }

    /// <summary>A pattern in a language, filled with these values.</summary>
    public static string Say(string pattern, int langId, params object[] values) => string.Format(Patterns[pattern][langId], values);

    public static string? TitleOfQuest(int questId, int langId) =>
        QuestTitles.GetValueOrDefault(questId.ToString(CultureInfo.InvariantCulture))?[langId];

    public static string? OptionName(string statKey, int langId) => OptionNames.GetValueOrDefault(statKey)?[langId];
}

public sealed partial class QelWorldDatabase
{
    /// <summary>Star, moon or sun; empty for what has no seal.</summary>
    public static string GetLocalizedSealTitle(int sealTier, int langId) =>
        sealTier is >= 1 and <= 3 ? CatalogTexts.Say($"seal_{sealTier}", Math.Clamp(langId, 0, 7)) : "";

    /// <summary>A magic option of a piece as a player reads it.</summary>
    public static (string name, string value) FormatLocalizedMagicOpt(QelItemMagicOpt? mo, int langId) =>
        mo == null ? ("", "") : FormatMagicOption(mo.statKey, mo.nameVi, mo.value, langId);

    /// <summary>Beside its name, where one number follows another: "+7", "+5%".</summary>
    internal static string ShortOptionAmount(string statKey, object amount, int langId) =>
        CatalogTexts.Say(PatternOf(statKey) + "_short", Math.Clamp(langId, 0, 7), amount);

    static string PatternOf(string statKey) => statKey switch
    {
        _ when statKey.Begins("res_") => "option_reduction",
        "immortal" or "astral" or "solid" or "repair" or "ape" => "option_count",
        "dur" or "hr" or "er" or "block" or "luck" or "regen" => "option_percent",
        _ => "option_flat",
    };

    /// <param name="amount">A number, or from where to where it may lie.</param>
    internal static (string Name, string Value) FormatMagicOption(string statKey, string nameVi, object amount, int langId)
    {
        langId = Math.Clamp(langId, 0, 7);
        string name = CatalogTexts.OptionName(statKey, langId) ?? Translate(nameVi.Length > 0 ? nameVi : statKey, langId);
        return (name, CatalogTexts.Say(PatternOf(statKey), langId, amount));
    }
}
