using static Artwork.Shapes;

namespace Artwork;

/// <summary>Flat white signs for round buttons and the chat.</summary>
static class LineGlyphs
{
    static Icon Of(string name, SKPath sign) => new("@MobileHud/" + name, Back.Glyph, 0, a => a.Solid(sign.At(50, 50, 0.9f), Mat.Bone));

    public static readonly Icon[] All =
    [
        Of("ic_joy_horse", Marks.Horse),
        Of("ic_plus", Marks.Cross),
        Of("ic_cycle_ring", Marks.Back),
        Of("ic_target", Ring(50, 50, 40, 31).And(Box(46, -2, 8, 30)).And(Box(46, 72, 8, 30)).And(Box(-2, 46, 30, 8)).And(Box(72, 46, 30, 8))
            .And(Disc(50, 50, 7))),
        Of("ic_gear", Marks.Gear),
        Of("ic_auto_monitor", Rim(4, 12, 92, 62, 8, 9).And(Svg("M38 30 L68 44 L38 58 Z")).And(Box(30, 82, 40, 9, 3))),
        Of("wep_fist", Marks.Fist),
        Of("wep_sword", Marks.Sword),
        Of("wep_blade", Marks.Sabre),
        Of("wep_spear", Marks.Pole),
        Of("wep_glavie", Marks.Glaive),
        Of("wep_bow", Marks.Bow),
        Of("wep_tsword", Marks.Greatsword),
        Of("wep_axe", Marks.Axe),
        Of("wep_darkstaff", Marks.Skullstaff),
        Of("wep_staff", Marks.Staff),
        Of("wep_xbow", Marks.Crossbow),
        Of("wep_dagger", Marks.Dirk),
        Of("wep_harp", Marks.Harp),
        Of("wep_rod", Marks.Rod),
        Of("chat_ic_all", Marks.Bubble),
        Of("chat_ic_party", Marks.Pair),
        Of("chat_ic_guild", Marks.Flag),
        Of("chat_ic_union", Marks.Chain),
        Of("chat_ic_academy", Marks.Book),
        Of("chat_ic_whisper", Marks.Person),
        Of("chat_ic_global", Marks.Globe),
        Of("chat_ic_eye", Marks.Eye),
        Of("chat_ic_resize", Marks.Right.At(70, 30, 0.56f, -45).And(Marks.Left.At(30, 70, 0.56f, -45))),
        Of("chat_ic_filter", Svg("M2 8 L98 8 L62 52 L62 96 L38 82 L38 52 Z")),
        Of("chat_ic_send", Svg("M2 46 L98 2 L66 98 L48 60 L80 22 L36 54 Z")),
        Of("chat_ic_loot", Marks.Bag),
        Of("chat_ic_battle", Marks.Swords),
        Of("chat_ic_status", Marks.Heart),
        Of("chat_ic_system", Marks.Alert),
    ];
}
