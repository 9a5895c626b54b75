/*
 * Lists icons as pairs of a path and a drawing, most of them written out in Single and the rest
 * derived in Copies; All joins the two. Drawings work on a square of about 100 by 100 with its
 * middle at 50, 50, and what is drawn later covers what came before, so the order of calls
 * matters. Letter, Fort, Rank, Cup and Globe hold the motifs, and their arguments choose the
 * variant.
 */
using static Artwork.Goods;
using static Artwork.Icon;
using static Artwork.Props;
using static Artwork.Shapes;
using static Artwork.Tones;

namespace Artwork;

/// <summary>Small pictures that report something.</summary>
static class Badges
{
    /// <summary>
    /// Backdrop for the tiles here, except the dark red one in Single and the copies that bring the
    /// backdrop of their model.
    /// </summary>
    const uint Ground = 0x40302c;

    static readonly Icon[] Single =
    [
        Tile("icon/etc/letteralarm_1", Ground, a => Letter(a, false)),
        Tile("icon/etc/letteralarm_2", Ground, a => Letter(a, true)),
        Tile("icon/etc/icon_trade_timer", Ground, a => a.Put(Marks.Hourglass, Gold, 50, 50, 0.94f).Put(Marks.Coin, Gold, 78, 76, 0.4f)),
        Tile("icon/etc/icon_rudiment", Ground, a =>
        {
            a.Put(Marks.Leaf, Dye(0x68d848), 32, 38, 0.6f, 90).Put(Marks.Leaf, Dye(0x88f060), 68, 38, 0.6f)
                .Solid(Stroke(8, 8, 8, 50, 56, 49, 72, 50, 98), Dye(0x58b840), Edge.Round, 3);
        }),
        Tile("icon/etc/fort_jangan", Ground, a => Fort(a, 0xc83028, Marks.Sun)),
        Tile("icon/etc/fort_hotan", Ground, a => Fort(a, 0x2c98a0, Marks.Moon)),
        Tile("icon/etc/fort_bijeokdan", Ground, a => Fort(a, 0x3a3040, Marks.Skull)),
        Tile("icon/etc/fortress_axe", Ground, a => a.Armed("europe/axe", 4)),
        Tile("icon/etc/hud_website_globe", Ground, a => Globe(a)),
        Tile("icon/etc/hud_community_page", Ground,
            a => a.Put(Marks.Bubble, Dye(0x3c78e0), 46, 42, 0.84f).Put(Marks.Heart, Dye(0xff5070), 76, 74, 0.44f, 0, Edge.Puff, 8)),
        Tile("icon/etc/qstinfoic_1", Ground, a => a.Put(Marks.Book, Dye(0x60b8ff), 50, 50, 0.66f).Solid(Ring(50, 50, 48, 40), Steel, Edge.Round, 4)),
        Tile("icon/etc/qstinfoic_2", Ground, a => a.Put(Marks.Alert, Gold, 50, 50, 0.7f).Solid(Ring(50, 50, 48, 40), Gold, Edge.Round, 4)),
        Tile("icon/etc/qstinfoic_3", Ground,
            a => a.Put(Marks.Check, Dye(0x58e050), 50, 50, 0.62f).Solid(Ring(50, 50, 48, 40), Dye(0x58e050), Edge.Round, 4)),
        Tile("icon/etc/rank_assault_soilder", Ground, a => Rank(a, 1, Mat.Bronze, 0x7a5030)),
        Tile("icon/etc/rank_elite_assault_soilder", Ground, a => Rank(a, 2, Steel, 0x4a6a88)),
        Tile("icon/etc/rank_assault_leader", Ground, a => Rank(a, 3, Gold, 0x2c7848)),
        Tile("icon/etc/rank_elite_guard", Ground, a => Rank(a, 4, Steel, 0x2858b0)),
        Tile("icon/etc/rank_centurion", Ground, a => Rank(a, 5, Gold, 0xa02c28)),
        Tile("icon/etc/rank_combat_commander", Ground, a => Rank(a, 6, Gold, 0x6a30a0)),
        Tile("icon/icon_item_warning", Ground,
            a => a.Solid(Poly(new(50, 4), new(98, 92), new(2, 92)), Dye(0xffb818), Edge.Round, 7, 1.4f).Fill(Marks.Alert.At(50, 62, 0.5f), 0x2a1008)),
        Tile("icon/npc/fortress_manager", Ground,
            a => a.Put(Marks.Gate, Mat.Dyed(0xc8a070, 0.3f), 50, 54, 0.9f).Put(Marks.Crown, Gold, 50, 16, 0.46f)),
        Tile("icon/skill/etc/mall_zuzazo_eccentricdemon", 0x4a1018, a =>
        {
            // The glow comes first so that it lies behind the mask.
            a.Glow(50, 50, 54, 0xff4020);
            Thing(a, "zuzazo");
        }),
        Tile("icon/skill/etc/tc_amends_buff", Ground, a => Thing(a, "avatar_m_plain_dress", 44, 52, 0.9f).Put(Marks.Hourglass, Gold, 76, 70, 0.5f)),
        Tile("icon/skill/etc/tc_reserve_buff", Ground, a => a.Put(Marks.Shield, Steel, 50, 50, 0.96f).Put(Marks.Star, White, 50, 46, 0.44f)),
        Tile("icon/skill/tc/tc_copper_buff", Ground, a => Cup(a, Mat.Bronze, 0)),
        Tile("icon/skill/tc/tc_silver_buff", Ground, a => Cup(a, Mat.Silver, 1)),
        Tile("icon/skill/tc/tc_gold_buff", Ground, a => Cup(a, Gold, 2)),
        Tile("icon/skill/tc/tc_crown_buff", Ground,
            a => a.Put(Marks.Crown, Gold, 50, 50, 0.94f).Bead(50, 70, 8, 0xe02838, Gold).Bead(22, 70, 5, 0x40b0f0).Bead(78, 70, 5, 0x40b0f0)),
        Tile("icon/item/etc/e070919_trophy", Ground, a =>
        {
            // The wings are drawn before the cup, which then covers their roots. The second is the
            // first flipped, with x mirrored from 82 to 18 and the angle negated; change them as a
            // pair.
            a.Solid(Marks.Wing.At(82, 40, 0.42f, -10), White, Edge.Round, 4, 1.2f)
                .Solid(Marks.Wing.Flipped().At(18, 40, 0.42f, 10), White, Edge.Round, 4, 1.2f);
            Cup(a, Gold, 3);
        }),
        Tile("icon/item/etc/etc_redbook", Ground, a => a.Placed(50, 50, -8, 1, () => a.Solid(Svg("M22 14 L84 8 L92 84 L28 96 Z"), Mat.Paper,
            Edge.Round, 2, 1.2f).Solid(Svg("M12 8 L74 2 L82 76 L20 86 C14 86 12 82 11 76 Z"), Dye(0xb02830, 0.3f).Edged(Gold, 5), Edge.Round, 3, 1.2f)
            .Put(Marks.Sun, Gold, 47, 43, 0.4f))),
        Tile("icon/item/etc/mall_premium_global_goldtime_plus", Ground,
            a => a.Solid(Disc(50, 50, 47), Gold, Edge.Round, 6, 1.3f).Solid(Disc(50, 50, 36), White, Edge.Round, 3, 1)
            .Stroke(Svg("M50 50 L50 24 M50 50 L68 60"), 0x30140c, 6).Put(Marks.Cross, Dye(0xe83828), 80, 78, 0.34f)),
        Tile("icon/item/avatar/mall_avatar_m_zuzazo", Ground,
            a => a.Placed(50, 87, 0, 1.25f, () => Costumes.Dress(a, Humans.Spirit.Form, false)).Placed(50, 24, 0, 0.58f, () => Thing(a, "zuzazo"))),
    ];

