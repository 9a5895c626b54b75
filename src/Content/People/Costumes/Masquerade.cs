/*
 * Builds fancy dress as Wear objects: a full devil's costume, and horns, two hats and a fox mask
 * for the head. The public methods stand alone: each makes a new Wear for the body shape, names a
 * slot with On, hangs its parts there and returns the result. The order matters, because parts
 * added after On belong to the slot it named. Both and Burning serve the devil's skirts, one
 * laying out the panels and the other painting them. The only shared state is the set of colours,
 * which are vectors and so can be scaled for lighter or darker shades.
 */
namespace Humans;

/// <summary>For whoever wants to be somebody else tonight: a devil, a pirate, a witch, or nobody at all behind a mask.</summary>
public static class Masquerade
{
    static readonly Vector3 Night = Dyes.Of(0.12f, 0.08f, 0.11f), Blood = Dyes.Of(0.46f, 0.06f, 0.08f), Ember = Dyes.Of(0.78f, 0.28f, 0.10f),
        Horn = Dyes.Of(0.20f, 0.13f, 0.13f), Felt = Dyes.Of(0.13f, 0.11f, 0.14f), Ivory = Dyes.Of(0.86f, 0.80f, 0.70f);

    /// <summary>Black silk that seems to smoulder at the hems.</summary>
    public static Wear Devil(BodyShape shape)
    {
        var w = new Wear(shape) { KeepsArms = true };
        // Sex only shifts numbers here: neckline, trouser width and how far the flames hang down.
        // The parts and their order are the same for both.
        bool her = shape.Female;
        w.On(Slot.Chest).Upper("bodice", new CoatCut
        {
            FirstRow = 1, Push = 0.21f, Neck = her ? 13.6f : 13.8f, NeckSide = her ? 0.6f : 0.45f, Sleeve = [0.3f, 1.3f, .. CoatCut.Elbow],
            SleevePush = at => 0.2f + 0.16f * Curve.Bell((at - 0.7f) / 0.5f), Hem = 0.07f, Piping = 0.04f
        }, Stuff.Silk, Paints.Coat(f => f.Ground(Night * 1.2f, Night * 0.8f).Weave(Night, 0.1f).Clouds(7, 0.30f, 0.06f, Blood, 0.9f)
            .Clouds(7, 0.62f, 0.05f, Ember, 0.7f).Folds(20, 0.2f, 0.85f, Night, 0.35f, 0.014f),
            f => f.Ground(Night, Blood * 0.8f).Folds(12, 0, 0.9f, Night, 0.4f, 0.018f).Patch(0, 0.88f, 1, 1, Ember)));
        w.Collar("collar", Stuff.Silk, Paints.Sheet(f => f.Ground(Blood, Night).Patch(0, 0.86f, 1, 1, Dyes.Gilt), 256, 64), 14.9f, 15.75f,
            0.18f, 0.16f, 0.16f);
        w.Belt(Stuff.Hide, Paints.Strap(Blood * 0.8f, Dyes.Gilt, 2), 10.8f, 11.5f, 0.36f, 0.06f);
        w.Buckle(Dyes.Gilt, 0.40f, 11.05f, 0.46f, true);
        w.Badge(Blood * 1.6f, new(0, 13.1f), 0.30f, 0.26f);
        w.On(Slot.Hands).Bracers(Stuff.Silk, Paints.Sheet(f => f.Ground(Night, Blood).Border(0.05f, 0.95f, Night, Dyes.Gilt, 5), 128, 64),
            Night, Night, 3.1f,
            0.18f, 0.05f);
        w.On(Slot.Legs).Trousers(Stuff.Silk, Paints.Plain(Night * 1.1f), her ? 0.07f : 0.13f, her ? 0.02f : 0.10f);
        // Tongues of cloth, as if it had been cut from flames
        float up = her ? 0 : 1.6f;
        // The four spans run 14-64, 60-106, 102-144 and 142-180 degrees, so neighbours overlap a
        // little, and the last meets its mirror image at 180. Around 0 a gap of 28 degrees stays
        // open, from 346 to 14. The third number is the hem, which up raises by 1.6 for men.
        w.Panels("flames", Both((14, 50, 3.6f + up), (60, 46, 4.8f + up), (102, 42, 3.0f + up), (142, 38, 3.8f + up)), Stuff.Silk,
            Burning(Night * 1.3f, Blood), 0.34f, 0, 7, 1.7f, 0.5f);
        // These spans, 36-82, 82-122 and 126-166, lie across the overlaps of the outer row, so
        // that a slit between two outer flames has cloth behind or before it.
        w.Panels("inner flames", Both((36, 46, 5.6f + up), (82, 42, 5.0f + up), (126, 40, 4.6f + up)), Stuff.Silk,
            Burning(Blood, Ember), 0.46f, 0, 6, 1.6f,
            0.55f);
        w.On(Slot.Feet).Boots(Stuff.Hide, Paints.Boots(Night * 1.2f, Blood, Dyes.Gilt, 2), 5.4f, 0.02f, 0.14f, 0.05f);
        return w;
    }

