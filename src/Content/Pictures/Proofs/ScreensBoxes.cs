/*
 * Gathers unrelated boxes on one stage, 655 units high and about 1164 wide, so that their art can
 * be checked in a single picture. Each block sets its own origin and scale with At and then draws
 * in local units from its upper left corner. Blocks on the right are placed by taking their scaled
 * width and a margin of 26 from the stage width, so a change of size or scale must be made in both
 * places.
 */
namespace Artwork;

/// <summary>Boxes that no other screen shows.</summary>
static partial class Screens
{
    public static void Boxes(string file)
    {
        using var s = new Stage(W, H, 655);
        World(s, Places.Harbour, new(new(10, 5.6f, -4), new(18, 9, 60), 1), 0.3f);
        // Corner, edge and corner are 40 + 520 + 40 = 600 wide, hence the 300 taken from the
        // middle.
        s.At(s.Width / 2 - 300, 100 - 86, 1, () =>
        {
            s.Draw(Common + "com_notice_corner", 0, 0, 40, 30);
            s.Draw(Common + "com_notice_edge", 40, 0, 520, 30);
            s.At(600, 0, 1, () =>
            {
                // The negative scale mirrors about x 600, so the corner drawn at 0 to 40 lands on
                // 600 to 560. It has to stay inside this inner block, or the notice text would be
                // mirrored too.
                s.Canvas.Scale(-1, 1);
                s.Draw(Common + "com_notice_corner", 0, 0, 40, 30);
            });
            s.Text("★ Quái Vật Đặc Biệt [Hổ Trắng] (Cấp 45) đã xuất hiện tại Trường An! ★", 40, 0, 520, 30, 12, 0xfff4d2, 0.5f, true);
        });
        s.At(26, 60, 1.22f, () =>
        {
            s.Ground("b", 0, 0, 286, 288);
            s.Edge("interface/messagebox/msgbox_window_", 0, 0, 286, 288, 12);
            s.Text("Hồi sinh", 14, 11, 258, 20, 12, 0xffeb9e, 0.5f, true);
            s.Draw("interface/messagebox/msgbox_rebirth", 32, 34, 222, 78);
            s.Text("Nhân vật hiện đang bất tỉnh.", 16, 118, 254, 20, 11, 0xf2f0e6);
            s.Text("Hãy chọn phương thức hồi sinh.", 16, 137, 254, 18, 11, 0xe0ded1);
            s.Text("Điểm chỉ định: Trường An", 16, 155, 254, 16, 10, 0xf0d17a);
            string[] ways = ["Hồi sinh tại vị trí hiện tại", "Hồi sinh tại điểm chỉ định", "Đợi người khác giúp đỡ"];
            // The buttons are 30 high at steps of 34, at y 178, 212 and 246, so the last ends at
            // 276 inside the box of 288. The first alone uses the focused picture.
            for (int i = 0; i < 3; i++)
                Button(s, "interface/messagebox/msgbox_rebirth_button" + (i == 0 ? "_focus" : ""), ways[i], 27, 178 + 34 * i, 232, 30, 11);
        });
        s.At(s.Width - 26 - 440 * 0.8f, 60, 0.8f, () =>
        {
            // The f suffixes in the first tuple make tab and y floats for the whole array; the
            // integers in the second convert to fit. The cards are 152 high, so y 168 leaves a gap
            // of 16.
            foreach (var (card, tab, y, name, words) in new[]
                { ("china", 318f, 0f, "Trung Hoa", "Chủng tộc Trung Hoa mạnh về võ học độc lập và nội công thâm hậu."),
                ("europe", 250, 168, "Châu Âu", "Chủng tộc Châu Âu chuyên biệt theo vai trò tổ đội và ma pháp.") })
            {
                s.Draw(Out + card, 0, y, 440, 152);
                s.Box(20, y + 47, 399, 88, 0x050506, 0.6f);
                s.Text(name, tab, y + 8, 92, 17, 11, 0x140a03, 0.5f, true, 0);
                s.Text(words, 24, y + 52, 391, 14, 11, 0xfaf5e8, 0);
            }
        });
        // Scaled by 0.61 the box is about 232 wide and ends near x 774, just before the race cards
        // begin near 786.
        s.At(s.Width / 2 - 40, 120, 0.61f, () =>
        {
            s.Draw(Out + "warning_delete", 0, 0, 380, 200);
            s.Text("Thoát trò chơi", 16, 12, 348, 28, 15, 0xffd973, 0.5f, true);
            s.Text("Bạn có muốn thoát Con Đường Lam Vũ không?", 22, 48, 336, 86, 13, 0xffffff);
            Button(s, Common + "com_button_focus", "Đồng ý", 80, 144, 96, 36, 13);
            Button(s, Common + "com_button", "Hủy", 204, 144, 96, 36, 13);
        });
        s.At(s.Width / 2 - 20, 330, 1.2f, () =>
        {
            const string sign = "interface/stall/stl_wnd_";
            // The ground goes first, then the rim is pieced together over it: 5-unit corners with
            // strips of 18 and 218 filling the lengths between them.
            s.Box(0, 0, 228, 28, 0x6b1419, 0.9f);
            s.Draw(sign + "title_left_side", 0, 5, 3, 18);
            s.Draw(sign + "title_right_side", 225, 5, 3, 18);
            // These two pictures are stretched as the upper and the lower edge, although their
            // names speak of sides and corners.
            s.Draw(sign + "sidel_corner", 5, 0, 218, 2);
            s.Draw(sign + "sider_corner", 5, 26, 218, 2);
            s.Draw(sign + "title_left_up", 0, 0, 5, 5);
            s.Draw(sign + "title_right_up", 223, 0, 5, 5);
            s.Draw(sign + "title_left_down", 0, 23, 5, 5);
            s.Draw(sign + "title_right_down", 223, 23, 5, 5);
            s.Text("Gian hàng của Lý Tam", 22, 0, 198, 28, 10.5f, 0xfff09e, 0.5f, true);
            s.Draw("interface/chat/chatwindow_small_side", 20, 44, 8, 28);
            s.Draw("interface/chat/chatwindow_small_middle", 28, 44, 160, 28);
            // One side picture serves both ends of the bubble: mirrored about x 196 it covers 188
            // to 196, where the middle piece stops.
            s.At(196, 44, 1, () =>
            {
                s.Canvas.Scale(-1, 1);
                s.Draw("interface/chat/chatwindow_small_side", 0, 0, 8, 28);
            });
            s.Text("Ghé xem nhé, hàng mới về!", 28, 44, 160, 28, 10, 0xffffff);
        });
        s.At(s.Width - 26 - 328, 345, 1, () =>
        {
            s.Draw(Out + "delete_time_window");
            s.Text("Việc xóa nhân vật đang được xử lý", 8, 10, 312, 18, 12, 0xffcc6b);
            s.Text("Còn 6 ngày 14 giờ 20 phút", 8, 32, 312, 22, 11, Cream);
            s.Draw(Out + "delete_time_gauge_up", 24, 63, 280, 8);
            // Drawn on the same rectangle as the picture before it, but filled only to 0.4, so the
            // rest of that one stays visible.
            s.Draw(Out + "delete_time_gauge", 24, 63, 280, 8, 0.4f);
        });
        s.At(s.Width - 26 - 510, 470, 1, () =>
        {
            s.Draw("interface/option/opt_volume2", 0, 0, 510, 24);
            // The track is 462 long in ten steps of 46.2. At step 6 the dark cover starts at 301.2
            // and hides the remaining 184.8.
            s.Box(24 + 46.2f * 6, 5, 462 - 46.2f * 6, 14, 0x080a0e, 0.78f);
            // The thumb moves by 44.8 a step rather than 46.2 to allow for its own width: at step
            // 10 it would span 472 to 487, about the end of the track at 486.
            s.Draw("interface/option/opt_volume2_thumb", 24 + 44.8f * 6, 3, 15, 18);
            s.Draw("interface/guide/gd_paper_02", 0, 40, 250, 120);
            s.Text("Hãy mang lá thư này đến", 14, 60, 222, 16, 12, 0x3a2410, 0, false, 0);
            s.Text("người gác cổng phía tây.", 14, 78, 222, 16, 12, 0x3a2410, 0, false, 0);
            for (int i = 0; i < 6; i++)
                s.Draw(new[] { "interface/pet/pet_slot_claw", "interface/alchemy/alcm_slot_closed", "interface/animal/am_ctrl_window_front",
                    "interface/alchemy/alcm_menu_button1", "interface/stall/stl_titlebutton", "interface/make/make_slot" }[i],
                    262 + i * 42, 40, 40, 40);
            for (int i = 0; i < 4; i++) { s.Draw($"interface/alchemy/alcm_tabbutton{i + 1}_{(i == 2 ? "on" : "off")}", 262 + i * 62, 92, 60, 25); }
            s.Draw("interface/party/pt_slot", 262, 124, 248, 34);
            s.Text("Đang chờ thành viên...", 272, 124, 200, 34, 11, Dim, 0);
        });
        s.Save(file);
    }
}
