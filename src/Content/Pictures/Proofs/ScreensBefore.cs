/*
 * Draws the screens that come before play, each on a Stage measured as 1920 x 1080 units, whatever
 * the pixel size of the result. Login and Create paint a scene first, then the fixed art, then
 * panels placed with At; Travel starts from a finished picture instead. Create serves both peoples
 * through its west flag, which picks art suffix, scene, figure, labels and panel size together.
 * Save comes last, once everything is on the stage.
 */
namespace Artwork;

/// <summary>Before the world: login, a new character, the journey.</summary>
static partial class Screens
{
    public static void Login(string file)
    {
        using var s = new Stage(W, H, 1080);
        World(s, Places.Mountain, new(new(-6, 8.5f, -17), new(-13.5f, 18.5f, 44), 0.95f));
        s.Draw(Out + "text-connect", 47, 104, 243, 48);
        // The offsets are half the logo's size, which centres it on (960, 372), 168 above the
        // middle of the screen.
        s.Draw(Out + "logo", 960 - 309.9f, 540 - 168 - 104.9f, 619.76f, 209.84f);
        // Half of 420.48 x 204.4 is taken off, so the panel is centred on (960, 596). The two
        // buttons at y 219 hang below its lower edge.
        s.At(960 - 210.24f, 540 + 56 - 102.2f, 1, () =>
        {
            s.Draw(Out + "login_window_europe", 0, 0, 420.48f, 204.4f);
            float[] rows = [45.26f, 86.14f, 127.02f];
            string[] labels = ["Tài khoản", "Mật khẩu", "Máy chủ"];
            for (int i = 0; i < 3; i++) s.Text(labels[i], 49.64f, rows[i], 102.2f, 30.66f, 18, 0xf2e6bf, 0, true);
            s.Text("lữ_khách", 164, 47.45f, 194, 27, 20, Pale, 0, false, 0);
            s.Text("••••••••", 164, 88.33f, 194, 27, 20, Pale, 0, false, 0);
            s.Text("Orvane", 164, 128.5f, 124, 27.7f, 19, 0xffeda3, 0, true);
            s.Draw(Out + "list_button", 295.65f, 124.83f, 70.08f, 35.04f);
            Button(s, Out + "button_europe_focus", "Kết nối", 76, 219, 128, 58, 20, 0xffffff);
            Button(s, Out + "button_europe", "Thoát", 216, 219, 128, 58, 20);
        });
        Button(s, Out + "button_europe", "VN • Tiếng Việt", 1920 - 36 - 178, 108, 178, 38, 13);
        s.Save(file);
    }

