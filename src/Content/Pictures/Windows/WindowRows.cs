using static Artwork.Shapes;
using static Artwork.Ways;

namespace Artwork;

/// <summary>What windows are made of.</summary>
static class WindowRows
{
    public static readonly Row[] All =
    [
        // frames and grounds
        Frame("equipment/: equip_window_# npc/: npc_conversation_window_# frame/: {mframe,frameg,frameg01}_wnd_#", Moulding.Grand),
        Frame("inventory/: int_window_# option/: opt_inner_box_# frame/: sframe_wnd_#", Moulding.Field),
        Frame("messagebox/: {msgbox,msgbox2}_window_# @AuthenticUi/: msgbox_window_#", Moulding.Heavy),
        Frame("frame/: frame_{msg,tooltip}_#", Moulding.Slim),
        Frame("ifcommon/: com_blacksquare_# ifcommon/lattice_window/: com_lattice_outline_#", Moulding.Line),
        Tile("ifcommon/bg_tile/: com_bg_tile_a", 0x1c2833, 2),
        Tile("ifcommon/bg_tile/: com_bg_tile_b", 0x18212b, 1, 0.12f),
        Tile("ifcommon/bg_tile/: com_bg_tile_c", 0x18212b, 0, 0.12f),
        Tile("ifcommon/bg_tile/: com_bg_tile_d", 0x172330, 0, 0.16f),
        Tile("ifcommon/bg_tile/: com_bg_tile_e", 0x0d1218, 3),
        Tile("ifcommon/: com_brown_tile", 0x2e2018, 0),
        new("ifcommon/lattice_window/: com_lattice_{left,right}_{up,down}", 46, 46, 0, k => Frames.Lattice(k.Part)) { Each = true },

        // rows and captions
        Same("quest/: qst_detailwindo", 120, 26, 10, (a, k) => Panels.Plaque(a, k, Common, Wine)),
        Bar("ifcommon/: com_bar01_mid quest/: qst_list_background skill/: skl_mastery_bar"),
        Bar("ifcommon/: com_bar02_mid quest/: qst_subwindow_title02 worldmap/: wmap_name_middle party/: pt_key", 0x2c4258, true),
        Bar("ifcommon/: com_bar01select_mid fort/: fort_selectbar recovery/: re_selectbar quest/: qst_subjectwindo_select", 0x86602a, true),
        Bar("quest/: qst_subwindow_title skill/: skl_mastery_subject make/: make_subject npc/: npc_mastery_namebox", Wine, true),
        Bar("worldmap/: wmap_wnd_bottom_frame", 0x1c2630),
        Gauge("quest/: qst_colorbar_green", 0x2fae52),
        Gauge("character/: chr_merchant_bar", 0x2f9ad0),
        Gauge("character/: chr_hunter_bar", 0xd08a28),
        Gauge("character/: chr_thief_bar", 0x9a3ab0),
        Same("exchange/: exc_sub_window_line", 64, 4, 0, (a, k) => Panels.Divider(a, k, Common, false)),
        Same("exchange/: ch_line", 8, 114, 0, (a, k) => Panels.Divider(a, k, Common)),
        Same("character/: chr_window_mid_mid01 chr_window_mid_mid02", 400, 12, 0, (a, k) => Panels.Divider(a, k, Common)),
        Same("chat/: chatwindow_{big,small}_side", 8, 28, 0, (a, k) => Bubble(a, 24)),
        Same("chat/: chatwindow_{big,small}_middle", 16, 28, 0, (a, k) =>
        {
            a.Canvas.Translate(-12, 0);
            Bubble(a, 48);
        }),

        // fields
        Field("messagebox/: msgbox_{itemwindow,iteminfo,quantity,blackbox,blackbox_03} mall/: mall_{item_wnd,back_wnd,find_wnd,charac_frame,"
            + "charac_textbox,blackbox01} party/: pt_{slot,slot_re,box,msg,no_party,progress_window} pet/: pt_{stat_window,messagebox,time,"
            + "figure} option/: opt_{video_control_box2,video_control_box3,key2_long,key_big} exchange/: exc_box skill/: skl_wnd_box inventory/: "
            + "int_window_downbox ifcommon/: com_redeem_window"),
        Field("character/: chr_{job_window,stat_window,stat_window02,window_mid_down} quest/: qst_{window,repay_window} guild/: gil_windo01 "
            + "make/: make_bg", 0x16202a),
        Field("party/: pt_slot_co mall/: mall_item_wnd_focus option/: opt_key_select", 0x4a3a1c),
        Field("alchemy/: alcm_menu_bg", 0x1e1630),
        Same("messagebox/: msgbox_stall_title pet/: pet_sp_frame party/: pt_guildname_{01,02}", 120, 26, 10,
            (a, k) => Panels.Plaque(a, k, Common, 0x2c4a66)),
        Same("guild/: gil_shape", 20, 24, 6, (a, k) => Panels.Bar(a, k, Common, 0x131b24)),   // a gap, no button
        Same("guide/: gd_paper_02", 96, 64, 10, Panels.Paper),
        Knob("character/: chr_stat_on", Glyphs.Plus, Green),
        Same("party/: pt_icon_frame", 36, 36, 6, (a, k) => Panels.Slot(a, k, Common with { Edge = Mat.Gold })),
        Same("pet/: {pt_block,pt_block02}", 42, 42, 4, (a, k) => Panels.Closed(a, k)),
        Same("messagebox/: msgbox_rebirth", 222, 78, 0, Fitted.Rebirth),
        Same("mainpopup/: main_systab main_systab_02", 48, 328, 0, Fitted.Rail),
        Same("animal/: am_ctrl_window_{front,middle,end}", 44, 44, 6, (a, k) => Panels.Slot(a, k, Common)),

        // slots
        Slot("ifcommon/: com_slot alchemy/: alcm_slot_open make/: {make_slot,make_stuff} skill/: skl_mastery_nothing"),
        Same("alchemy/: alcm_slot_closed skill/: skl_mastery_disable make/: make_stuff_disable", 40, 40, 4,
            (a, k) => Panels.Closed(a, k)),
        Same("skill/: skl_level_closed", 44, 22, 4, (a, k) => Panels.Closed(a, k)),
        Same("skill/: skl_level_tab", 18, 15, 4, (a, k) => Panels.Bar(a, k, Common, 0x86602a)),
        Knob("skill/: skl_level_max", Glyphs.Tick, Amber),
        Field("stall/: stl_slot_{01,02,03,04}", 0x16202a),
        Field("stall/: stl_slot_05", 0x0a0e13, 0.7f),
        Slot("pet/: pet_slot_claw", Marks.Claws),
        Slot("pet/: pet_slot_scale", Marks.Shield),
        Slot("pet/: pet_slot_saddle", Marks.Saddle),
        Slot("pet/: pet_slot_tatto", Marks.Flame),
        Slot("equipment/: equip_slot_weapon", Marks.Sword),
        Slot("equipment/: equip_slot_shield", Marks.Shield),
        Slot("equipment/: equip_slot_helm", Marks.Helmet),
        Slot("equipment/: equip_slot_shoulderguard", Marks.Pauldron),
        Slot("equipment/: equip_slot_mail", Marks.Mail),
        Slot("equipment/: {equip_slot_cloth,equip_slot_specialdress}", Marks.Gown),
        Slot("equipment/: equip_slot_gauntlet", Marks.Glove),
        Slot("equipment/: equip_slot_pants", Marks.Trousers),
        Slot("equipment/: equip_slot_boots", Marks.Boots),
        Slot("equipment/: equip_slot_earring", Marks.Earring),
        Slot("equipment/: equip_slot_necklace", Marks.Necklace),
        Slot("equipment/: equip_slot_{l_ring,r_ring}", Marks.Ringlet),
        Slot("equipment/: equip_slot_pandernt", Marks.Drop),
        Slot("equipment/: equip_slot_plag", Marks.Flag),
        Slot("equipment/: equip_slot_extraneous01", Marks.Wing),

        // frames made to measure
        Same("@PmiOrig/: pmi_window", 220, 76, 0, Fitted.Player),
        Same("quickparty/: qpt_window", 120, 42.5f, 0, Fitted.PartyMember),
        Same("quickparty/: qpt_grope_select", 126, 44, 0, Fitted.PartyPick),
        Same("animal/: {am_cos_window,am_window}", 44, 68, 0, Fitted.Companion),
        Same("minimap/: mm_window", 126, 165.6f, 0, Fitted.Minimap),
        Same("ifcommon/: com_casting_window", 240, 45, 0, Fitted.Cast),
        Same("targetwindow/: tw_type1 @TargetWindow/: tw_common_2009", 236, 51, 0, Fitted.Target),
        Same("targetwindow/: tw_type2 @TargetWindow/: tw_special_2009", 236, 78, 0, Fitted.Target),
        Same("loading/: loading_form", 1121, 64, 0, Fitted.Journey),
        Each("ifcommon/: com_notice_{corner,edge}", 40, 30, 0, (a, k) => Fitted.Ribbon(a, k, 0x6a2434)),
        Each("ifcommon/: com_warning_{corner,edge}", 40, 30, 0, (a, k) => Fitted.Ribbon(a, k, 0xa03018)),

        // the sign over a stall
        Each("stall/: stl_wnd_title_{left,right}_{up,down}", 5, 5, 0, (a, k) =>
        {
            a.Solid(Disc(2.5f, 2.5f, 2.3f), Mat.Gold, Edge.Round, 1.4f, 0.3f);
            a.Bead(2.5f, 2.5f, 0.8f, 0xb02420);
        }),
        Same("stall/: stl_wnd_title_{left,right}_side", 3, 16, 0, (a, k) => a.Fill(Box(0, 0, 3, 16), Bevel(3, false))),
        Same("stall/: stl_wnd_{sidel,sider}_corner", 16, 2, 0, (a, k) => a.Fill(Box(0, 0, 16, 2), Bevel(2, true))),
    ];

    /// <summary>A speech bubble or its middle.</summary>
    static void Bubble(Art a, float w)
    {
        using var body = Box(1.5f, 1, w - 3, 26, 6);
        a.Fill(body, Craft.Down(0, 28, 0x202c38, 0x0c1218)).Stroke(body, 0xc8a468, 1, 0.9f);
    }

    /// <summary>A gold bar that changes across its width only.</summary>
    static SKShader Bevel(float size, bool down) => SKShader.CreateLinearGradient(new(0, 0), down ? new(0, size) : new(size, 0),
        [Art.Colour(0x3c2408), Art.Colour(0xfff0b8), Art.Colour(0xb8781c), Art.Colour(0x3c1c04)], SKShaderTileMode.Clamp);
}
