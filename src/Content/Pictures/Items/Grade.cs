using static Artwork.Shapes;

namespace Artwork;

/// <summary>The eight degrees of equipment. Each has its own metal, stones and ornament; all kinds share them.</summary>
sealed record Grade(int Degree, Material Metal, Material Fitting, uint Dye, uint Stone, uint Aura, uint Ground)
{
    static Material M(uint shade, uint body, uint light, float metal = 0.6f) => new(shade, body, light) { Metal = metal, Gloss = 0.85f, Sharp = 22 };

    static readonly Grade[] All =
    [
        new(1, new(0x24262a, 0x84898e, 0xe0e4e4)
        {
            Metal = 0.3f, Gloss = 0.5f, Grain = 0.5f, GrainSize = new(5, 5)
        }, Mat.Leather, 0xb4a276, 0, 0, 0x2a2a2c),
        new(2, M(0x381404, 0xa8622c, 0xffd494, 0.5f), Mat.Leather, 0x8a5028, 0, 0, 0x26381f),
        new(3, Mat.Steel, Mat.Bronze, 0x246488, 0x40b0f0, 0, 0x443226),
        new(4, Mat.Silver, Mat.Gold, 0x44ac64, 0x30e090, 0, 0x143e3a),
        new(5, M(0x081c50, 0x3f7ee0, 0xe4f6ff), Mat.Gold, 0x2c54c0, 0x60d0ff, 0x2860e0, 0x0e1838),
        new(6, M(0x240a38, 0x9a5cd0, 0xffe8ff), Mat.Silver, 0x7834b4, 0xff70e0, 0x8030d0, 0x201028),
        new(7, M(0x3c0408, 0xd84028, 0xffe4c0, 0.5f), Mat.Gold, 0xb01c20, 0xffb020, 0xe03808, 0x280c0a),
        new(8, M(0x6a4a1c, 0xf4e2b0, 0xffffff, 0.55f), M(0x5a2208, 0xf0a820, 0xffffd0, 0.7f), 0xf4e8cc, 0x40e8ff, 0xe09820, 0x302008),
    ];

    public static Grade Of(int degree) => All[degree - 1];

    /// <summary>Low degrees are small, high ones leave room for what sticks out.</summary>
    public float Size => Degree switch { 1 => 0.88f, 2 => 0.95f, _ => 1 };

    public Material Leather => Mat.Dyed(Degree == 1 ? 0xa8824eu : Degree == 2 ? 0x7a4424u
        : Mat.Hex(System.Numerics.Vector3.Lerp(Noise.Rgb(Dye), Noise.Rgb(0x5a3420), 0.45f)), 0.25f);

    public Material Cloth => Mat.Dyed(Dye, 0.12f);
    public Material Wrap => Degree < 3 ? Mat.Leather : Mat.Dyed(Dye, 0.2f, 0.4f);

    /// <summary>An edge of the fitting metal; the first degree has a hem of leather.</summary>
    public Material Trim(Material m, float much = 1) => m.Edged(Degree == 2 ? Metal : Fitting, (1.7f + 0.28f * Degree) * much);

    /// <summary>What sticks out: rooted at the middle of the lower edge, pointing up.</summary>
    static readonly SKPath?[] CrestOutlines =
    [
        null, null, null,
        Disc(50, 88, 17),
        Twin("M49.8 -4 C55 36 64 76 72 104 L49.8 104 Z"),
        Twin("M49.8 -6 C58 16 82 44 66 76 L74 104 L49.8 104 Z"),
        Svg("M34 104 C24 66 36 20 92 -12 C70 26 70 64 74 104 Z"),
        Svg("M30 104 C14 74 26 46 26 18 C40 34 44 48 46 58 C52 30 62 2 88 -24 C84 4 92 12 84 40 C82 64 74 80 72 104 Z"),
        Svg("M30 104 C12 60 30 -2 86 -38 C86 -20 80 -6 74 4 C84 0 92 0 100 4 C96 20 86 30 78 34 C86 34 94 36 100 42 C92 58 82 62 74 62 C80 66 84 "
            + "72 86 78 C78 88 70 92 66 104 Z"),
    ];

    /// <summary>Studs, spikes, horns, flames or feathers, by degree. `turn` is where it points, 0 = up.</summary>
    public Art Crest(Art a, float x, float y, float turn, float size = 1, bool flip = false)
    {
        if (CrestOutlines[Degree] is not { } shape) return a;
        a.Canvas.Save();
        a.Canvas.Translate(x, y);
        if (flip) a.Canvas.Scale(-1, 1);
        a.Canvas.RotateDegrees(turn);
        a.Canvas.Scale(0.26f * size);
        a.Canvas.Translate(-50, -100);
        a.Solid(shape, Degree == 8 ? Metal : Fitting, Degree is 5 or 4 ? Edge.Ridge : Edge.Round, 14, 3);
        a.Canvas.Restore();
        return a;
    }

    /// <summary>A pair of them.</summary>
    public Art Crests(Art a, float x, float y, float turn, float size = 1)
    {
        Crest(a, x, y, turn, size);
        return Crest(a, 100 - x, y, turn, size, true);
    }

    /// <summary>The mark in the middle of a piece: rivet, boss, stone, star, flower, sun.</summary>
    public Art Emblem(Art a, float x, float y, float size = 1)
    {
        float s = size * (0.8f + 0.06f * Degree);
        if (Degree == 1) return a;
        if (Degree == 2) return a.Solid(Disc(x, y, 5 * s), Metal, Edge.Round, 3);
        if (Degree == 3) return a.Bead(x, y, 5 * s, Stone, Fitting);
        int arms = Degree switch { 4 => 4, 5 => 6, 6 => 5, 7 => 9, _ => 8 };
        float inner = Degree switch { 4 => 0.42f, 5 => 0.5f, 6 => 0.72f, 7 => 0.62f, _ => 0.4f };
        a.Solid(Star(x, y, arms, (10 + Degree) * s, (10 + Degree) * inner * s), Fitting, Degree == 6 ? Edge.Puff : Edge.Ridge, 3 * s);
        return a.Bead(x, y, (4.4f + 0.3f * Degree) * s, Stone, Metal);
    }
}
