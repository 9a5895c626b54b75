namespace Client;

/// <summary>The benches of the workshop's first module.</summary>
enum AlchemyTab { Disjoint, Dismantle, Manufacture, Strengthen }

/// <summary>
/// What lies in the workshop, each thing on the bench that works with it. It holds things of the bag, never their places: the bag may shift at any
/// time.
/// </summary>
sealed partial class Workbench
{
    public QelInvItemEntry? Gear, Material, Tablet, Stone, Elixir, SocketStone;

    /// <summary>The last piece that was laid here without being taken off.</summary>
    public WornPiece? Worn { get; private set; }

    public void LayWorn(WornPiece worn) => (Worn, Gear) = (worn, worn.Entry);

    /// <summary>In the bag, or on its wearer.</summary>
    public bool IsHere(List<QelInvItemEntry> bag, QelInvItemEntry entry) =>
        bag.Contains(entry) || Worn is { IsWorn: true } worn && worn.Entry == entry;

    /// <summary>To be taken apart. It never lies where pieces are improved: nobody destroys what he has just made stronger.</summary>
    public QelInvItemEntry? Scrap;
    public AlchemyTab Tab = AlchemyTab.Strengthen;

    public bool Destroys => !IsSockets && Tab == AlchemyTab.Dismantle;

    /// <summary>The gear that lies on the bench that is open.</summary>
    public QelInvItemEntry? Piece
    {
        get => Destroys ? Scrap : Gear;
        set => (Destroys ? ref Scrap : ref Gear) = value;
    }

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

    bool FitsHoles(QelGameItemDef? stone) =>
        QelWorldManager.IsSocketStoneItem(stone) && (ItemOf(Gear) is not { } gear || Alchemist.WhyNotInto(gear, stone).Length == 0);

    /// <summary>Before there is gear, the one that the player has laid here.</summary>
    public QelGameItemDef? ElixirFor(QelGameItemDef? gear, QelSavedCharacter ch) =>
        gear == null && ItemOf(Elixir) is { } laid ? laid : AlchemyItems.GetElixirForEquip(gear, ch);

    /// <summary>The catalyst counts only while there is one, and only where one is used.</summary>
    public bool IsSureToSucceed(QelSavedCharacter ch) =>
        UsesCatalyst && !UsesStone && !AlchemyItems.IsSpirit(ItemOf(Gear)) && QelWorldManager.FindRatio100Catalyst(ch, out _, out _);

    /// <summary>
    /// What left the bag leaves its slot empty. Nothing takes its place, for the next press would spend that; only a socket stone is chosen, as a
    /// question names it before it is set.
    /// </summary>
    public void Tidy(List<QelInvItemEntry> bag)
    {
        Check(ref Gear, FitsGear);
        Check(ref Scrap, AlchemyItems.IsEquippableForAlchemy);
        Check(ref Stone, AlchemyItems.IsAlchemyCatalyst);
        Check(ref Elixir, item => item != null && AlchemyItems.IsElixir(item));
        Check(ref Material, QelWorldManager.IsDisjointableMaterial);
        Check(ref Tablet, QelWorldManager.IsManufactureTablet);
        Check(ref SocketStone, FitsHoles);
        SocketStone ??= bag.Find(entry => FitsHoles(ItemOf(entry)));
        UsesCatalyst &= bag.Exists(entry => ItemOf(entry) is { } item && AlchemyItems.IsSureCatalyst(item));

        void Check(ref QelInvItemEntry? slot, Predicate<QelGameItemDef?> fits)
        {
            if (slot != null && (!IsHere(bag, slot) || !fits(ItemOf(slot)))) slot = null;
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
    public bool Lay(QelInvItemEntry entry, QelSavedCharacter ch)
    {
        if (ItemOf(entry) is not { } item) return false;
        if (IsSockets)
        {
            if (QelWorldManager.CanEquipHaveSockets(item)) Gear = entry;
            else if (QelWorldManager.IsSocketStoneItem(item)) LaySocketStone(entry, item);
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
            Material = entry;
        }
        else if (Tab == AlchemyTab.Dismantle)
        {
            if (!AlchemyItems.IsEquippableForAlchemy(item)) return Refuse("Ô Tháo rời chỉ nhận trang bị (Vũ khí, Khiên, Giáp, Trang sức)!");
            Scrap = entry;
        }
        else if (AlchemyItems.IsEquippableForAlchemy(item)) Gear = entry;
        else if (AlchemyItems.IsAlchemyCatalyst(item)) (Stone, UsesStone) = (entry, true);
        else if (AlchemyItems.IsPowder(item)) Add(ref UsesPowder);
        else if (AlchemyItems.IsSureCatalyst(item)) Add(ref UsesCatalyst);
        else if (AlchemyItems.IsElixir(item)) LayElixir(entry, item, ch);
        else return Refuse($"Không thể đặt [{item.name}] vào thẻ Giả Kim Thuật hiện tại!");
        return true;

        void Add(ref bool helper)
        {
            if (UsesStone && ItemOf(Stone) is { } stone)
                QelWorldManager.Tell($"Đã lấy ra [{stone.name}]: [{item.name}] chỉ đi cùng Luyện Kim Dược thường.");
            (helper, UsesStone) = (true, false);
        }
    }

    static bool Refuse(string reason)
    {
        QelWorldManager.Tell(reason);
        return false;
    }

    /// <summary>Gear of another kind makes room, for the bench takes the elixir that fits what lies there.</summary>
    void LayElixir(QelInvItemEntry entry, QelGameItemDef elixir, QelSavedCharacter ch)
    {
        (Elixir, UsesStone) = (entry, false);
        if (ItemOf(Gear) is { } gear && !AlchemyItems.AreForSameGear(elixir, AlchemyItems.GetElixirForEquip(gear, ch))) Gear = null;
    }

    /// <summary>A stone that is not made for the chosen piece stays in the bag and says so.</summary>
    public void LaySocketStone(QelInvItemEntry entry, QelGameItemDef stone)
    {
        if (ItemOf(Gear) is { } gear && Alchemist.WhyNotInto(gear, stone) is { Length: > 0 } why) QelWorldManager.Tell(why);
        else SocketStone = entry;
    }
}
