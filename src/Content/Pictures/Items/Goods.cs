/*
 * Draws a wide mix of item icons: scrolls, ammunition, pet goods, trade wares, avatar clothes and
 * numbered talismans. Things maps an item name to its ground colour and drawing, with Scroll and
 * Shafts here and helpers from Potions and Costumes doing the repeated work. All yields the
 * entries of Things and then the talismans, whose number alone picks the look through Talisman or
 * Amulet. Thing paints an entry of the table into another picture. Shapes are laid from back to
 * front, so reordering calls changes what is hidden.
 */
using Humans;
using static Artwork.Costumes;
using static Artwork.Noise;
using static Artwork.Potions;
using static Artwork.Shapes;

namespace Artwork;

/// <summary>Scrolls, amulets, wares and odd things, most of them one line each.</summary>
static class Goods
{
    /// <summary>An open scroll with a sign on it.</summary>
    public static void Scroll(Art a, SKPath mark, uint ink, uint cloth, float turn = 0) => a.Placed(50, 50, -8, 1, () =>
    {
        // The sheet narrows towards the middle, and its ends at y 12 and 88 are hidden by the
        // rollers drawn after it.
        a.Solid(Svg("M16 12 L84 12 C80 36 80 64 84 88 L16 88 C20 64 20 36 16 12 Z"), Mat.Paper, Edge.Round, 4, 1.2f);
        a.Solid(mark.At(50, 50, 0.5f, turn), Mat.Dyed(ink, 0.5f), Edge.Round, 3, 1.6f);
        foreach (float y in new[] { 4f, 82 })
        {
            // The gold rod is 96 wide and the cloth over it 78, which leaves 9 units of gold at
            // both ends.
            a.Solid(Box(2, y + 2, 96, 10, 4), Mat.Gold, Edge.Round, 4).Solid(Box(11, y, 78, 14, 5), Mat.Dyed(cloth, 0.2f), Edge.Round, 7);
        }
    });

    /// <summary>
    /// These outlines must stay above Signs, which reads them while static fields are set in
    /// written order; below it they would still be null. Less cuts a part away, such as the snow
    /// line of Peak or the flame in Lantern, and And joins another on.
    /// </summary>
    static readonly SKPath Waves = Stroke(4, 7, 4, 2, 36, 26, 20, 50, 36, 74, 52, 98, 36).And(Stroke(4, 7, 4, 2, 66, 26, 50, 50, 66, 74, 82, 98, 66)),
        Bell = Twin("M49.8 4 C72 8 74 36 78 62 L92 78 L49.8 78 Z").And(Disc(50, 86, 11)),
        Peak = Svg("M50 8 L98 92 L2 92 Z").Less(Svg("M50 8 L64 34 L56 46 L48 34 L38 44 L36 32 Z")),
        Fan = Svg("M50 94 L2 40 C26 8 74 8 98 40 Z").Less(Svg("M48 90 L24 22 L29 20 L50 88 Z")).Less(Svg("M50 90 L72 20 L77 22 L52 90 Z")),
        Coral = Stroke(8, 7, 4, 50, 98, 50, 50, 48, 4).And(Stroke(6, 6, 3, 50, 70, 26, 54, 18, 22)).And(Stroke(6, 6, 3, 50, 58, 74, 44, 84, 14)),
        Lantern = Svg("M30 14 L70 14 L84 40 L70 80 L30 80 L16 40 Z").Less(Marks.Flame.At(50, 48, 0.42f)).And(Box(42, 0, 16, 16, 3))
            .And(Box(40, 78, 20, 18, 3));

    /// <summary>The signs of the other lost places: what the sea, the fire and the ghosts left.</summary>
    static readonly SKPath[] Signs =
    [
        Marks.Anchor, Marks.Ship, Coral, Ring(50, 50, 46, 34).And(Disc(50, 50, 24)), Marks.Spark, Waves, Marks.Wing, Marks.Spiral,
        Peak, Poly(Corners(30, 70, 5, 28, 24)).And(Poly(Corners(70, 74, 6, 26, 22))).And(Poly(Corners(50, 34, 5, 26, 26))), Marks.Sun,
        Waves.Turned(90), Poly(Corners(50, 50, 6, 48, 48)).Less(Poly(Corners(50, 50, 6, 26, 26))), Svg("M50 0 L86 34 L68 98 L30 86 L14 30 Z"),
        Marks.Feather.Scaled(1.8f, 1, 50, 50), Fan,
        Lantern, Marks.Chain, Bell, Waves.Scaled(1, 0.7f, 50, 50).And(Box(10, 88, 80, 9, 4)), Marks.Wing.Flipped(), Marks.Hourglass,
        Marks.Skull, Marks.Drop,
    ];

