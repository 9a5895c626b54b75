namespace Client;

/// <summary>
/// Of what the bodies of windows are made. Every file of the client can use these names as they are. Places are from the parent's top-left corner
/// with y upward; every press clicks and then does its work.
/// </summary>
static class WindowWidgets
{
    public const string Common = "interface/ifcommon/", Tiles = Common + "bg_tile/", InnerFrame = "interface/inventory/int_window";

    /// <summary>Every window begins with this: it is built anew as a whole.</summary>
    public static void Clear(UiNode? content) => QelWorldWindowsUI.ClearChildren(content);

    public static UiNode Box(UiNode parent, string name, Vector2 pos, Vector2 size, Color color) =>
        MakeBox(parent, name, new(0, 1), new(0, 1), pos, size, color);

    /// <summary><see cref="MakeTz4Btn"/> in its usual colour, as the windows of people call it.</summary>
    public static Button MakeTz4ComButton(UiNode parent, string name, Vector2 position, Vector2 size, string label, Action? action, float fontSize) =>
        MakeTz4Btn(parent, name, position, size, label, action, fontSize: fontSize);

    /// <summary>A strip over the whole width.</summary>
    public static UiNode Across(UiNode parent, string name, float top, float height)
    {
        var node = new UiNode(name, parent) { Pivot = new(0.5f, 1) };
        node.SetAnchors(new(0, 1), Vector2.One);
        node.SetOffsets(new(0, -top - height), new(0, -top));
        return node;
    }

    /// <summary>The ground of a box: a picture, or a plain colour without it.</summary>
    public static void Dress(UiNode node, Color plain, string picture)
    {
        var ground = node.Add<Image>();
        var sprite = UiSp(picture);
        ground.Wear(sprite);
        ground.Color = sprite != null ? Color.White : plain;
    }

    public static TextBlock Words(UiNode parent, string name, Vector2 pos, Vector2 size, string text, Color color, float fontSize = 10,
        TextAlign align = TextAlign.MiddleLeft, bool bold = false)
    {
        var block = MakeText(parent, name, pos, size, fontSize, align, color);
        (block.Text, block.IsBold) = (text, bold);
        return block;
    }

    public static void Tile(UiNode box, Sprite? tile, Color tint)
    {
        if (tile == null) return;
        var ground = box.Need<Image>();
        ground.Sprite = tile;
        ground.Kind = ImageKind.Tiled;
        ground.Color = tint;
    }

    public static void AddInnerFrame(UiNode box) => AddFrame(box, 7, InnerFrame);

    public static void OnPress(Button button, Action? what)
    {
        button.Clicked += () => QelAudioManager.Instance.PlayUiClick();
        if (what != null) button.Clicked += what;
    }

    /// <summary>Makes something that is seen a button.</summary>
    public static Button Press(UiNode node, Action? what)
    {
        var button = node.Add<Button>();
        OnPress(button, what);
        return button;
    }

    public static InputField MakeInput(UiNode parent, string name, Vector2 pos, Vector2 size, string placeholder, string? initial,
        string? bgSprite = null, int limit = 0)
    {
        var box = Box(parent, name, pos, size, Color.White);
        var input = QelUiFactory.AddInput(box, 8, 11, Color.White, 11, new(0.62f, 0.62f, 0.58f, 0.78f), password: false, limit, placeholder);
        input.Value = initial ?? "";
        var hint = (TextBlock)input.Placeholder!;
        hint.BestFit = (8, hint.FontSize);
        var ground = box.Need<Image>();
        if (UiSp(bgSprite) is { } sprite) ground.Wear(sprite);
        else
        {
            ground.Color = new(0.05f, 0.055f, 0.065f, 0.96f);
            AddGoldBorder(box, new(0.55f, 0.46f, 0.24f, 0.88f));
        }
        return input;
    }

    /// <summary>Enter in one of the fields does what the button does. Not for what costs the player something.</summary>
    public static void PressOnEnter(this Button button, params ReadOnlySpan<InputField> fields)
    {
        foreach (var field in fields) field.Submitted += _ => button.Press();
    }

    /// <summary>For a question that is answered by a number: it can be typed at once, unless the player is writing elsewhere.</summary>
    public static void TypeHere(InputField field)
    {
        if (!UiFocus.InTextField) field.FocusLine();
    }

    /// <summary>After a press that may have opened a field: without the keyboard, what is typed next would be keys for the game.</summary>
    public static void TypeIn(UiNode window, string field)
    {
        var opened = window.FindDeep(field);
        if (opened) TypeHere(opened.Need<InputField>());
    }

