/*
 * Builds a robed outfit from a wearer's shape, a set of dyes and a rank, and hands each mesh and
 * painted sheet to the Wear object. Dress goes slot by slot and ends with the head; an On call
 * picks the slot that the calls after it fill, so moving a call past an On moves its piece. The
 * rank serves as a number that scales sizes and as a switch that swaps or adds pieces. For the
 * head, Dress branches to Hood or Cowl, which share Opening and Cloth but shape the back and the
 * fall on the shoulders differently.
 */
namespace Humans;

/// <summary>Western cloth: a hooded robe with mantle.</summary>
static class Hooded
{
    public static void Dress(Wear w, Dyes d, Rank look)
    {
        w.On(Slot.Chest).Upper("robe", new CoatCut
        {
            Push = 0.25f, Neck = 0, SleevePush = at => 0.18f + 0.32f * Soft.Step(1.9f, 4.9f, at) + 0.08f * Curve.Bell((at - 2.7f) / 0.5f),
            Sag = at => (0.9f + 0.35f * look) * Soft.Step(2.6f, 5, at), Sleeve = [0.3f, 1.3f, .. CoatCut.Elbow, 4.1f, 4.95f], Deep = 0.15f
        }, Stuff.Linen, Paints.Coat(f =>
        {
            f.Ground(d.Main * 1.08f, d.Main * 0.82f).Weave(d.Main, 0.1f).Folds(22, 0.15f, 0.8f, d.Main, 0.36f, 0.016f).Patch(0, 0.88f, 1, 1, d.Trim);
            if (look > 0) f.Patch(0, 0.87f, 1, 0.885f, d.Gold);
        }, f =>
        {
            f.Ground(d.Main * 0.9f, d.Main * 1.02f).Weave(d.Main, 0.1f).Folds(12, 0.05f, 0.95f, d.Main, 0.4f, 0.018f);
            // The plain trim band and the gold border are alternatives for the same edge;
            // ornaments come on top of the border, at rank 2 only.
            if (look == 0) f.Patch(0, 0.9f, 1, 1, d.Trim);
            else f.Border(0.86f, 0.985f, d.Trim, d.Gold, 14);
            if (look > 1) f.Ornaments(look, 4, 0.76f, 0.05f, d.Gold, 0.9f);
        }));
        w.Gorget(Stuff.Linen, Paints.Plain(d.Trim, 18));
        // Rank 0 ties the robe with a rope built here as a mesh; higher ranks wear a strap. The
        // buckle's push of 0.63 must stay above the strap's 0.54, or it would sink into the
        // leather.
        if (look == 0)
        {
            var c = new Cage();
            Tailor.Belt(c, w.Shape, 11.05f, 11.32f, 0.42f, 0.10f, 5, 20, 0.12f);
            w.Add("rope", c, Stuff.Linen, Forge.PaintWrap(d.Cloth * 0.8f, d.Cloth));
        }
        else
        {
            w.Belt(Stuff.Hide, Paints.Strap(d.Hide, d.Gold, look), 10.9f, 11.5f, 0.54f, 0.05f, 0.14f);
            w.Buckle(d.Gold, 0.32f, 11.0f, 0.63f, true);
        }

        w.On(Slot.Shoulder)
            .Mantle("mantle", Stuff.Linen, Paints.Hanging(look == 2 ? d.Cloth : d.Main * 0.9f, d.Trim, d.Gold, look, 1024, 256, 0.2f, 26),
            0.74f + 0.1f * look, 0.05f, look == 2 ? 10 : 0, 0.35f, 0, 0.08f);
        if (look > 0)
        {
            var c = new Cage();
            var at = Tailor.OnTrunk(w.Shape, 0, 14.55f, 0.46f);
            Forge.Gem(c, at, 0.20f + 0.04f * look, 0.9f);
            // The last colour of the Look is multiplied by the rank, so rank 2 gets twice the
            // value of rank 1.
            w.Rigid("brooch", c, new Look(0.8f, 0.1f, 0.3f, 0.3f, Dyes.Of(0.05f, 0.15f, 0.4f) * look), Dyes.Of(0.30f, 0.55f, 0.95f), Joint.Chest);
        }
        w.On(Slot.Hands).Bracers(Stuff.Hide, Paints.Leather(d.Hide, d.Gold, look, 128), d.Cloth, d.Trim, 3.9f, 0.12f, 0.03f);
        w.On(Slot.Legs).Trousers(Stuff.Linen, Paints.Plain(d.Cloth * 0.6f), 0.06f, 0.02f, isUnderSkirt: true);
        // Kept in a variable because the over robe copies it and the bands are laid over it. The
        // copy changes only what it lists and leaves this cut as it is. Its hem at 2.6 ends above
        // the inner one at 1.0, so the second cloth shows below, and its larger push keeps it
        // outside.
        var cut = new SkirtCut
        {
            Top = 11.3f, Hem = 1.0f, Parted = true, Open = look > 0 ? -4 : -23, HemRise = 0.25f, Push = 0.32f, Side = 0.55f + 0.1f * look,
            Front = 0.6f, Back = 0.75f + 0.15f * look, Knee = 0.5f, Falls = true, Fold = 0.26f, Around = 40, Rows = 14
        };
        w.Skirt("skirt", cut, Stuff.Linen, Paints.Hanging(d.Main, d.Trim, d.Gold, look, 1024, 512, 0.09f, 30));
        // Two bands down the front; richer robes open over a second cloth.
        if (look > 0)
            w.Skirt("over robe", cut with
            {
                Hem = 2.6f,
                Below = cut.Hem,
                Open = 24,
                Push = 0.62f,
                HemRise = 0.3f,
                Around = 34,
                Side = 0.62f + 0.1f * look
            }, Stuff.Linen, Paints.Hanging(look == 2 ? d.Cloth : d.Trim, d.Main, d.Gold, look, 1024, 512, 0.09f, 24));
        // Each tuple is start angle, width and hem height: -17 to -3 and 3 to 17 degrees leave a
        // gap of 6 in the middle. The hem sinks with the rank: 4.4, 3.4, 2.4. AtLeast(1) paints
        // the bands of rank 0 as those of rank 1.
        w.Panels("bands", [(-17, 14, 2.4f + (2 - look)), (3, 14, 2.4f + (2 - look))], Stuff.Silk, Paints.Hanging(look == 0 ? d.Cloth
            : d.Trim * 1.1f, d.Main * 0.6f, d.Gold, look.AtLeast(1), 128, 512, 0.07f, 2), look == 0 ? 0.5f : 0.45f, rise: 0, over: cut);
        w.On(Slot.Feet).Boots(Stuff.Hide, Paints.Boots(d.Hide, d.Hide, d.Gold, 0), 5.0f, 0, 0.06f);

        // Selected here, before the branch, because Hood and Cowl add their cap without choosing a
        // slot themselves.
        w.On(Slot.Head);
        if (w.Shape.Female) Hood(w, d, look);
        else Cowl(w, d, look);
        if (look > 0)
        {
            var c = new Cage();
            Forge.Bar(c, [
                Hair.S(-64, 4, 0.14f), Hair.S(-30, 24, 0.13f), Hair.S(0, 20, 0.15f), Hair.S(30, 24, 0.13f), Hair.S(64, 4, 0.14f)
            ], _ => 0.09f, _ => 0.07f, Vector3.UnitY, 13);
            w.Rigid("circlet", c, Stuff.Gold, d.Gold, Joint.Head);
        }
    }

