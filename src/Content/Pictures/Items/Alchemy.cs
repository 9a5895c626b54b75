/*
 * Lists the icons of alchemy items and holds the routines that draw them. All yields the single
 * items and, for degrees 1 to 8, what OfDegree makes; both walk the tables of names, marks and
 * colours, so a new row adds icons without new code. Each icon carries a closure that runs only
 * when the icon is drawn, and it calls a routine such as Stone, Tablet or Elixir. These paint from
 * back to front in a square of 100 units, so the order of calls decides what covers what. The
 * Grade passed in supplies metals, crests and emblem.
 */
using static Artwork.Noise;
using static Artwork.Shapes;

namespace Artwork;

/// <summary>Stones, tablets, powders, elements and elixirs: what gear is improved with.</summary>
static class Alchemy
{
    /// <summary>A cut stone in the mount of its degree.</summary>
    static void Stone(Art a, Grade g, SKPath mark, uint colour, bool square = false)
    {
        // Square stones are for attributes, the others for magic powers, so the two kinds stay
        // apart even where they share a mark.
        int d = g.Degree;
        if (square)
        {
            // Steps of 1.571 from 0.785 are quarter turns from 45 degrees, so the crests sit on
            // the diagonals, the first at about (72, 72). They come first so that the mount covers
            // their inner ends.
            for (int i = 0; i < 4; i++)
                g.Crest(a, 50 + 31 * MathF.Cos(i * 1.571f + 0.785f), 50 + 31 * MathF.Sin(i * 1.571f + 0.785f), i * 90 + 135, 1);
            a.Solid(Poly(Corners(50, 50, 4, 50, 50)), d == 1 ? Mat.Stone : d == 2 ? g.Metal : g.Fitting, Edge.Round, 6, 1.2f)
                .Gem(Corners(50, 50, 4, 41, 41), 0.62f, colour, 1);
            a.Mark(mark, 50, 50, 0.38f);
            return;
        }
        for (int i = 0; i < 4; i++)
            g.Crest(a, 50 + 33 * MathF.Cos(i * 1.571f + 0.785f), 50 + 33 * MathF.Sin(i * 1.571f + 0.785f), i * 90 + 135, 1.05f);
        // Degree 1 has no mount, which is why its gem below has a radius of 42 instead of 34. From
        // there even degrees get a disc and odd ones an octagon.
        if (d > 1)
            a.Solid(d % 2 == 0 ? Disc(50, 50, 41) : Poly(Corners(50, 50, 8, 44, 44, 22.5f)), d == 2 ? g.Metal : g.Fitting, Edge.Round, 6, 1.2f);
        a.Gem(Corners(50, 50, d < 3 ? 6 : 8, d == 1 ? 42 : 34, d == 1 ? 42 : 34, d == 1 ? 10 : 22.5f), 0.64f, colour, 1);
        a.Mark(mark, 50, 50, 0.42f);
    }

    /// <summary>A slab with a glowing sign; its frame tells the degree.</summary>
    static void Tablet(Art a, Grade g, SKPath mark, uint colour, bool wide = false)
    {
        int d = g.Degree;
        // Crests lie behind the slab, and a second set joins them from degree 6.
        g.Crests(a, 74, 18, 30, 1.4f);
        if (d > 5) g.Crests(a, 82, 54, 90, 1.1f);
        // The outline tells the degree before any colour does: a rough slab for 1, a plain box for
        // 2 and 3, a peaked top for 4 to 6, a curved one above. The last two give only the right
        // half, from x = 49.8, to Twin.
        var slab = d switch
        {
            1 => Svg("M20 14 L60 8 L82 20 L78 92 L48 96 L22 88 Z"),
            < 4 => Box(20, 8, 60, 86, 5),
            < 7 => Twin("M49.8 2 L66 8 L80 20 L80 94 L49.8 94 Z"),
            _ => Twin("M49.8 -2 C60 12 74 12 84 10 L80 52 L86 90 L49.8 99 Z")
        };
        // Attribute tablets lie on their side, which sets them apart from magic ones of the same
        // degree.
        if (wide) slab = slab.Turned(90).Scaled(1, 1.06f, 50, 50);
        // The border grows with the degree, from 4 at degree 2 to 7 at degree 8; degree 1 has
        // none. Grain = 1 applies to the dyed material only, not to the plain stone of degrees 1
        // and 2.
        a.Solid(slab, (d < 3 ? Mat.Stone : Mat.Dyed(0x5c6470, 0.3f) with
        {
            Grain = 1
        }).Edged(d == 1 ? null : d == 2 ? g.Metal : g.Fitting, 3 + 0.5f * d), Edge.Round, 6, 1.2f);
        // The sign is the glow's colour moved 45 % towards white, so that it stands out from its
        // own light.
        a.Glow(50, 50, 34, colour, 0.8f).Mark(mark, 50, 51, 0.46f, Mat.Hex(Vector3.Lerp(Rgb(colour), Vector3.One, 0.45f)));
    }

