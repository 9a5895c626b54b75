namespace Client;

// What lies under the thumbs: the stick on the left, slots and round buttons on the right, and the way to the windows above them. Mouse and keys
// work with the same things.
public sealed partial class QelWorldHudUI
{
    static readonly ButtonTints RoundTints = ButtonTints.Default with { Highlighted = new(1.18f, 1.16f, 1.08f), Pressed = new(0.84f, 0.82f, 0.78f) };
    static readonly ButtonTints ShortcutTints = ButtonTints.Default with { Highlighted = new(1.14f, 1.12f, 1.04f),
        Pressed = new(0.84f, 0.8f, 0.72f) };

    const string CharacterIcon = "ub_new_character";

    static readonly (string Key, string Icon, string Label)[] Shortcuts =
    [
        ("Char", CharacterIcon, "Nhân vật"), ("Inv", "ub_new_inventory", "Túi đồ"), ("Skill", "ub_new_skill", "Kỹ năng"),
        ("Menu", "ub_new_menu_round", "Menu"),
    ];

    const float IdleStick = 0.22f, IdleSlot = 0.4f, FadeSeconds = 0.3f;

    Group _stickFader = null!;
    bool _usesFingers;
    UiNode _mobileHudGo = null!, _rightHand = null!;
    Image _characterShortcut = null!;

    /// <summary>There is one layout, made for fingers.</summary>
    public bool IsMobileLayout => true;
    public QelVirtualJoystick MobileJoystick { get; private set; } = null!;

    QelPlayerController? Controller => World ? World.PlayerCtrl : null;

    /// <summary>While there is a player.</summary>
    internal void Order(Action<QelPlayerController> what)
    {
        if (Controller) what(Controller);
    }

    void BuildMobileHudFromImage4()
    {
        _mobileHudGo = UiNode.Fill(_hudRoot, "MobileHudLayer");
        BuildExperienceStrip(_mobileHudGo);
        BuildTelemetryRow(_mobileHudGo);
        BuildJoystick(_mobileHudGo);
        Chat.Build(this, _mobileHudGo);

        var right = _rightHand = UiNode.Fill(_mobileHudGo, "RightHand");
        right.Add<Canvas>();
        BuildQuickSlots(right);
        BuildWeaponSlots(right);
        BuildRoundButtons(right);
        BuildPkButton(right);
        BuildZuzazoButton(right);
        BuildShortcuts();
        BuildMainMenuPanel();
        ExplainButtons();
    }

    void BuildJoystick(UiNode layer)
    {
        var stick = UiNode.Hang(layer, "VirtualJoystick", default, new(32, 34), new(162));
        stick.Add<Canvas>();
        _stickFader = stick.Add<Group>();
        AddQelSprite(stick, MobileHudSp("joy_outer") ?? GetSoftCircleSprite(), Color.White, raycast: true);
        var knob = Centred(stick, "Knob", new(66));
        AddQelSprite(knob, MobileHudSp("joy_knob") ?? GetSoftCircleSprite(), Color.White, false);
        if (MobileHudSp("ic_joy_horse") is { } emblem)
            AddQelSprite(Centred(knob, "CenterEmblem", new(40)), emblem, Color.White, false).KeepsAspect = true;
        MobileJoystick = stick.Add<QelVirtualJoystick>();
        MobileJoystick.Initialize(stick, knob, way => Order(player => player.MobileMoveInput = way));
        MobileJoystick.Tapped += RideOrDismount;
    }

    /// <summary>Who plays by mouse and keys sees the world through the stick and through empty slots, until his pointer comes to them.</summary>
    void FadeWhatOnlyFingersNeed()
    {
        _usesFingers |= Input.Touches.Count > 0;
        Fade(_stickFader, _usesFingers || _stickFader.Rect.Covers(Input.MousePosition), IdleStick);
        bool areAllWanted = _usesFingers || QelUiDragManager.IsDragging || IsScreenPointOverQuickBar(Input.MousePosition);
        foreach (var slot in _quickBtns) Fade(slot.Look.Fader, areAllWanted || !slot.Plus.IsEnabled, IdleSlot);
        foreach (var slot in _weaponQuickSlots) Fade(slot.Look.Fader, areAllWanted || !slot.KeyTag.IsEnabled, IdleSlot);

        static void Fade(Group what, bool isWanted, float idle) =>
            what.Alpha = Scalar.MoveTowards(what.Alpha, isWanted ? 1 : idle, Clock.UnscaledDelta / FadeSeconds);
    }

