using Xunit.Abstractions;

namespace Client.Tests;

public class TextWidthTests(ITestOutputHelper output)
{
    /// <summary>
    /// Lists the texts that need much more room than the Vietnamese ones, which the windows were made for: run it with detailed output when a
    /// window looks cramped. A text four times as wide belongs to another row or says too much.
    /// </summary>
    [Theory]
    [MemberData(nameof(Language.Others), MemberType = typeof(Language))]
    public void TextsFitWhereTheVietnameseOnesDo(string code)
    {
        using var host = Host.Headless();
        var label = new UiNode("Label").Add<TextBlock>();
        label.Font = Resources.Load<Font>("QEL/Fonts/Qel_Vietnamese");
        label.FontSize = 12;
        int id = QelLocalization.Languages.Single(language => language.code == code).id;
        var wide = new List<(float times, string text)>();
        foreach (var (vietnamese, text) in QelLocalization.TextsOf(id).Phrases)
        {
            float usual = WidthOf(vietnamese), width = WidthOf(text);
            if (width > usual * 1.5f + 10) wide.Add((width / usual, $"{usual:0} → {width:0}: \"{vietnamese}\" → \"{text}\""));
        }
        foreach (var (times, text) in wide.OrderByDescending(entry => entry.times)) output.WriteLine($"{times:0.0} {text}");
        Assert.DoesNotContain(wide, entry => entry.times > 4);

        float WidthOf(string text)
        {
            label.Text = text;
            return label.PreferredWidth;
        }
    }
}
