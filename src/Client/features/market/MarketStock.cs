/*
 * Fills the stall market with made-up offers from the item catalog. Make runs the Add methods in a
 * fixed order, and all of them end in AddOfferDef, which refuses unfit items, draws a seller and
 * appends to _offers. They share one seeded _dice, so a draw added, dropped or moved changes the
 * offers after it. Language and ActiveMaxDegree matter too, because they decide which items are
 * refused.
 */
namespace Client;

/// <summary>What other players' stalls offer. One catalog always gives the same offers, so every draw has its place.</summary>
sealed class MarketStock
{
    /// <summary>
    /// A seller is drawn by index, so adding or reordering rows gives existing offers other
    /// sellers.
    /// </summary>
    static readonly (string Seller, string City)[] Chinese =
    [
        ("ThợRèn_TrườngAn", "Trường An"), ("LongKiếm_VN", "Trường An"), ("BạchHổ_ĐônHoàng", "Đôn Hoàng"), ("GiảKimSư_HòaĐiền", "Hòa Điền"),
        ("ThiênLong_QEL", "Hòa Điền"), ("HuyềnVũ_LamVũ", "Trường An"), ("PhiThiên_ThươngGia", "Đôn Hoàng"), ("TửThần_HòaĐiền", "Hòa Điền"),
    ];

    /// <summary>
    /// Either trader fills the last place, so the list keeps its length and the other rows keep
    /// their draws. The choice is made once, when the class is first set up.
    /// </summary>
    static readonly (string Seller, string City)[] European =
    [
        ("Ares_Constantinople", "Constantinople"), ("Athena_EU", "Constantinople"), ("Valhalla_Market", "Samarkand"),
        ("SeraCleric_Shop", "Constantinople"),
        ("ZephyrBard_EU", "Samarkand"),
        QelWorldDatabase.IsCityAllowed(Towns.Alexandria) ? ("Alexandria_Trader", "Alexandria") : ("Khotan_Caravan", "Hòa Điền"),
    ];

    /// <summary>A seeded one draws the same numbers on every machine.</summary>
    readonly Random _dice = new(169841);
    readonly QelWorldDatabase _world = QelWorldDatabase.Instance;
    readonly List<MarketOffer> _offers = [];

    /// <summary>
    /// Builds a new list at each call, with fresh dice; an empty catalog gives an empty list.
    /// </summary>
    public static List<MarketOffer> Make()
    {
        var stock = new MarketStock();
        if (stock._world.Items.Length == 0) return [];
        stock.AddElixirs();
        // Shared by the three methods that go by subType. AddTalismans and AddGear go to the
        // catalog themselves and repeat the test for untranslated names.
        var named = stock._world.Items.Where(item => item.subType.Length > 0 && !IsUntranslated(item)).ToList();
        stock.AddStones(named);
        stock.AddConsumables(named);
        stock.AddCompanionsAndGoods(named);
        stock.AddTalismans();
        stock.AddGear();
        return stock._offers;
    }

    /// <summary>Korean names are those that nobody has translated yet, unless the player reads Korean.</summary>
    static bool IsUntranslated(QelGameItemDef item) => ContainsHangul(item.name) && QelLocalization.CurrentLanguageInfo.code != "KR";

    /// <summary>
    /// Looks for one composed Korean syllable, the Unicode range AC00 to D7A3. Null counts as a
    /// text without any.
    /// </summary>
    static bool ContainsHangul(string? text)
    {
        foreach (char letter in text ?? "") if (letter is >= '\uAC00' and <= '\uD7A3') return true;
        return false;
    }

    void AddOfferDef(QelGameItemDef? item, int count, long price, int opt = 0, bool euBias = false)
    {
        // Refusals here cost no draw. Null is allowed, so callers can pass on a lookup that found
        // nothing.
        if (item == null || !QelWorldDatabase.IsItemAllowed(item) || item.icon.Length == 0 || IsUntranslated(item)) return;
        var (classKey, typeKey) = MarketKinds.ClassifyItemForStallNetwork(item);
        var sellers = euBias ? European : Chinese;
        var (seller, city) = sellers[_dice.Next(sellers.Length)];
        // An item without a degree of its own gets one from its required level.
        int degree = item.degree < 1 ? QelWorldDatabase.GetDegreeForMobLevel(item.reqLevel) : item.degree;
        // Comes after the seller is drawn, so an item refused here has still used up a number.
        // Moving the test up would shift the offers that follow.
        if (degree > QelWorldDatabase.ActiveMaxDegree) return;
        // Ids run from 1 without gaps, and MarketSearch falls back on them as the order of
        // arrival. The price is for the whole lot and is at least 500; count and level are at
        // least 1.
        _offers.Add(new()
        {
            offerId = _offers.Count + 1, seller = seller, city = city, classKey = classKey, typeKey = typeKey, itemId = item.id, degree = degree,
            reqLevel = Math.Max(1, item.reqLevel), count = Math.Max(1, count), goldPrice = Math.Max(500, price), optLevel = opt,
        });
    }

