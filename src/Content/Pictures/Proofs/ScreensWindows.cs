/*
 * Paints two proof pictures, the inventory with the worn equipment and the options window, both
 * over the same town scene. Each method opens a Stage 655 units high, paints from back to front,
 * since later drawing covers earlier, and saves while the stage is still open. The contents of a
 * window are a lambda with coordinates of its own, whereas the tooltip is placed in the units of
 * the stage. Items, counts and settings are fixed sample data.
 */
namespace Artwork;

/// <summary>Windows over the world.</summary>
static partial class Screens
{
    public static void Inventory(string file)
    {
        using var s = new Stage(W, H, 655);
        World(s, Places.Town with { Weather = Day }, Street);
        Play(s, false);
        // This veil darkens everything painted so far by a quarter; the window comes after it and
        // keeps its full brightness.
        s.Box(0, 0, s.Width, s.Height, 0x05070c, 0.25f);
        Centred(s, 522, 384, () => Window(s, "Hành trang & Trang bị (I)", 522, 384, () =>
        {
            for (int i = 0; i < 3; i++)
            {
                // One tab for each state: 0 is chosen, 2 is disabled, 1 is idle. The text colour
                // follows the same choice, so change both together.
                s.Draw(Common + (i == 0 ? "com_tab_on" : i == 2 ? "com_tab_disable" : "com_tab_off"), 6 + i * 76, 2, 74, 25);
                s.Text($"Trang {i + 1}", 6 + i * 76, 2, 74, 25, 10, i == 0 ? 0xffffffu : i == 2 ? 0x707880u : 0xc0c8d0u, 0.5f, true);
            }
            s.Ground("d", 2, 26, 236, 438);
            s.Edge("interface/inventory/int_window_", 2, 26, 236, 438, 11);
            // The position in this list is the slot number, and the counts below rely on it. An
            // item put in the middle moves all later ones, whose counts must then be renumbered.
            string[] bag =
            [
                "item/china/sword_08", "item/china/blade_05", "item/china/bow_06", "item/china/spear_07", "item/china/shield_07",
                "item/china/heavy_ha_06", "item/china/heavy_ba_05", "item/china/heavy_fa_06", "item/china/clothes_ba_07",
                "item/china/necklace_07", "item/china/ring_08", "item/etc/magicstone_luck_05", "item/etc/hp_potion_05", "item/etc/hp_potion_03",
                "item/etc/mp_potion_03", "item/etc/mp_potion_02", "item/etc/reinforce_recipe_weapon_b", "item/etc/prob_up_a_05",
                "item/etc/scroll_return_01", "item/etc/etc_redbook", "item/etc/trade_ch_01", "item/etc/cos_p_wolf_01", "item/etc/cos_c_horse1",
                "item/etc/all_potion_05"
            ];
            // The keys are positions in bag: 12 is hp_potion_05, which therefore shows 86. A slot
            // without a key shows no number.
            var count = new Dictionary<int, string>
            {
                [11] = "5", [12] = "86", [13] = "200", [14] = "120", [15] = "64", [16] = "3", [17] = "28", [18] = "7", [20] = "9", [23] = "12"
            };
            // There are 32 cells for 24 items, so the last two rows stay empty; the check against
            // bag.Length keeps the loop inside the list.
            for (int i = 0; i < 32; i++)
            {
                // Half the panel's width of 236 less half of four 46-unit cells centres the grid,
                // which runs from x = 28 to 212. The whole-number division i / 4 gives the row: i
                // = 5 lands at x = 74, y = 89.
                float x = 2 + 118 - 92 + i % 4 * 46, y = 26 + 17 + i / 4 * 46;
                // Four lattice pictures together cover two by two cells, picked by odd or even
                // column and row; i = 5 takes right_down.
                s.Draw($"{Common}lattice_window/com_lattice_{(i % 2 == 0 ? "left" : "right")}_{(i / 4 % 2 == 0 ? "up" : "down")}", x, y, 46, 46);
                if (i < bag.Length) s.Icon(bag[i], x + 4, y + 4, 38);
                if (count.TryGetValue(i, out var n)) s.Text(n, x + 4, y + 29, 37, 12, 11, 0xffffff, 1, true, 2);
            }
            s.Draw("interface/inventory/int_window_downbox", 4, 425, 232, 36);
            s.Ground("d", 244, 2, 252, 462);
            s.Edge("interface/equipment/equip_window_", 244, 2, 252, 462, 11);
            // The light is centred on the equipment panel, 244 + 252 / 2 = 370, and fades to
            // nothing 150 units out. It has to be drawn before the figure to stay behind it.
            using (var glow = new SKPaint
            {
                Shader =
                    SKShader.CreateRadialGradient(new(370, 190), 150, [Art.Colour(0x5a86a8, 0.55f), Art.Colour(0x5a86a8, 0)], SKShaderTileMode.Clamp)
            })
                s.Canvas.DrawRect(260, 16, 220, 420, glow);
            // The square of 400 units is broader than the panel, and 370 - 200 centres it on the
            // light. The slots lie within its span, so they must be drawn after it.
            using (var who = Sitters.Figure(Sitters.Hero(true, false, Humans.Kind.Cloth), 800, 800)) s.Put(who, 370 - 200, 16, 400, 400);
            // Places count from the panel's corner. Both columns keep 14 units from its sides: the
            // right one ends at 184 + 54 or 194 + 44, which is 238 of 252.
            var slots = new (string, string, float, float, float)[]
            {
                ("weapon", "china/sword_08", 14, 16, 54), ("shield", "china/shield_07", 184, 16, 54), ("helm", "china/clothes_ha_06", 14, 92, 44),
                ("mail", "china/clothes_ba_07", 14, 146, 44), ("gauntlet", "china/clothes_aa_06", 14, 200, 44), ("earring", "", 14, 254, 44),
                ("l_ring", "china/ring_08", 14, 308, 44),
                ("shoulderguard", "china/clothes_sa_06", 194, 92, 44), ("pants", "", 194, 146, 44), ("boots", "china/clothes_fa_07", 194, 200, 44),
                ("necklace", "china/necklace_07", 194, 254, 44), ("r_ring", "", 194, 308, 44),
            };
            foreach (var (slot, item, x, y, size) in slots)
            {
                s.Draw("interface/equipment/equip_slot_" + slot, 244 + x, 2 + y, size, size);
                // The two insets make icons of nearly one size: 38 units in the large slots, 36 in
                // the small ones.
                float inset = size > 48 ? 8 : 4;
                // An empty item name leaves just the picture of the slot.
                if (item != "") s.Icon("item/" + item, 244 + x + inset, 2 + y + inset, size - 2 * inset);
            }
        }));
        // Comes last so that it covers the window. Its place does not follow when the window is
        // moved or resized.
        Tip(s, 852, 206);
        s.Save(file);
    }