    static void Amulet(Art a, int n)
    {
        // Whole division puts the signs in groups of eight: 0 to 7 silver, 8 to 15 bronze, the
        // rest steel. Sign 10, the sun, gives 10 / 8 = 1 and so bronze. Signs added past the end
        // would keep the steel look.
        var (dye, edge, ink) = (n / 8) switch
        {
            0 => (0x1c7a70u, Mat.Silver, 0xd0fff0u), 1 => (0x8a2410u, Mat.Bronze, 0xffd060u), _ => (0x3a2c4cu, Mat.Steel, 0xd8c8ffu)
        };
        // The cord starts at y 84, inside the area the plaque covers, so it seems to hang from
        // behind it.
        a.Solid(Stroke(4, 6, 3, 50, 84, 46, 96, 52, 108), Mat.Cloth, Edge.Round, 3).Solid(Ring(50, 8, 9, 4.4f), edge, Edge.Round, 2);
        // Uses the same groups as the colours above, so the two switches must change together.
        // Here they give a disc, a hexagon and a rounded box.
        var plaque = (n / 8) switch { 0 => Disc(50, 52, 40), 1 => Poly(Corners(50, 53, 6, 44, 42)), _ => Box(14, 14, 72, 76, 14) };
        // The number indexes Signs directly and so must lie between 0 and its length less one; All
        // keeps to that.
        a.Solid(plaque, Mat.Dyed(dye, 0.8f).Edged(edge, 5.5f), Edge.Round, 5, 1.2f).Mark(Signs[n], 50, 52, 0.5f, ink);
    }

    /// <summary>Eight amulets: three lines, whole or broken, as in the old book.</summary>
    static void Talisman(Art a, int n)
    {
        // One dye for each of the eight numbers; an n above 7 would fail at the lookup below,
        // although the plaque switch would accept it.
        uint[] dyes = [0xc02828, 0x2860c0, 0x289048, 0xd08018, 0x7838b0, 0x28a0a0, 0x5a4030, 0xd8d0c0];
        a.Solid(Stroke(4, 6, 3, 50, 84, 46, 96, 52, 108), Mat.Cloth, Edge.Round, 3).Solid(Ring(50, 8, 9, 4.4f), Mat.Brass, Edge.Round, 2);
        var plaque = n switch
        {
            0 => Disc(50, 52, 38),
            1 => Box(15, 17, 70, 70, 6),
            2 => Poly(Corners(50, 54, 6, 42, 40)),
            3 => Poly(Corners(50, 52, 8, 41, 41, 22.5f)),
            4 => Shapes.Star(50, 53, 8, 43, 35),
            5 => Twin("M49.8 12 L76 16 L86 52 L70 90 L49.8 94 Z"),
            6 => Twin("M49.8 14 L88 20 L80 62 L49.8 95 Z"),
            _ => Soft(50, 12, 82, 22, 88, 54, 74, 86, 50, 92, 26, 86, 12, 54, 18, 22)
        };
        a.Solid(plaque, Mat.Dyed(dyes[n], 0.8f).Edged(Mat.Brass, 5.5f), Edge.Round, 5, 1.2f);
        for (int i = 0; i < 3; i++)
        {
            float y = 34 + i * 14;
            // Bit i of n tells whether line i, counted from the top, is broken. For n 5, binary
            // 101, the first and third lines are broken and the middle one is whole. The numbers 0
            // to 7 thus give the eight different patterns, from three whole lines to three broken.
            bool whole = (n >> i & 1) == 0;
            // A whole line spans x 30 to 70; a broken one is two pieces of 15 with a gap of 10
            // between, filling the same span.
            foreach (var (x, w) in whole ? new[] { (30f, 40f) } : [(30f, 15f), (55f, 15f)])
                a.Stroke(Box(x, y, w, 8), 0x100806, 3, 0.8f).Fill(Box(x, y, w, 8), n == 7 ? 0x8a2018u : 0xfff0c0);
        }
    }

