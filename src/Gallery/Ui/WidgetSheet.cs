/*
 * Shows texts, pictures, controls and lists side by side in five panels on a sheet of 1240 by 700.
 * Show loads the font, makes the sheet and hands each panel's body to the method that fills it.
 * The order matters: Panel needs _sheet, and Text gives every block the _font of that moment, so
 * both must be set before a panel is filled. Within a body, positions count from its upper left
 * corner.
 */
using static Gallery.Sheet;

namespace Gallery;

/// <summary>Every kind of picture, text and control on one sheet, to be judged for sharpness at any window size.</summary>
sealed partial class WidgetSheet : Exhibit
{
    const string Tongues = "Tiếng Việt: Ễ ễ Ộ Ẩn Ự Ỡ ẵ ợ · Größe, Übung · Işık Ğ ş · 你好，装备 · 裝備 · ログイン · 로그인";

    Font? _font;
    UiNode _sheet = null!;

    protected override void Show()
    {
        _font = Resources.Load<Font>("QEL/Fonts/Qel_Vietnamese");
        // The bold letters hang on the regular font, so they are only looked for when that one was
        // found.
        if (_font) _font.Bold = Resources.Load<Font>("QEL/Fonts/Qel_Vietnamese_Bold");
        var ground = UiNode.Fill(Page, "Ground").Add<Image>();
        (ground.Sprite, ground.Kind) = (SheetPictures.Weave, ImageKind.Tiled);
        _sheet = new UiNode("Sheet", Page) { Size = new(1240, 700) };

        Texts(Panel("Texts", 0, 0, 610, 330));
        Shapes(Panel("Pictures", 630, 0, 610, 330));
        Controls(Panel("Controls", 0, 345, 400, 355));
        Lists(Panel("Rows, columns, grids", 415, 345, 400, 355));
        Effects(Panel("Contours, masks, turns", 830, 345, 410, 355));
    }

    /// <summary>
    /// Stands before the imported method of the same name and puts the panel on _sheet. The titles
    /// are written by Sheet.Text and so don't get _font.
    /// </summary>
    UiNode Panel(string title, float x, float y, float w, float h) => Sheet.Panel(_sheet, title, x, y, w, h);

    /// <summary>In the game's own letters.</summary>
    TextBlock Text(UiNode node, string text, float size, Color color, TextAlign align = TextAlign.MiddleLeft)
    {
        var block = Sheet.Text(node, text, size, color, align);
        block.Font = _font;
        return block;
    }

    void Texts(UiNode body)
    {
        float y = 0;
        // Each row takes one and a half sizes plus 3. The five sizes sum to 55, so y ends at 82.5
        // + 15 = 97.5. Without wrapping, a row that is too long stays on its line instead of
        // running into the next.
        foreach (int size in (int[])[9, 10, 11, 12, 13])
        {
            Text(UiNode.TopLeft(body, "Plain", 0, y, 582, size * 1.5f), $"{size}  {Tongues}", size, Ink).Wraps = false;
            y += size * 1.5f + 3;
        }
        Text(UiNode.TopLeft(body, "Tags", 0, y, 582, 20),
            "Tags: <b>bold</b>, <i>slanted</i>, <color=#ffb040>amber <b>and bold</b></color>, <u>as typed</u>, 3 < 4", 13, Ink);
        y += 24;
        // Laid out at twice and three times the size, as names and labels are.
        Scaled(body, 0, y, 2, "Laid out at double size: Kiếm sĩ Ễ 12 – 1,234/5,678");
        // At 290 units shown, the first sample ends 10 before this one begins.
        Scaled(body, 300, y, 3, "Laid out at triple size: Kiếm sĩ Ễ 12 – 1,234/5,678");
        y += 20;
        var wrapped = UiNode.TopLeft(body, "Wrapped", 0, y, 285, 88);
        Text(wrapped,
            "Words stay whole when a line is full, Han and Kana break anywhere: 装备强化需要强化石，成功后属性提升。「ログイン」できません。", 12, Ink, TextAlign.UpperLeft);
        var fitted = UiNode.TopLeft(body, "Fitted", 300, y, 140, 60);
        fitted.Add<Image>().Color = new(0, 0, 0, 0.4f);
        // The size of 10 is only a start; BestFit looks for one between 8 and 40 that fills the
        // box.
        Text(fitted, "As large as the box allows", 10, Gold, TextAlign.MiddleCentre).BestFit = (8, 40);
        var nine = UiNode.TopLeft(body, "Nine places", 450, y, 132, 60);
        nine.Add<Image>().Color = new(0, 0, 0, 0.4f);
        // Casts 0 to 8 to the alignments and lays all nine texts over the same box. The number
        // tells apart places whose names begin alike, such as UpperLeft and UpperCentre, both
        // "Up".
        for (int i = 0; i < 9; i++) Text(UiNode.Fill(nine, "Place", 3, 1, 3, 1), ((TextAlign)i).ToString()[..2] + i, 11, Dim, (TextAlign)i);
    }

