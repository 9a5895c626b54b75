/*
 * Asks where a scroll of reverse return shall lead: the last return point, the place of the last
 * death, or a point on the map. OpenReverseReturnModal notes which scroll was used and draws the
 * choices from the character's saved places. A choice closes the window and then either begins the
 * cast or hands over to the map. The noted scroll stays in the fields, so Begin still finds it
 * after the window has closed.
 */
namespace Client;

/// <summary>The question where a scroll of reverse return shall lead.</summary>
sealed class ReturnWindow : WorldWindow
{
    int _revInvIdx = -1, _revItemId;

    /// <summary>True: the window decides what becomes of the scroll.</summary>
    public bool OpenReverseReturnModal(int inventoryIndex, int itemId)
    {
        (_revInvIdx, _revItemId) = (inventoryIndex, itemId);
        _hud.HideHoverTooltip();   // that of the scroll, which is drawn anew and never left
        // The scroll has to be noted before this, as every later choice reads it from the fields.
        Window.SetActive(true);
        Window.MoveToFront();
        QelAudioManager.Instance.PlayUiOpen();
        Rebuild();
        return true;
    }

    /// <summary>
    /// Uses the scroll noted by the last OpenReverseReturnModal; before the first one the index is
    /// -1.
    /// </summary>
    public void Begin(int cityId, Vector3 place, string name) =>
        World.BeginReverseReturnCast(_revInvIdx, _revItemId, cityId, place, name, false);

    public override void Refresh() => RefreshReverseReturnWindow();

    void RefreshReverseReturnWindow()
    {
        // Cleared even when there is no character, so the choices of an earlier drawing do not
        // remain.
        Clear(Content);
        if (CharData is not { } ch) return;
        int scrolls = MapWindow.CountReturnScrolls(ch);
        Title.Text = "Xác nhận";
        Words(Content, "Prompt", new(12, -8), new(252, 26), "Hãy chọn địa điểm sử dụng Dịch Chuyển Ngược.", PracticeWindow.Paper, 11,
            TextAlign.MiddleCentre).BestFit = (9, 11);
        string left = $"\nCuộn Dịch Chuyển Ngược còn: x{scrolls}";

        Choice("BtnLastReturn", -40, "Di chuyển đến điểm hồi thành gần nhất.", ch.lastReturnCityId,
            new(ch.lastReturnX, ch.lastReturnY, ch.lastReturnZ),
            "Điểm hồi thành gần nhất", "Điểm hồi thành", "Chưa có vị trí dùng Cuộn Hồi Thành trước đó.", "Điểm dùng Giấy Hồi Thành gần nhất",
            "#8be8ff");
        Choice("BtnLastDeath", -71, "Di chuyển đến vị trí vừa tử trận.", ch.lastDeathCityId, new(ch.lastDeathX, ch.lastDeathY, ch.lastDeathZ),
            "Vị trí vừa tử trận", "Điểm vừa chết", "Nhân vật chưa có vị trí tử trận gần đây.", "Vị trí tử trận gần nhất", "#ff9890");
        // Needs a scroll but no saved place, since the place is chosen on the map afterwards.
        MakeAuthenticReturnButton("BtnMapPoint", -102, "Di chuyển đến địa điểm chỉ định trên bản đồ.", scrolls > 0,
            _owner.Map.OpenWorldMapReverseReturnMode,
            "Địa điểm chỉ định trên bản đồ",
            "Mở Bản đồ Thế giới Con Đường Lam Vũ với các mốc Dịch Chuyển Ngược để chọn điểm dịch chuyển trực tiếp." + left,
            new(0.996f, 0.984f, 0.847f));
        // Does nothing of its own: every button closes the window already. The empty tip means no
        // tooltip.
        MakeAuthenticReturnButton("BtnCancel", -133, "Hủy bỏ", true, () => { }, "", "");

        void Choice(string name, float y, string label, int cityId, Vector3 place, string tip, string shortName, string none, string about,
            string color)
        {
            // A city id below 1 means that no place was saved. The button is then dead and its
            // tooltip says why; the same button is also dead without scrolls, but then still shows
            // the place and "x0".
            var city = QelWorldDatabase.Instance.GetCity(cityId);
            string body = cityId < 1 ? none : $"{about}:\n<color={color}>{MapCoordinates.FormatQelCoords(city, place)}</color>{left}";
            MakeAuthenticReturnButton(name, y, label, cityId > 0 && scrolls > 0,
                () => Begin(cityId, place, $"{shortName} ({city?.name})"), tip, body);
        }
    }

    void MakeAuthenticReturnButton(string name, float y, string label, bool isEnabled, Action click, string tip, string about,
        Color? color = null)
    {
        const string Picture = "interface/ifcommon/com_return_button";
        var node = UiNode.TopLeftUp(Content, name, 12, y, 252, 24);
        FrontEnd.Show(node, UiSp(Picture + ".png"), new(0.45f, 0.36f, 0.24f, 0.96f));
        var button = node.Add<Button>();
        QelUiFactory.ApplyButtonSpriteState(button, Picture + ".ddj");
        // A dead button is always grey, whatever colour was passed in.
        var text = Words(node, "Text", default, default, label,
            isEnabled ? color ?? Color.White : new(0.68f, 0.68f, 0.7f, 0.92f), 11, TextAlign.MiddleCentre);
        text.Rect.FillParent(6, 1, 6, 1);
        text.BestFit = (9, 11);
        button.IsInteractive = isEnabled;
        // Closes first and acts second, so that whatever the action opens is not affected by this
        // window closing.
        OnPress(button, () =>
        {
            Window.SetActive(false);
            click();
        });
        if (tip.Length > 0) node.Add<QelHudSimpleTooltip>().Configure(_hud, () => tip, () => about);
    }
}
