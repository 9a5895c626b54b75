/*
 * Builds the screen of character creation in BuildUi and lets DressForRace fit it to the race by
 * exchanging pictures, sizes and the order of two rows. The buttons, sliders and name field made
 * here call the handlers for choices, views and creation. Label also enters a row's text with its
 * action in _rows, through which the arrow keys work the same controls. DressForRace changes nodes
 * that BuildUi makes, so it may not come first.
 */
namespace Client;

// The windows and buttons, in the pictures of the race.
public sealed partial class Step4CharCreateUI
{
    const float WindowScale = 1.38f;

    Image _topBarImg = null!, _bottomBarImg = null!, _customBgImg = null!, _explainBgImg = null!;
    UiNode _explainRt = null!, _protectorLabelRt = null!, _weaponLabelRt = null!;
    InputField _nameInput = null!;
    Button _maleBtn = null!, _femaleBtn = null!, _zoomBtn = null!, _confirmBtn = null!, _backBtn = null!;
    QelStepSlider _figureSlider = null!, _heightSlider = null!, _volumeSlider = null!, _protectorSlider = null!, _weaponSlider = null!;
    TextBlock _explainTitle = null!, _explainBody = null!;
    RawImage _previewRawImg = null!;

    /// <summary>
    /// Children are made from back to front: dimming, bars, heading, the model's picture, the
    /// windows, and last the question window, which so lies over the rest. That one hangs on root,
    /// outside the safe area.
    /// </summary>
    void BuildUi()
    {
        var root = QelScreenScaler.CreateFullCanvas("Step4_CharCreateCanvas", 30, Node);
        _root = root;
        FrontEnd.Show(UiNode.Fill(root, "BackdropDim"), null, new(0.03f, 0.04f, 0.07f, 0.36f), takesHits: false);
        _topBarImg = EdgeBars.Create(root, "TopBar", true, "interface/outer/redbar_up.ddj");
        _bottomBarImg = EdgeBars.Create(root, "BottomBar", false, "interface/outer/redbar_down.ddj");
        var title = QelScreenScaler.CreatePanel(root, "TitleCreate", 47, 104, 428, 36);
        title.Add<CarvedHeading>().Show("interface/outer/text-custom", "Tạo nhân vật");
        QelScreenScaler.ScaleHudWidget(title, QelScreenScaler.HudTitleScale);
        _previewRawImg = UiNode.Fill(root, "CharPreviewComposite").Add<RawImage>();
        // The picture fills the screen: if it took hits, the pointer would count as over the
        // interface everywhere and DragModel could not start a drag.
        _previewRawImg.TakesHits = false;
        var safe = QelScreenScaler.CreateSafeAreaContainer(root, "SafeUiLayer");
        BuildCustomizeWindow(safe);
        BuildRotateWindow(safe);
        BuildExplainWindow(safe);
        var bar = UiNode.Hang(safe, "CreateActionBar", new(1, 0), new(-18, 86), new(196, 41), new(1, 0.5f));
        QelScreenScaler.ScaleHudWidget(bar, WindowScale);
        // Two buttons of 92 with a gap of 12 fill the bar: the second starts at 104 and ends at
        // 196.
        _confirmBtn = BarButton(bar, "BtnConfirm", 0, "UIO_NEWCHAR_CTL_CONFIRM", "Xác nhận", OnConfirmCreateClicked);
        _backBtn = BarButton(bar, "BtnBack", 104, "UIO_COMMON_CTL_CANCEL", "Quay lại", OnCancelCreateClicked);
        BuildCreateModal(root);
    }

    static Button BarButton(UiNode bar, string name, float x, string key, string words, Action onClick) =>
        QelUiFactory.CreateCrispQelButton3x(bar, name, x, 0, 92, 41, FrontEnd.Picture(FrontEnd.Button), FrontEnd.Text(key, words), onClick, 13,
            bold: true);

