/*
 * Supplies the light and the ground on which effects are photographed. Plain and Clearing add
 * their meshes to a camera that the caller owns, and both floors use the one grass picture painted
 * when the class is initialised. Ground weaves a grid over a height function, while trees and
 * boulders are tubes that Bend pushes out of shape by noise. Fixed seeds and noise positions make
 * the scenery repeatable, so pictures from two runs can be compared.
 */
using SkiaSharp;
using Studio;
using static System.MathF;

namespace EffectArt;

/// <summary>The meadow where effects are shown, at noon and at dusk.</summary>
static class Meadow
{
    public static readonly Air Noon = new() { SunStrength = 2.1f, ShadowRadius = 60, FogStart = 250, FogEnd = 1500 };

    public static readonly Air Dusk = new()
    {
        SunDirection = Vector3.Normalize(new(-0.8f, 0.4f, -0.35f)), SunColour = new(1, 0.74f, 0.56f), SunStrength = 0.8f,
        SkyLight = new(0.52f, 0.62f, 0.86f), SideLight = new(0.48f, 0.52f, 0.68f), GroundLight = new(0.32f, 0.32f, 0.38f), AmbientStrength = 1.05f,
        Zenith = new(0.12f, 0.16f, 0.34f), Horizon = new(0.50f, 0.40f, 0.47f), FogColour = new(0.34f, 0.31f, 0.42f), FogStart = 200,
        FogEnd = 1300, ShadowRadius = 60,
    };

    static readonly SKBitmap GrassPicture = Grass();

    /// <summary>A bare floor, level or rising to the right.</summary>
    public static void Plain(Camera camera, float slope = 0) =>
        camera.Add(Ground((_, _) => 0, 8, 700), Matrix4x4.CreateRotationZ(slope * Turns.Degree), new Look(0.1f, 0, 0.1f, 0), GrassPicture);

    /// <summary>A clearing with hills, pines and boulders around it.</summary>
    public static void Clearing(Camera camera)
    {
        camera.Add(Ground(Hill, 90, 1400), Matrix4x4.Identity, new Look(0.1f, 0, 0.1f, 0), GrassPicture);
        // The seed fixes the whole scene. Each object draws angle, distance and size in this
        // order, so one more draw in the loop would move everything after it.
        var chance = new Random(12);
        var pine = Pine();
        var boulder = Boulder();
        for (int k = 0; k < 130; k++)
        {
            // Distances run from 95 to 515, which keeps the middle free for the effects.
            float a = chance.NextSingle() * Tau, r = 95 + 420 * chance.NextSingle(), x = Cos(a) * r, z = Sin(a) * r,
                size = 0.75f + 0.6f * chance.NextSingle();
            // Every sixth object is a boulder: 22 of the 130.
            bool stone = k % 6 == 0;
            // Scale, turn, then move; in another order the position would be scaled or turned too.
            // The foot is sunk by 0.5 so that it does not hover over uneven ground.
            var pose = Matrix4x4.CreateScale(stone ? size * 5 : size) * Matrix4x4.CreateRotationY(a * 7)
                * Matrix4x4.CreateTranslation(x, Hill(x, z) - 0.5f, z);
            camera.Add(stone ? boulder : pine, pose, new Look(0.1f, 0, 0.3f, 0.1f));
        }
    }

    /// <summary>
    /// Shapes the ground mesh and also sets the height of trees and boulders, so both have to keep
    /// using it.
    /// </summary>
    static float Hill(float x, float z) => Step(110, 700, Painter.Length(x, z)) * (Noise.Layers(x / 130 + 40, z / 130 + 40, 0, 3) * 150 - 12);

