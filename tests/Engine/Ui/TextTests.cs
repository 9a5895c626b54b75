/*
 * Checks text from characters to pixels: how tags and typed marks are read, where lines end, where
 * carets stand and whether the drawn letters are right. The early tests call ShapedText,
 * ComposedText and TextLine directly. The later ones put TextBlocks on _stage, where one unit is
 * one pixel, and either ask the block for its measures or run frames and compare pictures. Several
 * compare two halves of one picture, so no stored images are needed.
 */
using System.Text;

namespace Engine.Tests;

public sealed class TextTests : IDisposable
{
    readonly Host _host = Host.Headless();
    readonly UiNode _stage = new("stage");

    public TextTests()
    {
        Screen.Set(400, 200);
        _stage.Add<Canvas>().ReferenceHeight = 200;
    }

    public void Dispose() => _host.Dispose();

    TextBlock Text(string text, float x = 0, float yDown = 0, float width = 400)
    {
        var block = UiNode.TopLeft(_stage, "text", x, yDown, width, 200).Add<TextBlock>();
        block.Text = text;
        return block;
    }

    /// <summary>The characters that are shown; before each change of style stands what counts from there on.</summary>
    static string Read(string text)
    {
        var shaped = ShapedText.Of(text, null, false, false, true);
        var read = new StringBuilder();
        string style = "";
        foreach (var glyph in shaped.Glyphs)
        {
            // A line break is a glyph of its own. It leaves the style alone, so a style that goes
            // on is not written again.
            if ((glyph.Marks & GlyphMarks.NewLine) != 0)
            {
                read.Append('|');
                continue;
            }
            // Color counts from 1, and 0 means none. Packed holds red in its lowest byte, so the
            // hex digits read blue, green, red: #12f is 1122ff and shows as ff2211.
            string now = ((glyph.Marks & GlyphMarks.Bold) != 0 ? "b" : "") + ((glyph.Marks & GlyphMarks.Italic) != 0 ? "i" : "")
                + (glyph.Color > 0 ? $"{shaped.Colors[glyph.Color - 1].Packed & 0xFFFFFF:x6}" : "");
            // A return to plain text is a change as well and is written as [].
            if (now != style) read.Append('[').Append(style = now).Append(']');
            read.Append(text[glyph.Start]);
        }
        return read.ToString();
    }

    [Theory]
    [InlineData("a <b>b</b> c", "a [b]b[] c")]
    [InlineData("<b>x<i>y</i></b><i>z</i>", "[b]x[bi]y[i]z")]
    [InlineData("<color=red>r<color=#00ff00>g</color>r</color>", "[0000ff]r[00ff00]g[0000ff]r")]
    [InlineData("<color=#12f><b>1\n2</color>3</b>", "[bff2211]1|2[b]3")]
    [InlineData("<b>open, 1 < 2, <size=9>9</size>", "<b>open, 1 < 2, <size=9>9</size>")]
    [InlineData("</b>x<color=nocolour>y</color><>", "</b>x<color=nocolour>y</color><>")]
    [InlineData("a\tb \uE123c", "a\tb \uE123c")]   // signs that no font has
    public void TagsWithBothEndsCountAndAllOthersShowAsTyped(string text, string expected) => Assert.Equal(expected, Read(text));

    /// <summary>There is room for 255 faces in a process, and each host reads its fonts anew.</summary>
    [Fact]
    public void AFontThatIsReadAgainHasTheSameFace()
    {
        using var stream = SystemFonts.Default.Typeface.OpenStream();
        byte[] file = new byte[stream.Length];
        Assert.Equal(file.Length, stream.Read(file, file.Length));
        // Two fonts with different names and separate arrays of equal bytes must share one face,
        // so it has to be found by the contents of the file.
        Assert.Same(new Font("first", file).Face, new Font("again", [.. file]).Face);
    }