    /// <summary>
    /// Draws a closed or an opened envelope. Both share the body and the seal, but the flap changes
    /// its place in the order: behind the body when open, in front of it when closed.
    /// </summary>
    static void Letter(Art a, bool open)
    {
        // The raised flap and the sheet must come before the body: the sheet reaches down to y 74
        // and the body begins at 44, so its lower part appears to be inside.
        if (open)
            a.Solid(Svg("M4 44 L50 6 L96 44 Z"), Mat.Dyed(0xc8a060, 0.1f), Edge.Round, 3, 1.2f)
                .Solid(Box(14, 14, 72, 60, 2), Mat.Paper, Edge.Round, 2, 1.2f).Engrave(Svg("M24 28 L76 28 M24 38 L76 38 M24 48 L60 48"), 3);
        // The closed body spans y 18 to 84; the open one sits lower, 44 to 94, to leave room for
        // flap and sheet.
        a.Solid(Box(4, open ? 44 : 18, 92, open ? 50 : 66, 4), Mat.Dyed(0xf0d8a0, 0.1f), Edge.Round, 4, 1.2f);
        if (open) a.Engrave(Svg("M6 48 L50 78 L94 48"), 3);
        else
            a.Engrave(Svg("M6 80 L38 50 M94 80 L62 50"), 3)
                .Solid(Svg("M5 19 L95 19 L56 56 C52 60 48 60 44 56 Z"), Mat.Dyed(0xf8e8c0, 0.1f), Edge.Round, 3, 1.2f);
        // The seal follows the point where the folds meet, near y 54 when closed and 74 when open.
        a.Solid(Shapes.Star(50, open ? 74 : 54, 11, 15, 12.5f), Dye(0xd02020), Edge.Round, 4, 1.1f).Put(Marks.Star, Gold, 50, open ? 74 : 54, 0.16f);
    }

