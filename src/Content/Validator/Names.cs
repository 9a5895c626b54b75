/*
 * Walks JSON text and sorts its strings into kinds, by the property they stand under or else by
 * their file extension. `In` parses one text, `Walk` carries the nearest key and record name
 * downwards, and `KindOf` decides; strings that fit no rule are dropped.
 */
using System.Text.Json;

namespace Validator;

/// <summary>A name in the game's data, and where it stands.</summary>
public sealed record Named(Kind Kind, string Name, string Where);

/// <summary>Finds every name of a model, picture, effect, sound or tune in the catalogs, whatever record holds it.</summary>
public static class Names
{
    public static Named[] InCatalogs((string Name, string Text)[] catalogs) =>
        [.. catalogs.SelectMany(c => In(c.Name, c.Text)), .. In("effects", EffectArt.Effects.Definitions())];

    public static IEnumerable<Named> In(string file, string json)
    {
        using var text = JsonDocument.Parse(json);
        // Collected before the document is disposed, because `Walk` is lazy and its elements read
        // from it.
        return [.. Walk(text.RootElement, "", file)];
    }

    static IEnumerable<Named> Walk(JsonElement at, string key, string where)
    {
        switch (at.ValueKind)
        {
            // Elements keep the key of their array, so a list under "icon" holds icons.
            case JsonValueKind.Array: return at.EnumerateArray().SelectMany(e => Walk(e, key, where));
            case JsonValueKind.Object:
                // "code" wins over "path" and names everything below, until an inner record has
                // its own. The value must be a string, or `GetString` throws.
                foreach (var id in new[] { "code", "path" })
                    if (at.TryGetProperty(id, out var own))
                    {
                        where = own.GetString()!;
                        break;
                    }
                return at.EnumerateObject().SelectMany(p => Walk(p.Value, p.Name, where));
            case JsonValueKind.String when at.GetString() is { Length: > 0 } name && KindOf(key, name) is { } kind: return [new(kind, name, where)];
            default: return [];
        }
    }

    /// <summary>
    /// The key decides before the extension. Under "icon", "vfx/a.png" and "a.png" are effect
    /// pictures and "icon/a.png" is a picture; a name with a backslash falls through to its
    /// extension.
    /// </summary>
    static Kind? KindOf(string key, string name) => key switch
    {
        "icon" or "focusIcon" or "icon_png" or "mapIcon" or "tex" when !name.Contains('\\') => name.StartsWith("vfx/")
            || !name.Contains('/') ? Kind.EffectPicture : Kind.Picture,
        "mapTex" or "cityMapTex" => Kind.Picture,
        "cluster" => Kind.Cluster,
        "mirageTex" => Kind.EffectPicture,
        "bgm" or "fieldBgm" => Kind.Tune,
        "mesh" => Kind.EffectMesh,
        _ => Path.GetExtension(name) switch { ".bsr" => Kind.Model, ".efp" => Kind.Effect, ".wav" => Kind.Sound, _ => null },
    };
}
