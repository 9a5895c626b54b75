/*
 * Builds rings of spikes as meshes for EffectMeshes, and holds Spike, which Dragon also uses for
 * its horns and mane. Make and Peaks choose foot, lean, height and thickness for each step round
 * the circle, and Spike appends the faces to the mesh it is given. The feet lie a little below
 * zero.
 */
using Studio;
using static System.MathF;

namespace EffectArt;

static class Crystals
{
    /// <summary>A ring of leaning six-sided spikes; every face has its own brightness.</summary>
    public static Mesh Make()
    {
        var m = new Mesh();
        // The fixed seed gives the same ring each time. An outer spike draws three numbers and an
        // inner one four, so an added or moved Chance call reshapes the spikes after it.
        var chance = new Random(4);
        float Chance() => (float)chance.NextDouble();
        for (int k = 0; k < 15; k++)
        {
            bool outer = k % 3 == 0;
            float around = k * Tau / 15 + 0.35f * Chance(), far = outer ? 0.92f : 0.56f + 0.14f * Chance();
            float tall = outer ? 0.32f + 0.16f * Chance() : 0.62f + 0.42f * Chance(), thick = (outer ? 0.11f : 0.16f) + 0.05f * Chance(),
                lean = outer ? 0.7f : 0.28f;
            var (sin, cos) = SinCos(around);
            Spike(m, new(cos * far, -0.08f, sin * far), Vector3.Normalize(new(cos * lean, 1, sin * lean)), tall, thick);
        }
        return m;
    }

    /// <summary>A wide ring of them, uneven like a mountain chain.</summary>
    public static Mesh Peaks()
    {
        var m = new Mesh();
        for (int k = 0; k < 22; k++)
        {
            float wild = Noise.At(k * 3.7f, 1), far = k % 2 == 0 ? 0.76f + 0.1f * wild : 0.98f - 0.06f * wild, lean = 0.12f + 0.3f * wild;
            var (sin, cos) = SinCos((k + 0.6f * Noise.At(k * 5.3f, 4)) * Tau / 22);
            Spike(m, new(cos * far, -0.05f, sin * far), Vector3.Normalize(new(cos * lean, 1, sin * lean)), 0.3f + 0.5f * Noise.At(k * 2.9f, 8),
                0.045f + 0.03f * wild);
        }
        return m;
    }

    public static void Spike(Mesh m, Vector3 foot, Vector3 axis, float tall, float thick)
    {
        // The axis must have unit length and must not point along z, or the cross product vanishes
        // and x becomes NaN.
        var x = Vector3.Normalize(Vector3.Cross(axis, Vector3.UnitZ));
        var z = Vector3.Cross(x, axis);
        for (int side = 0; side < 6; side++)
        {
            float light = 0.35f + 0.65f * Abs(Cos((side + 0.5f) * Tau / 6 + 0.7f));
            int Corner(int s, float y, float r, float alpha)
            {
                var (sin, cos) = SinCos(s * Tau / 6);
                return m.Add(foot + axis * (tall * y) + (x * cos + z * sin) * r, axis, new(light, light, light, alpha), new(0.5f, y));
            }
            // Corners are added anew for each face, since neighbours differ in light. The foot has
            // alpha 0, so the spike fades in up to 0.68 of its height.
            int a = Corner(side, 0, thick * 0.8f, 0), b = Corner(side, 0.68f, thick, 1), c = Corner(side + 1, 0.68f, thick, 1),
                d = Corner(side + 1, 0, thick * 0.8f, 0);
            m.Quad(a, b, c, d);
            m.Triangle(b, Corner(side, 1, 0, 1), c);
        }
    }
}
