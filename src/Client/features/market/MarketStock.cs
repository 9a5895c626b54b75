namespace Client;

/// <summary>What other players' stalls offer. One catalog always gives the same offers, so every draw has its place.</summary>
sealed class MarketStock
{
    const int UnknownPrice = 10_000;

    static readonly (string Seller, string City)[] Chinese =
    [
        ("ThợRèn_TrườngAn", "Trường An"), ("LongKiếm_VN", "Trường An"), ("BạchHổ_ĐônHoàng", "Đôn Hoàng"), ("GiảKimSư_HòaĐiền", "Hòa Điền"),
        ("ThiênLong_QEL", "Hòa Điền"), ("HuyềnVũ_LamVũ", "Trường An"), ("PhiThiên_ThươngGia", "Đôn Hoàng"), ("TửThần_HòaĐiền", "Hòa Điền"),
    ];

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
    readonly HashSet<int> _inShops = [.. from shop in QelWorldDatabase.Instance.Shops from tab in shop.tabs from offer in tab.goods select offer.itemId];

    public static List<MarketOffer> Make()
    {
        var stock = new MarketStock();
        if (stock._world.Items.Length == 0) return [];
        stock.AddElixirs();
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

    static bool ContainsHangul(string? text)
    {
        foreach (char letter in text ?? "") if (letter is >= '\uAC00' and <= '\uD7A3') return true;
        return false;
    }

    /// <summary>Somewhat more or less than a shop takes, more for what no shop has and most for seals. Each plus makes gear a quarter dearer.</summary>
    void Offer(QelGameItemDef? item, int count, int opt = 0, bool euBias = false)
    {
        if (item == null) return;
        double price = (item.price > 0 ? item.price : UnknownPrice) * (_inShops.Contains(item.id) ? 1 : item.sealTier > 0 ? 2.5 : 1.33) * (1 + 0.25 * opt);
        price = count * Math.Max(price * (0.92 + 0.24 * _dice.NextDouble()), 1.2 * item.sellPrice);
        long step = price < 1000 ? 10 : price < 100_000 ? 100 : 1000;
        AddOfferDef(item, count, (long)Math.Ceiling(price / step) * step, opt, euBias);
    }

    void AddOfferDef(QelGameItemDef? item, int count, long price, int opt = 0, bool euBias = false)
    {
        if (item == null || !QelWorldDatabase.IsItemAllowed(item) || item.icon.Length == 0 || IsUntranslated(item)) return;
        var (classKey, typeKey) = MarketKinds.ClassifyItemForStallNetwork(item);
        var sellers = euBias ? European : Chinese;
        var (seller, city) = sellers[_dice.Next(sellers.Length)];
        int degree = item.degree < 1 ? QelWorldDatabase.GetDegreeForMobLevel(item.reqLevel) : item.degree;
        if (degree > QelWorldDatabase.ActiveMaxDegree) return;
        _offers.Add(new()
        {
            offerId = _offers.Count + 1, seller = seller, city = city, classKey = classKey, typeKey = typeKey, itemId = item.id, degree = degree,
            reqLevel = Math.Max(1, item.reqLevel), count = Math.Max(1, count), goldPrice = price, optLevel = opt,
        });
    }

    void AddElixirs()
    {
        const string Reinforce = "ITEM_ETC_ARCHEMY_REINFORCE_";
        foreach (string kind in (string[])["WEAPON", "ARMOR", "SHIELD", "ACCESSARY"])
            Offer(_world.GetItemByCode($"{Reinforce}RECIPE_{kind}_B"), 5);
        Offer(_world.GetItemByCode($"{Reinforce}PROB_UP_A_{QelWorldDatabase.ActiveMaxDegree:00}"), 10);
    }

    void AddStones(List<QelGameItemDef> items)
    {
        foreach (var item in items)
        {
            string type = item.subType.ToLowerInvariant();
            if (!type.StartsWith("stone_", StringComparison.Ordinal)) continue;
            bool isRare = type is "stone_immortal" or "stone_astral", isFromEurope = _dice.Next(2) == 1;
            Offer(item, isRare ? 1 : 3, euBias: isFromEurope);
        }
    }

    void AddConsumables(List<QelGameItemDef> items)
    {
        var tried = new Dictionary<string, int>();
        foreach (var item in items)
        {
            string type = item.subType.ToLowerInvariant();
            int count = type switch { "hp" or "mp" or "vigor" or "pill" => 50, "return" or "speed" => 10, "arrow" or "bolt" => 250, _ => 0 };
            if (count == 0 || !MayOffer(tried, type == "bolt" ? "arrow" : type, 3)) continue;
            Offer(item, count, euBias: type == "bolt");
        }
    }

    /// <summary>Counts what is tried, also when it is refused afterwards.</summary>
    static bool MayOffer(Dictionary<string, int> tried, string kind, int most)
    {
        int number = tried[kind] = tried.GetValueOrDefault(kind) + 1;
        return number <= most;
    }

    void AddCompanionsAndGoods(List<QelGameItemDef> items)
    {
        var tried = new Dictionary<string, int>();
        foreach (var item in items)
        {
            string type = item.subType.ToLowerInvariant();
            bool isEuropean = Races.IsEuropean(item.race);
            switch (type)
            {
                case "attack_pet" or "grab_pet" or "mount_pet" or "pet_food" when MayOffer(tried, "pets", 10):
                    Offer(item, type == "pet_food" ? 20 : 1, euBias: _dice.Next(2) == 1);
                    break;
                case "avatar" when MayOffer(tried, type, 8): Offer(item, 1, euBias: true); break;
                case "zuzazo" when MayOffer(tried, type, 4): Offer(item, 1, euBias: true); break;
                case "flag" or "guild" when MayOffer(tried, "guild", 6): Offer(item, type == "flag" ? 1 : 5, euBias: isEuropean); break;
                case "trade" when MayOffer(tried, type, 6): Offer(item, 20, euBias: isEuropean); break;
                case "etc" when MayOffer(tried, type, 6): Offer(item, 10, euBias: isEuropean); break;
            }
        }
    }

    void AddTalismans()
    {
        foreach (var theme in _world.CollectionBooks)
        {
            var talismans = (theme.items ?? []).Select(talisman => _world.GetItem(talisman.itemId))
                .Where(item => item != null && !IsUntranslated(item));
            int k = 0;
            foreach (var item in talismans.Take(3)) AddOfferDef(item, 1, 120_000 + 55_000 * k++, euBias: true);
        }
    }

    /// <summary>Of each kind and degree a plain piece, a sealed one, or both.</summary>
    void AddGear()
    {
        var kinds = _world.Items
            .Where(item => item.race is 0 or 1 && item.degree >= 1 && item.degree <= QelWorldDatabase.ActiveMaxDegree && item.icon.Length > 0
                && !IsUntranslated(item))
            .Select(item => (Item: item, Kind: MarketKinds.ClassifyItemForStallNetwork(item)))
            .Where(one => one.Kind.Class is "ch_weapon" or "ch_armor" or "ch_acc" or "eu_weapon" or "eu_armor" or "eu_acc")
            .GroupBy(one => (one.Kind, one.Item.degree), one => one.Item);
        foreach (var kind in kinds)
        {
            var (isFromEurope, degree) = (kind.Key.Kind.Class.StartsWith("eu_", StringComparison.Ordinal), kind.Key.degree);
            if (kind.FirstOrDefault(item => item.sealTier == 0) is { } plain)
            {
                int opt = degree <= 6 ? _dice.Next(0, 4) : _dice.Next(3, 6);
                Offer(plain, 1, opt, isFromEurope);
            }
            if (kind.Where(item => item.sealTier > 0).MaxBy(item => item.sealTier) is not { } rare || degree <= 4 && rare.sealTier < 2) continue;
            int plus = rare.sealTier switch { 2 => _dice.Next(4, 7), 3 => _dice.Next(5, 9), _ => _dice.Next(3, 6) };
            Offer(rare, 1, plus, isFromEurope);
        }
    }
}
