using System.Collections.Concurrent;
using Studio;

namespace Artwork;

/// <summary>One thing to photograph.</summary>
sealed record Shape(Mesh Mesh, Look Look, SKBitmap? Texture = null);

/// <summary>A camera on a thread of its own, because a graphics context belongs to one thread. Pictures may be ordered from anywhere.</summary>
static class Booth
{
    static readonly BlockingCollection<Action<Camera>> Orders = [];
    static Booth() => new Thread(Work) { IsBackground = true, Name = "photographs" }.Start();

    static void Work()
    {
        using var camera = new Camera();
        foreach (var order in Orders.GetConsumingEnumerable()) order(camera);
    }

    static readonly Air Light = new()
    {
        SunDirection = Vector3.Normalize(new(-0.55f, 0.6f, -0.75f)), SunColour = new(1, 0.9f, 0.78f), SunStrength = 2, AmbientStrength = 0.85f,
        SkyLight = new(0.7f, 0.78f, 0.95f),
        SideLight = new(0.78f, 0.74f, 0.72f), GroundLight = new(0.6f, 0.5f, 0.42f),
        Zenith = new(0.3f, 0.34f, 0.4f), Horizon = new(0.3f, 0.34f, 0.4f), Disc = 0, Bloom = 0, FogStart = 9000, FogEnd = 9900, ShadowRadius = 14,
    };

    static readonly Look White = new(0, 0, 0, 0, new(40));
    static readonly Air Dark = Light with { Zenith = default, Horizon = default, SunStrength = 0, AmbientStrength = 0, ShadowRadius = 0.01f };

    /// <summary>Alone on clear ground. The eye and the point it looks at are in the model's own units.</summary>
    /// <param name="fine">1 for what is shrunk later on.</param>
    public static SKBitmap Photograph(IReadOnlyList<Shape> shapes, int width, int height, Vector3 eye, Vector3 to, float view, int fine = 2)
    {
        var done = new TaskCompletionSource<SKBitmap>();
        Orders.Add(camera =>
        {
            try
            {
                SKBitmap Shoot(Air air, bool plain)
                {
                    camera.Clear();
                    foreach (var s in shapes)
                        camera.Add(s.Mesh, Matrix4x4.Identity, plain ? White with { TwoSided = s.Look.TwoSided } : s.Look, plain ? null : s.Texture);
                    return camera.Shoot(width, height, eye, to, view, air, near: Vector3.Distance(eye, to) / 4, fine: fine);
                }
                using var cover = Shoot(Dark, true);   // white where there is something
                done.SetResult(CutOut(Shoot(Light, false), cover));
            }
            catch (Exception e) { done.SetException(e); }
        });
        return done.Task.GetAwaiter().GetResult();
    }

    /// <summary>Takes the ground out of the pixels along the edge.</summary>
    static SKBitmap CutOut(SKBitmap seen, SKBitmap cover)
    {
        var result = new SKBitmap(new SKImageInfo(seen.Width, seen.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        var s = seen.GetPixelSpan();
        var c = cover.GetPixelSpan();
        var r = result.GetPixelSpan();
        var ground = (s[0], s[1], s[2]);
        for (int i = 0; i < r.Length; i += 4)
        {
            float a = c[i] / 255f;
            byte Own(byte value, byte behind) => (byte)Math.Clamp(value - behind * (1 - a), 0, 255 * a);
            (r[i], r[i + 1], r[i + 2], r[i + 3]) = (Own(s[i], ground.Item1), Own(s[i + 1], ground.Item2), Own(s[i + 2], ground.Item3), c[i]);
        }
        seen.Dispose();
        return result;
    }
}
