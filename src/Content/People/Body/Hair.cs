/*
 * Turns a hair style into model parts. Dress lets the cut for the style fill one cage, then adds
 * ornament, beard and hair as parts of their own. Cuts describe hair by guide points, set on an
 * egg-shaped skull with S or given freely below it; Between fills the space between guides with
 * strands, OverClothes lifts hanging ones off the body, and Sheet makes them a ridged surface,
 * while Lock builds a single thick strand. Weight ties the points of both to the joints, and Paint
 * draws the picture they wear.
 */
namespace Humans;

/// <summary>Hair as sheets of combed strands with ridges, and single thick locks on top.</summary>
public static partial class Hair
{
    static readonly Vector3 Centre = new(0, 17.36f, 0.07f), Reach = new(0.80f, 1.11f, 1.04f);   // the skull as an egg
    static readonly float[] Head = Rig.Only(Joint.Head);

    static Vector3 OnSkull(Vector3 direction, float above)
    {
        var d = Vector3.Normalize(direction);
        // Behind, the skull has corners that the egg has not
        float azimuth = MathF.Atan2(MathF.Abs(d.X), -d.Z) * 180 / MathF.PI, corner = Curve.Bell((azimuth - 140) / 26) * Soft.Step(-0.5f, 0.35f, d.Y);
        // d / Reach is the normal of the egg, so above is measured square to the surface and not
        // along the ray from the centre. The extra for the corners fades near the top, where the
        // azimuth loses its meaning.
        return Centre + d * Reach + Vector3.Normalize(d / Reach) * (above + 0.07f * corner * Soft.Step(1, 0.8f, d.Y));
    }

    /// <summary>
    /// Azimuth 0 looks ahead along -Z, 90 to positive X and 180 back; height 90 is straight up. The
    /// result has length 1.
    /// </summary>
    static Vector3 Direction(float azimuth, float height)
    {
        float a = azimuth * MathF.PI / 180, h = height * MathF.PI / 180;
        return new(MathF.Sin(a) * MathF.Cos(h), MathF.Sin(h), -MathF.Cos(a) * MathF.Cos(h));
    }

    /// <summary>Hair that falls below the head follows the neck, and on the back whatever is worn there.</summary>
    static float[] Weight(Vector3 p) => p.Y > 16.3f ? Head
        : Rig.Blend((Head, Soft.Step(14.6f, 16.3f, p.Y)), (BodyShape.TrunkWeights(MathF.Min(p.Y, 14.6f)), 1 - Soft.Step(14.6f, 16.3f, p.Y)));

    /// <summary>Lays strands over the thickest plates and mantles that somebody may wear on the back, or on the chest.</summary>
    static Vector3[][] OverClothes(Vector3[][] strands, BodyShape shape, bool back = true)
    {
        foreach (var strand in strands) for (int j = 0; j < strand.Length; j++)
        {
            var p = strand[j];
            // The height is clamped to the part of the trunk that carries clothes, so longer tips
            // keep the depth found at 12.6. The pull towards that depth starts at 15.8 and is
            // complete at 15, which avoids a step at the neck.
            float off = 0.44f + 0.22f * Soft.Step(13, 13.7f, p.Y),
                least = Tailor.OnTrunk(shape, MathF.Max(p.X, 0.01f), Math.Clamp(p.Y, 12.6f, 14.7f), off, back).Z,
                z = float.Lerp(p.Z, least, Soft.Step(15.8f, 15, p.Y));
            // Back is positive Z, so the larger value wins there and the smaller one on the chest:
            // strands are only pushed away from the body, never into it. The arrays are changed in
            // place.
            if (p.Y < 15.8f) strand[j].Z = back ? MathF.Max(p.Z, z) : MathF.Min(p.Z, z);
        }
        return strands;
    }

