namespace Humans;

/// <summary>
/// What heroes wear while they have nothing better: a tunic, trousers, leg wraps and shoes. Each piece bears the name of a part of the body and is
/// hidden together with it when armour covers that part.
/// </summary>
public static class PlainClothes
{
    public static Piece[] Make(bool east, BodyShape shape)
    {
        var cloth = east ? Dyes.Of(0.52f, 0.55f, 0.54f) : Dyes.Of(0.66f, 0.58f, 0.45f);
        var dark = east ? Dyes.Of(0.23f, 0.27f, 0.33f) : Dyes.Of(0.36f, 0.27f, 0.19f);
        var w = new Wear(shape);
        w.Tunic(cloth, dark, shape.Female ? 7.6f : 8.1f, 2.0f, shod: false);
        w.On(Slot.Feet);
        Wraps(w, cloth * 0.8f);
        Shoes(w, TownClothes.Hide);
        Person.Finish(w.Parts, Body.Build(shape).Where(p => p.Name != "hair"));
        return [.. w.Parts.GroupBy(CoveredWith).Select(g => g.Select(p => Export.Piece(p, GameSkeleton.Index)).ToArray().Join(g.Key, Stuff.Linen, 512))];
    }

    static string CoveredWith(Part part) => part.Slot == Slot.Feet ? "calf_shoes" : part.Name == "trousers" ? "pelvis_trousers" : "torso_upper_tunic";

    static void Wraps(Wear w, Vector3 cloth)
    {
        var c = new Cage();
        BodyCage.LegTube(c, w.Shape, null, [5.15f, 4.7f, 3.9f, 3.2f, 2.6f, 2.0f, 1.5f], y => y > 4 ? 0.15f : 0.1f);
        c.Mirror();
        c.Hem(0.04f, 0, 0);
        w.Add("wraps", c, Stuff.Linen, Paints.Sheet(f =>
        {
            f.Ground(cloth * 1.1f, cloth * 0.9f).Weave(cloth, 0.1f);
            for (int i = 0; i < 11; i++) f.Seam(0, i * 0.055f, 1, (i + 1) * 0.055f, cloth, 0.007f, false);
        }, 256, 512));
    }

    static void Shoes(Wear w, Vector3 hide)
    {
        var c = new Cage();
        int[]? before = null;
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
