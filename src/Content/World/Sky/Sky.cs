/*
 * Builds and paints the things that hang around the eye, and hands them to the camera. Draw takes
 * an Hour, works its light and fog into colours through Seen and Sunk, then adds stars, moon, haze
 * and clouds as the hour asks. Sheet is the common base: it puts one flat picture into a mesh, and
 * Clouds and Facing call it after finding the directions with Right. Pictures hold shape and
 * opacity, while tint mostly comes from the vertices.
 */
using SkiaSharp;
using Studio;
using static World.Noise;

namespace World;

/// <summary>
/// What hangs in the sky and follows the eye. None of it takes light or fog: the game draws it as plain sprites, so both are worked into the colours
/// here.
/// </summary>
public static partial class Sky
{
    public static readonly Look Painted = new Look(TwoSided: true, Blend: true) { Bare = 1 };
    /// <summary>
    /// Painted when Value is first read, while the plain bitmap fields are painted as soon as the
    /// class is initialised.
    /// </summary>
    public static readonly Lazy<SKBitmap> CloudPicture = new(PaintClouds);

    /// <summary>Four clouds, each a heap of lit balls with a frayed edge.</summary>
    static SKBitmap PaintClouds()
    {
        var heaps = new (Vector2 At, float R)[4][];
        var random = new Random(11);
        for (int k = 0; k < 4; k++)
            heaps[k] = Enumerable.Range(0, 40).Select(i =>
            {
                // x stays within 0.36 and the arch ends at 0.4, so the root is never taken of a
                // negative number; at the ends it is still 0.44.
                float x = random.Next(-0.36f, 0.36f), top = 0.30f * MathF.Sqrt(1 - x * x / 0.16f) * (0.6f + 0.4f * MathF.Sin(x * 9 + k * 2));
                float y = random.NextSingle() * MathF.Max(top, 0.02f);
                return (new Vector2(0.5f + x, 0.30f + y), random.Next(0.05f, 0.115f) * (1.15f - MathF.Abs(x) * 1.8f));
            }).ToArray();
        var sun = Vector3.Normalize(new(0.55f, 0.75f, 0.45f));
        return Paintbox.Paint(1024, (u, v) =>
        {
            // Splits the picture into 2 by 2 cells: u = 0.6, v = 0.7 gives 1 + 1 * 2 = 3. Clouds
            // picks its cells by the same count. Holds for u and v below 1.
            int kind = (int)(u * 2) + (int)(v * 2) * 2;
            float x = u * 2 % 1, y = v * 2 % 1, wx = Layers(u * 22, v * 22, 4, 0, 6) - 0.5f, wy = Layers(u * 22 + 9, v * 22, 4, 0, 7) - 0.5f;
            var p = new Vector2(x + wx * 0.085f, y + wy * 0.085f);
            float height = 0, cover = 0;
            // The tiny y keeps Normalize from dividing by zero where no ball reaches the pixel.
            var sum = new Vector3(0, 0.001f, 0);
            foreach (var (at, r) in heaps[kind])
            {
                var d = (p - at) / r;
                float l = d.Length();
                // Joins covers without passing 1: two halves make 0.75. It may stand before the
                // skip below, as balls beyond 1.15 add nothing.
                cover = 1 - (1 - cover) * (1 - Step(1.15f, 0.45f, l));
                if (l >= 1.2f) continue;
                float h = MathF.Pow(1 - l / 1.2f, 2) * (0.4f + at.Y);
                height += h;
                sum += new Vector3(d.X, d.Y, 0.5f) * h;
            }
            var n = Vector3.Normalize(sum);
            // The picture's v grows upwards, so light fades towards the cloud's foot, and floor
            // cuts the heap off flat at about 0.3, where the balls begin.
            float light = Math.Clamp(0.42f + 0.58f * Vector3.Dot(n, sun), 0, 1) * Step(0.16f, 0.46f, y), floor = Step(0.25f, 0.31f, y + wy * 0.04f);
            return new(Vector3.Lerp(new(0.68f, 0.70f, 0.84f), new(1, 0.97f, 0.90f), 0.25f + 0.75f * light), cover * floor * 0.95f);
        });
    }

    /// <summary>A picture standing at a place, its front towards the origin.</summary>
    static void Sheet(Mesh m, Vector3 centre, Vector3 right, Vector3 up, Vector4 colour, Vector2 corner = default, float extent = 1)
    {
        // right and up are half sizes, so the sheet is twice as wide and high. The first index is
        // taken before adding, because the mesh may already hold other sheets.
        int first = m.Vertices.Count;
        foreach (var (x, y) in new[] { (-1, -1), (-1, 1), (1, 1), (1, -1) })
            m.Add(centre + right * x + up * y, Vector3.UnitY, colour, corner + new Vector2(x + 1, y + 1) / 2 * extent);
        m.Quad(first, first + 1, first + 2, first + 3);
    }

    /// <summary>
    /// Level and at right angles to d. A vertical d has no such direction and would give NaN.
    /// </summary>
    static Vector3 Right(Vector3 d) => Vector3.Normalize(Vector3.Cross(Vector3.UnitY, d));

