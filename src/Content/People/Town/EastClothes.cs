using static Humans.TownClothes;

namespace Humans;

/// <summary>Everyday clothes of the east: what one wears closes over the breast, left over right, and a sash holds it.</summary>
public static class EastClothes
{
    const float Collar = 0.34f;   // half of how far coats are open at the neck: the collar covers their edge

    static readonly SkirtCut HighCut = new()
    {
        Top = 12.5f, Hem = 0.95f, Push = 0.27f, Side = 0.75f, Front = 0.65f, Back = 0.95f, Fold = 0.26f, Around = 44, Rows = 10
    };

    /// <summary>For scholars, shopkeepers and old people: a robe to the ankles with wide sleeves.</summary>
    /// <param name="open">Not below a waistcoat.</param>
    public static void CrossedRobe(this Wear w, Vector3 main, Vector3 border, Vector3 sash, float wide = 1, int look = 0, bool open = true)
    {
        w.On(Slot.Chest).Upper("robe", WideSleeved(wide), Stuff.Silk, Silk(main, border, look));
        if (open) w.Closing(border, 11.9f);
        w.Belt(Stuff.Silk, Paints.Plain(sash, 6), 10.9f, 11.95f, open ? 0.34f : 0.42f, 0.07f, 0);
        var cut = new SkirtCut
        {
            Top = 11.3f, Hem = 1.2f, Start = -25, Sweep = 390, HemRise = 0.3f, Push = 0.18f, Side = 0.5f, Front = 0.55f, Back = 0.7f, Fold = 0.26f,
            Around = 40, Rows = 8
        };
        w.On(Slot.Legs).Skirt("skirt", cut, Stuff.Silk, Paints.Hanging(main, border, Gold, look, 1024, 512, 0.09f, 30, true));
        w.Ribbons(cut, sash * 1.15f, (4, 4.6f, 3), (-5, 3.7f, -4));
        w.Leggings(Linen * 0.8f);
        w.On(Slot.Feet).Boots(Stuff.Linen, Paints.Boots(border * 0.5f, border * 0.5f, Linen, 0), 5.0f, 0, 0.06f, 0.08f);
    }

    /// <summary>For whoever works: a short jacket, wide trousers that bands hold below the knee, shoes of cloth.</summary>
    public static void Jacket(this Wear w, Vector3 cloth, Vector3 border, Vector3 trousers, float sleeve, bool shod = true)
    {
        w.On(Slot.Chest).Upper("jacket", new CoatCut
        {
            Push = 0.22f, Neck = 13.5f, NeckSide = Collar, Sleeve = CoatCut.SleeveTo(sleeve),
            SleevePush = at => 0.22f + 0.12f * Soft.Step(0.4f, sleeve, at), Hem = 0.07f
        }, Stuff.Linen, Paints.Coat(f => f.Ground(cloth * 1.1f, cloth * 0.82f).Weave(cloth, 0.14f).Folds(20, 0.15f, 0.85f, cloth, 0.36f, 0.016f),
            f => f.Ground(cloth, cloth * 1.05f).Weave(cloth, 0.14f).Folds(12, 0, 0.95f, cloth, 0.4f, 0.02f).Patch(0, 0.86f, 1, 1, border), 512));
        w.Closing(border, 11.55f);
        w.Belt(Stuff.Linen, Paints.Plain(border, 5), 10.9f, 11.6f, 0.32f, 0.06f, 0);
        var cut = new SkirtCut
        {
            Top = 11.2f, Hem = 8.1f, Start = -25, Sweep = 390, Wrap = 0.1f, HemRise = 0.5f, Push = 0.17f, Side = 0.55f, Front = 0.5f, Back = 0.55f,
            Fold = 0.14f, Rows = 5, Around = 30
        };
        w.Skirt("jacket skirt", cut, Stuff.Linen, Paints.Hanging(cloth, border, Gold, 0, 512, 256, 0.16f, 18));
        w.Ribbons(cut, border * 1.1f, (58, 2.8f, 3), (66, 2.2f, 6));
        w.On(Slot.Legs).Trousers(Stuff.Linen, Paints.Plain(trousers, 16), 0.12f, 0.34f, shod ? 4.65f : 3.4f, true);
        if (!shod) return;
        w.On(Slot.Feet).Wraps(Linen * 0.85f);
        w.Shoes(Dyes.Of(0.16f, 0.15f, 0.17f));
    }

