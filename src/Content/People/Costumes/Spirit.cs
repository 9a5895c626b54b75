/*
 * Makes the spirit's shape in two separate pieces of clothing: Form dresses the body and Helm the
 * head, and each returns a new Wear. Scales paints the plates that both of them use. Form ends
 * with two calls to Wing, which builds fans of flat blades and adds them as parts that glow. All
 * the blades share one bitmap, Light, which is made when first needed and then kept, so it must
 * not be changed or disposed of by a user.
 */
namespace Humans;

/// <summary>
/// The form that a spirit stone gives for a while: a hide of dark scales with bone and embers, horns, and wings of light. It covers everybody whole
/// but for face and hands. The game colours the wings by their names, so they are white here.
/// </summary>
public static class Spirit
{
    /// <summary>
    /// Ember's red is already at 1, so the paints below use it as it is or darker.
    /// </summary>
    static readonly Vector3 Hide = Dyes.Of(0.15f, 0.12f, 0.17f), Deep = Dyes.Of(0.08f, 0.06f, 0.09f), Ivory = Dyes.Of(0.80f, 0.72f, 0.58f),
        Ember = new(1.0f, 0.42f, 0.14f), Gold = Dyes.Gilt;

    /// <summary>
    /// Paints a new picture on each call. The rows and columns fill the whole picture, so the size
    /// of a scale on the body depends on the part it is stretched over; small parts ask for fewer
    /// scales and a smaller picture.
    /// </summary>
    static SKBitmap Scales(int rows, int columns, int wide = 512, int high = 256) =>
        Paints.Sheet(f => f.Ground(Hide, Deep).Lamellae(0, 1, rows, columns, Hide * 1.15f, Deep, Ember * 0.6f), wide, high);

