/*
 * Builds the stock of all traders once, when the class is first used. Of drafts the full set of
 * shops for one city, with Degrees and Races choosing the gear by how far the town lies along the
 * road. Goods, ForHonour and Rows turn items into offers, and Tab wraps them. All then picks from
 * each draft what the town really has and drops or adds tabs. The result is shared by all readers,
 * and CatalogCheck measures it with Fits.
 */
using static Records.Towns;

namespace GameData;

/// <summary>What the traders sell. Start towns have gear of degrees 1 to 3, the road beyond sells the higher ones.</summary>
public static class Shops
{
    /// <summary>
    /// Thirty cells in six columns make five rows. Rows puts good n of kind r, both counted from
    /// zero, into cell 6 * r + n: the third good of the second kind lands in 8. A kind may hold six
    /// goods at most, or it runs into the next row. Guild and Honour are values for paymentDevice,
    /// beside the usual 1.
    /// </summary>
    const int Cells = 30, Columns = 6, Guild = 8, Honour = 32;

    /// <summary>What a gift to a guild of the trades costs for each point of honour.</summary>
    const int GoldForHonour = 20_000;

    /// <summary>
    /// Other code tells shops apart by the ending of this name, in All below and in the check of
    /// the grocery stores, so a kind cannot be renamed here alone.
    /// </summary>
    public static string Group(int city, string kind) => $"STORE_{Weapons.Mark(Cities.Get(city).race)}_{city:00}_{kind}";

    /// <summary>
    /// With points at 0 the offer has no price of its own, and the item must have one. Points are a
    /// price in whatever the device stands for.
    /// </summary>
    static Offer[] Goods(IEnumerable<Item> items, int device = 1, int points = 0) =>
        [.. items.Select(i => new Offer { itemId = i.id, price = points, paymentDevice = device })];

    /// <summary>
    /// Whole division, with one point as the least: an item of 50,000 gold costs 2 points, and one
    /// of 15,000 would cost 0 but is raised to 1.
    /// </summary>
    static Offer[] ForHonour(params Item[] items) => [.. items.SelectMany(item => Goods([item], Honour, Math.Max(1, item.price / GoldForHonour)))];

    static ShopTab Tab(string group, string label, string name, IEnumerable<Item> items) => Tab(group, label, name, Goods(items));

    static ShopTab Tab(string group, string label, string name, Offer[] goods) => new()
    {
        groupName = group, groupMenuLabel = label, tabName = name, goods = goods
    };

    /// <summary>Each kind in a row of its own.</summary>
    static Offer[] Rows(params IEnumerable<Item>[] kinds) =>
        [.. kinds.SelectMany((kind, row) => Goods(kind).Select((offer, n) => offer with { slotIndex = Columns * row + n }))];

    static Item Get(string code) => Items.Get("ITEM_" + code);

    /// <summary>
    /// Neighbouring towns overlap, so degree 5 is sold in both Donwhang and Hotan. Any city not
    /// named gets 1 to 3, the den of the thieves included. Tablets, elixirs and the guild's goods
    /// follow the same degrees as the gear.
    /// </summary>
    static int[] Degrees(int city) => city switch
    {
        Donwhang => [3, 4, 5], Hotan => [5, 6], Samarkand => [6, 7, 8], _ => [1, 2, 3]
    };

    /// <summary>On the road both peoples shop; at home only one.</summary>
    static int[] Races(int city) => Cities.IsFirst(city) ? [Cities.Get(city).race] : [0, 1];
    /// <summary>
    /// Sells unsealed gear only, and of it only ids that end in 0 or 1: 120 and 121 are on sale,
    /// 122 is not. The last digit of an id therefore decides whether a new piece reaches the shops.
    /// </summary>
    static bool OnSale(Item i, int race, int degree) => i.race == race && i.degree == degree && i.sealTier == 0 && i.id % 10 < 2;

    /// <summary>One menu entry a people and kind, one tab a degree.</summary>
    static IEnumerable<ShopTab> Gear(int city, string[] names, Func<Item, bool> kind) =>
        from race in Races(city)
        from d in Degrees(city)
        select Tab(names[race], names[race], $"Bậc {d}", Items.All.Where(i => kind(i) && OnSale(i, race, d)));

    /// <summary>
    /// Always two names, because Gear picks one by the number of the people. A home town of people
    /// 1 would otherwise reach past the end of a list of one.
    /// </summary>
    static string[] Named(int city, string plain) => Races(city).Length == 1 ? [plain, plain] : [$"{plain} (Trung Hoa)", $"{plain} (Châu Âu)"];

    /// <summary>
    /// The order counts: the tab of formulas takes the first three, which leaves CURE_ALL out. It
    /// must also stand above All, since static fields are filled from top to bottom and All needs
    /// it.
    /// </summary>
    static readonly string[] Potions = ["HP_POTION", "MP_POTION", "ALL_POTION", "CURE_ALL"];

