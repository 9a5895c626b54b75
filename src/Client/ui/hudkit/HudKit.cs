namespace Client;

/// <summary>
/// Boxes, frames, texts, buttons and pictures of which the HUD and the world's windows are made. Every file of the client can use these names as
/// they are. Unlike in the front end, places count upward from the parent's top-left corner: what lies inside has a negative y.
/// </summary>
public static partial class HudKit
{
    /// <summary>Fills the parent.</summary>
    public static void StretchFull(UiNode rt) => rt.FillParent();

    /// <summary>The one builder whose y counts downward.</summary>
    public static UiNode CreateChildRect(UiNode parent, string name, float x, float yTop, float w, float h) =>
        UiNode.TopLeft(parent, name, x, yTop, w, h);

    /// <summary>A picture, or a dark patch in its place where it is missing.</summary>
    public static Image AddQelSprite(UiNode rt, Sprite? sp, Color tint, bool raycast)
    {
        var image = rt.Add<Image>();
        image.Wear(sp);
        image.Color = sp != null ? tint : new(0.25f * tint.R, 0.22f * tint.G, 0.2f * tint.B, 0.85f);
        image.TakesHits = raycast;
        return image;
    }

    /// <summary>A thin frame line.</summary>
    public static void AddGoldBorder(UiNode rt, Color col) => rt.AddEffect<Outline>(col, new(1.4f, -1.4f));

    /// <summary>
    /// Eight pictures around a rectangle, named "…_left_up", "…_mid_up", "…_right_side" and so on. Sides repeat theirs; one that is missing
    /// is left out. Of several names the first counts that has the piece.
    /// </summary>
    public static void AddFrame(UiNode rt, float thickness, params string[] pictures)
    {
        for (int y = -1; y <= 1; y++)
        {
            for (int x = -1; x <= 1; x++)
            {
                if (x == 0 && y == 0) continue;
                string piece = $"{(x < 0 ? "left" : x > 0 ? "right" : "mid")}_{(y < 0 ? "down" : y > 0 ? "up" : "side")}";
                if (FirstOf(pictures, piece) is not { } sprite) continue;
                var node = new UiNode(piece, rt);
                var (fromX, toX, left, right) = Reach(x);
                var (fromY, toY, bottom, top) = Reach(y);
                node.SetAnchors(new(fromX, fromY), new(toX, toY));
                node.SetOffsets(new(left, bottom), new(right, top));
                var image = node.Add<Image>();
                image.Sprite = sprite;
                image.Kind = x == 0 || y == 0 ? ImageKind.Tiled : ImageKind.Simple;
                image.TakesHits = false;
            }
        }

        static Sprite? FirstOf(string[] pictures, string piece)
        {
            foreach (string picture in pictures) if (UiSp($"{picture}_{piece}.png") is { } sprite) return sprite;
            return null;
        }

        // Anchors and offsets along one axis: at its beginning, between the corners, at its end.
        (float From, float To, float Start, float End) Reach(int place) => place switch
        {
            < 0 => (0, 0, 0, thickness),
            0 => (0, 1, thickness, -thickness),
            > 0 => (1, 1, -thickness, 0),
        };
    }

    /// <param name="parent">What it lies in.</param>
    /// <param name="name">Part of the layout: others find it by this.</param>
    /// <param name="aMin">Lower left anchor.</param>
    /// <param name="aMax">Upper right anchor.</param>
    /// <param name="pos">From the anchor, y upward.</param>
    /// <param name="size">Its width counts unless it stretches.</param>
    /// <param name="col">A flat colour.</param>
    /// <param name="pivotY">1 = it hangs from its place.</param>
    /// <param name="stretchX">As wide as the stretch between the anchors.</param>
    public static UiNode MakeBox(UiNode parent, string name, Vector2 aMin, Vector2 aMax, Vector2 pos, Vector2 size, Color col, float pivotY = 1,
        bool stretchX = false)
    {
        var box = new UiNode(name, parent) { Pivot = new(aMin.X == aMax.X ? aMin.X : 0.5f, pivotY) };
        box.SetAnchors(aMin, aMax);
        box.ExtraSize = stretchX ? size with { X = 0 } : size;
        box.AnchoredPosition = pos;
        box.Add<Image>().Color = col;
        return box;
    }

