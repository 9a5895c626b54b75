/*
 * Builds a light leather outfit on a Wear object, going from the chest through shoulders, hands,
 * legs and feet to the hat. Each On sets the slot for the calls after it, so the scarf and cape
 * belong to the shoulders and the thigh strap to the legs. The sex sets only the neckline and the
 * tunic's hem. Rank adds the scarf at 1 and the cape at 2, and alters paint, boot height and the
 * number of feathers.
 */
namespace Humans;

/// <summary>Western light armour: jerkin, scarf, a hunter's hat with feather.</summary>
static class Leather
{
    public static void Dress(Wear w, Dyes d, Rank look)
    {
        bool her = w.Shape.Female;
        var hide = d.Main;
        w.On(Slot.Chest).Upper("jerkin", new CoatCut
        {
            Push = 0.25f, Neck = her ? 13.7f : 14.0f, NeckSide = 0.52f, Sleeve = [0.3f, 1.3f, .. CoatCut.Elbow], SleevePush = at =>
                0.20f + 0.16f * Curve.Bell((at - 2.5f) / 0.7f), Sag = at => 0.2f * Curve.Bell((at - 2.8f) / 0.4f), Hem = 0.06f, Piping = 0.03f
        }, Stuff.Hide, Paints.Coat(f =>
        {
            f.Ground(hide * 1.2f, hide * 0.8f, 0.14f).Worn(hide, 260).Patch(0, 0, 1, 0.06f, d.Hide);
            // Four seams mirrored about the middle of the sheet: 0.14 pairs with 0.86 and 0.32
            // with 0.68.
            foreach (float u in new[] { 0.14f, 0.32f, 0.68f, 0.86f }) f.Seam(u, 0.15f, u, 0.95f, hide);
            f.Patch(0, 0.1f, 0.02f, 1, d.Hide * 0.5f).Patch(0.98f, 0.1f, 1, 1, d.Hide * 0.5f);
            // Laces lie on either side of u = 0, where the two dark edge strips meet. One side is
            // set 0.025 further along than the other, so the nine pairs stagger.
            for (int i = 0; i < 9; i++) f.Lace(0.030f, 0.26f + i * 0.055f, d.Gold * 0.8f).Lace(-0.030f, 0.285f + i * 0.055f, d.Gold * 0.8f);
            if (look > 0) f.Ornaments(look, 2, 0.60f, 0.06f, Vector3.Lerp(hide, d.Gold, 0.7f), 0.9f).Patch(0, 0.165f, 1, 0.185f, d.Gold);
            // The added half step keeps the rivets off the sheet's side edges: the first sits at
            // 0.017, the last at 0.983.
            if (look > 1) for (int i = 0; i < 30; i++) f.Rivet((i + 0.5f) / 30, 0.44f, d.Gold, 0.012f);
        }, f => f.Ground(d.Cloth, d.Cloth * 0.9f).Weave(d.Cloth, 0.1f).Folds(12, 0, 0.95f, d.Cloth, 0.38f, 0.018f).Patch(0, 0.92f, 1, 1, d.Hide)));
        // The jerkin is cut open at the neck, at 13.7 or 14.0, and this cloth fills the opening.
        w.Bib(d.Cloth);
        w.Collar("neckerchief", Stuff.Linen, Paints.Plain(d.Trim, 18), 14.9f, 15.5f, 0.17f, 0.15f, 0.12f);
        w.Belt(Stuff.Hide, Paints.Strap(d.Hide, d.Gold, look));
        w.Buckle(d.Gold, 0.27f);
        w.Strap(d.Hide * 0.9f, d.Gold, 1, 0.24f);

        w.On(Slot.Shoulder).Lames("pads", 3, -1.05f, 0.8f + 0.25f * look, 88, 0.29f, 0.05f, Stuff.Hide,
            Paints.Leather(look == 0 ? hide : d.Hide * 1.1f, d.Gold, look), 0.2f, 0.08f, 7, 0.1f, 0.25f);
        // The paint takes look - 1, which the guard keeps from going below 0; the scarf is thus
        // decorated one rank lower than the rest.
        if (look > 0)
            w.Mantle("scarf", Stuff.Linen, Paints.Hanging(d.Trim, d.Trim * 0.7f, d.Gold, look - 1, 512, 128, 0.2f, 16), 0.42f, 0.06f, 0, 0, 0, 0.10f);
        if (look > 1) w.Cape(Stuff.Linen, Paints.Hanging(d.Trim, d.Hide, d.Gold, 1, 512, 512, 0.05f, 14), 5.2f, 0.86f);
        w.On(Slot.Hands).Bracers(Stuff.Hide, Paints.Leather(d.Hide * 1.2f, d.Gold, look), d.Cloth, d.Hide * 0.9f, 3.2f, 0.14f, 0.09f);
        w.On(Slot.Legs).Trousers(Stuff.Linen, Paints.Plain(d.Cloth * 0.45f), 0.11f, 0.04f, isUnderSkirt: true);
        w.Skirt("tunic", new SkirtCut
        {
            Top = 11.2f, Hem = her ? 7.3f : 7.9f, Start = -5, Sweep = 370, Wrap = 0.08f, HemRise = 0.5f, Push = 0.14f, Side = 0.6f, Front = 0.5f,
            Back = 0.5f, Fold = 0.17f, Rows = 5, Around = 34
        }, Stuff.Linen, Paints.Hanging(d.Trim, d.Hide, d.Gold, look, 512, 256, 0.15f, 20));
        // Flaps cover 22 to 80, 98 to 150, 210 to 262 and 280 to 338 degrees, mirrored left to
        // right. They end at about 8.5, above the tunic's hem, which shows below them.
        w.Panels("flaps", [(22, 58, 8.5f), (98, 52, 8.8f), (210, 52, 8.8f), (280, 58, 8.5f)], Stuff.Hide,
            Paints.Leather(hide, d.Gold, look), 0.46f, 0, 4);
        {
            // A narrow band round the leg between heights 7.0 and 6.75. It has to be added before
            // the Feet slot is chosen.
            var c = new Cage();
            BodyCage.LegTube(c, w.Shape, null, [7.0f, 6.75f], _ => 0.19f);
            w.Add("thigh strap", c, Stuff.Hide, null, d.Hide);
        }
        w.On(Slot.Feet).Boots(Stuff.Hide, Paints.Boots(d.Hide, hide, d.Gold, look), look == 0 ? 5.1f : 5.9f, 0.08f, 0.16f);

        // A hunter's hat; the feather grows with the rank.
        w.On(Slot.Head).Cap("hat", Hats.SkullCap(27, 4, -8, 84),
            (a, h) => 0.17f + 0.34f * Curve.Bell((h - 70) / 22) * (a < 90 ? 0.55f : 1) + (a < 30 ? 0.05f : 0), Stuff.Hide, Paints.Sheet(f =>
            f.Ground(d.Trim * 1.15f, d.Trim * 0.8f, 0.14f).Worn(d.Trim, 60).Patch(0, 0, 1, 0.16f, d.Hide).Patch(0, 0.15f, 1, 0.17f, d.Gold)));
        w.FallFromUnderHat();
        // The third function is split at 90 degrees and both halves give -0.65 there, so the brim
        // has no step: it goes from 0.30 in front down to the side and back up to -0.35 behind.
        w.Brim("brim", a => 25 - 20 * Soft.Step(50, 130, a), a => 0.78f - 0.22f * Soft.Step(40, 120, a), a => a < 90 ? 0.30f - 0.95f
            * Soft.Step(25, 90, a) : -0.65f + 0.3f * Soft.Step(90, 180, a), 0.20f, Stuff.Hide, Paints.Plain(d.Trim, 0), 0, 3);
        // Rank 0 already has one feather, rank 2 has three.
        w.Plume("feather", Enumerable.Range(0, 1 + look).Select(i =>
        {
            var p = Hair.S(-72, 30 + 4 * i, 0.34f);
            // Points are offsets from the root. Each further feather leans more to the side, so
            // they fan out: the tips lie at x = 0.05, -0.40 and -0.85 from their roots.
            return new[] { p, p + new Vector3(-0.30f - 0.12f * i, 0.6f, 0.1f), p + new Vector3(-0.36f - 0.25f * i, 1.3f + 0.1f * i, 0.45f),
                p + new Vector3(0.05f - 0.45f * i, 1.9f + 0.1f * look, 1.0f) };
        }), 0.46f, 0.06f, Stuff.Linen,
            look == 0 ? Dyes.Of(0.70f, 0.62f, 0.48f) : look == 1 ? Dyes.Of(0.52f, 0.15f, 0.10f) : Dyes.Of(0.86f, 0.85f, 0.88f), new(0.35f, 0, 1));
    }
}
