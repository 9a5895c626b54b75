/*
 * Builds the ordinary stall and lends its frame to the living booths. Build takes the still part
 * from Stand, adds rails and a striped roof to it, and gives Thing the lanterns, the pennant and
 * the scales as swings, so that each gets a bone of its own. Everything is placed in the
 * coordinates of the whole booth, with y upward: a moving part is built where it rests, and its
 * swing names a pivot in those same coordinates. Stand and Lanterns are also called by
 * LivingBooths, so a change to them or to the measures shows in those booths too.
 */
namespace ThingArt;

using static Forms;

/// <summary>
/// What a player sells from: he stands at 0 and looks to -z over the counter. The roof covers only the counter, so that he is seen from behind.
/// </summary>
static class Booth
{
    static readonly Vector3 Red = Colour.Of(0xC23B2C), Cream = Colour.Of(0xF7E8C8), Teal = Colour.Of(0x2F8390);

    /// <summary>
    /// Half is a distance in x, Front and Back are z, Top is y. The half depth 3.4 of the counter's
    /// slab is written out in Stand: its middle is -8, and 3.4 to either side gives -11.4 and -4.6.
    /// Whoever moves Front or Back must change that number as well.
    /// </summary>
    internal const float Half = 10.5f, Front = -11.4f, Back = -4.6f, Top = 8.2f;   // the counter and its posts

    public static Thing Build()
    {
        var m = Stand("booth", Red, Cream, Teal);
        foreach (int x in new[] { -1, 1 })
        {
            m.Bar(Stuff.Wood, Wood, new(x * Half, 25, Back + 0.5f), new(x * Half, 20.6f, Front - 1.4f), 0.6f, 0.6f);
            m.Add(Stuff.Gold, Shapes.Lump(new(x * Half, 26.2f, Back), new(0.8f, 1, 0.8f), 7, 5, 0, 1, Gold), 80);
        }
        Roof(m, Half, Front, Back);
        // The pivots repeat points from the methods that build the parts. The pennant's lies on
        // its pole, so that the pole turns in place while the cloth sweeps; the beam's equals mid
        // in Beam. Move a part and its pivot must go along.
        return new("res/avatar/booth_default.bsr", m)
        {
            Seconds = 4, Swings =
            [
                .. Lanterns(),
                new("pennant", Pennant(Half, Back), new(Half, 29, Back), Vector3.UnitY, 16, 0.1f) { Times = 2 },
                new("beam", Beam(Top), new(5.6f, Top + 5.2f, -7.6f), Vector3.UnitZ, 5, 0.6f),
            ]
        };
    }

    /// <summary>All but the roof: counter, wares, posts and a carpet for the keeper.</summary>
    internal static Part Stand(string name, Vector3 cloth, Vector3 sash, Vector3 carpet)
    {
        var m = new Part(name);
        m.Block(Stuff.Wood, new(0, 0, (Front + Back) / 2), Wood, 0, new(Half - 1, 0, 2.7f), new(Half - 1, Top - 0.9f, 2.7f),
            new(Half, Top - 0.8f, 3.4f), new(Half, Top, 3.4f));
        // The cloth starts 2.2 above the ground and ends 0.1 above the counter. A sine of 44
        // radians makes seven folds, 0.35 deep at the hem and about 0.1 at the top. The gold hem
        // is tested first, so it also crosses the sash.
        m.Add(Stuff.Cloth, Shapes.Sheet(16, 3, (u, v) => new((u * 2 - 1) * (Half - 0.4f), 2.2f + v * (Top - 2.1f), Front - 0.25f - 0.35f * MathF.Sin(
            u * 44) * (1 - v * 0.7f)), cloth, null, (u, v) => v < 0.2f ? Gold : MathF.Abs(u - 0.5f) < 0.13f ? sash : cloth * (0.85f + 0.2f * v)), 70);
        m.Add(Stuff.Cloth, Shapes.Sheet(10, 4, (u, v) => new((u * 2 - 1) * 9, 0.25f, -3.8f + v * 8), carpet, null,
            (u, v) => u is < 0.1f or > 0.9f || v is < 0.1f or > 0.9f ? Gold * 0.9f : carpet), 0);
        foreach (int x in new[] { -1, 1 })
        {
            m.Bar(Stuff.Wood, Wood * 0.85f, new(x * Half, 0, Back), new(x * Half, 25.5f, Back), 0.8f, 0.8f);
            m.Bar(Stuff.Wood, Wood * 0.85f, new(x * Half, 0, Front), new(x * Half, 21.2f, Front), 0.8f, 0.8f);
        }
        Goods(m, Top);
        return m;
    }

    /// <summary>
    /// The right lantern runs 0.3 of a loop behind, so the two never hang in step. How long a loop
    /// takes is up to the Thing that gets them: 4 seconds here, 6 in the living booths.
    /// </summary>
    internal static IEnumerable<Swing> Lanterns() => new[] { ("l", -7.4f, 0), ("r", 7.4f, 0.3f) }.Select(side =>
    {
        var (name, x, late) = side;
        return new Swing("lantern_" + name, Hung(Eastern.Lantern(1.5f), new(x, 17.6f, Front - 0.6f)), new(x, 21, Front - 0.6f),
            Vector3.UnitX, 7, late);
    });

