/*
 * Checks how screen texts are translated, which language the program starts in and how the
 * settings files are laid out in bytes. Translation happens as the host runs frames, so a test
 * changes a language or text, runs a frame and then reads the result. Files are written and read
 * under QelLocalization.SettingsDir, and stored preferences can override what they say.
 */
using System.Buffers.Binary;

namespace Client.Tests;

public sealed class ScreenLanguageTests : IDisposable
{
    /// <summary>
    /// SetLanguage takes these numbers, which are indexes into QelLocalization.Languages.
    /// </summary>
    const int English = 4, Vietnamese = 5, German = 6;

    readonly Host _host = Host.Headless();

    public void Dispose() => _host.Dispose();

    static TextBlock Text(UiNode parent, string text)
    {
        var block = new UiNode("Text", parent).Add<TextBlock>();
        block.Text = text;
        return block;
    }

    [Fact]
    public void TextsFollowTheLanguageAndFindBack()
    {
        var page = QelScreenScaler.CreateFullCanvas("Page", 1);
        var title = Text(page, "Độ phân giải");
        var number = Text(page, "1.250");
        var hidden = new UiNode("Closed window", page);
        // Inactive nodes are translated as well, so a window is right when it opens.
        hidden.SetActive(false);
        var inside = Text(hidden, "Độ sáng");
        var name = Text(page, "Độ sáng");
        // The tag exempts a text, as a name needs, even when its words are in the dictionary.
        name.Node.Add<QelSkipLocalizationTag>();
        var field = new UiNode("Field", page).Add<InputField>();
        // The field's own text is what the player typed and stays as it is; only the placeholder
        // is translated.
        field.Text = Text(field.Rect, "");
        field.Placeholder = Text(field.Rect, "Độ sáng");
        field.Value = "Độ sáng";
        TextBlock[] texts = [title, number, inside, name, field.Text, (TextBlock)field.Placeholder];
        string[] Shown() => [.. texts.Select(text => text.Text)];
        string[] before = Shown();

        QelLocalization.SetLanguage(English, false);
        _host.Frame();
        Assert.Equal(["Resolution", "1.250", "Brightness", "Độ sáng", "Độ sáng", "Brightness"], Shown());
        QelLocalization.SetLanguage(German, false);
        _host.Frame();
        Assert.Equal("Auflösung", title.Text);
        // Two changes of language lie in between, yet the source texts return exactly.
        QelLocalization.SetLanguage(Vietnamese, false);
        _host.Frame();
        Assert.Equal(before, Shown());
    }

    [Fact]
    public void ANewTextIsTranslatedBeforeItIsSeen()
    {
        QelLocalization.SetLanguage(English, false);
        var page = QelScreenScaler.CreateFullCanvas("Page", 1);
        var label = Text(page, "Độ sáng");
        // Lets the page settle, so that the new text is set on a label already translated.
        _host.Frames(20);
        Assert.Equal("Brightness", label.Text);
        // Changes the text during the frame, and that same frame must translate it. The guard
        // stops the handler from changing it again.
        Loop.On(Phase.Tick, () =>
        {
            if (label.Text != "Brightness") return;
            label.Text = "Độ phân giải";
        });
        _host.Frame();
        Assert.Equal("Resolution", label.Text);
    }

    /// <summary>
    /// A stored preference wins over the file and is held within 0 to 7: 12 gives 7, -3 gives 0.
    /// Without one the file's language counts; if that is 8, or there is no file, the result is 5,
    /// Vietnamese.
    /// </summary>
    [Theory]
    [InlineData(12, 3, 7)]
    [InlineData(-3, 3, 0)]
    [InlineData(null, 3, 3)]
    [InlineData(null, 8, 5)]
    [InlineData(null, null, 5)]
    public void TheProgramBeginsInTheLanguageThatThePlayerLeft(int? preference, int? inFile, int expected)
    {
        if (preference is { } stored) Preferences.Set("qel_opt_lang", stored);
        if (inFile is { } language)
        {
            byte[] file = new byte[16];
            "QLC"u8.CopyTo(file);
            file[13] = (byte)language;
            File.WriteAllBytes(Path.Combine(QelLocalization.SettingsDir, "orimcfg.dat"), file);
        }
        Assert.Equal(expected, QelLocalization.CurrentLanguageId);
    }

    [Fact]
    public void TheSettingsFilesKeepTheirForm()
    {
        byte[] Read(string name) => File.ReadAllBytes(Path.Combine(QelLocalization.SettingsDir, name));
        Preferences.Set("qel_opt_qual", 9);
        // Both sizes are outside the limits and are written as 800 and 4320, little-endian at
        // offsets 4 and 8.
        Screen.Set(640, 5000);
        QelLocalization.SetLanguage(German, persist: true);
        byte[] file = Read("orimcfg.dat");
        Assert.Equal((800, 4320), (BinaryPrimitives.ReadInt32LittleEndian(file.AsSpan(4)), BinaryPrimitives.ReadInt32LittleEndian(file.AsSpan(8))));
        // The 6 at offset 13 is German, in the place where the test above puts its language.
        Assert.Equal([0, 6, 3, 13, 0, 0, 0, 0, 0, 0, 0], file[12..]);
        Assert.Equal("QLC\u0001"u8.ToArray(), file[..4]);

        QelLocalization.WriteQelOptionSetDat([7, 8]);
        // The number of option bytes, 2, stands as a 32-bit little-endian value before the bytes
        // themselves.
        Assert.Equal([13, 0, 0, 0, 2, 0, 0, 0, 7, 8], Read("QLOptionSet.dat"));
    }
}
