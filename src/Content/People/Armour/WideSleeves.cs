/*
 * Dresses a person in a layered robe, working from the chest through shoulders, hands, legs and
 * feet to the head. On chooses the slot and the calls after it fill that slot, so their order
 * matters. The look number sets widths, lengths and ornament, while the whole rank reaches the
 * painters through AtLeast, so that hanging cloth has some pattern even when plain. Skirt, apron
 * and ribbons are built from one shared cut. The head comes last and goes to one of two methods,
 * which rely on Dress having chosen the slot.
 */
namespace Humans;

/// <summary>Eastern cloth: a robe with wide sleeves and a cloud collar; a scholar's cap for him, a crown with veil for her.</summary>
static class WideSleeves
{
    public static void Dress(Wear w, Dyes d, Rank look)
    {
        bool her = w.Shape.Female;
        // For her this runs from 0.85 at look 0 to 1.29 at look 2, for him from 0.765 to 1.161. It
        // only scales the sag of the sleeves.
        float wide = (her ? 1 : 0.9f) * (0.85f + 0.22f * look);
        // The sleeve widens from shoulder to wrist with a small extra swell round 2.75. Sag starts
        // only past 1.6 along the arm, so the upper sleeve stays close while the lower edge hangs,
        // by nearly 2.58 for her at look 2.
        w.On(Slot.Chest).Upper("robe", new CoatCut
        {
            Push = 0.25f, Neck = 13.6f, SleevePush = at =>
                0.12f + 0.36f * Soft.Step(0.6f, 4.5f, at) + 0.10f * Curve.Bell((at - 2.75f) / 0.6f),
            Sag = at => 2.0f * wide * Soft.Step(1.6f, 5, at), Deep = 0.55f, Sleeve = [0.3f, 1.3f, .. CoatCut.Elbow, 4.1f, 4.95f]
        }, Stuff.Silk, Paints.Coat(f => f.Ground(d.Main * 1.08f, d.Main * 0.82f).Blossoms(22, 18, d.Main * 1.3f, 0.1f + 0.12f * look, 0.011f)
            .Weave(d.Main).Folds(24, 0.2f, 0.75f, d.Main, 0.32f, 0.014f), f =>
        {
            f.Ground(d.Main * 0.86f, d.Main * 1.05f).Blossoms(12, 15, d.Main * 1.3f, 0.1f + 0.12f * look, 0.011f).Weave(d.Main)
                .Folds(12, 0.05f, 0.95f, d.Main, 0.38f, 0.016f).Border(0.85f, 0.985f, d.Trim, d.Gold, 14);
            // Look 1 gets one row of ornaments, look 2 also a fainter one at 0.56.
            if (look > 0) f.Ornaments(look, 4, 0.75f, 0.055f, d.Gold, 0.85f);
            if (look > 1) f.Ornaments(look, 3, 0.56f, 0.05f, d.Gold, 0.6f, 0.5f);
        }));
        w.Lapels("collar", Paints.Sheet(f => f.Ground(d.Trim, d.Trim).Border(0.04f, 0.96f, d.Trim, d.Gold, 3), 256, 64));
        w.Bib(d.Cloth);
        w.Belt(Stuff.Silk, Paints.Sheet(f =>
        {
            f.Ground(d.Trim * 1.2f, d.Trim * 0.8f).Weave(d.Trim);
            // Four dark lines part the belt into folds. The gold strip is painted after them and
            // starts at 0.46, just where the second line ends.
            foreach (float v in new[] { 0.2f, 0.42f, 0.63f, 0.82f }) f.Patch(0, v, 1, v + 0.04f, d.Trim * 0.4f, 0.7f, 0.012f);
            f.Patch(0, 0.46f, 1, 0.56f, d.Gold);
        }, 512, 128), 10.9f, 12.15f, 0.54f, 0.06f, 0);

        // Only look 2 takes the cloth colour here; the lower looks use the trim.
        w.On(Slot.Shoulder).Mantle("cloud collar", Stuff.Silk, Paints.Hanging(look == 2 ? d.Cloth : d.Trim, d.Gold * 0.5f, d.Gold, look.AtLeast(1),
            1024, 256, 0.22f, 20), 0.50f + 0.08f * look, 0.02f, 8, 0.34f + 0.07f * look, 0, 0.06f);
        w.On(Slot.Hands).Bracers(Stuff.Silk, Paints.Sheet(f => f.Ground(d.Trim, d.Trim).Border(0.05f, 0.95f, d.Trim, d.Gold, 6), 128, 64), d.Cloth,
            d.Trim, 4.0f, 0.12f, 0.02f);
        w.On(Slot.Legs).Trousers(Stuff.Linen, Paints.Plain(d.Cloth * 0.8f), 0.06f, 0.02f, isUnderSkirt: true);
        // Kept in a variable because the apron and ribbons below must follow the very same surface
        // as the skirt.
        var cut = new SkirtCut
        {
            Top = 11.3f, Hem = 1.15f, Parted = true, Open = -4, HemRise = 0.25f, Push = 0.34f, Side = 0.5f + 0.08f * look,
            Front = 0.6f, Back = 0.85f + 0.1f * look, Knee = 0.42f, Falls = true, Fold = 0.24f, Around = 44, Rows = 14
        };
        // She wears the cloth colour in looks 0 and 1; at look 2 both wear the main colour.
        w.Skirt("skirt", cut, Stuff.Silk,
            Paints.Hanging(her && look < 2 ? d.Cloth : d.Main, d.Trim, d.Gold, look.AtLeast(1), 1024, 512, 0.095f, 34, true));
        // Over the gap between the halves; the ribbons hang beside it
        float apron = look == 0 ? 22 : 34, low = look == 0 ? 5 : 4.2f - 0.4f * look;
        // Each panel is given as start angle, width and lower end, so -22 with 44 is centred in
        // front. Look 0 ends at 5, look 1 at 3.8 and look 2 at 3.4. The pattern is one step richer
        // than the garment's look, up to 2.
        w.Panels("apron", [(-apron, 2 * apron, low)], Stuff.Silk,
            Paints.Hanging(d.Trim, d.Main * 0.6f, d.Gold, look.AtLeast(look == 0 ? 1 : 2), 512, 512, 0.1f, 10), 0.4f, rise: 0, over: cut);
        // Counted from the apron's edge, so the ribbons move outwards with it: at 30 and 38
        // degrees for look 0, 42 and 50 for the others.
        w.Ribbons(cut, d.Gold * 0.95f, (apron + 8, 4.8f, 4), (apron + 16, 3.8f, 8));
        w.On(Slot.Feet).Boots(Stuff.Silk, Paints.Boots(d.Hide, d.Trim, d.Gold, Math.Min(look, 1)), 5.0f, 0, 0.06f, 0.08f);

        // Chooses the slot for whichever headgear follows, as neither method does so itself.
        w.On(Slot.Head);
        if (her) Crown(w, d, look);
        else ScholarCap(w, d, look);
    }