    /// <summary>
    /// Built upwards: wall, dark gateway, lower roof, upper roof, sign. Each roof hides the top
    /// edge of what is under it, so the order has to stay. The with expression changes grain and
    /// weave on a copy of the dyed material, for this wall only.
    /// </summary>
    static void Fort(Art a, uint roof, SKPath sign) => a.Solid(Svg("M16 44 L84 44 L88 98 L12 98 Z"), Mat.Dyed(0xc0a888, 0.2f) with
    {
        Grain = 3,
        Weave = Weave.Plates,
        GrainSize = new(16, 11)
    }, Edge.Round, 3, 1.2f).Fill(Svg("M38 98 L38 76 C38 64 62 64 62 76 L62 98 Z"), 0x140808)
        .Solid(Svg("M-4 40 C14 42 24 34 30 22 L70 22 C76 34 86 42 104 40 L94 54 L6 54 Z"), Dye(roof, 0.4f).Edged(Gold, 3.4f), Edge.Round, 5, 1.3f)
        .Solid(Svg("M20 20 C30 18 36 10 40 2 L60 2 C64 10 70 18 80 20 L74 28 L26 28 Z"), Dye(roof, 0.4f), Edge.Round, 5, 1.3f)
        .Put(sign, Gold, 50, 40, 0.26f);

    /// <summary>
    /// Draws a rank plate for n from 1 to 6. Ranks 1 to 3 show that many chevrons; 4 to 6 start
    /// again at one and add an emblem above.
    /// </summary>
    static void Rank(Art a, int n, Material metal, uint cloth)
    {
        // The path describes the right half only and starts at 49.8, slightly past the middle, so
        // the two halves overlap without a seam.
        a.Solid(Twin("M49.8 2 L86 2 L86 70 L49.8 98 Z"), Dye(cloth, 0.3f).Edged(metal, 6), Edge.Round, 4, 1.3f);
        if (n > 3) a.Put(n == 6 ? Marks.Crown : n == 5 ? Marks.Sun : Marks.Star, metal, 50, 28, 0.36f);
        // The count is (n - 1) % 3 + 1: n = 5 gives two chevrons, moved down by 8 and 22 to clear
        // the sun, while n = 2 gives two, moved by -12 and 2. For n = 6 the lowest tip reaches y
        // 96 and the plate ends at 98, so a fourth would not fit.
        for (int i = 0; i < (n - 1) % 3 + 1; i++)
            a.Solid(Svg("M24 34 L50 50 L76 34 L76 44 L50 60 L24 44 Z").Moved(0, (n > 3 ? 8 : -12) + i * 14), metal, Edge.Round, 3, 1);
    }

