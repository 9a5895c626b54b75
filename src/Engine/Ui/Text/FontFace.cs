using System.Runtime.InteropServices;
using System.Security.Cryptography;
using HarfBuzzSharp;
using SkiaSharp;

namespace Engine;

/// <summary>
/// One face of one font file: which characters it has, how they are joined, what they look like. Measures are shares of the font size.
/// Faces are few and live as long as the process: a font that is read again has the same one.
/// </summary>
sealed unsafe class FontFace
{
    static readonly List<FontFace> All = [];
    static readonly Dictionary<string, FontFace?> ByContent = [];

    readonly HarfBuzzSharp.Font _shaper;

    public readonly SKTypeface Typeface;
    public readonly byte Index;
    public readonly float Ascent, Descent;

    /// <summary>From one baseline to the next.</summary>
    public float LineHeight => Ascent + Descent;

    FontFace(SKTypeface typeface)
    {
        Typeface = typeface;
        var face = new Face((_, tag) => Table(tag));
        _shaper = new(face);
        _shaper.SetFunctionsOpenType();
        Em = face.UnitsPerEm;
        _shaper.SetScale(Em, Em);
        using var measure = new SKFont(typeface, 1000) { Hinting = SKFontHinting.None, LinearMetrics = true, Subpixel = true };
        var metrics = measure.Metrics;
        Ascent = (-metrics.Ascent + metrics.Leading / 2) / 1000;
        Descent = (metrics.Descent + metrics.Leading / 2) / 1000;
        Index = (byte)All.Count;
        All.Add(this);
    }

    public int Em { get; }

    public static FontFace At(int index) => All[index];

    public static FontFace? FromBytes(string name, byte[] file)
    {
        string content = Convert.ToHexString(SHA256.HashData(file));
        if (ByContent.TryGetValue(content, out var known)) return known;
        using var data = SKData.CreateCopy(file);
        return ByContent[content] = Make(name, SKTypeface.FromData(data));
    }

    public static FontFace? FromFile(string path, int index = 0) => Make(path, SKTypeface.FromFile(path, index));

    public static FontFace? FromSystem(SKTypeface typeface) => Make(typeface.FamilyName, typeface);

    static FontFace? Make(string name, SKTypeface? typeface)
    {
        if (typeface is { GlyphCount: > 0 } && All.Count < byte.MaxValue) return new(typeface);
        Log.WarnOnce("font " + name, $"\"{System.IO.Path.GetFileName(name)}\" cannot be used as a font.");
        return null;
    }

    public bool Has(int character) => _shaper.TryGetNominalGlyph(character, out _);

    /// <summary>Replaces the characters in the buffer by glyphs with places.</summary>
    public void Shape(HarfBuzzSharp.Buffer buffer, Feature[] features) => _shaper.Shape(buffer, features);

    Blob Table(Tag tag)
    {
        int size = Typeface.GetTableSize(tag);
        if (size == 0) return Blob.Empty;
        var memory = Marshal.AllocHGlobal(size);
        if (Typeface.TryGetTableData(tag, 0, size, memory)) return new(memory, size, MemoryMode.ReadOnly, () => Marshal.FreeHGlobal(memory));
        Marshal.FreeHGlobal(memory);
        return Blob.Empty;
    }
}
