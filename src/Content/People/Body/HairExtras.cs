/*
 * Builds beards, tails, plaits, knots and their ornaments, and the hair that is still seen below a
 * hat. The builders add points and faces to a Cage, largely by way of Lock, Sheet and Loft.
 * FallFromUnderHat calls Tresses, which picks a builder by hair style, lets BelowRim add the
 * flattened haircut, and only then turns the cage into a Part and fits it to the size of the head.
 * Until that last step the places are in the measures of one common head. Where a builder lays out
 * one half only, Mirror has to come after the last piece.
 */
namespace Humans;

/// <summary>Tails, plaits, knots, pins and beards.</summary>
public static partial class Hair
{
    /// <summary>The part that falls from under a hat.</summary>
    public const string Fallen = "tresses";

    /// <summary>A beard is one combed sheet that grows along the jaw, with a moustache over it.</summary>
    /// <param name="reach">1 from ear to ear, less for the chin alone.</param>
    public static Cage Beard(FacePoints face, float length, float reach = 1)
    {
        var cage = new Cage();
        // An odd count puts a strand in the middle: i = 9 gives q = 0, and since the sign of 0 is
        // 0 its points on the face get x = 0.
        const int strands = 19;
        var sheet = new List<Vector3[]>();
        Vector3 core = new(0, 16.45f, -0.15f);
        for (int i = 0; i < strands; i++)
        {
            // q runs from -1 to 1 across the face, and its square shortens the strands toward the
            // sides. With length 1 the outermost is 0.20 long and the middle one, being odd, 0.93;
            // that factor on every other strand keeps the lower edge uneven.
            float q = i / (strands - 1f) * 2 - 1, b = q * q, l = length * (1 - 0.80f * b) * (i % 2 == 0 ? 1 : 0.93f);
            Vector3 On(Vector3[] row, float up, float off)
            {
                // The row describes one half of the face, so the size of q finds the place on it
                // and the sign of q, below, chooses the side.
                var p = Curve.At(row[..6], MathF.Abs(q) * 0.96f * reach);
                p = p with { X = p.X * MathF.Sign(q) };
                // Moved away from core so that the sheet stands off the skin: by 0.01 at the root,
                // 0.10 on the cheek and 0.15 at the jaw.
                return p + Vector3.Normalize(p - core) * off + new Vector3(0, up, 0);
            }
            Vector3 root = On(face.Dent, 0.07f + 0.22f * b * b, 0.01f), cheek = On(face.Chin, 0.04f, 0.10f), jaw = On(face.Jaw, 0.0f, 0.15f);
            float narrow = 1 - 0.5f * Soft.Step(0, 1.4f, l);
            sheet.Add([
                root, cheek, jaw, new(jaw.X * (0.5f + narrow / 2), jaw.Y - 0.35f * l, jaw.Z * 0.98f - 0.03f),
                new(jaw.X * narrow, jaw.Y - 0.72f * l, jaw.Z * 0.92f + 0.02f), new(jaw.X * narrow * 0.72f, jaw.Y - l, jaw.Z * 0.84f + 0.10f)
            ]);
        }
        Sheet(cage, sheet.ToArray(), core, 0.035f, 0.4f, 1.5f);
        // Both halves of the moustache start from the same point on x = 0, and s turns the rest to
        // either side. Only the tip depends on the beard: it sinks by 0.1 for each unit of length.
        foreach (int s in new[] { 1, -1 })
            Lock(cage, [
                new(0, 16.74f, -1.02f), new(s * 0.13f, 16.72f, -1.00f), new(s * 0.27f, 16.60f, -0.92f), new(s * 0.36f, 16.28f - 0.1f * length, -0.90f)
            ], 0.085f, 0.05f, 6, 0.4f, core);
        return cage;
    }

    /// <summary>Strands before and behind the ears that stay when a hat hides the rest.</summary>
    public static Cage Strands()
    {
        var cage = new Cage();
        Lock(cage, [S(62, 18, 0.03f), S(66, 4, 0.04f), S(72, -12, 0.03f), S(80, -28, 0.01f)], 0.13f, 0.04f, 6);
        Lock(cage, [S(88, 10, 0.03f), S(90, -6, 0.05f), S(96, -24, 0.04f), S(106, -40, 0.01f)], 0.24f, 0.06f, 6);
        // Mirror works on the whole cage, so both locks must be in it by now.
        cage.Mirror(false);
        return cage;
    }