    static void Powder(Art a, Grade g, bool fine)
    {
        // Fine powder is golden and lies in a cloth sack, the other is pink and lies in a bowl.
        // The shape of the vessel tells them apart at any degree.
        uint dust = fine ? 0xffd040u : 0xf080c0u;
        g.Crests(a, 82, 56, 74, 1.2f);
        if (fine)
            a.Solid(Soft(28, 38, 50, 34, 72, 38, 90, 64, 84, 92, 50, 98, 16, 92, 10, 64), g.Cloth with
            {
                Grain = 4,
                Weave = Weave.Folds,
                GrainSize = new(6, 8)
            }, Edge.Puff, 14, 1.2f);
        else
            a.Solid(Svg("M12 44 L88 44 C88 74 76 90 62 92 L66 99 L34 99 L38 92 C24 90 12 74 12 44 Z"),
                (g.Degree < 3 ? Mat.Dyed(0xa06840, 0.3f) : g.Metal).Edged(g.Degree == 1 ? null : g.Fitting, 5), Edge.Puff, 14, 1.2f);
        // The heap is painted after the vessel so that it covers the rim and seems to rise from
        // the opening. It is narrower for the sack: x from 26 to 74 instead of 16 to 84.
        a.Solid(Soft(fine ? 26 : 16, 40, 34, 28, 50, 10, 66, 28, fine ? 74 : 84, 40, 50, 47), Mat.Dyed(dust, 0.4f) with
        {
            Grain = 3,
            GrainSize = new(1.6f, 1.6f)
        }, Edge.Puff, 8, 0.9f);
        g.Emblem(a, 50, 68, 1);
        a.Glow(50, 24, 30, dust, 0.6f).Glint(30, 16, 10, dust).Glint(70, 10, 13, dust).Glint(82, 28, 7, dust);
    }

    /// <summary>Earth, water, fire and wind above a small stand of the degree.</summary>
    public static void Element(Art a, Grade g, string kind)
    {
        g.Crests(a, 74, 88, 66, 1.1f);
        a.Solid(Svg("M20 82 L80 82 L90 99 L10 99 Z"), g.Degree == 1 ? g.Metal : g.Metal.Edged(g.Fitting, 4), Edge.Round, 4, 1.1f);
        // The element grows with the degree, from a scale of 0.785 at 1 to 1.1 at 8.
        a.Placed(50, 44, 0, 0.74f + 0.045f * g.Degree, () => Power(a, kind));
        // From degree 4 two small copies flank it at x = 18 and 82, painted later and so in front.
        if (g.Degree > 3) foreach (int s in new[] { -1, 1 }) a.Placed(50 + s * 32, 70, 0, 0.18f + 0.024f * g.Degree, () => Power(a, kind));
        g.Emblem(a, 50, 91, 0.6f);
    }

    static void Power(Art a, string kind)
    {
        // Anything but the three named kinds is drawn as wind, so a misspelt kind gives a spiral
        // and no error.
        switch (kind)
        {
            case "earth":
                // The upper stone comes last and overlaps the two below. Each stone's x also
                // serves as its turn, so that the three don't show the same facets.
                foreach (var (x, y, r, c) in new[] { (30f, 62f, 20f, 0x8a6238u), (70f, 60f, 21f, 0x6c4a2cu), (50f, 38f, 25f, 0xb08850u) })
                    a.Gem(Corners(x, y, 7, r, r * 1.06f, x), 0.5f, c, 1.2f);
                break;
            case "water":
                a.Put(Marks.Drop, Mat.Dyed(0x2c88f0, 1) with
                {
                    Sharp = 30
                }, 50, 42, 0.84f, 0, Edge.Puff, 15).Fill(Oval(38, 50, 5, 10), 0xffffff, 0.8f, 1).Mark(Marks.Teardrop, 60, 60, 0.34f, 0xa0e0ff);
                break;
            case "fire":
                a.Glow(50, 46, 50, 0xff6010, 0.8f).Put(Marks.Flame, Mat.Dyed(0xf04010, 0.5f), 50, 40, 0.92f, 0, Edge.Puff, 10)
                    .Put(Marks.Flame, Mat.Dyed(0xffc030, 0.4f), 51, 56, 0.5f, 0, Edge.Puff, 7).Fill(Marks.Flame.At(51, 64, 0.26f), 0xffffe0);
                break;
            default:
                a.Put(Marks.Spiral, Mat.Dyed(0x9af0d8, 0.4f), 50, 42, 0.88f, 20, Edge.Round, 5).Glint(24, 20, 12, 0xd0fff0);
                break;
        }
    }