    /// <summary>
    /// Mirrors panels across the line from 0 to 180 degrees. A sweep still counts upwards after
    /// mirroring, so the new start is the old end reflected: (14, 50) ends at 64 and becomes (296,
    /// 50). Give one half only; a span that crosses the line would overlap its own image.
    /// </summary>
    static (float, float, float)[] Both(params (float Start, float Sweep, float Hem)[] left) =>
        [.. left, .. left.Select(p => (360 - p.Start - p.Sweep, p.Sweep, p.Hem))];

    /// <summary>
    /// The hem colour is laid on in two bands after the folds: 0.95 up to v = 0.14, then 0.5 up to
    /// 0.34. So the glow fades into the cloth in steps instead of ending at a line.
    /// </summary>
    static SKBitmap Burning(Vector3 cloth, Vector3 hem) => Paints.Sheet(f => f.Ground(cloth, cloth * 0.8f).Folds(7, 0, 1, cloth, 0.4f, 0.03f)
        .Patch(0, 0.14f, 1, 0.34f, hem, 0.5f, 0.08f).Patch(0, 0, 1, 0.14f, hem, 0.95f, 0.04f), 256, 256);

    /// <summary>Two horns that curl back over the ears.</summary>
    public static Wear Horns(BodyShape shape)
    {
        var w = new Wear(shape);
        w.On(Slot.Head);
        var c = new Cage();
        // Both horns go into one cage and so make one part; s only changes the sign of the
        // azimuth. The root starts at -0.1, inside the head, so that no gap shows at its base. The
        // thickness falls from 0.86 to about 0.07 at the tip.
        foreach (int s in new[] { 1, -1 })
            Forge.Bar(c, [Hair.S(s * 42, 46, -0.1f), Hair.S(s * 52, 50, 0.6f), Hair.S(s * 76, 50, 1.05f), Hair.S(s * 92, 58, 1.45f)],
                t => 0.86f * (1 - 0.92f * t),
                t => 0.80f * (1 - 0.92f * t), Vector3.UnitZ, 12);
        w.Rigid("horns", c, Stuff.Lacquer, Horn, Joint.Head, Paints.Sheet(f =>
        {
            f.Ground(Horn * 1.3f, Horn * 0.9f);
            for (int i = 0; i < 12; i++) f.Patch(i / 12f, 0, i / 12f + 0.03f, 1, Horn * 0.5f, 0.8f, 0.01f);
            // Painted after the rings, so it also tints the last two, which begin at 0.833 and
            // 0.917.
            f.Patch(0.8f, 0, 1, 1, Ember, 0.7f, 0.1f);
        }, 128, 64));
        return w;
    }

    /// <summary>Three corners, one skull, and a feather from a parrot that will be missed.</summary>
    public static Wear Tricorne(BodyShape shape)
    {
        var w = new Wear(shape);
        var felt = Paints.Sheet(f => f.Ground(Felt * 1.25f, Felt).Weave(Felt, 0.12f).Worn(Felt, 80).Patch(0, 0, 1, 0.16f, Dyes.Gilt));
        w.On(Slot.Head).Cap("crown", TownHats.OnTop(25), (_, h) => 0.18f + 0.34f * Curve.Bell((h - 58) / 24), Stuff.Linen, Paints.Plain(Felt, 6), 7);
        // The width swells around 0 and around 122 degrees. The second swelling occurs on both
        // sides of the head, which makes three corners. The first function lowers the brim from 24
        // in front to 18 at the back.
        w.Brim("brim", a => 24 - 6 * Soft.Step(50, 140, a), a => 0.88f + 0.55f * Curve.Bell(a / 26) + 0.60f * Curve.Bell((a - 122) / 26),
            _ => -1.25f, 0.24f,
            Stuff.Linen, felt, 0, 4);
        w.Plume("feather", [[Hair.S(-70, 34, 0.9f), Hair.S(-92, 46, 1.6f), Hair.S(-130, 50, 2.1f), Hair.S(-165, 42, 2.6f)]], 0.5f, 0.06f,
            Stuff.Linen, Blood * 1.7f,
            new(0.4f, 1, 0));
        w.Jewel(Ivory, 42, 1.0f);
        w.FallFromUnderHat();
        return w;
    }

