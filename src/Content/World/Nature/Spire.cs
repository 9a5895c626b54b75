/*
 * Builds slender trees from a short trunk, a lathed core of leaves and tiers of leaf cards around
 * it. Build takes the radius of both core and cards from Wide, so they follow one outline. The
 * near part carries a delegate that builds the coarser far form from the same seed. The presets at
 * the end differ only in their values.
 */
namespace World;

/// <summary>Trees that grow as one spire: poplars (cards upright, spindle) and firs (cards drooping, cone).</summary>
public sealed record Spire(float Height, float Radius, Leafage.Cell Leaf, Vector3 Light, Vector3 Dark)
{
    /// <summary>
    /// Cone is only tested for being above 0: it switches outline, core and card sizes. Droop must
    /// then be below 0, since Build divides by -Droop.
    /// </summary>
    public float Bare = 0.08f, Droop = -0.3f, Cone = 0, Trunk = 1.8f;
    public int Layers = 7, Around = 5;
    public Vector3 Bark = Colour.Of(0x8C705A);

    /// <summary>
    /// t runs from 0 at the foot of the crown to 1 at its tip and must not pass 1. The cone narrows
    /// steadily; the spindle is widest at about t = 0.35.
    /// </summary>
    float Wide(float t) =>
        Radius * (Cone > 0 ? MathF.Pow(1 - t, 0.85f) : MathF.Pow(MathF.Sin(MathF.PI * MathF.Pow(Math.Clamp(t * 0.94f + 0.05f, 0, 1), 0.72f)), 0.7f));

    public Part Build(int seed, bool far = false)
    {
        var m = new Part("tall_tree", Class.Tree) { Far = far ? null : () => Build(seed, true), Card = !far, Shade = Radius * 2 };
        var random = new Random(seed);
        int layers = far ? 4 : Layers, around = far ? 3 : Around, sides = far ? 5 : 6;
        float low = Height * Bare, span = Height - low;
        m.Sweep(Stuff.Bark, Bark, far ? 4 : 6, [new(0, -2, 0), new(0, low + span * 0.2f, 0)], k => new Vector2(Trunk * (1.2f - k * 0.4f)), 80);
        if (Cone > 0)
        {
            // tier over tier, each with its own skirt; seen near, boughs hide a dark core
            float foot = far ? 0.86f : 0.46f, neck = far ? 0.46f : 0.40f, lift = far ? -1.5f : 4;
            m.Lathe(Stuff.Leaves, new(0, low, 0), far ? Vector3.Lerp(Dark, Light, 0.26f) : Dark, sides + 3, 50,
                [.. Enumerable.Range(0, layers).SelectMany(i =>
            {
                // Two points per tier make the skirt. For the near Fir, the first tier ends at
                // radius 7.4 and the next starts again at 8.5.
                float from = i / (float)layers, to = (i + 1f) / layers;
                return new Vector2[] { new(MathF.Max(0.4f, Wide(from) * foot), from * span + lift),
                    new(MathF.Max(0.1f, Wide(to) * neck), to * span) };
            })]);
        }
        else
            m.Lathe(Stuff.Leaves, new(0, low, 0), Vector3.Lerp(Dark, Light, 0.12f), sides, 90, [.. Enumerable.Range(0, layers + 1).Select(i =>
            {
                float t = i / (float)layers;
                return new Vector2(MathF.Max(0.1f, Wide(t) * (i == 0 ? 0.3f : 0.66f)), t * span * 0.97f);
            })]);
        for (int i = 0; i < layers; i++) for (int k = 0; k < around; k++)
        {
            // Odd cards sit 0.3 of a tier higher. The divisor keeps t under 1: with 7 layers the
            // highest is 6.8 / 7.3 = 0.93.
            float t = (i + 0.5f + 0.3f * (k % 2)) / (layers + 0.3f), a = k * MathF.Tau / around + i * 2.4f + random.Next(-0.25f, 0.25f), r = Wide(t);
            var d = new Vector3(MathF.Cos(a), 0, MathF.Sin(a));
            var side = new Vector3(-d.Z, 0, d.X);
            float half = MathF.Max(span / layers * (Cone > 0 ? 0.8f : 0.95f), r * 0.5f) * random.Next(0.9f, 1.15f),
                wide = MathF.Max(r * (far ? 1.1f : 0.86f), Radius * (Cone > 0 ? 0.1f : 0.26f));
            // No bough reaches through the stem: a top would have horns.
            if (Cone > 0) half = MathF.Min(half, (r * 0.66f + 0.6f) * MathF.Sqrt(1 + Droop * Droop) / -Droop);
            // A negative Droop tips the upper end towards the stem. The cap on half lets that end
            // pass the axis by at most 0.6.
            var rise = Vector3.Normalize(Vector3.UnitY + d * Droop) * half;
            var at = new Vector3(0, low + t * span, 0) + d * r * (Cone > 0 ? 0.66f : 0.58f);
            var c = Vector3.Lerp(Dark, Light, 0.25f + 0.75f * t) * random.Next(0.92f, 1.08f);
            m.Card(Leaf, at, side * wide, rise, c, new(0, at.Y - Radius * 0.8f, 0), new(0, Height * 0.3f, 0));
        }
        return m;
    }

    /// <summary>
    /// These instances are shared and their fields can be written, so a change to one shows in its
    /// later builds.
    /// </summary>
    public static readonly Spire Poplar = new(92, 9.5f, Leafage.Cell.Broad, Colour.Of(0xBCD070), Colour.Of(0x5C8A4A))
    {
        Bare = 0.10f, Droop = -0.12f, Bark = Colour.Of(0xC6B89E), Trunk = 1.5f
    }, Cypress = new(112, 10.5f, Leafage.Cell.Broad, Colour.Of(0x86A852), Colour.Of(0x2E5236))
    { Bare = 0.05f, Droop = -0.06f, Layers = 9, Around = 5 }, Fir = new(92, 21, Leafage.Cell.Bough, Colour.Of(0x8FB08A), Colour.Of(0x365A4A))
    {
        Cone = 1, Droop = -0.85f, Layers = 7, Around = 6, Trunk = 2.2f, Bark = Colour.Of(0x7A5E4C)
    };
}
