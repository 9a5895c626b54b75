namespace Client;

// Buttons. Each clicks and says so when the pointer comes; its pictures for the pointer, the press and the disabled state are found beside
// its own by name.
public static partial class QelUiFactory
{
    static readonly Color PlainButton = new(0.24f, 0.18f, 0.13f, 0.92f), LabelColor = new(0.98f, 0.94f, 0.82f);
    static readonly Color DisabledTint = new(0.45f, 0.45f, 0.45f, 0.75f);
    static readonly ButtonTints Tints = ButtonTints.Default with
    {
        Highlighted = new(1.12f, 1.08f, 0.95f),
        Pressed = new(0.82f, 0.78f, 0.72f),
        Disabled = DisabledTint,
    };

    /// <summary>Where the pictures of buttons lie that are named without a folder.</summary>
    static readonly string[] ButtonFolders = ["interface/outer/", "interface/system/", "interface/loading/", "interface/"];

    static readonly Action PlayClick = () => QelAudioManager.Instance.PlayUiClick();

    public static Button CreateQelButton(UiNode parent, string name, float x, float y, float w, float h, Sprite? sprite, string label,
        Action? onClick, float fontSize)
    {
        var button = AddButton(UiNode.TopLeft(parent, name, x, y, w, h), sprite, onClick);
        if (label.Length > 0) button.Label = CreateChildText(button.Rect, label, fontSize, TextAlign.MiddleCentre);
        return button;
    }

    public static Button CreateSharpQelButton(UiNode parent, string name, float x, float y, float w, float h, Sprite? sprite, string label,
        Action? onClick, float fontSize, bool bold = false)
    {
        var button = AddButton(UiNode.TopLeft(parent, name, x, y, w, h), sprite, onClick);
        if (label.Length > 0) button.Label = CreateSharpChildText(button.Rect, label, fontSize, TextAlign.MiddleCentre, LabelColor, bold, 6, 2);
        return button;
    }

    public static Button CreateCrispQelButton3x(UiNode parent, string name, float x, float y, float w, float h, Sprite? sprite, string label,
        Action? onClick, float fontSize, bool bold = false, float padLeft = 4, float padRight = 4)
    {
        var button = AddButton(UiNode.TopLeft(parent, name, x, y, w, h), sprite, onClick);
        if (label.Length == 0) return button;
        var room = UiNode.Fill(button.Rect, "TextPad", padLeft, 2, padRight, 2);
        button.Label = CreateCrispChildText3x(room, label, fontSize, TextAlign.MiddleCentre, LabelColor, bold, effectDist: new(1.4f, -1.4f));
        return button;
    }

    static Button AddButton(UiNode node, Sprite? sprite, Action? onClick)
    {
        var image = node.Add<Image>();
        if (sprite != null) image.Wear(sprite);
        else image.Color = PlainButton;
        var button = node.Add<Button>();
        button.Tints = Tints;
        if (sprite is { Name.Length: > 0 }) ApplyButtonSpriteState(button, $"interface/outer/{sprite.Name}.ddj");
        button.Clicked += PlayClick;
        if (onClick != null) button.Clicked += onClick;
        node.Add<QelUiHoverSound>();
        return button;
    }

    /// <summary>Gives a button this picture and those of its states. What has no picture shows as a tint.</summary>
    public static void ApplyButtonSpriteState(Button? btn, string? baseDdjPath)
    {
        if (!btn || string.IsNullOrEmpty(baseDdjPath)) return;
        var catalog = QelDatabase.Instance.Catalog;
        string path = baseDdjPath.Ends(".ddj") ? baseDdjPath[..^4] : baseDdjPath;
        Sprite? Find(string ending) => catalog.GetUiSprite(path + ending + ".ddj");

        var normal = Find("");
        if (normal == null && !path.Contains('/') && Array.Find(ButtonFolders, f => catalog.GetUiSprite(f + path + ".ddj") != null) is { } folder)
        {
            path = folder + path;
            normal = Find("");
        }
        if (normal != null && btn.Target is Image image) image.Wear(normal);

        var focus = Find("_focus") ?? Find("_over");
        var press = Find("_press") ?? Find("_down");
        var disabled = Find("_disable");
        if (disabled == null && path.Ends("button_europe"))
            disabled = catalog.GetUiSprite("interface/outer/button_disable.ddj");
        if (focus == null && press == null && disabled == null) return;
        btn.Sprites = new(focus ?? press, press ?? focus, disabled);
        btn.Tints = ButtonTints.None with { Disabled = disabled != null ? Color.White : DisabledTint };
    }
}