    /// <summary>A lacquered gourd that strengthens one kind of gear; the great one is crowned.</summary>
    static void Elixir(Art a, SKPath mark, uint colour, bool great)
    {
        // Both bulbs share this material, so they read as one gourd.
        var shell = Mat.Dyed(colour, 1) with { Sharp = 30, Fall = 0.1f };
        // The plain gourd leans by 12 degrees; the great one stands upright, since its wings and
        // crown are laid out evenly about x = 50.
        a.Placed(50, 50, great ? 0 : 12, 1, () =>
        {
            if (great) foreach (int s in new[] { -1, 1 })
                a.Solid(s > 0 ? Marks.Wing.At(82, 36, 0.46f, -20) : Marks.Wing.Flipped().At(18, 36, 0.46f, 20), Mat.Brass, Edge.Round, 4, 1.1f);
            a.Solid(Soft(50, 38, 70, 46, 84, 66, 76, 90, 50, 98, 24, 90, 16, 66, 30, 46), shell, Edge.Puff, 19, 1.2f);
            a.Solid(Soft(50, 10, 63, 18, 66, 30, 58, 42, 50, 44, 42, 42, 34, 30, 37, 18), shell, Edge.Puff, 11, 1.2f)
                .Fill(Oval(43, 22, 3.4f, 5), 0xffffff, 0.7f, 1);
            // The band covers the seam where the bulbs overlap, between y = 38 and 44 in the
            // middle, and so has to follow both.
            a.Solid(Stroke(5, 8, 5, 32, 41, 50, 48, 68, 41), great ? Mat.Brass : Mat.Cloth, Edge.Round, 3);
            a.Solid(great ? Marks.Crown.At(50, 4, 0.3f) : Box(42, 0, 16, 13, 3), Mat.Brass, Edge.Round, 3);
            a.Mark(mark, 50, 70, 0.44f, 0xfff2c0);
        });
    }

    // Leavings of beasts, one a degree.
    static readonly (SKPath Shape, Material Stuff, Edge Edge)[] Leavings =
    [
        (Marks.Fang, Mat.Bone, Edge.Puff),
        (Marks.Feather.Scaled(1.7f, 1, 50, 50), Mat.Dyed(0x6a8ab0, 0.2f) with { Grain = 3, GrainSize = new(20, 3) }, Edge.Ridge),
        (Svg("M8 76 C2 40 30 4 90 2 C98 10 96 22 88 28 C60 28 44 44 44 70 C44 84 14 92 8 76 Z"), Mat.Dyed(0xc8a070, 0.4f) with
        {
            Grain = 3,
            GrainSize = new(30, 4)
        }, Edge.Puff),
        (Twin("M49.8 4 C76 10 92 34 84 66 C76 88 60 96 49.8 98 Z"), Mat.Dyed(0x2c9a70, 0.8f) with
        {
            Grain = 4,
            Weave = Weave.Scales,
            GrainSize = new(16, 14)
        }, Edge.Puff),
        (Disc(50, 50, 42), new(0x8a7a8a, 0xf0ece4, 0xffffff) { Gloss = 0.9f, Sharp = 30 }, Edge.Puff),
        (Marks.Heart, Mat.Dyed(0xb02038, 0.9f) with { Grain = 2 }, Edge.Puff),
        (Marks.Claws.Scaled(1.2f), Mat.Dyed(0x3a3038, 0.9f), Edge.Round), (Marks.Skull, Mat.Brass, Edge.Puff),
    ];

