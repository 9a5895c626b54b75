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

    bool _isGearLeftOut = true, _isMaterialLeftOut = true;

    /// <summary>Null takes it away; then the slot stays empty until something is laid there again.</summary>
    public void LayGear(QelInvItemEntry? entry) => (Gear, _isGearLeftOut) = (entry, entry == null);
    public void LayMaterial(QelInvItemEntry? entry) => (Material, _isMaterialLeftOut) = (entry, entry == null);

    /// <summary>The last piece that was laid here without being taken off.</summary>
    public WornPiece? Worn { get; private set; }

    public void LayWorn(WornPiece worn)
    {
        Worn = worn;
        LayGear(worn.Entry);
    }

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

    /// <summary>What has left the bag makes room for the first thing there that fits, but where the player wants nothing to lie.</summary>
    public void Tidy(List<QelInvItemEntry> bag)
    {
        Check(ref Gear, FitsGear, _isGearLeftOut);
        Check(ref Stone, AlchemyItems.IsAlchemyCatalyst);
        Check(ref Material, QelWorldManager.IsDisjointableMaterial, _isMaterialLeftOut);
        Check(ref Tablet, QelWorldManager.IsManufactureTablet);
        Check(ref SocketStone, QelWorldManager.IsSocketStoneItem);

        void Check(ref QelInvItemEntry? slot, Predicate<QelGameItemDef?> fits, bool isLeftOut = false)
        {
            if (slot != null && (!IsHere(bag, slot) || !fits(ItemOf(slot)))) slot = null;
            // What turns a piece into another one, at the price of its plus, is only laid by hand.
            if (!isLeftOut) slot ??= bag.Find(entry => fits(ItemOf(entry)) && !StoneKinds.IsAwakening(ItemOf(entry)));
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
            if (QelWorldManager.CanEquipHaveSockets(item)) LayGear(entry);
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
            LayGear(entry);
        }
        else if (AlchemyItems.IsEquippableForAlchemy(item)) LayGear(entry);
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
