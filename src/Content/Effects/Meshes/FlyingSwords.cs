using SkiaSharp;
using Studio;
using static System.MathF;

namespace EffectArt;

/// <summary>
/// Great swords of light that skills throw, with their points ahead (-z). The game hangs glitter along them; how long each is, it knows by the name.
/// </summary>
static class FlyingSwords
{
    /// <summary>
    /// Half the width and thickness along a sword of length 1, from the pommel to the point. Broader than steel: one sees it for half a second,
    /// mostly from behind.
    /// </summary>
    static readonly (float At, float Wide, float Thick)[] Outline =
    [
        (0, 0.001f, 0.001f), (0.02f, 0.03f, 0.03f), (0.05f, 0.018f, 0.018f), (0.17f, 0.02f, 0.02f), (0.175f, 0.13f, 0.035f), (0.2f, 0.16f, 0.035f),
        (0.215f, 0.055f, 0.028f), (0.3f, 0.072f, 0.026f), (0.62f, 0.06f, 0.022f), (0.86f, 0.075f, 0.018f), (1, 0.001f, 0.001f),
    ];

    public static IEnumerable<Model> All =>
    [
        Make('a', 9, 1.6f, new(0.2f, 0.58f, 1)), Make('b', 18, 1, new(1, 0.62f, 0.1f)), Make('c', 18, 1, new(0.4f, 0.24f, 1)),
    ];

    static Model Make(char kind, float length, float broad, Vector3 hue)
    {
        var piece = new Piece("light", Blade(length, length * broad), [], Steel(hue), new Look(TwoSided: true, Blend: true) { Bare = 1 });
        return new($"res/fx_bms/sword_skill_{kind}.bsr", [new("root", -1, default, Quaternion.Identity)], [piece], []);
    }

    /// <summary>Four faces that meet in a ridge and two edges; every second one is darker, so that it has a body.</summary>
    static Mesh Blade(float length, float broad)
    {
        var m = new Mesh();
        for (int face = 0; face < 4; face++)
        {
            float side = face is 0 or 3 ? 1 : -1, up = face < 2 ? 1 : -1, light = face % 2 == 0 ? 1 : 0.6f;
            int first = m.Vertices.Count;
            foreach (var (at, wide, thick) in Outline)
            {
                m.Add(new(side * wide * broad, 0, -at * length), new(side, up, 0), new(light, light, light, 1), new(0, at));
                m.Add(new(0, up * thick * broad, -at * length), new(side, up, 0), new(light, light, light, 1), new(1, at));
            }
            for (int i = 0; i + 1 < Outline.Length; i++) m.Quad(first + 2 * i, first + 2 * i + 1, first + 2 * i + 3, first + 2 * i + 2);
        }
        return m;
    }

    /// <summary>White edges, the colour towards the ridge, and all of it in the hilt.</summary>
    static SKBitmap Steel(Vector3 hue)
    {
        var picture = new SKBitmap(new SKImageInfo(16, 64, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        for (int y = 0; y < picture.Height; y++) for (int x = 0; x < picture.Width; x++)
        {
            float at = (y + 0.5f) / picture.Height, inwards = (x + 0.5f) / picture.Width;
            var colour = at < 0.22f ? hue * 0.7f : Vector3.Lerp(Vector3.One, hue, Sqrt(inwards)) * (0.8f + 0.2f * at);
            picture.SetPixel(x, y, new((byte)(colour.X * 255), (byte)(colour.Y * 255), (byte)(colour.Z * 255)));
        }
        return picture;
    }
}
