/*
 * Measures what the UI costs on a headless 1920 by 1080 screen: building and rebuilding, a frame
 * in which nothing changes, moving plates, changing labels, drawing letters and finding what lies
 * under the pointer. The measurements share one tree and must keep their order, since later ones
 * work on what earlier ones leave: the last HUD built supplies the labels, and the counter step
 * runs on from one to the next. FillWindow, Widget and Plate build the parts, and their texts go
 * through Text.
 */
namespace Bench;

/// <summary>Nodes, layout and letters on the screen, without the driver's part.</summary>
sealed class Interface : ITopic
{
    /// <summary>
    /// 103 characters, none of them twice, so that each asks for a glyph of its own.
    /// </summary>
    const string Alphabet = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789ĐđĂăÂâÊêÔôƠơƯưẤấẦầẨẩẪẫẬậẾếỀềỂểỄễỆệ装备强化需要石";

    /// <summary>
    /// The window built last. FillWindow overwrites it, so the old one must be destroyed first or
    /// the reference to it is lost.
    /// </summary>
    UiNode _window = null!;

    public void Run(Table table)
    {
        using var host = Host.Headless();
        Screen.Set(1920, 1080);
        var hud = new UiNode("hud");
        hud.Add<Canvas>().Sort = 50;
        var windows = UiNode.Fill(hud, "windows");
        windows.Add<Canvas>();

        FillWindow(windows);
        host.Frames(30);
        table.Milli("window of 600 nodes rebuilt: list, texts, one frame", 3, () =>
        {
            EngineObject.Destroy(_window);
            FillWindow(windows);
            host.Frame();
        });

        // Null at first, then the HUD of the pass before, which is destroyed ahead of the next.
        // The last one stays for the labels below.
        UiNode? built = null;
        table.Milli("HUD of 1,000 nodes built and drawn", 15, () =>
        {
            built = UiNode.Fill(hud, "built");
            for (int i = 0; i < 250; i++) Widget(built, i);
            host.Frame();
        }, before: () => EngineObject.DestroyNow(built));

        var layer = UiNode.Fill(hud, "plates");
        layer.Add<Canvas>();
        layer.MoveToBack();
        var plates = new UiNode[150];
        for (int i = 0; i < plates.Length; i++) plates[i] = Plate(layer, i);
        host.Frames(30);
        // The window has 601 nodes, the HUD 1,001 and the layer of plates 451.
        table.Milli("unchanged UI of 2,000 nodes, one frame", 0.1, () => host.Frame(), mayAllocate: false);

        int step = 0;
        table.Milli("150 name plates moved, one frame", 0.2, () =>
        {
            step++;
            for (int i = 0; i < plates.Length; i++) plates[i].ScreenPosition = new(100 + i * 9 + step * 1.3f, 300 + i * 2 + step);
            host.Frame();
        }, mayAllocate: false);

        var label = built!.GetInChildren<TextBlock>()!;
        table.Milli("one label of the HUD changed, one frame", 0.5, () =>
        {
            // Blue flips between 0 and 1, so each pass brings a real change.
            label.Color = new(1, 1, step++ % 2);
            host.Frame();
        }, mayAllocate: false);

        var texts = new List<TextBlock>();
        built.Collect(texts);
        table.Milli("20 labels with texts never seen before, one frame", 0.5, () =>
        {
            // The counter only grows, so no number comes back and each text is new.
            for (int i = 0; i < 20; i++) texts[i].Text = "Vàng: " + step++;
            host.Frame();
        });
        (label.Text, label.Wraps) = (Alphabet, false);
        table.Milli("100 letters and their contours drawn for a new size", 8, () =>
        {
            label.FontSize = 16;
            host.Frame();
        }, before: () =>
        {
            // Back to 12 first, or the next pass would set 16 over 16 and change nothing.
            label.FontSize = 12;
            GlyphAtlas.Current.Forget();
            host.Frames(2);
        });

        var hits = new List<Graphic>();
        table.Micro("everything under the pointer", 50, 10, () =>
        {
            for (int i = 0; i < 10; i++)
            {
                hits.Clear();
                UiHits.HitAll(new(400, 500), hits);
            }
        });
    }

    /// <summary>A list of 60 rows with ten nodes each, half of them texts.</summary>
    void FillWindow(UiNode parent)
    {
        _window = UiNode.TopLeft(parent, "window", 100, 20, 500, 600);
        var column = _window.Add<Column>();
        // Rows are made with a width of 0 and get theirs from the column.
        column.ControlsWidth = column.ExpandsWidth = true;
        _window.Add<Fitter>().FitsHeight = true;
        for (int i = 0; i < 60; i++)
        {
            var row = UiNode.TopLeft(_window, "row", 0, 0, 0, 20);
            row.Add<Image>().Color = new(0.1f, 0.1f, 0.2f);
            row.Add<Row>().Spacing = 2;
            for (int n = 0; n < 9; n++)
            {
                var cell = UiNode.TopLeft(row, "cell", 0, 0, 50, 16);
                if (n % 2 == 0) Text(cell, "Kỹ năng " + (i + n) % 70);
                else cell.Add<Image>();
            }
        }
    }

    void Widget(UiNode parent, int i)
    {
        // 25 to a row: i = 27 gives column 2 in row 1, thus x = 100 and y = 40.
        var box = UiNode.TopLeft(parent, "widget", i % 25 * 50, i / 25 * 40, 48, 38);
        box.Add<Image>();
        UiNode.Fill(box, "icon", 2, 2, 2, 2).Add<Image>().Color = Color.Grey;
        Text(UiNode.TopLeft(box, "name", 2, 2, 44, 14), "Ô " + i % 100);
        UiNode.TopLeft(box, "bar", 2, 30, 40, 4).Add<Image>().Color = Color.Red;
    }

    UiNode Plate(UiNode layer, int i)
    {
        var plate = new UiNode("plate", layer) { Size = new(120, 30) };
        plate.Add<Canvas>();
        Text(UiNode.Fill(plate, "name"), "Sơn tặc " + i);
        UiNode.TopLeft(plate, "life", 20, 24, 80, 5).Add<Image>();
        return plate;
    }

    void Text(UiNode node, string text)
    {
        var block = node.Add<TextBlock>();
        block.FontSize = 12;
        block.Text = text;
        node.Add<Outline>();
    }
}