    void BuildCustomizeWindow(UiNode safe)
    {
        var window = UiNode.Hang(safe, "CustomizeWindow", new(0, 0.5f), new(72, 0), new(264, 316));
        QelScreenScaler.ScaleHudWidget(window, WindowScale);
        _customBgImg = window.Add<Image>();
        // No action is given, so the arrow keys pass this row by; Tab leads to the name field.
        Label(window, "LblName", 35, "UIO_NEWCHAR_STT_NAME", "Tên", 12);
        _nameInput = QelUiFactory.CreateQelInput(window, "EditName", 92, 32, 135, 20, false, 12, "Tên nhân vật");
        // Submitting the name acts as pressing confirm. That button, and the text which the next
        // handler fills, are made later in BuildUi; the handlers look them up when they run, so
        // nothing may be written into the field before BuildUi is done.
        _nameInput.Submitted += _ => _confirmBtn.Press();
        _nameInput.ValueChanged += name => _wCreateNameText.Text = name.Trim();   // also while the question about it stands there
        _nameInput.Node.Need<Image>().Color = new(0.03f, 0.03f, 0.04f, 0.85f);
        QelUiFactory.CreateCrispQelButton3x(window, "BtnOverlap", 156, 57, 75, 25, FrontEnd.Picture("interface/outer/overlap.ddj"),
            FrontEnd.Text("UIO_NEWCHAR_CTL_CHECK_OVERLAP", "Kiểm tra"), OnCheckOverlap, 10, bold: true);
        // These limits repeat ShortestName and LongestName of CreateRules by hand; a change there
        // needs one here.
        QelUiFactory.CreateCrispQelText3x(window, "NameRule", 32, 57, 120, 25, "2–12 chữ cái hoặc số,\nkhông dấu cách", 8, TextAlign.MiddleLeft,
            new(0.8f, 0.75f, 0.66f)).TakesHits = false;
        // With two sexes either arrow means the other one, so the step is ignored.
        Label(window, "LblSex", 100, "UIO_NEWCHAR_STT_SEX", "Giới tính", 11, _ => (_gender == QelGender.Male ? _femaleBtn : _maleBtn).Press());
        _maleBtn = QelUiFactory.CreateCrispQelButton3x(window, "BtnMale", 86, 94, 72, 28, FrontEnd.Picture("interface/outer/man_on.ddj"),
            FrontEnd.Text("UIO_NEWCHAR_CTL_MALE", "Nam"), () => SetGender(QelGender.Male), 11, true, 24, 4);
        _femaleBtn = QelUiFactory.CreateCrispQelButton3x(window, "BtnFemale", 164, 94, 72, 28, FrontEnd.Picture("interface/outer/woman_off.ddj"),
            FrontEnd.Text("UIO_NEWCHAR_CTL_FEMALE", "Nữ"), () => SetGender(QelGender.Female), 11, true, 4, 28);
        Label(window, "LblFigure", 137, "UIO_NEWCHAR_STT_FIGURE", "Ngoại hình", 10, step => _figureSlider.Step(step));
        // The 12 holds only until SetGender sets the range from the bodies found.
        _figureSlider = Slider(window, "SliFigure", 131, 12, 0, OnFigure);
        Label(window, "LblHeight", 167, "UIO_NEWCHAR_STT_HEIGHT", "Chiều cao", 10, step => _heightSlider.Step(step));
        // A maximum of 4 gives five stops, 0 to 4; the start at 2 is the middle and must agree
        // with _heightIdx.
        _heightSlider = Slider(window, "SliHeight", 162, 4, 2, OnHeight);
        Label(window, "LblVolume", 198, "UIO_NEWCHAR_STT_VOLUME", "Thể hình", 10, step => _volumeSlider.Step(step));
        _volumeSlider = Slider(window, "SliVolume", 193, 4, 2, OnVolume);
        _protectorLabelRt = Label(window, "LblProtector", 229, "UIO_NEWCHAR_STT_PROTECTOR", "Trang phục", 10, step => _protectorSlider.Step(step));
        // A provisional range too: ApplyWeaponSelectionRules replaces it by the armours that go
        // with the weapon.
        _protectorSlider = Slider(window, "SliProtector", 224, 2, 0, OnArmor);
        _weaponLabelRt = Label(window, "LblWeapon", 260, "UIO_NEWCHAR_STT_WEAPON", "Vũ khí", 10, step => _weaponSlider.Step(step));
        _weaponSlider = Slider(window, "SliWeapon", 255, 4, 0, OnWeapon);
    }

    /// <summary>
    /// Returns the label's place so that DressForRace can move it. The text in _rows moves along,
    /// and LightNext sorts by height on the screen, so the order of the calls does not matter to
    /// the keys.
    /// </summary>
    UiNode Label(UiNode window, string name, float y, string key, string words, float size, Action<int>? change = null)
    {
        var place = UiNode.TopLeft(window, name, 32, y, 56, 16);
        var text = QelUiFactory.CreateCrispChildText3x(place, FrontEnd.Text(key, words), size, TextAlign.MiddleLeft, Unlit, bold: true);
        // Longer translations may shrink, but not below 18, to stay within the 56 by 16 of the
        // label.
        text.BestFit = (18, text.FontSize);
        if (change != null) _rows.Add((text, change));
        return place;
    }

    static QelStepSlider Slider(UiNode window, string name, float y, int max, int initial, Action<int> onChanged)
    {
        var slider = UiNode.TopLeft(window, name, 88, y, 140, 24).Add<QelStepSlider>();
        slider.Init(0, max, initial, FrontEnd.Picture("interface/outer/slider.ddj"), onChanged);
        return slider;
    }

