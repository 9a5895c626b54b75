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
    }

    public float Health
    {
        set
        {
            if (_hpFill) _hpFill.Fill = Math.Clamp(value, 0, 1);
        }
    }

    /// <param name="at">In pixels, with the distance as z; 0 or less to hide it.</param>
    /// <returns>Whether it is to be seen.</returns>
    public bool Place(Vector3 at) => OverheadPlate.Place(_plate, at);

    public void Leave() => EngineObject.Destroy(_plate);
}
