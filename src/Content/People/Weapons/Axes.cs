/*
 * Forges one axe of the pair from a rank and a hand. Temper turns the rank into metal, wood,
 * fittings and Degree, which picks the outline of the head, and Rich, which stretches shaft and
 * spikes. The shaft runs along z with the head at negative z, and Place converts a point of the
 * flat outline to that space, mirrored by hand. Axe adds shaft, wrap, head, fittings and stones to
 * one Thing and closes it with Done.
 */
using static Humans.Smithy;

namespace Humans;

/// <summary>The west's pair of axes: from a hatchet to a winged crescent.</summary>
static class Axes
{
    /// <summary>The heads, away from the shaft and towards its top.</summary>
    static readonly Vector2[][] Heads =
    [
        [new(0, 0.40f), new(0.7f, 0.44f), new(1.5f, 0.80f), new(1.62f, 0.1f), new(1.5f, -0.70f), new(0.7f, -0.36f), new(0, -0.40f)],
        [
            new(0, 0.42f), new(0.7f, 0.48f), new(1.55f, 0.92f), new(1.78f, 0.1f), new(1.72f, -0.8f), new(1.4f, -1.55f), new(1.05f, -0.95f),
            new(0.6f, -0.42f), new(0, -0.42f)
        ],
        [
            new(0, 0.42f), new(0.6f, 0.46f), new(1.15f, 0.86f), new(1.62f, 1.45f), new(1.95f, 0.7f), new(2.05f, 0), new(1.95f, -0.7f),
            new(1.62f, -1.45f), new(1.15f, -0.86f), new(0.6f, -0.46f), new(0, -0.42f)
        ],
        [
            new(0, 0.44f), new(0.6f, 0.46f), new(1.1f, 0.95f), new(1.5f, 1.9f), new(2.05f, 1.1f), new(2.28f, 0.1f), new(2.15f, -0.8f),
            new(1.75f, -1.65f), new(1.2f, -0.9f), new(0.6f, -0.46f), new(0, -0.44f)
        ],
        [
            new(0, 0.44f), new(0.6f, 0.5f), new(1.0f, 1.05f), new(1.25f, 2.15f), new(2.0f, 1.45f), new(2.42f, 0.4f), new(2.38f, -0.6f),
            new(1.95f, -1.5f), new(1.2f, -2.1f), new(1.05f, -1.0f), new(0.6f, -0.5f), new(0, -0.44f)
        ],
        [
            new(0, 0.44f), new(0.6f, 0.5f), new(0.95f, 1.05f), new(0.95f, 2.35f), new(1.85f, 1.95f), new(2.42f, 1.0f), new(2.6f, 0),
            new(2.42f, -1.0f), new(1.85f, -1.95f), new(0.95f, -2.35f), new(0.95f, -1.05f), new(0.6f, -0.5f), new(0, -0.44f)
        ],
        [
            new(0, 0.44f), new(0.6f, 0.5f), new(1.0f, 1.05f), new(1.2f, 2.55f), new(1.8f, 1.5f), new(2.5f, 1.65f), new(2.2f, 0.7f), new(2.95f, 0),
            new(2.2f, -0.7f), new(2.5f, -1.65f), new(1.8f, -1.5f), new(1.2f, -2.55f), new(1.0f, -1.05f), new(0.6f, -0.5f), new(0, -0.44f)
        ],
        [
            new(0, 0.46f), new(0.65f, 0.52f), new(1.0f, 1.15f), new(0.85f, 2.85f), new(1.7f, 2.35f), new(2.2f, 1.45f), new(2.2f, 0.62f),
            new(3.1f, 0), new(2.2f, -0.62f), new(2.2f, -1.45f), new(1.7f, -2.35f), new(0.85f, -2.85f), new(1.0f, -1.15f), new(0.65f, -0.52f),
            new(0, -0.46f)
        ],
    ];

