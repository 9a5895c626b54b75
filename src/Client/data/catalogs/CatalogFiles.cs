using System.Runtime.CompilerServices;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Client;

/// <summary>Reads the game's data files. One that is missing or broken gives null, and a broken one is reported once.</summary>
static class CatalogFiles
{
    sealed class State
    {
        public Func<string, byte[]?> Source = Resources.Load<byte[]>;
    }

    /// <summary>Where the files come from, by path without ending.</summary>
    public static Func<string, byte[]?> Source
    {
        get => HostState<State>.Value.Source;
        set => HostState<State>.Value.Source = value;
    }

    public static T? Read<T>(string path, out bool isMissing) where T : class
    {
        byte[]? text = Source(path);
        isMissing = text == null;
        if (text == null) return null;
        try
        {
            return FieldJson.Read<T>(text);
        }
        catch (JsonException e)
        {
            Log.WarnOnce(path, $"[CatalogFiles] {path}.json cannot be read and counts as missing: {e.Message}");
            return null;
        }
    }
}

[JsonSourceGenerationOptions(IncludeFields = true, GenerationMode = JsonSourceGenerationMode.Metadata)]
[JsonSerializable(typeof(QelAssetCatalogJson))]
[JsonSerializable(typeof(QelCharCatalogJson))]
[JsonSerializable(typeof(QelUiTextsJson))]
[JsonSerializable(typeof(QelUiRectsJson))]
[JsonSerializable(typeof(QelDivisionJson))]
[JsonSerializable(typeof(QelWorldCitiesJson))]
[JsonSerializable(typeof(QelLevelTableJson))]
[JsonSerializable(typeof(QelItemsShopsCatalogJson))]
[JsonSerializable(typeof(QelMagicOptionsCatalogJson))]
[JsonSerializable(typeof(QelItemRareEfpCatalogJson))]
[JsonSerializable(typeof(QelWorldNpcsJson))]
[JsonSerializable(typeof(QelWorldMobsJson))]
[JsonSerializable(typeof(QelWorldZonesJson))]
[JsonSerializable(typeof(QelAuthenticWorldMapJson))]
[JsonSerializable(typeof(QelQuestsCatalogJson))]
[JsonSerializable(typeof(QelMenuSystemsCatalogJson))]
[JsonSerializable(typeof(QelReverseReturnPointsJson))]
[JsonSerializable(typeof(QelWorldFerriesJson))]
[JsonSerializable(typeof(QelSkillsCatalogJson))]
[JsonSerializable(typeof(QelEfpCatalogJson))]
[JsonSerializable(typeof(QelJobNpcTz4Json))]
[JsonSerializable(typeof(QelTz4EnStringsJson))]
[JsonSerializable(typeof(QelWeatherEnvironmentCatalog))]
[JsonSerializable(typeof(QelDragonWaterfallJson))]
[JsonSerializable(typeof(QelTz4AlchemyMaterialsJson))]
sealed partial class CatalogRecords : JsonSerializerContext
{
    [ModuleInitializer]
    internal static void Register() => FieldJson.Know(Default);
}
