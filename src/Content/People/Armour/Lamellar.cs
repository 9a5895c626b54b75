/*
 * Builds a plated outfit by filling a Wear object slot by slot, from the chest to the head. Three
 * colours worked out first, for plate, lace and edge, are shared by the coat and by the local
 * painter Rows, which supplies the sheets for the smaller plated pieces. On decides where the
 * following pieces go, so calls must stay behind their own On. Rank changes colours and sizes
 * throughout and adds a badge from 1 and a cape at 2. The helmet's spike and plume are placed from
 * one point at the crown.
 */
namespace Humans;

/// <summary>Eastern heavy armour: laced plates, a pointed helmet with plume and neck guard.</summary>
static class Lamellar
{
    public static void Dress(Wear w, Dyes d, Rank look)
    {
        var iron = d.Main;
        var lace = look == 0 ? d.Trim : d.Gold * 0.9f;
        var edge = look == 0 ? iron * 0.45f : d.Gold * 0.75f;
        // Paints a sheet of plates with a trim band along one edge. The gold line is painted last
        // and covers the band's border at 0.07. Small pieces ask for smaller sheets than the
        // default of 512 by 256.
        SKBitmap Rows(int rows, int columns, int wide = 512, int high = 256) => Paints.Sheet(f => f.Ground(iron, iron)
            .Lamellae(0.06f, 1, rows, columns, iron, lace, edge).Patch(0, 0, 1, 0.07f, d.Trim).Patch(0, 0.055f, 1, 0.075f, d.Gold), wide, high);

        w.On(Slot.Chest).Upper("coat", new CoatCut
        {
            Push = 0.24f, Neck = 0, Sleeve = [0.3f, 1.3f, .. CoatCut.Elbow], SleevePush = at => 0.2f, Hem = 0.07f
        }, Stuff.Lacquer, Paints.Coat(f =>
        {
            // Plates fill 0.17 to 0.80 and the trim starts at 0.80; the gold line from 0.795 to
            // 0.81 is painted afterwards to hide that joint. The last value given to the ornaments
            // rises with rank: 0.4, 0.65, 0.9.
            f.Ground(iron, iron).Lamellae(0.17f, 0.80f, 9, 40, iron, lace, edge).Patch(0, 0, 1, 0.06f, d.Trim).Patch(0, 0.80f, 1, 1, d.Trim)
                .Patch(0, 0.795f, 1, 0.81f, d.Gold).Ornaments(look, 8, 0.885f, 0.04f, d.Gold, 0.4f + 0.25f * look);
        }, f => f.Ground(d.Cloth * 0.9f, d.Cloth).Weave(d.Cloth).Folds(12, 0, 0.9f, d.Cloth, 0.4f, 0.02f).Border(0.86f, 0.99f, d.Trim, d.Gold, 10)));
        if (look > 0) w.Badge(d.Gold, new(0, 12.55f), 0.58f);
        w.Collar("scarf", Stuff.Linen, Paints.Plain(look == 0 ? d.Trim : d.Cloth * 0.9f, 18), 14.95f, 15.55f, 0.15f, 0.13f, 0.12f);
        w.Belt(Stuff.Hide, Paints.Strap(d.Hide, d.Gold, look), 10.8f, 11.5f, 0.38f);
        w.Buckle(d.Gold, 0.34f + 0.05f * look, 11.05f, 0.47f, true);

        // The rank counts as a whole number here, so look / 2 gives 0, 0, 1 and only rank 2 gets a
        // sixth lame.
        w.On(Slot.Shoulder).Lames("flaps", 5 + look / 2, -0.95f, 2.1f + 0.15f * look, 84, 0.30f, 0.14f + 0.04f * look, Stuff.Lacquer,
            Rows(1, 9, 256, 64), 0.10f, 0.03f, 7);
        if (look > 1) w.Cape(Stuff.Silk, Paints.Hanging(d.Cloth, d.Trim, d.Gold, 2, 512, 512, 0.08f, 14), 4.4f, 0.9f);

        w.On(Slot.Hands).Bracers(Stuff.Lacquer, Rows(4, 10, 256, 128), d.Cloth, d.Hide * 0.6f, 3.1f, 0.20f);
        w.On(Slot.Legs).Trousers(Stuff.Linen, Paints.Plain(d.Cloth * 0.8f), 0.14f, 0.16f, isUnderSkirt: true);
        // A sweep of 372 degrees from -6 ends at 366, so the cloth overlaps itself by 12 degrees
        // and no slit opens in front.
        w.Skirt("under skirt", new SkirtCut
        {
            Top = 11.2f, Hem = 5.9f, Start = -6, Sweep = 372, Wrap = 0.08f, HemRise = 0.3f, Push = 0.13f, Side = 0.62f, Front = 0.55f, Back = 0.6f,
            Fold = 0.14f, Rows = 5, Around = 32
        }, Stuff.Linen, Paints.Hanging(d.Cloth, d.Trim, d.Gold, look, 512, 256, 0.14f, 18));
        // Start, width and hem height of four plates: 4 to 86, 94 to 174, 186 to 266 and 274 to
        // 356 degrees. The gaps let the legs move apart visually, and the hems near 7 leave the
        // under skirt visible down to 5.9.
        w.Panels("plates", [(4, 82, 6.9f), (94, 80, 7.1f), (186, 80, 7.1f), (274, 82, 6.9f)], Stuff.Lacquer, Rows(5, 8, 256, 256),
            0.36f, 0.06f, 8, 0.15f);
        w.On(Slot.Feet).Boots(Stuff.Hide, Paints.Boots(d.Hide * 0.5f, d.Cloth * 0.7f, d.Gold, look), 5.25f, 0, 0.17f, 0.06f);
        w.Greaves("greaves", 5.0f, 1.5f, 0.19f, Stuff.Lacquer, Rows(5, 14, 512, 256), 180, 0.05f, flare: 0.1f);

        // A pointed helmet with a curtain of plates and a plume.
        w.On(Slot.Head).Cap("helmet", Hats.SkullCap(23, -8, -22), (a, h) => 0.17f + 0.20f * MathF.Pow(Math.Clamp((h - 55) / 35, 0, 1), 2),
            Stuff.Steel, Paints.Sheet(f =>
        {
            var m = look == 0 ? iron * 1.2f : look == 1 ? Dyes.Silver * 0.75f : Dyes.Of(0.25f, 0.32f, 0.34f);
            f.Ground(m * 1.1f, m * 0.8f).Worn(m, 120);
            // Thirteen ribs for twelve fields: the first and last straddle the two side edges of
            // the sheet, half a rib on each. A dark strip beside each rib gives it a shadow. The
            // band painted next covers the rib ends.
            for (int i = 0; i <= 12; i++)
                f.Patch(i / 12f - 0.006f, 0, i / 12f + 0.006f, 1, d.Gold).Patch(i / 12f + 0.006f, 0, i / 12f + 0.012f, 1, m * 0.3f, 0.7f);
            f.Patch(0, 0, 1, 0.16f, d.Gold).Patch(0, 0.16f, 1, 0.185f, m * 0.2f);
            if (look > 0) f.Ornaments(look, 8, 0.08f, 0.07f, d.Trim, 0.9f);
        }));
        w.FallFromUnderHat();
        // The three functions switch together at 86 degrees, between the part beside the face and
        // the part round the neck; change that angle in all of them.
        w.Brim("neck guard", a => a < 86 ? -6 : -20, a => a < 86 ? 0.75f : 0.95f + 0.1f * look, a => a < 86 ? 3.5f : 1.25f, 0.20f, Stuff.Lacquer,
            Rows(3, 26, 512, 128), 66, 4);
        // The steps run backwards, from 70 to 30, so the peak is widest in front, 0.36, and thins
        // to 0.02 at the sides.
        w.Brim("peak", _ => 25, a => 0.34f * Soft.Step(70, 30, a) + 0.02f, _ => 0.25f, 0.18f, Stuff.Steel, Paints.Plain(d.Gold * 0.9f, 0), 0, 2);
        var top = Hair.S(0, 90, 0.36f);
        // The spike starts 0.12 below the crown point, inside the helmet, so that no gap shows at
        // its foot.
        w.Plume("spike", [[
            top - new Vector3(0, 0.12f, 0), top + new Vector3(0, 0.35f, 0), top + new Vector3(0, 0.9f + 0.15f * look, 0)
        ]], 0.20f, 0.2f, Stuff.Gold, d.Gold, Vector3.UnitX, 0.6f);
        // The strands spring from the shaft of the spike, 0.62 above the crown point and below the
        // spike's end at 0.9 or more.
        var tip = top + new Vector3(0, 0.62f, 0);
        w.Plume("plume", Enumerable.Range(0, 6 + look).Select(i =>
        {
            // Strands stand evenly in a circle, 60 degrees apart at rank 0. The divisor must equal
            // the count given to Range, or the circle would not close.
            float a = i * MathF.Tau / (6 + look), r = 0.16f + 0.04f * look;
            var o = new Vector3(MathF.Sin(a) * r, 0, MathF.Cos(a) * r);
            return new[] { tip, tip + o + new Vector3(0, 0.16f, 0), tip + o * 1.9f + new Vector3(0, -0.25f, 0.04f),
                tip + o * 2.3f + new Vector3(0, -0.75f - 0.2f * look, 0.1f) };
        }), 0.34f, 0.16f, Stuff.Linen, look == 0 ? d.Trim : look == 1 ? Dyes.Of(0.50f, 0.09f, 0.08f) : Dyes.Of(0.84f, 0.80f, 0.72f),
            centre: tip - new Vector3(0, 0.6f, 0));
    }
}