    static void Shafts(Art a, bool bolts)
    {
        if (!bolts)
            a.Placed(50, 50, 24, 1, () =>
            {
                // The arrows stand 14 apart and their vanes reach 7 to either side, so
                // neighbouring feathers just meet.
                foreach (float x in new[] { 36f, 50, 64 })
                {
                    a.Solid(Box(x - 1.8f, 2, 3.6f, 60), Mat.Wood, Edge.Round, 2, 0.8f);
                    // The two vanes are mirror images about the shaft; the middle arrow's are
                    // white and the outer ones red.
                    foreach (int s in new[] { -1, 1 })
                        a.Solid(Poly(new(x, -6), new(x + s * 7, 0), new(x + s * 7, 20), new(x, 24)), Mat.Dyed(x == 50 ? 0xf0e8d8u : 0xd03830u, 0.1f),
                            Edge.Flat, 2, 0.8f);
                }
                // The quiver comes last and covers the shafts from y 34 down, so the arrows appear
                // to stand in it.
                a.Solid(Svg("M26 34 L74 34 L68 104 L32 104 Z"), Mat.Leather.Edged(Mat.Brass, 4), Edge.Puff, 12, 1.2f)
                    .Engrave(Svg("M30 62 L70 62 M32 84 L68 84"), 2);
            });
        else
            a.Placed(50, 50, 45, 1, () =>
            {
                // Unlike the arrows, the bolts show their steel points at the top and their
                // flights at the bottom. At 22 apart, the points, 11 wide to each side, just
                // touch.
                foreach (float x in new[] { 28f, 72, 50 })
                    a.Solid(Box(x - 4, 22, 8, 62, 1), Mat.Wood, Edge.Round, 3, 1)
                        .Solid(Poly(new(x, -6), new(x + 11, 14), new(x + 4, 28), new(x - 4, 28), new(x - 11, 14)), Mat.Steel, Edge.Ridge, 4, 1)
                        .Solid(Box(x - 8, 74, 16, 20, 2), Mat.Dyed(0x3878c0, 0.1f), Edge.Round, 3, 1);
                // The band is drawn over the three shafts, to tie them into a bundle.
                a.Solid(Box(16, 48, 68, 11, 4), Mat.Cloth, Edge.Round, 5, 1.1f);
            });
    }

    static readonly Material Porcelain = Mat.Porcelain;