    [Theory]
    [InlineData("e\u0323\u0302", "ệ")]
    [InlineData("e\u0302\u0323", "ệ")]
    [InlineData("Nguye\u0302\u0303n", "Nguyễn")]
    [InlineData("u\u031B\u0303 ok", "ữ ok")]
    [InlineData("ê\u0323", "ệ")]
    [InlineData("한글 日本 👨‍👩‍👧", "한글 日本 👨‍👩‍👧")]
    [InlineData("x\u0323", "x\u0323")]
    public void TypedMarksJoinTheirLetters(string typed, string composed) => Assert.Equal(composed, ComposedText.Compose(typed));

    [Theory]
    [InlineData("one two three", "one two th", "one two ")]
    [InlineData("unbreakable word", "unbre", "unbre")]
    [InlineData("10\u00A0000 gold", "10\u00A0", "10\u00A0")]
    [InlineData("first\nsecond", "first\nsecond", "first")]
    [InlineData("你好世界。再见", "你好世界", "你好世")]
    [InlineData("他说「好」了", "他说「", "他说")]
    [InlineData("装备Sword了", "装备Swo", "装备")]
    [InlineData("東のサマルカンド", "東のサマル", "東の")]
    [InlineData("街の雑貨屋", "街の雑貨", "街の")]
    [InlineData("店で20になる", "店で20に", "店で")]
    [InlineData("はい、またね", "はい、また", "はい、")]
    public void LinesEndWhereAReaderExpects(string text, string room, string expected)
    {
        var lines = new TextLine[1];
        var all = ShapedText.Of(text, null, false, false, false);
        // The width is that of the glyphs which begin inside room. With "one two th" the third
        // word doesn't fit, and the line ends after "one two ".
        float limit = all.Glyphs.Where(g => g.Start < room.Length).Sum(g => g.Advance);
        TextLine.Cut(all, limit, ref lines, out _);
        // End is a glyph index, and Start turns it into a place in the text. Cut was handed an
        // array of one and puts a larger one in its place when there are more lines.
        var second = lines.Length > 1 ? all.Glyphs[lines[0].End].Start : text.Length;
        Assert.Equal(expected, text[..second]);
    }

    [Theory]
    [InlineData("<b>MP:</b> 6 | Cast: 0.4s | Reach: 10m", 23, "MP: 6 | Cast: 0.4s/Reach: 10m")]
    [InlineData("<b>MP:</b> 6 | Cast: 0.4s | Reach: 10m", 13, "MP: 6/Cast: 0.4s/Reach: 10m")]
    [InlineData("<b>Heal</b> • a field longer than a line", 18, "Heal/a field longer/than a line")]
    [InlineData("• <b>Heal</b> • a wider field", 18, "• Heal/• a wider field")]   // the items of a list keep their bullets
    [InlineData("• <b>Lv.2:</b> Heal | a wider field", 24, "• Lv.2: Heal/a wider field")]   // fields of one item don't
    [InlineData("Warrior • Bard • Cleric", 17, "Warrior • Bard/Cleric")]
    [InlineData("typed | signs stay", 12, "typed |/signs stay")]
    [InlineData("<b>Horse</b> (HP 9 | fast)", 13, "Horse (HP 9 |/fast)")]   // one thing in brackets
    [InlineData("<b>[Lv.16 • new]</b> Fire", 12, "[Lv.16 •/new] Fire")]
    public void LinesOfFieldsEndBetweenThem(string text, int room, string expected)
    {
        var lines = new TextLine[1];
        var all = ShapedText.Of(text, null, false, false, true);
        // Here room counts glyphs, and tags that took effect have none. Thirteen reach as far as
        // "MP: 6 | Cast:", but the line ends before the sign, so that the field stays whole.
        int count = TextLine.Cut(all, all.Glyphs.Take(room).Sum(g => g.Advance), ref lines, out _);
        // The next line's First can lie beyond this line's End; a separator dropped at the break
        // is in neither. The array may be longer than count, hence Take.
        Assert.Equal(expected, string.Join('/', lines.Take(count)
            .Select(line => string.Concat(all.Glyphs[line.First..line.End].Select(glyph => text[glyph.Start])).TrimEnd())));
    }

