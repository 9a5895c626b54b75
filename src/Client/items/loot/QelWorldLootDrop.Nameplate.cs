namespace Client;

// Its name on the screen: over everything that lies there while Alt is held or the option says so, else only under the pointer.
public sealed partial class QelWorldLootDrop
{
    const float Above = 3.5f, NearestSeen = 0.5f, FarthestSeen = 280, NameScale = 0.46f;
    const float LeastWidth = 42, RowHeight = 15, Crossing = 0.48f;   // of their widths together

    [AllowNull] UiNode _labelRt;
    Image _labelBg = null!;
    TextBlock _labelText = null!;
    Color _baseLabelColor = Color.White;
    bool _isHovered, _labelVisible;
    float _lastScreenX, _lastScreenY, _width;

    string Title
    {
        get
        {
            if (GoldAmount > 0) return QelLocalization.TranslateUiText($"{GoldAmount:N0} Vàng");
            if (!IsTradeCargoPack) return ItemDef!.name;
            string prefix = QelLocalization.TranslateUiText(TradeIsStolen ? "[Hàng Cướp]" : "[Hàng Đặc Sản]");
            return $"{prefix} {ItemDef!.name} x{Math.Max(ItemEntry!.count, 1)}";
        }
    }

    void CreateNameplate(Color color)
    {
        var world = QelWorldManager.Instance;
        if (!world) return;
        _baseLabelColor = color;
        _labelRt = new UiNode("LootLabel", world.Hud.NameplateLayer) { Scale = new(NameScale) };
        _labelBg = _labelRt.Add<Image>();
        (_labelBg.Color, _labelBg.TakesHits) = (default, false);
        var row = _labelRt.Add<Row>();
        row.Padding = new(8, 8, 2, 2);
        row.ControlsWidth = true;
        row.ControlsHeight = true;
        var fitter = _labelRt.Add<Fitter>();
        (fitter.FitsWidth, fitter.FitsHeight) = (true, true);
        var words = new UiNode("Txt", _labelRt);
        words.Add<QelSkipLocalizationTag>();
        _labelText = words.Add<TextBlock>();
        QelUiFactory.ApplyAuthenticOverheadTextStyle(_labelText, 22, color);
        RefreshNameplateText();
        _labelVisible = QelWorldWindowsUI.OptShowDropItemNames;
        _labelRt.SetActive(_labelVisible);
    }

    public void RefreshNameplateText()
    {
        if (!_labelRt) return;
        _labelText.Text = Title;
        UiLayout.LayoutNow(_labelRt);
    }

    /// <summary>After a change of the language.</summary>
    public static void RefreshAllNameplates()
    {
        foreach (var drop in All) drop.RefreshNameplateText();
    }

    protected override void LateTick()
    {
        if (IsPickedUp || !_labelRt) return;
        var camera = QelGameFlowManager.GetCachedMainCamera();
        var at = camera ? camera.WorldToScreen(Node.Position + new Vector3(0, Above, 0)) : default;
        bool isWanted = _isHovered || QelWorldWindowsUI.OptShowDropItemNames || Input.IsHeld(Key.LeftAlt) || Input.IsHeld(Key.RightAlt);
        _labelVisible = isWanted && at.Z is > NearestSeen and < FarthestSeen;
        if (_labelRt.IsActiveSelf != _labelVisible) _labelRt.SetActive(_labelVisible);
        if (!_labelVisible) return;
        (_lastScreenX, _lastScreenY) = (MathF.Round(at.X), MathF.Round(at.Y));
        StandAboveOthers();
        _labelRt.ScreenPosition = new(_lastScreenX, _lastScreenY);
    }

    /// <summary>Of two names that would lie across each other the later one stands a row above.</summary>
    void StandAboveOthers()
    {
        float unit = _labelRt.ToScreenMatrix.M11;
        float width = _labelRt.Size.X * unit;
        unit /= NameScale;   // pixels of the window in one of the plate
        _width = MathF.Max(width, LeastWidth * unit);
        foreach (var other in All)
        {
            if (ReferenceEquals(other, this)) return;
            if (other._labelVisible && MathF.Abs(_lastScreenX - other._lastScreenX) < (_width + other._width) * Crossing
                && MathF.Abs(_lastScreenY - other._lastScreenY) < RowHeight * unit)
                _lastScreenY = other._lastScreenY + MathF.Round((RowHeight + 1) * unit);
        }
    }

    /// <summary>The pointer is over it, or no longer.</summary>
    public void SetHovered(bool hovered)
    {
        if (_isHovered == hovered) return;
        _isHovered = hovered;
        if (!_labelRt) return;
        _labelBg.Color = hovered ? new(0.03f, 0.05f, 0.09f, 0.56f) : default;
        _labelText.Color = hovered ? Color.Lerp(_baseLabelColor, Color.White, 0.42f) : _baseLabelColor;
    }

    /// <summary>The drop whose name is there; the newest where names overlap.</summary>
    public static QelWorldLootDrop? FindDropAtScreenPos(Vector2 screenPos)
    {
        for (int i = All.Count - 1; i >= 0; i--)
        {
            var label = All[i]._labelRt;
            if (label && label.IsActive && label.Covers(screenPos)) return All[i];
        }
        return null;
    }
}