    /// <summary>
    /// Box and letters grow by the factor and the node shrinks by it, so each sample appears as 290
    /// by 18 with letters of 11. At three times that is a box of 870 by 54 with letters of 33,
    /// scaled by a third.
    /// </summary>
    void Scaled(UiNode body, float x, float y, int times, string text)
    {
        var node = UiNode.TopLeft(body, "Scaled", x, y, 290 * times, 18 * times);
        node.Scale = new(1f / times);
        Text(node, text, 11 * times, Ink);
        node.AddEffect<Outline>(new(0, 0, 0, 0.9f), new(1.5f, -1.5f));
    }

    void Controls(UiNode body)
    {
        for (int i = 0; i < 3; i++)
        {
            // Three buttons of 118 with a step of 126 end at 370, within the body's 372. They are
            // put together here because Sheet.Button would write the label without _font.
            var node = UiNode.TopLeft(body, "Button" + i, i * 126, 0, 118, 30);
            var image = node.Add<Image>();
            (image.Sprite, image.Kind) = (SheetPictures.Button, ImageKind.Sliced);
            var button = node.Add<Button>();
            button.IsInteractive = i != 2;
            Text(UiNode.Fill(node, "Label"), ((string[])["Đăng nhập", "Thoát", "Disabled"])[i], 13, Ink, TextAlign.MiddleCentre);
        }
        Field(body, 44, "Typed: Nguyễn Ễ", false);
        Field(body, 78, "secret", true);
        Field(body, 112, "", false);

        var list = UiNode.TopLeft(body, "List", 0, 152, 372, 156);
        list.Add<Image>().Color = new(0, 0, 0, 0.35f);
        list.Add<Mask>();
        // With its pivot at the upper edge the content keeps its top in place and grows downwards
        // as rows are added.
        var content = new UiNode("Content", list) { Pivot = new(0.5f, 1) };
        content.SetAnchors(new(0, 1), new(1, 1));
        // Leaves a strip of 12 free at the right of the rows.
        content.SetOffsets(new(0, 0), new(-12, 0));
        var column = content.Add<Column>();
        column.Spacing = 2;
        column.Padding = new(4, 4, 4, 4);
        column.ControlsWidth = true;
        column.ExpandsWidth = true;
        // The height follows from the rows: 20 of 22, 19 gaps of 2 and a padding of 4 above and
        // below make 486. The list shows 156 of it, so there is something to scroll.
        content.Add<Fitter>().FitsHeight = true;
        for (int i = 1; i <= 20; i++)
        {
            // The width of 0 is only a start, since the column sets it; the height of 22 is the
            // row's own.
            var row = UiNode.TopLeft(content, "Row" + i, 0, 0, 0, 22);
            row.Add<Image>().Color = new(1, 1, 1, i % 2 == 0 ? 0.08f : 0.03f);
            Text(UiNode.Fill(row, "Label", 8), $"{i}. Nhiệm vụ: Tìm lại thanh kiếm cổ", 12, Ink);
        }
        var view = list.Add<ScrollView>();
        view.Content = content;
    }

