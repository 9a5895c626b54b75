namespace Client;

// What the trades pay. An hour of trade earns at most three times as much as an hour's hunt at the same level: the bench's `Balance` measures it.
// What the goods cost stands in their catalog, the fees of gates and ships in that of the cities.
public sealed partial class QelJobTradeSystem
{
    /// <summary>
    /// What duties leave of a gain, by the number of towns between: this part of the root of the market's rate. So the farthest town is worth a
    /// little more than the next one, and a crate gains two fifths more in a load of five stars than in one of a single star.
    /// </summary>
    static readonly float[] GainKept = [0, 0.177f, 0.145f, 0.123f, 0.107f];

    /// <summary>
    /// The gain of a crate grows with this power of its price: ten times as dear, it gains twice as much, and its master risks ten times as much on
    /// the road.
    /// </summary>
    const float GainByPrice = 0.3f;
    const int CheapPrice = 2;

    /// <summary>More gain where a good is wanted most.</summary>
    const float WantedBonus = 1.2f;

    const float SpecialSaleFactor = 1.35f;

    /// <summary>
    /// Goods gain so many times as much between a town and the inn in the desert as between it and the town on the far side: nobody takes duties
    /// there. So who leads them through the sand on foot earns twice what a town brings, less what the dear gates take.
    /// </summary>
    const float DesertBonus = 2.5f;

    /// <summary>Of a load that nobody paid for.</summary>
    const int StolenPrice = CheapPrice;

    // Experience in the trades. A delivery teaches a trader some 70,000: he is paid for what arrives, not for whom he fights on the way. Hunters and
    // thieves rise as fast as he does.
    const int ThiefLesson = 1000;   // for each star of the goods that he came for
    const int BanditLesson = 325, GuardLesson = 175, CaravanLesson = 400;   // for each level of the hero

    // Gold for each level of the hero
    const int ThiefBounty = 1;   // for each star of the goods that he came for
    const int BanditBounty = 10;
    const int EscortWage = 5, LeastWage = 100;

    // Gold for the deeds of a hunter, once a week
    const int PerThief = 100, PerRank = 2500, PerContribution = 1;

    /// <summary>What bought goods bring in a town, as a multiple of what they cost.</summary>
    /// <param name="load">The goods.</param>
    /// <param name="cityId">Where they are sold.</param>
    /// <param name="units">All that the animal carries.</param>
    /// <param name="jobLevel">Of the trader.</param>
    /// <param name="demand">More than 1 at special prices, less where there is too much of it.</param>
    static float RateAt(QelTradeCargoEntry load, int cityId, int units, int jobLevel, float demand = 1)
    {
        float rate = RateAt(load.originCityId, cityId, GetTradeStarRating(units), jobLevel, demand);
        if (rate <= 1) return rate;
        bool isWanted = QelWorldDatabase.Instance.GetItem(load.itemId) is { } good && UsualBuyer(good, load.originCityId) == cityId;
        float price = Math.Max(1, load.unitBuyPrice) / (float)CheapPrice;
        return 1 + (rate - 1) * MathF.Pow(price, GainByPrice - 1) * (isWanted ? WantedBonus : 1);
    }

    /// <summary>The same of the cheapest goods, where nobody waits for them.</summary>
    public static float RateAt(int originCityId, int cityId, int stars, int jobLevel, float demand = 1)
    {
        if (originCityId != cityId && (originCityId == Towns.Desert || cityId == Towns.Desert))
        {
            int town = originCityId == Towns.Desert ? cityId : originCityId, farSide = GetCityRouteIndex(town) < 2 ? Towns.Hotan : Towns.Donwhang;
            return 1 + DesertBonus * (RateAt(town, farSide, stars, jobLevel, demand) - 1);
        }
        float rate = GetRouteProfitMultiplier(originCityId, cityId, stars, jobLevel, isStolen: false);
        int towns = TownsBetween(originCityId, cityId);
        return towns == 0 ? rate : 1 + demand * GainKept[towns] * MathF.Sqrt(rate);
    }

    /// <summary>As that market stands now, without the special prices: they may be over when he arrives.</summary>
    public static float RateAt(QelSavedCharacter ch, QelTradeCargoEntry load, int cityId, int units, float sale = 1) =>
        RateAt(load, cityId, units, SellerLevel(ch, false), sale * DemandOf(ch, load.itemId, cityId));

    /// <summary>With the special prices while they last.</summary>
    float RateNow(QelSavedCharacter ch, QelTradeCargoEntry load, int cityId, int units) =>
        RateAt(ch, load, cityId, units, load.originCityId != cityId && IsSpecialSaleActive ? SpecialSaleFactor : 1);
}
