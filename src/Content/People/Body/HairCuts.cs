namespace Humans;

/// <summary>How hair is worn: long, combed back, swept or short.</summary>
public static partial class Hair
{
    static void Long(Cage cage, BodyShape shape)
    {
        // One half, mirrored. Each guide runs from the parting to the tip; the sheet lies between them.
        Vector3[][] back =
        [
            [
                S(0, 56, 0.09f), S(40, 52, 0.13f), S(74, 22, 0.09f), S(88, -12, 0.10f), new(0.98f, 16.1f, 0.28f), new(1.10f, 15.2f, 0.62f),
                new(1.16f, 14.2f, 1.06f), new(1.10f, 13.2f, 1.16f), new(0.98f, 12.5f, 1.12f)
            ],
            [
                S(0, 88, 0.13f), S(80, 62, 0.15f), S(112, 18, 0.13f), S(118, -16, 0.14f), new(0.92f, 16.0f, 0.82f), new(0.98f, 15.1f, 1.05f),
                new(0.98f, 14.1f, 1.30f), new(0.90f, 13.0f, 1.34f), new(0.78f, 11.9f, 1.24f)
            ],
            [
                S(180, 62, 0.12f), S(150, 42, 0.22f), S(150, 10, 0.22f), S(150, -20, 0.22f), new(0.52f, 15.9f, 1.16f), new(0.52f, 15.0f, 1.28f),
                new(0.52f, 14.0f, 1.42f), new(0.46f, 12.9f, 1.42f), new(0.38f, 11.6f, 1.30f)
            ],
            [
                S(180, 50, 0.12f), S(180, 28, 0.21f), S(180, 4, 0.22f), S(180, -20, 0.24f), new(0, 15.9f, 1.26f), new(0, 15.0f, 1.36f),
                new(0, 14.0f, 1.46f), new(0, 12.8f, 1.46f), new(0, 11.5f, 1.32f)
            ],
        ];
        Sheet(cage, OverClothes(Waved(Between(back, 12, 17), 0.04f, 0.18f), shape), Centre, 0.032f);
        // The front tress sweeps over the forehead's corner, frames the face and lies on the chest.
        Vector3[][] front =
        [
            [
                S(0, 38, 0.07f), S(11, 32, 0.12f), S(23, 24, 0.14f), S(37, 13, 0.125f), S(51, -5, 0.09f), new(0.71f, 16.35f, -0.56f),
                new(0.74f, 15.80f, -0.62f), new(0.68f, 14.8f, -1.06f), new(0.62f, 13.8f, -1.64f)
            ],
            [
                S(0, 57, 0.13f), S(26, 48, 0.165f), S(46, 30, 0.175f), S(63, 8, 0.14f), S(73, -16, 0.11f), new(0.92f, 16.30f, -0.22f),
                new(0.97f, 15.74f, -0.40f), new(0.94f, 14.75f, -1.00f), new(0.84f, 13.4f, -1.70f)
            ],
            [
                S(0, 70, 0.14f), S(46, 56, 0.155f), S(74, 28, 0.125f), S(88, 4, 0.12f), S(94, -18, 0.13f), new(0.96f, 16.20f, 0.06f),
                new(1.10f, 15.68f, -0.06f), new(1.14f, 14.75f, -0.80f), new(1.04f, 13.8f, -1.46f)
            ],
        ];
        Sheet(cage, OverClothes(Waved(Between(front, 7, 16), 0.03f, 0.26f), shape, back: false), Centre, 0.035f);
        cage.Mirror(false);
    }

    /// <summary>Gentle waves towards the tips, and tips of different length.</summary>
    static Vector3[][] Waved(Vector3[][] strands, float wave, float uneven)
    {
        for (int i = 0; i < strands.Length; i++) for (int j = 0; j < strands[i].Length; j++)
        {
            float t = j / (strands[i].Length - 1f), tip = t * t * t * t, s = i / (strands.Length - 1f), inner = i == strands.Length - 1 ? 0 : 1;
            strands[i][j] += new Vector3(wave * t * MathF.Sin(t * 11 + s * 4) * inner, uneven * tip * (i % 2 == 0 ? -0.5f : 1), 0);
        }
        return strands;
    }

