/*
 * Merges the topics' tables into one lookup by name, ignoring case, paints a bitmap when Find
 * first asks for it, and keeps it for later calls.
 */
using System.Collections.Concurrent;
using SkiaSharp;

namespace EffectArt;

/// <summary>All effect pictures by name: white, with the shape in the alpha. Each is painted when first asked for.</summary>
static class EffectPictures
{
    public delegate SKBitmap Maker();

    static readonly Dictionary<string, Maker>[] Topics =
    [
        LightPictures.All, FirePictures.All, IcePictures.All, LightningPictures.All, EarthPictures.All, LiquidPictures.All,
        MagicSigns.All, StateSigns.All, Skulls.All, Plumage.All, Omens.All, WeatherPictures.All, GamePictures.All,
    ];

    /// <summary>
    /// Must stay below Topics, as static fields initialize in text order. A name used twice, even
    /// in different case, throws here.
    /// </summary>
    static readonly Dictionary<string, Maker> Makers = Topics.SelectMany(t => t).ToDictionary(StringComparer.OrdinalIgnoreCase);
    static readonly ConcurrentDictionary<string, Lazy<SKBitmap>> Made = new(StringComparer.OrdinalIgnoreCase);

    public static IEnumerable<string> Names => Makers.Keys;
    public static IEnumerable<KeyValuePair<string, Maker>> All => Makers;

    public static SKBitmap? Find(string? path)
    {
        string name = Path.GetFileNameWithoutExtension(path) ?? "";
        // Threads that race share the one stored Lazy, so make runs once per name.
        return Makers.TryGetValue(name, out var make) ? Made.GetOrAdd(name, _ => new(() => make())).Value : null;
    }
}
