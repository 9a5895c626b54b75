/*
 * Ties the picture names of the play screen to the code that draws them. Each row gives folders
 * and names, a size and a drawing: the methods of Hud for still pictures, those of Sparks for
 * sheets of frames, and now and then a shape drawn on the spot. The lambdas fix colours and
 * strengths, so one method serves many rows, as Pill does for buttons, input and switches.
 * Building the table draws nothing; a drawing runs only when its delegate is called.
 */
using static Artwork.Shapes;
using static Artwork.Ways;

namespace Artwork;

/// <summary>What lies over the world while playing.</summary>
static class HudRows
{
    /// <summary>
    /// In the Sheet rows the frame count equals the first two numbers multiplied, 4 * 6 = 24 for
    /// the sockets, so change them together. The burn row calls Sparks.Sheet itself: 8 * 64 = 512
    /// wide and 2 * 112 + 32 = 256 high must match the size stated before it, and its 12 frames
    /// leave the last four places black. The single flame goes through Clear, because it is laid
    /// over the picture and not added. The faraway veils are spread in from pairs: "_60" with 45
    /// gives a rim of 0.45 and a middle of 45 / 130, about 0.35.
    /// </summary>
    public static readonly Row[] All =
    [
        // masks, veils, glows
        Same("minimap/: mm_alpha party/: pt_face quickparty/: qpt_face @PmiOrig/: pmi_face", 96, 96, 0, Hud.Mask),
        Same("quickparty/: qpt_face_warning @PmiOrig/: pmi_face_warning", 48, 48, 0, (a, k) => Hud.Veil(a, k, 0xe01c10, 1, 0.1f)),
        Same("@PmiOrig/: pmi_jahwan_face", 48, 48, 0, (a, k) => Hud.Veil(a, k, 0xff8a20, 1, 0.12f)),
        .. new[] { ("", 35), ("_60", 45), ("_70", 55), ("_80", 65), ("_90", 78), ("_100", 90) }.Select(f =>
            Same($"quickparty/: qpt_face_faraway{f.Item1}", 48, 48, 0, (a, k) => Hud.Veil(a, k, 0x060a10, f.Item2 / 100f, f.Item2 / 130f))),
        Same("@PmiOrig/: pmi_jahwan_glow", 220, 80, 0, (a, k) => Fitted.Aura(a, k, 0xff7a18)),
        Same("@PmiOrig/: pmi_jahwan", 16, 16, 0, (a, k) => Hud.Orb(a, k, 0xff7a1c)),
        Same("icon/etc/: cos_outline_2 cos_outline_clean", 64, 83, 0, (a, k) => Hud.Outline(a, k, 0xffc040)),

        // under the thumbs
        Pixels("@MobileHud/: joy_outer", 256, 256, 0, Hud.Stick),
        Pixels("@MobileHud/: joy_knob", 128, 128, 0, Hud.StickKnob),
        Pixels("@MobileHud/: slot_ringed", 160, 160, 0, (a, k) => Hud.Seat(a, k, true)),
        Pixels("@MobileHud/: slot_plain", 128, 128, 0, (a, k) => Hud.Seat(a, k, false)),
        Pixels("@MobileHud/: berserk_cavity_hd mobile_hud/: berserk_orb_glass", 128, 128, 0, Hud.Cavity),
        Pixels("@MobileHud/: orb_crystal_gloss_hd mobile_hud/: berserk_orb_gloss", 128, 128, 0, Hud.Shine),
        Pixels("@MobileHud/: zuzazo_bezel_hd", 128, 128, 0, Hud.Bezel),
        Pixels("@MobileHud/: zuzazo_portrait_idle_hd mobile_hud/: zuzazo_demon_transform", 128, 128, 0, (a, k) => Hud.Demon(a, k, false)),
        Pixels("@MobileHud/: zuzazo_portrait_active_hd", 128, 128, 0, (a, k) => Hud.Demon(a, k, true)),
        new("mobile_hud/: berserk_orb_flame_a", 128, 128, 0, _ => Sparks.Clear(Sparks.Sheet(1, 1, 128, 128, 1, Sparks.Flame)) ) { PerUnit = 1 },
        Pixels("@MobileHud/: chat_glass_panel", 48, 48, 12, (a, k) => Hud.Glass(a, k, 7, 0.74f, 0x8a7446)),
        Pixels("@MobileHud/: {chat_popup_glass,qel_notice_feed_bar}", 48, 48, 12, (a, k) => Hud.Glass(a, k, 7, 0.94f, 0xb0925a)),
        Pixels("@MobileHud/: {chat_pill_on,chat_send_pill}", 40, 20, 9, (a, k) => Hud.Pill(a, k, 0xa87a34, 0x5c3a14, 0xf0cc84)),
        Pixels("@MobileHud/: chat_pill_off", 40, 20, 9, (a, k) => Hud.Pill(a, k, 0x26323f, 0x121a22, 0x4c5a68)),
        Pixels("@MobileHud/: chat_input_capsule", 40, 20, 9, (a, k) => Hud.Pill(a, k, 0x070a0e, 0x121922, 0x5c5440)),
        Pixels("@MobileHud/: chat_sw_track_on", 40, 20, 9, (a, k) => Hud.Pill(a, k, 0x1f7a48, 0x36b070, 0x9ae8b8)),
        Pixels("@MobileHud/: chat_sw_track_off", 40, 20, 9, (a, k) => Hud.Pill(a, k, 0x20262e, 0x3a444e, 0x6a7684)),
        Pixels("@MobileHud/: chat_sw_thumb", 32, 32, 0, (a, k) => a.Solid(Disc(16, 16, 13), Mat.Silver, Edge.Round, 5, 1)),

        // moving light, added to the picture
        Sheet("alchemy/: alcm_effect_prepare", 4, 4, 128, 128, 16, (a, t) => Sparks.Circle(a, t, 0xffa030, 1)),
        Sheet("alchemy/: alcm_effect_prepare_pre", 4, 4, 128, 128, 16, (a, t) => Sparks.Circle(a, t, 0x3a90ff, 0.6f)),
        Sheet("alchemy/: alcm_effect_stuff", 4, 4, 128, 128, 16, (a, t) => Sparks.Edge(a, t, 0x50b8ff)),
        Sheet("alchemy/: alcm_effect_success", 4, 4, 128, 128, 16, (a, t) => Sparks.Burst(a, t, 0xffb030, 0xffe8a0, 3)),
        Sheet("alchemy/: alcm_effect_fail_1", 4, 4, 128, 128, 16, (a, t) => Sparks.Break(a, t, 0xe02810, 4)),
        Sheet("alchemy/: alcm_socket_fx01", 4, 6, 128, 128, 24, (a, t) => Sparks.Burst(a, t, 0x3098ff, 0xc8f0ff, 9)),
        Sheet("alchemy/: alcm_socket_fx02", 4, 6, 128, 128, 24, (a, t) => Sparks.Break(a, t, 0xa030e0, 8)),
        Sheet("icon/item/etc/: icon_edge_rare", 8, 4, 128, 128, 32, (a, t) => Sparks.Edge(a, t, 0xffc050, 6)),
        new("@PmiOrig/: pmi_jahwan_burn", 512, 256, 0, _ => Sparks.Sheet(8, 2, 64, 112, 12, Sparks.Flame, 32) ) { PerUnit = 1 },
        Sheet("@PmiOrig/: pmi_hp_cha_effect_caution", 4, 2, 264, 40, 8, (a, t) => Sparks.Caution(a, t, 0xff3018)),
        Sheet("@PmiOrig/: pmi_mp_cha_effect_caution", 4, 2, 264, 40, 8, (a, t) => Sparks.Caution(a, t, 0x3080ff)),
    ];
}