    /// <summary>It has a bend in it, and an opinion about the weather.</summary>
    public static Wear WitchHat(BodyShape shape)
    {
        var w = new Wear(shape);
        var violet = Dyes.Of(0.22f, 0.12f, 0.30f);
        w.On(Slot.Head).Cap("lining", TownHats.OnTop(25), (_, _) => 0.12f, Stuff.Linen, Paints.Plain(violet * 0.7f, 4), 4);
        // The profile reads as radius, height and a sideways shift. It starts at the tip (0.02 at
        // 21.6), widens down to the brim (2.45 at 17.72), then turns back underneath to 1.1, which
        // gives the brim a lower face. The shift grows from 0.1 to 1.9 towards the tip, and that
        // is the bend.
        w.Turned("hat", Stuff.Linen,
            Paints.Sheet(f => f.Ground(violet * 1.3f, violet * 0.8f).Weave(violet, 0.12f).Folds(16, 0.3f, 1, violet, 0.4f, 0.02f)
            .Patch(0, 0.34f, 1, 0.42f, Dyes.Of(0.80f, 0.42f, 0.10f)), 512, 512),
            (0.02f, 21.6f, 1.9f), (0.16f, 21.3f, 1.5f), (0.34f, 20.7f, 0.85f), (0.55f, 20.0f, 0.40f), (0.80f, 19.2f, 0.18f), (1.06f, 18.5f, 0.12f),
            (1.24f, 18.05f, 0.1f), (1.75f, 17.75f, 0.1f), (2.45f, 17.72f, 0.1f), (2.42f, 17.64f, 0.1f), (1.1f, 17.85f, 0.1f));
        w.FallFromUnderHat();
        return w;
    }

    /// <summary>White lacquer over the eyes; only the smile below it is real.</summary>
    public static Wear FoxMask(BodyShape shape)
    {
        var w = new Wear(shape);
        const int across = 9, rows = 7;
        var c = new Cage();
        int[]? before = null;
        // Runs to rows inclusive: seven strips need eight rows of points. Only half of the mask is
        // built here, from the middle out to 60 degrees.
        for (int r = 0; r <= rows; r++)
        {
            float t = (float)r / rows;
            int[] row = [.. Enumerable.Range(0, across).Select(k =>
            {
                // The top edge is level at 26, but the bottom rises towards the side: at t = 1 it
                // is -20 in the middle (s = 0) and 0 at the edge (s = 1).
                float s = k / (across - 1f), a = 60 * s, h = 26 - (46 - 20 * s * s) * t;
                // The product of two bells pushes out a snout: it is strong only where the point
                // is both near the middle and low on the mask.
                var p = Hair.S(a, h, 0.24f + 0.42f * Curve.Bell(a / 17) * Curve.Bell((t - 0.85f) / 0.35f));
                // The middle column is put exactly on X = 0, so that the halves meet without a
                // slit when the cage is mirrored.
                return c.Add(k == 0 ? p with { X = 0 } : p, Rig.Only(Joint.Head));
            })];
            // The first row has nothing to join. V runs from 1 at the top to 0 at the bottom, and
            // u from 0.5 to 1, because this half has only the right half of the picture.
            if (before != null) c.Loft(row, before, false, 0, 1 - t, 1 - t + 1f / rows, 0.5f, 1);
            before = row;
        }
        // Mirror comes before Hem, so that the hem goes round the whole mask and not down the
        // middle of a half.
        c.Mirror();
        c.Hem(0.05f, 0, 0);
        w.On(Slot.Head).Add("mask", c, Stuff.Lacquer, Paints.Sheet(f =>
        {
            f.Ground(Ivory * 1.1f, Ivory).Patch(0, 0.9f, 1, 1, Blood);
            foreach (int side in new[] { -1, 1 })
            {
                float eye = 0.5f + side * 0.19f;
                // The red stroke must come first: the narrower dark one on top leaves a red rim.
                // Multiplying by side makes both eyes slant up and outwards; on the side of 1 the
                // stroke goes from (0.60, 0.50) to (0.79, 0.64).
                f.Line(eye - side * 0.09f, 0.50f, eye + side * 0.10f, 0.64f, Blood, 1, 0.085f)
                    .Line(eye - side * 0.07f, 0.52f, eye + side * 0.07f, 0.61f,
                    Felt * 0.5f, 1, 0.055f);
                f.Line(0.5f + side * 0.05f, 0.80f, 0.5f + side * 0.10f, 0.95f, Blood, 1, 0.03f)
                    .Line(0.5f + side * 0.28f, 0.30f, 0.5f + side * 0.44f, 0.36f, Blood, 0.9f, 0.02f);
            }
            f.Patch(0.46f, 0, 0.54f, 0.09f, Felt);
        }, 512, 256));
        // The ears start at height 24, a little below the mask's top edge at 26, so that they seem
        // to grow out of it.
        w.Plume("ears", new[] { 1, -1 }.Select(s => new[]
        {
            Hair.S(s * 40, 24, 0.25f), Hair.S(s * 42, 36, 0.55f), Hair.S(s * 43, 46, 1.05f)
        }), 0.85f, 0.14f, Stuff.Lacquer, Ivory * 1.1f, Vector3.UnitZ, 0.5f);
        return w;
    }
}
