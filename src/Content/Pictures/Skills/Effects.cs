using static Artwork.Noise;
using static Artwork.Shapes;

namespace Artwork;

/// <summary>What paintings are built from: light, smoke, fire, ice, cuts.</summary>
static class Effects
{
    /// <summary>Smoke lit from one place.</summary>
    public static Art Depth(this Art a, Energy e, float cx = 50, float cy = 46, float reach = 76, float strength = 0.75f, int seed = 1) =>
        a.Paint((x, y) =>
    {
        float warp = Cloud(x * 0.035f + seed, y * 0.035f) * 2.4f, smoke = Cloud(x * 0.03f + warp, y * 0.04f - warp + seed);
        float r = MathF.Sqrt((x - cx) * (x - cx) + (y - cy) * (y - cy)) / reach;
        float light = MathF.Max(0, 1 - r) * strength + (smoke - 0.45f) * 0.6f * (1.25f - r);
        var c = e.At(Clamp(light * 0.72f));
        return new(new Vector3(c.X, c.Y, c.Z) * (0.14f + 0.95f * Clamp(light)), 1);
    });

    public static Art Rays(this Art a, Energy e, float cx = 50, float cy = 50, float reach = 74, float strength = 0.9f, int seed = 3) =>
        a.Paint((x, y) =>
    {
        float dx = x - cx, dy = y - cy, r = MathF.Sqrt(dx * dx + dy * dy), k = 1 / MathF.Max(0.01f, r),
            ray = Cloud(dx * k * 3.4f + 9 + seed, dy * k * 3.4f + 9);
        float t = Clamp(MathF.Max(0, 1 - r / reach) * Step(0.42f, 0.72f, ray) * 1.5f) * strength;
        var c = e.At(0.35f + t * 0.6f);
        return new(c.X, c.Y, c.Z, t);
    }, SKBlendMode.Screen);

    /// <summary>Tongues of fire licking outwards and up from a point.</summary>
    public static Art Blaze(this Art a, Energy e, float cx, float cy, float reach, float lift = 0.6f, float core = 1, int seed = 5) =>
        a.Paint((x, y) =>
    {
        float dx = x - cx, dy = y - cy, r = MathF.Sqrt(dx * dx + dy * dy * (dy < 0 ? lift : 1.6f)) / reach,
            k = 1 / MathF.Max(0.01f, MathF.Sqrt(dx * dx + dy * dy));
        float warp = Cloud(x * 0.05f, y * 0.05f + 4 + seed) * 1.6f, tongue = Cloud(dx * k * 3 + warp + 9, dy * k * 3 + warp + 9 - r * 1.1f + seed),
            fine = Cloud(x * 0.1f + warp, y * 0.07f + warp);
        return e.At((core - r) * 1.05f + (tongue - 0.5f) * 2 * MathF.Min(1, r * 2) + (fine - 0.5f) * 0.7f);
    });

    public static Art Embers(this Art a, Energy e, int count = 14, float cx = 50, float cy = 50, float spread = 46, int seed = 1, float size = 1)
    {
        for (int i = 0; i < count; i++)
        {
            float turn = Hash(i, 1, seed) * 6.283f, d = spread * MathF.Sqrt(Hash(i, 2, seed)), s = (0.9f + 1.7f * Hash(i, 3, seed)) * size,
                x = cx + d * MathF.Cos(turn), y = cy + d * MathF.Sin(turn);
            a.Fill(Disc(x, y, s * 1.7f), e.Mid, 0.5f, 0, SKBlendMode.Screen).Fill(Disc(x, y, s * 0.8f), e.Bright);
        }
        return a;
    }

    public static Art Strike(this Art a, Energy e, float x0, float y0, float x1, float y1, float width = 4, int seed = 12, int forks = 4)
    {
        var line = new List<SKPoint> { new(x0, y0), new(x1, y1) };
        for (float amount = 0.2f; line.Count < 30; amount *= 0.95f)
        {
            var next = new List<SKPoint> { line[0] };
            for (int i = 1; i < line.Count; i++)
            {
                SKPoint p = line[i - 1], q = line[i];
                float k = (Hash(i, line.Count, seed) - 0.5f) * 2 * amount;
                next.Add(new((p.X + q.X) / 2 - (q.Y - p.Y) * k, (p.Y + q.Y) / 2 + (q.X - p.X) * k));
                next.Add(q);
            }
            line = next;
        }
        using var b = new SKPathBuilder();
        b.AddPoly(line.ToArray(), false);
        using var path = b.Detach();
        a.Stroke(path, e.Mid, width * 4.4f, 0.5f, width * 1.6f, SKBlendMode.Screen).Stroke(path, e.Mid, width * 2, 0.9f)
            .Stroke(path, e.Bright, width * 1.15f).Stroke(path, 0xffffff, width * 0.6f);
        for (int f = 0; f < forks; f++)
        {
            var p = line[line.Count * (f + 1) / (forks + 2)];
            float len = MathF.Sqrt((x1 - x0) * (x1 - x0) + (y1 - y0) * (y1 - y0)) * (0.42f - f * 0.05f),
                turn = MathF.Atan2(y1 - y0, x1 - x0) + (f % 2 == 0 ? 1 : -1) * (0.5f + Hash(f, 8, seed) * 0.5f);
            a.Strike(e, p.X, p.Y, p.X + MathF.Cos(turn) * len, p.Y + MathF.Sin(turn) * len, width * 0.5f, seed + f * 7 + 1, forks > 3 ? 1 : 0);
        }
        return a;
    }

