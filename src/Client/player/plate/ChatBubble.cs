namespace Client;

/// <summary>What a player just said, over the head for a few seconds.</summary>
sealed class ChatBubble
{
    const int LongestText = 76;
    const float Cap = 8, WidestSmall = 184;

    const string Name = "OverheadChatBubble";

    readonly UiNode _bubble;
    readonly Image _left, _middle, _right;
    readonly TextBlock _words;
    readonly float _lower;
    double _hideAt;

    /// <param name="lower">How far it hangs below its usual height, over a plate with fewer rows.</param>
    public ChatBubble(UiNode plate, float lower = 0)
    {
        _lower = lower;
        _bubble = new(Name, plate) { Pivot = new(0.5f, 0) };
        _bubble.SetAnchors(new(0.5f, 0), new(0.5f, 0));
        _left = AddPiece("CapLeft", new(0, 0), new(0, 1), 0, Cap);
        _middle = AddPiece("BodyMid", new(0, 0), new(1, 1), Cap, -Cap);
        _right = AddPiece("CapRight", new(1, 0), new(1, 1), -Cap, 0);
        _right.Rect.Scale = new(-1, 1);
        _words = Label.Put(new("BubbleTxt", _bubble) { Scale = new(0.5f), AnchoredPosition = new(0, 0.5f) }, "",
            new(20, Color.White) { Shadow = Black(0.9f, 1) });
        _bubble.SetActive(false);
    }

    Image AddPiece(string name, Vector2 anchorMin, Vector2 anchorMax, float from, float to)
    {
        var piece = new UiNode(name, _bubble).Add<Image>();
        piece.Rect.SetAnchors(anchorMin, anchorMax);
        piece.Rect.SetOffsets(new(from, 0), new(to, 0));
        piece.TakesHits = false;
        return piece;
    }

    public bool IsShown => _bubble.IsActiveSelf;

    public static bool IsShownOver(Node plate)
    {
        var bubble = plate.Find(Name);
        return bubble && bubble.IsActiveSelf;
    }

    public void Say(string text, float seconds)
    {
        PlayerText.Show(_words, PlayerText.Cut(text.Trim(), LongestText, "..."));
        float width = PlateRow.MeasureTightOverheadWidth(_words, 12, 420);
        bool isBig = width > WidestSmall || text.Trim().Contains('\n');
        _bubble.Size = isBig ? new(Math.Clamp(0.56f * width + 26, 118, 224), 48) : new(Math.Clamp(width + 20, 44, 206), 28);
        _bubble.AnchoredPosition = new(0, (isBig ? 62 : 52) - _lower);
        _words.Rect.Size = 2 * (_bubble.Size - new Vector2(2 * Cap, 6));
        string art = isBig ? "chatwindow_big_" : "chatwindow_small_";
        _left.Sprite = _right.Sprite = Art(art + "side");
        _middle.Sprite = Art(art + "middle");
        foreach (var piece in (Image[])[_left, _middle, _right]) piece.Color = piece.Sprite != null ? Color.White : new(0.08f, 0.09f, 0.11f, 0.78f);
        _hideAt = Clock.UnscaledNow + Math.Clamp(seconds, 2.8f, 7);
        _bubble.SetActive(true);
    }

    static Sprite? Art(string name) => AuthUiSp(name) ?? UiSp($"interface/chat/{name}.png");

    public void HideWhenOver()
    {
        if (_bubble.IsActiveSelf && Clock.UnscaledNow >= _hideAt) _bubble.SetActive(false);
    }
}