    public static TextBlock MakeText(UiNode parent, string name, Vector2 pos, Vector2 size, float fontSize, TextAlign align, Color col,
        bool shadow = true) =>
        Label.Put(UiNode.TopLeftUp(parent, name, pos.X, pos.Y, size.X, size.Y), "",
            new(fontSize, col, align) { Outline = shadow ? Black(0.9f, 1) : null });

    /// <summary>Laid out at twice its size and shown at half.</summary>
    public static TextBlock MakeSharpText(UiNode parent, string name, Vector2 pos, Vector2 size, float fontSize, TextAlign align, Color col,
        bool bold = false) =>
        Label.Put(UiNode.TopLeftUp(parent, name, pos.X, pos.Y, size.X, size.Y).Finer(2), "",
            new(fontSize * 2, col, align) { IsBold = bold, RunsOver = true, Outline = Black(0.92f, 1.35f), Shadow = Black(0.72f, 0, 2) });

    public static Button MakeButton(UiNode parent, string name, Vector2 pos, Vector2 size, string label, Action? onClick, Color bgCol, float fontSize)
    {
        var box = MakeBox(parent, name, new(0, 1), new(0, 1), pos, size, bgCol);
        AddGoldBorder(box, new(0.75f, 0.6f, 0.28f, 0.85f));
        var text = MakeText(box, "Text", Vector2.Zero, size, fontSize, TextAlign.MiddleCentre, new(0.98f, 0.93f, 0.78f));
        text.Text = label;
        var button = box.Add<Button>();
        button.Label = text;
        button.Clicked += PlayClick;
        if (onClick != null) button.Clicked += onClick;
        return button;
    }

    /// <summary>Makes something that can be seen a button, with the sound of a click.</summary>
    internal static Button AddClick(UiNode node, Action onClick)
    {
        var button = node.Add<Button>();
        button.Clicked += PlayClick;
        button.Clicked += onClick;
        return button;
    }

    static readonly Action PlayClick = () => QelAudioManager.Instance.PlayUiClick();

    internal static UiNode Centred(UiNode parent, string name, Vector2 size, Vector2 at = default) => UiNode.Hang(parent, name, new(0.5f), at, size);

    internal static TextBlock CentredText(UiNode parent, string name, Vector2 at, Vector2 size, float fontSize, Color color, float outline) =>
        Label.Put(Centred(parent, name, size, at), "",
            new(fontSize, color) { IsBold = true, Wraps = false, RunsOver = true, Outline = Black(0.96f, outline) });

    /// <summary>How full a bar is.</summary>
    internal static float Share(float value, float most) => Math.Clamp(value / MathF.Max(most, 1), 0, 1);

    /// <summary>A thin scroll bar along the right edge.</summary>
    internal static ScrollBar AddSlimBar(UiNode parent, Vector2 offsetMin, Vector2 offsetMax, ScrollView view, float thumb)
    {
        var track = new UiNode("Scrollbar", parent);
        track.SetAnchors(new(1, 0), Vector2.One);
        track.SetOffsets(offsetMin, offsetMax);
        track.Add<Image>().Color = new(0.08f, 0.09f, 0.085f, 0.85f);
        var bar = track.Add<ScrollBar>();
        bar.Thumb = UiNode.Fill(track, "Handle");
        bar.Thumb.Add<Image>().Color = new(0.76f, 0.66f, 0.42f, 0.94f);
        view.Bar = bar;
        track.Add<QelCompactScrollbarThumb>().Configure(bar, view, thumb);
        return bar;
    }
}
