/*
 * Dresses a Wear in whole outfits by adding cut cages, each with a painted map or a plain colour.
 * On(slot) chooses the slot, and the calls that follow add to it until the next On, so the order
 * of lines decides where a part lands. Tunic, Gown and Robe each build a set from chest to feet;
 * Vest, Apron and Chain are laid over such a set and come after it. The Push values order the
 * layers outwards: 0.2 for a tunic, 0.29 for a vest, about 0.33 to 0.38 for an apron.
 */
namespace Humans;

/// <summary>Everyday clothes.</summary>
public static class TownClothes
{
    public static readonly Vector3 Hide = Dyes.Of(0.33f, 0.21f, 0.14f), Linen = Dyes.Of(0.84f, 0.79f, 0.69f), Gold = Dyes.Of(0.86f, 0.66f, 0.34f);

    /// <summary>
    /// Laces adds its part under this name and Apron finds it by the same name, so both must go on
    /// using the constant.
    /// </summary>
    const string Cords = "laces";

    /// <summary>
    /// The first painter does the front and back, the second the sleeves. Both end in a band of
    /// trim, at 0.87 and 0.88 of the height. Lacing alters the first one alone.
    /// </summary>
    static SKBitmap Wool(Vector3 c, Vector3 trim, bool laced = false) => Paints.Coat(f =>
    {
        f.Ground(c * 1.1f, c * 0.8f, 0.12f).Weave(c, 0.12f).Folds(20, 0.15f, 0.85f, c, 0.36f, 0.016f).Patch(0, 0.87f, 1, 1, trim);
        // The slit stops at 0.87, exactly where the trim band begins, so it does not cut through
        // the collar. It comes last because it must lie over weave and folds.
        if (laced) f.Slit(0.55f, 0.87f, c);
    }, f => f.Ground(c, c * 1.05f).Weave(c, 0.12f).Folds(12, 0, 0.95f, c, 0.4f, 0.02f).Patch(0, 0.88f, 1, 1, trim), 512);

    /// <summary>
    /// Besides leaving out the boots, shod = false shortens the trousers from 4.65 to 3.4. The hem
    /// is a height like the others, so a smaller number means a longer skirt.
    /// </summary>
    public static void Tunic(this Wear w, Vector3 cloth, Vector3 trim, float hem, float sleeve, bool shod = true)
    {
        w.On(Slot.Chest).Upper("tunic", new CoatCut
        {
            Push = 0.2f, Neck = 14.0f, NeckSide = 0.45f, Sleeve = CoatCut.SleeveTo(sleeve),
            SleevePush = at => 0.18f + 0.06f * Curve.Bell((at - sleeve) / 0.3f), Hem = 0.07f
        }, Stuff.Linen, Wool(cloth, trim, true));
        // Three crossings between 13.9 and 12.85 give steps of 0.35. The slot is still Chest here,
        // so the cords belong to the upper body.
        w.Laces(13.9f, 12.85f, 3, 0.17f);
        w.Belt(Stuff.Hide, Paints.Strap(Hide, Gold, 0), 10.9f, 11.35f, 0.3f);
        w.Buckle(Gold * 0.8f, 0.24f, 11.05f, 0.38f);
        w.On(Slot.Legs).Trousers(Stuff.Linen, Paints.Plain(trim * 0.8f), 0.12f, 0.16f, shod ? 4.65f : 3.4f, true);
        // Starting at -5 and sweeping 370 degrees, the cloth overlaps itself by 10 degrees. Its
        // top at 11.2 is hidden under the belt, which spans 10.9 to 11.35.
        w.Skirt("tunic skirt", new SkirtCut
        {
            Top = 11.2f, Hem = hem, Start = -5, Sweep = 370, Wrap = 0.08f, HemRise = 0.4f, Push = 0.14f, Side = 0.55f, Front = 0.5f, Back = 0.5f,
            Fold = 0.16f, Rows = 5, Around = 30
        }, Stuff.Linen, Paints.Hanging(cloth, trim, Gold, 0, 512, 256, 0.16f, 18));
        if (shod) w.On(Slot.Feet).Boots(Stuff.Hide, Paints.Boots(Hide * 0.9f, Hide, Gold, 0), 5.05f, 0.06f);
    }

