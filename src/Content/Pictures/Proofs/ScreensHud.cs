/*
 * Draws the playing view: a town street, names over the heads in it, and the controls and readouts
 * that surround the player. Hud paints the scene and the names, then calls Play, which lays out
 * each group of controls in stage units, 655 high. Groups hang from the nearest edge or from the
 * middle through s.Width and s.Height, so they keep their margins if the stage changes size. The
 * values are fixed samples, and a number shown as text often has a matching fill share elsewhere
 * that must be kept in step with it.
 */
namespace Artwork;

/// <summary>What lies around the player.</summary>
static partial class Screens
{
    /// <summary>
    /// Hud puts this weather on a copy of Places.Town made by a with expression.
    /// </summary>
    static readonly Weather Day = new(new(-0.55f, 0.62f, -0.5f), 0xffecc8, 0x4a86cc, 0xcfe0ee, 0x56688a, 0xb8ccdc)
    {
        Strength = 1.9f, Density = 0.004f, Dust = 0.08f, Cloud = 0.5f, Ranges = 0, Water = 0, Seed = 5
    };

    /// <summary>
    /// The scene and the projection of the names both use this eye; with two different eyes the
    /// names would drift off the heads.
    /// </summary>
    static readonly Eye Street = new(new(-2.4f, 4.3f, -7.4f), new(-1.6f, 1.1f, 7), 1.1f);

    public static void Hud(string file)
    {
        using var s = new Stage(W, H, 655);
        World(s, Places.Town with { Weather = Day }, Street);
        for (int i = 0; i < 16; i++)   // names over the nearest heads, where the scene put them
        {
            // Index 15 is the player, at a fixed spot. The others get their place from Noise.Hash
            // with salts 31 and 32: hashes of 0.8 and 0.25 give x 2.7 and z 9. These numbers must
            // agree with the way the scene places its people.
            Vector3 at = i == 15 ? new(-2.2f, 2.2f, 0.2f) : new((Noise.Hash(i, 31) - 0.5f) * 9, 2.15f, 1 + 32 * Noise.Hash(i, 32));
            // And binds tighter than or, so the distance limit holds for all sixteen, while the
            // player is exempt from the test on x. That test drops the band from 0.6 to 3.4: the x
            // of 2.7 above is skipped.
            if (at.Z > 13 || i < 15 && MathF.Abs(at.X - 2) <= 1.4f) continue;
            // Passing the stage's own size gives the point in stage units, ready for Text. The
            // boxes are 160 wide and start 80 to the left, which centres them on the head.
            var p = Lens.Project(at, Street, s.Width, s.Height);
            if (i == 15) s.Text("Lữ Khách", p.X - 80, p.Y - 14, 160, 14, 11, 0xffffff, 0.5f, true, 2);
            else
            {
                // The remainder by 6 reuses the six names. Every third index gets a green name and
                // a second line above it, which marks a trader.
                s.Text(new[] { "Lý Tam", "Minh Nguyệt", "A Phúc", "Hắc Phong", "Tiểu Vũ", "Lão Trần" }[i % 6], p.X - 80, p.Y - 13, 160, 13, 10,
                    i % 3 == 0 ? 0x98f0a0u : 0xf0f0f0u, 0.5f, true, 2);
                if (i % 3 == 0) s.Text("Tạp hóa", p.X - 80, p.Y - 26, 160, 12, 9, Gold, 0.5f, false, 2);
            }
        }
        Play(s, true);
        s.Save(file);
    }