    /// <summary>What monsters leave nowhere, one tab a degree; strength and intelligence for all.</summary>
    static IEnumerable<ShopTab> Tablets(int city, string name, string kind) => Degrees(city).Select(d => Tab(name, name, $"Bậc {d}",
        Alchemy.All.Where(i => i.degree == d && i.code.Contains(kind) && (i.id > 9000 || i.code.Contains("_STR_") || i.code.Contains("_INT_")))));

    /// <summary>
    /// Drafts every kind of shop for any city, even where the town will not have it; All does the
    /// choosing.
    /// </summary>
    static Shop[] Of(int city)
    {
        string potion = "Dược phẩm", grocery = "Vật phẩm khác", alchemy = "Giả kim", helpers = "Hỗ trợ", pets = "Thú nuôi",
            honour = "Danh Dự", guild = "Bang hội";
        // Home towns sell the small potions, the road starts at the second size.
        int[] sizes = Cities.IsFirst(city) ? [1, 2, 3] : [2, 3, 4, 5];
        // Among the helpers, a thing without a level is sold everywhere, one up to level 20 only
        // in first towns, and one from 21 only on the road. Prices that grow with the degree d:
        // material 2400 * d * d, so 2400 and 9600; the guild's powder 2 * d * d, so 18 at degree
        // 3; its elixir 60 * d, so 180. The elixir tab of Samarkand fills all five rows: recipes,
        // level recipes and three degrees.
        return
        [
            new() { shopGroup = Group(city, "WEAPON"), tabs = [.. Gear(city, Named(city, "Vũ khí"), i => i.slot is "weapon" or "shield")] },
            new()
            {
                shopGroup = Group(city, "ARMOR"),
                tabs = [
                    .. Armour.Classes.SelectMany(c => Gear(city, Named(city, c.Name), i => i.armorStyle == c.Style)),
                    .. Gear(city, Named(city, "Trang sức"), i => i.slot is "earring" or "necklace" or "ring")
                ],
            },
            new()
            {
                shopGroup = Group(city, "POTION"),
                tabs =
                [
                    Tab(potion, potion, potion, Rows([.. from kind in Potions select from s in sizes select Get($"ETC_{kind}_0{s}")])),
                    Tab(potion, potion, "Công thức", Rows([.. from kind in Potions[..3]
                        select from s in new[] { 3, 4, 5 } select Get($"ETC_ARCHEMY_POTIONTABLET_{kind}_0{s}")])),
                ],
            },
            new()
            {
                shopGroup = Group(city, "GROCERY"),
                tabs =
                [
                    Tab(grocery, grocery, grocery, [
                        Get("ETC_SCROLL_RETURN_01"), .. Cities.IsFirst(city) ? Array.Empty<Item>() : [Get("ETC_SCROLL_RETURN_03")],
                        Get("ETC_REVERSE_RETURN_SCROLL"), Get("ETC_SCROLL_DETECT_01"),
                        Get("ETC_MOVE_SPEED_02"), Get("ETC_MOVE_SPEED_08"), Get("ETC_MOVE_SPEED_UP_100"),
                        Get("MALL_DAMAGE_INC_10P"), Get("MALL_DAMAGE_ABS_10P"), Get("STALL_BOOTH_EARTH")]),
                    Tab(helpers, helpers, helpers,
                        MallGoods.All.Where(i => i.price > 0 && (i.reqLevel == 0 || i.reqLevel <= 20 == Cities.IsFirst(city)))),
                    Tab(alchemy, alchemy, alchemy, [
                        .. Goods([Get("ETC_ARCHEMY_RONDO_01"), Get("ETC_ARCHEMY_RONDO_02"), Get("ETC_ARCHEMY_ETC_02"),
                            Get("ETC_ZUZAZO_ARCHEMY_UPGRADE_STONE"), Get("ETC_ARCHEMY_REINFORCE_PROB_UP_ALL_0"),
                            Get("ETC_ARCHEMY_CLASSUP_01"), .. Degrees(city).Select(d => Get($"ETC_ARCHEMY_REINFORCE_PROB_UP_A_{d:00}"))]),
                        .. from d in Cities.IsFirst(city) ? new[] { 1, 2 } : []   // to learn with; dearer than the elements in them
                            from offer in Goods([Get($"ETC_ARCHEMY_MATERIAL_DEGREE_{d:00}")], points: 2400 * d * d) select offer
                    ]),
                    Tab(alchemy, alchemy, "Luyện Kim Dược", Rows([
                        Alchemy.All.Where(i => i.code.Contains("_REINFORCE_RECIPE_") && i.code.EndsWith("_A")),
                        .. city == Samarkand ? new[] { Alchemy.All.Where(i => i.code.Contains("_LEVEL_REINFORCE_")) } : [],
                        .. Degrees(city).Select(d => Alchemy.All.Where(i => i.subType == "adv_elixir_a" && i.degree == d))
                    ])),
                    Tab(alchemy, alchemy, "Đá Khảm", [
                        Get("ETC_ARCHEMY_ETC_02"), .. Alchemy.SocketsOf(city), Get("ETC_ARCHEMY_RONDO_03")
                    ]),
                    .. Tablets(city, "Đá Phép", "MAGICTABLET_"), .. Tablets(city, "Đá Thuộc Tính", "ATTRTABLET_"),
                ],
            },
            new()
            {
                shopGroup = Group(city, "STABLE"),
                tabs = [Tab(pets, "Thú nuôi & Thú cưỡi", pets, [.. Companions.All.Where(i => i.price > 0), .. Animals.Of(city)])],
            },
            new() { shopGroup = Group(city, "SPECIAL"), tabs = [Tab("Đặc sản", "Đặc sản", "Đặc sản", Trade.Of(city))] },
            new()
            {
                shopGroup = Group(city, "HONOUR"),
                tabs = [Tab(honour, honour, honour, [
                    .. ForHonour(Get("ETC_HWAN_POTION_01"), Get("ETC_MOVE_SPEED_UP_100"), Get("ETC_GOLD_DRAGON_FLAG"),
                        Get("ETC_ARCHEMY_REINFORCE_RATIO_100")),   // for gold nobody would ever risk anything
                    .. from kind in new[] { "ASTRAL", "ATHANASIA" } from d in Enumerable.Range(1, Curve.Degrees)
                        from offer in ForHonour(Get($"ETC_ARCHEMY_MAGICTABLET_{kind}_{d:00}")) select offer
                ])],
            },
            new()
            {
                shopGroup = Group(city, "GUILD"),
                tabs = [Tab(guild, guild, guild, [
                    .. Goods([Get("ETC_ARCHEMY_REINFORCE_PROB_UP_ALL_0")], Guild, 40), .. Goods([Get("ETC_GOLD_DRAGON_FLAG")], Guild, 250),
                    .. from d in Degrees(city) from offer in Goods([Get($"ETC_ARCHEMY_REINFORCE_PROB_UP_B_{d:00}")], Guild, 2 * d * d) select offer,
                    .. from d in Degrees(city) from offer in Goods(Alchemy.All.Where(i => i.subType == "adv_elixir_b" && i.degree == d), Guild,
                        60 * d)
                        select offer
                ])],
            },
        ];
    }

