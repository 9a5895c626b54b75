namespace Client;

/// <summary>The benches of the workshop's first module.</summary>
enum AlchemyTab { Disjoint, Dismantle, Manufacture, Strengthen }

/// <summary>
/// What lies in the workshop, each thing on the bench that works with it. It holds things of the bag, never their places: the bag may shift at any
/// time.
/// </summary>
sealed partial class Workbench
{
    public QelInvItemEntry? Gear, Material, Tablet, Stone, SocketStone;

    bool _isMaterialLeftOut = true;

    /// <summary>Null takes it away; then the slot stays empty until something is laid there again.</summary>
    public void LayMaterial(QelInvItemEntry? entry) => (Material, _isMaterialLeftOut) = (entry, entry == null);

    /// <summary>The last piece that was laid here without being taken off.</summary>
    public WornPiece? Worn { get; private set; }

    public void LayWorn(WornPiece worn) => (Worn, Gear) = (worn, worn.Entry);

    /// <summary>In the bag, or on its wearer.</summary>
    public bool IsHere(List<QelInvItemEntry> bag, QelInvItemEntry entry) =>
        bag.Contains(entry) || Worn is { IsWorn: true } worn && worn.Entry == entry;

    /// <summary>The gear as what can be taken apart: nobody's clothes are.</summary>
    public QelInvItemEntry? Scrap => Gear == Worn?.Entry ? null : Gear;
    public AlchemyTab Tab = AlchemyTab.Strengthen;

    public bool Destroys => !IsSockets && Tab == AlchemyTab.Dismantle;

    public int Hole;

    /// <summary>The second module is open.</summary>
    public bool IsSockets;

    /// <summary>Recipes lie open in place of the tablets.</summary>
    public bool ShowsRecipes;

    /// <summary>The stone strengthens, not the elixir.</summary>
    public bool UsesStone;
    public bool UsesPowder, UsesCatalyst;

    /// <summary>All remains of the bag are taken apart, not the chosen ones.</summary>
    public bool TakesAllApart;

    static QelGameItemDef? ItemOf(QelInvItemEntry? entry) => entry == null ? null : QelWorldDatabase.Instance.GetItem(entry.itemId);

    public bool FitsGear([NotNullWhen(true)] QelGameItemDef? item) =>
        IsSockets ? QelWorldManager.CanEquipHaveSockets(item) : AlchemyItems.IsEquippableForAlchemy(item);

    /// <summary>The catalyst counts only while there is one, and only where one is used.</summary>
    public bool IsSureToSucceed(QelSavedCharacter ch) =>
        UsesCatalyst && !UsesStone && !AlchemyItems.IsSpirit(ItemOf(Gear)) && QelWorldManager.FindRatio100Catalyst(ch, out _, out _);

    /// <summary>
    /// What has left the bag makes room for the first thing there that fits, but where the player wants nothing to lie. Gear is only laid by hand,
    /// for the next press may ruin it; and a stone is followed by its like or by none.
    /// </summary>
    public void Tidy(List<QelInvItemEntry> bag)
    {
        if (!Lies(Gear, FitsGear)) Gear = null;
        if (Stone is { } used && !IsHere(bag, used)) Stone = bag.Find(entry => entry.itemId == used.itemId);
        if (!_isMaterialLeftOut) Refill(ref Material, QelWorldManager.IsDisjointableMaterial);
        Refill(ref Tablet, QelWorldManager.IsManufactureTablet);
        Refill(ref SocketStone, QelWorldManager.IsSocketStoneItem);

        bool Lies(QelInvItemEntry? entry, Predicate<QelGameItemDef?> fits) => entry != null && IsHere(bag, entry) && fits(ItemOf(entry));

        void Refill(ref QelInvItemEntry? slot, Predicate<QelGameItemDef?> fits)
        {
            if (!Lies(slot, fits)) slot = bag.Find(entry => fits(ItemOf(entry)));
        }
    }

    /// <summary>Turns to the bench that works with it; false for a tool, which does not lie there but is taken from the bag.</summary>
    public bool TurnTo(QelGameItemDef item)
    {
        if (QelWorldManager.IsSocketStoneItem(item)) return IsSockets = true;
        if (QelWorldManager.IsManufactureTablet(item)) return Turn(AlchemyTab.Manufacture);
        if (QelWorldManager.IsDisjointableMaterial(item)) return Turn(AlchemyTab.Disjoint);
        if (AlchemyItems.IsAlchemyCatalyst(item) || AlchemyItems.IsPowder(item) || AlchemyItems.IsSureCatalyst(item) || AlchemyItems.IsElixir(item))
            return Turn(AlchemyTab.Strengthen);
        if (AlchemyItems.IsElement(item)) ShowsRecipes = Turn(AlchemyTab.Manufacture);
        if (item.code is AlchemySupplies.SocketRondo or AlchemySupplies.PunchStone) IsSockets = true;
        else if (item.code is AlchemySupplies.DestroyerRondo or AlchemySupplies.HighRondo) Turn(AlchemyTab.Dismantle);
        else if (item.code is AlchemySupplies.VoidRondo) Turn(AlchemyTab.Disjoint);
        return false;

        bool Turn(AlchemyTab tab)
        {
            (IsSockets, Tab) = (false, tab);
            return true;
        }
    }

    /// <summary>Where it was dropped does not matter: the bench knows what belongs where. What does not belong here says so.</summary>
    public bool Lay(QelInvItemEntry entry)
    {
        if (ItemOf(entry) is not { } item) return false;
        if (IsSockets)
        {
            if (QelWorldManager.CanEquipHaveSockets(item)) Gear = entry;
            else if (QelWorldManager.IsSocketStoneItem(item)) SocketStone = entry;
            else return Refuse("Chỉ có thể đặt Vũ khí / Giáp trụ hoặc Đá Khảm vào Khảm Kim Thuật!");
        }
        else if (Tab == AlchemyTab.Manufacture)
        {
            if (!QelWorldManager.IsManufactureTablet(item)) return Refuse("Ô Sản xuất chỉ nhận Tấm Lót Bích Ngọc / Hồng Ngọc!");
            (Tablet, ShowsRecipes) = (entry, false);
        }
        else if (Tab == AlchemyTab.Disjoint)
        {
            if (!QelWorldManager.IsDisjointableMaterial(item)) return Refuse("Ô Dỡ bỏ chỉ nhận phụ phẩm Giả Kim có thể tách thành Nguyên Tố!");
            LayMaterial(entry);
        }
        else if (Tab == AlchemyTab.Dismantle)
        {
            if (!AlchemyItems.IsEquippableForAlchemy(item)) return Refuse("Ô Tháo rời chỉ nhận trang bị (Vũ khí, Khiên, Giáp, Trang sức)!");
            Gear = entry;
        }
        else if (AlchemyItems.IsEquippableForAlchemy(item)) Gear = entry;
        else if (AlchemyItems.IsAlchemyCatalyst(item)) (Stone, UsesStone) = (entry, true);
        else if (AlchemyItems.IsPowder(item)) (UsesPowder, UsesStone) = (true, false);
        else if (AlchemyItems.IsSureCatalyst(item)) (UsesCatalyst, UsesStone) = (true, false);
        else if (AlchemyItems.IsElixir(item)) UsesStone = false;   // the bench takes the one that fits the gear
        else return Refuse($"Không thể đặt [{item.name}] vào thẻ Giả Kim Thuật hiện tại!");
        return true;
    }

    static bool Refuse(string reason)
    {
        QelWorldManager.Tell(reason);
        return false;
    }
}
