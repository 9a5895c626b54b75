namespace Client;

/// <summary>
/// Something that lies on the ground until it is picked up or fades: an item, a pile of gold or a pack of trade goods. It flies out of the
/// corpse in a small arc. Nothing of it is saved.
/// </summary>
public sealed partial class QelWorldLootDrop : Component
{
    const float ArcHeight = 5.8f;
    const double ArcSeconds = 0.34, ItemSeconds = 90, GoldSeconds = 75, CargoSeconds = 180;

    sealed class Lying
    {
        public readonly List<QelWorldLootDrop> Drops = new(32);
    }

    static List<QelWorldLootDrop> All => HostState<Lying>.Value.Drops;

    /// <summary>All that lie in the world, the newest last.</summary>
    public static IReadOnlyList<QelWorldLootDrop> ActiveDrops => All;

    /// <summary>Null for gold.</summary>
    public QelInvItemEntry? ItemEntry { get; private set; }
    public QelGameItemDef? ItemDef { get; private set; }

    /// <summary>0 for everything else.</summary>
    public int GoldAmount { get; private set; }
    public bool IsTradeCargoPack { get; private set; }
    public int TradeOriginCityId { get; private set; }
    public bool TradeIsStolen { get; private set; }
    public int TradeUnitPrice { get; private set; }

    /// <summary>Taken or faded: nobody can have it any more.</summary>
    public bool IsPickedUp { get; private set; }

    double _spawnTime, _despawnAt;
    Vector3 _dropOrigin, _dropTarget;

    /// <param name="parent">What it lies under in the scene.</param>
    /// <param name="pos">Where it comes to lie.</param>
    /// <param name="entry">The item with all that is special about it.</param>
    /// <param name="def">Its kind.</param>
    /// <param name="popFrom">Where it flies from; null = it lies there at once.</param>
    public static QelWorldLootDrop? SpawnItemDrop(Node? parent, Vector3 pos, QelInvItemEntry? entry, QelGameItemDef? def, Vector3? popFrom = null)
    {
        if (entry == null || def == null) return null;
        var drop = Create(parent, "LootDrop_" + def.code, pos, popFrom, ItemSeconds);
        (drop.ItemEntry, drop.ItemDef) = (entry, def);
        var color = LootLook.NameColor(entry, def);
        drop.Appear(LootLook.ModelOf(def), LootLook.EffectOf(def), color, isRare: def.sealTier > 0, reach: 6.2f);
        QelAudioManager.Instance.PlayItemDrop(isGold: false, isRare: def.sealTier > 0, LootLook.IsAlchemy(def), LootLook.IsGear(def));
        return drop;
    }

    public static QelWorldLootDrop? SpawnGoldDrop(Node? parent, Vector3 pos, int gold, Vector3? popFrom = null)
    {
        if (gold < 1) return null;
        var drop = Create(parent, $"LootDrop_Gold_{gold}", pos, popFrom, GoldSeconds);
        drop.GoldAmount = gold;
        drop.Appear(LootLook.GoldModel(gold), "system/item_drop_money.efp", QelUiFactory.QelPlayerNameColor, isRare: false, reach: 5.6f);
        QelAudioManager.Instance.PlayItemDrop(isGold: true, isRare: false, isAlchemy: false, isEquip: false);
        return drop;
    }

    /// <param name="unitPrice">What one piece cost; below 1 = what it usually costs.</param>
    public static QelWorldLootDrop? SpawnTradePackDrop(Node? parent, Vector3 pos, QelGameItemDef? def, int qty, int originCityId, int unitPrice,
        bool isStolen, Vector3? popFrom = null)
    {
        if (def == null || qty < 1) return null;
        var drop = Create(parent, $"LootDrop_TradePack_{def.code}_{qty}", pos, popFrom, CargoSeconds);
        drop.ItemEntry = new() { itemId = def.id, count = qty };
        drop.ItemDef = def;
        drop.IsTradeCargoPack = true;
        (drop.TradeOriginCityId, drop.TradeIsStolen) = (originCityId, isStolen);
        drop.TradeUnitPrice = unitPrice > 0 ? unitPrice : def.price > 0 ? def.price : QelJobTradeSystem.UsualPrice;
        drop.Appear(LootLook.Bag, "system/item_drop_trade.efp", isStolen ? new(1, 0.56f, 0.36f) : new(1, 0.9f, 0.42f), isRare: true, reach: 7);
        QelAudioManager.Instance.PlayItemDrop(isGold: false, isRare: true, isAlchemy: false, isEquip: false);
        return drop;
    }

    static QelWorldLootDrop Create(Node? parent, string name, Vector3 pos, Vector3? popFrom, double seconds)
    {
        var node = new Node(name, parent ? parent : null) { Position = popFrom ?? pos };
        var drop = node.Add<QelWorldLootDrop>();
        (drop._dropOrigin, drop._dropTarget) = (popFrom ?? pos, pos);
        (drop._spawnTime, drop._despawnAt) = (Clock.Now, Clock.Now + seconds);
        return drop;
    }

    protected override void Enabled()
    {
        if (!IsPickedUp && !All.Contains(this)) All.Add(this);
    }

    protected override void Disabled() => All.Remove(this);
    protected override void Destroyed() => Destroy(_labelRt);

    protected override void Tick()
    {
        if (IsPickedUp) return;
        double now = Clock.Now;
        if (now >= _despawnAt)
        {
            MarkPickedUp();
            return;
        }
        TellBeforeFading(_despawnAt - now);
        float t = (float)Math.Min((now - _spawnTime) / ArcSeconds, 1);
        if (t < 1) Node.Position = Vector3.Lerp(_dropOrigin, _dropTarget, t) + new Vector3(0, MathF.Sin(t * MathF.PI) * ArcHeight, 0);
        else if (Vector3.DistanceSquared(Node.Position, _dropTarget) > 0.0001f) Node.Position = _dropTarget;
    }

    /// <summary>Takes it out of the world.</summary>
    public void MarkPickedUp()
    {
        if (IsPickedUp) return;
        IsPickedUp = true;
        All.Remove(this);
        var world = QelWorldManager.Instance;
        if (world) world.ActiveLootDrops.Remove(this);
        Destroy(_labelRt);
        QelEfpRuntime.DestroyCarrier(Node);
    }
}