    static void Leaving(Art a, int d)
    {
        // The table has one row for each degree from 1 to 8; any other degree throws. Adding a
        // degree means adding a row.
        var (shape, stuff, edge) = Leavings[d - 1];
        // Puffed shapes get a depth of 14, the others 5. Only the feather of degree 2 is tilted.
        a.Put(shape, stuff, 50, 50, 0.92f, d == 2 ? 35 : 0, edge, edge == Edge.Puff ? 14 : 5);
        // Degree 5 is a bare pale ball in the table; iris, slit pupil and highlight make it an eye
        // here.
        if (d == 5)
            a.Solid(Disc(44, 48, 19), Mat.Dyed(0xd07818, 1), Edge.Round, 9, 0.6f).Fill(Oval(44, 48, 5, 13), 0x080406).Fill(Disc(37, 39, 4), 0xffffff);
    }

    static void Rondo(Art a, int n)
    {
        var metal = n switch { 1 => Mat.Bronze, 2 => Mat.Silver, _ => Mat.Brass };
        a.Glow(50, 50, 48, 0xff8020, 0.6f).Put(Marks.Gear, metal, 50, 50, 0.96f, 0, Edge.Round, 5).Solid(Disc(50, 50, 24), Mat.Night, Edge.Round, 4)
            .Mark(Marks.Hammer, 50, 50, 0.36f, 0xffe0a0, -20);
        for (int i = 0; i < n; i++)
        {
            // Spreads n beads evenly about the top of the gear, -1.571 being straight up as y
            // grows downwards. The step is 0.62 radians: one bead sits at the top, two at 0.31 to
            // either side, three at -0.62, 0 and 0.62 from it. The 2f keeps the halves for even n.
            float t = (i - (n - 1) / 2f) * 0.62f - 1.571f;
            a.Bead(50 + 33 * MathF.Cos(t), 50 + 33 * MathF.Sin(t), 5.4f, 0xff4020, Mat.Gold);
        }
    }

    /// <summary>
    /// Must stay above Powers: static fields are set in the order of the text, and Powers would
    /// otherwise take a null mark for "sleep".
    /// </summary>
    static readonly SKPath Snore = Svg("M4 8 L58 8 L58 22 L30 54 L60 54 L60 70 L2 70 L2 56 L32 24 L4 24 Z")
        .And(Svg("M62 58 L98 58 L98 68 L80 88 L99 88 L99 99 L61 99 L61 89 L80 69 L62 69 Z"));

    /// <summary>
    /// Each row gives a magictablet and a magicstone in every degree. The name becomes part of the
    /// icon's path, so changing it changes what the icon is found by.
    /// </summary>
    static readonly (string Name, SKPath Mark, uint Colour)[] Powers =
    [
        ("str", Marks.Fist, 0xe8641c), ("int", Marks.Book, 0x3c70f0), ("hp", Marks.Heart, 0xf02c70), ("mp", Marks.Drop, 0x28a0e8),
        ("luck", Marks.Clover, 0x38b048),
        ("solid", Marks.Hammer, 0xb07838), ("astral", Marks.Moon, 0x7850e0), ("athanasia", Marks.Hourglass, 0xe0a828),
        ("hr", Marks.Eye, 0xe8c030), ("er", Marks.Feather, 0x70d8d0), ("dur", Marks.Chain, 0x909cb0), ("evade_block", Marks.Shield, 0x5878c8),
        ("critical", Marks.Claws, 0xe03020), ("evade_critical", Marks.Helmet, 0x607890), ("devil", Marks.Lotus, 0xf080b0),
        ("frostbite", Marks.Snow, 0x80d8ff), ("eshock", Marks.Bolt, 0xd8e040), ("burn", Marks.Flame, 0xf05018), ("poison", Marks.Fang, 0x60b020),
        ("zombie", Marks.Skull, 0x8a9a78), ("stun", Marks.Star, 0xf0a840), ("sleep", Snore, 0x5048a8), ("fear", Marks.Mask, 0x884898),
        ("disease", Marks.Spiral, 0xa0b038), ("csmp", Marks.Alert, 0x60407a), ("repair", Marks.Gear, 0xc08050), ("ape", Marks.Anchor, 0x38a890),
    ];

    /// <summary>
    /// As Powers, but for attrtablet and attrstone. Names such as "hr" and "dur" stand in both
    /// tables; the prefix keeps their paths apart.
    /// </summary>
    static readonly (string Name, SKPath Mark, uint Colour)[] Attributes =
    [
        ("pa", Marks.Sword, 0xf07020), ("ma", Marks.Flame, 0xe040a0), ("pd", Marks.Shield, 0x90a8c0), ("md", Marks.Snow, 0x20b0a0),
        ("pastr", Marks.Fist, 0xf04818), ("maint", Marks.Book, 0xc060f0), ("hr", Marks.Eye, 0xe8c030), ("critical", Marks.Claws, 0xe03020),
        ("pdstr", Marks.Mail, 0x8090a0), ("mdint", Marks.Gown, 0x40a890), ("er", Marks.Feather, 0x70d8d0), ("br", Marks.Pauldron, 0x5878c8),
        ("par", Marks.Ringlet, 0xc8a060), ("mar", Marks.Necklace, 0x9880e0), ("dur", Marks.Chain, 0x909cb0),
    ];