    /// <summary>The hover tooltip beside the shield.</summary>
    static void Tip(Stage s, float x, float y) => s.At(x, y, 1, () =>
    {
        var rows = new (string, uint)[] { ("Khiên · Bậc 8 · Trung Hoa", 0xa4acb6), ("Thủ vật lý  412.6 (+61%)", 0xf0f2f7),
            ("Thủ phép  698.2 (+44%)", 0xf0f2f7), ("Độ bền  118 / 118", 0xf0f2f7), ("Tỷ lệ đỡ  18 (+80%)", 0xf0f2f7), ("Thể lực +6", 0x78b8ff),
            ("Trí tuệ +5", 0x78b8ff), ("May mắn (3 lần)", 0x78b8ff), ("Cấp yêu cầu 64", 0xffdf80) };
        // The height grows with the rows: nine make 34 + 9 * 15.5 = 173.5. The last row starts at
        // 151 and ends at 165, which leaves 8.5 units for the frame.
        float w = 232, h = 34 + rows.Length * 15.5f;
        s.Box(0, 0, w, h, 0x081031, 0.87f);
        s.Edge("interface/frame/frame_tooltip_", 0, 0, w, h, 7);
        s.Text("Lam Vũ Thuẫn (+5)", 11, 9, w - 22, 14, 12, 0xffc850, 0, true);
        for (int i = 0; i < rows.Length; i++) s.Text(rows[i].Item1, 11, 27 + i * 15.5f, w - 22, 14, 11, rows[i].Item2, 0);
    });

