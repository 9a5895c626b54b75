/*
 * Ties each kind of surface to its look and to the painter of its picture. Stuff is the key:
 * Material.Of finds the entry in one static table, At picks the look for day or night, and Clear
 * and Firm answer from the order of the enum alone. The entries hold painters, not pictures.
 * Nothing is painted until Textures is first asked; it then runs the painters of the whole table
 * and keeps the bitmaps. A new kind therefore needs a place in the right group of the enum and an
 * entry in the table, or the first request for any picture throws.
 */
using SkiaSharp;
using Studio;

namespace World;

/// <summary>What a surface is made of.</summary>
public enum Stuff
{
    /// <summary>
    /// The order is part of the logic, since Clear and Firm compare with Lattice. What stands
    /// before it is firm and not clear, what stands from it on is clear and not firm, and three
    /// members break the pattern: Lamp and Fire are both, Leaves is neither. A new member in the
    /// wrong group changes both answers without any error.
    /// </summary>
    Paving, Stone, Rock, Plaster, Wood, Tile, TileEnds, Ridge, Scales, Rafters, Frieze, Cloth, Plain, Gold, Leaves, Bark, Paper, Lamp,
    Adobe, Strata, Cliff, Slate, Drystone, Jade, Peaks, Brick, Chequer, Mosaic, Scroll, Glaze, Pane, Window,
    Sheep, Horse, Camel,   // skins, each painted for its animal
    Lattice, Openings, Casement, Foliage, Card, Verge,   // cut out
    Water, Deep, Streak, Fall, Surf, Veil, Fire, Glow   // blended
}

/// <summary>
/// One texture covers Repeat units (1 = the mesh has its own uv); Lit is the glow after dark. Pictures are nearly grey: the vertex colour gives the
/// hue.
/// </summary>
public sealed record Material(float Repeat, Look Look, Func<SKBitmap>? Paint = null, Vector3 Lit = default)
{
    /// <summary>
    /// These stand above All because static initialisers run from top to bottom: further down, the
    /// table would read them before they had their values.
    /// </summary>
    static readonly Look Dull = new(0.18f, 0, 0.12f, 0.08f), Slates = new(0.34f, 0, 0.1f, 0.2f), Mosaic = new(0.42f, 0, 0.15f, 0.1f),
        Hide = new(0.12f, 0, 0.35f, 0.16f);
    /// <summary>
    /// Only the returned function paints, so building the table costs no pictures.
    /// </summary>
    static Func<SKBitmap> Grain(int size, Func<float, float, Vector4> colour) => () => Paintbox.Paint(size, colour);

