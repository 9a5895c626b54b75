namespace Client;

// Its name on the screen: over everything that lies there while Alt is held or the option says so, else only under the pointer.
public sealed partial class QelWorldLootDrop
{
    const float Above = 3.5f, NearestSeen = 0.5f, FarthestSeen = 280, NameScale = 0.46f;
    const int MostRows = 24;
    const float MostAside = 2.5f;   // halves of its width

    [AllowNull] UiNode _labelRt;
    Image _labelBg = null!;
    TextBlock _labelText = null!;
    Color _baseLabelColor = Color.White;
    bool _isHovered, _labelVisible;
    float _lastScreenX, _lastScreenY;
    Vector2 _half;   // of the name, in pixels

    /// <summary>Where its name is written, in pixels; empty where it has none.</summary>
    internal UiRect RoomOfName =>
        _labelVisible ? new(new Vector2(_lastScreenX, _lastScreenY) - _half, new Vector2(_lastScreenX, _lastScreenY) + _half) : default;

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
        if (!world || !world.Hud) return;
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
        _labelVisible = isWanted && at.Z is > NearestSeen and < FarthestSeen && at.X > 0 && at.X < Screen.Width;
        if (_labelRt.IsActiveSelf != _labelVisible) _labelRt.SetActive(_labelVisible);
        if (!_labelVisible) return;
        (_lastScreenX, _lastScreenY) = (MathF.Round(at.X), MathF.Round(at.Y));
        MakeRoom();
        _labelRt.ScreenPosition = new(_lastScreenX, _lastScreenY);
    }

    /// <summary>
    /// Beside the hero, and clear of chat and buttons, his name and all names that already stand there. What a boss leaves lies in a heap: its
    /// names stand in rows, each as near its thing as it can.
    /// </summary>
    void MakeRoom()
    {
        _half = _labelRt.Size * _labelRt.ToScreenMatrix.M11 / 2;
        var player = QelWorldManager.Instance.PlayerCtrl;
        var at = new Vector2(_lastScreenX, _lastScreenY);
        at.X = QelWorldHudUI.WithinScreen(at.X, new(-_half, _half));
        at.Y = QelWorldManager.Instance.Hud.AboveLowerParts(at, _half);
        float height = MathF.Ceiling(2 * _half.Y), nearest = float.PositiveInfinity;
        for (int row = 0; row < MostRows && row * height < nearest; row++)
        {
            var start = at + new Vector2(0, row * height);
            if (player) start = player.BesideBody(start, new(-_half, _half));
            float left = FreeBeside(start, -1), right = FreeBeside(start, 1), x = start.X - left < right - start.X ? left : right;
            float away = Vector2.Distance(new(x, start.Y), at);
            if (away < nearest) (nearest, _lastScreenX, _lastScreenY) = (away, x, start.Y);
        }
    }

    /// <summary>The nearest free place to one side, not farther than its thing can be told from there; else endless.</summary>
    float FreeBeside(Vector2 start, int way)
    {
        var player = QelWorldManager.Instance.PlayerCtrl;
        for (var at = start; MathF.Abs(at.X - start.X) <= _half.X * MostAside;)
        {
            var other = InTheWay(at);
            if (other.IsEmpty) return IsHidden(at) || player && IsTakenBy(player, new(at - _half, at + _half)) ? way * float.PositiveInfinity : at.X;
            at.X = Beside(other.Centre.X, other.Width / 2 + _half.X, way);
        }
        return way * float.PositiveInfinity;
    }

    /// <summary>Cut off by more than a pixel, or behind chat and buttons.</summary>
    bool IsHidden(Vector2 at) => at.X < _half.X - 1 || at.X > Screen.Width - _half.X + 1
        || QelWorldManager.Instance.Hud.AboveLowerParts(at, _half) > at.Y;

    /// <summary>By himself or by the name and health of whom he fights.</summary>
    static bool IsTakenBy(QelPlayerController player, in UiRect room) =>
        player.Hides(room, float.MaxValue) || player.SelectedMonster is var foe && foe && !room.CutBy(foe.RoomOfName).IsEmpty;

    /// <summary>
    /// The next whole pixel beyond the room that another name takes. One that only touches it may lie in it by its last digit: the name would be
    /// moved there again and again, and the game stand still.
    /// </summary>
    internal static float Beside(float other, float room, int way) =>
        way < 0 ? MathF.Ceiling(other - room) - 1 : MathF.Floor(other + room) + 1;

    /// <summary>The name of another thing, or of somebody who stands by the heap; empty where there is none.</summary>
    UiRect InTheWay(Vector2 at)
    {
        foreach (var other in All)
        {
            if (ReferenceEquals(other, this)) break;
            if (other._labelRt && IsAcross(at, other.RoomOfName)) return other.RoomOfName;
        }
        var people = QelWorldManager.Instance.RemotePlayers;
        if (people) foreach (var name in people.Names.All) if (IsAcross(at, name)) return name;
        return default;
    }

    bool IsAcross(Vector2 at, in UiRect other) => !other.IsEmpty && MathF.Abs(at.X - other.Centre.X) < _half.X + other.Width / 2
        && MathF.Abs(at.Y - other.Centre.Y) < _half.Y + other.Height / 2;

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