    /// <summary>
    /// With busy false the target plate and the casting bar are left out; the rest is the same. The
    /// lower strip is drawn last, so it covers anything that reaches the bottom edge.
    /// </summary>
    static void Play(Stage s, bool busy)
    {
        Player(s);
        Party(s);
        if (busy) Target(s);
        Map(s);
        Chat(s);
        Thumbs(s);
        if (busy)
            s.At(s.Width / 2 - 120, s.Height - 196 - 45, 1, () =>
            {
                s.Draw(Common + "com_casting_window");
                s.Draw(Common + "com_casting_gauge_return", 7.5f, 33.125f, 225, 6.875f, 0.62f);
                s.Text("Băng Tinh Trận", 4, 5, 204, 21, 11, 0xffffff, 0.5f, true);
                s.Draw(Common + "com_casting_cancel", 213, 4.4f, 25, 25);
            });
        // experience and measures along the lower edge
        s.Box(0, s.Height - 5, s.Width, 5, 0x060b08, 0.96f);
        // The share 0.436 is the 43.60% written in the readout below; both are literals and must
        // change together.
        s.Box(1, s.Height - 4.2f, s.Width * 0.436f, 3.4f, 0x24d64e);
        // Nine ticks split the bar into tenths. They come after the fill so that they show on the
        // filled part too.
        for (int i = 1; i < 10; i++) s.Box(s.Width * i / 10, s.Height - 4.4f, 1, 3.8f, 0x05100a);
        s.Box(8, s.Height - 28, 368, 20, 0x080a0e, 0.44f);
        // x is the left of the current readout: the dot sits at x + 3 and the text at x + 18. Each
        // step adds the text width and 18, giving 14, 124, 204 and 288.
        float x = 14;
        foreach (var (text, colour, wide) in new (string, uint, float)[]
            { ("KN 43.60%", 0xfff5ad, 92), ("24 ms", 0x80ffa6, 62), ("60 FPS", 0x9eebff, 66), ("14:32", 0xffeda9, 76) })
        {
            s.Box(x + 3, s.Height - 21, 7, 7, colour, 0.9f, 3.5f);
            s.Text(text, x + 18, s.Height - 28, wide, 20, 10, colour, 0, true);
            x += wide + 28 - 10;
        }
    }

    static void Player(Stage s) => s.At(6, 4, 1, () =>
    {
        s.Draw(Pmi + "pmi_window");
        Face(s, "ch_man1", 15, 7, 48);
        // Only the last three entries of each array are used, so the marks lie at (7, 43), (17,
        // 54) and (31, 60).
        for (int i = 2; i < 5; i++) s.Draw(Pmi + "pmi_jahwan", new[] { 7f, 4, 7, 17, 31 }[i], new[] { 13f, 28, 43, 54, 60 }[i], 8, 8);
        s.Draw(Pmi + "pmi_button", 41, 56, 20, 20);
        s.Draw(Pmi + "com_kindred_china", 56, 44, 19, 19);
        s.Text("Lữ Khách", 71, 3, 82, 16, 11, 0xffffff, 0, true);
        s.Draw(Pmi + "com_plus_button", 150, 3, 16, 16);
        s.Text("Lv.42", 163, 5, 42, 15, 10, 0xffd953, 1, true);
        // The fill shares are worked out from the texts over the bars: 6284 / 7310 is about 0.86
        // and 2046 / 3190 about 0.64.
        s.Draw(Pmi + "pmi_hp", 79, 25, 124, 12, 0.86f);
        s.Text("6284 / 7310", 79, 25, 124, 12, 9, 0xffffff, 0.5f, true);
        s.Draw(Pmi + "pmi_mp", 79, 41, 124, 12, 0.64f);
        s.Text("2046 / 3190", 79, 41, 124, 12, 9, 0xffffff, 0.5f, true);
        int i2 = 0;
        foreach (var (buff, time) in new[] { ("skill/china/cold_shield_a", "9p"), ("skill/china/lightning_gyeonggong_a", "48"),
            ("skill/china/water_heal_a", "12"), ("skill/china/fire_gigongta_a", "3:20") })
        {
            // The increment after use steps the icons by 25, at 212, 237, 262 and 287; at 22 wide
            // they leave gaps of 3.
            float bx = 212 + i2++ * 25;
            s.Icon(buff, bx, 6, 22);
            s.Text(time, bx, 28, 22, 8, 8, Pale);
        }
    });

    /// <summary>A portrait in a round hole.</summary>
    static void Face(Stage s, string who, float x, float y, float size)
    {
        // Save and Restore keep the round clip to the portrait; without them all later drawing
        // would be cut to the same disc.
        s.Canvas.Save();
        s.Canvas.ClipPath(Shapes.Disc(x + size / 2, y + size / 2, size / 2), antialias: true);
        // The portrait is 12% larger than the hole and starts 6% to the left and 4% above, so it
        // overlaps the rim on all sides and leaves no gap. For size 48 it is 53.76 wide.
        s.Draw("interface/character/char_" + who, x - size * 0.06f, y - size * 0.04f, size * 1.12f, size * 1.12f);
        s.Canvas.Restore();
    }