    void AddElixirs()
    {
        const string Reinforce = "ITEM_ETC_ARCHEMY_REINFORCE_";
        (string Code, int Count, long Price)[] goods =
        [
            ("RECIPE_WEAPON_B", 5, 185_000), ("RECIPE_ARMOR_B", 5, 125_000), ("RECIPE_SHIELD_B", 5, 110_000), ("RECIPE_ACCESSARY_B", 5, 135_000),
            ($"PROB_UP_A_{QelWorldDatabase.ActiveMaxDegree:00}", 10, 150_000),
        ];
        // The last code carries the highest active degree in two digits, so degree 9 ends in _09.
        foreach (var (code, count, price) in goods) AddByCode(Reinforce + code, count, price);
    }

    void AddByCode(string code, int count, long price) => AddOfferDef(_world.GetItemByCode(code), count, price);

    void AddStones(List<QelGameItemDef> items)
    {
        foreach (var item in items)
        {
            string type = item.subType.ToLowerInvariant();
            if (!type.StartsWith("stone_", StringComparison.Ordinal)) continue;
            // The origin is drawn for each stone, even if AddOfferDef then refuses it. Rare stones
            // are sold singly for 450,000, the others as three for 255,000 together.
            bool isRare = type is "stone_immortal" or "stone_astral", isFromEurope = _dice.Next(2) == 1;
            AddOfferDef(item, isRare ? 1 : 3, isRare ? 450_000 : 255_000, euBias: isFromEurope);
        }
    }

    void AddConsumables(List<QelGameItemDef> items)
    {
        var tried = new Dictionary<string, int>();
        foreach (var item in items)
        {
            string type = item.subType.ToLowerInvariant();
            int count = type switch { "hp" or "mp" or "vigor" or "pill" => 50, "return" or "speed" => 10, "arrow" or "bolt" => 250, _ => 0 };
            // Zero marks a type that does not belong here. Each kind gets three tries, and bolts
            // share theirs with arrows.
            if (count == 0 || !MayOffer(tried, type == "bolt" ? "arrow" : type, 3, out _)) continue;
            int unit = item.price > 0 ? item.price : 350;
            // An 8 percent discount on the lot, with a unit price of at least 80. Fifty potions at
            // 20 each count as 80 and cost 3,680; without a price the unit is 350 and fifty cost
            // 16,100.
            AddOfferDef(item, count, (long)(Math.Max(80, unit) * count * 0.92), euBias: type == "bolt");
        }
    }

    /// <summary>Counts what is tried, also when it is refused afterwards.</summary>
    static bool MayOffer(Dictionary<string, int> tried, string kind, int most, out int number)
    {
        // Numbers start at 1. With a limit of 3 the tries give 1, 2 and 3; the fourth is refused
        // and leaves the count at 3.
        number = tried.GetValueOrDefault(kind) + 1;
        if (number > most) return false;
        tried[kind] = number;
        return true;
    }

    void AddCompanionsAndGoods(List<QelGameItemDef> items)
    {
        var tried = new Dictionary<string, int>();
        foreach (var item in items)
        {
            string type = item.subType.ToLowerInvariant();
            bool isEuropean = Races.IsEuropean(item.race);
            int n;
            switch (type)
            {
                // The guard counts as it tests, and it runs only for items whose type fits the
                // case. The four pet types share ten tries.
                case "attack_pet" or "grab_pet" or "mount_pet" or "pet_food" when MayOffer(tried, "pets", 10, out n):
                    bool isFromEurope = _dice.Next(2) == 1;
                    AddOfferDef(item, type == "pet_food" ? 20 : 1, type switch { "pet_food" => 45_000, "mount_pet" => 480_000, _ => 360_000 },
                        euBias: isFromEurope);
                    break;
                // The price climbs with the number of the try: 845,000 for the first, 1,300,000
                // for the eighth. A refused item leaves a gap in the steps.
                case "avatar" when MayOffer(tried, type, 8, out n): AddOfferDef(item, 1, 780_000 + 65_000 * n, euBias: true); break;
                case "zuzazo" when MayOffer(tried, type, 4, out n): AddOfferDef(item, 1, 2_200_000 + 150_000 * n, euBias: true); break;
                // Flags and guild goods share six tries under one key.
                case "flag" or "guild" when MayOffer(tried, "guild", 6, out n):
                    AddOfferDef(item, type == "flag" ? 1 : 5, type == "flag" ? 1_500_000 : 180_000, euBias: isEuropean);
                    break;
                case "trade" when MayOffer(tried, type, 6, out n): AddOfferDef(item, 20, 95_000 + 15_000 * n, euBias: isEuropean); break;
                case "etc" when MayOffer(tried, type, 6, out n): AddOfferDef(item, 10, 65_000 + 12_000 * n, euBias: isEuropean); break;
            }
        }
    }