    [Fact]
    public void HalfScaledTextIsAsSharpAsPlainText()
    {
        const string words = "Ễch Ẫn 装备 g";
        Text(words, 0, 10).FontSize = 13;
        var large = Text(words, 150, 10, 400);
        large.FontSize = 26;
        // Size 26 at half scale must give the very pixels of size 13, 150 to the right.
        large.Rect.Scale = new(0.5f);
        Text("E", 300, 10).FontSize = 13;
        _host.Frames(3);
        using var picture = new UiPicture(Color.Black);

        int ink = 0, accent = 0, capital = 0;
        for (int y = 0; y < 200; y++)
        {
            for (int x = 0; x < 150; x++)
            {
                Assert.Equal(picture[x, y], picture[x + 150, y]);
                // Rows run upwards, so the last one noted is the top of the bare E. The accent is
                // found in the same way.
                if (x < 100 && picture[x + 300, y].R > 0.4f) capital = y;
                if (picture[x, y].R < 0.4f) continue;
                ink++;
                accent = y;
            }
        }
        // Two empty halves would be equal too, so there must be enough ink.
        Assert.True(ink > 150, $"only {ink} bright pixels");
        // Accents stand above the capital; without this, both copies could have them cut off and
        // still agree.
        Assert.True(accent >= capital + 4, $"the accents end at {accent}, a bare capital at {capital}");
    }

    /// <summary>What only moves is copied. Nobody may see that, whatever else happens to it.</summary>
    [Fact]
    public void ATextThatMovesLooksAsIfItHadAlwaysStoodThere()
    {
        var moving = Text("Ễch Ẫn", 10, 10, 150);
        moving.Rect.AddEffect<Outline>(Color.Black, new(1, -1));
        List<Action<TextBlock>> changes = [];
        foreach (var change in (Action<TextBlock>[])
        [
            text => text.Rect.AnchoredPosition += new Vector2(7, -5), text => text.Rect.AnchoredPosition += new Vector2(0.5f, 0),
            text => text.Color = new(1, 0.5f, 0), text => text.Node.Need<Outline>().Color = new(0, 0, 1), text => text.Text = "<b>gì</b> nữa",
            text => text.Rect.Scale = new(1.5f),
        ])
        {
            // Changes add up, so the text it is compared with gets all of them so far, in the same
            // order.
            changes.Add(change);
            change(moving);
            for (int i = 0; i < 6; i++)
            {
                // Six steps of 9 right and left cancel out, which leaves the text where the change
                // put it, but moved in every frame.
                moving.Rect.AnchoredPosition += new Vector2(i % 2 == 0 ? 9 : -9, 0);
                _host.Frame();
            }
            var other = Text("Ễch Ẫn", 210, 10, 150);
            other.Rect.AddEffect<Outline>(Color.Black, new(1, -1));
            foreach (var made in changes) made(other);
            _host.Frames(2);
            // The ground is green, so that the black outline shows and is compared as well.
            using var picture = new UiPicture(new(0, 0.4f, 0));
            for (int y = 0; y < 200; y++) for (int x = 0; x < 200; x++) Assert.Equal(picture[x + 200, y], picture[x, y]);
            EngineObject.Destroy(other.Node);
        }
    }

    [Fact]
    public void CaretsStandBetweenTheCharactersTheyBelongTo()
    {
        var block = Text("Đặt tên:\n\nmột hai ba", width: 60);
        for (int i = 0; i <= block.Text.Length; i++)
        {
            var (foot, height) = block.CaretAt(i);
            // A point just right of the caret, at half its height, must lead back to the same
            // index. The text has an empty line and wraps at 60, and the loop includes the end of
            // the text.
            Assert.Equal(i, block.IndexAt(foot + new Vector2(0.1f, height / 2)));
        }
    }

