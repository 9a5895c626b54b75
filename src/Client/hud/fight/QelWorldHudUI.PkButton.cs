/*
 * Builds the fight mode button with its popup of three options, and repaints both from the
 * controller's current mode. BuildPkButton has to run first, because ShowPkChoice and
 * RefreshPkButton use nodes that are null until then. A click on an option sends an order and
 * closes the popup; colours are not set by the click but read back from the controller in
 * RefreshPkButton, which TickCombatButtons keeps repeating. The tables, icons and option grounds
 * are all indexed by the number of the mode, so their orders must agree.
 */
namespace Client;

// Peace, duels or murder: the button shows which, and opens the choice.
public sealed partial class QelWorldHudUI
{
    /// <summary>In the order of <see cref="QelPkCombatMode"/>.</summary>
    static readonly (string Label, string Tag, Color Icon, Color Text, Color Chosen, Color Glow)[] PkModes =
    [
        ("Tắt PK", "PK", new(0.95f, 0.97f, 1, 0.95f), new(0.88f, 0.92f, 0.96f, 0.94f), new(0.16f, 0.26f, 0.36f, 0.92f), Color.Clear),
        ("Đối kháng", "Đ.Kháng", new(1, 0.84f, 0.36f, 0.98f), new(1, 0.86f, 0.42f), new(0.38f, 0.25f, 0.08f, 0.92f), new(1, 0.72f, 0.2f)),
        ("Đồ sát", "Đồ sát", new(1, 0.38f, 0.4f, 0.98f), new(1, 0.44f, 0.44f), new(0.42f, 0.1f, 0.12f, 0.92f), new(1, 0.22f, 0.26f)),
    ];

    /// <summary>In the list they are a little lighter.</summary>
    static readonly (Color Icon, Color Text)[] PkOptions =
    [
        (new(0.95f, 0.97f, 1, 0.96f), new(0.9f, 0.95f, 1)), (new(1, 0.82f, 0.36f, 0.98f), new(1, 0.84f, 0.4f)),
        (new(1, 0.42f, 0.44f, 0.98f), new(1, 0.48f, 0.48f)),
    ];

    static readonly Color NotChosen = new(0.08f, 0.1f, 0.12f, 0.72f);

    /// <summary>
    /// This is the array that PkIcons hands out, not a copy, so its entries must not be overwritten
    /// here.
    /// </summary>
    readonly Sprite[] _pkIcons = PkIcons.All;
    readonly Image[] _hudPkOptionBgs = new Image[PkModes.Length];
    Image _hudPkHalo = null!, _hudPkRing = null!, _hudPkIcon = null!;
    TextBlock _hudPkLabel = null!;
    UiNode _hudPkPopupGo = null!;

    void BuildPkButton(UiNode parent)
    {
        var node = Disc(parent, "BtnHudPkMode", new(-52, 256), 48);
        AddQelSprite(node, MobileHudSp("slot_plain") ?? GetSoftCircleSprite(), Color.White, raycast: true);
        // Whether the popup is open is kept only in its node's active state, which a click
        // reverses.
        AddClick(node, () => ShowPkChoice(!_hudPkPopupGo.IsActiveSelf)).Tints = ButtonTints.None;
        _hudPkHalo = AddQelSprite(Centred(node, "PkFlameHalo", new(46)), GetSoftCircleSprite(), Color.Clear, false);
        _hudPkRing = AddRing(node, 2.2f);
        _hudPkIcon = AddQelSprite(Centred(node, "PkModeIcon", new(32)), _pkIcons[0], PkModes[0].Icon, false);
        _hudPkLabel = CentredText(node, "PkTag", new(0, -25), new(58, 15), 9, PkModes[0].Text, 1);

        // The width fits the options exactly: the last begins at 5 + 89 * 2 = 183 and ends at 269,
        // which leaves the same margin of 5 as on the left. A further mode needs a wider popup.
        var popup = _hudPkPopupGo = UiNode.Hang(node, "PkModePopup", new(0, 0.5f), new(-8, 0), new(274, 36), new(1, 0.5f));
        popup.Add<Image>().Color = new(0.04f, 0.05f, 0.065f, 0.82f);
        AddGoldBorder(popup, new(0.75f, 0.8f, 0.88f, 0.36f));
        for (int i = 0; i < PkModes.Length; i++) _hudPkOptionBgs[i] = BuildPkOption(popup, (QelPkCombatMode)i);
        popup.SetActive(false);
    }

    Image BuildPkOption(UiNode popup, QelPkCombatMode mode)
    {
        var (icon, text) = PkOptions[(int)mode];
        var option = UiNode.Hang(popup, $"PkOpt_{mode}", new(0, 0.5f), new(5 + 89 * (int)mode, 0), new(86, 28));
        var ground = option.Add<Image>();
        AddClick(option, () =>
        {
            // The order goes out before the popup closes, so the refresh in ShowPkChoice can
            // already paint the new mode if it was taken at once; otherwise a later poll does.
            Order(player => player.SetPkCombatMode(mode, showToast: true));
            ShowPkChoice(false);
        });
        var disc = UiNode.Hang(option, "IcDisc", new(0, 0.5f), new(3, 0), new(22));
        AddQelSprite(disc, MobileHudSp("slot_plain") ?? GetSoftCircleSprite(), new(1, 1, 1, 0.92f), false);
        AddQelSprite(Centred(disc, "Ic", new(18)), _pkIcons[(int)mode], icon, false);
        Label.Put(UiNode.Hang(option, "Lbl", new(0, 0.5f), new(27, 0), new(57, 24)), PkModes[(int)mode].Label,
            new(10, text, TextAlign.MiddleLeft) { IsBold = true, ShrinksTo = 8, Wraps = false, Outline = Black(0.9f, 1) });
        // The ground has no colour yet; RefreshPkButton gives it one according to the current
        // mode.
        return ground;
    }

    void ShowPkChoice(bool isOpen)
    {
        _hudPkPopupGo.SetActive(isOpen);
        RefreshCombatAssistHud();
    }

    void RefreshPkButton()
    {
        // Without a controller the button shows Peace. The mode is used as an index below, so a
        // value without a row in PkModes would throw.
        var mode = Controller ? Controller.PkCombatMode : QelPkCombatMode.Peace;
        var look = PkModes[(int)mode];
        (_hudPkIcon.Sprite, _hudPkIcon.Color) = (_pkIcons[(int)mode], look.Icon);
        (_hudPkLabel.Text, _hudPkLabel.Color) = (QelLocalization.TranslateUiText(look.Tag), look.Text);
        bool isPeace = mode == QelPkCombatMode.Peace;
        // Ring and halo move only as often as this method runs, which is why TickCombatButtons
        // shortens its interval from 0.3 to 0.16 outside Peace.
        _hudPkRing.Color = isPeace ? Color.Clear : look.Glow.WithAlpha(Pulse(6, 0.45f, 0.55f) * 0.78f);
        _hudPkHalo.Color = isPeace ? Color.Clear : look.Glow.WithAlpha(0.1f * Wave(7.5f) + (mode == QelPkCombatMode.Murder ? 0.3f : 0.22f));
        // Peace sets the scale back to 1, so that no size from the last wave remains.
        _hudPkHalo.Rect.Scale = new(isPeace ? 1 : 1.02f + 0.04f * Wave(7.5f));
        for (int i = 0; i < PkModes.Length; i++) _hudPkOptionBgs[i].Color = i == (int)mode ? look.Chosen : NotChosen;
    }
}