    static void Party(Stage s) => s.At(6, 85, 0.84f, () =>
    {
        s.Box(2, 0, 124, 19, 0x0f1217, 0.86f);
        s.Border(2, 0, 124, 19, 0x8f804d, 0.86f);
        s.Draw(Common + "quickparty_move_lock", 4, 2, 15, 15);
        s.Text("Tổ đội (3)", 34, 0, 90, 19, 10, Gold, 0, true);
        string[] names = ["Minh Nguyệt", "Hắc Phong"];
        for (int i = 0; i < 2; i++)
        {
            // The lambda captures variables, not values, and a for loop has a single i; the copy
            // gives each member's block an index that does not move on.
            int k = i;
            s.At(3, 22 + 50 * i, 1, () =>
            {
                s.Draw("interface/quickparty/qpt_window");
                Face(s, k == 0 ? "ch_woman1" : "eu_man1", 4.75f, 4.75f, 26.5f);
                s.Box(2.5f, 34.5f, 31, 12.2f, 0x0f131a, 0.92f);
                s.Border(2.5f, 34.5f, 31, 12.2f, 0xa38a47, 0.85f);
                s.Text(k == 0 ? "41" : "44", 2.5f, 34.5f, 31, 12, 8, 0xffed9e, 0.5f, true);
                s.Text(names[k], 40, 3, 78, 14.5f, 9, 0xffffff, 0, true);
                s.Draw("interface/quickparty/qpt_hp", 39, 20.8f, 75, 4, k == 0 ? 0.92f : 0.48f);
                s.Draw("interface/quickparty/qpt_mp", 39, 26.2f, 75, 4, 0.7f);
            });
        }
    });

    static void Target(Stage s) => s.At(s.Width / 2 - 123.9f, 8, 1, () =>
    {
        s.Draw("QEL/TargetWindow/tw_special_2009", 0, 0, 247.8f, 81.9f);
        s.Draw("QEL/TargetWindow/tw_gem_strong1", 7.56f, 4.83f, 21.42f, 21.42f);
        s.Text("Hắc Y Đạo Tặc", 35.7f, 6.3f, 182.7f, 20, 11, 0xffb070, 0.5f, true);
        s.Draw(Common + "com_windowclose", 226.3f, 9, 16.8f, 16.8f);
        s.Draw("QEL/TargetWindow/tw_hp_208", 14.7f, 38.85f, 218.4f, 4.2f, 0.58f);
        s.Text("Lv 44", 36, 56.7f, 48, 17, 10, 0xffffff, 0, true);
        s.Text("★ Tinh Anh", 100, 56.7f, 92, 17, 10.5f, 0xffcf60, 0.5f, true);
        int i = 0;
        // The icons start at y 86, just under the plate's lower edge at 81.9, and step by 27.
        foreach (var debuff in new[] { "stateodd/s_freeze_icon", "stateodd/s_poisoning_icon", "stateodd/s_stun_icon" })
            s.Icon(debuff, 8.4f + i++ * 27, 86, 24);
    });

    static void Map(Stage s)
    {
        s.At(s.Width - 132, 4, 1, () =>
        {
            // The town goes down before the window so that the window's frame lies over its edge.
            // Town hands over a new bitmap, which this using releases.
            using (var town = Town()) s.Put(town, 9.9f, 50.4f, 94.5f, 94.5f);
            s.Draw("interface/minimap/mm_window");
            s.Text("Trường An", 8.1f, 4.5f, 98.1f, 17.1f, 11, 0xffe08a, 0.5f, true);
            s.Text("X 168  Y 92", 4.5f, 23.4f, 105.3f, 14.4f, 10, 0xebf5ff, 0.5f, true);
            s.Draw("interface/minimap/mm_map_button", 86.85f, 40.05f, 26.1f, 26.1f);
            s.Draw("interface/minimap/mm_zoomin", 95.85f, 121.95f, 18.9f, 18.9f);
            s.Draw("interface/minimap/mm_zoomout", 80.55f, 136.35f, 18.9f, 18.9f);
        });
        int i = 0;
        // The left edges are 148, 112, 76 and 40 units from the right side of the stage, so the
        // last icon, 30 wide, leaves a margin of 10.
        foreach (var item in new[] { "etc/letteralarm_1", "etc/icon_trade_timer", "cos/cos_p_wolf_01", "etc/qstinfoic_1" })
            s.Icon(item, s.Width - 150 + 2 + 36 * i++, 173, 30);
        int k = 0;
        foreach (var (icon, label) in new[] { ("underbar/ub_new_character", "Nhân vật"), ("underbar/ub_new_inventory", "Túi đồ"),
            ("underbar/ub_new_skill", "Kỹ năng"), ("underbar/ub_menu_button", "Menu") })
        {
            // k counts up while the factor falls from 3 to 0, so the entries run from left to
            // right. The last box ends 140 from the right side, clear of the map, which starts at
            // 132.
            float x = s.Width - 140 - 63 * (3 - k++) - 60;
            s.Icon(icon, x + 10, 8, 40);
            s.Text(label, x, 50, 60, 10, 10, 0xfcfaf0, 0.5f, true, 2);
        }
    }

