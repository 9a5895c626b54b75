using SkiaSharp;
using Studio;
using World;

namespace Atlas;

/// <summary>
/// The map of a cluster that players unfold: seen from straight above and redrawn with ink and water colours on old paper. North is up. Names are
/// not drawn, since the game writes them in the player's language.
/// </summary>
public static class Plans
{
    public const int Size = 768;
    const int Drawn = 1024;   // before the ink is drawn smooth
    const float Above = 60000;   // so high that nothing leans

    /// <summary>Every map picture under the name that the game's data give it: each cluster, each town, and the whole trade road.</summary>
    public static IEnumerable<(string Name, SKBitmap Picture)> All(Camera camera) =>
        Cluster.All.Where(c => c.City != 0).SelectMany(c => Of(camera, c)).Append(TradeRoad());

    /// <summary>A cluster and its town, if it has one.</summary>
    public static IEnumerable<(string Name, SKBitmap Picture)> Of(Camera camera, Cluster c)
    {
        yield return (c.Town.mapTex, Land(camera, c));
        if (c.Town.cityMapTex != "") yield return (c.Town.cityMapTex, Town(camera, c));
        camera.Forget();
    }

    public static (string Name, SKBitmap Picture) TradeRoad() => ("worldmap/map/map_world_full", Continent.Draw());

    /// <summary>All regions of the cluster, and the region of the town alone.</summary>
    static SKBitmap Land(Camera camera, Cluster c) => Inked(Photo(camera, c, c.Area), 0.9f);
    static SKBitmap Town(Camera camera, Cluster c) => Inked(Photo(camera, c, new(0, 0, World.Land.Region, World.Land.Region)), 1);

    /// <summary>Land and things in their simpler forms: triangles smaller than a pixel take longest and show nothing.</summary>
    static SKBitmap Photo(Camera camera, Cluster c, Area area)
    {
        var map = c.Map;
        camera.Clear();
        float x = (area.X0 + area.X1) / 2 - c.Shift.X, z = (area.Z0 + area.Z1) / 2 - c.Shift.Z, half = (area.X1 - area.X0) / 2;
        var here = Area.Round(new(x, z), half + 100);
        foreach (var r in map.Regions)
            camera.Add(r.Land[1], [new(Matrix4x4.CreateTranslation(r.Low), Vector4.One)], new(0.05f, 0, 0.12f, 0), null, false,
                r.Skin with { Grounds = Afar.Of(r.Skin.Grounds) });
        foreach (var group in map.Props.Where(p => p.Part.Class != Class.Soft && here.Has(p.At.X, p.At.Z, p.Part.InPlace ? 640 : 0))
            .GroupBy(p => p.Part))
        {
            if (Crown(group.Key) is { } crown)
            {
                camera.Add(crown, [.. group.Select(p => new Copy(p.Pose, Vector4.One))], Material.Of(Stuff.Plain).Look,
                    Afar.Of(Textures.Of(Stuff.Plain)));
                continue;
            }
            foreach (var (stuff, mesh) in (group.Key.Simple ?? group.Key).Meshes)
            {
                bool dyed = group.Key.Dyed.Length == 0 || group.Key.Dyed.Contains(stuff);
                if (Material.Of(stuff).Look is { Blend: true, Fade: false }) continue;
                camera.Add(mesh, [.. group.Select(p => new Copy(p.Pose, new(dyed ? p.Tint : Vector3.One, 1)))], Material.Of(stuff).Look,
                    Afar.Of(Textures.Of(stuff)));
            }
        }
        foreach (var w in map.Waters)   // the deep is there to hide what mirrors leave out
        {
            foreach (var (stuff, mesh) in w.Surface.Meshes) camera.Add(mesh, Copy.Once, Material.Of(stuff).Look, Afar.Of(Textures.Of(stuff)));
            if (w.Level < -900) continue;
            var bed = new Mesh();
            foreach (var (px, pz) in new[] { (w.Area.X0, w.Area.Z0), (w.Area.X0, w.Area.Z1), (w.Area.X1, w.Area.Z1), (w.Area.X1, w.Area.Z0) })
                bed.Add(new(px, w.Level - 70, pz), Vector3.UnitY, new(w.Deep, 1));
            bed.Quad(0, 1, 2, 3);
            camera.Add(bed, Matrix4x4.Identity, new(0, 0, 0, 0));
        }
        var light = Moods.Afternoon with
        {
            SunDirection = Vector3.Normalize(new(-0.24f, 0.95f, 0.2f)),
            FogStart = 1e6f,
            FogEnd = 2e6f,
            ShadowRadius = half * 1.45f,
            Bloom = 0
        };
        var eye = new Vector3(x, Above, z - 6);
        return camera.Shoot(Drawn, Drawn, eye, new(x, 0, z), MathF.Atan(half / Above) * 360 / MathF.PI, light, Above - 3000,
            Above + 400, new(x, 0, z), fine: 1);
    }