    void BuildRotateWindow(UiNode safe)
    {
        var window = UiNode.Hang(safe, "RotateWindow", new(1, 0), new(-18, 190), new(152, 56));
        QelScreenScaler.ScaleHudWidget(window, WindowScale);
        FrontEnd.Show(window, FrontEnd.Picture("interface/outer/rotate_window.ddj"), new(0.12f, 0.09f, 0.07f, 0.9f));
        // No click action: turning depends on how long the button is held, which
        // QelHoldPointerButton reports below.
        var left = QelUiFactory.CreateQelButton(window, "BtnLRot", 11, 10, 44, 36, FrontEnd.Picture("interface/outer/rotate_left.ddj"), "", null, 14);
        _zoomBtn = QelUiFactory.CreateQelButton(window, "BtnZoom", 56, 10, 40, 36, FrontEnd.Picture(ZoomInPicture), "", OnToggleZoom, 14);
        var right = QelUiFactory.CreateQelButton(window, "BtnRRot", 97, 10, 44, 36, FrontEnd.Picture("interface/outer/rotate_right.ddj"), "",
            null, 14);
        // The flag goes by reference, so HoldRotation writes the very field that TurnModel reads;
        // 1 turns left, -1 right.
        left.Node.Add<QelHoldPointerButton>().Configure(held => HoldRotation(ref _rotLeftHeld, held, 1));
        right.Node.Add<QelHoldPointerButton>().Configure(held => HoldRotation(ref _rotRightHeld, held, -1));
    }

    void BuildExplainWindow(UiNode safe)
    {
        _explainRt = UiNode.Hang(safe, "ExplainWindow", new(1, 0.5f), new(-18, 36), new(212, 180));
        QelScreenScaler.ScaleHudWidget(_explainRt, WindowScale);
        _explainBgImg = _explainRt.Add<Image>();
        // Made before the texts, so it darkens the picture behind them and not the words.
        FrontEnd.Show(UiNode.Fill(_explainRt, "InnerShade", 10, 10, 10, 10), null, new(0.03f, 0.03f, 0.05f, 0.78f), takesHits: false);
        _explainTitle = QelUiFactory.CreateCrispQelText3x(_explainRt, "ExplainTitle", 15, 16, 182, 18, "", 13, TextAlign.MiddleLeft,
            new(1, 0.88f, 0.48f), bold: true, effectDist: new(1.4f, -1.4f));
        _explainBody = QelUiFactory.CreateCrispQelText3x(_explainRt, "ExplainBody", 15, 42, 182, 126, "", 11, TextAlign.UpperLeft,
            new(0.97f, 0.96f, 0.93f), effectColor: new(0, 0, 0, 0.94f), effectDist: new(1.2f, -1.2f));
    }

    /// <summary>Europe has pictures of its own, a larger window for its longer texts, and asks for the weapon before the armour.</summary>
    void DressForRace()
    {
        string own = IsEurope ? "_europe" : "";
        // The second path is the fallback when the race's own picture is absent; outside Europe
        // both are the same.
        EdgeBars.Wear(_topBarImg, FrontEnd.Picture($"interface/outer/redbar_up{own}.ddj", "interface/outer/redbar_up.ddj"));
        EdgeBars.Wear(_bottomBarImg, FrontEnd.Picture($"interface/outer/redbar_down{own}.ddj", "interface/outer/redbar_down.ddj"));
        FrontEnd.Show(_customBgImg.Rect, FrontEnd.Picture($"interface/outer/customize_window{own}.ddj", "interface/outer/customize_window.ddj"),
            new(0.11f, 0.08f, 0.07f, 0.9f));
        FrontEnd.Show(_explainBgImg.Rect, FrontEnd.Picture($"interface/outer/explain-window{(IsEurope ? "_02" : "")}.ddj",
            "interface/outer/explain-window.ddj"), new(0.11f, 0.08f, 0.07f, 0.88f));
        foreach (var button in new[] { _confirmBtn, _backBtn })
            QelUiFactory.ApplyButtonSpriteState(button, IsEurope ? FrontEnd.EuropeButton : FrontEnd.Button);

        // Window and text grow alike, by 8 in width and 56 in height, which keeps the margins;
        // change one only with the other.
        _explainRt.Size = IsEurope ? new(220, 236) : new(212, 180);
        ((UiNode)_explainBody.Node.Parent!).PlaceTopLeft(15, 42, IsEurope ? 190 : 182, IsEurope ? 182 : 126);
        _explainBody.FontSize = IsEurope ? 33 : 30;
        // Both orders are set outright, so a change back from Europe restores the rows. Each
        // slider starts 5 above its label because it is 24 high against 16: in the upper row their
        // middles are 236 and 237.
        var (first, second) = IsEurope ? (_weaponLabelRt, _protectorLabelRt) : (_protectorLabelRt, _weaponLabelRt);
        first.PlaceTopLeft(32, 229, 56, 16);
        second.PlaceTopLeft(32, 260, 56, 16);
        _protectorSlider.Rect.PlaceTopLeft(88, IsEurope ? 255 : 224, 140, 24);
        _weaponSlider.Rect.PlaceTopLeft(88, IsEurope ? 224 : 255, 140, 24);
    }
}