    /// <summary>
    /// Paints a round sample map in units of 100 x 100: ground, river and roads per point, then
    /// houses, markers and the player's arrow on top. The caller owns the result and must dispose
    /// of it.
    /// </summary>
    static SKBitmap Town()
    {
        using var a = new Art(100, 100, 3);
        a.Canvas.ClipPath(Shapes.Disc(50, 50, 50), antialias: true);
        a.Paint((x, y) =>
        {
            // river is the distance from a winding centre line divided by 6, so values below 1 lie
            // in the water or on its bank. At y 0 the line is at x 22, and x 25 gives 0.5.
            float n = Noise.Fbm(x * 0.06f, y * 0.06f, 4, 91), river = MathF.Abs(x - 22 - 12 * MathF.Sin(y * 0.06f)) / 6;
            var c = Vector3.Lerp(new(0.26f, 0.34f, 0.20f), new(0.50f, 0.46f, 0.30f), n);
            // The colour passes from water to ground between 0.7 and 1, that is from 4.2 to 6
            // units off the centre line.
            if (river < 1) c = Vector3.Lerp(new(0.16f, 0.36f, 0.50f), c, Step(0.7f, 1, river));
            // The road test is made last and replaces the colour found so far, so both roads run
            // over the river. They cross at (56, 54).
            return new(MathF.Abs(x - 56) < 4.4f || MathF.Abs(y - 54) < 3.6f ? new Vector3(0.66f, 0.58f, 0.44f) * (0.85f + 0.3f * n) : c, 1);
        });
        for (int i = 0; i < 42; i++)
        {
            // Seven columns by six rows. In i / 7 * 16.5f the whole-number division comes first
            // and gives the row: i = 9 is column 2, row 1, at (55.2, 20.5).
            float x = 34 + i % 7 * 10.6f, y = 4 + i / 7 * 16.5f, w = 6 + 2.5f * Noise.Hash(i, 1), h = 7 + 4 * Noise.Hash(i, 2);
            // A house is kept only if its centre is clear of both roads. The one at x 55.2, 6
            // wide, has its centre at 58.2, only 2.2 from the road, and is left out.
            if (MathF.Abs(x + w / 2 - 56) > 8.5f && MathF.Abs(y + h / 2 - 54) > 9)
                a.Solid(Shapes.Box(x, y, w, h, 0.6f), Mat.Dyed(Noise.Hash(i, 3) > 0.4f ? 0x5a6a70u : 0x8a5a44, 0.1f), Edge.Ridge, 3, 0.6f);
        }
        // The dark disc goes first and is 0.7 larger in radius, which leaves a rim around each
        // marker.
        foreach (var (x, y, tone) in new (float, float, uint)[] { (70, 36, 0xff4030), (80, 62, 0xff4030), (42, 66, 0x50a0ff), (58, 28, 0xffe040) })
            a.Fill(Shapes.Disc(x, y, 2.6f), 0x000000, 0.8f).Fill(Shapes.Disc(x, y, 1.9f), tone);
        // The fill covers the inner half of the stroke, so about 7 of its 14 units remain as an
        // outline. The arrow stands on the crossing.
        a.Placed(56, 54, 20, 0.13f, () => a.Stroke(Shapes.Poly(new(50, 0), new(90, 96), new(50, 74), new(10, 96)), 0x000000, 14)
            .Fill(Shapes.Poly(new(50, 0), new(90, 96), new(50, 74), new(10, 96)), 0xfff0c0));
        // The using releases a on return, and the copy is what outlives it.
        return a.Bitmap.Copy();
    }

