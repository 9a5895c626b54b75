using System.Reflection;
using static Client.QelWorldWindowsUI;

namespace Client;

/// <summary>How older versions have stored an option; one without this is stored under the name of its field.</summary>
/// <param name="key">Of the preferences.</param>
/// <param name="most">The highest value; 0 for flags.</param>
[AttributeUsage(AttributeTargets.Field)]
sealed class KeptAttribute(string key, int most = 0) : Attribute
{
    public string Key => key;
    public int Most => most;

    /// <summary>Also has a byte in the settings file.</summary>
    public bool IsInFile { get; init; } = true;
}

/// <summary>Stores the options and reads them back. Flags are 0 or 1.</summary>
static class OptionRows
{
    sealed record Row(FieldInfo Field, string Key, int Most, bool IsInFile)
    {
        public int Of(VantorraOptionState state) => Convert.ToInt32(Field.GetValue(state));

        public void Set(VantorraOptionState state, int value) =>
            Field.SetValue(state, Field.FieldType == typeof(bool) ? value == 1 : Math.Clamp(value, 0, Most));
    }

    /// <summary>The language has its own way.</summary>
    static readonly Row[] All =
    [
        .. from field in typeof(VantorraOptionState).GetFields().OrderBy(field => field.MetadataToken)
            where field.Name != nameof(VantorraOptionState.langId)
            let kept = field.GetCustomAttribute<KeptAttribute>()
            select new Row(field, "qel_opt_" + (kept?.Key ?? field.Name), kept?.Most ?? int.MaxValue, kept is { IsInFile: true })
    ];

    /// <summary>What was never stored is as in the given state.</summary>
    public static void Load(VantorraOptionState state)
    {
        foreach (var row in All) row.Set(state, Preferences.Get(row.Key, row.Of(state)));
    }

    public static void Store(VantorraOptionState state)
    {
        foreach (var row in All) Preferences.Set(row.Key, row.Of(state));
        Preferences.Set("qel_opt_lang", state.langId);
        Preferences.Save();
    }

    /// <summary>What the settings file beside the program holds.</summary>
    public static byte[] Bytes(VantorraOptionState state) =>
        [.. All.Where(row => row.IsInFile).Select(row => (byte)row.Of(state)), (byte)state.langId];
}
