namespace Client;

// Small things of which windows are made.
public sealed partial class QelWorldWindowsUI
{
    /// <summary>The common button of the windows.</summary>
    internal static Button MakeTz4ComButton(UiNode parent, string name, Vector2 position, Vector2 size, string label, Action? action, float fontSize) =>
        MakeTz4Btn(parent, name, position, size, label, action, fontSize: fontSize);

    /// <summary>A strip over the whole width.</summary>
    static UiNode Across(UiNode parent, string name, float top, float height)
    {
        var node = new UiNode(name, parent) { Pivot = new(0.5f, 1) };
        node.SetAnchors(new(0, 1), Vector2.One);
        node.SetOffsets(new(0, -top - height), new(0, -top));
        return node;
    }

    /// <summary>The ground of a box: a picture, or a plain colour without it.</summary>
    static void Dress(UiNode node, Color plain, string picture)
    {
        var ground = node.Add<Image>();
        var sprite = UiSp(picture);
        ground.Wear(sprite);
        ground.Color = sprite != null ? Color.White : plain;
    }

    static TextBlock BoldText(UiNode parent, string name, Vector2 pos, Vector2 size, float fontSize, TextAlign align, Color color)
    {
        var text = QelWorldHudUI.MakeText(parent, name, pos, size, fontSize, align, color);
        text.IsBold = true;
        return text;
    }

    /// <summary>Eight pictures around a box; the plain frame's where its own are missing.</summary>
    public static void AddEdgeFrame(UiNode box, string pictures, float thickness) =>
        QelWorldHudUI.AddFrame(box, thickness, pictures, "interface/frame/mframe_wnd");

    /// <summary>The sides and corners of a lattice of slots.</summary>
    public static void AddLatticeOutline(UiNode box)
    {
        const string Pictures = "interface/ifcommon/lattice_window/com_lattice_outline";
        QelWorldHudUI.AddFrame(box, 4, Pictures);
    }

    /// <summary>The sprite with edges of this many pixels that don't stretch, unless it has its own.</summary>
    public static Sprite? MakeSlicedSprite(Sprite? sprite, float borderPixels)
    {
        if (sprite is null or { HasBorder: true }) return sprite;
        float border = MathF.Min(borderPixels * MathF.Max(1, sprite.PixelsPerUnit / 100), 0.35f * MathF.Min(sprite.Rect.Z, sprite.Rect.W));
        return sprite with { Border = new(border) };
    }

    /// <summary>Empties a node before it is filled anew.</summary>
    public static void ClearChildren(Node? node)
    {
        if (!node) return;
        for (int i = node.ChildCount - 1; i >= 0; i--) Destroy(node.Children[i]);
        QelLocalization.MarkUiDirty();
    }

    void Refuse(string reason)
    {
        QelAudioManager.Instance.PlayUiError();
        _hud.ShowToast(reason, logToChat: true);
    }
}
