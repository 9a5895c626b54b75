using System.Globalization;

namespace Client;

// Short ways to say what every window says often.
abstract partial class FeatureWindow
{
    protected const string PartyArt = "interface/party/", PetArt = "interface/pet/";

    protected static readonly Color PaleGold = new(1, 0.93f, 0.62f), Soft = new(0.84f, 0.86f, 0.88f), Dim = new(0.58f, 0.6f, 0.64f),
        Ground = new(0.045f, 0.05f, 0.062f, 0.96f), GroundEdge = new(0.35f, 0.34f, 0.28f, 0.7f), Grey65 = new(0.65f, 0.65f, 0.65f),
        GoodColor = new(0.55f, 1, 0.65f);

    /// <summary>What somebody typed stands as it was typed.</summary>
    protected static TextBlock Typed(TextBlock block, string text)
    {
        PlayerText.Show(block, text);
        return block;
    }

    /// <summary>As it is kept: without the spaces around it and without what cannot be seen.</summary>
    protected static string Trimmed(InputField? input) => Trimmed(input ? input.Value : "");
    static string Trimmed(string typed) => string.Concat(typed.Where(c => c is '\n' || !PlayerText.IsUnseen(c))).Trim();

    protected static int? Number(InputField? input) =>
        input && int.TryParse(input.Value, CultureInfo.InvariantCulture, out int number) ? number : null;

    /// <summary>A picture, or a plain box where it is missing.</summary>
    protected static UiNode Pic(UiNode parent, string name, Vector2 pos, Vector2 size, string picture, Color? plain = null, Color? tint = null,
        bool takesHits = true)
    {
        var sprite = UiSp(picture);
        var box = Box(parent, name, pos, size, sprite != null ? tint ?? Color.White : plain ?? new(0.1f, 0.1f, 0.12f, 0.95f));
        box.Need<Image>().Wear(sprite);
        box.Need<Image>().TakesHits = takesHits;
        return box;
    }

    /// <summary>Lies within its box and keeps its shape; nothing where it is missing.</summary>
    protected static Image? Icon(UiNode parent, string name, Vector2 pos, Vector2 size, Sprite? sprite, Color? tint = null)
    {
        if (sprite == null) return null;
        var icon = AddQelSprite(UiNode.TopLeftUp(parent, name, pos.X, pos.Y, size.X, size.Y), sprite, tint ?? Color.White, raycast: false);
        icon.KeepsAspect = true;
        return icon;
    }

    /// <summary>A box from edge to edge.</summary>
    protected static UiNode Band(UiNode parent, string name, float y, float height, Color? ground = null, Color? edge = null, string picture = "")
    {
        var sprite = UiSp(picture);
        var band = MakeBox(parent, name, new(0, 1), Vector2.One, new(0, y), new(0, height),
            sprite != null ? Color.White : ground ?? Ground, stretchX: true);
        band.Need<Image>().Wear(sprite);
        if (edge is { } line) AddGoldBorder(band, line);
        return band;
    }

    protected static UiNode Framed(UiNode parent, string name, Vector2 pos, Vector2 size, Color? ground = null, Color? edge = null)
    {
        var box = Box(parent, name, pos, size, ground ?? Ground);
        AddGoldBorder(box, edge ?? GroundEdge);
        return box;
    }

    protected void Hint(UiNode node, Func<string> title, Func<string>? body = null) => node.Add<QelHudSimpleTooltip>().Configure(_hud, title, body);

    /// <summary>A question over a window: what lies below cannot be reached.</summary>
    protected static UiNode Dialog(UiNode window, string veil, string name, Vector2 size, Color edge, Action? onVeil = null, float darkness = 0.58f)
    {
        var dim = UiNode.Fill(window, veil);
        dim.Add<Image>().Color = new(0, 0, 0, darkness);
        if (onVeil != null) dim.Add<Button>().Clicked += onVeil;
        var dialog = MakeBox(window, name, new(0.5f, 1), new(0.5f, 1), new(0, -TopOfDialog(window, size.Y)), size,
            new(0.065f, 0.072f, 0.088f, 0.99f));
        AddGoldBorder(dialog, edge);
        return dialog;
    }

    /// <summary>Covers a box with tiles.</summary>
    protected static void Stone(UiNode box, string name, float inset, Color tint, Sprite? tile = null)
    {
        if ((tile ?? StoneTile) is not { } sprite) return;
        var image = UiNode.Fill(box, name, inset, inset, inset, inset).Add<Image>();
        image.Sprite = sprite;
        image.Kind = ImageKind.Tiled;
        image.Color = tint;
        image.TakesHits = false;
    }

    static Sprite? StoneTile => UiSp(Common + "bg_tile/com_bg_tile_b.png") ?? UiSp(Common + "bg_tile/com_bg_tile_d.png");

    protected static UiNode SectionKey(UiNode parent, string name, float y, string label)
    {
        var box = Pic(parent, name, new(14, y), new(128, 22), PartyArt + "pt_key.png", new(0.14f, 0.15f, 0.18f));
        Words(box, "T", new(8, 0), new(114, 22), label, new(1, 0.93f, 0.66f));
        return box;
    }
}
