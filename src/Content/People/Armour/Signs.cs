/*
 * Adds the pieces that set the second and third degrees of a look apart from its first. Add picks
 * one method by kind and sign, and that method fills the head, shoulder and chest slots in turn,
 * calling On before each piece so that it lands in the right slot. The helpers below build the
 * shapes: plumes hold both sides in one list of paths, while shoulder pieces are made once on the
 * left arm and mirrored. Sizes grow with the look alone, because a Rank used in arithmetic turns
 * into its look number.
 */
namespace Humans;

/// <summary>
/// What tells the degrees of one look apart from afar, each class in its own way. The second degree has wings or a wreath on the head and a badge,
/// the third what stands or hangs over head and shoulders, and a sash or chain.
/// </summary>
static class Signs
{
    /// <summary>
    /// Rank.Of(4) is look 1 with sign 0 and gets nothing here; Rank.Of(5) is look 1 with sign 1, so
    /// Kind.Heavy gets wings 1.15 times the plain size.
    /// </summary>
    public static void Add(Wear w, Dyes d, Kind kind, Rank look)
    {
        if (look.Sign == 0) return;
        // The arms are tried from the top, so each kind's sign 1 must stand before its catch-all.
        // Signs other than 0 and 1 share the second set, and kinds other than Heavy and Light
        // share the last two arms.
        Action<Wear, Dyes, Rank> add = (kind, look.Sign) switch
        {
            (Kind.Heavy, 1) => Winged, (Kind.Heavy, _) => Horned, (Kind.Light, 1) => Feathered, (Kind.Light, _) => Furred,
            (_, 1) => Caped, _ => Crowned,
        };
        add(w, d, look);
    }

    static void Winged(Wear w, Dyes d, Rank look)
    {
        w.On(Slot.Head).Wings(d.Gold, Stuff.Gold, 1 + 0.15f * look);
        w.On(Slot.Shoulder).Bosses(d.Gold, 0.5f + 0.06f * look);
        w.On(Slot.Chest).Badge(d.Gold, new(0, 13.85f), 0.4f);
    }

    static void Horned(Wear w, Dyes d, Rank look)
    {
        w.On(Slot.Head).Horns(d.Gold, 1 + 0.2f * look);
        w.On(Slot.Shoulder).Spikes(d.Gold, 1 + 0.15f * look);
        w.On(Slot.Chest).Sash(d.Cloth, d.Gold, look);
    }

    /// <summary>
    /// The same wings as Winged, but pale linen in place of gold, with smaller bosses and a badge
    /// set off the middle.
    /// </summary>
    static void Feathered(Wear w, Dyes d, Rank look)
    {
        w.On(Slot.Head).Wings(Dyes.Of(0.82f, 0.77f, 0.66f), Stuff.Linen, 1 + 0.15f * look);
        w.On(Slot.Shoulder).Bosses(d.Gold, 0.46f + 0.06f * look);
        w.On(Slot.Chest).Badge(d.Gold, new(0.8f, 13.1f), 0.36f);
    }

    /// <summary>A fox's tail down the back and its fur round the shoulders.</summary>
    static void Furred(Wear w, Dyes d, Rank look)
    {
        var fur = look == 0 ? Dyes.Of(0.56f, 0.32f, 0.16f) : Dyes.Of(0.52f, 0.50f, 0.48f);
        // Tufts round one middle, each a little lower than the one before
        w.On(Slot.Head).Plume("tail", Enumerable.Range(0, 7).Select(i =>
        {
            // Steps of 2.4 radians, about 137.5 degrees, keep turning the tufts to new sides, so
            // that seven of them fill the round without lining up.
            var (x, z) = MathF.SinCos(i * 2.4f);
            Vector3 root = Hair.S(150, 14, 0.25f), aside = new(0.13f * x, -0.12f * i, 0.13f * z);
            // The tufts share one root. The sideways part counts once, then 1.5 times, then 0.6
            // times, so the tail swells in the middle and draws together at the tip.
            return new[] { root, root + new Vector3(0.15f, -0.5f, 0.4f) + aside, root + new Vector3(0.2f, -1.4f, 0.65f) + 1.5f * aside,
                root + new Vector3(0.15f, -2.6f, 0.6f) + 0.6f * aside };
        }), 0.55f, 0.45f, Stuff.Fur, fur, Vector3.UnitZ, map: Paints.Fur(fur));
        w.On(Slot.Shoulder).Mantle("fur mantle", Stuff.Fur, Paints.Fur(fur), 0.56f, 0.05f, 14, 0.2f, 0, 0.42f);
        w.On(Slot.Chest).Sash(d.Cloth, d.Gold, look);
    }

