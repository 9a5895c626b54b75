using Engine;
using SkiaSharp;
using World;
using static Studio.Soft;
using static World.Noise;
using Material = Engine.Material;
using Prop = Engine.Prop;

namespace Content;

/// <summary>Materials that code copies and colours, and the sky of the screens before the game.</summary>
static class SharedLooks
{
    public const string Clouds = "QEL/Sky/clouds", Moon = "QEL/Sky/moon", Glow = "QEL/Sky/glow", Ring = "QEL/SelectionRing", Skybox = "QEL/Skybox";

    static readonly (string Path, string Shader, float Boost)[] Plain =
    [
        ("QEL/QelVfxAddBase", "QEL/VfxAdditive", 1), ("QEL/QelVfxAlphaBase", "QEL/VfxAlpha", 1), ("QEL/QelUiAdditiveBase", "QEL/UiAdditive", 1.75f),
        ("QEL/QelMobRealismBase", "QEL/MobRealism", 0), ("QEL/QelEquipAuraShellBase", "QEL/EquipAuraShell", 0), (Skybox, "QEL/SkyDome", 0),
    ];

    public static IEnumerable<BundleFile> Make()
    {
        foreach (var (path, shader, boost) in Plain)
        {
            var material = new Material(shader);
            if (boost > 0) material.Set(Prop.Named("_Boost"), boost);
            yield return File(path, material);
        }
        yield return EffectFiles.Picture(Ring, PaintRing());
        yield return File(Ring, new("QEL/VfxAlpha") { MainTexture = new(Ring + ".png", 1, 1), Color = new(1, 0.84f, 0.28f, 0.72f) });
        yield return EffectFiles.Picture(Clouds, PaintClouds());
        yield return EffectFiles.Picture(Moon, Sky.MoonPicture.Value);
        yield return EffectFiles.Picture(Glow, Sky.HaloPicture);
        yield return EffectFiles.Picture("QEL/MobDetails/detail_fur_strand", PaintStrands());
        yield return EffectFiles.Picture("QEL/MobDetails/detail_scale_skin", PaintScales());
        yield return EffectFiles.Picture("QEL/MobDetails/detail_armor_cloth", PaintCloth());
    }

    static BundleFile File(string path, Material material)
    {
        material.Name = Path.GetFileName(path);
        return new(path + ".material", TemplateFile.WriteMaterial(material, picture => picture.Name));
    }

    /// <summary>A bright line with a soft inner side and four gaps, by which one sees it turn.</summary>
    static SKBitmap PaintRing() => Paintbox.Paint(256, (u, v) =>
    {
        float x = u * 2 - 1, y = v * 2 - 1, r = MathF.Sqrt(x * x + y * y), gap = Step(0.1f, 0.2f, MathF.Abs(MathF.Sin(MathF.Atan2(y, x) * 2)));
        float line = Step(0.045f, 0.015f, MathF.Abs(r - 0.9f)) * gap, inside = Step(0.5f, 0.9f, r) * Step(0.92f, 0.88f, r) * 0.35f;
        return new(1, 1, 1, MathF.Max(line, inside));
    });

    // What creatures' coats are made of, around a middle grey: the coat's own picture stays as bright as it is.

    /// <summary>Hair that lies one way.</summary>
    static SKBitmap PaintStrands() => Paintbox.Paint(256, (u, v) => Grain(0.34f + 0.32f * Layers(u * 48, v * 6, 3, 6, 51)));

    /// <summary>Rows of scales, each over the next; in places they are worn down to rough skin, or stone would look knitted.</summary>
    static SKBitmap PaintScales() => Paintbox.Paint(256, (u, v) =>
    {
        float row = v * 16, x = u * 16 + 0.5f * ((int)row % 2);
        float across = 2 * (x - MathF.Floor(x)) - 1, along = row - MathF.Floor(row);
        float worn = Step(0.35f, 0.65f, Layers(u * 8, v * 8, 3, 8, 52)), rough = Layers(u * 40, v * 40, 2, 40, 53);
        return Grain(float.Lerp(0.36f + 0.26f * along * (1 - across * across), 0.36f + 0.24f * rough, 0.25f + 0.75f * worn));
    });

    static SKBitmap PaintCloth() => Paintbox.Paint(256, (u, v) =>
        Grain(0.5f + 0.07f * MathF.Sin(u * 64 * MathF.Tau) * MathF.Sin(v * 64 * MathF.Tau)));

    static Vector4 Grain(float light) => new(light, light, light, 1);

    /// <summary>High thin clouds, which a dome repeats in both directions.</summary>
    static SKBitmap PaintClouds() => Paintbox.Paint(1024, (u, v) =>
    {
        const int period = 6;
        float x = u * period, y = v * period;
        float bend = Layers(x, y, 3, period, 41) * 0.5f, cover = Layers(x + bend, y - bend, 7, period, 42),
            light = Layers(x + 0.15f, y - 0.15f, 5, period, 43);
        return new(new Vector3(0.86f, 0.89f, 0.95f) + new Vector3(0.14f, 0.11f, 0.05f) * light, Step(0.44f, 0.8f, cover) * 0.95f);
    });
}