    /// <summary>
    /// The argument stones picks a decoration and is not a count: 0 leaves the cup plain, 1 sets a
    /// blue shield, 2 a red shield and 3 a red star.
    /// </summary>
    static void Cup(Art a, Material metal, int stones)
    {
        a.Solid(Ring(20, 30, 17, 10), metal, Edge.Round, 3, 1.2f).Solid(Ring(80, 30, 17, 10), metal, Edge.Round, 3, 1.2f)
            .Solid(Svg("M42 58 L58 58 L58 76 L74 88 L74 98 L26 98 L26 88 L42 76 Z"), metal, Edge.Round, 4, 1.2f);
        // The bowl comes after the handle rings and covers their inner halves, which leaves only
        // the outer loops in view.
        a.Solid(Twin("M49.8 4 L80 4 C82 36 74 58 49.8 64 Z"), metal, Edge.Puff, 13, 1.2f);
        if (stones == 0) return;
        a.Put(stones == 3 ? Marks.Star : Marks.Shield, stones == 3 ? Dye(0xe03030) : Dye(stones == 1 ? 0x4888d0u : 0xc03028u), 50, 30, 0.36f);
    }

    /// <summary>
    /// Sea first, then two patches of land on it. Returns the same kind of drawing it was given, so
    /// a caller can go on adding to it.
    /// </summary>
    public static Art Globe(Art a) => a.Solid(Disc(50, 50, 47), Dye(0x2c88e0, 0.9f), Edge.Puff, 18, 1.3f)
        .Solid(Soft(20, 24, 44, 14, 56, 28, 46, 44, 30, 50, 18, 42), Dye(0x50c050, 0.4f), Edge.Round, 3, 0.6f)
        .Solid(Soft(56, 50, 80, 44, 86, 62, 70, 82, 58, 72), Dye(0x50c050, 0.4f), Edge.Round, 3, 0.6f);

    /// <summary>What the shop sells under names of its own.</summary>
    static IEnumerable<Icon> Copies()
    {
        // The variable e is new in each round, so a drawing that runs later still gets its own
        // element. Grade 2 and the ending _02 in Like belong together; change both or neither.
        foreach (string e in new[] { "earth", "water", "fire", "wind" })
            yield return Tile("icon/item/etc/archemy_element_" + e, Ground, a => Alchemy.Element(a, Grade.Of(2), e)) with
            {
                Like = $"icon/item/etc/element_{e}_02"
            };
        // Reuses backdrop and drawing of an entry in Things under a second path. For example,
        // mall_damage_abs_20p_scroll is drawn as damage_abs_20p and names that icon in Like, so a
        // change to the model shows in both.
        foreach (var (name, like) in new[]
            { ("damage_abs_20p_scroll", "damage_abs_20p"), ("damage_inc_20p_scroll", "damage_inc_20p"), ("move_speed_up_100", "move_speed_up_100") })
            yield return Tile("icon/item/etc/mall_" + name, Things[like].Ground, Things[like].Draw) with { Like = "icon/item/etc/" + like };
    }

    /// <summary>
    /// Each read runs Copies again and builds a new sequence, while the icons in Single stay the
    /// same objects; keep the result if it is needed repeatedly.
    /// </summary>
    public static IEnumerable<Icon> All => [.. Single, .. Copies()];
}
