/*
 * Builds a suit of steel plates over cloth on a Wear object, slot by slot with the head last;
 * pieces go to the slot chosen by the latest On. Layers are kept apart by their push, the distance
 * from the body, so the numbers of neighbouring pieces depend on each other. Most plain plates
 * take their sheet from the local function P, while the breast plate, gorget, boots and helmet are
 * painted in place. Rank 0 has extra plates at the back, higher ranks a cape and plume, and rank 2
 * a front cloth as well.
 */
namespace Humans;

/// <summary>Western heavy armour: breast plate, pauldrons, open helmet with crest.</summary>
static class Plate
{
    public static void Dress(Wear w, Dyes d, Rank look)
    {
        bool her = w.Shape.Female;
        var steel = d.Main;
        float close = her ? 0.08f : 0;   // her plates lie nearer: those of a man would hide the waist
        var edge = look == 0 ? steel * 0.6f : d.Gold;
        // Gives a plate sheet in the suit's steel and edge colours; small pieces such as elbows,
        // knees and visor ask for 128.
        SKBitmap P(int size = 256) => Paints.Plates(steel, edge, look, size);
        // Push, sleeve and ridge all shrink for her. Belt and buckle below subtract the same
        // amount, so the order from the body outwards holds: 0.27, 0.36, 0.44 for him and 0.19,
        // 0.28, 0.36 for her.
        w.On(Slot.Chest).Upper("breast plate", new CoatCut
        {
            Push = 0.27f - close, Neck = 0, Ridge = her ? 0.05f : 0.14f, Sleeve = [0.3f, 1.3f, .. CoatCut.Elbow],
            SleevePush = at => 0.2f - close, Hem = 0.07f
        }, Stuff.Steel, Paints.Coat(f =>
        {
            f.Ground(steel * 1.1f, steel * 0.7f, 0.08f).Worn(steel, 240, 0.3f).Patch(0, 0, 1, 0.06f, edge);
            foreach (float u in new[] { 0.075f, 0.36f, 0.44f, 0.56f, 0.64f, 0.925f }) f.Shine(u, 0.43f, 0.83f, 0.026f);
            f.Seam(0.5f, 0.44f, 0.5f, 0.82f, steel, 0.006f, false);
            // Each lip lies on a seam line, which makes the waist look like overlapping strips.
            // The rivets painted next run 0.015 beside the lines at 0.42 and 0.35.
            f.Lip(0.42f, steel).Lip(0.35f, steel).Lip(0.28f, steel).Lip(0.825f, steel)
                .Seam(0, 0.42f, 1, 0.42f, steel, 0.006f, false).Seam(0, 0.35f, 1, 0.35f, steel, 0.006f, false)
                .Seam(0, 0.28f, 1, 0.28f, steel, 0.006f, false);
            for (int i = 0; i < 24; i++) f.Rivet((i + 0.5f) / 24, 0.405f, edge).Rivet((i + 0.5f) / 24, 0.335f, edge);
            // Flutes fan out from the front, where the sheet's side edges meet. For u = 0.10 the
            // line runs from 0.03 to 0.10, and its mirror from 0.97 to 0.90.
            foreach (float u in new[] { 0.05f, 0.10f, 0.15f })
                f.Seam(u * 0.3f, 0.48f, u, 0.80f, steel, 0.006f, false).Seam(1 - u * 0.3f, 0.48f, 1 - u, 0.80f, steel, 0.006f, false);
            f.Patch(0, 0.84f, 1, 0.90f, edge);
            if (look > 0) f.Ornaments(look, 8, 0.87f, 0.03f, steel * 0.3f, 0.9f);
            // One cloth stripe in two halves, one at each side edge of the sheet, each bordered by
            // gold. It comes last and so covers the inner ends of the flutes.
            if (look > 1)
                f.Patch(0, 0.44f, 0.035f, 0.82f, d.Cloth).Patch(0.965f, 0.44f, 1, 0.82f, d.Cloth).Patch(0.035f, 0.44f, 0.045f, 0.82f, d.Gold)
                    .Patch(0.955f, 0.44f, 0.965f, 0.82f, d.Gold);
        }, f => f.Ground(Dyes.Of(0.42f, 0.43f, 0.45f), Dyes.Of(0.36f, 0.37f, 0.40f))
            .Lamellae(0, 0.9f, 14, 18, Dyes.Of(0.42f, 0.43f, 0.46f), Dyes.Of(0.3f, 0.3f, 0.32f), Dyes.Of(0.16f, 0.16f, 0.18f))
            .Patch(0, 0.9f, 1, 1, edge)));
        w.Gorget(Stuff.Steel, Paints.Sheet(f => f.Ground(steel * 1.1f, steel * 0.8f).Patch(0, 0.86f, 1, 1, edge)
            .Patch(0, 0.82f, 1, 0.86f, steel * 0.3f), 256, 64));
        w.Belt(Stuff.Hide, Paints.Strap(d.Hide, d.Gold, look), push: 0.36f - close);
        w.Buckle(d.Gold, 0.30f + 0.04f * look, push: 0.44f - close);

        // For her, close is taken three times from the lower end, which gives 1.21 instead of 1.45
        // at rank 0.
        w.On(Slot.Shoulder).Lames("pauldrons", 4, -1.25f, 1.45f - close * 3 + 0.15f * look, 100, 0.28f - close + 0.05f * look, 0.08f + 0.03f * look,
            Stuff.Steel, P(), 0.2f, 0.13f + 0.05f * look, 8, 0.07f);
        // Rank 1 wears a short cape and rank 2 a long, fuller one; rank 0 has none, which the
        // tassets below make up for.
        if (look > 0)
            w.Cape(Stuff.Linen, Paints.Hanging(d.Cloth, d.Trim, d.Gold, look, 512, 512, 0.07f, 14), look == 1 ? 5.6f : 2.4f, look == 1 ? 0.85f : 1);

        w.On(Slot.Hands).Bracers(Stuff.Steel, P(), d.Hide, Dyes.Of(0.34f, 0.35f, 0.38f), 3.05f, 0.19f, 0.12f);
        {
            // The elbow plate uses the same CoatCut.Elbow stations as the sleeve, with a larger
            // push that bulges near 2.75. One arm is built and mirrored before the rim is added,
            // so that the rim step covers both.
            var c = new Cage();
            BodyCage.Arm(c, w.Shape, null, 0, CoatCut.Elbow, at => 0.26f + 0.08f * Curve.Bell((at - 2.75f) / 0.3f), out _, null,
                1 / 1.1f, -2.25f);
            c.Mirror();
            c.Hem(0.05f, 0, 1);
            w.Add("elbows", c, Stuff.Steel, P(128));
        }
        w.On(Slot.Legs).Trousers(Stuff.Linen, Paints.Plain(Dyes.Of(0.27f, 0.27f, 0.30f)), 0.12f, 0.04f, isUnderSkirt: true);
        w.Greaves("cuisses", 8.5f, 5.6f, 0.20f, Stuff.Steel, P(), 172, 0.05f);
        w.Skirt("tabard", new SkirtCut
        {
            Top = 11.2f, Hem = her ? 6.9f : 7.6f, Start = -5, Sweep = 370, Wrap = 0.08f, HemRise = 0.3f, Push = 0.14f, Side = 0.5f, Front = 0.45f,
            Back = 0.45f, Fold = 0.14f, Rows = 5, Around = 32
        }, Stuff.Linen, Paints.Hanging(d.Cloth, d.Trim, d.Gold, look, 512, 256, 0.16f, 18));
        // Without a cape the back is seen, too
        (float, float, float)[] sides = [(18, 60, 8.3f), (86, 52, 8.7f), (222, 52, 8.7f), (282, 60, 8.3f)];
        // The four side plates leave the back open from 138 to 222 degrees. Rank 0 has no cape
        // over it and gets two more plates, 142 to 178 and 182 to 218.
        w.Panels("tassets", look > 0 ? sides : [.. sides, (142, 36, 9.2f), (182, 36, 9.2f)], Stuff.Steel, P(), 0.37f, 0.05f, 6, 0.45f);
        // The cloth spans -16 to 16 degrees and fits between the front tassets, which end at -18
        // and begin at 18. Its push of 0.50 keeps it outside their 0.37.
        if (look > 1)
            w.Skirt("front cloth", new SkirtCut
            {
                Top = 11.1f, Hem = 5.9f, Start = -16, Sweep = 32, Wrap = 0, Push = 0.50f, Side = 0.5f, Front = 0.82f, Back = 0.5f, Fold = 0.05f,
                Rows = 7, Around = 4
            }, Stuff.Silk, Paints.Hanging(d.Cloth, d.Trim, d.Gold, 2, 256, 512, 0.1f, 3));
        w.On(Slot.Feet).Boots(Stuff.Steel, Paints.Sheet(f =>
        {
            f.Ground(steel * 1.08f, steel * 0.68f).Worn(steel, 160, 0.3f).Patch(0, 0, 1, 0.055f, d.Hide * 0.5f).Shine(0.15f, 0.40f, 0.90f, 0.03f)
                .Shine(0.42f, 0.40f, 0.90f, 0.03f).Shine(0.65f, 0.40f, 0.90f, 0.03f);
            foreach (float v in new[] { 0.12f, 0.17f, 0.22f, 0.27f, 0.32f, 0.37f }) f.Seam(0, v, 1, v, steel, 0.007f, false);
            // The greave: flutes in front and behind between two bands, scrolls below the knee
            foreach (float u in new[] { 0.06f, 0.15f, 0.24f, 0.56f, 0.65f, 0.74f }) f.Seam(u, 0.42f, u, 0.72f, steel, 0.007f, false);
            // These bands frame the free field from 0.755 to 0.90, in which the ornaments sit at
            // 0.83.
            f.Patch(0, 0.385f, 1, 0.405f, edge).Patch(0, 0.90f, 1, 0.93f, steel * 0.3f).Patch(0, 0.93f, 1, 1, edge).Patch(0, 0.735f, 1, 0.755f, edge);
            if (look > 0) f.Ornaments(look, 4, 0.83f, 0.05f, edge, 0.9f);
        }, 512, 512), 5.0f, 0, 0.17f, -0.04f);
        // From 5.95 to 4.75 the knee plates overlap the cuisses, which end at 5.6, and the boots,
        // which reach 5.0. Their push of 0.25 is above both, so they cover the two joints.
        w.Greaves("knees", 5.95f, 4.75f, 0.25f, Stuff.Steel, P(128), 88, 0.14f, 0.25f);

        // Open helmet: cheek pieces, a raised visor, a crest.
        w.On(Slot.Head).Cap("helmet", a => a < 44 ? 20 : a < 66 ? 20 - 78 * Soft.Step(44, 58, a) : -58 + 8 * Soft.Step(80, 150, a), (a, h) =>
            0.19f + 0.10f * Soft.Step(70, 90, h) + 0.12f * Soft.Step(-30, -60, h) * Soft.Step(80, 160, a), Stuff.Steel, Paints.Sheet(f =>
        {
            f.Ground(steel * 1.1f, steel * 0.8f).Worn(steel, 140, 0.3f).Patch(0, 0, 1, 0.07f, edge).Patch(0, 0.07f, 1, 0.09f, steel * 0.25f)
                .Patch(0, 0.46f, 1, 0.49f, edge).Patch(0, 0.44f, 1, 0.46f, steel * 0.3f);
            for (int i = 0; i < 20; i++) f.Rivet((i + 0.5f) / 20, 0.13f, edge, 0.016f);
        }), 8);
        w.FallFromUnderHat();
        // Both steps run backwards, so the push is greatest low down in front, 0.41, and falls to
        // 0.25 towards the sides and the crown: the rim stands off as a raised visor would.
        w.Cap("visor", a => 27 + 12 * Soft.Step(30, 100, a), (a, h) => 0.25f + 0.16f * Soft.Step(62, 28, h) * Soft.Step(95, 20, a),
            Stuff.Steel, P(128), 4);
        {
            var c = new Cage();
            // The angle jumps from 0 to 180 because the line passes over the crown: up from the
            // brow, over the top and down the back. Its height grows with rank, most of all just
            // behind the crown.
            Vector3[] ridge =
            [
                Hair.S(0, 30, 0.22f), Hair.S(0, 62, 0.30f + 0.06f * look), Hair.S(180, 80, 0.34f + 0.08f * look),
                Hair.S(180, 40, 0.28f + 0.05f * look), Hair.S(180, 0, 0.2f)
            ];
            Forge.Bar(c, ridge, _ => 0.10f, _ => 0.16f + 0.05f * look, Vector3.UnitY, 11);
            w.Rigid("comb", c, Stuff.Steel, edge, Joint.Head);
        }
        if (look > 0)
        {
            // Horsehair: it rises from the comb, falls over the back of the helmet and comes together again
            var p = Hair.S(180, 74, 0.36f);
            // Seven strands at rank 1 and nine at rank 2. The count stays odd, so one strand lies
            // in the middle.
            int count = 5 + 2 * look;
            w.Plume("plume", Enumerable.Range(0, count).Select(i =>
            {
                // s is the sideways place, from -0.39 to 0.39 at rank 1. Odd strands hang 0.25
                // lower, which makes the end of the plume uneven.
                float s = (i - (count - 1) / 2f) * 0.13f, low = 0.25f * (i % 2) + 0.1f * look;
                // The factors on s, from 0.4 up to 1.5 and back to 0.8, spread the strands and
                // then gather them.
                return new[] { p + new Vector3(s * 0.4f, -0.1f, -0.1f), p + new Vector3(s, 0.42f + 0.1f * look, 0.2f),
                    p + new Vector3(s * 1.5f, 0.2f + 0.1f * look, 0.85f), p + new Vector3(s * 1.5f, -0.7f, 1.2f),
                    p + new Vector3(s * 0.8f, -1.7f - low, 1.1f) };
            }), 0.5f, 0.3f, Stuff.Linen, d.Cloth, centre: p + new Vector3(0, -0.7f, 0.3f), map: Paints.Fur(d.Cloth * 1.15f));
        }
    }
}