    static void Caped(Wear w, Dyes d, Rank look)
    {
        w.On(Slot.Head).Wreath(d.Gold);
        // AtLeast(1) gives even a plain cape the pattern of look 1, while the measure beside it
        // follows the true look: 6.5, 5.3, then 4.1.
        w.On(Slot.Shoulder).Cape(Stuff.Silk, Paints.Hanging(d.Trim, d.Cloth, d.Gold, look.AtLeast(1), 512, 512, 0.08f, 14), 6.5f - 1.2f * look, 0.8f,
            overRobe: true);
        w.On(Slot.Chest).Badge(d.Gold, new(0, 12.75f), 0.44f);
    }

    static void Crowned(Wear w, Dyes d, Rank look)
    {
        w.On(Slot.Head).Rays(d.Gold, 1 + 0.2f * look);
        var gold = Paints.Sheet(f => f.Ground(d.Gold, d.Gold * 0.8f).Ornaments(look, 9, 0.4f, 0.2f, d.Trim, 0.9f), 512, 128);
        w.On(Slot.Shoulder).Mantle("points", Stuff.Silk, gold, 0.42f, 0.02f, 12, 0.5f, 0, 0.18f);
        w.On(Slot.Chest).Chain(d.Gold);
    }

    /// <summary>
    /// The two sides as factors: multiplied into an angle or an x they give the left and the right
    /// piece without mirroring a cage.
    /// </summary>
    static readonly int[] Both = [1, -1];

    /// <summary>Three feathers or blades over each ear.</summary>
    static void Wings(this Wear w, Vector3 colour, Look stuff, float size) => w.Plume("wings", Both.SelectMany(s => Enumerable.Range(0, 3).Select(i =>
    {
        // The three roots sit at 80, 87 and 94 degrees round the head, each lower than the last.
        // Only the offsets from the root are scaled below, so a larger size never lifts the wing
        // off the head.
        var root = Hair.S(s * (80 + 7 * i), 22 - 5 * i, 0.26f);
        float far = size * (1 - 0.2f * i);
        return new[]
        {
            root, root + new Vector3(0.34f * s, 0.35f - 0.1f * i, 0.35f) * far, root + new Vector3(0.55f * s, 1.0f - 0.32f * i, 0.75f) * far,
            root + new Vector3(0.62f * s, 1.75f - 0.6f * i, 1.0f) * far,
        };
    })), 0.5f, 0.09f, stuff, colour, Vector3.UnitX);

    /// <summary>Two rows of golden leaves from behind the ears to the brow.</summary>
    static void Wreath(this Wear w, Vector3 gold)
    {
        // Two sides, two rows and eight steps make 32 leaves. Each starts 15 degrees after the one
        // before but spans 18, so they overlap; the last starts at 13 and ends at -5, just past
        // the middle of the brow.
        var leaves = from side in Both from up in Both from i in Enumerable.Range(0, 8) select Leaf(side, 118 - 15 * i, 7 * up);
        w.Plume("wreath", leaves, 0.26f, 0.07f, Stuff.Gold, gold, centre: new(0, 17.2f, 0.1f));

        static Vector3[] Leaf(int side, float around, float up)
        {
            // The band climbs towards the front: height 12.2 at 118 degrees, 22.7 at 13.
            float height = 24 - 0.1f * around;
            return [Hair.S(side * around, height, 0.36f), Hair.S(side * (around - 9), height + 0.7f * up, 0.46f),
                Hair.S(side * (around - 18), height + up, 0.42f)];
        }
    }

    static void Horns(this Wear w, Vector3 colour, float size) => w.Plume("horns", Both.Select(s =>
    {
        var root = Hair.S(s * 42, 42, 0.2f);
        return new[] { root, root + new Vector3(0.65f * s, 0.25f, -0.12f) * size, root + new Vector3(1.0f * s, 0.85f, -0.1f) * size,
            root + new Vector3(0.85f * s, 1.6f, 0.1f) * size };
    }), 0.3f, 0.24f, Stuff.Gold, colour, Vector3.UnitZ, 0.75f);

    /// <summary>A fan of gold behind the head.</summary>
    static void Rays(this Wear w, Vector3 gold, float size) => w.Plume("rays", Enumerable.Range(-3, 7).Select(i =>
    {
        // i runs from -3 to 3, which spreads the rays from -72 to 72 degrees. The even ones are
        // longer: at size 1 they reach 2.15 from the middle, the odd ones 1.85.
        var (sin, cos) = MathF.SinCos(i * 24 * MathF.PI / 180);
        Vector3 middle = new(0, 17.6f, 0.75f), way = new(sin, cos, 0.1f);
        return new[] { middle + way * 0.9f, middle + way * (1.3f + 0.2f * size), middle + way * (1.6f + (i % 2 == 0 ? 0.55f : 0.25f) * size) };
    }), 0.3f, 0.08f, Stuff.Gold, gold, Vector3.UnitZ, 0.8f);

