/*
 * Builds two arrows with a track between them and keeps one clamped integer. Init has to run
 * before the other methods, since it creates the nodes that they touch. Arrow clicks and Step wrap
 * around at the ends, while the pointer's place on the track is turned into a value by Follow;
 * both end in SetValue, which stores, redraws and, if asked, tells the callback.
 */
namespace Client;

/// <summary>
/// A whole number that two arrows change step by step, around from one end to the other. Shows its place among all, or a thumb on a track,
/// which also follows the pointer.
/// </summary>
public sealed class QelStepSlider : UiComponent, IPointerDown, IDragHandler
{
    const float ArrowSize = 20, ThumbWidth = 16, TallestThumb = 24;

    static readonly Color TextColor = new(0.95f, 0.88f, 0.68f), DisabledColor = new(0.5f, 0.5f, 0.5f, 0.6f);

    Button _prevBtn = null!, _nextBtn = null!;
    UiNode _track = null!;
    /// <summary>
    /// Null means text mode: the label shows the place and Follow ignores the pointer.
    /// </summary>
    UiNode? _thumb;
    TextBlock _label = null!;
    Action<int>? _onChanged;
    bool _interactable = true;

    public int Value { get; private set; }
    public int MinValue { get; private set; }
    public int MaxValue { get; private set; }

    /// <param name="min">The first value.</param>
    /// <param name="max">The last.</param>
    /// <param name="initial">The one to begin with.</param>
    /// <param name="thumbSprite">Without one, the value shows as a text.</param>
    /// <param name="onChanged">Told the new value when the player changes it.</param>
    public void Init(int min, int max, int initial, Sprite? thumbSprite, Action<int>? onChanged)
    {
        _onChanged = onChanged;
        float w = Rect.Width, h = Rect.Height;
        _track = new UiNode("Track", Rect);
        _track.SetAnchors(new(0, 0.5f), new(1, 0.5f));
        _track.SetOffsets(new(ArrowSize, -h / 2), new(-ArrowSize, h / 2));
        _track.Add<Image>().Color = Color.Clear;
        _label = QelUiFactory.AddTextComponent(UiNode.Fill(_track, "StepText"), "", 13, TextAlign.MiddleCentre, TextColor);
        _label.TakesHits = false;
        if (thumbSprite != null)
        {
            _thumb = new UiNode("Thumb", _track) { Size = new(ThumbWidth, MathF.Min(h, TallestThumb)) };
            var image = _thumb.Add<Image>();
            image.Sprite = thumbSprite;
            image.KeepsAspect = true;
            image.TakesHits = false;
        }
        float y = MathF.Round((h - ArrowSize) / 2);
        _prevBtn = AddArrow("Prev", 0, y, "arrow_left", "<", -1);
        _nextBtn = AddArrow("Next", MathF.Round(w - ArrowSize), y, "arrow_right", ">", 1);
        // Comes last because it redraws, which needs the label and, if there is one, the thumb.
        SetRange(min, max, initial, notify: false);
    }

    Button AddArrow(string name, float x, float y, string picture, string sign, int step)
    {
        var node = UiNode.TopLeft(Rect, name, x, y, ArrowSize, ArrowSize);
        var image = node.Add<Image>();
        var button = node.Add<Button>();
        QelUiFactory.ApplyButtonSpriteState(button, $"interface/outer/{picture}.ddj");
        // With no picture on the arrow, a brown box with the sign stands in for it.
        if (image.Sprite == null)
        {
            image.Color = new(0.35f, 0.25f, 0.15f, 0.9f);
            QelUiFactory.CreateChildText(node, sign, 14, TextAlign.MiddleCentre);
        }
        button.Clicked += () => Step(step);
        node.Add<QelUiHoverSound>();
        return button;
    }

    /// <summary>
    /// A max below min is raised to min, so 5 to 3 becomes the single value 5.
    /// </summary>
    public void SetRange(int min, int max, int value, bool notify)
    {
        (MinValue, MaxValue) = (min, Math.Max(max, min));
        SetValue(value, notify);
    }

    /// <summary>
    /// Does not compare with the old value: with notify set, the callback runs even if nothing
    /// changed. It runs last, so it sees the new Value.
    /// </summary>
    public void SetValue(int value, bool notify)
    {
        Value = Math.Clamp(value, MinValue, MaxValue);
        RefreshVisuals();
        if (notify) _onChanged?.Invoke(Value);
    }

    /// <summary>
    /// Stops the arrows, Step and the pointer; SetValue and SetRange still work.
    /// </summary>
    public void SetInteractable(bool enabled)
    {
        _interactable = _prevBtn.IsInteractive = _nextBtn.IsInteractive = enabled;
        RefreshVisuals();
    }

    /// <summary>What a click on an arrow does, for keys that do the same.</summary>
    public void Step(int delta)
    {
        if (!_interactable) return;
        QelAudioManager.Instance.PlayUiClick();
        if (MaxValue == MinValue) return;
        int value = Value + delta;
        // A step past an end lands on the opposite end, however far it overshoots: in 0 to 4, 3
        // plus 3 gives 0.
        SetValue(value < MinValue ? MaxValue : value > MaxValue ? MinValue : value, notify: true);
    }

    void IPointerDown.PointerPressed(PointerEvent e) => Follow(e);
    bool IDragHandler.TakesDrag(PointerEvent e) => IsOnTrack(e.PressPosition);
    void IDragHandler.DragBegan(PointerEvent e) => Follow(e);
    void IDragHandler.DragMoved(PointerEvent e) => Follow(e);
    void IDragHandler.DragEnded(PointerEvent e) { }

    bool IsOnTrack(Vector2 pixel) => _track.LocalRect.Contains(_track.FromScreen(pixel));

    void Follow(PointerEvent e)
    {
        // The place of the press decides, not the present one, so a drag begun on the track goes
        // on when the pointer leaves it.
        if (!_thumb || !_interactable || !IsOnTrack(e.PressPosition)) return;
        // Half a thumb is taken off so that the thumb's centre meets the pointer. On a track 116
        // wide, a pointer 58 from the left gives 50 of 100, a share of 0.5.
        float along = _track.FromScreen(e.Position).X - _track.LocalRect.Min.X - ThumbWidth / 2;
        float share = Math.Clamp(along / (_track.Width - ThumbWidth), 0, 1);
        int value = MinValue + Scalar.Round(share * (MaxValue - MinValue));
        // Moves within the same step tell nobody.
        if (value != Value) SetValue(value, notify: true);
    }

    void RefreshVisuals()
    {
        bool hasChoice = MinValue < MaxValue;
        // Counted from one: in 0 to 4, the value 2 reads "3 / 5".
        _label.Text = hasChoice && !_thumb ? $"{Value + 1} / {MaxValue - MinValue + 1}" : "";
        _label.Color = _interactable ? TextColor : DisabledColor;
        if (!_thumb) return;
        // A single value has no span to divide by, so its thumb rests in the middle.
        float share = hasChoice ? (float)(Value - MinValue) / (MaxValue - MinValue) : 0.5f;
        _thumb.SetAnchors(new(share, 0.5f), new(share, 0.5f));
        // Shifts by 8 at share 0, 0 at the middle and -8 at share 1, matching the half thumb in
        // Follow.
        _thumb.AnchoredPosition = new(ThumbWidth * (0.5f - share), 0);   // it stays within the track at both ends
    }
}