    static void Roof(Part m, float half, float front, float back)
    {
        const int stripes = 9;
        // u runs across and v from the eaves to the back. The cloth climbs from 20.4 to 25.3 and
        // sags by 0.9 halfway, where it is at 21.95.
        Vector3 At(float u, float v) =>
            new((u * 2 - 1) * (half + 0.9f), 20.4f + v * 4.9f - 0.9f * MathF.Sin(v * MathF.PI), float.Lerp(front - 2, back + 0.6f, v));
        for (int i = 0; i < stripes; i++)
        {
            var c = i % 2 == 0 ? Red : Cream;
            float Across(float u) => (i + u) / stripes;
            m.Add(Stuff.Cloth, Shapes.Sheet(1, 4, (u, v) => At(Across(u), v), c, null, (_, v) => c * (0.92f + 0.1f * v)), 70);
            // The fringe starts from the roof's own front edge, so no gap can open between them.
            // It hangs 0.9 at the seams of a stripe and 2 in its middle, which gives each stripe a
            // scallop.
            m.Add(Stuff.Cloth,
                Shapes.Sheet(4, 1, (u, v) => At(Across(u), 0) - new Vector3(0, (1 - v) * (0.9f + 1.1f * MathF.Sin(u * MathF.PI)), 0), c * 0.96f), 70);
        }
    }

    /// <summary>On the counter: fruit, a jar, folded silk, a scroll; beside it a basket and a chest.</summary>
    static void Goods(Part m, float top)
    {
        var ware = new Part();
        // The fixed seed gives the same random numbers in every build.
        Eastern.Goods(ware, Vector3.Zero, new Random(4));
        m.Lay(ware, new(-7, top, -8), 0, 0, 0.55f);
        // Things from Bundles are built far too large, so the last number shrinks them; as drops
        // they get 0.1 or 0.17 for the same reason.
        m.Lay(Bundles.Jar(), new(-3, top, -8.4f), 0, 30, 0.085f);
        for (int i = 0; i < 4; i++)
            m.Block(Stuff.Cloth, new(0.9f + i % 2 * 0.2f, top + i * 0.55f, -7.8f), new[] { Teal, Gold, Red, Cream }[i], 0.2f, new(1.6f, 0, 1.2f),
                new(1.7f, 0.28f, 1.3f), new(1.6f, 0.55f, 1.2f));
        m.Lay(Bundles.WestJewels(false), new(12.8f, 0, -6), 0, -70, 0.16f);
        m.Lay(Bundles.Bag(), new(-13.4f, 0, -6.5f), 0, 40, 0.15f);
    }

    static Part Hung(Part lantern, Vector3 at)
    {
        var m = new Part();
        m.Lay(lantern, at);
        m.Bar(Stuff.Plain, Cord, at, at + new Vector3(0, 3.2f, 0), 0.14f, 0.14f);
        return m;
    }

    static Part Pennant(float half, float back)
    {
        var m = new Part();
        m.Bar(Stuff.Wood, Wood, new(half, 25, back), new(half, 32.4f, back), 0.4f, 0.4f);
        // The cloth is 3.4 high at the pole and tapers to 0.5 at the tip. Its wave is 0 at the
        // pole, so it stays attached there.
        m.Add(Stuff.Cloth, Shapes.Sheet(7, 2, (u, v) => new(half + 0.2f + u * 6, 31.8f - (1 - v) * 3.4f * (1 - u * 0.85f) - u * 0.9f,
            back + 0.5f * MathF.Sin(u * 6)), Teal, null, (u, _) => u < 0.12f ? Gold : Teal * 1.1f), 80);
        return m;
    }

    /// <summary>The arm of a pair of scales.</summary>
    static Part Beam(float top)
    {
        var m = new Part();
        Vector3 mid = new(5.6f, top + 5.2f, -7.6f);
        m.Bar(Stuff.Gold, Gold * 0.9f, mid - new Vector3(0, 5.2f, 0), mid, 0.35f, 0.35f);
        m.Bar(Stuff.Gold, Gold, mid - new Vector3(2.4f, 0, 0), mid + new Vector3(2.4f, 0, 0), 0.28f, 0.28f);
        foreach (int x in new[] { -1, 1 })
        {
            var pan = mid + new Vector3(x * 2.3f, -3, 0);
            m.Lathe(Stuff.Gold, pan, Gold, 9, 50, new(0.3f, 0), new(1.1f, 0.4f), new(1.15f, 0.5f), new(0, 0.2f));
            foreach (int z in new[] { -1, 1 })
                m.Bar(Stuff.Plain, Cord, pan + new Vector3(0, 0.4f, z), mid + new Vector3(x * 2.3f, 0, 0), 0.07f, 0.07f);
        }
        return m;
    }
}
