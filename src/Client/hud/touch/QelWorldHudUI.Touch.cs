/*
 * Builds the HUD for fingers and joins its controls to the player and the windows.
 * BuildMobileHudFromImage4 is the entry: it needs _hudRoot, makes a layer over all of it, and
 * hangs the stick, the chat, the quick bar and the round buttons there, while the shortcuts and
 * the menu panel hang on _hudRoot itself. What a control asks of the player goes through Order,
 * which drops it when there is no player. What opens a window goes through ToggleWindow.
 */
namespace Client;

// What lies under the thumbs: the stick on the left, slots and round buttons on the right, and the way to the windows above them. Mouse and keys
// work with the same things.
public sealed partial class QelWorldHudUI
{
    static readonly ButtonTints ShortcutTints = ButtonTints.Default with { Highlighted = new(1.14f, 1.12f, 1.04f),
        Pressed = new(0.84f, 0.8f, 0.72f) };

    const string CharacterIcon = "ub_new_character";

    /// <summary>
    /// From left to right. Key is part of the node's name, by which ExplainButtons finds the button
    /// for its tooltip, and in lower case it is the name of the window. A changed key has to be
    /// changed in all these places.
    /// </summary>
    static readonly (string Key, string Icon, string Label)[] Shortcuts =
    [
        ("Char", CharacterIcon, "Nhân vật"), ("Inv", "ub_new_inventory", "Túi đồ"), ("Skill", "ub_new_skill", "Kỹ năng"),
        ("Menu", "ub_new_menu_round", "Menu"),
    ];

    UiNode _mobileHudGo = null!;
    Image _characterShortcut = null!;

    /// <summary>There is one layout, made for fingers.</summary>
    public bool IsMobileLayout => true;
    public QelVirtualJoystick MobileJoystick { get; private set; } = null!;

    /// <summary>
    /// Tests World first, so it can be read before a world exists. The controller itself may still
    /// be missing, which Order tests for.
    /// </summary>
    QelPlayerController? Controller => World ? World.PlayerCtrl : null;

    /// <summary>While there is a player.</summary>
    internal void Order(Action<QelPlayerController> what)
    {
        // An order without a player is dropped, not kept for later.
        if (Controller) what(Controller);
    }

    void BuildMobileHudFromImage4()
    {
        _mobileHudGo = UiNode.Fill(_hudRoot, "MobileHudLayer");
        BuildExperienceStrip(_mobileHudGo);
        BuildTelemetryRow(_mobileHudGo);
        BuildJoystick(_mobileHudGo);
        Chat.BuildAuthenticCenterChatWindow(this, _mobileHudGo);

        var right = UiNode.Fill(_mobileHudGo, "RightHand");
        right.Add<Canvas>();
        QuickBar.Build(this, right);
        BuildRoundButtons(right);
        BuildPkButton(right);
        BuildZuzazoButton(right);
        BuildShortcuts();
        BuildMainMenuPanel();
    }

    /// <summary>
    /// Uses soft circles where the pictures of the stick are missing; the emblem is simply left
    /// out.
    /// </summary>
    void BuildJoystick(UiNode layer)
    {
        var stick = UiNode.Hang(layer, "VirtualJoystick", default, new(32, 34), new(162));
        stick.Add<Canvas>();
        AddQelSprite(stick, MobileHudSp("joy_outer") ?? GetSoftCircleSprite(), Color.White, raycast: true);
        var knob = Centred(stick, "Knob", new(66));
        AddQelSprite(knob, MobileHudSp("joy_knob") ?? GetSoftCircleSprite(), Color.White, false);
        if (MobileHudSp("ic_joy_horse") is { } emblem)
            AddQelSprite(Centred(knob, "CenterEmblem", new(40)), emblem, Color.White, false).KeepsAspect = true;
        MobileJoystick = stick.Add<QelVirtualJoystick>();
        // Comes after the stick has its size, because Initialize reads the width once: the knob's
        // centre can move 0.36 × 162, about 58, from the middle. The input stays as last reported
        // until the stick reports again, so the (0, 0) at the end of a press is what stops the
        // player.
        MobileJoystick.Initialize(stick, knob, way => Order(player => player.MobileMoveInput = way));
    }

    void BuildRoundButtons(UiNode parent)
    {
        RoundButton(parent, "BtnTargetCross", "slot_plain", "ic_target", new(-131, 104), 50, 40,
            () => Order(player => player.ChooseNearestMonster(420)));
        RoundButton(parent, "BtnHudAutoCfg", "slot_plain", "ic_gear", new(-114, 160), 50, 38, () => ToggleWindow("recover"));
        BuildAutoButton(parent);
    }

    void BuildShortcuts()
    {
        for (int i = 0; i < Shortcuts.Length; i++)
        {
            var (key, icon, label) = Shortcuts[i];
            // Counted from the right edge: Menu (i = 3) is at -140, Skill at -203, Inv at -266 and
            // Char at -329. A step of 63 leaves 3 between buttons 60 wide. The 3 in the formula is
            // the last index of Shortcuts and has to follow its length.
            var node = UiNode.Hang(_hudRoot, "TopBarV2_" + key, Vector2.One, new(-140 - 63 * (3 - i), -8), new(60));
            node.Add<Image>().Color = Color.Clear;
            var sprite = UiSp($"interface/underbar/{icon}.png") ?? UiSp("interface/underbar/ub_menu_button.png");
            var image = AddQelSprite(UiNode.Hang(node, "Icon", new(0.5f, 1), new(0, -20), new(40), new(0.5f)), sprite, Color.White, false);
            image.KeepsAspect = true;
            if (key == "Char") _characterShortcut = image;
            var text = MakeSharpText(node, "Lbl", new(1, -42), new(58, 15), 10, TextAlign.UpperCentre, new(0.99f, 0.98f, 0.94f), bold: true);
            (text.Text, text.BestFit) = (label, (13, 20));
            // Menu has no window name and toggles the panel instead. The variable key belongs to
            // this turn of the loop, so each click keeps its own. The tints go to the icon, as the
            // node's own image is colourless.
            var button = AddClick(node, key == "Menu" ? ToggleMainMenuPanel : () => ToggleWindow(key.ToLowerInvariant()));
            (button.Target, button.Tints) = (image, ShortcutTints);
        }
    }
}
