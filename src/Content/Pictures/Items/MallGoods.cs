/*
 * Paints consumables and service goods, and lists them as icon tiles. Things pairs each name with
 * a ground colour and a drawing; All turns these entries into tiles and then adds five strengths
 * of a heart scroll and a drop scroll, painted by Charge. Families that differ only in colour,
 * mark or size share a helper such as Balloon, Ticket, Pouch or Nectar, and bottles come from
 * Potions.Flask. Calls paint from back to front, so what must be hidden or lie beneath is drawn
 * first.
 */
using static Artwork.Potions;
using static Artwork.Shapes;

namespace Artwork;

/// <summary>Charges, balloons, tickets and what else helps at once.</summary>
static class MallGoods
{
    /// <summary>A scroll with as many beads as it is strong.</summary>
    static void Charge(Art a, SKPath mark, uint ink, int size)
    {
        // Strengths 4 and 5 pass gold as the last colour; the lower ones repeat the ink.
        Goods.Scroll(a, mark, ink, size > 3 ? 0xd8a020u : ink);
        // The row stays centred on x 50 for any count: size 3 gives 33, 50 and 67, size 2 gives
        // 41.5 and 58.5. Dividing by 2f keeps the half step that even counts need.
        for (int i = 0; i < size; i++) a.Bead(50 + (i - (size - 1) / 2f) * 17, 88, 7, 0xffd040, Mat.Gold);
    }

    static void Balloon(Art a, uint colour, SKPath mark) => a.Placed(50, 50, 0, 0.92f, () =>
    {
        var silk = Mat.Dyed(colour, 0.8f);
        // The ropes lean inward, from x 36 and 64 at the top to 40.2 and 59.8 at the basket. They
        // are painted first, so basket and silk hide their ends.
        foreach (float x in new[] { 36f, 64 }) a.Solid(Stroke(2, 3, 2, x, 64, 50 + (x - 50) * 0.7f, 84), Mat.Leather, Edge.Round, 1, 0.6f);
        a.Solid(Svg("M38 82 L62 82 L59 100 L41 100 Z"), Mat.Wood, Edge.Round, 3, 1.1f);
        a.Solid(Soft(50, -2, 82, 8, 92, 36, 74, 60, 60, 72, 40, 72, 26, 60, 8, 36, 18, 8), silk, Edge.Puff, 20, 1.2f)
            .Fill(Stroke(2, 9, 2, 24, 44, 21, 28, 34, 12), 0xffffff, 0.5f, 1).Mark(mark, 52, 35, 0.4f, 0xfff6d8);
    });

    /// <summary>A card with bitten edges and a ribbon; weeks bring beads, four of them a seal.</summary>
    static void Ticket(Art a, bool isGold, SKPath mark, uint ribbon, bool isLong, int weeks = 0) => a.Placed(50, 50, -14, 1.04f, () =>
    {
        var card = Box(-2, 20, 104, 62, 5);
        // The discs are centred on the card's left and right edges, x -2 and 102, so only half of
        // each cuts in and leaves three round bites per side.
        foreach (float y in new[] { 34f, 51, 68 }) card = card.Less(Disc(-2, y, 5)).Less(Disc(102, y, 5));
        a.Solid(card, isGold ? Mat.Gold : Mat.Silver, Edge.Round, 4, 1.3f).Solid(Box(10, 29, 80, 44, 3), Mat.Dyed(ribbon, 0.3f), Edge.Flat, 3, 0.8f)
            .Put(mark, isGold ? Mat.Brass : Mat.Porcelain, 50, 51, 0.42f);
        // Beads fill from the right, at x 84 and then 62; zero weeks draws none.
        for (int week = 0; week < weeks; week++) a.Bead(84 - 22 * week, 74, 10, isGold ? 0x30b060u : 0x3080d0u, Mat.Gold);
        // The seal depends on isLong and not on weeks, so the four-week tickets leave weeks at 0.
        // One-day tickets set neither and stay plain.
        if (isLong) a.Bead(80, 72, 13, 0xd02030, Mat.Gold).Mark(Marks.Star, 80, 72, 0.14f, 0xffe8a0);
    });

    static void Pouch(Art a, uint colour, SKPath mark)
    {
        // Two flasks of size 2 lean outward. The sack painted next covers their lower parts, so
        // they seem to stick out of it. Flask applies its own scale of 0.92 within the 0.46 given
        // here.
        foreach (var (x, turn) in new[] { (34f, -16f), (66, 16) }) a.Placed(x, 26, turn, 0.46f, () => Flask(a, 2, colour, mark));
        a.Solid(Soft(22, 40, 50, 34, 78, 40, 96, 70, 86, 96, 50, 102, 14, 96, 4, 70), Mat.Dyed(0xa87848, 0.1f), Edge.Puff, 15, 1.3f)
            .Solid(Stroke(6, 8, 6, 20, 46, 50, 50, 80, 46), Mat.Cloth, Edge.Round, 3).Put(mark, Mat.Dyed(colour, 0.7f), 50, 74, 0.42f);
    }

