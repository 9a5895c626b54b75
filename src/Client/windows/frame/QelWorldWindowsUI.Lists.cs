/*
 * Builds scrolling lists and the rows that go into them. MakeScrollList makes a masked view whose
 * content grows with what is put in it, and AddScrollBar ties a bar, its thumb and two arrows to
 * that same view. The caller fills the content it gets back, for example with rows from
 * CreateSharedRowAction. Such a row states its height through its layout hints and leaves its
 * width to the list's column.
 */
namespace Client;

// Lists that scroll, and their rows.
public sealed partial class QelWorldWindowsUI
{
    /// <summary>
    /// Passes no cell size, so the content lays out rows. The view is dropped here: a caller that
    /// has to scroll by code needs MakeScrollList.
    /// </summary>
    public UiNode CreateSharedScrollList(UiNode parent, Vector2 position, Vector2 size, out UiNode content, bool addScrollbar) =>
        MakeScrollList(parent, position, size, out content, null, addScrollbar, out _);

    /// <param name="parent">What it lies in.</param>
    /// <param name="position">From the parent's top-left corner, y upward.</param>
    /// <param name="size">With the bar.</param>
    /// <param name="content">Takes the rows or cells.</param>
    /// <param name="cell">The size of cells side by side; null = rows as wide as the list.</param>
    /// <param name="addScrollbar">Off where fingers and the wheel are enough.</param>
    /// <param name="view">Moves the content.</param>
    internal static UiNode MakeScrollList(UiNode parent, Vector2 position, Vector2 size, out UiNode content, Vector2? cell, bool addScrollbar,
        out ScrollView view)
    {
        // With a bar the list gives up 14 units: 12 for the bar and 2 between them. At a width of
        // 200 the list ends at 186 and the bar runs from 188 to 200.
        var list = UiNode.TopLeftUp(parent, "ScrollList", position.X, position.Y, size.X - (addScrollbar ? 14 : 0), size.Y);
        list.Add<Image>().Color = new(0.05f, 0.04f, 0.03f, 0.85f);
        list.Add<Mask>();
        view = list.Add<ScrollView>();
        view.WheelStep = 36;
        view.SpeedLeftAfterSecond = 0.08f;
        view.HidesBar = false;

        // Pivot and anchors hold the content to the list's top edge at full width, so the height
        // set by the fitter grows downward.
        content = new UiNode("Content", list) { Pivot = new(0.5f, 1) };
        content.SetAnchors(new(0, 1), Vector2.One);
        content.SetOffsets(Vector2.Zero, Vector2.Zero);
        content.Add<Fitter>().FitsHeight = true;
        if (cell is { } cellSize)
        {
            var grid = content.Add<Grid>();
            grid.CellSize = cellSize;
            grid.Spacing = new(5);
            grid.Padding = new(6);
        }
        else
        {
            var column = content.Add<Column>();
            column.Spacing = 2;
            column.Padding = new(4);
            // The column sets the sizes of its children, which is what makes a row's preferred
            // height count and stretches the row across the list.
            column.ControlsWidth = true;
            column.ControlsHeight = true;
            column.ExpandsWidth = true;
        }
        view.Content = content;
        // The bar is a child of the parent, not of the list, whose mask would cut it off. Whoever
        // hides or removes the returned list has to deal with VScrollRoot separately.
        if (addScrollbar) AddScrollBar(parent, new(position.X + size.X - 12, position.Y), size.Y, view);
        return list;
    }