    /// <summary>An apron that hangs from the sash.</summary>
    public static void HalfApron(this Wear w, Look look, SKBitmap map, float hem) =>
        w.On(Slot.Chest).Panels("apron", [(-45, 90, hem)], look, map, 0.54f, 0, 7, 0.3f, 0.7f);

    /// <summary>For women: the skirt is tied under the bosom and falls straight to the ground.</summary>
    public static void HighSkirt(this Wear w, Vector3 jacket, Vector3 skirt, Vector3 sash, float wide = 0.8f, int look = 0)
    {
        w.On(Slot.Chest).Upper("jacket", WideSleeved(wide) with
        {
            FirstRow = 3
        }, Stuff.Silk, Silk(jacket, sash, look));
        w.Closing(sash, 12.55f);
        w.On(Slot.Legs).Fall("skirt", HighCut, Stuff.Silk, Paints.Hanging(skirt, sash, Gold, look, 1024, 512, 0.06f, 40, true));
        w.On(Slot.Chest).Belt(Stuff.Silk, Paints.Plain(sash, 4), 12.14f, 12.62f, 0.37f, 0.05f, 0);
        w.Ribbons(HighCut, sash * 1.1f, (5, 6.4f, 3), (-4, 5.2f, -4));
        w.On(Slot.Legs).Leggings(Linen * 0.8f);
        w.On(Slot.Feet).Boots(Stuff.Linen, Paints.Boots(sash * 0.7f, sash * 0.7f, Gold, 0), 5.0f, 0, 0.06f, 0.08f);
    }

    /// <summary>Over a high skirt.</summary>
    public static void HighApron(this Wear w, SKBitmap map) => w.On(Slot.Legs).Fall("apron", HighCut with
    {
        Hem = 4.2f, Start = -42, Sweep = 84, Wrap = 0, HemRise = 0.3f, Push = 0.42f, Fold = 0.2f, Around = 12, Rows = 8
    }, Stuff.Linen, map);

    /// <summary>Cloth that hangs from under the bosom, past the waist instead of round it.</summary>
    static void Fall(this Wear w, string name, SkirtCut cut, Look look, SKBitmap map)
    {
        var c = new Cage();
        Tailor.Skirt(c, w.Shape with { Trunk = [.. w.Shape.Trunk.Where(slice => slice.Y is < 10.5f or > 12)] }, cut);
        for (int i = 0; i < c.Points.Count; i++) if (c.Points[i].Y > 10.3f) c.Weights[i] = BodyShape.TrunkWeights(c.Points[i].Y);
        w.Add(name, c, look, map);
    }

    /// <summary>For cold mornings: a quilted coat that closes on the side, with fur round the neck, over a long skirt or none.</summary>
    public static void PaddedCoat(this Wear w, Vector3 cloth, Vector3 border, Vector3 fur, float hem, Vector3? skirt = null)
    {
        w.On(Slot.Chest).Upper("coat", new CoatCut
        {
            FirstRow = 1, Push = 0.28f, Neck = 0, Sleeve = [0.3f, 1.3f, .. CoatCut.Elbow, 4.2f, 4.9f], SleevePush = at => 0.26f, Hem = 0.09f
        }, Stuff.Linen, Paints.Coat(f => f.Ground(cloth * 1.08f, cloth * 0.85f).Quilt(0.16f, 1, 18, 8, cloth, cloth * 1.6f)
            .Patch(0.045f, 0.15f, 0.085f, 1, border), f => f.Ground(cloth, cloth).Quilt(0, 0.86f, 7, 8, cloth, cloth * 1.6f)
            .Patch(0, 0.87f, 1, 1, border)));
        w.Collar("fur collar", Stuff.Fur, Paints.Fur(fur), 14.95f, 15.42f, 0.18f, 0.14f, 0.14f);
        w.Belt(Stuff.Silk, Paints.Plain(border, 4), 10.9f, 11.5f, 0.38f, 0.06f, 0.05f);
        w.On(Slot.Legs).Skirt("coat skirt", new SkirtCut
        {
            Top = 11.2f, Hem = hem, Start = 8, Sweep = 356, Wrap = 0.05f, HemRise = 0.5f, Push = 0.17f, Side = 0.8f, Front = 0.7f, Back = 0.8f,
            Seat = 0.15f, Fold = 0.12f, Rows = 7, Around = 36
        }, Stuff.Linen, Paints.Sheet(f => f.Ground(cloth, cloth * 0.75f).Quilt(0.12f, 1, 26, 8, cloth * 0.95f, cloth * 1.6f)
            .Patch(0, 0, 1, 0.1f, border), 1024, 256));
        if (skirt is not { } colour) return;
        w.Skirt("skirt", new SkirtCut
        {
            Top = 11, Hem = 0.95f, Push = 0.08f, Side = 0.7f, Front = 0.6f, Back = 0.75f, Fold = 0.24f, Around = 40, Rows = 8
        }, Stuff.Linen, Paints.Hanging(colour, border, Gold, 0, 1024, 512, 0.06f, 36));
        w.Leggings(Linen * 0.8f);
        w.On(Slot.Feet).Boots(Stuff.Linen, Paints.Boots(border * 0.7f, border * 0.7f, Gold, 0), 5.0f, 0, 0.06f, 0.08f);
    }