    /// <summary>How a pale thing looks from afar: lit from above, then sunk into the air.</summary>
    static Vector3 Seen(Vector3 tone, Air air, float far)
    {
        // The sun counts fully overhead and with 0.3 / 1.3 = 0.23 at or below the horizon. Sums
        // and blends run in linear light, so callers must encode the result.
        var light = air.SunColour.Linear() * (air.SunStrength * (MathF.Max(0, air.SunDirection.Y) + 0.3f) / 1.3f)
            + air.SkyLight.Linear() * air.AmbientStrength;
        return Vector3.Lerp(tone.Linear() * light, air.FogColour.Linear(), Sunk(air, far));
    }

    /// <summary>
    /// Share of fog at a distance, 0 before FogStart and 1 past FogEnd: 3400 in fog from 300 to
    /// 9000 gives 0.36. The two ends must differ.
    /// </summary>
    static float Sunk(Air air, float far) => Math.Clamp((far - air.FogStart) / (air.FogEnd - air.FogStart), 0, 1);

    /// <summary>Haze, clouds, and at night stars and a moon.</summary>
    public static void Draw(Camera camera, Vector3 eye, Vector3 ahead, Hour hour)
    {
        var with = Matrix4x4.CreateTranslation(eye);
        var air = hour.Air;
        if (hour.Stars)
        {
            camera.Add(Stars(1), with, Painted with { Add = true, Bare = 2.6f }, HaloPicture);
            camera.Add(Disc(260), Upright(eye + Moon(hour.Moon), ahead), Painted with { Bare = 1.15f }, MoonPicture.Value);
        }
        // The haze follows the eye sideways but not in height, so it stays at the land's horizon
        // when the eye climbs.
        if (hour.Haze > 0)
            camera.Add(Haze(Seen(Vector3.One, air, 8300).Encoded(), hour.Haze), Matrix4x4.CreateTranslation(eye.X, 0, eye.Z), Painted, HazePicture);
        // HighClouds moves the fog behind the clouds, so they keep their own tone and full
        // opacity. The tone is divided by 3 before encoding, against Bare = 3 below; change both
        // together.
        if (hour.Clouds > 0)
            camera.Add(Clouds(hour.CloudSeed, new((Seen(hour.CloudTone, hour.HighClouds ? air with
            {
                FogStart = 9000,
                FogEnd = 9999
            } : air, 3400) / 3).Encoded(), hour.HighClouds ? 1 : 1 - 0.8f * Sunk(air, 3400)), 0.20f, 0.62f, hour.Clouds), with, Painted with
            {
                Bare = 3
            }, CloudPicture.Value);
    }

    public static Mesh Clouds(int seed, Vector4 colour, float low = 0.16f, float high = 0.62f, int count = 34)
    {
        var m = new Mesh();
        var random = new Random(seed);
        for (int i = 0; i < count; i++)
        {
            // Steps of 2.4 radians, about 137 degrees, spread the clouds evenly for any count. The
            // power crowds them towards the horizon. y is a slope, not an angle: 0.62 stands about
            // 32 degrees high.
            float a = i * 2.4f + random.Next(-0.3f, 0.3f), y = low + (high - low) * MathF.Pow(random.NextSingle(), 1.3f),
                size = random.Next(300, 750f) * (0.6f + y);
            int cell = random.Next(4);
            var d = Vector3.Normalize(new(MathF.Cos(a), y, MathF.Sin(a)));
            Sheet(m, d * 3400, Right(d) * size, Vector3.UnitY * size * random.Next(0.62f, 0.85f), colour, new(cell % 2 / 2f, cell / 2 / 2f), 0.5f);
        }
        return m;
    }

    /// <summary>Soft pictures at fixed places, turned to the eye, the far ones first.</summary>
    public static Mesh Facing(IEnumerable<(Vector3 At, float Wide, float High, Vector4 Colour, Vector2 Corner, float Extent)> sheets, Vector3 eye)
    {
        var m = new Mesh();
        // Blended sheets must be laid from back to front, or a near one would be mixed with the
        // wrong background.
        foreach (var s in sheets.OrderByDescending(s => Vector3.DistanceSquared(s.At, eye)))
        {
            var d = Vector3.Normalize(s.At - eye);
            var right = Right(d);
            // Seen level, a sheet stands upright; as the view steepens it tilts, and from d.Y =
            // 0.5 (30 degrees) it faces the eye fully.
            var up = Vector3.Normalize(Vector3.Lerp(Vector3.UnitY, Vector3.Cross(d, right), MathF.Min(1, MathF.Abs(d.Y) * 2)));
            // Cuts one hundredth off each side of the cell, so that filtering does not pull in the
            // neighbouring picture.
            Sheet(m, s.At, right * s.Wide, up * s.High, s.Colour, s.Corner + new Vector2(0.01f * s.Extent), s.Extent * 0.98f);
        }
        return m;
    }