    public static void Option(string file)
    {
        using var s = new Stage(W, H, 655);
        World(s, Places.Town with { Weather = Day }, Street);
        Play(s, false);
        s.Box(0, 0, s.Width, s.Height, 0x05070c, 0.25f);
        const string option = "interface/option/";
        // The three helpers draw from whatever origin the stage has when they are called, so the
        // same numbers land elsewhere outside the At block below.
        void Sunken(float x, float y, float w, float h, string label)
        {
            s.Ground("b", x, y, w, h, 0.88f);
            s.Edge(option + "opt_inner_box_", x, y, w, h, 7);
            s.Text(label, x + 12, y, 150, h, 11, 0xf4ecd0, 0, true);
        }
        void Choice(float x, float y, float w, string text)
        {
            s.Ground("e", x, y, w, 20);
            s.Border(x, y, w, 20, 0x6b6b66, 0.92f);
            s.Text(text, x + 6, y, w - 22, 20, 10, Pale, 0);
            s.Draw(Common + "com_qst_downarrow_button", x + w - 18, y + 2, 16, 16);
        }
        void Tick(float x, float y, bool on, string text)
        {
            s.Draw(Common + (on ? "com_checkbutton_on" : "com_checkbutton_off"), x, y, 18, 18);
            s.Text(text, x + 24, y, 150, 18, 10.5f, Pale, 0);
        }
        Centred(s, 700, 370, () => Window(s, "Tùy chọn", 700, 370, () =>
        {
            string[] tabs = ["Đồ họa", "Âm thanh", "Phím tắt", "Cài đặt"];
            for (int i = 0; i < 4; i++)
            {
                s.Draw(option + (i == 0 ? "opt_long_tab_on" : "opt_long_tab_off"), 18 + 125 * i, 4, 120, 24);
                s.Text(tabs[i], 18 + 125 * i, 4, 120, 24, 11, i == 0 ? 0xfff8ccu : 0xc2c8d2u, 0.5f, i == 0);
            }
            s.Ground("b", 0, 28, 676, 386);
            s.Edge("interface/inventory/int_window_", 0, 28, 676, 386, 11);
            // From here on y counts from the top of the panel: 14 below is 42 in the window.
            s.At(0, 28, 1, () =>
            {
                Sunken(12, 14, 324, 32, "Độ phân giải");
                Choice(172, 20, 154, "1920 x 1080 (Full HD)");
                Sunken(340, 14, 324, 32, "Độ sáng");
                Choice(500, 20, 154, "Bình thường");
                Sunken(12, 50, 652, 32, "Chế độ màn hình");
                // Controls are centred in their 32-unit row by hand: (32 - 18) / 2 = 7 for a tick,
                // 6 for a Choice 20 units high. A row that moves must take its controls along. One
                // tick in each row is on, which only these arguments ensure.
                Tick(174, 57, false, "Toàn màn hình");
                Tick(340, 57, true, "Chế độ cửa sổ");
                Sunken(12, 86, 652, 32, "Góc nhìn");
                Tick(174, 93, true, "Góc nhìn tự do");
                Tick(340, 93, false, "Góc nhìn thứ 3");
                Tick(496, 93, false, "Góc nhìn cố định");
                for (int i = 0; i < 2; i++)
                {
                    s.Draw(option + (i == 0 ? "opt_video_tab_long01_on" : "opt_video_tab_long01_off"), 12 + 230 * i, 126, 224, 26);
                    s.Text($"Đồ họa {i + 1}", 12 + 230 * i, 126, 224, 26, 10.5f, i == 0 ? 0xfff8ccu : 0xc2c8d2u, 0.5f, i == 0);
                }
                s.Ground("b", 12, 152, 652, 220, 0.92f);
                s.Edge("interface/inventory/int_window_", 12, 152, 652, 220, 11);
                var rows = new[] { ("Chất lượng đồ họa", "Cao"), ("Tầm nhìn tổng", "Rộng"), ("Tầm nhìn nhân vật", "Trung bình"),
                    ("Tầm nhìn khung cảnh", "Trung bình"), ("Chi tiết đổ bóng", "Cao"), ("Chất lượng hiệu ứng", "Cao"),
                    ("Hiển thị hiệu ứng", "Hiện tất cả"), ("Chi tiết mặt nước", "Cao"), ("Hiệu ứng ánh sáng", "Bật"), ("Hiệu ứng Bloom", "Bật") };
                for (int j = 0; j < rows.Length; j++)
                {
                    // Even entries go left and odd ones right, while j / 2 drops the remainder to
                    // give the line: j = 7 lands at x = 342, y = 268. Ten entries fill five lines
                    // and end at 330, inside the panel that reaches down to 372.
                    float x = 12 + (j % 2 == 0 ? 12 : 330), y = 152 + 14 + 34 * (j / 2);
                    s.Draw(option + "opt_key2_long", x, y, 310, 28);
                    s.Text(rows[j].Item1, x + 10, y, 142, 28, 10, 0xf4ecd0, 0);
                    Choice(x + 156, y + 4, 146, rows[j].Item2);
                }
            });
        }));
        s.Save(file);
    }
}