    /// <summary>What hides the legs below a skirt to the ground. Thin: trousers would come through the cloth at the thigh.</summary>
    internal static void Leggings(this Wear w, Vector3 cloth) =>
        w.Trousers(Stuff.Linen, Paints.Plain(cloth), -0.2f, 0, isUnderSkirt: true);

    /// <summary>The dark gap down the front that laces close.</summary>
    static Fabric Slit(this Fabric f, float low, float high, Vector3 cloth) =>
        f.Patch(0, low, 0.014f, high, cloth * 0.25f).Patch(0.986f, low, 1, high, cloth * 0.25f);

    /// <summary>Cords that cross over the slit.</summary>
    static void Laces(this Wear w, float high, float low, int crosses, float half)
    {
        var c = new Cage();
        // Height of one crossing. Zero crosses would divide by zero, though the loops below would
        // then add nothing.
        float step = (high - low) / crosses;
        for (int i = 0; i < crosses; i++) foreach (int side in new[] { 1, -1 })
        {
            float y = high - step * i;
            // Takes a point of the cord in local terms: x is mirrored by side, and down is a share
            // of one step, from 0 at the top to 1 at the bottom. Both cords of a crossing
            // therefore share their heights.
            Vector3 On(float x, float down, float push) => Tailor.OnTrunk(w.Shape, x * side, y - step * down, push);
            // Each cord runs from one edge of the slit to the other and lifts from 0.2 to 0.245 in
            // between, to clear cloth that is itself pushed out by 0.2. With half = 0.17 and a
            // step of 0.35 from 13.9, it passes x = -0.17, -0.102, 0.102 and 0.17 at heights 13.9,
            // 13.83, 13.62 and 13.55.
            Forge.Bar(c, [On(-half, 0, 0.2f), On(-half * 0.6f, 0.2f, 0.245f), On(half * 0.6f, 0.8f, 0.245f), On(half, 1, 0.2f)],
                _ => 0.06f, _ => 0.05f, -Vector3.UnitZ, 4, slim: true);
        }
        // Replaces whatever weights the bars came with by those of the trunk at the same height,
        // so that the cords bend with the chest. It relies on Points and Weights running in
        // parallel.
        for (int i = 0; i < c.Weights.Count; i++) c.Weights[i] = BodyShape.TrunkWeights(c.Points[i].Y);
        w.Add(Cords, c, Stuff.Hide, null, Gold * 0.8f);
    }

    /// <summary>A long gown for women: bodice over a blouse, wide skirt.</summary>
    public static void Gown(this Wear w, Vector3 cloth, Vector3 blouse, Vector3 trim, float sleeve, int look = 0)
    {
        // Below 3 the sleeve ends at the given length: 2.4 gives the stops 0.3, 1.3 and 2.4. From
        // 3 upwards the exact value no longer counts, and 3.35 gives the full sleeve over the
        // elbow to 4.9.
        w.On(Slot.Chest).Upper("bodice", new CoatCut
        {
            Push = 0.2f, Neck = 13.9f, NeckSide = 0.6f, Sleeve = sleeve < 3 ? [0.3f, 1.3f, sleeve]
                : [0.3f, 1.3f, .. CoatCut.Elbow, 4.2f, 4.9f], SleevePush = at => 0.18f + 0.14f * Curve.Bell((at - 1.6f) / 0.8f), Hem = 0.06f
        }, Stuff.Linen, Paints.Coat(f =>
        {
            f.Ground(cloth * 1.1f, cloth * 0.85f).Weave(cloth, 0.1f).Folds(16, 0.2f, 0.8f, cloth, 0.3f, 0.014f).Patch(0, 0.88f, 1, 1, blouse);
            f.Slit(0.36f, 0.88f, cloth);
            // Any look above 0 scatters blossoms on the bodice. The same number is handed to the
            // skirt's painter, whose ground then changes from cloth to blouse.
            if (look > 0) f.Blossoms(20, 16, cloth * 1.5f, 0.3f, 0.012f);
        }, f => f.Ground(blouse, blouse * 0.92f).Weave(blouse, 0.1f).Folds(14, 0, 0.95f, blouse, 0.36f, 0.018f).Patch(0, 0.9f, 1, 1, trim), 512));
        w.Laces(13.75f, 11.7f, 6, 0.19f);
        w.Belt(Stuff.Silk, Paints.Plain(trim, 4), 10.9f, 11.55f, 0.28f, 0.07f);
        // The top at 11.3 lies inside the belt's span of 10.9 to 11.55, which covers the join with
        // the bodice.
        w.On(Slot.Legs).Skirt("skirt", new SkirtCut
        {
            Top = 11.3f, Hem = 0.9f, Push = 0.17f, Side = 0.85f, Front = 0.75f, Back = 1.05f, Fold = 0.28f, Around = 44, Rows = 8
        }, Stuff.Linen, Paints.Hanging(look > 0 ? blouse : cloth * 0.9f, trim, Gold, look, 1024, 512, 0.07f, 34, true));
        w.Leggings(blouse * 0.7f);
        w.On(Slot.Feet).Boots(Stuff.Hide, Paints.Boots(Hide, Hide, Gold, 0), 5.0f, 0, 0.06f);
    }

