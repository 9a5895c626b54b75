using static Artwork.Goods;
using static Artwork.Icon;
using static Artwork.Shapes;
using static Artwork.Tones;

namespace Artwork;

/// <summary>Marks without a ground, most of them 24 units wide.</summary>
static class Emblems
{
    static Icon Emblem(string names, Action<Art> draw) => Bare(names, draw) with { Size = 48 };

    /// <summary>On maps, which are pale yellow, it is turned counter-clockwise from the east.</summary>
    static void LookRight(Art a)
    {
        var arrow = Poly(new(90, 50), new(14, 84), new(30, 50), new(14, 16));
        a.Stroke(arrow, 0x201408, 20).Solid(arrow, Dye(0xffb010), Edge.Ridge, 5, 2);
    }

    static readonly Icon[] Single =
    [
        Emblem("@UI/hud_website_globe", a => Badges.Globe(a)) with { Like = "icon/etc/hud_website_globe" },
        Emblem("ifcommon/com_kindred_china @PmiOrig/com_kindred_china", a => Country(a, true)),
        Emblem("ifcommon/com_kindred_europe @PmiOrig/com_kindred_europe", a => Country(a, false)),
        Emblem("ifcommon/com_kindred_china16", a => a.Put(Marks.Gate, Dye(0xe03028), 50, 50, 0.98f)),
        Emblem("ifcommon/com_kindred_europe16", a => a.Put(Marks.Shield, Dye(0x3878e0), 50, 50, 0.98f).Mark(Marks.Cross, 50, 42, 0.4f, 0xffe8a0)),
        Emblem("ifcommon/com_job_merchant", a => a.Put(Marks.Coin, Gold, 50, 50, 0.98f)),
        Emblem("ifcommon/com_job_hunter", a => a.Put(Marks.Bow, Dye(0x58b858), 50, 50, 0.98f)),
        Emblem("ifcommon/com_job_thief", a => a.Put(Marks.Mask, Dye(0x504860), 50, 50, 1).Stroke(Marks.Mask, 0xe8d8ff, 2, 0.8f)),
        Emblem("ifcommon/com_job_wanted_rank targetwindow/tw_job_wanted_rank", a => a.Solid(Box(12, 4, 76, 92, 3), Mat.Paper, Edge.Round, 3, 1.3f)
            .Put(Marks.Skull, Mat.Night, 50, 46, 0.5f).Engrave(Svg("M26 82 L74 82"), 5)),
        Emblem("ifcommon/com_hunter_icon", a => Medal(a, 1, Steel, Marks.Bow)),
        Emblem("ifcommon/com_thief_icon", a => Medal(a, 3, Dye(0x50486a), Marks.Mask)),
        Emblem("ifcommon/com_pt_leader @PmiOrig/com_pt_leader", a => a.Put(Marks.Crown, Gold, 50, 52, 0.94f)),
        Emblem("ifcommon/com_star", a => a.Put(Marks.Star, Gold, 50, 50, 0.98f, 0, Edge.Ridge)),
        Emblem("ifcommon/com_orimmark",
            a => a.Solid(Disc(50, 50, 46), Dye(0x30a0a8).Edged(Gold, 8), Edge.Round, 5, 1.3f).Mark(Marks.Lotus, 50, 50, 0.5f, 0xfff0b0)),
        Emblem("ifcommon/com_diamond", a => { a.Gem([new(24, 12), new(76, 12), new(98, 40), new(50, 96), new(2, 40)], 0.5f, 0x58d0f8, 2.4f); }),
        Emblem("ifcommon/com_guildmark_a",
            a => a.Put(Marks.Shield, Dye(0xc02830).Edged(Gold, 7), 50, 50, 0.98f).Mark(Marks.Swords, 50, 46, 0.46f, 0xfff0c0)),
        Emblem("ifcommon/com_guildmark_b", a => a.Put(Marks.Flag, Dye(0x2c78c8), 50, 50, 0.98f).Mark(Marks.Star, 56, 32, 0.3f, 0xffe080)),
        Emblem("ifcommon/com_guildmark_c",
            a => a.Solid(Poly(Corners(50, 50, 6, 48, 48)), Dye(0x389850).Edged(Steel, 7), Edge.Round, 5, 1.3f).Mark(Marks.Paw, 50, 50, 0.5f)),
        Emblem("ifcommon/com_guildmark_d", a => a.Put(Marks.Sun, Dye(0xe0a020), 50, 50, 1).Mark(Marks.Wing, 50, 50, 0.42f)),
        Emblem("ifcommon/com_itemsign", a => a.Solid(Poly(new(2, 2), new(90, 2), new(2, 90)), Steel, Edge.Round, 6, 1.3f)),
        Emblem("ifcommon/com_itemsign_plus", a => a.Put(Marks.Cross, Dye(0x58e060), 50, 50, 0.96f)),
        Emblem("ifcommon/com_itemsign_magic",
            a => a.Put(Marks.Spark, Dye(0x60b0ff), 50, 50, 1, 0, Edge.Ridge).Put(Marks.Spark, White, 50, 50, 0.5f, 45, Edge.Ridge)),
        Emblem("ifcommon/com_itemsign_rare", a => a.Put(Marks.Star, Dye(0xf0a0ff), 50, 50, 0.98f, 0, Edge.Ridge).Bead(50, 54, 9, 0xc030f0, Gold)),
        Emblem("guild/gil_mark01", a => a.Put(Marks.Crowd, Dye(0x4888d0), 50, 50, 0.98f)),
        Emblem("guild/gil_blue_flag", a => a.Put(Marks.Flag, Dye(0x3068e0, 0.4f), 50, 50, 0.98f)),
        Emblem("guild/gil_arena_dragon_team", a =>
        {
            a.Solid(Disc(50, 50, 47), Dye(0x1c5ca8).Edged(Gold, 6), Edge.Round, 4, 1.3f);
            a.Solid(Stroke(4, 15, 3, 24, 74, 50, 80, 70, 62, 48, 48, 34, 34, 54, 20, 76, 28), Dye(0x58e0a0), Edge.Round, 5, 1.2f)
                .Fill(Disc(64, 23, 3), 0x10201c);
        }),
        Emblem("guild/gil_arena_tiger_team", a =>
        {
            a.Solid(Disc(50, 50, 47), Dye(0xa82c20).Edged(Gold, 6), Edge.Round, 4, 1.3f);
            a.Solid(Twin("M49.8 22 L64 22 L78 14 L78 36 L82 54 L70 74 L49.8 82 Z"), Dye(0xffa830, 0.4f), Edge.Puff, 11, 1.2f)
                .Engrave(Svg("M50 24 L50 38 M42 26 L44 36 M58 26 L56 36 M22 50 L34 54 M78 50 L66 54 M24 62 L34 62 M76 62 L66 62"), 4, 0.9f)
                .Fill(Disc(38, 48, 4), 0x180804).Fill(Disc(62, 48, 4), 0x180804).Fill(Svg("M44 62 L56 62 L50 70 Z"), 0x180804);
        }),
        Emblem("targetwindow/tw_gem_weak2 @TargetWindow/tw_gem_weak2", a => Jewel(a, 0x3080f0, 4)),
        Emblem("targetwindow/tw_gem_weak1 @TargetWindow/tw_gem_weak1", a => Jewel(a, 0x30c860, 6)),
        Emblem("targetwindow/tw_gem_normal @TargetWindow/tw_gem_normal", a => Jewel(a, 0xd8e0e8)),
        Emblem("targetwindow/tw_gem_strong1 @TargetWindow/tw_gem_strong1", a => Jewel(a, 0xf09020, 5)),
        Emblem("targetwindow/tw_gem_strong2 @TargetWindow/tw_gem_strong2", a => Jewel(a, 0xe02030, 3)),
        Emblem("targetwindow/tw_gem_npc @TargetWindow/tw_gem_npc", a => a.Solid(Disc(50, 50, 46), Dye(0xc8a8f0, 1), Edge.Puff, 16, 1.4f)),
        Emblem("targetwindow/tw_icon_normal @MobIcons/mob_icon_normal", a => Foe(a, 0)),
        Emblem("targetwindow/tw_icon_champion @MobIcons/mob_icon_champion", a => Foe(a, 1)),
        Emblem("targetwindow/tw_icon_giant @MobIcons/mob_icon_giant", a => Foe(a, 2)),
        Emblem("targetwindow/tw_icon_elite @MobIcons/mob_icon_elite", a => Foe(a, 3)),
        Emblem("targetwindow/tw_icon_titan @MobIcons/mob_icon_titan", a => Foe(a, 4)),
        Emblem("targetwindow/tw_icon_unique @MobIcons/mob_icon_unique", a => Foe(a, 5)),
        Emblem("@MobIcons/mob_icon_party", a =>
        {
            a.Placed(28, 58, 0, 0.6f, () => Foe(a, 0));
            a.Placed(72, 58, 0, 0.6f, () => Foe(a, 0));
            a.Placed(50, 44, 0, 0.78f, () => Foe(a, 1));
        }),
        Emblem("mall/mall_alchemy_icon", a => { Potions.Flask(a, 3, 0x38d080, Marks.Spark); }),
        Emblem("mall/mall_avatar_icon", a => Thing(a, "avatar_w_plain_dress")),
        Emblem("mall/mall_bundle_icon", a => a.Solid(Box(8, 34, 84, 62, 4), Dye(0xc83040, 0.4f), Edge.Round, 5, 1.3f).Solid(Box(3, 22, 94, 22, 4),
            Dye(0xe84858, 0.4f), Edge.Round, 5, 1.3f).Solid(Box(41, 20, 18, 76), Gold, Edge.Round, 4, 1).Put(Marks.Heart, Gold, 50, 13, 0.4f, 180)),
        Emblem("mall/mall_consum_icon", a => { Potions.Flask(a, 2, 0xe02828, Marks.Heart); }),
        Emblem("mall/mall_hot_icon",
            a => a.Put(Marks.Flame, Dye(0xff4818, 0.5f), 50, 50, 0.98f, 0, Edge.Puff, 11).Fill(Marks.Flame.At(51, 64, 0.5f), 0xffe060)),
        Emblem("mall/mall_pet_icon", a => a.Put(Marks.Paw, Dye(0xf0a048), 50, 48, 1)),
        Emblem("mall/mall_orim_icon", a => a.Put(Marks.Lotus, Dye(0x40d0d8), 50, 50, 0.96f)),
        Emblem("mall/mall_icon_limited", a => Tag(a, 0xa040e0, Marks.Hourglass)),
        Emblem("mall/mall_icon_new", a => Tag(a, 0x38b048, Marks.Star)),
        Emblem("mall/mall_icon_sale", a => Tag(a, 0xe83828, Marks.Down)),
        Emblem("party/pt_association", a => a.Put(Marks.Chain, Gold, 50, 50, 0.98f)),
        Emblem("party/pt_eachone", a => a.Put(Marks.Person, Dye(0x58a8e8), 50, 50, 0.96f)),
        Emblem("minimap/mm_sign_character", a => LookRight(a)),
        Emblem("minimap/mm_sign_monster", a => a.Solid(Disc(50, 50, 40), Dye(0xf03028, 1), Edge.Puff, 14, 2.4f)),
        Emblem("minimap/mm_sign_unique", a => a.Put(Marks.Skull, Dye(0xff4838), 50, 50, 0.98f)),
        Emblem("minimap/mm_sign_animal", a => a.Put(Marks.Paw, Dye(0xd8a060), 50, 48, 0.98f)),
        Emblem("minimap/mm_sign_party", a => a.Solid(Disc(50, 50, 40), Dye(0x38a8ff, 1), Edge.Puff, 14, 2.4f).Fill(Disc(50, 50, 14), 0xffffff)),
        Emblem("minimap/mm_sign_partyarrow", a => a.Put(Marks.Up, Dye(0x38a8ff), 50, 50, 0.98f)),
        Emblem("minimap/mm_sign_npc", a => a.Solid(Poly(new(50, 4), new(96, 50), new(50, 96), new(4, 50)), Dye(0x50e058, 1), Edge.Ridge, 6, 2)),
        Emblem("minimap/mm_sign_questnpc", a => a.Stroke(Marks.Star.At(50, 50, 0.84f), 0x201408, 16).Put(Marks.Star, Dye(0xffd020), 50, 50, 0.84f)),
        Emblem("worldmap/map/xy_ferry", a => a.Put(Marks.Ship, Dye(0x60b0e8), 50, 50, 0.98f)),
        Emblem("worldmap/map/xy_flyship",
            a => a.Put(Marks.Ship, Dye(0xd08048), 50, 62, 0.74f).Put(Marks.Wing, White, 74, 30, 0.5f).Put(Marks.Wing.Flipped(), White, 26, 30, 0.5f)),
        Emblem("worldmap/map/xy_gate", a => a.Put(Marks.Gate, Dye(0xb070f0), 50, 50, 0.98f).Glow(50, 76, 26, 0xe0b0ff)),
        Emblem("@AuthenticUi/xy_returnicon @AuthenticUi/xy_returnicon_0", a => ReturnFlag(a, 0xd82820, 9)),
        Emblem("@AuthenticUi/xy_returnicon_1", a => ReturnFlag(a, 0xd82820, -9)),
        Emblem("@AuthenticUi/xy_returnicon_focus", a => ReturnFlag(a, 0xff6038, 9)),
        Emblem("@AuthenticUi/xy_returnicon_press", a => ReturnFlag(a, 0x9c1c18, -9)),
        Emblem("@AuthenticUi/xy_returnicon_disable", a => ReturnFlag(a, 0x706c68, 9)),
        Emblem("worldmap/map/xy_npc", a => a.Put(Marks.Person, Dye(0x60d868), 50, 50, 0.98f)),
        Emblem("worldmap/wmap_sign_huntingpoint", a => a.Put(Marks.Swords, Dye(0xf06848), 50, 50, 1)),
        Emblem("worldmap/wmap_sign_location", a => a.Solid(Svg("M50 100 C30 68 12 54 12 36 C12 14 30 0 50 0 C70 0 88 14 88 36 C88 54 70 68 50 100 Z"),
            Dye(0xf04030), Edge.Round, 7, 1.4f).Solid(Disc(50, 36, 15), White, Edge.Round, 5, 1.2f)),
        Emblem("stall/stl_condition_icon_01", a => a.Solid(Disc(50, 50, 44), Dye(0x48e058, 1), Edge.Puff, 15, 2).Mark(Marks.Check, 50, 50, 0.5f)),
        Emblem("stall/stl_condition_icon_02", a => a.Solid(Disc(50, 50, 44), Dye(0xe84838, 1), Edge.Puff, 15, 2).Mark(Marks.Times, 50, 50, 0.46f)),
        Emblem("stall/stl_wnd_titleicon", a => Thing(a, "stall_booth_wood")),
        Emblem("@AuthenticUi/loading_port", a => a.Put(Marks.Anchor, Gold, 50, 50, 0.98f)),
    ];

