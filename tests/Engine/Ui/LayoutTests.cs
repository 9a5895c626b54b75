/*
 * Checks layout by turning a node's place into a short string and comparing it with one worked out
 * by hand. Places covers single nodes, whose rectangle follows from anchors, pivot and offsets
 * without a frame; Groups covers boxes whose layout group moves or sizes the children, which takes
 * a frame or UiLayout.LayoutNow. Stage makes one unit one pixel. Nodes are placed with y down, but
 * results count y up from the bottom, so 20 down and 40 high on a screen of 600 gives 540.
 */
namespace Engine.Tests;

/// <summary>Where nodes end up: their lower left corner and size in units of a screen of 800 × 600.</summary>
public class LayoutTests
{
    static UiNode Stage()
    {
        Screen.Set(800, 600);
        var top = new UiNode("stage");
        top.Add<Canvas>().ReferenceHeight = 600;
        return top;
    }

    /// <summary>
    /// The corner has been through scale and parents, the size has not. The invariant culture keeps
    /// the decimal point the same on every machine.
    /// </summary>
    static string Where(UiNode node)
    {
        var size = node.Size;
        var corner = node.ToScreen(node.LocalRect.Min);
        return string.Create(System.Globalization.CultureInfo.InvariantCulture, $"{corner.X:0.##} {corner.Y:0.##} {size.X:0.##} {size.Y:0.##}");
    }

    static UiNode Box(UiNode parent, float w, float h) => UiNode.TopLeft(parent, "box", 0, 0, w, h);

    /// <summary>
    /// The anchors span twice the parent, 1600 × 1200, and the offsets take off 8 and 4: 1592 ×
    /// 1196. Halved about the centre at (400, 300), the left edge is 400 − 1592 / 4 = 2 and the
    /// lower one 300 − 1196 / 4 = 1.
    /// </summary>
    static void SpreadOut(UiNode n)
    {
        n.SetAnchors(new(-0.5f), new(1.5f));
        n.SetOffsets(new(4, 2), new(-4, -2));
        n.Scale = new(0.5f);
    }

    /// <summary>
    /// The pivot is on the left edge, so that edge stays at x = 100 while the node reaches to the
    /// left of it. Where follows the local minimum and still tells 100.
    /// </summary>
    static void Mirror(UiNode n)
    {
        n.PlaceTopLeft(100, 50, 40, 20);
        n.Scale = new(-1, 1);
    }

    /// <summary>
    /// FillParent takes left, bottom, right, top: 1, 2, 3, 4 leave 800 − 4 by 600 − 6. A size set
    /// later grows about the pivot: 100 × 60 is centred at 350, 270, and with the pivot at the
    /// lower right, 50 wide at x = 333 begins at 283.
    /// </summary>
    public static TheoryData<string, Action<UiNode>, string> Places => new()
    {
        { "y down from the top left", n => n.PlaceTopLeft(10, 20, 30, 40), "10 540 30 40" },
        { "fills less margins", n => n.FillParent(1, 2, 3, 4), "1 2 796 594" },
        { "stretched one way, pinned the other", n => { n.SetAnchors(new(0, 1), new(1, 1)); n.SetOffsets(new(7, -7), new(-7, 0)); }, "7 593 786 7" },
        { "anchors outside, halved", SpreadOut, "2 1 1592 1196" },
        { "mirrored about its left edge", Mirror, "100 530 40 20" },
        { "size kept when stretched", n => { n.FillParent(); n.Size = new(100, 60); }, "350 270 100 60" },
        { "at a pixel", n => { n.Pivot = new(1, 0); n.ScreenPosition = new(333, 222); n.Size = new(50, 50); }, "283 222 50 50" },
    };

    [Theory]
    [MemberData(nameof(Places))]
    public void APlaceFollowsFromAnchorsPivotAndOffsets(string what, Action<UiNode> place, string expected)
    {
        using var host = Host.Headless();
        var node = new UiNode(what, Stage());
        place(node);
        Assert.Equal(expected, Where(node));
    }

    /// <summary>
    /// The box is 200 × 100 in the top left corner, so its upper edge is y = 600. Children start at
    /// that corner with their own sizes until the group lays them out.
    /// </summary>
    static void Arrange<T>(UiNode box, Action<T> settings, params (float W, float H)[] children) where T : LayoutGroup, new()
    {
        box.PlaceTopLeft(0, 0, 200, 100);
        settings(box.Add<T>());
        foreach (var (w, h) in children) Box(box, w, h);
    }

    /// <summary>
    /// Finds the child by its index, so it has to come after Arrange has made the children.
    /// </summary>
    static void Hint(UiNode box, int child, float width, float flexible = 0)
    {
        var hints = ((UiNode)box.Children[child]).Add<LayoutHints>();
        hints.PreferredSize = new(width, -1);
        hints.Flexible = new(flexible, -1);
    }