    public static Art Crystal(this Art a, float x, float y, float tipX, float tipY, float w)
    {
        float dx = tipX - x, dy = tipY - y, len = MathF.Sqrt(dx * dx + dy * dy), nx = -dy / len * w, ny = dx / len * w;
        SKPoint P(float along, float side) => new(x + dx * along + nx * side, y + dy * along + ny * side);
        a.Stroke(Poly(P(0, -0.8f), P(0.72f, -1), P(1, -0.1f), P(0.66f, 1), P(0, 0.8f)), 0x04102a, 2.4f, 0.85f);
        void Face(uint low, uint high, params SKPoint[] p) =>
            a.Fill(Poly(p), SKShader.CreateLinearGradient(P(0, 0), P(1, 0), [Art.Colour(low), Art.Colour(high)], SKShaderTileMode.Clamp));
        Face(0x1c5ca8, 0xb0ecff, P(0, -0.8f), P(0.72f, -1), P(1, -0.1f), P(0.62f, -0.25f), P(0, -0.2f));
        Face(0x2c7cd0, 0xffffff, P(0, -0.2f), P(0.62f, -0.25f), P(1, -0.1f), P(0.58f, 0.4f), P(0, 0.35f));
        Face(0x08285c, 0x4c9ce0, P(0, 0.35f), P(0.58f, 0.4f), P(1, -0.1f), P(0.66f, 1), P(0, 0.8f));
        return a;
    }

    static readonly SKPath Crescent = Disc(50, 50, 50).Less(Disc(34, 58, 49)), Inner = Disc(50, 50, 47).Less(Disc(38, 56, 47));

    /// <summary>The bright track of a blade, bulging to the upper right.</summary>
    public static Art Arc(this Art a, Energy e, float x = 50, float y = 50, float size = 0.85f, float turn = 0)
    {
        var track = Crescent.At(x, y, size, turn);
        return a.Fill(track, e.Mid, 0.75f, 4, SKBlendMode.Screen).Fill(track, e.Mid, 0.85f).Fill(Inner.At(x, y, size, turn), e.Bright)
            .Fill(Inner.At(x, y, size * 0.985f, turn + 1).Within(Inner.At(x + 1.6f * size, y - 1.6f * size, size, turn)), 0xffffff);
    }

    public static Art Streaks(this Art a, Energy e, float strength = 1, float turn = 0) => a.Placed(50, 50, turn, 1.25f, () =>
    {
        for (int i = 0; i < 16; i++)
        {
            float y = 6 + 88 * Hash(i, 3), x = 60 * Hash(i, 4) - 10, w = 26 + 44 * Hash(i, 5), h = 1 + 2.6f * Hash(i, 6);
            a.Fill(Poly(new(x, y), new(x + w, y - h), new(x + w + 3, y), new(x + w, y + h)), i % 3 == 0 ? 0xffffff : e.Bright,
                (0.35f + 0.5f * Hash(i, 7)) * strength, 0, SKBlendMode.Screen);
        }
    });

    /// <summary>A whirl with two arms.</summary>
    public static Art Swirl(this Art a, Energy e, float cx = 50, float cy = 50, float reach = 58, float flat = 1.1f, float arms = 2) =>
        a.Paint((x, y) =>
    {
        float dx = x - cx, dy = (y - cy) * flat, r = MathF.Sqrt(dx * dx + dy * dy),
            arm = 0.5f + 0.5f * MathF.Sin(MathF.Atan2(dy, dx) * arms - MathF.Log(r + 3) * 5.2f + (Cloud(x * 0.06f, y * 0.06f) - 0.5f) * 1.6f);
        var c = e.At(arm * arm * (1.15f - r / 62) + MathF.Exp(-r * 0.09f) * 0.8f);
        return c with { W = c.W * Step(reach, reach * 0.7f, r) };
    });