    /// <summary>
    /// Of throws on a missing key, so every member of Stuff has an entry here. Plain, Gold, Pane
    /// and Card have no painter and so no picture. Lit is given just for Paper, Lamp and Pane.
    /// </summary>
    static readonly Dictionary<Stuff, Material> All = new()
    {
        [Stuff.Paving] = new(40, new(0.3f, 0, 0.1f, 0.03f), Grain(1024, (u, v) => Paintbox.Slabs(u, v, 7, 5))),
        [Stuff.Stone] = new(34, Dull, Grain(512, Paintbox.Courses)),
        [Stuff.Rock] = new(30, Dull, Grain(512, Paintbox.Boulder)),
        [Stuff.Plaster] = new(40, Dull, Grain(512, Paintbox.Limewash)),
        [Stuff.Wood] = new(14, new(0.34f, 0, 0.15f, 0.15f), Grain(256, Paintbox.Planks)),
        [Stuff.Tile] = new(26, Slates, Grain(512, Paintbox.RoundTiles)),
        [Stuff.TileEnds] = new(26, Slates, Grain(512, Paintbox.Ends)),
        [Stuff.Ridge] = new(9, Slates, Grain(256, Paintbox.Layered)),
        [Stuff.Scales] = new(15, new(0.35f, 0, 0.25f, 0.25f), Grain(512, Paintbox.Scaled)),
        [Stuff.Rafters] = new(20, Dull, Grain(256, Paintbox.Beams)),
        [Stuff.Frieze] = new(22, Dull, Grain(256, Paintbox.Painted)),
        [Stuff.Cloth] = new(16, new(0.1f, 0, 0.3f, 0.1f, TwoSided: true), Grain(256, Paintbox.Weave)),
        [Stuff.Plain] = new(1, Dull),
        [Stuff.Gold] = new(1, new(0.62f, 0.9f, 0.2f, 0.1f)),
        [Stuff.Leaves] = new(13, new Look(0.10f, 0, 0.45f, 0.04f) { Cut = true }, Leafage.Solid),   // whole, but it opens before the eye
        [Stuff.Bark] = new(10, Dull, Grain(256, Paintbox.Ridges)),
        [Stuff.Paper] = new(1, new(0.1f, 0, 0.3f, 0, new(0.16f, 0.08f, 0.02f)), Grain(64, Paintbox.Glow), new(0.95f, 0.44f, 0.13f)),
        [Stuff.Lamp] = new(4 * Paintbox.Rib, new(0.2f, 0, 0.3f, 0, new(0.04f, 0.007f, 0.001f)), Grain(128, Paintbox.Ribs),
            new(0.1f, 0.015f, 0.002f)),
        [Stuff.Adobe] = new(80, new(0.08f, 0, 0.2f, 0.08f), Grain(512, Paintbox.Mud)),
        [Stuff.Strata] = new(170, Dull, Grain(1024, Paintbox.Beds)),
        [Stuff.Cliff] = new(150, Dull, Grain(1024, Paintbox.Crag)),
        [Stuff.Slate] = new(34, new(0.32f, 0, 0.1f, 0.15f), Grain(512, Paintbox.Slates)),
        [Stuff.Drystone] = new(44, Dull, Grain(512, Paintbox.Rubble)),
        [Stuff.Jade] = new(44, new(0.6f, 0, 0.25f, 0.2f), Grain(512, Paintbox.Veins)),
        [Stuff.Peaks] = new(640, new(0.05f, 0, 0.15f, 0), Grain(1024, Paintbox.FarRock)),
        [Stuff.Brick] = new(19, Dull, Grain(512, Paintbox.Bricks)),
        [Stuff.Chequer] = new(46, Dull, Grain(512, Paintbox.GlazedBricks)),
        [Stuff.Mosaic] = new(26, Mosaic, Grain(512, Paintbox.Stars)),
        [Stuff.Scroll] = new(1, Mosaic, Grain(512, Paintbox.Tendril)),
        [Stuff.Glaze] = new(14, new(0.58f, 0, 0.2f, 0.25f), Grain(256, Paintbox.SmallTiles)),
        [Stuff.Pane] = new(1, new(0.5f, 0, 0.1f, 0), null, new(1.0f, 0.47f, 0.13f)),
        // Paper and bars in one picture: bars cut out are thinner than a pixel a street away, and flicker.
        [Stuff.Window] = new(1, new(0.12f, 0, 0.2f, 0, new(0.05f, 0.022f, 0.005f)), Joinery.Window),
        [Stuff.Sheep] = new(1, Hide, () => Herd.Skin(Stuff.Sheep)),
        [Stuff.Horse] = new(1, Hide, () => Herd.Skin(Stuff.Horse)),
        [Stuff.Camel] = new(1, Hide, () => Herd.Skin(Stuff.Camel)),
        [Stuff.Lattice] = new(1, new Look(0.15f, 0, 0.1f, 0, TwoSided: true) { Cut = true }, Joinery.Lattice),
        // They take as much soft light as the walls they hang on: doors would be black holes in those by night.
        [Stuff.Openings] = new(1, Dull with { Cut = true }, Apertures.Sheet),
        [Stuff.Casement] = new(1, Dull with { Cut = true }, Joinery.Casements),
        [Stuff.Foliage] = new(1, new Look(0.10f, 0, 0.45f, 0.04f, TwoSided: true) { Cut = true }, Leafage.Sheet),
        [Stuff.Card] = new(1, new Look(0.05f, 0, 0.45f, 0, TwoSided: true) { Cut = true }),
        [Stuff.Verge] = new(40, new Look(0.3f, 0, 0.1f, 0.03f) { Cut = true, Fade = true }, Grain(1024, Paintbox.Loose)),   // joins Paving
        [Stuff.Water] = new(90, new(0.93f, 0, 0, 0), Grain(512, Paintbox.Ripples)),
        [Stuff.Deep] = new(120, new Look(0.86f, 0, 0.2f, 0, Blend: true) { Fade = true }, Grain(512, Veils.Waves)),
        [Stuff.Streak] = new(1, new(0.5f, 0, 0.3f, 0.2f, TwoSided: true, Blend: true), Grain(128, Paintbox.Streaks)),
        [Stuff.Fall] =
            new(1, new Look(0.4f, 0, 0.6f, 0.1f, new(0.10f, 0.12f, 0.13f), TwoSided: true, Blend: true) { Fade = true }, Grain(256, Veils.Falling)),
        [Stuff.Surf] = new(1, new(0.1f, 0, 0.4f, 0, TwoSided: true, Blend: true), Grain(512, Paintbox.Foam)),
        [Stuff.Veil] = new(1, new Look(0.1f, 0, 0.8f, 0, TwoSided: true, Blend: true) { Fade = true }, Veils.Sheet),
        [Stuff.Fire] = new(1, new Look(0, 0, 0, 0, TwoSided: true, Blend: true) { Bare = 1.9f },
            () => Paintbox.Paint(Paintbox.Moments * 128, 256, Paintbox.Fire)),
        [Stuff.Glow] = new(1, new Look(0, 0, 0, 0, TwoSided: true, Blend: true) { Bare = 1.6f, Add = true }, Grain(128, Veils.Glow))
    };