    /// <summary>Red with a golden hem. The wave swings to the other side for the second picture.</summary>
    static Art ReturnFlag(Art a, uint dye, float wave) => a
        .Solid(Svg($"M20 8 C40 {8 - wave * 1.6f} 62 {8 + wave * 1.8f} 98 {10 - wave * 0.4f} L98 {58 - wave * 0.4f} "
            + $"C62 {58 + wave * 1.8f} 40 {58 - wave * 1.6f} 20 58 Z"), Dye(dye, 0.4f).Edged(Gold, 9), Edge.Round, 5, 2.4f)
        .Solid(Box(10, 2, 12, 97, 4), Gold, Edge.Round, 5, 2);

    static Art Country(Art a, bool china) =>
        china ? a.Solid(Disc(50, 50, 47), Dye(0xc02028).Edged(Gold, 7), Edge.Round, 4, 1.3f).Put(Marks.Gate, Gold, 50, 52, 0.5f)
        : a.Solid(Marks.Shield, Dye(0x2c58b0).Edged(Gold, 8), Edge.Round, 4, 1.3f).Put(Marks.Cross, Gold, 50, 44, 0.44f);

    static Art Jewel(Art a, uint colour, int corners = 8)
    {
        a.Gem(Corners(50, 50, corners, 47, 47, corners == 8 ? 22.5f : -90), 0.55f, colour, 2.4f);
        return a;
    }