    /// <summary>A soft black cap with a high back and two tails.</summary>
    public static void ScholarCap(Wear w, Dyes d, Rank look)
    {
        var black = look == 2 ? d.Trim * 0.6f : Dyes.Of(0.11f, 0.11f, 0.14f);
        // The first term is the thickness all over. The second raises a crest round height 58 and
        // only towards the back, since it is nothing up to 70 degrees from the front; it grows
        // from 0.50 to 0.74 with the look. The third lifts the crown a little.
        w.Cap("cap", Hats.SkullCap(25, -2, -42, 80), (a, h) => 0.17f + (0.50f + 0.12f * look) * Curve.Bell((h - 58) / 30) * Soft.Step(70, 170, a)
            + 0.10f * Soft.Step(70, 90, h), Stuff.Silk, Paints.Sheet(f =>
        {
            f.Ground(black * 1.3f, black).Weave(black * 1.5f, 0.2f).Patch(0, 0.0f, 1, 0.16f, d.Trim).Patch(0, 0.155f, 1, 0.175f, d.Gold);
            if (look > 0) f.Ornaments(look, 9, 0.09f, 0.06f, d.Gold, 0.9f);
        }));
        w.FallFromUnderHat();
        w.Plume("tails", new[] { 1, -1 }.Select(s =>
        {
            var p = Hair.S(160 * s, 0, 0.20f);
            // Plain tails hang down the back to 2.3 below their root. In the better looks they
            // stand out sideways to 2.0, with tips that rise from 0.15 to 0.40.
            return look == 0 ? new[]
                { p, p + new Vector3(0.1f * s, -0.5f, 0.25f), p + new Vector3(0.16f * s, -1.5f, 0.2f), p + new Vector3(0.2f * s, -2.3f, 0.3f) } : [
                p, p + new Vector3(0.7f * s, 0.14f, 0.12f), p + new Vector3(1.45f * s, 0.16f + 0.1f * look, 0.1f),
                p + new Vector3(2.0f * s, -0.10f + 0.25f * look, 0.1f)
            ];
        }), 0.26f, 0.05f, Stuff.Silk, black * 1.5f, Vector3.UnitZ);
        if (look > 0)
        {
            // Angle 0 is the middle of the brow. The stone is bound to the head joint alone, so it
            // does not bend.
            var p = Hair.S(0, 38, 0.20f);
            var c = new Cage();
            Forge.Gem(c, p, 0.15f + 0.03f * look, 0.9f);
            w.Rigid("stone", c, new Look(0.8f, 0.1f, 0.3f, 0.3f, Dyes.Of(0.05f, 0.25f, 0.18f)), Dyes.Of(0.25f, 0.70f, 0.52f), Joint.Head);
        }
    }