    public static TheoryData<string, Action<UiNode>, string[]> Groups => new()
    {
        {
            "a row gathers in the middle, sizes kept",
            box => Arrange<Row>(box, r => { r.Spacing = 4; r.Align = TextAlign.MiddleCentre; }, (30, 20), (50, 40)),
            ["58 540 30 20", "92 530 50 40"]
        },
        {
            "a column shares out its width, not its height",
            box => Arrange<Column>(box, c =>
            {
                // In the order left, right, top, bottom: the width is 200 − 11 − 9 = 180 and the
                // first child's lower edge 600 − 5 − 20 = 575.
                c.Padding = new(11, 9, 5, 0);
                c.Spacing = 2;
                c.ControlsWidth = c.ExpandsWidth = true;
            }, (10, 20), (10, 30)),
            ["11 575 180 20", "11 543 180 30"]
        },
        {
            "left-over room goes to the flexible",
            box =>
            {
                Arrange<Row>(box, r => r.ControlsWidth = true, (9, 10), (9, 10), (9, 10));
                Hint(box, 0, 40);
                Hint(box, 1, 20, 1);
                // The preferred widths take 80 of 200. The other 120 are split 1 to 3, which gives
                // 20 + 30 = 50 and 20 + 90 = 110.
                Hint(box, 2, 20, 3);
            },
            ["0 590 40 10", "40 590 50 10", "90 590 110 10"]
        },
        {
            "too little room: all give way",
            box =>
            {
                Arrange<Row>(box, r => r.ControlsWidth = true, (9, 10), (9, 10));
                Hint(box, 0, 300);
                // 400 are wanted and 200 are there, so each gets half of its wish.
                Hint(box, 1, 100);
            },
            ["0 590 150 10", "150 590 50 10"]
        },
        {
            "a grid wraps after its columns, from the top centre",
            box => Arrange<Grid>(box, g => { g.Columns = 3; g.CellSize = new(40, 30); g.Spacing = new(5, 2); g.Align = TextAlign.UpperCentre; },
                (1, 1), (1, 1), (1, 1), (1, 1)),
            ["35 570 40 30", "80 570 40 30", "125 570 40 30", "35 538 40 30"]
        },
        {
            "a grid without columns takes as many as fit",
            box => Arrange<Grid>(box, g => { g.CellSize = new(90, 20); g.Padding = new(6, 6, 6, 6); }, (1, 1), (1, 1), (1, 1)),
            ["6 574 90 20", "96 574 90 20", "6 554 90 20"]
        },
        {
            "hidden and ignored children take no part",
            box =>
            {
                Arrange<Row>(box, _ => { }, (10, 10), (20, 10), (30, 10));
                box.Children[0].SetActive(false);
                // Neither of the first two is moved, and the third starts at 0 as if it were the
                // first.
                box.Children[1].Add<LayoutHints>().IsIgnored = true;
            },
            ["0 590 10 10", "0 590 20 10", "0 590 30 10"]
        },
        {
            "a list grows with fitted rows inside it",
            box =>
            {
                Arrange<Column>(box, c => c.Spacing = 1);
                box.Add<Fitter>().FitsHeight = true;
                for (int i = 0; i < 2; i++)
                {
                    var row = Box(box, 50, 5);
                    row.Add<Row>().Padding = new(2, 2, 3, 3);
                    // Row heights come from their contents, 10 + 6 and 11 + 6, instead of the 5
                    // they were made with. The column has to place the second row by the fitted
                    // height of the first: 600 − 16 − 1 − 17 = 566.
                    row.Add<Fitter>().FitsHeight = true;
                    Box(row, 10, 10 + i);
                }
            },
            ["0 584 50 16", "0 566 50 17"]
        },
    };

    [Theory]
    [MemberData(nameof(Groups))]
    public void GroupsPlaceTheirChildren(string what, Action<UiNode> build, string[] expected)
    {
        using var host = Host.Headless();
        var box = new UiNode(what, Stage());
        build(box);
        host.Frame();
        Assert.Equal(expected, Enumerable.Range(0, box.ChildCount).Select(i => Where((UiNode)box.Children[i])));
    }

    [Fact]
    public void AGridThatIsEmptiedAndRefilledHoldsOnlyTheNew()
    {
        using var host = Host.Headless();
        var box = UiNode.TopLeft(Stage(), "grid", 0, 0, 200, 100);
        var grid = box.Add<Grid>();
        grid.CellSize = new(50, 50);
        box.Add<Fitter>().FitsHeight = true;
        for (int i = 0; i < 8; i++) Box(box, 1, 1).Name = "old";
        host.Frame();
        // Four cells of 50 fit into 200, so eight make two rows.
        Assert.Equal(100, box.Height);

        while (box.ChildCount > 0) EngineObject.Destroy(box.Children[0]);
        var added = Box(box, 1, 1);
        added.Add<Image>();
        // Lays out at once, without a frame, so the hit test below already meets the new places.
        UiLayout.LayoutNow(box);
        var hits = new List<Graphic>();
        UiHits.HitAll(new(10, 590), hits);

        Assert.Equal("0 550 50 50", Where(added));
        Assert.Equal(50, box.Height);
        Assert.Same(added, Assert.Single(hits).Node);
        Assert.Null(box.FindDeep("old"));
    }

    [Fact]
    public void ATextGivesItsListTheHeightOfItsLines()
    {
        using var host = Host.Headless();
        var list = UiNode.TopLeft(Stage(), "list", 0, 0, 120, 10);
        var column = list.Add<Column>();
        column.ControlsWidth = column.ControlsHeight = column.ExpandsWidth = true;
        list.Add<Fitter>().FitsHeight = true;
        var text = new UiNode("text", list).Add<TextBlock>();
        text.Text = "one";
        host.Frame();
        float line = list.Height;
        text.Text = "one\ntwo words that go on and on, beyond the edge";
        host.Frame();
        Assert.True(line > 10);
        Assert.True(list.Height >= line * 3, $"{list.Height} for lines of {line}");
        // At this width nothing wraps, and the typed line break alone is left: two lines. The
        // height of 0 is replaced by the fitter.
        list.Size = new(2000, 0);
        host.Frame();
        Assert.Equal(line * 2, list.Height, 0.01);
    }
}