    public static void Dress(List<Part> parts, BodyShape shape)
    {
        var cage = new Cage();
        switch (shape.Style)
        {
            case HairStyle.Long: Long(cage, shape); break;
            case HairStyle.Loose: Loose(cage, shape); break;
            case HairStyle.Cropped: Cropped(cage); break;
            case HairStyle.Topknot: Topknot(cage); break;
            case HairStyle.TwinBuns: TwinBuns(cage); break;
            case HairStyle.Bald: break;
            // Tied, Braid, Bun and the remaining short styles share the combed base; only what
            // follows it differs.
            default:
                Combed(cage, shape.Style);
                if (shape.Style == HairStyle.Tied) Tail(cage, shape.Female ? 3.6f : 2.5f);
                else if (shape.Style == HairStyle.Braid) Braid(cage);
                else if (shape.Style == HairStyle.Bun) Knot(cage, OnSkull(KnotPlace, 0.20f), 0.46f);
                else Layers(cage);
                break;
        }
        // This comes after the switch because the ornament is handed the cage already filled with
        // hair.
        if (shape.Ornament is { } gold)
            parts.Add(Part.From("ornament", Ornament(cage, shape.Style), new Look(0.6f, 0.7f, 0.1f, 0.1f, TwoSided: true),
                colour: (_, _, tag) => tag == 1 ? new(0.62f, 0.10f, 0.10f) : gold));
        if (shape.Beard > 0)
            parts.Add(Part.From("beard", Beard(new FacePoints(shape.Face), shape.Beard, shape.Face.BeardReach / FaceShape.EarToEar),
                new Look(0.1f, 0, 0.35f, 0.03f, TwoSided: true),
                Paint(shape.Face.Hair * 0.8f)));
        // A bald head may still have an ornament or a beard, so the return waits until here.
        if (shape.Style == HairStyle.Bald) return;
        parts.Add(Part.From("hair", cage, new Look(0.26f, 0, 0.3f, 0.03f, TwoSided: true), Paint(shape.Face.Hair)));
        // This means the hair just added; no other part may be added in between.
        parts[^1].LeastLight = 0.75f;
    }

    /// <summary>A sheet of strands: each strand is a line of points from root to tip; ridges make it look like combed locks.</summary>
    static void Sheet(Cage cage, Vector3[][] strands, Vector3 inside, float ridge, float rootV = 0, float repeat = 1)
    {
        // The first strand sets the number of points, so all strands need the same length. It
        // takes two strands to make a face.
        int n = strands.Length, m = strands[0].Length;
        int[]? before = null;
        for (int i = 0; i < n; i++)
        {
            int[] line = new int[m];
            for (int j = 0; j < m; j++)
            {
                var p = strands[i][j];
                // Below the inner point its height follows the strand, so hanging hair is pushed
                // out level and not downwards.
                var outward = Vector3.Normalize(p - inside with { Y = MathF.Min(p.Y, inside.Y) });
                float t = j / (m - 1f);
                // Even strands rise and odd ones sink by 0.6 as much. The ridge starts at about
                // 0.22 of its height, is full a third of the way down and stays near 0.31 from two
                // thirds to the tip.
                p += outward * (ridge * (i % 2 == 0 ? 1 : -0.6f) * MathF.Sin(MathF.PI * MathF.Min(t * 1.4f + 0.08f, 1) * 0.9f));
                line[j] = cage.Add(p, Weight(p));
            }
            if (before != null) cage.Loft(before, line, false, 0, (i - 1f) / (n - 1) * repeat, i / (n - 1f) * repeat, rootV, 1);
            before = line;
        }
    }

    /// <summary>A thick lock along a line; flat towards the head, ridged outside.</summary>
    static void Lock(Cage cage, Vector3[] guide, float width, float thick, int steps = 8, float place = 0, Vector3? inside = null)
    {
        int[]? before = null;
        var line = Curve.Sample(guide, steps);
        var core = inside ?? Centre;
        for (int i = 0; i < steps; i++)
        {
            // Width and thickness start at 0.48, reach about 0.88 a quarter of the way along and
            // end at 0.03, a point that still has some breadth.
            float t = i / (steps - 1f), size = MathF.Min(1, 0.45f + t * 2.2f) * MathF.Pow(1 - t, 0.55f) + 0.03f;
            var along = Vector3.Normalize(line[Math.Min(i + 1, steps - 1)] - line[Math.Max(i - 1, 0)]);
            var outward = line[i] - core with { Y = MathF.Min(line[i].Y, core.Y) };
            // Taking out the share along the lock leaves outward square to it, so side comes out
            // with length 1.
            outward = Vector3.Normalize(outward - along * Vector3.Dot(outward, along));
            var side = Vector3.Cross(along, outward);
            var w = Weight(line[i]);
            int[] ring =
            [
                cage.Add(line[i] - side * (width * size), w), cage.Add(line[i] + outward * (thick * size) - side * (width * size * 0.35f), w),
                cage.Add(line[i] + outward * (thick * size) + side * (width * size * 0.35f), w), cage.Add(line[i] + side * (width * size), w)
            ];
            if (before != null) for (int k = 0; k < 3; k++)   // the side towards the head stays open
            {
                int n = k + 1;
                float u0 = place + k * 0.08f, u1 = place + (k + 1) * 0.08f, v0 = (i - 1f) / (steps - 1), v1 = t;
                // Each of the three faces takes a band of 0.08 of the picture, starting at place;
                // different places keep neighbouring locks from looking alike.
                cage.Faces.Add(new([before[k], ring[k], ring[n], before[n]], [new(v0, u0), new(v1, u0), new(v1, u1), new(v0, u1)], 0));
            }
            before = ring;
        }
    }