    static void AddScrollBar(UiNode parent, Vector2 position, float height, ScrollView view)
    {
        var root = UiNode.TopLeftUp(parent, "VScrollRoot", position.X, position.Y, 12, height);
        // An arrow takes a fifth of the bar's height but at most 11: 8 at a height of 40, 11 from
        // 55 upward. The track is inset by the same amount at both ends.
        float arrow = MathF.Min(0.2f * height, 11);
        Arrow("ScrollUp", "interface/chattingwnd/chat_arrow_up", "interface/guide/gd_scroll_up.png", 0, 1);
        Arrow("ScrollDown", "interface/chattingwnd/chat_arrow_down", "interface/guide/gd_scroll_down.png", height - arrow, -1);

        var track = UiNode.Fill(root, "VScroll", 0, arrow, 0, arrow);
        track.Add<Image>().Wear(UiSp("interface/ifcommon/com_scroll_bar.png"));
        // Without its picture the track gets a dark colour, so the thumb still has a visible
        // groove.
        if (track.Need<Image>().Sprite == null) track.Need<Image>().Color = new(0.09f, 0.08f, 0.06f, 0.96f);
        var handle = UiNode.Fill(UiNode.Fill(track, "SlidingArea", 1, 1, 1, 1), "Handle");
        handle.Add<Image>().Wear(Thumb(""));
        var bar = track.Add<ScrollBar>();
        (bar.Thumb, bar.Sprites) = (handle, new(Thumb("_focus"), Thumb("_press"), null));
        view.Bar = bar;
        track.Add<QelCompactScrollbarThumb>().Configure(bar, view, 22);

        // The 3 pixel border keeps the thumb's ends from stretching with its length. A missing
        // picture gives null.
        static Sprite? Thumb(string state) => MakeSlicedSprite(UiSp($"interface/ifcommon/com_scroll_button{state}.png"), 3);

        // Way is 1 for up and -1 for down, because Position grows toward the top. The second
        // picture is used when the first is missing.
        void Arrow(string name, string picture, string otherwise, float y, int way)
        {
            var node = UiNode.TopLeft(root, name, 0, y, 12, arrow);
            AddQelSprite(node, UiSp(picture + ".png") ?? UiSp(otherwise), Color.White, raycast: true);
            var button = node.Add<Button>();
            QelUiFactory.ApplyButtonSpriteState(button, picture + ".ddj");
            button.Clicked += () =>
            {
                QelAudioManager.Instance.PlayUiClick();
                // The step is worked out at each click, so it follows rows added since. A Longest
                // of 400 moves 0.16 of the way, 1000 is held to 0.08, 100 to 0.35, and 4 or less
                // gives 0.25.
                view.Position += way * StepOf(view);
            };
        }
    }

    /// <summary>The share of the way that an arrow moves: about a row, never a jump past something unseen.</summary>
    internal static float StepOf(ScrollView view) => view.Longest > 4 ? Math.Clamp(64 / view.Longest, 0.08f, 0.35f) : 0.25f;

    /// <summary>A row that says what it is and has one button.</summary>
    public UiNode CreateSharedRowAction(UiNode parent, Sprite? icon, string title, string subtitle, string label, Action? action,
        bool compactWidth = false, bool highlight = false)
    {
        // Compact rows shrink height, icon and button together; the text positions below are
        // chosen to fit these heights.
        var (height, iconSize, buttonWidth) = compactWidth ? (42, 30, 60f) : (48, 36, 86f);
        var row = new UiNode("Row", parent);
        row.Add<Image>().Color = highlight ? new(0.16f, 0.22f, 0.14f, 0.96f) : new(0.11f, 0.1f, 0.085f, 0.95f);
        if (highlight) AddGoldBorder(row, new(0.88f, 0.76f, 0.34f, 0.95f));
        // The width of -1 states no wish, and the list's column stretches the row.
        row.Add<LayoutHints>().PreferredSize = new(-1, height);
        // Where the texts begin. Line reads it when called, so it must be final before the first
        // Line: 6 without an icon, 46 with a wide row's icon of 36, 40 with a compact one's of 30.
        float x = 6;
        if (icon != null)
        {
            x = iconSize + 10;
            var picture = Beside("Icon", 0, new(iconSize), 5);
            var image = AddQelSprite(picture, icon, Color.White, raycast: false);
            image.KeepsAspect = true;
        }
        // The last two numbers are distances from the row's top: the title runs from 3 to 21, and
        // the second line starts below it and ends 2 above the row's bottom.
        Line("Title", title, compactWidth ? 10 : 11, TextAlign.MiddleLeft, new(1, 0.93f, 0.6f), true, 3, 21);
        Line("Sub", subtitle, 9, TextAlign.UpperLeft, new(0.86f, 0.87f, 0.85f), false, compactWidth ? 20 : 22, compactWidth ? 40 : 46);

        var button = Beside("ActBtn", 1, new(buttonWidth, 24), -5);
        button.Add<Image>().Wear(UiSp("interface/ifcommon/com_button.png"));
        Press(button, action);
        Label.Put(UiNode.Fill(button, "Text"), label, new(10, new(1, 0.96f, 0.8f)) { IsBold = true });
        return row;

        // Side 0 hangs a piece at the row's left edge and 1 at its right, halfway up. A positive
        // shift goes right, so the button's -5 points inward.
        UiNode Beside(string name, float side, Vector2 size, float at) => UiNode.Hang(row, name, new(side, 0.5f), new(at, 0), size);

        void Line(string name, string words, float size, TextAlign align, Color color, bool shadow, float top, float bottom)
        {
            var line = MakeText(row, name, default, default, size, align, color, shadow);
            line.Rect.SetAnchors(new(0, 1), Vector2.One);
            // The right end leaves the button's width plus 12 free, 98 in a wide row and 72 in a
            // compact one, so long texts stay off the button. Top and bottom are negated because y
            // runs upward.
            line.Rect.SetOffsets(new(x, -bottom), new(-(buttonWidth + 12), -top));
            line.Text = words;
        }
    }
}
