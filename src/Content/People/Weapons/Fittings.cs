namespace Humans;

/// <summary>Guards, spikes and stones of each degree: the outline by which one knows it from afar.</summary>
static class Fittings
{
    static readonly int[] Both = [1, -1];

    /// <summary>The arms of each guard on one side: out and towards the point, then how broad they begin and end.</summary>
    static readonly (Vector2[] Line, float Broad, float End)[][] Arms =
    [
        [([new(0, 0), new(0.38f, 0)], 0.24f, 0.24f)],
        [([new(0, 0), new(0.36f, 0), new(0.72f, 0.02f)], 0.24f, 0.32f)],
        [([new(0, 0), new(0.45f, -0.02f), new(0.76f, 0.06f), new(0.86f, 0.30f)], 0.26f, 0.24f)],
        [([new(0, 0.05f), new(0.48f, 0.04f), new(0.80f, -0.16f), new(0.80f, -0.50f)], 0.32f, 0.24f)],
        [([new(0, 0), new(0.42f, -0.04f), new(0.90f, 0.18f), new(0.94f, 0.84f)], 0.40f, 0.06f)],
        [
            ([new(0, 0), new(0.46f, 0.06f), new(0.68f, 0.44f), new(1.28f, 0.86f)], 0.40f, 0.05f),
            ([new(0.3f, 0), new(0.78f, -0.1f), new(1.2f, -0.34f)], 0.30f, 0.04f)
        ],
        [
            ([new(0.18f, 0), new(0.44f, 0.36f), new(0.42f, 0.92f)], 0.36f, 0.04f), ([new(0, 0), new(0.66f, 0.16f), new(1.34f, 0.44f)], 0.40f, 0.04f),
            ([new(0.2f, -0.04f), new(0.68f, -0.18f), new(1.06f, -0.46f)], 0.30f, 0.04f)
        ],
        [
            ([new(0.16f, 0), new(0.32f, 0.5f), new(0.28f, 1.1f)], 0.36f, 0.05f), ([new(0.1f, 0), new(0.66f, 0.38f), new(1.32f, 1.02f)], 0.40f, 0.06f),
            ([new(0, 0), new(0.84f, 0.12f), new(1.58f, 0.40f)], 0.38f, 0.06f),
            ([new(0.2f, -0.05f), new(0.74f, -0.16f), new(1.2f, -0.22f)], 0.30f, 0.05f)
        ],
    ];

    /// <summary>A guard across the handle, with a collar in its middle.</summary>
    public static void Guard(Cage c, Vector2 handle, float z, Temper m, float size = 1, float thick = 0.24f)
    {
        foreach (var (line, broad, end) in Arms[m.Degree - 1]) foreach (int s in Both)
            Forge.Bar(c, [.. line.Select(p => new Vector3(handle.X + s * p.X * size, handle.Y, z - p.Y * size))],
                t => (broad + (end - broad) * t) * size, t => thick * (1 - (end < 0.1f ? 0.7f : 0.2f) * t), Vector3.UnitY, m.Degree < 3 ? 3 : 6,
                slim: end < 0.1f);
        Forge.Turn(c, handle, [(z - 0.2f, 0.08f), (z - 0.13f, 0.25f * size), (z + 0.11f, 0.25f * size), (z + 0.17f, 0.1f)], 8, 0.85f);
    }

    /// <summary>
    /// What stands off a head, a limb or a rim from the fourth degree on: a spike, a thorn, a horn, a flame, at last three feathers.
    /// </summary>
    public static void Crest(Cage c, Temper m, Vector3 root, Vector3 way, Vector3 side, float size, Vector3 flat)
    {
        if (m.Degree < 4) return;
        float reach = m.Degree == 4 ? 0.6f : 0.75f + 0.08f * (m.Degree - 5);
        int feathers = m.Degree == 8 ? 3 : m.Degree == 7 ? 2 : 1;
        for (int i = 0; i < feathers; i++)
        {
            float far = size * reach * (1 - 0.22f * i), bent = (m.Degree < 6 ? 0 : 0.34f) + 0.42f * i;
            Forge.Bar(c, [root, root + (way * 0.5f + side * 0.1f * i) * far, root + (way + side * bent) * far], t => size * 0.34f * (1.02f - t),
                t => size * 0.2f * (1.05f - t), flat, 4, slim: true);
        }
    }

    /// <summary>Cut stones, which shine by themselves from the fifth degree on; the first two have none.</summary>
    public static void Stones(this Thing t, Temper m, float size, params Vector3[] places)
    {
        if (m.Stone == default) return;
        t.Add(Smithy.Of(c =>
        {
            foreach (var place in places) Forge.Gem(c, place, size * (0.85f + 0.3f * m.Rich), 1.1f);
        }), m.Degree < 5 ? Smithy.Plain : Smithy.Glow(m.Stone, 0.5f), colour: m.Stone);
    }
}