    /// <summary>
    /// Depth and leaf follow the radius, so pills of different sizes look alike: r = 21 gives a
    /// depth of 12.6 and a leaf scale of 0.3.
    /// </summary>
    static void Pill(Art a, float x, float y, float r, uint colour) =>
        a.Solid(Disc(x, y, r), Mat.Dyed(colour, 0.9f), Edge.Puff, r * 0.6f, 1.2f).Mark(Marks.Leaf, x, y, r / 70, 0xfffbe0);

    /// <summary>
    /// Built upward from the belly: the neck overlaps the belly's top edge, and the stopper
    /// overlaps the neck, which leaves no gaps. The glow comes first so that it shines from behind.
    /// </summary>
    static void Nectar(Art a, uint colour, SKPath mark) => a.Glow(50, 60, 50, colour, 0.8f)
        .Solid(Soft(50, 30, 80, 38, 94, 64, 80, 90, 50, 98, 20, 90, 6, 64, 20, 38), Mat.Jade, Edge.Puff, 17, 1.2f)
        .Solid(Svg("M36 18 L64 18 L68 36 L32 36 Z"), Mat.Gold, Edge.Round, 4).Solid(Disc(50, 11, 10), Mat.Dyed(colour, 0.9f), Edge.Puff, 6, 1)
        .Put(mark, Mat.Dyed(colour, 0.7f), 50, 65, 0.46f);