    /// <summary>
    /// Makes a field from two texts over the same area: one for what is typed and a dim one for the
    /// hint. The three calls cover a filled, a hidden and an empty field.
    /// </summary>
    void Field(UiNode body, float y, string value, bool isPassword)
    {
        var node = UiNode.TopLeft(body, "Field", 0, y, 372, 26);
        node.Add<Image>().Color = new(0.02f, 0.02f, 0.03f, 0.8f);
        node.Add<Outline>().Color = new(0.45f, 0.4f, 0.3f);
        var field = node.Add<InputField>();
        field.Text = Text(UiNode.Fill(node, "Text", 8, 0, 8), "", 13, Ink);
        field.Placeholder = Text(UiNode.Fill(node, "Placeholder", 8, 0, 8), "Nhập tên nhân vật…", 13, Dim);
        ((TextBlock)field.Placeholder).IsItalic = true;
        field.IsPassword = isPassword;
        // Comes last, when the text, the hint and the password setting are in place for the value
        // to be shown with.
        field.SetSilently(value);
    }

    void Lists(UiNode body)
    {
        var row = UiNode.TopLeft(body, "Row", 0, 0, 372, 40);
        row.Add<Image>().Color = new(0, 0, 0, 0.35f);
        var cells = row.Add<Row>();
        cells.Spacing = 6;
        cells.Align = TextAlign.MiddleCentre;
        cells.Padding = new(6, 6, 0, 0);
        foreach (var word in (string[])["Máu 1.250", "Nội lực", "★"])
        {
            // The cell has no size of its own: its row measures the word, adds 8 at the sides and
            // 4 above and below, and the fitter takes that over. The outer row must leave the
            // widths alone for this to show.
            var cell = new UiNode("Cell", row);
            cell.Add<Image>().Color = new(0.2f, 0.3f, 0.4f);
            (cell.Add<Row>().Padding, cells.ControlsWidth) = (new(8, 8, 4, 4), false);
            var group = cell.Need<Row>();
            (group.ControlsWidth, group.ControlsHeight) = (true, true);
            var fit = cell.Add<Fitter>();
            (fit.FitsWidth, fit.FitsHeight) = (true, true);
            Text(new UiNode("Word", cell), word, 13, Ink);
        }

        // Eight columns of 42 with seven gaps of 4 take 364 of the 372. The 21 slots make rows of
        // 8, 8 and 5, so the fitter arrives at 3 × 42 + 2 × 4 = 134 and the bag ends at 186, above
        // the tip at 200.
        var bag = UiNode.TopLeft(body, "Bag", 0, 52, 372, 0);
        var grid = bag.Add<Grid>();
        grid.CellSize = new(42);
        grid.Spacing = new(4);
        grid.Columns = 8;
        grid.Align = TextAlign.UpperCentre;
        bag.Add<Fitter>().FitsHeight = true;
        for (int i = 0; i < 21; i++)
        {
            var slot = new UiNode("Slot", bag);
            var image = slot.Add<Image>();
            (image.Sprite, image.Kind) = (SheetPictures.Panel, ImageKind.Sliced);
            // Counts run from 0 to 140, which tries one, two and three digits in the corner.
            var count = Text(UiNode.Fill(slot, "Count", 2, 2, 4, 2), $"{i * 7}", 10, Ink, TextAlign.LowerRight);
            count.Rect.Add<Outline>();
        }

        // Begins with no height; the column stacks title and body at a width of 290 - 22 = 268,
        // and the fitter makes the tip as high as they need.
        var tip = UiNode.TopLeft(body, "Tip", 40, 200, 290, 0);
        tip.Add<Image>().Color = new(0.031f, 0.063f, 0.192f, 0.87f);
        tip.Add<Outline>().Color = new(0.75f, 0.6f, 0.28f, 0.85f);
        var lines = tip.Add<Column>();
        (lines.Padding, lines.Spacing) = (new(11, 11, 9, 10), 4);
        lines.ControlsWidth = true;
        lines.ControlsHeight = true;
        lines.ExpandsWidth = true;
        tip.Add<Fitter>().FitsHeight = true;
        Text(new UiNode("Title", tip), "<b>Thanh Long Kiếm</b> <color=#72bfff>(+5)</color>", 12, Color.White);
        var text = Text(new UiNode("Body", tip),
            "Tấn công vật lý 214 ~ 251 (+12 %)\nĐộ bền 62/64\nKhoảng cách 0,6 m\nYêu cầu cấp 42, Kiếm sĩ", 11, Ink);
        text.LineSpacing = 1.18f;
    }
}