    public static Material Of(Stuff stuff) => All[stuff];
    /// <summary>
    /// A Lit of zero means that night changes nothing. Otherwise the result is a copy of Look in
    /// which Emission alone is replaced: Paper then glows with (0.95, 0.44, 0.13), while Window,
    /// which has no Lit, keeps its day look.
    /// </summary>
    public Look At(bool night) => night && Lit != default ? Look with { Emission = Lit } : Look;

    /// <summary>What light passes through, or what is too thin to shade anything.</summary>
    public static bool Clear(Stuff stuff) => stuff >= Stuff.Lattice || stuff == Stuff.Lamp;

    /// <summary>What stops bodies, and the eye of the camera. Nobody walks through flames.</summary>
    public static bool Firm(Stuff stuff) => stuff < Stuff.Lattice && stuff != Stuff.Leaves || stuff == Stuff.Fire;
}

/// <summary>The pictures of all stuff, painted once, side by side.</summary>
public static class Textures
{
    /// <summary>
    /// The first reader runs this, and other threads that ask meanwhile wait for it. If a painter
    /// throws, Lazy keeps the exception and throws it again at later reads: there is no second try.
    /// </summary>
    static readonly Lazy<Dictionary<Stuff, SKBitmap>> Painted = new(() =>
    {
        var jobs = Enum.GetValues<Stuff>().Where(s => Material.Of(s).Paint != null).ToArray();
        var done = new SKBitmap[jobs.Length];
        // Painters run at the same time, and those made by Grain spread their rows over threads as
        // well, so they must not write to shared state. Each index fills its own slot, which needs
        // no lock.
        Parallel.For(0, jobs.Length, i => done[i] = Material.Of(jobs[i]).Paint!());
        // Parallel.For returns only when all slots are filled, and i counts jobs in the order used
        // there, so done[i] belongs to stuff.
        return jobs.Select((stuff, i) => (stuff, done[i])).ToDictionary(p => p.stuff, p => p.Item2);
    });

    public static IReadOnlyDictionary<Stuff, SKBitmap> All => Painted.Value;
    /// <summary>
    /// Null for stuff without a painter. All callers get the same bitmap, so disposing it would
    /// spoil it for the others.
    /// </summary>
    public static SKBitmap? Of(Stuff stuff) => Painted.Value.GetValueOrDefault(stuff);
}
