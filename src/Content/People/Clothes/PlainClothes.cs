/*
 * Cuts a simple set of clothes to a figure and sorts it into pieces that can be hidden singly. Cut
 * fills a Wear; each call of On sets the slot for the pieces after it, so the order of calls
 * matters. Make groups the finished parts by the name CoveredWith gives them, exports them and
 * joins each group into one piece; a name without parts yields none.
 */
namespace Humans;

/// <summary>
/// What heroes wear while they have nothing better: a tunic, trousers, leg wraps and shoes. Each piece bears the name of a part of the body and is
/// hidden together with it when armour covers that part.
/// </summary>
public static class PlainClothes
{
    /// <param name="shaded">Cut to somebody's figure.</param>
    public static Piece[] Make(Wear shaded) =>
        [.. shaded.Parts.ToLookup(CoveredWith, p => Export.Piece(p, GameSkeleton.Index)).Select(g => g.ToArray().Join(g.Key, Stuff.Linen, 512))];

    public static Wear Cut(bool east, BodyShape shape)
    {
        var cloth = east ? Dyes.Of(0.52f, 0.55f, 0.54f) : Dyes.Of(0.66f, 0.58f, 0.45f);
        var dark = east ? Dyes.Of(0.23f, 0.27f, 0.33f) : Dyes.Of(0.36f, 0.27f, 0.19f);
        var w = new Wear(shape);
        // Neck 0 leaves the tunic closed at the throat. The sleeve ends at 2.0, above the elbow's
        // first ring at 2.25, and widens from 0.212 to 0.28 off the skin.
        w.On(Slot.Chest).Upper("tunic", new CoatCut
        {
            Push = 0.24f, Neck = 0, Sleeve = [0.3f, 1.3f, 2.0f], SleevePush = at => 0.2f + 0.04f * at, Hem = 0.07f
        }, Stuff.Linen, Paints.Coat(f =>
        {
            f.Ground(cloth * 1.1f, cloth * 0.85f).Weave(cloth, 0.08f).Folds(20, 0.15f, 0.85f, cloth, 0.34f, 0.016f);
            if (east) f.Patch(0.045f, 0.15f, 0.075f, 1, dark);   // closed on the side, as the quilted coats are
        }, f => f.Ground(cloth, cloth * 1.05f).Weave(cloth, 0.08f).Folds(12, 0, 0.95f, cloth, 0.36f, 0.02f).Patch(0, 0.9f, 1, 1, dark)));
        w.Collar("collar", Stuff.Linen, Paints.Plain(dark, 10), 14.8f, 15.42f, 0.28f, 0.09f, 0.12f);
        w.Belt(Stuff.Linen, Paints.Plain(dark, 4), 10.9f, 11.4f, 0.34f);
        // 370 degrees from -5 make the ends overlap by ten degrees, so no gap opens in front.
        w.Skirt("tunic skirt", new SkirtCut
        {
            Top = 11.2f, Hem = shape.Female ? 7.6f : 8.1f, Start = -5, Sweep = 370, Wrap = 0.08f, HemRise = 0.4f, Push = 0.16f, Side = 0.55f,
            Front = 0.5f, Back = 0.5f, Fold = 0.16f, Rows = 5, Around = 30
        }, Stuff.Linen, Paints.Hanging(cloth, dark, cloth, 0, 512, 256, 0.12f, 18));
        // The trouser legs end at 4.65, 0.07 off the skin, inside the wraps, which begin at 5.15
        // and stand 0.15 off.
        w.On(Slot.Legs).Trousers(Stuff.Linen, Paints.Plain(dark), 0.13f, 0.16f, isUnderSkirt: true);
        w.On(Slot.Feet);
        w.Wraps(cloth * 0.8f);
        w.Shoes(TownClothes.Hide);
        return w;
    }

    /// <summary>
    /// The slot is asked first, so wraps and shoes go together whatever their names. The skirt is
    /// worn on the chest slot but hidden with the trousers, by its name: renamed in Cut, it would
    /// go with the tunic.
    /// </summary>
    static string CoveredWith(Part part) =>
        part.Slot == Slot.Feet ? "foot_shoes" : part.Name is "trousers" or "tunic skirt" ? "pelvis_trousers" : "torso_upper_tunic";

    /// <summary>Bands of cloth round the calves.</summary>
    public static void Wraps(this Wear w, Vector3 cloth)
    {
        var c = new Cage();
        BodyCage.LegTube(c, w.Shape, null, [5.15f, 4.7f, 3.9f, 3.2f, 2.6f, 2.0f, 1.5f], y => y > 4 ? 0.15f : 0.1f);
        c.Mirror();
        c.Hem(0.04f, 0, 0);
        w.Add("wraps", c, Stuff.Linen, Paints.Sheet(f =>
        {
            f.Ground(cloth * 1.1f, cloth * 0.9f).Weave(cloth, 0.1f);
            // Each seam ends at the height where the next begins, so round the leg they read as
            // one winding band.
            for (int i = 0; i < 11; i++) f.Seam(0, i * 0.055f, 1, (i + 1) * 0.055f, cloth, 0.007f, false);
        }, 256, 512));
    }

    public static void Shoes(this Wear w, Vector3 hide)
    {
        var c = new Cage();
        int[]? before = null;
        // The shoe's upper edge stands 0.12 off, just over the wraps' 0.1. The last ring is the
        // one from which the foot goes on.
        foreach (var (y, push) in new[] { (1.85f, 0.12f), (1.5f, 0.1f), (1.3f, 0.08f) })
        {
            int[] ring = [.. w.Shape.LegRing(y, push).Select(p => c.Add(p, BodyShape.LegWeights(p.Y)))];
            if (before != null) c.Loft(ring, before, true);
            before = ring;
        }
        Footwear.Foot(c, before!, 0.08f, 0, 1);
        c.Mirror(false);
        w.Add("shoes", c, Stuff.Hide, null, hide, hide * 0.5f);
    }
}