    static SKBitmap Cloth(Vector3 dye) =>
        Paints.Sheet(f => f.Ground(dye * 1.05f, dye * 0.82f).Weave(dye, 0.1f).Folds(16, 0, 0.9f, dye, 0.3f, 0.02f));

    /// <summary>Hers is deep, falls open to the shoulders and ends in a soft point.</summary>
    static void Hood(Wear w, Dyes d, Rank look)
    {
        float deep = 0.06f + 0.03f * look;
        // The push grows round the back (a = 180) at a height of 30 degrees, which makes the
        // depth, and again a little towards the crown.
        w.Cap("hood", Opening, (a, h) => 0.22f + deep + 0.62f * Curve.Bell((a - 180) / 46) * Curve.Bell((h - 30) / 32) + 0.10f * Soft.Step(60, 90, h),
            Stuff.Linen, Cloth(d.Main), 8, 0.13f, a =>
        {
            // Angles count from the face, and +z points backwards: a = 180 gives s = 0 and c = 1,
            // so the first point lies at z = 1.11 behind the neck. Below 61 degrees no points are
            // returned, which keeps the cloth off the face.
            float r = a * MathF.PI / 180, s = MathF.Sin(r), c = -MathF.Cos(r);
            return a < 61 ? [] : [
                new(s * 0.94f, 16.05f, c * 0.95f + 0.16f), new(s * 0.98f, 15.5f, c * 0.86f + 0.14f), new(s * 1.35f, 15.0f, c * 1.05f + 0.12f)
            ];
        }, look == 0 ? d.Trim : d.Gold);
    }

    /// <summary>
    /// His has a point behind, lies round the shoulders and closes below the chin. It is of the darker cloth: pale silk looks like a bride's veil.
    /// </summary>
    static void Cowl(Wear w, Dyes d, Rank look)
    {
        // The length of the dye vector stands for its brightness; on a tie the trim becomes the
        // cloth. The other dye is used for the edge at rank 0 only, as gold replaces it above
        // that.
        var (cloth, edge) = d.Main.Length() < d.Trim.Length() ? (d.Main, d.Trim) : (d.Trim, d.Main);
        w.Cap("hood", Opening, (a, h) => 0.24f + 0.03f * look + 0.75f * Curve.Bell((a - 180) / 34) * Curve.Bell((h - 44) / 24)
            + 0.12f * Soft.Step(55, 90, h), Stuff.Silk, Cloth(cloth), 8, 0.13f, a =>
        {
            if (a < 61) return [];
            // Runs from 0 at the back (a = 180) to 1 at the edge of the opening (a = 61). There
            // the three rows reach round to 50, 32 and 10 degrees from the front, so each lower
            // row closes further under the chin.
            float side = (180 - a) / 119;
            return [
                Round(180 - 130 * side, 0.96f, 1.08f, 16), Round(180 - 148 * side, 1.10f, 1.14f, 15.55f), Round(180 - 170 * side, 1.56f, 1.32f, 15.2f)
            ];
        }, look == 0 ? edge : d.Gold);

        // Puts a point on an ellipse at height y, with 0 degrees in front and the centre moved
        // back by 0.14. For example, 180 degrees with a depth of 1.08 gives z = 1.22.
        static Vector3 Round(float degrees, float wide, float deep, float y)
        {
            var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
            return new(sin * wide, y, 0.14f - cos * deep);
        }
    }

    /// <summary>
    /// Lower edge of the hood in degrees of height for the angle a from the face: 34 over the brow,
    /// sinking towards the cheeks, and a constant -38 from 66 degrees on.
    /// </summary>
    static float Opening(float a) => a < 66 ? 34 - 8 * Soft.Step(0, 30, a) - 84 * Soft.Step(28, 66, a) : -38;
}