    /// <summary>Soft discs of light around lamps; those far away grow a little so that they stay visible.</summary>
    public static Mesh Halos(IEnumerable<Vector3> lamps, Vector3 eye, float size, Vector3 colour, float reach) =>
        Facing(lamps.Where(l => Vector3.Distance(l, eye) < reach).Select(l =>
    {
        // The halo has its plain size at 330 and grows beyond. It is moved up to 5 towards the
        // eye, clear of the lamp, but by no more than a quarter of the way.
        float far = Vector3.Distance(l, eye), s = size * (0.7f + far / 1100);
        return (l + Vector3.Normalize(eye - l) * MathF.Min(5, far / 4), s, s, new Vector4(colour, 1), Vector2.Zero, 1f);
    }), eye);

    public static readonly SKBitmap HaloPicture =
        Paintbox.Paint(128, (u, v) => new(1, 1, 1, MathF.Pow(MathF.Max(0, 1 - new Vector2(u - 0.5f, v - 0.5f).Length() * 2), 2.6f)));

    /// <summary>The moon's path on water: dashes of light, dense in the middle.</summary>
    public static readonly SKBitmap GlitterPicture = Paintbox.Paint(512, (u, v) =>
    {
        // The noise is much finer along v than along u, which stretches the spots into flat
        // dashes.
        float across = MathF.Abs(u - 0.5f) * 2, dash = Smooth(u * 13, v * 150, 0, 221) * 0.6f + Smooth(u * 26, v * 250, 0, 222) * 0.4f,
            edge = Step(1, 0.1f, across + (Smooth(u * 3, v * 14, 0, 223) - 0.5f) * 0.5f);
        // In the middle a dash needs only 0.46 to start showing, at the sides 0.80, so dashes thin
        // out sideways.
        return new(1, 1, 1, Step(0.80f - 0.34f * edge, 0.92f - 0.24f * edge, dash) * edge * Step(0, 0.16f, v) * Step(1, 0.8f, v));
    });

    /// <summary>Gulls: two bent wings each, scattered around a place.</summary>
    public static Mesh Gulls(Vector3 middle, float reach, int count, int seed)
    {
        var m = new Mesh();
        var random = new Random(seed);
        var white = new Vector4(0.97f, 0.97f, 0.99f, 1);
        var grey = new Vector4(0.62f, 0.66f, 0.72f, 1);
        for (int i = 0; i < count; i++)
        {
            var at = middle + new Vector3(random.Next(-1, 1f), random.Next(-0.25f, 0.25f), random.Next(-1, 1f)) * reach;
            float a = random.Next(0, 6.28f), bank = random.Next(-0.4f, 0.4f), flap = random.Next(-0.2f, 0.8f);
            // The cross product is turned over if it points down, so that wings lift upwards at
            // every heading.
            Vector3 along = new(MathF.Cos(a), 0, MathF.Sin(a)), side = Vector3.Normalize(new Vector3(-along.Z, bank, along.X)),
                up = Vector3.Cross(along, side) is var c && c.Y < 0 ? -c : c;
            // Both wings use one corner order, so the mirrored one winds the other way: draw this
            // mesh with a two-sided look.
            foreach (int q in new[] { -1, 1 })
            {
                var wrist = at + side * q * 2.6f + up * (0.9f + flap) + along * 0.7f;
                var tip = at + side * q * 6.4f + up * (0.4f + flap * 0.5f) - along * 1.0f;
                int b = m.Add(at + along * 1.1f, up, white), d = m.Add(at - along * 1.1f, up, white), e = m.Add(wrist, up, white),
                    f = m.Add(wrist - along * 1.7f, up, white), t = m.Add(tip, up, grey);
                m.Triangle(b, e, d);
                m.Triangle(e, f, d);
                m.Triangle(e, t, f);
            }
            int n = m.Add(at + along * 2.6f, up, white), l = m.Add(at + side * 0.6f, up, white), r = m.Add(at - side * 0.6f, up, white),
                k = m.Add(at - along * 2.8f, up, white);
            m.Triangle(n, l, r);
            m.Triangle(l, k, r);
        }
        return m;
    }

    /// <summary>Bright haze along the horizon.</summary>
    public static Mesh Haze(Vector3 colour, float strength, float high = 3100)
    {
        // A ring from 300 below its base to 2800 above. The picture's rows stop short of 0 and 1,
        // so that its dense foot and clear top do not mix at the edge.
        var m = Shapes.Sheet(32, 1, (u, v) => new(MathF.Cos(-u * MathF.Tau) * 6900, -300 + v * high, MathF.Sin(-u * MathF.Tau) * 6900), colour,
            (u, v) => new(0.5f, 0.02f + v * 0.96f));
        for (int i = 0; i < m.Vertices.Count; i++) m.Vertices[i] = m.Vertices[i] with { Colour = new(colour, strength) };
        return m;
    }

    public static readonly SKBitmap HazePicture = Paintbox.Paint(64, (_, v) => new(1, 1, 1, MathF.Pow(1 - v, 1.6f)));
}
