/*
 * Builds the board once, hidden under the plate, and afterwards only shows, hides, colours and
 * retitles it. The constructor lays down the back, the frame, the icon and then the title, and the
 * board stays dark until Show is called. A frame piece or icon whose picture is missing is left
 * out, and the rest still works.
 */
namespace Client;

/// <summary>The board with the stall's name over its keeper.</summary>
sealed class StallSign
{
    const string Art = "interface/stall/stl_wnd_";

    static readonly Color Selling = new(1, 0.94f, 0.62f), Editing = new(0.84f, 0.88f, 0.94f);

    readonly UiNode _sign;
    readonly Image _back;
    readonly TextBlock _title;

    public StallSign(UiNode plate)
    {
        _sign = UiNode.Hang(plate, "StallOverheadSign", new(0.5f, 0), new(0, 38), new(228, 28));
        _back = _sign.Add<Image>();
        _back.TakesHits = false;
        _sign.AddEffect<Outline>(new(0.92f, 0.78f, 0.36f, 0.92f), new(1, -1));
        AddFrame();
        var icon = AddPiece("StallIc", Art + "titleicon.png", new(0, 0.5f), new(0, 0.5f), new(20, 20));
        if (icon) (icon.KeepsAspect, icon.Rect.AnchoredPosition) = (true, new(5, 0));
        // Laid out at double size and scaled by half: 396 by 40 takes up 198 by 20 of the 228 by
        // 28 board.
        _title = Label.Put(new("StallTitle", _sign) { Size = new(396, 40), Scale = new(0.5f), AnchoredPosition = new(11, 0) }, "",
            new(21, Color.White) { IsBold = true, Outline = Black(0.94f, 1) });
        _title.Node.Add<QelSkipLocalizationTag>();
        _sign.SetActive(false);
    }

    void AddFrame()
    {
        foreach (var (name, art, x, y) in ((string, string, int, int)[])[("LU", "left_up", 0, 1), ("RU", "right_up", 1, 1), ("LD", "left_down", 0, 0),
            ("RD", "right_down", 1, 0)])
            AddPiece(name, $"{Art}title_{art}.png", new(x, y), new(x, y), new(5));
        // Stretched between two anchors, the size is a difference from the edge: 10 less than the
        // height of 28 gives 18, which leaves 5 at both ends for the corners.
        AddPiece("LS", Art + "title_left_side.png", new(0, 0), new(0, 1), new(3, -10));
        AddPiece("RS", Art + "title_right_side.png", new(1, 0), new(1, 1), new(3, -10));
        AddPiece("TopBar", Art + "sidel_corner.png", new(0, 1), new(1, 1), new(-10, 2));
        AddPiece("BotBar", Art + "sider_corner.png", new(0, 0), new(1, 0), new(-10, 2));
    }

    /// <summary>Lies within the edge or corner at which it is anchored. Null without its picture.</summary>
    Image? AddPiece(string name, string art, Vector2 anchorMin, Vector2 anchorMax, Vector2 size)
    {
        if (UiSp(art) is not { } sprite) return null;
        // The pivot lies midway between the anchors, so a piece grows inward: the corner at (0, 1)
        // hangs from its own upper left.
        var piece = new UiNode(name, _sign) { Pivot = (anchorMin + anchorMax) / 2 }.Add<Image>();
        piece.Rect.SetAnchors(anchorMin, anchorMax);
        piece.Rect.ExtraSize = size;
        (piece.Sprite, piece.TakesHits) = (sprite, false);
        return piece;
    }

    public void Hide() => _sign.SetActive(false);

    public void Show(string title, bool isSelling, int color)
    {
        _sign.SetActive(true);
        // The index is used as it comes, so the caller must have clamped it; -1 or 8 would throw.
        _back.Color = QelPlayerController.AuthenticStallSignColors[color];
        _title.Text = isSelling ? PlayerText.Clean(title) : $"{QelLocalization.TranslateUiText("[Đang sửa]")} {PlayerText.Clean(title)}";
        _title.Color = isSelling ? Selling : Editing;
    }
}