    void AddTalismans()
    {
        foreach (var theme in _world.CollectionBooks)
        {
            // Missing and untranslated items fall out before Take, so they do not use up the three
            // places of a theme.
            var talismans = (theme.items ?? []).Select(talisman => _world.GetItem(talisman.itemId))
                .Where(item => item != null && !IsUntranslated(item));
            int k = 0;
            // Prices within a theme are 120,000, 175,000 and 230,000; the step is taken even if
            // AddOfferDef refuses the item.
            foreach (var item in talismans.Take(3)) AddOfferDef(item, 1, 120_000 + 55_000 * k++, euBias: true);
        }
    }

    /// <summary>Of each kind and degree a plain piece, a sealed one, or both.</summary>
    void AddGear()
    {
        // Groups come in the order in which their first item stands in the catalog, so that order
        // also settles which draw each group gets.
        var kinds = _world.Items
            .Where(item => item.race is 0 or 1 && item.degree >= 1 && item.degree <= QelWorldDatabase.ActiveMaxDegree && item.icon.Length > 0
                && !IsUntranslated(item))
            .Select(item => (Item: item, Kind: MarketKinds.ClassifyItemForStallNetwork(item)))
            .Where(one => one.Kind.Class is "ch_weapon" or "ch_armor" or "ch_acc" or "eu_weapon" or "eu_armor" or "eu_acc")
            .GroupBy(one => (one.Kind, one.Item.degree), one => one.Item);
        foreach (var kind in kinds)
        {
            var (isFromEurope, degree) = (kind.Key.Kind.Class.StartsWith("eu_", StringComparison.Ordinal), kind.Key.degree);
            // Grows steeply and is cut to a whole number: degree 1 gives 1, degree 2 gives 5,
            // degree 3 gives 13.
            long worth = (long)MathF.Pow(degree, 2.35f);
            if (kind.FirstOrDefault(item => item.sealTier == 0) is { } plain)
            {
                // The upper bound of Next is left out, so this gives 0 to 3 up to degree 6 and 3
                // to 5 above.
                int opt = degree <= 6 ? _dice.Next(0, 4) : _dice.Next(3, 6);
                // Each plus adds 24 percent, and the whole-number division cuts to full thousands.
                // At degree 3 with a low catalog price and opt 2, 41,600 becomes 61,568 and then
                // 61,000.
                AddOfferDef(plain, 1, Math.Max(2500, Math.Max(plain.price, worth * 3200) * (100 + 24 * opt) / 100_000 * 1000), opt, isFromEurope);
            }
            // The highest seal in the group is taken. Up to degree 4 it must be at least tier 2,
            // and a group that is skipped draws nothing here.
            if (kind.Where(item => item.sealTier > 0).MaxBy(item => item.sealTier) is not { } rare || degree <= 4 && rare.sealTier < 2) continue;
            // Tier 2 gives 4 to 6, tier 3 gives 5 to 8, any other 3 to 5.
            int plus = rare.sealTier switch { 2 => _dice.Next(4, 7), 3 => _dice.Next(5, 9), _ => _dice.Next(3, 6) };
            long factor = rare.sealTier switch { 2 => 3, 3 => 6, _ => 2 };
            // Like the plain price, but with 22 percent for each plus and cut to steps of 5,000.
            // At degree 3, tier 2, plus 4 and a low catalog price, 249,600 becomes 469,248 and
            // then 465,000.
            AddOfferDef(rare, 1, Math.Max(35_000, Math.Max(factor * rare.price, worth * factor * 6400) * (100 + 22 * plus) / 500_000 * 5000),
                plus, isFromEurope);
        }
    }
}