    public static Wear Form(BodyShape shape)
    {
        var w = new Wear(shape);
        bool her = shape.Female;
        w.On(Slot.Chest).Upper("hide", new CoatCut
        {
            FirstRow = 1, Push = 0.22f, Neck = 0, Sleeve = [0.3f, 1.3f, .. CoatCut.Elbow], SleevePush = _ => 0.23f, Hem = 0.05f,
            Ridge = her ? 0 : 0.08f
        }, Stuff.Lacquer, Paints.Coat(f =>
        {
            // The scales go first, since bone and cracks are painted over them.
            f.Ground(Hide, Deep).Lamellae(0.05f, 0.95f, 13, 36, Hide * 1.2f, Deep, Ember * 0.5f);
            // a breast bone with glowing cracks
            foreach (float u in new[] { 0.0f, 1.0f }) f.Patch(u - 0.02f, 0.1f, u + 0.02f, 0.9f, Ivory * 0.75f, 0.9f, 0.01f);
            // Seven ribs, 0.09 apart, each drawn from both ends of the picture to match. The ember
            // line starts 0.035 further along v than its rib, so it glows beside the bone and not
            // on it. The last one ends at 0.84, still within the breast bone's 0.9.
            for (int i = 0; i < 7; i++)
                f.Line(0, 0.2f + i * 0.09f, 0.16f, 0.27f + i * 0.09f, Ivory * 0.8f, 0.9f, 0.014f)
                    .Line(1, 0.2f + i * 0.09f, 0.84f, 0.27f + i * 0.09f, Ivory * 0.8f, 0.9f, 0.014f)
                    .Line(0.015f, 0.235f + i * 0.09f, 0.14f, 0.30f + i * 0.09f, Ember, 0.9f, 0.006f)
                    .Line(0.985f, 0.235f + i * 0.09f, 0.86f, 0.30f + i * 0.09f, Ember, 0.9f, 0.006f);
        }, f => f.Ground(Hide, Deep).Lamellae(0, 1, 9, 12, Hide * 1.2f, Deep, Ember * 0.5f)));
        w.Belt(Stuff.Hide, Paints.Strap(Deep * 1.6f, Gold, 2), 10.8f, 11.5f, 0.36f, 0.06f);
        w.Buckle(Gold, 0.42f, 11.05f, 0.46f, true);
        w.Badge(Ember, new(0, 13.3f), 0.34f);
        w.Collar("ruff", Stuff.Fur, Paints.Fur(Hide * 2.1f), 14.9f, 15.55f, 0.20f, 0.22f, 0.10f);

        w.On(Slot.Shoulder).Lames("shoulders", 3, -1.0f, 1.5f, 88, 0.36f, 0.22f, Stuff.Lacquer, Scales(2, 8, 256, 128), 0.2f, 0.12f, 7);
        // Each shoulder needs a plume of its own, because a plume hangs on one joint: ArmL for s =
        // 1, ArmR for -1.
        foreach (int s in new[] { 1, -1 })   // thorns of bone on each shoulder
            w.Plume(s > 0 ? "thorns" : "thorns right", Enumerable.Range(0, 3).Select(i =>
            {
                // The three thorns step outwards and down along the shoulder: x is 1.75, 2.17 and
                // 2.59, y is 15.15, 14.80 and 14.45. The outer ones are shorter and lean out more.
                Vector3 at = new(s * (1.75f + i * 0.42f), 15.15f - i * 0.35f, 0.1f);
                return new[] { at, at + new Vector3(s * 0.32f, 0.55f, 0.1f), at + new Vector3(s * (0.5f + 0.1f * i), 1.25f - i * 0.2f, 0.42f) };
            }), 0.30f, 0.28f, Stuff.Hide, Ivory, Vector3.UnitZ, 0.3f, null, s > 0 ? Joint.ArmL : Joint.ArmR);

        w.On(Slot.Hands).Bracers(Stuff.Lacquer, Scales(4, 9, 256, 128), Deep, null, 3.1f, 0.19f, 0.10f);
        w.On(Slot.Legs).Trousers(Stuff.Lacquer, Scales(9, 18), her ? 0.07f : 0.12f, 0.03f);
        // The spans mirror each other, as 28-86 does 274-332, but the hems differ slightly from
        // side to side, which makes the cloth look torn. The gap around 0 is 56 degrees wide.
        // Whoever moves a panel must move its partner by hand.
        w.Panels("torn skirts", [
            (28, 58, 4.6f), (94, 44, 5.8f), (142, 38, 3.2f), (180, 38, 3.6f), (222, 44, 5.6f), (274, 58, 4.4f)
        ], Stuff.Linen, Paints.Sheet(f =>
        {
            f.Ground(Deep * 1.5f, Hide).Folds(7, 0, 1, Hide, 0.4f, 0.03f).Patch(0, 0, 1, 0.10f, Ember * 0.9f, 0.9f, 0.05f)
                .Patch(0, 0.10f, 1, 0.24f, Ember * 0.45f, 0.6f, 0.08f);
        }, 256, 256), 0.40f, 0, 6, 1.5f, 0.5f);
        w.On(Slot.Feet).Boots(Stuff.Lacquer, Scales(8, 14), 5.25f, 0, 0.14f, 0.05f);
        w.Greaves("shins", 4.95f, 1.5f, 0.21f, Stuff.Hide, Paints.Sheet(f =>
        {
            f.Ground(Hide * 1.3f, Deep).Lamellae(0, 1, 7, 7, Hide * 1.5f, Deep, Ember * 0.5f).Patch(0, 0, 1, 0.07f, Ember * 0.7f);
            for (int i = 0; i < 5; i++)   // ribs of bone, as on the breast
                f.Line(0.5f, 0.24f + i * 0.15f, 0.16f, 0.14f + i * 0.15f, Ivory, 0.95f, 0.035f)
                    .Line(0.5f, 0.24f + i * 0.15f, 0.84f, 0.14f + i * 0.15f, Ivory, 0.95f, 0.035f);
        }, 256, 256), 84, 0.10f);
        // The angles count up from the horizontal. The tails carry on the fan below the wings,
        // from -32 to -74 degrees, but are a part of their own, with a lower root and narrower
        // blades.
        Wing(w, "zuzazo02 wings", [(66, 7.4f), (46, 9.2f), (27, 9.0f), (8, 7.8f), (-10, 6.2f)], 14.1f, 2.3f);
        Wing(w, "zuzazo03 tails", [(-32, 5.4f), (-54, 6.6f), (-74, 7.8f)], 12.1f, 1.9f);
        return w;
    }