    /// <summary>
    /// A simple robe has plain cuffs and a belt in the colour of the trim. Otherwise it gets
    /// blossoms, a gold border on the sleeves, and belt and skirt trim in the colour of under. Pass
    /// collar: false when a mantle will cover the neck.
    /// </summary>
    public static void Robe(this Wear w, Vector3 main, Vector3 under, Vector3 trim, bool simple, int look = 0, bool collar = true)
    {
        w.On(Slot.Chest).Upper("robe", new CoatCut
        {
            Push = 0.22f, Neck = 13.8f, SleevePush = at => 0.14f + 0.30f * Soft.Step(0.8f, 4.5f, at),
            Sag = at => (simple ? 1.4f : 1.1f) * Soft.Step(1.8f, 5, at), Sleeve = [0.3f, 1.3f, .. CoatCut.Elbow, 3.9f, 4.9f], Deep = 0.3f
        }, Stuff.Linen, Paints.Coat(f =>
        {
            f.Ground(main * 1.08f, main * 0.82f);
            // Painted before weave and folds, so these run over the blossoms and make them part of
            // the cloth.
            if (!simple) f.Blossoms(20, 16, Vector3.Lerp(main, Gold, 0.5f), 0.35f, 0.013f);
            f.Weave(main, 0.1f).Folds(22, 0.2f, 0.8f, main, 0.34f, 0.015f);
        }, f =>
        {
            f.Ground(main * 0.9f, main).Weave(main, 0.1f).Folds(12, 0, 0.95f, main, 0.4f, 0.018f);
            if (simple) f.Patch(0, 0.88f, 1, 1, trim);
            else f.Border(0.85f, 0.985f, trim * 0.6f, Gold, 12);
        }));
        if (collar) w.Lapels("collar", Paints.Plain(trim, 3), 0.42f, 11.8f);
        w.Belt(Stuff.Silk, Paints.Plain(simple ? trim : under, 5), 10.95f, 11.9f, 0.30f, 0.09f);
        // From -25 over 390 degrees the skirt ends at 365, which makes an overlap of 30 degrees,
        // as on a wrapped robe.
        w.On(Slot.Legs).Skirt("skirt", new SkirtCut
        {
            Top = 11.3f, Hem = 1.2f, Start = -25, Sweep = 390, HemRise = 0.3f, Push = 0.16f, Side = 0.5f, Front = 0.55f, Back = 0.7f, Fold = 0.24f,
            Around = 40, Rows = 8
        }, Stuff.Linen, Paints.Hanging(main, simple ? trim : under, Gold, look, 1024, 512, 0.08f, 30));
        w.Leggings(under * 0.8f);
        w.On(Slot.Feet).Boots(Stuff.Hide, Paints.Boots(trim * 0.5f, trim * 0.5f, Gold, 0), 5.0f, 0, 0.06f, 0.06f);
    }