    /// <summary>
    /// The hand must be 1 or -1, because its negative scales every sideways distance. The right and
    /// left axes also have their own handle position.
    /// </summary>
    public static Thing Axe(Rank rank, int hand)
    {
        var m = Temper.Of(rank);
        var t = New("axe", hand > 0 ? -0.029f : 0.066f, hand > 0 ? -0.126f : -0.121f, 0.12f, -hand);
        var h = t.Handle;
        // The top lies between 4.2 and higher values as Rich grows; the head's middle stays 0.75
        // below it.
        float fingers = -hand, top = 4.2f + 0.6f * m.Rich, at = top - 0.75f;
        // Takes x away from the shaft, up towards its top and y through the thickness. For hand 1
        // and Rich 0, at is 3.45, so Place(1.5f, 0.8f) lies 1.5 to the negative side of the handle
        // at z = -4.25.
        Vector3 Place(float x, float up, float y = 0) => new(h.X + fingers * x, h.Y + y, -at - up);
        t.Add(Of(c => Forge.Turn(c, h, [(-top, 0.11f), (-1.5f, 0.115f), (0, 0.12f), (1.2f, 0.11f)], 7, 1, 2)), Plain, Forge.PaintWood(m.Wood));
        t.Add(Of(c => Forge.Turn(c, h, [(-0.55f, 0.122f), (0.55f, 0.134f)], 8, 1, 1)), Plain,
            Forge.PaintWrap(m.Wrap, m.Degree < 3 ? m.Wrap * 1.6f : m.Fitting));
        // Degree counts from 1 and must not exceed the number of outlines. The thickness factor
        // thins the head outwards, from 1.3 at the shaft to about 0.2 at x = 3.1. It would turn
        // negative beyond x = 3.7, so a wider outline needs another factor.
        t.Add(Of(c => Forge.Plate(c, Heads[m.Degree - 1], (p, y) => Place(p.X, p.Y, y * (1.3f - 0.35f * p.X)), 0.17f, 0.80f)), Steel, PaintHead(m));
        t.Add(Of(c =>
        {
            Forge.Turn(c, h, [(-at - 0.62f, 0.1f), (-at - 0.54f, 0.22f), (-at + 0.54f, 0.22f), (-at + 0.64f, 0.11f)]);
            Forge.Turn(c, h, [(1.1f, 0.1f), (1.2f, 0.2f), (1.42f, 0.17f), (1.5f + 0.2f * m.Rich, 0.01f)]);
            // From degree 3 a spike rises above the shaft, longer with Rich.
            if (m.Degree > 2) Forge.Turn(c, h, [(-top - 0.5f - 0.5f * m.Rich, 0.001f), (-top, 0.16f), (-top + 0.05f, 0.1f)], 6);
            // This block behind the shaft, at negative x, belongs to degree 3 alone.
            if (m.Degree == 3)
                Forge.Bar(c, [Place(-0.1f, 0), Place(-0.55f, 0), Place(-0.85f, 0)], _ => 0.44f, _ => 0.34f, Vector3.UnitY, 3);
            // One crest in the middle up to degree 5, then two at 0.28 above and below it, leaning
            // apart.
            foreach (float up in m.Degree < 6 ? new[] { 0f } : [0.28f, -0.28f])
                Fittings.Crest(c, m, Place(-0.12f, up), new(-fingers, 0, -up * 1.4f), new(0, 0, up < 0 ? 1 : -1), 1.5f, Vector3.UnitY);
        }), Rich, colour: m.Fitting);
        // One place on each face of the head, mirrored in y.
        t.Stones(m, 0.17f, Place(0.1f, 0, 0.22f), Place(0.1f, 0, -0.22f));
        return t.Done();
    }

    static SKBitmap PaintHead(Temper m)
    {
        using var f = new Fabric(256, 256);
        f.In(0, 0, 1, 1).Ground(m.Metal, m.Metal * 0.72f, 0.12f).Worn(m.Metal, 200, 0.3f)
            .Patch(0.80f, 0, 1, 1, Vector3.Lerp(m.Metal, Vector3.One, 0.6f), 0.85f, 0.03f);
        // Inlay builds up with the degree: one knot from 3, and from 5 two more, equally far from
        // the middle, with a line at 0.76 that stays clear of the bright strip starting at 0.80.
        if (m.Degree > 2) f.Knot(0.55f, 0.5f, 0.12f, m.Inlay);
        if (m.Degree > 4) f.Knot(0.66f, 0.32f, 0.08f, m.Inlay).Knot(0.66f, 0.68f, 0.08f, m.Inlay).Line(0.76f, 0.1f, 0.76f, 0.9f, m.Inlay, 1, 0.02f);
        return f.Map;
    }
}
