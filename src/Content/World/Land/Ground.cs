using SkiaSharp;
using Studio;

namespace World;

public enum SoilKind { Grass, Earth, Rock, Litter, Sand }

/// <summary>What lies at a place: shares of earth, rock, litter and sand (the rest is grass), and a tint (1 = the soil's own colour).</summary>
public record struct Soil(float Earth, float Rock, float Litter, float Sand, Vector3 Tint)
{
    public readonly float Grass => MathF.Max(0, 1 - Earth - Rock - Litter - Sand);

    /// <summary>Covers what was there before.</summary>
    public void Cover(SoilKind kind, float share)
    {
        share = Math.Clamp(share, 0, 1);
        float keep = 1 - share;
        Earth *= keep;
        Rock *= keep;
        Litter *= keep;
        Sand *= keep;
        if (kind != SoilKind.Litter) Tint = Vector3.Lerp(Tint, Vector3.One, share * 0.85f);   // the tint is that of the grass
        if (kind == SoilKind.Earth) Earth += share;
        else if (kind == SoilKind.Rock) Rock += share;
        else if (kind == SoilKind.Litter) Litter += share;
        else if (kind == SoilKind.Sand) Sand += share;
    }
}

/// <summary>
/// The painted ground of a place: one map of soils a region, which the ground shader reads and what grows there takes its tint from.
/// </summary>
public sealed class Ground
{
    const float Verge = 16;   // as wide as the worn edge of a path
    const int Margin = 4;   // texels beyond the border, as the shader looks a little aside
    const int Seldom = 2;   // texels from one place to the next where it is asked how steep and how open the land is: that changes slowly

    /// <summary>Grass, earth, rock, litter and sand of a mild country.</summary>
    public static readonly Vector3[] Mild =
    [
        World.Colour.Of(0x728E4A), World.Colour.Of(0xBD9C74), World.Colour.Of(0x9E9282), World.Colour.Of(0x7E7048), World.Colour.Of(0xE0CCA2)
    ];

    sealed record Sheet(Vector2 Low, float Scale, int Size, Soil[] Soils, float[] Open);
    readonly Land _land;
    readonly Sheet[] _sheets;
    readonly SKBitmap[] _pictures;
    readonly float _grain;
    public readonly Vector3[] Colours;

    /// <summary>Texels along the side of a region, for each region.</summary>
    public Ground(Land land, Vector3[] colours, SKBitmap[] pictures, float grain, Func<int, int, int> texels)
    {
        (_land, _pictures, _grain, Colours) = (land, pictures, grain, colours);
        _sheets = [.. land.Tiles.Select(t =>
        {
            int n = texels(t.X, t.Z), size = n + 2 * Margin;
            float scale = n / Land.Region;
            return new Sheet(land.Low(t.X, t.Z) - new Vector2(Margin / scale), scale, size, new Soil[size * size], new float[size * size]);
        })];
    }

    /// <param name="soil">What lies at a place on land so steep.</param>
    public void Paint(Func<float, float, float, Soil> soil)
    {
        foreach (var s in _sheets)
        {
            int row = s.Size / Seldom + 2;
            var land = new Vector2[row * row];   // slope, openness
            Parallel.For(0, row, j =>
            {
                for (int i = 0; i < row; i++)
                {
                    float x = s.Low.X + (i * Seldom + 0.5f) / s.Scale, z = s.Low.Y + (j * Seldom + 0.5f) / s.Scale;
                    land[j * row + i] = new(_land.Slope(x, z), _land.Open(x, z));
                }
            });
            Parallel.For(0, s.Size, j =>
            {
                for (int i = 0; i < s.Size; i++)
                {
                    int k = j * s.Size + i, near = j / Seldom * row + i / Seldom;
                    float u = i % Seldom / (float)Seldom, v = j % Seldom / (float)Seldom;
                    var here = Vector2.Lerp(Vector2.Lerp(land[near], land[near + 1], u), Vector2.Lerp(land[near + row], land[near + row + 1], u), v);
                    s.Soils[k] = soil(s.Low.X + (i + 0.5f) / s.Scale, s.Low.Y + (j + 0.5f) / s.Scale, here.X);
                    s.Open[k] = here.Y;
                }
            });
        }
    }

    /// <summary>Paints an area over.</summary>
    public void Change(Area area, Func<float, float, Soil, Soil> change)
    {
        foreach (var s in _sheets)
        {
            int First(float p, float low) => Math.Max(0, (int)((p - low) * s.Scale));
            int End(float p, float low) => Math.Min(s.Size, (int)((p - low) * s.Scale) + 1);
            Parallel.For(First(area.Z0, s.Low.Y), Math.Max(First(area.Z0, s.Low.Y), End(area.Z1, s.Low.Y)), j =>
            {
                for (int i = First(area.X0, s.Low.X); i < End(area.X1, s.Low.X); i++)
                    s.Soils[j * s.Size + i] = change(s.Low.X + (i + 0.5f) / s.Scale, s.Low.Y + (j + 0.5f) / s.Scale, s.Soils[j * s.Size + i]);
            });
        }
    }