    /// <summary>A ball of light around something, brightest along its upper left rim.</summary>
    public static Art Shell(this Art a, Energy e, float cx = 50, float cy = 50, float reach = 44) => a.Paint((x, y) =>
    {
        float r = MathF.Sqrt((x - cx) * (x - cx) + (y - cy) * (y - cy)) / reach, rim = (r - 0.92f) * 13;
        float t = (MathF.Exp(-rim * rim) + 0.4f * Step(0.3f, 0.95f, r) * (r < 0.96f ? 1 : 0)) * Clamp(0.85f - (x - cx + y - cy) / (reach * 3))
            * (0.65f + 0.8f * Cloud(x * 0.07f, y * 0.07f));
        var c = e.At(0.5f + t * 0.4f);
        return new(c.X, c.Y, c.Z, Clamp(t));
    }, SKBlendMode.Screen);

    /// <summary>A shining circle on the ground with signs between two lines.</summary>
    public static Art Circle(this Art a, Energy e, float y = 78, float size = 1)
    {
        a.Glow(50, y, 46 * size, e.Mid, 0.7f);
        foreach (var (r, w) in new[] { (44f, 4f), (31f, 2.4f) })
            a.Stroke(Oval(50, y, r * size, r * 0.34f * size), e.Mid, w * 2, 0.6f, 1.5f, SKBlendMode.Screen)
                .Stroke(Oval(50, y, r * size, r * 0.34f * size), e.Bright, w * 0.8f);
        for (int i = 0; i < 8; i++)
        {
            float t = i * 0.785f + 0.2f;
            a.Fill(Marks.Spark.At(50 + 37.5f * size * MathF.Cos(t), y + 12.8f * size * MathF.Sin(t), 0.1f * size), 0xffffff);
        }
        return a;
    }

    public static Art Ground(this Art a, uint tone, uint rim) => a.Solid(Svg("M-4 106 L-4 86 L14 82 L30 87 L50 83 L68 88 L86 82 L104 87 L104 106 Z"),
        new(Mat.Hex(Rgb(tone) * 0.3f), tone, rim), Edge.Round, 4, 0.6f);

    /// <summary>A sign made of light.</summary>
    public static Art Shine(this Art a, SKPath sign, Energy e, float x = 50, float y = 50, float size = 0.7f, float turn = 0)
    {
        var at = sign.At(x, y, size, turn);
        return a.Stroke(at, e.Mid, 8, 0.8f, 4, SKBlendMode.Screen).Stroke(at, Mat.Hex(Rgb(e.Deep) * 0.7f), 4.4f, 0.9f)
            .Fill(at, SKShader.CreateLinearGradient(new(at.Bounds.Left, at.Bounds.Top), new(at.Bounds.Right, at.Bounds.Bottom),
            [SKColors.White, Art.Colour(e.Bright), Art.Colour(e.Mid)], SKShaderTileMode.Clamp));
    }

    /// <summary>A weapon of a degree as a subject; it fills a square of 100 when size is 1.</summary>
    public static Art Armed(this Art a, string kind, int degree, float x = 50, float y = 50, float size = 1, float turn = 0, uint glow = 0) =>
        a.Placed(x, y, turn, size, () =>
    {
        if (glow != 0) a.Glow(50, 50, 50, glow, 0.8f);
        Weapons.All[kind](a, Grade.Of(degree));
    });

    /// <summary>A dark figure against its own light.</summary>
    public static Art Figure(this Art a, Energy e, string pose, float x = 50, float y = 52, float size = 0.84f, float turn = 0,
        bool flip = false, float light = 1)
    {
        var shape = Stances.Of(pose);
        shape = (flip ? shape.Flipped() : shape).At(x, y, size, turn);
        a.Stroke(shape, e.Mid, 9, 0.8f * light, 4, SKBlendMode.Screen).Stroke(shape, e.Bright, 3.4f, light);
        return a.Solid(shape, new(Mat.Hex(Rgb(e.Deep) * 0.25f), Mat.Hex(Rgb(e.Deep) * 0.75f), e.Mid) { Gloss = 0.5f }, Edge.Puff, 6, 0);
    }

    /// <summary>A flash with four long arms and no edge.</summary>
    public static Art Flash(this Art a, Energy e, float x, float y, float size, float turn = 0)
    {
        a.Glow(x, y, size * 0.8f, e.Bright).Glow(x, y, size * 0.4f, 0xffffff);
        return a.Fill(Star(x, y, 4, size, size * 0.1f, turn), 0xffffff, 1, 0.6f);
    }
}