    /// <summary>A round plate on the outside of each shoulder.</summary>
    static void Bosses(this Wear w, Vector3 metal, float size)
    {
        // The plate is turned to match the 40 degrees given here: 0.77 and 0.64 are about the
        // cosine and sine of 40, so it faces up and forward and keeps its size.
        var at = w.Shape.ArmPoint(0.35f, 40, 0.52f);
        Vector2[] round = [.. Enumerable.Range(0, 12).Select(i => i * MathF.Tau / 12).Select(a => new Vector2(MathF.Cos(a), MathF.Sin(a)) * size)];
        OnShoulders(w, "bosses", c => Forge.Plate(c, round, (p, high) =>
            at + new Vector3(p.X, 0.77f * high + 0.64f * p.Y, 0.77f * p.Y - 0.64f * high), 0.14f, 0.74f), metal, Paints.Medal(metal));
    }

    /// <summary>
    /// Three spikes stand at -0.35, 0.15 and 0.65 along the arm, the later ones with lower tips.
    /// Both thicknesses shrink to 15 percent at the end.
    /// </summary>
    static void Spikes(this Wear w, Vector3 colour, float size) => OnShoulders(w, "spikes", c =>
    {
        for (int i = 0; i < 3; i++)
        {
            var root = w.Shape.ArmPoint(-0.35f + 0.5f * i, 0, 0.12f);
            Forge.Bar(c, [root, root + new Vector3(-0.1f, 0.4f, 0) * size, root + new Vector3(-0.55f, 0.78f - 0.1f * i, 0) * size],
                t => 0.34f * (1 - 0.85f * t), t => 0.24f * (1 - 0.85f * t), Vector3.UnitZ, 5, false, null, true);
        }
    }, colour);

    /// <summary>Made on the left arm of the T-pose and mirrored.</summary>
    static void OnShoulders(Wear w, string name, Action<Cage> make, Vector3 colour, SKBitmap? map = null)
    {
        var c = new Cage();
        make(c);
        var weights = Rig.Mix(Joint.Chest, Joint.ArmL, 0.7f);
        // Points are moved by the arm bone alone, so a hard piece keeps its form, yet they are
        // weighted between chest and arm for later movement. This must come before Mirror, so that
        // the right side is copied from points already posed.
        for (int i = 0; i < c.Points.Count; i++) (c.Points[i], c.Weights[i]) = (BodyCage.Pose(c.Points[i], Joint.ArmL), weights);
        c.Mirror();
        // With a picture no colour is passed, since the picture already holds the metal's colour.
        w.Add(name, c, Stuff.Gold, map, map == null ? colour : null);
    }

    /// <summary>A broad band over the left shoulder, down breast and back to the right hip.</summary>
    static void Sash(this Wear w, Vector3 cloth, Vector3 thread, Rank look)
    {
        var c = new Cage();
        Vector3 On(float x, float y, bool back = false) => Tailor.OnTrunk(w.Shape, x, y, 0.46f, back);
        // Used as both first and last point of the path, so that the closed band meets itself.
        var hip = w.Shape.TrunkPoint(-92, 11.1f, 0.44f);
        // The path climbs the back, crosses the shoulder at 15.22 and comes down the breast.
        // Facing is taken straight out from the middle axis, except above 14.9, where the large 2
        // turns it upwards so that the band lies flat on the shoulder. Weights stop at height
        // 14.8, so the top moves with the points just below it.
        Tailor.Band(c, [
            hip, w.Shape.TrunkPoint(-122, 11.35f, 0.46f), On(-0.55f, 12, true), On(0, 12.8f, true), On(0.5f, 13.6f, true), On(0.84f, 14.5f, true),
            new(0.92f, 15.22f, 0.1f), On(0.84f, 14.5f), On(0.5f, 13.7f), On(0, 12.8f), On(-0.55f, 12), w.Shape.TrunkPoint(-62, 11.35f, 0.46f), hip
        ], (_, p) => new(p.X, p.Y > 14.9f ? 2 : 0, p.Z), _ => 0.62f, 0.05f, p => BodyShape.TrunkWeights(MathF.Min(p.Y, 14.8f)), 29, 8, closed: true);
        w.Add("sash", c, Stuff.Silk, Paints.Sheet(f => f.Ground(cloth * 1.1f, cloth).Weave(cloth).Patch(0, 0.06f, 1, 0.16f, thread)
            .Patch(0, 0.84f, 1, 0.94f, thread).Ornaments(look, 3, 0.5f, 0.22f, thread, 0.9f), 256, 64));
    }
}
