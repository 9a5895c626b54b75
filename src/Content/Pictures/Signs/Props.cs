using static Artwork.Shapes;
using static Artwork.Tones;

namespace Artwork;

/// <summary>Things that several signs and skills show.</summary>
static class Props
{
    static readonly SKPath SkullOutline = Twin("M49.8 8 C76 8 88 26 86 46 C85 58 78 62 74 66 L72 78 L62 82 L60 92 L49.8 94 Z");

    public static Art Skull(Art a, float x, float y, float size, Material bone, uint eyes) => a.Placed(x, y, 0, size, () =>
    {
        a.Solid(SkullOutline, bone, Edge.Puff, 15, 1.6f);
        foreach (int s in new[] { -1, 1 })
        {
            var hole = Soft(50 + s * 10, 52, 50 + s * 14, 40, 50 + s * 27, 38, 50 + s * 30, 50, 50 + s * 20, 58);
            a.Engrave(hole, 4, 0.9f).Fill(hole, 0x060408).Glow(50 + s * 19, 49, 16, eyes).Fill(Disc(50 + s * 19, 49, 4), 0xffffff, 0.9f, 0.6f);
        }
        a.Engrave(Svg("M50 58 L46 68 L54 68 Z M39 76 L39 86 M46 77 L46 90 M54 77 L54 90 M61 76 L61 86"), 2.4f, 0.9f);
    });

    /// <summary>A bull's horn with metal bands.</summary>
    public static Art WarHorn(Art a, float x, float y, float size, float turn) =>
        a.Placed(x, y, turn, size, () => a.Solid(Svg("M0 14 L14 6 C24 40 46 50 80 28 L94 82 C50 100 10 74 0 14 Z"), Mat.Bone with
        {
            Shade = 0x4a2410,
            Body = 0xd8a060
        }, Edge.Puff, 13, 1.4f).Solid(Svg("M76 20 L88 16 L106 86 L94 90 Z"), Gold, Edge.Round, 4, 1.3f)
        .Solid(Svg("M40 42 L49 43 L44 90 L33 86 Z"), Gold, Edge.Round, 4, 1.2f).Solid(Svg("M-4 14 L14 4 L18 14 L1 24 Z"), Gold, Edge.Round, 4, 1.2f));

    /// <summary>A clenched hand in a bracer, knuckles up.</summary>
    public static Art Clench(Art a, float x, float y, float size, float turn, Material skin) => a.Placed(x, y, turn, size, () =>
    {
        a.Solid(Svg("M28 70 L74 70 L80 108 L22 108 Z"), Mat.Leather.Edged(Mat.Brass, 5), Edge.Puff, 11, 1.4f)
            .Solid(Soft(20, 36, 50, 30, 80, 36, 82, 64, 70, 82, 32, 82, 18, 64), skin, Edge.Puff, 12, 1.4f);
        for (int i = 0; i < 4; i++) a.Solid(Box(15.5f + i * 17, 14 + (i is 0 or 3 ? 5 : 0), 17.6f, 42, 8), skin, Edge.Round, 7, 1.3f);
        a.Solid(Stroke(16, 17, 13, 22, 70, 34, 58, 62, 60), skin, Edge.Round, 7, 1.3f);
    });

    public static Art Clenched(this Art a, float x, float y, float size) => Clench(a, x, y, size, 0, Mat.Skin);

    public static Art Chest(Art a)
    {
        a.Solid(Svg("M8 46 L92 46 L88 94 L12 94 Z"), (Mat.Wood with { Grain = 1.2f }).Edged(Gold, 6), Edge.Round, 4, 1.3f);
        foreach (var (x, y) in new[] { (28f, 42f), (46, 36), (64, 40), (76, 45) }) a.Solid(Disc(x, y, 10), Gold, Edge.Round, 4, 1);
        a.Solid(Svg("M6 38 C6 14 20 6 50 6 C80 6 94 14 94 38 L84 34 C70 28 30 28 16 34 Z"), (Mat.Wood with
        {
            Grain = 1.2f
        }).Edged(Gold, 5), Edge.Round, 5, 1.3f);
        return a.Solid(Box(41, 44, 18, 20, 4), Gold, Edge.Round, 4, 1.1f).Fill(Disc(50, 53, 3.4f), 0x180804);
    }

    /// <summary>Somebody doing something, dark against a light of his own.</summary>
    public static Art Deed(this Art a, string pose, Energy light, float x = 50, float y = 50, float size = 0.9f) =>
        a.Glow(x, y, 62 * size, light.Mid).Glow(x, y + 4, 46 * size, light.Bright, 0.7f).Figure(light, pose, x, y, size);
}