    static Mesh Ground(Func<float, float, float> height, int cells, float reach)
    {
        var m = new Mesh();
        for (int j = 0; j <= cells; j++) for (int i = 0; i <= cells; i++)
        {
            // Maps 0..cells to -reach..reach: 8 cells over 700 put corners 175 apart. The grass
            // repeats every 90 units whatever the grid.
            float x = (i * 2f / cells - 1) * reach, z = (j * 2f / cells - 1) * reach;
            m.Add(new(x, height(x, z), z), Vector3.UnitY, Vector4.One, new(x / 90, z / 90));
        }
        Bands.Weave(m, cells, cells + 1);
        m.SmoothNormals(80);
        return m;
    }

    static SKBitmap Grass()
    {
        const int n = 512;
        var picture = new SKBitmap(n, n);
        for (int j = 0; j < n; j++) for (int i = 0; i < n; i++)
        {
            // The last argument repeats the factor of u and v (8, 64, 5), so change both together.
            float u = i / (float)n, v = j / (float)n, patch = Noise.Layers(u * 8, v * 8, 1, 4, 8), blades = Noise.Layers(u * 64, v * 64, 5, 3, 64),
                path = Step(0.5f, 0.66f, Noise.Layers(u * 5, v * 5, 9, 4, 5));
            var c = Vector3.Lerp(new(0.24f, 0.30f, 0.16f), new(0.42f, 0.46f, 0.27f), patch * 0.7f + blades * 0.5f - 0.1f);
            c = Vector3.Lerp(c, new Vector3(0.50f, 0.42f, 0.31f) * (0.8f + 0.35f * blades), path * 0.75f) * 255;
            // The casts cut off fractions and do not clamp, so the colours mixed above have to
            // stay within 0 to 255.
            picture.SetPixel(i, j, new((byte)c.X, (byte)c.Y, (byte)c.Z));
        }
        return picture;
    }

    static Mesh Pine()
    {
        var m = new Mesh();
        Figure.Tube(m, 0x5A4030, 7, (0, -1, 0, 1.8f, 1.8f), (0, 14, 0, 1, 1));
        for (int k = 0; k < 5; k++)
        {
            float y = 9 + k * 7, r = 11 - k * 2;
            // Each tier reaches from 1.2 below y to 10.5 above it while the next y is only 7
            // higher, so neighbours overlap by 4.7 and no trunk shows between them.
            Figure.Tube(m, ((Tone)0x2F4A26).To(0x7A9040, k / 5f), 9, (0, y - 1.2f, 0, r, r), (0, y, 0, r * 0.9f, r * 0.9f),
                (0, y + 6, 0, r * 0.42f, r * 0.42f), (0, y + 10.5f, 0, 0.2f, 0.2f));
        }
        Bend(m, p =>
        {
            float wild = Noise.At(p.X * 0.7f + 50, p.Y * 0.5f + 50, p.Z * 0.7f + 50) - 0.5f;
            // Sideways shifts grow with the distance from the trunk's axis, so a corner on the
            // axis only moves up or down.
            return p + new Vector3(p.X * wild * 0.4f, wild * 3, p.Z * wild * 0.4f);
        });
        m.SmoothNormals(55);
        return m;
    }

    static Mesh Boulder()
    {
        var m = new Mesh();
        Figure.Tube(m, 0x9A9488, 9, (0, -0.4f, 0, 1.1f, 0.95f), (0, 0.3f, 0, 1.15f, 1), (0, 0.9f, 0, 0.8f, 0.7f), (0, 1.15f, 0, 0.3f, 0.3f));
        Bend(m, p => p * (0.8f + 0.45f * Noise.At(p.X * 1.5f + 27, p.Y * 1.5f + 9, p.Z * 1.5f + 9)));
        m.SmoothNormals(35);
        return m;
    }

    /// <summary>
    /// Moves positions only, so callers smooth the normals afterwards. Corners that share a place
    /// get the same shift, which keeps seams closed.
    /// </summary>
    static void Bend(Mesh m, Func<Vector3, Vector3> to)
    {
        for (int i = 0; i < m.Vertices.Count; i++) m.Vertices[i] = m.Vertices[i] with { Position = to(m.Vertices[i].Position) };
    }
}
