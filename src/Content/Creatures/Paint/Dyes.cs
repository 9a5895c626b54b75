using GameData;
using SkiaSharp;

namespace Bestiary;

/// <summary>Another coat on the same body: light and dark stay where they were painted, only the hues change.</summary>
/// <param name="Path">Of the picture in the game.</param>
/// <param name="Hues">What becomes of dark, middle and light fur; null for a champion, who is half as light, and richer in colour.</param>
public sealed record Dye(string Path, Vector3[]? Hues)
{
    public SKBitmap On(SKBitmap painted)
    {
        var picture = painted.Copy();
        int fur = painted.Height * (Atlas.Side - Swatches.Strip) / Atlas.Side;   // eyes and horns lie below
        var pixels = picture.Pixels;
        for (int i = 0; i < fur * picture.Width; i++)
        {
            var c = new Vector3(pixels[i].Red, pixels[i].Green, pixels[i].Blue) / 255;
            c = Vector3.Clamp(Hues == null ? Darker(c) : Mix(Hues, Light(c)), Vector3.Zero, Vector3.One) * 255;
            pixels[i] = new((byte)c.X, (byte)c.Y, (byte)c.Z);
        }
        picture.Pixels = pixels;
        return picture;
    }

    static float Light(Vector3 c) => Vector3.Dot(c, new(0.3f, 0.55f, 0.15f));

    static Vector3 Darker(Vector3 c) => Vector3.Lerp(new(Light(c)), c, 1.3f) * (0.36f + 0.22f * Light(c)) * new Vector3(1.06f, 0.96f, 1);

    static Vector3 Mix(Vector3[] hues, float light) =>
        light < 0.5f ? Vector3.Lerp(hues[0], hues[1], light * 2) : Vector3.Lerp(hues[1], hues[2], light * 2 - 1);
}

/// <summary>The coats that the tables ask for.</summary>
public static class Dyes
{
    static readonly Dictionary<string, Vector3[]> Hues = new()
    {
        ["fox_old_silver"] = [C(0x1C1A22), C(0x72727E), C(0xEFEDEA)],
        ["rabbit_wild_grey"] = [C(0x26262C), C(0x8A8A92), C(0xF0EEEA)],
        ["goat_black"] = [C(0x100E12), C(0x3C383C), C(0x9C9086)],
    };

    public static Dye[] Of(Mob monster) =>
        [.. monster.champTexSwaps.Concat(monster.variantTexSwaps).Select(swap => swap.Split('|')[2]).Select(path => new Dye(path, HuesOf(path)))];

    static Vector3[]? HuesOf(string path)
    {
        string coat = Path.GetFileName(path);
        return coat.EndsWith("_champion") ? null
            : Hues.GetValueOrDefault(coat) ?? throw new KeyNotFoundException($"The coat {coat} has no colours: they are a row in Dyes.");
    }
}