    public static Button MakeTabBtn(UiNode parent, string name, Vector2 pos, Vector2 size, string label, bool active, Action onClick,
        string spOnPath = "", string spOffPath = "", float fontSize = 11)
    {
        var sprite = UiSp(active ? spOnPath : spOffPath) ?? UiSp(Common + (active ? "com_tab_on.png" : "com_tab_off.png"));
        var flat = active ? new Color(0.28f, 0.22f, 0.12f) : new(0.11f, 0.11f, 0.12f, 0.95f);
        var box = Box(parent, name, pos, size, sprite != null ? Color.White : flat);
        box.Need<Image>().Wear(sprite);
        LabelButton(box, label, fontSize, active ? new(1, 0.95f, 0.72f) : new(0.76f, 0.78f, 0.8f), active);
        var button = box.Add<Button>();
        OnPress(button, onClick);
        return button;
    }

    /// <summary>One line over the whole button, smaller where it is long.</summary>
    static TextBlock LabelButton(UiNode box, string label, float fontSize, Color color, bool isBold)
    {
        var text = Words(box, "Lbl", default, default, label, color, fontSize, TextAlign.MiddleCentre, isBold);
        text.Rect.FillParent(4, 0, 4);
        (text.Wraps, text.BestFit) = (false, (6, fontSize));
        return text;
    }

    /// <summary>A tint greys a button that cannot act yet; it still answers, and says why.</summary>
    public static Button MakeTz4Btn(UiNode parent, string name, Vector2 pos, Vector2 size, string label, Action? onClick, Color? tint = null,
        float fontSize = 11, string spritePath = "")
    {
        if (UiSp(spritePath) == null) spritePath = Common + "com_button.png";
        var sprite = UiSp(spritePath);
        var box = Box(parent, name, pos, size, tint ?? (sprite != null ? Color.White : new(0.24f, 0.18f, 0.1f)));
        var button = box.Add<Button>();
        button.Label = LabelButton(box, label, fontSize, new(1, 0.96f, 0.8f), isBold: true);
        if (sprite != null)
        {
            QelUiFactory.ApplyButtonSpriteState(button, spritePath.Replace(".png", ".ddj"));
            box.Need<Image>().Wear(sprite);
        }
        OnPress(button, onClick);
        return button;
    }

    public static TextBlock DrawTz4Radio(UiNode parent, string name, Vector2 pos, float width, string label, bool selected, Action onClick,
        bool isLarge = false) =>
        DrawChoice(parent, name, pos, new(width, 20), label, 10, "com_radiobutton", selected, onClick, isLarge);

    public static void DrawTz4Check(UiNode parent, string name, Vector2 pos, float width, string label, bool isOn, Action onClick,
        float fontSize = 10, bool isLarge = false) =>
        DrawChoice(parent, name, pos, new(width, fontSize < 11 ? 18 : 20), label, fontSize, "com_checkbutton", isOn, onClick, isLarge);

    static TextBlock DrawChoice(UiNode parent, string name, Vector2 pos, Vector2 size, string label, float fontSize, string picture, bool isOn,
        Action onClick, bool isLarge)
    {
        var (sign, beside) = isLarge ? (18, 24) : (16, 20);
        var row = Box(parent, name, pos, size, new(0, 0, 0, 0.001f));   // the whole row takes the press
        var icon = UiNode.Hang(row, "Ic", new(0, 0.5f), default, new(sign));
        AddQelSprite(icon, UiSp($"{Common}{picture}_{(isOn ? "on" : "off")}.png"), Color.White, raycast: false).KeepsAspect = true;
        var text = Words(row, "Lbl", new(beside, 0), size - new Vector2(beside, 0), label,
            isOn ? new(1, 0.95f, 0.72f) : new(0.84f, 0.86f, 0.88f), fontSize);
        text.BestFit = (7, fontSize);
        OnPress(row.Add<Button>(), onClick);
        return text;
    }

    public static void AddBlackSquarePanel(UiNode box, bool darkFill)
    {
        var ground = box.Need<Image>();
        var tile = UiSp(Common + "bg_tile/com_bg_tile_e.png");
        (ground.Sprite, ground.Kind) = (tile, ImageKind.Tiled);
        ground.Color = tile == null ? new(0.03f, 0.035f, 0.045f, 0.98f) : darkFill ? new(0.88f, 0.9f, 0.92f, 0.98f) : Color.White;
        AddGoldBorder(box, new(0.38f, 0.4f, 0.42f, 0.92f));
    }

    /// <summary>The small sign of a people, beside a name.</summary>
    public static Sprite? RaceSign(int race)
    {
        string name = Common + (Races.IsEuropean(race) ? "com_kindred_europe" : "com_kindred_china");
        return UiSp(name + "16.png") ?? UiSp(name + ".png");
    }

    /// <summary>A question stands in the middle of what is seen of a body that scrolls.</summary>
    public static float TopOfDialog(UiNode body, float height)
    {
        var view = body.GetInParents<ScrollView>();
        var (above, seen) = view ? (view.Offset, view.Rect.Height) : (0, body.Size.Y);
        return Math.Clamp(above + MathF.Max(0, (seen - height) / 2), 0, MathF.Max(0, body.Size.Y - height));
    }
}