    /// <summary>Hair gathered under a cloth cap, a comb of gold and a veil down the back.</summary>
    static void Crown(Wear w, Dyes d, Rank look)
    {
        var dark = Dyes.Of(0.15f, 0.10f, 0.09f);
        w.Cap("cap", Hats.SkullCap(30, -20, -44, 74), (a, h) => 0.13f + 0.46f * Curve.Bell((h - 62) / 24) * Soft.Step(60, 150, a), Stuff.Silk,
            Paints.Sheet(f => f.Ground(dark * 1.25f, dark * 0.9f).Folds(40, 0, 1, dark, 0.6f, 0.014f).Patch(0, 0, 1, 0.07f, d.Gold)));
        // The comb is full width up to 40 degrees from the front and fades to a rim of 0.05 by
        // 112. The cosine makes a scalloped edge with a peak about every 45 degrees.
        w.Brim("comb", a => 36 - 8 * Soft.Step(0, 80, a),
            a => (0.24f + 0.10f * look) * (0.75f + 0.25f * MathF.Abs(MathF.Cos(a * 0.07f))) * Soft.Step(112, 40, a) + 0.05f, _ => -2.2f, 0.17f,
            Stuff.Gilt, Paints.Sheet(f => f.Ground(d.Gold * 1.1f, d.Gold * 0.8f).Ornaments(look, 10, 0.45f, 0.2f, d.Trim, 0.9f), 512, 128), 0, 2);
        // One, two or three pins a side by look, each 12 degrees higher than the one below.
        w.Plume("pins", new[] { 1, -1 }.SelectMany(s => Enumerable.Range(0, 1 + look).Select(i =>
        {
            var p = Hair.S(s * 100, 46 + 12 * i, 0.3f);
            return new[] { p, p + new Vector3(s * 0.5f, 0.10f + 0.16f * i, 0), p + new Vector3(s * (0.95f + 0.1f * look), 0.05f + 0.2f * i, -0.02f),
                p + new Vector3(s * (1.05f + 0.1f * look), -0.35f + 0.2f * i, -0.02f) };
        })), 0.15f, 0.08f, Stuff.Gilt, d.Gold, Vector3.UnitZ);
        // Thicker than the cap under it, 0.20 against 0.13 at the base and with a larger crest, so
        // that the cap does not poke through.
        w.Cap("veil", a => a < 100 ? 48 : 16, (a, h) => 0.20f + 0.50f * Curve.Bell((h - 62) / 27) * Soft.Step(60, 150, a),
            new Look(0.3f, 0, 0.5f, 0.15f, TwoSided: true),
            Paints.Hanging(d.Trim * 1.25f, d.Trim * 0.8f, d.Gold, look.AtLeast(1), 512, 512, 0.06f, 22), 6, 0, a =>
        {
            // Nothing falls in front. This also keeps the root below valid, since under 90 degrees
            // the cosine is positive and the result would be NaN.
            if (a < 100) return [];
            // Square at the back, so that it lies over the collar from shoulder to shoulder
            float r = a * MathF.PI / 180, s = MathF.Sin(r), c = MathF.Sqrt(-MathF.Cos(r)), wave = 0.05f * MathF.Sin(a * 0.3f);
            // The wave is absent in the top row and doubled in the lowest, so the veil leaves the
            // head smoothly and ripples at its hem. Only the back gets the full extra length: at
            // 180 degrees and look 2 the hem is at 12.8.
            return Curve.Sample([
                new(s * 0.96f, 16.2f, 0.16f + c * 1.14f), new(s * 1.14f, 15.1f, 0.20f + c * 1.46f + wave),
                new(s * 1.20f, 14.0f - (0.4f + 0.4f * look) * c, 0.26f + c * 1.80f + wave * 2)
            ], 6);
        });
    }
}