    /// <summary>
    /// Tail and Ornament both lift this place by 0.14 to find the tie. Change the lift in one and
    /// the ribbon no longer sits on the tail.
    /// </summary>
    static readonly Vector3 KnotPlace = Direction(180, 38);

    static void Tail(Cage cage, float length)
    {
        Vector3 tie = OnSkull(KnotPlace, 0.14f);
        for (int i = 0; i < 6; i++)
        {
            // Six locks stand 60 degrees apart round the tie. i % 3 lengthens them by 0, 0.25 and
            // 0.5 in turn, so that the tail does not end in a straight cut.
            float a = i * MathF.Tau / 6 + 0.3f, x = MathF.Cos(a), y = MathF.Sin(a), l = length + 0.25f * (i % 3);
            Lock(cage, [
                tie + new Vector3(x * 0.09f, y * 0.09f, -0.08f), tie + new Vector3(x * 0.18f, 0.14f + y * 0.16f, 0.22f),
                tie + new Vector3(x * 0.25f, -0.22f + y * 0.14f, 0.44f), tie + new Vector3(x * 0.27f, -l * 0.45f, 0.40f + 0.12f * y),
                tie + new Vector3(x * 0.20f, -l * 0.8f, 0.22f + 0.08f * y), tie + new Vector3(x * 0.08f, -l, 0.26f)
            ], 0.22f, 0.14f, 9, i * 0.13f, tie + new Vector3(0, 0, 0.2f));
        }
    }

    /// <summary>Leaves room for the hair of whoever wears the hat: the game takes all other hair away below one.</summary>
    public static void FallFromUnderHat(this Wear w)
    {
        // Set before the hair is made, so it holds for a bald wearer too, for whom Tresses gives
        // null and no part is added.
        w.LetsHairFall = true;
        if (Tresses(w.Shape) is { } hair) w.Parts.Add(hair);
    }

    /// <summary>What a hat or helmet leaves to be seen of somebody's hair: at the temples and in the nape, and what falls from there.</summary>
    public static Part? Tresses(BodyShape shape)
    {
        if (shape.Style == HairStyle.Bald) return null;
        var cage = new Cage();
        // Styles not named in this chain have nothing that falls and get only what BelowRim adds.
        // Mane mirrors the cage it is given, so it needs the cage still empty.
        if (shape.Style == HairStyle.Long) Mane(cage, shape);
        else if (shape.Style == HairStyle.Loose) ShortMane(cage, shape);
        else if (shape.Style == HairStyle.Tied) LowTail(cage, shape.Female ? 3.3f : 2.2f);
        else if (shape.Style == HairStyle.Braid) Braid(cage, isUnderHat: true);
        BelowRim(cage, shape);
        var part = Part.From(Fallen, cage, new Look(0.26f, 0, 0.3f, 0.03f, TwoSided: true), Paint(shape.Face.Hair));
        // Comes last because every builder above works with fixed heights such as 16.2; fitting
        // the finished points moves fall, temples and nape together.
        for (int i = 0; i < part.Points.Length; i++) part.Points[i] = FaceRule.Fit(part.Points[i], shape.HeadSize);
        (part.Slot, part.LeastLight) = (Slot.Head, 0.75f);
        return part;
    }

