/*
 * Builds and repaints one slot of the companion row: a card with picture and bars, and a switch
 * below it. The nodes are made once in the constructor and then reused: Bind puts an item on the
 * card or frees it, after which ShowBars and ShowSwitch paint its present state. Clicks and
 * tooltips go to delegates that receive the card itself, so the owner decides what they do for the
 * item bound at that moment.
 */
namespace Client;

/// <summary>One companion: its picture, up to two bars, and a switch below for what it mainly does.</summary>
sealed class CompanionCard
{
    const string Pictures = "interface/animal/am_";

    readonly UiNode _card, _switch;
    readonly Image _aura, _icon, _hp, _second, _ground, _dot;
    readonly Outline _rim;
    readonly TextBlock _label;

    /// <summary>Null while the card is free.</summary>
    public QelGameItemDef? Item { get; private set; }

    /// <summary>
    /// Needs a bound Item. The clicks and tooltips that read it sit on nodes that Bind deactivates
    /// while the card is free.
    /// </summary>
    public CompanionKind Kind => QelCompanionController.KindOf(Item!);

    public CompanionCard(QelWorldHudUI hud, UiNode body, int place, Action<CompanionCard, int> open, Action<CompanionCard> flip,
        Func<CompanionCard, (string Title, string About)> tooltip, Func<CompanionCard, (string Title, string About)> switchTooltip)
    {
        // Cards are 44 wide with a gap of 10, hence the step of 54: place 2 starts at 10 + 108 =
        // 118. The switch uses the same x.
        _card = UiNode.TopLeft(body, $"CosHudSlot_{place}", 10 + 54 * place, 8, 44, 68);
        _card.Add<Image>().Color = Color.Clear;
        _card.Add<Button>().Clicked += () => open(this, 0);
        _card.Add<QelPointerRightClick>().OnRightClick = () =>
        {
            // Tab 1 opens for a grab pet only; on other kinds a right click does nothing.
            if (Kind == CompanionKind.GrabPet) open(this, 1);
        };
        // Functions are handed over, not texts, so the tooltip follows whatever item the card
        // holds when it is asked.
        _card.Add<QelHudSimpleTooltip>().Configure(hud, () => tooltip(this).Title, () => tooltip(this).About);
        _aura = Picture("SelectAura", "icon/etc/cos_outline_clean.png", -10, -10, 64, 83);
        Picture("Frame", Pictures + "cos_window.png", 0, 0, 44, 68);
        _icon = Picture("Icon", null, 6, 7, 32, 32);
        _icon.KeepsAspect = true;
        _hp = Bar("HpBar", "hp", 47);
        _second = Bar("SecondBar", "hgp", 56);

        _switch = UiNode.TopLeft(body, $"CosHudTog_{place}", 10 + 54 * place, 80, 44, 18);
        _ground = _switch.Add<Image>();
        AddGoldBorder(_switch, Color.Clear);
        _rim = _switch.Need<Outline>();
        var button = _switch.Add<Button>();
        button.Clicked += () => flip(this);
        _switch.Add<QelHudSimpleTooltip>().Configure(hud, () => switchTooltip(this).Title, () => switchTooltip(this).About);
        _dot = AddQelSprite(UiNode.TopLeft(_switch, "Dot", 4, 6, 6, 6), GetSoftCircleSprite(), Color.White, raycast: false);
        _label = MakeSharpText(_switch, "Lbl", new(11, 0), new(31, 18), 10, TextAlign.MiddleCentre, Color.White, bold: true);
        (_label.Wraps, _label.BestFit) = (false, (13, 20));
    }

    Image Picture(string name, string? picture, float x, float y, float w, float h) =>
        AddQelSprite(UiNode.TopLeft(_card, name, x, y, w, h), UiSp(picture), Color.White, raycast: false);

    Image Bar(string name, string picture, float y)
    {
        // Full width is 36; the fill share set in ShowBars decides how much of it is seen, from
        // the left.
        var bar = Picture(name, $"{Pictures}{picture}.png", 4, y, 36, 4);
        bar.Kind = ImageKind.FilledFromLeft;
        return bar;
    }

    public void Bind(QelGameItemDef? item, Sprite? icon, bool isChosen)
    {
        // Set before anything else, because Kind reads it. A null item hides both card and switch,
        // yet keeps their nodes for the next companion.
        Item = item;
        _card.SetActive(item != null);
        _switch.SetActive(item != null);
        (_icon.Sprite, _icon.Color) = (icon, icon != null ? Color.White : Color.Clear);
        // The aura also stays off when its picture could not be loaded.
        _aura.Node.SetActive(isChosen && _aura.Sprite != null);
    }

    /// <param name="hp">Null for one that nobody can hurt.</param>
    /// <param name="second">Hunger or cargo; null for none.</param>
    public void ShowBars(float? hp, float? second)
    {
        // Null hides a bar, whereas 0 leaves it visible and empty.
        _hp.Node.SetActive(hp != null);
        _second.Node.SetActive(second != null);
        (_hp.Fill, _second.Fill) = (hp ?? 0, second ?? 0);
        // Item is tested first, since Kind may not be asked of a free card. Cargo is tinted yellow
        // to tell it from hunger, which keeps the picture's own colour.
        _second.Color = Item != null && Kind == CompanionKind.Transport ? new(1, 0.85f, 0.35f) : Color.White;
    }

    public void ShowSwitch(bool isOn)
    {
        _ground.Color = isOn ? new(0.11f, 0.36f, 0.2f, 0.96f) : new(0.28f, 0.13f, 0.14f, 0.95f);
        _rim.Color = isOn ? new(0.46f, 0.92f, 0.56f, 0.92f) : new(0.76f, 0.42f, 0.4f, 0.85f);
        _dot.Color = isOn ? new(0.45f, 1, 0.58f) : new(1, 0.42f, 0.4f);
        _label.Color = isOn ? new(0.84f, 1, 0.86f) : new(1, 0.76f, 0.74f);
        // A transport animal follows or stands still, so its labels differ from the on and off of
        // the other kinds.
        bool leads = Kind == CompanionKind.Transport;
        _label.Text = QelLocalization.TranslateUiText(isOn ? leads ? "Theo" : "Bật" : leads ? "Dừng" : "Tắt");
    }
}