    /// <summary>Combed from the hairline to the back of the crown.</summary>
    /// <param name="volume">How much it rises over the brow; nothing below a hat.</param>
    static void CombedBack(Cage cage, float volume, bool coversEars = false, Vector3? gathered = null)
    {
        const int points = 12;
        var sheet = new List<Vector3[]>();
        Vector3 knot = gathered ?? KnotPlace, whorl = OnSkull(knot, 0.07f + volume * 0.3f);
        // The hairline: over the brow, down to a short whisker, round the ear and along the nape.
        Vector3[] edge =
        [
            new(0, 33, 0), new(24, 32, 0), new(42, 20, 0), new(55, 11, 0), new(65, 4, 0), new(74, -1, 0), new(83, 0, 0), new(92, 3, 0),
            new(101, 0, 0), new(110, -9, 0), new(120, -22, 0), new(133, -36, 0), new(152, -46, 0), new(180, -51, 0)
        ];
        if (coversEars) edge = Array.ConvertAll(edge, p => p with { Y = p.Y - 34 * Curve.Bell((p.X - 88) / 22) });
        var line = Curve.Sample(edge, 27).Select(p => (p.X, p.Y));
        foreach (var (azimuth, height) in line)
        {
            var root = Direction(azimuth, height);
            float crown = Soft.Step(92, 38, azimuth);
            sheet.Add(Enumerable.Range(0, points).Select(j =>
            {
                if (j == points - 1) return whorl;
                float t = j / (points - 1f);
                var d = Vector3.Lerp(root, knot, t * 0.96f) + new Vector3(0, 0.65f * crown * t * (1 - t), 0);
                return OnSkull(d, (0.11f + volume * crown) * MathF.Pow(MathF.Sin(MathF.PI * MathF.Min(t * 0.88f + 0.01f, 1)), 0.55f));
            }).ToArray());
        }
        sheet[0] = sheet[0].Select(p => p with { X = 0 }).ToArray();
        sheet[^1] = sheet[^1].Select(p => p with { X = 0 }).ToArray();
        Sheet(cage, sheet.ToArray(), Centre, 0.022f, 0, 1.5f);
        cage.Mirror(false);
    }

    /// <summary>Combed back, with loose strands over the brow.</summary>
    static void Combed(Cage cage, HairStyle style)
    {
        CombedBack(cage, 0.13f);
        if (style is HairStyle.Bun or HairStyle.Loose) return;
        if (style == HairStyle.Braid)   // parted on one side, swept over the brow to the other
        {
            Lock(cage, [S(-28, 54, 0.10f), S(-4, 47, 0.20f), S(22, 35, 0.18f), S(44, 17, 0.13f), S(60, -6, 0.085f)], 0.25f, 0.07f, 9, 0.2f);
            Lock(cage, [S(-30, 60, 0.10f), S(2, 56, 0.20f), S(36, 42, 0.18f), S(58, 20, 0.12f), S(68, -2, 0.085f)], 0.25f, 0.07f, 9, 0.4f);
            Lock(cage, [S(-24, 56, 0.10f), S(-38, 40, 0.17f), S(-52, 18, 0.11f), S(-60, -8, 0.08f)], 0.18f, 0.06f, 8, 0.7f);
            return;
        }
        if (style == HairStyle.Swept)   // brushed up and over to one side
        {
            for (int i = 0; i < 5; i++)
            {
                float a = -34 + i * 17;
                Lock(cage, [
                    S(a, 34, 0.05f), S(a + 6, 46, 0.24f), S(a + 22, 58, 0.30f), S(a + 48, 58, 0.24f), S(a + 78, 44, 0.16f)
                ], 0.22f, 0.09f, 7, i * 0.17f);
            }
            return;
        }
        // Loose strands over the brow, different on both sides.
        Lock(cage, [S(-6, 60, 0.10f), S(0, 48, 0.17f), S(6, 39, 0.13f), S(9, 30, 0.05f)], 0.18f, 0.05f, 6, 0.2f);
        Lock(cage, [S(-10, 50, 0.08f), S(4, 44, 0.19f), S(20, 35, 0.17f), S(35, 19, 0.12f), S(45, 3, 0.085f)], 0.17f, 0.06f, 9, 0.3f);
        Lock(cage, [S(-4, 56, 0.10f), S(18, 48, 0.19f), S(40, 33, 0.16f), S(54, 14, 0.11f), S(60, -9, 0.075f)], 0.17f, 0.06f, 9, 0.5f);
        Lock(cage, [S(2, 54, 0.09f), S(-14, 45, 0.18f), S(-34, 32, 0.15f), S(-49, 12, 0.10f), S(-56, -10, 0.075f)], 0.17f, 0.06f, 9, 0.7f);
    }

    /// <summary>Short hair: thick pointed locks from the crown down to the nape and over the ears.</summary>
    static void Layers(Cage cage)
    {
        for (int layer = 0; layer < 2; layer++) for (int i = 0; i < 8 - layer; i++)
        {
            float a = 96 + (i + layer * 0.5f) * 168 / 7f,
                low = layer == 0 ? -44 + 36 * MathF.Pow(MathF.Abs(a - 180) / 94, 2) : -16 + 18 * MathF.Pow(MathF.Abs(a - 180) / 94, 2),
                above = 0.09f + 0.06f * layer;
            Lock(cage, [
                S(180 + (a - 180) * 0.4f, 66, above), S(180 + (a - 180) * 0.8f, 44, above + 0.07f), S(a, 18, above + 0.06f),
                S(a + (a < 180 ? 3 : -3), (18 + low) / 2, above + 0.03f), S(a + (a < 180 ? 6 : -6), low, above - 0.05f)
            ], 0.27f, 0.08f, 6, (i * 0.17f + layer * 0.4f) % 1);
        }
    }
}
