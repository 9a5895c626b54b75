/*
 * Draws five weather pictures and one of falling water, without effect players: it scatters the
 * quads itself. Draw sets up the scene and calls its local Shoot, which fills a new draw list for
 * each picture. Add turns one Cloud into many quads, and Quad writes their corners and the surface
 * that points to them. All pictures share one stage, so the order in Draw matters: the clearing is
 * removed before the water is shot.
 */
using SkiaSharp;
using Studio;

namespace EffectArt;

/// <summary>Rain, snow, sand, clouds and the fountain, with the numbers that the game uses for its weather.</summary>
static class WeatherPage
{
    /// <summary>One emitter: its particles hang in a box around a point. Falling ones are stretched, flat ones lie on the ground.</summary>
    sealed record Cloud(string Picture, bool Light, Vector4 Colour, int Count, float Size, Vector3 Box, Vector3 Middle,
        Vector3 Fall = default, bool Flat = false);

    /// <summary>
    /// Box holds full side lengths around Middle: the rain's height of 160 around 70 reaches from
    /// -10 to 150. Of Fall only the direction counts, since Add normalises it.
    /// </summary>
    static readonly Cloud Rain = new("rain1", true, new(0.8f, 0.9f, 1, 0.36f), 330, 0.56f, new(240, 160, 240), new(0, 70, 0), new(10, -195, 5)),
        Drops = new("rain2", true, new(0.76f, 0.88f, 1, 0.3f), 30, 2, new(165, 0, 165), new(0, 0.4f, 0), Flat: true),
        Snow = new("snow1", true, new(0.95f, 0.98f, 1, 0.72f), 300, 1.48f, new(250, 110, 250), new(0, 55, 0)),
        Sand = new("snow2", true, new(0.96f, 0.82f, 0.56f, 0.26f), 180, 0.44f, new(260, 52, 260), new(0, 26, 0)),
        Mist = new("smog", false, new(0.94f, 0.82f, 0.58f, 0.032f), 20, 36, new(320, 26, 320), new(0, 24, 0)),
        Clouds = new("cloud1", false, new(0.92f, 0.94f, 0.98f, 0.09f), 20, 95, new(560, 24, 560), new(0, 215, 120)),
        Spray = new("snow1", true, new(0.9f, 0.98f, 1, 0.44f), 30, 7, new(20, 8, 9), new(0, 4, 0)),
        Ripples = new("rain2", true, new(0.82f, 0.95f, 1, 0.48f), 8, 16, new(18, 0, 8), new(0, 0.5f, -4), Flat: true);

    public static SKBitmap[] Draw()
    {
        using var stage = new Stage();
        Meadow.Clearing(stage.Camera);
        stage.Camera.Add(Figure.Make(Figure.Neutral), Matrix4x4.Identity, new Look(0.2f, 0, 0.3f, 0.2f));
        var grey = Meadow.Dusk with
        {
            SunStrength = 0.5f,
            Horizon = new(0.6f, 0.64f, 0.7f),
            Zenith = new(0.42f, 0.47f, 0.55f),
            FogColour = new(0.5f, 0.54f, 0.6f)
        };
        var eye = new Vector3(-8, 30, -62);
        SKBitmap[] weather =
        [
            Shoot(grey, 25, [Rain, Drops]), Shoot(grey, 25, [Snow]), Shoot(Meadow.Noon, 25, [Sand, Mist]), Shoot(Meadow.Noon, 70, [Clouds]),
            Shoot(Meadow.Dusk, 70, [Clouds])
        ];
        // Takes the person away along with the hills, so the water stands alone on the plain
        // floor. The five pictures above are finished by now, because the array is filled at once.
        stage.Camera.Clear();
        Meadow.Plain(stage.Camera);
        return [.. weather, Shoot(Meadow.Noon, 12, [Spray, Ripples], water: true)];

        SKBitmap Shoot(Air air, float lookAt, Cloud[] clouds, bool water = false)
        {
            var list = new EffectDrawList();
            if (water) Waterfall(list, eye);
            foreach (var cloud in clouds) Add(list, cloud, eye);
            return stage.Camera.Shoot(480, 360, eye, new(0, lookAt, 0), 45, air, effects: list);
        }
    }

    static void Add(EffectDrawList list, Cloud w, Vector3 eye)
    {
        // Starting every cloud from the same seed makes its particles independent of which clouds
        // were added before it.
        var chance = new Random(5);
        float Sway() => chance.NextSingle() - 0.5f;
        for (int i = 0; i < w.Count; i++)
        {
            var at = w.Middle + new Vector3(Sway(), Sway(), Sway()) * w.Box;
            // Varies the size between 0.75 and 1.25 times the given one.
            float size = w.Size * (1 + 0.5f * Sway());
            var toEye = Vector3.Normalize(eye - at);
            // A falling particle keeps its long side along the fall and turns only around that
            // axis towards the eye; a flat one ignores the eye.
            Vector3 up = w.Flat ? Vector3.UnitZ : w.Fall != default ? Vector3.Normalize(w.Fall) : Vector3.UnitY,
                right = w.Flat ? Vector3.UnitX : Vector3.Normalize(Vector3.Cross(up, toEye));
            // Hovering particles took the world's up just to find right. Now up is set square to
            // both right and the view, so that the quad faces the eye fully.
            if (!w.Flat && w.Fall == default) up = Vector3.Cross(toEye, right);
            // Falling particles are 13 times as long as wide: rain of size 0.56 becomes a streak
            // of about 7.3.
            Quad(list, w.Picture, w.Light, w.Colour, at, right * size, up * size * (w.Fall == default ? 1 : 13), eye);
        }
    }

    /// <summary>Two sheets of falling water, the foam before the curtain.</summary>
    static void Waterfall(EffectDrawList list, Vector3 eye)
    {
        // Both sheets are 28 high with their middle at 14, so they end at the ground. The second
        // is one unit nearer to the eye.
        Quad(list, "dragon_pokpo1test", false, new(0.84f, 0.93f, 1, 0.78f), new(0, 14, 0), new(20, 0, 0), new(0, 28, 0), eye);
        Quad(list, "dragon_pokpo2", false, new(0.95f, 0.98f, 1, 0.92f), new(0, 14, -1), new(14, 0, 0), new(0, 28, 0), eye);
    }

    static void Quad(EffectDrawList list, string picture, bool light, Vector4 colour, Vector3 at, Vector3 right, Vector3 up, Vector3 eye)
    {
        // Has to be read before the corners are added, as the surface refers to its six corners by
        // first index and count.
        int first = list.Corners.Count;
        // Two triangles. The same x and y serve as picture coordinates and, less a half, as
        // position, so "at" is the middle and right and up are full side lengths.
        foreach (var (x, y) in new[] { (0, 0), (0, 1), (1, 1), (0, 0), (1, 1), (1, 0) })
            list.Corners.Add(new(at + right * (x - 0.5f) + up * (y - 0.5f), new(x, y), colour, light ? 1 : 0));
        // The picture must be one that Find knows, for a null result is not checked here.
        list.Surfaces.Add(new(light, Vector3.Distance(at, eye), EffectPictures.Find(picture)!, false, first, 6));
    }
}
