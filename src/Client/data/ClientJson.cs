/*
 * Lists the record types for which System.Text.Json generates metadata at build time, with public
 * fields included because IncludeFields is set. Register hands the generated Default context to
 * FieldJson as the module loads, so no other code has to call it.
 */
using System.Runtime.CompilerServices;
using System.Text.Json.Serialization;

namespace Client;

/// <summary>All records that are read or written whole. Records inside them need no line here.</summary>
[JsonSourceGenerationOptions(IncludeFields = true, GenerationMode = JsonSourceGenerationMode.Metadata)]
[JsonSerializable(typeof(QelSaveAccountStore))]
[JsonSerializable(typeof(QelSavedCharacter))]
[JsonSerializable(typeof(QelAuthRequestDto))]
[JsonSerializable(typeof(QelAuthResponseDto))]
[JsonSerializable(typeof(QelSyncCharResponseDto))]
[JsonSerializable(typeof(QelDeleteCharRequestDto))]
[JsonSerializable(typeof(QelSpendOrimRequestDto))]
[JsonSerializable(typeof(QelSpendOrimResponseDto))]
[JsonSerializable(typeof(QelWsEnterOutgoing))]
[JsonSerializable(typeof(QelWsMoveOutgoing))]
[JsonSerializable(typeof(QelWsChatOutgoing))]
[JsonSerializable(typeof(QelWsBaseMsg))]
[JsonSerializable(typeof(QelPatchConfig))]
[JsonSerializable(typeof(QelServerRatesDto))]
[JsonSerializable(typeof(QelPatchManifest))]
[JsonSerializable(typeof(QelLocalPatchState))]
sealed partial class ClientJson : JsonSerializerContext
{
    /// <summary>
    /// The runtime calls this by itself, which requires a static method without parameters or
    /// result that is reachable from the module; keep that signature.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => FieldJson.Know(Default);
}
