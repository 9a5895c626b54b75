namespace GameData;

/// <summary>An item, with what its author wants of it.</summary>
public record Item : QelGameItemDef
{
    /// <summary>What using it must do; compared with what its code makes the game do.</summary>
    public Use Use { get; init; } = Use.Nothing;

    /// <summary>The most of a thing that lie together, by its description; more than anybody carries, for a bag never parts what it holds.</summary>
    public const int Heap = 1000;

    public bool Worn =>
        slot is "weapon" or "shield" or "head" or "shoulder" or "chest" or "hands" or "legs" or "feet" or "earring" or "necklace" or "ring";

    /// <summary>A thing anybody may use. Without a price of its own a shop would pay more for it than it takes.</summary>
    public static Item Thing(int id, string code, string name, string slot, string subType, int price, string icon, int stack = 1) => new()
    {
        id = id, code = code, name = name, slot = slot, subType = subType, price = price, sellPrice = Math.Max(price / 10, Math.Min(price, 1)),
        icon = icon, maxStack = stack, race = -1, reqGender = -1,
    };

    /// <summary>No shop has it: its price only told what one gives for it.</summary>
    public Item NotForGold() => this with { price = 0 };
}

/// <summary>All items of the game, by id and by code. An id is for ever: saved bags refer to it.</summary>
public static class Items
{
    public static readonly Item[] All =
    [
        .. Weapons.All, .. Armour.All, .. Jewels.All, .. Goods.All, .. MallGoods.All, .. Companions.All, .. Animals.All,
        .. Alchemy.All, .. Leavings.All,
        .. Trade.All, .. Costumes.All, .. Fashion.All, .. Talismans.All
    ];

    static readonly Dictionary<string, Item> ByCode = All.ToDictionary(i => i.code);
    static readonly Dictionary<int, Item> ById = Ids.Of(All, i => i.id, i => i.code);

    public static Item Get(string code) => ByCode.TryGetValue(code, out var item) ? item : throw new KeyNotFoundException($"no item {code}");
    public static Item? Find(string code) => ByCode.GetValueOrDefault(code);
    public static Item? Find(int id) => ById.GetValueOrDefault(id);
}