    /// <summary>Who joins the thieves gets the first three.</summary>
    static readonly ShopTab WayToDen = new()
    {
        groupName = "Vật phẩm khác", groupMenuLabel = "Vật phẩm khác", tabName = "Vật phẩm khác",
        goods = [new() { itemId = Get("ETC_SCROLL_RETURN_THIEFDEN_01").id, price = 40_000 }],
    };

    /// <summary>
    /// Stays below Potions and WayToDen, which its initializer reads. The five main towns keep
    /// every shop that has goods: empty tabs go first, then shops left without a tab. Towns of Land
    /// keep only the shops whose group ends in one of their trades. The den of the thieves gets
    /// potions with the extra tab, the stable and the honour shop, and its special goods under
    /// SPECIAL2, a name of its own.
    /// </summary>
    public static readonly Shop[] All =
    [
        .. new[] { Jangan, Constantinople, Donwhang, Hotan, Samarkand }.SelectMany(Of).Select(s => s with
        {
            tabs = [.. s.tabs.Where(t => t.goods.Length > 0)]
        }).Where(s => s.tabs.Length > 0),
        .. Land.All.SelectMany(land => Of(land.City.id).Where(s => land.Trades.Any(s.shopGroup.EndsWith))),
        .. Of(ThiefDen).Where(s => s.shopGroup.EndsWith("POTION")).Select(s => s with { tabs = [.. s.tabs, WayToDen] }),
        .. Of(ThiefDen).Where(s => s.shopGroup.EndsWith("STABLE") || s.shopGroup.EndsWith("HONOUR")),
        new() { shopGroup = Group(ThiefDen, "SPECIAL2"), tabs = [Tab("Đặc sản", "Đặc sản", "Đặc sản", [Get("ETC_TRADE_STOLEN_01")])] },
    ];

    /// <summary>
    /// Both tests are needed: a few goods can still lie too far down, as a sixth row would start at
    /// cell 30, just past the last cell, 29.
    /// </summary>
    public static bool Fits(ShopTab tab) => tab.goods.Length <= Cells && tab.goods.All(offer => offer.slotIndex < Cells);
}
