/*
 * Builds a ring of snowy mountains around the origin as one mesh with its look and picture. Wreath
 * scatters summits in a circle, Summit.At gives the height of one of them at a point, and Build
 * joins them into a single relief that it samples for position, picture and colour. Heights depend
 * only on the coordinates and seeds, so the samples agree.
 */
namespace World;

/// <summary>One summit with ridges running down from it.</summary>
public readonly record struct Summit(float X, float Z, float Height, float Width, int Seed)
{
    public float At(float x, float z)
    {
        float wx = 0.34f * Width * (Noise.Layers(x / 700 + 40, z / 700 + 40, 3, 0, Seed) - 0.5f),
            wz = 0.34f * Width * (Noise.Layers(x / 700 + 80, z / 700 + 40, 3, 0, Seed + 5) - 0.5f), dx = x - X + wx, dz = z - Z + wz,
            d = MathF.Sqrt(dx * dx + dz * dz) / Width;
        // The factor below is at least 0.66, so from here on d would end near 1 or above and the
        // height near nothing.
        if (d > 1.5f) return 0;
        // Atan2 jumps by a full turn on one side of the summit. Factors of 2 and 5.5 hide this, as
        // the absolute sine repeats every half turn; another factor must be a multiple of 0.5.
        // They give 4 large and 11 small ribs, and grow fades them out at the peak, where the
        // angle has no meaning.
        float turn = MathF.Atan2(dz, dx) + 0.7f * d, rib = MathF.Abs(MathF.Sin(turn * 2 + Seed * 1.7f)),
            small = MathF.Abs(MathF.Sin(turn * 5.5f + Seed * 2 + d * 3)), grow = MathF.Min(1, d * 4);
        d = d * (0.66f + 0.46f * rib * grow + 0.20f * small * grow) + 0.10f * (Noise.Layers(x / 210 + 40, z / 210 + 40, 3, 0, Seed) - 0.5f) * grow;
        // Without the Max, a negative base under a broken exponent would give NaN.
        return Height * MathF.Pow(MathF.Max(0, 1 - d), 1.16f);
    }
}

/// <summary>Far mountains on a grid of their own, fine enough for ridges to stay sharp. Snow lies high and where it is not steep.</summary>
public sealed record Range(Summit[] Summits)
{
    const int Pictures = 50;   // of rock, side by side around the town

    public float Near = 1500, Far = 5600, Snowline = 520, Base = -60;
    public int Around = 340, Out = 36;
    public Vector3 Foot = Colour.Of(0x8C9C7C), Rock = Colour.Of(0x5E6A80), Snow = Colour.Of(0xF8FBFF);

    /// <summary>A wreath of summits around the town, higher towards the given direction.</summary>
    public static Summit[] Wreath(int seed, int count, float distance, float low, float high, float toward = MathF.PI / 2)
    {
        var random = new Random(seed);
        return [.. Enumerable.Range(0, count).Select(i =>
        {
            // near runs from 1 in the favoured direction to 0 opposite; squared, it is only 0.25 a
            // quarter turn away, so the high peaks stay together.
            float a = i * MathF.Tau / count + random.Next(-0.12f, 0.12f), r = distance * random.Next(0.9f, 1.35f),
                near = 0.5f + 0.5f * MathF.Cos(a - toward), h = float.Lerp(low, high, near * near) * random.Next(0.7f, 1.1f);
            return new Summit(MathF.Cos(a) * r, MathF.Sin(a) * r, h, h * random.Next(1.3f, 1.7f), i + seed);
        })];
    }

    public Backdrop Build()
    {
        float High(float x, float z)
        {
            float y = 0, second = 0;
            foreach (var s in Summits)
            {
                float h = s.At(x, z);
                if (h > y)
                {
                    second = y;
                    y = h;
                }
                else second = MathF.Max(second, h);
            }
            float Ridge(float size, int seed) => 1 - MathF.Abs(Noise.Smooth(x / size + 70, z / size + 70, 0, seed) * 2 - 1);
            // The second summit adds a little, which softens the seam where two flanks meet. Min
            // makes the small ridges vanish with the mountain and stop growing above 700.
            return y + second * 0.12f
                + MathF.Min(y, 700) * (0.34f * (Ridge(520, 3) - 0.5f) + 0.22f * (Ridge(260, 4) - 0.5f) + 0.10f * (Ridge(140, 5) - 0.5f));
        }
        (float X, float Z) At(float u, float v)
        {
            // Rings widen by a constant factor: 1500, about 2900 halfway, then 5600.
            float a = u * MathF.Tau, r = Near * MathF.Pow(Far / Near, v);
            return (MathF.Cos(a) * r, MathF.Sin(a) * r);
        }
        var m = new Part();
        m.Add(Stuff.Peaks, Shapes.Sheet(Around, Out, (u, v) =>
        {
            // The turn 1 - u must be the same in all three functions, or picture and colour would
            // slip off the relief.
            var (x, z) = At(1 - u, v);
            return new(x, Base * (1 - v) + High(x, z) * Step(0, 0.34f, v), z);
        }, Rock, (u, v) =>
        {
            // around and up the slopes that look at the town: from above, the picture would be smeared down their steep sides
            var (x, z) = At(1 - u, v);
            return new((1 - u) * Pictures * Material.Of(Stuff.Peaks).Repeat, new Vector2(x, z).Length() + High(x, z) * 1.2f);
        }, (u, v) =>
        {
            var (x, z) = At(1 - u, v);
            float e = 36, y = High(x, z), slope = new Vector2(High(x + e, z) - y, High(x, z + e) - y).Length() / e,
                n = Noise.Layers(x / 300 + 30, z / 300 + 30, 3);
            var c = Vector3.Lerp(Foot, Rock, Step(Snowline * 0.25f, Snowline * 0.8f, y + (n - 0.5f) * 200));
            c = Vector3.Lerp(c, Rock * 0.86f, Step(0.8f, 1.3f, slope) * 0.7f);
            // Snow needs height and a gentle slope: the second Step falls, from full at 1.02 to
            // none at 1.42.
            return Vector3.Lerp(c, Snow,
                Step(Snowline * 0.85f, Snowline * 1.15f, y + (n - 0.5f) * 260) * Step(1.42f, 1.02f, slope + (n - 0.5f) * 1.1f));
        }), 24);
        return new(m[Stuff.Peaks], Material.Of(Stuff.Peaks).Look, Textures.Of(Stuff.Peaks));
    }
}
