namespace Records;

public record QelShopDef
{
    /// <summary>NPCs name it.</summary>
    public string shopGroup = "";
    public QelShopTabDef[] tabs = [];
}

public record QelShopTabDef
{
    public string groupName = "", groupMenuLabel = "";
    public string tabCode = "", tabName = "";
    public QelShopGoodsEntry[] goods = [];
}

public record QelShopGoodsEntry
{
    public int itemId;
    public int price;   // 0: the item's own

    /// <summary>Its cell among thirty a page; −1: the next one.</summary>
    public int slotIndex = -1;

    /// <summary>What it costs: 1 gold, 8 guild points, 32 honour points, 64 to 1024 coins of five kinds.</summary>
    public int paymentDevice = 1;
}