    static Art Foe(Art a, int rank)
    {
        uint[] dyes = [0x70788a, 0x3898d8, 0x48b050, 0xe08820, 0xa040d0, 0xe02828];
        if (rank > 1) foreach (int s in new[] { -1, 1 })
            a.Solid(Stroke(14, 12, 1, 50 + s * 20, 26, 50 + s * 44, 18, 50 + s * (36 + rank), 6 - rank * 2), Bone, Edge.Round, 5, 1.3f);
        a.Solid(Twin("M49.8 14 C78 14 88 34 84 58 C80 84 62 96 49.8 98 Z"), Dye(dyes[rank]), Edge.Puff, 14, 1.3f);
        foreach (int s in new[] { -1, 1 })
            a.Fill(Poly(new(50 + s * 8, 56), new(50 + s * 32, 40), new(50 + s * 26, 60)), 0x0c0408).Fill(Disc(50 + s * 21, 52, 4), 0xffe860);
        a.Fill(Svg("M30 72 L70 72 L62 84 L38 84 Z"), 0x0c0408).Fill(Svg("M34 72 L42 72 L38 80 Z M58 72 L66 72 L62 80 Z"), 0xffffff);
        return rank is 3 or 5 ? a.Put(Marks.Crown, Gold, 50, 14, 0.42f) : rank == 4 ? a.Put(Marks.Spark, Gold, 50, 24, 0.36f) : a;
    }