    /// <summary>
    /// For example, S(0, 0, 0.1) lies in the middle in front, near z = 0.07 - 1.04 - 0.1 = -1.07.
    /// </summary>
    public static Vector3 S(float azimuth, float height, float above) => OnSkull(Direction(azimuth, height), above);

    /// <summary>Strands between two guide lines (three or more for a curved sheet).</summary>
    static Vector3[][] Between(Vector3[][] guides, int strands, int points) =>
        // More points on the round of the head
        Enumerable.Range(0, strands).Select(i => Rounded(Curve.Sample(Enumerable.Range(0, guides[0].Length)
        .Select(j => Curve.At(guides.Select(g => g[j]).ToArray(), i / (strands - 1f))).ToArray(), points, 1.6f))).ToArray();

    /// <summary>Keeps strands from cutting corners over the skull.</summary>
    static Vector3[] Rounded(Vector3[] line)
    {
        for (int j = 0; j < line.Length; j++)
        {
            // Strands run from root to tip, so the first point below the skull ends the work and
            // the rest hangs free.
            if (line[j].Y < 17.2f) break;
            var q = (line[j] - Centre) / Reach;
            // A length of 1 is the egg's surface. The root must reach 1.10 and points from the
            // fourth on 1.18, so one at 1.0 is moved out by that factor; points farther out stay.
            float r = q.Length(), want = 1.10f + 0.08f * Soft.Step(0, 3, j);
            if (r < want) line[j] = Centre + q * (want / r) * Reach;
        }
        return line;
    }

    /// <summary>Strands run along u; every row of the picture is another strand.</summary>
    static SKBitmap Paint(Vector3 colour, int size = 256)
    {
        var map = new SKBitmap(size, size);
        using var c = new SKCanvas(map);
        using var p = new SKPaint { IsAntialias = true };
        // The fixed seed gives the same strands on every call.
        var random = new Random(5);
        p.Shader = SKShader.CreateLinearGradient(new(0, 0), new(size, 0), [
            Brush.Colour(colour * 0.75f), Brush.Colour(colour * 1.25f), Brush.Colour(colour * 1.0f), Brush.Colour(colour * 1.35f)
        ], [0, 0.3f, 0.55f, 1], SKShaderTileMode.Clamp);
        c.DrawRect(0, 0, size, size, p);
        p.Shader = null;
        p.Style = SKPaintStyle.Stroke;
        for (int i = 0; i < 900; i++)
        {
            // Some strokes start left of the picture, so the root edge is covered too.
            float y = random.NextSingle() * size, x = (random.NextSingle() * 1.2f - 0.2f) * size, l = size * (0.25f + random.NextSingle() * 0.5f);
            bool light = random.NextSingle() < 0.5f;
            p.StrokeWidth = 0.5f + random.NextSingle() * 1.4f;
            p.Color = Brush.Colour(light ? Vector3.Lerp(colour * 1.8f, new(0.5f, 0.38f, 0.28f), 0.15f) : colour * 0.5f,
                0.08f + random.NextSingle() * 0.14f);
            c.DrawLine(x, y, x + l, y + random.NextSingle() * 3 - 1.5f, p);
        }
        // The bright ring that lies round the crown of healthy hair, broken up by the strands.
        p.BlendMode = SKBlendMode.Plus;
        for (int i = 0; i < 260; i++)
        {
            float y = random.NextSingle() * size, x = size * (0.13f + random.NextSingle() * 0.07f), l = size * (0.05f + random.NextSingle() * 0.09f);
            p.StrokeWidth = 1 + random.NextSingle() * 2;
            p.Color = Brush.Colour(Vector3.Lerp(colour * 1.6f, new(0.55f, 0.45f, 0.36f), 0.35f), 0.10f);
            c.DrawLine(x, y, x + l, y, p);
            // With additive blending the second, shorter stroke brightens the middle and leaves
            // the ends soft.
            c.DrawLine(x + l * 0.25f, y, x + l * 0.75f, y, p);
        }
        return map;
    }
}