    /// <summary>A sleeveless silk jacket with knots for buttons, over a robe that is closed up to the neck.</summary>
    public static void Waistcoat(this Wear w, Vector3 silk, Vector3 thread)
    {
        w.On(Slot.Chest).Upper("waistcoat", new CoatCut
        {
            FirstRow = 1, Push = 0.34f, Neck = 0, Sleeve = null, Hem = 0.07f, Piping = 0.03f
        }, Stuff.Silk, Paints.Coat(f =>
        {
            f.Ground(silk * 1.15f, silk * 0.85f).Weave(silk, 0.08f);
            f.Blossoms(18, 12, Vector3.Lerp(silk, thread, 0.6f), 0.6f, 0.014f);
            f.Patch(0, 0.1f, 0.006f, 1, thread * 0.6f).Patch(0.994f, 0.1f, 1, 1, thread * 0.6f);
            for (int i = 0; i < 5; i++) f.Patch(0, 0.3f + i * 0.13f, 0.035f, 0.315f + i * 0.13f, thread)
                .Patch(0.965f, 0.3f + i * 0.13f, 1, 0.315f + i * 0.13f, thread);
        }, f => f.Ground(silk, silk), 512));
        w.Collar("waistcoat collar", Stuff.Silk, Paints.Plain(silk, 4), 14.93f, 15.4f, 0.2f, 0.05f, 0.12f);
    }

    /// <summary>The front of whatever crosses over the breast, and the shirt that shows in it.</summary>
    /// <param name="sash">Its upper edge, where the collar ends.</param>
    static void Closing(this Wear w, Vector3 border, float sash)
    {
        w.Lapels("collar", Paints.Plain(border, 3), 0.42f, sash);
        w.Bib(Linen);
    }

    static CoatCut WideSleeved(float wide) => new()
    {
        Push = 0.22f, Neck = 13.6f, NeckSide = Collar, SleevePush = at => 0.13f + 0.30f * Soft.Step(0.7f, 4.5f, at) * MathF.Min(1, wide + 0.2f),
        Sag = at => 1.9f * wide * Soft.Step(1.7f, 5, at), Deep = 0.45f, Sleeve = [0.3f, 1.3f, .. CoatCut.Elbow, 4.0f, 4.95f]
    };

    static SKBitmap Silk(Vector3 main, Vector3 border, int look) => Paints.Coat(f =>
    {
        f.Ground(main * 1.08f, main * 0.82f);
        if (look > 0) f.Blossoms(20, 16, Vector3.Lerp(main, Gold, 0.45f), 0.3f, 0.012f);
        f.Weave(main, 0.1f).Folds(22, 0.2f, 0.8f, main, 0.32f, 0.015f);
    }, f =>
    {
        f.Ground(main * 0.9f, main * 1.05f).Weave(main, 0.1f).Folds(12, 0, 0.95f, main, 0.38f, 0.018f);
        if (look > 0) f.Border(0.85f, 0.985f, border, Gold, 12);
        else f.Patch(0, 0.86f, 1, 1, border);
    });
}
