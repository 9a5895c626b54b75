namespace Client;

// Small things of which windows are made.
public sealed partial class QelWorldWindowsUI
{
    /// <summary>Eight pictures around a box; the plain frame's where its own are missing.</summary>
    public static void AddEdgeFrame(UiNode box, string pictures, float thickness) =>
        AddFrame(box, thickness, pictures, "interface/frame/mframe_wnd");

    internal const string LatticeOutline = "interface/ifcommon/lattice_window/com_lattice_outline";

    /// <summary>The sides and corners of a lattice of slots, open above and below.</summary>
    public static void AddLatticeOutline(UiNode box)
    {
        AddFrame(box, 4, LatticeOutline);
        foreach (string edge in new[] { "mid_up", "mid_down" }) Destroy(box.Find(edge));   // without pictures there are none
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
}