    /// <summary>A round bush in place of a slender tree, whose upright leaves cannot be seen from above, but whose long shadow can.</summary>
    static Mesh? Crown(Part tree)
    {
        float wide = (tree.High.X - tree.Low.X) / 2, high = tree.High.Y - tree.Low.Y;
        return tree.Class != Class.Tree || high < 3 * wide ? null
            : Shapes.Lump(new(0, wide, 0), new(wide * 1.5f, wide, wide * 1.5f), 12, 6, 0.25f, 1, Colour.Of(0x22421F));
    }

    public static readonly Vector3 Paper = Colour.Of(0xEBD9B0), Ink = Colour.Of(0x3A2A1E);

    public static SKColor Tone(Vector3 c)
    {
        c = Vector3.Clamp(c, Vector3.Zero, Vector3.One) * 255;
        return new((byte)c.X, (byte)c.Y, (byte)c.Z);
    }

    /// <summary>Fibres, stains and dark edges of a sheet that has been folded and carried for years.</summary>
    public static float Old(float i, float j, int wide, int high)
    {
        float fibre = Noise.Layers(i / 3 + 40, j / 40 + 40, 3, 0, 8) + Noise.Layers(i / 40 + 9, j / 3 + 9, 3, 0, 9) - 1,
            stain = Noise.Layers(i / 190, j / 190, 4, 0, 5);
        float rim = MathF.Min(MathF.Min(i, wide - 1 - i), MathF.Min(j, high - 1 - j)) / 1000f;
        return (1 + 0.10f * fibre) * (0.90f + 0.18f * stain) * float.Lerp(0.80f, 1, Step(0, 0.07f, rim + 0.03f * stain));
    }

    /// <summary>Lines where light and colour change, washes of thinned colour between them.</summary>
    static SKBitmap Inked(SKBitmap photo, float ink)
    {
        int n = photo.Width;
        Vector3[] seen = Array.ConvertAll(photo.Pixels, c => new Vector3(c.Red, c.Green, c.Blue) / 255);
        Vector3 At(Vector3[] from, int i, int j) => from[Math.Clamp(j, 0, n - 1) * n + Math.Clamp(i, 0, n - 1)];
        Vector3[] Soft(Vector3[] from, int r)
        {
            var to = new Vector3[n * n];
            Parallel.For(0, n, j =>
            {
                for (int i = 0; i < n; i++)
                {
                    var sum = Vector3.Zero;
                    for (int k = -r; k <= r; k++) sum += At(from, i + k, j) + At(from, i, j + k);
                    to[j * n + i] = sum / (4 * r + 2);
                }
            });
            return to;
        }
        Vector3[] fine = Soft(seen, 1), broad = Soft(Soft(fine, 3), 5);
        var drawn = new SKBitmap(n, n, SKColorType.Rgba8888, SKAlphaType.Opaque);
        var grey = new Vector3(0.30f, 0.59f, 0.11f);
        var pixels = new SKColor[n * n];
        Parallel.For(0, n, j =>
        {
            for (int i = 0; i < n; i++)
            {
                var across = At(fine, i + 1, j) - At(fine, i - 1, j);
                var down = At(fine, i, j + 1) - At(fine, i, j - 1);
                float edge = MathF.Sqrt(across.LengthSquared() + down.LengthSquared());
                Vector3 here = fine[j * n + i], around = broad[j * n + i];
                float dark = Vector3.Dot(around - here, grey), light = Vector3.Dot(here, grey);
                float line = Step(0.10f, 0.42f, edge) * 0.55f + Step(0.05f, 0.20f, dark) * 0.5f,
                    wobble = 0.75f + 0.5f * Noise.Smooth(i / 9f, j / 9f, 0, 3);
                var wash = Vector3.Lerp(here, around, 0.45f);
                float tone = Vector3.Dot(wash, grey);
                wash = Vector3.Lerp(new(tone), wash, 0.85f) / MathF.Max(tone, 0.12f);   // the hue alone
                var colour =
                    Paper * Vector3.Lerp(Vector3.One, Vector3.Max(wash, new(0.72f)), 0.60f) * (0.62f + 0.46f * Step(0.08f, 0.72f, light));
                pixels[j * n + i] = Tone(Vector3.Lerp(colour * Old(i, j, n, n), Ink, Math.Clamp(line * wobble * ink, 0, 0.85f)));
            }
        });
        drawn.Pixels = pixels;
        var small = new SKBitmap(Size, Size, SKColorType.Rgba8888, SKAlphaType.Opaque);
        using var canvas = new SKCanvas(small);
        using var whole = SKImage.FromBitmap(drawn);
        canvas.DrawImage(whole, new SKRect(0, 0, Size, Size), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        return small;
    }
}