    /// <summary>
    /// The wearer's own haircut, pressed flat by the hat: its ends lie on brow and temples, and short hair ends below the rim in the nape.
    /// </summary>
    static void BelowRim(Cage cage, BodyShape shape)
    {
        var hair = new Cage();
        // Covered ears are asked about first and override the style; Combed takes the styles that
        // no earlier branch has claimed.
        if (CoversEars(shape)) CombedBack(hair, 0, coversEars: true);
        else if (shape.Style == HairStyle.Cropped) Cropped(hair);
        else if (shape.Style == HairStyle.TwinBuns) Fringed(hair);
        else Combed(hair, shape.Style);
        for (int i = 0; i < hair.Points.Count; i++) hair.Points[i] = Pressed(hair.Points[i]);
        // Tested after the pressing, on the heights the points end up with. A face goes only if
        // all its corners lie above 18.05, so one that crosses this height stays whole. The points
        // remain in the list, which keeps the corner numbers of the other faces valid.
        hair.Faces.RemoveAll(f => f.Corners.All(c => hair.Points[c].Y > 18.05f));   // no hat leaves the crown bare

        // A cage of its own, so that Mirror below doubles these ends and not the haircut or the
        // fall.
        var ends = new Cage();
        Lock(ends, [S(22, 40, 0.05f), S(38, 27, 0.09f), S(48, 10, 0.08f), S(54, shape.Female ? -18 : -6, 0.04f)], 0.17f, 0.05f, 7, 0.6f);
        if (shape.Style is HairStyle.Short or HairStyle.Swept or HairStyle.Cropped or HairStyle.Topknot or HairStyle.Bun or HairStyle.TwinBuns)
        {
            // Guides for one half, from behind the ear to the middle of the nape. The last ends at
            // x = 0, where the mirrored half meets it.
            Vector3[][] nape =
            [
                [S(112, -14, 0.02f), S(114, -34, 0.04f), new(0.62f, 16.42f, 0.47f)],
                [S(145, -20, 0.03f), S(147, -44, 0.05f), new(0.44f, 16.17f, 0.75f)],
                [S(180, -20, 0.03f), S(180, -48, 0.05f), new(0, 16.07f, 0.85f)]
            ];
            Sheet(ends, Waved(Between(nape, 10, 6), 0, 0.05f), Centre, 0.03f, 0.3f);
        }
        ends.Mirror(false);
        cage.Weld(hair, []);
        cage.Weld(ends, []);

        static Vector3 Pressed(Vector3 p)
        {
            const float Room = 0.12f;   // below the thinnest cap
            var d = (p - Centre) / Reach;
            // How far p stands out beyond the skull, negative inside it. With p 1.2 from Centre
            // and d 1.25 long this is 0.30, which is 0.18 over Room, so p is drawn in to 1.02
            // along the same line. For p at Centre it is 0, and the division below is not reached.
            float above = (d.Length() - 1) * (p - Centre).Length();
            return above > Room ? Centre + (p - Centre) * (1 - (above - Room) / (p - Centre).Length()) : p;
        }
    }

    /// <summary>Long hair over the back.</summary>
    static void Mane(Cage cage, BodyShape shape)
    {
        // One half of the mane, from the side to the middle of the back. Each guide has seven
        // points at nearly matching heights, and the ends drop from 12.5 to 12.1 toward the
        // middle.
        Vector3[][] guides =
        [
            [
                S(122, -14, 0.02f), S(122, -32, 0.04f), new(0.80f, 16.0f, 0.82f), new(0.90f, 15.1f, 1.16f), new(0.90f, 14.1f, 1.44f),
                new(0.82f, 13.2f, 1.50f), new(0.68f, 12.5f, 1.50f)
            ],
            [
                S(150, -14, 0.03f), S(150, -34, 0.05f), new(0.50f, 15.9f, 1.14f), new(0.50f, 15.0f, 1.36f), new(0.50f, 14.0f, 1.54f),
                new(0.44f, 13.1f, 1.58f), new(0.34f, 12.25f, 1.56f)
            ],
            [
                S(180, -14, 0.03f), S(180, -34, 0.05f), new(0, 15.9f, 1.22f), new(0, 15.0f, 1.42f), new(0, 14.0f, 1.57f), new(0, 13.0f, 1.62f),
                new(0, 12.1f, 1.60f)
            ],
        ];
        // OverClothes takes the strands after Between and Waved, so it works on the waves as they
        // will be seen.
        Sheet(cage, OverClothes(Waved(Between(guides, 9, 12), 0.04f, 0.16f), shape), Centre, 0.05f);
        cage.Mirror(false);
    }

    /// <summary>A tail that is tied in the nape, under the rim of the hat.</summary>
    static void LowTail(Cage cage, float length)
    {
        for (int i = 0; i < 6; i++)
        {
            // Only the last three points of a lock depend on l. The fourth lies at 16.2 - 0.45 * l
            // and must stay below the third at 15.7, so l has to exceed about 1.1 or the lock
            // doubles back; a length of 2.2 gives 15.21.
            float a = i * MathF.Tau / 6 + 0.3f, x = MathF.Cos(a), y = MathF.Sin(a), l = length + 0.2f * (i % 3);
            Lock(cage, [
                new(x * 0.06f, 16.7f, 0.78f), new(x * 0.12f, 16.2f, 0.88f + y * 0.05f), new(x * 0.22f, 15.7f, 1.12f + y * 0.10f),
                new(x * 0.25f, 16.2f - l * 0.45f, 1.40f + y * 0.09f), new(x * 0.18f, 16.2f - l * 0.8f, 1.56f + y * 0.06f),
                new(x * 0.07f, 16.2f - l, 1.60f)
            ], 0.20f, 0.13f, 10, i * 0.13f, new(0, 15.5f, 0.9f));
        }
    }