    /// <summary>What the horse on the stick promises. Who has none is told where to get one.</summary>
    void RideOrDismount()
    {
        if (CharData is not { } rider) return;
        var items = QelWorldDatabase.Instance;
        var mount = items.GetItem(rider.activeMountItemId)
            ?? rider.inventory.Select(entry => items.GetItem(entry.itemId)).FirstOrDefault(QelCompanionController.IsMountPetItem);
        if (mount != null) World.ToggleSummonPetOrMount(mount);
        else ToggleWindow("pet_mount");
    }

    void BuildRoundButtons(UiNode parent)
    {
        var page = RoundButton(parent, "BtnPageCycle", "slot_plain", "ic_cycle_ring", new(-142, 46), 50, 42, () => SetQuickPage(_quickPage + 1));
        _pageCycleText = CentredText(page.Rect, "PageNum", default, new(26), 15, Color.White, 1.35f);
        _pageCycleText.Text = "1";
        _mainAttackWeaponImg = RoundButton(parent, "BtnMainAttack", "slot_ringed", "wep_blade", new(-58, 60), 96, 62,
            () => Order(player => player.TargetNearestAndAttack(300, null)));
        RoundButton(parent, "BtnTargetCross", "slot_plain", "ic_target", new(-131, 104), 50, 40,
            () => Order(player => player.ChooseNextMonster(420)));
        RoundButton(parent, "BtnHudAutoCfg", "slot_plain", "ic_gear", new(-114, 160), 50, 38, () => ToggleWindow("recover"));
        BuildAutoButton(parent);
    }

    /// <param name="parent">Its lower right corner counts.</param>
    /// <param name="name">Part of the layout: others find it by this.</param>
    /// <param name="ground">The disc.</param>
    /// <param name="icon">What lies on it.</param>
    /// <param name="at">The centre, y upward.</param>
    /// <param name="size">Of the disc.</param>
    /// <param name="iconSize">Of what lies on it.</param>
    /// <param name="onTap">After the click's sound.</param>
    /// <returns>The icon.</returns>
    Image RoundButton(UiNode parent, string name, string ground, string icon, Vector2 at, float size, float iconSize, Action onTap)
    {
        var node = Disc(parent, name, at, size);
        AddQelSprite(node, MobileHudSp(ground) ?? GetSoftCircleSprite(), Color.White, raycast: true);
        var sprite = MobileHudSp(icon);
        var image = AddQelSprite(Centred(node, "Icon", new(iconSize)), sprite, Color.White, false);
        (image.KeepsAspect, image.Color) = (true, sprite != null ? Color.White : Color.Clear);
        AddClick(node, onTap).Tints = RoundTints;
        return image;
    }

    void BuildShortcuts()
    {
        for (int i = 0; i < Shortcuts.Length; i++)
        {
            var (key, icon, label) = Shortcuts[i];
            var node = UiNode.Hang(_hudRoot, "TopBarV2_" + key, Vector2.One, new(-140 - 63 * (3 - i), -8), new(60));
            node.Add<Image>().Color = Color.Clear;
            var sprite = UiSp($"interface/underbar/{icon}.png") ?? UiSp("interface/underbar/ub_menu_button.png");
            var image = AddQelSprite(UiNode.Hang(node, "Icon", new(0.5f, 1), new(0, -20), new(40), new(0.5f)), sprite, Color.White, false);
            image.KeepsAspect = true;
            if (key == "Char") _characterShortcut = image;
            if (key == "Skill") BuildSkillPlus(node);
            var text = MakeSharpText(node, "Lbl", new(1, -42), new(58, 15), 10, TextAlign.UpperCentre, new(0.99f, 0.98f, 0.94f), bold: true);
            (text.Text, text.BestFit) = (label, (13, 20));
            var button = AddClick(node, key == "Menu" ? ToggleMainMenuPanel : () => ToggleWindow(key.ToLowerInvariant()));
            (button.Target, button.Tints) = (image, ShortcutTints);
        }
    }

    // Places of the lower right, counted from the corner to the centre.

    static UiNode Disc(UiNode parent, string name, Vector2 at, float size) => UiNode.Hang(parent, name, new(1, 0), at, new(size), new(0.5f));
}
