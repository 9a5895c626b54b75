namespace Client;

/// <summary>Over a pet's head: its master, its portrait with its name, and for those that have some its health.</summary>
sealed class PetPlate
{
    const float IconSize = 15, Gap = 4, Pale = 0.6f, Top = 22, FadeSeconds = 0.25f;

    readonly UiNode _plate;
    readonly Group _whole;
    readonly float _foot;   // from its lower edge to its place
    readonly TextBlock _name, _owner;
    readonly Image _icon;
    readonly Image? _hpFill;
    float _width;

    public PetPlate(string name, UiNode layer, Color color, Sprite? portrait, bool hasHealth)
    {
        _plate = new(name, layer) { Size = new(480, 48) };
        (_whole, _foot) = (_plate.Add<Group>(), hasHealth ? 14 : 8);
        _owner = AddText("Owner", 14, 20, QelUiFactory.QelOwnerGuildColor);
        _name = AddText("PetName", 0, 22, color);
        _icon = OverheadPlate.AddImage(_plate, "PetIcon", new(IconSize));
        (_icon.Sprite, _icon.KeepsAspect) = (portrait, true);
        _icon.Node.SetActive(portrait != null);
        if (hasHealth) _hpFill = OverheadPlate.AddHealthBar(_plate, "PetHpBg", -11);
    }

    TextBlock AddText(string name, float y, float size, Color color)
    {
        var text = OverheadPlate.CreateSharpPlateText(_plate, name, new(480, 38), size, color);
        text.Rect.AnchoredPosition = new(0, y);
        return text;
    }

    public void Write(string name, string owner)
    {
        _owner.Text = owner;
        if (_name.Text == name) return;
        _name.Text = name;
        float width = Math.Clamp(_name.PreferredWidth / 2 + 8, 40, 440), aside = _icon.Node.IsActiveSelf ? (IconSize + Gap) / 2 : 0;
        _name.Rect.AnchoredPosition = new(aside, 0);
        _icon.Rect.AnchoredPosition = new(-(width + Gap) / 2, 0);
        _width = width + 2 * aside;
    }

    public float Health
    {
        set
        {
            if (_hpFill) _hpFill.Fill = Math.Clamp(value, 0, 1);
        }
    }

    /// <summary>Returns whether it is to be seen.</summary>
    /// <param name="head">It stands right on it.</param>
    /// <param name="camera">That of the world.</param>
    /// <param name="isWanted">Players can hide it.</param>
    /// <param name="isFight">Then the monsters' names matter more: it is pale, and gone where another one is in the way.</param>
    public bool Follow(Vector3 head, Camera camera, bool isWanted, bool isFight)
    {
        var at = isWanted ? camera.WorldToScreen(head) : default;
        bool isShown = at.Z > 0.5f;
        if (isShown != _plate.IsActiveSelf) _plate.SetActive(isShown);
        if (!isShown) return false;
        float unit = _plate.ToScreenMatrix.M11;
        var room = new UiRect(new Vector2(-_width / 2, -_foot) * unit, new Vector2(_width / 2, Top) * unit);
        var place = OverheadPlate.WholePixel(at + new Vector3(0, _foot * unit, 0));
        bool isFree = PetNames.TakeRoom(ref place, room, at.Z, mayClimb: !isFight);
        OverheadPlate.MoveTo(_plate, place);
        float wanted = !isFree ? 0 : isFight ? Pale : 1, step = Clock.Delta / FadeSeconds;
        _whole.Alpha += Math.Clamp(wanted - _whole.Alpha, -step, step);
        return true;
    }

    public void Leave() => EngineObject.Destroy(_plate);
}
