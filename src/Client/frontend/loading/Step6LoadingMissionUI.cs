/*
 * Builds and animates the loading screen, which the world load and the journey share. Initialize
 * hides it; both ways in call EnsureUiBuilt before they make the node active, because Tick and
 * LateTick use the built parts without a check. They then choose a picture through ShowArtwork and
 * move _targetFill, while Tick brings the shown gauge after it. Either _loadRoutine or
 * _manualTeleportMode says who drives the gauge, and starting one ends the other.
 */
namespace Client;

/// <summary>The picture of a city with a gauge, while a character enters the world or travels to another city.</summary>
public sealed partial class Step6LoadingMissionUI : Component
{
    const float GaugeSpeed = 3.8f;   // fills a second
    const float GaugeWidth = 1121;

    QelGameFlowManager _flow = null!;
    UiNode _root = null!, _gauge = null!;
    Image _bgImage = null!;
    Image _startAnimImg = null!, _gaugeFill = null!;
    TextBlock _statusLabel = null!;
    /// <summary>
    /// Entries may be null where the catalog has no such picture; Tick then keeps the frame before.
    /// </summary>
    readonly Sprite?[] _startFrames = new Sprite?[10];
    Handle? _loadRoutine;
    /// <summary>
    /// What the gauge shows and where it is heading, both from 0 to 1. ShowFill is the one place
    /// that changes the first, so that it agrees with the image.
    /// </summary>
    float _displayedFill, _targetFill;
    bool _manualTeleportMode;

    public void Initialize(QelGameFlowManager flow)
    {
        _flow = flow;
        Node.SetActive(false);
    }

    void EnsureUiBuilt()
    {
        // The background image serves as the sign that the rest has been built.
        if (!_bgImage) BuildUi();
    }

    void BuildUi()
    {
        var catalog = QelDatabase.Instance.Catalog;
        var canvas = _root = QelScreenScaler.CreateFullCanvas("Step6_LoadingCanvas", 920, Node);
        for (int i = 0; i < _startFrames.Length; i++) _startFrames[i] = catalog.GetUiSprite($"interface/loading/start_loading_{i + 1:D2}.ddj");
        UiNode.Fill(canvas, "BlackBacking").Add<Image>().Color = Color.Black;

        var artwork = UiNode.Fill(canvas, "LoadingBg");
        _bgImage = artwork.Add<Image>();
        _bgImage.TakesHits = false;
        // Keeps the picture at 4 to 3 whatever the shape of the window; the black backing lies
        // behind it.
        artwork.Add<ParentCover>().Aspect = 4 / 3f;

        var emblem = QelScreenScaler.CreateCenteredPanel(canvas, "StartLoadingEmblem", 400, 148);
        emblem.AnchoredPosition = new(0, 40);
        _startAnimImg = emblem.Add<Image>();
        _startAnimImg.Sprite = _startFrames[0];
        _startAnimImg.KeepsAspect = true;
        _startAnimImg.TakesHits = false;
        // Stays hidden until ShowArtwork finds no picture for the city.
        emblem.SetActive(false);

        var frame = _gauge = QelScreenScaler.CreateCenteredPanel(canvas, "LoadingFrame", GaugeWidth, 64,
            catalog.GetUiSprite("interface/loading/loading_form.ddj"));
        PlaceAtBottom(frame, 124);
        var fill = QelScreenScaler.CreatePanel(frame, "GaugeFill", 28, 14, 1064, 20);
        _gaugeFill = fill.Add<Image>();
        _gaugeFill.Sprite = catalog.GetUiSprite("interface/loading/gauge_loading.ddj");
        _gaugeFill.Kind = ImageKind.FilledFromLeft;
        _gaugeFill.Fill = 0;
        _gaugeFill.TakesHits = false;
        var badge = QelScreenScaler.CreatePanel(frame, "NowLoadingBadge", 28, -32, 144, 20);
        QelScreenScaler.ScaleHudWidget(badge, 1.25f);
        badge.Add<CarvedHeading>().Show("interface/loading/nowloading", "Đang tải");

        _statusLabel = QelUiFactory.CreateQelText(canvas, "LoadDetail", 0, 0, 820, 32, "", 16, TextAlign.MiddleCentre,
            new(0.95f, 0.9f, 0.72f, 0.95f));
        _statusLabel.TakesHits = false;
        PlaceAtBottom(_statusLabel.Rect, 72);
    }

    /// <summary>
    /// Anchor and pivot are both the middle of the lower edge, so the height is measured from the
    /// bottom of the screen to the bottom of the node.
    /// </summary>
    static void PlaceAtBottom(UiNode node, float up)
    {
        node.SetAnchors(new(0.5f, 0), new(0.5f, 0));
        (node.Pivot, node.AnchoredPosition) = (new(0.5f, 0), new(0, up));
    }

    void ShowArtwork(int cityId, bool isEurope)
    {
        var artwork = ResolveCityLoadingArtwork(cityId, isEurope);
        _bgImage.Sprite = artwork;
        // The colour tints the sprite, so white leaves the picture as it is; without one, black
        // keeps the area from showing as a white sheet.
        _bgImage.Color = artwork != null ? Color.White : Color.Black;
        // The emblem stands in for a missing picture, and only if its first frame exists.
        _startAnimImg.Node.SetActive(artwork == null && _startFrames[0] != null);
    }

    void ShowFill(float fill)
    {
        _displayedFill = fill;
        _gaugeFill.Fill = fill;
    }

    protected override void Tick()
    {
        // At 3.8 fills a second an empty gauge is full in about 0.26 seconds. Unscaled time keeps
        // it moving when the game's clock is slowed or stopped.
        if (_manualTeleportMode || _loadRoutine is { IsRunning: true })
            ShowFill(Scalar.MoveTowards(_displayedFill, _targetFill, GaugeSpeed * Clock.UnscaledDelta));
        // Ten frames a second in a ring: at 12.34 seconds, 123 modulo 10 gives the entry with
        // index 3.
        if (_startAnimImg.Node.IsActive && _startFrames[(int)(Clock.UnscaledNow * 10) % _startFrames.Length] is { } frame)
            _startAnimImg.Sprite = frame;
    }

    /// <summary>
    /// Worked out anew each time from the canvas, so the gauge follows a change of the window's
    /// size.
    /// </summary>
    protected override void LateTick() => _gauge.Scale = new(FrontEnd.ScaleToFit(_root, GaugeWidth, 1.15f));
}