    public static void Create(string file, bool west)
    {
        // An empty suffix selects the plain pictures; the same suffix must exist for the bars, the
        // window and both buttons.
        string dress = west ? "_europe" : "";
        using var s = new Stage(W, H, 1080);
        if (west) World(s, Places.Harbour, new(new(8, 5.6f, -6), new(18, 10, 60), 1), 0.12f);
        else World(s, Places.Town, new(new(-0.6f, 2.6f, -5), new(0.6f, 7.4f, 42), 1.05f), 0.12f);
        // Both bars are 177 high and run 5 units past the edge of the screen, so 172 of each
        // shows: 0 to 172 above and 908 to 1080 below.
        s.Draw(Out + "redbar_up" + dress, 0, -5, 1920, 177);
        s.Draw(Out + "redbar_down" + dress, 0, 1080 - 172, 1920, 177);
        s.At(47, 104, 1.32f, () => s.Draw(Out + "text-custom"));
        // The square figure spans x 420 to 1500, centred on 960. It goes over the bars but under
        // the panels that follow.
        using (var who = Sitters.Figure(Sitters.Hero(!west, !west, west ? Humans.Kind.Heavy : Humans.Kind.Cloth), 1080, 1080, west ? -16 : 18))
            s.Put(who, 420, 0, 1080, 1080);
        s.At(72, 540 - 158 * 1.38f, 1.38f, () =>
        {
            s.Draw(Out + "customize_window" + dress);
            s.Text("Tên", 32, 35, 56, 16, 12, Cream, 0, true);
            s.Text(west ? "Alric" : "Tiểu Vũ", 97, 32, 130, 20, 12, 0xffffff, 0, false, 0);
            Button(s, Out + "overlap", "Kiểm tra", 156, 57, 75, 25, 10);
            s.Text("Giới tính", 32, 100, 56, 16, 11, Cream, 0, true);
            s.Draw(Out + (west ? "man_on" : "man_off"), 86, 94, 72, 28);
            s.Text("Nam", 110, 94, 44, 28, 11, Cream, 0.5f, true);
            s.Draw(Out + (west ? "woman_off" : "woman_on"), 164, 94, 72, 28);
            s.Text("Nữ", 168, 94, 40, 28, 11, Cream, 0.5f, true);
            // The last two rows swap places with west, while the slider values below stay with the
            // row position, not with the label.
            string[] rows = ["Ngoại hình", "Chiều cao", "Thể hình", west ? "Vũ khí" : "Trang phục", west ? "Trang phục" : "Vũ khí"];
            // Each value in at is a share of the knob's 80 units of travel: 0.25 puts its left
            // edge at 130. At 1 the knob would end at 206, just short of the right arrow at 208.
            float[] y = [131, 162, 193, 224, 255], at = [0.25f, 0.5f, 0.5f, 0.33f, 0.75f];
            for (int i = 0; i < 5; i++)
            {
                s.Text(rows[i], 32, y[i] + 5, 56, 16, 10, Cream, 0, true);
                s.Draw(Out + "arrow_left", 88, y[i] + 2, 20, 20);
                s.Draw(Out + "arrow_right", 208, y[i] + 2, 20, 20);
                s.Draw(Out + "slider", 110 + at[i] * 80, y[i], 16, 24);
            }
        });
        float ew = west ? 220 : 212, eh = west ? 236 : 180;
        // The right edge stays at 1902 and the middle at y 504 for either panel size, as 0.69 is
        // half of 1.38. For 212 x 180 the corner is about (1609.4, 379.8).
        s.At(1902 - ew * 1.38f, 504 - eh * 0.69f, 1.38f, () =>
        {
            s.Draw(Out + (west ? "explain-window_02" : "explain-window"));
            s.Box(10, 10, ew - 20, eh - 20, 0x08080d, 0.55f);
            s.Text(west ? "Kiếm một tay" : "Thương", 15, 16, 182, 18, 13, Gold, 0, true);
            string[] lines = west ? [
                "Lưỡi kiếm nhẹ đi cùng khiên.", "Dễ dùng, đánh nhanh, thủ vững;", "hợp với người thích đứng", "phía trước đồng đội."
            ] : [
                "Vũ khí dài, đòn đánh rộng.", "Hợp với người thích giữ", "khoảng cách và dùng nội công", "băng, lôi, hỏa."
            ];
            for (int i = 0; i < lines.Length; i++) s.Text(lines[i], 15, 42 + i * 15, 182, 14, west ? 11 : 10, 0xf7f5ed, 0);
        });
        s.At(1902 - 152 * 1.38f, 890 - 56 * 1.38f, 1.38f, () =>
        {
            s.Draw(Out + "rotate_window");
            s.Draw(Out + "rotate_left", 15, 10, 36, 36);
            s.Draw(Out + "zoomin", 58, 10, 36, 36);
            s.Draw(Out + "rotate_right", 101, 10, 36, 36);
        });
        // Two buttons of 92 with a gap of 12 make 196, so the pair ends at x 1902. Its middle, y
        // 994, is also the middle of the visible lower bar.
        s.At(1902 - 196 * 1.38f, 994 - 20.5f * 1.38f, 1.38f, () =>
        {
            Button(s, Out + "button" + dress + "_focus", "Xác nhận", 0, 0, 92, 41, 13, 0xffffff);
            Button(s, Out + "button" + dress, "Quay lại", 104, 0, 92, 41, 13);
        });
        s.Save(file);
    }

    public static void Travel(string file, SKBitmap picture)
    {
        using var s = new Stage(W, H, 1080);
        // The picture is laid out at 4:3 across the full width, so 180 units are lost above and
        // below the 1080 that show.
        s.Put(picture, 0, (1080 - 1440) / 2f, 1920, 1440);
        s.At(960 - 560.5f * 1.15f, 1080 - 124 - 64 * 1.15f, 1.15f, () =>
        {
            s.Draw("interface/loading/loading_form");
            // The gauge is filled to 0.64, and the text below says 64%; the two are separate
            // literals and have to change together.
            s.Draw("interface/loading/gauge_loading", 28, 14, 1064, 20, 0.64f);
            s.At(28, -32, 1.25f, () => s.Draw("interface/loading/nowloading"));
        });
        s.Text("Đang tải khu vực... 64%", 550, 1080 - 104, 820, 32, 16, 0xf2e6b8);
        s.Save(file);
    }
}