    /// <summary>
    /// The key ends the icon name after item/etc/ and is also what Thing looks up, so renaming one
    /// affects both. Entries are set by index, so a repeated key silently replaces the earlier
    /// entry.
    /// </summary>
    public static readonly Dictionary<string, (uint Ground, Action<Art> Draw)> Things = new()
    {
        ["scroll_return_01"] = (0x2a4858, a => Scroll(a, Marks.House, 0x2868c0, 0x2858a0)),
        ["scroll_return_03"] = (0x1c4c3c, a =>
        {
            Scroll(a, Marks.House, 0x1c9068, 0x1c8060);
            // The small shield in the corner tells this scroll from scroll_return_01, which
            // carries the same house.
            a.Put(Marks.Shield, Mat.Silver, 82, 74, 0.4f);
        }
        ),
        ["scroll_detect_01"] = (0x50381c, a => Scroll(a, Marks.Eye, 0xe07010, 0xd08020)),
        ["damage_inc_10p"] = (0x44302c, a => Scroll(a, Marks.Sword, 0xc05040, 0x8a5040)),
        ["damage_abs_10p"] = (0x2c3844, a => Scroll(a, Marks.Shield, 0x6090b8, 0x506880)),
        ["move_speed_02"] = (0x2c3c34, a => Flask(a, 1, 0x70c890, Marks.Boots)),
        ["move_speed_08"] = (0x1c444c, a => Flask(a, 3, 0x30b0d8, Marks.Boots)),
        ["reverse_return_scroll"] = (0x3c2c58, a => Scroll(a, Marks.Back, 0x8030b0, 0x6a2c98)),
        ["scroll_return_thiefden_01"] = (0x282420, a => Scroll(a, Marks.Mask, 0x181418, 0x2c2830)),
        ["resurrection_100p"] = (0x5a4418, a => Scroll(a, Marks.Lotus, 0xf0a010, 0xe0a830)),
        ["damage_inc_20p"] = (0x50201c, a => Scroll(a, Marks.Swords, 0xd02820, 0xb02820)),
        ["damage_abs_20p"] = (0x1c3c5c, a => Scroll(a, Marks.Shield, 0x2880e0, 0x2870c0)),
        ["global_chatting"] = (0x1c4c40, a => Scroll(a, Marks.Horn, 0x20986c, 0x208860)),
        ["move_speed_up_100"] = (0x1c4a4c, a =>
        {
            // The wings are drawn before the flask so that it covers their inner ends. The left
            // one is flipped and turned the opposite way.
            foreach (int s in new[] { -1, 1 })
                a.Solid(s > 0 ? Marks.Wing.At(80, 42, 0.5f, -14) : Marks.Wing.Flipped().At(20, 42, 0.5f, 14), Mat.Porcelain, Edge.Round, 4, 1.1f);
            Flask(a, 2, 0x20c8b0, Marks.Boots);
        }
        ),
        ["hwan_potion_01"] = (0x4a1a30, a =>
        {
            // Glow, flame and flask are stacked in that order, which leaves the fire rising behind
            // the bottle.
            a.Glow(50, 60, 50, 0xff4060, 0.8f);
            a.Put(Marks.Flame, Mat.Dyed(0xff6020, 0.4f), 50, 34, 1, 0, Edge.Puff, 9);
            Flask(a, 4, 0xa01848, Marks.Fist);
        }
        ),
        ["ammo_arrow_01"] = (0x30482c, a => Shafts(a, false)),
        ["ammo_bolt_01"] = (0x3c3448, a => Shafts(a, true)),
        ["cos_p_hgp_potion_01"] = (0x4c3420, a =>
        {
            // The bone goes first, and the meat then covers its upper end.
            a.Solid(Stroke(12, 11, 12, 60, 62, 76, 78, 90, 92), Mat.Bone, Edge.Round, 5)
                .Solid(Disc(94, 86, 8).And(Disc(86, 95, 8)), Mat.Bone, Edge.Round, 5);
            a.Solid(Soft(30, 6, 58, 12, 74, 34, 70, 62, 48, 74, 20, 62, 6, 38, 12, 16), Mat.Dyed(0xb04c24, 0.8f) with
            {
                Grain = 2.4f
            }, Edge.Puff, 16, 1.2f).Fill(Stroke(2, 6, 2, 24, 40, 22, 28, 34, 18), 0xffe0c0, 0.6f, 1);
        }
        ),
        ["cos_p_cure_all_01"] = (0x204c34, a =>
        {
            // The case carries a coloured edge, and the handle, drawn last, overlaps its top
            // between y 28 and 36.
            a.Solid(Box(10, 28, 80, 62, 10), Mat.Dyed(0xf0ece0, 0.3f).Edged(Mat.Dyed(0x30a050, 0.4f), 6), Edge.Round, 7, 1.2f)
                .Put(Marks.Paw, Mat.Dyed(0x30a050, 0.4f), 50, 58, 0.46f).Solid(Rim(32, 12, 36, 24, 8, 7), Mat.Leather, Edge.Round, 3);
        }
        ),
        ["cos_p_revival"] = (0x3c2c50, a =>
        {
            // The blades turn about one point near their foot, (50, 96), which makes the fan. The
            // upright one, t 0, is last and brighter, so it stands in front.
            foreach (var (x, t) in new[] { (30f, -34f), (70, 34), (42, -14), (58, 14), (50, 0) })
                a.Solid(Twin("M49.8 0 C60 20 62 60 54 100 L49.8 100 Z").Turned(t, 50, 96), Mat.Dyed(t == 0 ? 0x60e060u : 0x289840u, 0.4f),
                    Edge.Ridge, 4, 1.1f);
            // The cloth band follows the blades, to bind them near the foot.
            a.Solid(Box(30, 72, 40, 11, 4), Mat.Cloth, Edge.Round, 4).Glint(50, 12, 18, 0xc0ffa0);
        }
        ),
        ["cos_p_recovery_01"] = (0x50282c, a =>
        {
            // The cloth cap overlaps the jar's rim by 2 units, which hides the join; the knob sits
            // on it.
            a.Solid(Svg("M20 34 L80 34 C94 56 92 84 78 97 L22 97 C8 84 6 56 20 34 Z"), Porcelain, Edge.Puff, 14, 1.2f)
                .Solid(Svg("M18 22 L82 22 L82 36 L18 36 Z"), Mat.Cloth, Edge.Round, 5).Solid(Disc(50, 14, 9), Mat.Brass, Edge.Round, 5)
                .Put(Marks.Paw, Mat.Dyed(0xd03038, 0.5f), 50, 66, 0.46f);
        }
        ),
        ["cos_p_claw"] = (0x3a3040, a =>
        {
            // Roots are 20 apart and tips 22, so the claws spread slightly: from x 20 to 26 for
            // the first and from 80 to 92 for the last.
            for (int i = 0; i < 4; i++)
                a.Solid(Stroke(13, 12, 1, 20 + i * 20, 50, 14 + i * 22, 74, 26 + i * 22, 100), Mat.Steel, Edge.Round, 5, 1.1f);
            // The leather is drawn over the roots of the claws at y 50.
            a.Solid(Soft(8, 44, 26, 16, 74, 16, 92, 44, 76, 60, 24, 60), Mat.Leather.Edged(Mat.Brass, 4), Edge.Puff, 10, 1.2f)
                .Put(Marks.Paw, Mat.Brass, 50, 38, 0.3f);
        }
        ),
        ["cos_p_scale"] = (0x1c4448, a => a.Solid(Twin("M49.8 6 C70 10 92 20 92 40 C92 70 72 88 49.8 98 Z"), (Mat.Dyed(0x30a088, 0.8f) with
        {
            Grain = 4,
            Weave = Weave.Scales,
            GrainSize = new(15, 13)
        }).Edged(Mat.Brass, 5), Edge.Puff, 14, 1.2f)),
        ["cos_p_saddle"] = (0x46342c, a =>
        {
            // Back to front: the blanket, the seat over its upper edge, then the ring hanging low
            // on the blanket.
            a.Solid(Svg("M22 50 L78 50 L90 98 L10 98 Z"), Mat.Dyed(0x9a2430, 0.2f).Edged(Mat.Brass, 4), Edge.Puff, 9, 1.2f)
                .Solid(Soft(6, 22, 22, 12, 40, 34, 62, 36, 82, 10, 96, 22, 88, 58, 50, 68, 12, 58), Mat.Dyed(0x8a5028, 0.6f), Edge.Puff, 12, 1.2f)
                .Solid(Ring(50, 88, 10, 5), Mat.Silver, Edge.Round, 3);
        }
        ),
        ["cos_p_tatto"] = (0x442044, a =>
        {
            a.Solid(Soft(14, 14, 50, 6, 86, 14, 92, 52, 84, 90, 50, 96, 14, 90, 8, 52), Mat.Dyed(0xd8a878, 0.2f), Edge.Round, 6, 1.2f)
                .Put(Marks.Paw, Mat.Dyed(0x601870, 0.5f), 50, 52, 0.62f).Glow(50, 54, 30, 0xc040ff, 0.5f);
        }
        ),
        ["archemy_etc_02"] = (0x40342c, a => a.Placed(50, 50, 45, 1.06f, () =>
        {
            // Drawn upright with the point at y 100, then turned by Placed as one piece. The
            // handle parts come after the blade and overlap its upper end.
            a.Solid(Twin("M49.8 100 L56 84 L54 40 L49.8 40 Z"), Mat.Steel, Edge.Ridge, 4, 1.1f)
                .Engrave(Svg("M44 52 L56 58 M44 64 L56 70 M44 76 L56 82"), 2.4f).Solid(Box(41, 20, 18, 24, 5), Mat.Brass, Edge.Round, 5)
                .Solid(Box(14, 4, 72, 17, 8), Mat.Wood, Edge.Round, 8, 1.2f);
        })),
        ["trade_ch_01"] = (0x2c4c30, a =>
        {
            // The handle and spout come before the belly, which hides where they join it; the lid
            // and its knob follow.
            a.Solid(Stroke(8, 9, 8, 78, 50, 96, 46, 94, 66, 78, 76), Porcelain, Edge.Round, 4)
                .Solid(Svg("M6 44 L24 54 L22 70 L16 68 Z"), Porcelain, Edge.Round, 4)
                .Solid(Soft(50, 32, 76, 38, 86, 62, 74, 88, 50, 94, 26, 88, 14, 62, 24, 38), Porcelain, Edge.Puff, 16, 1.2f)
                .Solid(Oval(50, 34, 22, 7), Porcelain, Edge.Round, 4).Solid(Disc(50, 24, 6), Mat.Brass, Edge.Round, 4)
                .Put(Marks.Leaf, Mat.Dyed(0x2c9840, 0.4f), 50, 64, 0.42f)
                .Stroke(Svg("M42 14 C36 8 46 2 40 -6 M58 14 C52 8 62 2 56 -6"), 0xffffff, 3, 0.5f, 1);
        }
        ),
        ["trade_ch_02"] = (0x50203c, a =>
        {
            // The rolls are listed from the bottom up. They sit 24 apart and are 25 high, so each
            // of the upper two laps 1 unit over the one below.
            foreach (var (y, c) in new[] { (70f, 0x2870c8u), (46f, 0xe8b030u), (22f, 0xd03858u) })
                a.Solid(Box(4, y - 12, 84, 25, 12), Mat.Dyed(c, 0.8f) with
                {
                    Grain = 2,
                    GrainSize = new(30, 2)
                }, Edge.Round, 12, 1.2f).Solid(Oval(86, y, 8, 12.5f), Mat.Dyed(Mat.Hex(Rgb(c) * 0.6f), 0.3f), Edge.Round, 4)
                    .Solid(Disc(86, y, 3.6f), Mat.Wood, Edge.Round, 2, 0.6f);
        }
        ),
        ["trade_ch_03"] = (0x2c3c64, a =>
        {
            a.Solid(Twin("M49.8 4 L64 4 L60 20 C60 28 84 38 84 60 C84 80 68 86 64 98 L49.8 98 Z"), Porcelain, Edge.Puff, 15, 1.2f)
                .Stroke(Svg("M22 44 C40 50 60 50 78 44 M22 76 C40 82 60 82 78 76"), 0x2850b0, 3.4f)
                .Put(Marks.Lotus, Mat.Dyed(0x2850c0, 0.5f), 50, 61, 0.3f);
        }
        ),
        ["trade_ch_04"] = (0x4c3c2c, a =>
        {
            // The lowest sheet, moved down by 24, is drawn first; the others rise by 10 each until
            // the top one sits at -6 and covers the rest.
            for (int i = 0; i < 4; i++) a.Solid(Svg("M8 40 L64 22 L96 46 L38 68 Z").Moved(0, 24 - i * 10), Mat.Paper, Edge.Round, 2, 1.1f);
            a.Solid(Svg("M33 19 L42 16 L76 42 L76 84 L66 88 L66 46 Z").Moved(0, -4), Mat.Cloth, Edge.Round, 2);
        }
        ),
        ["trade_ch_05"] = (0x3c2430, a =>
        {
            // The cord's upper end lies under the jade, whose outer edge reaches y 92.
            a.Solid(Stroke(4, 6, 3, 50, 84, 46, 96, 50, 108), Mat.Cloth, Edge.Round, 3).Solid(Ring(50, 48, 44, 15), Mat.Jade, Edge.Round, 10, 1.2f)
                .Engrave(Disc(50, 48, 30), 2, 0.5f).Glint(28, 24, 16, 0xc0ffe0);
        }
        ),
        ["trade_eu_01"] = (0x2c4460, a =>
        {
            // The drink is a flat half-clear fill over the bowl, and the white streak lies over
            // both as a reflection.
            a.Solid(Twin("M49.8 6 L78 6 C80 36 70 52 54 56 L54 82 C64 86 72 90 72 97 L49.8 97 Z"), new(0x3c6a90, 0xa8dcf0, 0xffffff)
            { Gloss = 1, Sharp = 30 }, Edge.Puff, 9, 1.3f).Fill(Svg("M27 22 L73 22 C72 38 64 48 50 50 C36 48 28 38 27 22 Z"), 0x40c0e0, 0.55f)
                .Fill(Stroke(1, 6, 1, 34, 42, 29, 30, 30, 12), 0xffffff, 0.8f).Glint(66, 16, 16);
        }
        ),
        ["trade_eu_02"] = (0x5c4028, a =>
        {
            a.Solid(Disc(48, 54, 38), Mat.Dyed(0xf0e4d0, 0.1f), Edge.Puff, 18, 1.2f);
            // Save and Restore must stay paired: the clip keeps the threads inside the ball, and
            // left in place it would also cut off whatever is drawn afterwards.
            a.Canvas.Save();
            a.Canvas.ClipPath(Disc(48, 54, 37), antialias: true);
            // Five threads turn by 35 degrees and three by -50, so they cross as on a wound ball.
            // They are longer than the ball is wide, which is why the clip is needed.
            foreach (var (t, turn) in new[] { (-20f, 35f), (-8, 35), (4, 35), (16, 35), (28, 35), (-16, -50), (-4, -50), (8, -50) })
                a.Stroke(Svg("M-4 58 C20 34 76 34 100 58").Moved(0, t).Turned(turn, 48, 54), 0x7a6448, 2.6f, 0.7f);
            a.Canvas.Restore();
            // The loose end has to follow Restore, because it reaches x 100, well outside the
            // clipped disc.
            a.Solid(Stroke(4, 5, 3, 72, 82, 86, 94, 100, 88), Mat.Dyed(0xf0e4d0), Edge.Round, 2);
        }
        ),
        ["trade_eu_03"] = (0x3a2450, a =>
        {
            a.Solid(Stroke(5, 6, 4, 50, 22, 54, 10, 64, 2), Mat.Wood, Edge.Round, 3).Put(Marks.Leaf, Mat.Dyed(0x4cb040, 0.4f), 74, 20, 0.4f, 20);
            // The fruits run roughly from top to bottom, so lower ones overlap those above and the
            // stalk is hidden at its foot.
            foreach (var (x, y) in new[] { (26f, 34f), (50, 30), (72, 38), (36, 52), (60, 54), (48, 72), (50, 90) })
                a.Solid(Disc(x, y, 13.5f), Mat.Dyed(0x8a30c0, 1) with { Sharp = 28 }, Edge.Puff, 8, 1.1f);
        }
        ),
        ["trade_eu_04"] = (0x58481c, a =>
        {
            a.Solid(Stroke(5, 6, 3, 4, 90, 44, 56, 92, 12), Mat.Wood, Edge.Round, 3);
            // The shared leaf is narrowed to 0.6 of its width before it is placed and turned along
            // the twig.
            foreach (var (x, y, t) in new[] { (30f, 42f, -50f), (58, 20, -50), (66, 62, 40), (86, 36, 40) })
                a.Solid(Marks.Leaf.Scaled(0.6f, 1, 50, 50).At(x, y, 0.4f, t), Mat.Dyed(0x88a860, 0.3f), Edge.Ridge, 3, 1);
            foreach (var (x, y) in new[] { (36f, 80f), (56, 76) }) a.Solid(Oval(x, y, 11, 15), Mat.Dyed(0x68902c, 1), Edge.Puff, 8, 1.2f);
        }
        ),
        ["trade_eu_05"] = (0x283040, a =>
        {
            // The two lower bars come first and the upper one last, to rest on them. Metal is
            // lowered from that of plain silver by the with expression, which leaves Mat.Silver
            // itself unchanged.
            foreach (var (x, y) in new[] { (28f, 76f), (72, 76), (50, 44) })
                a.Solid(Svg("M18 20 L82 20 L100 80 L0 80 Z").At(x, y, 0.5f), Mat.Silver with { Metal = 0.4f }, Edge.Flat, 7, 1.3f);
            a.Glint(40, 34, 18);
        }
        ),
        ["trade_stolen"] = (0x342c28, a =>
        {
            // The tie is drawn over the neck of the sack and the mask over its front; the mask is
            // the sign Costumes uses for thieves.
            a.Put(Marks.Bag, Mat.Dyed(0x8a6a44, 0.1f) with
            {
                Grain = 4,
                Weave = Weave.Folds,
                GrainSize = new(7, 9)
            }, 50, 50, 0.98f, 0, Edge.Puff,
                14).Solid(Stroke(6, 8, 6, 36, 25, 50, 29, 64, 25), Mat.Leather, Edge.Round, 3).Put(Marks.Mask, Mat.Night, 50, 64, 0.52f);
        }
        ),
        ["avatar_m_angel_wing_dress"] = (0x28406a, a => WingedDress(a, Dresses.Angel, false, Angel)),
        ["avatar_w_angel_wing_dress"] = (0x2c5a4c, a => WingedDress(a, Dresses.Angel, true, Angel)),
        ["avatar_m_devil_wing_dress"] = (0x5a3418, a => WingedDress(a, Masquerade.Devil, false, Devil)),
        ["avatar_w_devil_wing_dress"] = (0x5a3418, a => WingedDress(a, Masquerade.Devil, true, Devil)),
        ["avatar_devil_horns"] = (0x5a2018, a => Hat(a, Masquerade.Horns, false)),
        ["avatar_pirate_hat"] = (0x1c4a5a, a => Hat(a, Masquerade.Tricorne, false)),
        ["avatar_halloween_hat"] = (0x5a3c14, a => Hat(a, Masquerade.WitchHat, true)),
        ["avatar_fox_mask"] = (0x501c24, a => Hat(a, Masquerade.FoxMask, true)),
        ["avatar_m_plain_dress"] = (0x4a3c20, a => Dress(a, Dresses.Plain, false)),
        ["avatar_w_plain_dress"] = (0x2c4c48, a => Dress(a, Dresses.Plain, true)),
        ["avatar_m_hat"] = (0x4a3c20, a => Hat(a, Dresses.Hat, false)),
        ["avatar_w_hat"] = (0x4a3c20, a => Hat(a, Dresses.Hat, true)),
        ["zuzazo"] = (0x3a1c58, a => Hat(a.Glow(50, 62, 50, 0xff6020, 0.7f), Spirit.Helm, false)),
        ["zuzazo_yellow"] = (0x5a4414, a => Hat(a.Glow(50, 62, 50, 0xffd040, 0.9f), Spirit.Helm, false)),
        ["zuzazo_blue"] = (0x143c6a, a => Hat(a.Glow(50, 62, 50, 0x50a8ff, 0.9f), Spirit.Helm, false)),
        ["avatar_flag"] = (0x1c4630, a => a.Solid(Box(6, -4, 8, 108, 3), Mat.Wood, Edge.Round, 3).Solid(Box(0, 3, 98, 8, 3), Mat.Wood, Edge.Round, 3)
            .Solid(Svg("M16 10 L94 10 L94 82 L55 100 L16 82 Z"), Mat.Dyed(0xe8b030, 0.3f).Edged(Mat.Dyed(0xa02020, 0.3f), 5), Edge.Round, 4, 1.2f)
            .Fill(Humans.DragonSign.Outline.At(55, 49, 0.68f), 0x901414)),
        ["stall_booth_wood"] = (0x50402a, a =>
        {
            // The posts start at y 30, behind the awning that is drawn after them.
            a.Solid(Box(12, 30, 8, 70), Mat.Wood, Edge.Round, 3).Solid(Box(80, 30, 8, 70), Mat.Wood, Edge.Round, 3)
                .Solid(Box(6, 62, 88, 14, 2), Mat.Wood, Edge.Round, 4, 1.2f);
            // Five strips of 20 fill the width from 0 to 100, red where i is even and cream where
            // it is odd, so both ends are red.
            for (int i = 0; i < 5; i++)
                a.Solid(Svg("M0 8 L20 8 L20 40 C20 50 0 50 0 40 Z").Moved(i * 20, -2),
                    Mat.Dyed(i % 2 == 0 ? 0xd03830u : 0xf4ead8u, 0.15f), Edge.Round, 5, 1);
            a.Solid(Disc(34, 55, 8), Mat.Dyed(0xf0a020, 0.8f), Edge.Puff, 5, 1).Put(Marks.Bag, Mat.Dyed(0x4c9048), 60, 52, 0.24f);
        }
        ),
    };

    /// <summary>One of them as part of another picture.</summary>
    public static Art Thing(Art a, string name, float x = 50, float y = 50, float size = 1) => a.Placed(x, y, 0, size, () => Things[name].Draw(a));

    public static IEnumerable<Icon> All()
    {
        foreach (var (name, thing) in Things) yield return Icon.Tile("item/etc/" + name, thing.Ground, thing.Draw);
        // Eight talismans and then one amulet per sign, so a longer Signs yields more icons by
        // itself. With its 24 signs the names run from talisman_01 to talisman_32.
        for (int n = 0; n < 8 + Signs.Length; n++)
        {
            // The lambda needs its own copy, since a for loop has one n shared by its closures. A
            // drawing run after the loop would otherwise see 32 and ask for a sign past the end.
            int sign = n;
            yield return Icon.Tile($"item/etc/talisman_{n + 1:00}", 0x34302c, a =>
            {
                // The number after the first eight is shifted back to an index: talisman_09 has
                // sign 8 and so draws Signs[0], the anchor.
                if (sign < 8) Talisman(a, sign);
                else Amulet(a, sign - 8);
            });
        }
    }
}
