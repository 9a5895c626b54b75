/*
 * Builds a quilted outfit with fur on a Wear object, starting with the coat and ending with the
 * cap and its feathers. An On call sets the slot for the pieces after it. The fur colour is chosen
 * once from the rank and reused for boots and cap and, from rank 1, for collar and shoulders; rank
 * 2 adds a fur hem made from the same cut as the skirt. The sex changes only the skirt's hem and
 * seat.
 */
namespace Humans;

/// <summary>Eastern light armour: a quilted coat with fur, a round cap.</summary>
static class Quilted
{
    public static void Dress(Wear w, Dyes d, Rank look)
    {
        bool her = w.Shape.Female;
        // Rank 0 has no fur colour of its own and falls back to the hide dye.
        var fur = look == 2 ? Dyes.Of(0.88f, 0.85f, 0.80f) : look == 1 ? Dyes.Of(0.44f, 0.28f, 0.17f) : d.Hide;
        w.On(Slot.Chest).Upper("coat", new CoatCut
        {
            FirstRow = 1, Push = 0.27f, Neck = 0, Sleeve = [0.3f, 1.3f, .. CoatCut.Elbow],
            SleevePush = at => 0.24f - 0.06f * Soft.Step(1.3f, 2.6f, at), Hem = 0.09f, Piping = 0.03f
        }, Stuff.Linen, Paints.Coat(f =>
        {
            f.Ground(d.Main * 1.08f, d.Main * 0.85f).Quilt(0.16f, 1, 22, 9, d.Main, d.Gold).Patch(0, 0, 1, 0.06f, d.Trim);
            // The closing strip lies to one side of the front, from 0.045 to 0.085, with a thin
            // gold line along either edge.
            f.Patch(0.045f, 0.15f, 0.085f, 1, d.Trim).Patch(0.045f, 0.15f, 0.05f, 1, d.Gold).Patch(0.08f, 0.15f, 0.085f, 1, d.Gold);
            // Five fasteners cross the strip, 0.12 apart. The knob at 0.347 sits at mid-height of
            // its bar, just past the bar's end.
            for (int i = 0; i < 5; i++)
                f.Patch(0.03f, 0.34f + i * 0.12f, 0.10f, 0.355f + i * 0.12f, d.Gold).Rivet(0.102f, 0.347f + i * 0.12f, d.Gold, 0.016f);
            f.Patch(0, 0.9f, 1, 1, d.Trim);
        }, f => f.Ground(d.Main * 0.95f, d.Main).Quilt(0, 0.86f, 8, 8, d.Main, d.Gold).Border(0.86f, 0.99f, d.Trim, d.Gold, 10)));
        // Both collars stand at nearly the same height, so only one may be worn. The fur one is a
        // belt mesh set round the neck.
        if (look == 0)
            w.Collar("collar", Stuff.Linen, Paints.Sheet(f => f.Ground(d.Trim * 1.1f, d.Trim).Border(0.1f, 0.95f, d.Trim, d.Gold, 18), 512, 64),
                14.93f, 15.38f, 0.19f, 0.05f, 0.12f);
        else
        {
            var c = new Cage();
            Tailor.Belt(c, w.Shape, 14.98f, 15.42f, 0.16f, 0.13f, 5, 18, 0.14f);
            w.Add("fur collar", c, Stuff.Fur, Paints.Fur(fur));
        }
        w.Belt(Stuff.Silk, Paints.Sheet(f =>
        {
            f.Ground(d.Trim * 1.2f, d.Trim * 0.8f);
            foreach (float v in new[] { 0.2f, 0.5f, 0.8f }) f.Patch(0, v, 1, v + 0.05f, d.Gold, 0.8f);
        }, 256, 64), 10.85f, 11.65f, 0.36f, 0.08f, 0.05f);
        w.Strap(d.Hide, d.Gold, -1, 0.30f);

        w.On(Slot.Shoulder).Lames("pads", 3, -1.0f, 0.8f + 0.3f * look, 88, 0.29f, 0.05f, Stuff.Hide,
            Paints.Leather(d.Hide * 1.2f, d.Gold, look), 0.2f, 0.08f, 7, 0.1f, 0.25f);
        // A single strip of fur over the upper end of the pads; its push of 0.34 keeps it above
        // their 0.29.
        if (look > 0) w.Lames("fur", 1, -1.25f, -0.75f, 95, 0.34f, 0.03f, Stuff.Fur, Paints.Fur(fur), 0, 0.16f);
        w.On(Slot.Hands).Bracers(Stuff.Hide, Paints.Leather(d.Hide * 1.15f, d.Gold, look), d.Cloth, d.Hide, 3.25f, 0.14f,
            look > 0 ? 0.14f : 0.06f);
        w.On(Slot.Legs).Trousers(Stuff.Linen, Paints.Plain(d.Cloth * 0.75f), 0.12f, 0.22f, isUnderSkirt: true);
        // Covers 8 to 360 degrees without overlap, which leaves a slit of 8 degrees in front. The
        // fur hem below copies this cut, so changes here carry over to it.
        var cut = new SkirtCut
        {
            Top = 11.2f, Hem = her ? 5.6f : 6.6f, Start = 8, Sweep = 352, Wrap = 0, HemRise = 0.7f, Push = 0.15f, Side = 0.85f, Front = 0.72f,
            Back = 0.8f, Seat = her ? 0.2f : 0.1f, Fold = 0.12f, Rows = 6, Around = 36
        };
        w.Skirt("skirts", cut, Stuff.Linen, Paints.Sheet(f => f.Ground(d.Main, d.Main * 0.7f).Quilt(0.14f, 1, 30, 7, d.Main * 0.9f, d.Gold)
            .Border(0.0f, 0.13f, d.Trim, d.Gold, 34), 1024, 256));
        if (look > 1)
        {
            var c = new Cage();
            // The copy reaches 0.35 lower than the skirt, to 5.25 for her and 6.25 for him, and
            // its push of 0.22 against 0.15 lays the fur outside the cloth.
            Tailor.Skirt(c, w.Shape, cut with { Hem = cut.Hem - 0.35f, From = 0.93f, Push = 0.22f, Rows = 2 });
            c.Hem(0.14f, 0, 0, 0.05f);
            w.Add("fur hem", c, Stuff.Fur, Paints.Fur(fur));
        }
        w.On(Slot.Feet).Boots(Stuff.Hide, Paints.Boots(d.Hide, fur, d.Gold, look), 5.2f, 0.09f, 0.17f, 0.05f);

        w.FurCap(Paints.Sheet(f => f.Ground(d.Main * 1.1f, d.Main * 0.8f).Quilt(0, 1, 16, 6, d.Main, d.Gold), 512, 256), fur);
        var top = Hair.S(0, 90, 0.30f);
        // The knob starts 0.1 below the crown point, so its foot is hidden in the cap.
        w.Plume("knob", [[top - new Vector3(0, 0.1f, 0), top + new Vector3(0, 0.32f, 0)]], 0.3f, 0.3f, Stuff.Gold, look == 0 ? d.Trim : d.Gold,
            Vector3.UnitX, 0.8f);
        if (look > 0)
            w.Plume("feather", Enumerable.Range(0, look).Select(i =>
            {
                var p = Hair.S(118, 22, 0.30f);
                // Rank 2 has two feathers from the same root; the terms with i bend the second
                // further out, its tip to x = 0.40 instead of 0.05.
                return new[] { p, p + new Vector3(0.22f + 0.1f * i, 0.7f, 0.1f), p + new Vector3(0.30f + 0.2f * i, 1.4f, 0.4f),
                    p + new Vector3(0.05f + 0.35f * i, 2.0f, 0.85f) };
            }), 0.42f, 0.06f, Stuff.Linen, look == 1 ? Dyes.Of(0.50f, 0.32f, 0.16f) : Dyes.Of(0.86f, 0.82f, 0.74f), new(-0.35f, 0, 1));
    }
}
