/*
 * Puts together two full costumes and a separate hat, each as a new Wear fitted to the given body.
 * Each method calls On to choose a slot and then adds pieces; the slot stays in force until the
 * next On, so the order of the calls decides where a piece belongs. Whether the body is female
 * changes lengths, widths and colours, and in the hat the whole piece.
 */
namespace Humans;

/// <summary>Costumes for feast days, worn instead of armour: the white one that goes with a pair of wings, and a plain one with its hat.</summary>
public static class Dresses
{
    static readonly Vector3 White = new(0.86f, 0.84f, 0.80f), Sky = Dyes.Of(0.56f, 0.70f, 0.84f), Gold = Dyes.Gilt,
        Rose = Dyes.Of(0.72f, 0.30f, 0.30f), Straw = Dyes.Of(0.84f, 0.72f, 0.50f), Leaf = Dyes.Of(0.28f, 0.42f, 0.34f);

    /// <summary>Arms stay bare.</summary>
    public static Wear Angel(BodyShape shape)
    {
        var w = new Wear(shape) { BareArms = true };
        bool her = shape.Female;
        w.On(Slot.Chest).Upper("bodice", new CoatCut
        {
            FirstRow = 1, Push = 0.20f, Neck = her ? 13.6f : 13.9f, NeckSide = 0.66f, Sleeve = [0.2f, 0.6f, 1.0f, 1.3f],
            SleevePush = at => 0.19f + (her ? 0.3f : 0.18f) * Curve.Bell((at - 0.6f) / 0.5f), Hem = 0.07f, Piping = 0.05f
        }, Stuff.Silk, Paints.Coat(f => f.Ground(White, White * 0.92f, 0.03f).Blossoms(22, 18, Sky, 0.16f, 0.012f)
            .Folds(22, 0.2f, 0.85f, Sky * 0.9f, 0.22f, 0.014f).Clouds(6, 0.44f, 0.05f, Gold, 0.85f),
            f => f.Ground(White, White).Folds(14, 0, 0.8f, Sky, 0.3f, 0.02f).Patch(0, 0.84f, 1, 1, Gold)));
        w.Belt(Stuff.Silk, Paints.Sheet(f => f.Ground(Sky * 1.1f, Sky * 0.8f).Folds(3, 0, 1, Sky, 0.2f, 0.01f).Patch(0, 0.08f, 1, 0.2f, Gold)
            .Patch(0, 0.8f, 1, 0.92f, Gold), 512, 64), 10.9f, 11.8f, 0.30f, 0.08f);
        // At 13.0 it sits below the neckline, which ends at 13.6 for her and 13.9 for him.
        w.Badge(Gold, new(0, 13.0f), 0.30f, 0.1f);
        // Long behind, so that it also has a shape from the side
        var skirt = new SkirtCut
        {
            Top = 11.3f, Hem = her ? 3.2f : 4.6f, Push = 0.17f, Side = her ? 1.05f : 0.6f, Front = her ? 0.85f : 0.55f, Back = her ? 1.35f : 0.9f,
            Knee = her ? 0.25f : 0, Fold = 0.26f, Around = 44, Rows = 8
        };
        w.On(Slot.Legs).Skirt("skirt", skirt, Stuff.Silk, Paints.Hanging(White, Sky, Gold, 2, 1024, 512, 0.11f, 34));
        // Reaches for the part added last, so it must directly follow the skirt; a piece added in
        // between would get the light instead.
        w.Parts[^1].LeastLight = 0.88f;   // white silk never looks grey
        // Two wreaths of petals; the lower one closes the gaps of the upper one
        Petals("lower petals", 34, her ? 5.4f : 6.3f, 0.34f, Sky);
        Petals("petals", 4, her ? 7.2f : 7.8f, 0.50f, White);
        // Takes the same cut as the skirt, since the ribbons are laid on points reckoned from it.
        // The longest end at 11.3 - 0.3 - 5.6 = 5.4, above either hem.
        w.Ribbons(skirt, Sky * 0.9f, (96, 5.6f, 6), (108, 4.6f, 10), (-96, 5.6f, -6), (-108, 4.6f, -10));
        w.Trousers(Stuff.Linen, Paints.Plain(White * 0.9f), 0.06f, 0.02f, isUnderSkirt: true);
        w.On(Slot.Feet).Boots(Stuff.Silk, Paints.Boots(White * 0.95f, Sky, Gold, 1), 5.1f, 0, 0.12f);
        return w;

        // Six panels of 52 degrees, one every 60, leave gaps of 8. The upper wreath starts at 4
        // and has its first gap from 56 to 64; the lower one starts at 34 and covers 34 to 86, so
        // its panels lie behind the gaps. Keep the two starts half a step, 30 degrees, apart. The
        // 0.85 and 0.55 repeat the skirt's Front and should change with it.
        void Petals(string name, int first, float hem, float push, Vector3 colour) =>
            w.Panels(name, [.. Enumerable.Range(0, 6).Select(i => (i * 60f + first, 52f, hem))], Stuff.Silk,
                Paints.Hanging(colour, White, Gold, 1, 256, 256, 0.12f, 8), push, 0, 6, 1.1f, her ? 0.85f : 0.55f, back: skirt.Back);
    }