    /// <summary>A round twisted knot of hair.</summary>
    static void Knot(Cage cage, Vector3 at, float size)
    {
        // axis points out of the head through the knot. It must not run along x, or the cross
        // product is zero and cannot be normalized.
        Vector3 axis = Vector3.Normalize(at - Centre), side = Vector3.UnitX, fore = Vector3.Normalize(Vector3.Cross(side, axis));
        int[]? before = null;
        const int around = 14;
        for (int r = 0; r < 6; r++)
        {
            // The rings climb from -45 to 90 degrees. At 90 the cosine is zero or a hair below it,
            // and Max holds it at 0, so the last ring shrinks to one point and closes the knot.
            float b = (-0.5f + r / 5f * 1.5f) * MathF.PI / 2;
            int[] ring = Enumerable.Range(0, around).Select(k =>
            {
                // Points lie by turns at 0.92 and 1.08 of the radius, which makes ridges; the turn
                // of 0.3 per ring winds them into a twist. An even count around keeps the change
                // unbroken where the ring closes.
                float a = k * MathF.Tau / around + r * 0.3f, s = 1 + 0.08f * (k % 2 * 2 - 1);
                return cage.Add(at + (side * MathF.Sin(a) - fore * MathF.Cos(a)) * (size * MathF.Max(0, MathF.Cos(b)) * s)
                    + axis * (MathF.Sin(b) * size * 0.75f), Head);
            }).ToArray();
            if (before != null) cage.Loft(before, ring, true, 0, r * 0.1f, r * 0.1f + 0.1f);
            before = ring;
        }
    }

    /// <summary>A plait that comes from the nape over the left shoulder.</summary>
    static void Braid(Cage cage, bool isUnderHat = false)
    {
        // Only the first two points differ under a hat: the plait then starts at 16.5 instead of
        // 17.0, nearer the neck.
        Vector3[] way =
        [
            isUnderHat ? new(0.05f, 16.5f, 0.68f) : new(0.02f, 17.0f, 1.02f), isUnderHat ? new(0.28f, 15.95f, 0.88f) : new(0.30f, 16.1f, 0.95f),
            new(0.84f, 15.45f, 0.55f), new(1.00f, 15.28f, -0.15f), new(0.90f, 14.6f, -1.02f),
            new(0.82f, 13.6f, -1.55f), new(0.78f, 12.6f, -1.55f), new(0.78f, 11.7f, -1.36f)
        ];
        const int steps = 27, around = 7;
        int[]? before = null;
        for (int i = 0; i < steps; i++)
        {
            // swell makes thick and thin rings follow each other like the links of a plait, while
            // r tapers: 0.285 at the first ring, about 0.05 at the last, where end is 1.
            float t = i / (steps - 1f), end = Soft.Step(0.86f, 1, t), swell = i % 2 == 0 ? 1.14f : 0.80f,
                r = 0.25f * (1 - 0.30f * t) * swell * (1 - 0.75f * end * end);
            // The direction is taken between a point just before and one just after t. Min and Max
            // keep both on the way, so the two ends get a direction as well.
            Vector3 p = Curve.At(way, t), along = Vector3.Normalize(Curve.At(way, MathF.Min(1, t + 0.02f)) - Curve.At(way, MathF.Max(0, t - 0.02f))),
                outward = Vector3.Normalize(new Vector3(p.X, 0.3f, p.Z)), side = Vector3.Normalize(Vector3.Cross(along, outward)),
                up = Vector3.Cross(side, along);
            // The sine gives 0, 1, 0, -1, so the thin rings swing to one side and the other and
            // the thick ones stay on the way. The swing dies out toward the tip.
            p += side * (0.05f * MathF.Sin(i * MathF.PI / 2) * (1 - end));
            int[] ring = Enumerable.Range(0, around).Select(k =>
            {
                float a = k * MathF.Tau / around;
                var q = p + side * (MathF.Sin(a) * r * 1.15f) + up * (MathF.Cos(a) * r * 0.8f);
                return cage.Add(q, Weight(q));
            }).ToArray();
            if (before != null) for (int k = 0; k < around; k++)
            {
                int n = (k + 1) % around;
                // Each face carries its own v without wrapping to 0, so the seventh face runs on
                // to about 1 instead of squeezing the picture backward. The 0.16 between rings
                // slants the strands.
                float u0 = 0.35f + (i % 2) * 0.3f, u1 = u0 + 0.3f, v = k / (float)around + i * 0.21f;
                cage.Faces.Add(
                    new([before[k], before[n], ring[n], ring[k]], [new(u0, v), new(u0, v + 0.14f), new(u1, v + 0.3f), new(u1, v + 0.16f)], 0));
            }
            before = ring;
        }
    }