    /// <summary>
    /// These stones come in one step only, so All lists them once with the ending _01 and OfDegree
    /// leaves them out.
    /// </summary>
    static readonly (string Name, SKPath Mark, uint Colour)[] Sockets =
    [
        ("sp", Marks.Star, 0x40b8f0), ("gold", Marks.Coin, 0xf0b020), ("critical", Marks.Claws, 0xf03828), ("hr", Marks.Eye, 0x38c060),
        ("mpi", Marks.Drop, 0x2878f0), ("er", Marks.Wing, 0x60d0c0), ("hpi", Marks.Heart, 0xe82858), ("mental", Marks.Moon, 0x8858e0),
        ("hwan", Marks.Flame, 0xf07020), ("dmreturn", Marks.Back, 0xb05048), ("heal", Marks.Cross, 0x40c870), ("actionon", Marks.Chain, 0xc0c8d8),
        ("ar", Marks.Shield, 0x6080a8), ("kb", Marks.Fist, 0xd89030),
    ];

    /// <summary>
    /// Used twice: by All for the reinforcing recipes and by OfDegree for the upper recipes.
    /// </summary>
    static readonly (string Name, SKPath Mark, uint Colour)[] Parts =
    [
        ("weapon", Marks.Sword, 0xc83018), ("shield", Marks.Shield, 0x2870c8), ("armor", Marks.Mail, 0x2c9850),
        ("accessary", Marks.Ringlet, 0x9838b8),
    ];

    /// <summary>
    /// An iterator: icons are made as the caller walks through, and no drawing happens until an
    /// icon's Draw is called.
    /// </summary>
    public static IEnumerable<Icon> All()
    {
        const string at = "item/etc/";
        foreach (var (name, mark, colour) in Parts)
        {
            yield return Icon.Tile($"{at}reinforce_recipe_{name}_b", 0x403828, a => Elixir(a, mark, colour, false));
            // The weaker recipe is the same gourd, smaller and with its colour moved 55 % towards
            // a grey brown. The turn of -24 meets the gourd's own 12, so it leans 12 the other
            // way.
            yield return Icon.Tile($"{at}reinforce_recipe_{name}_a", 0x34322e,
                a => a.Placed(50, 50, -24, 0.78f, () => Elixir(a, mark, Mat.Hex(Vector3.Lerp(Rgb(colour), Rgb(0x8a7a66), 0.55f)), false)));
            // Degree 8 brings the golden lip with corner pieces, and the aura a glow in place of
            // the shadow. Icons here that set neither get the dullest lip and a dark shadow.
            yield return Icon.Tile($"{at}level_reinforce_recipe_{name}_08", 0x302008, a => Elixir(a, mark, colour, true)) with
            {
                Degree = 8,
                Aura = 0xe09820
            };
        }
        yield return Icon.Tile(at + "zuzazo_upgrade_stone", 0x301840, a =>
        {
            a.Glow(50, 50, 50, 0xd03080, 0.8f).Gem(Corners(50, 50, 8, 46, 46, 22.5f), 0.6f, 0xc02868, 1.4f);
            a.Mark(Marks.Flame, 50, 50, 0.46f, 0xffe0f0);
        });
        yield return Icon.Tile(at + "prob_up_all", 0x2c4438, a =>
        {
            Powder(a, Grade.Of(5), true);
            // Laid over the vessel's emblem, which sits at (50, 68). The grade is fixed, as this
            // powder has no degrees.
            a.Put(Marks.Clover, Mat.Jade, 50, 70, 0.5f);
        });
        yield return Icon.Tile(at + "ratio_100", 0x4c3c10, a =>
        {
            a.Glow(50, 50, 54, 0xffd040, 0.9f);
            Powder(a, Grade.Of(8), false);
            a.Put(Marks.Check, Mat.Gold, 52, 70, 0.54f);
        });
        yield return Icon.Tile(at + "classup_01", 0x1c3c50, a =>
        {
            a.Glow(50, 50, 54, 0x40d0ff, 0.8f).Gem(Corners(50, 50, 6, 46, 48), 0.6f, 0x28a8d8, 1.4f);
            a.Put(Marks.Up, Mat.Gold, 50, 50, 0.5f);
        });
        for (int n = 1; n <= 3; n++)
        {
            // The closure runs after the loop has moved on, and all closures share the one n of a
            // for loop; without this copy every icon would be drawn with n = 4. The variables of
            // foreach are new in each round and need none.
            int stones = n;
            yield return Icon.Tile($"{at}rondo_0{n}", 0x3c2420, a => Rondo(a, stones));
        }
        foreach (var (name, mark, colour) in Sockets)
            yield return Icon.Tile($"{at}socket_stone_{name}_01", 0x2c2838, a =>
            {
                a.Gem(Corners(50, 50, 4, 48, 48), 0.62f, colour, 1.4f);
                a.Mark(mark, 50, 50, 0.4f);
            });
        // The upper end must match the rows of Leavings. With the present tables each degree
        // yields 99 icons, 792 in all.
        for (int degree = 1; degree <= 8; degree++) foreach (var icon in OfDegree(Grade.Of(degree))) yield return icon;
        foreach (var (name, mark, colour) in new[] { ("hp", Marks.Heart, 0xe02020u), ("mp", Marks.Drop, 0x2060f0u), ("all", Marks.Sun, 0xa030e0u) })
            for (int n = 3; n <= 5; n++)
            {
                int size = n;
                // Potion sizes 3, 4 and 5 borrow the look of degrees 3, 5 and 7. The path still
                // ends in the size, not the degree.
                var grade = Grade.Of(2 * size - 3);
                yield return Icon.Tile($"{at}potiontablet_{name}_potion_0{size}", grade.Ground, a =>
                {
                    // The tablet's glow is the same blue for all three potions; the flask in
                    // front, at the lower right, carries the colour.
                    Tablet(a, grade, mark, 0x3c90f0);
                    a.Placed(68, 64, 0, 0.62f, () => Potions.Flask(a, size, colour, mark));
                }) with
                {
                    Degree = grade.Degree,
                    Aura = grade.Aura
                };
            }
    }