    static void Chat(Stage s)
    {
        const float w = 368, h = 108;   // the smallest of its three sizes
        s.At(s.Width / 2 - 26 - w / 2, s.Height - 14 - h, 1, () =>
        {
            s.Draw(Pad + "chat_glass_panel", 0, 0, w, h, 1, 0.92f);
            // The colour of the first entry is not read, since the selected tab gets its own
            // colour in the loop.
            var tabs =
                new (string, uint)[] { ("Tất cả", 0xf5f5fa), ("Tổ đội", 0xa3e6ff), ("Bang", 0xffd18a), ("L.Minh", 0xe6b8ff), ("H.Viện", 0xaef5cc) };
            for (int i = 0; i < 5; i++)
            {
                s.Draw(Pad + (i == 0 ? "chat_pill_on" : "chat_pill_off"), 6 + 46 * i, 5, 44, 20);
                s.Text(tabs[i].Item1, 6 + 46 * i, 5, 44, 20, 9, i == 0 ? 0xfff5c7 : tabs[i].Item2, 0.5f, i == 0, 1);
            }
            for (int i = 0; i < 4; i++)
            {
                // These buttons are laid from right to left, at x 342, 320, 298 and 276, clear of
                // the last tab, which ends at 234. The 11-unit icon is inset by 4.5 to centre it
                // in the 20.
                s.Draw(Pad + "chat_pill_off", w - 6 - 20 - 22 * i, 5, 20, 20);
                s.Draw(Pad + "chat_ic_" + new[] { "eye", "resize", "filter", "all" }[i], w - 21.5f - 22 * i, 9.5f, 11, 11);
            }
            s.Box(8, 27, w - 16, 1, 0xdbc280, 0.22f);
            var lines = new (uint, string)[] { (0x78b8ff, "[Tổ đội] Hắc Phong: Kéo sói ra cổng nhé!"),
                (0xffc860u, "[Toàn cầu] Lão Trần: Bán kiếm cấp 8, giá rẻ!"), (0xfff0a0, "Bạn nhận được 1 x Ngọc Lam.") };
            // The lines start at y 31, 46 and 61; the last ends at 75, above the input row at 80.
            // A fourth would run into that row.
            for (int i = 0; i < 3; i++) s.Text(lines[i].Item2, 12, 31 + i * 15, w - 30, 14, 11, lines[i].Item1, 0, false, 1.2f);
            s.Draw(Pad + "chat_pill_off", 6, h - 28, 74, 23);
            s.Text("Chung", 23, h - 28, 55, 23, 9, 0xffffff, 0.5f, true, 1);
            // The capsule takes what is left between the channel button and the send button: 368 -
            // 6 - 84 - 34 = 244, ending at 328, with the send button at 332.
            s.Draw(Pad + "chat_input_capsule", 84, h - 28, w - 6 - 84 - 34, 23);
            s.Text("Nhấn Enter để trò chuyện...", 92, h - 28, 200, 23, 10, 0xadb8c8, 0, false, 0);
            s.Draw(Pad + "chat_send_pill", w - 36, h - 28, 30, 23);
            s.Draw(Pad + "chat_ic_send", w - 27, h - 22.5f, 12, 12);
        });
    }