    [Fact]
    public void BestFitTakesTheLargestSizeThatShowsAll()
    {
        var block = Text("a few words in a box");
        block.Rect.Size = new(80, 40);
        block.BestFit = (6, 40);
        float caret = block.CaretAt(0).Height;
        block.BestFit = default;
        int largest = Enumerable.Range(6, 35).Last(size =>
        {
            block.FontSize = size;
            return block.PreferredHeight <= 40;
        });
        // The search sets FontSize as it goes, so the size found is set once more instead of
        // relying on the last one tried.
        block.FontSize = largest;
        Assert.Equal(block.CaretAt(0).Height, caret, 0.01);
    }

    [Fact]
    public void CellsOfAColumnShrinkAndGrowTogether()
    {
        var table = UiNode.TopLeft(_stage, "table", 0, 0, 400, 200);
        // Texts under this node keep step with those in cells of the same name in other rows. "The
        // jade of the river" has to shrink to fit 60 × 20 and takes "Jade" with it, while the
        // price column keeps its height.
        table.Add<EvenTexts>();
        var (tall, wide) = (Cell(1, "name", "Jade"), Cell(12, "name", "The jade of the river"));
        var other = Cell(1, "price", "12");
        Assert.Equal(wide.CaretAt(0).Height, tall.CaretAt(0).Height);
        Assert.True(tall.CaretAt(0).Height < other.CaretAt(0).Height);
        wide.Text = "Silk";
        Assert.Equal(other.CaretAt(0).Height, tall.CaretAt(0).Height);

        TextBlock Cell(int row, string column, string text)
        {
            var line = UiNode.TopLeft(table, "row" + row, 0, 20 * row, 400, 20);
            var cell = UiNode.TopLeft(line, column, 0, 0, 60, 20).Add<TextBlock>();
            (cell.Text, cell.BestFit) = (text, (4, 12));
            return cell;
        }
    }

    [Theory]
    [InlineData(0.8f, true)]
    [InlineData(0.4f, false)]
    public void AWordThatIsALittleTooWideIsSetSmallerAndNotCut(float room, bool isWhole)
    {
        var block = Text("Appearance");
        float size = block.CaretAt(0).Height;
        block.Rect.Size = new(block.PreferredWidth * room, 200);
        var (first, last) = (block.CaretAt(0), block.CaretAt(block.Text.Length));
        // At 0.8 of its width the word stays on one line in smaller letters. At 0.4 it keeps its
        // size and is cut, so its end stands on another line.
        Assert.Equal(isWhole, first.Foot.Y == last.Foot.Y);
        Assert.Equal(isWhole, first.Height < size);
    }

    /// <summary>Each look at the clock costs a tenth of a millisecond.</summary>
    sealed class BusyTime : TimeSource
    {
        double _live;
        /// <summary>
        /// Time moves on by being asked for, so work that watches the clock stops after the same
        /// number of looks on any machine.
        /// </summary>
        public override double Live => _live += 1e-4;
        public override DateTime UtcNow => default;
    }

    [Fact]
    public void ManyNewLettersComeOverSeveralFramesButNoWordIsSeenWithHoles()
    {
        Clock.Source = new BusyTime();
        for (int size = 10; size < 60; size++) Text("abcdefghijklmnopqrstuvwxyz", width: 3000).FontSize = size;
        List<int> seen = [];
        for (int i = 0; i < 30; i++)
        {
            _host.Frame();
            seen.Add(Canvases.DrawLists.Sum(list => list.IndexCount));
        }
        // 50 sizes of 26 letters with 6 indices each. Anything between 0 and the full count would
        // mean that a frame showed some letters without the others.
        Assert.Equal([0, 50 * 26 * 6], seen.Distinct());
    }
}
