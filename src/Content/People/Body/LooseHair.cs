namespace Humans;

/// <summary>Cuts of single heroes: open hair of half length, cropped hair, knots on top and at the sides.</summary>
public static partial class Hair
{
    public static bool CoversEars(BodyShape shape) => shape.Female && shape.Style is (HairStyle.Long or HairStyle.Loose);

    static float LooseEnd(BodyShape shape) => shape.Female ? 15.95f : 15.25f;

    /// <summary>Hers is parted in the middle and cut at one height, his falls back from the brow behind the ears.</summary>
    static void Loose(Cage cage, BodyShape shape)
    {
        if (!shape.Female)
        {
            Combed(cage, HairStyle.Loose);
            ShortMane(cage, shape);
            return;
        }
        float end = LooseEnd(shape);
        Vector3[][] back =
        [
            [S(0, 56, 0.09f), S(40, 52, 0.13f), S(74, 22, 0.10f), S(88, -12, 0.12f), new(0.95f, 16.3f, 0.25f), new(0.89f, end, 0.30f)],
            [S(0, 88, 0.13f), S(80, 62, 0.15f), S(112, 18, 0.14f), S(118, -16, 0.15f), new(0.88f, 16.2f, 0.74f), new(0.82f, end - 0.04f, 0.78f)],
            [S(180, 62, 0.12f), S(150, 42, 0.22f), S(150, 10, 0.22f), S(150, -20, 0.22f), new(0.52f, 16.1f, 1.12f), new(0.52f, end - 0.08f, 1.06f)],
            [S(180, 50, 0.12f), S(180, 28, 0.21f), S(180, 4, 0.22f), S(180, -20, 0.24f), new(0, 16.1f, 1.22f), new(0, end - 0.1f, 1.14f)],
        ];
        Sheet(cage, OverClothes(Waved(Between(back, 12, 14), 0.03f, 0.10f), shape), Centre, 0.032f);
        Vector3[][] front =
        [
            [
                S(0, 38, 0.07f), S(11, 32, 0.12f), S(23, 24, 0.14f), S(37, 13, 0.125f), S(51, -5, 0.09f), new(0.72f, 16.40f, -0.54f),
                new(0.66f, end + 0.1f, -0.44f)
            ],
            [
                S(0, 57, 0.13f), S(26, 48, 0.165f), S(46, 30, 0.175f), S(63, 8, 0.14f), S(73, -16, 0.11f), new(0.91f, 16.35f, -0.22f),
                new(0.85f, end + 0.05f, -0.20f)
            ],
            [
                S(0, 70, 0.14f), S(46, 56, 0.155f), S(74, 28, 0.125f), S(88, 4, 0.12f), S(94, -18, 0.13f), new(0.96f, 16.30f, 0.10f),
                new(0.90f, end, 0.12f)
            ],
        ];
        Sheet(cage, Waved(Between(front, 7, 13), 0.03f, 0.12f), Centre, 0.035f);
        cage.Mirror(false);
    }

    /// <summary>What a hat leaves of loose hair.</summary>
    static void ShortMane(Cage cage, BodyShape shape)
    {
        float end = LooseEnd(shape);
        Vector3[][] guides =
        [
            // Turned in towards the neck: from in front one sees hair, not its dark inside
            [S(119, -10, 0), S(115, -30, -0.04f), new(0.60f, 16.2f, 0.42f), new(0.58f, end, 0.48f)],
            [S(121, -10, 0.03f), S(115, -30, 0.05f), new(0.87f, 16.2f, 0.50f), new(0.90f, end, 0.50f)],
            [S(150, -14, 0.03f), S(150, -34, 0.05f), new(0.52f, 16.1f, 1.10f), new(0.52f, end - 0.06f, 1.14f)],
            [S(180, -14, 0.03f), S(180, -34, 0.05f), new(0, 16.1f, 1.18f), new(0, end - 0.1f, 1.22f)],
        ];
        Sheet(cage, OverClothes(Waved(Between(guides, 12, 8), 0.03f, 0.10f), shape), Centre, 0.04f);
        cage.Mirror(false);
    }

    /// <summary>Cut close; only over the brow the ends stand.</summary>
    static void Cropped(Cage cage)
    {
        CombedBack(cage, 0.04f);
        for (int i = 0; i < 10; i++)
        {
            float a = -52 + i * 10, uneven = 5 * MathF.Sin(i * 2.3f), low = 28 - 0.004f * a * a + uneven * 0.5f;
            Lock(cage, [
                S(a - 4, 60 + uneven, 0.09f), S(a, 48, 0.16f), S(a + 3, (48 + low) / 2, 0.15f), S(a + 7 + uneven * 0.6f, low, 0.055f)
            ], 0.18f, 0.05f, 6, i * 0.17f % 1);
        }
    }

    /// <summary>All of it drawn up into a knot that is seen from in front.</summary>
    static void Topknot(Cage cage)
    {
        var top = Direction(180, 76);
        CombedBack(cage, 0.05f, gathered: top);
        Knot(cage, OnSkull(top, 0.24f), 0.33f);
    }

    /// <summary>A knot over each ear, and a fringe.</summary>
    static void TwinBuns(Cage cage)
    {
        Fringed(cage);
        foreach (int side in new[] { 1, -1 }) Knot(cage, OnSkull(Direction(side * 112, 44), 0.24f), 0.40f);
    }

    static void Fringed(Cage cage)
    {
        CombedBack(cage, 0.10f);
        Sheet(cage, [.. Enumerable.Range(0, 15).Select(i =>
        {
            float a = -56 + i * 8, uneven = i % 2 * 1.5f;
            return Curve.Sample([
                S(a * 0.3f, 68, 0.10f), S(a * 0.62f, 54, 0.21f), S(a * 0.86f, 38, 0.20f), S(a, 25, 0.15f),
                S(a * 1.04f, 14 - 0.003f * a * a + uneven, 0.09f)
            ], 9);
        })], Centre, 0.016f);
    }
}