    static IEnumerable<Icon> OfDegree(Grade g)
    {
        // Wraps what all icons of a degree share: path, ground, aura, lip and a scale of g.Size
        // about the middle. At degree 3 "prob_up_a" becomes item/etc/prob_up_a_03. The 0 is fixed
        // text, so the number has two digits only for degrees below 10.
        Icon Of(string name, Action<Art> draw) =>
            Icon.Tile($"item/etc/{name}_0{g.Degree}", g.Ground, a => a.Placed(50, 50, 0, g.Size, () => draw(a))) with
            {
                Degree = g.Degree,
                Aura = g.Aura
            };
        yield return Of("prob_up_a", a => Powder(a, g, true));
        yield return Of("prob_up_b", a => Powder(a, g, false));
        yield return Of("alchemy_material", a => Leaving(a, g.Degree));
        foreach (string e in new[] { "earth", "water", "fire", "wind" }) yield return Of("element_" + e, a => Element(a, g, e));
        foreach (var (name, mark, colour) in Powers)
        {
            yield return Of("magictablet_" + name, a => Tablet(a, g, mark, colour));
            yield return Of("magicstone_" + name, a => Stone(a, g, mark, colour));
        }
        foreach (var (name, mark, colour) in Attributes)
        {
            yield return Of("attrtablet_" + name, a => Tablet(a, g, mark, colour, true));
            yield return Of("attrstone_" + name, a => Stone(a, g, mark, colour, true));
        }
        // Two icons for each part; the better one ends in _b, before the degree, as in
        // upper_recipe_weapon_b_03.
        foreach (var (name, mark, colour) in Parts) foreach (bool isBest in new[] { false, true })
            yield return Of($"upper_recipe_{name}{(isBest ? "_b" : "")}", a =>
            {
                g.Crests(a, 74, 18, 30, 1.2f);
                // The glow goes over the crests but behind the gourd, while the two arrows come
                // last, in the lower corners, where they leave the mark in the middle free.
                if (isBest) a.Glow(50, 50, 56, 0xffe060, 0.9f);
                Elixir(a, mark, colour, true);
                if (isBest) a.Put(Marks.Up, Mat.Gold, 16, 82, 0.36f).Put(Marks.Up, Mat.Gold, 84, 82, 0.36f);
            });
    }
}
