namespace Content.Tests;

public class LetterFontsTests
{
    [Fact]
    public void TheGamesLettersCoverVietnameseInBothWeights()
    {
        using var host = Host.Headless();
        var widths = new Dictionary<string, float>();
        foreach (var (path, file) in LetterFonts.Read())
        {
            var text = new UiNode("text").Add<TextBlock>();
            text.Font = new Font(path, file);
            text.Text = "ẪnỰỄỹđ";
            Assert.True(text.Font.HasAll(text.Text), path);
            widths[path] = text.PreferredWidth;
        }
        Assert.True(widths["QEL/Fonts/Qel_Vietnamese_Bold.ttf"] > widths["QEL/Fonts/Qel_Vietnamese.ttf"] * 1.02f, string.Join(", ", widths));
    }
}
