namespace Client;

/// <summary>Over a pet's head: its master, its portrait with its name, and for those that have some its health.</summary>
sealed class PetPlate
{
    const float IconSize = 15, Gap = 4;

    readonly UiNode _plate;
    readonly TextBlock _name, _owner;
    readonly Image _icon;
    readonly Image? _hpFill;

    public PetPlate(string name, UiNode layer, Color color, Sprite? portrait, bool hasHealth)
    {
        _plate = new(name, layer) { Size = new(480, 48) };
        _owner = CreateSharpPlateText("Owner", 14, 20, QelUiFactory.QelOwnerGuildColor);
        _name = CreateSharpPlateText("PetName", 0, 22, color);
        _icon = AddImage("PetIcon", _plate, portrait, new(IconSize));
        _icon.KeepsAspect = true;
        _icon.Node.SetActive(portrait != null);
        if (!hasHealth) return;
        var back = AddImage("PetHpBg", _plate, null, new(68, 6));
        (back.Color, back.Rect.AnchoredPosition) = (new(0.04f, 0.04f, 0.05f, 0.94f), new(0, -11));
        var rim = back.Node.Add<Outline>();
        (rim.Color, rim.Distance) = (new(0.18f, 0.18f, 0.2f, 0.92f), new(0.85f, -0.85f));
        var red = QelUiFactory.GetTargetWindowSprite("tw_hp_208") ?? QelWorldHudUI.UiSp("interface/targetwindow/tw_hp.png");
        _hpFill = AddImage("Fill", back.Rect, red, default);
        _hpFill.Rect.FillParent(1, 1, 1, 1);
        (_hpFill.Kind, _hpFill.Fill) = (ImageKind.FilledFromLeft, 1);
        if (_hpFill.Sprite == null) _hpFill.Color = new(0.88f, 0.22f, 0.18f);
    }

    /// <summary>Laid out at twice its size.</summary>
    TextBlock CreateSharpPlateText(string name, float y, float size, Color color)
    {
        var text = new UiNode(name, _plate) { Size = new(480, 38), Scale = new(0.5f), AnchoredPosition = new(0, y) }.Add<TextBlock>();
        QelUiFactory.ApplyAuthenticOverheadTextStyle(text, size, color);
        text.Node.Add<QelSkipLocalizationTag>();
        return text;
    }

    static Image AddImage(string name, UiNode parent, Sprite? sprite, Vector2 size)
    {
        var image = new UiNode(name, parent) { Size = size }.Add<Image>();
        (image.Sprite, image.TakesHits) = (sprite, false);
        return image;
    }

    public void Write(string name, string owner)
    {
        _owner.Text = owner;
        if (_name.Text == name) return;
        _name.Text = name;
        float width = Math.Clamp(_name.PreferredWidth / 2 + 8, 40, 440), aside = _icon.Node.IsActiveSelf ? (IconSize + Gap) / 2 : 0;
        _name.Rect.AnchoredPosition = new(aside, 0);
        _icon.Rect.AnchoredPosition = new(-(width + Gap) / 2, 0);
    }

    public float Health
    {
        set
        {
            if (_hpFill) _hpFill!.Fill = Math.Clamp(value, 0, 1);
        }
    }

    /// <summary>Returns whether it is to be seen.</summary>
    public bool Follow(Vector3 place, Camera camera, bool isWanted)
    {
        var at = isWanted ? camera.WorldToScreen(place) : default;
        bool isShown = at.Z > 0.5f;
        if (_plate.IsActiveSelf != isShown) _plate.SetActive(isShown);
        if (!isShown) return false;
        var pixel = new Vector2(MathF.Round(at.X), MathF.Round(at.Y));
        if (Vector2.DistanceSquared(pixel, _plate.ScreenPosition) > 0.01f) _plate.ScreenPosition = pixel;
        return true;
    }

    public void Leave() => EngineObject.Destroy(_plate);
}
