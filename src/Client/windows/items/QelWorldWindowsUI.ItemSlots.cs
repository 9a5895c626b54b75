namespace Client;

// An item's picture in a slot, with the golden shimmer of sealed ones.
public sealed partial class QelWorldWindowsUI
{
    public static Sprite? IconOf(QelGameItemDef? d) => d == null ? null : UiSp(d.icon + ".ddj");

    /// <summary>Fills the slot but for its edge. Nothing is shown for an item without a picture.</summary>
    internal static Image? AddItemIcon(UiNode slot, QelGameItemDef? d, float edge)
    {
        if (IconOf(d) is not { } sprite) return null;
        var icon = AddQelSprite(UiNode.Fill(slot, "Icon", edge, edge, edge, edge), sprite, Color.White, raycast: false);
        icon.KeepsAspect = true;
        AttachSealSlotEffect(icon.Rect, d);
        if (AlchemyItems.DegreeTag(d) is { Length: > 0 } degree) AddToCorner(slot, "Degree", degree, new(0.94f, 0.92f, 0.84f), TextAlign.UpperLeft);
        return icon;
    }

    /// <summary>How many lie in a slot, or how far a single piece is reinforced.</summary>
    internal static void AddAmount(UiNode slot, int count, int optLevel)
    {
        if (count > 1) AddToCorner(slot, "Qty", $"{count}", new(1, 0.96f, 0.72f));
        else if (optLevel > 0) AddToCorner(slot, "Opt", $"+{optLevel}", new(0.55f, 0.96f, 1));
    }

    internal static void AddToCorner(UiNode slot, string name, string words, Color color, TextAlign corner = TextAlign.LowerRight) =>
        Label.Put(UiNode.Fill(slot, name, 4, 2, 4, 2), words, new(10, color, corner) { IsBold = true, Outline = Black(0.96f, 1.1f) });

    public static void AttachSealSlotEffect(UiNode? slot, QelGameItemDef? d)
    {
        if (!slot || d is not { sealTier: > 0 } || UiSp("icon/item/etc/icon_edge_rare.png") is not { } sheet) return;
        UiNode.Fill(slot, "SealShimmer").Add<QelRareSealShimmer>().Configure(sheet, 25);
    }

    /// <summary>Adds its colours to what lies below.</summary>
    public static Material? GetUiAdditiveMaterial() => Resources.Load<Material>("QEL/QelUiAdditiveBase");

    static Material? _uiRareStarAdditiveMat;

    /// <summary>Weaker: the item under the shimmer stays the brighter.</summary>
    public static Material? GetUiRareStarAdditiveMaterial()
    {
        var shared = GetUiAdditiveMaterial();
        if (_uiRareStarAdditiveMat || !shared) return _uiRareStarAdditiveMat;
        _uiRareStarAdditiveMat = new Material(shared);
        _uiRareStarAdditiveMat.Set(Prop.Named("_Boost"), 1.05f);
        return _uiRareStarAdditiveMat;
    }
}
