using Studio;
using static System.MathF;

namespace EffectArt;

static class Roots
{
    /// <summary>Roots that come out of the ground, run inwards and wind up round a pair of legs; unit = height of a hip.</summary>
    public static Mesh Make()
    {
        var m = new Mesh();
        var chance = new Random(9);
        float Chance() => (float)chance.NextDouble();
        for (int k = 0; k < 6; k++)
            Root(m, k * Tau / 6 + 0.5f * Chance(), (k % 2 == 0 ? 1 : -1) * (2.2f + 1.6f * Chance()), 0.55f + 0.4f * Chance(),
                0.1f + 0.035f * Chance());
        return m;
    }

    /// <summary>A tapering band that shows its full width to the side and to above; the picture makes it round.</summary>
    static void Root(Mesh m, float start, float winds, float tall, float thick)
    {
        const int steps = 18;
        int first = m.Vertices.Count;
        Vector3 At(float f)
        {
            float climb = Math.Clamp((f - 0.25f) / 0.75f, 0, 1), r = 0.27f + 0.5f * Pow(1 - Min(f / 0.45f, 1), 1.5f) - 0.05f * climb;
            var (sin, cos) = SinCos(start + winds * climb);
            float arch = 0.1f * Sin(Min(f / 0.3f, 1) * PI);   // over the ground before it climbs
            return new(cos * r, tall * Pow(climb, 1.2f) + arch - 0.02f, sin * r);
        }
        for (int i = 0; i <= steps; i++)
        {
            float f = (float)i / steps;
            Vector3 at = At(f), along = At(f + 0.02f) - At(f - 0.02f), outwards = Vector3.Normalize(at with { Y = 0 } + new Vector3(0, 0.25f, 0));
            var side = Vector3.Normalize(Vector3.Cross(along, outwards));
            if (side.Y < 0) side = -side;
            float half = thick / 2 * Pow(1 - f, 0.6f) + 0.006f, light = 0.6f + 0.4f * Min(at.Y * 2.5f, 1);
            var colour = new Vector4(light, light, light, Min(f * 12, 1));
            m.Add(at - side * half, outwards, colour, new(0.05f, f));
            m.Add(at + side * half, outwards, colour, new(0.95f, f));
        }
        Bands.Weave(m, steps, 2, first);
        for (int i = 2; i < steps - 2; i += 3) Thorn(m, m.Vertices[first + 2 * i], m.Vertices[first + 2 * i + 1], m.Vertices[first + 2 * i + 3]);
    }

    /// <summary>Sticks out of the upper edge.</summary>
    static void Thorn(Mesh m, Vertex low, Vertex high, Vertex next)
    {
        Vector3 up = high.Position - low.Position, foot = high.Position - up * 0.2f,
            along = Vector3.Normalize(next.Position - high.Position) * up.Length() * 0.3f;
        var point = foot + up * 0.9f + high.Normal * up.Length() * 0.5f + along;
        m.Triangle(m.Add(foot - along, high.Normal, high.Colour, new(0.6f, 0.5f)), m.Add(point, high.Normal, high.Colour, new(0.8f, 0.5f)),
            m.Add(foot + along, high.Normal, high.Colour, new(0.6f, 0.5f)));
    }
}
