namespace Artwork;

/// <summary>Short ways to write a row.</summary>
static class Ways
{
    public static readonly Dress Common = Dress.Common;
    public const uint Red = 0x7c2a26, Green = 0x2c6a4a, Amber = 0x7e5422, Violet = 0x5a3a78, Grey = 0x3a444e, Wine = 0x561c26;

    /// <summary>All names look the same, apart from their state.</summary>
    public static Row Same(string names, float w, float h, float border, Action<Art, Cell> draw) =>
        new(names, w, h, border, k => Craft.Piece(w, h, a => draw(a, k)));

    /// <summary>The last word of the name decides.</summary>
    public static Row Each(string names, float w, float h, float border, Action<Art, Cell> draw) =>
        Same(names, w, h, border, draw) with { Each = true };

    /// <summary>One pixel a unit: borders of these are counted in pixels.</summary>
    public static Row Pixels(string names, float w, float h, float border, Action<Art, Cell> draw) =>
        new(names, w, h, border, k => Craft.Piece(w, h, a => draw(a, k), w > 100 ? 3 : 6, 1)) { PerUnit = 1 };

    public static Row Frame(string names, Moulding m, Dress? d = null) =>
        new(names, m.Thick, m.Thick, 0, k => Frames.Part(k.Part, m, d ?? Common)) { Each = true };

    public static Row Tile(string name, uint colour, int motif, float strength = 0.2f) =>
        new(name, 64, 64, 0, _ => Frames.Tile(colour, motif, strength));

    public static Row Plate(string names, uint dye = 0, float w = 92, float h = 26) =>
        Same(names, w, h, 6, (a, k) => Controls.Button(a, k, Common, dye));

    public static Row Knob(string names, string glyph, uint dye = 0, float size = 24) =>
        Same(names, size, size, 0, (a, k) => Controls.Knob(a, k, glyph, Common, dye));

    public static Row Key(string names, string glyph, uint dye = 0, float size = 24) =>
        Same(names, size, size, 0, (a, k) => Controls.Key(a, k, glyph, Common, dye));

    public static Row Arrow(string names, string glyph, float size = 20) => Same(names, size, size, 0, (a, k) => Controls.Arrow(a, k, glyph, Common));
    public static Row Gauge(string names, uint colour, float w = 124, float h = 12) => Same(names, w, h, 0, (a, k) => Controls.Gauge(a, k, colour));

    public static Row Bar(string names, uint dye = 0, bool strong = false) =>
        Same(names, 120, 24, 6, (a, k) => Panels.Bar(a, k, Common, dye, strong));

    public static Row Field(string names, uint floor = 0x0d131a, float cover = 0.94f) =>
        Same(names, 96, 64, 8, (a, k) => Panels.Field(a, k, Common, floor, cover));

    public static Row Slot(string names, SKPath? hint = null) => Same(names, 40, 40, 4, (a, k) => Panels.Slot(a, k, Common, hint));

    public static Row Front(string names, float w, float h, Action<Art, Cell, Dress> draw) =>
        Each(names, w, h, 0, (a, k) => draw(a, k, Outer.Of(k.Part)));

    /// <summary>A carved heading, and its twins in the other languages that these letters can write.</summary>
    public static Row[] Words(string name, float w, float h, string vi, string en, string de, string tr, Action<Art, string>? draw = null) =>
    [
        .. new[] { ("", vi), ("_en", en), ("_de", de), ("_tr", tr) }
            .Select(language => Same(name + language.Item1, w, h, 0, (a, _) => (draw ?? Logo.Heading)(a, language.Item2)))
    ];

    public static Row Sheet(string names, int columns, int rows, int w, int h, int frames, Sparks.Frame draw) =>
        new(names, columns * w, rows * h, 0, _ => Sparks.Sheet(columns, rows, w, h, frames, draw)) { PerUnit = 1 };

    public static Row Place(string names, Func<SKBitmap> draw) => new(names, 1024, 768, 0, _ => draw()) { PerUnit = 1, Slow = true };
}
