/*
 * Holds effects and ways as plain records and turns them to and from JSON. The constructor of
 * Catalog fills two lookups from its arrays, so FromJson gives a catalog that is ready for Effect
 * and Way; both ignore case.
 */
using System.Text.Json;

namespace EffectArt;

public sealed record Effect(string Path, Emitter[] Emitters);

/// <summary>A way that emitters ride along, as keys of place and turn.</summary>
public sealed record WayClip(string Name, float Duration, WayKey[] Keys);
public readonly record struct WayKey(float T, float X, float Y, float Z, float Qx, float Qy, float Qz, float Qw);

/// <summary>All effects and ways. Stored as JSON in exactly this shape.</summary>
public sealed record Catalog(Effect[] Efps, WayClip[] BanClips)
{
    static readonly JsonSerializerOptions Options = new()
    {
        PropertyNamingPolicy = JsonNamingPolicy.CamelCase, IncludeFields = true,
        DefaultIgnoreCondition = System.Text.Json.Serialization.JsonIgnoreCondition.WhenWritingDefault,
    };

    public string ToJson() => JsonSerializer.Serialize(this, Options);
    public static Catalog FromJson(string json) => JsonSerializer.Deserialize<Catalog>(json, Options)!;

    /// <summary>
    /// Two effects whose paths differ only in case make the constructor throw.
    /// </summary>
    readonly Dictionary<string, Effect> _effects = Efps.ToDictionary(e => e.Path, StringComparer.OrdinalIgnoreCase);
    readonly Dictionary<string, WayClip> _ways = BanClips.ToDictionary(c => c.Name, StringComparer.OrdinalIgnoreCase);
    public Effect Effect(string path) => _effects[path];
    /// <summary>
    /// Folder and extension are dropped before the lookup. An unknown name gives null, where Effect
    /// throws.
    /// </summary>
    public WayClip? Way(string? name) => name == null ? null : _ways.GetValueOrDefault(System.IO.Path.GetFileNameWithoutExtension(name));
}