    public Soil At(float x, float z)
    {
        var (rx, rz) = _land.At(x, z);
        var s = _sheets[rz * _land.Wide + rx];
        int Cell(float p, float low) => Math.Clamp((int)((p - low) * s.Scale), 0, s.Size - 1);
        return s.Soils[Cell(z, s.Low.Y) * s.Size + Cell(x, s.Low.X)];
    }

    /// <summary>Colour of the grass at a place, sRGB. On a path's edge the tint is that of its earth: grass there has its neighbour's.</summary>
    public Vector3 Colour(float x, float z)
    {
        var lies = At(x, z);
        if (lies.Earth > 0.05f)
            lies = Enumerable.Range(0, 8).Select(i => At(x + Verge * MathF.Cos(i * MathF.Tau / 8), z + Verge * MathF.Sin(i * MathF.Tau / 8)))
                .Append(lies).MinBy(near => near.Earth);
        return Colours[(int)SoilKind.Grass] * lies.Tint.Encoded();
    }

    /// <summary>Soft shade under trees, walls and rocks.</summary>
    public void Shade(float x, float z, float radius, float strength)
    {
        foreach (var s in _sheets)
        {
            float cx = (x - s.Low.X) * s.Scale, cz = (z - s.Low.Y) * s.Scale, r = radius * s.Scale;
            for (int j = Math.Max(0, (int)(cz - r)); j <= Math.Min(s.Size - 1, (int)(cz + r)); j++)
                for (int i = Math.Max(0, (int)(cx - r)); i <= Math.Min(s.Size - 1, (int)(cx + r)); i++)
                {
                    float d = new Vector2(i + 0.5f - cx, j + 0.5f - cz).Length() / r;
                    if (d < 1) s.Open[j * s.Size + i] *= 1 - strength * (1 - d * d) * (1 - d * d);
                }
        }
    }

    /// <summary>The finished skin of a region, brightened by lamps if there are any.</summary>
    public GroundSkin Skin(int region, Func<float, float, float, Vector3>? gain = null)
    {
        var s = _sheets[region];
        float side = s.Size / s.Scale;
        var soils = s.Soils;
        if (gain != null)
        {
            soils = [.. soils];
            Parallel.For(0, s.Size, j =>
            {
                for (int i = 0; i < s.Size; i++)
                {
                    int k = j * s.Size + i;
                    var tint = soils[k].Tint * gain(s.Low.X + (i + 0.5f) / s.Scale, s.Low.Y + (j + 0.5f) / s.Scale, s.Open[k]);
                    // the map holds no more; cut evenly, or it turns green
                    soils[k].Tint = tint * MathF.Min(1, 4 / MathF.Max(tint.X, MathF.Max(tint.Y, tint.Z)));
                }
            });
        }
        return Encode(s.Size, soils, s.Open, new(s.Low.X, s.Low.Y, 1 / side, 1 / side), Colours, _pictures, _grain);
    }

    /// <summary>One coarse skin for the land beyond the regions.</summary>
    public static GroundSkin Beyond(Area area, int size, Func<float, float, Soil> soil, Func<float, float, float> openness, Vector3[] colours,
        SKBitmap[] pictures)
    {
        var soils = new Soil[size * size];
        var open = new float[size * size];
        float wide = area.X1 - area.X0, deep = area.Z1 - area.Z0;
        Parallel.For(0, size, j =>
        {
            for (int i = 0; i < size; i++)
            {
                float x = area.X0 + (i + 0.5f) / size * wide, z = area.Z0 + (j + 0.5f) / size * deep;
                soils[j * size + i] = soil(x, z);
                open[j * size + i] = openness(x, z);
            }
        });
        return Encode(size, soils, open, new(area.X0, area.Z0, 1 / wide, 1 / deep), colours, pictures, 300);
    }

    static GroundSkin Encode(int size, Soil[] soils, float[] open, Vector4 field, Vector3[] colours, SKBitmap[] pictures, float grain)
    {
        byte[] hues = new byte[size * size * 4], shares = new byte[size * size * 4];
        static byte Byte(float v) => (byte)(Math.Clamp(v, 0, 1) * 255 + 0.5f);
        Parallel.For(0, size, j =>
        {
            for (int k = j * size; k < (j + 1) * size; k++)
            {
                ref var s = ref soils[k];
                int b = k * 4;
                hues[b] = Byte(MathF.Sqrt(s.Tint.X) / 2);
                hues[b + 1] = Byte(MathF.Sqrt(s.Tint.Y) / 2);
                hues[b + 2] = Byte(MathF.Sqrt(s.Tint.Z) / 2);
                hues[b + 3] = Byte(open[k]);
                shares[b] = Byte(s.Earth);
                shares[b + 1] = Byte(s.Rock);
                shares[b + 2] = Byte(s.Litter);
                shares[b + 3] = Byte(s.Sand);
            }
        });
        return new(Paintbox.FromBytes(size, size, hues), Paintbox.FromBytes(size, size, shares), pictures, field, colours, grain);
    }
}