    static Art Medal(Art a, int n, Material metal, SKPath sign)
    {
        a.Solid(Svg("M24 2 L44 2 L58 50 L40 54 Z"), Dye(0xc02830, 0.2f), Edge.Round, 3, 1.2f)
            .Solid(Svg("M76 2 L56 2 L42 50 L60 54 Z"), Dye(0x2858b0, 0.2f), Edge.Round, 3, 1.2f)
            .Solid(n > 2 ? Shapes.Star(50, 64, 6 + n, 34, 28) : Disc(50, 64, 32), metal, Edge.Round, 6, 1.3f);
        return a.Mark(sign, 50, 64, 0.36f, 0xfff8e0);
    }

    static void Tag(Art a, uint dye, SKPath sign) => a.Solid(Shapes.Star(50, 50, 12, 49, 40), Dye(dye), Edge.Round, 5, 1.4f).Mark(sign, 50, 50, 0.5f);

    /// <summary>Five honours, the best first, and five ranks, the best last.</summary>
    static IEnumerable<Icon> Ranks()
    {
        Material[] honours = [Dye(0xd060f0), Gold, Steel, Mat.Bronze, Mat.Iron], metals = [Mat.Bronze, Steel, Gold, Dye(0x58c8e8), Dye(0xd060f0)];
        SKPath[] signs = [Marks.Crown, Marks.Star, Marks.Shield, Marks.Wing, Marks.Leaf];
        for (int n = 1; n <= 5; n++)
        {
            int rank = n;
            var (honour, metal, sign) = (honours[n - 1], metals[n - 1], signs[n - 1]);
            yield return Emblem($"ifcommon/com_honor_level_{n}", a => Medal(a, 6 - rank, honour, sign));
            yield return Emblem($"ifcommon/com_ranking_icon_0{n}", a => a.Put(Marks.Crown, metal, 50, 24, 0.5f)
                .Solid(Twin("M49.8 36 L82 36 L82 76 L49.8 99 Z"), metal, Edge.Round, 6, 1.3f).Mark(Text.Outline(rank.ToString(), 92), 50, 64, 0.5f));
        }
    }

    public static IEnumerable<Icon> All => [.. Single, .. Ranks()];
}