    public static void Vest(this Wear w, Vector3 c) => w.On(Slot.Chest).Upper("vest", new CoatCut
    {
        Push = 0.29f, Neck = 12.4f, NeckSide = 0.62f, Sleeve = null, Hem = 0.06f, Piping = 0.03f
    }, Stuff.Hide, Paints.Coat(f => f.Ground(c * 1.2f, c * 0.8f, 0.15f).Worn(c, 200).Seam(0.2f, 0.15f, 0.2f, 1, c).Seam(0.8f, 0.15f, 0.8f, 1, c),
        f => f.Ground(c, c), 512));

    /// <summary>
    /// Call it after Tunic or Gown: it removes cords that are already there, and cords added later
    /// would stay and poke through.
    /// </summary>
    public static void Apron(this Wear w, Look look, SKBitmap map, float hem)
    {
        w.Parts.RemoveAll(part => part.Name == Cords);   // it lies close over them
        var c = new Cage();
        var s = w.Shape;
        int[]? before = null;
        foreach (float y in new[] { 14.1f, 13.4f, 12.6f, 11.8f, 11.1f })
        {
            // Half the bib's width as an angle: 24 at the top (14.1), widening to 33 at 11.1.
            // Seven points spread evenly from -half to half.
            float half = 24 + 9 * (14.1f - y) / 3;
            int[] ring = Enumerable.Range(0, 7)
                .Select(k => c.Add(s.TrunkPoint((k / 3f - 1) * half, y, 0.33f, 1), BodyShape.TrunkWeights(y))).ToArray();
            // Joins each row to the one above; the first row has none and is merely remembered.
            if (before != null) c.Loft(ring, before, false, 0, (y - 9) / 5.5f, (y - 8.2f) / 5.5f);
            before = ring;
        }
        // Goes into the same cage as the bib. Its top at 11.15 reaches just above the bib's last
        // row at 11.1, and -46 with a sweep of 92 centres it on the front.
        Tailor.Skirt(c, s, new SkirtCut
        {
            Top = 11.15f, Hem = hem, Start = -46, Sweep = 92, Wrap = 0, HemRise = 0.3f, Push = 0.36f, Side = 0.75f, Front = 0.72f, Back = 0.5f,
            Fold = 0.14f, Rows = 6, Around = 10
        });
        c.Hem(0.05f, 0, 0);
        w.On(Slot.Chest).Add("apron", c, look, map);
        // The strings are a part of their own, pushed out to 0.38, so they lie over the seam
        // between bib and skirt.
        c = new Cage();
        Tailor.Belt(c, s, 11.1f, 11.32f, 0.38f, 0.03f, 3, 22);
        w.Add("strings", c, look, map);
    }

    public static void Chain(this Wear w, Vector3 gold)
    {
        var c = new Cage();
        var s = w.Shape;
        // Seventeen links with q running from -1 to 1. The middle one (i = 8) hangs lowest at
        // 13.0, and the ends rise along a parabola to 14.65 at x = ±1.35.
        for (int i = 0; i <= 16; i++)
        {
            float q = i / 8f - 1, a = MathF.Abs(q);
            var p = Tailor.OnTrunk(s, q * 1.35f, 13.0f + 1.65f * a * a, 0.52f);
            // Every link is a hexagon. The middle one is the pendant, with radius 0.26 instead of
            // 0.115 and set 0.1 lower.
            Forge.Plate(c, Enumerable.Range(0, 6).Select(k => new Vector2(MathF.Cos(k * MathF.Tau / 6), MathF.Sin(k * MathF.Tau / 6))
                * (i == 8 ? 0.26f : 0.115f)).ToArray(), (o, d) => p + new Vector3(o.X, o.Y - (i == 8 ? 0.1f : 0), -d), 0.07f);
        }
        // Bound to the chest joint as a whole, so the metal does not bend as the cloth does.
        w.Rigid("chain", c, Stuff.Gold, gold, Joint.Chest);
    }
}