    /// <summary>A small bun with a pin for long hair, a ribbon round the tail of tied hair.</summary>
    static Cage Ornament(Cage hair, HairStyle style)
    {
        // Only the ribbon or the pin with its hangings goes into this cage, which is returned. The
        // bun is added to the caller's hair.
        var cage = new Cage();
        if (style == HairStyle.Tied)
        {
            Vector3 tie = OnSkull(KnotPlace, 0.14f), along = Vector3.Normalize(new(0, 0.45f, 0.8f)), up = Vector3.Cross(along, Vector3.UnitX);
            // Eleven points at steps of 36 degrees: the last falls on the first, so that the band
            // meets itself.
            Vector3[] ring = Enumerable.Range(0, 11).Select(i =>
            {
                float a = i * MathF.Tau / 10;
                return tie + along * 0.06f + (Vector3.UnitX * MathF.Cos(a) + up * MathF.Sin(a)) * 0.21f;
            }).ToArray();
            Tailor.Band(cage, ring, (_, p) => p - tie, _ => 0.13f, 0.05f, _ => Head, 11, closed: true);
            return cage;
        }
        Vector3 middle = OnSkull(Direction(180, 62), 0.27f), axis = Vector3.Normalize(middle - Centre), side = Vector3.UnitX,
            fore = Vector3.Cross(side, axis);
        int[]? before = null;
        const int around = 14;
        for (int r = 0; r < 6; r++)
        {
            float b = (-0.55f + r / 5f * 1.5f) * MathF.PI / 2 * 1.04f;
            int[] ring = Enumerable.Range(0, around).Select(k =>
            {
                float a = k * MathF.Tau / around + r * 0.28f, s = 1 + 0.09f * (k % 2 * 2 - 1);
                return hair.Add(middle + (side * MathF.Sin(a) * 0.36f - fore * MathF.Cos(a) * 0.30f) * (MathF.Max(0, MathF.Cos(b)) * s)
                    + axis * (MathF.Sin(b) * 0.25f), Head);
            }).ToArray();
            if (before != null) hair.Loft(before, ring, true, 0, r * 0.1f, r * 0.1f + 0.1f);
            before = ring;
        }
        // The pin runs through the bun; a bead and a short tassel hang from its end.
        Vector3 left = middle + axis * 0.10f + new Vector3(0.62f, 0.10f, -0.04f), right = middle + axis * 0.06f + new Vector3(-0.58f, -0.04f, 0);
        // Runs from right to left, so the pin widens from 0.05 to 0.10 toward the end that carries
        // the bead and tassel.
        Tailor.Band(cage, [right, left], (_, _) => axis, t => 0.05f + 0.05f * t, 0.04f, _ => Head, 3);
        Tailor.Band(cage, [
            left + new Vector3(-0.10f, 0.05f, 0), left + new Vector3(0, 0.08f, 0), left + new Vector3(0.10f, 0.03f, 0)
        ], (_, _) => axis, t => 0.06f + 0.16f * MathF.Sin(t * MathF.PI), 0.06f, _ => Head, 5);
        Tailor.Band(cage, [left, left + new Vector3(0.03f, -0.2f, 0), left + new Vector3(0.02f, -0.5f, 0.02f)], (_, _) => new(0.4f, 0.1f, -1),
            t => 0.03f + 0.05f * t, 0.02f, _ => Head, 4, 1, 1);
        return cage;
    }
}