    /// <summary>Blades of light, fanned out behind the back; they follow the arms a little.</summary>
    static void Wing(Wear w, string name, (float Degrees, float Length)[] blades, float from, float wide)
    {
        var c = new Cage();
        const int rows = 7, across = 2;
        // Every blade is a separate strip of seven rows with three points each, for both sides in
        // the same cage.
        foreach (int side in new[] { 1, -1 }) foreach (var (degrees, length) in blades)
        {
            float a = degrees * MathF.PI / 180;
            // In the plane of the back, up stands at a right angle to way. The 0.42 leans the
            // blade backwards and is not normalised away, so a blade reaches about 8 per cent
            // further than its length says.
            Vector3 way = new(side * MathF.Cos(a), MathF.Sin(a), 0.42f), up = new(-side * MathF.Sin(a), MathF.Cos(a), 0),
                root = new(side * 0.45f, from + MathF.Sin(a) * 0.4f, 1.25f);
            int[]? before = null;
            for (int r = 0; r < rows; r++)
            {
                // The root of 0.62 moves the widest place forward: the sine peaks where t is about
                // 0.33, at 1.13 times wide. Both ends keep 0.18 of it, so no row shrinks to a
                // point.
                float t = r / (rows - 1f), broad = wide * (0.18f + 0.95f * MathF.Sin(MathF.PI * MathF.Pow(t, 0.62f)));
                var middle = root + way * (length * t) + up * (0.9f * MathF.Sin(t * 2.6f)) + new Vector3(0, 0, 0.7f * t * t);
                // The root is held by the chest alone, and the arm's share grows to 0.30 at the
                // tip. More would make the wings swing with each gesture.
                var hold = Rig.Mix(Joint.Chest, side > 0 ? Joint.ArmL : Joint.ArmR, 0.30f * Soft.Step(0.1f, 0.9f, t));
                int[] row = Enumerable.Range(0, across + 1)
                    .Select(k => c.Add(middle + up * (broad * (k / (float)across * 2 - 1) * 0.5f), hold)).ToArray();
                // V equals t, so the picture runs once from root to tip, with its vein along the
                // middle point of each row.
                if (before != null) c.Loft(before, row, false, 0, (r - 1f) / (rows - 1), t);
                before = row;
            }
        }
        w.Add(name, c, new Look(TwoSided: true, Blend: true) { Add = true, Bare = 2.1f, Ghost = true }, Light.Value);
        // Reaches for the part that Add has just appended, so nothing may be added between these
        // two lines.
        w.Parts[^1].LeastLight = 1;
    }