    /// <summary>Stick, quick slots and round buttons: centres counted from the lower right corner.</summary>
    static void Thumbs(Stage s)
    {
        s.Draw(Pad + "joy_outer", 32, s.Height - 34 - 162, 162, 162);
        // The knob shares its centre with the outer ring: 32 + 81 equals 80 + 33, and both centres
        // are 115 above the lower edge.
        s.Draw(Pad + "joy_knob", 32 + 48, s.Height - 34 - 114, 66, 66);
        void Round(float x, float y, float size, bool ringed, string icon = "", string glyph = "", string label = "", float wait = 0)
        {
            // x is added and so given as negative, while y is taken off and so given as positive:
            // (-58, 60) is 58 left of the corner and 60 above it.
            float cx = s.Width + x, cy = s.Height - y, r = size / 2;
            s.Draw(Pad + (ringed ? "slot_ringed" : "slot_plain"), cx - r, cy - r, size, size);
            if (icon != "")
            {
                s.Canvas.Save();
                // The clip is drawn in from the rim, 5 units if ringed and 3 if not, so the square
                // icon does not cover the ring. It also trims the shade below.
                s.Canvas.ClipPath(Shapes.Disc(cx, cy, r - (ringed ? 5 : 3)), antialias: true);
                s.Icon(icon, cx - r + 1, cy - r + 1, size - 2);
                if (wait > 0)
                {
                    using var dark = new SKPaint { Color = new SKColor(0, 0, 0, 184), IsAntialias = true };
                    using var b = new SKPathBuilder();
                    b.MoveTo(cx, cy);
                    // The shade is a sector that ends at the top. For wait 0.3 it starts at 162
                    // degrees and sweeps 108, to 270. Its radius is the full size, so the curved
                    // side falls outside the clip; false joins the arc to the centre by a line.
                    b.ArcTo(new SKRect(cx - size, cy - size, cx + size, cy + size), -90 + 360 * (1 - wait), 360 * wait, false);
                    b.Close();
                    s.Canvas.DrawPath(b.Detach(), dark);
                }
                s.Canvas.Restore();
            }
            if (glyph != "") s.Draw(Pad + glyph, cx - size * 0.23f, cy - size * 0.23f, size * 0.46f, size * 0.46f);
            // A waiting slot shows a count in place of its label. The cast drops the fraction:
            // 0.62 gives 12.4 and shows 12.
            if (wait > 0) s.Text(((int)(wait * 20)).ToString(), cx - r, cy - r, size, size, 15, 0xfff7cc, 0.5f, true, 2);
            else if (label != "") s.Text(label, cx - r, cy + r - 14, size - 3, 12, 11, 0xfff5bd, 1, true, 2);
        }
        string[] skills =
        [
            "skill/china/sword_chain_a", "skill/china/fire_gigongta_a", "skill/china/cold_gigongta_a", "skill/china/lightning_chundung_a",
            "skill/china/bow_special_a", "skill/china/cold_shield_a", "skill/china/lightning_gyeonggong_a", "skill/china/water_heal_a"
        ];
        string[] items = ["item/etc/hp_potion_05", "item/etc/mp_potion_03", "item/etc/scroll_return_01", "item/etc/reinforce_recipe_weapon_b"],
            counts = ["86", "120", "7", "3"];
        // Three rows of four, each row starting 14 further right. The first eight are ringed
        // skills and the last four are items with counts, so i - 8 indexes the items. Slot 5 is
        // row 1, column 1, at (-294, 100), and waits at 0.3.
        for (int i = 0; i < 12; i++)
            Round(new[] { -362f, -348, -334 }[i / 4] + 54 * (i % 4), new[] { 46f, 100, 154 }[i / 4], 50, i < 8, i < 8 ? skills[i] : items[i - 8], "",
                i < 8 ? "" : counts[i - 8], i == 2 ? 0.62f : i == 5 ? 0.3f : 0);
        // The fourth slot has an empty icon name, so Round draws its ring and the label alone.
        for (int i = 0; i < 4; i++)
            Round(-320 + 52 * i, 206, 46, true, new[] { "item/china/sword_08", "item/china/bow_06", "item/china/shield_07", "" }[i], "",
                i == 3 ? "F4" : "");
        Round(-142, 46, 50, false, "", "ic_cycle_ring");
        Round(-58, 60, 96, true, "", "wep_sword");
        Round(-131, 104, 50, false, "", "ic_target");
        Round(-114, 160, 50, false, "", "chat_ic_loot");
        Round(-52, 142, 52, false, "", "ic_joy_horse");
        Round(-52, 256, 48, false, "", "ic_auto_monitor");
        // The four layers share one square centred 52 left of and 200 above the corner; their
        // order matters, with the gloss over the portrait and the bezel over both.
        float zx = s.Width - 52 - 25, zy = s.Height - 200 - 25;
        s.Draw(Pad + "berserk_cavity_hd", zx, zy, 50, 50);
        s.Draw(Pad + "zuzazo_portrait_idle_hd", zx, zy, 50, 50);
        s.Draw(Pad + "orb_crystal_gloss_hd", zx, zy, 50, 50, 1, 0.5f);
        s.Draw(Pad + "zuzazo_bezel_hd", zx, zy, 50, 50);
    }
}
