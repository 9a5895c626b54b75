namespace Client;

/// <summary>Sentences and names that the game makes itself out of what stands in the catalogs.</summary>
static class CatalogTexts
{
    static readonly Dictionary<string, string[]> Patterns, OptionNames;

    static CatalogTexts()
    {
        Patterns = TextTables.Keys("templates.tsv");
        OptionNames = TextTables.Keys("magic-options.tsv");
    }

    /// <summary>A pattern in a language, filled with these values.</summary>
    public static string Say(string pattern, int langId, params object[] values) => string.Format(Patterns[pattern][langId], values);

    public static string? OptionName(string statKey, int langId) => OptionNames.GetValueOrDefault(statKey)?[langId];
}

public sealed partial class QelWorldDatabase
{
    /// <summary>Star, moon or sun; empty for what has no seal.</summary>
    public static string GetLocalizedSealTitle(int sealTier, int langId) =>
        sealTier is >= 1 and <= 3 ? CatalogTexts.Say($"seal_{sealTier}", Math.Clamp(langId, 0, 7)) : "";

    /// <summary>A magic option of a piece as a player reads it.</summary>
    public static (string name, string value) FormatLocalizedMagicOpt(QelItemMagicOpt? mo, int langId)
    {
        if (mo == null) return ("", "");
        langId = Math.Clamp(langId, 0, 7);
        string name = CatalogTexts.OptionName(mo.statKey, langId) ?? Translate(mo.nameVi.Length > 0 ? mo.nameVi : mo.statKey, langId);
        string pattern = mo.statKey switch
        {
            _ when mo.statKey.Begins("res_") => "option_reduction",
            "immortal" or "astral" or "solid" or "repair" or "ape" => "option_count",
            "dur" or "hr" or "er" or "block" or "luck" or "regen" => "option_percent",
            _ => "option_flat",
        };
        return (name, CatalogTexts.Say(pattern, langId, mo.value));
    }
}
