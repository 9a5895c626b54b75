namespace Client;

public sealed partial class QelWorldDatabase
{
    Dictionary<int, QelGameItemDef> _itemsById = [];
    Dictionary<string, QelGameItemDef> _itemsByCode = [];

    /// <summary>Gear that monsters may leave behind.</summary>
    ILookup<int, QelGameItemDef> _dropsByDegree = Array.Empty<QelGameItemDef>().ToLookup(item => item.degree);

    /// <summary>Also what lies beyond the end of the game: saved characters may still wear it.</summary>
    Dictionary<int, QelGameItemDef> _allItemsById = [];

    /// <summary>The Vietnamese texts of the options, which go into saved items whatever language is shown.</summary>
    (string nameVi, string fmtVi)[] _viMagicOpts = [];
    Dictionary<string, QelShopDef> _shopsByGroup = [];
    Dictionary<string, QelItemRareEfpEntry> _rareEfpsByCode = [];
    Dictionary<string, QelItemEnchantEfpEntry> _enchantEfpsByCode = [];

    public QelGameItemDef[] Items { get; private set; } = [];
    public QelMagicOptionDef[] MagicOptions { get; private set; } = [];
    public QelShopDef[] Shops { get; private set; } = [];

    void LoadItems()
    {
        var file = LoadJson<QelItemsShopsCatalogJson>("QEL/Data/items_shops_catalog");
        var all = file?.items ?? [];
        _allItemsById = ById(all, item => item.id);
        Items = Keep(all, IsItemAllowed);
        _itemsById = ById(Items, item => item.id);
        _itemsByCode = ByCode(Items, item => item.code);
        _dropsByDegree = Items.Where(CanDrop).ToLookup(item => item.degree);

        Shops = file?.shops ?? [];
        foreach (var shop in Shops)
        {
            foreach (var tab in shop.tabs) tab.goods = Keep(tab.goods, ware => _itemsById.ContainsKey(ware.itemId));
            shop.tabs = Keep(shop.tabs, tab => tab.goods.Length > 0);
        }
        _shopsByGroup = ByCode(Shops, shop => shop.shopGroup);
    }

    void LoadMagicOptions()
    {
        var file = LoadJson<QelMagicOptionsCatalogJson>("QEL/Data/magic_options_catalog");
        MagicOptions = Keep(file?.options, option => option.degree <= ActiveMaxDegree);
        _viMagicOpts = Array.ConvertAll(MagicOptions, option => (option.nameVi, option.fmtVi));
    }

    void LoadItemGlows()
    {
        var file = LoadJson<QelItemRareEfpCatalogJson>("QEL/Data/item_rare_efp_catalog");
        _rareEfpsByCode = ByCode(Keep(file?.rareItems, entry => entry.effects.Length > 0), entry => entry.code);
        _enchantEfpsByCode = ByCode(Keep(file?.enchantItems, entry => entry.efp.Length > 0), entry => entry.code);
    }

    /// <summary>Name and format of an option as saved items keep them.</summary>
    internal (string nameVi, string fmtVi) VietnameseOf(QelMagicOptionDef option) => _viMagicOpts[Array.IndexOf(MagicOptions, option)];

    /// <summary>Whether the item is part of this game.</summary>
    public static bool IsItemAllowed(QelGameItemDef? it) => it != null && it.degree <= ActiveMaxDegree && it.reqLevel <= ActiveLevelCap;

    public QelGameItemDef? GetItem(int itemId) => _itemsById.GetValueOrDefault(itemId);

    public QelGameItemDef? GetItemByCode(string? code) => Find(_itemsByCode, code);

    /// <summary>A shop with those of its wares that are part of this game.</summary>
    public QelShopDef? GetShop(string? group) => Find(_shopsByGroup, group);

    /// <summary>What shines about a sealed item.</summary>
    public QelItemRareEfpPart[] GetItemRareEfps(string? code) => Find(_rareEfpsByCode, code)?.effects ?? [];

    /// <summary>What shines about a reinforced item. An ordinary item shines like its sealed sister.</summary>
    public QelItemEnchantEfpEntry? GetItemEnchantEfp(string? code)
    {
        if (Find(_enchantEfpsByCode, code) is { } entry) return entry;
        return code?.EndsWith("_RARE", StringComparison.OrdinalIgnoreCase) == false ? Find(_enchantEfpsByCode, code + "_RARE") : null;
    }

    static T? Find<T>(Dictionary<string, T> index, string? code) where T : class =>
        string.IsNullOrEmpty(code) ? null : index.GetValueOrDefault(code);
}