    /// <summary>A bright vein, feathered edges, and a tip that dissolves. Light is added, so black is clear.</summary>
    static readonly Lazy<SKBitmap> Light = new(() =>
    {
        const int wide = 64, high = 256;
        var map = new SKBitmap(wide, high, SKColorType.Rgba8888, SKAlphaType.Opaque);
        // The seed is fixed, so the feathering is the same in every run.
        var random = new Random(5);
        float[] phase = [.. Enumerable.Range(0, 6).Select(_ => random.NextSingle() * 6.3f)];
        for (int y = 0; y < high; y++) for (int x = 0; x < wide; x++)
        {
            // U runs from -1 to 1 across the blade. Ragged is where the edge ends, between 0.60
            // and 1.0; the sign of u shifts the wave, so that left and right do not match.
            float u = (x + 0.5f) / wide * 2 - 1, v = (y + 0.5f) / high,
                ragged = 0.80f + 0.12f * MathF.Sin(v * 34 + phase[0] + MathF.Sign(u)) + 0.08f * MathF.Sin(v * 71 + phase[1]);
            // The limits are given in falling order, so the step is 1 in the middle and 0 outside
            // ragged. Edge and vein can add up to 1.05, hence the clamp before the cast to a byte.
            float edge = Soft.Step(ragged, ragged * 0.45f, MathF.Abs(u)),
                barbs = 0.84f + 0.16f * MathF.Sin(u * 17 + 3.5f * MathF.Sin(v * 5 + phase[3])) * v, vein = MathF.Exp(-u * u * 26) * (1 - 0.7f * v),
                fade = Soft.Step(0, 0.10f, v) * Soft.Step(1, 0.45f, v + 0.08f * MathF.Sin(u * 9 + phase[2])),
                g = Math.Clamp((edge * barbs * 0.50f + vein * 0.55f) * fade, 0, 1);
            byte b = (byte)(g * 255);
            map.SetPixel(x, y, new(b, b, b));
        }
        return map;
    });

    /// <summary>A crown of dark plates with two great horns; it hides the hair.</summary>
    public static Wear Helm(BodyShape shape)
    {
        var w = new Wear(shape);
        w.On(Slot.Head).Cap("crown", Hats.SkullCap(26, -14, -34), (a, h) => 0.18f + 0.10f * Curve.Bell((a - 90) / 40) * Curve.Bell((h - 20) / 30),
            Stuff.Lacquer, Scales(7, 20), 7, 0.08f);
        foreach (int s in new[] { 1, -1 })
        {
            // Reflects a point on the head by turning X round, so both sides can be given with the
            // same positive azimuth.
            Vector3 P(float azimuth, float height, float above)
            {
                var p = Hair.S(azimuth, height, above);
                return p with { X = p.X * s };
            }
            var root = P(62, 44, 0.12f);
            // Only the root is found on the skull; the other points are offsets from it. The horn
            // swings out to 1.30, then comes in again to 0.55 while it rises and bends forward.
            // The root's 0.12 is less than the crown's 0.18, so its base is hidden.
            w.Plume(s > 0 ? "horn" : "horn right", [[
                root, root + new Vector3(s * 0.75f, 0.42f, 0.20f), root + new Vector3(s * 1.30f, 1.25f, 0.25f),
                root + new Vector3(s * 1.10f, 2.35f, -0.15f), root + new Vector3(s * 0.55f, 3.05f, -0.75f)
            ]], 0.50f, 0.55f, Stuff.Hide, Ivory, Vector3.UnitZ, 0.35f);
            w.Plume(s > 0 ? "thorn" : "thorn right", [[P(84, 14, 0.15f), P(92, 16, 0.75f), P(100, 26, 1.35f)]], 0.26f, 0.26f, Stuff.Hide,
                Ivory * 0.9f, Vector3.UnitY, 0.3f);
        }
        // Nine tufts down the middle of the back, from height 82 to -30 in steps of 14. The
        // remainder of i sends the tips 0.15 to one side and the other in turn, and the lower ones
        // rise less.
        w.Plume("mane", Enumerable.Range(0, 9).Select(i =>
        {
            float h = 82 - i * 14;
            var p = Hair.S(180, h, 0.14f);
            return new[] { p, p + new Vector3(0, 0.42f, 0.45f), p + new Vector3((i % 2 - 0.5f) * 0.3f, 0.62f - i * 0.07f, 1.05f) };
        }), 0.42f, 0.16f, Stuff.Linen, Ember * 0.72f, Vector3.UnitX, 0.8f);
        w.Jewel(Ember, 34, 0.26f);
        return w;
    }
}
