using static Artwork.Noise;

namespace Artwork;

/// <summary>How a surface answers light: three tones, a few habits, a weave, and perhaps a lip of other stuff along its edge.</summary>
sealed record Material(uint Shade, uint Body, uint Light)
{
    public float Metal { get; init; }   // strength of the mirrored horizon
    public float Gloss { get; init; } = 0.3f;
    public float Sharp { get; init; } = 16;   // small = broad highlight
    public float Grain { get; init; }   // height of the bumps
    public Vector2 GrainSize { get; init; } = new(5, 5);   // in units, along and across
    public Weave Weave { get; init; }
    public float Fall { get; init; } = 0.2f;   // darker towards the bottom
    public Material? Lip { get; init; }
    public float LipWidth { get; init; }

    public Material Edged(Material? lip, float width) => lip == null ? this : this with { Lip = lip, LipWidth = width };

    float[]? _spark;

    /// <summary>Highlight for a cosine of 0..1 in 256 steps.</summary>
    public float[] Spark => _spark ??= Enumerable.Range(0, 257).Select(i =>
    {
        float flat = MathF.Pow(Relief.Halfway.Z, Sharp);
        return Gloss * MathF.Max(0, MathF.Pow(i / 256f, Sharp) - flat) / (1 - flat);
    }).ToArray();
}

/// <summary>Cross-section given to a flat outline.</summary>
enum Edge { Round, Flat, Ridge, Puff }

/// <summary>What a surface is built of.</summary>
enum Weave { Plain, Plates, Scales, Quilt, Folds }

/// <summary>The materials everything is made of.</summary>
static class Mat
{
    public static readonly Material Iron = new(0x1c1f24, 0x5e656e, 0xb4bcc4)
    {
        Metal = 0.35f, Gloss = 0.35f, Grain = 0.5f, GrainSize = new(3, 3)
    },
        Steel = new(0x1b2533, 0x7288a0, 0xf0f7ff) { Metal = 0.7f, Gloss = 0.8f, Sharp = 24 },
        Silver = new(0x2a3040, 0x9aa6b8, 0xffffff) { Metal = 0.75f, Gloss = 0.9f },
        Bronze = new(0x2a1408, 0x8c5a2a, 0xf2c98a) { Metal = 0.5f, Gloss = 0.5f },
        Pale = new(0x2c2416, 0x9c8c68, 0xf6ecd0) { Metal = 0.6f, Gloss = 0.7f },   // old silver gilt
        Gold = new(0x3c1404, 0xb8781c, 0xfff2b4) { Metal = 0.74f, Gloss = 0.9f, Sharp = 22 },
        Brass = new(0x6a3408, 0xe8ac3c, 0xfff6c8) { Metal = 0.3f, Gloss = 0.7f, Sharp = 22 },
        Wood = new(0x1e0e06, 0x6e4020, 0xc08a50) { Gloss = 0.25f, Grain = 1.6f, GrainSize = new(1.6f, 22) },
        Leather = new(0x1c0f0a, 0x6a4028, 0xb98a60) { Gloss = 0.2f, Grain = 0.8f, GrainSize = new(2.5f, 2.5f) },
        Cloth = new(0x240a10, 0x9a2430, 0xf07a60) { Gloss = 0.08f, Sharp = 5, Grain = 0.5f, GrainSize = new(1.5f, 6) },
        Fur = new(0x2c2018, 0xa08868, 0xfff4dc) { Gloss = 0.05f, Grain = 5, GrainSize = new(2.4f, 4) },
        Paper = new(0x6a4a26, 0xd8bd8a, 0xfff4d6) { Gloss = 0.05f, Grain = 0.5f, GrainSize = new(5, 3) },
        Bone = new(0x4a3a2a, 0xc8b590, 0xfffbea) { Gloss = 0.3f },
        Skin = new(0xa05a3c, 0xf0b890, 0xfff0dc) { Gloss = 0.1f, Sharp = 8 },
        Jade = new(0x053022, 0x2c9a6c, 0xc8ffe0) { Gloss = 0.8f, Sharp = 22 },
        Porcelain = new(0x5a6a8a, 0xc8d4e8, 0xffffff) { Gloss = 0.9f, Sharp = 30 },
        Stone = new(0x23262c, 0x6c7078, 0xc4c8cc) { Gloss = 0.1f, Grain = 2.2f, GrainSize = new(6, 6) },
        Night = new(0x05070b, 0x1b2430, 0x4f6276) { Gloss = 0.3f };

    /// <summary>Any colour as a soft material: shade leans to violet, light to warm white.</summary>
    public static Material Dyed(uint colour, float gloss = 0.3f, float grain = 0)
    {
        var c = Rgb(colour);
        var shade = c * c * 0.45f + new Vector3(0.02f, 0.01f, 0.05f);
        var light = Vector3.Lerp(c, new(1, 0.97f, 0.88f), 0.62f);
        return new(Hex(shade), colour, Hex(light)) { Gloss = gloss, Grain = grain };
    }

    public static uint Hex(Vector3 c)
    {
        c = Vector3.Clamp(c, Vector3.Zero, Vector3.One) * 255;
        return ((uint)c.X << 16) | ((uint)c.Y << 8) | (uint)c.Z;
    }
}
