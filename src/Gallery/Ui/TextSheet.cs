/*
 * Fills the exhibit's page with sample lines: one Vietnamese sentence at six sizes, then other
 * scripts, symbols, tags and a framed text. Show places them from the top down, and Line makes
 * each one and returns it for further settings.
 */
namespace Gallery;

/// <summary>Letters of all languages of the game at the sizes that it uses.</summary>
sealed class TextSheet : Exhibit
{
    protected override void Show()
    {
        UiNode.Fill(Page, "Ground").Add<Image>().Color = new(0.07f, 0.09f, 0.13f);
        float y = 20;
        foreach (float size in new[] { 9f, 11, 13, 16, 20, 28 })
        {
            Line($"{size:0} Nguyễn Thị Ửng Hồng: Đăng nhập máy chủ, hành trang & kỹ năng ẨỄỘ", 20, y, size);
            // The step of 1.7 sizes exceeds the box of 1.6, so neighbours don't overlap. The six
            // sizes sum to 97, which leaves y at 20 + 164.9 = 184.9.
            y += size * 1.7f;
        }
        Line("한글 로그인  简体登录  繁體登入  ログイン  Löwe Übermut  İstanbul ığş", 20, y, 20);
        Line("– — … • ← → ↔ ↳ ≈ ≤ ▪ ▲ ▶ ▸ ► ▼ ▾ ◀ ◄ ◆ ◇ ◈ ○ ● ☀ ★ ☐ ☑ ✓ ✖ ✦ ❄", 20, y + 36, 20);
        Line("<b>Đậm</b> <i>nghiêng</i> <color=#ffcc44>vàng <color=red>đỏ</color> vàng</color> <u>as typed</u>", 20, y + 72, 20);
        var framed = Line("Kiếm Khí +7", 20, y + 110, 26);
        framed.Node.Add<Outline>().Color = new(0.1f, 0.05f, 0, 1);
        framed.Color = new(1, 0.85f, 0.4f);
        framed.Node.Add<Shadow>();
    }

    TextBlock Line(string words, float x, float yDown, float size)
    {
        var text = UiNode.TopLeft(Page, "Line", x, yDown, 1200, size * 1.6f).Add<TextBlock>();
        (text.Text, text.FontSize) = (words, size);
        return text;
    }
}