    /// <summary>
    /// The key is the last part of the icon's path, to which All adds the folder. Index
    /// initialisers overwrite, so a name entered twice would quietly keep only the later drawing.
    /// </summary>
    static readonly Dictionary<string, (uint Ground, Action<Art> Draw)> Things = new()
    {
        ["return_scroll_high_speed"] = (0x4c3418, a =>
        {
            Goods.Scroll(a, Marks.House, 0xd87810, 0xc87018);
            a.Put(Marks.Bolt, Mat.Gold, 82, 72, 0.5f);
        }),
        ["gale_potion_50"] = (0x2c4430, a => Flask(a, 3, 0x58b838, Marks.Boots)),
        ["gale_potion_100"] = (0x50401c, a =>
        {
            // The left wing is the flipped outline with the opposite turn. Both are painted before
            // the flask, which covers their roots.
            foreach (int s in new[] { -1, 1 })
                a.Solid(s > 0 ? Marks.Wing.At(80, 42, 0.5f, -14) : Marks.Wing.Flipped().At(20, 42, 0.5f, 14), Mat.Gold, Edge.Round, 4, 1.1f);
            Flask(a, 4, 0xf0a818, Marks.Boots);
        }),
        ["cure_random_01"] = (0x3c2c44, a =>
        {
            Pill(a, 32, 34, 21, 0xe05048);
            Pill(a, 70, 38, 21, 0x4890e0);
            // This pill overlaps both others, so it is painted last to lie in front.
            Pill(a, 50, 70, 23, 0xe0a830);
        }),
        ["cure_super_01"] = (0x503c14, a =>
        {
            // The glow goes beneath the pill and the glint above it.
            a.Glow(50, 50, 52, 0xffd040, 0.9f);
            Pill(a, 50, 52, 36, 0xf0b828);
            a.Glint(30, 24, 18);
        }),
        ["hp_spotion_01"] = (0x482430, a => Nectar(a, 0xf03050, Marks.Heart)),
        ["mp_spotion_01"] = (0x243450, a => Nectar(a, 0x2878f0, Marks.Drop)),
        ["all_spotion_01"] = (0x3c2450, a => Nectar(a, 0xa030e0, Marks.Sun)),
        ["balloon_dmg_up"] = (0x4c2420, a => Balloon(a, 0xe03828, Marks.Swords)),
        ["balloon_dmg_abs"] = (0x203c58, a => Balloon(a, 0x3088e0, Marks.Shield)),
        ["balloon_str"] = (0x4c3818, a => Balloon(a, 0xf09020, Marks.Fist)),
        ["balloon_int"] = (0x342858, a => Balloon(a, 0x8050d8, Marks.Book)),
        ["ticket_silver_1d"] = (0x2c3440, a => Ticket(a, false, Marks.Crown, 0x405878, false)),
        ["ticket_gold_1d"] = (0x443018, a => Ticket(a, true, Marks.Crown, 0x802030, false)),
        ["ticket_silver_4w"] = (0x2c3440, a => Ticket(a, false, Marks.Crown, 0x405878, true)),
        ["ticket_gold_4w"] = (0x443018, a => Ticket(a, true, Marks.Crown, 0x802030, true)),
        ["ticket_silver_1w"] = (0x2c3440, a => Ticket(a, false, Marks.Crown, 0x405878, false, 1)),
        ["ticket_gold_1w"] = (0x443018, a => Ticket(a, true, Marks.Crown, 0x802030, false, 1)),
        ["ticket_silver_2w"] = (0x2c3440, a => Ticket(a, false, Marks.Crown, 0x405878, false, 2)),
        ["ticket_gold_2w"] = (0x443018, a => Ticket(a, true, Marks.Crown, 0x802030, false, 2)),
        ["ticket_skill_silver"] = (0x1c4048, a => Ticket(a, false, Marks.Book, 0x207888, false)),
        ["ticket_skill_gold"] = (0x383818, a => Ticket(a, true, Marks.Book, 0x207888, false)),
        ["pine"] = (0x503830, a =>
        {
            // The branch runs from lower left to upper right; the points in the loop below lie
            // along it.
            a.Solid(Stroke(5, 7, 4, 18, 96, 46, 60, 82, 10), Mat.Wood, Edge.Round, 3);
            // Each of the five points bears four needles, 34 long, which start upright and are
            // turned about that point. Negative turns lean left and get the lighter green,
            // positive ones lean right and get the darker.
            foreach (var (x, y) in new[] { (26f, 84f), (38, 68), (50, 52), (62, 37), (73, 22) })
                foreach (float turn in new[] { -70f, -30, 50, 90 })
                    a.Solid(Stroke(1, 6, 1, x, y, x, y - 34).Turned(turn, x, y), Mat.Dyed(turn < 0 ? 0x3c9848u : 0x2c7c3cu, 0.3f),
                        Edge.Round, 2, 0.7f);
        }),
        ["hp_superset_01"] = (0x4c2828, a => Pouch(a, 0xe02828, Marks.Heart)),
        ["mp_superset_01"] = (0x28304c, a => Pouch(a, 0x2868f0, Marks.Drop)),
        ["repair_hammer"] = (0x2c3c44, a => a.Placed(50, 50, 30, 1.04f, () => a
            .Solid(Box(43, 34, 14, 70, 5), Mat.Wood, Edge.Round, 5, 1.1f).Solid(Box(40, 84, 20, 12, 4), Mat.Brass, Edge.Round, 3)
            .Solid(Box(10, 6, 80, 32, 6), Mat.Steel, Edge.Round, 7, 1.3f).Solid(Box(40, 3, 20, 38, 3), Mat.Brass, Edge.Round, 4)).Glint(24, 22, 20)),
        ["zuzazo_extension"] = (0x341848, a =>
        {
            a.Glow(50, 50, 54, 0xc040ff, 0.8f).Gem(Corners(50, 50, 6, 46, 48), 0.6f, 0xa030d0, 1.4f);
            a.Mark(Marks.Mask, 50, 50, 0.46f, 0xffd8ff);
        }),
        ["gacha_card"] = (0x203c40, a =>
        {
            // The back card, turned the other way, is painted first so that its corners show
            // behind the front one.
            a.Placed(50, 50, 16, 1, () => a.Solid(Box(24, 4, 60, 88, 6), Mat.Dyed(0x802838, 0.2f).Edged(Mat.Silver, 4), Edge.Round, 4, 1.1f));
            // The glint is called on the result of Placed, outside the action, so its position
            // counts on the tile and does not turn with the card.
            a.Placed(50, 50, -8, 1, () => a.Solid(Box(18, 6, 62, 90, 6), Mat.Dyed(0x283c90, 0.3f).Edged(Mat.Gold, 5), Edge.Round, 4, 1.2f)
                .Put(Marks.Ask, Mat.Brass, 49, 51, 0.5f)).Glint(78, 16, 18);
        }),
        ["skill_restoration"] = (0x183c50, a => Flask(a, 5, 0x28b8e8, Marks.Star)),
        ["inventory_addition"] = (0x44382c, a => a.Put(Marks.Bag, Mat.Leather, 46, 50, 0.94f, 0, Edge.Puff, 14)
            .Solid(Stroke(6, 8, 6, 30, 25, 46, 29, 62, 25), Mat.Brass, Edge.Round, 3).Put(Marks.Cross, Mat.Dyed(0x38b040, 0.6f), 76, 74, 0.46f)),
        ["warehouse_addition"] =
            (0x3c3428, a => a.Solid(Svg("M4 40 C4 16 24 8 50 8 C76 8 96 16 96 40 L96 94 L4 94 Z"), Mat.Wood.Edged(Mat.Brass, 6), Edge.Round, 7, 1.3f)
            .Solid(Box(4, 42, 92, 9), Mat.Brass, Edge.Round, 3, 1).Solid(Box(40, 38, 20, 24, 4), Mat.Gold, Edge.Round, 4, 1.1f)
            .Put(Marks.Cross, Mat.Dyed(0x38b040, 0.6f), 78, 78, 0.44f)),
        ["magic_cube_01"] = (0x30204c, a =>
        {
            // Three faces seen from above, kept about two units apart so that the edges show as
            // gaps. The top is the lightest, and the left is darker than the right, which makes
            // the cube look solid.
            a.Glow(50, 50, 56, 0x9060ff, 0.9f).Solid(Svg("M50 4 L94 26 L50 48 L6 26 Z"), Mat.Dyed(0xc0a0ff, 0.9f), Edge.Flat, 5, 1.3f)
                .Solid(Svg("M6 28 L48 50 L48 98 L6 76 Z"), Mat.Dyed(0x6838c0, 0.9f), Edge.Flat, 5, 1.3f)
                .Solid(Svg("M94 28 L52 50 L52 98 L94 76 Z"), Mat.Dyed(0x8850e0, 0.9f), Edge.Flat, 5, 1.3f);
            // (27, 63) and (73, 63) are the centres of the two side faces; they must move if the
            // corners of the faces do.
            a.Mark(Marks.Star, 27, 63, 0.24f, 0xffe8a0).Mark(Marks.Star, 73, 63, 0.24f, 0xffe8a0).Glint(50, 24, 16);
        }),
        ["open_market_ticket"] = (0x2c4430, a => Ticket(a, true, Marks.Coin, 0x287048, false)),
        ["quiver"] = (0x44301c, a =>
        {
            a.Placed(50, 50, -24, 1, () =>
            {
                // The shafts reach down to y 50 while the quiver begins at 34. Painted first, they
                // vanish into it.
                foreach (float x in new[] { 34f, 46, 58, 68 })
                    a.Solid(Box(x - 2, 0, 4, 50), Mat.Wood, Edge.Round, 2, 0.8f)
                        .Solid(Marks.Feather.At(x, 4, 0.3f), Mat.Dyed(0x40a0e0, 0.2f), Edge.Round, 2, 0.8f);
                a.Solid(Svg("M24 34 L78 34 L70 102 L32 102 Z"), Mat.Dyed(0x284c80, 0.4f).Edged(Mat.Gold, 5), Edge.Puff, 12, 1.2f)
                    .Put(Marks.Star, Mat.Gold, 51, 66, 0.34f);
            });
        }),
        ["transgender"] = (0x3c2448, a =>
        {
            Flask(a, 4, 0xe060a0, Marks.Pair);
            // Coming after the flask, the blue glow falls on the glass instead of behind it.
            a.Glow(76, 24, 22, 0x60a0ff, 1).Glint(78, 22, 18, 0x80c0ff);
        }),
        ["skin_change"] = (0x244844, a => Flask(a, 4, 0x30c0a0, Marks.Mask)),
        ["cos_p_extension"] = (0x3c3450, a => a.Put(Marks.Hourglass, Mat.Brass, 50, 50, 0.88f).Put(Marks.Paw, Mat.Dyed(0xf0e0c0, 0.3f), 50, 74, 0.28f)
            .Fill(Svg("M38 27 L62 27 L50 44 Z"), 0xffe8a0)),
        ["cos_p_growth"] = (0x2c4828, a =>
        {
            Flask(a, 4, 0x48a828, Marks.Paw);
            a.Put(Marks.Up, Mat.Gold, 82, 26, 0.42f);
        }),
    };

    /// <summary>
    /// An iterator: tiles are made one by one as the caller asks for them, the table first and then
    /// the numbered scrolls.
    /// </summary>
    public static IEnumerable<Icon> All()
    {
        foreach (var (name, thing) in Things) yield return Icon.Tile("item/etc/" + name, thing.Ground, thing.Draw);
        for (int n = 1; n <= 5; n++)
        {
            // The drawings capture a variable, not its value, and the for loop has a single n.
            // Without a copy for each pass, a drawing run after the loop would see 6.
            int size = n;
            yield return Icon.Tile($"item/etc/hp_inc_0{n}", 0x4c2038, a => Charge(a, Marks.Heart, 0xd82858, size));
            yield return Icon.Tile($"item/etc/mp_inc_0{n}", 0x1c3454, a => Charge(a, Marks.Drop, 0x2870d8, size));
        }
    }
}