    public static Wear Plain(BodyShape shape)
    {
        var w = new Wear(shape);
        bool her = shape.Female;
        var main = her ? Rose : Leaf;
        w.On(Slot.Chest).Upper("blouse", new CoatCut
        {
            FirstRow = 1, Push = 0.20f, Neck = 13.9f, NeckSide = 0.5f, Sleeve = [0.3f, 1.3f, .. CoatCut.Elbow, 4.1f, 4.9f],
            SleevePush = at => 0.23f + 0.09f * Curve.Bell((at - 4.2f) / 0.7f), Hem = 0.07f
        }, Stuff.Linen, Paints.Coat(f =>
        {
            f.Ground(main * 1.1f, main * 0.85f).Weave(main, 0.1f).Folds(18, 0.2f, 0.8f, main, 0.3f, 0.014f).Patch(0, 0.88f, 1, 1, White * 0.95f);
            // The second lace sits 0.03 higher, half of the 0.06 between rows, so left and right
            // alternate like a threaded cord.
            for (int i = 0; i < 6; i++) f.Lace(0.03f, 0.40f + i * 0.06f, White).Lace(-0.03f, 0.43f + i * 0.06f, White);
        }, f => f.Ground(White, White * 0.94f).Weave(White, 0.06f).Folds(14, 0, 0.95f, White * 0.8f, 0.3f, 0.018f).Patch(0, 0.9f, 1, 1, main)));
        w.On(Slot.Hands).Bracers(Stuff.Linen, Paints.Plain(main), White, null, 4.3f, 0.13f, 0.02f);
        // Goes back to the chest, or the belt would count among the gloves.
        w.On(Slot.Chest).Belt(Stuff.Silk, Paints.Plain(Straw, 6), 10.9f, 11.5f, 0.30f, 0.07f);
        w.On(Slot.Legs).Trousers(Stuff.Linen, Paints.Plain(her ? main * 0.8f : Straw * 0.8f), her ? 0.06f : 0.14f, her ? 0 : 0.12f,
            isUnderSkirt: her);
        // Hers is long and follows the lap joints (Falls), so it gets more Push and Knee to stand
        // off the leg. Rows go with length: 10 steps over 8.7 for her and 4 over 3.9 for him, both
        // a little under 1 apart, to bend evenly.
        w.Skirt("skirt", new SkirtCut
        {
            Top = 11.3f, Hem = her ? 2.6f : 7.4f, Push = her ? 0.26f : 0.17f, Side = her ? 0.95f : 0.6f, Front = her ? 0.8f : 0.5f,
            Back = her ? 1.1f : 0.6f, Knee = her ? 0.7f : 0, Falls = her, Fold = 0.24f, Around = 40, Rows = her ? 11 : 5
        }, Stuff.Linen, Paints.Sheet(f =>
        {
            f.Ground(main, main * 0.75f).Weave(main, 0.08f).Folds(30, 0, 1, main, 0.36f, 0.016f);
            // Measured from the hem, where v is 0: three pale bands, each 0.03 wide.
            foreach (float v in new[] { 0.06f, 0.13f, 0.20f }) f.Patch(0, v, 1, v + 0.03f, White * 0.95f);
        }, 1024, 512));
        w.On(Slot.Feet).Boots(Stuff.Hide, Paints.Boots(TownClothes.Hide, TownClothes.Hide, Gold, 0), her ? 4.2f : 5.0f, 0.05f, her ? 0.08f : 0.14f);
        return w;
    }

    /// <summary>Straw with a ribbon for her, a feathered beret for him.</summary>
    public static Wear Hat(BodyShape shape)
    {
        var w = new Wear(shape);
        if (shape.Female) w.StrawHat(false, showsHair: true);
        else w.Beret(Leaf * 0.9f, showsHair: true);
        return w;
    }
}
